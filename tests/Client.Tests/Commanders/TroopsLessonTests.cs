/*
 * Checks where the arrows and frames lead a player who has a lesson to do or something to improve
 * in his army. A test usually prepares the lord with Change, LackNothing or Stand, starts a lesson
 * with Learn, opens a tab, and follows the pointer step by step. PointedAt and HighlightFrame tell
 * what is framed inside the troops window, while GUIManager.PointedControl tells what is pointed
 * at on the whole screen. Longer ways are walked by an ObedientLord, who does what he is led to
 * until a goal is reached or a limit of deeds runs out.
 */
using Larkon.Realm;
using Larkon.Shared;
using ZPGUIManager;

namespace Larkon.Client.Tests;

public sealed class TroopsLessonTests : CommanderStory
{
    const long Cheldar = 90;

    /// <summary>
    /// Reads the frame that is a child of the troops window. It is null when there is no frame or
    /// the frame has no target, so a comparison with a name simply fails then.
    /// </summary>
    string? PointedAt => game.Get<PnxWindow>("5554_WIN_Troops").GetControlByType<HighlightFrame>()?.Target?.Name;

    /// <summary>Removes all reasons for more urgent hints: three commanders have gear, the barracks are full, and there is a field.</summary>
    void LackNothing() => Change(lord =>
    {
        // A formation stores commander ids under consecutive keys from _FIN_POS_CMD_ID1, so places
        // 0 to 2 receive the first three commanders.
        var formation = lord.Formations.Values.First();
        for (var place = 0; place < 3; place++)
            formation[ENUMLIST._FIN_POS_CMD_ID1 + place] = Mine[place];
        // The first three get level 12 and later ones level 1, so those who march stay ahead of
        // the reserve. Nobody keeps growth points, which would be a reason for a hint.
        foreach (var (id, commander) in lord.Commanders)
        {
            (commander[ENUMLIST._FIN_LV], commander[ENUMLIST._FIN_GROW_POINT]) = (Array.IndexOf(Mine, id) < 3 ? 12 : 1, 0);
            foreach (var thing in (long[])[1101, 10101, 20101, 30101, 40101, 45101])
            {
                lord.World.Supply.Item(lord, thing);
                // Supply.Item puts the thing into the bag under a key that isn't returned. The
                // last entry with this item id is taken, and it keeps its key when it moves to the
                // commander's gear.
                var (key, item) = lord.Bag.Last(one => one.Value[ENUMLIST._FIN_ITEM_ID] == thing);
                lord.Bag.Remove(key);
                lord.Gear[id][key] = item;
            }
            // Counts the commander anew once his level and all six pieces are in place; an earlier
            // call would miss what is put on later.
            lord.World.Supply.Count(lord, commander);
        }
        lord[ENUMLIST._FIN_PC_SILVER] = 65_000;
        lord.World.Settle(lord, Land.Farm, lord[ENUMLIST._FIN_PC_PROVINCEID]);
        Plots.TellPlaces(lord.World, lord);
        // Comes last, so the number of troops is worked out from the lord as the steps above have
        // left him.
        lord[ENUMLIST._FIN_PC_TROOPS] = Stores.Troops(lord.World.Tables, lord);
    });

    /// <summary>
    /// Takes the lesson off the finished ones before it begins, so a lesson that the lord already
    /// has behind him can be played again.
    /// </summary>
    void Learn(long lesson) => Change(lord =>
    {
        lord.FinishedQuests.Remove(lesson);
        Missions.Begin(lord.World, lord, lesson);
    });

    [Fact]
    public void A_lesson_points_at_the_tab_and_then_at_what_is_used_there()
    {
        Learn(41);
        Open("5554_TAB_General");
        Assert.Equal("5554_TAB_Training", PointedAt);
        game.Click("5554_TAB_Training");
        var pupil = game.Get<PnxWindow>("5554_WIN_Troops").GetControlByType<HighlightFrame>()!.Target;
        // The frame must lie on somebody outside the formations, although those who march are in
        // the list as well.
        Assert.False(CSPlayer.Instance.IsCMDInAllPos(Assert.IsType<PnxSlot>(pupil).Data.KeyValue), "whoever marches along would be missed");
        game.Click(pupil);
        game.Until(() => PointedAt == "5554_BTN_Training");
        game.Click("5554_BTN_Training");
        game.Until(() => IsFilled("5554_TXT_Traning", 0));
        // Gives the pointer time to move on; right after the slot is filled, the old frame could
        // still be there.
        game.Wait(1);
        Assert.NotEqual("5554_BTN_Training", PointedAt);
    }

    [Fact]
    public void Showing_off_is_for_somebody_who_marches_and_its_lesson_pays_for_it()
    {
        const long inFrontOfTheTown = 43;
        // Joins before LackNothing, because that gives gear only to commanders who are already
        // there.
        var reserve = Join(Cheldar);
        LackNothing();
        Change(lord => lord[ENUMLIST._FIN_PC_FAME] = 1_000);
        Learn(inFrontOfTheTown);
        Open("5554_TAB_Training");
        // Chooses the one who doesn't march on purpose: the frame must still lead to somebody who
        // fights.
        game.Click(Line(reserve));
        game.Wait(0.1);
        var pupil = Assert.IsType<PnxSlot>(game.Get<PnxWindow>("5554_WIN_Troops").GetControlByType<HighlightFrame>()!.Target);
        Assert.Contains(pupil.Data.KeyValue, ArmyPointers.WhoFights());
        // Raises the three who march to the lord's own level, which leaves them no room to train.
        Change(lord =>
        {
            foreach (var marching in Mine.Take(3))
                lord.Commanders[marching][ENUMLIST._FIN_LV] = lord[ENUMLIST._FIN_PC_LEVEL];
        });
        Assert.False(LessonNeeds.AreMet(inFrontOfTheTown)); // they can't learn before the castle grows

        // Ties the table to the rules: the fame that the lesson pays must equal what training at
        // LevelForFame costs. A change to only one of them fails here.
        Assert.Equal(TrainingRules.Fame(TrainingRules.LevelForFame), Ask(lord => lord.World.Cell("Quest", "QUEST_RETURN_VALUE2", inFrontOfTheTown)));
    }

    [Fact]
    public void The_list_is_turned_to_whoever_is_to_be_placed()
    {
        const long placeCheldar = 22, better = 112;
        // Twelve others fill the list, so the wanted commander's line has to be scrolled into view
        // before IsInView can hold.
        for (var others = 0; others < 12; others++)
            Join(better);
        var asked = Join(Cheldar);
        Learn(placeCheldar);
        Open("5554_TAB_Disposition");
        Assert.Equal(asked, CursorHints.WithoutPlace(game.Get<PnxWindow>("5554_WIN_Troops"))?.Data.KeyValue);
        Assert.True(HighlightFrame.IsInView(Line(asked)));
        game.Until(() => game.Sees("5476_LBL_Hint"));

        // The hint of the window doesn't cover another window in front of it.
        Change(lord => lord.Commanders[asked][ENUMLIST._FIN_GROW_POINT] = 3);
        // The button becomes enabled only after the growth points have reached the client, so the
        // click has to wait for it.
        game.Until(() => Line(asked).GetControl("5554_BTN_GeneralBuildUp")!.Enabled);
        game.Click(Line(asked).GetControl("5554_BTN_GeneralBuildUp")!);
        game.Until(() => game.Sees("5201_BTN_Close"));
        Assert.False(game.Sees("5476_LBL_Hint"));
        game.Click("5201_BTN_Close");
        game.Until(() => game.Sees("5476_LBL_Hint"));

        // It stays beside what it is about.
        var (troops, hint) = (game.Get<PnxWindow>("5554_WIN_Troops"), game.Get<PnxWindow>("5476_WIN_TutorialMouseDrop"));
        // Measured before the drag. An equal offset afterwards shows that the hint moved along
        // with the window by the same -60 and 30.
        var distance = hint.Rect.Position - troops.Rect.Position;
        troops.DragBy(new(-60, 30));
        Assert.Equal(distance, hint.Rect.Position - troops.Rect.Position);
    }

    /// <summary>The first commander has the place of the first day, or another one that the player has chosen.</summary>
    [Theory]
    [InlineData(6)]
    [InlineData(5)]
    [InlineData(1)]
    public void Arrows_give_everybody_a_row_of_his_own_where_no_warning_follows(int first)
    {
        // Places the first commander before the lesson begins and Cheldar joins, so the arrows
        // have to work around a choice that is already made.
        Stand(first);
        Learn(LessonOf.Places);
        Join(Cheldar);
        Open("5554_TAB_Disposition");
        PlaceNext();
        Assert.True(Ask(lord => lord.HasInFront(Cheldar)));

        Change(lord =>
        {
            // Ends the lesson, so the second placing follows the general advice about the army and
            // no longer a lesson's demand.
            lord.Quests.Clear();
            lord.FinishedQuests[LessonOf.Places] = new();
        });
        PlaceNext();
        // The second one to be placed must bring somebody who shoots into the fight, without a
        // warning about the order of battle.
        Assert.Contains(ArmyPointers.WhoFights(), one => ArmyPointers.Shoots(CSPlayer.Instance.GetCommander(one)!));
        Assert.False(ArmyPointers.IsBadlyPlaced);

        // After a defeat the player reads what speaks against two in one row.
        Stand(5, 6);
        Assert.True(ArmyPointers.IsBadlyPlaced);
    }

    [Fact]
    public void Whoever_has_filled_the_front_is_led_to_give_one_of_these_places_to_whom_a_lesson_asks_for()
    {
        Change(lord => lord.Build(GameConstants.TrainingBuildingID, 21)); // room for a fourth
        // Three commanders hold the front, so Cheldar can get there only by taking a place that is
        // already given away, even though a fourth may march.
        Stand(3, 6, 9);
        Learn(LessonOf.Places);
        Join(Cheldar);
        Open("5554_TAB_Disposition");
        PlaceNext();
        Assert.True(Ask(lord => lord.HasInFront(Cheldar)));
    }

    /// <summary>Gives the first commanders these places, and nobody else any.</summary>
    void Stand(params long[] places) => Change(lord =>
    {
        // Places count from 1 and the keys from _FIN_POS_CMD_ID1, hence the - 1. In Stand(3, 6,
        // 9), place 6 has index 1 and gets Mine[1] under the key + 5, while place 5 isn't listed
        // and is emptied with 0.
        foreach (var place in BattlePlaces.All)
            lord.Formations.Values.First()[ENUMLIST._FIN_POS_CMD_ID1 + place - 1] = places.Contains(place) ? Mine[Array.IndexOf(places, place)] : 0;
    });

    /// <summary>Drags the next commander to the framed place, as the arrows ask for.</summary>
    void PlaceNext()
    {
        var window = game.Get<PnxWindow>("5554_WIN_Troops");
        // The frame may first lie on something other than a slot, so this waits until it shows a
        // place to drop on.
        game.Until(() => window.GetControlByType<HighlightFrame>()?.Target is PnxSlot);
        var (next, place) = (CursorHints.WithoutPlace(window)!, window.GetControlByType<HighlightFrame>()!.Target);
        // The id is kept before the drag, because the slot's content may be different afterwards.
        var commander = next.Data.KeyValue;
        game.Drag(next, place);
        game.Until(() => ArmyPointers.WhoFights().Contains(commander));
    }

    [Fact]
    public void Whoever_has_looked_at_another_formation_is_led_to_the_one_that_marches()
    {
        Open("5554_TAB_Disposition");
        Assert.IsType<PnxSlot>(game.Get<PnxWindow>("5554_WIN_Troops").GetControlByType<HighlightFrame>()!.Target);
        game.Click("5554_BTN_FomationChange");
        // Index 1 is the second formation, which is only looked at and doesn't march.
        game.Click("5573_TXT_FormationList", 1);
        game.Click("5573_BTN_Select");
        game.Until(() => PointedAt == "5554_BTN_End");
        // Leaving and opening the window again brings back the marching formation, where a place
        // can be framed once more.
        game.Click("5554_BTN_End");
        game.Until(() => !TroopsWindow.IsOpen_5554_WIN_Troops());
        Open("5554_TAB_Disposition");
        var place = Assert.IsType<PnxSlot>(game.Get<PnxWindow>("5554_WIN_Troops").GetControlByType<HighlightFrame>()!.Target);
        game.Drag(CursorHints.WithoutPlace(game.Get<PnxWindow>("5554_WIN_Troops"))!, place);
        // One commander fought before, so two show that the drag has changed the formation that
        // marches.
        game.Until(() => ArmyPointers.WhoFights().Count() == 2);
    }

    [Fact]
    public void Whoever_looks_at_his_commanders_before_he_is_asked_to_is_led_out_and_in_again()
    {
        // Removes other reasons for hints, then opens the window before the lesson begins. That
        // order is the case under test: the lesson finds the window already open and has to lead
        // out through its end button first.
        LackNothing();
        Open("5554_TAB_General");
        Learn(LessonOf.Commanders);
        game.Until(() => GUIManager.Instance.PointedControl?.Name == "5554_BTN_End", seconds: 30);
        game.Click("5554_BTN_End");
        game.Until(() => GUIManager.Instance.PointedControl?.Name == "5115_BTN_HUDBOTTOM_General");
    }

    /// <summary>On a phone, the window of the commanders is behind both of them.</summary>
    [Fact]
    public void Whatever_is_more_urgent_a_small_window_is_left_before_the_large_one_behind_it()
    {
        GlobalConfig.Instance.IsTestTolmiUI = game.Game.Router.IsFinger = true;
        // No troops but enough food gives the lord something more urgent than the small window,
        // which must nevertheless be closed first.
        Change(lord => (lord[ENUMLIST._FIN_PC_TROOPS], lord[ENUMLIST._FIN_PC_FOOD]) = (0, 1_000));
        Open("5554_TAB_General");
        BuildUpWindow.Instance.Open_5201_WIN_BildUp(Mine[0]);
        game.Until(() => GUIManager.Instance.PointedControl?.ParentWindow?.Name == "5201_WIN_BildUp");
        game.Click("5201_BTN_End");

        // Repeats the check with another small window, so the rule doesn't hold for the first one
        // alone.
        ResetWindow.Open_5589_WIN_ResetMos(Mine[0]);
        game.Until(() => GUIManager.Instance.PointedControl?.Name == "5589_BTN_End", seconds: 30);
    }

    /// <summary>Old gear must not be taken for a gem or a pouch. If the bag is full, there is no room for the content of a pouch.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Lessons_about_gems_lead_to_each_and_end_when_it_is_used(bool isBagFull)
    {
        const long pieces = 167, pouch = 168, ruby = 169, cut = 170, reedFan = 5101, amethyst = 65035;
        Change(lord =>
        {
            lord.Receive(Goods.Thing(60019, 30) + Goods.Thing(amethyst));
            // Without isBagFull the loop ends at once. Otherwise reed fans fill the bag up to its
            // last slot, after the pieces and the amethyst have gone in.
            while (isBagFull && lord.Bag.Count < lord[ENUMLIST._FIN_PC_MAX_ITEMSLOT])
                lord.Receive(Goods.Thing(reedFan));
            lord.Done[(long)Deed.WearGear] = 5;
            // All four lessons are made open again, but only the first is begun below; the others
            // have to follow from finishing the one before.
            foreach (var lesson in (long[])[pieces, pouch, ruby, cut])
                lord.FinishedQuests.Remove(lesson);
        });
        Learn(pieces);
        var lord = new ObedientLord(game);
        // Fifty deeds are the limit, so arrows that lead in a circle fail the test instead of
        // running forever. The road walked so far is the message of each failure.
        for (var deeds = 0; deeds < 50 && !Ask(one => one.HasFinished(cut)); deeds++)
            Assert.True(lord.GoOn(), lord.Road);
        Assert.True(Ask(one => one.HasFinished(cut)), lord.Road);
        Assert.Contains(Ask(one => one.Gear.Values.SelectMany(worn => worn.Values).Select(thing => thing[ENUMLIST._FIN_ITEM_ID]).ToList()), thing => thing == 65001);
    }

    [Fact]
    public void An_errand_to_merge_shows_whom_and_then_the_button()
    {
        const long errand = 10497, ferrane = 49, pallisane = 15;
        // Two of the same commander, as merging needs. They differ in the second argument, and the
        // frame must show the one with 7 first.
        var (wise, young) = (Join(pallisane, 7), Join(pallisane));
        Join(ferrane, 9); // wanted in council
        Change(lord =>
        {
            lord.Bag.Clear();
            // The first three march at level 20, so the two who are to be merged stay out of the
            // formation.
            foreach (var place in Enumerable.Range(0, 3))
            {
                lord.Formations.Values.First()[ENUMLIST._FIN_POS_CMD_ID1 + place] = Mine[place];
                lord.Commanders[Mine[place]][ENUMLIST._FIN_LV] = 20;
                lord.World.Supply.Count(lord, Mine[place]);
            }
        });
        Learn(errand);
        Open("5554_TAB_General");
        game.Until(() => PointedAt == "5554_TAB_Mix");
        game.Click("5554_TAB_Mix");
        game.Until(() => game.Sees("5472_BTN_End"));
        game.Click("5472_BTN_End");
        game.Wait(1);

        // The bag covers the commanders.
        game.Click("5118_BTN_HUDBOTTOM_Reinforce");
        game.Until(() => GUIManager.Instance.PointedControl?.Name == "5202_BTN_End");
        game.Click("5202_BTN_End");
        foreach (var next in (long[])[wise, young])
        {
            // Compares the id in the framed slot, not just its kind, so a frame that still lies on
            // the previous commander doesn't count.
            game.Until(() => game.Get<PnxWindow>("5554_WIN_Troops").GetControlByType<HighlightFrame>()?.Target is PnxSlot { Data.KeyValue: var shown } && shown == next);
            game.Click(game.Get<PnxWindow>("5554_WIN_Troops").GetControlByType<HighlightFrame>()!.Target);
            // The click has put him on a card, so this one has nothing left to do, and no reason to complain.
            game.Click("5554_BTN_MixSelect");
            Assert.False(MsgSystem.Instance.IsMSGDialogOpend);
        }
        game.Until(() => PointedAt == "5554_BTN_Mix");
    }

    [Fact]
    public void Whoever_has_lost_in_gear_for_beginners_is_led_to_the_market()
    {
        LackNothing();
        const string market = "5137_BTN_HUDBOTTOM_Store";
        // Looks for the frame in the window that holds the market button. The pattern asks for a
        // frame that is wanted and has this button as its target, and is false if there is no
        // frame.
        bool isLedThere() => game.Get(market).ParentWindow!.GetControlByType<HighlightFrame>() is { IsWanted: true, Target.Name: market };
        // Five seconds without an arrow show that it comes from the defeat and was not there
        // anyway.
        game.Wait(5);
        Assert.False(isLedThere());
        Defeats.Learn(position: 10111, isWon: false);
        // Takes away the current pointer, so the way to the market doesn't have to wait behind it.
        GUIManager.Instance.DeHighLightControl(GUIManager.Instance.PointedControl);
        game.Until(isLedThere);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void After_a_clear_defeat_an_army_grows_more_before_it_goes_back(bool isClose)
    {
        const long position = 10111;
        // Set before the defeat is learned, so that 1,000 is the power with which the army lost.
        // Growing by a tenth to 1,100 is enough after a close defeat, but not after a clear one.
        Change(lord => lord[ENUMLIST._FIN_PC_CURRENT_POWER] = 1000);
        Defeats.Learn(position, isWon: false, isClose);
        Assert.True(Defeats.IsTooStrong(position));
        Change(lord => lord[ENUMLIST._FIN_PC_CURRENT_POWER] = 1100);
        Assert.Equal(!isClose, Defeats.IsTooStrong(position));
    }

    [Fact]
    public void Only_somebody_much_better_takes_a_place_between_two_battles()
    {
        const long norrek = 108;
        CSBackGroundViewController.Instance.ChangeState(BGMapState.BGMapS_Scenario);
        game.Until(() => CSPlayer.Instance.CurBGMapState == BGMapState.BGMapS_Scenario);
        Join(Cheldar, 10);
        // Cheldar joins with the same 10 as the next one, yet he is no reason for a change.
        Assert.Null(ArmyPointers.WantedRelief);
        var relief = Join(norrek, 10);
        Assert.Equal(relief, ArmyPointers.WantedRelief?.Fresh.CMDID);
        // The one who would be relieved now has level 18, so the exchange no longer pays. The new
        // count makes the higher level tell in the comparison.
        Change(lord =>
        {
            lord.Commanders[Mine[0]][ENUMLIST._FIN_LV] = 18;
            lord.World.Supply.Count(lord, Mine[0]);
        });
        Assert.Null(ArmyPointers.WantedRelief); // the army would be weaker
    }

    [Fact]
    public void Whoever_relieves_another_is_to_grow_first_and_the_army_gets_no_weaker()
    {
        const long hushkar = 48;
        LackNothing();
        // Joins after LackNothing, so he has no gear from it and still has to grow on the way into
        // the army.
        var relief = Join(hushkar, 12);
        long power() => Ask(one => one[ENUMLIST._FIN_PC_CURRENT_POWER]);
        // The power is measured here, before the first deed; power() asks the realm again at each
        // call.
        var (before, lord) = (power(), new ObedientLord(game));
        Assert.NotNull(ArmyPointers.WantedRelief);
        for (var deeds = 0; deeds < 20 && !ArmyPointers.WhoFights().Contains(relief); deeds++)
            Assert.True(lord.GoOn(), lord.Road);
        // He must have spent his growth points as well as taken a place. The range below then
        // allows equal or more power, but no loss.
        Assert.True(ArmyPointers.WhoFights().Contains(relief) && Of(relief, ENUMLIST._FIN_GROW_POINT) == 0, lord.Road);
        Assert.InRange(power(), before, long.MaxValue);
    }

    [Fact]
    public void Whoever_has_no_orders_left_hears_so_and_is_led_into_no_battle()
    {
        // One order is left, not zero, and this already counts as used up. Troops are given so
        // that a lack of them can't be the reason.
        Change(lord => (lord[ENUMLIST._FIN_PC_ORDER], lord[ENUMLIST._FIN_PC_TROOPS]) = (1, 1_000));
        CSBackGroundViewController.Instance.ChangeState(BGMapState.BGMapS_Scenario);
        Assert.Contains("orders are used up", Told());
        game.Wait(3);
        Assert.False(MapArrows.IsHavingArrowBtns());
    }

    [Fact]
    public void A_house_that_somebody_has_just_asked_for_comes_before_a_larger_castle()
    {
        // The house and its lesson happen to have the same number, but one is a building id and
        // the other a quest id.
        const long granary = 5, lessonOfGranary = 5;
        Change(lord => lord.Build(granary, 1));
        Assert.False(LessonPointers.HasBetterThanCastle);
        Learn(lessonOfGranary);
        game.Until(() => LessonPointers.HasBetterThanCastle);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_spear_in_the_bag_is_shown_and_then_the_button_that_puts_it_on(bool goesOn)
    {
        Learn(9);
        Change(lord => lord.Build(GameConstants.TrainingBuildingID, 4));
        Open("5554_TAB_General");
        Assert.Equal("5554_PIC_Item", PointedAt);
        game.Click("5554_TXT_Gear", 0);
        Assert.Equal("5554_BTN_Equip", PointedAt);

        // After that, closing the bag also closes this window, unless the player has opened another tab in it.
        BagWindow.Open_5202_WIN_Gear();
        game.Step();
        game.Click("5554_BTN_Equip");
        game.Until(() => game.Sees("5460_BTN_SkipAll"));
        HearOut();
        // An empty bag leaves no further gear to put on, so nothing else holds the player in this
        // window.
        Change(lord => lord.Bag.Clear());
        if (goesOn)
            game.Click("5554_TAB_Disposition");
        else
            BagWindow.Delete_5202_WIN_Gear();
        game.Wait(1);
        // The bag is closed in both cases. The troops window stays open only if the player has
        // gone on to another tab; otherwise it closes together with the bag.
        Assert.Equal((false, goesOn), (game.Sees("5202_BTN_End"), TroopsWindow.IsOpen_5554_WIN_Troops()));
    }

    [Fact]
    public void Without_orders_the_way_leads_to_the_trials_and_from_there_to_the_ladder()
    {
        LackNothing();
        Change(lord =>
        {
            TestExpedition.OpenWay(lord);
            lord.Nations[FrontRules.PetrelStack][ENUMLIST._FIN_NAT_CLEAR] = 1;
        });
        // Brings the buttons of the screen in line with what has just been opened, since the
        // arrows below point at them.
        HudLevels.CheckHUDMenu();
        Change(lord =>
        {
            // Takes away silver, taxes, orders and the other counts that could lead elsewhere
            // first.
            lord[ENUMLIST._FIN_PC_SILVER] = lord[ENUMLIST._FIN_PC_COLLECT_TAX] = lord[ENUMLIST._FIN_PC_ORDER] = 0;
            lord[ENUMLIST._FIN_PC_DUN_LEFTCOUNT] = lord[ENUMLIST._FIN_PC_LEFT_PRESENT] = 0;
        });
        game.Click(Next("5135_BTN_HUDBOTTOM_Combination"));
        game.Click(Next("5522_BTN_PrivateDun"));
        Next("5523_BTN_Start");

        // With no private trials left, the arrow has to go on to the next thing, the ladder.
        Change(lord => lord[ENUMLIST._FIN_PC_PDUN_LEFTCOUNT] = 0);
        game.Click("5523_BTN_End");
        Next("5113_BTN_HUDBOTTOM_PVP");

        // Waits until the arrow points at this button and returns its name, so the result can be
        // clicked directly. Where the result is dropped, only the arrow is checked.
        string Next(string button)
        {
            game.Until(() => GUIManager.Instance.PointedControl?.Name == button, seconds: 30);
            return button;
        }
    }
}
