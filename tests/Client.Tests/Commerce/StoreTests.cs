/*
 * Buys in the market, the guild's store and the store for gold, and checks that refused purchases
 * leave the lord as he was. The constructor gives the lord an empty bag and a castle of level 31,
 * so amounts can be compared exactly. Purchases go either through the windows, with OpenMarket and
 * Find, or as a direct Buy request, which shows what the realm refuses by itself. Ask reads the
 * result from the realm, while game.Text and game.Sees read it from the screen. Offers that depend
 * on the day are reached by moving the realm's clock.
 */
using Larkon.Shared;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

public sealed class StoreTests : CommanderStory
{
    const string Wares = "5367_TXT_Gear";
    const long Spear = 1101;
    const long Rivets = 60034;
    const long Springs = 60037;
    const long Shards = 60019;
    const long Ruby = 65001;
    const long Medals = 53122;
    const long Welcome = 52187;
    const long Gift = 52910;
    const long GiftTaken = 331;
    /// <summary>
    /// Takes four values in this order: the item, the kind of payment, the item that is given as
    /// payment or 0, and the count.
    /// </summary>
    const int Buy = PacketCommandID.PCCOMMAND_CG_REQUEST_BUY_ITEM_PAR4;

    /// <summary>
    /// Runs before each test, because xUnit creates a new instance for each. The quests are taken
    /// off the finished ones because some offers are limited by them.
    /// </summary>
    public StoreTests() => Change(lord =>
    {
        lord.Bag.Clear();
        lord.Build(GameConstants.MainBuildingID, 31);
        foreach (var quest in (long[])[185, 186, 200, 203, GiftTaken])
            lord.FinishedQuests.Remove(quest);
        HearOut();
    });

    void OpenMarket(string tab = "5367_TAB_Silver")
    {
        game.Click("5137_BTN_HUDBOTTOM_Store");
        game.Until(() => game.Sees(Wares));
        // The market opens on the silver tab, so only another tab needs a click.
        if (tab != "5367_TAB_Silver")
            game.Click(tab);
    }

    /// <summary>Turns the pages until one contains an item. Returns its slot.</summary>
    PnxSlot Find(long item, string table = Wares)
    {
        // Limits the search, which only turns to the right from the current page. An item on an
        // earlier page is not found.
        const int mostPages = 30;
        for (var page = 0; page < mostPages; page++)
        {
            var shelves = game.Get<PnxTextureTable>(table);
            // The index is negative if this page doesn't have the item.
            if (shelves.GetIndexByKeyValue(item) is >= 0 and var place)
                return shelves.GetSlot(place)!;
            // The first four characters of a table's name are the number of its window, so
            // 5367_TXT_Gear leads to 5367_BTN_ArrowRight, and 5375_TXT_Gear to the arrow of the
            // other store.
            game.Click(table[..4] + "_BTN_ArrowRight");
        }
        throw new KeyNotFoundException($"Nobody sells {item}. The screen shows:\n{game.Screen}");
    }

    [Fact]
    public void What_was_chosen_on_another_page_is_not_for_sale()
    {
        OpenMarket();
        Assert.Equal("Market", game.Text("5367_WIN_Store"));
        game.Click(Wares, 0);
        Assert.True(game.Get("5367_BTN_Buy").Enabled);
        game.Click("5367_BTN_ArrowRight");
        Assert.False(game.Get("5367_BTN_Buy").Enabled);
    }

    /// <summary>Requests a purchase that is refused. Returns the text of the message.</summary>
    string Refusal(long item, long kind)
    {
        CSGameConnector.Instance.Request(Buy, item, kind, 0, 1);
        var told = Told();
        // Waits until the message is gone; otherwise the next refusal could read this one's text.
        game.Until(() => !game.Sees("140_LBL_Message"));
        return told;
    }

    [Fact]
    public void A_few_of_a_kind_are_bought_at_once_for_what_the_question_says()
    {
        OpenMarket();
        game.Choose("5367_DDL_TypeFilter_01", "Material");
        game.Click(Find(Rivets));
        game.Click("5367_BTN_Buy");
        game.Click("5404_BTN_Max");
        game.Click("5404_BTN_Plus");
        // Twelve for 18,000 silver are 1,500 each. The silver of the lord would pay for far more,
        // so it doesn't set this count.
        Assert.Equal(("12", "18,000"), (game.Text("5404_TXF_InputText"), game.Text("5404_LBL_MoneyConts")));
        game.Click("5404_BTN_Purchase");
        game.Until(() => Ask(lord => lord.CountOf(Rivets)) == 12);
        Assert.Equal(1_000_000 - 18_000, Ask(lord => lord[_FIN_PC_SILVER]));
        game.Until(() => game.Text("5367_LBL_RetainJusticeConts") == "982,000");
    }

    [Fact]
    public void What_a_member_has_done_for_his_guild_buys_things_there()
    {
        const long pouch = 52136;
        Change(lord => Realm.Guild.Found(lord.World, lord, "Quiet Ones", "Q").Credit(lord, 350));
        GuildWindow.Open_5540_WIN_Guild("5540_TAB_Store");
        game.Until(() => game.Text("5540_LBL_StoreScoreConts_01") == "350");
        // The pouch costs 200 merit. The first round leaves 150 of 350; the second is refused for
        // lack of merit and leaves the same 150.
        foreach (var left in (string[])["150", "150"])
        {
            game.Click(game.Get<PnxTextureTable>("5540_TXT_Items").GetSlot(game.Get<PnxTextureTable>("5540_TXT_Items").GetIndexByKeyValue(pouch))!.GetControl("5540_BTN_InExchange")!);
            game.Click("5404_BTN_Purchase");
            game.Until(() => game.Text("5540_LBL_StoreScoreConts_01") == left);
        }
        Assert.StartsWith("You need more merit", Told());
        // One pouch after two attempts shows that the refused one neither gave anything nor took
        // merit.
        Assert.Equal((1, 150), Ask(lord => (lord.CountOf(pouch), lord.Guild!.Members[lord.Id][_FIN_GMEM_CONTRI])));
    }

    [Fact]
    public void Things_are_taken_where_money_is_not()
    {
        Change(lord => lord.World.Supply.Items(lord, Shards, 45));
        OpenMarket("5367_TAB_Item");
        Assert.Equal(("Gem shards", "45"), (game.Text("5367_DDL_MoneyType"), game.Text("5367_LBL_MoneyValue")));
        // The ruby is paid for with 20 shards, so 25 of the 45 are left.
        game.DoubleClick(Find(Ruby));
        game.Wait(0.5);
        game.Press(Engine.Key.Enter);
        game.Until(() => game.Text("5367_LBL_MoneyValue") == "25");
        Assert.Equal(1, Ask(lord => lord.CountOf(Ruby)));
    }

    [Fact]
    public void Who_has_no_room_or_too_little_keeps_what_he_has()
    {
        // No slots at all make even an empty bag full, while there is silver enough. This keeps
        // the two reasons for a refusal apart.
        Change(lord => lord[_FIN_PC_MAX_ITEMSLOT] = 0);
        Assert.Equal("Your bag is full. Sell something or buy more room.", Refusal(Spear, _ITEM_REQ_SILVER));
        Assert.Equal(1_000_000, Ask(lord => lord[_FIN_PC_SILVER]));
        // One free slot rules out a full bag as the reason. Now 1,799 silver is too little for the
        // spear, and 39 trophies are too few for the springs.
        Change(lord => (lord[_FIN_PC_MAX_ITEMSLOT], lord[_FIN_PC_SILVER], lord[_FIN_PC_KEEPSAKE]) = (1, 1_799, 39));
        Assert.StartsWith("That takes more silver", Refusal(Spear, _ITEM_REQ_SILVER));
        Assert.StartsWith("You need more trophies", Refusal(Springs, _ITEM_REQ_KEEPSAKE));
        Assert.Equal((1_799, 39, 0), Ask(lord => (lord[_FIN_PC_SILVER], lord[_FIN_PC_KEEPSAKE], lord.Bag.Count)));

        // The last shards are used up, so their slot is free for the ruby.
        Change(lord => lord.World.Supply.Items(lord, Shards, 20));
        // The single slot is taken by exactly the 20 shards that the ruby costs. The payment must
        // leave the bag before the room for the ruby is checked.
        CSGameConnector.Instance.Request(Buy, Ruby, _ITEM_REQ_TYPE, Shards, 1);
        game.Until(() => Ask(lord => lord.CountOf(Ruby)) == 1);
    }

    [Theory]
    [InlineData(Spear, _ITEM_REQ_SILVER, 0, 2)] // each needs a slot of its own
    [InlineData(Rivets, _ITEM_REQ_SILVER, 0, 0)]
    [InlineData(Rivets, _ITEM_REQ_SILVER, 0, -5)]
    [InlineData(Rivets, _ITEM_REQ_SILVER, 0, 10_001)]
    [InlineData(Rivets, _ITEM_REQ_GOLD, 0, 1)] // they can't be bought for gold
    [InlineData(Rivets, _ITEM_REQ_COUNT, 0, 1)]
    [InlineData(Ruby, _ITEM_REQ_TYPE, Rivets, 1)] // the payment for another item
    [InlineData(Ruby, _ITEM_REQ_TYPE, 0, 1)]
    [InlineData(52911, _ITEM_REQ_TYPE, 0, 1)] // only for patrons
    [InlineData(60062, _ITEM_REQ_SILVER, 0, 1)] // not in any store
    public void Nobody_buys_what_no_shelf_has(long item, long kind, long payment, long count)
    {
        // The rivets make sure that the row which offers them for a ruby isn't refused for having
        // too few. They share one slot, hence the bag count of 1 below.
        Change(lord => lord.World.Supply.Items(lord, Rivets, 500));
        CSGameConnector.Instance.Request(Buy, item, kind, payment, count);
        // Nothing changes after a refusal, so there is no condition to wait for.
        game.Wait(0.2);
        Assert.Equal((1_000_000, 1_000, 500, 1), Ask(lord => (lord[_FIN_PC_SILVER], lord[_FIN_PC_GOLD], lord.CountOf(Rivets), lord.Bag.Count)));
    }

    [Fact]
    public void Stores_open_with_the_castle()
    {
        Change(lord =>
        {
            // Enough trophies are given, so only the castle of level 19 can be the reason for the
            // refusal.
            lord[_FIN_PC_KEEPSAKE] = 1_000;
            lord.Build(GameConstants.MainBuildingID, 19);
        });
        CSGameConnector.Instance.Request(Buy, Springs, _ITEM_REQ_KEEPSAKE, 0, 1);
        HearOut();
        Assert.Equal(0, Ask(lord => lord.Bag.Count));
        OpenMarket();
        Assert.Equal([true, false, false], ((string[])["5367_TAB_Contest", "5367_TAB_Fame", "5367_TAB_Keepsake"]).Select(game.Sees));
    }

    [Fact]
    public void The_fair_gives_something_away_once_a_day()
    {
        bool IsMarketMarked() => game.Get<PnxAniBox>("5137_BOX_StoreAlarm").IsPlayAni;
        OpenMarket("5367_TAB_Event");
        Assert.Equal("Free", Find(Gift).GetControl("5367_LBL_PurchasePriceConts")!.Text);
        game.DoubleClick(Find(Gift));
        game.Until(() => Ask(lord => lord.CountOf(Gift)) == 1);
        // The mark on the market button follows the realm's answer with some delay, so it is
        // waited for rather than read at once.
        game.Until(() => !IsMarketMarked());
        // Asks for the gift a second time on the same day, past the window. The count has to stay
        // at 1.
        CSGameConnector.Instance.Request(Buy, Gift, _ITEM_REQ_TYPE, 0, 1);
        game.Wait(0.2);
        Assert.Equal(1, Ask(lord => lord.CountOf(Gift)));
        Assert.False(StoreAlarms.IsStoreAlarmState);

        // A day later the gift is to be had again, which both the alarm and the mark on the button
        // must show.
        game.Realm.Clock.Now += TimeSpan.FromDays(1);
        game.Until(() => StoreAlarms.IsStoreAlarmState && IsMarketMarked());
    }

    [Fact]
    public void Fame_becomes_trophies_by_the_hundred()
    {
        Change(lord => lord[_FIN_PC_FAME] = 1_090);
        OpenMarket("5367_TAB_Keepsake");
        game.Click("5367_BTN_Exchange");
        // Nothing is chosen yet, and zero trophies can't be exchanged.
        Assert.False(game.Get("5381_BTN_Exchange").Enabled);
        game.Click("5381_BTN_Max");
        // The second click must not go beyond the maximum. A trophy costs 100 fame, so 1,090 pay
        // for ten and 90 remain.
        game.Click("5381_BTN_Max");
        Assert.Equal(("10/10", "1,000/1,090"), (game.Text("5381_LBL_KeepsakeConts"), game.Text("5381_LBL_FameConts")));
        game.Click("5381_BTN_Exchange");
        game.Until(() => Ask(lord => (lord[_FIN_PC_FAME], lord[_FIN_PC_KEEPSAKE])) == (90, 10));
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_CHANGE_FAMETOKEEPSAKE_PAR1, -1);
        // Large enough for the price to overflow: times 100, this number wraps around to -16 in
        // unchecked 64-bit arithmetic, which a plain comparison with the lord's fame would let
        // pass.
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_CHANGE_FAMETOKEEPSAKE_PAR1, long.MaxValue / 50);
        game.Wait(0.2);
        Assert.Equal((90, 10), Ask(lord => (lord[_FIN_PC_FAME], lord[_FIN_PC_KEEPSAKE])));
    }

    [Fact]
    public void Special_offers_are_had_once_and_for_gold_alone()
    {
        // The offer costs 25, so the lord is one gold short. The 500 silver checks must not make
        // up for it.
        Change(lord => (lord[_FIN_PC_GOLD], lord[_FIN_PC_SILVERCHECK]) = (24, 500));
        game.Click("5145_BTN_HUDBOTTOM_Cash");
        game.Until(() => game.Sees("5607_TXT_Items"));
        Assert.Equal("25 (1/1)", In("5607_TXT_Items", 0, "5607_BTN_InPurchase").Text);
        game.Click(In("5607_TXT_Items", 0, "5607_BTN_InPurchase"));
        Assert.StartsWith("That takes more gold", Told());

        Change(lord => lord[_FIN_PC_GOLD] = 1_000);
        game.Click(In("5607_TXT_Items", 0, "5607_BTN_InPurchase"));
        game.Until(() => Ask(lord => lord.CountOf(Welcome)) == 1);
        game.Until(() => !In("5607_TXT_Items", 0, "5607_BTN_InPurchase").Enabled);
        // Asks again for what can be had once. The next check shows one item, 25 gold less,
        // untouched checks, and the mileage and point of a single purchase.
        CSGameConnector.Instance.Request(Buy, Welcome, _ITEM_REQ_GOLD, 0, 1);
        game.Wait(0.2);
        Assert.Equal((1, 975, 500, 25, 1),
            Ask(lord => (lord.CountOf(Welcome), lord[_FIN_PC_GOLD], lord[_FIN_PC_SILVERCHECK], lord[_FIN_PC_GOLD_MILEAGE], lord[_FIN_PC_CASHPOINT])));

        game.Click("5607_BTN_End");
        Assert.False(game.Get("5375_BTN_ArrowLeft").Enabled || game.Get("5375_BTN_Buy").Enabled);
        game.Click("5375_TAB_03");
        game.Click(Find(Medals, "5375_TXT_Gear"));
        game.Click("5375_BTN_Buy");
        game.Click("5404_BTN_Purchase");
        game.Until(() => Ask(lord => lord.CountOf(Medals)) == 1);
        // The medals cost 50, and 975 gold were left after the special offer.
        Assert.Equal(925, Ask(lord => lord[_FIN_PC_GOLD]));
    }

    [Fact]
    public void The_store_has_what_a_lord_can_use_and_offers_him_one_thing_a_day()
    {
        var corunne = game.Realm.Enter("corunne");
        corunne.Ask(PacketCommandID.PCCOMMAND_CG_REQUEST_CASHITEM_PAR0);
        // The answer is a row of entries of eight bytes. The first four of each hold the item's
        // id; the rest isn't needed here.
        var offers = corunne.Last(PacketCommandID.PCCOMMAND_GC_ACK_CASHITEM_BIN).Body.Chunk(8).Select(offer => (long)BitConverter.ToInt32(offer)).ToList();
        Assert.Equal(30, offers.Max(item => CSVDataParser.Instance.GetCSVIntData("Item", "ITEM_REQ_UP_LV", item)));

        // Hours since the last visit and the number of offers expected. One comes at the first
        // visit, none an hour later, and one again after another 24 hours.
        foreach (var (hours, expected) in new[] { (0, 1), (1, 0), (24, 1) })
        {
            corunne.Socket.Close();
            // Lets the realm notice the closed connection before the clock jumps, so the hours
            // pass while the lord is away.
            game.Realm.Settle();
            game.Realm.Clock.Now += TimeSpan.FromHours(hours);
            corunne = game.Realm.Enter("corunne");
            // The offer doesn't come on entering but after some minutes, so the clock moves on
            // before the messages are counted. The new connection starts its own list.
            game.Realm.Clock.Now += TimeSpan.FromMinutes(11);
            game.Realm.Settle();
            Assert.Equal(expected, corunne.Heard.Count(heard => heard.Command == PacketCommandID.PCCOMMAND_GC_CASHITEM_RANDOMEVENTITEM_PAR2));
        }
    }

    [Fact]
    public void Only_coaches_that_are_in_town_can_be_hired()
    {
        var corunne = game.Realm.Enter("corunne");
        corunne.Ask(PacketCommandID.PCCOMMAND_CG_REQUEST_CASHITEM_PAR0);
        var offers = corunne.Last(PacketCommandID.PCCOMMAND_GC_ACK_CASHITEM_BIN).Body.Chunk(8).Select(offer => (long)BitConverter.ToInt32(offer)).ToList();
        // One coach who isn't among the offers and one who is. Both fit the lord in other
        // respects, so only being in town can explain the difference.
        var (away, here) = (CoachAmong(item => !offers.Contains(item)), CoachAmong(offers.Contains));
        foreach (var (coach, bought) in new[] { (away, 0), (here, 1) })
        {
            var before = Owned(coach);
            corunne.Ask(Buy, coach, _ITEM_REQ_GOLD, 0, 1);
            Assert.Equal(before + bought, Owned(coach));
        }

        long Owned(long coach)
        {
            var count = 0L;
            game.Realm.Realm.Do(world => count = world.FindPlayer("Corunne")!.CountOf(coach));
            return count;
        }
        // Only coaches sold for less than 1,000 gold and open to level 30 are considered, so
        // neither price nor level causes the refusal. First throws if none fits.
        static long CoachAmong(Predicate<long> fits) => CSVDataParser.Instance.Tables.Rows("Item")
            .First(row => row.Number("ITEM_GOLDSHOP_TYPE") == 1 && row.Number("ITEM_STORE_ACTIVE") == 1 && row.Number("ITEM_REQ_GOLD") is > 0 and < 1000
                && row.Number("ITEM_REQ_UP_LV") <= 30 && fits(row.ID)).ID;
    }

    [Fact]
    public void On_fair_days_gold_goes_further()
    {
        game.Click("5145_BTN_HUDBOTTOM_Cash");
        game.Until(() => game.Sees("5607_BTN_End"));
        game.Click("5607_BTN_End");
        game.Click("5375_TAB_03");
        // Leaves the question about the purchase open on purpose: its price has to change when the
        // sale begins.
        game.DoubleClick(Find(Medals, "5375_TXT_Gear"));
        Assert.Equal("50", game.Text("5404_LBL_MoneyConts"));
        game.Realm.Clock.Now = new DateTimeOffset(2031, 5, 10, 0, 0, 1, TimeSpan.Zero);
        game.Until(() => GlobalInfo.Instance.GetCount(_FIN_GOLD_SHOP_SALE) == 10);
        game.Step();
        // Ten percent off 50 gold makes 45, shown in a window that was opened before the sale. The
        // purchase below then takes the same 45 from 1,000.
        Assert.Equal("45", game.Text("5404_LBL_MoneyConts"));
        CSGameConnector.Instance.Request(Buy, Medals, _ITEM_REQ_GOLD, 0, 1);
        game.Until(() => Ask(lord => lord[_FIN_PC_GOLD]) == 955);
        game.Press(Engine.Key.Escape);
        game.Wait(0.5);
        Assert.True(game.Sees("5375_LBL_StoreSale"));
        game.Click("5375_TAB_06");
        Assert.False(game.Sees("5375_LBL_StoreSale"));
    }

    [Fact]
    public void The_offer_of_the_day_waits_for_a_moment_between_two_maps()
    {
        game.Realm.Clock.Now += TimeSpan.FromMinutes(11);
        game.Wait(1);
        // The offer has arrived by now but must not interrupt the player; it opens only after he
        // has changed maps.
        Assert.False(game.Sees("5608_BTN_Purchase"));
        GoOutAndHome();
        game.Until(() => game.Sees("5608_BTN_Purchase"));
        // Several presses, because Escape may have to close more than one window before the offer
        // is gone.
        foreach (var _ in (int[])[1, 2, 3])
        {
            game.Press(Engine.Key.Escape);
            game.Wait(0.5);
        }
        Assert.False(game.Sees("5608_BTN_Purchase"));
        // Another change of maps must not bring back an offer that was already shown.
        GoOutAndHome();
        Assert.False(game.Sees("5608_BTN_Purchase"));
    }

    [Fact]
    public void The_offer_of_the_day_does_not_cover_the_message_that_it_was_bought()
    {
        game.Realm.Clock.Now += TimeSpan.FromMinutes(11);
        game.Wait(1);
        GoOutAndHome();
        game.Until(() => game.Sees("5608_BTN_Purchase"));
        game.Click("5608_BTN_Purchase");
        game.Click("160_BTN_Select");
        game.Until(() => game.Sees("Kelvo_LBL_Text"));
        game.Wait(0.5);
        // An empty intersection of the two visible areas means that they don't overlap at any
        // point.
        Assert.True(game.Get("Kelvo_LBL_Text").CurViewPosition.Intersect(game.Get("5608_WIN_StoreEvent").CurViewPosition).IsEmpty);
    }

    /// <summary>
    /// Changes the map twice, out to the war and back to the castle. The pauses let each change
    /// finish before the next click.
    /// </summary>
    void GoOutAndHome()
    {
        game.Click("5133_BTN_GoToWar");
        game.Wait(1);
        game.Click("5133_BTN_Castle");
        game.Wait(1);
    }
}
