using Larkon.Client;
using static ZPGUIManager.DungeonWindows;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>In his first trials, and on his first expedition, a lord is shown how to find somebody to fight, and how to begin.</summary>
static class TrialLesson
{
    static readonly long[] LessonsOfTrials = [161, 196, 197];

    public static bool IsToTry => LessonsOfTrials.Any(Player.IsBusyWith);

    public static bool IsShownAround => DungeonManager.Instance.GetDefaultDungeonType() switch
    {
        DUNGEON_TYPE.DUNGEON_TYPE_PRIVATE => IsToTry,
        DUNGEON_TYPE.DUNGEON_TYPE_NORMAL => Player.IsBusyWith(LessonOf.Expeditions),
        _ => false,
    };

    /// <summary>Runs every second in a dungeon.</summary>
    public static void CheckHUDInDungeon()
    {
        var search = Gui.FindControl<PnxButton>(HudPath("5539_WIN_SearchNearEnemy"), "5539_BTN_SerchNearEnemy");
        var attack = Gui.FindControl<PnxButton>(TroopWindows.EnemyPath, "5538_BTN_Attack");
        if (!IsShownAround)
        {
            Gui.DeHighLightControl(search);
            return;
        }
        if (DungeonManager.Instance.GetDefaultDungeon()?.M_GWarDun_BattleState == GWarDun_BattleState.DunState_After)
        {
            MapArrows.ClearArrowBtns();
            Gui.DeHighLightControl(attack);
            Gui.HighLightControl(HudPath("5531_WIN_Operation"), "5531_BTN_Out", GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LW);
            return;
        }
        if (BarracksPointers.HasNoSoldiers)
        {
            MapArrows.ClearArrowBtns();
            Gui.DeHighLightControl(attack);
            BarracksPointers.PointThere();
            return;
        }
        var isReady = DungeonManager.Instance.GetPlayerDunTroopsObject()?.PreBatlleState == DunTObjBattleState.DunTObjBattleState_Normal
            && !CSLocalMapViewController.Instance.IsAlreadyTryAttack;
        var enemy = isReady ? DungeonManager.Instance.NextEnemy : null;
        // Only phones have a button that looks for somebody, and it finds those who are near.
        var next = enemy is null ? null : attack ?? (DungeonManager.Instance.GetNearestDunTroopsObject(except: 0) is null ? null : search);
        foreach (var other in new[] { attack, search }.Where(other => other != next))
            Gui.DeHighLightControl(other);
        Gui.HighLightControl(next, GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LW);
        if (enemy is null || next is not null)
            MapArrows.ClearArrowBtns();
        else if (!MapArrows.IsHavingArrowBtns() && CSLocalMapViewController.GetInDunObject(enemy) is { } shown)
            MapArrows.PointDownAt(shown);
    }
}
