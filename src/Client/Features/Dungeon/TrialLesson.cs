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
        var search = FindControl<PnxButton>(HudPath("5539_WIN_SearchNearEnemy"), "5539_BTN_SerchNearEnemy");
        var attack = FindControl<PnxButton>(TroopWindows.EnemyPath, "5538_BTN_Attack");
        var isLed = IsGoingOn(lessonOfTrials) && DungeonManager.Instance.GetDefaultDungeonType() == DUNGEON_TYPE.DUNGEON_TYPE_PRIVATE
            && !CSLocalMapViewController.Instance.IsAlreadyTryAttack && DungeonManager.Instance.GetNearestDunTroopsObject(except: 0) != null;
        var next = isLed ? attack ?? search : null;
        if (next != search)
            DeHighLightControl(search);
        HighLightControl(next, GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LW);
    }
}
