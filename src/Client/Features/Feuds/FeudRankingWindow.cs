using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The feuds (5602): the rankings of guilds and players, the log of attacks, and on the last page the player's watch list.</summary>
sealed class FeudRankingWindow : WindowCode<FeudRankingWindow>
{
    const string WatchTab = "5602_TAB_05";
    const long Visit = 5602962;
    const long NothingInLog = 5602960;

    /// <summary>Whether the player has requested the next rankings with the button. Other requests must not open the window.</summary>
    bool _isGChaosRankButton;

    public static string Path => GUIPath("GUI/UIGuildAgit/5602_WIN_GuildChaosRank");

    void ButtonClicked_5917_BTN_Rank()
    {
        if (DeleteGUIObject(Path))
            return;
        _isGChaosRankButton = true;
        Guilds.RequestGuildChaosRankList();
    }

    [OnCommand(PacketCommandID.CCOMMAND_GC_POPULARPOINT_INFO_SENDCOMPLETE, Order = 1)]
    void FeudRankingCame()
    {
        ShortRankWindow.Open_6019_WIN_ShortRank();
        Open_5602_WIN_GuildChaosRank();
    }

    /// <summary>Updates the open window. Some servers send the lists after the end of their answer.</summary>
    [OnText(PacketCommandID.PCCOMMAND_GC_POPULARPOINT_GUILDORDER_BIN, Order = 1)]
    [OnText(PacketCommandID.PCCOMMAND_GC_POPULARPOINT_PERSONALORDER_BIN, Order = 1)]
    [OnText(PacketCommandID.PCCOMMAND_GC_CHAOSLOG_PERSONAL_BIN, Order = 1)]
    static void ListArrived() => Refresh(Path);

    /// <summary>Shows new rankings in open windows. Opens the window if the player has requested them with the button.</summary>
    void Open_5602_WIN_GuildChaosRank()
    {
        FeudHud.Update_5917_WIN_HUD_GChaosRank();
        var wasAskedFor = _isGChaosRankButton;
        _isGChaosRankButton = false;
        if (!wasAskedFor)
            Refresh(Path);
        else if (ShowAnswer(Path) is { } window)
            Gui.OpenTab(window, "5602_TAB_01");
    }

    /// <summary>Shows the watch list after a battle, even if the player has closed the window. The battle has changed points and log.</summary>
    public static void OpenWatchList()
    {
        Gui.OpenTab(FindOpen(Path) ?? AddGUIObject(Path), WatchTab);
        Guilds.RequestGuildChaosRankList();
    }

    static void Changed_5602_GRP_TAB(PnxToggle tab)
    {
        ShowPage(tab.ParentWindow!, tab);
        Refresh(Path);
    }

    static string? Onxxx_5602_LBL_Title(PnxLabel label) => Text(CurrentTab(label.ParentWindow, "5602_GRP_TAB")?.Name switch
    {
        "5602_TAB_01" => 3901012,
        "5602_TAB_02" => 3901013,
        WatchTab => 3941052,
        _ => 3901054,
    });

    static string? Onxxx_5602_LBL_RankDesc_01() => CSRankManager.Instance.GetStrSettleTime(SettleContentType.PK) ?? Text(5602005);

    // The page of the guilds.

    static IReadOnlyList<long> Rows_5602_TXT_GRankList() => Guilds.GetGuildChaosGuildRankList();

    static ControlContent Onxxx_5602_BOX_InGRank_Mark(int row) =>
        ControlContent.Picture(row < 3 ? $"CompulsoryImg/Icon/Icon_64_GChaos_0{row + 1}" : null);

    [Serves("5602_LBL_InGRank_05")]
    static string Onxxx_5602_LBL_GRankForceSoul(PnxLabel label, long guild)
    {
        GuildValues.MarkOwnGuild(label, guild);
        return $"{Math.Max(0, Guilds.GetGuildChaosGuildPoint(guild))}";
    }

    // The page of the players.

    static IReadOnlyList<long> Rows_5602_TXT_PRankList() => Guilds.GetGuildChaosPlayerRankList();

    static void Shown_5602_TXT_PRankList(PnxTextureTable table, long lord, int row) =>
        RankRows.Colour(table, row, RankRows.ColourOf(lord, CSColors.BeigeColor));

    [Serves("5602_LBL_InPRank_05")]
    static string Onxxx_5602_LBL_PRankForceSoul(long lord) => $"{Math.Max(0, Guilds.GetGuildChaosPlayerPoint(lord))}";

    /// <summary>No button leads to the player's own guild.</summary>
    static ControlContent Onxxx_5602_BTN_InPRank_01(long lord) => Guilds.CheckIsMyGuidMember(lord) ? ControlContent.Nothing : Text(Visit);

    [Serves("5602_BTN_InLogBtn")]
    static void ButtonClicked_5602_BTN_InPRank_01(long lord) => CSLocalMapViewController.Instance.VisitInFeud(lord);

    static string Onxxx_5602_LBL_MyRank() => Guilds.GetGuildChaosPlayerPoint(Player.AID) > 0
        ? $"{Text(3900557)}: {Rows_5602_TXT_PRankList().ToList().IndexOf(Player.AID) + 1:000} {Text(3900598)}: "
        : $"{Text(3900557)}: {Text(3900419)} / {Text(3901011)}: ";

    static string Onxxx_5602_LBL_MyRankConts() =>
        CSUtils.GetString_Currency(Math.Max(0, Guilds.FindGuildMemberByAID(Player.AID)?.GetVarValue(_FIN_GMEM_POPULAR_POINT) ?? 0));

    // The page of the log.

    static string Onxxx_5602_LBL_ChaosLog(PnxLabel log)
    {
        var text = CSContentsLogManager.Instance.GetString_ChaosLog(RequestPageType.RPType_Refresh, out _);
        LogPages.ShowPlace(log.ParentWindow!, CSContentsLogManager.Instance.Chaos);
        return text;
    }

    /// <summary>A row for each entry, with the player who can be visited as the key.</summary>
    static RowKeys Rows_5602_TXT_ChaosLogBtn()
    {
        CSContentsLogManager.Instance.GetString_ChaosLog(RequestPageType.RPType_Refresh, out var lords);
        return new(lords, Player.AID);
    }

    static ControlContent Onxxx_5602_LBL_NothingInLog() =>
        CSContentsLogManager.Instance.Chaos.GetItemList(RequestPageType.RPType_Refresh).Count > 0 ? ControlContent.Nothing : Text(NothingInLog);

    static void ButtonClicked_5602_BTN_Before() => TurnPage(RequestPageType.RPType_Before);

    static void ButtonClicked_5602_BTN_Next() => TurnPage(RequestPageType.RPType_After);

    static ControlContent Onxxx_5602_BTN_InLogBtn(long lord) => lord > 0 && lord != Player.AID ? Text(Visit) : ControlContent.Nothing;

    static void TurnPage(RequestPageType page)
    {
        CSContentsLogManager.Instance.Chaos.GetItemList(page);
        Refresh(Path);
    }
}
