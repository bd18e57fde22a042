using System.Numerics;
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>A second pointer on the screen that shows the player a movement, twice.</summary>
sealed class CursorHints : WindowCode<CursorHints>
{
    const double SecondsToTry = 6;

    static readonly Vector2 AboveEnemy = new(60, -140);

    /// <summary>The commander whom a lesson wants in the first line; null for none.</summary>
    public static Commander? WhoIsAskedFor => !Player.IsBusyWith(LessonOf.Places) ? null
        : Player.MyNation?.UsableCommanders.FirstOrDefault(static one => one.CmdFormID == MissionRules.Goal(Data.Tables, LessonOf.Places)?.Target);

    static bool IsFirstBattle => FirstBattles.Lesson == GlobalVar.CONST_TUTORIAL_TROOPSID_01;

    static string DragLessonPath => GUIPath("GUI/CompulsoryGUI_Kor/TutorialUI/5476_WIN_TutorialMouseDrop");

    static string Path => GUIPath("GUI/CompulsoryGUI/UtilityUI/5467_WIN_Cursor");

    /// <summary>Moves the pointer to an enemy. After that, the player can do it himself.</summary>
    [DelayedCall("OpenMouseCursorMove")]
    static void OpenMouseCourseMove(long number)
    {
        if (number == 1)
        {
            KXTimer.ReserveFunctions(1.6, "OpenMouseCursorMove", ("Number", 2L));
            KXTimer.ReserveFunctions(2.6, "TurnOnMouseDetecting");
        }
        if (FirstEnemy() is { } card && card.Location + card.Size / 2 is var enemy)
            OpenCursor(number, "5467_BOX_Cursor_02")?.StartMove(enemy + AboveEnemy, enemy);
    }

    /// <summary>In the first battle, the player has some time at each turn before he is shown the movement again.</summary>
    [OnCommand(PacketCommandID.PCCOMMAND_GC_SELECT_TARGET_AND_SKILL_PAR2)]
    static void WaitForFirstBlow(long attacker)
    {
        KXTimer.CancelReserveFunctions(nameof(RemindOfEnemy));
        if (IsFirstBattle && CSBattleObjectMgr.Instance.IsMyCMD(attacker))
            KXTimer.ReserveFunctions(SecondsToTry, nameof(RemindOfEnemy));
    }

    /// <summary>Shows the movement again, unless the player is pointing at an enemy.</summary>
    [DelayedCall(nameof(RemindOfEnemy))]
    static void RemindOfEnemy()
    {
        var battle = CSBattleObjectMgr.Instance;
        if (!IsFirstBattle || !battle.PlayerAttackTurn || (battle.CurEnemyID > 0 && !battle.IsMyCMD(battle.CurEnemyID)))
            return;
        if (!battle.ForceOffDetectMouseOnBattle)
            OpenMouseCourseMove(2);
        KXTimer.ReserveFunctions(SecondsToTry, nameof(RemindOfEnemy));
    }

    /// <summary>Whether the lesson about placing commanders is shown.</summary>
    public bool IsDispositionTutorialUI
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (!value)
                DeleteGUIObject(DragLessonPath);
            else if (AddGUIObject(DragLessonPath) is { } hint)
            {
                TroopsWindow.Window?.TakeAlong(hint);
                KXTimer.ReserveFunctions(0.1, nameof(OpenMouseCursorMoveOnDisPos), ("Number", 1L));
            }
        }
    }

    /// <summary>Shows how to drag a commander without a place from the list to the highlighted place.</summary>
    [DelayedCall(nameof(OpenMouseCursorMoveOnDisPos))]
    void OpenMouseCursorMoveOnDisPos(long number)
    {
        if (!IsDispositionTutorialUI || TroopsWindow.Window is not { } troops || TroopsLessons.FreePlace(troops) is not { } place
            || WithoutPlace(troops) is not { } commander)
            return;
        OpenCursor(number, "5467_BOX_Cursor_01")?.StartMove(
            commander.CurViewPosition.Centre, place.CurViewPosition.Centre, goesOn: () => IsDispositionTutorialUI, ended: () =>
            {
                if (number == 1)
                    KXTimer.ReserveFunctions(1.3, nameof(OpenMouseCursorMoveOnDisPos), ("Number", 2L));
            });
    }

    static string? Onxxx_5476_LBL_Hint()
    {
        var name = ArmyPointers.WhomToPlace is { CMDID: var wanted } ? CommanderNames.GetCommanderName(Player.GetOriginCMDID(wanted)) : "";
        return Text(5476901)?.Replace("@xxx@", name, StringComparison.Ordinal);
    }

    /// <summary>The row of the best commander who isn't in the formation, or of one who should replace another. The list scrolls to it.</summary>
    public static PnxSlot? WithoutPlace(PnxWindow troops) =>
        ArmyPointers.WhomToPlace is { CMDID: var wanted } ? TroopsLessons.LineOf(troops, TroopsWindow.PeopleTable, [wanted]) : null;

    /// <summary>Highlights the first skill that can be used on an enemy, or a skill that the player hasn't tried yet.</summary>
    public static void OpenMouseClickTutorial()
    {
        if (SkillLesson.IsGoingOn)
        {
            var card = CSBattleObjectMgr.Instance.GetBattleObject(CSBattleObjectMgr.Instance.CurEnemyID)?.BattleWindow;
            Gui.HighLightControl(OffersOn(card)?.GetControlByTypes<PnxButton>().Find(IsNewSkill), GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LS);
        }
        else if (IsFirstBattle && OffersOn(FirstEnemy())?.GetControl("693_BTN_Skill_1") is { IsShown: true, Enabled: true } skill)
            Gui.HighLightControl(skill, GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LS);

        static bool IsNewSkill(PnxButton button) => button is { IsShown: true, Enabled: true }
            && button.Name.StartsWith("693_BTN_Skill", StringComparison.Ordinal) && SkillLesson.IsDear(button.VarKeyValue);
    }

    /// <summary>The icon of the nearest enemy.</summary>
    static PnxWindow? FirstEnemy() => Enumerable.Range(1, FormationPos.Main)
        .Select(place => CSBattleObjectMgr.Instance.GetBattleObject(CSBattleObjectMgr.Instance.GetCmdIDByIndex(KXDirection.RIGHT, place))?.BattleWindow)
        .FirstOrDefault(card => card != null);

    /// <summary>The window with the skills that can be used on an enemy: his icon, or a separate window on phones.</summary>
    static PnxWindow? OffersOn(PnxWindow? card) =>
        Gui.FindGUIWindow(GUIPath("GUI/CompulsoryGUI/BattleUI/693_WIN_BattleGroupAct")) ?? card;

    /// <param name="other">The picture that is hidden, because it belongs to another movement.</param>
    static GUIWindowMoveAni? OpenCursor(long number, string other)
    {
        if (BuildGUI(Path) is not { } built || Gui.AddGUIObject(Path + number, built, 0, number) is not { } window)
            return null;
        window.GetControl(other)?.Visible = false;
        return window.Owner.Get<GUIWindowMoveAni>();
    }
}
