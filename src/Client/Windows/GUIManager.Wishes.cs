using Larkon.Client;

namespace ZPGUIManager;

/// <summary>
/// Handles clicks, keys and drops whose methods may send requests. Until the server has handled these (see <see cref="UnderWay"/>), the same click
/// is ignored. The answer to a question counts as a click on the control that led to it.
/// </summary>
public sealed partial class GUIManager
{
    long lastDrop;

    /// <summary>What the player looks at: the special state, the map, and how many windows his clicks have opened.</summary>
    static object View => (Player.PlayerSpecialState, Player.CurBGMapState, Windows.OpenedByPlayer);

    static string? LargeWindow => Windows.Order.FindLast(static path => Instance.FindOpen(path) is { IsToggled: true });

    /// <summary>
    /// Whether the player has turned to something else since the request that the server answers now, for example by opening another window.
    /// Then the answer must not open a window.
    /// </summary>
    public static bool HasTurnedAway => UnderWay.Instance.ViewOfAsker is { } then ? !then.Equals(View)
        : (Player.IsSpecialState || LargeWindow != null) && !View.Equals(UnderWay.Instance.ViewOfLatest);

    /// <summary>Opens a window after its content has arrived, unless <see cref="HasTurnedAway"/>. If it is already open, it is filled again.</summary>
    /// <returns>The window; null if it wasn't opened.</returns>
    public PnxWindow? ShowAnswer(string path, long keyVar = 0, long key = 0)
    {
        if (FindOpen(path) != null)
        {
            Refresh(path);
            return null;
        }
        return HasTurnedAway ? null : AddGUIObject(path, keyVar, key);
    }

    /// <summary>Handles a click on a row, a map object or a link in a text, unless the same click is still under way.</summary>
    public static void Do(string thing, long key, Action act) => Handle(Service.Clicked, new Wish(thing, key), act);

    /// <summary>Runs the method that serves a control. Each drop counts, so it gets a unique key.</summary>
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
