using Larkon.Client;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>Explanations on one page each. They close after some seconds, or when the player clicks the button.</summary>
static class LessonPages
{
    /// <summary>Long enough for slow readers. Others can click the button.</summary>
    const double Seconds = 15;

    /// <param name="end">The name of the delayed call that closes the page.</param>
    /// <returns>Whether the page was opened now.</returns>
    public static bool Open(string path, string end, double seconds = Seconds)
    {
        if (Gui.IsOpened(path) || Gui.AddGUIObject(path) is null)
            return false;
        KXTimer.ReserveFunctions(seconds, end);
        return true;
    }

    /// <summary>Opens a page that this player has never seen.</summary>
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
