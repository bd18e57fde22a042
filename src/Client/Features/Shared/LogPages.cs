using Larkon.Client;

namespace ZPGUIManager;

/// <summary>What lies below the page of a log: two buttons and the page's number. Their names are the same in every window.</summary>
static class LogPages
{
    /// <summary>The buttons lead on as far as there are other pages.</summary>
    public static void ShowPlace<T>(PnxWindow window, PageDataInven<T> log)
    {
        var prefix = ControlNames.Prefix(window);
        window.SetEnableControl<PnxButton>(prefix + "BTN_Before", log.CurPageNumber > 1);
        window.SetEnableControl<PnxButton>(prefix + "BTN_Next", log.CurPageNumber < log.MaxPageCount);
        window.GetControl(prefix + "LBL_PageNumber")?.Text = $"{log.CurPageNumber} / {log.MaxPageCount}";
    }
}
