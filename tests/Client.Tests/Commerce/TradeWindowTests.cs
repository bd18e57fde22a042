/*
 * Plays the trading post window with clicks, keys and messages against a realm inside the test.
 * Change prepares the lord's state in the realm and Ask reads it, while game.Until waits for the
 * window to catch up. Other traders act directly in the world, as Corunne does in PutUp, or over a
 * second connection. The lord starts with 1,000 gold, on which the expected sums rest: a purchase
 * for 900 leaves 100.
 */
using Larkon.Engine;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;
using static Larkon.Shared.TRADE_TYPE;

namespace Larkon.Client.Tests;

/// <summary>The trading post, for a player who uses it for the first time: selling, buying, and fetching the money.</summary>
public sealed class TradeWindowTests : CommanderStory
{
    const long Sword = 1501, Coat = 10501;
    const string Offers = "5576_TXT_ItemList";

    void OpenTradingPost()
    {
        game.Click("5114_BTN_HUDBOTTOM_Trade");
        game.Until(() => game.Sees("5576_TAB_Goods"));
    }

    /// <summary>Lets Corunne offer items, each for 100 gold more than the one before. Returns the ids of the offers.</summary>
    long[] PutUp(long item, int count = 1) => Ask(lord => Enumerable.Range(1, count).Select(number =>
    {
        var seller = lord.World.FindPlayer("Corunne")!;
        var thing = lord.World.Supply.Item(seller, item);
        // The offer comes first because its parcel has to exist before the thing can be packed
        // into it. Three items would cost 100, 200 and 300 gold, so the price tells the offers
        // apart.
        var offer = lord.World.PutUp(seller, TRADE_TYPE_ITEM, thing, 100 * number, 0);
        seller.Pack(offer.Parcel, thing[_FIN_ITEM_EID]);
        return offer.Id;
    }).ToArray());

    /// <summary>
    /// Follows one sword from the offer to the money. The final 1,190 gold are the 1,000 at the
    /// start plus the price of 200, less a share of 5 percent, which is 10.
    /// </summary>
    [Fact]
    public void Something_is_offered_sold_and_paid()
    {
        Change(lord => lord.World.Supply.Item(lord, Sword));
        OpenTradingPost();
        game.Click("5576_TAB_Goods");
        game.Until(() => game.Sees("5576_BTN_Registration"));
        game.Click("5576_BTN_Registration");
        game.Click(game.Get("5577_TXT_ItemKind", 0));
        game.Click("5577_BTN_Select");
        Assert.Equal(("30)", "10,000"), (game.Text("5577_LBL_PriceDescConts"), game.Text("5577_LBL_CommissionSilver")));
        game.Click("5577_TXF_Price");
        // One below the least price of 30, so the offer can't be registered. The two backspaces
        // then remove both digits, or the 200 would be added to them.
        game.Type("29");
        Assert.False(game.Get("5577_BTN_Registration").Enabled);
        game.Press(Key.Backspace);
        game.Press(Key.Backspace);
        game.Type("200");
        game.Choose("5577_DDL_PeriodList", "6 d");
        game.Click("5577_BTN_Registration");
        Assert.Equal("Offer Ember of the Ford for 200 gold?", game.Text("160_LBL_Message"));
        Yes();
        game.Until(() => game.Text("5577_LBL_SlotCount").EndsWith("1/2", StringComparison.Ordinal));
        Assert.False(game.Get("5577_BTN_Select").Enabled);
        Assert.Equal(980_000, Ask(lord => lord[_FIN_PC_SILVER]));
        game.Wait(0.5);
        game.Click("5577_BTN_End");
        Assert.Contains("Ember of the Ford", game.Texts("5576_TXT_GoodsList", 0));

        // Corunne buys over a connection of her own, so the open window has to learn of the sale
        // from the realm.
        var corunne = game.Realm.Enter("corunne");
        corunne.Ask(PCCOMMAND_CG_TRADE_BUY_PAR1, Ask(lord => lord.World.State.Offers.Keys.Single()));
        game.Until(() => game.Sees("5576_BTN_GoodsComplete"));
        game.Wait(3);
        game.Click("5576_BTN_GoodsComplete");
        game.Until(() => game.Texts("5576_LST_GoodsRegistrationList", 0).Contains("Items: 0/2"));
        Assert.Equal(1_190, Ask(lord => lord[_FIN_PC_GOLD]));
    }

    [Fact]
    public void An_offer_that_ends_while_its_seller_looks_at_it_can_be_taken_back()
    {
        Change(lord =>
        {
            var sword = lord.World.Supply.Item(lord, Sword);
            lord.Pack(lord.World.PutUp(lord, TRADE_TYPE_ITEM, sword, 100, 0).Parcel, sword[_FIN_ITEM_EID]);
        });
        OpenTradingPost();
        game.Click("5576_TAB_Goods");
        game.Until(() => game.Sees("5576_BTN_GoodsCancel"));
        // Three days outlast the shortest period. The window stays open, so the button for an
        // expired offer has to replace the one for cancelling without reopening; the ping makes
        // the client talk to the realm after the jump.
        game.Realm.Clock.Now += TimeSpan.FromDays(3);
        CSGameConnector.Instance.Request(PCCOMMAND_CG_PING_GAME_SERVER);
        game.Until(() => game.Sees("5576_BTN_GoodsPeriod"), seconds: 61);
        Assert.False(game.Sees("5576_BTN_GoodsCancel"));
        game.Click("5576_BTN_GoodsPeriod");
        Yes();
        game.Until(() => Ask(lord => lord.CountOf(Sword)) == 1);
    }

    /// <summary>
    /// The handbook has a day to go, so the commander isn't picked at once. The commission stays 0
    /// until the question is confirmed; then the charge appears and the realm clears the skill.
    /// </summary>
    [Fact]
    public void Who_reads_a_handbook_is_offered_without_it()
    {
        const long tarkhai = 167, skill = 5;
        var reader = Join(tarkhai);
        Change(lord => (lord.Commanders[reader][_FIN_CMD_SP2], lord.Commanders[reader][_FIN_CMD_SP2_EXPIRETIME]) = (skill, ServerTime.FromDate(lord.World.Now.AddDays(1))));
        OpenTradingPost();
        game.Click("5576_TAB_Goods");
        game.Until(() => game.Sees("5576_BTN_Registration"));
        game.Click("5576_BTN_Registration");
        game.Click("5577_TAB_Cmd");
        game.Click("5577_TXT_CmdKind", 0, PointerButton.Right);
        Assert.Equal("0", game.Text("5577_LBL_CommissionSilver"));
        game.Click("161_BTN_Select");
        game.Until(() => game.Text("5577_LBL_CommissionSilver") == "10,000");
        game.Until(() => Ask(lord => lord.Commanders[reader][_FIN_CMD_SP2]) == 0);
    }

    [Fact]
    public void A_heap_that_has_grown_is_not_sold_for_the_price_of_the_smaller_one()
    {
        const long rivets = 60034;
        Put(rivets, 20);
        OpenTradingPost();
        game.Click("5576_TAB_Goods");
        game.Until(() => game.Sees("5576_BTN_Registration"));
        game.Click("5576_BTN_Registration");
        // KeyValue holds the bag key and not the kind of item, so the slot is found through the
        // realm's bag. A right click picks the heap without the select button.
        game.Click("5577_TXT_ItemKind", game.Get<PnxSlotList>("5577_TXT_ItemKind").IndexOf(one => Ask(lord => lord.Bag[one.KeyValue][_FIN_ITEM_ID]) == rivets),
            PointerButton.Right);
        game.Type("90");
        game.Click("5577_BTN_Registration");
        Assert.Equal("Offer 20 Rivets for 90 gold?", game.Text("160_LBL_Message"));
        // The heap grows from 20 to 50 while the question about 20 is open. Saying yes must then
        // offer nothing and ask again with the new number, or 30 rivets would go for no extra
        // gold.
        Put(rivets, 30);
        game.Wait(0.5);
        Yes();
        game.Wait(1);
        Assert.Equal("Offer 50 Rivets for 90 gold?", game.Text("160_LBL_Message"));
        Assert.Empty(Ask(lord => lord.World.OffersOf(lord).ToList()));
    }

    [Fact]
    public void A_commander_on_sale_can_come_home_when_new_rules_let_nobody_sell_any()
    {
        const long vannoke = 101;
        // The commander goes on sale before the mode changes, because in COMBAT the realm refuses
        // a new offer of a commander.
        Change(lord =>
        {
            var one = lord.World.Supply.Commander(lord, vannoke, 5);
            lord.PackCommander(lord.World.PutUp(lord, TRADE_TYPE_COMMANDER, one, 100, 0).Parcel, one[_FIN_CMD_ID]);
        });
        GlobalConfig.Instance.ServerMode = ServerMode.COMBAT;
        OpenTradingPost();
        game.Click("5576_TAB_Goods");
        game.Until(() => game.Sees("5576_BTN_Registration"));
        game.Until(() => game.Texts("5576_LST_GoodsRegistrationList", 1).Contains("Commanders: 1/2"));
        game.Click(game.Get("5576_LST_GoodsRegistrationList", 1));
        game.Until(() => game.Sees("5576_BTN_GoodsCancel"));
        game.Click("5576_BTN_GoodsCancel");
        Yes();
        game.Until(() => Ask(lord => lord.Commanders.Values.Any(one => one[_FIN_ORIGIN_ID] == vannoke)));
    }

    [Fact]
    public void A_commander_is_found_by_name_and_comes_from_another_country()
    {
        const long purro = 30, vannoke = 101;
        Change(lord =>
        {
            var seller = lord.World.FindPlayer("Corunne")!;
            // The prices follow from the levels: Purro costs 105 and Vannoke 199. Vannoke is there
            // to be refused, and comes first once the dearest is on top. Buying Purro later leaves
            // 1,000 - 105 = 895 gold.
            foreach (var (row, level) in ((long, long)[])[(purro, 5), (vannoke, 99)])
            {
                var one = lord.World.Supply.Commander(seller, row, level);
                seller.PackCommander(lord.World.PutUp(seller, TRADE_TYPE_COMMANDER, one, 100 + level, 0).Parcel, one[_FIN_CMD_ID]);
            }
            lord[_FIN_PC_COUNTRY] = GameConstants.CONST_COUNTRY_O;
        });
        OpenTradingPost();
        game.Click("5576_TAB_BuyCmd");
        game.Until(() => game.Sees("5576_TXT_CmdList"));
        game.Click(Buy(1));
        Yes();
        Assert.StartsWith("No commander may have a higher level than you", Told(), StringComparison.Ordinal); // only the server decides that
        game.Click("5576_TGL_CmdSortPrice");
        game.Until(() => game.Texts("5576_TXT_CmdList", 0)[0] == "Vannoke");
        game.Click("5576_TXF_CmdSearchName");
        game.Type("purr");
        game.Press(Key.Enter);
        game.Until(() => game.Texts("5576_TXT_CmdList", 0)[0] == "Purro");
        game.Wait(3);
        game.Click(Buy(0));
        Assert.StartsWith("Purro is from another country", game.Text("161_LBL_Message"), StringComparison.Ordinal);
        game.Click("161_BTN_Select");
        game.Until(() => game.Sees("5576_LBL_NoCmd"));
        Assert.Equal((895, true), (Ask(lord => lord[_FIN_PC_GOLD]), Ask(lord => lord.Commanders.Values.Any(one => one[_FIN_ORIGIN_ID] == purro))));

        // Looks the button up anew at each call, because sorting and searching change which
        // commander stands at a place.
        PnxControl Buy(int place) => game.Get("5576_TXT_CmdList", place).GetControl("5576_BTN_CmdBuy")!;
    }

    [Fact]
    public void A_lord_looks_for_something_turns_pages_and_buys()
    {
        // Nine swords and a coat make ten offers, two pages of eight. The swords alone still fill
        // two pages, so the search has to bring the mark back from page 2 to 1.
        PutUp(Sword, 9);
        PutUp(Coat);
        OpenTradingPost();
        Assert.Equal("1 / 2", game.Text("5576_LBL_ItemMark"));
        Assert.Equal(TradeManager.Instance.GetTradeTypeList(TRADE_TYPE.TRADE_TYPE_ITEM), TradeManager.Instance.GetTradeList());
        game.Click("5576_BTN_ItemArrowRight");
        game.Until(() => game.Text("5576_LBL_ItemMark") == "2 / 2");
        game.Click("5576_TXF_ItemSearchName");
        game.Type("ember");
        game.Press(Key.Enter);
        game.Until(() => game.Text("5576_LBL_ItemMark") == "1 / 2");
        game.Click("5576_TGL_ItemSortPrice");
        game.Until(() => game.Texts(Offers, 0).Contains("900"));
        game.Wait(3);

        game.Click(game.Get("5576_BTN_ItemBuy"));
        Assert.Equal("Buy Ember of the Ford for 900 gold?", game.Text("160_LBL_Message"));
        // Slower answers leave time to see the list between purchase and refresh. The check inside
        // Until runs at each look, so a moment without offers fails the test.
        game.Delay = 0.4;
        Yes();
        game.Until(() =>
        {
            Assert.False(game.Sees("5576_LBL_NoItem")); // the old page stays until the new one is there
            return game.Texts(Offers, 0).Contains("800");
        });
        Assert.Equal((100, 1), Ask(lord => (lord[_FIN_PC_GOLD], lord.CountOf(Sword))));

        game.Wait(3);
        Assert.Equal((true, false), (TradeManager.Instance.RequestTraadeBuy(0), TradeManager.Instance.RequestTraadeBuy(0))); // only one purchase at a time

        var buy = game.Get("5576_BTN_ItemBuy");
        // Enabled although the sword costs 800 and 100 gold are left, so lack of gold doesn't
        // disable the button. A missing price in the client's copy of the offer does, at the next
        // update.
        Assert.True(buy.Enabled);
        TradeManager.Instance.FindTrade(buy.VarKeyValue)!.PopData(_FIN_TRD_PRICE, out _);
        Change(lord => lord[_FIN_PC_SILVER]++); // updates the window
        game.Until(() => !buy.Enabled);
    }

    [Fact]
    public void Who_asks_too_often_stays_where_he_is()
    {
        // 60 offers at eight a page make 8 pages. Four quick turns pass and the fifth is refused,
        // which must leave the mark at 5; after 3.1 seconds the same click works.
        PutUp(Sword, 60);
        OpenTradingPost();
        for (var page = 2; page < 6; page++)
        {
            game.Click("5576_BTN_ItemArrowRight");
            game.Until(() => game.Text("5576_LBL_ItemMark") == $"{page} / 8");
        }
        game.Click("5576_BTN_ItemArrowRight");
        Assert.StartsWith("Not so fast.", game.Text("140_LBL_Message"), StringComparison.Ordinal);
        game.Click("140_BTN_Confirm");
        Assert.Equal("5 / 8", game.Text("5576_LBL_ItemMark"));
        game.Wait(3.1);
        game.Click("5576_BTN_ItemArrowRight");
        game.Until(() => game.Text("5576_LBL_ItemMark") == "6 / 8");
        // Eight offers remain, just one page, so asking for page 7 has to end on page 1. ToList
        // copies the offers first, because TakeDown changes the collection being walked.
        Change(lord => lord.World.State.Offers.Values.Skip(8).ToList().ForEach(lord.World.TakeDown)); // other players have bought the rest
        game.Click("5576_BTN_ItemArrowRight");
        game.Until(() => game.Text("5576_LBL_ItemMark") == "1 / 1");
    }
}
