/*
 * Checks the order in which GuildManager lists guilds for the two wars, the order of members
 * within a guild, and the moment when war points are cleared. The guilds are put straight into
 * GuildManager.Instance, while the state of the war arrives as a record through lord. xUnit makes
 * a new object for each test, so the lord field starts a game before the test and Dispose ends it
 * afterwards.
 */
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GuildDuty;

namespace Larkon.Client.Tests;

/// <summary>The order of a guild's members, and the order of guilds.</summary>
public sealed class GuildListTests : IDisposable
{
    readonly Lord lord = new();

    public void Dispose() => lord.Dispose();

    [Fact]
    public void The_wars_rank_guilds_by_their_leagues_and_places()
    {
        // Guild 3 is of another country, guild 4 has no league, and guild 5 shares a country place
        // with guild 2 but loses its only member.
        Guild(1, country: 2, countryPlace: 3, league: 2, place: 1);
        Guild(2, country: 2, countryPlace: 1, league: 1, place: 2);
        Guild(3, country: 3, countryPlace: 2, league: 1, place: 1);
        Guild(4, country: 2, countryPlace: 2, league: 0, place: 0);
        Guild(5, country: 2, countryPlace: 1, league: 1, place: 1).GuildMemberCount = 0;

        Assert.Equal([2, 4, 1], GuildManager.Instance.GetCwarGuildRankList(2));
        // The league counts before the place: guilds 3 and 2 are first and second in league 1, and
        // guild 1 follows from league 2.
        Assert.Equal([3, 2, 1], GuildManager.Instance.GetGWarRankList());
        // Rank 3 gives 0, although the list above has a third guild.
        Assert.Equal((3, 0), (GuildManager.Instance.GetGuilDIdByGWarRank(1), GuildManager.Instance.GetGuilDIdByGWarRank(3)));
    }

    [Fact]
    public void Members_stand_by_duty_and_then_by_what_they_have_given()
    {
        var guild = GuildManager.Instance.GetNewGuild(1, out _);
        guild.GuildMemberCount = 30;
        foreach (var (account, duty, given) in new[]
            { (11, GuildDuty_Commoner, 5), (12, GuildDuty_Pending, 9), (13, GuildDuty_Commoner, 70), (14, GuildDuty_Master, 0), (15, GuildDuty_Decan, 90) })
        {
            var member = guild.Members.FindOrAdd(account, out _);
            member.Update(_FIN_GMEM_DUTY, (long)duty);
            member.Update(_FIN_GMEM_ACC_CONTRI, given);
        }
        // The master leads with nothing given. Among the commoners 70 comes before 5, and the
        // pending account 12 is only an applicant.
        Assert.Equal([14, 15, 13, 11], guild.GetMemberList());
        Assert.Equal([12], guild.GetApplicantList());
        Assert.Equal(30, guild.GuildMemberCount); // more than the five members that the client knows, because it isn't the player's guild
        Assert.Equal((1, 0), (guild.GetInMemberContributieRank(15), guild.GetInMemberContributieRank(12)));
    }

    [Fact]
    public void Only_the_beginning_of_a_country_war_clears_its_points()
    {
        lord.EnterMap();
        var guild = Guild(1, country: 2, countryPlace: 1, league: 0, place: 0);
        // State 0 keeps the 10 points. The step to 1 clears them, which empties the list, and the
        // 10 given after that check survive a repeated 1.
        foreach (var (state, ranked) in ((long, long[])[])[(0, [1]), (1, []), (1, [1])])
        {
            lord.Receive((_FIN_GLOBAL_START, 0), (_FIN_GLOBAL_START, 0), 0, (_FIN_GLO_CWARING, state));
            Assert.Equal(ranked, GuildManager.Instance.GetCwarGuildRankList(2));
            guild.Update(_FIN_GLD_CWARPSUM, 10);
        }
    }

    /// <summary>
    /// One member and 10 points are set because the country's list leaves out guilds that lack
    /// either.
    /// </summary>
    static Guild Guild(long id, long country, long countryPlace, long league, long place)
    {
        var guild = GuildManager.Instance.GetNewGuild(id, out _);
        guild.GuildMemberCount = 1;
        foreach (var (var, value) in new[]
            { (_FIN_GLD_NATION, country), (_FIN_GLD_CWARPSUM, 10), (_FIN_GLD_CWAR_ORDER, countryPlace),
                (_FIN_GLD_LAST_GWAR_LEAGUE_NO, league), (_FIN_GLD_LAST_GWAR_LEAGUE_ORDER, place) })
            guild.Update(var, value);
        return guild;
    }
}
