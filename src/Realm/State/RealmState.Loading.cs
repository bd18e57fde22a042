using System.Globalization;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Larkon.Realm;

// How the state comes out of its rows.
sealed partial class RealmState
{
    /// <summary>Without one of these the others make no sense. Everything else can be spared.</summary>
    static readonly HashSet<string> Vital = [Own, "account", "lord", "guild"];

    /// <summary>
    /// The state of the last run, or none. A damaged file is kept under another name, and its last copy counts. If the clock was wrong, all
    /// times are right now.
    /// </summary>
    /// <param name="mustBeSaved">Whether not all of it is in the store as it is here.</param>
    /// <exception cref="IOException">There is a state, but it may not be read.</exception>
    public static RealmState? Load(Store store, DateTime now, Action<string> report, out bool mustBeSaved)
    {
        do
        {
            var isOld = false;
            try
            {
                var rows = store.Load();
                isOld = rows.Count == 0;
                if (isOld)
                    rows = OldStates.Load(store.OldPath);
                mustBeSaved = isOld;
                if (rows.Count > 0)
                    return From(store, rows, now, report, ref mustBeSaved);
                if (store.HasCopy && File.Exists(store.Path))
                {
                    isOld = false;
                    throw new InvalidDataException("There is nothing in it.");
                }
                if (File.Exists(store.Path))
                    report($"There is nothing in {store.Path}. The realm begins anew.");
                else if (store.HasCopy)
                    store.PutCopyAside();
                return null;
            }
            catch (Exception damage) when (IsDamage(damage))
            {
                store.PutAside(isOld ? store.OldPath : store.Path, damage.Message);
            }
        }
        while (store.TakeCopy());
        mustBeSaved = true;
        return null;
    }

    static bool IsDamage(Exception failure) =>
        failure is JsonException or InvalidDataException or FormatException or InvalidOperationException or ArgumentException or NullReferenceException;

    /// <exception cref="JsonException">A row is damaged without which there is no realm.</exception>
    static RealmState From(Store store, List<Written> rows, DateTime now, Action<string> report, ref bool mustBeSaved)
    {
        var state = Begin(rows, now, report, out var leap);
        store.LacksRows = !rows.Exists(row => row.Kind == Own);
        mustBeSaved |= leap is not null;
        var shelves = state.Shelves.Where(shelf => shelf.Kind != Own).ToDictionary(shelf => shelf.Kind);
        var damaged = new List<Written>();
        foreach (var row in rows.Where(row => row.Kind != Own))
        {
            // Rows of a kind that this program does not know stay in the store.
            if (!shelves.TryGetValue(row.Kind, out var shelf))
                continue;
            try
            {
                shelf.Load(Written.Read(shelf.Type, row.Text!, leap));
            }
            catch (Exception damage) when (IsDamage(damage) && !Vital.Contains(row.Kind))
            {
                report($"The {row.Kind} {row.Number} is damaged and left out: {damage.Message}");
                damaged.Add(row with { Text = null });
            }
        }
        if (state.Accounts.Count == 0)
            throw new JsonException("Nobody lives in it.");
        if (damaged.Count > 0)
            store.LeaveOut(damaged);
        OldStates.Update(state);
        var unknownKinds = rows.Select(row => row.Kind).Where(kind => kind != Own && !shelves.ContainsKey(kind));
        if (state.Shelves.SelectMany(shelf => shelf.All).SelectMany(one => one.UnknownNames()).Concat(unknownKinds).Distinct().ToList() is { Count: > 0 } names)
            report($"The state holds what this program does not know, and keeps it: {string.Join(", ", names)}.");
        return state;
    }

    /// <summary>The realm's own affairs, which tell when it has last run.</summary>
    static RealmState Begin(List<Written> rows, DateTime now, Action<string> report, out ClockLeap? leap)
    {
        leap = null;
        if (rows.Find(row => row.Kind == Own) is not { Text: { } text })
        {
            report("The realm's own row is missing. Its calendar and its wars begin anew.");
            return new RealmState { Version = OldStates.Now, LastId = HighestNumber(rows) };
        }
        var state = (RealmState)Written.Read(typeof(RealmState), text);
        var seen = state.Beats.Values.DefaultIfEmpty(now).Max();
        if (!ClockLeap.IsLeap(seen, now))
            return state;
        report($"The realm was last open on {seen:u}, and now it is {now:u}. What was to come then is still to come.");
        leap = new ClockLeap(seen, now);
        var moved = (RealmState)Written.Read(typeof(RealmState), text, leap);
        moved.FirstSpring = leap.Follow(state.FirstSpring);
        return moved;
    }

    /// <summary>Things and people have their numbers as names within the rows of whoever owns them.</summary>
    static long HighestNumber(List<Written> rows) =>
        rows.SelectMany(row => NumberedRecord().Matches(row.Text!).Select(one => long.Parse(one.ValueSpan[1..^2], CultureInfo.InvariantCulture)).Append(row.Number))
            .Max();

    [GeneratedRegex("\"[0-9]{1,18}\":")]
    private static partial Regex NumberedRecord();
}
