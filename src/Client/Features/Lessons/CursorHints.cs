using System.Numerics;
using Larkon.Client;
using static ZPGUIManager.CursorHints;

namespace ZPGUIManager;

/// <summary>A second pointer that acts out what to do with the real one, twice.</summary>
public sealed partial class GUIManager
{
    /// <summary>Moves to an enemy, and then lets the player do so himself.</summary>
    [DelayedCall("OpenMouseCursorMove")]
    void OpenMouseCourseMove(long number)
    {
        if (number == 1)
        {
            KXTimer.ReserveFunctions(1.6, "OpenMouseCursorMove", ("Number", 2L));
            KXTimer.ReserveFunctions(2.6, "TurnOnMouseDetecting");
        }
        if (FirstEnemy() is { } card && card.Location + card.Size / 2 is var enemy)
            OpenCursor(number, "5467_BOX_Cursor_02")?.StartMove(enemy + AboveEnemy, enemy);
    }

    /// <summary>Points at the first thing that can be done to an enemy.</summary>
    [ServesPlayer(PlayerCall.OpenMouseClickTutorial)]
    void OpenMouseClickTutorial()
    {
        if (FirstEnemy()?.GetControl("693_BTN_Skill_1") is { IsShown: true, Enabled: true } skill)
            HighLightControl(skill, GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LS);
    }
}

file static class CursorHints
{
    public static readonly Vector2 AboveEnemy = new(60, -140);

    static string Path => GUIManager.Convert("GUI/CompulsoryGUI/UtilityUI/5467_WIN_Cursor");

    /// <summary>The card of the enemy who stands nearest.</summary>
    public static PnxWindow? FirstEnemy() => Enumerable.Range(1, FormationPos.Main)
        .Select(place => CSBattleObjectMgr.Instance.GetBattleObject(CSBattleObjectMgr.Instance.GetCmdIDByIndex(KXDirection.RIGHT, place))?.BattleWindow)
        .FirstOrDefault(card => card != null);

    /// <param name="other">What this pointer does not have in its hand.</param>
    public static GUIWindowMoveAni? OpenCursor(long number, string other)
    {
        if (GUIManager.BuildGUI(Path) is not { } built || GUIManager.Gui.AddGUIObject(Path + number, built, 0, number) is not { } window)
            return null;
        window.GetControl(other)?.Visible = false;
        return window.Owner.Get<GUIWindowMoveAni>();
    }
}
