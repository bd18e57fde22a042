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
    static readonly Vector2 BelowOutcome = new(576, -556);
    static readonly Vector2 BelowTopCentre = new(576, -174);

    // Seen from a thing of the scene, and in front of everything that stands there.
    static readonly Vector3 BelowThing = new(0, -50 * CSCameraManager.WorldUnit, -10);
    static readonly Vector3 AboveThing = new(0, 18, -10);

    CSTextBoardCount? count;

    public static CSTextBoardManager Instance => Singleton<CSTextBoardManager>.Instance;

    public void OnTextBoard(string text, Vector2? position = null) =>
        CSTextBoardManager3.Instance.OnTextBoard(new ScreenLine(text, Seconds, CSColors.TextBoarSystemColor, FontSize, position ?? Place));

    /// <summary>At the end of a battle its outcome stands above.</summary>
    static Vector2 Place => CSPlayer.Instance.PlayerSpecialState == SPECIALSTATE.TBattle && !IsFighting ? BelowOutcome : TopCentre;

    static bool IsFighting => CSPlayer.Instance.PlayerSpecialState == SPECIALSTATE.TBattle && CSBattleObjectMgr.Instance.IsBattleStarted;

    /// <summary>Shows a line of the chat here as well, without its links.</summary>
    public void OnTextBoardMessage(string line)
    {
        var text = StringManager.GetDeleteString('{', '}', line);
        OnTextBoard(IsFighting && text.Length > LongInBattle ? InTwoLines(text) : text);
    }

    /// <summary>Shows what a game master tells everybody, without its links. One notice waits for the other.</summary>
    public static void OnNoticeBoard(string line) => CSTextBoardManager2.Instance.OnTextBoard(
        new ScreenLine(TypedText.Quote(TypedText.Read(line)), SecondsForNotice, CSColors.TextBoarNoticeColor, FontSize, BelowTopCentre));

    /// <summary>Writes a name below a thing of the scene, which takes it along.</summary>
    public static Caption MakeName_Glyx_Text(SceneObject parent, string name, Color color, int fontSize = FontSize) =>
        Write(parent, BelowThing, color, name, fontSize);

    /// <summary>Writes something anywhere on it.</summary>
    /// <param name="place">Seen from the thing.</param>
    /// <param name="scale">1 for letters as large as those over the screen.</param>
    public static Caption MakeTextBoardSpriteDesc(SceneObject parent, Vector3 place, Color color, string text, float scale = 1) =>
        Write(parent, place, color, text, FontSize * scale);

    /// <summary>Writes something above it, in large letters.</summary>
    public static Caption MakeTextBoardEffectDesc(SceneObject parent, Color color, string text) =>
        MakeTextBoardSpriteDesc(parent, AboveThing, color, text, scale: 2);

    /// <summary>Counts the seconds down until a time of the device, or moves the count that is on.</summary>
    /// <param name="position">In the world; the numbers move with the view.</param>
    public void MakeTextBoardCount(Vector3 position, DateTime end)
    {
        if (!count.Exists())
            count = Game.Current.Templates.TryBuild("CompulsoryTextBoard/TextBoardCount/TextBoardCount")?.Get<CSTextBoardCount>();
        count?.Start(position, end);
    }

    public void DeleteTextBoardCountObj()
    {
        if (count.Exists())
            count.Owner.ActiveSelf = false;
    }

    static Caption Write(SceneObject parent, Vector3 place, Color color, string text, float size) =>
        new SceneObject("Text", parent) { LocalPosition = place }.Add(new Caption { Text = text, Color = color, Size = size * CSCameraManager.WorldUnit });

    static string InTwoLines(string text)
    {
        var end = text.IndexOf(' ', FirstLineInBattle + 1);
        return end < 0 ? text : $"{text[..end]}\n{text[(end + 1)..]}";
    }
}
