/*
 * Fills one tab of the ranking window with the tourney of all servers. Rows_5500_TXT_Ranking_03
 * lists the accounts, and each cell gets its account back and looks up the record through Find,
 * which reads the latest data from CSFreeWar. UpdateShareFreewarTab redraws the tab and the
 * player's own line.
 */
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>The tourney of all servers, on a tab of the rankings.</summary>
sealed class FreeWarRanking : WindowCode<FreeWarRanking>
{
    public static FreeWarOneUserInfo? Own => Find(Player.AID);

    /// <summary>Shows the ranking when it has arrived.</summary>
    public static void UpdateShareFreewarTab()
    {
        // Stops if the window is closed, has no current tab, or shows another one.
        if (FindOpen(RankingWindow.Path) is not { } window || CurrentTab(window, "5500_GRP_TAB") is not { Name: "5500_TAB_ShareFreewar" })
            return;
        UpdateContentsGroup(window, "5500_GRP_Ranking_03");
        RankingWindow.Update5500_GRP_MyRankingInfo(window);
    }

    /// <summary>
    /// Without data the table is emptied. The var is 0 because the cells need just the account.
    /// </summary>
    static void Rows_5500_TXT_Ranking_03(PnxTextureTable table) =>
        table.Fill(CSFreeWar.Instance.GetLatestShareFreeWarBasic()?.GetFreeWarOneUserAIDList(limit: 100) ?? [], 0);

    static void Shown_5500_TXT_Ranking_03(PnxTextureTable table, long account, int row) =>
        RankRows.Colour(table, row, RankRows.ColourOf(account, CSColors.DarkBeigeColor));

    /// <summary>
    /// Place 7 gives "007"; without a record the cell is empty.
    /// </summary>
    static string Onxxx_5500_LBL_InRanking_03(long account) => $"{Find(account)?.Order:000}";

    /// <summary>
    /// Empty without a record, and null if the server is not known.
    /// </summary>
    static string? Onxxx_5500_LBL_InServerName_03(long account) =>
        Find(account) is { } one ? CSGlobalGameServerInfo.Instance.FindServerData(one.ServerID)?.ServerName : "";

    /// <summary>Removes the sign of the server in front of the name.</summary>
    static ControlContent Onxxx_5500_LBL_InName_03(long account) =>
        ControlContent.Typed(CSUtilManager.FirstNextSTR(Find(account)?.Name ?? "", ")"));

    static string Onxxx_5500_LBL_InWin_03(long account) => Find(account) is { } one ? CSUtils.GetString_Currency(one.WinCount) : "";

    static string Onxxx_5500_LBL_InLose_03(long account) => Find(account) is { } one ? CSUtils.GetString_Currency(one.LoseCount) : "";

    static string Onxxx_5500_LBL_InScore_03(long account) => Find(account) is { } one ? CSUtils.GetString_Currency(one.GainPoint) : "";

    /// <summary>
    /// Null while there is no data or the account is not in it; the callers handle both alike.
    /// </summary>
    static FreeWarOneUserInfo? Find(long account) => CSFreeWar.Instance.GetLatestShareFreeWarBasic()?.GetFreeWarOneUserInfo(account);
}
