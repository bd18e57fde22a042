/*
 * Plays trials, and the windows and rooms around them, through clicks in a started game. Begin
 * opens a trial and weakens its enemies, Beat fights one of them, and Win repeats that until none
 * is left and the cards can be turned. Lord changes the player on the realm's side, so a test has
 * to wait before the windows show the effect. Checks read the windows, the dungeon that the client
 * holds and the lord in the realm.
 */
using System.Numerics;
using Larkon.Engine;
using Larkon.Realm;
using Larkon.Shared;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

/// <summary>A trial as a player goes through it, from the castle and back.</summary>
public sealed class TrialTests : IDisposable
{
    readonly TestGame game = TestGame.Started();

    public TrialTests()
    {
        game.EnterAs("corunne");
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Looks the player up anew for each change, since he is a different object from the one that
    /// the client shows.
    /// </summary>
    void Lord(Action<Realm.Player> change) => game.Realm.Realm.Do(world => change(world.FindPlayer("Corunne")!));

    /// <summary>Opens the list of rooms. Arden logs in, too, and can go on expeditions.</summary>
    Guest LookForRooms()
    {
        var arden = game.Realm.Enter("arden");
        game.Realm.Realm.Do(world => TestExpedition.OpenWay(world.FindPlayer("Arden")!));
        game.Click("5135_BTN_HUDBOTTOM_Combination");
        game.Click("5522_BTN_NormalDun");
        return arden;
    }

    /// <summary>
    /// Leads from the castle into a trial. The enemies are weakened last, because the lord has no
    /// field before the trial has begun.
    /// </summary>
    void Begin()
    {
        game.Click("5135_BTN_HUDBOTTOM_Combination");
        game.Click("5522_BTN_PrivateDun");
        game.Until(() => game.Sees("5523_BTN_Start"));
        game.Click("5523_BTN_Start");
        game.Until(() => game.Sees("5441_LBL_DunTime"));
        Lord(lord => TestExpedition.Weaken(lord.Field!));
    }

    /// <summary>
    /// Gives the first enemy that isn't cleared, or null once they all are, which ends the loop in
    /// Win.
    /// </summary>
    static DunTroopsObject? NextEnemy() => DungeonManager.Instance.GetDefaultDungeon()!.GetDunTeam(DungeonTeamType.DunTeamType_Right)!.Troops.FirstOrDefault(troop => !troop.IsClear);

    /// <summary>
    /// Clicks on the middle of the sprite as it is on the screen now, so the troop needs an object
    /// on the map with a sprite.
    /// </summary>
    void Click(DunTroopsObject troop, PointerButton button = PointerButton.Left)
    {
        var sprite = CSLocalMapViewController.GetInDunObject(troop)!.Sprite!;
        game.MoveTo(CSCameraManager.Instance.MainCamera!.WorldToScreen(sprite.Owner.WorldPosition + new Vector3(sprite.Centre, 0)));
        game.Press(button);
        game.Release(button);
    }

    /// <summary>
    /// The target is a point on the screen. The troop's position is turned into screen units too,
    /// and the walk counts as done when less than 4 of them are left.
    /// </summary>
    void Walk(Vector2 to)
    {
        game.MoveTo(to);
        game.Press(PointerButton.Right);
        game.Release(PointerButton.Right);
        var own = DungeonManager.Instance.GetPlayerDunTroopsObject()!;
        game.BothUntil(() => Vector2.Distance(CSLocalMapViewController.PointOf(CSLocalMapViewController.GetTObjectPosition(own)), to) < 4);
    }

    void Beat(DunTroopsObject enemy)
    {
        Click(enemy);
        game.Click("5538_BTN_Attack");
        // Waits for either event, because an enemy may fall before the player has a turn; waiting
        // for the turn alone would then run out of time.
        game.BothUntil(() => CSBattleObjectMgr.Instance.PlayerAttackTurn || enemy.IsClear);
        while (!enemy.IsClear)
        {
            // The target is looked up again in each round, as the one from the round before may
            // have fallen.
            var target = CSBattleObjectMgr.Instance.Battledata.BattleObjects.First(one => one.Value.BOType == KXTarget.ANOTHER_01).Value.BattleWindow!;
            game.MoveTo(target.Rect.Position + new Vector2(20, 80));
            game.Click("693_BTN_Skill_1");
            game.BothUntil(() => CSBattleObjectMgr.Instance.PlayerAttackTurn || enemy.IsClear);
        }
        // The timer comes back with the dungeon, so the caller can click on the map again.
        game.BothUntil(() => game.Sees("5441_LBL_DunTime"));
    }

    /// <summary>Defeats all enemies and waits for the cards.</summary>
    void Win()
    {
        while (NextEnemy() is { } enemy)
            Beat(enemy);
        // Being visible isn't enough: the card must be enabled before it can be turned.
        game.BothUntil(() => game.Sees("5535_BTN_Return_1") && game.Get("5535_BTN_Return_1").Enabled);
    }

    [Fact]
    public void The_time_of_a_trial_goes_on_while_the_laptop_is_closed()
    {
        Begin();
        // The realm's clock jumps by 150 seconds while the client notices nothing. The request
        // then gives the client a reason to hear from the realm, and the text must show 140 to 149
        // seconds.
        game.Realm.Clock.Now += TimeSpan.FromSeconds(150);
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_PING_GAME_SERVER);
        game.Wait(0.5);
        Assert.StartsWith("02:2", game.Text("5441_LBL_DunTime"));
    }

    [Fact]
    public void A_trial_is_won_enemy_by_enemy_and_pays_once()
    {
        Begin();
        // One of the ten runs is taken when the trial begins, not when it is won.
        Assert.Equal("9/10", $"{CSPlayer.Instance.GetPlayerData(0, _FIN_PC_PDUN_PLAYLEFTCOUNT)}/10");
        Win();

        Assert.False(game.Get("5535_BTN_End").Enabled);
        // Kept to show further down that the clock stands still after the victory.
        var time = game.Text("5441_LBL_DunTime");
        game.Click("5535_BTN_Return_2");
        game.Until(() => !game.Sees("5535_BTN_Return_2"));
        // The turned card bears the player's name, and the other one can't be turned any more.
        Assert.Equal("Corunne", game.Text("5535_LBL_Name_2"));
        Assert.False(game.Get("5535_BTN_Return_1").Enabled);
        Assert.Equal("Rewards left: 2", game.Text("5535_LBL_Compensation"));
        game.BothUntil(() => game.Get("5535_BTN_End").Enabled);
        // The pointer has been led to the button that comes next, without the test moving it.
        Assert.Equal("5535_BTN_End", GUIManager.Instance.PointedControl?.Name);
        Assert.Equal(time, game.Text("5441_LBL_DunTime"));
        game.Click("5535_BTN_End");
        Assert.Equal("5531_BTN_Out", game.Get<HighlightFrame>("HighLightAniBox123").Target.Name);

        Assert.Equal("It is over. The door leads home.", game.Text("5530_LBL_Help"));
        // The hint must appear a single time, although several enemies were clicked.
        Assert.Single(CSChatManager.Instance.GetChatString(ChatType.ALL)!.Split('\n'), line => line.Contains("Click on an enemy", StringComparison.Ordinal));
        game.Click("5531_BTN_Out");
        game.Until(() => game.Sees("5133_BTN_GoToWar"));
        Assert.Equal(SPECIALSTATE.None, CSPlayer.Instance.PlayerSpecialState);
        Lord(lord =>
        {
            Assert.Null(lord.Field);
            // The reward is taken from the realm's count as well, which matches the 2 in the
            // window.
            Assert.Equal(2, lord[_FIN_PC_PDUN_LEFTCOUNT]);
            Assert.True(lord.TrialTimes.Values.Single().Best > 0);
        });
    }

    [Fact]
    public void Whoever_goes_without_a_card_was_shown_them_and_hears_what_he_has_got()
    {
        Begin();
        Win();
        // The button becomes enabled without any card having been turned, so nobody is held in the
        // window.
        game.BothUntil(() => game.Get("5535_BTN_End").Enabled);
        Assert.Equal("5535_BTN_Return_1", GUIManager.Instance.PointedControl?.Name);
        game.Click("5535_BTN_End");
        game.Click("5531_BTN_Out");
        game.BothUntil(() => game.Sees("140_LBL_Message"));
        Assert.StartsWith("You were gone before you had turned a card", game.Text("140_LBL_Message"));
        // Either window will do, since what he has got can be shown in one or the other.
        game.BothUntil(() => game.Sees("RewardSlip_LBL_1") || game.Sees("5568_LBL_ItemDeco"));
    }

    [Fact]
    public void Whoever_was_cut_off_and_does_not_want_to_go_back_has_his_people_home()
    {
        Begin();
        // Leaves for the title in the middle of the trial, so the lord still has his field when he
        // enters again.
        SceneRoads.ReturnToTitle();
        game.EnterRealm();
        game.BothUntil(() => game.Sees("160_BTN_Cancel"));
        Assert.StartsWith("You were cut off", game.Text("160_LBL_Message"));
        // Declining must end the trial in the realm too, not just close the question.
        game.Click("160_BTN_Cancel");
        game.Wait(0.1);
        Lord(lord => Assert.Null(lord.Field));
    }

    [Fact]
    public void The_window_of_trials_counts_the_runs_that_a_series_has_taken()
    {
        game.Click("5135_BTN_HUDBOTTOM_Combination");
        game.Click("5522_BTN_PrivateDun");
        game.Until(() => game.Sees("5523_BTN_Start"));
        foreach (var left in (long[])[0, 2])
        {
            Lord(lord => lord[_FIN_PC_PDUN_PLAYLEFTCOUNT] = left);
            // The space before the number matters: for 0, a text that ends in "10/10" would
            // otherwise match "0/10".
            game.Until(() => game.Text("5523_LBL_PlayCount").EndsWith($" {left}/10", StringComparison.Ordinal));
            Assert.Equal(left > 0, game.Get("5523_BTN_Start").Enabled);
        }
    }

    /// <summary>Without a trial, a series would never begin, and rewards would cost 30 gold for nothing.</summary>
    [Fact]
    public void Who_knows_no_way_yet_is_offered_neither_a_series_nor_rewards()
    {
        // Takes back each victory on the campaign, so that no trial is open.
        Lord(lord =>
        {
            foreach (var position in lord.TroopPositions.Values.SelectMany(front => front.Values))
                position[_FIN_TROOPS_POS_WIN] = 0;
        });
        game.Click("5135_BTN_HUDBOTTOM_Combination");
        game.Click("5522_BTN_PrivateDun");
        game.Until(() => game.Sees("5523_LBL_NothingOpen"));
        Assert.Equal((false, false), (game.Get("5523_BTN_AutoBattle").Enabled, game.Get("5523_BTN_ChargeCompen").Enabled));
        game.Click("5523_BTN_End");
        game.Wait(0.5);
        // The same rule holds in the window of expeditions, where the refill must be disabled as
        // well.
        RoomListWindow.OpenExpeditions();
        game.Until(() => game.Sees("5524_BTN_RefillCount"));
        Assert.False(game.Get("5524_BTN_RefillCount").Enabled);
    }

    [Fact]
    public void A_room_is_chosen_before_it_is_joined()
    {
        var host = LookForRooms();
        game.Until(() => game.Sees("5524_BTN_Join"));
        Assert.False(game.Get("5524_BTN_Join").Enabled);

        host.Words(new(PacketCommandID.PCOMMANDID_CG_MAKE_CHANNEL_DUN, 1, 0), "Low tide");
        game.Until(() => game.Sees("5524_LBL_InRoomName"));
        game.Click("5524_TXT_RoomList", 0);
        // The chosen room must stay chosen when the list is rebuilt, or the button to join would
        // be disabled again.
        game.Click("5524_TGL_RoomCheckBox"); // the list is filled again, as after a room was added or removed
        game.Click("5524_BTN_Join");
        game.Until(() => game.Sees("5526_BTN_Out"));
        game.PointAt(game.Get("5526_BOX_CompensationQ"));
        Assert.Equal("Wreckers' Cove (Rewards)", game.Text("5341_LBL_Title"));
    }

    /// <summary>A second click on an entry doesn't deselect it. Neither does a player who enters later.</summary>
    [Fact]
    public void The_leader_of_a_room_sends_away_whom_he_has_chosen_whoever_else_comes()
    {
        var arden = LookForRooms();
        game.Until(() => game.Sees("5524_BTN_Create"));
        game.Click("5524_BTN_Create");
        for (var time = 0; time < 2; time++)
            game.Click("5525_LST_DungeonList", 0);
        game.Click("5525_BTN_Create");
        game.Until(() => game.Sees("5526_BTN_Start"));
        var room = game.Realm.Lord("Corunne").Room!.Id;
        arden.Words(new(PacketCommandID.PCOMMANDID_CG_JOIN_CHANNEL_DUN_PAR2, room, 0), " ");

        // The first slot belongs to the leader, so the guest is expected in the second one.
        game.Until(() => game.Get<PnxTextureTable>("5526_TXT_UserList").GetSlot(1) != null);
        game.Click("5526_TXT_UserList", 1);
        game.Until(() => game.Sees("5526_BTN_Banishment"));
        // Fills the list again while Arden is chosen. The question below proves that the choice
        // has survived.
        RoomWindow.UpdateCombiJoinRoom(room); // as when another player enters
        game.Click("5526_BTN_Banishment");
        Assert.Equal("Send Arden out of the room?", game.Text("160_LBL_Message"));
        game.Click("160_BTN_Select");
        game.Until(() => game.Realm.Lord("Arden").Room is null);
    }

    [Fact]
    public void The_first_trial_shows_how_a_fight_begins()
    {
        const long firstTrial = 161;
        Lord(lord =>
        {
            // The quest has to be unfinished and running for the trial to give its hints.
            lord.FinishedQuests.Remove(firstTrial);
            Missions.Begin(lord.World, lord, firstTrial);
        });
        Begin();
        game.Until(() => game.Game.Scene.All<Nod>().Any());
        Click(DungeonManager.Instance.NextEnemy!);
        game.Until(() => game.Sees("HighLightAniBox123"));
        // The hint moves on with the player: the sign on the map goes away, and the frame now
        // surrounds the button to attack.
        Assert.Empty(game.Game.Scene.All<Nod>());
        Assert.Equal("5538_BTN_Attack", game.Get<HighlightFrame>("HighLightAniBox123").Target.Name);
    }

    [Fact]
    public void The_troop_of_a_patron_attacks_by_itself_until_nobody_can_fight()
    {
        const long patron = 40141;
        Lord(lord =>
        {
            // The buff and the option are set before the trial begins, and the toggle below then
            // starts the attacks.
            Realm.Buffs.Begin(lord.World, lord, patron);
            lord[_FIN_PC_OPTION_ENTRUST] = 1;
        });
        Begin();
        game.Click("5533_TGL_AutoBattle");
        var enemies = DungeonManager.Instance.GetDefaultDungeon()!.GetDunTeam(DungeonTeamType.DunTeamType_Right)!.Troops;
        // Nobody clicks on an enemy here, so two cleared ones show that the troop went on to the
        // next by itself.
        game.BothUntil(() => enemies.Count(enemy => enemy.IsClear) == 2, minutes: 10);

        Lord(lord =>
        {
            // Both the lord's own soldiers and those of his commanders go, so that nobody can be
            // filled up again.
            lord[_FIN_PC_TROOPS] = 0;
            foreach (var commander in lord.Commanders.Values)
                commander[_FIN_CUR_FORCE] = 0;
        });
        game.BothUntil(() => game.Sees("140_LBL_Message"));
        Assert.StartsWith("Nobody in your formation can fight", game.Text("140_LBL_Message"));
        game.Click("140_BTN_Confirm");
        // Time goes on to show that the message doesn't return, which it would if the attacks were
        // still switched on.
        game.Pass(10);
        Assert.Equal((false, false), (game.Sees("140_LBL_Message"), game.Get<PnxToggle>("5533_TGL_AutoBattle").Value));
    }

    [Fact]
    public void Midnight_changes_nothing_around_a_trial()
    {
        Begin();
        // Turns 0 into 1 and 1 into 0, so the value changes whatever it was.
        Lord(lord => lord[_FIN_PC_LEFT_PRESENT] = 1 - lord[_FIN_PC_LEFT_PRESENT]);
        game.Wait(0.5);
        // The windows of the dungeon must stay, and those of the castle must not appear over them.
        Assert.Equal((true, false, "Chat"), (game.Sees("5531_BTN_Out"), game.Sees("5133_BTN_Castle"), game.Text("5172_BTN_Chat")));
    }

    [Fact]
    public void Whoever_is_beaten_gets_up_where_he_came_in()
    {
        Begin();
        // Taken before the fight, so that the same troop can be followed through its fall and
        // back.
        var own = DungeonManager.Instance.GetPlayerDunTroopsObject()!;
        Click(NextEnemy()!);
        game.Click("5538_BTN_Attack");
        game.BothUntil(() => game.Sees("5487_BTN_GiveUp"));
        game.Click("5487_BTN_GiveUp");
        game.Click("161_BTN_Select");

        game.BothUntil(() => game.Sees("5169_LBL_Time"));
        // While he is down, the time to wait is shown and the display is disabled; both must end
        // together with that state.
        Assert.Equal((DunTObjBattleState.DunTObjBattleState_Dead, true), (own.PreBatlleState, CSUtils.Instance.IsDisalbeDisPlay));
        game.BothUntil(() => own.PreBatlleState == DunTObjBattleState.DunTObjBattleState_Normal, minutes: 0.5);
        Assert.Equal((false, false), (game.Sees("5169_LBL_Time"), CSUtils.Instance.IsDisalbeDisPlay));
        // This is the place where he came in, not the one where he was beaten.
        Assert.Equal((150, 420), (own.m_MoveInfo.CurPosX, own.m_MoveInfo.CurPosY));
        Assert.Equal(1, own.GetVarValue(_FIN_TROOPOBJ_LOSECOUNT));
    }

    [Fact]
    public void A_right_click_leads_the_troop_and_nobody_walks_off_the_map()
    {
        Begin();
        Walk(new Vector2(500, 500));
        game.Press(Key.Tab);
        Assert.True(game.Sees("5538_BTN_Attack"), "the tabulator finds who is near");

        // Goes straight to the realm with a goal far outside the map, which a click on the screen
        // couldn't give.
        Lord(lord => lord.Field!.Move(lord, new Vector2(-5000, 99_999)));
        game.Wait(0.1);
        var own = DungeonManager.Instance.GetPlayerDunTroopsObject()!;
        // Each axis is held within the map by itself: -5000 becomes 15, and 99999 becomes 525.
        Assert.Equal((15, 525), (own.m_MoveInfo.DesPosX, own.m_MoveInfo.DesPosY));
    }

    [Fact]
    public void One_sees_who_fights_already()
    {
        Begin();
        var enemy = NextEnemy()!;
        // Finds the realm's troop by the id of the client's one, so that a change on one side can
        // be seen on the other.
        void Troop(Action<FieldTroop> change) => Lord(lord => change(lord.Field!.Troops.First(troop => troop.Id == enemy.GetID())));
        // The mark is a child of the troop's object, named after its id, and it is looked up anew
        // on each call.
        bool IsMarked() => CSLocalMapViewController.GetInDunObject(enemy)!.Owner.Child("Battle" + enemy.GetID()) != null;
        Assert.False(IsMarked());
        Troop(troop => troop.State = TroopState.InBattle);
        game.Until(IsMarked);
        // The mark has to go when the fight is over, not just appear when it begins.
        Troop(troop => troop.Fall());
        game.Until(() => !IsMarked());
    }
}
