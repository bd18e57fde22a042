using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client;

/// <summary>What is counted up to a certain day, and then from 0 again.</summary>
public enum SettleContentType { NONE, COMPETE, PDUN, FLAGWAR, PK, GUILDRAID, WEEK_JUSTICE, WEEK_FAME, MAX }

// When rankings start again.
public sealed partial class CSRankManager
{
    const long BeginsAnew = 5500921;

    readonly Dictionary<SettleContentType, (long Next, long Last)> settlements = [];

    /// <summary>When a ranking starts again, in the server's time, or 0.</summary>
    public long GetSettleTime(SettleContentType type) => settlements.GetValueOrDefault(type).Next;

    /// <summary>When a ranking starts again, as text; null if the server has not sent it.</summary>
    public string? NextSettlement(SettleContentType type) =>
        GetSettleTime(type) is > 0 and var end ? CSUtils.Write(end, "M/d HH:mm:ss") : null;

    /// <summary>A sentence with this time; null if the server has not sent it.</summary>
    public string? GetStrSettleTime(SettleContentType type) =>
        NextSettlement(type) is { } next ? $"{StringManager.Instance.GetString_KR(BeginsAnew)} {next}" : null;

    public long GetLastSettledTime(SettleContentType type) => settlements.GetValueOrDefault(type).Last;

    /// <summary>Replaces all times.</summary>
    [OnText(PCCOMMAND_GC_SETTLEMENT_TIME_INFO)]
    void ParseSettleTimeInfo(Packet packet)
    {
        settlements.Clear();
        var body = new CInputBuffer(packet.Body);
        for (var left = body.ReadVarint64(); left > 0 && body.Remaining > 0; left--)
            settlements[(SettleContentType)body.ReadVarint64()] = (body.ReadVarint64(), body.ReadVarint64());
    }
}
