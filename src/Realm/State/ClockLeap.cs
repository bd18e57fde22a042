using System.Text.Json;
using System.Text.Json.Serialization;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>
/// Corrects the saved times if the machine's clock was wrong, in the last run or now. All are moved by the same amount, as if the realm had only been closed for
/// a short time: nobody waits for a wrong date, loses what he has paid for, or harvests for years.
/// </summary>
/// <param name="seen">The time at the end of the last run, by the clock of that run.</param>
/// <param name="end">The same time by the present clock.</param>
/// <param name="week">A time in the week of the last run, by the present clock. If the pause is unknown, this is the present week, so that none ends in it.</param>
sealed class ClockLeap(DateTime seen, DateTime end, DateTime week)
{
    /// <summary>Smaller differences aren't corrected: a single longer wait does no harm.</summary>
    public static readonly TimeSpan Tolerance = TimeSpan.FromHours(1);

    /// <summary>The assumed pause of the realm if the real one is unknown. After one day, short tasks are done and a new day begins.</summary>
    public static readonly TimeSpan AssumedPause = TimeSpan.FromDays(1);

    /// <summary>A longer pause counts as a wrong clock. If it was real, players don't miss the time.</summary>
    static readonly TimeSpan LongestPause = TimeSpan.FromDays(40);

    static readonly TimeSpan Day = TimeSpan.FromDays(1), Week = TimeSpan.FromDays(7);

    /// <summary>Higher numbers are dates, see <see cref="ServerTime"/>. No amount is so high.</summary>
    static readonly long FirstDate = ServerTime.FromDate(new DateTime(1900, 1, 1));

    /// <summary>The time by which everything is moved.</summary>
    public TimeSpan Shift { get; } = end - seen;

    /// <summary>The options for reading rows of the store, which correct all times in them.</summary>
    public JsonSerializerOptions Format => field ??= new(Written.Format) { Converters = { new Times(this), new Numbers(this) } };

    /// <summary>The correction after a restart; null if the clock was right.</summary>
    /// <param name="gap">See <see cref="RealmState.ClockGap"/>.</param>
    public static ClockLeap? Find(DateTime seen, DateTime now, TimeSpan gap)
    {
        var pause = PauseSince(seen, [now, now + gap]);
        var end = now - (pause ?? AssumedPause);
        return (end - seen).Duration() <= Tolerance ? null : new ClockLeap(seen, end, pause is null ? now : end);
    }

    /// <summary>The time that has passed, by the clock that makes it the shortest; null if all of them are wrong.</summary>
    /// <param name="clocks">The present time by each clock. One that is behind by up to a day counts, because a day may have been assumed.</param>
    public static TimeSpan? PauseSince(DateTime seen, ReadOnlySpan<DateTime> clocks)
    {
        TimeSpan? shortest = null;
        foreach (var now in clocks)
        {
            var pause = now - seen;
            if (pause >= -AssumedPause && pause <= LongestPause && !(pause.Duration() >= shortest?.Duration()))
                shortest = pause;
        }
        return shortest < TimeSpan.Zero ? TimeSpan.Zero : shortest;
    }

    /// <summary>Corrects times that stand for whole days, weeks or months. What has happened in one of them doesn't happen in it again.</summary>
    public void Correct(RealmState state)
    {
        state.FirstSpring = Move(state.FirstSpring, Day);
        foreach (var player in state.Players.Values)
        {
            (player.Day, player.Week) = (Move(player.Day, Day), Move(player.Week, Week));
            if (player.Tallies.TryGetValue(WarTerm.Week, out var tally))
                player.Tallies[WarTerm.Week] = tally with { Since = Correct(tally.Since, Week) };
            if (player.Tallies.TryGetValue(WarTerm.Month, out tally) && tally.Since - Shift == MonthOf(seen))
                player.Tallies[WarTerm.Month] = tally with { Since = MonthOf(week) };
        }

        static DateTime MonthOf(DateTime time) => new(time.Year, time.Month, 1);
    }

    /// <summary>
    /// Corrects the last time of a repeated event, which <see cref="Format"/> has moved like all others. If an event happens several times a day, such as a
    /// war, its last time must not be in the future, because the next one would be left out.
    /// </summary>
    public DateTime Correct(DateTime last, TimeSpan period)
    {
        var corrected = last - Shift + Whole(period);
        return period < Day && corrected > end ? end : corrected;
    }

    DateOnly Move(DateOnly day, TimeSpan period) => day == default ? day : day.AddDays(Whole(period).Days);

    DateTime Move(DateTime time) => time == default ? time : time + Shift;

    /// <summary>The part of the shift in whole periods: from the one that the realm was in to the one in which it goes on.</summary>
    TimeSpan Whole(TimeSpan period) =>
        Shift.Duration() < period ? TimeSpan.Zero : period * ((period > AssumedPause ? week : end).Ticks / period.Ticks - seen.Ticks / period.Ticks);

    sealed class Times(ClockLeap leap) : JsonConverter<DateTime>
    {
        public override DateTime Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => leap.Move(reader.GetDateTime());

        public override void Write(Utf8JsonWriter writer, DateTime value, JsonSerializerOptions options) => throw new NotSupportedException();
    }

    sealed class Numbers(ClockLeap leap) : JsonConverter<long>
    {
        public override long Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            reader.GetInt64() is var number && number < FirstDate ? number : ServerTime.FromDate(leap.Move(ServerTime.ToDate(number)));

        public override void Write(Utf8JsonWriter writer, long value, JsonSerializerOptions options) => throw new NotSupportedException();
    }
}

sealed partial class RealmState
{
    /// <summary>The last time at which the realm was open, accurate to a quarter of an hour.</summary>
    public DateTime LastOpen { get; set => Set(field, value, one => field = one); }

    /// <summary>The time by which the saved times are ahead of another clock that this machine has shown and may return to by the next start; 0 for none.</summary>
    public TimeSpan ClockGap
    {
        get;
        set
        {
            Touch(); // A failed attempt doesn't undo the change, because the clock of the machine stays changed.
            field = value;
        }
    }

    /// <summary>The correction of the times that was needed when the state was read; null if the clock was right.</summary>
    [JsonIgnore]
    public ClockLeap? Leap { get; private set; }
}
