/*
 * Shows the best accounts of the current contest with their scores. The button sends a request and
 * notes it in IsShortRankRequested; Open_6019_WIN_ShortRank opens the window if that note is set,
 * so a ranking fetched for another purpose does not open it. RanksArrived renews a window with
 * lists that come later.
 */
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>The first fifty of the weekly contest.</summary>
sealed class ShortRankWindow : WindowCode<ShortRankWindow>
{
    const long Nobody = 5500917;

    static string Path => GUIPath("GUI/RankUI/6019_WIN_ShortRank");

    static CSRotationManager Rotation => CSRotationManager.Instance;

    /// <summary>Closes the window, or requests the ranking. The window opens when it has arrived.</summary>
    static void ButtonClicked_6003_BTN_ShortRanking()
    {
        if (DeleteGUIObject(Path))
            return;
        // The result is false for a contest without a ranking. No answer will come then, so the
        // window opens at once, with an empty list and the text for nobody.
        Rotation.IsShortRankRequested = Rotation.RequestCurrentRankList();
        if (!Rotation.IsShortRankRequested)
            AddGUIObject(Path);
    }

    public static void Open_6019_WIN_ShortRank()
    {
        if (!Rotation.IsShortRankRequested)
            return;
        // Cleared before showing, so that the next ranking does not open the window again.
        Rotation.IsShortRankRequested = false;
        ShowAnswer(Path);
    }

    /// <summary>Some servers send the list after the end of their answer.</summary>
    [OnBinary(PacketCommandID.PCCOMMAND_GC_RANK_PVP_LIST, Order = 1)]
    [OnBinary(PacketCommandID.PCCOMMAND_GC_RANK_WEEK_FAME_LIST, Order = 1)]
    [OnText(PacketCommandID.PCCOMMAND_GC_POPULARPOINT_PERSONALORDER_BIN, Order = 1)]
    [OnText(PacketCommandID.PCCOMMAND_GC_RAID_PERSONALORDER_BIN, Order = 1)]
    static void RanksArrived() => Refresh(Path);

    static void Rows_6019_TXT_Ranking(PnxTextureTable table) =>
        table.Fill([.. Rotation.GetCurrentRankAIDList().Take(CSRotationManager.Max_ShortRankDisplayCount)], Rotation.CurrentContentType);

    static ControlContent Onxxx_6019_LBL_Nobody() => Rotation.GetCurrentRankAIDList().Count == 0 ? Text(Nobody) : ControlContent.Nothing;

    /// <summary>
    /// Rows count from 0, so the first one shows "001".
    /// </summary>
    static string Onxxx_6019_LBL_InRanking(PnxLabel label, long account, int row) => Marked(label, account, $"{row + 1:000}");

    static ControlContent Onxxx_6019_LBL_InName(PnxLabel label, long account)
    {
        // Called for the colour alone; the name comes from the next line.
        Marked(label, account, "");
        return PlayerValues.Onxxx_PlayerAID_LBL_Name(account);
    }

    static string Onxxx_6019_LBL_InScore(PnxLabel label, long account) =>
        Marked(label, account, CSUtils.GetString_Currency(Rotation.GetRankScore(account)));

    public static string? Onxxx_6019_LBL_ShortRank() => Text(Rotation.CurrentContentType switch
    {
        CSRotationManager.ROT_CT_COMPETE => 337,
        CSRotationManager.ROT_CT_PK => 1375,
        CSRotationManager.ROT_CT_GUILDRAID => 6930012,
        CSRotationManager.ROT_CT_WEEK_FAME => 1457,
        _ => 3941059,
    });

    /// <summary>
    /// Colours the label according to the account and hands the text back unchanged, so a handler
    /// can do both in one expression.
    /// </summary>
    static string Marked(PnxLabel label, long account, string text)
    {
        label.Style.Normal.TextColor = RankRows.ColourOf(account, CSColors.BeigeColor);
        return text;
    }
}
