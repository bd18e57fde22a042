using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>The time that is left, in whole days, or on the last day in hours or minutes.</summary>
static class TimeLeft
{
    /// <summary>Added to the time, so that an offer for two days has two days left in the beginning, not one.</summary>
    static readonly TimeSpan Tolerance = TimeSpan.FromMinutes(30);

    public static long Days(TimeSpan left) => Math.Max(0, (left + Tolerance).Days);

    public static string InWords(TimeSpan left) =>
        Days(left) is > 0 and var days ? days + Text(3900069)
        : left.Hours > 0 ? left.Hours + Text(3900511)
        : left.Minutes + Text(3900512);
}
