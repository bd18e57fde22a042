using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>
/// Turns what an older program has kept into a file of today, before anybody opens it. Nobody else knows how it once was. As it was, it is kept under
/// another name.
/// </summary>
static class OldStates
{
    /// <summary>Once the whole state was one file, which ended so.</summary>
    const string Whole = ".json";

    /// <summary>Since then the first line of the file tells the version. Before, the realm's own row did.</summary>
    const int FirstWithTitle = 3;

    /// <summary>Where the state of today lies, though somebody may still name the old file.</summary>
    public static string? PathOfToday(string? path) => Path.GetExtension(path) == Whole ? Path.ChangeExtension(path, ".db") : path;

    /// <summary>Brings a realm's file up to date, or its copy if that one is damaged. What is damaged stays where it is.</summary>
    /// <exception cref="IOException">A newer program has written it, it can't be read, or there is no room for a new one.</exception>
    public static void Update(string path, GameTables tables, RealmOptions options)
    {
        var whole = Path.ChangeExtension(path, Whole);
        if (Store.IsThere(path))
        {
            if (TryUpdate(path, path, tables, options))
                return;
            OldDatabase.MoveCompanions(path, Store.NameAside(path, "damaged"));
            if (Store.IsThere(Store.CopyOf(path)))
                TryUpdate(Store.CopyOf(path), Store.CopyOf(path), tables, options);
        }
        else if (File.Exists(whole) && !TryUpdate(whole, path, tables, options))
            options.Report($"{whole} is damaged. It is kept as {Store.MoveAside(whole, "damaged")}.");
    }

    /// <returns>Whether it is up to date now; not when it is damaged.</returns>
    static bool TryUpdate(string old, string path, GameTables tables, RealmOptions options)
    {
        try
        {
            if (Read(old, options.Report) is not { } rows)
                return true;
            var unread = new List<Written>();
            var state = RealmState.From(rows.FirstOrDefault(row => row.Kind == RealmState.Own).Text, rows, (row, _) => unread.Add(row));
            state.Strangers.AddRange(unread);
            Update(new World(state, tables, options), VersionOf(state, old));

            var aside = Store.NameAside(old, "old");
            var fresh = RowFile.Write(path + Store.Unfinished, state.Rows());
            fresh.MoveTo(path, old == path ? aside : null);
            if (old != path)
                File.Move(old, aside);
            options.Report($"{path} has been brought up to date. As it was, it is kept as {aside}.");
            return true;
        }
        catch (Exception damage) when (RealmState.IsDamage(damage))
        {
            options.Report($"{old} can't be read. {damage.Message}");
            return false;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            throw new IOException($"{old} can't be opened: {failure.Message}", failure);
        }
    }

    /// <summary>The rows of a file that has to be written anew; none of one that is of today.</summary>
    /// <exception cref="InvalidDataException">It is damaged.</exception>
    static IEnumerable<Written>? Read(string path, Action<string> report)
    {
        if (Path.GetExtension(path) == Whole)
            return ReadWhole(path);
        if (OldDatabase.IsAt(path))
            return OldDatabase.Read(path);
        OldDatabase.DeleteCompanions(path);
        if (RowFile.ReadChanged(path, report) is { } changed)
            return changed;
        var version = RowFile.VersionAt(path);
        if (version == RealmState.Version)
            return null;
        var file = RowFile.Read(path);
        if (file.Flaw is { } flaw)
            throw new InvalidDataException(flaw);
        return version < RealmState.Version ? file.Rows : throw new IOException("A newer version of the game has written it. Start that one.");
    }

    /// <summary>The rows that the file with the whole state holds.</summary>
    /// <exception cref="JsonException">It is damaged.</exception>
    static List<Written> ReadWhole(string path)
    {
        var state = JsonNode.Parse(File.ReadAllBytes(path)) as JsonObject ?? throw new JsonException("There is nothing in it.");
        var rows = new List<Written>();
        if (state["Players"] is JsonObject lords)
            rows.AddRange(lords.Select(lord => Row("lord", long.Parse(lord.Key, CultureInfo.InvariantCulture), lord.Value)));
        if (state["Accounts"] is JsonArray accounts)
            rows.AddRange(accounts.Select(account => Row("account", (long)account!["Id"]!, account)));
        // These had no numbers of their own. Nobody else has such small ones.
        foreach (var (kind, name) in (ReadOnlySpan<(string, string)>)[("estate", "Estates"), ("appointment", "Appointments")])
        {
            foreach (var (index, one) in (state[name] as JsonArray ?? []).Index())
            {
                one!["Id"] = index + 1;
                rows.Add(Row(kind, index + 1, one));
            }
        }
        foreach (var name in (ReadOnlySpan<string>)["Players", "Accounts", "Estates", "Appointments"])
            state.Remove(name);
        state.TryAdd(nameof(RealmState.Version), 0);
        rows.Add(Row(RealmState.Own, 0, state));
        return rows;

        static Written Row(string kind, long number, JsonNode? one) => new(kind, number, one?.ToJsonString() ?? "null");
    }

    static int VersionOf(RealmState state, string path) =>
        state.Unknown?.Remove(nameof(RealmState.Version), out var version) == true ? version.GetInt32() : Math.Max(FirstWithTitle, RowFile.VersionAt(path));

    /// <summary>What has changed its meaning, one version after the other.</summary>
    static void Update(World world, int version)
    {
        foreach (var lord in world.State.Players.Values)
        {
            if (version < 1)
                CountInUtc(world.State, lord);
            // Laurels were not counted as a whole. At least what a lord still has he must have won.
            if (version < 2)
                lord[ENUMLIST._FIN_PC_ACCUMULATE_JUSTICE] = lord.LaurelsBefore = lord[ENUMLIST._FIN_PC_JUSTICE];
            // Nobody remembered what buffs had added.
            if (version < 3)
            {
                foreach (var buff in lord.Buffs.Keys)
                    lord.Bonuses[buff] = Buffs.BonusOf(world, buff);
                SendWaitingThings(lord);
            }
        }
    }

    /// <summary>Once, times were those of the place where the realm ran, and lords knew themselves when their buffs end.</summary>
    static void CountInUtc(RealmState state, Player lord)
    {
        foreach (var work in lord.TimeLines.Values)
        {
            if (work[ENUMLIST._FIN_COMMAND_LEFT_TIME] is > 0 and var end)
                work[ENUMLIST._FIN_COMMAND_LEFT_TIME] = ServerTime.FromDate(ToUtc(ServerTime.ToDate(end)));
        }
        if (lord.Unknown?.Remove("BuffEnds", out var ends) != true)
            return;
        foreach (var (buff, end) in ends.Deserialize<Dictionary<long, DateTime>>()!)
            state.Appointments.Add(new Appointment { Id = state.NextId(), Time = ToUtc(end), Name = Buffs.Over, Numbers = [lord.Id, buff] });
    }

    /// <summary>Once, things without room waited for their lord in a place of their own. Now they come by letter.</summary>
    static void SendWaitingThings(Player lord)
    {
        if (lord.Unknown?.Remove("WaitingThings", out var things) == true && things.Deserialize<Dictionary<long, long>>() is { Count: > 0 } waiting)
            lord.Write(waiting.Aggregate(Goods.None, (sum, one) => sum + Goods.Thing(one.Key, one.Value)), "NSYS_LATE_THINGS");
        lord.Unknown?.Remove("News");
        lord.Unknown?.Remove("PlaceInContest");
    }

    static DateTime ToUtc(DateTime local) => DateTime.SpecifyKind(local, DateTimeKind.Local).ToUniversalTime();
}
