using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GuildWarRules;
using static Larkon.Shared.GWAR_STATE;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

// The end of a war: the ranks and their rewards.
sealed partial class GuildWars
{
    /// <summary>Ends the war. The guilds of a league are ranked by victories, of which the first counts more than the second, then by points.</summary>
    void Settle()
    {
        if (State != GuildWarState.War)
            return;
        foreach (var match in matches)
            World.Try(match.Decide, "The end of a guild war");
        (stage, State, guilds) = (GWAR_STATE_NONE, GuildWarState.Over, []);
        expected.Keys.ToList().ForEach(TurnAway);
        foreach (var league in World.State.Guilds.Values.Where(guild => guild.WarPlace > 0).GroupBy(guild => guild[_FIN_GLD_LAST_GWAR_LEAGUE_NO]))
        {
            var first = (league.Key - 1) * GuildsInLeague + 1;
            var best = league.OrderByDescending(guild => guild.WarVictories).ThenByDescending(guild => guild[_FIN_GLD_GWAR_POINT]).ThenBy(guild => guild.WarPlace);
            foreach (var (index, guild) in best.ToList().Index())
                guild.WarPlace = first + index;
        }
        GuildLeagues.Settle(World);
        Dismiss((lord, guild, hasFought) =>
        {
            if (!hasFought)
                return;
            var (place, member) = (guild[_FIN_GLD_LAST_GWAR_LEAGUE_ORDER], guild.Members[lord.Id]);
            var points = member[_FIN_GMEM_LAST_GWAR_POINT] + matches.Sum(match => match.EarlierPoints(member));
            lord.Write(PayFor(lord, guild, place), "TEXTBOX_GuildWar_Result", place, points);
        });
    }

    /// <summary>
    /// Ends a war during which the realm was closed or paused. All guilds keep their ranks. Fighters of a guild that has won a round get the reward for the
    /// lowest rank that was still possible.
    /// </summary>
    void BreakOff()
    {
        const string word = "TEXTBOX_GuildWar_BrokenOff";
        if (State != GuildWarState.War)
            return;
        (stage, State, guilds, end) = (GWAR_STATE_NONE, GuildWarState.Over, [], World.Now);
        foreach (var match in matches)
            World.Try(match.Decide, "The end of a guild war that nobody has won");
        Dismiss((lord, guild, hasFought) =>
        {
            if (hasFought && guild.WarVictories > 0)
                lord.Write(PayFor(lord, guild, GuildsInLeague - guild.WarVictories), word);
            else
                lord.Write(word);
        });
    }

    /// <summary>Ends the war for everybody: tells the players their results, clears the lists and sends the ranks.</summary>
    void Dismiss(Action<Player, Guild, bool> tell)
    {
        foreach (var guild in World.State.Guilds.Values)
        {
            foreach (var lord in guild.Fighters().Where(lord => lord.Habits is null))
                World.Try(() => tell(lord, guild, guild.Members[lord.Id][_FIN_GMEM_LAST_ATTACKPOWER] > 0), $"The reward of {lord.Name}");
            GuildWarLists.Clear(guild);
        }
        foreach (var lord in World.Online)
            TellPlaces(lord);
    }

    Goods PayFor(Player lord, Guild guild, long place) =>
        Goods.Silver((long)(Income.TaxesOf(World, lord)[_FIN_PC_SILVER] * RoundsOfTaxes(guild[_FIN_GLD_LAST_GWAR_LEAGUE_NO], place)));

    [Request(PCCOMMAND_CG_GWAR_RANK_PAR0)]
    void Show(Player lord)
    {
        TellPlaces(lord);
        lord.Command(PCCOMMAND_GC_GWAR_RANK_PAR0);
        Ask(lord);
    }

    void TellPlaces(Player lord)
    {
        long[] told = [_FIN_GLD_LAST_GWAR_LEAGUE_NO, _FIN_GLD_LAST_GWAR_LEAGUE_ORDER, _FIN_GLD_GWAR_ATTACKPOWER_SUM];
        foreach (var guild in World.State.Guilds.Values)
        {
            var id = new VarDataPair(_FIN_GLD_ID, guild.Id);
            lord.Client?.Record([id, id, .. told.Select(var => new VarDataPair(var, guild[var]))]);
        }
    }
}
