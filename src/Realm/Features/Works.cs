/*
 * Prices the seconds that a running work still needs and, once the gold is paid, moves its end to
 * the present.
 */
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>A lord who does not want to wait ends a work for gold.</summary>
sealed class Works(World world)
{
    [Request(PacketCommandID.PCCOMMAND_CG_REQ_INIT_USERCOMMAND_PAR1)]
    void End(Player player, long timeLine)
    {
        var perGold = world.Cell("TimeLine", "TIME_COST_PER1GOLD", timeLine);
        // A rate of 0 stops here, before a price is worked out.
        if (perGold == 0 || !player.IsResting(timeLine, world.Now))
            return;
        var work = player.TimeLines[timeLine];
        var left = ServerTime.ToDate(work[ENUMLIST._FIN_COMMAND_LEFT_TIME]) - world.Now;
        if (!player.PayGold(Waiting.Gold(left.TotalSeconds, perGold)))
            return;
        // Reached only after payment; a refused one leaves the work running.
        work[ENUMLIST._FIN_COMMAND_LEFT_TIME] = ServerTime.FromDate(world.Now);
        work[ENUMLIST._FIN_COMMAND_PAR1] = 0;
    }
}
