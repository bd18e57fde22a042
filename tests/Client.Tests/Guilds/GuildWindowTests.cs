/*
 * Clicks and types through the guild windows of a running client, whose player is Arden, and reads
 * the texts and buttons that he would see. Other lords are plain clients of the same realm that
 * send their commands directly. Lord changes the realm's side behind the window's back, and Wait
 * or Until then gives the client time to hear of it. Checks therefore compare three places: the
 * controls, the client's own managers and the guild in the realm.
 */
using Larkon.Engine;
using Larkon.Realm;
using Larkon.Shared;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client.Tests;

/// <summary>The windows of guilds, with other players who have clients of their own.</summary>
public sealed class GuildWindowTests : IDisposable
{
    const string Password = "0000";

    /// <summary>
    /// Owns the realm as well: the other clients enter through game.Realm, and it is all disposed
    /// of with the game.
    /// </summary>
    readonly TestGame game = TestGame.Started(new TestRealm(hasNeighbours: true));

    public GuildWindowTests()
    {
        game.EnterAs("arden");
        // A castle of level 20 opens the guild button, and the fame and silver pay for a new
        // guild. The tests count on the 20,000 silver, so another amount here changes what they
        // expect.
        Lord(lord =>
        {
            lord.Build(GameConstants.MainBuildingID, 20);
            Openings.Update(lord.World, lord);
            (lord[_FIN_PC_FAME], lord[_FIN_PC_SILVER]) = (1_000, 20_000);
        });
        game.Wait(1);
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Runs on the realm with Arden's player, then steps the client for a moment so that the change
    /// can reach it. For slower effects the tests go on with Until.
    /// </summary>
    void Lord(Action<Player> change)
    {
        game.Realm.Realm.Do(world => change(world.FindPlayer("Arden")!));
        game.Wait(0.1);
    }

    /// <summary>
    /// Waits for the tab with the list of guilds, whichever tab is wanted, as the sign that the
    /// window has opened.
    /// </summary>
    void OpenGuild(string tab)
    {
        game.Click("5116_BTN_HUDBOTTOM_Guild");
        game.Until(() => game.Sees("5540_TAB_Publicize"));
        game.Click(tab);
        game.Wait(0.1);
    }

    [Fact]
    public void A_lord_founds_a_guild_and_takes_somebody_in()
    {
        OpenGuild("5540_TAB_Publicize");
        Assert.False(game.Sees("5540_TAB_Member"));
        game.Click("5540_BTN_PublicizeCreate");
        game.Click("5541_TXF_NameConts");
        game.Type("Wetfeet");
        game.Press(Key.Enter); // the flag still lacks its letter
        // Typed without a click: the refused Enter must have moved on to the field for the letter.
        // If it hadn't, the name would become WetfeetW and the check below would fail.
        game.Type("W");
        game.Press(Key.Enter);
        game.Until(() => game.Sees("5540_TAB_Infomation"));
        game.Click("5540_TAB_Infomation");
        Assert.Equal(("Wetfeet", "Arden"), (game.Text("5540_LBL_InfoNameConts"), game.Text("5540_LBL_InfoLeaderConts")));

        var oruna = game.Realm.Enter("oruna");
        // The greeting contains marks for colour and bold type. The window must show them as plain
        // characters, so that an applicant can't format the text that the master reads.
        oruna.Words(new(PCCOMMAND_CG_APPLY_GUILD_STR, GuildManager.Instance.GetMyGuildID()), "{C ff0000}<b>Hello");
        game.Wait(0.2);
        game.Click("5540_TAB_Applicant");
        Assert.Equal(("Oruna", "{C ff0000}<b>Hello"), (game.Text("5540_LBL_ApplicantUserNameConts"), game.Text("5540_LBL_ApplicantIntrodConts")));
        game.Click("5540_BTN_ApplicantAccept");
        game.Wait(0.2);
        game.Click("5540_TAB_Infomation");
        Assert.Equal("2", game.Text("5540_LBL_InfoMemberConts"));

        game.Click("5540_BTN_InfoModification");
        game.Click("5544_BTN_End");
        // The button is enabled again only when window 5544 has gone, so the next check doesn't
        // read buttons that are merely disabled behind it. A level and the end of the guild stay
        // out of reach: it has no points yet, and a second member.
        game.Until(() => game.Get("5540_BTN_InfoModification").Enabled);
        Assert.False(game.Get("5540_BTN_InfoLevelUP").Enabled || game.Get("5540_BTN_InfoDissolution").Enabled);
    }

    [Fact]
    public void Two_quick_clicks_refuse_one_applicant()
    {
        // Filled in by the function that runs on the realm, and used again after it, so it can't
        // be declared inside.
        Realm.Guild guild = null!;
        Lord(lord =>
        {
            guild = Realm.Guild.Found(lord.World, lord, "Wetfeet", "W");
            foreach (var name in (string[])["Oruna", "Corunne"])
            {
                var other = lord.World.FindPlayer(name)!;
                // Whoever is in a guild can't be an applicant elsewhere, so each of them leaves
                // first; Oruna may have none to leave.
                other.Guild?.LetGo(other);
                guild.Apply(other, "Hello");
            }
        });
        OpenGuild("5540_TAB_Applicant");
        game.Click("5540_BTN_ApplicantRefusal");
        game.Wait(0.1);
        // After the first refusal Corunne moves up to the place where Oruna was. A click this soon
        // was meant for Oruna and mustn't hit the next in the list.
        game.Click("5540_BTN_ApplicantRefusal");
        game.Wait(1);
        Assert.Equal("Corunne", Assert.Single(guild.Applicants()).Name);
        // After a second the same button works again, so the pause protects only against a hasty
        // click and doesn't lock the list.
        game.Click("5540_BTN_ApplicantRefusal");
        game.Wait(0.1);
        Assert.Empty(guild.Applicants());
    }

    /// <summary>The member leaves before the master has answered the question, so another member is in his place in the list.</summary>
    [Fact]
    public void Whoever_is_to_be_sent_away_may_have_gone_and_nobody_goes_for_him()
    {
        Realm.Guild guild = null!;
        Lord(lord =>
        {
            guild = Realm.Guild.Found(lord.World, lord, "Wetfeet", "W");
            foreach (var name in (string[])["Oruna", "Corunne"])
            {
                lord.World.FindPlayer(name)!.Guild?.LetGo(lord.World.FindPlayer(name)!);
                guild.Welcome(lord.World.FindPlayer(name)!);
            }
        });
        OpenGuild("5540_TAB_Member");
        game.Delay = 0.6;
        // Row 0 is the master, so row 1 is the first whom he can send away. Who stands there is
        // read from the window and not assumed.
        game.Click("5540_TXT_MemberList", 1);
        var chosen = game.Text("5540_LBL_MemberUserNameConts");
        game.Click("5540_BTN_MemberBanishment");
        Assert.Equal($"Remove {chosen} from the guild? Their merit stays behind.", game.Text("161_LBL_Message"));
        // Leaves while the question is still open. The wait afterwards is longer than the delay of
        // 0.6, so the client's list has already moved up when the answer is given.
        Lord(lord => guild.LetGo(lord.World.FindPlayer(chosen)!));
        game.Wait(1);
        game.Click("161_BTN_Select");
        game.Wait(2);
        // Arden and the other member. A count of 1 would mean that the answer was carried out on
        // whoever had taken the place in the list.
        Assert.Equal(2, game.Realm.Look(_ => guild.Lords().Count()));
        Assert.True(game.Sees("5540_TXT_MemberList"));
    }

    [Fact]
    public void A_newcomer_can_leave_the_guild_into_which_a_friend_has_brought_him()
    {
        // At level 1 the guild button is locked. Membership opens it all the same, or a newcomer
        // could never leave; once he has left, it is locked again.
        Lord(lord => lord.Build(GameConstants.MainBuildingID, 1));
        game.Until(() => !game.Get("5116_BTN_HUDBOTTOM_Guild").Enabled);
        Lord(lord => lord.World.FindPlayer("Corunne")!.Guild!.Welcome(lord));
        game.Until(() => game.Get("5116_BTN_HUDBOTTOM_Guild").Enabled);
        OpenGuild("5540_TAB_Infomation");
        game.Click("5540_BTN_InfoWithdrawal");
        game.Until(() => game.Sees("161_BTN_Select"));
        game.Wait(0.5);
        game.Click("161_BTN_Select");
        game.Until(() => !game.Get("5116_BTN_HUDBOTTOM_Guild").Enabled);
    }

    [Fact]
    public void A_newcomer_reads_that_he_was_handed_a_guild_and_from_when_on_he_can_write_to_its_members()
    {
        Lord(lord =>
        {
            // One level below what letters need, here 9. Arden is master and a member is chosen,
            // so only the castle can be why both buttons are disabled.
            lord.Build(GameConstants.MainBuildingID, Limits.LevelForLetters - 1);
            var guild = lord.World.FindPlayer("Corunne")!.Guild!;
            guild.Welcome(lord);
            guild.HandOver(lord);
        });
        game.Until(() => game.Screen.Contains("Your new rank in the guild: Master.", StringComparison.Ordinal));
        OpenGuild("5540_TAB_Member");
        game.Click("5540_TXT_MemberList", 1);
        game.Until(() => game.Sees("5540_BTN_MemberMail"));
        Assert.False(game.Get("5540_BTN_MemberMail").Enabled);
        Assert.False(game.Get("5540_BTN_MemberAllSendMail").Enabled);
        game.PointAt(game.Get("5540_BTN_MemberAllSendMail"));
        // A disabled button has to give its reason: pointing at it shows the level that is
        // missing.
        Assert.Equal("Castle level needed: 10", game.Text("5131_LBL_Tip"));

        Lord(lord => lord.Build(GameConstants.MainBuildingID, Limits.LevelForLetters));
        // The window has stayed open all the time, so the buttons must follow the castle without
        // being opened anew.
        game.Until(() => game.Get("5540_BTN_MemberMail").Enabled && game.Get("5540_BTN_MemberAllSendMail").Enabled);
    }

    [Fact]
    public void Whoever_is_sent_away_while_he_looks_sees_the_window_close_and_keeps_what_is_his()
    {
        Lord(lord =>
        {
            var guild = lord.World.State.Guilds.Values.First(guild => guild.Name == "Lampkeepers");
            guild.TakeIn(lord, GuildDuty.GuildDuty_Commoner);
            guild.Members[lord.Id][_FIN_GMEM_PRESENT] = 30;
            // Lies 300 days ahead of the realm's today. The roll call and the use of the skill
            // below have to cope with such an entry.
            guild.Members[lord.Id][_FIN_GMEM_PRETURN] = Campaign.Today(lord.World) + 300; // written while the clock was wrong
        });
        Assert.True(CSPlayer.Instance.SetCheckChatChannel(ChatChannel.GUILD));
        OpenGuild("5540_TAB_Infomation");
        Assert.True(game.Sees("5540_BTN_InfoWithdrawal"));
        Assert.False(game.Sees("5540_BTN_InfoAnnounceRevise"));
        game.Click("5540_TAB_Member");
        game.Wait(0.1);
        // The list starts with the master, and his details are shown without a click.
        Assert.Equal(("Corunne", true), (game.Text("5540_LBL_MemberUserNameConts"), game.Sees("5540_BOX_MemberBuffDeco")));
        game.Click("5540_TAB_Establishment");
        game.Wait(0.1);
        game.Click("5540_BTN_EstablishAttend");
        game.Wait(0.2);
        game.Click("5540_BTN_EstablishUse");
        game.Wait(0.2);
        // One comes from being a member, the other from the skill just used. They are told apart
        // because only the first may end with the membership.
        Assert.Equal(2, CSPlayer.Instance.MyNation!.PlayerBufs.Count);
        Assert.NotNull(CSPlayer.Instance.GetMyPlayerBuf(GlobalVar.CONST_GUILDMEMBER_BUFFID));

        game.Realm.Enter("corunne").Password(new(PCCOMMAND_CG_BANNED_GUILD_BIN, CSPlayer.Instance.AID), Password);
        game.Wait(0.2);
        Assert.False(game.Sees("5540_TAB_Publicize"));
        // The silver is untouched and one effect is left. The next check shows that it is the one
        // he has paid for, since that of the membership has gone.
        Assert.Equal((20_000, 1), (CSPlayer.Instance.Silver, CSPlayer.Instance.MyNation.PlayerBufs.Count));
        Assert.Null(CSPlayer.Instance.GetMyPlayerBuf(GlobalVar.CONST_GUILDMEMBER_BUFFID));
        // Opened again, the window must offer what a lord without a guild sees, with nothing left
        // over from the old one.
        OpenGuild("5540_TAB_Publicize");
        Assert.True(game.Sees("5540_BTN_PublicizeJoin"));
        Assert.False(game.Sees("5540_TAB_Member"));
    }

    [Fact]
    public void A_master_gives_leads_and_hands_the_guild_over()
    {
        Lord(lord =>
        {
            // Marks each quest as finished and then clears the open ones, so that no lesson lays
            // itself over the buttons that are clicked below.
            foreach (var mission in lord.World.Rows("Quest")) // no lessons about the new guild
                lord.FinishedQuests[mission] = new();
            lord.Quests.Clear();
            Realm.Guild.Found(lord.World, lord, "Wetfeet", "W").Welcome(lord.World.FindPlayer("Oruna")!);
        });
        OpenGuild("5540_TAB_Infomation");
        Write("5540_BTN_InfoAnnounceRevise", "5548_TXF_InputAnnounce", "Bring boots.", "5548_BTN_Confirm");
        Assert.Equal("Bring boots.", game.Text("5540_LBL_InfoAnnounceConts"));
        Write("5540_BTN_InfoContribute", "5553_TXF_SilverConts", "15000", "5553_BTN_Confirm");
        Assert.Equal((10_000, "100"), (CSPlayer.Instance.Silver, game.Text("5540_LBL_InfoGuildScoreConts"))); // more doesn't count in one day, and isn't taken

        game.Click("5540_TAB_Member");
        game.Click("5540_TXT_MemberList", 1);
        // Chosen but not sent yet. Oruna's roll call then changes the member's merit and redraws
        // the window, which mustn't put the list of duties back.
        game.Choose("5540_DDL_DutyList", "Marshal");
        game.Realm.Enter("oruna").Ask(PCCOMMAND_CG_REQ_ATTENDANCE);
        game.Until(() => game.Text("5540_LBL_MemberContributeConts") != "0"); // the window has changed, the choice hasn't
        game.Click("5540_BTN_MemberOffice");
        game.Until(() => game.Text("5540_LBL_MemberClassConts") == "Marshal");

        game.Click("5540_TAB_Infomation");
        Write("5540_BTN_InfoCommission", "5543_TXF_NameConts", "Oruna", "5543_BTN_Confirm");
        Assert.Equal("Oruna", game.Text("5540_LBL_InfoLeaderConts"));
        // A master couldn't leave like this while others are in the guild; Arden can, because he
        // has just handed it over. An ID below 1 means no guild.
        game.Click("5540_BTN_InfoWithdrawal");
        game.Answer("161_BTN_Select");
        game.Until(() => GuildManager.Instance.GetMyGuildID() < 1);

        // Opens a small window, fills in its field and sends it. The pauses let the window appear
        // before the typing, and let the realm's answer arrive before the caller reads the result.
        void Write(string opener, string field, string words, string sender)
        {
            game.Click(opener);
            game.Wait(0.5);
            game.Click(field);
            game.Type(words);
            game.Click(sender);
            game.Wait(0.5);
        }
    }

    /// <summary>The price for the next level of a skill isn't shown anywhere else.</summary>
    [Fact]
    public void The_button_that_raises_a_skill_tells_its_price()
    {
        // A deputy may raise skills, so the button is there for him although he isn't the master.
        Lord(lord => lord.World.State.Guilds.Values.First(guild => guild.Name == "Halfpints").TakeIn(lord, GuildDuty.GuildDuty_ViceMaster));
        OpenGuild("5540_TAB_Establishment");
        // Waits for this button but doesn't press it, so the price has to show while it is on the
        // screen.
        game.Until(() => game.Sees("5460_BTN_SkipAll"));
        game.PointAt(game.Get("5540_BTN_EstablishBasicDevelop"));
        game.Wait(1);
        // Asks only for the words and a first digit, so the test doesn't depend on the price in
        // the tables.
        Assert.Matches(@"^Guild points: \d", game.Text("5331_LBL_ReqSkill2"));
    }

    [Fact]
    public void A_typed_password_sends_a_member_away_and_dissolves_the_guild()
    {
        Lord(lord =>
        {
            foreach (var mission in lord.World.Rows("Quest")) // no lessons about the new guild
                lord.FinishedQuests[mission] = new();
            lord.Quests.Clear();
            Realm.Guild.Found(lord.World, lord, "Wetfeet", "W").Welcome(lord.World.FindPlayer("Oruna")!);
        });
        OpenGuild("5540_TAB_Member");
        // The password window sends away whoever is chosen in the list, so a member has to be
        // picked before it opens.
        game.Click("5540_TXT_MemberList", 1);
        PasswordWindows.Open_5551_WIN_GuildBanishment();
        // A wrong password brings up a message that has to be confirmed, and both members stay.
        // Only then is the right one tried, in a window opened anew.
        Type("5551", "1111");
        game.Until(() => game.Sees("140_BTN_Confirm"));
        game.Wait(0.5);
        game.Click("140_BTN_Confirm");
        Assert.Equal(2, GuildManager.Instance.FindGuild(GuildManager.Instance.GetMyGuildID())!.GuildMemberCount);
        PasswordWindows.Open_5551_WIN_GuildBanishment();
        Type("5551", Password);
        game.Until(() => GuildManager.Instance.FindGuild(GuildManager.Instance.GetMyGuildID())!.GuildMemberCount == 1);
        // Possible only now: Arden is the last member, so the right password is enough to dissolve
        // the guild.
        PasswordWindows.Open_5542_WIN_GuildPassword();
        Type("5542", Password);
        game.Until(() => GuildManager.Instance.GetMyGuildID() < 1);

        // The controls of both windows differ only in the number in front, for example
        // 5551_PWF_PasswordConts and 5542_PWF_PasswordConts.
        void Type(string window, string password)
        {
            game.Wait(0.5);
            game.Click(window + "_PWF_PasswordConts");
            game.Type(password);
            game.Click(window + "_BTN_Confirm");
            game.Wait(0.5);
        }
    }

    [Fact]
    public void Words_for_the_guild_wait_until_they_are_sent()
    {
        Lord(lord => lord.World.State.Guilds.Values.First(guild => guild.Name == "Halfpints").TakeIn(lord, GuildDuty.GuildDuty_Commoner));
        game.Wait(0.5);
        Write(" I bring soup.");
        game.Press(Key.Escape);
        // Types nothing and only opens the window again, to see whether the draft has outlived
        // Escape.
        Write("");
        var words = game.Text("5549_TXF_InputUserIntrod");
        // Only the end is compared, because the field may already hold an introduction to which
        // the words were added.
        Assert.EndsWith(" I bring soup.", words);
        game.Click("5549_BTN_Confirm");
        game.Until(() => GuildManager.Instance.FindGuildMemberByAID(CSPlayer.Instance.AID)?.MemberIntro == words);

        void Write(string words)
        {
            ZPGUIManager.GuildWords.Instance.Open_5549_WIN_UserIntrodcution();
            game.Step();
            game.Click("5549_TXF_InputUserIntrod");
            game.Press(Key.End);
            game.Type(words);
        }
    }

    [Fact]
    public void The_chat_counts_the_members_who_come_and_go()
    {
        Lord(lord => lord.World.State.Guilds.Values.First(guild => guild.Name == "Halfpints").TakeIn(lord, GuildDuty.GuildDuty_Commoner));
        // The hours are tried in order as Equal walks through the sequence, and each one moves the
        // clock forward. Each result says whether Arden has company: the tab ends with (1) when he
        // is the only one there, so others of his guild are expected at 20:59 but not at 13:59 or
        // 23:59.
        Assert.Equal([false, true, false], ((int[])[13, 20, 23]).Select(hour =>
        {
            game.Realm.Clock.Now = new(2031, 5, 6, hour, 59, 0, TimeSpan.Zero);
            game.Realm.Settle();
            game.Wait(0.3);
            return !game.Text("5101_TAB_Guild").EndsWith("(1)", StringComparison.Ordinal);
        }));

        // A member who is back within ten minutes isn't announced.
        Lord(lord => lord.Guild!.TakeIn(lord.World.FindPlayer("Oruna")!, GuildDuty.GuildDuty_Commoner));
        // The clock still stands at 23:59, when Arden was alone, so Oruna makes the number 2. The
        // last return comes without an announcement, and the count must rise nevertheless.
        var oruna = game.Realm.Enter("oruna");
        UntilThereAre(2);
        oruna.Socket.Close();
        UntilThereAre(1);
        game.Realm.Enter("oruna");
        UntilThereAre(2);

        void UntilThereAre(int members) => game.Until(() => game.Text("5101_TAB_Guild").EndsWith($"({members})", StringComparison.Ordinal));
    }

    [Fact]
    public void Whoever_has_applied_cannot_talk_with_the_guild_but_choose_another_one()
    {
        OpenGuild("5540_TAB_Publicize");
        Lord(lord => lord.World.State.Guilds.Values.First(guild => guild.Name == "Lampkeepers").Apply(lord, ""));
        Assert.False(CSPlayer.Instance.SetCheckChatChannel(ChatChannel.GUILD));
        // Takes the application back, which frees Arden to choose a guild from the list again.
        game.Click("5540_BTN_PublicizeCancel");
        game.Wait(0.2);
        game.Click("5540_TXT_PublicizeList", 0);
        game.Click("5540_BTN_PublicizeJoin");
        game.Until(() => game.Sees("5546_WIN_GuildJoin"));
        // Founding and joining exclude each other, so starting the one must close the window of
        // the other.
        game.Click("5540_BTN_PublicizeCreate");
        Assert.False(game.Sees("5546_WIN_GuildJoin"));
    }

    [Fact]
    public void An_application_that_nobody_needs_any_more_closes()
    {
        OpenGuild("5540_TAB_Publicize");
        game.Click("5540_TXT_PublicizeList", 0);
        game.Click("5540_BTN_PublicizeJoin");
        game.Until(() => game.Sees("5546_WIN_GuildJoin"));
        // The master takes Arden in while he is still writing his application. The window has to
        // close by itself, since sending it would no longer make sense.
        Lord(lord => lord.World.State.Guilds.Values.First(guild => guild.Name == "Lampkeepers").Welcome(lord));
        game.Wait(0.2);
        Assert.False(game.Sees("5546_WIN_GuildJoin"));
    }

    [Fact]
    public void Two_invitations_are_answered_one_after_the_other_with_a_battle_and_a_new_login_between()
    {
        var officers = new[] { "corunne", "oruna" }.Select(name => game.Realm.Enter(name)).ToList();
        // Oruna becomes a deputy of Corunne's guild, so both may invite, and Arden gets two
        // invitations into the same guild.
        Lord(lord => lord.World.FindPlayer("Corunne")!.Guild!.TakeIn(lord.World.FindPlayer("Oruna")!, GuildDuty.GuildDuty_ViceMaster));
        officers.ForEach(officer => officer.Words(new(PCCOMMAND_CG_REQ_INVITEGUILD_STR), "Arden"));
        game.Until(() => game.Sees("5552_BTN_Cancel"));
        game.Click("5552_BTN_Cancel");
        // Corunne asked first, so the first refusal belongs to Corunne. Oruna's invitation has to
        // survive it, although it comes from the same guild.
        game.Until(() => officers[0].Heard.Any(one => one.Ascii == "USERLOG_Guild_Declined"));
        // The second question is due now, but it mustn't appear over a battle. It is kept and
        // shown when the battle has ended.
        Lord(lord => BattleRoom.Open(new CampaignBattle(lord, lord.TroopPositions.First().Value.Keys.First())));
        game.Pass(2);
        Assert.False(game.Sees("5552_BTN_Confirm"));
        Lord(lord => lord.Battle!.EndNow());
        game.BothUntil(() => game.Sees("5552_BTN_Confirm"));
        // Leaves without an answer. The invitation is still open on the realm, so it must be asked
        // again after the login, and accepting it must still work.
        SceneRoads.ReturnToTitle();
        game.EnterAs("arden");
        game.Until(() => game.Sees("5552_BTN_Confirm"));
        game.Click("5552_BTN_Confirm");
        game.Until(() => GuildManager.Instance.GetMyGuildID() > 0);
    }
}
