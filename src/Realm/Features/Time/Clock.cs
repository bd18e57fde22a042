using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>Tells clients the time. They ask again and again, which also shows that they are still there.</summary>
sealed class Clock(World world)
{
    /// <summary>Before everything that has a time in it.</summary>
    [OnEnter(order: -1)]
    void Set(Player player)
    {
        player.StandardTime = world.Now;
        var now = DateRecord.Write(world.Now);
        player.Binary(new(PacketCommandID.PCCOMMAND_GC_PLAYER_STANDARDTIME_BIN), now);
        player.Binary(new(PacketCommandID.PCCOMMAND_GC_SERVER_TIME_BIN), now);
    }

    /// <summary>Also unasked: the clocks of clients stand still while a laptop is closed, and the wars have gone on.</summary>
    [Every(Pace.Quarter)]
    [Request(PacketCommandID.PCCOMMAND_CG_PING_GAME_SERVER)]
    void Answer(Player player) =>
        player.Binary(new(PacketCommandID.PCCOMMAND_GC_SERVER_TIME_BIN), DateRecord.Write(world.Now));
}

sealed partial class Player
{
    /// <summary>When he came. His client counts some times from there.</summary>
    [System.Text.Json.Serialization.JsonIgnore]
    public DateTime StandardTime { get; set; }

    public long SecondsUntil(DateTime time) => Math.Max(0, (long)(time - StandardTime).TotalSeconds);
}
