using Larkon.Shared;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>What a guild remembers of the flag war, by the numbers of the protocol.</summary>
enum FlagDeedKind { Taken = 1, Saved, BroughtHome }

/// <param name="First">Who has taken something, stopped a raider, or is back; nobody when the raider has dropped it himself.</param>
/// <param name="Second">The raider who was stopped.</param>
/// <param name="Guild">The other guild.</param>
sealed record FlagDeed(FlagDeedKind Kind, long First, long Second, long Guild, long Building, long Points, DateTime Time);

sealed partial class Guild
{
    const int RememberedDeeds = 100;

    /// <summary>The last deeds in the flag war, the newest at the end.</summary>
    public KeptMap<long, FlagDeed> FlagLog { get; } = [];

    public void Note(FlagDeed deed)
    {
        FlagLog[World.State.NextId()] = deed;
        while (FlagLog.Count > RememberedDeeds)
            FlagLog.Remove(FlagLog.Keys.First());
    }

    /// <summary>Tells a lord what the guild remembers, the newest first, and who was in it.</summary>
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
