using System.Numerics;

namespace Larkon.Client;

/// <summary>Shows short messages over the screen, texts on objects of the scene, and a countdown.</summary>
public sealed partial class CSTextBoardManager
{
    const double Seconds = 3;
    const double SecondsForNotice = 4;
    const int FontSize = 20;

    // In a battle, long lines are divided so that they don't cover the commanders.
    const int LongInBattle = 16;
    const int FirstLineInBattle = 10;

    static readonly Vector2 TopCentre = new(576, -130);
    static readonly Vector2 BelowOutcome = new(576, -556);
    static readonly Vector2 BelowTopCentre = new(576, -174);

    // Relative to an object of the scene, and in front of everything there.
    static readonly Vector3 BelowThing = new(0, -50 * CSCameraManager.WorldUnit, -10);
    static readonly Vector3 AboveThing = new(0, 18, -10);

    CSTextBoardCount? count;

    public static CSTextBoardManager Instance => Singleton<CSTextBoardManager>.Instance;

    public void OnTextBoard(string text, Vector2? position = null) =>
        CSTextBoardManager3.Instance.OnTextBoard(new ScreenLine(text, Seconds, CSColors.TextBoarSystemColor, FontSize, position ?? Place));

    /// <summary>The place for messages. After a battle it is below the result.</summary>
    static Vector2 Place => CSPlayer.Instance.PlayerSpecialState == SPECIALSTATE.TBattle && !IsFighting ? BelowOutcome : TopCentre;

    static bool IsFighting => CSPlayer.Instance.PlayerSpecialState == SPECIALSTATE.TBattle && CSBattleObjectMgr.Instance.IsBattleStarted;

    /// <summary>Shows a line of the chat as a message, without its links.</summary>
    public void OnTextBoardMessage(string line)
    {
        var text = StringManager.GetDeleteString('{', '}', line);
        OnTextBoard(IsFighting && text.Length > LongInBattle ? InTwoLines(text) : text);
    }

    /// <summary>Shows a message from a game master to all players, without its links. Several messages follow each other.</summary>
    public static void OnNoticeBoard(string line) => CSTextBoardManager2.Instance.OnTextBoard(
        new ScreenLine(TypedText.Quote(TypedText.Read(line)), SecondsForNotice, CSColors.TextBoarNoticeColor, FontSize, BelowTopCentre));

    /// <summary>Writes a name below an object of the scene. It moves with the object.</summary>
    public static Caption MakeName_Glyx_Text(SceneObject parent, string name, Color color, int fontSize = FontSize) =>
        Write(parent, BelowThing, color, name, fontSize);

    /// <summary>Writes a text on an object of the scene.</summary>
    /// <param name="place">Relative to the object.</param>
    /// <param name="scale">1 for letters as large as those of messages.</param>
    public static Caption MakeTextBoardSpriteDesc(SceneObject parent, Vector3 place, Color color, string text, float scale = 1) =>
        Write(parent, place, color, text, FontSize * scale);

    /// <summary>Writes a text in large letters above an object of the scene.</summary>
    public static Caption MakeTextBoardEffectDesc(SceneObject parent, Color color, string text) =>
        MakeTextBoardSpriteDesc(parent, AboveThing, color, text, scale: 2);

    /// <summary>Shows a countdown to a time of the device's clock. It replaces an earlier countdown.</summary>
    /// <param name="position">In the world. The numbers move with the view.</param>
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
