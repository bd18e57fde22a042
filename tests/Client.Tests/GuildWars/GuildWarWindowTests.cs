/*
 * Plays a guild war through the client's windows, with a realm inside the test whose clock the
 * tests set by hand, from the application at 23:01 to the windows after the last match. The
 * constructor prepares the player Arden and enters the realm. Each test then clicks or sends
 * requests as the client, changes the world through the realm's Do, and moves time on with Pass.
 * What the client shows follows later, so the tests mostly wait with Until before they read or
 * click. Times must only go forward within a test, since each stage of the war is recognised by
 * the minute and second it is reached.
 */
using Larkon.Engine;
using Larkon.Realm;
using Larkon.Shared;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

/// <summary>The guild war on the screen of a player who has no other players in his guild.</summary>
public sealed class GuildWarWindowTests : IDisposable
{
    /// <summary>
    /// xUnit builds a new instance for each test case, so each has its own game and realm and no
    /// application or clock time passes from one to another.
    /// </summary>
    readonly TestGame game = TestGame.Started(new TestRealm(hasNeighbours: true));

    /// <summary>
    /// The clock and the player's guild are set before EnterRealm, so the client meets them on
    /// entering. The last wait makes sure that a test may click the guild war button at once.
    /// </summary>
    public GuildWarWindowTests()
    {
        Now = new(2031, 5, 4, 23, 1, 0, TimeSpan.Zero);
        game.Realm.Realm.Do(world =>
        {
            var lord = world.FindPlayer("Arden")!;
            lord.Build(GameConstants.MainBuildingID, 40);
            lord[_FIN_PC_COUNTRY] = GameConstants.CONST_COUNTRY_O;
            lord[_FIN_PC_OPTION_ENTRUST] = 1;
            world.State.Guilds.Values.First(guild => guild.Name == "Halfpints").TakeIn(lord, GuildDuty.GuildDuty_Commoner);
        });
        game.EnterRealm();
        game.Until(() => game.Sees("5117_BTN_GWar"));
    }

    /// <summary>
    /// Settle follows each change of the clock, so callers need only assign the time.
    /// </summary>
    DateTimeOffset Now
    {
        set
        {
            game.Realm.Clock.Now = value;
            game.Realm.Settle();
        }
    }

    public void Dispose() => game.Dispose();

    /// <summary>Runs the clock in small steps, because a long pause of the realm would end the war.</summary>
    void Pass(int minute, int second)
    {
        // From 23:01:00, Pass(10, 1) sets 23:01:30, 23:02:00 and so on up to 23:10:00, and then
        // 23:10:01. A target at most 30 seconds ahead, such as 23:10:16 after 23:10:01, skips the
        // loop and is set in one step.
        var end = new DateTimeOffset(2031, 5, 4, 23, minute, second, TimeSpan.Zero);
        for (var now = game.Realm.Clock.Now.AddSeconds(30); now < end; now = now.AddSeconds(30))
            Now = now;
        Now = end;
        game.Wait(1.5);
    }

    [Fact]
    public void The_list_shows_who_comes_and_goes()
    {
        game.Click("5117_BTN_GWar");
        game.Until(() => game.Sees("5580_BTN_GWarBtn"));
        game.Click("5580_BTN_GWarBtn");
        game.Click("5580_TAB_EditGWar");
        // Row 1 is read next, so the list must have at least two rows first.
        game.Until(() => game.Get<PnxSlotList>("5580_TXT_ParticipantList").SlotCount > 1);
        var other = game.Get("5580_TXT_ParticipantList", 1).Data.KeyValue;
        // Finds the background anew at each call, by going from the cell in row 1 to its owner and
        // then to the label among the children. A stored value would not show a change.
        string? Look() =>
            game.Get("5580_TXT_ParticipantList", 1).Owner.Children.Select(child => child.Get<PnxLabel>())
                .First(label => label?.Name == "5580_LBL_ParticipantBG")!.Style.Normal.Background?.ToString();

        // The pause gives the client time to handle the news before the look is read.
        void Tell(Action<Player> news)
        {
            game.Realm.Realm.Do(world => news(world.FindPlayer("Arden")!));
            game.Wait(0.2);
        }
        void Leave() => Tell(lord => lord.Serialized(PacketCommandID.PCCOMMAND_GC_GUILD_MEMBER_LOGOUT_PAR1, other));

        Leave();
        var away = Look();
        // The login message is only sent to the client and logs nobody in, so the test writes the
        // online flag into the client's data itself.
        CSPlayer.Instance.GetPlayerInfo(other).NormalData.Update(_FIN_PC_ISONLINE, 1);
        Tell(lord => lord.Message("USERLOG_Login", other));
        Assert.NotEqual(away, Look());
        // Leaving a second time has to restore the first look, which shows that the row follows
        // the news in both directions.
        Leave();
        Assert.Equal(away, Look());
    }

    [Fact]
    public void Only_the_members_of_a_guild_are_told_to_apply()
    {
        // Without this wait the last one could succeed merely because the label had not appeared
        // yet.
        game.Until(() => game.Sees("5117_LBL_Gwar_1"));
        game.Realm.Realm.Do(world => world.State.Guilds.Values.First(guild => guild.Name == "Halfpints").LetGo(world.FindPlayer("Arden")!));
        game.Until(() => !game.Sees("5117_LBL_Gwar_1"));
    }

    [Fact]
    public void A_second_click_does_not_take_back_the_first()
    {
        game.Click("5117_BTN_GWar");
        game.Until(() => game.Sees("5580_BTN_GWarBtn"));
        game.Wait(1);
        Assert.StartsWith("Begins in 00:0", game.Text("5580_LBL_Clock"), StringComparison.Ordinal);
        // The button's own text serves as the sign of the state: it differs from the offer while
        // the player has applied, and equals it again once he has withdrawn.
        var offer = game.Text("5580_BTN_GWarBtn");
        game.Click("5580_BTN_GWarBtn");
        game.Until(() => game.Text("5580_BTN_GWarBtn") != offer);
        // This press comes right after the text has changed and must have no effect. The click
        // after the pause does withdraw the application.
        game.Press();
        game.Release();
        game.Wait(1);
        Assert.NotEqual(offer, game.Text("5580_BTN_GWarBtn"));
        game.Click("5580_BTN_GWarBtn");
        game.Until(() => game.Text("5580_BTN_GWarBtn") == offer);
    }

    [Fact]
    public void Whoever_leaves_before_it_begins_takes_no_banners_home()
    {
        game.Click("5117_BTN_GWar");
        game.Until(() => game.Sees("5580_BTN_GWarBtn"));
        game.Click("5580_BTN_GWarBtn");
        game.Until(() => game.Sees("5117_LBL_Gwar_2"));
        Pass(10, 1);
        game.Until(() => game.Sees("5165_LBL_Title"));
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_EXITDUNGEON);
        game.Until(() => CSPlayer.Instance.PlayerSpecialState == SPECIALSTATE.None);
        game.Until(() => !GUIManager.Instance.OpenWindows.Any(path => path.Contains("GWarStart", StringComparison.Ordinal)));
    }

    [Fact]
    public void Whoever_comes_back_after_an_early_end_waits_on_the_field_for_the_second_match()
    {
        game.Click("5117_BTN_GWar");
        game.Until(() => game.Sees("5580_BTN_GWarBtn"));
        game.Click("5580_BTN_GWarBtn");
        game.Until(() => game.Sees("5117_LBL_Gwar_2"));
        Pass(10, 30);
        // The field is kept in a variable because it is ended after the player has left it.
        var field = game.Realm.Lord("Arden").Field!;
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_EXITDUNGEON);
        game.Until(() => CSPlayer.Instance.PlayerSpecialState == SPECIALSTATE.None);
        game.Realm.Realm.Do(_ => field.End(() => Field.Left));

        game.Until(() => game.Sees("5117_BTN_GWar"));
        game.Click("5117_BTN_GWar");
        game.Until(() => game.Sees("160_BTN_Select"));
        game.Answer("160_BTN_Select");
        game.BothUntil(() => game.Sees("5170_LBL_Desc"), minutes: 0.5);
        // 07:40 to 07:59 before 23:18:45 means a clock between 23:10:46 and 23:11:05, shortly
        // after the 23:10:30 set above.
        Assert.Matches("07:[45]", game.Text("5160_LBL_Time")); // until 23:18:45
        Pass(18, 46);
        game.Until(() => game.Sees("5165_LBL_Desc"));
    }

    [Fact]
    public void Whoever_stays_at_home_sees_that_the_guilds_fight()
    {
        // The player has not applied, so he is still at home when the war is under way.
        Pass(11, 0);
        game.Click("5117_BTN_GWar");
        game.Wait(2.5); // longer than the time between two updates of the clock
        Assert.True(game.Sees("5580_LBL_Playing"));
        game.Realm.Realm.Do(world => world.FindPlayer("Arden")!.Message("GWARSYS_WAITS"));
        game.Until(() => game.Sees("140_LBL_Message"));
        Pass(29, 0);
        // The first two digits are hours: nine minutes before the start, another test reads 00:0
        // there. Here at least one hour and less than two remain.
        Assert.StartsWith("Applications open in 01:", game.Text("5580_LBL_Clock"), StringComparison.Ordinal);
        Assert.False(game.Sees("140_LBL_Message"));
    }

    [Fact]
    public void An_officer_can_lead_the_others_and_step_back()
    {
        var (gui, own) = (GUIManager.Instance, CSPlayer.Instance.AID);
        game.Realm.Realm.Do(world =>
        {
            var guild = world.FindPlayer("Arden")!.Guild!;
            guild.Members[own][_FIN_GMEM_DUTY] = (long)GuildDuty.GuildDuty_ViceMaster;
            // With all roles set to normal, the higher role awaited after the click can only come
            // from the application.
            foreach (var member in guild.Members.Values)
                member[_FIN_GMEM_GWAR_ROLE] = (long)GWAR_ROLE.GWAR_ROLE_NORMAL;
        });
        game.Click("5117_BTN_GWar");
        game.Until(() => game.Sees("5580_BTN_GWarBtn"));
        game.Click("5580_BTN_GWarBtn");
        game.Until(() => GuildWarFighters.CheckGuildMemberRoleGenralOrMore(own));
        GuildWarFighters.ReQuestChangedRole(own, GWAR_ROLE.GWAR_ROLE_GENERAL);
        game.Until(() => GuildWarFighters.GetGuildMemberRole(own) == GWAR_ROLE.GWAR_ROLE_GENERAL);
        GuildWarFighters.ReQuestChangedRole(own, GWAR_ROLE.GWAR_ROLE_NORMAL);
        game.Until(() => !GuildWarFighters.CheckGuildMemberRoleGenralOrMore(own));
    }

    [Theory]
    [InlineData(PacketCommandID.PCCOMMAND_GC_PVE_BATTLE_RESULT_PAR7, 0, "5322_LBL_Rest")]
    [InlineData(PacketCommandID.PCCOMMAND_GC_PVP_BATTLE_RESULT_PAR6, 1, "5321_LBL_Rest")] // its window opens later
    public void Points_stand_in_the_result_of_the_battle_that_has_brought_them(int result, long isBetweenPlayers, string label)
    {
        // The kind of battle is in the client's data before the result arrives, 0 for the first
        // case and 1 for the second.
        CSBattleObjectMgr.Instance.Battledata.UpdateDataPair([new(ENUMLIST._FIN_BTL_TYPE, isBetweenPlayers)]);
        game.Realm.Realm.Do(world =>
        {
            var lord = world.FindPlayer("Arden")!;
            lord.Command(result, 3, 0, 0, 0, 0, 0, 0);
            lord.Message("TEXTBOX_GuildWar_Points", 20_000);
        });
        // The text is read only once the label is visible, so the same wait serves the window that
        // opens later.
        game.Until(() => game.Sees(label) && game.Text(label) == "20,000 points for your guild.");
    }

    [Fact]
    public void From_the_application_to_the_last_list()
    {
        game.Click("5117_BTN_GWar");
        game.Until(() => game.Sees("5580_BTN_GWarBtn"));
        game.Click("5580_BTN_GWarBtn");
        game.Until(() => game.Sees("5117_LBL_Gwar_2"));
        game.Click("5580_TAB_EditGWar");
        Assert.Contains("Arden", game.Texts("5580_TXT_ParticipantList", 0));
        game.Click("5580_TAB_MyGWarInfo");
        Assert.StartsWith("The ranking is being made again", game.Text("5580_LBL_NobodyFought"));

        Pass(10, 1);
        game.Until(() => game.Sees("5165_LBL_Title"));
        // The centre window is left out of this count, but the count of three below includes all
        // windows with GWarStart in their path.
        Assert.Equal(4, GUIManager.Instance.OpenWindows.Count(path => path.Contains("GWarStart", StringComparison.Ordinal)
            && !path.Contains("Center", StringComparison.Ordinal)));
        Pass(10, 16);
        game.Until(() => GUIManager.Instance.OpenWindows.Count(path => path.Contains("GWarStart", StringComparison.Ordinal)) == 3);
        Pass(10, 26);
        game.Until(() => game.Sees("5160_LBL_Time"));
        Assert.False(game.Sees("5165_LBL_Title"));
        Assert.Matches("0/500,000", game.Text("5160_LBL_LeftTeamValue"));

        // The wagon has the name of the player who has called it.
        game.Realm.Realm.Do(world => ((GuildMatch)world.FindPlayer("Arden")!.Field!.Aim).CallWagon(world.FindPlayer("Arden")!));
        game.Until(() => game.Game.Scene.All<Caption>().Any(name => name.Text == "Arden(AI)"));

        game.Click("5161_BTN_GWarRank");
        game.Wait(0.2);
        // Arden may stand in either of the two lists, so the texts of all rows of both are joined
        // and one must be exactly his name.
        Assert.Contains(Enumerable.Range(0, game.Get<PnxGridGroup>("5582_LST_ChartList").SlotCount).SelectMany(row => game.Texts("5582_LST_ChartList", row))
            .Concat(Enumerable.Range(0, game.Get<PnxGridGroup>("5581_LST_ChartList").SlotCount).SelectMany(row => game.Texts("5581_LST_ChartList", row))),
                text => text == "Arden");
        game.Click("5582_BTN_End");

        Pass(18, 26);
        game.Until(() => game.Sees("5170_LBL_Desc") && game.Sees("5581_LST_ChartList"));
        Pass(18, 46);
        // The leading 2 is part of the condition, so a description with another beginning does not
        // end the wait.
        game.Until(() => game.Sees("5165_LBL_Desc") && game.Text("5165_LBL_Desc").StartsWith('2'));
        Pass(27, 11);
        game.Until(() => GuildWarCourse.Instance.GWarwinnerTeamType > 0 && game.Sees("5582_BTN_End"));
        // Between 10 and 29 seconds are left at about 23:27:11, so the time runs out by about
        // 23:27:40, before the 23:27:50 set next.
        Assert.Matches("00:[12]", game.Text("5160_LBL_Time"));
        Pass(27, 50);
        game.Until(() => CSPlayer.Instance.PlayerSpecialState == SPECIALSTATE.None && game.Sees("5117_BTN_GWar"));
        Assert.False(game.Sees("5582_BTN_End"));

        // Nobody has applied for the next war yet.
        game.Click("5117_BTN_GWar");
        game.Until(() => game.Sees("5580_TAB_EditGWar"));
        game.Click("5580_TAB_EditGWar");
        Assert.Equal(("(0/20)", "Take part"), (game.Text("5580_LBL_ParticipantCountConts"), game.Text("5580_BTN_GWarParticipation")));
    }

    /// <summary>Both guilds have a real player, so one of them is on the right side.</summary>
    [Fact]
    public void The_players_own_side_has_the_same_colours_wherever_it_stands()
    {
        game.Realm.Realm.Do(world =>
        {
            // Clearing all places first leaves only the four guilds named below with one. Index
            // counts from zero, so Inkfingers gets 1 and Halfpints, Arden's guild, gets 3.
            foreach (var guild in world.State.Guilds.Values)
                guild.NextWarPlace = 0;
            foreach (var (index, name) in new[] { "Inkfingers", "Lampkeepers", "Halfpints", "Slagborn" }.Index())
                world.State.Guilds.Values.First(guild => guild.Name == name).NextWarPlace = index + 1;
            foreach (var name in new[] { "Corunne", "Arden" })
            {
                var lord = world.FindPlayer(name)!;
                // The acceptance is written straight into the guild's records, so neither player
                // has to apply through the window.
                lord.Guild!.Members[lord.Id][_FIN_GMEM_GWAR_APPLY_STATE] = (long)GWAR_APPLY_STATE.GWAR_APPLY_STATE_ACCEPT;
            }
        });
        // The second player enters before the clock reaches the war, so both are in the realm when
        // it begins.
        game.Realm.Enter("corunne");
        Pass(10, 1);
        Pass(10, 26);
        game.Until(() => game.Text("5160_LBL_RightGName") == "Halfpints");
        var (left, right) = (game.Get<PnxGauge>("5160_GAU_LeftTeam").Style, game.Get<PnxGauge>("5160_GAU_RightTeam").Style);
        // Arden's guild is on the right here, so the right bar must normally look as it does when
        // active, and the left one as it does when focused.
        Assert.Equal((left.OnFocused.Background, right.OnActive.Background), (left.OnNormal.Background, right.OnNormal.Background));
        Assert.Equal(CSColors.BlueColor, game.Game.Scene.All<Caption>().First(name => name.Text == "Arden").Color);
        Assert.Equal(CSColors.PinkColor, game.Game.Scene.All<Caption>().First(name => name.Text == "Corunne").Color);
    }
}
