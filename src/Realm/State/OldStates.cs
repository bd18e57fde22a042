using System.Text.Json;
using System.Text.Json.Nodes;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>Brings the states of older programs up to date, one version after the other.</summary>
static class OldStates
{
    public const int Now = 2;

    /// <summary>Once the whole state was one file, which ended so.</summary>
    public const string Extension = ".json";

    const string Waiting = "WaitingThings";

    /// <summary>The rows that such a file holds; none without one.</summary>
    /// <exception cref="JsonException">It is damaged.</exception>
    /// <exception cref="IOException">It may not be read.</exception>
    public static List<Written> Load(string path)
    {
        if (!File.Exists(path))
            return [];
        var state = Read(path);
        var rows = new List<Written>();
        if (state["Players"] is JsonObject lords)
            rows.AddRange(lords.Select(lord => Row("lord", long.Parse(lord.Key, System.Globalization.CultureInfo.InvariantCulture), lord.Value)));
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
        rows.Add(Row("realm", 0, state));
        return rows;

        static Written Row(string kind, long number, JsonNode? one) => new(kind, number, one?.ToJsonString() ?? "null");
    }

    static JsonObject Read(string path)
    {
        try
        {
            return JsonNode.Parse(File.ReadAllBytes(path)) as JsonObject ?? throw new JsonException("There is nothing in it.");
        }
        catch (UnauthorizedAccessException failure)
        {
            throw new IOException($"{path} may not be read: {failure.Message}", failure);
        }
    }

    public static void Update(RealmState state)
    {
        if (state.Version < 1)
        {
            foreach (var player in state.Players.Values)
                CountInUtc(state, player);
        }
        // Laurels were not counted as a whole. At least what a lord still has he must have won.
        if (state.Version < 2)
        {
            foreach (var player in state.Players.Values)
                player[ENUMLIST._FIN_PC_ACCUMULATE_JUSTICE] = player.LaurelsBefore = player[ENUMLIST._FIN_PC_JUSTICE];
        }
        state.Version = Math.Max(state.Version, Now);
    }

    /// <summary>Once, things without room waited for their lord in a place of their own. Now they come by letter.</summary>
    public static void SendWaitingThings(World world)
    {
        foreach (var lord in world.State.Players.Values)
        {
            if (lord.Unknown?.Remove(Waiting, out var things) == true && things.Deserialize<Dictionary<long, long>>() is { Count: > 0 } waiting)
                lord.Write(waiting.Aggregate(Goods.None, (sum, one) => sum + Goods.Thing(one.Key, one.Value)), "NSYS_LATE_THINGS");
            lord.Unknown?.Remove("News");
            lord.Unknown?.Remove("PlaceInContest");
        }
    }

    /// <summary>Once, times were those of the place where the realm ran, and lords knew themselves when their buffs end.</summary>
    static void CountInUtc(RealmState state, Player player)
    {
        foreach (var work in player.TimeLines.Values)
        {
            if (work[ENUMLIST._FIN_COMMAND_LEFT_TIME] is > 0 and var end)
                work[ENUMLIST._FIN_COMMAND_LEFT_TIME] = ServerTime.FromDate(ToUtc(ServerTime.ToDate(end)));
        }
        if (player.Unknown?.Remove("BuffEnds", out var ends) != true)
            return;
        foreach (var (buff, end) in ends.Deserialize<Dictionary<long, DateTime>>()!)
            state.Appointments.Add(new Appointment { Id = state.NextId(), Time = ToUtc(end), Name = Buffs.Over, Numbers = [player.Id, buff] });
    }

    static DateTime ToUtc(DateTime local) => DateTime.SpecifyKind(local, DateTimeKind.Local).ToUniversalTime();
}
