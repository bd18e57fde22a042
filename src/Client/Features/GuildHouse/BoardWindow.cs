/*
 * Fills the notice board from data that other managers hold: the war log from
 * CSContentsLogManager, the ranking and the members' points from Guilds. The arrival of the log
 * opens the window and shows its current tab; the arrival of the ranking refreshes it. A change of
 * tab shows the page and updates the contents with the player's guild as key, and the control
 * methods supply texts and rows. The two page buttons go through ShowLogPage to TurnPage, which
 * also serves the log label itself.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The notice board of the guild house: the log of the flag war, and the ranking of guilds and members by flag points.</summary>
sealed class BoardWindow : WindowCode<BoardWindow>
{
    const int BestOf = 5;
    const long QuietWeek = 5515907;
    const long NobodyRaids = 5515908;

    public static string Path => GUIPath("GUI/UIGuildAgit/5515_WIN_AgitBoard");

    /// <summary>
    /// Asked anew at each use, so the rows and the text for an empty ranking follow the members'
    /// current points.
    /// </summary>
    static List<long> Raiders => Guilds.GetMyGuildInMemberListAscendValue(_FIN_GMEM_ACC_FLAGWAR_POINT);

    /// <summary>Called when the log has arrived.</summary>
    [OnText(PacketCommandID.PCCOMMAND_GC_ACK_FLAGWARLOGLIST_BIN, Order = 1)]
    static void Open_5515_WIN_AgitBoard()
    {
        // Opening takes the same path as a change of tab, so the page is filled at once. If
        // ShowAnswer gives no window, nothing happens.
        if (ShowAnswer(Path) is { } window)
            Changed_5515_GRP_TAB(CurrentTab(window, "5515_GRP_TAB")!);
    }

    [OnText(PacketCommandID.PCCOMMAND_GC_ACK_FLAGWARLOG_GUILDLIST_BIN, Order = 1)]
    static void RankingArrived() => Refresh(Path);

    [On<DayBegun>]
    static void AskAgain()
    {
        // A closed board requests nothing when a day begins.
        if (FindOpen(Path) != null)
            CSLocalMapViewController.RequestBoard();
    }

    static void Changed_5515_GRP_TAB(PnxToggle tab)
    {
        if (tab.ParentWindow is not { } window)
            return;
        ShowPage(window, tab);
        UpdateContents(window, _FIN_PC_GUILD_ID, Guilds.GetMyGuildID());
    }

    /// <summary>
    /// A guild that is not found gives an empty text, because null is formatted as nothing.
    /// </summary>
    [Serves("5515_LBL_SumForceSoul", "5599_LBL_GuildSoul")]
    static string Onxxx_GuildID_LBL_AllFlagWarPoint(long guild) => $"{Guilds.FindGuild(guild)?.GetFlagwarPoint()}";

    /// <summary>
    /// The end time from GlobalInfo is used when the rank manager gives no next settlement.
    /// </summary>
    static string Onxxx_5515_LBL_SumTime() =>
        CSRankManager.Instance.NextSettlement(SettleContentType.FLAGWAR) ?? GlobalInfo.Instance.FIN_GLOVAR_FLAGWAR_ENDTIME;

    static string Onxxx_5515_TXO_SumLog() => CSContentsLogManager.Instance.GetGuildFlagShortLog();

    /// <summary>
    /// Tests the same short log that the summary shows, so this text appears when that log is
    /// empty.
    /// </summary>
    [Serves("5515_LBL_NothingInLog")]
    static ControlContent Onxxx_5515_LBL_NothingHappened() => Onxxx_5515_TXO_SumLog().Length > 0 ? ControlContent.Nothing : Text(QuietWeek);

    /// <summary>
    /// Filling the label asks for a Refresh, not for Before or After, and updates the display of
    /// the place as the buttons do.
    /// </summary>
    static string Onxxx_5515_TXO_Log(PnxLabel log) => TurnPage(log.ParentWindow, RequestPageType.RPType_Refresh);

    static void ButtonClicked_5515_BTN_Before(PnxButton button) => ShowLogPage(button, RequestPageType.RPType_Before);

    static void ButtonClicked_5515_BTN_Next(PnxButton button) => ShowLogPage(button, RequestPageType.RPType_After);

    /// <summary>
    /// With fewer than five guilds, Take gives those there are.
    /// </summary>
    static IReadOnlyList<long> Rows_5515_TXT_SumGRankList() => [.. Guilds.GetguildFlagwarRankGuildIDList.Take(BestOf)];

    static IReadOnlyList<long> Rows_5515_TXT_GRankList() => Guilds.GetguildFlagwarRankGuildIDList;

    static IReadOnlyList<long> Rows_5515_TXT_SumPRankList() => [.. Raiders.Take(BestOf)];

    static IReadOnlyList<long> Rows_5515_TXT_PRankList() => Raiders;

    [Serves("5515_LBL_NobodyInSum")]
    static ControlContent Onxxx_5515_LBL_NobodyYet() => Raiders.Count > 0 ? ControlContent.Nothing : Text(NobodyRaids);

    [Serves("5515_LBL_SumGRankRank", "5515_LBL_GRankRank", "5602_LBL_InGRank_01")]
    static string Onxxx_GuildID_LBL_Color_RankValueRowPlusOne(PnxLabel label, long guild, int row)
    {
        GuildValues.MarkOwnGuild(label, guild);
        return RankRows.Onxxx_NoData_RankValueRowPlusOne(row);
    }

    [Serves("5515_LBL_SumGRankForceSoul", "5515_LBL_GRankForceSoul")]
    static string Onxxx_GuildID_Pair_LBL_Color_AllFlagWarPoint(PnxLabel label, long guild)
    {
        GuildValues.MarkOwnGuild(label, guild);
        return Onxxx_GuildID_Pair_LBL_AllFlagWarPoint(guild);
    }

    /// <summary>The flag points of a guild. Those of the player's own guild are always up to date; others are known only from the ranking.</summary>
    static string Onxxx_GuildID_Pair_LBL_AllFlagWarPoint(long guild) =>
        guild == Guilds.GetMyGuildID() ? Onxxx_GuildID_LBL_AllFlagWarPoint(guild) : $"{Guilds.GetFlagwarPointAtGFlagWarRankList(guild)}";

    [Serves("5515_LBL_SumPRankForceSoul", "5515_LBL_PRankForceSoul")]
    static string Onxxx_PlayerAID_LBL_Color_AllFlagWarPoint(PnxLabel label, long player)
    {
        RankRows.MarkOwn(label, player);
        return Onxxx_PlayerAID_LBL_AllFlagWarPoint(player);
    }

    /// <summary>
    /// Reads the same member value by which Raiders is requested, so the ranking and its numbers
    /// belong together.
    /// </summary>
    static string Onxxx_PlayerAID_LBL_AllFlagWarPoint(long player) => $"{Guilds.GetKeyValueByKeyName(player, _FIN_GMEM_ACC_FLAGWAR_POINT)}";

    static void ShowLogPage(PnxButton button, RequestPageType page)
    {
        // Without the log label no page is requested, so the place in the log does not move
        // unseen.
        if (button.ParentWindow?.GetControl("5515_TXO_Log") is { } log)
            log.Text = TurnPage(button.ParentWindow, page);
    }

    static string TurnPage(PnxWindow? window, RequestPageType page)
    {
        // The text is fetched before the place is shown, so that the place belongs to the page
        // just requested.
        var text = CSContentsLogManager.Instance.GetGuildFlagLog(page);
        if (window != null)
            LogPages.ShowPlace(window, CSContentsLogManager.Instance.FlagWar);
        return text;
    }
}
