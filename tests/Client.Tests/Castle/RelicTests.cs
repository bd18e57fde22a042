/*
 * Follows relics from single pieces to the reward: buying a missing piece, exchanging a whole set,
 * being guided to it, and travelling to where one was seen. The tests prepare the lord in the
 * realm with Change, act through windows or requests, and read the result back with Ask, all
 * inherited from CommanderStory. A piece's key is the relic's number plus 1 to 6, so relic 10
 * consists of the pieces 11 to 16.
 */
using Larkon.Realm;
using Larkon.Shared;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

public sealed class RelicTests : CommanderStory
{
    [Fact]
    public void A_relic_can_be_bought_each_day_and_six_that_fit_become_a_reward()
    {
        Change(lord =>
        {
            lord.Build(GameConstants.MainBuildingID, 23);
            lord[_FIN_PC_COUNTRY] = 2;
            lord[_FIN_PC_FOOD] = 1_000;
            // Five of the six pieces are there, so 26 is the one that is missing and the one that
            // the purchase must bring.
            for (var piece = 21; piece <= 25; piece++)
                lord.Halidoms[piece] = new() { [_FIN_HALIDOM_COUNT] = 1 };
        });
        Assert.Equal(0, Ask(lord => lord[_FIN_PC_DROPED_HALIID]));
        // Nothing is on offer at first. The offer comes with a new day, so the realm's clock is
        // moved instead of waiting.
        game.Realm.Clock.Now += TimeSpan.FromDays(1);
        game.Until(() => Ask(lord => lord[_FIN_PC_DROPED_HALIID]) > 0);
        MsgSystem.OnMsg("NSYS_HALIDOM_BUY", RelicRules.Price);
        game.Step();
        Yes();
        game.Until(() => Ask(lord => lord.Halidoms.ContainsKey(26)));
        // The price of 200 has gone from the 1,000 food, and the offer is back to 0, so the same
        // piece can't be bought twice.
        Assert.Equal((800L, 0L), Ask(lord => (lord[_FIN_PC_FOOD], lord[_FIN_PC_DROPED_HALIID])));

        Change(lord =>
        {
            lord.Halidoms.Clear();
            // Piece 11 is there twice. The exchange takes one of each, so of seven pieces one is
            // left, which the list later shows as 1/6.
            for (var piece = 11; piece <= 16; piece++)
                lord.Halidoms[piece] = new() { [_FIN_HALIDOM_COUNT] = piece == 11 ? 2 : 1 };
        });
        // Without any slots the bag counts as full whatever is in it, and the realm must refuse
        // the exchange and keep the pieces for the second try.
        Change(lord => lord[_FIN_PC_MAX_ITEMSLOT] = 0);
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_HALIITEM_MIX_PAR1, 10);
        Assert.StartsWith("Your bag is full", Told());
        Change(lord => lord[_FIN_PC_MAX_ITEMSLOT] = 100);
        RelicWindow.Open5421_WIN_Halidom();
        game.Step();
        // The list counts different pieces, so the second piece 11 doesn't make it seven.
        Assert.Equal("6/6", game.Texts("5421_TXT_HalidomList", 0)[1]);
        game.PointAt(game.Get("5421_TXT_HalidomList", 1));
        Assert.Equal("Crate of plates", game.Text("5380_LBL_ReturnItem"));
        game.Click("5421_BTN_Gain");
        game.Until(() => game.Sees("161_BTN_Select"));
        game.Wait(0.5);
        game.Click("161_BTN_Select");
        game.Until(() => Ask(lord => lord.Halidoms.Count) == 1);
        game.Until(() => game.Get("5421_BOX_SwapBox_1").Image != null);
        game.Click("5421_TXT_HalidomList", 1);
        Assert.Null(game.Get("5421_BOX_SwapBox_1").Image);
        game.Click("5421_BTN_End");
        // The reward is drawn by chance, so the counts of all possible items are added up: exactly
        // one of them must be in the bag.
        Assert.Equal(1, Ask(lord => RelicRules.Rewards(lord.World.Tables, 10).Sum(reward => lord.CountOf(reward.Item))));
        RelicWindow.Open5421_WIN_Halidom();
        game.Until(() => game.Texts("5421_TXT_HalidomList", 0)[1] == "1/6");
        Assert.False(game.Get("5421_BTN_Gain").Enabled);
    }

    /// <summary>The relic can only be exchanged if the bag has room for the result.</summary>
    [Theory]
    [InlineData(false, "5129_BTN_Unsettled3")]
    [InlineData(true, "5118_BTN_HUDBOTTOM_Reinforce")]
    public void A_young_lord_is_led_to_a_whole_relic_and_not_away_from_it(bool isBagFull, string next)
    {
        const long fanForLater = 5106;
        Change(lord =>
        {
            lord.Build(GameConstants.MainBuildingID, 23);
            lord[_FIN_PC_COUNTRY] = 2;
            lord[_FIN_PC_TROOPS] = Stores.Troops(lord.World.Tables, lord);
            lord.Bag.Clear();
            // The bag is filled only in the second case and stays empty in the first. Each item
            // received must take a slot of its own, or the loop wouldn't end.
            while (isBagFull && lord.Bag.Count < lord[_FIN_PC_MAX_ITEMSLOT])
                lord.Receive(Goods.Thing(fanForLater));
            new Founding(lord.World).Line(lord);
            for (var piece = 11; piece <= 16; piece++)
                lord.Halidoms[piece] = new() { [_FIN_HALIDOM_COUNT] = 1 };
        });
        HearOut();
        BuildingWindow.Open_5129_WIN_Building(GameConstants.MainBuildingID);
        // While the guide points at nothing, the name is null and the wait goes on.
        game.Until(() => GUIManager.Instance.PointedControl?.Name == next);
    }

    [Fact]
    public void Whoever_hears_where_a_relic_was_seen_can_go_there()
    {
        const long province = 3;
        // Province 0 stands for a search without a result, which gives only a message. A real
        // province brings the question whether to go there.
        Change(lord => lord.Command(PacketCommandID.PCCOMMAND_GC_ACK_SEARCH_HALIITEM_PAR3, 0, 0));
        Assert.StartsWith("No relic today", Told());
        Change(lord => lord.Command(PacketCommandID.PCCOMMAND_GC_ACK_SEARCH_HALIITEM_PAR3, province, 0));
        game.Until(() => game.Sees("160_BTN_Select"));
        game.Wait(0.5);
        Yes();
        game.Until(() => CSPlayer.Instance.CurBGMapState == BGMapState.BGMapS_City && CSCurLocalMapInfo.Instance.LastRequestProID == province);
    }

    [Fact]
    public void Rewards_come_as_often_as_their_table_says()
    {
        // Chances are percentages, so 10,000 draws should bring Chance * 100 of an item. With a
        // chance of 20 that is 2,000, and 1,750 to 2,250 are accepted.
        var rewards = Ask(lord => RelicRules.Rewards(lord.World.Tables, 10));
        // The fixed seed gives the same draws in each run, so the test can't fail by bad luck.
        var chance = new Random(1);
        var drawn = Enumerable.Range(0, 10_000).Select(_ => chance.Draw(rewards)).CountBy(item => item).ToDictionary();
        // A reward that was never drawn has no entry, and the lookup itself then fails the test.
        Assert.All(rewards, reward => Assert.InRange(drawn[reward.Item], reward.Chance * 100 - 250, reward.Chance * 100 + 250));
    }
}
