/*
 * Plays the client's feud windows against a realm with neighbours, by clicks and by what the
 * windows show. The constructor prepares Arden and Eelpie in the realm, enters it and opens the
 * camp of Eelpie's guild, where the tests begin. Changes go in through game.Realm or through a
 * click, and the tests then let the game run until the window has followed. Watch brings a test
 * from the camp to the list of watched lords, with Eelpie in the first row.
 */
using Larkon.Realm;
using Larkon.Shared;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

/// <summary>The windows of feuds: the camps of the guilds, the players there, and those whom the player watches.</summary>
public sealed class FeudWindowTests : IDisposable
{
    readonly TestGame game = TestGame.Started(new TestRealm(hasNeighbours: true));
    Player weak = null!;

    public FeudWindowTests()
    {
        // The lords are prepared before EnterRealm, so the client meets them in this state from
        // the start. Arden needs a guild to take part in feuds and buff 40141 for a series of
        // attacks, and Eelpie mustn't be in peace.
        game.Realm.Realm.Do(world =>
        {
            var lord = world.FindPlayer("Arden")!;
            lord.Build(GameConstants.MainBuildingID, 40);
            lord[_FIN_PC_COUNTRY] = GameConstants.CONST_COUNTRY_O;
            world.State.Guilds.Values.First(guild => guild.Name == "Halfpints").TakeIn(lord, GuildDuty.GuildDuty_Commoner);
            weak = world.FindPlayer("Eelpie")!;
            weak[_FIN_PC_LAST_DEFTIME] = 0;
            Buffs.Begin(world, lord, 40141);
        });
        game.EnterRealm();
        game.Wait(1);
        FeudHud.RequestGuildChaos(weak[_FIN_PC_GUILD_ID]);
        // The camp opens only after the realm has answered, so the constructor waits for its back
        // button.
        game.Until(() => game.Sees("5914_BTN_Back"));
    }

    public void Dispose() => game.Dispose();

    void Look()
    {
        CSPlayer.Instance.Seek(weak.Id);
        game.Until(() => game.Sees("5601_LBL_Title"));
    }

    /// <summary>
    /// Starts from the name label in row 0 and searches only below that label's owner, so a control
    /// of the same name in another row can't be found by mistake.
    /// </summary>
    T InRow<T>(string name) where T : PnxControl => game.Get("5602_TXT_WatchedLordList", 0).Owner.AllBelow<T>().First(control => control.Name == name);

    void Watch()
    {
        Look();
        Assert.Equal("Eelpie", game.Text("5601_LBL_Title"));
        game.Click("5601_BTN_WatchedLord_Register");
        // The button to remove takes the place of the one to register once the lord is on the
        // list. The ranking is opened only then, so its fifth tab already has him.
        game.Until(() => game.Sees("5601_BTN_WatchedLord_Remove"));
        Assert.False(game.Sees("5601_BTN_WatchedLord_Register"));

        game.Click("5917_BTN_Rank");
        game.Until(() => game.Sees("5602_TAB_05"));
        game.Click("5602_TAB_05");
        game.Wait(0.2);
    }

    [Fact]
    public void A_lord_can_rearrange_his_people_in_a_camp_and_sees_what_they_are_worth_there()
    {
        // Changed only in the realm: the label must follow without a click.
        game.Realm.Realm.Do(world => world.FindPlayer("Arden")![_FIN_PC_ATTACK_POWER] = 12_345);
        game.Until(() => game.Text("6012_LBL_MyDefencePower") == "Home power: 12,345");

        Assert.NotEqual("0", game.Text("5916_LBL_PopularPointConts"));
        // The message is handed straight to the client, so the points must vanish from the window
        // without any change in the realm.
        MsgSystem.OnMsg("GCSYS_GCHAOS_ENDTIME");
        game.Until(() => game.Text("5916_LBL_PopularPointConts") == "0");
    }

    [Fact]
    public void A_ranking_that_is_opened_again_shows_the_new_points()
    {
        // Two rounds, with 700 and then 800 points. A ranking that kept its first answer would
        // pass the first and fail the second.
        for (var points = 700; points <= 800; points += 100)
        {
            game.Realm.Realm.Do(world => weak.Guild![_FIN_GLD_POPULAR_POINT] = points);
            GuildManager.Instance.RequestGuildChaosRankList();
            game.Wait(0.5);
            Assert.Equal(points, GuildManager.Instance.GetGuildChaosGuildPoint(weak.Guild!.Id));
        }
    }

    [Fact]
    public void The_outcome_of_a_single_attack_is_read_before_the_list_comes_again()
    {
        Watch();
        game.Click(InRow<PnxButton>("5602_BTN_InWatchedLord_Atk"));
        game.BothUntil(() => game.Sees("5322_LBL_Rest"));
        game.BothUntil(() => CSPlayer.Instance.PlayerSpecialState == SPECIALSTATE.None);
        // Four more seconds after the battle give the list time to come back too early. It may
        // return only when the result has been closed.
        game.Wait(4);
        Assert.True(game.Sees("5322_LBL_Rest"));
        Assert.False(game.Sees("5602_TXT_WatchedLordList"));
        game.Click("5322_BTN_ResultOccupation");
        game.Until(() => game.Sees("5602_TXT_WatchedLordList"));
    }

    [Fact]
    public void Whoever_is_watched_can_be_attacked_in_turn()
    {
        Assert.Equal(weak.Guild!.Name, game.Text("5903_LBL_GuildName"));
        Watch();
        Assert.Contains("Eelpie", game.Texts("5602_TXT_WatchedLordList", 0));
        game.Click(InRow<PnxToggle>("5602_TGL_InWatchedLord_Option_4"));
        // Waits until the client's own record has the mark, and then checks that the toggle is on
        // and can be used again.
        game.Until(() => CSPlayer.Instance.GetWatchedLordInfo(weak.Id)!.AutoAttack == 1);
        game.Wait(0.2);
        Assert.True(InRow<PnxToggle>("5602_TGL_InWatchedLord_Option_4") is { Value: true, Enabled: true });

        // With a single attack left, the series must end by itself after one battle, though Eelpie
        // stays on the list.
        game.Realm.Realm.Do(world => world.FindPlayer("Arden")![_FIN_PC_CONQUER_ORDER_PLAYLEFTCOUNT] = 1);
        game.Click("5602_BTN_InWatchedLord_AutoAttack");
        game.Until(() => game.Sees("160_BTN_Select"));
        game.Click("160_BTN_Select");
        game.Until(() => CSPlayer.Instance.PlayerSpecialState == SPECIALSTATE.TBattle);
        Assert.True(CSPlayer.Instance.IsRepeatChaosAttack);
        game.BothUntil(() => game.Sees("5322_LBL_Rest"));
        Assert.StartsWith("Opponent: Eelpie\n", game.Text("5322_LBL_Rest"));
        game.BothUntil(() => CSPlayer.Instance.PlayerSpecialState == SPECIALSTATE.None);
        // The list opens again with the result. As no attack is left, the series ends.
        game.Until(() => game.Sees("5602_TXT_WatchedLordList"));
        // Either outcome will do, but exactly one battle must be counted. If Eelpie were missing
        // from the list, the 0 would fail the test.
        Assert.Equal(1, CSPlayer.Instance.GetWatchedLordInfo(weak.Id) is { } known ? known.WinCount + known.LossCount : 0);
        game.Click("5602_TAB_04");
        Assert.Contains("Eelpie", game.Text("5602_LBL_ChaosLog"));
        game.Click("5602_TAB_05");
        // The end of the series shows in the flag and in the buttons: the one to start is back,
        // and the one to cancel is gone.
        game.Until(() => !CSPlayer.Instance.IsRepeatChaosAttack && game.Sees("5602_BTN_InWatchedLord_AutoAttack"));
        Assert.False(game.Sees("5602_BTN_InWatchedLord_Cancel"));
    }
}
