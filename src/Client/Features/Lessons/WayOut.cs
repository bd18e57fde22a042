using Larkon.Client;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>A window that leaves no room for anything else, and in which there is nothing left to do: new lords are shown how to close it.</summary>
sealed class WayOut : IAccountState
{
    const int SecondsToFinish = 15;

    /// <summary>Whoever asks does so every second, as long as the window is there.</summary>
    const double LongestPause = 2;

    /// <summary>The window in which there is nothing left to do; empty when there is none.</summary>
    string finished = "";

    string covering = "";
    int seconds;
    double askedAt;

    static WayOut Instance => Singleton<WayOut>.Instance;

    /// <summary>One of the windows that leave no room for anything else.</summary>
    public static string? LargeWindow => Gui.OpenWindows.LastOrDefault(path =>
        Gui.FindGUIWindow(path) is { IsClosing: false } window && (window.IsToggled || SpecialOffers.IsOffer(path)));

    PnxControl? Button => Gui.FindGUIWindow(finished) is { IsClosing: false } done
        ? (done.Enabled ? done : InFront)?.GetControlByTypes<PnxButton>()
            .Find(static button => button.Name.EndsWith("End", StringComparison.Ordinal) || button.Name.EndsWith("END", StringComparison.Ordinal))
        : null;

    /// <summary>The window for which a large one rests: it has to go first.</summary>
    static PnxWindow? InFront => Gui.OpenWindows.Select(Gui.FindGUIWindow)
        .LastOrDefault(window => window is { IsClosing: false, Enabled: true, Frame: WindowFrame.Framed });

    /// <summary>What a window was opened for is done.</summary>
    public static void LeaveWhenDone(string window) => Instance.finished = window;

    /// <inheritdoc cref="Point"/>
    public static bool Leave(string window)
    {
        LeaveWhenDone(window);
        return Point();
    }

    /// <summary>A lesson has ended in a large window: the next one is somewhere else.</summary>
    /// <returns>Whether there is a way out to point at.</returns>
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

    /// <summary>
    /// Whether a large window lies over what comes next, and has to go first. Whoever is busy in it gets some time. Asked once a second.
    /// </summary>
    /// <param name="own">A window in which it goes on.</param>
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
        // It may have been closed meanwhile, and opened again for something new.
        seconds = window == covering && now - askedAt < LongestPause ? seconds + 1 : 0;
        (covering, askedAt) = (window, now);
        if (seconds >= SecondsToFinish)
            (finished, seconds) = (window, 0);
    }
}
