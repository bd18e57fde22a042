/*
 * Plays the bag window against a realm that runs along with the test. The constructor empties the
 * bag and opens the window; a test then puts things in, clicks or drags cells through game, and
 * checks both sides. Ask and Change work on the realm's player, while game.Text, game.Get and
 * CSPlayer show what the client knows. The two agree only after some game time, so most steps wait
 * with game.Until before they compare.
 */
using Larkon.Engine;
using Larkon.Shared;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

public sealed class BagTests : CommanderStory
{
    const string Cells = "5202_TXT_Gear";
    const long Spear = 1101;
    const long Rivets = 60034;
    const long Shards = 60019;
    const long SmallChest = 52115;
    const long SaltBox = 51006;

    public BagTests()
    {
        // The bag is emptied first, so that what a test puts in fills the cells from 0 on and can
        // be clicked by number.
        Change(lord => lord.Bag.Clear());
        game.Click("5118_BTN_HUDBOTTOM_Reinforce");
        game.Until(() => game.Sees(Cells));
    }

    /// <summary>
    /// Single fails the test if the place is empty or if two things claim it.
    /// </summary>
    long Steps(int place) => Ask(lord => lord.Bag.Values.Single(one => one[_FIN_ITEM_INDEX] == place)[_FIN_ITEM_CUR_ENCHANT]);

    /// <summary>
    /// The realm's view of the bag in order of place, with one entry for a stack of any size. Empty
    /// places leave no gap, so this can't show where a thing lies.
    /// </summary>
    long[] Kinds => Ask(lord => lord.Bag.Values.OrderBy(one => one[_FIN_ITEM_INDEX]).Select(one => one[_FIN_ITEM_ID]).ToArray());

    [Fact]
    public void What_is_clicked_while_somebody_talks_comes_into_the_line()
    {
        Put(Spear);
        game.Press(Key.Enter);
        game.Type("Who wants a ");
        game.Click(Cells, 0);
        Assert.Equal("Who wants a [Reed spear]", game.Text("5100_TXF_ChatIn"));
    }

    [Fact]
    public void The_bag_makes_room_for_the_commanders_only_while_they_are_there()
    {
        var place = game.Get("5202_WIN_Gear").Location;
        game.Click("5115_BTN_HUDBOTTOM_General");
        // With the commanders' window open the bag moves to the left edge. Both are closed
        // afterwards, and the reopened bag has to stand where it stood at first.
        game.Until(() => game.Get("5202_WIN_Gear").Location.X == 0);
        game.Click("5554_BTN_End");
        game.Click("5202_BTN_End");
        game.Click("5118_BTN_HUDBOTTOM_Reinforce");
        game.Until(() => game.Sees(Cells));
        Assert.Equal(place, game.Get("5202_WIN_Gear").Location);
    }

    [Fact]
    public void What_is_marked_is_named_and_sold_and_nothing_else()
    {
        Put(Spear);
        Put(Rivets, 5);
        var silver = Ask(lord => lord[_FIN_PC_SILVER]);
        // The table holds the price of one piece, and the stack has five.
        var price = Ask(lord => lord.World.Cell("Item", "ITEM_SELL_PRICE", Rivets)) * 5;

        game.Click(Cells, 1);
        Put(Shards, 7); // a new item doesn't change the selection
        Assert.Equal(CSUtils.GetString_Currency(price), game.Text("5202_LBL_SellPriceNumber"));
        game.Click("5202_BTN_Sell");
        Assert.Equal($"Sell Rivets ×5 for {CSUtils.GetString_Currency(price)} silver?", game.Text("160_LBL_Message"));
        // Another item gets this slot before the answer.
        Change(lord =>
        {
            // Moves each thing one place on while the question is open: the spear from 0 to 1, the
            // rivets from 1 to 2, the shards from 2 to 0. The marked cell 1 now holds the spear,
            // but the answer must still sell the rivets that the question named.
            foreach (var one in lord.Bag.Values)
                one[_FIN_ITEM_INDEX] = (one[_FIN_ITEM_INDEX] + 1) % 3;
        });
        Yes();

        game.Until(() => Kinds.Length == 2);
        Assert.DoesNotContain(Rivets, Kinds);
        Assert.Equal(silver + price, Ask(lord => lord[_FIN_PC_SILVER]));
    }

    [Fact]
    public void Strengthened_gear_is_not_sold_along_with_its_kind()
    {
        Put(Spear, 3);
        // The three spears lie at the places 0 to 2, and the last one becomes +4. It has the same
        // item id as the others, so just its level sets it apart.
        Change(lord => lord.Bag.Values.Single(one => one[_FIN_ITEM_INDEX] == 2)[_FIN_ITEM_CUR_ENCHANT] = 4);
        // With this toggle on, marking one spear sells the plain ones of its kind together: two go
        // with one answer and the +4 spear stays.
        game.Click("5202_TGL_AutoUse");
        game.Click(Cells, 0);
        game.Click("5202_BTN_Sell");
        game.Click("161_BTN_Select");
        game.Until(() => Kinds.Length == 1);
        Assert.Equal(4, Steps(2));

        game.Click(Cells, 2);
        game.Click("5202_BTN_Sell");
        Assert.Contains("+4", game.Text("161_LBL_Message"));
        game.Wait(1);
        game.Press(Key.Enter); // in a warning, this means no
        game.Until(() => !game.Sees("161_LBL_Message"));
        // Gives the realm time to carry out a sale, so that a wrong one would show in the check
        // below.
        game.Wait(1);
        Assert.Single(Kinds);
    }

    [Fact]
    public void Sorting_brings_order_and_rests_for_twenty_seconds()
    {
        Put(Rivets, 5);
        Put(SaltBox);
        Put(Spear);
        // The server joins this item with another one. The salt box stays where it is.
        CSPlayer.Instance.MyNation!.AddNewItem(Rivets, 7, 0, out _).UpdateDataPair([new(_FIN_ITEM_EID, 999), new(_FIN_ITEM_INDEX, 7)]);
        // Delays the traffic so that another item can turn up between the click and the answer.
        game.Delay = 1;
        game.Click("5202_BTN_Sort");
        // Other servers may send some items without a unique id.
        var unnumbered = CSPlayer.Instance.MyNation!.AddNewItem(Rivets, 8, 0, out _);
        unnumbered.UpdateDataPair([new(_FIN_ITEM_INDEX, 8)]);
        CSPlayer.Instance.EnsureItemID(unnumbered);
        // The order is that of the item ids: 1101, 51006, 60034. The realm has a single stack of
        // rivets, as the two others were added to the client alone.
        game.Until(() => Kinds.SequenceEqual([Spear, SaltBox, Rivets]));
        game.Until(() => game.Get<PnxTextureTable>(Cells).GetSortData(0)!.KeyValue == Spear);
        game.Delay = 0;
        // The client held three stacks of rivets when the answer came. Two are left, so sorting
        // must neither keep the joined stack nor lose the one that came without an id.
        Assert.Equal([Spear, SaltBox, Rivets, Rivets], CSPlayer.Instance.MyNation!.Items.OrderBy(item => item.Index).Select(item => item.ID));
        Assert.False(game.Get<PnxButton>("5202_BTN_Sort").Enabled);
        // One second more than the rest of twenty seconds.
        game.Wait(21);
        Assert.True(game.Get<PnxButton>("5202_BTN_Sort").Enabled);

        // The button has to be enabled again by now, because the refusal is told only after a
        // click that counts.
        StrengthenGearWindow.Add_5366_WIN_StrengthenGear();
        game.Step();
        game.Click("5202_BTN_Sort");
        Assert.Equal("The smith has your bag open. Finish there, then sort.", Told());
    }

    [Fact]
    public void Things_are_carried_to_other_places()
    {
        Put(Spear);
        Put(SaltBox);
        game.Drag(game.Get(Cells, 0), game.Get(Cells, 1));
        game.Until(() => Kinds.SequenceEqual([SaltBox, Spear]));
        game.Drag(game.Get(Cells, 0), game.Get(Cells, 6));
        // Kinds would be the same before and after this move into an empty place, so the cells
        // themselves are checked.
        game.Until(() => IsFilled(Cells, 6) && !IsFilled(Cells, 0));
    }

    [Fact]
    public void Everything_is_seen_even_if_the_server_gives_several_things_the_same_place()
    {
        Put(Spear);
        Put(Rivets, 5);
        Put(SaltBox);
        Put(Shards);
        Change(lord =>
        {
            foreach (var one in lord.Bag.Values)
                one[_FIN_ITEM_INDEX] = one[_FIN_ITEM_ID] == Shards ? long.MaxValue : 1;
        });
        // Nothing has place 0, yet the cells 0 to 3 are filled: first the three that share place
        // 1, in the order in which they came, then the one whose place is far beyond the window.
        Assert.Equal([Spear, Rivets, SaltBox, Shards], Enumerable.Range(0, 4).Select(place => game.Get(Cells, place).Data.KeyValue));
    }

    [Fact]
    public void A_box_is_opened_in_a_full_bag_when_its_own_place_is_enough()
    {
        Put(SaltBox);
        Put(Spear);
        // Two things in two places leave no room, but the box vanishes when it is opened and its
        // content takes that place.
        Change(lord => lord[_FIN_PC_MAX_ITEMSLOT] = 2);
        game.DoubleClick(game.Get(Cells, 0));
        game.Until(() => Kinds.Contains(60031));

        // The content of the bundle needs more than three slots.
        const long bundle = 52187;
        Put(bundle);
        Change(lord => lord[_FIN_PC_MAX_ITEMSLOT] = 3);
        game.DoubleClick(game.Get(Cells, 2));
        Told();
        Assert.Contains(bundle, Kinds);
    }

    [Fact]
    public void Boxes_tell_what_was_in_them()
    {
        Put(SaltBox);
        Put(SmallChest);
        var silver = Ask(lord => lord[_FIN_PC_SILVER]);
        game.DoubleClick(game.Get(Cells, 0));
        game.Until(() => Kinds.Contains(60031));
        game.Until(() => game.Sees("5568_BOX_Item"));

        game.DoubleClick(game.Get(Cells, 1));
        Assert.True(game.Sees("5579_GAU_WaitingGauge"));
        // The chest is moved while the gauge runs, and must still be opened and used up at its new
        // place.
        game.Drag(game.Get(Cells, 1), game.Get(Cells, 3));
        game.Until(() => game.Sees("5588_LBL_GainSilverOne"));
        Assert.Equal(CSUtils.GetString_Currency(Ask(lord => lord[_FIN_PC_SILVER]) - silver), game.Text("5588_LBL_GainSilverOne"));
        game.Wait(3);
        Assert.False(game.Sees("5588_LBL_GainSilverOne"));
        Assert.DoesNotContain(SmallChest, Kinds);
    }

    [Fact]
    public void The_silver_of_a_chest_is_shown_even_if_it_arrives_after_the_time()
    {
        SilverBox.OpenSilverBox(SmallChest, 99); // a place without a chest, so that the realm doesn't answer
        game.Wait(2);
        Change(lord => lord[_FIN_PC_SILVER]++);
        game.Wait(1);
        // The label shows the amount that this command brings, 4,321, and not the single silver by
        // which the balance has just grown.
        Change(lord => lord.Command(PacketCommandID.PCCOMMAND_GC_OPEN_SIVER_BOX_PAR1, 4321));
        game.Until(() => game.Sees("5588_LBL_GainSilverOne"));
        Assert.Equal("4,321", game.Text("5588_LBL_GainSilverOne"));
    }

    [Fact]
    public void Ten_commanders_at_once_bring_one_more_and_all_are_of_those_whom_the_list_names()
    {
        const long coach = 51111;
        // Makes room for the eleven who are to come, so that a lack of places can't stop them.
        Change(lord => lord[_FIN_PC_MAX_CMDSLOT] = 50);
        Put(coach);
        var before = Mine;
        game.DoubleClick(game.Get(Cells, 0));
        game.Until(() => Mine.Length > before.Length);

        var arrived = Ask(lord => lord.Commanders.Values.Where(one => !before.Contains(one[_FIN_CMD_ID]))
            .Select(one => (Grade: one[_FIN_CMD_GRADE], Origin: one[_FIN_ORIGIN_ID])).ToList());
        Assert.Equal(11, arrived.Count);
        Assert.Contains(arrived, one => one.Grade >= 6);
        // The list of names depends on the grade, so each newcomer is looked up in the list for
        // their own grade.
        Assert.All(arrived, one => Assert.Contains(
            CSVDataParser.Instance.GetKoreanName("Commander2", "CMD_STRING", one.Origin)!, CSVDataItemPackage.Instance.GetString_Cmd(coach, one.Grade)));
    }

    [Fact]
    public void On_a_phone_a_button_uses_what_is_marked_and_rests_when_it_is_gone()
    {
        // Set before the bag is opened again, because the constructor has already opened it in the
        // other layout.
        GlobalConfig.Instance.IsTestTolmiUI = true;
        game.Press(Key.Escape);
        game.Until(() => !game.Sees(Cells));
        game.Wait(0.5);
        game.Click("5118_BTN_HUDBOTTOM_Reinforce");
        game.Until(() => game.Sees("5202_BTN_Use"));
        Put(SaltBox);
        Assert.False(game.Get("5202_BTN_Use").Enabled);
        game.Click(Cells, 0);
        game.Click("5202_BTN_Use");
        game.Until(() => Kinds.Contains(60031));
        game.Wait(1);
        // The marked thing was used up, so the mark must be gone as well; otherwise the button
        // would stay enabled with nothing to use.
        Assert.False(game.Get("5202_BTN_Use").Enabled);
    }

    [Fact]
    public void Ten_shards_make_a_gem_and_the_others_stay()
    {
        Put(Shards, 20);
        game.DoubleClick(game.Get(Cells, 0));
        // Ten of the twenty shards are left beside one new gem, which makes two entries.
        game.Until(() => Kinds.Length == 2);
        Assert.Equal(10, Ask(lord => lord.CountOf(Shards)));
        game.DoubleClick(game.Get(Cells, 0));
        game.Until(() => !Kinds.Contains(Shards));
    }

    [Fact]
    public void A_held_right_button_goes_on_until_too_few_shards_are_left()
    {
        Put(Shards, 35);
        game.PointAt(game.Get(Cells, 0));
        game.Press(PointerButton.Right);
        game.Wait(1);
        // After one second one or two rounds of ten are done: 25 or 15 shards are left. It ends at
        // 5, because a round needs ten.
        Assert.InRange(Ask(lord => lord.CountOf(Shards)), 15, 25);
        game.Until(() => Ask(lord => lord.CountOf(Shards)) == 5);
        game.Wait(1);
        // The button is still held and there are 15 shards again, but a run that has ended must
        // not start anew by itself.
        Put(Shards, 10);
        game.Wait(1);
        game.Release(PointerButton.Right);
        game.Wait(1);
        Assert.Equal(15, Ask(lord => lord.CountOf(Shards)));
    }

    [Fact]
    public void A_bag_grows_for_gold_until_it_is_as_large_as_bags_get()
    {
        // Leaves room for exactly one enlargement, so the second click meets the limit.
        Change(lord => lord[_FIN_PC_MAX_ITEMSLOT] = BagRules.MostPlaces - BagRules.NewPlaces);
        game.Click("5202_BTN_SpaceExpansion");
        Yes();
        game.Until(() => Ask(lord => lord[_FIN_PC_MAX_ITEMSLOT]) == BagRules.MostPlaces);
        Assert.Equal(1_000 - BagRules.GoldForPlaces, Ask(lord => lord[_FIN_PC_GOLD]));
        game.Until(() => game.Text("5202_LBL_Gear") == "Places [220/220]");
        game.Wait(0.5);
        game.Click("5202_BTN_SpaceExpansion");
        Assert.Equal("There is no larger bag in Larkon.", Told());
    }
}
