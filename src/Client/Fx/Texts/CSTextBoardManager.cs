using System.Numerics;

namespace Larkon.Client;

/// <summary>
/// Tells the player something in passing: short lines over the screen, all in one style, and the seconds to the end of a war in
/// large numbers.
/// </summary>
public sealed partial class CSTextBoardManager
{
    const double Seconds = 3;
    const double SecondsForNotice = 4;
    const int FontSize = 20;

    // In a battle a line must not cover the fighters.
    const int LongInBattle = 16;
    const int FirstLineInBattle = 10;

    static readonly Vector2 TopCentre = new(576, -130);
    static readonly Vector2 BelowOutcome = new(576, -540);
    static readonly Vector2 BelowTopCentre = new(576, -174);

    CSTextBoardCount? count;

    public static CSTextBoardManager Instance => Singleton<CSTextBoardManager>.Instance;

    public void OnTextBoard(string text, Vector2? position = null) =>
        CSTextBoardManager3.Instance.OnTextBoard(new ScreenLine(text, Seconds, CSColors.TextBoarSystemColor, FontSize, position ?? Place));

    /// <summary>At the end of a battle its outcome stands above.</summary>
    static Vector2 Place => CSPlayer.Instance.PlayerSpecialState == SPECIALSTATE.TBattle && !CSBattleObjectMgr.Instance.IsBattleStarted ? BelowOutcome : TopCentre;

    /// <summary>Shows a line of the chat here as well, without its links.</summary>
    public void OnTextBoardMessage(string line)
    {
        var text = StringManager.GetDeleteString('{', '}', line);
        OnTextBoard(CSPlayer.Instance.PlayerSpecialState == SPECIALSTATE.TBattle && text.Length > LongInBattle ? InTwoLines(text) : text);
    }

    /// <summary>Shows what a game master tells everybody, without its links. One notice waits for the other.</summary>
    public static void OnNoticeBoard(string line) => CSTextBoardManager2.Instance.OnTextBoard(
        new ScreenLine(StringManager.GetDeleteString('{', '}', line), SecondsForNotice, CSColors.TextBoarNoticeColor, FontSize, BelowTopCentre));

    /// <summary>Counts the seconds down until a time of the device, or moves the count that is on.</summary>
    /// <param name="position">In the world; the numbers move with the view.</param>
    public void MakeTextBoardCount(Vector3 position, DateTime end)
    {
        if (!count.Exists())
            count = Game.Current.Templates.TryBuild("CompulsoryTextBoard/TextBoardCount/TextBoardCount")?.Get<CSTextBoardCount>();
        count?.Start(position, end);
    }

    [ServesPlayer(PlayerCall.DeleteTextBoardCountObj)]
    public void DeleteTextBoardCountObj()
    {
        if (count.Exists())
            count.Owner.ActiveSelf = false;
    }

    static string InTwoLines(string text)
    {
        var end = text.IndexOf(' ', FirstLineInBattle + 1);
        return end < 0 ? text : $"{text[..end]}\n{text[(end + 1)..]}";
    }
}
