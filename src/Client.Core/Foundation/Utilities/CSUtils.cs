using System.Globalization;

namespace Larkon.Client;

/// <summary>Formats amounts, dates and times, and has other small helpers.</summary>
public sealed partial class CSUtils
{
    const int LongestDeviceInfo = 256;

    public static CSUtils Instance => Singleton<CSUtils>.Instance;

    /// <summary>Whether messages for developers are logged.</summary>
    public static bool IsDebug
    {
        get
        {
            var config = GlobalConfig.Instance;
            return config.IsEditor || config.ServerType is ServerType.TOLMI or ServerType.FERRA_TEST or ServerType.FERRA_MOBILE_Test;
        }
    }

    /// <summary>A description of the machine for the game server.</summary>
    public static string TolmiPhoneInfo
    {
        get
        {
            var device = Game.Current.Host.Device;
            var info = GlobalConfig.Instance.IsTolmiPhone
                ? $"Mobile: {device.Model}   {device.System}"
                : $"DeskTop: {device.System}   {device.Graphics}";
            return info.Length > LongestDeviceInfo ? info[..(LongestDeviceInfo - 2)] : info;
        }
    }

    /// <summary>The name that the player last typed in the window for recommending another player.</summary>
    public string TempString { [TextFunction("FUN_STR_RECOMMEND_NAME", IsTyped = true)] get; set; } = "";

    /// <summary>An amount with separators, as in 12,500. An amount that was never received counts as 0.</summary>
    public static string GetString_Currency(long amount) =>
        (amount == Sentinel.ErrorValue ? 0 : amount).ToString("#,0", CultureInfo.InvariantCulture);

    public static DateTime GetConvertedDateTimeFromLong(long serverTime) => ServerTime.ToDate(serverTime);

    public static string GetConvertedStrDateTimeFromLong(long serverTime) => Write(serverTime, "MM/dd, HH:mm");

    public static string GetConvertedStrDateTimeFromLongYear(long serverTime) => Write(serverTime, "yyyy/MM/dd, HH:mm");

    public static string GetConvertedStrMMDDDateTimeFromLong(long serverTime) => Write(serverTime, "MM/dd");

    /// <summary>A duration in hours, minutes and seconds. The hours may exceed 24.</summary>
    public static string GetTimeStr(TimeSpan duration) =>
        string.Create(CultureInfo.InvariantCulture, $"{(long)duration.TotalHours:d2}:{duration.Minutes:d2}:{duration.Seconds:d2}");

    /// <summary>The remaining time in hours, minutes and seconds; empty if there is none.</summary>
    public static string GetLeftTimeStr(TimeSpan left) => left > TimeSpan.Zero ? GetTimeStr(left) : "";

    /// <summary>How long ago a member of the guild was last online: in days, in hours, or "just now".</summary>
    /// <param name="now">The present time, as given by the server.</param>
    public static string GetConvertedGuildMeber_LastConnectedTime(long serverTime, DateTime now)
    {
        var (number, unit) = (now - ServerTime.ToDate(serverTime)) switch
        {
            { Days: > 0 and var days } => (Math.Min(days, 100), 3941044),
            { TotalHours: >= 1, Hours: var hours } => (hours, 3941045),
            _ => (0, 3941046),
        };
        var text = StringManager.Instance.GetString_KR(unit);
        return number > 0 ? number.ToString(CultureInfo.InvariantCulture) + text : text ?? "";
    }

    /// <summary>A text from the table "LocalString", or null.</summary>
    public static string? GetLocalString(string key) =>
        StringManager.Instance.Source.GetCSVTable("LocalString")?.GetStringData(key, "LOCAL_STRING_VALUE");

    /// <summary>Formats a time of the server as the player's local time.</summary>
    public static string Write(DateTime serverTime, string format)
    {
        // A server may send the latest possible date for something that never ends. Its zone must not move that any further.
        var universal = new DateTime(Math.Min(serverTime.Ticks - CSPlayer.Instance.ServerZone.Ticks, DateTime.MaxValue.Ticks));
        return Game.Current.Time.ToLocal(universal).ToString(format, CultureInfo.InvariantCulture);
    }

    /// <inheritdoc cref="Write(DateTime, string)"/>
    public static string Write(long serverTime, string format) => Write(ServerTime.ToDate(serverTime), format);
}
