using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>Sends clients the time. They ask for it regularly, which also shows that they are still connected.</summary>
sealed class Clock(World world)
{
    /// <summary>Sends the time at the login, before everything that contains times.</summary>
    [OnEnter(order: -1)]
    void Set(Player player)
    {
        player.StandardTime = world.Now;
        var now = DateRecord.Write(world.Now);
        player.Binary(new(PacketCommandID.PCCOMMAND_GC_PLAYER_STANDARDTIME_BIN), now);
        player.Binary(new(PacketCommandID.PCCOMMAND_GC_SERVER_TIME_BIN), now);
    }

    /// <summary>Sends the time, also without a request: a client's clock stops while its laptop is closed.</summary>
    [Every(Pace.Quarter)]
    [Request(PacketCommandID.PCCOMMAND_CG_PING_GAME_SERVER)]
    void Answer(Player player) =>
        player.Binary(new(PacketCommandID.PCCOMMAND_GC_SERVER_TIME_BIN), DateRecord.Write(world.Now));
}

sealed partial class Player
{
    /// <summary>The time of the player's login, from which his client counts some times.</summary>
    [System.Text.Json.Serialization.JsonIgnore]
    public DateTime StandardTime { get; set; }

    public long SecondsUntil(DateTime time) => Math.Max(0, (long)(time - StandardTime).TotalSeconds);
}
