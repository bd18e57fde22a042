/*
 * Drives the gem window against a realm: cutting, swapping, raising to a peerless gem, taking
 * apart and taking off. xUnit builds the class anew for each case, so the constructor empties the
 * bag and opens the window every time. A test then lays out items with Put and Change, clicks as a
 * player would, waits with game.Until, and reads the outcome from the realm through Ask and Count.
 * Some requests go straight to CSGameConnector, past the window, to see how the realm itself
 * answers.
 */
using Larkon.Shared;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

public sealed class GemTests : CommanderStory
{
    const string Gems = "5362_TXT_KindOfGem";
    const long RoughRuby = 65001;
    const long PureRuby = 65005;
    const long Heartfire = 65011;
    const long Shards = 60019;
    const long BrightShards = 60200;

    public GemTests()
    {
        Change(lord => lord.Bag.Clear());
        GemWindow.Instance.Open_5362_WIN_StrengthenGem();
        game.Step();
    }

    long Count(long item) => Ask(lord => lord.CountOf(item));

    void Turn(string tab)
    {
        game.Click("5362_TAB_" + tab);
        game.Step();
    }

    /// <summary>
    /// The better gem is not always the next number: 65001 becomes 65002, but 65005 becomes 65011.
    /// </summary>
    [Theory]
    [InlineData(RoughRuby, 65002)]
    [InlineData(65006, 65007)]
    [InlineData(PureRuby, Heartfire)]
    public void A_cut_makes_a_gem_better(long gem, long better)
    {
        Put(gem);
        Put(Shards, 320);
        Change(lord => lord[_FIN_PC_SILVER] = 2_500_000);
        game.Click(Gems, 0);
        game.Click("5362_BTN_Manufacture");
        // The realm's bag and the window's result are waited for separately, because one can
        // change before the other.
        game.Until(() => Count(better) == 1);
        game.Until(() => game.Sees("5362_LBL_ResultSuccessful"));
        Assert.Equal(0, Count(gem));
        // The price in shards comes from the item table, so the test still holds when the table is
        // balanced anew.
        Assert.Equal(320 - Ask(lord => lord.World.Cell("Item", "ITEM_CRV_COUNT", gem)), Count(Shards));
        Assert.False(game.Get<PnxButton>("5362_BTN_Manufacture").Enabled);
    }

    [Fact]
    public void The_gem_that_was_just_cut_can_be_clicked_for_the_next_cut()
    {
        Put(RoughRuby);
        Put(Shards, 1_000);
        Change(lord => lord[_FIN_PC_SILVER] = 100_000_000);
        // Four cuts lead from 65001 to 65005. The bag holds one gem at a time, so row 0 is the one
        // that was just made.
        for (var gem = RoughRuby; gem < PureRuby; gem++)
        {
            game.Click(Gems, 0);
            game.Click("5362_BTN_Manufacture");
            game.Until(() => Count(gem + 1) == 1);
            game.Wait(0.5);
        }
    }

    [Fact]
    public void Without_shards_nothing_is_cut()
    {
        Assert.Equal("No gems here yet.", game.Text("5362_LBL_KindOfGem"));
        Put(RoughRuby);
        game.Click(Gems, 0);
        game.Click("5362_BTN_Manufacture");
        Assert.Equal("Shards or silver are missing. The window shows how much it takes.", Told());
        // The same order goes out past the window's own check. A refusal changes nothing that
        // could be waited for, hence the fixed pause before the gem and the silver are found
        // untouched.
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_CARVES_JEWEL_PAR2, RoughRuby, 0);
        game.Wait(0.3);
        Assert.Equal((1, 1_000_000), (Count(RoughRuby), Ask(lord => lord[_FIN_PC_SILVER])));
    }

    [Fact]
    public void A_swap_brings_another_gem_that_is_as_good()
    {
        Put(RoughRuby);
        Turn("ChangeGem");
        game.Click(Gems, 0);
        game.Click("5362_BTN_Change");
        Assert.Equal("Give Rough ruby and 5 gold for another gem that is as good?", game.Text("160_LBL_Message"));
        Yes();
        game.Until(() => Count(RoughRuby) == 0);
        // Single fails unless exactly one thing is left, so this also proves that one gem came for
        // one.
        var gem = Ask(lord => lord.Bag.Values.Single()[_FIN_ITEM_ID]);
        Assert.Equal((10, 995), (Ask(lord => lord.World.Cell("Item", "ITEM_GRADE", gem)), Ask(lord => lord[_FIN_PC_GOLD])));
    }

    [Fact]
    public void A_peerless_gem_rises_for_seven_tenths_out_of_the_right_one()
    {
        Put(Heartfire);
        // Shards and silver match the price exactly, so all three counts must end at zero.
        Put(BrightShards, 84);
        Change(lord => lord[_FIN_PC_SILVER] = 7_000_000);
        Turn("MythGradeGem");
        Assert.False(game.Sees("5362_LBL_MythSuccessful"));
        game.Click(Gems, 0);
        game.Click(In("5362_TXT_MythGradeList", 0, "5362_BTN_MythApply"));
        Assert.Equal("Give Heartfire, Bright shards ×84 and 7,000,000 silver for Kilnmouth?", game.Text("160_LBL_Message"));
        Yes();
        game.Until(() => Count(Heartfire + 1) == 1);
        Assert.Equal((0, 0, 0), (Count(Heartfire), Count(BrightShards), Ask(lord => lord[_FIN_PC_SILVER])));
    }

    [Fact]
    public void A_gem_rises_by_one_step_only()
    {
        Put(Heartfire);
        Put(BrightShards, 500);
        Change(lord => lord[_FIN_PC_SILVER] = 50_000_000);
        // The target is two above Heartfire. Shards and silver are well above the 84 and 7,000,000
        // of a single step, so that their lack is not what stops it.
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_UPGRADE_MYTHJEWEL_PAR3, Heartfire, 0, Heartfire + 2);
        game.Wait(0.3);
        Assert.Equal((1, 500), (Count(Heartfire), Count(BrightShards)));
    }

    [Theory]
    [InlineData("5362_BTN_Decompose", 1, 0, false)]
    [InlineData("5362_BTN_Decompose", 1, 0, true)]
    [InlineData("5362_BTN_DecomposeGold", 3, 27, false)]
    public void What_is_taken_apart_leaves_shards(string button, int times, int gold, bool isPhone)
    {
        GlobalConfig.Instance.IsTestTolmiUI = isPhone;
        Put(PureRuby);
        // The gem fills the only slot, which leaves no room for shards, so the realm has to refuse
        // until there are 50 slots.
        Change(lord => lord[_FIN_PC_MAX_ITEMSLOT] = 1);
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_DECOMPOSE_JEWEL_PAR2, Ask(lord => lord.Bag.Keys.Single()), 1);
        Assert.StartsWith("Your bag is full", Told());
        Change(lord => lord[_FIN_PC_MAX_ITEMSLOT] = 50);
        Turn("Decompose");
        game.Click("5362_TXT_MaterialItemList", 0);
        // On a phone, touching the row is not enough; the choice needs a button of its own.
        if (isPhone)
            game.Click("5362_BTN_Select");
        game.Click(button);
        Yes();
        game.Until(() => Count(PureRuby) == 0);
        // With times = 3 and gold = 27 this expects 240 shards, 3 bright shards and 973 gold.
        Assert.Equal((80 * times, times, 1_000 - gold), (Count(Shards), Count(BrightShards), Ask(lord => lord[_FIN_PC_GOLD])));
    }

    [Fact]
    public void Worn_gems_come_off()
    {
        var wearer = Mine[0];
        Put(RoughRuby);
        CSGameConnector.Instance.RequestEquipItem(RoughRuby, wearer, 0);
        // The gem has to be worn before the tab opens, since its list is clicked right away.
        game.Wait(0.3);
        Turn("EquipGem");
        game.Click("5362_TXT_HoldingGem", 0);
        game.Click("5362_BTN_UnEquipGem");
        game.Until(() => Count(RoughRuby) == 1);
    }
}
