using Larkon.Client;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>A window that leaves no room for anything else, and in which there is nothing left to do: new lords are shown how to close it.</summary>
sealed class WayOut : IAccountState
{
    const int SecondsToFinish = 15;

    /// <summary>Whoever asks does so every second, as long as the window is there.</summary>
    const double LongestPause = 2;

    string covering = "";
    int seconds;
    double askedAt;

    public static WayOut Instance => Singleton<WayOut>.Instance;

    /// <summary>One of the windows that leave no room for anything else.</summary>
    public static string? LargeWindow => Gui.OpenWindows.LastOrDefault(path => Gui.FindGUIWindow(path) is { IsToggled: true, IsClosing: false });

    /// <summary>What a window was opened for is done. Without a window nothing is.</summary>
    public string Window { get; set; } = "";

    public PnxControl? Button => Gui.FindGUIWindow(Window) is { IsClosing: false, Enabled: true } done
        ? done.GetControlByTypes<PnxButton>().Find(button => button.Name.EndsWith("End", StringComparison.Ordinal))
        : null;

    /// <summary>Whether a large window lies over what comes next, and has to go first. Whoever is busy in it gets some time. Asked once a second.</summary>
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
            (Window, seconds) = (window, 0);
    }
}
