/*
 * Moves gear between the bag and commanders in the ways the client offers: dragging, double and
 * right clicks, buttons, and the question when somebody takes another's place. After each step the
 * tests wait for the realm's data through Wears and then compare the attack or the number of
 * things in the bag. Pauses between steps let the windows catch up before the next click. The last
 * tests check who may wear what, and which things are suggested to whom.
 */
using Larkon.Shared;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

public sealed class GearTests : CommanderStory
{
    const string Bag = "5554_TXT_Gear";
    const string Worn = "5554_TXT_DetailItemList";

    long Attack(long commander) => Ask(lord => lord.Commanders[commander][_FIN_MOS_PATK]);

    /// <summary>
    /// Gives the kinds of the things, not their keys, so two equal spears look the same here. The
    /// order is that of the data.
    /// </summary>
    long[] Wears(long commander) => Ask(lord => lord.Gear[commander].Values.Select(item => item[_FIN_ITEM_ID]).ToArray());

    [Fact]
    public void Gear_is_put_on_changed_and_taken_off()
    {
        var wearer = Mine[0];
        var spear = Ask(lord => lord.Bag.Values.First(item => lord.World.Supply.TypeOf(item[_FIN_ITEM_ID]) == ItemType.ITEMTYPE_Weapon)[_FIN_ITEM_ID]);
        // A second spear of the same kind is needed for the exchange below. It is added before the
        // things are counted.
        Change(lord => lord.World.Supply.Item(lord, spear));
        var (attack, things) = (Attack(wearer), Ask(lord => lord.Bag.Count));
        Open("5554_TAB_General");
        game.Click(Line(wearer));

        game.Drag(BagPlace(spear), game.Get(Worn, 0));
        game.Until(() => Wears(wearer).SequenceEqual([spear]));
        Assert.True(Attack(wearer) > attack);
        game.Wait(1);
        game.PointAt(game.Get("5554_LBL_ATKConts"));
        Assert.Contains($"+{Attack(wearer) - attack}", game.Text("5131_LBL_Tip"));
        Assert.Equal("Attack", game.Text("5554_LBL_ATK"));
        // Raises the ruse attack far above the other one, and the line changes both its number and
        // its name to the higher of the two.
        Change(lord => lord.Commanders[wearer][_FIN_MOS_TATK] = 9_000);
        game.Until(() => game.Text("5554_LBL_ATKConts") == "9,000");
        Assert.Equal("Ruse attack", game.Text("5554_LBL_ATK"));
        // Puts on the second spear while the first is worn. They change places, so one is still
        // worn and the bag still has one thing fewer than at the start.
        game.DoubleClick(BagPlace(spear));
        game.Wait(0.3);
        Assert.Equal((spear, things - 1), (Assert.Single(Wears(wearer)), Ask(lord => lord.Bag.Count)));

        game.Wait(1);
        game.Click(Worn, 0);
        game.Click("5554_BTN_EquipCancel");
        game.Until(() => Wears(wearer).Length == 0);
        Assert.Equal((attack, things), (Attack(wearer), Ask(lord => lord.Bag.Count)));
    }

    [Fact]
    public void A_place_that_a_template_shows_by_itself_takes_a_thing_and_gives_it_back()
    {
        var wearer = Mine[0];
        var spear = Ask(lord => lord.Bag.Values.First(item => lord.World.Supply.TypeOf(item[_FIN_ITEM_ID]) == ItemType.ITEMTYPE_Weapon)[_FIN_ITEM_ID]);
        Open("5554_TAB_General");
        game.Click(Line(wearer));
        // Adds a place to the window as a template would. It has the commander as its key, and
        // must detect clicks and drags to take part at all.
        var place = game.Get(Worn, 0).ParentWindow!.AddControl<PnxDrawTexture>("5554_PIC_Weapon", new Engine.Rect(300, 2, 48, 48));
        (place.VarKeyValue, place.IsMReleaseDetecting, place.IsDragDetecting) = (wearer, true, true);
        // Runs the same round twice, first taking the spear off with a right click and then by
        // dragging it to the bag.
        foreach (var takeOff in (Action[])[() => game.Click(place, Engine.PointerButton.Right), () => game.Drag(place, game.Get(Bag, 0))])
        {
            game.Drag(BagPlace(spear), place);
            game.Until(() => Wears(wearer).SequenceEqual([spear]));
            game.Wait(1);
            takeOff();
            game.Until(() => Wears(wearer).Length == 0);
            game.Wait(1);
        }
    }

    [Fact]
    public void Things_go_from_the_large_bag_to_somebody_and_back()
    {
        const string chest = "5202_TXT_Gear";
        // Keeps the thing's record, not just its kind, so that the last check can read the place
        // in the bag it has by then.
        var spear = Ask(lord => lord.Bag.Values.First(item => lord.World.Supply.TypeOf(item[_FIN_ITEM_ID]) == ItemType.ITEMTYPE_Weapon));
        BagWindow.Open_5202_WIN_Gear();
        game.Wait(0.5);
        game.Click(chest, (int)spear[_FIN_ITEM_INDEX], Engine.PointerButton.Right);
        game.Until(() => game.Sees("5554_BTN_Equip") && game.Get("5554_BTN_Equip").Enabled);
        var wearer = TroopsWindow.GetSelectedCommanderInCommanderListT();
        BagWindow.Open_5202_WIN_Gear();
        BagWindow.Open_5202_WIN_Gear();
        game.Wait(0.5);

        game.Drag(game.Get(chest, (int)spear[_FIN_ITEM_INDEX]), game.Get(Worn, 0));
        game.Until(() => Wears(wearer).Length == 1);
        game.Wait(1);
        // Place 8 is chosen by the player here, and the thing must land there and not just in the
        // first free place.
        game.Drag(game.Get(Worn, 0), game.Get(chest, 8));
        game.Until(() => Wears(wearer).Length == 0);
        Assert.Equal(8, Ask(_ => spear[_FIN_ITEM_INDEX]));
    }

    [Fact]
    public void All_comes_off_at_once_if_the_bag_can_take_it()
    {
        var wearer = Mine[0];
        Open("5554_TAB_General");
        game.Click(Line(wearer));
        Change(lord =>
        {
            // The list is copied first, because the loop removes things from the bag it goes
            // through.
            foreach (var (thing, item) in lord.Bag.Take(2).ToList())
            {
                lord.Bag.Remove(thing);
                lord.Gear[wearer][thing] = item;
            }
            // With two things worn, two free places are not enough and nothing comes off. One more
            // place below makes it work: a bag with 8 things needs 11 places, not 10.
            lord[_FIN_PC_MAX_ITEMSLOT] = lord.Bag.Count + 2;
        });
        game.Wait(1);
        game.Click("5554_BTN_EquipCancelAll");
        Told();
        Assert.Equal(2, Wears(wearer).Length);

        Change(lord => lord[_FIN_PC_MAX_ITEMSLOT] += 1);
        game.Click("5554_BTN_EquipCancelAll");
        game.Until(() => Wears(wearer).Length == 0);
    }

    [Fact]
    public void Whoever_takes_a_place_gets_the_gear_and_a_single_piece_is_dragged_to_somebody()
    {
        const long cheldar = 90;
        var (former, heir) = (Mine[0], Join(cheldar));
        long[] gear = [1101, 10101, 65001]; // the last one is a gem
        Change(lord =>
        {
            foreach (var thing in gear)
            {
                lord.World.Supply.Item(lord, thing);
                // Takes the last one of its kind, which is the one just supplied if the bag
                // already had another.
                var (key, item) = lord.Bag.Last(one => one.Value[_FIN_ITEM_ID] == thing);
                lord.Bag.Remove(key);
                lord.Gear[former][key] = item;
            }
        });
        Open("5554_TAB_Disposition");
        // Drops the heir on the place where the former one stands, wherever in the formation that
        // is.
        game.Drag(Line(heir), Enumerable.Range(0, 9).Select(place => game.Get("5554_TST_Disposition", place)).First(place => place.Data.KeyValue == former));
        game.Until(() => game.Sees("160_LBL_Message"));
        Assert.Contains("Hand over the gear", game.Text("160_LBL_Message"));
        CSPlayer.Instance.MyNation!.DeleteAllItem(); // the server chooses other places in the bag than the client expects
        Yes();
        game.Until(() => Wears(heir).Length == gear.Length);
        // Sorted, because only the things matter and not the order in which they were handed over.
        Assert.Equal(gear, Wears(heir).Order());

        game.Wait(1);
        game.Click("5554_TAB_General");
        game.Click(Line(heir));
        game.Wait(0.5);
        game.Drag(game.Get(Worn, 0), Line(former));
        game.Until(() => Wears(former).Length == 1);
        Assert.Equal(2, Wears(heir).Length);
    }

    [Fact]
    public void Nobody_wears_what_is_too_heavy_for_his_level()
    {
        // Asks for a level above 20, which the first commander doesn't have. The request goes past
        // the window, so the server has to refuse it.
        var heavy = Ask(lord => lord.World.Rows("Item").First(item =>
            lord.World.Supply.TypeOf(item) == ItemType.ITEMTYPE_Weapon && lord.World.Cell("Item", "ITEM_REQ_UP_LV", item) > 20));
        Change(lord => lord.World.Supply.Item(lord, heavy));
        var place = Ask(lord => lord.Bag.Values.First(item => item[_FIN_ITEM_ID] == heavy)[_FIN_ITEM_INDEX]);
        CSGameConnector.Instance.RequestEquipItem(heavy, Mine[0], place);
        game.Wait(0.3);
        Assert.Empty(Wears(Mine[0]));
    }

    /// <summary>They may carry weapons for ruses, too, but don't use any ruse.</summary>
    [Fact]
    public void Archers_are_pointed_to_weapons_for_arms_only()
    {
        const long archers = 3, level = 20;
        var archer = Join(Ask(lord => lord.World.Rows("Commander").First(row => lord.World.Cell("Commander", "CMD_TYPE_TMOS", row) == archers)), level);
        // The weakest weapon for arms against the strongest for ruses, both within level 20. If
        // the suggestion went by strength alone, the whistle would have the better chance.
        var (bow, whistle) = Ask(lord => (Weapons(lord.World, "ITEM_EQP_PATK").First(), Weapons(lord.World, "ITEM_EQP_TATK").Last()));
        Put(bow);
        Put(whistle);
        Assert.Equal([bow], Things());
        // Wearing the whistle is allowed, it just isn't suggested. The bow is still suggested
        // while he wears it.
        CSGameConnector.Instance.RequestEquipItem(whistle, archer, Ask(lord => lord.Bag.Values.First(item => item[_FIN_ITEM_ID] == whistle)[_FIN_ITEM_INDEX]));
        game.Until(() => Wears(archer).SequenceEqual([whistle]));
        Assert.Equal([bow], Things());

        // Looks at these two only, so other things in the bag don't disturb the comparison.
        IEnumerable<long> Things() => Dressing.ThingsFor(archer).Intersect([bow, whistle]);

        static IEnumerable<long> Weapons(Realm.World world, string value) => world.Rows("Item").Where(item => world.Supply.TypeOf(item) == ItemType.ITEMTYPE_Weapon
            && world.Cell("Item", "ITEM_REQ_UP_LV", item) <= level && world.Cell("Item", value, item) > 0).OrderBy(item => world.Cell("Item", value, item));
    }

    /// <summary>
    /// Finds the first place in the bag with this kind of thing. With several equal ones it takes
    /// the first, and with none First throws.
    /// </summary>
    PnxSlot BagPlace(long item)
    {
        var list = game.Get<PnxTextureTable>(Bag);
        return Enumerable.Range(0, list.SlotCount).Select(list.GetSlot).First(place => place?.Data.KeyValue == item)!;
    }
}
