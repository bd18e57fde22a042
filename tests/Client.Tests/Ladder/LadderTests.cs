/*
 * Plays ladder fights, duels and invitations through the client's windows and checks the results
 * both there and in the realm. Enter changes Corunne's data in the world before she logs in; Arden
 * is the opponent throughout, either as mere data or, for invitations, as a second connected
 * player. Later changes inside Do imitate what happens while she plays, such as a new day or an
 * opponent who leaves. Lists hold one group of controls per row, which In searches. Messages sent
 * straight to the realm check rules that the windows alone would hide.
 */
using Larkon.Realm;
using Larkon.Shared;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

/// <summary>The windows of the ladder, of duels and of invitations.</summary>
public sealed class LadderTests : IDisposable
{
    readonly TestGame game = TestGame.Started();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Advice_does_not_cover_the_commanders()
    {
        Enter(static _ => { });
        // Has the advice shown without delay. The function is named by a string, so the compiler
        // won't notice if it is renamed.
        KXTimer.ReserveFunctions(0, "AddAdviceUI");
        game.Until(() => game.Sees("5326_LBL_Desc"));
        TroopsWindow.Add_5554_WIN_Troops(TroopsWindow.GeneralTab);
        game.Until(() => !game.Sees("5326_LBL_Desc"), seconds: 2);
        // Asks for advice again while the troops window is open. The first half shows that the
        // window removes advice, this half that it also keeps new advice away.
        KXTimer.ReserveFunctions(0, "AddAdviceUI");
        game.Wait(1);
        Assert.False(game.Sees("5326_LBL_Desc"));
    }

    [Fact]
    public void A_lost_challenge_counts_is_seen_on_the_ladder_and_brings_advice()
    {
        // Arden mustn't lose before Corunne has her first turn.
        Enter(lord =>
        {
            // Starts with two victories in a row, so that the loss has something to end, which the
            // last checks look for.
            lord[_FIN_COMPE_CONWIN] = 2;
            lord.World.FindPlayer("Arden")!.Commanders.Values.ToList().ForEach(one => one[_FIN_MAX_FORCE] = 50_000);
        });
        game.Click("5113_BTN_HUDBOTTOM_PVP");
        game.BothUntil(() => game.Sees("5325_LBL_CurCountConts"));
        Assert.Equal("10/10", game.Text("5325_LBL_CurCountConts"));
        Assert.Contains("Arden", game.Texts("5325_TXT_CompeteList", 0));
        game.Realm.Realm.Do(world => world.FindPlayer("Corunne")![_FIN_COMPE_TAID5] = world.FindPlayer("Arden")!.Id); // some servers send opponents late
        // The fields of the opponents count from 1 and the rows from 0, so the fifth field fills
        // row 4. The row has to change while the list is open.
        game.Until(() => game.Texts("5325_TXT_CompeteList", 4).Contains("Arden"));

        // After a second click on the name, the card has to be in front of the ladder.
        for (var time = 0; time < 2; time++)
        {
            game.Click("5325_TXT_CompeteList", 0);
            game.BothUntil(() => game.Sees("5346_BTN_Spy"));
            game.Wait(0.3);
            game.Click("5346_BTN_Spy");
            game.BothUntil(() => game.Sees("5606_TXT_CMD"));
            // Remembers the text before the levels rise. ShowArmy then sends the army again, and
            // the open card has to replace its text without being closed.
            var commander = game.Text("5606_LBL_EquipCmd");
            game.Realm.Realm.Do(world =>
            {
                world.FindPlayer("Arden")!.Commanders.Values.ToList().ForEach(one => one[_FIN_LV]++);
                OtherLords.ShowArmy(world.FindPlayer("Corunne")!, world.FindPlayer("Arden")!);
            });
            game.Until(() => game.Text("5606_LBL_EquipCmd") != commander, seconds: 3);
            game.Click("5606_BTN_End");
            game.Click(In("5325_TXT_CompeteList", "5325_BTN_Challenge"));
            // Cancelling leaves the number of attacks untouched. The 9/10 at the end proves that
            // neither of the two cancelled challenges was counted.
            game.Click("160_BTN_Cancel");
        }

        game.Click(In("5325_TXT_CompeteList", "5325_BTN_Challenge"));
        Assert.Contains("Arden", game.Text("160_LBL_Message"));
        game.Click("160_BTN_Select");
        game.BothUntil(() => CSBattleObjectMgr.Instance.PlayerAttackTurn);
        var enemy = CSBattleObjectMgr.Instance.Battledata.GetList_BattleObect_Origin(KXTarget.ANOTHER_01)[0];
        // The client knows the enemy's commanders only for the battle. After it the same id must
        // no longer be found, or they would mix with the player's own.
        Assert.NotNull(CSPlayer.Instance.GetCommander(enemy));
        game.Click("5487_BTN_GiveUp");
        game.Click("160_BTN_Select");
        game.BothUntil(() => game.Sees("5322_LBL_ResultData"));
        game.BothUntil(() => game.Sees("5326_LBL_Desc"));
        Assert.Contains(" has more stars than ", game.Text("5326_LBL_Desc"));
        game.Wait(1); // it slides in
        game.MoveTo(game.Get("5326_LBL_Desc").CurViewPosition.Centre);
        // Far longer than the advice would need to be read. It must stay as long as the pointer
        // rests on it and go once the pointer is moved away.
        game.Wait(12);
        Assert.True(game.Sees("5326_LBL_Desc"), "whoever reads it has the time for it");
        game.MoveTo(default);
        game.BothUntil(() => !game.Sees("5326_LBL_Desc"));

        game.BothUntil(() => game.Sees("5325_LBL_CurCountConts")); // opened again after the battle
        Assert.Null(CSPlayer.Instance.GetCommander(enemy));
        game.Wait(1);
        Assert.NotNull(game.Get("5322_PIC_CorpsEnemyGeneral").Image); // the enemy's leader is still shown after the battle
        game.Click("5322_BTN_ResultOccupation");
        Assert.Equal(("9/10", false), (game.Text("5325_LBL_CurCountConts"), game.Sees("5325_LBL_CurWinConts"))); // the row of victories is over
        Assert.Contains("Lost", game.Texts("5325_TXT_CompeteList", 0));
        // An opponent against whom the attack was lost stays in the list but can't be challenged
        // again.
        Assert.False(In("5325_TXT_CompeteList", "5325_BTN_Challenge").Enabled);
    }

    [Fact]
    public void Victories_in_a_row_are_marked_and_paid_once()
    {
        Enter(lord => lord[_FIN_COMPE_CONWIN] = 3);
        game.Click("5113_BTN_HUDBOTTOM_PVP");
        game.BothUntil(() => game.Sees("5325_LBL_CurWinConts"));
        // The mark lies on the third step of the row. Each step is 64 wide, so it is shifted by 2
        // * 64 = 128.
        Assert.Equal(("3 in a row", 2 * 64), (game.Text("5325_LBL_CurWinConts"), game.Get("5325_GRP_CurWin").Rect.X - game.Get("5325_TXT_SeriesOfVictories").Rect.X));
        // Calculated before the payment, because the amount depends on the level and on the three
        // victories, and the payment ends the row.
        var reward = GameConstants.GetCompeteReturn(CSPlayer.Instance.Level, 3);
        var before = CSPlayer.Instance.GetPlayerData(0, _FIN_PC_SILVER);

        game.Click("5325_BTN_Gain");
        game.Click("160_BTN_Select");
        game.BothUntil(() => !game.Sees("5325_LBL_CurWinConts"));

        Assert.Equal(before + reward, CSPlayer.Instance.GetPlayerData(0, _FIN_PC_SILVER));
        Assert.False(game.Get("5325_BTN_Gain").Enabled);

        // Each victory in a row brings one point more than the last one.
        game.Realm.Realm.Do(world =>
        {
            var (lord, other) = (world.FindPlayer("Corunne")!, world.FindPlayer("Arden")!);
            // Taken once before the loop as the fixed part. The row was paid and starts from
            // nothing, so the three wins must bring points, points + 1 and points + 2.
            var points = GameConstants.GetWinnerCompetePoint(lord.Strength, Ladder.PowerOf(other));
            for (var row = 0; row < 3; row++)
            {
                var had = lord[_FIN_COMPE_RP];
                // Decides the battle directly in the world, without playing it and without a
                // window.
                new LadderBattle(lord, other, slot: 1).Decide(world);
                Assert.Equal(points + row, lord[_FIN_COMPE_RP] - had);
            }
        });
    }

    [Fact]
    public void New_opponents_are_sold_only_to_who_can_still_challenge_them_today()
    {
        Enter();
        game.Click("5113_BTN_HUDBOTTOM_PVP");
        game.BothUntil(() => game.Sees("5325_LBL_CurCountConts"));
        var gold = CSPlayer.Instance.MyMoney;
        game.Click("5325_BTN_InitVisit");
        game.Click("160_BTN_Select");
        // The gold must drop by exactly one price, which also shows that the purchase has gone
        // through before the list is used again.
        game.BothUntil(() => CSPlayer.Instance.MyMoney == gold - Prices.NewOpponents);

        game.Click(In("5325_TXT_CompeteList", "5325_BTN_Challenge"));
        Assert.True(game.Sees("160_LBL_Message"));
        // Empties the first opponent's place while the question about challenging him is still
        // open. The question has to close by itself, since there is nobody left to fight.
        game.Realm.Realm.Do(world => world.FindPlayer("Corunne")![_FIN_COMPE_TAID1] = 0);
        game.BothUntil(() => !game.Sees("160_LBL_Message")); // the opponent has gone

        // No attacks are left now, so new opponents would be useless. The button has to be
        // disabled and its tip has to give the reason.
        game.Realm.Realm.Do(world => world.FindPlayer("Corunne")![_FIN_PC_COMPE_PRESENT] = 0);
        game.BothUntil(() => !game.Get("5325_BTN_InitVisit").Enabled);
        game.PointAt(game.Get("5325_BTN_InitVisit"));
        Assert.StartsWith("No attacks left today.", game.Text("5131_LBL_Tip"));
    }

    [Fact]
    public void The_ring_keeps_laurels_for_the_winner_and_asks_gold_for_a_ninth_duel()
    {
        Enter(lord =>
        {
            // One won and one lost duel, both with a reward still listed. Only the won one may pay
            // laurels.
            lord.Duels[1] = new Duel(lord.World.FindPlayer("Arden")!.Id, IsWon: true, 120, lord.World.Now);
            lord.Duels[2] = new Duel(lord.World.FindPlayer("Arden")!.Id, IsWon: false, 450, lord.World.Now);
        });
        // All eight free duels are used up: 0/8 remain, and the button that costs gold takes the
        // place of the free one.
        game.Realm.Realm.Do(world => world.FindPlayer("Corunne")![_FIN_PC_MANTOMAN_TODAY_COUNT] = 8);
        ManToManWindow.OnClickManToMan();
        game.BothUntil(() => game.Sees("5405_TXT_UserList"));
        Assert.EndsWith("0/8", game.Text("5405_LBL_OptionDesc"));
        Assert.Equal((false, true), (game.Sees("5405_BTN_Compete"), game.Sees("5405_BTN_CompeteGold")));
        Assert.Equal(2, game.Get<PnxTextureTable>("5405_TXT_UserList").SlotCount);

        var laurels = CSPlayer.Instance.GetPlayerData(0, _FIN_PC_JUSTICE);
        game.Click(In("5405_TXT_UserList", "5405_BTN_InReward", 1));
        // The won duel pays 30 laurels. Its row then leaves the list, which goes from two rows to
        // one.
        game.BothUntil(() => CSPlayer.Instance.GetPlayerData(0, _FIN_PC_JUSTICE) == laurels + 30);

        // The lost duel brings no laurels, even if they are requested.
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_GAINPOINT_MANTOMAN_PAR1, 2);
        // Leaves time for an answer. Checked at once, the laurels would be unchanged even if the
        // realm had paid.
        game.Wait(0.2);
        Assert.Equal((laurels + 30, 1), (CSPlayer.Instance.GetPlayerData(0, _FIN_PC_JUSTICE), game.Get<PnxTextureTable>("5405_TXT_UserList").SlotCount));

        // As at midnight.
        game.Realm.Realm.Do(world => world.FindPlayer("Corunne")![_FIN_PC_MANTOMAN_TODAY_COUNT] = 0);
        game.BothUntil(() => game.Sees("5405_BTN_Compete"));
        Assert.EndsWith("8/8", game.Text("5405_LBL_OptionDesc"));
    }

    [Fact]
    public void A_series_of_duels_ends_with_the_last_free_one()
    {
        const long patron = 40141;
        Enter(lord => Buffs.Begin(lord.World, lord, patron));
        // Two free duels remain, 6 + 2 = 8. The series has to fight both by itself and stop when
        // the next one would cost gold.
        game.Realm.Realm.Do(world => world.FindPlayer("Corunne")![_FIN_PC_MANTOMAN_TODAY_COUNT] = 6);
        ManToManWindow.OnClickManToMan();
        game.BothUntil(() => game.Sees("5405_BTN_RepeatCompete"));
        game.Click("5405_BTN_RepeatCompete");
        game.BothUntil(() => Fought() == 8 && game.Sees("5405_BTN_CompeteGold"));

        // Gives all free duels back. If the series were still running in secret, it would start to
        // fight again during the next five seconds.
        game.Realm.Realm.Do(world => world.FindPlayer("Corunne")![_FIN_PC_MANTOMAN_TODAY_COUNT] = 0);
        ManToManWindow.OnClickManToMan();
        ManToManWindow.OnClickManToMan();
        game.Pass(5);
        Assert.Equal((true, SPECIALSTATE.None), (game.Sees("5405_BTN_Compete"), CSPlayer.Instance.PlayerSpecialState));

        // Counts in the realm rather than in the window, so a duel is counted only once it is
        // really decided.
        long Fought() => game.Realm.Look(world => world.FindPlayer("Corunne")![_FIN_PC_MANTOMAN_TODAY_COUNT]);
    }

    [Fact]
    public void An_invitation_is_declined_then_accepted_and_both_fight_in_one_realm()
    {
        Enter();
        game.Realm.Realm.Do(world => world.FindPlayer("Arden")![_FIN_PC_LEVEL] = 11);
        var arden = game.Realm.Enter("arden");
        arden.Ask(PacketCommandID.PCCOMMAND_CG_REQ_DUEL_PAR1, CSPlayer.Instance.AID);
        game.BothUntil(() => game.Sees("5324_BTN_Refusal"));
        Assert.StartsWith("Arden", game.Text("5324_LBL_Message"));
        game.Click("5324_BTN_Refusal");
        game.Wait(0.1);
        // Arden is a bare connection without windows, so the refusal is checked by the last system
        // message he received.
        Assert.Equal("CHATLOG_Duel_Declined", arden.Last(PacketCommandID.PCCOMMAND_GC_MSGSYSTEM_BIN).Ascii);

        // A second invitation is only shown some minutes later.
        arden.Ask(PacketCommandID.PCCOMMAND_CG_REQ_DUEL_PAR1, CSPlayer.Instance.AID);
        // The absence is checked only after half a second, so that an invitation that was on its
        // way would have been seen.
        game.Wait(0.5);
        Assert.False(game.Sees("5324_BTN_Acceptance"));
        game.Realm.Clock.Now += TimeSpan.FromMinutes(5);
        arden.Ask(PacketCommandID.PCCOMMAND_CG_REQ_DUEL_PAR1, CSPlayer.Instance.AID);
        game.BothUntil(() => game.Sees("5324_BTN_Acceptance"));
        // One second more than the minute for which an invitation is shown.
        game.Pass(61);
        Assert.False(game.Sees("5324_BTN_Acceptance")); // it is shown for a minute

        arden.Ask(PacketCommandID.PCCOMMAND_CG_REQ_DUEL_PAR1, CSPlayer.Instance.AID);
        game.BothUntil(() => game.Sees("5324_BTN_Acceptance"));
        game.Click("5324_BTN_Acceptance");
        game.BothUntil(() => game.Sees("WIN_TBattleField"));
        Assert.Equal((false, "Rounds left 12"), (game.Sees("5487_BTN_GiveUp"), game.Text("5487_LBL_Number"))); // players can't give up against each other
        arden.Ask(PacketCommandID.PCCOMMAND_CG_REQ_DUEL_PAR1, CSPlayer.Instance.AID); // refused during the battle
        Assert.False(game.Sees("5324_BTN_Acceptance"));

        // Arden disconnects, and logs in again before the battle is over. Only the player who has stayed gets the window with the result.
        arden.Socket.Close();
        game.Wait(0.1);
        // Arden comes back while the battle is still going on, so he isn't expected to reach the
        // map.
        var again = game.Realm.Enter("arden", showsMap: false);
        game.BothUntil(() => game.Sees("5321_LBL_ResultData"));
        Assert.Equal("NSYS_BATTLE_LOST_WITHOUT", again.Last(PacketCommandID.PCCOMMAND_GC_MSGSYSTEM_BIN).Ascii);
        // The one who left learns of his defeat by a system message only. The packet with the
        // result would open a window for a battle he no longer sees.
        Assert.DoesNotContain(again.Heard, one => one.Command == PacketCommandID.PCCOMMAND_GC_PVP_BATTLE_RESULT_PAR6);
    }

    [Fact]
    public void Whoever_plays_over_midnight_hears_of_the_new_contest_and_when_the_ladder_is_paid()
    {
        Enter();
        var contest = CSRotationManager.Instance.CurrentContentType;
        game.Open("5336_TLT_CompeteInfo");
        Assert.Equal("5/26 00:00", game.Text("5336_LBL_CompeteDateConts"));

        // One second past midnight. The contest has to change with the new day, while the day of
        // payment must stay 5/26, three weeks after this Monday.
        game.Realm.Clock.Now = new DateTimeOffset(2031, 5, 5, 0, 0, 1, TimeSpan.Zero); // a Monday
        game.Wait(0.1);

        Assert.NotEqual(contest, CSRotationManager.Instance.CurrentContentType);
        game.Open("5336_TLT_CompeteInfo");
        Assert.Equal("5/26 00:00", game.Text("5336_LBL_CompeteDateConts"));
    }

    /// <summary>Logs Corunne in, after changing her data.</summary>
    void Enter(Action<Player>? prepare = null)
    {
        // Runs before the login, so the client receives the changed data from the start and not as
        // an update. Without an action, Corunne enters as the test realm made her.
        game.Realm.Realm.Do(world => prepare?.Invoke(world.FindPlayer("Corunne")!));
        game.EnterAs("corunne");
    }

    /// <summary>
    /// Finds a control inside one row of a list, where the same name occurs in every row. It is
    /// looked up at each call, so a row that was rebuilt in between is no problem.
    /// </summary>
    PnxControl In(string list, string control, int index = 0) => game.Get(list, index).GetControl(control)!;
}
