using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>What players can do again on each new day. Days begin at midnight, UTC.</summary>
sealed class Days(World world)
{
    [Request(PacketCommandID.PCCOMMAND_CG_GM_INIT_ONEDAY_PAR1)]
    void BeginAnew(Player master)
    {
        if (!master.IsGameMaster)
            return;
        foreach (var lord in world.State.Players.Values)
        {
            lord.Day = default;
            Begin(lord);
        }
        master.Message(GameMasters.Done);
    }

    /// <summary>Begins the day for a player, unless it has already begun.</summary>
    [OnEnter(order: -2)]
    [Every(Pace.Day)]
    void Begin(Player player)
    {
        var today = DateOnly.FromDateTime(world.Now);
        if (player.Day >= today)
            return;
        player.Day = today;
        world.BeginDay(player);
    }
}
