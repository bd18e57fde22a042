/*
 * Keeps labels in step with sliders without storing any value. The label methods read the slider's
 * current value whenever a text is needed, and the change handlers only request an update of the
 * group concerned, not of the whole window.
 */
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Sample: sliders whose values are shown in labels, and tabs.</summary>
sealed class SampleSettings : WindowCode<SampleSettings>
{
    static string Onxxx_9005_LBL_Music(PnxLabel label) => Percent(label, "9005_HSR_Music");

    static string Onxxx_9005_LBL_Sound(PnxLabel label) => Percent(label, "9005_HSR_Sound");

    static string Onxxx_9005_LBL_Men(PnxLabel label) => $"{label.ParentWindow?.GetControlByType<PnxNewHSlider>("9005_NHS_Men")?.Value} of 60";

    /// <summary>Tabs need no code to change the page. This method also fills the page that is shown.</summary>
    static void Changed_9005_GRP_TAB(PnxToggle tab)
    {
        // The tab is selected before the update, because the update is meant for the page that is
        // then shown.
        Gui.SelectTab(tab);
        UpdateContents(tab.ParentWindow);
    }

    static void Changed_9005_HSR_Music(PnxControl slider) => UpdateContentsGroup(slider.ParentWindow, "9005_GRP_Sound");

    static void Changed_9005_HSR_Sound(PnxControl slider) => UpdateContentsGroup(slider.ParentWindow, "9005_GRP_Sound");

    static void Changed_9005_NHS_Men(PnxControl slider) => UpdateContentsGroup(slider.ParentWindow, "9005_GRP_Watch");

    static void ButtonClicked_9005_BTN_Keep(PnxControl button) => DeleteGUIObject(button.ParentWindow);

    static void ButtonClicked_9005_BTN_Reset(PnxControl button)
    {
        foreach (var slider in button.ParentWindow?.GetControlByTypes<PnxSlider>() ?? [])
            slider.Value = 50;
    }

    /// <summary>
    /// The format rounds to a whole number, so 49.6 becomes "50 %". If the slider isn't found, only
    /// the percent sign remains.
    /// </summary>
    static string Percent(PnxLabel label, string slider) => $"{label.ParentWindow?.GetControlByType<PnxHorizontalSlider>(slider)?.Value:0} %";
}
