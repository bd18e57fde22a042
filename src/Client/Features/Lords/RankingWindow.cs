using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.PlayerValues;

namespace ZPGUIManager;

/// <summary>The rankings, one on each tab, with the player's own rank above. The key var of the rows is the type of the ranking.</summary>
sealed class RankingWindow : WindowCode<RankingWindow>
{
    /// <summary>Lower ranks are not shown.</summary>
    const long LastShown = 100;
    const long LastShownGuild = 50;
    const long Nobody = 5500917;

    static readonly string[] OwnLabels =
    [
        "5500_LBL_Tilte", "5500_LBL_MyRank", "5500_LBL_MyRankConts", "5500_LBL_MySocreConts", "5500_LBL_RenewalTime_01", "5500_LBL_Nobody",
    ];

    static readonly Dictionary<string, Ranking> ByTab = new()
    {
        ["5500_TAB_Fame"] = new(RankType._Fame, 3900414, () => Own(_FIN_PC_ACC_FAME)),
        ["5500_TAB_Power"] = new(RankType._Justice, 3900415, () => Own(_FIN_PC_ACCUMULATE_JUSTICE)),
        ["5500_TAB_Pvp"] = new(RankType._Pvp, 3900416, () => Own(_FIN_COMPE_RP), SettleContentType.COMPETE),
        ["5500_TAB_Guild"] = new(RankType._Default, 3900417, () => Guilds.GetMyGuild()?.GetGuildACCScore() ?? 0),
        ["5500_TAB_WeekFame"] = new(RankType._WeekFame, 3900414, () => CSRankManager.Instance.WeekFameAccScore, SettleContentType.WEEK_FAME),
        ["5500_TAB_WeekJustice"] = new(RankType._WeekJustice, 3900415, () => CSRankManager.Instance.WeekJusticeAccScore, SettleContentType.WEEK_JUSTICE),
        ["5500_TAB_ShareFreewar"] = new(RankType._ShareFreewar, 3950001, () => FreeWarRanking.Own?.GainPoint ?? 0),
    };

    public static string Path => GUIPath("GUI/RankUI/5500_WIN_MyRanking");

    /// <summary>Whether the player has asked for the window. The next rankings open it.</summary>
    bool isWanted;

    /// <summary>Whether the window opens with the ranking of the ladder.</summary>
    bool IsCompeteOrderRequest { get; set; }

    void ButtonClicked_5298_BTN_HUDBOTTOM_Rank() => Open_5500_WIN_MyRanking();

    void ButtonClicked_5325_BTN_Order() => Open_5500_WIN_MyRanking(isLadder: true);

    /// <summary>Closes the window, or requests the rankings. It opens when all of them have arrived.</summary>
    public void Open_5500_WIN_MyRanking(bool isLadder = false)
    {
        HudMenu.CloseSubMenus();
        if (FindOpen(Path) is { } open)
        {
            DeleteGUIObject(open);
            return;
        }
        (isWanted, IsCompeteOrderRequest) = (true, isLadder);
        Request();
    }

    public void Add_5500_WIN_MyRanking()
    {
        var (shown, isLadder) = (FindOpen(Path) ?? (isWanted ? ShowAnswer(Path) : null), IsCompeteOrderRequest);
        (isWanted, IsCompeteOrderRequest) = (false, false);
        if (shown is { } window)
            Gui.OpenTab(window, isLadder ? "5500_TAB_Pvp" : CurrentTab(window, "5500_GRP_TAB")?.Name ?? "");
    }

    /// <summary>Updates the open window at the end of the step. Some servers send a list after the end of their answer.</summary>
    public void UpdateLater()
    {
        if (FindOpen(Path) != null)
            Game.Current.AtEndOfStep(Add_5500_WIN_MyRanking);
    }

    [On<DayBegun>]
    static void AskAgain()
    {
        if (FindOpen(Path) != null)
            Request();
    }

    static void Request() => CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_RANK_LIST_PAR1, CSRankManager.Instance.RankUpdateIndex);

    static void Changed_5500_GRP_TAB(PnxToggle tab)
    {
        if (tab.ParentWindow is not { } window)
            return;
        ShowPage(window, tab);
        var ranking = ByTab[tab.Name];
        if (ranking.Type == RankType._ShareFreewar)
            CSFreeWar.Request_ShareFreewarRanking(0);
        else
            UpdateContentsGroup(window, ranking.Type == RankType._Default ? "5500_GRP_Ranking_02" : "5500_GRP_Ranking_01", (long)ranking.Type);
        Update5500_GRP_MyRankingInfo(window);
    }

    /// <summary>Updates the labels above the lists: the player's own rank, and when the ranking starts again.</summary>
    public static void Update5500_GRP_MyRankingInfo(PnxWindow window)
    {
        foreach (var label in OwnLabels)
            Gui.UpdateContentsControl(window.GetControl(label)!, 0, 0);
    }

    static string? Onxxx_5500_LBL_Tilte(PnxLabel label) => Text(Open(label)?.Title ?? 0);

    static string? Onxxx_5500_LBL_MyRankConts(PnxLabel label)
    {
        var (place, lastShown) = Open(label)?.Type switch
        {
            RankType._Default => (Guilds.GetGuildRankList().IndexOf(Guilds.GetMyGuildID()) + 1, LastShownGuild),
            RankType._ShareFreewar => (FreeWarRanking.Own?.Order ?? 0, LastShown),
            { } type => (CSRankManager.Instance.GetCSRank_Order(type, Player.AID), LastShown),
            null => default,
        };
        return place >= 1 && place <= lastShown ? $"{place:000}" : Text(3900419);
    }

    static string Onxxx_5500_LBL_MySocreConts(PnxLabel label) => CSUtils.GetString_Currency(Math.Max(0, Open(label)?.Score() ?? 0));

    /// <summary>When a ranking starts again. Most never do, and are always up to date.</summary>
    static string Onxxx_5500_LBL_RenewalTime_01(PnxLabel label) => CSRankManager.Instance.GetStrSettleTime(Open(label)?.Settled ?? SettleContentType.NONE) ?? Text(339) ?? "";

    static string? Onxxx_5500_LBL_Nobody(PnxLabel label) => Open(label) is { } ranking && IsEmpty(ranking.Type) ? Text(Nobody) : "";

    /// <summary>The ranking of the selected tab.</summary>
    static Ranking? Open(PnxControl control) => ByTab.GetValueOrDefault(CurrentTab(control.ParentWindow, "5500_GRP_TAB")?.Name ?? "");

    static void Rows_5500_TXT_Ranking_01(PnxTextureTable table, long type, long key) =>
        table.Fill(CSRankManager.Instance.GetCSRankList((RankType)type), type);

    static void Shown_5500_TXT_Ranking_01(PnxTextureTable table, long account, int row) =>
        RankRows.Colour(table, row, RankRows.ColourOf(account, CSColors.DarkBeigeColor));

    static string Onxxx_5500_LBL_InRanking_01(long type, long account) => $"{CSRankManager.Instance.GetCSRank_Order((RankType)type, account):000}";

    static string Onxxx_5500_LBL_InScore_01(long type, long account) =>
        CSUtils.GetString_Currency(CSRankManager.Instance.GetCSRank_AccValue((RankType)type, account));

    static string Onxxx_5500_LBL_InCountry_01(long account) => CountryName(CountryOf(account)) ?? "";

    /// <summary>No button for the player himself.</summary>
    static ControlContent Onxxx_5500_BTN_Spy(long account) => account == Player.AID ? ControlContent.Nothing : FixedTexts.Onxxx_Zembo();

    [Serves("5290_BTN_Spy", "5601_BTN_Spy")]
    static void ButtonClicked_5500_BTN_Spy(long account) => UserInfoWindow.Instance.Request_OtherPlayerInfo(account, FormationType.DEFENSE);

    static bool IsEmpty(RankType type) => type switch
    {
        RankType._Default => Guilds.GetGuildRankList().Count == 0,
        RankType._ShareFreewar => CSFreeWar.Instance.GetLatestShareFreeWarBasic()?.GetFreeWarOneUserAIDList(limit: 1) is not { Count: > 0 },
        _ => CSRankManager.Instance.GetCSRankList(type).Count == 0,
    };

    static long Own(long var) => Player.Amount(var);
}

/// <summary>A ranking: its title, and the player's own score.</summary>
/// <param name="Settled">The kind of ranking, if it starts again on some day.</param>
sealed record Ranking(RankType Type, long Title, Func<long> Score, SettleContentType Settled = SettleContentType.NONE);
