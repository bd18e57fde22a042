using System.Text.Json;
using System.Text.Json.Serialization;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>
/// Corrects the saved times if the machine's clock was wrong, in the last run or now. A time that was ahead at the end of the last run is moved, so that it is
/// as far ahead now, less one day. Past times stay in the past. So no player waits for a wrong date or loses what he has paid for.
/// </summary>
/// <param name="seen">The time at the end of the last run, by the clock of that run.</param>
sealed class ClockLeap(DateTime seen, DateTime now)
{
    /// <summary>If the clock goes back by no more than this, nothing is corrected: a single longer wait does no harm.</summary>
    static readonly TimeSpan Tolerance = TimeSpan.FromHours(1);

    /// <summary>The assumed pause of the realm, as the real one is unknown. After one day, short tasks are done and a new day begins.</summary>
    static readonly TimeSpan AssumedPause = TimeSpan.FromDays(1);

    /// <summary>A longer pause counts as a wrong clock. If it was real, players don't miss the time.</summary>
    public static readonly TimeSpan LongestSleep = TimeSpan.FromDays(40);

    /// <summary>Higher numbers are dates, see <see cref="ServerTime"/>. No amount is so high.</summary>
    static readonly long FirstDate = ServerTime.FromDate(new DateTime(1900, 1, 1));

    readonly DateTime assumedEnd = now - AssumedPause;

    public static bool IsLeap(DateTime seen, DateTime now) => now < seen - Tolerance || now > seen + LongestSleep;

    /// <summary>The options for reading rows of the store, which correct all times in them.</summary>
    public JsonSerializerOptions Format => field ??= new(Written.Format) { Converters = { new Times(this), new Days(this), new Numbers(this) } };

    /// <summary>Moves a day that something is counted from, so that its age stays the same.</summary>
    public DateOnly Follow(DateOnly day) => day == default ? day : day.AddDays((now.Date - seen.Date).Days);

    DateTime Move(DateTime time) => time != default && (time > seen || now < seen) ? assumedEnd + (time - seen) : time;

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
