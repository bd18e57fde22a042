/*
 * Plays the country war and the free war through the game's own windows, with a game connected to
 * a test realm. The constructor prepares the player Arden, sets the clock to twenty seconds before
 * the country war and enters the realm, so a test begins at the castle with the war button in
 * sight. From there the tests click, or call what a window would call, and wait until the screen
 * or the game's state answers. Some set the realm's clock forward to reach the end of a war or the
 * next one. The last test needs no war: it feeds records in directly and checks their order.
 */
using Larkon.Engine;
using Larkon.Shared;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

public sealed class WarWindowTests : IDisposable
{
    readonly TestGame game = TestGame.Started(new TestRealm(hasNeighbours: true));

    public WarWindowTests()
    {
        game.Realm.Clock.Now = new(2031, 5, 4, 21, 59, 40, TimeSpan.Zero);
        // Done before the game enters, so it gets this state from the start. Without a country he
        // would be turned away from the war, and with his battles entrusted they run without
        // clicks.
        game.Realm.Realm.Do(world =>
        {
            var lord = world.FindPlayer("Arden")!;
            lord.Build(GameConstants.MainBuildingID, 20);
            lord[_FIN_PC_COUNTRY] = GameConstants.CONST_COUNTRY_O;
            lord[_FIN_PC_OPTION_ENTRUST] = 1;
        });
        game.EnterRealm();
        game.Until(() => game.Sees("5142_BTN_CWar"));
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_tag_calls_to_war_and_its_window_follows_it()
    {
        // The tag appears when the clock passes 22:00. Before that the window has no war that
        // could be joined.
        game.BothUntil(() => game.Sees("5142_LBL_Cwar_1"));
        game.Click("5142_BTN_CWar");
        game.Until(() => game.Sees("5564_BTN_CWarStart"));
        // The war lasts until 22:30, so a little under 30 minutes are left. The text is compared
        // only up to the tens, as the seconds depend on how long the steps took.
        Assert.StartsWith("Ends in 00:2", game.Text("5564_LBL_Clock"), StringComparison.Ordinal);
        GlobalInfo.Instance.UpdateDataPair([new(_FIN_GLOVAR_CWAR_NEXTTIME, 0)]); // as on a server that doesn't send the time
        // Zero means that no time is known, and the clock must then be empty rather than show a
        // time counted from zero.
        Assert.Equal("", CountryWarWindow.Onxxx_5564_LBL_Clock());
        game.Click("5564_BTN_CWarStart");
        game.Until(() => game.Sees("5564_BTN_CWarPause"));
        game.Wait(0.5);
        game.Click("5564_BTN_CWarPause");
        game.Until(() => game.Sees("5564_BTN_CWarMatching"));
        // A pause is not an exit: he is still in the war, readying. The way out is the other
        // button, used at the end, which brings back the one for joining.
        Assert.Equal(CWaringState.CWaringState_Readying, CSPlayer.Instance.CWaringState);

        game.Click("5564_TAB_HeroRank");
        game.BothUntil(() => CountryWarWindow.GetCWarPoint(GlobalVar.CONST_COUNTRY_O) > 0);
        game.Click("5564_BTN_Refresh");
        game.Wait(0.2);
        // The ranking has to arrive sorted, so the first entry is the one in first place.
        Assert.Equal(1, CSCWarManager.Instance.GetCWarUserInfo(CWarUserInfoType.One)[0].Order);
        game.Click("5564_TAB_CwarState");
        game.Click("5564_BTN_CWarOut");
        game.Until(() => game.Sees("5564_BTN_CWarStart"));
    }

    [Fact]
    public void Whoever_always_joins_is_in_the_war_by_himself_until_he_leaves()
    {
        CSGameConnector.Instance.SendAutoCWarFreewarJoin(true);
        // Nothing is clicked here. The setting alone must bring him into the war once it starts,
        // and then into a battle.
        game.BothUntil(() => CSPlayer.Instance.CWaringState == CWaringState.CWaringState_Matching, minutes: 1);
        game.BothUntil(() => CSPlayer.Instance.PlayerSpecialState == SPECIALSTATE.TBattle, minutes: 1);
        // Leaps past 22:30 but stays before the free war of 22:40, so that he can be seen outside
        // both.
        game.Realm.Clock.Now += TimeSpan.FromMinutes(31); // the war ends, and the player's battle with it
        game.BothUntil(() => CSPlayer.Instance.CWaringState == CWaringState.CWaringState_Default && CSPlayer.Instance.PlayerSpecialState == SPECIALSTATE.None);

        game.Realm.Clock.Now = new(2031, 5, 4, 22, 40, 1, TimeSpan.Zero);
        // The same setting covers the free war, so he is waiting for an enemy again without having
        // asked.
        game.BothUntil(() => CSPlayer.Instance.IsWaitingPVP, minutes: 1);
        game.Wait(0.1);
        HallOfFameWindow.RequestFreeWarBasicInfo();
        game.Until(() => game.Sees("5800_BTN_FreeWarCancel"));
        game.PointAt(game.Get("5800_BOX_Compensation2_00")); // the reward has a tip, even where the button's transparent edge covers it
        Assert.True(game.Sees("5370_LBL_ItemName"));
        game.Click("5800_BTN_FreeWarCancel");
        // Long enough for the setting to sign him up again, if leaving by hand did not count for
        // the rest of this war.
        game.Wait(5);
        Assert.False(CSPlayer.Instance.IsWaitingPVP);

        // If the window is open when the next war begins, it still shows the last one.
        game.Realm.Clock.Now = new(2031, 5, 4, 23, 35, 1, TimeSpan.Zero);
        game.BothUntil(() => CSPlayer.Instance.IsFreewarIng, minutes: 1);
        // Nothing here asks for the list again, so the second entry must come from the open window
        // itself when the new war starts.
        game.Until(() => CSFreeWar.Instance.GetFreeWarBasicList().Count == 2);
    }

    [Fact]
    public void Fire_and_cloth_in_the_hall_of_fame_tell_of_the_free_war_and_stay_there()
    {
        // True while there is any flame in the scene, so it also notices one that was left behind
        // after the map has changed.
        bool Burns() => game.Game.Scene.First<CSParticleRotate>() != null;
        game.Realm.Clock.Now = new(2031, 5, 4, 22, 40, 1, TimeSpan.Zero);
        var hall = CSLocalMapViewController.FindBesideCastle(SpriteObjectType.SPOT_HallofFame)!;
        // The clock is already in the free war, but no frame has run since, so the hall still
        // looks as it does in peace.
        Assert.Equal("Stand", hall.Sprite!.Current!.Name);
        game.BothUntil(Burns, minutes: 1);
        Assert.Equal("Ready", hall.Sprite.Current!.Name);
        HallOfFameWindow.RequestJoinFreeWar(isJoining: true);
        game.Until(() => hall.Sprite.Current!.Name == "Active");
        hall.Light(true);
        Assert.Equal("Active_Hover", hall.Sprite.Current!.Name);
        // The command is delayed by one second, hence the wait of 1.1. It returns the hall to its
        // default, which must be the one for a lord who has joined and not the one of peace.
        CSPlayer.Instance.CMDQueue.AddCommand(1, new CMDPARAM(CMDID_TYPE.CMDID_RETURN_DEFAULT_ANI) { strPar1 = hall.Owner.Name });
        game.Wait(1.1);
        Assert.Equal("Active", hall.Sprite.Current!.Name);
        // The fire belongs to the city. It must go out with it and be lit again on return, since
        // the war is still on.
        CSBackGroundViewController.Instance.ChangeState(BGMapState.BGMapS_World);
        Assert.False(Burns());
        CSBackGroundViewController.Instance.ChangeState(BGMapState.BGMapS_MYCity);
        Assert.True(Burns());

        // A fire that is lit while the map is dark doesn't shine through.
        CSParticleEffectMgr.Instance.RemoveAllParticle();
        // The old flames were removed first, so the one found below was lit while the display was
        // off. It must stay hidden and appear when the display comes back.
        CSUtils.Instance.IsDisalbeDisPlay = true;
        CSLocalMapViewController.PlayAnimationHallofFame(isBreath: false);
        var flames = game.Game.Scene.First<CSParticleRotate>()!.Owner.FirstBelow<Drawable>()!;
        Assert.False(flames.IsShown);
        CSUtils.Instance.IsDisalbeDisPlay = false;
        Assert.True(flames.IsShown);
    }

    [Fact]
    public void The_lessons_of_battles_left_out_do_not_take_a_turn_of_the_tourney()
    {
        game.Realm.Realm.Do(world =>
        {
            var lord = world.FindPlayer("Arden")!;
            // He fights by himself, because a lesson could only get in the way of a turn that is
            // his own. The battle set to unwon is one that still had something to teach.
            lord[_FIN_PC_OPTION_ENTRUST] = 0;
            lord.TroopPositions[FrontRules.Ternholm][GameConstants.CONST_TUTORIAL_TROOPSID_02][_FIN_TROOPS_POS_WIN] = 0;
        });
        game.Wait(0.5);
        FirstBattles.LeaveOut();
        game.Realm.Clock.Now = new(2031, 5, 4, 22, 40, 1, TimeSpan.Zero);
        game.BothUntil(() => CSPlayer.Instance.IsFreewarIng, minutes: 1);
        HallOfFameWindow.RequestJoinFreeWar(isJoining: true);
        game.BothUntil(() => CSBattleObjectMgr.Instance.PlayerAttackTurn, minutes: 1);
        // Zero means that no lesson is running, so the turn he has just been given is free.
        Assert.Equal(0, FirstBattles.Lesson);
    }

    /// <summary>Each player has victories, defeats and points. The one with nine battles has too few for the order by share.</summary>
    [Theory]
    [InlineData(false, "3 5 1 2 4")]
    [InlineData(true, "3 1 2 5")]
    public void A_month_has_other_orders(bool byShare, string order)
    {
        // Index numbers the rows from 0, and the lord's number is one more. By victories 12, 11,
        // 10, 10, 9 the order is 3 5 1 2 4, where 1 precedes 2 by points. By share, 3 has 12 of
        // 14, 1 and 2 have 10 of 15, and 5 has 11 of 20, while 4 drops out.
        foreach (var (lord, (wins, losses, points)) in new[] { (10, 5, 250), (10, 5, 200), (12, 2, 250), (9, 0, 300), (11, 9, 100) }.Index())
        {
            VarDataPair[] record =
            [
                new(_FIN_CWAR_USER_AID, lord + 1), new(_FIN_CWAR_START, (long)CWarUserInfoType.Month), new(_FIN_CWAR_WINCOUNT, wins),
                new(_FIN_CWAR_LOSECOUNT, losses), new(_FIN_CWAR_USER_POINT, points),
            ];
            // The first two pairs say whose record it is and for which term, and the rest are its
            // values, so the order in the array matters.
            PacketRouter.Instance.OnRecord(new CategoryRecord(record[0], record[1], record[2..], 0));
        }
        Assert.Equal(order, string.Join(' ', CSCWarManager.Instance.MakeMonthRankList(byShare).Select(one => one.AID)));
    }
}
