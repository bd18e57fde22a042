using Larkon.Client;
using static ZPGUIManager.DungeonWindows;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>Shows players in their first trials whom to attack, how to begin, and when to leave. New players see this in all dungeons.</summary>
static class TrialLesson
{
    static readonly long[] LessonsOfTrials = [LessonOf.Trials, LessonOf.MoreTrials, LessonOf.YetMoreTrials];

    public static bool IsToTry => LessonsOfTrials.Any(Player.IsBusyWith);

    /// <summary>Whether the player is led in the dungeon where he is.</summary>
    public static bool IsShownAround => DungeonManager.Instance.GetDefaultDungeonType() switch
    {
        DUNGEON_TYPE.DUNGEON_TYPE_PRIVATE => IsToTry || LessonPointers.IsLed,
        DUNGEON_TYPE.DUNGEON_TYPE_NORMAL => Player.IsBusyWith(LessonOf.Expeditions) || LessonPointers.IsLed,
        _ => false,
    };

    static bool HasNobodyLeft => ArmyPointers.WhoFights().All(static one => Player.GetPlayerData(one, ENUMLIST._FIN_CUR_FORCE) <= 0);

    /// <summary>Whether the player has lost too often in this trial. This doesn't count on expeditions, because others may win them.</summary>
    static bool IsTooHard => DungeonManager.Instance.GetDefaultDungeonType() == DUNGEON_TYPE.DUNGEON_TYPE_PRIVATE
        && DungeonDetails.IsHopeless(DungeonManager.Instance.GetDefaultDungeonOID());

    /// <summary>Whether a lesson asks for a trial in which the player has lost too often.</summary>
    public static bool HasToWait(long lesson) => LessonsOfTrials.Contains(lesson)
        && DungeonDetails.IsHopeless(DungeonDetails.FittingDungeon(DUNGEON_TYPE.DUNGEON_TYPE_PRIVATE));

    /// <summary>Highlights what to click next. Called every second in a dungeon.</summary>
    public static void CheckHUDInDungeon()
    {
        var search = Gui.FindControl<PnxButton>(HudPath("5539_WIN_SearchNearEnemy"), "5539_BTN_SerchNearEnemy");
        var attack = Gui.FindControl<PnxButton>(TroopWindows.EnemyPath, "5538_BTN_Attack");
        if (!IsShownAround)
        {
            Gui.DeHighLightControl(search);
            return;
        }
        if (DungeonManager.Instance.GetDefaultDungeon() is { IsOver: true })
        {
            MapArrows.ClearArrowBtns();
            Gui.DeHighLightControl(attack);
            DungeonCards.Instance.HighlightPDunOutBtn();
            return;
        }
        if (BarracksPointers.HasNoSoldiers || HasNobodyLeft || IsTooHard)
        {
            MapArrows.ClearArrowBtns();
            Gui.DeHighLightControl(attack);
            if (BarracksPointers.HasNoSoldiers)
                BarracksPointers.PointThere();
            else
                Gui.HighLightControl(OperationPath, "5531_BTN_Out", GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LN);
            return;
        }
        var isReady = DungeonManager.Instance.GetPlayerDunTroopsObject()?.PreBatlleState == DunTObjBattleState.DunTObjBattleState_Normal
            && !CSLocalMapViewController.Instance.IsAlreadyTryAttack;
        var enemy = isReady ? DungeonManager.Instance.NextEnemy : null;
        // Only phones have a button that finds an enemy, and it finds only those nearby.
        var next = enemy is null ? null : attack ?? (DungeonManager.Instance.GetNearestDunTroopsObject(except: 0) is null ? null : search);
        foreach (var other in new[] { attack, search }.Where(other => other != next))
            Gui.DeHighLightControl(other);
        Gui.HighLightControl(next, GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LW);
        if (enemy is null || next is not null)
            MapArrows.ClearArrowBtns();
        else if (CSLocalMapViewController.GetInDunObject(enemy) is { } shown && !MapArrows.IsPointingAt(shown))
            MapArrows.PointDownAt(shown);
    }
}
