/*
 * Shows the day's tasks, the weekly contest and the web links, and leads the player on to them.
 * The handlers carry the name of the control they serve and compute its text and state afresh from
 * the player's values, the settings and CSRotationManager. Changed values lead to
 * CheckIsTodayGuideOpen or ShowReward, which renew what depends on them. The contest tab starts
 * the polling of the player's rank; the answer comes back through ShowPlace, and leaving the tab
 * or closing the window stops it.
 */
using Larkon.Client;
using static Larkon.Client.CSRotationManager;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GameConstants;
using static ZPGUIManager.WindowPaths;

namespace ZPGUIManager;

/// <summary>The guide: the tasks of today, this week and this month, the weekly contest, and links to web pages.</summary>
sealed class GuideWindow : WindowCode<GuideWindow>
{
    /// <summary>The buttons for web pages. The settings contain the address of each.</summary>
    const string PageButtons = "6003_BTN_C_Chat_Goto 6003_BTN_C_Guide_Goto 6003_BTN_C_Notice_Goto 6003_BTN_C_FreeBoard_Goto 6003_BTN_C_StrategyBoard_Goto "
        + "6003_BTN_C_Support_Goto 6003_BTN_C_SupportReply_Goto 6003_BTN_C_BuyGold_Goto";

    static bool IsDunFinished => Player.Amount(_FIN_PC_DUN_GOT_REWARDCOUNT) >= FullDayRules.Cards;

    static string Path => GUIPath("GUI/Utils/6003_WIN_Guide");

    static string ButtonPath => GUIPath(HudFolder + "6004_WIN_GuideOpen");

    static CSRotationManager Rotation => CSRotationManager.Instance;

    static string PictureOfContest => "CompulsoryImg/UI/260720/" + Rotation.CurrentContentType switch
    {
        ROT_CT_PK => "RW_RightBG_Chaos",
        ROT_CT_GUILDRAID => "RW_RightBG_Raid",
        ROT_CT_WEEK_FAME => "RW_RightBG_Fame",
        _ => "RW_RightBG_Compete",
    };

    static void ButtonClicked_6004_BTN_Guide()
    {
        HudMenu.CloseSubMenus();
        // Deleting comes first so that the button toggles: if it closed an open guide, the method
        // ends here and adds no new window.
        if (DeleteGUIObject(Path) || AddGUIObject(Path) is not { } window)
            return;
        Gui.OpenTab(window, "6003_TAB_DailyGuide");
    }

    /// <summary>Requests the player's rank in the contest only while he can see it.</summary>
    static void Changed_6003_GRP_TAB(PnxToggle tab)
    {
        Gui.SelectTab(tab);
        Update_6003_BTN_Reward();
        // Stops the polling whichever tab was chosen, so a change to another tab ends it; the
        // contest tab starts it anew below.
        Rotation.StopPolling();
        if (tab is not { Name: "6003_TAB_RotationWeek", ParentWindow: { } window })
            return;
        // The routine waits three seconds before its first request, so this one asks for the rank
        // at once.
        RequestMyOrder();
        Rotation.StartPolling(window);
    }

    static void Onxxx_6004_BOX_AlarmMark(PnxAniBox sign) => WindowLook.PlayWhile(sign, CheckGuideMissions());

    /// <summary>
    /// Besides ending the routine, this makes CSRotationManager drop its reference to the closed
    /// window.
    /// </summary>
    static void Closed_6003_WIN_Guide() => Rotation.StopPolling();

    /// <summary>Highlights the reward for a full day until it is collected.</summary>
    static void Update_6003_BTN_Reward()
    {
        if (FindGUIWindow(Path) is not { } window)
            return;
        UpdateControlSpecial(Path, "6003_BTN_Reward");
        // The effect plays while the mission is complete but has no record in QuestComs, that is,
        // while its reward is uncollected. Without a nation the condition is false.
        if (window.GetControl("6003_BOX_RewardEffect") is PnxAniBox shine)
            WindowLook.PlayWhile(shine, Player.MyNation is { } nation && nation.QuestComs[FullDayRules.Mission] is null
                && nation.IsQuestCompleteByQuestIng(FullDayRules.Mission));
    }

    public static void ShowPlace()
    {
        UpdateControlSpecial(Path, "6003_LBL_MyOrder");
        UpdateControlSpecial(Path, "6003_LBL_MyOrder1");
    }

    /// <summary>Whether something is left to do today. Feuds only count for members of a guild that has a house.</summary>
    public static bool CheckGuideMissions() => Player.Amount(_FIN_PC_COMPE_PRESENT) > 0 || ManToManWindow.IsLeftFreeMantoMan || !IsDunFinished
        || (Player.Amount(_FIN_PC_CONQUER_ORDER_PLAYLEFTCOUNT) > 0 && Guilds.GetMyGuild()?.GetVarValue(_FIN_GLD_AREA_INDEX) >= 0);

    /// <summary>The picture of the reward. The item becomes the key of the button, for its tooltip.</summary>
    static ControlContent Onxxx_6003_BTN_Reward(PnxButton button)
    {
        // The key must be set before the next line, which finds the icon by it. Without the VIP
        // buff it is the item in the mission's row of the Quest table.
        button.VarKeyValue = Player.IsHavingVIPbuf ? FullDayRules.PatronsBox : Data.GetCSVIntData("Quest", "QUEST_RETURN_ITEM", FullDayRules.Mission);
        return ControlContent.Picture(Data.GetCSVData("Item", "ITEM_ICON", button.VarKeyValue));
    }

    static void ButtonClicked_6003_BTN_Reward()
    {
        if (Player.MyNation is not { } nation)
            return;
        // The collected case is tested first, so a mission already recorded in QuestComs is not
        // requested again.
        if (nation.QuestComs[FullDayRules.Mission] != null)
            MsgSystem.OnMsg("SYS_DailyContents_AlreadyGeting");
        else if (nation.IsQuestCompleteByQuestIng(FullDayRules.Mission))
            CSGameConnector.Instance.ReqFinishQuest(FullDayRules.Mission);
        else
            MsgSystem.OnMsg("SYS_DailyContents_NotYet");
    }

    /// <summary>
    /// The variable counts what was done today, so it is subtracted from the goal: 2 done of 5
    /// shows "3/5".
    /// </summary>
    static string Onxxx_6003_LBL_MantomanState() => Left(Player.ManToManMinCoount - Player.Amount(_FIN_PC_MANTOMAN_TODAY_COUNT), Player.ManToManMinCoount);

    static string Onxxx_6003_LBL_DungeonState() => Left(FullDayRules.Cards - Player.Amount(_FIN_PC_DUN_GOT_REWARDCOUNT), FullDayRules.Cards);

    /// <summary>
    /// This variable already holds what remains, so it goes to Left without a subtraction.
    /// </summary>
    static string Onxxx_6003_LBL_CompeteState() => Left(Player.Amount(_FIN_PC_COMPE_PRESENT), CONST_MAX_COMPETE_RETURNCOUNT);

    static string Onxxx_6003_LBL_ChaosState() => Left(Player.Amount(_FIN_PC_CONQUER_ORDER_PLAYLEFTCOUNT), FeudRules.AttacksPerDay);

    static ControlContent Onxxx_6003_LBL_Mantoman_Complete() => ControlContent.ShownIf(!ManToManWindow.IsLeftFreeMantoMan);

    static ControlContent Onxxx_6003_LBL_Dungeon_Complete() => ControlContent.ShownIf(IsDunFinished);

    static ControlContent Onxxx_6003_LBL_Compete_Complete() => ControlContent.ShownIf(Player.Amount(_FIN_PC_COMPE_PRESENT) < 1);

    static ControlContent Onxxx_6003_LBL_Chaos_Complete() => ControlContent.ShownIf(Player.Amount(_FIN_PC_CONQUER_ORDER_PLAYLEFTCOUNT) < 1);

    static void ButtonClicked_6003_BTN_Mantoman_Goto() => ManToManWindow.OnClickManToMan();

    static void ButtonClicked_6003_BTN_Compete_Goto() => CompeteWindow.ButtonClicked_5113_BTN_HUDBOTTOM_PVP();

    static void ButtonClicked_6003_BTN_Dungeon_Goto() => RoomListWindow.OpenExpeditions();

    /// <summary>Feuds take place in the guilds' quarter, which is only for members of a guild that has a house.</summary>
    static void ButtonClicked_6003_BTN_Chaos_Goto()
    {
        // The two refusals have their own messages: no guild, or a guild with a negative area
        // index, which means no house. Index 0 is a valid area.
        if (Guilds.GetMyGuild() is not { } guild)
            MsgSystem.OnMsg("GASYS_NOTJOINED_GUILD");
        else if (guild.GetVarValue(_FIN_GLD_AREA_INDEX) < 0)
            MsgSystem.OnMsg("GASYS_BUILDGA_NOAUTHORITY");
        else
        {
            Guilds.RequestGuildChaosRankList();
            CSBackGroundViewController.Instance.RequestMoveGuildArea(0);
            DeleteGUIObject(Path);
        }
    }

    /// <summary>Hides the tab if the settings contain none of the web pages.</summary>
    static ControlContent Onxxx_6003_TAB_Community() =>
        PageButtons.Split(' ').Any(place => GlobalConfig.Instance.Settings.Page(place) != null) ? Text(3941076) : ControlContent.Nothing;

    /// <summary>
    /// One handler serves the whole list of names, with the button's own name as the key into the
    /// settings. A button without a page keeps its text but is disabled.
    /// </summary>
    [Serves(PageButtons)]
    static string? Onxxx_6003_BTN_C_Goto(PnxButton button)
    {
        button.Enabled = GlobalConfig.Instance.Settings.Page(button.Name) != null;
        return Text(3941077);
    }

    [Serves(PageButtons)]
    static void ButtonClicked_6003_BTN_C_Goto(PnxButton button)
    {
        if (GlobalConfig.Instance.Settings.Page(button.Name) is { } page)
            Game.Current.Host.Open(page);
    }

    static ControlContent Onxxx_6003_BOX_RotationWeekRight() => ControlContent.Picture(PictureOfContest);

    /// <summary>
    /// The order of the arms matters: without a contest the label stays empty whatever rank is
    /// stored, and the rank is looked at after that.
    /// </summary>
    static string? Onxxx_6003_LBL_MyOrder() => Rotation switch
    {
        { CurrentContentType: < 1 } => "",
        { MyCurrentOrder: < 1 } => Text(3941063),
        _ => Text(3941061) + ": ",
    };

    static string Onxxx_6003_LBL_MyOrder1() =>
        Rotation is { CurrentContentType: > 0, MyCurrentOrder: > 0 and var place } ? $"{place}{Text(3941062)}" : "";

    static string? Onxxx_6003_LBL_Contest() => ShortRankWindow.Onxxx_6019_LBL_ShortRank();

    /// <summary>
    /// The rows are plain positions, for example 0, 1 and 2 for three rewards. The labels of a row
    /// use them as an index into the same list, which is built anew on each call and sorted by
    /// first rank.
    /// </summary>
    static List<long> Rows_6003_TXT_Rewards() => [.. Enumerable.Range(0, Rotation.GetCurrentContentRewards().Count)];

    static string Onxxx_6003_LBL_InPlaces(int row)
    {
        var (first, last) = (Rotation.GetCurrentContentRewards()[row].RankMin, Rotation.GetCurrentContentRewards()[row].RankMax);
        // Ranks 4 to 10 give "4 – 10"; a reward for rank 1 alone gives "1".
        return first < last ? $"{first} – {last}" : $"{first}";
    }

    static string Onxxx_6003_LBL_InReward(int row) => InWords(Rotation.GetCurrentContentRewards()[row]);

    /// <summary>The begin and end of the contest, which are those of the weekly ranking.</summary>
    static string Onxxx_6003_LBL_RotationWeekTime()
    {
        var ranks = CSRankManager.Instance;
        if (ranks.GetSettleTime(SettleContentType.WEEK_FAME) is not (> 0 and var end))
            return "";
        // If no earlier settlement is known, the contest is taken to begin seven days before its
        // end, counted in ticks of 100 nanoseconds.
        var begin = ranks.GetLastSettledTime(SettleContentType.WEEK_FAME) is > 0 and var last ? last : end - 7 * TimeSpan.TicksPerDay;
        return $"{Day(begin)} ~ {Day(end)}";

        static string Day(long time) => CSUtils.Write(time, "M/d HH:mm:ss");
    }

    /// <summary>
    /// A player or guild variable that CheckGuideMissions or the task labels read needs an entry
    /// here; otherwise a change to it would not renew the button and the guide through this method.
    /// </summary>
    [OnMapBegun]
    [OnVarChanged(_FIN_PC_COMPE_PRESENT)]
    [OnVarChanged(_FIN_PC_MANTOMAN_TODAY_COUNT)]
    [OnVarChanged(_FIN_PC_DUN_GOT_REWARDCOUNT)]
    [OnVarChanged(_FIN_PC_CONQUER_ORDER_PLAYLEFTCOUNT)]
    [OnVarChanged(_FIN_PC_GUILD_ID)]
    [OnVarChanged(_FIN_GLD_AREA_INDEX)]
    [OnVarChanged(_FIN_PC_BLD_LV)]
    static void CheckIsTodayGuideOpen()
    {
        Refresh(ButtonPath);
        UpdateContents(Path);
    }

    [OnVarChanged(_FIN_QUESTING_FLAG)]
    [OnRecordChanged(_FIN_QUESTCOM_ID)]
    static void ShowReward() => Update_6003_BTN_Reward();

    /// <summary>
    /// A negative remainder counts as 0: 7 done of 5 leaves -2 and shows "0/5".
    /// </summary>
    static string Left(long left, long all) => $"{Math.Max(0, left)}/{all}";

    /// <summary>For example "300,000 silver, Gem shards 5".</summary>
    static string InWords(RotationRewardEntry reward) => string.Join(", ",
        new[] { Goods.Silver(ContestRules.Silver(reward.SilverMoney, Player.Level)).InWords() }.Concat(
            new (long Item, long Count)[] { (reward.Item1Id, reward.Item1Count), (reward.Item2Id, reward.Item2Count), (reward.Item3Id, reward.Item3Count) }
                .Where(one => one is { Item: > 0, Count: > 0 }).Select(one => $"{Data.GetKoreanName("Item", "ITEM_NAME", one.Item)} {one.Count}")));
}
