/*
 * Plays impatient input against the tavern, the equipment lists and the bag, through the same
 * simulated pointer that the other stories use. A story brings the lord into a known state, opens
 * a window, clicks faster than the list can settle, and then compares what the lord really owns.
 * List places are addressed by index, so the stories depend on whether a place empties, stays or
 * is refilled after a click.
 */
using Larkon.Shared;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

/// <summary>A second click, or a click right after the list has changed, does nothing that the player didn't intend.</summary>
public sealed class HastyClickTests : CommanderStory
{
    const string Seats = "5555_TXT_PubSlot", Hire = "5555_BTN_Promotion", Invite = "5555_BTN_FreeInitializationVisit";

    [Theory]
    [InlineData(2, 0.15)]
    [InlineData(4, 0.25)]
    public void Whoever_hammers_on_the_button_hires_one_guest(int clicks, double seconds)
    {
        PubWindow.Instance.Open5555_WIN_Pub(PubWindow.GuestTab);
        game.Step();
        game.Click(Invite);
        game.Until(() => IsFilled(Seats, 2));
        game.Wait(0.5);
        game.PointAt(In(Seats, 0, Hire));
        // The pointer stays where it is while the list changes beneath it. Two clicks take 0.3
        // seconds and four take a full second, so later presses can meet a changed row.
        for (var click = 0; click < clicks; click++)
        {
            game.Press();
            game.Release();
            game.Wait(seconds);
        }
        game.Wait(1);
        // The lord begins with three commanders, so four means exactly one hire.
        Assert.Equal(4, Ask(lord => lord.Retinue.Count()));
    }

    [Fact]
    public void Whoever_hires_one_guest_after_the_other_gets_both()
    {
        PubWindow.Instance.Open5555_WIN_Pub(PubWindow.GuestTab);
        game.Step();
        game.Click(Invite);
        game.Until(() => IsFilled(Seats, 2));
        // Read before the first hire, because the row could change afterwards. It is the ID that
        // the second hire must bring.
        var second = In(Seats, 1, Hire).VarKeyValue;
        game.Click(In(Seats, 0, Hire));
        game.Until(() => !IsFilled(Seats, 0));
        game.Click(In(Seats, 1, Hire));
        game.Until(() => Ask(lord => lord.Retinue.Any(one => one[_FIN_CMD_ID] == second)));
    }

    [Theory]
    [InlineData("5554_TXT_Gear")]
    [InlineData("5202_TXT_Gear")]
    public void Whoever_puts_on_one_thing_after_the_other_gets_both(string bag)
    {
        const long spear = 1101, mail = 10101, band = 20101;
        Change(lord => lord.Bag.Clear());
        foreach (var thing in (long[])[spear, mail, band])
            Put(thing);
        Open("5554_TAB_General");
        if (bag == "5202_TXT_Gear")
        {
            game.Click("5118_BTN_HUDBOTTOM_Reinforce");
            game.Click("5202_TAB_Equip");
        }
        game.Until(() => IsFilled(bag, 2));
        var last = game.Get(bag, 2).Data.KeyValue;
        // A used place has to become empty rather than be filled by the next thing. Otherwise
        // place 1 would already mean the third thing, and the wait would not end as expected.
        foreach (var place in (int[])[0, 1])
        {
            game.DoubleClick(game.Get(bag, place));
            game.Until(() => !IsFilled(bag, place));
        }
        Assert.Equal([last], Ask(lord => lord.Bag.Values.Select(one => one[_FIN_ITEM_ID]).ToArray()));
        if (bag == "5202_TXT_Gear")
        {
            // Sorting closes the gap: the remaining thing moves from place 2 to place 0.
            game.Click("5202_BTN_Sort");
            game.Until(() => IsFilled(bag, 0));
        }
    }

    [Fact]
    public void Whoever_has_sorted_his_bag_sells_what_he_has_marked()
    {
        const long spear = 1101;
        Change(lord =>
        {
            lord.Bag.Clear();
            lord.World.Supply.Items(lord, spear, 2);
            // Both spears have the same item ID, so the enchantment of 3 is what tells them apart
            // at the end.
            lord.Bag.Values.Last()[_FIN_ITEM_CUR_ENCHANT] = 3;
        });
        game.Delay = 0.6;
        game.Click("5118_BTN_HUDBOTTOM_Reinforce");
        game.Until(() => IsFilled("5202_TXT_Gear", 1));
        game.Click("5202_BTN_Sort");
        // Marked right after the sort, while the delay of 0.6 seconds can still hold back the new
        // order.
        game.Click("5202_TXT_Gear", 0);
        game.Click("5202_BTN_Sell");
        if (game.Sees("160_BTN_Select"))
            Yes();
        game.Wait(3);
        Assert.Contains(3, Ask(lord => lord.Bag.Values.Select(one => one[_FIN_ITEM_CUR_ENCHANT]).ToArray()));
    }
}
