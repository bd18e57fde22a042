using Larkon.Client;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>Shows new players how to close a large window in which there is nothing left to do.</summary>
sealed class WayOut : IAccountState
{
    const int SecondsToFinish = 15;

    /// <summary>Seconds. While a window is open, its time is counted every second. After a longer pause, the counting starts again.</summary>
    const double LongestPause = 2;

    /// <summary>The path of the window in which there is nothing left to do; empty for none.</summary>
    string finished = "";

    string covering = "";
    int seconds;
    double askedAt;

    static WayOut Instance => Singleton<WayOut>.Instance;

    /// <summary>The path of the front large window; null for none.</summary>
    public static string? LargeWindow => Gui.OpenWindows.LastOrDefault(path =>
        Gui.FindGUIWindow(path) is { IsClosing: false } window && (window.IsToggled || SpecialOffers.IsOffer(path)));

    PnxControl? Button => Gui.FindGUIWindow(finished) is { IsClosing: false } done
        ? (done.Enabled ? done : InFront)?.GetControlByTypes<PnxButton>()
            .Find(static button => button.Name.EndsWith("End", StringComparison.Ordinal) || button.Name.EndsWith("END", StringComparison.Ordinal))
        : null;

    /// <summary>The window for which a large one is disabled. It has to be closed first.</summary>
    static PnxWindow? InFront => Gui.OpenWindows.Select(Gui.FindGUIWindow)
        .LastOrDefault(window => window is { IsClosing: false, Enabled: true, Frame: WindowFrame.Framed });

    /// <summary>Tells that there is nothing left to do in a window.</summary>
    public static void LeaveWhenDone(string window) => Instance.finished = window;

    /// <inheritdoc cref="Point"/>
    public static bool Leave(string window)
    {
        LeaveWhenDone(window);
        return Point();
    }

    /// <summary>Highlights the closing button of a window in which there is nothing left to do.</summary>
    /// <returns>Whether something is highlighted.</returns>
    public static bool Point()
    {
        if (Instance.finished == TroopsWindow.Path && CurrentLessons.IsAboutCommanders)
        {
            // The next lesson is in the same window.
            LeaveWhenDone("");
            TroopsLessons.RefreshTroopsLesson();
        }
        if (Gui.FindGUIWindow(Instance.finished) is not { IsClosing: false })
            LeaveWhenDone("");
        return Instance.Button is { } end && LessonPointers.Frame(end, GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LW);
    }

    /// <summary>Whether a large window covers the next step. After some time, the player is shown how to close it. Called every second.</summary>
    /// <param name="own">The path of a window in which the next step is.</param>
    public static bool ComesFirst(string own = "")
    {
        if (LargeWindow is not { } window || window == own)
            return false;
        Instance.Wait(window);
        return true;
    }

    void Wait(string window)
    {
        var now = Game.Current.Time.Real;
        // After a pause, the window was closed and opened again for another reason.
        seconds = window == covering && now - askedAt < LongestPause ? seconds + 1 : 0;
        (covering, askedAt) = (window, now);
        if (seconds >= SecondsToFinish)
            (finished, seconds) = (window, 0);
    }
}
