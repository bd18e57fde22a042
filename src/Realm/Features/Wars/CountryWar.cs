/*
 * Runs the country war through the hooks of War, which pairs players with IsReady and AreEnemies.
 * Two flags on the player hold his state: one says that he has joined, the other that he can be
 * matched now. Gain adds points to his country and his guild, and Settle turns the countries'
 * points into tax bonuses, which stay until BeginNext clears them. The rankings of players are
 * built from their tallies, not from these sums.
 */
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>The war between the three countries. Until the next one, players of the first two countries get more taxes.</summary>
sealed class CountryWar : War
{
    const int PaidVictories = 10, RewardedLords = 10;
    const int Listed = 200;
    const long GemShards = 5;

    /// <summary>The tax bonus in percent, by the ranks of the countries.</summary>
    static readonly long[] Bonus = [60, 20, 0];

    readonly Census<List<(WarTerm Term, List<Placed> Ranking)>> rankings;

    public CountryWar(World world) : base(world, WarTerm.CountryWar, WarCalendar.OfCountryWar, _FIN_GLO_CWARING, _FIN_GLOVAR_CWAR_NEXTTIME) =>
        rankings = new(world, () => [.. Terms.Select(one => (one.Term, Tally.Ranking(world, one.Term, one.Since)))]);

    public override BattleDetailType Kind => BattleDetailType.BattleDetailType_CWar;

    /// <summary>
    /// A tally counts only if its beginning is exactly equal, so all wars of a week or month must
    /// give the same time. A war on Wednesday the 15th counts for the week from Monday the 13th and
    /// the month from the 1st, both from midnight.
    /// </summary>
    protected override IEnumerable<(WarTerm Term, DateTime Since)> Terms =>
        [.. base.Terms, (WarTerm.Week, Rankings.MondayOf(Since).ToDateTime(TimeOnly.MinValue)), (WarTerm.Month, new(Since.Year, Since.Month, 1))];

    [Every(Pace.TwoHours, After = WarCalendar.CountryWar - WarCalendar.Notice)]
    void AnnounceNext() => AnnounceNext("GMSYS_CountryWar_Soon", Limits.LevelForCountry);

    [Every(Pace.TwoHours, After = WarCalendar.CountryWar, IsLong = true)]
    void BeginNext()
    {
        // If no war begins, the points and bonuses of the last one must stay.
        if (!Begin())
            return;
        foreach (var country in World.State.Countries.Values)
            country[_FIN_COUNTRY_WARPOINT] = country[_FIN_COUNTRY_SILVERBUF] = 0;
        foreach (var guild in World.State.Guilds.Values)
            guild[_FIN_GLD_CWARPSUM] = guild[_FIN_GLD_CWAR_ORDER] = 0;
    }

    /// <summary>
    /// Leaving is checked first, so it also works without a country and between wars. Joining twice
    /// changes nothing, so it doesn't end a pause.
    /// </summary>
    [Request(PCCOMMAND_CG_REQUEST_JOIN_CWAR_PAR1)]
    void Join(Player lord, long joins)
    {
        if (joins == 0)
            Dismiss(lord);
        else if (!HasCountry(lord))
            lord.Message("NSYS_NOCHOOSE_COUNTRY");
        else if (IsOn && lord[_FIN_PC_CWAR_JOINING] == 0)
        {
            lord[_FIN_PC_CWAR_JOINING] = lord[_FIN_PC_CWAR_MATCHING] = 1;
            Enlist(lord);
            TellOwn(lord);
        }
    }

    /// <summary>
    /// Copies the flag for joining instead of setting 1, so a player who hasn't joined doesn't
    /// become ready by this request.
    /// </summary>
    [Request(PCCOMMAND_CG_CWAR_REQ_MATCH_PAR1)]
    static void WaitForEnemies(Player lord, long waits) => lord[_FIN_PC_CWAR_MATCHING] = waits != 0 ? lord[_FIN_PC_CWAR_JOINING] : 0;

    /// <summary>Sends the rankings of this or the last war, of the week and of the month.</summary>
    [Request(PCCOMMAND_CG_CWAR_REQ_UPDATE_CON_PAR0)]
    void TellRankings(Player lord)
    {
        // The player needs no introduction to himself. Others can be in several rankings, but are
        // introduced once, before their first row.
        var known = new HashSet<Player> { lord };
        foreach (var (term, ranking) in rankings.Answer)
        {
            // A player at place 350 gets 201 rows: the first 200 and his own.
            foreach (var one in ranking.Where(one => one.Place <= Listed || one.Lord == lord))
            {
                if (known.Add(one.Lord))
                    OtherLords.Introduce(lord, one.Lord);
                Tell(lord, term, one);
            }
        }
        foreach (var (place, guild) in World.State.Guilds.Values.Where(guild => guild[_FIN_GLD_CWARPSUM] > 0)
            .OrderByDescending(guild => guild[_FIN_GLD_CWARPSUM]).Index())
        {
            // The request also stores the place in the guild. Guilds with equal sums still get
            // different places.
            guild[_FIN_GLD_CWAR_ORDER] = place + 1;
            var id = new VarDataPair(_FIN_GLD_ID, guild.Id);
            lord.Client?.Record([id, id, new(_FIN_GLD_CWARPSUM, guild[_FIN_GLD_CWARPSUM]), new(_FIN_GLD_CWAR_ORDER, place + 1)]);
        }
        lord.Command(PCCOMMAND_GC_CWAR_UPDATED_CON_PAR0);
    }

    static void Tell(Player lord, WarTerm term, Placed one) => lord.Client?.Record(
    [
        new(_FIN_CWAR_USER_AID, one.Lord.Id), new(_FIN_CWAR_START, (long)term), new(_FIN_CWAR_WINCOUNT, one.Tally.Wins), new(_FIN_CWAR_LOSECOUNT, one.Tally.Losses),
        new(_FIN_CWAR_USER_POINT, one.Tally.Points), new(_FIN_CWAR_COUNTRYID, one.Lord[_FIN_PC_COUNTRY]), new(_FIN_CWAR_ORDER, one.Place),
    ]);

    /// <summary>Sends a player his own results. Before his first battle he has no rank.</summary>
    void TellOwn(Player lord)
    {
        // If the ranking doesn't contain him, Find returns an empty Placed, so place 0 is sent.
        if (lord.Client is not null && lord.TallyOf(WarTerm.CountryWar, Since) is { } tally)
            Tell(lord, WarTerm.CountryWar, new Placed(Ranking.Find(one => one.Lord == lord).Place, lord, tally));
    }

    protected override bool IsReady(Player lord) => lord[_FIN_PC_CWAR_JOINING] == 1 && lord[_FIN_PC_CWAR_MATCHING] == 1;

    /// <summary>
    /// He stays joined, so WaitForEnemies can make him ready again.
    /// </summary>
    protected override void Rest(Player lord) => lord[_FIN_PC_CWAR_MATCHING] = 0;

    protected override void Dismiss(Player lord) => lord[_FIN_PC_CWAR_JOINING] = lord[_FIN_PC_CWAR_MATCHING] = 0;

    protected override bool AreEnemies(Player one, Player other) => HasCountry(one) && HasCountry(other) && one[_FIN_PC_COUNTRY] != other[_FIN_PC_COUNTRY];

    protected override void Gain(Player lord, int points)
    {
        // The lookup needs an existing country, which AreEnemies demands of both opponents.
        World.State.Countries[lord[_FIN_PC_COUNTRY]][_FIN_COUNTRY_WARPOINT] += points;
        if (lord.Guild is { } guild)
            guild[_FIN_GLD_CWARPSUM] += points;
        TellOwn(lord);
    }

    /// <summary>Gives the countries their bonuses by their points. If these are the same, their victories decide.</summary>
    protected override void Settle(List<Placed> ranking)
    {
        // Countries without points are left out and keep the 0 from BeginNext. With points of 500,
        // 300 and 300, the first gets 60, and of the others the one with more victories gets 20.
        // Bonus needs an entry for each country.
        var victories = ranking.ToLookup(one => one.Lord[_FIN_PC_COUNTRY], one => one.Tally.Wins);
        foreach (var (place, (id, country)) in World.State.Countries.Where(one => one.Value[_FIN_COUNTRY_WARPOINT] > 0)
                     .OrderByDescending(one => one.Value[_FIN_COUNTRY_WARPOINT]).ThenByDescending(one => victories[one.Key].Sum()).Index())
            country[_FIN_COUNTRY_SILVERBUF] = Bonus[place];
    }

    protected override string Result => "TEXTBOX_War_Result";

    protected override string Waiting => "NSYS_COUNTRYWAR_WAITS";

    protected override string Missed => "TEXTBOX_War_Missed";

    protected override Goods RewardOf(Placed one)
    {
        // With taxes of 1000 silver, 3 victories give 1500, and 25 count as 10 and give 5000.
        // Halving comes last, so that an odd number of victories doesn't lose its half.
        var silver = Income.TaxesOf(World, one.Lord)[_FIN_PC_SILVER] * Math.Min(one.Tally.Wins, PaidVictories) / 2;
        return Goods.Silver(silver) + (one.Place <= RewardedLords ? Goods.Thing(GameConstants.CONST_REQGEM_ITEMID, GemShards) : Goods.None);
    }

    protected override void TellReward(Player lord, Goods reward)
    {
        lord.TellGain(Goods.Silver(reward[_FIN_PC_SILVER]));
        foreach (var thing in reward.All.Where(good => good.Kind == GoodKind.Thing))
            lord.Message("CWARSYS_GETITEM_NOTICE", thing.Id);
    }

    bool HasCountry(Player lord) => World.State.Countries.ContainsKey(lord[_FIN_PC_COUNTRY]);
}
