/*
 * Plays the campaign map through the drawn client and its own realm: fronts, positions, the window
 * before a battle, and the return. The constructor enters as a lord whose castle is large enough
 * and whose lesson on skills is done. Tests change his record inside the realm with Lord, then
 * wait until the client has heard of it, and only then click or read. Troop finds a figure on the
 * map, Touch clicks it where it is drawn, and ClickTroop also waits for its window. Whatever needs
 * battles waits with Until, which moves client and realm together.
 */
using System.Numerics;
using Larkon.Engine;
using Larkon.Shared;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

/// <summary>The way from the castle to the fronts of the campaign, into a battle, and back to the same place.</summary>
public sealed class CampaignMapTests : IDisposable
{
    const long PetrelStack = 120;
    const long LandingSteps = 21;
    const long GullLedge = 22;
    const long Ropewalk = 130;
    const long HarbourOffice = 10109;

    readonly TestGame game = TestGame.Started();

    public CampaignMapTests()
    {
        game.EnterAs("arden");
        Lord(lord =>
        {
            // Level 10 and the finished lesson are the common ground of these tests. Those that
            // need another level build it again.
            lord.Build(GameConstants.MainBuildingID, 10);
            lord.FinishedQuests[LessonOf.Skills] = new();
        });
        game.Wait(1);
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The change is made in the realm, not in the client. A test that looks at the screen next has
    /// to wait first.
    /// </summary>
    void Lord(Action<Realm.Player> change) => game.Realm.Realm.Do(world => change(world.FindPlayer("Arden")!));

    /// <summary>
    /// Figures are registered under their sprite's name followed by the position's number. The
    /// result is null while the position isn't on the map shown.
    /// </summary>
    static CSObjectSprite? Troop(long position) => CSCharacterObjectInfoManager.Instance.FindObjectInfo(
        CSVDataParser.Instance.GetCSVData("TroopsPosition", "TPOS_SPR", position) + position);

    /// <summary>
    /// Waits for the button of the window, not for a particular position. It suits clicks that are
    /// expected to open the window.
    /// </summary>
    void ClickTroop(long position)
    {
        Touch(Troop(position)!);
        game.Until(() => game.Sees("5292_BTN_Corps"));
    }

    void Touch(CSObjectSprite thing)
    {
        // Aims at the middle of the picture, since the origin of an object may lie outside what is
        // drawn.
        game.MoveTo(CSCameraManager.Instance.MainCamera!.WorldToScreen(thing.Owner.WorldPosition + new Vector3(thing.Sprite!.Centre, 0)));
        game.Press();
        game.Release();
    }

    /// <summary>
    /// The second after the click lets the map change and its windows open.
    /// </summary>
    void GoToFront()
    {
        game.Click("5133_BTN_GoToWar");
        game.Wait(1);
    }

    /// <summary>Battles also need the realm's clock.</summary>
    void Until(Func<bool> happened, double minutes = 5) => game.BothUntil(happened, minutes);

    [Fact]
    public void Every_map_looks_the_same_wherever_one_comes_from()
    {
        var maps = Enum.GetValues<BGMapState>().Where(map => map != BGMapState.BGMapS_None && MapSteps.IsThere(map)).ToList();
        var seen = new Dictionary<BGMapState, string[]>();
        // Goes through all ordered pairs, so each map is reached from every other one and from
        // itself.
        foreach (var (from, to) in maps.SelectMany(from => maps.Select(to => (from, to))))
        {
            CSBackGroundViewController.Instance.ChangeState(from);
            // Changes that are refused say nothing about the target map and are left out.
            if (!CSBackGroundViewController.Instance.ChangeState(to))
                continue;
            // This has to be right at once, before the next frame.
            string[] now =
            [
                .. game.Game.Scene.All<CSObjectSprite>().Select(thing => thing.Owner.Name).Order(),
                .. game.Game.Scene.All<CS3DImage>().Select(image => image.Owner.Name).Order(), .. GUIManager.Instance.OpenWindows.Order(),
            ];
            // The first visit to a map is stored and compared with itself; later ones are compared
            // with that first list. Names are sorted, so the order in which things were made
            // doesn't matter.
            Assert.Equal(seen.TryAdd(to, now) ? now : seen[to], now);
        }
        // If nearly all changes were refused, the loop would have compared nothing and still
        // passed.
        Assert.True(seen.Count > 1);
    }

    [Theory]
    [InlineData(BGMapState.BGMapS_MYCity, 12)]
    [InlineData(BGMapState.BGMapS_Scenario, 3)]
    public void A_click_between_a_picture_and_its_name_means_them(BGMapState map, int least)
    {
        Lord(lord =>
        {
            lord.Build(GameConstants.MainBuildingID, 40); // the stall of the lottery is there, too
            Realm.Openings.Update(lord.World, lord);
        });
        game.Wait(1);
        CSBackGroundViewController.Instance.ChangeState(map);
        game.Wait(1);
        // Keeps the things whose first child with a collider is a caption, in other words those
        // whose name can be clicked.
        var named = game.Game.Scene.All<CSObjectSprite>()
            .Where(thing => thing.Owner.Children.FirstOrDefault(child => child.Get<BoxCollider>() != null)?.Get<Caption>() != null).ToList();
        // Guards against an empty list, with which the loop below would check nothing.
        Assert.True(named.Count >= least);
        foreach (var thing in named)
        {
            var (picture, name) = (thing.Owner.WorldPosition + new Vector3(thing.Sprite!.Centre, 0) * thing.Owner.WorldScale, thing.Owner.FirstBelow<Caption>()!);
            // Tests a point at each fiftieth of the line from picture to name. Both a gap and a
            // neighbour lying on top make it fail.
            for (var part = 0f; part <= 1; part += 0.02f)
            {
                var hit = (BoxCollider?)game.Game.Scenery.Hit(CSCameraManager.Instance.MainCamera!.WorldToScreen(Vector3.Lerp(picture, name.Owner.WorldPosition, part)));
                Assert.True(hit?.Owner == thing.Owner || hit?.Owner == name.Owner, $"{name.Text}: {part} of the way is {hit?.Owner.Name ?? "nothing"}");
            }
        }
    }

    [Fact]
    public void A_fight_leads_back_to_the_front_where_it_began()
    {
        GoToFront();
        Assert.Equal("Petrel Stack", game.Text("5293_LBL_Main"));
        Assert.False(game.Sees("5293_BTN_Left"));
        ClickTroop(LandingSteps);
        Assert.Equal("5 / 5", game.Text("5292_LBL_FightsLeft"));

        game.Click("5292_BTN_Corps");
        game.Click("160_BTN_Select"); // a warning that the drill yard is small
        // The battle may only be left on the player's own turn, so the test waits for it before
        // giving up.
        Until(() => CSBattleObjectMgr.Instance.PlayerAttackTurn);
        Assert.False(game.Sees("5293_LBL_Main"));
        game.Click("5487_BTN_GiveUp");
        game.Click("161_BTN_Select");
        Until(() => CSPlayer.Instance.PlayerSpecialState == SPECIALSTATE.None);

        Assert.Equal("Petrel Stack", game.Text("5293_LBL_Main"));
        // The rest pose tells the state: "Stand" for the position whose turn it is, "IdleStand"
        // for a later one. After a defeat the first position must still be open.
        Assert.Equal("Stand", Troop(LandingSteps)!.Rest);
        Assert.Equal("IdleStand", Troop(GullLedge)!.Rest);

        var front = CSLocalMapViewController.PlayedFront;
        // With 0 no front is remembered, and the client has to find the same one by itself.
        Lord(lord => lord[_FIN_LAST_PLAYSCENARO_NATID] = 0);
        game.Wait(0.5);
        Assert.Equal((0, front), (CSPlayer.Instance.Amount(_FIN_LAST_PLAYSCENARO_NATID), CSLocalMapViewController.PlayedFront)); // the last open one
    }

    [Fact]
    public void A_battle_brings_the_experience_that_was_promised()
    {
        const long lessonsOfWar = 10001;
        Lord(lord =>
        {
            // Badge and buff are put on before the window is opened, so both the promise and the
            // battle reckon with them.
            Realm.GuildBadge.PutOn(lord);
            Realm.Buffs.Begin(lord.World, lord, lessonsOfWar);
        });
        GoToFront();
        ClickTroop(LandingSteps);
        var promised = game.Text("5292_LBL_CorpsRewardSilver");
        var learned = 0L;
        Lord(lord =>
        {
            // Decided inside the realm without a watching client. With one man left to each enemy
            // the lord should win, as the promise is for a victory.
            var battle = new Realm.CampaignBattle(lord, LandingSteps) { IsWatched = false };
            foreach (var enemy in battle.Right.People.Values)
                enemy[_FIN_CUR_FORCE] = 1;
            battle.Decide(lord.World);
            learned = battle.Learned;
        });
        // The amount is formatted the way the client does it, so texts are compared and not
        // rounded numbers.
        Assert.Equal(promised, CSUtils.GetString_Currency(learned));
    }

    [Fact]
    public void The_sign_of_a_position_can_be_clicked_like_the_position()
    {
        GoToFront();
        // The sign is a thing of its own, found by its sprite's name without a position. Touching
        // it must lead to the same window.
        Touch(CSCharacterObjectInfoManager.Instance.FindObjectInfo("CompulsorySprite/Etc/World_MAttackable_Sign")!);
        game.Until(() => game.Sees("5292_BTN_Corps"));
        Assert.True(game.Get("5292_BTN_Corps").Enabled);
    }

    [Fact]
    public void The_rest_of_a_notice_waits_until_a_battle_is_over()
    {
        var maps = CSBackGroundViewController.Instance;
        CSNoticeManager.Instance.Set_Parsing_KXNotice("""
            { "notices": [ { "notice_01": "The river", "notice_02": "is high", "notice_03": "-", "notice_04": "-", "notice_05": "-" } ] }
            """u8.ToArray());
        CSWdgScrollText.ScrollNotice();
        game.Until(() => Running() == "The river");

        // No map is shown, as during a battle. The notice must stand still for the whole 30
        // seconds and go on once a map is back.
        maps.ChangeState(BGMapState.BGMapS_None);
        game.Wait(30);
        Assert.Equal("The river", Running());
        maps.ChangeState(BGMapState.BGMapS_MYCity);
        game.Until(() => Running() == "is high");

        string Running() => game.Game.Scene.First<CSWdgScrollText>()!.Owner.FirstBelow<Label>()!.Text;
    }

    [Fact]
    public void A_position_can_be_attacked_in_its_order_and_so_often_a_day()
    {
        GoToFront();
        // The second position can be looked at before the first is won, but not attacked. The
        // speech names the one that comes first.
        ClickTroop(GullLedge);
        Assert.False(game.Get("5292_BTN_Corps").Enabled);
        Assert.Contains("Landing Steps", game.Text("5292_LBL_CorpsEnemySpeech"));

        // One victory changes two figures: the first position lies beaten, and the second can be
        // attacked.
        Lord(lord => lord.TroopPositions[PetrelStack][LandingSteps][_FIN_TROOPS_POS_WIN] = 1);
        game.Wait(0.5);
        Assert.Equal("Lose", Troop(LandingSteps)!.Rest);
        ClickTroop(GullLedge);
        Assert.True(game.Get("5292_BTN_Corps").Enabled);

        Lord(lord => lord.TroopPositions[PetrelStack][GullLedge][_FIN_TROOPS_POS_TODAY_LEFT] = 0);
        game.Wait(0.5);
        ClickTroop(GullLedge);
        Assert.False(game.Get("5292_BTN_Corps").Enabled);
        Assert.Equal("0 / 5", game.Text("5292_LBL_FightsLeft"));

        // The window stays open and isn't clicked again, so the new day has to reach it by itself,
        // from 0 back to 5 fights.
        game.Realm.Clock.Now += TimeSpan.FromDays(1);
        game.Until(() => game.Text("5292_LBL_FightsLeft") == "5 / 5");
    }

    [Fact]
    public void An_answer_about_a_position_opens_it_only_on_its_own_front_and_if_no_other_was_clicked_since()
    {
        // Opens a second front to change to, and lets the realm know the second position before it
        // is clicked.
        Lord(lord =>
        {
            Realm.Fronts.Open(lord.World, lord, Ropewalk);
            Realm.Campaign.Position(lord.World, lord, PetrelStack, GullLedge);
        });
        GoToFront();
        // Answers now take long enough for another click to come between a question and its
        // answer.
        game.Delay = 0.6;
        Touch(Troop(LandingSteps)!);
        ClickTroop(GullLedge);
        // Long enough for the answer to the first click to arrive late. It must not replace the
        // position clicked last.
        game.Wait(1);
        Assert.Equal(GullLedge, GoToWarWindow.PositionInView);

        game.Click("5292_BTN_CorpsEnd");
        Lord(lord => lord.TroopPositions[PetrelStack][LandingSteps][_FIN_TROOPS_LASTUPDATED_TURN] = 0);
        game.Wait(1);
        Touch(Troop(LandingSteps)!);
        // The front changes while the answer about Landing Steps is still on its way. When it
        // comes, Ropewalk is shown and no position may open, which is what 0 means.
        Lord(lord => lord[_FIN_LAST_PLAYSCENARO_NATID] = Ropewalk);
        game.Wait(1);
        Assert.Equal(("Ropewalk", 0), (game.Text("5293_LBL_Main"), GoToWarWindow.PositionInView));
    }

    [Fact]
    public void An_army_without_orders_can_get_more_for_gold()
    {
        // No orders but 500 troops, so that orders are what the attack lacks.
        Lord(lord => (lord[_FIN_PC_ORDER], lord[_FIN_PC_TROOPS]) = (0, 500));
        GoToFront();
        Assert.Equal("(0/60)", game.Text("5122_LBL_MilitaryOrderNumber"));
        ClickTroop(LandingSteps);
        game.Click("5292_BTN_Corps");
        Assert.Contains("20 gold", game.Text("160_LBL_Message"));
        game.Click("160_BTN_Select");
        game.Until(() => game.Text("5122_LBL_MilitaryOrderNumber") == "(10/60)");
        // The 20 gold bought 10 orders, so the count goes from 0 to 10 and the purse from 100 to
        // 80.
        Assert.Equal("80", game.Text("5133_LBL_Gold"));
    }

    [Fact]
    public void A_place_that_is_won_is_attacked_again_and_again_until_the_player_has_had_enough()
    {
        const long first = 10101;
        game.Realm.Realm.Do(world => Realm.Fronts.Open(world, world.FindPlayer("Arden")!, Ropewalk));
        Lord(lord =>
        {
            // The repeated attack is for places that are already won, so the whole front is marked
            // as beaten.
            foreach (var position in lord.TroopPositions[Ropewalk].Values)
                position[_FIN_TROOPS_POS_WIN] = 1;
            // Makes Ropewalk the front that the way to war leads to.
            lord[_FIN_LAST_PLAYSCENARO_NATID] = Ropewalk;
        });
        GoToFront();
        ClickTroop(first);
        game.Click("5292_BTN_BossBattle");
        // The second round begins without another click on the attack button, which shows that the
        // series goes on by itself after a defeat.
        for (var fight = 0; fight < 2; fight++)
        {
            // The condition also answers the warning, because it can appear at any moment before
            // the battle and would hold it up.
            Until(() =>
            {
                if (game.Sees("160_BTN_Select")) // a warning before each battle
                {
                    game.Click("160_BTN_Select");
                    game.Wait(0.5);
                }
                return CSPlayer.Instance.PlayerSpecialState == SPECIALSTATE.TBattle && CSBattleObjectMgr.Instance.PlayerAttackTurn;
            });
            game.Click("5487_BTN_GiveUp");
            game.Click("161_BTN_Select");
            // The button that ends the series appears only back on the map. Waiting for both keeps
            // the next round from reading the battle just left.
            Until(() => CSPlayer.Instance.PlayerSpecialState == SPECIALSTATE.None && game.Sees("5322_BTN_ResultOccupation"));
        }
        game.Click("5322_BTN_ResultOccupation");
        Assert.False(GoingToWar.Instance.IsSetScenarioBoss());
    }

    [Fact]
    public void The_next_front_opens_with_the_last_victory_and_a_larger_castle()
    {
        GoToFront();
        Assert.False(game.Get("5293_BTN_Right").Enabled);
        Lord(lord =>
        {
            // Takes back the level 10 of the constructor. Victory and an opened front are then
            // there, and only the castle is too small.
            lord.Build(GameConstants.MainBuildingID, 1);
            lord.TroopPositions[PetrelStack][FrontRules.Larder][_FIN_TROOPS_POS_WIN] = 1;
        });
        game.Realm.Realm.Do(world => Realm.Fronts.Open(world, world.FindPlayer("Arden")!, Ropewalk));
        game.Wait(0.1);
        // At level 1 the way on isn't shown although the realm has opened the front. Level 2 is
        // enough.
        Assert.False(game.Sees("5293_BTN_Right"));

        Lord(lord => lord.Build(GameConstants.MainBuildingID, 2));
        game.Wait(0.1);
        game.Click("5293_BTN_Right");
        game.Until(() => game.Text("5293_LBL_Main") == "Ropewalk");
        // The figures of the front that was left must be gone, not merely out of view.
        Assert.Null(Troop(LandingSteps));
        Assert.Equal("Stand", Troop(10101)!.Rest);
        game.Click("5293_BTN_Left");
        game.Until(() => Troop(LandingSteps) != null);

        game.Click("5293_BTN_AllBG");
        // The fronts share one button name, so the right one is told by its text.
        game.Click(TestGame.Seen.Single(button => button is { Name: "ScenarioGoToBtn", Text: "Ropewalk" }));
        game.Until(() => game.Text("5293_LBL_Main") == "Ropewalk");
    }

    [Theory]
    [InlineData(_FIN_PC_SILVER, true)]
    [InlineData(_FIN_PC_FAME, true)]
    [InlineData(_FIN_PC_GOLD, false)]
    public void Where_all_are_beaten_one_fights_on_for_what_the_castle_lacks(long spent, bool isWonInBattle)
    {
        Lord(lord =>
        {
            foreach (var position in lord.TroopPositions[PetrelStack].Values)
                position[_FIN_TROOPS_POS_WIN] = 1;
            // Silver and fame are filled first and one amount is emptied afterwards, so just that
            // one is lacking. Battles bring silver and fame but no gold, so a lack of gold leaves
            // nobody to fight.
            lord[_FIN_PC_SILVER] = lord[_FIN_PC_FAME] = 1_000_000;
            lord[spent] = 0;
        });
        game.Wait(1);
        Assert.Equal(isWonInBattle, CSLocalMapViewController.IsRoadOpen);
        GoToFront();
        Assert.Equal(isWonInBattle, CSLocalMapViewController.WhomToFight(PetrelStack) is not null);
    }

    [Fact]
    public void The_way_to_war_leads_on_once_a_front_is_won_and_somebody_asks_for_the_next()
    {
        const long ropeForRoof = 10103;
        Lord(lord =>
        {
            foreach (var mission in (long[])[10101, 10302, 10001, 10002, 10003, 10102, 10311])
                lord.FinishedQuests[mission] = new();
            lord.TroopPositions[PetrelStack][FrontRules.Larder][_FIN_TROOPS_POS_WIN] = 1;
            Realm.Fronts.Open(lord.World, lord, Ropewalk);
            // The open quest is what asks for the next front. Together with the larder it isn't
            // enough yet: the front itself must also count as cleared.
            lord.Quests[ropeForRoof] = new() { [_FIN_QUESTING_ID] = ropeForRoof, [_FIN_QUESTING_FLAG] = 1 };
        });
        GoToFront();
        Assert.Equal("Petrel Stack", game.Text("5293_LBL_Main"));

        Lord(lord => lord.Nations[PetrelStack][_FIN_NAT_CLEAR] = 1);
        // The front is chosen on the way to war, so the lord has to go home and set out again.
        game.Click("5133_BTN_Castle");
        game.Wait(1);
        GoToFront();
        game.Until(() => game.Text("5293_LBL_Main") == "Ropewalk");
        game.Click("5293_BTN_Left");
        // Having been led on must not keep the player from going back. The second shows that he
        // isn't sent forward again.
        game.Wait(1);
        Assert.Equal("Petrel Stack", game.Text("5293_LBL_Main"));
    }

    [Fact]
    public void A_young_lord_is_shown_the_way_out_of_the_picture_of_all_fronts()
    {
        GoToFront();
        game.Click("5293_BTN_AllBG");
        // The hint may come late, after other steps of the lesson, so it gets 30 seconds.
        game.Until(() => GUIManager.Instance.PointedControl?.Name == "5570_BTN_END", seconds: 30);
    }

    [Fact]
    public void Nobody_is_shown_the_way_home_below_a_window_that_lies_over_it()
    {
        GoToFront();
        // Clears hints left by lessons, so the one set next is the one that is pointed at.
        GUIManager.Instance.DeHighLightControlFromAllControl();
        GUIManager.Instance.HighLightControl(game.Get("5133_BTN_Castle"), GameConstants.CONST_TUTORIAL_TEMPQUESTID_LN);
        Assert.Equal("5133_BTN_Castle", GUIManager.Instance.PointedControl?.Name);
        game.Click("5115_BTN_HUDBOTTOM_General");
        // Gives the window time to open over the castle button and the hint time to notice that it
        // is covered.
        game.Wait(3);
        Assert.NotEqual("5133_BTN_Castle", GUIManager.Instance.PointedControl?.Name);
    }
}
