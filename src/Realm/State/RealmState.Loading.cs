using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.RegularExpressions;

namespace Larkon.Realm;

// How the state comes out of its rows.
sealed partial class RealmState
{
    /// <summary>Without one of these the others make no sense. Everything else can be spared.</summary>
    static readonly HashSet<string> Vital = ["account", "lord", "guild"];

    /// <summary>Rows that this program doesn't understand. They stay as they are.</summary>
    [JsonIgnore]
    public List<Written> Strangers { get; } = [];

    /// <summary>The state of the last run, or none. If the clock was wrong, all times are right now.</summary>
    /// <param name="mustBeSaved">Whether the store has all of it otherwise.</param>
    /// <exception cref="IOException">There is a state, but it may not be read.</exception>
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
                    state.FirstSpring = leap.Follow(before!.FirstSpring);
                mustBeSaved = leap is not null;
                if (missing.Count > 0)
                    (file.Flaw, store.Setback) = ($"It lacks {string.Join(", ", missing)}.", store.Setback ?? "SYS_Realm_PartMissing");
                if (state.Strange().ToList() is { Count: > 0 } names)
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

    /// <param name="own">The row of the realm's own affairs, if there is one.</param>
    /// <param name="leaveOut">Hears what can't be read and can be spared.</param>
    /// <exception cref="JsonException">A row is damaged without which there is no realm.</exception>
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

    /// <summary>What a newer program has kept in it.</summary>
    IEnumerable<string> Strange() =>
        Shelves.SelectMany(shelf => shelf.All).SelectMany(one => one.UnknownNames()).Concat(Strangers.Select(row => row.Kind)).Distinct();

    /// <summary>What has happened to the clock since the realm has last run, if anything.</summary>
    ClockLeap? LeapTo(DateTime now, Action<string> report)
    {
        var seen = Beats.Values.DefaultIfEmpty(now).Max();
        if (!ClockLeap.IsLeap(seen, now))
            return null;
        report($"The realm was last open on {seen:u}, and now it is {now:u}. What was to come then is still to come.");
        return new ClockLeap(seen, now);
    }

    /// <summary>Things and people have their numbers as names within the rows of whoever owns them.</summary>
    static long HighestNumber(IEnumerable<Written> rows) =>
        rows.Max(row => NumberedRecord().Matches(row.Text!).Select(one => long.Parse(one.ValueSpan[1..^2], CultureInfo.InvariantCulture)).Append(row.Number).Max());

    [GeneratedRegex("\"[0-9]{1,18}\":")]
    private static partial Regex NumberedRecord();
}
