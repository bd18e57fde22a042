using Larkon.Client;

namespace ZPGUIManager;

/// <summary>A bar that fills while something is being decided.</summary>
public sealed partial class GUIManager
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
