using System.Text.Json;
using System.Text.Json.Serialization;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>
/// The clock of the machine was wrong, either when the realm last ran or now. What was still to come then is as far ahead again, less one
/// night, and nothing that has been lies ahead. So nobody waits for a date that a wrong clock has shown, and nobody loses what he has paid for.
/// </summary>
/// <param name="seen">What the clock has shown last.</param>
sealed class ClockLeap(DateTime seen, DateTime now)
{
    /// <summary>Nobody notices when he waits so much longer once.</summary>
    static readonly TimeSpan Tolerance = TimeSpan.FromHours(1);

    /// <summary>Nobody knows how long the realm has slept. It goes on as after one night: what takes a few hours is done, and a new day begins.</summary>
    static readonly TimeSpan Night = TimeSpan.FromDays(1);

    /// <summary>A realm that seems to have slept longer has either done so, and then nobody misses the time, or it has a wrong clock.</summary>
    public static readonly TimeSpan LongestSleep = TimeSpan.FromDays(40);

    /// <summary>Numbers that high are dates, see <see cref="ServerTime"/>. Nobody owns so much of anything.</summary>
    static readonly long FirstDate = ServerTime.FromDate(new DateTime(1900, 1, 1));

    readonly DateTime dawn = now - Night;

    public static bool IsLeap(DateTime seen, DateTime now) => now < seen - Tolerance || now > seen + LongestSleep;

    /// <summary>Reads rows of the store with all their times moved.</summary>
    public JsonSerializerOptions Format => field ??= new(Written.Format) { Converters = { new Times(this), new Days(this), new Numbers(this) } };

    /// <summary>A day from which something is counted that is to be as old as it was.</summary>
    public DateOnly Follow(DateOnly day) => day == default ? day : day.AddDays((now.Date - seen.Date).Days);

    DateTime Move(DateTime time) => time != default && (time > seen || now < seen) ? dawn + (time - seen) : time;

    sealed class Times(ClockLeap leap) : JsonConverter<DateTime>
    {
        public override DateTime Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => leap.Move(reader.GetDateTime());

        public override void Write(Utf8JsonWriter writer, DateTime value, JsonSerializerOptions options) => throw new NotSupportedException();
    }

    sealed class Days(ClockLeap leap) : JsonConverter<DateOnly>
    {
        public override DateOnly Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            DateOnly.FromDateTime(leap.Move(reader.GetDateTime()));

        public override void Write(Utf8JsonWriter writer, DateOnly value, JsonSerializerOptions options) => throw new NotSupportedException();
    }

    sealed class Numbers(ClockLeap leap) : JsonConverter<long>
    {
        public override long Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            reader.GetInt64() is var number && number < FirstDate ? number : ServerTime.FromDate(leap.Move(ServerTime.ToDate(number)));

        public override void Write(Utf8JsonWriter writer, long value, JsonSerializerOptions options) => throw new NotSupportedException();
    }
}
