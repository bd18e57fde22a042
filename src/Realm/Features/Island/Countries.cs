/*
 * Handles a lord's choice of country and the move of his castle to another province. Choose is
 * limited to countries that IsOpen accepts, Buy takes gold and skips that limit, and both need
 * MayChoose and end in Join. Move gives up the lord's estates before it settles the castle anew.
 */
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GameConstants;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>Lords choose a country, and move their castles about the island.</summary>
sealed class Countries(World world)
{
    const long LowestLevel = 20;
    const long FrontBefore = 131;
    const long PriceOfChoice = 70;

    /// <summary>A country with so many more lords than the smallest one takes no more for nothing.</summary>
    const int MostAhead = 10;

    static readonly long[] All = [CONST_COUNTRY_YUI, CONST_COUNTRY_CHOC, CONST_COUNTRY_O];

    [Request(PCCOMMAND_CG_REQUEST_COUNTRYINFO)]
    void Tell(Player lord)
    {
        foreach (var country in All)
        {
            var key = new VarDataPair(_FIN_COUNTRY_ID, country);
            lord.Client?.Record([key, key, new(_FIN_COUNTRY_ADJUST, IsOpen(country) ? 1 : 0)]);
        }
        lord.Command(PCCOMMAND_GC_SENDCOMPLETE_COUNTRYINFO);
    }

    /// <param name="country">0 for whichever the lots decide.</param>
    [Request(PCCOMMAND_CG_SELECT_NATION_PAR1)]
    void Choose(Player lord, long country)
    {
        // Never empty, because the smallest country always passes IsOpen, so Next gets at least 1.
        var open = All.Where(IsOpen).ToArray();
        if (country == 0)
            country = open[world.Random.Next(open.Length)];
        if (MayChoose(lord) && open.Contains(country))
            Join(lord, country);
    }

    [Request(PCCOMMAND_CG_FORCE_SELECT_NATION_PAR1)]
    void Buy(Player lord, long country)
    {
        // Pay stands last, so gold is asked for only when the other conditions hold.
        if (MayChoose(lord) && All.Contains(country) && lord.Pay(Goods.Gold(PriceOfChoice)))
            Join(lord, country);
    }

    /// <summary>Fields and mines stay behind.</summary>
    [Request(PCCOMMAND_CG_REQ_MOVE_CITY_PAR1)]
    void Move(Player lord, long province)
    {
        if (BattleRoom.IsBusy(lord) || !MoveRules.MayMove(world.Tables, province, lord[_FIN_PC_PROVINCEID], lord[_FIN_PC_LEVEL], lord[_FIN_PC_COUNTRY],
                front => IsWon(lord, front)))
            return;
        // ToList completes the selection before the first Abandon, so the loop doesn't depend on
        // the dictionary staying unchanged.
        foreach (var estate in world.State.Estates.Values.Where(estate => estate.Owner == lord.Id).ToList())
            world.Abandon(estate);
        world.Settle(lord, Land.Castle, province);
        Plots.TellPlaces(world, lord);
        lord[_FIN_PC_PROVINCEID] = province;
        world.Happened(lord, Deed.MoveCastle);
    }

    void Join(Player lord, long country)
    {
        lord[_FIN_PC_COUNTRY] = country;
        world.Happened(lord, Deed.ChooseCountry);
    }

    /// <summary>
    /// With 30, 25 and 19 lords the limit is 19 + 10 = 29, so the first country is closed and the
    /// others are open.
    /// </summary>
    bool IsOpen(long country) => CountOf(country) <= All.Min(CountOf) + MostAhead;

    int CountOf(long country) => world.State.Players.Values.Count(lord => lord[_FIN_PC_COUNTRY] == country);

    /// <summary>
    /// False as soon as Join has written one of the three countries, so neither way can be used to
    /// change it later.
    /// </summary>
    static bool MayChoose(Player lord) =>
        !All.Contains(lord[_FIN_PC_COUNTRY]) && lord[_FIN_PC_LEVEL] >= LowestLevel && IsWon(lord, FrontBefore);

    /// <summary>
    /// A front without an entry gives null, which doesn't equal 1, so it counts as not won.
    /// </summary>
    static bool IsWon(Player lord, long front) => lord.Nations.GetValueOrDefault(front)?[_FIN_NAT_CLEAR] == 1;
}
