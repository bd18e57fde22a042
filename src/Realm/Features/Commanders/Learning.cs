using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>Experience and levels of commanders. They can't rise above the castle, but keep their experience until it has grown.</summary>
static class Learning
{
    /// <summary>Raises the commanders who have enough experience, after the castle has grown.</summary>
    public static void CatchUp(Player lord)
    {
        foreach (var commander in lord.Commanders.Values)
            Give(lord, commander, 0);
    }

    public static void Give(Player lord, Record commander, long experience)
    {
        commander[_FIN_CUR_EXP] += experience;
        while (commander[_FIN_REQ_EXP] > 0 && commander[_FIN_CUR_EXP] >= commander[_FIN_REQ_EXP])
        {
            if (commander[_FIN_LV] >= lord.BuildingLevel(GameConstants.MainBuildingID))
                return;
            commander[_FIN_CUR_EXP] -= commander[_FIN_REQ_EXP];
            commander[_FIN_LV]++;
            commander[_FIN_GROW_POINT]++;
            lord.World.Supply.Count(lord, commander);
            lord.Message("USERLOG_Cmd_LevelUp", commander[_FIN_CMD_ID]);
        }
    }
}
