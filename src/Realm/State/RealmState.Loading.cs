using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.RegularExpressions;

namespace Larkon.Realm;

// Reads the state from its rows.
sealed partial class RealmState
{
    /// <summary>The kinds of rows that are all needed. Damaged rows of other kinds can be left out.</summary>
    static readonly HashSet<string> Vital = ["account", "lord", "guild"];

    /// <summary>Rows of kinds that this program doesn't know. They are saved as they were.</summary>
    [JsonIgnore]
    public List<Written> Strangers { get; } = [];

    /// <summary>The state of the last run; null if there is none. If the machine's clock was wrong, the times are corrected.</summary>
    /// <param name="mustBeSaved">Whether something was corrected, so that the store has to be written again.</param>
    /// <exception cref="IOException">The state can't be read.</exception>
    public static RealmState? Load(Store store, DateTime now, Action<string> report, out bool mustBeSaved)
    {
        mustBeSaved = false;
        foreach (var file in store.Open())
        {
            var missing = new List<string>();
            try
            {
                var own = file.Find(Own, 0);
                if (own is null)
                    LeaveOut(new(Own, 0, null), "Its calendar and its wars begin anew.");
                var before = own is null ? null : (RealmState)Written.Read(typeof(RealmState), own);
                var leap = before?.LeapTo(now, report);
                var state = From(own, file.Rows, LeaveOut, leap);
                if (leap is not null)
                {
                    leap.Correct(state);
                    (state.Leap, state.LastOpen) = (leap, now);
                }
                // If the clock was still right at this start, the other one is forgotten: a later pause mustn't be mistaken for its return.
                mustBeSaved = leap is not null || state.ClockGap != default;
                state.ClockGap = leap?.Shift ?? default;
                if (missing.Count > 0)
                    (file.Flaw, store.Setback) = ($"It lacks {string.Join(", ", missing)}.", store.Setback ?? "SYS_Realm_PartMissing");
                if (state.AllUnknownNames().ToList() is { Count: > 0 } names)
                    report($"A newer version has kept more in this realm than this one knows. That stays in the file: {string.Join(", ", names)}.");
                return state;
            }
            catch (Exception damage) when (IsDamage(damage))
            {
                file.Flaw = damage.Message;
            }

            void LeaveOut(Written row, string damage)
            {
                report($"The {row.Kind} {row.Number} can't be read, and is left out. {damage}");
                missing.Add($"{row.Kind} {row.Number}");
            }
        }
        return null;
    }

    public static bool IsDamage(Exception failure) =>
        failure is JsonException or InvalidDataException or FormatException or InvalidOperationException or ArgumentException or NullReferenceException;

    /// <param name="own">The realm's own row; null if it is missing.</param>
    /// <param name="leaveOut">Called for each damaged row that can be left out.</param>
    /// <exception cref="JsonException">A needed row is damaged, or there are no accounts.</exception>
    public static RealmState From(string? own, IEnumerable<Written> rows, Action<Written, string> leaveOut, ClockLeap? leap = null)
    {
        var state = own is null ? new RealmState { LastId = HighestNumber(rows) } : (RealmState)Written.Read(typeof(RealmState), own, leap);
        var shelves = state.Shelves.ToDictionary(shelf => shelf.Kind);
        foreach (var row in rows.Where(row => row.Kind != Own))
        {
            if (!shelves.TryGetValue(row.Kind, out var shelf))
            {
                state.Strangers.Add(row);
                continue;
            }
            try
            {
                shelf.Load(Written.Read(shelf.Type, row.Text!, leap));
            }
            catch (Exception damage) when (IsDamage(damage))
            {
                if (Vital.Contains(row.Kind))
                    throw new JsonException($"The {row.Kind} {row.Number} can't be read. {damage.Message}", damage);
                leaveOut(row, damage.Message);
            }
        }
        return state.Accounts.Count > 0 ? state : throw new JsonException("Nobody lives in it.");
    }

    /// <summary>The names and kinds that only a newer program knows.</summary>
    IEnumerable<string> AllUnknownNames() =>
        Shelves.SelectMany(shelf => shelf.All).SelectMany(one => one.UnknownNames()).Concat(Strangers.Select(row => row.Kind)).Distinct();

    /// <summary>The correction of the times if the clock was wrong; null if it was right.</summary>
    ClockLeap? LeapTo(DateTime now, Action<string> report)
    {
        // Older states only know when something was last due.
        var seen = LastOpen == default ? Beats.Values.DefaultIfEmpty(now).Max() : LastOpen;
        var leap = ClockLeap.Find(seen, now, ClockGap);
        if (leap is not null)
            report($"The realm was last open on {seen:u}, and now it is {now:u}. What was to come then is still to come.");
        return leap;
    }

    /// <summary>The highest id in use. Items and commanders have theirs as names within the rows of their owners.</summary>
    static long HighestNumber(IEnumerable<Written> rows) =>
        rows.Max(row => NumberedRecord().Matches(row.Text!).Select(one => long.Parse(one.ValueSpan[1..^2], CultureInfo.InvariantCulture)).Append(row.Number).Max());

    [GeneratedRegex("\"[0-9]{1,18}\":")]
    private static partial Regex NumberedRecord();
}
