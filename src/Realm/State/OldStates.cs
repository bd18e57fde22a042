using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>Converts state files of older versions before they are opened, and keeps the old files. No other class knows the older formats.</summary>
static class OldStates
{
    /// <summary>The extension of the first format, one file for the whole state.</summary>
    const string WholeStateExtension = ".json";

    /// <summary>From this version on, the first line of the file contains the version. Before, the realm's own row did.</summary>
    const int FirstWithTitle = 3;

    /// <summary>The path of the current state file, if the given one may still be that of the first format.</summary>
    public static string? PathOfToday(string? path) => Path.GetExtension(path) == WholeStateExtension ? Path.ChangeExtension(path, ".db") : path;

    /// <summary>Converts a state file, or its copy if the file is damaged. Damaged files stay where they are.</summary>
    /// <exception cref="IOException">The file is from a newer version or can't be read, or there is no space for the new one.</exception>
    public static void Update(string path, GameTables tables, RealmOptions options)
    {
        var whole = Path.ChangeExtension(path, WholeStateExtension);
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

    /// <returns>Whether the file has the current format now; false if it is damaged.</returns>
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
            var converted = RowFile.Write(path + Store.Unfinished, state.Rows());
            converted.MoveTo(path, old == path ? aside : null);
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

    /// <summary>The rows of a file that has to be converted; null if it has the current format.</summary>
    /// <exception cref="InvalidDataException">The file is damaged.</exception>
    static IEnumerable<Written>? Read(string path, Action<string> report)
    {
        if (Path.GetExtension(path) == WholeStateExtension)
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

    /// <summary>Reads the rows from the first format.</summary>
    /// <exception cref="JsonException">The file is damaged.</exception>
    static List<Written> ReadWhole(string path)
    {
        var state = JsonNode.Parse(File.ReadAllBytes(path)) as JsonObject ?? throw new JsonException("There is nothing in it.");
        var rows = new List<Written>();
        if (state["Players"] is JsonObject lords)
            rows.AddRange(lords.Select(lord => Row("lord", long.Parse(lord.Key, CultureInfo.InvariantCulture), lord.Value)));
        if (state["Accounts"] is JsonArray accounts)
            rows.AddRange(accounts.Select(account => Row("account", (long)account!["Id"]!, account)));
        // Plots and appointments had no ids. Ids as low as the new ones are not used for anything else.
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

    /// <summary>Converts values whose meaning has changed, one version after the other.</summary>
    static void Update(World world, int version)
    {
        foreach (var lord in world.State.Players.Values)
        {
            if (version < 1)
                CountInUtc(world.State, lord);
            // The total of all laurels is new. It is at least what the player still has.
            if (version < 2)
                lord[ENUMLIST._FIN_PC_ACCUMULATE_JUSTICE] = lord.LaurelsBefore = lord[ENUMLIST._FIN_PC_JUSTICE];
            // The bonuses of active buffs weren't saved.
            if (version < 3)
            {
                foreach (var buff in lord.Buffs.Keys)
                    lord.Bonuses[buff] = Buffs.BonusOf(world, buff);
                SendWaitingThings(lord);
            }
        }
    }

    /// <summary>Converts times from before version 1, when they were local times, and players contained the ends of their buffs.</summary>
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

    /// <summary>Sends items by letter that were waiting in a list of the player before version 3, because he had no room for them.</summary>
    static void SendWaitingThings(Player lord)
    {
        if (lord.Unknown?.Remove("WaitingThings", out var things) == true && things.Deserialize<Dictionary<long, long>>() is { Count: > 0 } waiting)
            lord.Write(waiting.Aggregate(Goods.None, (sum, one) => sum + Goods.Thing(one.Key, one.Value)), "NSYS_LATE_THINGS");
        lord.Unknown?.Remove("News");
        lord.Unknown?.Remove("PlaceInContest");
    }

    static DateTime ToUtc(DateTime local) => DateTime.SpecifyKind(local, DateTimeKind.Local).ToUniversalTime();
}
