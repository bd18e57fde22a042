/*
 * Ends a running time line early for gold: the price follows from the seconds left and the line's
 * TIME_COST_PER1GOLD, and a line where that cell is 0 can't be bought off.
 */
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>Ends a waiting time at once, for gold.</summary>
sealed class Works(World world)
{
    [Request(PacketCommandID.PCCOMMAND_CG_REQ_INIT_USERCOMMAND_PAR1)]
    void End(Player player, long timeLine)
    {
        var perGold = world.Cell("TimeLine", "TIME_COST_PER1GOLD", timeLine);
        if (perGold == 0 || !player.IsResting(timeLine))
            return;
        var left = ServerTime.ToDate(player.TimeLines[timeLine][ENUMLIST._FIN_COMMAND_LEFT_TIME]) - world.Now;
        if (!player.Pay(Goods.Gold(Waiting.Gold(left.TotalSeconds, perGold))))
            return;
        player.EndRest(timeLine);
        world.Happened(player, Deed.EndWork);
    }
}
