using System.Buffers.Binary;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client;

/// <summary>The player's best times in a trial, in milliseconds.</summary>
public sealed record CSPDunRank(long DunOID, long WeekBest, long Best);

/// <summary>A player in the ranking of a week.</summary>
public sealed record CSPDunWeek(long AID, long Time, long Level, int Order);

/// <summary>The rankings of the trials: who was how fast.</summary>
public sealed partial class CSRankManager
{
    readonly Dictionary<long, CSPDunRank> trials = [];
    readonly Dictionary<long, CSPDunWeek[]> weeks = [];

    public void ResetDunRank()
    {
        trials.Clear();
        weeks.Clear();
    }

    public CSPDunRank? GetPDunRank(long dunOID) => trials.GetValueOrDefault(dunOID);

    /// <summary>The ranking of this week, fastest first.</summary>
    public IReadOnlyList<CSPDunWeek> GetPDunWeekRank(long dunOID) => weeks.GetValueOrDefault(dunOID) ?? [];

    /// <summary>Whether a time is better than the player's best one.</summary>
    public bool CheckNewRecordPDunBestRank(long dunOID, long time) => GetPDunRank(dunOID) is not { } record || time < record.Best;

    [OnBinary(PCCOMMAND_GC_PDUN_RECORD_BIN)]
    void OnArrivedCSPDunRank(Packet packet)
    {
        foreach (var one in Numbers(packet.Body).Chunk(3).Where(one => one.Length == 3))
            trials[one[0]] = new CSPDunRank(one[0], one[1], one[2]);
    }

    [OnBinary(PCCOMMAND_GC_RANK_PDUN_LIST)]
    void TimesOfWeek(Packet packet) => OnArrivedCSPDunWeekRank(packet.Body);

    /// <summary>Adds times to the rankings. A long one arrives in several packets, so players who are not in this one keep their time.</summary>
    public void OnArrivedCSPDunWeekRank(ReadOnlySpan<byte> body)
    {
        foreach (var trial in Numbers(body).Chunk(4).Where(one => one.Length == 4).GroupBy(one => one[2]))
        {
            var arrived = new OrderedDictionary<long, CSPDunWeek>();
            foreach (var one in trial)
                arrived[one[0]] = new CSPDunWeek(one[0], one[1], one[3], 0);
            weeks[trial.Key] = [.. arrived.Values
                .Concat(GetPDunWeekRank(trial.Key).Where(known => !arrived.ContainsKey(known.AID)))
                .OrderBy(one => one.Time)
                .Select((one, place) => one with { Order = place })];
        }
    }

    static int[] Numbers(ReadOnlySpan<byte> body)
    {
        var numbers = new int[body.Length / sizeof(int)];
        for (var i = 0; i < numbers.Length; i++)
            numbers[i] = BinaryPrimitives.ReadInt32LittleEndian(body[(i * sizeof(int))..]);
        return numbers;
    }
}
