using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.ItemGradeGlobalInfo;

namespace Larkon.Realm;

/// <summary>Neighbours who trade. They keep the trading post filled and buy there. What they sell depends on the day and their place in the list.</summary>
sealed class TradeNeighbours(World world)
{
    const int ThingsAtATime = 4;
    const int OffersPerCommander = 3;
    const long GoldOfWeek = 100;
    const long LevelsApart = 10;

    readonly ItemRules rules = new(world.Tables);

    /// <summary>The best grade that neighbours sell, from each level on.</summary>
    static readonly (long Level, long Grade)[] Best = [(60, ItemGradeGI_Legend), (30, ItemGradeGI_Rare), (10, ItemGradeGI_Named), (0, ItemGradeGI_Quality)];

    IEnumerable<Player> Traders => world.Neighbours.Where(one => one.Plays("trader"));

    /// <summary>In a new realm, fills the trading post before the first trader comes online.</summary>
    [OnEnter]
    void Fill(Player lord)
    {
        foreach (var trader in Traders.Where(one => one.CameAt == default && !world.OffersOf(one).Any()).ToList())
            BringGoods(trader);
    }

    /// <summary>Replaces the offers of a trader each day.</summary>
    [OnVisit]
    void BringGoods(Player trader)
    {
        if (!trader.Plays("trader"))
            return;
        world.OffersOf(trader).ToList().ForEach(world.TakeDown);
        var traders = Traders.ToList();
        var (place, day, level) = (traders.IndexOf(trader), (int)(world.Now - DateTime.UnixEpoch).TotalDays, LevelOf(trader));
        var grade = Best.First(one => level >= one.Level).Grade;
        var wares = world.Tables.Rows("Item")
            .Where(item => item.Number("ITEM_TRADE_AVAILABLE") == 0 && item.Number("ITEM_GRADE") is var own && own <= grade && own >= grade - 10)
            .ToLookup(item => rules.GetItemType(item.ID));
        var gear = wares.Where(kind => rules.IsView_MaxEnchant(kind.Key)).SelectMany(kind => kind)
            .Where(item => item.Number("ITEM_REQ_UP_LV") is var own && own <= level && own > level - 2 * LevelsApart).ToList();
        var gems = wares.Where(kind => rules.IsGem(kind.Key)).SelectMany(kind => kind).ToList();
        if (TradeRules.SellsOnlySupplies(world.Options.Mode))
        {
            var supplies = world.Tables.Rows("Item").Where(item => rules.GetItemType(item.ID) == ItemType.ITEMTYPE_Consume && item.Number("ITEM_TRADE_AVAILABLE") == 0);
            (gear, gems) = ([], [.. supplies]);
        }
        for (var number = 0; number < ThingsAtATime; number++)
        {
            var kinds = gear.Count > 0 && number > 0 ? gear : gems;
            var thing = world.Supply.Make(kinds[Choose(kinds.Count, number)].ID, 1).Single();
            thing[_FIN_ITEM_EID] = world.State.NextId();
            thing[_FIN_ITEM_CUR_ENCHANT] = thing[_FIN_ITEM_ENCHANT_MAXCOUNT] * ((day + place + number) % 3) / 4;
            Sell(TRADE_TYPE.TRADE_TYPE_ITEM, thing).Parcel.Things[thing[_FIN_ITEM_EID]] = thing;
        }
        if (place % OffersPerCommander != 0 || world.Options.Mode.IsCombat())
            return;
        var stars = Math.Min(8, 1 + level / 16);
        var people = world.Tables.Rows("Commander")
            .Where(one => one.Number("CMD_REQ_TAVE") == 1 && one.Number("CMD_GRADE") == stars && TradeRules.IsTradable(world.Tables, one.ID)).ToList();
        if (people.Count == 0)
            return;
        var person = world.Supply.MakeCommander(people[Choose(people.Count, 0)].ID, level);
        Sell(TRADE_TYPE.TRADE_TYPE_COMMANDER, person).Parcel.People[person[_FIN_CMD_ID]] = person;

        int Choose(int count, int number) => (day + place * 5 + number * Math.Max(1, count / ThingsAtATime)) % count;

        // The price rises with the trader's place in the list, up to one and a half times the value.
        Offer Sell(TRADE_TYPE type, Record goods) =>
            world.PutUp(trader, type, goods, world.Worth(type, goods) * (2 * traders.Count + place) / (2 * traders.Count), period: 0);
    }

    /// <summary>Each trader who is online buys the cheapest offer that is worth its price and fits his level.</summary>
    [Every(Pace.Hour, After = 20)]
    void Buy()
    {
        foreach (var trader in Traders.Where(one => one[_FIN_PC_ISONLINE] == 1).ToList())
        {
            var gold = GoldOfWeek - world.State.SpentByTraders;
            if (world.State.Offers.Values.Where(offer => offer.Price <= gold && IsWanted(offer, LevelOf(trader))).MinBy(offer => offer.Price) is not { } offer)
                continue;
            world.State.SpentByTraders += offer.Price;
            offer.Parcel.Things.Clear();
            offer.Parcel.People.Clear();
            world.Sell(offer, trader);
        }
    }

    [Every(Pace.Week)]
    void FillPurses() => world.State.SpentByTraders = 0;

    /// <summary>
    /// Whether an offer of a player with a client is worth its price and fits a trader of this level. Goods without a required level fit everybody.
    /// </summary>
    bool IsWanted(Offer offer, long level) =>
        offer.Status == TRADE_STATUS.TRADE_STATUS_SELLING && world.State.Players.GetValueOrDefault(offer.Seller) is { Habits: null }
        && offer.Price <= world.Worth(offer.Type, offer.Shown)
        && world.TraitsOf(offer).Level is var own && (own <= 1 || Math.Abs(own - level) <= LevelsApart);

    static long LevelOf(Player trader) => trader.BuildingLevel(GameConstants.MainBuildingID);
}

sealed partial class RealmState
{
    /// <summary>The gold that traders have paid to players since Monday.</summary>
    public long SpentByTraders { get; set => Set(field, value, one => field = one); }
}

sealed partial class Player
{
    /// <summary>The ids of the neighbours from whom the player has bought.</summary>
    public KeptSet<long> Traders { get; } = [];
}

sealed partial class World
{
    const int ThankTitle = 5576920;
    const int ThankTexts = 5576921;
    const int ThankWays = 4;

    /// <summary>Sends a letter from a trader to a player who has bought from him for the first time.</summary>
    void Thank(Player trader, Player buyer)
    {
        if (buyer.Traders.Add(trader.Id))
            Post(new Letter(buyer) { From = trader.Id, Type = MailType.MailTYPE_User, Title = Words(ThankTitle), Text = Words(ThankTexts + trader.Id % ThankWays) });

        string Words(long id) => Tables["String"]?.GetStringData(id, "STR_STRING_KR") ?? "";
    }
}
