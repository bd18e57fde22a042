/*
 * Checks what a player learns about other lords through sponsors, rankings and the window that
 * shows another lord's commanders. Change writes to the realm and Ask reads from it, while game
 * works the client's windows. The client hears of a change only after asking or being sent a
 * packet, so the tests wait with game.Until before they compare. The last test needs no server and
 * hands raw bytes to the rank manager.
 */
using Larkon.Shared;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

public sealed class OtherLordWindowTests : CommanderStory
{
    [Fact]
    public void Friends_are_found_by_their_names()
    {
        var friend = Ask(lord => lord.World.FindPlayer("Corunne")!.Id);
        // Corunne names this player as her sponsor. This has to be in the realm before the list is
        // requested, or the answer would not hold her.
        Change(lord => lord.World.FindPlayer("Corunne")![_FIN_PC_RECOMMAND_AID] = lord.Id);
        CSGameConnector.Instance.RequestRecommanderList();
        game.Until(() => CSPlayer.Instance.GetAIDByHavingRecommenderName("Corunne") == friend);
        Assert.True(CSPlayer.Instance.Deletem_RecommenderList(friend));
        // After the removal a search by name yields Sentinel.ErrorValue instead of throwing.
        Assert.Equal((false, Sentinel.ErrorValue), (CSPlayer.Instance.IsHavingm_RecommenderAID(friend), CSPlayer.Instance.GetAIDByHavingRecommenderName("Corunne")));
    }

    [Fact]
    public void A_sponsor_is_shown_with_his_portrait()
    {
        // The reverse of the test above: here the player's own field holds Corunne's id.
        Change(lord => lord[_FIN_PC_RECOMMAND_AID] = lord.World.FindPlayer("Corunne")!.Id);
        CSGameConnector.Instance.RequestRecommanderList();
        game.Until(() => game.Sees("5593_BOX_IntrodCmd"));
        Assert.DoesNotContain("CMD_00000", game.Get("5593_BOX_IntrodCmd").Image!.Name, StringComparison.Ordinal);
    }

    [Fact]
    public void The_rankings_lead_to_a_lord_and_to_what_his_commanders_wear()
    {
        // The two gains serve different tabs below: 1,000 fame puts the player first for the week,
        // while 30 justice leaves him second in power. In the list shown at first he stays second
        // behind Corunne.
        Change(lord => lord[_FIN_PC_ACC_FAME] += 1_000);
        Change(lord => lord.Receive(Goods.Of(_FIN_PC_JUSTICE, 30)));
        RankingWindow.Instance.Open_5500_WIN_MyRanking();
        game.Until(() => game.Sees("5500_TXT_Ranking_01"));
        Assert.Equal("Corunne", game.Texts("5500_TXT_Ranking_01", 0)[1]);
        Assert.Equal("002", game.Text("5500_LBL_MyRankConts"));

        Assert.Equal("Always up to date", game.Text("5500_LBL_RenewalTime_01"));

        // In the player's time zone, the realm's Monday begins on Sunday evening.
        game.Host.Clock.Zone = TimeSpan.FromHours(-5);
        game.Click("5500_TAB_WeekFame");
        // The zone was moved before the click, because the text is read after the tab is opened.
        // Midnight at offset zero, less five hours, is 19:00 on the day before.
        Assert.Matches(@"^Starts again \d+/\d+ 19:00:00$", game.Text("5500_LBL_RenewalTime_01"));
        Assert.Equal("Sunday, 19:00", StringManager.Instance.MakeString("@FUN[FUN_STR_NEW_WEEK]@, @FUN[FUN_STR_NEW_WEEK_HOUR]@"));
        Assert.Equal(("001", "1,000"), (game.Text("5500_LBL_MyRankConts"), game.Text("5500_LBL_MySocreConts")));

        game.Click("5500_TAB_Power");
        Assert.Equal(("002", "30"), (game.Text("5500_LBL_MyRankConts"), game.Text("5500_LBL_MySocreConts")));

        game.Click("5500_TAB_ShareFreewar");
        Assert.Equal("Nobody is on this list yet. Be the first.", game.Text("5500_LBL_Nobody"));

        game.Click("5500_TAB_Fame");
        game.Click(In("5500_TXT_Ranking_01", 0, "5500_BTN_Spy"));
        game.Until(() => game.Sees("5606_TXT_CMD"));
        Assert.Contains("Corunne", game.Text("5606_LBL_Name"));
        // The realm knows the leader by id, the table by position, so GetIndexByKeyValue
        // translates before the click.
        var leader = Ask(lord => lord.World.FindPlayer("Corunne")![_FIN_PC_LEADER_CMDID]);
        game.Click("5606_TXT_CMD", game.Get<PnxTextureTable>("5606_TXT_CMD").GetIndexByKeyValue(leader));
        Assert.True(game.Text("5606_LBL_EquipCmd").Length > 0);
        // Counted before anything is removed. It must be above zero, or Keys.First() below would
        // have nothing to take.
        var worn = Worn();
        Assert.True(worn > 0);
        Assert.Contains("Home", game.Text("5606_LBL_Fomation"));
        game.Click("5606_TGL_Fomation");
        Assert.Contains("Field", game.Text("5606_LBL_Fomation"));

        // The other player removes some gear. It is missing when the window is opened again.
        Ask(lord => lord.World.FindPlayer("Corunne")!.Gear[leader].Remove(lord.World.FindPlayer("Corunne")!.Gear[leader].Keys.First()));
        game.Click("5606_BTN_End");
        game.Click(In("5500_TXT_Ranking_01", 0, "5500_BTN_Spy"));
        game.Until(() => game.Sees("5606_TXT_CMD"));
        game.Click("5606_TXT_CMD", game.Get<PnxTextureTable>("5606_TXT_CMD").GetIndexByKeyValue(leader));
        // One piece was removed in the realm, so exactly one place fewer is filled. An unchanged
        // count would mean that the window still showed the earlier gear.
        Assert.Equal(worn - 1, Worn());
        Assert.True(game.Sees("5500_TXT_Ranking_01"));
        CollectWindow.Open_5561_WIN_Collect();
        game.Wait(0.5);
        Assert.False(game.Sees("5606_TXT_CMD") || game.Sees("5500_TXT_Ranking_01"));

        // Looks at places 0 to 5 of the item list and counts the filled ones.
        int Worn() => Enumerable.Range(0, 6).Count(place => IsFilled("5606_TXT_ItemList", place));
    }

    [Theory]
    [InlineData(CSRotationManager.ROT_CT_COMPETE)]
    [InlineData(CSRotationManager.ROT_CT_PK)]
    [InlineData(CSRotationManager.ROT_CT_GUILDRAID)]
    [InlineData(CSRotationManager.ROT_CT_WEEK_FAME)]
    public void The_guide_opens_the_short_ranking_of_any_contest_and_no_other_window(long contest)
    {
        Change(lord =>
        {
            // The buffer lies on the stack, so it is filled and handed to Words within the same
            // lambda. The order is part of the message: three numbers, the contest last, then a
            // string.
            var week = new COutputBuffer(stackalloc byte[40]);
            foreach (var number in (long[])[2, 1, contest])
                week.WriteVariant64(number);
            week.WriteASCIIString("");
            lord.Client!.Words(new(PacketCommandID.PCCOMMAND_GC_ROTATION_INFO), week.Written);
        });
        game.Click("6004_BTN_Guide");
        game.Click("6003_TAB_RotationWeek");
        game.Click("6003_BTN_ShortRanking");
        game.Until(() => game.Sees("6019_WIN_ShortRank"));
        // Gives a wrong window half a second to appear. Without the wait the next check could pass
        // too early.
        game.Wait(0.5);
        Assert.DoesNotContain(TestGame.Seen, control => control.Name is "5500_WIN_MyRanking" or "5518_WIN_RaidRank" or "5602_WIN_GuildChaosRank");
    }

    [Fact]
    public void Lists_are_merged_by_place()
    {
        var ranks = CSRankManager.Instance;
        ranks.OnArrivedCSRank(RankType._Fame, Body((7, 50, 2), (8, 90, 1)));
        Assert.Equal([8L, 7L], ranks.GetCSRankList(RankType._Fame));
        // The second body holds only lord 9, yet 8 and 7 remain, so lists are added to and not
        // replaced. Lord 9 shares place 1 with 8 and goes ahead of him.
        ranks.OnArrivedCSRank(RankType._Fame, Body((9, 95, 1)));
        Assert.Equal([9L, 8L, 7L], ranks.GetCSRankList(RankType._Fame));

        const int trial = 101, level = 20;
        // Here the order of arrival decides, not the score: 9 with 75 stays behind 8 with 60. Lord
        // 7 arrives twice, with 90 and then with 50, but is listed once and keeps order 0.
        ranks.OnArrivedCSPDunWeekRank(Numbers(7, 90, trial, level, 8, 60, trial, level));
        ranks.OnArrivedCSPDunWeekRank(Numbers(9, 75, trial, level, 7, 50, trial, level));
        Assert.Equal([(7L, 0), (8L, 1), (9L, 2)], ranks.GetPDunWeekRank(trial).Select(one => (one.AID, one.Order)));

        static byte[] Body(params (int Id, int Score, int Place)[] rows) => Numbers([.. rows.SelectMany(row => new[] { row.Id, row.Score, row.Place })]);

        // Each int becomes four bytes in the machine's own byte order, so a row of three numbers
        // takes twelve.
        static byte[] Numbers(params int[] numbers) => [.. numbers.SelectMany(BitConverter.GetBytes)];
    }
}
