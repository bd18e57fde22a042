using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>Rankings of guilds: by score, in the country war, and in the guild war.</summary>
public sealed partial class GuildManager
{
    const int CountryWarPlaces = 10;

    /// <summary>Guilds with members. The others are dissolved, or the server has sent only their names.</summary>
    IEnumerable<KeyValuePair<long, Guild>> GuildsWithMembers => m_GuildH.Where(guild => guild.Value.GuildMemberCount > 0);

    public List<long> GetGuildRankList() =>
    [
        .. GuildsWithMembers.OrderByDescending(guild => guild.Value.GetGuildACCScore())
            .Take((int)GlobalVar.CONST_MAX_GUILD_RANKCOUNT).Select(guild => guild.Key)
    ];

    public List<long> GetCwarGuildRankList(long countryID) =>
    [
        .. GuildsWithMembers.Where(guild => guild.Value.GetVarValue(_FIN_GLD_NATION) == countryID && guild.Value.GetVarValue(_FIN_GLD_CWARPSUM) > 0)
            .OrderBy(guild => guild.Value.GetVarValue(_FIN_GLD_CWAR_ORDER)).Take(CountryWarPlaces).Select(guild => guild.Key),
    ];

    /// <summary>The guilds of the last guild war by league and place; null while the next war is being prepared.</summary>
    public List<long>? GetGWarRankList() => IsGWarPrepared ? null
        : [.. GuildsWithMembers.Where(guild => League(guild) is >= 1 and <= 3).OrderBy(League).ThenBy(OrderInLeague).Select(guild => guild.Key)];

    /// <summary>The id of the guild at a place of the first league; 0 for none.</summary>
    public long GetGuilDIdByGWarRank(long rank) => GuildsWithMembers.LastOrDefault(guild => League(guild) == 1 && OrderInLeague(guild) == rank).Key;

    public static string? GetStrGWarLeagueByLeagueNum(long leagueNo) =>
        StringManager.Instance.GetString_KR(leagueNo switch { 1 => 3900358, 2 => 3900588, 3 => 3900589, _ => 3900193 });

    public string? GetStrGWarLeagueByGuildID(long guildID) =>
        FindGuild(guildID) is { } guild ? GetStrGWarLeagueByLeagueNum(guild.GetVarValue(_FIN_GLD_LAST_GWAR_LEAGUE_NO)) : null;

    /// <summary>Clears the points of all guilds when a new country war begins.</summary>
    public void ResetGuildCwarPSum()
    {
        foreach (var guild in m_GuildH.Values)
            guild.UpdateVar(_FIN_GLD_CWARPSUM, 0);
    }

    static long League(KeyValuePair<long, Guild> guild) => guild.Value.GetVarValue(_FIN_GLD_LAST_GWAR_LEAGUE_NO);

    static long OrderInLeague(KeyValuePair<long, Guild> guild) => guild.Value.GetVarValue(_FIN_GLD_LAST_GWAR_LEAGUE_ORDER);
}
