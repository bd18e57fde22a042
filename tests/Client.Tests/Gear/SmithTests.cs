/*
 * Tests the smith's window and the rules behind it: strengthening step by step, going on
 * automatically, drawing extras anew, tempering and undoing. The constructor leaves one sword in
 * the bag, opens the window and chooses the sword, so each test starts with a piece ready to be
 * worked on. Tests prepare the realm directly with Change, Set and Give, click in the window, and
 * compare its texts with the realm's values, read through Ask and OfThing. Work in the window
 * takes time, so results are mostly awaited with game.Until.
 */
using Larkon.Realm;
using Larkon.Shared;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

public sealed class SmithTests : CommanderStory
{
    const string List = "5366_TXT_AllKind";
    const long Sword = 1501;
    const long Noble = 1701;

    /// <summary>
    /// The EID of this one piece, by which the bag finds it, and not its kind, which is the
    /// constant Sword.
    /// </summary>
    readonly long sword;

    public SmithTests()
    {
        Change(lord => lord.Bag.Clear());
        sword = Give(Sword);
        StrengthenGearWindow.Add_5366_WIN_StrengthenGear();
        game.Step();
        game.Click(List, 0);
    }

    /// <summary>
    /// Returns the EID of the new piece. The pause lets the client hear of it, so that a test can
    /// click it in the list at once.
    /// </summary>
    long Give(long item)
    {
        var made = Ask(lord => lord.World.Supply.Item(lord, item)[_FIN_ITEM_EID]);
        game.Wait(0.2);
        return made;
    }

    /// <summary>Gives the player what tempering the sword takes.</summary>
    void GiveMaterial() => Change(lord =>
    {
        // These amounts are just what one tempering uses up: afterwards the iron is 0 and only the
        // sword is left in the bag.
        lord[_FIN_PC_IRON] = 3_600;
        foreach (var (material, count) in ((long, long)[])[(60037, 20), (60038, 8), (60031, 50)])
            lord.World.Supply.Items(lord, material, count);
    });

    long OfThing(long thing, long var) => Ask(lord => lord.Bag[thing][var]);

    /// <summary>
    /// Writes into the realm's copy of the piece, past all rules and prices; the window learns of
    /// it a little later.
    /// </summary>
    void Set(long thing, long var, long value) => Change(lord => lord.Bag[thing][var] = value);

    [Fact]
    public void A_step_costs_silver_and_shows_how_it_went()
    {
        var noble = Give(Noble);
        var silver = Ask(lord => lord[_FIN_PC_SILVER]);
        Assert.Equal("Chance: 100%", game.Text("5366_LBL_StrengthenGain"));
        // Read before the click, because the label may name the price of the next step once this
        // one is done.
        var price = game.Text("5366_LBL_StrengthenPriceNumber");
        game.Click("5366_BTN_BuildUp");
        Assert.False(game.Get<PnxButton>("5366_BTN_BuildUp").Enabled);
        // This click meets the noble piece while a step is under way. It must not disturb the
        // sword, but it is not lost either: when the button is enabled again, the noble piece lies
        // there.
        game.Click(List, 0);
        Assert.Equal(sword, game.Get(List).ParentWindow!.GetSelectedKeyValueInTable(List)); // the other item has to wait
        game.Until(() => game.Sees("5366_LBL_ResultSuccessful"));
        Assert.Equal(1, OfThing(sword, _FIN_ITEM_CUR_ENCHANT));
        Assert.Equal(price, CSUtils.GetString_Currency(silver - Ask(lord => lord[_FIN_PC_SILVER])));
        game.Until(() => game.Get<PnxButton>("5366_BTN_BuildUp").Enabled);
        Assert.Equal(noble, StrengthenGearWindow.Get5366_BOX_Item(game.Get(List).ParentWindow)?.EID);
    }

    [Fact]
    public void The_smiths_lucky_day_counts_in_the_chance_she_names()
    {
        // The first step has a chance of 100 %, which leaves no room for a bonus to show. At 30
        // steps the chance is lower.
        Set(sword, _FIN_ITEM_CUR_ENCHANT, 30);
        game.Wait(0.2);
        var chance = Ask(lord => new ItemRules(lord.World.Tables).GetChanceToStrengthen(30));
        Assert.Equal($"Chance: {chance}%", game.Text("5366_LBL_StrengthenGain"));
        // The bonus is counted in percentage points and is simply added to the chance from the
        // tables.
        Change(lord => lord.World.State.GlobalValues[_FIN_GLOVAR_STRENGTH_PLUSPRO] = 5);
        game.Click(List, 0);
        game.Until(() => game.Text("5366_LBL_StrengthenGain") == $"Chance: {chance + 5}%");
    }

    [Fact]
    public void Whoever_wears_the_piece_is_stronger_at_once()
    {
        const long spear = 1101;
        var wearer = Mine[0];
        Give(spear);
        // The request names the kind, 1101, and not the EID that Give returns.
        CSGameConnector.Instance.RequestEquipItem(spear, wearer, 1);
        game.Wait(0.3);
        // Taken after the spear is put on, so that a higher attack can only come from the step.
        var attack = Ask(lord => lord.Commanders[wearer][_FIN_MOS_PATK]);
        game.Click(List, 0);
        game.Click("5366_BTN_BuildUp");
        game.Until(() => game.Text("5366_LBL_StrengthenName") == "Reed spear +1");
        Assert.True(Ask(lord => lord.Commanders[wearer][_FIN_MOS_PATK]) > attack);
        game.Click("5366_BTN_UnEquipItem");
        game.Until(() => Ask(lord => lord.Gear[wearer].Count) == 0);
    }

    /// <summary>
    /// The market stands at level 9, which is the limit for an untempered piece. Tempered once, 9 ×
    /// 1.5 = 13.5 gives 13; tempered twice, 9 × 1.8 = 16.2 gives 16. Fractions are dropped. Each
    /// case starts below its limit, so at least one step succeeds before the refusal.
    /// </summary>
    [Theory]
    [InlineData(0, 7, 9)]
    [InlineData(1, 12, 13)]     // 50 % more steps
    [InlineData(2, 15, 16)]     // 80 % more
    public void The_smith_goes_on_until_he_reaches_the_limit_of_the_market(int tempered, int steps, int most)
    {
        Change(lord => (lord.Bag[sword][_FIN_ITEM_TRANSCEND_LEVEL], lord.Bag[sword][_FIN_ITEM_CUR_ENCHANT]) = (tempered, steps));
        Change(lord => lord.Build(GameConstants.StoreBuildingID, 9));
        game.Click("5366_TGL_AutoBuild");
        game.Click("5366_BTN_BuildUp");
        Assert.Equal("The smith has reached her limit. Raise the market, and she can go on.", Told());
        Assert.Equal(most, OfThing(sword, _FIN_ITEM_CUR_ENCHANT));
        // The refusal also ends the automatic work, or the smith would run into the same limit
        // again and again.
        Assert.False(game.Get<PnxToggle>("5366_TGL_AutoBuild").Value);
        Assert.True(game.Get<PnxButton>("5366_BTN_BuildUp").Enabled);
    }

    [Fact]
    public void The_smith_waits_while_her_lord_is_spoken_to()
    {
        // A market this high keeps the limit out of the way, so only the message can stop the
        // work.
        Change(lord => lord.Build(GameConstants.StoreBuildingID, 60));
        game.Click("5366_TGL_AutoBuild");
        game.Click("5366_BTN_BuildUp");
        game.Until(() => OfThing(sword, _FIN_ITEM_CUR_ENCHANT) > 0);
        // Every step costs silver, so silver that stays the same for five seconds shows that no
        // step was made.
        var silver = Ask(lord => lord[_FIN_PC_SILVER]);
        MsgSystem.OnMsg("MSYS_ITEM_FULL");
        game.Wait(5);
        Assert.Equal(silver, Ask(lord => lord[_FIN_PC_SILVER]));
        // Taking the message away is what lets the work go on; nothing else is clicked.
        Told();
        game.Until(() => Ask(lord => lord[_FIN_PC_SILVER]) < silver);
    }

    [Fact]
    public void The_smith_sees_what_was_laid_there_while_she_was_to_go_on_by_herself()
    {
        Change(lord => lord.Bag.Clear());
        game.Wait(0.5);
        // The text for an empty place serves as the measure: once the sword lies there and the
        // toggle is off again, it must have changed.
        var nothingThere = game.Text("5366_LBL_OptionDesc");
        game.Click("5366_TGL_AutoBuild");
        Give(Sword);
        game.Click(List, 0);
        game.Wait(0.5);
        game.Click("5366_TGL_AutoBuild");
        Assert.NotEqual(nothingThere, game.Text("5366_LBL_OptionDesc"));
    }

    [Fact]
    public void Steps_succeed_as_often_as_the_tables_say_and_get_dearer()
    {
        // For 10,000 tries the standard deviation is at most 100 × 0.5 = 50 steps, which is where
        // the 250 below comes from. A chance of 80 % would allow 7,750 to 8,250 successes.
        const int tries = 10_000;
        var (chance, price, taken, paid) = Ask(lord =>
        {
            lord.Build(GameConstants.StoreBuildingID, 100);
            // The smith is called directly, without window or waiting, so that thousands of tries
            // run within one Ask.
            var (smith, gear) = (new Smith(lord.World), lord.Bag[sword]);
            const long from = 30;
            var succeeded = 0;
            for (var attempt = 0; attempt < tries; attempt++)
            {
                (gear[_FIN_ITEM_CUR_ENCHANT], lord[_FIN_PC_SILVER]) = (from, 1_000_000);
                smith.Strengthen(new Smith.Piece(lord, gear, null));
                // Steps and silver are set back before each try, so every try has the same chance
                // and price, and this adds 1 for a success and 0 for a step that failed.
                succeeded += (int)(gear[_FIN_ITEM_CUR_ENCHANT] - from);
            }
            var rules = new ItemRules(lord.World.Tables);
            var price = rules.GetStrengthItemSilverValue(lord.World.Cell("Item", "ITEM_GRADE", gear[_FIN_ITEM_ID]), from);
            // Since silver is filled up before each try, the difference is the price of the last
            // try alone.
            return (rules.GetChanceToStrengthen(from), price, succeeded, 1_000_000 - lord[_FIN_PC_SILVER]);
        });
        Assert.Equal(price, paid);
        // A chance of 100 would make the count below prove nothing about drawing.
        Assert.InRange(chance, 31, 99);
        // The range is five times the standard deviation, so this fails about once in a million runs.
        Assert.InRange(taken, tries * chance / 100 - 250, tries * chance / 100 + 250);
    }

    [Fact]
    public void Extras_are_drawn_anew_for_gold()
    {
        var (kind, other) = (OfThing(sword, _FIN_ITEM_PLUS_TYPE1), OfThing(sword, _FIN_ITEM_PLUS_TYPE2));
        Assert.NotEqual(kind, other);
        game.Click("5366_BTN_StrengthenEffects");
        Assert.Matches(@"^Give up .+: \+[\d.]+%? on Ember of the Ford for another extra\? That costs 10 gold\.$", game.Text("160_LBL_Message"));
        game.Click("5473_BTN_End"); // an explanation, which is shown before the first draw
        Yes();
        game.Until(() => OfThing(sword, _FIN_ITEM_PLUS_TYPE1) != kind);
        // The new extra must differ from the old one and also from the second, so a piece does not
        // carry the same kind twice.
        Assert.NotEqual(other, OfThing(sword, _FIN_ITEM_PLUS_TYPE1));
        Assert.Equal(990, Ask(lord => lord[_FIN_PC_GOLD]));

        // Only the button of the extra whose amount was set this high goes off; the first extra
        // can still be raised.
        Set(sword, _FIN_ITEM_PLUS_MOUNT2, 1_000_000);
        Assert.False(game.Get<PnxButton>("5366_BTN_StrengthenEffectsValue2").Enabled);
        Assert.True(game.Get<PnxButton>("5366_BTN_StrengthenEffectsValue").Enabled);
    }

    [Fact]
    public void Gear_can_be_tempered_as_soon_as_the_smith_has_refused_another_step()
    {
        GiveMaterial();
        Change(lord => lord.Build(GameConstants.StoreBuildingID, 9));
        // One step is left below the limit of 9, so the smith works once and is refused at the
        // second step.
        Set(sword, _FIN_ITEM_CUR_ENCHANT, 8);
        // The tempering window is opened first and stays open, so it has to notice by itself that
        // the work has ended.
        game.Click("5366_BTN_Transcend");
        game.Click("5366_TGL_AutoBuild");
        game.Click("5366_BTN_BuildUp");
        Assert.StartsWith("The smith has reached her limit.", Told());
        Assert.True(game.Get("5930_BTN_Transend").Enabled);
    }

    [Fact]
    public void Tempering_takes_material_and_raises_the_limit()
    {
        Assert.Equal("Strengthen up to: 60", game.Text("5366_LBL_StrengthenEnchantCount"));
        game.Click("5366_BTN_Transcend");
        Assert.False(game.Get<PnxButton>("5930_BTN_Transend").Enabled);
        game.Click("5930_BTN_End");
        GiveMaterial();
        game.Wait(0.5);
        game.Click("5366_BTN_Transcend");
        // The material is used for something else before the player decides.
        Change(lord => lord[_FIN_PC_IRON] = 100);
        // The open window follows the stock: the button goes off when iron runs short and works
        // again when it is back.
        Assert.False(game.Get<PnxButton>("5930_BTN_Transend").Enabled);
        Change(lord => lord[_FIN_PC_IRON] = 3_600);
        game.Click("5930_BTN_Transend");
        game.Until(() => game.Sees("5366_LBL_ResultTranscend"));
        // One thing left in the bag means that all three materials are used up and the sword
        // remains.
        Assert.Equal((1, 0, 1), (OfThing(sword, _FIN_ITEM_TRANSCEND_LEVEL), Ask(lord => lord[_FIN_PC_IRON]), Ask(lord => lord.Bag.Count)));
        Assert.Equal("Strengthen up to: 90", game.Text("5366_LBL_StrengthenEnchantCount"));
    }

    [Fact]
    public void Undoing_names_the_piece_and_keeps_it_when_another_is_laid_there()
    {
        var noble = Give(Noble);
        var most = Ask(lord => new ItemRules(lord.World.Tables).GetPlusRange(lord.Bag[sword], ItemPlusProperty.ITEM_EQP_PATK).Most);
        // Gives the sword by hand what work would have given: one tempering, five steps, and an
        // attack extra 9 above the range of an untempered piece. Undoing has to bring that extra
        // back to exactly the top of the range.
        Change(lord =>
        {
            (lord.Bag[sword][_FIN_ITEM_TRANSCEND_LEVEL], lord.Bag[sword][_FIN_ITEM_CUR_ENCHANT]) = (1, 5);
            (lord.Bag[sword][_FIN_ITEM_PLUS_TYPE1], lord.Bag[sword][_FIN_ITEM_PLUS_MOUNT1]) = ((long)ItemPlusProperty.ITEM_EQP_PATK, most + 9);
        });
        // A different number of steps tells the two pieces apart, so undoing the wrong one would
        // show.
        Set(noble, _FIN_ITEM_CUR_ENCHANT, 6);
        var silver = Ask(lord => lord[_FIN_PC_SILVER]);
        var spent = Ask(lord => new ItemRules(lord.World.Tables).GetACCReqSilverOnStrengthenItem(5, 50));
        game.Click("5366_BTN_INITItem");
        Assert.StartsWith("Undo all steps and the tempering, Attack: +9 of Ember of the Ford +5", game.Text("161_LBL_Message"));
        game.Click("161_BTN_Select");
        game.Until(() => OfThing(sword, _FIN_ITEM_CUR_ENCHANT) == 0);
        Assert.Equal(6, OfThing(noble, _FIN_ITEM_CUR_ENCHANT));
        // Half of the silver spent on the steps comes back; the 20 gold checked below is the price
        // of undoing.
        Assert.Equal((0, most, silver + spent / 2),
            (OfThing(sword, _FIN_ITEM_TRANSCEND_LEVEL), OfThing(sword, _FIN_ITEM_PLUS_MOUNT1), Ask(lord => lord[_FIN_PC_SILVER])));
        Assert.Equal(980, Ask(lord => lord[_FIN_PC_GOLD]));
    }

    [Fact]
    public void Silence_does_not_keep_the_smith_waiting()
    {
        game.Click("5366_BTN_BuildUp");
        game.Wait(1.4);
        // The item was sold meanwhile, so the realm sends no answer.
        var other = Give(Sword);
        // Another sword is already there, so the list has something to go on with when the first
        // is gone.
        Change(lord => lord.Bag.Remove(sword));
        // No answer can come for a piece that is gone, so the window has to give up waiting by
        // itself within this time.
        game.Wait(4);
        game.Click(List, 0);
        game.Click("5366_BTN_BuildUp");
        game.Until(() => OfThing(other, _FIN_ITEM_CUR_ENCHANT) == 1);
    }

    [Fact]
    public void What_was_ordered_is_done_when_the_window_closes_before()
    {
        // The window is closed right after the order, before any result is seen; the step must
        // still be made, and only once.
        game.Click("5366_BTN_BuildUp");
        game.Click("5366_BTN_End");
        game.Until(() => OfThing(sword, _FIN_ITEM_CUR_ENCHANT) == 1);
    }
}
