using Larkon.Client;

namespace ZPGUIManager;

/// <summary>
/// What the player asks for with a click, a key or a drop. Whatever its method requests of the realm is under way until the realm has done it (see
/// <see cref="UnderWay"/>): the control does nothing again meanwhile. A question counts for whoever raised it.
/// </summary>
public sealed partial class GUIManager
{
    static readonly Service[] Wishes = [Service.Clicked, Service.DoubleClicked, Service.Dropped, Service.Entered];

    /// <summary>What the player is looking at: the map or battle, and the large window over it.</summary>
    static object View => (Player.PlayerSpecialState, Player.CurBGMapState, LargeWindow);

    static string? LargeWindow => Windows.Order.FindLast(static path => Instance.FindOpen(path) is { IsToggled: true });

    /// <summary>
    /// Whether the player has turned to something else since he asked for what the realm answers now, such as a battle. An answer doesn't call him back.
    /// </summary>
    public static bool HasTurnedAway => UnderWay.Instance.ViewOfAsker is { } then ? !then.Equals(View) : Player.IsSpecialState || LargeWindow != null;

    /// <summary>
    /// Opens a window whose content has just come in, for a player who waits for it. Whoever has it open sees the news there.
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

    /// <summary>Does what the player wishes of a thing on a map, or of a name in a text.</summary>
    public static void Do(string thing, long key, Action act)
    {
        if (new Wish(thing, key) is var wish && !UnderWay.Instance.Has(wish))
            Wish(wish, act);
    }

    static bool IsUnderWay(PnxControl control) => UnderWay.Instance.Has(new Wish(control.Name, control.VarKeyValue));

    static void Wish(PnxControl control, Action act)
    {
        var question = control.ParentWindow is { Param.MsgSystemID: not null } window ? window : null;
        Wish(question is null ? new Wish(control.Name, control.VarKeyValue) : question.AskedBy, act, isAgreed: question != null);
    }

    static void Wish(Wish? wish, Action act, bool isAgreed = false) => UnderWay.Instance.Do(wish, act, isAgreed, static () => View);
}
