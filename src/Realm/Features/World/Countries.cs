using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GameConstants;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>The choice of a country, and castles that move to another province.</summary>
sealed class Countries
{
    /// <summary>A country that has this number of players more than the smallest one can only be chosen for gold.</summary>
    const int MostAhead = 10;

    static readonly long[] All = [CONST_COUNTRY_YUI, CONST_COUNTRY_CHOC, CONST_COUNTRY_O];

    readonly World world;
    readonly Census<long[]> open;

    public Countries(World world)
    {
        this.world = world;
        open = new(world, Open);
        foreach (var country in All)
            world.State.Countries.TryAdd(country, new Record());
        world.Everybody.Keep(world.State.Countries);
    }

    [Request(PCCOMMAND_CG_REQUEST_COUNTRYINFO)]
    void Tell(Player lord)
    {
        foreach (var (id, country) in world.State.Countries)
            country[_FIN_COUNTRY_ADJUST] = open.Answer.Contains(id) ? 1 : 0;
        lord.Command(PCCOMMAND_GC_SENDCOMPLETE_COUNTRYINFO);
    }

    /// <param name="country">0 for a random one.</param>
    [Request(PCCOMMAND_CG_SELECT_NATION_PAR1)]
    void Choose(Player lord, long country)
    {
        var open = Open();
        if (country == 0)
            country = open[world.Random.Next(open.Length)];
        if (!MayChoose(lord) || !All.Contains(country))
            return;
        if (open.Contains(country))
        {
            lord[_FIN_PC_COUNTRY] = country;
            return;
        }
        // Other players have chosen this country meanwhile.
        Tell(lord);
        lord.Message("NSYS_COUNTRY_QUEUE");
    }

    [Request(PCCOMMAND_CG_FORCE_SELECT_NATION_PAR1)]
    static void Buy(Player lord, long country)
    {
        if (MayChoose(lord) && All.Contains(country) && lord.Pay(Goods.Gold(Prices.ChoiceOfCountry)))
            lord[_FIN_PC_COUNTRY] = country;
    }

    /// <summary>Moves the castle to another province. The player loses his fields and mines.</summary>
    [Request(PCCOMMAND_CG_REQ_MOVE_CITY_PAR1)]
    void Move(Player lord, long province)
    {
        if (BattleRoom.KeepsHimWaiting(lord) || !MoveRules.MayMove(world.Tables, province, lord[_FIN_PC_PROVINCEID], lord[_FIN_PC_LEVEL], lord[_FIN_PC_COUNTRY],
                front => IsWon(lord, front)))
            return;
        var left = world.State.EstatesOf(lord.Id).ToList();
        left.ForEach(world.Abandon);
        var castle = world.Settle(lord, Land.Castle, province);
        lord[_FIN_PC_PROVINCEID] = province;
        Plots.TellPlaces(world, lord);
        foreach (var changed in left.Append(castle))
            Provinces.TellViewers(world, new MapInView(changed.Province, changed.Land, changed.Floor));
        world.Happened(lord, Deed.MoveCastle);
        // The choice of a country counts only when the player lives there.
        if (All.Contains(lord[_FIN_PC_COUNTRY]) && world.Cell("WorldProvince", "WP_GROUP", province) == lord[_FIN_PC_COUNTRY])
            world.Happened(lord, Deed.ChooseCountry);
    }

    /// <summary>The countries that can be chosen without gold.</summary>
    long[] Open()
    {
        var lords = world.State.Players.Values.CountBy(lord => lord[_FIN_PC_COUNTRY]).ToDictionary();
        var most = All.Min(CountOf) + MostAhead;
        return [.. All.Where(country => CountOf(country) <= most)];

        int CountOf(long country) => lords.GetValueOrDefault(country);
    }

    /// <summary>The country whose players have the most fame together; 0 while nobody has chosen one.</summary>
    public static long Leading(World world) => world.State.Players.Values.Where(lord => All.Contains(lord[_FIN_PC_COUNTRY]))
        .GroupBy(lord => lord[_FIN_PC_COUNTRY], lord => lord[_FIN_PC_ACC_FAME]).MaxBy(fame => fame.Sum())?.Key ?? 0;

    static bool MayChoose(Player lord) =>
        !All.Contains(lord[_FIN_PC_COUNTRY]) && lord[_FIN_PC_LEVEL] >= Limits.LevelForCountry && IsWon(lord, FrontRules.Ninepins);

    static bool IsWon(Player lord, long front) => lord.Nations.GetValueOrDefault(front)?[_FIN_NAT_CLEAR] == 1;
}

sealed partial class RealmState
{
    /// <summary>The values of the three countries, which all players know.</summary>
    public Records Countries { get; } = new(RecordKind.Country);
}
