/*
 * Plays whole scenes against a TestRealm in its plain mode, where answers may be late, out of
 * order or without the time packet. Start makes the game, and a test that needs a server without
 * the time replaces it. Clicks go through the client's windows, while Ask, Send and Realm.Do reach
 * into the server's world to prepare it, to read it or to send packets by hand. Waits with a limit
 * in seconds are part of what is tested: a longer limit would hide a button that rests too long.
 */
using System.Runtime.InteropServices;
using System.Text;
using Larkon.Realm;
using Larkon.Shared;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

/// <summary>A player on a server that knows only the protocol, without the additions of our realm, and with a slow connection.</summary>
public sealed class OtherServerTests : IDisposable
{
    /// <summary>
    /// Two tests dispose of this game and put another in its place, so the field can't be readonly.
    /// Dispose ends whichever is the current one.
    /// </summary>
    TestGame game = Start();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// A plain realm gets reports from the client in these scenes, so they are declared as
    /// expected. The first test checks which ones they are.
    /// </summary>
    static TestGame Start(bool tellsTime = true) =>
        TestGame.Started(new TestRealm(hasNeighbours: true, isPlain: true, tellsTime: tellsTime) { ExpectsReports = true });

    /// <summary>
    /// Looks at Arden, whoever is logged in. Some callers also change the world here and return a
    /// value only because the signature asks for one.
    /// </summary>
    T Ask<T>(Func<Player, T> question) => game.Realm.Look(world => question(world.FindPlayer("Arden")!));

    /// <summary>Sends a list of numbers of variable length.</summary>
    void Send(int command, params long[] numbers) => game.Realm.Realm.Do(world =>
    {
        // A number of 64 bits takes at most ten bytes at seven bits each, so the buffer is large
        // enough for any values.
        var body = new COutputBuffer(new byte[10 * numbers.Length]);
        foreach (var number in numbers)
            body.WriteVariant64(number);
        world.FindPlayer("Corunne")!.Words(new(command), body.Written);
    });

    void Confirm(string button, string answer)
    {
        game.Click(button);
        game.Answer(answer);
    }

    [Fact]
    public void Letters_purchases_work_and_battles_go_on_without_a_wait()
    {
        game.EnterAs("arden");
        // Gives Arden all that the scene needs: a guild, buildings high enough, a letter with 70
        // silver, and 50,000 of each resource, from which the sums below are reckoned.
        Ask(lord =>
        {
            lord.World.State.Guilds.Values.First(guild => guild.Name == "Lampkeepers").TakeIn(lord, GuildDuty.GuildDuty_Commoner);
            lord.Build(GameConstants.MainBuildingID, 18);
            lord.Build(GameConstants.StoreBuildingID, 18);
            lord.Write(Goods.Silver(70), "MSYSM_RewardCon");
            return lord[_FIN_PC_FOOD] = lord[_FIN_PC_GOLD] = lord[_FIN_PC_SILVER] = 50_000;
        });
        game.HearOut();
        // The delay begins only after the login and the preparation, which need not be slow.
        game.Delay = 0.3;

        game.Click("5133_BTN_Letter");
        game.Until(() => game.Sees("5557_BTN_AutoGet") && game.Get("5557_BTN_AutoGet").Enabled);
        game.Click("5557_BTN_AutoGet");
        game.Click("5603_BTN_Act_01");
        // 50,000 and the 70 from the letter. The server's own number is read, so a display that
        // runs ahead can't satisfy this.
        game.Until(() => Ask(lord => lord[_FIN_PC_SILVER]) == 50_070);
        game.Click("5557_BTN_End");

        game.Click("5137_BTN_HUDBOTTOM_Store");
        game.Until(() => game.Sees("5367_TXT_Gear"));
        game.Click("5367_TXT_Gear", 0);
        // Two purchases of 16,000 leave 34,070 and then 18,070. The second must get through within
        // two seconds, although the first has only just been answered.
        for (var spent = 16_000; spent <= 32_000; spent += 16_000)
        {
            Confirm("5367_BTN_Buy", "5404_BTN_Purchase");
            game.Until(() => Ask(lord => lord[_FIN_PC_SILVER]) == 50_070 - spent, seconds: 2);
        }
        game.Click("5367_BTN_End");

        game.ClickThing(SpriteObjectType.SPOT_EnterGuild);
        game.Until(() => game.Sees("5598_BTN_GuildAgit"));
        game.Click("5598_BTN_GuildAgit");
        game.Until(() => CSPlayer.Instance.PlayerSpecialState == SPECIALSTATE.GuildAgit);
        game.Wait(1);
        game.ClickThing(SpriteObjectType.SPOT_GuildAgitBld, (long)GUILD_AGITBLDG.GUILDAGIT_MAIN_BLDG);
        // The second job starts straight after the first has been skipped. It fails if the button
        // still rests from the job before.
        for (var job = 0; job < 2; job++)
        {
            game.Until(() => game.Sees("5511_BTN_Upgrade"));
            Confirm("5511_BTN_Upgrade", "160_BTN_Select");
            game.Until(() => game.Sees("5511_BTN_UpgradeSkip"), seconds: 2);
            Confirm("5511_BTN_UpgradeSkip", "160_BTN_Select");
        }
        game.Click("5133_BTN_Castle");
        game.Until(() => CSPlayer.Instance.PlayerSpecialState == SPECIALSTATE.None);

        GoingToWar.ReqeustGoToWarOnScenario(100, 3);
        game.Answer("160_BTN_Select");
        game.BothUntil(() => game.Sees("5322_LBL_ResultData"));
        game.Click("5322_BTN_ResultOccupation");
        // The click only asks the server to end the battle. Until the delayed answer is there, the
        // result and the battle state have to stay.
        Assert.Equal((true, SPECIALSTATE.TBattle), (game.Sees("5322_LBL_ResultData"), CSPlayer.Instance.PlayerSpecialState));
        game.BothUntil(() => !game.Sees("5322_LBL_ResultData"));
        Assert.Equal(SPECIALSTATE.None, CSPlayer.Instance.PlayerSpecialState);
        // Reports about letters and the end of the battle are allowed. Any other one fails the
        // test.
        Assert.All(game.Realm.Reports, report => Assert.Matches("LOOK_INTO_MAIL|ENDBATTLE", report));
    }

    [Fact]
    public void Letters_are_emptied_even_if_the_server_never_sends_the_time()
    {
        // The game from the field initializer tells the time, so it is ended and replaced before
        // anybody logs in.
        game.Dispose();
        game = Start(tellsTime: false);
        game.EnterAs("arden");
        // Writing a letter does not pay it out, so this is the silver before both. Emptying them
        // adds 70 + 30 = 100.
        var silver = Ask(lord =>
        {
            lord.Write(Goods.Silver(70), "MSYSM_RewardCon");
            lord.Write(Goods.Silver(30), "MSYSM_RewardCon");
            return lord[_FIN_PC_SILVER];
        });
        game.HearOut();
        LetterBox.OpenOrCloseLetters();
        game.Until(() => game.Sees("5557_BTN_AutoGet") && game.Get("5557_BTN_AutoGet").Enabled);
        game.Click("5557_BTN_AutoGet");
        game.Click("5603_BTN_Act_01");
        game.Until(() => Ask(lord => lord[_FIN_PC_SILVER]) == silver + 100, seconds: 5);
    }

    [Fact]
    public void Windows_open_at_once_even_if_the_server_never_sends_the_time()
    {
        game.Dispose();
        game = Start(tellsTime: false);
        game.EnterAs("corunne");
        game.HearOut();
        // The second visit shows that the request of the first one does not hold the button back.
        for (var visit = 0; visit < 2; visit++)
        {
            game.Click("5113_BTN_HUDBOTTOM_PVP");
            game.Until(() => game.Sees("5325_BTN_End"), seconds: 1);
            game.Click("5325_BTN_End");
            // This window is closed without any wait, so it has to be open as soon as the click
            // returns.
            game.Click("5118_BTN_HUDBOTTOM_Reinforce");
            game.Click("5202_BTN_End");
        }
    }

    [Fact]
    public void An_answer_after_that_of_a_later_request_still_opens_its_window()
    {
        game.EnterAs("corunne");
        game.HearOut();
        game.Click("5113_BTN_HUDBOTTOM_PVP");
        game.Until(() => game.Sees("5325_BTN_Order"));
        game.Click("5325_BTN_Order");
        game.Wait(2);
        // Sent by hand, this is only the end of an answer, without a list before it. It is enough
        // to open the window, which is still empty then.
        game.Realm.Realm.Do(world => world.FindPlayer("Corunne")!.Command(PacketCommandID.PCCOMMAND_GC_SENDCOMPLETE_RANK, 0, 0));
        game.Until(() => game.Sees("5500_WIN_MyRanking"), seconds: 2);

        // Now the list, although its end has been sent.
        Assert.False(game.Sees("5500_LBL_InName_01"));
        game.Realm.Realm.Do(world =>
        {
            // One row of the list is three numbers of four bytes, hence 12: the player's id, 700
            // and 1.
            var row = new COutputBuffer(new byte[12]);
            foreach (var value in (int[])[(int)world.FindPlayer("Oruna")!.Id, 700, 1])
                row.WriteInt32(value);
            world.FindPlayer("Corunne")!.Binary(new(PacketCommandID.PCCOMMAND_GC_RANK_PVP_LIST), row.Written);
        });
        game.Until(() => game.Sees("5500_LBL_InName_01"), seconds: 2);
        Assert.Equal("Oruna", game.Text("5500_LBL_InName_01"));
    }

    [Fact]
    public void Lists_are_shown_even_if_they_arrive_after_the_end_of_their_answer()
    {
        game.EnterAs("corunne");
        game.HearOut();
        // Oruna's id stands in the packets sent by hand below, as the one whom the lists are
        // about.
        var other = (int)game.Realm.Lord("Oruna").Id;
        const int raid = 5, unknownBoss = 999_999;

        game.Click("5135_BTN_HUDBOTTOM_Combination");
        game.Click("5522_BTN_PrivateDun");
        game.Until(() => game.Sees("5523_BTN_Start"));
        // The third number is taken from the window, so that the row belongs to the dungeon on
        // show. 1230 is a time in milliseconds and appears as 00:01.23.
        int[] time = [other, 1230, (int)game.Get("5523_GRP_DungeonInfo").VarKeyValue, 30];
        game.Click("5523_TAB_DunRank");
        game.Realm.Realm.Do(world => world.FindPlayer("Corunne")!.Binary(
            new(PacketCommandID.PCCOMMAND_GC_RANK_PDUN_LIST), MemoryMarshal.AsBytes<int>(time)));
        // The limits of three seconds, here and below, let a late list appear by itself. No window
        // is opened a second time.
        game.Until(() => game.Screen.Contains("00:01.23"), seconds: 3);

        LetterBox.OpenOrCloseLetters();
        game.Until(() => game.Sees("5557_BTN_End"));
        game.Realm.Realm.Do(world =>
        {
            // The last of the six numbers is the length of the name in bytes: "Xyst" has four
            // letters of two bytes, which makes 8. The name follows after 16 empty bytes. All in
            // all 56 of the 100 bytes are used, and only the written part is sent.
            var letter = new COutputBuffer(new byte[100]);
            letter.WriteInt64(long.MaxValue);
            foreach (var value in (int[])[other, 0, 0, 0, 0, 8])
                letter.WriteInt32(value);
            letter.WriteArray([.. new byte[16], .. Encoding.Unicode.GetBytes("Xyst")]);
            world.FindPlayer("Corunne")!.Binary(new(PacketCommandID.PCCOMMAND_GC_ACKLOAD_MAIL_BIN), letter.Written);
        });
        game.Until(() => game.Screen.Contains("Xyst"), seconds: 3);

        game.Open("5524_WIN_CombiWaitingRoom");
        game.Realm.Realm.Do(world => world.FindPlayer("Corunne")!.Words(new(PacketCommandID.PCOMMANDID_GC_CHANNEL_ITEM_DUN, 12_345, other, 0, 1), "Quoin"));
        game.Until(() => game.Screen.Contains("Quoin"), seconds: 3);

        game.Open("5602_WIN_GuildChaosRank");
        // The list belongs to the second tab, so this has to be chosen before the packet comes.
        game.Click("5602_TAB_02");
        Send(PacketCommandID.PCCOMMAND_GC_POPULARPOINT_PERSONALORDER_BIN, other, 7654);
        game.Until(() => game.Screen.Contains("7654"), seconds: 3);

        // The damage of a member before the raid itself.
        game.Open("5518_WIN_RaidRank");
        // The end of the answer goes first, then the detail, then the raid to which the detail
        // belongs. The client has to keep the 1234 until the raid is known.
        game.Realm.Realm.Do(world => world.FindPlayer("Corunne")!.Command(PacketCommandID.PCCOMMAND_GC_RAID_SENDCOMPLETE_PAR0));
        Send(PacketCommandID.PCCOMMAND_GC_RAID_MYGUILDDEALPOINT_DETAIL_BIN, raid, other, 1234, 1, 1234);
        Send(PacketCommandID.PCCOMMAND_GC_RAID_MYGUILDINFO_BIN, raid, unknownBoss, other, other, 20, 0, 0);
        game.Until(() => game.Screen.Contains("1,234"), seconds: 3);
        // The client knows no boss with the number 999,999, and still has to show a road.
        Assert.EndsWith("raid-road", game.Get("5518_PIC_Road").Image!.Name);

        // The next answer arrives in parts. What was shown stays until the last one.
        game.Realm.Realm.Do(world => world.FindPlayer("Corunne")!.Command(PacketCommandID.PCCOMMAND_GC_RAID_SENDCOMPLETE_PAR0));
        Send(PacketCommandID.PCCOMMAND_GC_RAID_PERSONALORDER_BIN, other, 1234);
        // No end follows this part, so there is nothing to wait for but a short time, in which the
        // old list must not vanish.
        game.Wait(0.3);
        Assert.Contains("1,234", game.Screen);
    }

    [Fact]
    public void A_building_that_is_sent_again_tells_its_news_only_once()
    {
        const string skip = "5460_BTN_SkipAll";
        game.EnterAs("arden");
        game.HearOut();
        // The change of level on the server is real news and has to show the button once. Without
        // that the last check would prove nothing.
        Ask(lord =>
        {
            lord.Build(GameConstants.MainBuildingID, 14);
            return 0;
        });
        game.Until(() => game.Sees(skip));
        // The first news has to be gone before the repetition, or its button would still be seen
        // at the end.
        game.HearOut();
        var castle = CSPlayer.Instance.MyNation!.Buildings[GameConstants.MainBuildingID]!;
        // Repeats level 14, which the castle already has, as a server does that sends a building
        // again.
        CSObserverProcess.Instance.Update(castle, [new(_FIN_PC_BLD_LV, 14)], GameConstants.MainBuildingID);
        // Until can't show that something stays away, so a fixed time is given in which the news
        // could appear.
        game.Wait(3);
        Assert.False(game.Sees(skip));
    }
}
