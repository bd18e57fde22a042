namespace Larkon.Client;

/// <summary>The results of a guild in one of the past total wars.</summary>
public sealed record GuildTotalWar(TableRow Row)
{
    const int MostEntrants = 15;

    public long GuildID => Row.ID;

    /// <summary>The number of the war.</summary>
    public long Count => Row.Number("GTWAR_COUNT");

    public long Rank => Row.Number("GTWAR_RANK");

    public string? GuildlName => Row.Text("GTWAR_G_NAME");

    public string? GuildFlagName => Row.Text("GTWAR_G_FLAG_NAME");

    public long GuildFlagImg => Row.Number("GTWAR_G_FLAG_IMG");

    public string? ServerName => Row.Text("GTWAR_G_SERVER");

    public long CountryID => Row.Number("GTWAR_G_NAT");

    public long AllPower => Row.Number("GTWAR_G_ALL_POWAR");

    public string? LeaderName => Row.Text("GTWAR_G_LEADER_NAME");

    public long LeaderOriginCmdID => Row.Number("GTWAR_G_LEADER_IMG");

    /// <summary>The players who fought for the guild, at most 15.</summary>
    public IReadOnlyList<string> JoinUserList { get; } =
    [
        .. Enumerable.Range(1, MostEntrants).Select(n => Row.Text($"GTWAR_G_JOIN_USER_{n}")).OfType<string>().Where(name => name != "-"),
    ];

    /// <summary>The name of a fighter by the index in the list; null after its end.</summary>
    public string? GetEntrantName(int index) => JoinUserList.ElementAtOrDefault(index);
}

/// <summary>The results of the past total wars between guilds, from the table "GuildTotalWar".</summary>
public sealed class GuildTotalWarManager
{
    readonly ILookup<long, GuildTotalWar> rounds =
        CSVDataParser.Instance.Tables.Rows("GuildTotalWar").Select(row => new GuildTotalWar(row)).ToLookup(guild => guild.Count);

    public static GuildTotalWarManager Instance => Singleton<GuildTotalWarManager>.Instance;

    public int GetGuildTotalWarGroupCount() => rounds.Count;

    /// <summary>The guilds of a war, in the order of the table.</summary>
    public IEnumerable<GuildTotalWar> FindGuildTotalWarGrou(long round) => rounds[round];

    /// <summary>The results of a guild in a war, or null.</summary>
    public GuildTotalWar? FindGuildTotalWar(long round, long guildID) => rounds[round].FirstOrDefault(guild => guild.GuildID == guildID);

    /// <summary>The results of a guild in the first war of the table in which it took part, or null.</summary>
    public GuildTotalWar? FindGuildTotalWar(long guildID) => rounds.SelectMany(round => round).FirstOrDefault(guild => guild.GuildID == guildID);

    /// <summary>The guild with this rank in a war, or null.</summary>
    public GuildTotalWar? GetGuildTotalWarByRank(long round, long rank) => rounds[round].FirstOrDefault(guild => guild.Rank == rank);
}
