/*
 * Drives the bars and windows around the map as a player would, on the wide layout and on the
 * phone layout. Tests mostly prepare a lord inside the realm with Do, log in through Enter, then
 * click or point and read what the client shows. Realm changes reach the client with a delay, so
 * expected results are awaited with Until, while a fixed Wait comes before checks that something
 * has not happened. Arden serves as the young lord with few windows, Corunne as the advanced one
 * with many. Phone tests set IsTestTolmiUI before they enter.
 */
using Larkon.Realm;
using Larkon.Shared;
using ZPGUIManager;

namespace Larkon.Client.Tests;

/// <summary>The windows around the map: they appear with higher castle levels, lead to other windows, and come back after these.</summary>
public sealed class HudTests : IDisposable
{
    /// <summary>
    /// xUnit creates a new instance of the class for each test case, so every case has its own game
    /// and realm, and changes to a lord don't reach the next test.
    /// </summary>
    readonly TestGame game = TestGame.Started();

    public void Dispose() => game.Dispose();

    void Enter(string name)
    {
        game.Enter(name);
        // The mission button stands for the whole bar here: once it is seen, tests may look up the
        // other controls.
        game.Until(() => game.Sees("5133_BTN_Mission"));
    }

    [Fact]
    public void Each_lord_finds_his_own_and_only_what_leads_somewhere()
    {
        Enter("arden");
        game.Until(() => game.Text("5133_BTN_MissionCount") == "0 / 1");
        Assert.False(game.Sees("5133_GRP_Grain") || game.Sees("5133_BTN_Letter") || game.Sees("5120_BTN_CoolLevy"));
        game.PointAt(game.Get("5133_BTN_GoToWar"));
        Assert.StartsWith("{C FFC85A}To war", game.Text("5131_LBL_Tip"));

        // The second lord enters the same running client. The bar has to be gone first, or the
        // wait inside Enter would be satisfied by Arden's old button.
        SceneRoads.ReturnToTitle();
        Assert.False(game.Sees("5133_BTN_Mission"));
        Enter("corunne");
        game.Until(() => game.Text("5133_BTN_MissionCount") == "0 / 3");
        Assert.True(game.Sees("5133_GRP_Grain") && game.Sees("5120_BTN_CoolLevy"));
        game.Click("5133_BTN_Mission");
        Assert.True(game.Sees("5521_LST_MissionList"));
        game.Wait(0.5);
        game.Click("5133_BTN_Mission");
        Assert.False(game.Sees("5521_LST_MissionList"));
    }

    [Fact]
    public void Trials_wait_for_a_victory_and_say_so()
    {
        // Takes back the victory over Petrel Stack before the login, so that the button is
        // disabled from the start and its tip names what is missing.
        game.Realm.Realm.Do(world => world.FindPlayer("Corunne")!.Nations[FrontRules.PetrelStack][ENUMLIST._FIN_NAT_CLEAR] = 0);
        Enter("corunne");
        Assert.False(game.Get("5135_BTN_HUDBOTTOM_Combination").Enabled);
        game.PointAt(game.Get("5135_BTN_HUDBOTTOM_Combination"));
        Assert.Contains("First win Petrel Stack", game.Text("5131_LBL_Tip"));
    }

    [Fact]
    public void Taxes_wait_for_the_first_mission_and_say_so()
    {
        game.Realm.Realm.Do(world => world.FindPlayer("Arden")!.Build(GameConstants.MainBuildingID, 2));
        Enter("arden");
        game.PointAt(game.Get("5120_BTN_CoolLevy"));
        Assert.Contains("This mission comes first: There is a list", game.Text("5131_LBL_Tip"));
    }

    [Fact]
    public void The_map_of_the_area_waits_for_a_move_out_of_the_first_province()
    {
        game.Realm.Realm.Do(world => world.FindPlayer("Corunne")![ENUMLIST._FIN_PC_PROVINCEID] = 1);
        Enter("corunne");
        game.PointAt(game.Get("5133_BTN_Area"));
        Assert.Contains("move to another province", game.Text("5131_LBL_Tip"));
    }

    [Fact]
    public void The_corner_has_the_face_of_the_lords_leader()
    {
        Enter("corunne");
        // The id is padded to five digits, so a leader with the id 123 would need a picture ending
        // in CMD_00123_MR.
        Assert.EndsWith($"CMD_{CSPlayer.Instance.LeaderOriginID:00000}_MR", game.Get("5107_PIC_Profile").Image?.Name);
    }

    [Fact]
    public void The_season_beside_the_portrait_goes_on()
    {
        Enter("corunne");
        Assert.Equal("Spring", game.Text("5107_LBL_Season"));
        // Only the realm's clock moves. The label has to follow without a click or a new login.
        game.Realm.Clock.Now += TimeSpan.FromDays(3);
        game.Until(() => game.Text("5107_LBL_Season") == "Summer");
    }

    [Fact]
    public void A_sign_tells_what_the_realms_day_brings_but_not_in_the_mine()
    {
        Enter("corunne");
        game.PointAt(game.Get("5299_BOX_Buff"));
        Assert.Contains("Sunday", game.Text("5131_LBL_Tip"));

        // The view is switched on the client alone, so the sign has to vanish because of the place
        // and not because the realm's day has changed.
        CSBackGroundViewController.Instance.ChangeState(BGMapState.BGMapS_Jewel_Dungeon);
        Assert.False(game.Sees("5299_BOX_Buff"));
    }

    [Fact]
    public void A_phone_unfolds_what_it_has_no_room_for()
    {
        GlobalConfig.Instance.IsTestTolmiUI = true;
        Enter("corunne");
        Assert.False(game.Sees("5115_BTN_HUDBOTTOM_General") || game.Sees("5120_BTN_CoolLevy"));
        game.Click("5126_TGL_CoolGroup");
        Assert.True(game.Sees("5120_BTN_CoolLevy"));
        Assert.Equal(game.Get("5127_BTN_Levy").CurViewPosition, game.Get("5120_BTN_CoolLevy").CurViewPosition); // it covers the other one
        // Only one group is unfolded at a time: opening this one folds the levy group, and opening
        // the levy group again hides the item button.
        game.Click("5121_TGL_CoolStrengthen");
        Assert.False(game.Sees("5120_BTN_CoolLevy"));
        game.Click("5126_TGL_CoolGroup");
        Assert.True(game.Sees("5120_BTN_CoolLevy") && !game.Sees("5149_BTN_Item"));
        // The main menu folds the levy group as well. That uncovers 5127_BTN_Levy, which lies at
        // the same place and could not be hit before.
        game.Click("5133_BTN_MainMenu");
        Assert.False(game.Sees("5120_BTN_CoolLevy"));
        game.Click("5127_BTN_Levy");
        game.Until(() => game.Sees("5561_BTN_Levy"));
        game.Press(Engine.Key.Escape);
        game.Click("5133_BTN_MainMenu");
        game.Click("5115_BTN_HUDBOTTOM_General");
        Assert.True(game.Sees("5554_WIN_Troops"));
        Assert.False(game.Sees("5133_BTN_Castle"), "a large window has the screen to itself");
        // The gold changes while the bar is hidden behind the troops window. The bar must show 77
        // when it returns, not the amount it had when it was put away.
        game.Realm.Realm.Do(world => world.FindPlayer("Corunne")![ENUMLIST._FIN_PC_GOLD] = 77);
        game.Wait(1);
        game.Click("5554_BTN_End");
        game.Until(() => game.Sees("5133_BTN_Castle"));
        Assert.Equal("77", game.Text("5133_LBL_Gold"));
    }

    [Fact]
    public void On_a_phone_nothing_is_hit_while_one_types_and_a_battle_shows_what_is_said()
    {
        GlobalConfig.Instance.IsTestTolmiUI = true;
        Enter("corunne");
        game.Click("5134_BTN_Chat");
        Assert.False(game.Get("5133_BTN_Castle").Enabled);
        // The same check box that closes the chat gives the buttons below it back.
        game.Click("5101_TGL_ChattingCheckBox");
        Assert.True(game.Get("5133_BTN_Castle").Enabled);

        CSBackGroundViewController.Instance.ChangeState(BGMapState.BGMapS_None);
        // The line goes straight into the chat manager without the realm, so a single Step is
        // enough to show it.
        CSChatManager.Instance.Update_Chat(ChatType.NORMAL, ChatChannel.WORLD, "Mind your left!");
        game.Step();
        Assert.EndsWith("Mind your left!", game.Text("5103_LBL_ChatOut_All"));
        Assert.Equal((320, 344), (game.Get("5103_LBL_ChatOut_All").ParentWindow!.Rect.X, game.Get("5103_LBL_ChatOut_All").ParentWindow!.Rect.Y));
    }

    [Fact]
    public void The_bag_lets_the_tags_of_the_wars_rest_and_a_finished_mission_unfolds_its_list()
    {
        Enter("corunne");
        // The list is folded by hand first, so that its later appearance can only come from the
        // finished missions.
        game.Click("5133_BTN_CloseView");
        Assert.False(game.Sees("5139_TXT_MissionViewList"));
        game.Click("5118_BTN_HUDBOTTOM_Reinforce");
        Assert.False(game.Get("5142_BTN_CWar").Enabled);
        game.Realm.Realm.Do(world =>
        {
            var lord = world.FindPlayer("Corunne")!;
            // 2 marks a mission as finished. All of them are set, so the test doesn't depend on
            // which missions Corunne has.
            foreach (var mission in lord.Quests.Values)
                mission[ENUMLIST._FIN_QUESTING_FLAG] = 2;
        });
        // Gives the change time to reach the client. Without the wait, the next check would pass
        // simply because nothing had arrived yet.
        game.Wait(0.5);
        Assert.False(game.Sees("5139_TXT_MissionViewList"), "the bag lies there");
        game.Click("5202_BTN_End");
        game.Until(() => game.Sees("5139_TXT_MissionViewList"));
        Assert.True(game.Get("5142_BTN_CWar").Enabled);
    }

    [Fact]
    public void While_commanders_arrive_bars_and_bag_rest_and_then_are_as_usable_as_they_were()
    {
        Enter("corunne");
        game.Click("5118_BTN_HUDBOTTOM_Reinforce");
        game.Realm.Realm.Do(world =>
        {
            var lord = world.FindPlayer("Corunne")!;
            // Announces two commanders whom the lord already owns, so his data stays as it is and
            // only the client's display of arrivals runs. The body is just the ids as raw bytes,
            // one after the other.
            lord.Binary(new(PacketCommandID.PCCOMMAND_GC_CMDLIST_BIN), [.. lord.Commanders.Keys.Take(2).SelectMany(BitConverter.GetBytes)]);
        });
        // The lock has to be seen before its end is awaited. Otherwise the second Until could
        // succeed at once, before the commanders have arrived.
        game.Until(() => !game.Get("5202_BTN_Sort").Enabled);
        Assert.False(game.Get("5133_BTN_Castle").Enabled);
        game.Until(() => game.Get("5202_BTN_Sort").Enabled);
        Assert.True(game.Get("5133_BTN_Castle").Enabled);
        // Selling stays disabled, which shows that the end of the display restores each button's
        // earlier state and doesn't simply enable them all.
        Assert.False(game.Get("5202_BTN_Sell").Enabled);
    }

    [Theory]
    [InlineData(1, new[] { 2 })] // in the middle
    [InlineData(3, new[] { 0, 1, 2 })]
    public void Cards_of_new_commanders_lie_side_by_side(int count, int[] places)
    {
        Enter("corunne");
        game.Realm.Realm.Do(world =>
        {
            var lord = world.FindPlayer("Corunne")!;
            lord.Binary(new(PacketCommandID.PCCOMMAND_GC_CMDLIST_BIN), [.. lord.Commanders.Keys.Take(count).SelectMany(BitConverter.GetBytes)]);
        });
        game.Wait(1.5);
        var cards = GUIManager.Instance.OpenWindows.Where(path => path.Contains("5575_WIN_GainEventCmd"))
            .Select(path => GUIManager.Instance.FindGUIWindow(path)!);
        // The cards are sorted by position because the order in which their windows are listed
        // doesn't matter. The expected places are already ascending.
        Assert.Equal(places.Select(place => MainScreenController.Instance.GetXLength(240 + 136 * place)), cards.Select(card => card.Location.X).Order());
    }

    [Fact]
    public void A_phone_shows_the_way_out_of_a_trial()
    {
        GlobalConfig.Instance.IsTestTolmiUI = true;
        Enter("corunne");
        game.Click("5133_BTN_MainMenu");
        // On a phone this button lies inside the main menu, so the menu has to be unfolded before
        // the click.
        game.Click("5135_BTN_HUDBOTTOM_Combination");
        game.Click("5522_BTN_PrivateDun");
        game.Until(() => game.Sees("5523_BTN_Start"));
        game.Click("5523_BTN_Start");
        game.Until(() => game.Sees("5531_BTN_Out") && game.Sees("5539_BTN_SerchNearEnemy"));
    }

    [Fact]
    public void On_a_phone_a_lesson_leads_through_the_menu()
    {
        GlobalConfig.Instance.IsTestTolmiUI = true;
        Enter("corunne");
        BeginAgain(3);
        // The control that the lesson wants is folded away, so the pointer shows the menu that
        // leads to it.
        game.Until(() => PointedAt == "5133_BTN_MainMenu");
        game.Click("5126_TGL_CoolGroup");
        game.Click("5120_BTN_CoolLevy");
        // Inside the opened window the pointer has to disappear. It may return only after the
        // window is closed, and then begins again at the menu.
        game.Until(() => game.Sees("5561_BTN_End") && PointedAt is null);
        game.Click("5561_BTN_End");
        game.Until(() => PointedAt == "5133_BTN_MainMenu");
        game.Click("5133_BTN_MainMenu");
        // With the menu unfolded, the pointer moves on from the menu button to the entry itself.
        game.Until(() => PointedAt == "5115_BTN_HUDBOTTOM_General");
    }

    [Theory]
    [InlineData(10, false)]
    [InlineData(11, true)]
    public void A_phones_menu_is_unfolded_for_the_ladder_only_once_that_is_open(long castle, bool isOpen)
    {
        GlobalConfig.Instance.IsTestTolmiUI = true;
        game.Realm.Lord("Corunne").Build(GameConstants.MainBuildingID, castle);
        Enter("corunne");
        var way = PhoneGuidance.FindWayTo(GUIManager.GUIPath(WindowPaths.HudFolder + "5113_WIN_PVP"), "5113_BTN_HUDBOTTOM_PVP");
        Assert.Equal(isOpen ? "5133_BTN_MainMenu" : null, way?.Name);
    }

    [Fact]
    public void A_lesson_at_the_bar_waits_until_a_large_window_is_closed()
    {
        Enter("corunne");
        BeginAgain(147);
        game.Until(() => PointedAt == "5118_BTN_HUDBOTTOM_Reinforce");
        game.Click("5138_BTN_HUDBOTTOM_Pub");
        // Waiting for the pointer to leave isn't enough, as it might come back while the window is
        // still open. The three seconds after it rule that out.
        game.Until(() => PointedAt != "5118_BTN_HUDBOTTOM_Reinforce");
        game.Wait(3);
        Assert.NotEqual("5118_BTN_HUDBOTTOM_Reinforce", PointedAt);
        game.Click("5555_BTN_End");
        game.Until(() => PointedAt == "5118_BTN_HUDBOTTOM_Reinforce");
    }

    /// <summary>
    /// Starts a lesson that Corunne may have finished long ago. It is taken out of the finished
    /// ones first, so that it never counts as finished and running at once, and both steps happen
    /// in one visit to the world.
    /// </summary>
    void BeginAgain(long lesson) => game.Realm.Realm.Do(world =>
    {
        var lord = world.FindPlayer("Corunne")!;
        lord.FinishedQuests.Remove(lesson);
        Missions.Begin(world, lord, lesson);
    });

    /// <summary>
    /// The name of the control that the pointer frames, or null while no frame is shown. Sees comes
    /// first so that Get is only asked for a frame that exists. The value is read anew at each use,
    /// which lets Until watch it.
    /// </summary>
    string? PointedAt => game.Sees("HighLightAniBox123") ? game.Get<HighlightFrame>("HighLightAniBox123").Target.Name : null;

    [Fact]
    public void A_castle_that_can_grow_is_raised_from_the_bar()
    {
        Enter("corunne");
        var silver = CSPlayer.Instance.Silver;
        // Puts the pointer on the castle by hand, as a lesson would, to find out below whether
        // raising the castle removes it for good.
        GUIManager.Instance.HighLightControl(game.Get("5133_BTN_Castle"), GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LN);
        game.Click("5133_BTN_UpgradeCastle");
        game.Wait(2);
        game.Click("160_BTN_Select");
        game.Until(() => CSPlayer.Instance.GetBuildingLV(GlobalVar.MainBuildingID) == 32);
        Assert.True(CSPlayer.Instance.Silver < silver);
        // Looks eight times, a quarter of a second apart, so that a pointer which returns only
        // briefly within these two seconds is noticed too.
        for (var steps = 0; steps < 8; steps++)
        {
            game.Wait(0.25);
            Assert.NotEqual("5133_BTN_Castle", PointedAt);
        }
    }

    [Fact]
    public void A_castle_that_is_too_tall_for_its_province_is_led_to_the_island()
    {
        Enter("corunne");
        game.Realm.Realm.Do(world =>
        {
            var lord = world.FindPlayer("Corunne")!;
            // Builds the castle up to the limit of the lord's present province. The goods that
            // follow rule out a lack of means, so the province is the only thing in the way.
            lord.Build(GlobalVar.MainBuildingID, BuildingRules.HighestLevel(world.Tables, lord, GlobalVar.MainBuildingID));
            lord.Receive(Goods.Silver(1_000_000_000) + Goods.Of(ENUMLIST._FIN_PC_IRON, 10_000_000) + Goods.Of(ENUMLIST._FIN_PC_FAME, 10_000_000));
        });
        game.Until(() => game.Sees("5133_BTN_UpgradeCastle"));
        game.Wait(1);
        game.Click("5133_BTN_UpgradeCastle");
        // The button asks about moving instead of raising the castle, and accepting leads to the
        // map of the world.
        Assert.Contains("on the island?", game.Text("160_LBL_Message"));
        game.Wait(0.5);
        game.Click("160_BTN_Select");
        game.Until(() => CSPlayer.Instance.CurBGMapState == BGMapState.BGMapS_World);
    }

    [Fact]
    public void A_day_brings_one_gift()
    {
        Enter("corunne");
        var silver = CSPlayer.Instance.Silver;
        game.PointAt(game.Get("5106_BTN_Event"));
        var taxes = CSPlayer.Instance.CollectTaxAmount;
        // The first day's entry holds the day's number and the gift, which is as much silver as
        // one collection of taxes. The doubled braces put a literal {N} between name and amount,
        // so 12000 would read Silver{N}12,000.
        Assert.Equal(["1", $"Silver{{N}}{taxes:N0}"], game.Texts("5335_TXT_DayEventList", 0).Select(text => text.Trim()));
        game.Click("5106_BTN_Event");
        game.Until(() => !game.Get("5106_BTN_Event").Enabled);
        // The pointer has to leave the button first, so that coming back opens the calendar afresh
        // although the button is disabled by now.
        game.PointAt(game.Get("5133_BTN_Castle"));
        game.PointAt(game.Get("5106_BTN_Event"));
        Assert.True(game.Sees("5335_TXT_DayEventList"), "the calendar can be read all day");
        // Asks for the gift once more past the disabled button. The realm has to refuse by itself:
        // the silver may have grown by one gift only.
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_PRESENT);
        game.Wait(1);
        Assert.Equal(silver + taxes, CSPlayer.Instance.Silver);

        // 28 gifts are taken as received. The next day has to offer a gift again and start the
        // count at 0.
        game.Realm.Realm.Do(world => world.FindPlayer("Corunne")![ENUMLIST._FIN_PC_ACC_PRESENT] = 28);
        game.Realm.Clock.Now += TimeSpan.FromDays(1);
        game.Until(() => game.Sees("5106_BTN_Event") && game.Get("5106_BTN_Event").Enabled);
        Assert.Equal(0, CSPlayer.Instance.GetPlayerData(0, ENUMLIST._FIN_PC_ACC_PRESENT));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_young_lord_who_has_taken_his_gift_learns_when_the_next_one_comes(bool isPhone)
    {
        // Set in both cases, so that the wide layout is chosen explicitly as well.
        GlobalConfig.Instance.IsTestTolmiUI = isPhone;
        game.Realm.Realm.Do(static world => world.FindPlayer("Arden")!.Build(GameConstants.MainBuildingID, 4));
        Enter("arden");
        game.Click("5106_BTN_Event");
        game.Until(() => !DailyGift.HasGift);
        game.Wait(1);
        // Leaves the button and returns, so that the tip is built again with the gift already
        // taken.
        game.PointAt(game.Get("5133_BTN_Castle"));
        game.PointAt(game.Get("5106_BTN_Event"));
        Assert.EndsWith("The next one comes tomorrow.", game.Text("5131_LBL_Tip"));
        if (isPhone)
        {
            // A phone has no hovering pointer, so a tap on the button has to open the calendar
            // even after the gift is taken.
            game.Click("5106_BTN_Event");
            Assert.True(game.Sees("5335_TXT_DayEventList"), "a finger finds the calendar");
        }
    }

    [Fact]
    public void The_pointer_leaves_the_sign_beside_it_free_on_phones()
    {
        GlobalConfig.Instance.IsTestTolmiUI = true;
        Enter("arden");
        GUIManager.Instance.HighLightControl(game.Get("5133_BTN_Mission"), GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LW);
        game.Step();
        // An empty intersection means that the pointer's window and the sign share no area at all.
        Assert.True(game.Get("5468_WIN_MousClick").CurViewPosition.Intersect(game.Get("5299_BOX_Buff").CurViewPosition).IsEmpty);
    }

    [Fact]
    public void It_makes_way_for_a_battle_and_comes_back_as_it_was()
    {
        Enter("arden");
        // The castle's button is marked as the current view by its background. The comparison with
        // the world's button makes sure that there is a mark which could get lost.
        var shining = game.Get("5133_BTN_Castle").Style.Normal.Background;
        Assert.NotEqual(shining, game.Get("5133_BTN_World").Style.Normal.Background);

        HudMenu.Instance.SleepHUDMenu();
        Assert.False(game.Sees("5133_BTN_Castle") || game.Sees("5133_BTN_Mission") || game.Sees("5107_PIC_Profile"));
        // Has to bring back the mark as well as the limits: the world's button must not become
        // usable just because the bar was built again.
        HudMenu.Instance.InitHUDMenu();

        Assert.Equal(shining, game.Get("5133_BTN_Castle").Style.Normal.Background);
        Assert.False(game.Get("5133_BTN_World").Enabled);
    }
}
