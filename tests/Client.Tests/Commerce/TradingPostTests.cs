/*
 * Sends requests to the realm as players would and compares the result codes of the answers. Each
 * test starts a TestRealm, prepares the world inside Do, lets a guest enter, and asks. Change
 * alters or checks Arden, and PutUp creates an offer without a request. Time passes by moving the
 * realm's clock and then calling Settle, which deals with what has fallen due. Many tests repeat a
 * request after a refusal, so a refusal must leave gold, goods and offer as they were.
 */
using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;
using static Larkon.Shared.TRADE_RESULT;
using static Larkon.Shared.TRADE_TYPE;

namespace Larkon.Client.Tests;

/// <summary>The trading post of the realm, also with wrong or repeated requests.</summary>
public sealed class TradingPostTests
{
    const long Sword = 1501, Coat = 10501, Ruby = 65001;
    const long Price = 400;

    /// <summary>Each request is sent twice. The realm is killed in between, and has to refuse the second one.</summary>
    [Theory]
    [InlineData(TRADE_TYPE_ITEM)]
    [InlineData(TRADE_TYPE_COMMANDER)]
    public void A_sale_is_whole_whenever_the_realm_is_killed(TRADE_TYPE type)
    {
        // Not declared with using, because Twice puts a new realm into this variable after each
        // kill; the last one is disposed of by hand.
        var realm = new TestRealm();
        var (goods, gold) = (0L, 0L);
        realm.Realm.Do(world =>
        {
            var (seller, buyer) = (world.FindPlayer("Corunne")!, world.FindPlayer("Arden")!);
            buyer[_FIN_PC_GOLD] = 1_000;
            gold = buyer[_FIN_PC_GOLD] + seller[_FIN_PC_GOLD];
            goods = type == TRADE_TYPE_ITEM
                ? seller.Bag.First(one => one.Value[_FIN_ITEM_ID] == Sword).Key
                : seller.Commanders.First(one => seller.WhyNotLeave(one.Key) is null && TradeRules.IsTradable(world.Tables, one.Value[_FIN_ORIGIN_ID])).Key;
            // A buyer's castle limits the level of the commanders he may buy, so level 1 keeps
            // that rule out of this test.
            if (type == TRADE_TYPE_COMMANDER)
                seller.Commanders[goods][_FIN_LV] = 1;
        });
        // After the first request the goods lie in the offer and no longer with the seller, so the
        // repeated one doesn't find them. The code depends on the type here; for buying and
        // fetching, where the offer itself is missing, it is the same for both types.
        var notFound = type == TRADE_TYPE_ITEM ? TRADE_RESULT_NOT_FOUND_ITEM : TRADE_RESULT_NOT_FOUND_COMMANDER;
        Twice("corunne", notFound, PCCOMMAND_CG_TRADE_ADD_PAR4, (long)type, goods, Price, 1);
        var offer = 0L;
        realm.Realm.Do(world => offer = world.State.Offers.Keys.Single());
        Twice("arden", TRADE_RESULT_NOT_FOUND_ITEM, PCCOMMAND_CG_TRADE_BUY_PAR1, offer);
        Twice("corunne", TRADE_RESULT_NOT_FOUND_ITEM, PCCOMMAND_CG_TRADE_GET_PAR2, offer, 0);

        realm.Realm.Do(world =>
        {
            var (seller, buyer) = (world.FindPlayer("Corunne")!, world.FindPlayer("Arden")!);
            Assert.True(type == TRADE_TYPE_ITEM ? buyer.Bag.ContainsKey(goods) : buyer.Commanders.ContainsKey(goods));
            Assert.False(seller.Bag.ContainsKey(goods) || seller.Commanders.ContainsKey(goods));
            // The buyer has 600 left. Both lords together have lost 20 gold, the share of 5
            // percent, so money paid out twice would show in the sum.
            Assert.Equal((1_000 - Price, gold - Price * 5 / 100), (buyer[_FIN_PC_GOLD], buyer[_FIN_PC_GOLD] + seller[_FIN_PC_GOLD]));
            Assert.Empty(world.State.Offers);
        });
        realm.Dispose();

        void Twice(string who, TRADE_RESULT second, int command, params long[] numbers)
        {
            // Each round enters, asks, kills, and goes on with the realm that comes up afterwards.
            // That one is made before the old realm is disposed of, so it has to get by with what
            // was kept without an orderly end.
            foreach (var expected in (TRADE_RESULT[])[TRADE_RESULT_OK, second])
            {
                var lord = realm.Enter(who);
                lord.Ask(command, numbers);
                Assert.Equal(expected, (TRADE_RESULT)lord.Last(PCCOMMAND_GC_TRADE_COMMAND_PAR3).Numbers[2]);
                var next = realm.AfterKill();
                realm.Dispose();
                realm = next;
            }
        }
    }

    [Fact]
    public void Whoever_has_no_room_or_too_little_gold_keeps_what_he_has()
    {
        using var realm = new TestRealm();
        var offer = PutUp(realm, "Corunne", Sword, Price);
        var arden = realm.Enter("arden");
        // One gold too few, with 400 in silver checks beside it: these must not count towards the
        // price.
        Change(realm, lord => (lord[_FIN_PC_GOLD], lord[_FIN_PC_SILVERCHECK]) = (Price - 1, Price));
        Assert.Equal(TRADE_RESULT_NOT_ENOUGH_GOLD, Ask(arden, PCCOMMAND_CG_TRADE_BUY_PAR1, offer));
        // Now the gold is just enough, but there are as many slots as things in the bag. The
        // refusal must not take the money, which the last line checks.
        Change(realm, lord => (lord[_FIN_PC_GOLD], lord[_FIN_PC_MAX_ITEMSLOT]) = (Price, lord.Bag.Count));
        Assert.Equal(TRADE_RESULT_NOSPACE_SLOT, Ask(arden, PCCOMMAND_CG_TRADE_BUY_PAR1, offer));
        Assert.Equal("MSYS_ITEM_FULL", arden.Last(404).Ascii);
        Change(realm, lord => Assert.Equal(Price, lord[_FIN_PC_GOLD]));
    }

    /// <summary>
    /// The commander has level 2. A castle of level 1 is too low for him and one of level 2 will
    /// do, so equal levels are allowed. The refusal must leave the offer standing, as the same id
    /// is bought afterwards.
    /// </summary>
    [Fact]
    public void Nobody_buys_a_commander_above_his_castle()
    {
        using var realm = new TestRealm();
        var offer = 0L;
        realm.Realm.Do(world =>
        {
            var seller = world.FindPlayer("Corunne")!;
            var master = world.Supply.Commander(seller, 90, level: 2);
            offer = world.PutUp(seller, TRADE_TYPE_COMMANDER, master, Price, 1).Id;
            seller.PackCommander(world.State.Offers[offer].Parcel, master[_FIN_CMD_ID]);
        });
        var arden = realm.Enter("arden");
        Change(realm, lord =>
        {
            lord[_FIN_PC_GOLD] = Price;
            lord.Build(GameConstants.MainBuildingID, 1);
        });
        Assert.Equal(TRADE_RESULT_INVALID_COMMANDER_STATE, Ask(arden, PCCOMMAND_CG_TRADE_BUY_PAR1, offer));
        Assert.Equal("NSYS_NOEXP_MAXCASTLELV", arden.Last(404).Ascii);
        Change(realm, lord => lord.Build(GameConstants.MainBuildingID, 2));
        Assert.Equal(TRADE_RESULT_OK, Ask(arden, PCCOMMAND_CG_TRADE_BUY_PAR1, offer));
    }

    [Fact]
    public void What_nobody_buys_in_time_waits_for_its_lord_who_reads_of_it()
    {
        using var realm = new TestRealm();
        var offer = PutUp(realm, "Arden", Sword, Price);
        // Longer than the shortest period, so the offer has run out once the realm has settled. It
        // is kept for its seller, and Corunne can neither buy it nor take it back.
        realm.Clock.Now += TimeSpan.FromDays(2.5);
        realm.Settle();
        realm.Realm.Do(world => Assert.Equal("CHATLOG_Trade_Unsold_Item", world.State.LettersTo(world.FindPlayer("Arden")!.Id).Single().Text));
        var corunne = realm.Enter("corunne");
        Assert.Equal(TRADE_RESULT_NOT_FOUND_ITEM, Ask(corunne, PCCOMMAND_CG_TRADE_BUY_PAR1, offer));
        Assert.Equal(TRADE_RESULT_NOT_FOUND_ITEM, Ask(corunne, PCCOMMAND_CG_TRADE_REMOVE_PAR2, offer, 1));
        var arden = realm.Enter("arden");
        // A full bag refuses the return and must not use up the offer; with one more slot the same
        // request succeeds.
        Change(realm, lord => lord[_FIN_PC_MAX_ITEMSLOT] = lord.Bag.Count);
        Assert.Equal(TRADE_RESULT_NOSPACE_SLOT, Ask(arden, PCCOMMAND_CG_TRADE_REMOVE_PAR2, offer, 1));
        Change(realm, lord => lord[_FIN_PC_MAX_ITEMSLOT]++);
        Assert.Equal(TRADE_RESULT_OK, Ask(arden, PCCOMMAND_CG_TRADE_REMOVE_PAR2, offer, 1));
        Change(realm, lord => Assert.Equal(1, lord.CountOf(Sword)));
    }

    /// <summary>
    /// With the waiver the seller gets 396 of 400 gold, where a share of 5 percent would leave 380.
    /// The second number of the fetching request, 1, asks for the waiver to be used.
    /// </summary>
    [Fact]
    public void A_waiver_is_used_up_and_lowers_the_share()
    {
        using var realm = new TestRealm();
        var offer = PutUp(realm, "Arden", Sword, Price);
        Change(realm, lord =>
        {
            lord[_FIN_PC_GOLD] = 0;
            lord.Receive(Goods.Thing(GameConstants.CONST_TRADEDISCOUNT_ITEMID));
            lord.World.Sell(lord.World.State.Offers[offer], lord.World.FindPlayer("Corunne")!);
            Assert.Equal("CHATLOG_Trade_Sell_Item", lord.World.State.Letters.Values.Single().Text);
        });
        var arden = realm.Enter("arden");
        Assert.Equal(TRADE_RESULT_NOT_FOUND_ITEM, Ask(arden, PCCOMMAND_CG_TRADE_REMOVE_PAR2, offer, 0));
        Assert.Equal(TRADE_RESULT_OK, Ask(arden, PCCOMMAND_CG_TRADE_GET_PAR2, offer, 1));
        Change(realm, lord => Assert.Equal((396, 0), (lord[_FIN_PC_GOLD], lord.CountOf(GameConstants.CONST_TRADEDISCOUNT_ITEMID))));
    }

    [Fact]
    public void Nobody_sells_what_he_may_not()
    {
        using var realm = new TestRealm();
        var arden = realm.Enter("arden");
        var (spear, own, busy, reader, bound, foreign) = (0L, 0L, 0L, 0L, 0L, 0L);
        Change(realm, lord =>
        {
            lord[_FIN_PC_SILVER] = 1_000_000;
            spear = lord.World.Supply.Item(lord, 1101)[_FIN_ITEM_EID];
            own = lord.World.Supply.Item(lord, Sword)[_FIN_ITEM_EID];
            busy = lord[_FIN_PC_LEADER_CMDID];
            var pupil = lord.World.Supply.Commander(lord, 90, level: 3);
            (reader, pupil[_FIN_CMD_SP2]) = (pupil[_FIN_CMD_ID], 5);
            var sworn = lord.World.Supply.Commander(lord, 90, level: 3);
            (bound, sworn[_FIN_CMD_OWNER_AID]) = (sworn[_FIN_CMD_ID], lord.Id);
            foreign = lord.World.FindPlayer("Corunne")!.Bag.Keys.First();
        });
        // The numbers are type, goods, price and period. 29 is one below the least price of this
        // sword, long.MaxValue tries the other end, period 4 follows the last known one, 3, and
        // type 7 is neither item nor commander.
        foreach (var (numbers, result) in new (long[], TRADE_RESULT)[]
        {
            ([0, spear, Price, 0], TRADE_RESULT_NOT_PERMIT_ITEM), ([0, foreign, Price, 0], TRADE_RESULT_NOT_FOUND_ITEM), ([0, own, 29, 0], TRADE_RESULT_INVALID_PRICE),
            ([0, own, long.MaxValue, 0], TRADE_RESULT_INVALID_PRICE), ([0, own, Price, 4], TRADE_RESULT_ABNORMAL), ([7, own, Price, 0], TRADE_RESULT_ABNORMAL),
            ([1, busy, Price, 0], TRADE_RESULT_INVALID_COMMANDER_STATE), ([1, reader, Price, 0], TRADE_RESULT_INVALID_COMMANDER_STATE),
            ([1, bound, Price, 0], TRADE_RESULT_INVALID_COMMANDER_STATE),
        })
            Assert.Equal(result, Ask(arden, PCCOMMAND_CG_TRADE_ADD_PAR4, numbers));
        var offer = PutUp(realm, "Corunne", Coat, Price);
        Assert.Equal(TRADE_RESULT_ABNORMAL, Ask(arden, PCCOMMAND_CG_REQ_TRADE_SUSPEND_PAR2, offer, 1));
        // Two coats take both places a lord has at first, so another offer is refused as FULL.
        // This comes after the cases above, which need a free place to show their own reason.
        PutUp(realm, "Arden", Coat, Price);
        Assert.Equal(TRADE_RESULT_CANT_BUY_MINE, Ask(arden, PCCOMMAND_CG_TRADE_BUY_PAR1, PutUp(realm, "Arden", Coat, Price)));
        Assert.Equal(TRADE_RESULT_FULL, Ask(arden, PCCOMMAND_CG_TRADE_ADD_PAR4, 0, own, Price, 0));
        Change(realm, lord => Assert.Equal(1_000_000, lord[_FIN_PC_SILVER]));
    }

    [Fact]
    public void More_places_are_dearer_each_time_and_there_are_eight_at_most()
    {
        using var realm = new TestRealm();
        var arden = realm.Enter("arden");
        Change(realm, lord => lord[_FIN_PC_GOLD] = 799);
        // A row holds the gold added, the places bought so far and the gold left. A step brings
        // two places and costs 100, 200, 400, then 800: with 99 gold the fourth is refused, and 99
        // + 1,600 - 800 leaves 899. At eight places another request changes nothing.
        foreach (var (more, places, left) in new[] { (0, 2, 699), (0, 4, 499), (0, 6, 99), (0, 6, 99), (1_600, 8, 899), (0, 8, 899) })
        {
            Change(realm, lord => lord[_FIN_PC_GOLD] += more);
            arden.Ask(PCCOMMAND_CG_REQ_EXPENDTRADESLOT);
            Change(realm, lord => Assert.Equal((places, left), (2 * lord[_FIN_PC_EXPAND_TRADESLOT], lord[_FIN_PC_GOLD])));
        }
    }

    [Fact]
    public void A_trader_writes_to_whoever_buys_from_him_for_the_first_time()
    {
        using var realm = new TestRealm(hasNeighbours: true);
        Change(realm, lord => lord[_FIN_PC_GOLD] = 100_000);
        var arden = realm.Enter("arden");
        List<Offer> offers = [];
        // Both offers come from one seller, so a single letter from him shows that the second
        // purchase brings no other.
        realm.Realm.Do(world => offers = [.. world.State.Offers.Values.GroupBy(offer => offer.Seller).First().Take(2)]);
        foreach (var offer in offers)
            Assert.Equal(TRADE_RESULT_OK, Ask(arden, PCCOMMAND_CG_TRADE_BUY_PAR1, offer.Id));
        realm.Realm.Do(world => Assert.Single(world.State.Letters.Values, letter => letter.From == offers[0].Seller));
    }

    /// <summary>
    /// The number after the offer is 1 to stop the sale and 0 to let it go on. While it is stopped,
    /// even the master can't buy, and the seller can't take the offer back.
    /// </summary>
    [Fact]
    public void A_game_master_stops_a_sale_and_lets_it_go_on()
    {
        using var realm = new TestRealm();
        realm.Realm.Do(world => GameMasters.Appoint(world, "arden"));
        Change(realm, lord => lord[_FIN_PC_GOLD] = Price);
        var offer = PutUp(realm, "Corunne", Sword, Price);
        var master = realm.Enter("arden");
        Assert.Equal(TRADE_RESULT_OK, Ask(master, PCCOMMAND_CG_REQ_TRADE_SUSPEND_PAR2, offer, 1));
        Assert.Equal(TRADE_RESULT_NOT_FOUND_ITEM, Ask(master, PCCOMMAND_CG_TRADE_BUY_PAR1, offer));
        Assert.Equal(TRADE_RESULT_ABNORMAL, Ask(realm.Enter("corunne"), PCCOMMAND_CG_TRADE_REMOVE_PAR2, offer, 0));
        Assert.Equal(TRADE_RESULT_OK, Ask(master, PCCOMMAND_CG_REQ_TRADE_SUSPEND_PAR2, offer, 0));
        Assert.Equal(TRADE_RESULT_OK, Ask(master, PCCOMMAND_CG_TRADE_BUY_PAR1, offer));
    }

    [Fact]
    public void A_search_finds_what_fits_in_the_order_that_was_asked_for()
    {
        using var realm = new TestRealm();
        // Prices fall from 1,200 to 100 as the numbers rise, so the order of creation is the
        // reverse of the cheapest first. Each third thing is a coat, at 1,000, 700, 400 and 100.
        // With the ruby there are 13 offers, two pages of eight.
        foreach (var number in Enumerable.Range(1, 12))
            PutUp(realm, "Corunne", number % 3 == 0 ? Coat : Sword, 100 * (13 - number), steps: number);
        PutUp(realm, "Corunne", Ruby, 20);
        var arden = realm.Enter("arden");

        Assert.Equal([20, 100, 200, 300, 400, 500, 600, 700], Find(new ItemSearch { Page = 1 }, pages: 2));
        Assert.Equal([800, 900, 1000, 1100, 1200], Find(new ItemSearch { Page = 2 }, pages: 2));
        Assert.Equal([1000, 700, 400, 100], Find(new ItemSearch { Page = 1, Type = ItemType.ITEMTYPE_Armor, Order = 2 }));
        Assert.Equal([800, 900], Find(new ItemSearch { Page = 1, Named = [Sword], MinEnchant = 4, MaxEnchant = 5 }));
        Assert.Equal([20], Find(new ItemSearch { Page = 1, MaxLevel = 49 }));
        Assert.Equal([20], Find(new ItemSearch { Page = 1, Type = ItemType.ITEMTYPE_Jewel_Red_1 }));
        // An empty list means that a name fitted nothing; leaving Named out puts no limit on
        // names.
        Assert.Empty(Find(new ItemSearch { Page = 1, Named = [] }));
        // A page far past the end and an unknown order give an empty page and not an error, and
        // the number of pages is still 2.
        Assert.Empty(Find(new ItemSearch { Page = long.MaxValue, Order = 99 }, pages: 2));

        // Clears what was heard, so that the answer checked is the new one. Offers are told from
        // other records by their second pair, and the last price in a record counts. The result is
        // evaluated late, so it has to be used before the next call.
        IEnumerable<long> Find(ItemSearch search, long pages = 1)
        {
            arden.Heard.Clear();
            arden.Binary(PCCOMMAND_CG_REQ_TRADE_ITEM_LIST_BIN, search.ToBytes());
            Assert.Equal(pages, arden.Last(PCCOMMAND_GC_ACK_TRADE_ITEM_LIST_BIN).Numbers[1]);
            return arden.Records.Where(record => record[1].Var == _FIN_TRD_TYPE).Select(record => record.Last(pair => pair.Var == _FIN_TRD_PRICE).Value);
        }
    }

    /// <summary>Neighbours offer goods of all kinds, and buy what the player offers if the price is fair.</summary>
    [Fact]
    public void Neighbours_bring_new_goods_every_day_and_buy_for_a_hundred_gold_a_week()
    {
        using var realm = new TestRealm(hasNeighbours: true);
        realm.Enter("arden");
        HashSet<long> first = [];
        realm.Realm.Do(world =>
        {
            first = [.. world.State.Offers.Keys];
            Assert.InRange(first.Count, 45, 65);
            Assert.All(world.State.Offers.Values,
                offer => Assert.InRange(offer.Price, world.Worth(offer.Type, offer.Shown), 1.5 * world.Worth(offer.Type, offer.Shown)));
        });
        // Starts at midnight on a Monday, so that the following 30 hours fall into one week with
        // one budget.
        realm.Clock.Now = realm.Clock.Now.Date.AddDays(1); // a Monday
        realm.Settle();
        // Eight rubies at 20 gold would cost 160. With 100 gold for the week the neighbours can
        // buy five, and three remain. The one for 21 is above the fair price and stays on sale.
        var fair = Enumerable.Range(0, 8).Select(_ => PutUp(realm, "Arden", Ruby, 20)).ToList();
        var dear = PutUp(realm, "Arden", Ruby, 21);
        for (var hour = 0; hour < 30; hour++)
        {
            realm.Clock.Now += TimeSpan.FromHours(1);
            realm.Settle();
        }
        realm.Realm.Do(world =>
        {
            Assert.Equal(5, fair.Count(offer => world.State.Offers[offer].Status == TRADE_STATUS.TRADE_STATUS_SOLD));
            Assert.Equal(TRADE_STATUS.TRADE_STATUS_SELLING, world.State.Offers[dear].Status);
            Assert.DoesNotContain(world.State.Offers.Keys, first.Contains);
        });
    }

    [Fact]
    public void Where_lords_only_fight_they_sell_neither_gear_nor_commanders()
    {
        using var realm = new TestRealm(hasNeighbours: true, mode: ServerMode.COMBAT);
        var corunne = realm.Enter("corunne");
        var offers = realm.Look(world => world.State.Offers.Values.ToList());
        Assert.NotEmpty(offers);
        Assert.All(offers, offer => Assert.True(offer.Parcel.People.Count == 0
            && offer.Parcel.Things.Values.All(thing => realm.Look(world => TradeRules.IsTradable(world.Tables, thing, ServerMode.COMBAT)))));
        var lord = realm.Lord("Corunne");
        // Both are free to leave their owner, so the refusals come from the mode. The commander
        // too is answered with NOT_PERMIT_ITEM.
        var sword = realm.Look(_ => lord.Bag.First(one => one.Value[_FIN_ITEM_ID] == Sword).Key);
        var commander = realm.Look(_ => lord.Commanders.First(one => lord.WhyNotLeave(one.Key) is null).Key);
        Assert.Equal(TRADE_RESULT_NOT_PERMIT_ITEM, Ask(corunne, PCCOMMAND_CG_TRADE_ADD_PAR4, (long)TRADE_TYPE_ITEM, sword, Price, 1));
        Assert.Equal(TRADE_RESULT_NOT_PERMIT_ITEM, Ask(corunne, PCCOMMAND_CG_TRADE_ADD_PAR4, (long)TRADE_TYPE_COMMANDER, commander, Price, 1));
    }

    static TRADE_RESULT Ask(Guest lord, int command, params long[] numbers)
    {
        lord.Ask(command, numbers);
        return (TRADE_RESULT)lord.Last(PCCOMMAND_GC_TRADE_COMMAND_PAR3).Numbers[2];
    }

    static void Change(TestRealm realm, Action<Player> change) => realm.Realm.Do(world => change(world.FindPlayer("Arden")!));

    /// <summary>Creates an item for a player and offers it. Returns the id of the offer.</summary>
    static long PutUp(TestRealm realm, string lord, long item, long price, long steps = 0)
    {
        var id = 0L;
        realm.Realm.Do(world =>
        {
            var seller = world.FindPlayer(lord)!;
            var thing = world.Supply.Item(seller, item);
            thing[_FIN_ITEM_CUR_ENCHANT] = steps;
            // Goes past the checks a request would meet: neither free places nor silver are
            // counted, which lets a test put up nine rubies at once.
            var offer = world.PutUp(seller, TRADE_TYPE_ITEM, thing, price, period: 0);
            seller.Pack(offer.Parcel, thing[_FIN_ITEM_EID]);
            id = offer.Id;
        });
        return id;
    }
}
