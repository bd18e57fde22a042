using Larkon.Client;

namespace ZPGUIManager;

/// <summary>The controls below a page of a log: two buttons and the number of the page. Their names are the same in all windows.</summary>
static class LogPages
{
    /// <summary>Shows the number of the page, and enables the buttons if there are pages in their direction.</summary>
    public static void ShowPlace<T>(PnxWindow window, PageDataInven<T> log)
    {
        var prefix = ControlNames.Prefix(window);
        window.SetEnableControl<PnxButton>(prefix + "BTN_Before", log.CurPageNumber > 1);
        window.SetEnableControl<PnxButton>(prefix + "BTN_Next", log.CurPageNumber < log.MaxPageCount);
        window.GetControl(prefix + "LBL_PageNumber")?.Text = $"{log.CurPageNumber} / {log.MaxPageCount}";
    }
}
