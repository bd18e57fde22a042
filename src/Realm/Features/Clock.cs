using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>The realm's time, and the answer to clients that ask whether it is still there.</summary>
sealed class Clock(World world)
{
    [OnEnter]
    void Set(Player player)
    {
        Days.Begin(world, player);
        var now = DateRecord.Write(world.Now);
        player.Binary(new(PacketCommandID.PCCOMMAND_GC_PLAYER_STANDARDTIME_BIN), now);
        player.Binary(new(PacketCommandID.PCCOMMAND_GC_SERVER_TIME_BIN), now);
    }

    [Request(PacketCommandID.PCCOMMAND_CG_PING_GAME_SERVER)]
    void Answer(Player player)
    {
        Days.Begin(world, player);
        Buffs.End(world, player);
        player.Binary(new(PacketCommandID.PCCOMMAND_GC_SERVER_TIME_BIN), DateRecord.Write(world.Now));
    }
}
