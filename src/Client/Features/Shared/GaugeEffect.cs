using Larkon.Client;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>A bar that fills while something is being decided.</summary>
sealed class GaugeEffect : WindowCode<GaugeEffect>
{
    static string GaugeEffectPath => Convert("GUI/StoreUI/5365_WIN_Probability");

    public void StartGaugeEffectUI(float playtime)
    {
        if (AddGUIObject(GaugeEffectPath)?.GetControlByType<PnxGauge>("5365_GAU_BuildUp") is not { } gauge)
            return;
        (gauge.Max_Value, gauge.CurrentValue) = (100, 0);
        gauge.UpdateCurValueWithAni(0, playtime, 100);
    }

    public void DeleteGauseEffectUI() => DeleteGUIObject(GaugeEffectPath);
}
