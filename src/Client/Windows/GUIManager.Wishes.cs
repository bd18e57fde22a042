using Larkon.Client;

namespace ZPGUIManager;

/// <summary>
/// Clicks, keys and drops that may request something of the server. What their methods request is under way until the server has dealt with it (see
/// <see cref="UnderWay"/>), and the same click is ignored meanwhile. The answer to a dialog counts as a click on the control that has raised it.
/// </summary>
public sealed partial class GUIManager
{
    long lastDrop;

    /// <summary>What the player is looking at: the map or battle, and how often he has opened a large window himself.</summary>
    static object View => (Player.PlayerSpecialState, Player.CurBGMapState, Windows.OpenedByPlayer);

    static string? LargeWindow => Windows.Order.FindLast(static path => Instance.FindOpen(path) is { IsToggled: true });

    /// <summary>
    /// Whether the player has turned to something else since he asked for what the server answers now, such as a battle or another large window. The
    /// answer then opens nothing.
    /// </summary>
    public static bool HasTurnedAway => UnderWay.Instance.ViewOfAsker is { } then ? !then.Equals(View) : Player.IsSpecialState || LargeWindow != null;

    /// <summary>
    /// Opens a window whose content has just arrived, if the player still waits for it. One that is open already is filled anew.
    /// </summary>
    /// <returns>The window, if it has opened.</returns>
    public PnxWindow? ShowAnswer(string path, long keyVar = 0, long key = 0)
    {
        if (FindOpen(path) != null)
        {
            Refresh(path);
            return null;
        }
        return HasTurnedAway ? null : AddGUIObject(path, keyVar, key);
    }

    /// <summary>Handles a click on a row, a thing on a map or a name in a text, unless the same one is under way.</summary>
    public static void Do(string thing, long key, Action act) => Handle(Service.Clicked, new Wish(thing, key), act);

    /// <summary>Runs the method that serves a control. Each drag counts, also when two end on the same empty place.</summary>
    static void Handle(Service service, Wish wish, Action act)
    {
        if (service == Service.Dropped)
            Request(wish with { Key = --Instance.lastDrop }, act);
        else if (service is not (Service.Clicked or Service.DoubleClicked or Service.Entered))
            act();
        else if (!UnderWay.Instance.Has(wish))
            Request(wish, act);
    }

    static Wish WishOf(PnxControl control) => new(control.Name, control.VarKeyValue);

    static void Request(Wish? wish, Action act, bool isAgreed = false)
    {
        if (UnderWay.Instance.Do(wish, act, static () => View, isAgreed))
            Windows.ChangedAt = Game.Current.Time.Real;
    }
}
