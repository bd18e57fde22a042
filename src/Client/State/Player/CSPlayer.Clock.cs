namespace Larkon.Client;

/// <summary>
/// What time it is for the server. It tells two: the standard time, against which the device's clock is set right, and its own,
/// which runs on here in whole seconds.
/// </summary>
public sealed partial class CSPlayer
{
    /// <summary>So many seconds the two clocks may differ, of which one counts whole ones.</summary>
    const double Inexact = 2;

    DateTime serverTime;
    double serverTimeAt;
    TimeSpan deviceAhead;

    /// <summary>What the two times were when the server told its own for the first time after the standard one.</summary>
    (DateTime Server, DateTime Standard)? told;

    /// <summary>The server's clock.</summary>
    public DateTime ServerTime
    {
        get => serverTime.AddSeconds(Math.Floor(Game.Current.Time.Real - serverTimeAt));
        set => (serverTime, serverTimeAt) = (value, Game.Current.Time.Real);
    }

    /// <summary>The standard time as the server told it last.</summary>
    public DateTime StandardTime { get; private set; }

    /// <summary>The device's time, set right by the standard time: what every end and expiry is compared with.</summary>
    public DateTime CurSyncTime => Game.Current.Time.Device - deviceAhead;

    /// <summary>Keep-alives that the server has not answered yet.</summary>
    internal int UnansweredPings { get; set; }

    /// <summary>How far a time lies ahead of the server's clock.</summary>
    public TimeSpan GetDiffTimeWithServerTime(DateTime time) => time - ServerTime;

    /// <summary>What is left of so many seconds that began at the standard time.</summary>
    public TimeSpan GetLeftTime(long leftSec) =>
        StandardTime - ServerTime + TimeSpan.FromSeconds(Math.Clamp(leftSec, -TenThousandYears, TenThousandYears));

    const long TenThousandYears = 315_360_000_000;

    [OnBinary(PacketCommandID.PCCOMMAND_GC_SERVER_TIME_BIN)]
    void ServerTimeArrived(Packet packet)
    {
        var now = ReadDate(packet.Body);
        // The time comes after each request, in whole seconds. Countdowns would jump by a second each time.
        if (Math.Abs((now - ServerTime).TotalSeconds) > 1)
            ServerTime = now;
        var (server, standard) = told ??= (now, CurSyncTime);
        // A device's clock may have stood still while a laptop was closed.
        var ahead = CurSyncTime - standard - (now - server);
        if (Math.Abs(ahead.TotalSeconds) > Inexact)
        {
            deviceAhead += ahead;
            EstimateEndOfSeries();
        }
        UnansweredPings = Math.Max(UnansweredPings - 1, 0);
    }

    [OnBinary(PacketCommandID.PCCOMMAND_GC_PLAYER_STANDARDTIME_BIN)]
    void StandardTimeArrived(Packet packet)
    {
        StandardTime = ReadDate(packet.Body);
        told = null;
        deviceAhead = Game.Current.Time.Device - StandardTime;
    }

    /// <summary>
    /// Reads a date of sixteen bytes: year, month, day of the week, day, hour, minute, second and milliseconds. The odd ones out
    /// are not used.
    /// </summary>
    public static DateTime ReadDate(ReadOnlySpan<byte> record)
    {
        var reader = new CInputBuffer(record[..Math.Min(record.Length, 16)]);
        var (year, month, _, day) = (reader.ReadInt16(), reader.ReadInt16(), reader.ReadInt16(), reader.ReadInt16());
        var (hour, minute, second) = (reader.ReadInt16(), reader.ReadInt16(), reader.ReadInt16());
        return year is >= 1601 and < 9000
            ? new DateTime(year, month, day, hour, minute, second)
            : throw new PacketException($"No date has the year {year}.");
    }
}
