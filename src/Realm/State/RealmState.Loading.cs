using System.Text.Json;

namespace Larkon.Realm;

// How the state comes out of its rows.
sealed partial class RealmState
{
    /// <summary>The state of the last run, or none. A damaged file is kept under another name.</summary>
    /// <param name="isOld">Whether an older program has kept it in another form, so that all of it has to be written.</param>
    /// <exception cref="IOException">There is a state, but it may not be read.</exception>
    public static RealmState? Load(Store store, Action<string> report, out bool isOld)
    {
        var rows = store.Load();
        isOld = rows.Count == 0;
        try
        {
            if (isOld)
                rows = OldStates.Load(store.OldPath);
            return rows.Count == 0 ? null : From(rows, report);
        }
        catch (Exception damage) when (damage is JsonException or FormatException or InvalidOperationException or NullReferenceException)
        {
            store.PutAside(isOld ? store.OldPath : store.Path, damage.Message);
            return null;
        }
    }

    /// <exception cref="JsonException">A row is damaged.</exception>
    static RealmState From(List<Written> rows, Action<string> report)
    {
        var state = rows.Find(row => row.Kind == Own) is { Text: { } text } ? (RealmState)Written.Read(typeof(RealmState), text) : new RealmState();
        var shelves = state.Shelves.Where(shelf => shelf.Kind != Own).ToDictionary(shelf => shelf.Kind);
        foreach (var row in rows.Where(row => row.Kind != Own))
        {
            // Rows of a kind that this program does not know stay in the store.
            if (shelves.TryGetValue(row.Kind, out var shelf))
                shelf.Load(Written.Read(shelf.Type, row.Text!));
        }
        if (state.Accounts.Count == 0)
            throw new JsonException("Nobody lives in it.");
        OldStates.Update(state);
        var unknown = state.Shelves.SelectMany(shelf => shelf.All).SelectMany(one => one.UnknownNames()).Concat(rows.Select(row => row.Kind).Where(kind => kind != Own && !shelves.ContainsKey(kind)));
        if (unknown.Distinct().ToList() is { Count: > 0 } names)
            report($"The state holds what this program does not know, and keeps it: {string.Join(", ", names)}.");
        return state;
    }
}
