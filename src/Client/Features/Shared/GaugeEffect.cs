/*
 * Opens a window whose bar runs from 0 to 100 over the play time; nothing here closes it until
 * DeleteGauseEffectUI is called.
 */
using Larkon.Client;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>A bar that fills while the player waits for a result.</summary>
static class GaugeEffect
{
    /// <summary>
    /// Shared by both methods, so that they mean the same window.
    /// </summary>
    static string Path => GUIPath("GUI/StoreUI/5365_WIN_Probability");

    public static void StartGaugeEffectUI(float playtime)
    {
        if (Gui.AddGUIObject(Path)?.GetControlByType<PnxGauge>("5365_GAU_BuildUp") is not { } gauge)
            return;
        (gauge.Max_Value, gauge.CurrentValue) = (100, 0);
        gauge.UpdateCurValueWithAni(0, playtime, 100);
    }

    public static void DeleteGauseEffectUI() => Gui.DeleteGUIObject(Path);
}
