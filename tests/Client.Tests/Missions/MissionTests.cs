/*
 * Tests missions from two sides. Some tests play a whole client, after Entered has written Arden's
 * history into the realm and before he signs in. Others let a guest send single commands to a
 * realm and read the lord's data there. Finished missions lie in FinishedQuests and running ones
 * in Quests with a flag, and which ones are there, together with the level of the main building,
 * decides what is shown or offered next. Finish, Entered and CalledToWar prepare that state, while
 * Shows and Follow read or await the screen.
 */
using System.Numerics;
using Larkon.Realm;
using Larkon.Shared;
using ZPGUIManager;
using Record = Larkon.Realm.Record;

namespace Larkon.Client.Tests;

/// <summary>Missions: how they begin, are shown, are completed, and pay rewards.</summary>
public sealed class MissionTests
{
    const string View = "5139_TXT_MissionViewList";

    [Fact]
    public void A_mission_is_done_and_paid_and_the_next_one_appears()
    {
        using var game = Entered(lord => Finish(lord, 148, 3));
        game.Until(() => Shows(game, "There is a list"));
        game.Click(View, 0);
        // This lesson asks for no more than opening it from the list, so it can be completed at
        // once.
        game.Until(() => game.Get("5520_BTN_Complete").Enabled);
        Assert.Equal("Cleared", game.Text("5520_LBL_Progressing"));
        game.Click("5520_BTN_Complete");
        game.Until(() => game.Text("5133_LBL_Silver") == "5,940");
        game.Until(() => Shows(game, "A sound roof"));

        // The building is raised in the realm without a click. The mission then pays by itself:
        // 5,940 and 940 make 6,880.
        game.Realm.Realm.Do(world => world.FindPlayer("Arden")!.Build(GameConstants.MainBuildingID, 2));
        game.Until(() => game.Text("5133_LBL_Silver") == "6,880");
        game.Until(() => Shows(game, "Two houses, one hat"));
    }

    [Fact]
    public void The_first_lesson_is_also_done_by_folding_the_list_where_its_arrow_points()
    {
        using var game = Entered(lord => Finish(lord, 148, 3));
        game.Until(() => Shows(game, "There is a list"));
        game.Click("5133_BTN_CloseView");
        game.Until(() => game.Text("5133_BTN_MissionCount") == "1 / 1");
    }

    [Fact]
    public void An_empty_list_says_which_castle_brings_more()
    {
        using var game = Entered(lord =>
        {
            Finish(lord, 148, 1, 3, 2, 4, 6, 7, 22, 9);
            // Level 4 is one short of the level that the text must name.
            lord.Build(GameConstants.MainBuildingID, 4);
        });
        // The list is opened only after the client has learned of the last mission written above.
        game.Until(() => CSPlayer.Instance.GetPlayerInfo(0).IsHavingQuestCom(9));
        MissionListWindow.OpenMissionLeft(0);
        game.Until(() => game.Sees("5521_LBL_Empty"));
        Assert.EndsWith("More will come with castle level 5.", game.Text("5521_LBL_Empty"));
    }

    [Fact]
    public void An_empty_list_says_which_victory_brings_more()
    {
        using var game = TestGame.Started(new TestRealm(hasOpening: true));
        game.EnterRealm();
        game.Until(() => game.Sees("5133_BTN_Mission"));
        MissionListWindow.OpenMissionLeft(0);
        game.Until(() => game.Sees("5521_LBL_Empty"));
        Assert.EndsWith("More will come when you have won Front Gate.", game.Text("5521_LBL_Empty"));
    }

    [Fact]
    public void A_mission_on_offer_is_taken_at_its_balloon()
    {
        using var game = CalledToWar();
        CSUtils.Instance.IsDisalbeDisPlay = true; // the balloon would be bright on a dark map
        // Gives the balloon time to appear, so that its absence means something.
        game.Wait(2);
        Assert.False(game.Sees("5486_BTN_SenseSkip"));
        CSUtils.Instance.IsDisalbeDisPlay = false;
        game.Until(() => game.Sees("5486_BTN_SenseSkip"));
        Assert.Equal("To war", game.Text("5486_LBL_Dialog"));
        Assert.Equal("5486_WIN_Scenario_Castle_Dialog", PnxFormsManager.Instance.Forms[0].SingleWindow?.Name);
        Assert.Equal("5486_BTN_Skip", game.Get<HighlightFrame>("HighLightAniBox123").Target.Name);
        game.Click("5486_BTN_SenseSkip");
        game.Click("5520_BTN_Confirm");
        game.Until(() => Shows(game, "To war"));
        // Waits again, because the balloon must not return for a mission that was taken.
        game.Wait(2);
        Assert.False(game.Sees("5486_BTN_SenseSkip"));
    }

    [Fact]
    public void Whoever_has_enlarged_his_chat_over_a_balloon_is_shown_how_to_make_it_smaller()
    {
        const long inCave = 10102;
        using var game = Entered(lord =>
        {
            // Everything but one mission is finished, so no other offer or lesson can draw the
            // arrow.
            Finish(lord, [.. lord.World.Rows("Quest").Where(mission => mission != inCave)]);
            lord.Build(GameConstants.MainBuildingID, 6);
        });
        game.Until(() => game.Sees("5133_BTN_GoToWar"));
        game.Click("5133_BTN_GoToWar");
        game.Until(() => MissionOffers.Instance.IsOfferPointedAt);
        // The enlarged chat covers the balloon, so the arrow must leave the offer and point at the
        // button that makes the chat smaller.
        game.Click("5101_TGL_ChSizeLevelBox");
        game.Until(() => GUIManager.Instance.PointedControl?.Name == "5101_TGL_ChSizeLevelBox");
        // The place is read before the chat is moved, so that it can be put back over the balloon
        // later.
        var (chat, place) = (game.Get("5101_WIN_ChatingOutput"), game.Get("5101_WIN_ChatingOutput").Rect);
        chat.ForceSetPosition(place.X, 100); // the player moves it away instead
        game.Until(() => MissionOffers.Instance.IsOfferPointedAt, seconds: 3);
        chat.ForceSetPosition(place.X, place.Y);
        game.Until(() => GUIManager.Instance.PointedControl?.Name == "5101_TGL_ChSizeLevelBox");
        game.Click("5101_TGL_ChSizeLevelBox");
        game.Until(() => MissionOffers.Instance.IsOfferPointedAt);
        game.Click("5486_BTN_SenseSkip");
        Assert.True(game.Sees("5520_BTN_Confirm"));
    }

    [Theory]
    [InlineData("corunne")]
    [InlineData("oruna")]
    public void Older_lords_find_missions_where_their_war_stands(string account)
    {
        // No mission is written for these lords, so the offer must follow from their war as the
        // realm has made it.
        using var game = TestGame.Started(new TestRealm(hasNeighbours: true));
        game.EnterAs(account);
        game.Click("5133_BTN_GoToWar");
        game.Until(() => game.Sees("5486_BTN_SenseSkip"));
        Assert.Equal("A polite request", game.Text("5486_LBL_Dialog"));
    }

    [Fact]
    public void A_younger_lesson_on_the_map_comes_before_an_older_one_at_the_bar()
    {
        const long ladder = 149, barracks = 32;
        using var game = Entered(lord =>
        {
            // Only the two lessons are left open. At castle level 11 the one at the bar is pointed
            // at, and level 12 brings the one on the map, which must take the arrow away from it.
            Finish(lord, [.. lord.World.Rows("Quest").Where(mission => mission is not (ladder or barracks))]);
            lord.Bag.Clear();
            lord.Build(GameConstants.MainBuildingID, 11);
        });
        Follow(game, () => GUIManager.Instance.IsHavingMouseLeftUI);
        Assert.Equal("5113_BTN_HUDBOTTOM_PVP", GUIManager.Instance.PointedControl?.Name);
        game.Realm.Realm.Do(world => world.FindPlayer("Arden")!.Build(GameConstants.MainBuildingID, 12));
        Follow(game, MapArrows.IsHavingArrowBtns);
        Assert.False(GUIManager.Instance.IsHavingMouseLeftUI);
    }

    [Fact]
    public void A_lesson_about_gear_ends_when_somebody_wears_some_and_not_when_a_box_is_opened()
    {
        const long lesson = 9, box = 52187, spear = 10101;
        using var realm = new TestRealm();
        // The lord is the realm's own object, so the checks below read what the commands have
        // changed.
        var (guest, lord) = (realm.Enter("arden"), realm.Lord("arden"));
        realm.Realm.Do(world =>
        {
            Missions.Begin(world, lord, lesson);
            lord.Receive(Goods.Thing(box) + Goods.Thing(spear));
        });
        // The same command opens a box and puts on gear. Opening has no commander, hence 0, and
        // uses up the box, but the lesson must stay under way.
        Use(box, by: 0);
        Assert.Equal((0, MissionFlag.UnderWay), (lord.CountOf(box), lord.Quests[lesson][ENUMLIST._FIN_QUESTING_FLAG]));
        Use(spear, by: lord.Commanders.Keys.First());
        Assert.Equal(MissionFlag.Done, lord.Quests[lesson][ENUMLIST._FIN_QUESTING_FLAG]);

        void Use(long thing, long by)
        {
            // The command needs the kind of the thing and also the index of one piece in the bag.
            // First throws if there is none.
            guest.Ask(PacketCommandID.PCCOMMAND_CG_EQUIPITEM_PAR3, by, thing, lord.Bag.Values.First(one => one[ENUMLIST._FIN_ITEM_ID] == thing)[ENUMLIST._FIN_ITEM_INDEX]);
            guest.Listen();
        }
    }

    [Fact]
    public void On_the_day_after_the_last_errand_of_a_kind_the_first_one_is_open_again()
    {
        const long lastTaxes = 10482, firstGear = 10483, done = 2;
        long[] taxes = [10477, 10478, 10479, 10480, 10481, lastTaxes];
        using var realm = new TestRealm();
        var (guest, lord) = (realm.Enter("arden"), realm.Lord("arden"));
        realm.Realm.Do(_ =>
        {
            // The first five errands of the one kind are finished, and the last is done but not
            // yet paid. The first errand of another kind is finished too, for comparison.
            Finish(lord, [.. taxes[..^1], firstGear]);
            lord.Quests[lastTaxes] = new Record { [ENUMLIST._FIN_QUESTING_FLAG] = done };
        });
        guest.Ask(PacketCommandID.PCCOMMAND_CG_REQ_FINISH_QUEST_PAR1, lastTaxes);
        // Finishing the last errand opens nothing on the same day.
        Assert.All(taxes, mission => Assert.True(lord.HasFinished(mission)));
        realm.Clock.Now += TimeSpan.FromDays(1);
        realm.Settle();
        // All six errands can be done again, but the other kind keeps its finished one, because
        // its last errand wasn't reached.
        Assert.Equal([firstGear], taxes.Append(firstGear).Where(lord.HasFinished));
    }

    [Fact]
    public void A_finger_on_the_castle_means_its_balloon_first()
    {
        using var game = CalledToWar();
        GlobalConfig.Instance.IsTestTolmiUI = true;
        game.Until(() => game.Sees("5486_BTN_SenseSkip"));
        var castle = CSLocalMapViewController.FindBuildingSprite(GameConstants.MainBuildingID)!.Sprite!;
        // The same spot is touched twice. The first touch opens the offer, the second the castle's
        // own window.
        foreach (var expected in (string[])["5520_BTN_Confirm", "5129_WIN_Building"])
        {
            // The sprite's centre is added to the owner's position, so the touch hits the picture
            // and not its origin.
            game.MoveTo(CSCameraManager.Instance.MainCamera!.WorldToScreen(castle.Owner.WorldPosition + new Vector3(castle.Centre, 0)));
            game.Press();
            game.Release();
            Assert.True(game.Sees(expected), expected);
            // The window is removed, so that it can't catch the next touch.
            GUIManager.Instance.DeleteGUIObject(game.Get(expected).ParentWindow!);
            game.Until(() => game.Sees("5486_BTN_SenseSkip"));
        }
    }

    [Fact]
    public void Only_what_was_taken_or_drawn_can_be_given_up()
    {
        const long lesson = 148, taken = 10101, deed = 307;
        using var realm = new TestRealm();
        var (guest, lord) = (realm.Enter("arden"), realm.Lord("arden"));
        // The id is looked up by its type, so the test doesn't depend on one row of the table.
        var drawn = lord.World.Rows("Quest").First(row => lord.World.Cell("Quest", "QUEST_TYPE", row) == MissionRules.Drawn);
        long[] all = [lesson, taken, deed, drawn];
        realm.Realm.Do(world => Array.ForEach(all, mission => Missions.Begin(world, lord, mission)));
        Array.ForEach(all, mission => guest.Ask(PacketCommandID.PCCOMMAND_CG_REQ_DELETE_QUEST_PAR1, mission));
        // Where keeps the order of the four, so the two that can't be given up must remain in just
        // this order.
        Assert.Equal([lesson, deed], all.Where(lord.Quests.ContainsKey));
    }

    /// <summary>
    /// Command 198 asks to begin a mission and 199 to be paid for one. A refusal is silence, so any
    /// answer counts as granted.
    /// </summary>
    [Theory]
    [InlineData(198, 2, false)] // its condition isn't met yet
    [InlineData(198, 1, true)]
    [InlineData(198, 148, false)] // it was completed before
    [InlineData(199, 1, false)] // it hasn't begun
    [InlineData(199, 9, false)] // it has begun, but isn't completed
    [InlineData(199, 307, false)] // it is completed, but on a page that has to be bought
    public void The_realm_gives_nothing_for_nothing(int request, long mission, bool isGranted)
    {
        using var realm = new TestRealm();
        realm.Realm.Do(world =>
        {
            var lord = world.FindPlayer("Arden")!;
            Finish(lord, 148);
            // Flag 1 means begun and 2 completed, which are the cases of 9 and 307 above.
            foreach (var (taken, flag) in new[] { (9, 1), (307, 2) })
                lord.Quests[taken] = new Record { [ENUMLIST._FIN_QUESTING_ID] = taken, [ENUMLIST._FIN_QUESTING_FLAG] = flag };
        });
        var guest = realm.Enter("arden");
        // Drops what came with the entry, so that only answers to the request are counted.
        guest.Heard.Clear();

        guest.Ask(request, mission);

        Assert.Equal(isGranted, guest.Heard.Count > 0);
        // The silver stays the same in all cases, as beginning a mission pays nothing either.
        realm.Realm.Do(world => Assert.Equal(5_000, world.FindPlayer("Arden")![ENUMLIST._FIN_PC_SILVER]));
    }

    /// <summary>Starts a game in which a character at the castle offers a mission.</summary>
    static TestGame CalledToWar() => Entered(lord =>
    {
        Finish(lord, 148, 1, 2, 3, 4, 5, 6, 7, 8, 147, 22, 9, 10);
        lord.Build(GameConstants.MainBuildingID, 6);
    });

    /// <summary>Starts a game after changing the player's data.</summary>
    static TestGame Entered(Action<Player> before)
    {
        // The data must be changed between the start and the entry, so that the client gets it
        // when it signs in. The caller has to dispose the game.
        var game = TestGame.Started();
        game.Realm.Realm.Do(world => before(world.FindPlayer("Arden")!));
        game.EnterRealm();
        return game;
    }

    /// <summary>Waits until something has happened, and skips all dialogs before that.</summary>
    static void Follow(TestGame game, Func<bool> happened)
    {
        while (!happened())
        {
            // Stops at a dialog as well, since one may stand in the way of what is awaited. Each
            // dialog gets a new wait of 20 seconds.
            game.Until(() => happened() || game.Sees("5460_BTN_SkipAll"), 20);
            if (game.Sees("5460_BTN_SkipAll"))
                game.Click("5460_BTN_SkipAll");
        }
    }

    /// <summary>
    /// True only if the mission is the sole one in the list. The order matters: the text is read
    /// only when the list is visible and has its one slot.
    /// </summary>
    static bool Shows(TestGame game, string mission) =>
        game.Sees(View) && game.Get<PnxTextureTable>(View).SlotCount == 1 && game.Texts(View, 0)[0] == mission;

    /// <summary>
    /// Only records the missions as finished. It pays no reward and leaves Quests alone, and a
    /// mission given twice is simply written again.
    /// </summary>
    static void Finish(Player lord, params long[] missions)
    {
        foreach (var mission in missions)
            lord.FinishedQuests[mission] = new Record { [ENUMLIST._FIN_QUESTCOM_ID] = mission };
    }
}
