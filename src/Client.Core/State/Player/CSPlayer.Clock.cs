namespace Larkon.Client;

/// <summary>
/// The server's time. The server sends two clocks: the standard time, which is used to correct the device's clock, and its own time, which the
/// client continues in whole seconds.
/// </summary>
public sealed partial class CSPlayer
{
    /// <summary>By how many seconds the clocks may differ before the device's clock is corrected. One of them has only whole seconds.</summary>
    const double Tolerance = 2;

    DateTime serverTime;
    double serverTimeAt;
    TimeSpan deviceAhead;

    /// <summary>Both clocks at the server's first time message after the last standard time; null before that message.</summary>
    (DateTime Server, DateTime Standard)? firstTimes;

    /// <summary>The server's own time.</summary>
    public DateTime ServerTime
    {
        get => serverTime.AddSeconds(Math.Floor(Game.Current.Time.Real - serverTimeAt));
        set => (serverTime, serverTimeAt) = (value, Game.Current.Time.Real);
    }

    /// <summary>The standard time that the server has sent last.</summary>
    public DateTime StandardTime { get; private set; }

    /// <summary>The device's time, corrected by that of the server. Everything that ends or is counted is compared with it: the device's clock can stand still.</summary>
    public DateTime CurSyncTime => Game.Current.Time.Device - deviceAhead;

    /// <summary>By how much the server's times are ahead of UTC. Most servers use UTC, some their own time zone.</summary>
    public TimeSpan ServerZone { get; private set; }

    /// <summary>The number of keep-alive messages that the server has not answered yet.</summary>
    internal int UnansweredPings { get; set; }

    /// <summary>The difference between a time and the server's own time; positive if the time is later.</summary>
    public TimeSpan GetDiffTimeWithServerTime(DateTime time) => time - ServerTime;

    /// <summary>The remaining part of a duration in seconds that began at <see cref="StandardTime"/>.</summary>
    public TimeSpan GetLeftTime(long leftSec) =>
        StandardTime - ServerTime + TimeSpan.FromSeconds(Math.Clamp(leftSec, -TenThousandYears, TenThousandYears));

    const long TenThousandYears = 315_360_000_000;

    [OnBinary(PacketCommandID.PCCOMMAND_GC_SERVER_TIME_BIN)]
    void ServerTimeArrived(Packet packet)
    {
        var now = ReadDate(packet.Body);
        // The server sends its time after each request, in whole seconds. Small corrections would make countdowns jump by a second.
        if (Math.Abs((now - ServerTime).TotalSeconds) > 1)
            ServerTime = now;
        var (server, standard) = firstTimes ??= (now, CurSyncTime);
        // Some devices' clocks stop while a laptop is closed. The server's time shows how much is missing.
        var ahead = CurSyncTime - standard - (now - server);
        if (Math.Abs(ahead.TotalSeconds) > Tolerance)
            deviceAhead += ahead;
        FindZone(); // The device's clock may have been set since the login.
        UnansweredPings = Math.Max(UnansweredPings - 1, 0);
    }

    [OnBinary(PacketCommandID.PCCOMMAND_GC_PLAYER_STANDARDTIME_BIN)]
    void StandardTimeArrived(Packet packet)
    {
        StandardTime = ReadDate(packet.Body);
        firstTimes = null;
        deviceAhead = Game.Current.Time.Device - StandardTime;
        FindZone();
        if (serverTime == default)
            ServerTime = StandardTime; // Some servers never send their own time.
    }

    /// <summary>Rounds to quarters of an hour, because the clocks may differ a little. No time zone is further from UTC than 14 hours.</summary>
    void FindZone()
    {
        var difference = CurSyncTime - Game.Current.Time.Universal;
        ServerZone = StandardTime == default || Math.Abs(difference.TotalHours) > 14
            ? TimeSpan.Zero : TimeSpan.FromMinutes(15 * Math.Round(difference.TotalMinutes / 15));
    }

    /// <summary>
    /// Reads a date of eight 16-bit numbers: year, month, day of the week, day, hour, minute, second, milliseconds. The day of the week and the
    /// milliseconds are ignored.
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
