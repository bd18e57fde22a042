using Larkon.Client;
using static ZPGUIManager.DungeonWindows;

namespace ZPGUIManager;

/// <summary>In his first trial a lord is shown how to find somebody to fight, and how to begin.</summary>
public sealed partial class GUIManager
{
    /// <summary>Runs every second in a dungeon.</summary>
    public void CheckHUDInDungeon()
    {
        const long lessonOfTrials = 161;
        var isLed = IsGoingOn(lessonOfTrials) && DungeonManager.Instance.GetDefaultDungeonType() == DUNGEON_TYPE.DUNGEON_TYPE_PRIVATE;
        var search = FindControl<PnxButton>(HudPath("5539_WIN_SearchNearEnemy"), "5539_BTN_SerchNearEnemy");
        var attack = FindControl<PnxButton>(TroopWindows.EnemyPath, "5538_BTN_Attack");
        var isReady = DungeonManager.Instance.GetPlayerDunTroopsObject()?.PreBatlleState == DunTObjBattleState.DunTObjBattleState_Normal
            && !CSLocalMapViewController.Instance.IsAlreadyTryAttack;
        var needsSoldiers = isLed && ArmyPointers.HasNoSoldiers;
        var enemy = isLed && isReady && !needsSoldiers ? DungeonManager.Instance.NextEnemy : null;
        var next = enemy is null ? null : attack ?? search;
        foreach (var other in new[] { attack, search }.Where(other => other != next))
            DeHighLightControl(other);
        // Only phones have a button that looks for somebody.
        if (enemy is null || next is not null)
            PlayerCalls.Do(PlayerCall.ClearArrowBtns);
        else if (!PlayerCalls.Is(PlayerCall.IsHavingArrowBtns) && CSLocalMapViewController.GetInDunObject(enemy) is { } shown)
            MapArrows.PointDownAt(shown);
        if (needsSoldiers)
            ArmyPointers.PointAtBarracks();
        else
            HighLightControl(next, GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LW);
    }
}
