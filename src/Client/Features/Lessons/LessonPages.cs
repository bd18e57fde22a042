using Larkon.Client;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>Lessons on one page each. It goes by itself after some seconds, or when the player presses its button.</summary>
static class LessonPages
{
    /// <summary>Long enough for slow readers. Others press the button.</summary>
    const double Seconds = 15;

    /// <param name="end">The delayed call that ends the lesson.</param>
    /// <returns>Whether it has opened now.</returns>
    public static bool Open(string path, string end, double seconds = Seconds)
    {
        if (Gui.IsOpened(path) || Gui.AddGUIObject(path) is null)
            return false;
        KXTimer.ReserveFunctions(seconds, end);
        return true;
    }

    /// <summary>Opens a page that this lord has never seen.</summary>
    public static bool OpenOnce(string path, string end, double seconds = Seconds)
    {
        if (PlayerPrefsInfo.Instance.HasSeen(path) || !Open(path, end, seconds))
            return false;
        PlayerPrefsInfo.Instance.Remember(path);
        return true;
    }

    public static void Close(string path, string end)
    {
        KXTimer.CancelReserveFunctions(end);
        Gui.DeleteGUIObject(path);
    }
}
