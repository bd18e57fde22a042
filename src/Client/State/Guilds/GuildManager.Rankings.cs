using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>Which guilds are ahead: by all that their members have done, in the war of the countries, and in that of the guilds.</summary>
public sealed partial class GuildManager
{
    const int CountryWarPlaces = 10;

    /// <summary>Guilds without members are gone, or never told more than their name.</summary>
    IEnumerable<KeyValuePair<long, Guild>> Living => m_GuildH.Where(guild => guild.Value.GuildMemberCount > 0);

    public List<long> GetGuildRankList() =>
        [.. Living.OrderByDescending(guild => guild.Value.GetGuildACCScore()).Take((int)GlobalVar.CONST_MAX_GUILD_RANKCOUNT).Select(guild => guild.Key)];

    public List<long> GetCwarGuildRankList(long countryID) =>
    [
        .. Living.Where(guild => guild.Value.GetVarValue(_FIN_GLD_NATION) == countryID && guild.Value.GetVarValue(_FIN_GLD_CWARPSUM) > 0)
            .OrderBy(guild => guild.Value.GetVarValue(_FIN_GLD_CWAR_ORDER)).Take(CountryWarPlaces).Select(guild => guild.Key),
    ];

    /// <summary>The leagues of the last war, the first league first; none while the next one is prepared.</summary>
    public List<long>? GetGWarRankList() => IsGWarPrepared ? null
        : [.. Living.Where(guild => League(guild) is >= 1 and <= 3).OrderBy(League).ThenBy(OrderInLeague).Select(guild => guild.Key)];

    /// <summary>The guild that holds a place of the first league, or 0.</summary>
    public long GetGuilDIdByGWarRank(long rank) => Living.LastOrDefault(guild => League(guild) == 1 && OrderInLeague(guild) == rank).Key;

    public static string? GetStrGWarLeagueByLeagueNum(long leagueNo) =>
        StringManager.Instance.GetString_KR(leagueNo switch { 1 => 3900358, 2 => 3900588, 3 => 3900589, _ => 3900193 });

    public string? GetStrGWarLeagueByGuildID(long guildID) =>
        FindGuild(guildID) is { } guild ? GetStrGWarLeagueByLeagueNum(guild.GetVarValue(_FIN_GLD_LAST_GWAR_LEAGUE_NO)) : null;

    /// <summary>A new war of the countries has begun.</summary>
    public void ResetGuildCwarPSum()
    {
        foreach (var guild in m_GuildH.Values)
            guild.UpdateVar(_FIN_GLD_CWARPSUM, 0);
    }

    static long League(KeyValuePair<long, Guild> guild) => guild.Value.GetVarValue(_FIN_GLD_LAST_GWAR_LEAGUE_NO);

    static long OrderInLeague(KeyValuePair<long, Guild> guild) => guild.Value.GetVarValue(_FIN_GLD_LAST_GWAR_LEAGUE_ORDER);
}
