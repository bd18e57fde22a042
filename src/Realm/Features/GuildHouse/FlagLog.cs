using Larkon.Shared;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>The events of the flag war in a guild's log. The numbers are those of the protocol.</summary>
enum FlagDeedKind { Taken = 1, Saved, BroughtHome }

/// <param name="First">The id of the player who has taken points, stopped a raider or brought points home; 0 if a raider has dropped them.</param>
/// <param name="Second">The id of the raider who was stopped.</param>
/// <param name="Guild">The id of the other guild.</param>
sealed record FlagDeed(FlagDeedKind Kind, long First, long Second, long Guild, long Building, long Points, DateTime Time);

sealed partial class Guild
{
    const int RememberedDeeds = 100;

    /// <summary>The last events of the flag war, the newest at the end.</summary>
    public KeptMap<long, FlagDeed> FlagLog { get; } = [];

    public void Note(FlagDeed deed)
    {
        FlagLog[World.State.NextId()] = deed;
        while (FlagLog.Count > RememberedDeeds)
            FlagLog.Remove(FlagLog.Keys.First());
    }

    /// <summary>Sends the log to a player, the newest event first, and introduces the players in it.</summary>
    public void TellFlagLog(Player lord)
    {
        var log = new COutputBuffer(new byte[10 + FlagLog.Count * 8 * 10]);
        foreach (var deed in FlagLog.Values.Reverse())
        {
            foreach (var one in (long[])[deed.First, deed.Second])
            {
                if (one != lord.Id && World.State.Players.TryGetValue(one, out var other))
                    OtherLords.Introduce(lord, other);
            }
            foreach (var number in (long[])[Id, (long)deed.Kind, deed.First, deed.Second, deed.Points, ServerTime.FromDate(deed.Time), deed.Guild, deed.Building])
                log.WriteVariant64(number);
        }
        lord.Client?.Words(new(PCCOMMAND_GC_ACK_FLAGWARLOGLIST_BIN), log.Written);
    }
}
