using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>What a lord can do again on every new day.</summary>
static class Days
{
    /// <summary>Begins the day for a lord, unless he is in it already.</summary>
    public static void Begin(World world, Player player)
    {
        player.TimeLines.TryAdd(GameConstants.COMMAND_ID_LEVY, new Record { [_FIN_COMMAND_ID] = GameConstants.COMMAND_ID_LEVY });
        var today = DateOnly.FromDateTime(world.Now);
        if (player.Day == today)
            return;
        player.Day = today;
        player[_FIN_PC_COLLECT_TAX] = player[_FIN_PC_TAX_DAYCOUNT];
        player[_FIN_PC_FORCE_COLLECT_TAX] = player[_FIN_PC_STIPEND_COUNT] = 0;
        player[_FIN_PC_LEFT_PRESENT] = player[_FIN_PC_ACC_PRESENT] < Presents.Days ? 1 : 0;
    }
}
