using Larkon.Client;
using static ZPGUIManager.DungeonWindows;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>In his first trials a lord is shown whom to fight, how to begin, and when to go home. So are young lords in all dungeons.</summary>
static class TrialLesson
{
    static readonly long[] LessonsOfTrials = [LessonOf.Trials, LessonOf.MoreTrials, LessonOf.YetMoreTrials];

    public static bool IsToTry => LessonsOfTrials.Any(IsGoingOn);

    public static bool IsForYoung => IsToTry || LessonPointers.IsLed;

    /// <summary>Whether the player has lost too often in the trial in which he is. On an expedition others may win it.</summary>
    static bool IsTooHard => DungeonManager.Instance.GetDefaultDungeonType() == DUNGEON_TYPE.DUNGEON_TYPE_PRIVATE
        && DungeonDetails.IsHopeless(DungeonManager.Instance.GetDefaultDungeonOID());

    /// <summary>Whether a lesson wants a trial in which the player has lost too often.</summary>
    public static bool HasToWait(long lesson) => LessonsOfTrials.Contains(lesson)
        && DungeonDetails.IsHopeless(DungeonDetails.FittingDungeon(DUNGEON_TYPE.DUNGEON_TYPE_PRIVATE));

    /// <summary>Runs every second in a dungeon.</summary>
    public static void CheckHUDInDungeon()
    {
        var search = Gui.FindControl<PnxButton>(HudPath("5539_WIN_SearchNearEnemy"), "5539_BTN_SerchNearEnemy");
        var attack = Gui.FindControl<PnxButton>(TroopWindows.EnemyPath, "5538_BTN_Attack");
        if (!IsForYoung || DungeonManager.Instance.GetDefaultDungeonType() is not (DUNGEON_TYPE.DUNGEON_TYPE_PRIVATE or DUNGEON_TYPE.DUNGEON_TYPE_NORMAL))
        {
            Gui.DeHighLightControl(search);
            return;
        }
        if (DungeonManager.Instance.GetDefaultDungeon() is { IsOver: true })
        {
            MapArrows.ClearArrowBtns();
            Gui.DeHighLightControl(attack);
            DungeonCards.HighlightPDunOutBtn();
            return;
        }
        if (BarracksPointers.IsTired || IsTooHard)
        {
            MapArrows.ClearArrowBtns();
            Gui.DeHighLightControl(attack);
            if (BarracksPointers.HasNoSoldiers)
                BarracksPointers.PointThere();
            else
                Gui.HighLightControl(OperationPath, "5531_BTN_Out", GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LN);
            return;
        }
        var (manager, map) = (DungeonManager.Instance, CSLocalMapViewController.Instance);
        var own = manager.GetPlayerDunTroopsObject() is { PreBatlleState: DunTObjBattleState.DunTObjBattleState_Normal } free && !map.IsAlreadyTryAttack ? free : null;
        var near = own is null ? null : manager.GetNearestDunTroopsObject(except: 0);
        var enemy = own is null ? null : near ?? manager.NextEnemy;
        // Whoever stands behind a wall has to be approached before he can be attacked. Only phones have a button that looks for somebody near.
        var next = enemy is null ? null
            : manager.GetDunTroopsObject(attack?.VarKeyValue ?? 0) is { } chosen && CSLocalMapViewController.CanSetOut(own!, chosen) ? attack
            : near is null ? null : search;
        foreach (var other in new[] { attack, search }.Where(other => other != next))
            Gui.DeHighLightControl(other);
        Gui.HighLightControl(next, GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LW);
        if (enemy is null || next is not null)
            MapArrows.ClearArrowBtns();
        else if (!MapArrows.IsHavingArrowBtns() && CSLocalMapViewController.GetInDunObject(enemy) is { } shown)
            MapArrows.PointDownAt(shown);
    }
}
