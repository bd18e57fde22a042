/*
 * Checks the castle's windows against the realm behind them. The constructor enters as a new
 * player for each test; Change then alters the lord directly in the realm and waits until the
 * client has heard of it, and Visit opens a building's window. From there the tests click as a
 * player would and read labels, buttons and amounts. An action that goes through the realm needs
 * time, so they wait for the expected text or number before they go on. Where nothing may happen,
 * they wait a moment and check that all is as before.
 */
using Larkon.Realm;
using Larkon.Shared;
using ZPGUIManager;
using static Larkon.Shared.GameConstants;

namespace Larkon.Client.Tests;

/// <summary>A new player and his castle: what he can build, what he earns, and why he has to wait.</summary>
public sealed class CastleAffairsTests : IDisposable
{
    readonly TestGame game = TestGame.Started();

    public CastleAffairsTests()
    {
        game.EnterAs("arden");
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The short wait lets the change travel to the client; a label read right after the call
    /// already shows the new state.
    /// </summary>
    void Change(Action<Player> change)
    {
        game.Realm.Realm.Do(world => change(world.FindPlayer("Arden")!));
        game.Wait(0.1);
    }

    /// <summary>
    /// Opens the window without a click on the map, and takes one step so that its contents are
    /// there to be read.
    /// </summary>
    void Visit(long building)
    {
        BuildingWindow.Open_5129_WIN_Building(building);
        game.Step();
    }

    /// <summary>Opens barracks that are far behind the castle, with enough silver for many levels.</summary>
    void VisitFirstBarracks()
    {
        Change(lord =>
        {
            // The castle is raised to 8 and the barracks stay at 1, so the castle's level doesn't
            // stop the next seven.
            lord.Build(MainBuildingID, 8);
            lord.Build(CallUPBuildingID, 1);
            lord[ENUMLIST._FIN_PC_SILVER] = 100_000;
        });
        game.Until(() => game.Sees("5460_BTN_SkipAll")); // a dialog begins at this castle level
        game.Click("5460_BTN_SkipAll");
        game.Wait(1);
        Visit(CallUPBuildingID);
    }

    [Fact]
    public void The_castle_grows_as_long_as_the_lord_can_pay()
    {
        Visit(MainBuildingID);
        Assert.Equal("Castle  1", game.Text("5129_WIN_Building"));
        game.Click("5129_BTN_Promotion");
        game.Until(() => game.Sees("5460_BTN_SkipAll"));
        game.Click("5460_BTN_SkipAll");
        // The window is opened again after the dialog, to read the new level from it.
        Visit(MainBuildingID);
        Assert.Equal("Castle  2", game.Text("5129_WIN_Building"));
        Assert.Equal("2,900", game.Text("5133_LBL_Silver"));

        // There is enough silver now but too little fame: what is lacking is pink, what is met is
        // beige.
        Change(lord => lord[ENUMLIST._FIN_PC_SILVER] = 5_000);
        Assert.False(game.Get("5129_BTN_Promotion").Enabled);
        Assert.Equal(
            (CSColors.PinkColor, CSColors.BeigeColor),
            (game.Get("5129_LBL_ReqFameConts").Style.Normal.TextColor, game.Get("5129_LBL_ReqSilverConts").Style.Normal.TextColor));
        // The open window follows the change by itself, and 14 fame are enough for the button.
        Change(lord => lord[ENUMLIST._FIN_PC_FAME] = 14);
        Assert.True(game.Get("5129_BTN_Promotion").Enabled);
    }

    [Fact]
    public void The_lottery_asks_before_a_draw_that_is_not_free()
    {
        Change(lord =>
        {
            lord.Build(MainBuildingID, 36);
            // One free draw is left, so the first click costs nothing and only the second has a
            // price.
            lord[ENUMLIST._FIN_PC_LOTTERY_TODAY_COUNT] = Limits.FreeLotsEachDay - 1;
            (lord[ENUMLIST._FIN_PC_SILVERCHECK], lord[ENUMLIST._FIN_PC_GOLD]) = (0, 100);
        });
        CSGameConnector.Instance.RequestLotteryInfo();
        game.Until(() => game.Sees("5801_BTN_Lottery"));
        game.Click("5801_BTN_Lottery");
        game.Until(() => CSPlayer.Instance.Amount(ENUMLIST._FIN_PC_LOTTERY_TODAY_COUNT) == Limits.FreeLotsEachDay);
        game.HearOut();
        game.Click("5801_BTN_Lottery");
        game.Wait(0.5);
        // The second click has only opened the question; the gold goes when it is answered.
        Assert.Equal(100, CSPlayer.Instance.Amount(ENUMLIST._FIN_PC_GOLD));
        game.Answer("160_BTN_Select");
        game.Until(() => CSPlayer.Instance.Amount(ENUMLIST._FIN_PC_GOLD) == 100 - Prices.Lot);
    }

    [Fact]
    public void A_hurried_second_click_buys_no_level_whose_price_nobody_has_read()
    {
        VisitFirstBarracks();
        // Two quick clicks raise the barracks by one level, not two.
        game.DoubleClick(game.Get("5129_BTN_Promotion"));
        game.Until(() => game.Text("5129_WIN_Building") == "Barracks  2");
        // These clicks come right after the price has changed, and neither of them counts. Half a
        // second later a single click is accepted again.
        game.DoubleClick(game.Get("5129_BTN_Promotion"));
        game.Wait(0.5);
        Assert.Equal("Barracks  2", game.Text("5129_WIN_Building"));
        game.Click("5129_BTN_Promotion");
        game.Until(() => game.Text("5129_WIN_Building") == "Barracks  3");
    }

    [Fact]
    public void A_new_player_is_shown_to_raise_a_building_until_it_has_caught_up()
    {
        VisitFirstBarracks();
        for (var level = 2; level <= 4; level++)
        {
            game.Wait(1.1);
            // The pointer may rest on either button whose name begins like this, the one for a
            // single level or the one for several.
            Assert.StartsWith("5129_BTN_Promotion", GUIManager.Instance.PointedControl?.Name);
            game.Click("5129_BTN_Promotion");
            game.Until(() => game.Text("5129_WIN_Building") == $"Barracks  {level}");
        }
        // After level 4 the player is led to the button that leaves the window, though the castle
        // would allow more.
        game.Until(() => GUIManager.Instance.PointedControl?.Name == "5129_BTN_BuildingEnd", seconds: 3);
    }

    [Fact]
    public void Several_levels_at_once_stop_at_the_purse_and_at_the_castle()
    {
        Change(lord =>
        {
            lord.Build(MainBuildingID, 6);
            lord.Build(CallUPBuildingID, 1);
            // Enough for the next two levels, 120 and 250, with 10 left over. The third level has
            // to be refused for its price, as the castle at 6 would allow it.
            lord[ENUMLIST._FIN_PC_SILVER] = 120 + 250 + 10;
        });
        Visit(CallUPBuildingID);
        Assert.Contains("2", game.Text("5129_BTN_PromotionMax"));
        Assert.Equal("for 370 silver", game.Text("5129_LBL_PromotionMax"));
        game.Click("5129_BTN_PromotionMax");
        Assert.Contains("2 levels? That costs 370 silver", game.Text("160_LBL_Message"));
        game.Click("160_BTN_Select");
        game.Until(() => game.Text("5129_WIN_Building") == "Barracks  3");
        Assert.Equal("10", game.Text("5133_LBL_Silver"));

        Change(lord => lord[ENUMLIST._FIN_PC_SILVER] = lord[ENUMLIST._FIN_PC_FAME] = 1_000_000);
        // Money no longer limits anything, so the castle does: from level 3 to its level 6 there
        // are three.
        Assert.Equal(3, BuildingUpgrades.GetUpgradeBldOnceMaxLevel(CallUPBuildingID, isRealUp: true));
        // Barracks as high as the castle can't be raised, however rich the lord is.
        Change(lord => lord.Build(CallUPBuildingID, 6));
        Assert.False(game.Get("5129_BTN_Promotion").Enabled);
        Assert.Contains("Raise the castle first", game.Text("5129_LBL_Explanation"));

        Change(lord =>
        {
            lord.Build(MainBuildingID, 11);
            lord.Build(CallUPBuildingID, 9);
            // The silver is exactly the price shown below, so a purse that is just full enough has
            // to do. The fame is still there from the change above.
            lord[ENUMLIST._FIN_PC_SILVER] = lord[ENUMLIST._FIN_PC_IRON] = 6_000;
        });
        Assert.Equal("for 6,000 silver, 4 fame, 3 iron", game.Text("5129_LBL_PromotionMax"));
        game.Click("5129_BTN_PromotionMax");
        Assert.Contains("That costs 6,000 silver, 4 fame, 3 iron.", game.Text("160_LBL_Message"));
    }

    [Theory]
    [InlineData(MainBuildingID, "There is no taller castle")]
    [InlineData(StoreBuildingID, "")]
    public void The_highest_level_has_no_next_one_and_no_price(long building, string told)
    {
        Change(lord =>
        {
            lord[ENUMLIST._FIN_PC_PROVINCEID] = lord.World.Rows("WorldProvince").First(province => lord.World.Cell("WorldProvince", "WP_REQ_LV", province) == 150);
            lord.Build(MainBuildingID, 149);
            lord.Build(StoreBuildingID, 149);
        });
        Visit(building);
        // Shows that the labels are there one level below the top, so their absence afterwards
        // means something.
        Assert.True(game.Sees("5129_LBL_NextPropertyConts") && game.Sees("5129_LBL_ReqSilverConts"));
        Change(lord =>
        {
            lord.Build(MainBuildingID, 150);
            lord.Build(StoreBuildingID, 150);
        });
        // The window stayed open during the change and has to drop the price by itself.
        Assert.False(game.Sees("5129_LBL_NextPropertyConts") || game.Sees("5129_LBL_Cost") || game.Sees("5129_LBL_ReqSilverConts"));
        Assert.Contains(told, game.Text("5129_LBL_Explanation"));
        // Castle and store are both at 150 here, and the usual hint for a building as high as its
        // castle would be wrong at the top.
        Assert.DoesNotContain("Raise the castle first", game.Text("5129_LBL_Explanation"));
    }

    [Fact]
    public void A_lesson_that_takes_several_levels_at_once_names_their_price()
    {
        const long lesson = 7;
        Change(lord =>
        {
            lord.Build(MainBuildingID, 4);
            lord.Build(TrainingBuildingID, 1);
            lord[ENUMLIST._FIN_PC_SILVER] = lord[ENUMLIST._FIN_PC_FAME] = 100_000;
            // Other quests are removed first, so that this lesson alone decides what the window
            // offers.
            lord.Quests.Clear();
            Missions.Begin(lord.World, lord, lesson);
        });
        Visit(TrainingBuildingID);
        Assert.Equal(("Level 4", "Level 4 costs"), (game.Text("5129_LBL_Next"), game.Text("5129_LBL_Cost")));
        // The price is read before the click, as the window shows another one afterwards. The
        // comma between the thousands has to be allowed for.
        var price = long.Parse(game.Text("5129_LBL_ReqSilverConts"), System.Globalization.NumberStyles.AllowThousands, System.Globalization.CultureInfo.InvariantCulture);
        game.Click("5129_BTN_Promotion");
        game.Until(() => CSPlayer.Instance.GetBuildingLV(TrainingBuildingID) == 4);
        // One click led from level 1 to 4, and exactly the price that was shown has been paid.
        Assert.Equal(100_000 - price, CSPlayer.Instance.Silver);
    }

    [Theory]
    [InlineData(CONST_Bread_BID, true)]
    [InlineData(TrainingBuildingID, false)]
    public void The_button_for_a_larger_building_is_framed_only_where_a_lesson_wants_it(long building, bool isFramed)
    {
        const long largerGranary = 5;
        Change(lord =>
        {
            lord.Build(MainBuildingID, 8);
            lord.Build(CONST_Bread_BID, 1);
            lord.Build(TrainingBuildingID, 5);
            Openings.Update(lord.World, lord);
            // Only the lesson about the granary is left, so a frame in another building's window
            // couldn't come from another quest.
            lord.Quests.Clear();
            Missions.Begin(lord.World, lord, largerGranary);
        });
        game.Until(() => game.Sees("5460_BTN_SkipAll"));
        game.Click("5460_BTN_SkipAll");
        game.Wait(1);
        Visit(building);
        // Gives the frame time to appear, which also makes its absence in the other building
        // count.
        game.Wait(3);
        Assert.Equal(isFramed, IsFramed());
        if (!isFramed)
            return;
        game.Click("5129_BTN_PromotionMax");
        game.Wait(1);
        // The click takes the granary from 1 to 4, which fulfils the lesson, so the frame must be
        // gone.
        Assert.Equal((4, false), (CSPlayer.Instance.GetBuildingLV(building), IsFramed()));

        // Without a frame in the window the comparison with true gives false rather than null.
        bool IsFramed() =>
            game.Get<PnxWindow>("5129_WIN_Building").GetControlByType<HighlightFrame>()?.Target.Name.StartsWith("5129_BTN_Promotion") == true;
    }

    [Theory]
    [InlineData(StoreBuildingID, "5129_BTN_Unsettled4", "5149_BTN_Gem", 11)]
    [InlineData(TrainingBuildingID, "5129_BTN_Unsettled5", "5149_BTN_Cmd", 41)]
    public void Gems_and_mastery_open_with_the_castle_wherever_one_looks_for_them(long building, string entry, string belowAnvil, long castle)
    {
        Change(lord =>
        {
            lord.Build(MainBuildingID, castle);
            lord.Build(building, 9);
        });
        // The same feature is reached in two ways, below the anvil and in the building's window,
        // and both have to be open at this castle level.
        game.Click("5121_TGL_CoolStrengthen");
        game.Until(() => game.Sees(belowAnvil));
        Assert.True(game.Get(belowAnvil).Enabled);
        Visit(building);
        Assert.True(game.Get(entry).Enabled);
    }

    [Fact]
    public void People_pay_their_taxes_and_are_left_in_peace_for_a_while()
    {
        Visit(MainBuildingID);
        Assert.False(game.Get("5129_BTN_Unsettled1").Enabled);
        game.PointAt(game.Get("5129_BTN_Unsettled1"));
        Assert.Equal("Opens at level 2.", game.Text("5129_LBL_Explanation"));

        Change(lord => lord.Build(MainBuildingID, 2));
        Visit(MainBuildingID);
        game.Click("5129_BTN_Unsettled1");
        Assert.False(game.Sees("5129_WIN_Building"));
        Assert.Equal("3,750", game.Text("5561_LBL_LevyMoney"));
        game.Click("5561_BTN_Levy");
        // The 3,750 in taxes come on top of the 5,000 that a new player has.
        game.Until(() => game.Text("5133_LBL_Silver") == "8,750");

        // Opened anew, the window must still know that one of the 15 collections is used and that
        // the next has to wait.
        CollectWindow.Close_5561_WIN_Collect();
        CollectWindow.Open_5561_WIN_Collect();
        Assert.Equal((false, "14 / 15"), (game.Get("5561_BTN_Levy").Enabled, game.Text("5561_LBL_LevyCount")));
        Assert.False(game.Get("5561_BTN_StipendReceipt").Enabled);
        // Asks the realm directly, past the disabled button, so the realm itself has to refuse.
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_GAINTAX);
        game.Wait(0.2);
        Assert.Equal("8,750", game.Text("5133_LBL_Silver"));
    }

    [Theory]
    [InlineData(0, 100, 1, 99)]
    [InlineData(9, 100, 5, 95)]
    [InlineData(9, 4, 0, 4)]    // without enough gold, nothing is taken and nothing comes
    public void Gold_makes_people_pay_out_of_turn(long rounds, long gold, long price, long left)
    {
        Change(lord =>
        {
            lord.Build(MainBuildingID, 5);
            lord[ENUMLIST._FIN_PC_LEVEL] = 5;
            lord[ENUMLIST._FIN_PC_FORCE_COLLECT_TAX] = rounds;
            lord[ENUMLIST._FIN_PC_GOLD] = gold;
        });
        CollectWindow.Open_5561_WIN_Collect();
        game.Step();
        // Doubled braces stand for single ones, so this looks for the price between a closing and
        // an opening brace, such as }5{.
        Assert.Equal(price > 0, game.Text("5561_BTN_CoercionLevy").Contains($"}}{price}{{", StringComparison.Ordinal));
        game.DoubleClick(game.Get("5561_BTN_CoercionLevy")); // the second click came before the new price could be read
        game.Wait(0.2);
        // Only one price may be gone after the double click: 100 less 5 leaves 95, not 90 or
        // fewer.
        Assert.Equal($"{left}", game.Text("5133_LBL_Gold"));
        Assert.Equal(price > 0, game.Text("5133_LBL_Silver") != "5,000");
    }

    [Fact]
    public void An_office_brings_privileges_and_gold_takes_them_back()
    {
        const string castle = "5562_TXT_CityProperty";
        // Places of the two skills in the list; the second can be learned only when the first has
        // level 1.
        const int books = 0, word = 6;
        Change(lord =>
        {
            lord.Build(MainBuildingID, 10);
            lord[ENUMLIST._FIN_PC_FAME] = 240;
        });
        Visit(MainBuildingID);
        game.Click("5129_BTN_Unsettled2");
        game.Click("5562_BTN_Promotion");
        game.Until(() => game.Text("5562_LBL_CharacteristicPointContents") == "10");
        Assert.False(game.Get("5562_BTN_Promotion").Enabled);

        game.PointAt(game.Get(castle, word));
        Assert.Equal("Needs: Straight Books L1", game.Text("5330_LBL_ReqSkill2"));
        // Each level is awaited before the next click. Moving the pointer to the other skill and
        // pausing keeps the two clicks on the books apart.
        for (var level = 1; level <= 2; level++)
        {
            game.Click(castle, books);
            game.Until(() => game.Texts(castle, books) is [var text] && text == $"{level}/5");
            game.PointAt(game.Get(castle, word));
            game.Wait(0.5);
        }
        game.Click(castle, word);
        // Two levels of books and one of the other skill have taken 3 of the 10 points.
        game.Until(() => game.Text("5562_LBL_CharacteristicPointContents") == "7");
        Assert.Equal((4, "45,150"), (CSPlayer.Instance.PlusTaxPercent, game.Text("5562_LBL_Pay")));

        game.Click("5562_BTN_INIT");
        game.Until(() => game.Sees("160_BTN_Select"));
        game.Click("160_BTN_Select");
        game.Until(() => game.Text("5562_LBL_CharacteristicPointContents") == "10");
        // Taking the skills back returns all 10 points and sets the books to zero, and the gold
        // left shows that it was paid for.
        Assert.Equal(("0/5", "70"), (Assert.Single(game.Texts(castle, books)), game.Text("5133_LBL_Gold")));
    }
}
