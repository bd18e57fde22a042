/*
 * Shows the three best guilds of a chosen total war, each with a cover and a detail side.
 * Update_5800_GRP_ServerConsolidation fills the list of wars and selects the last;
 * Clicked_5800_TXT_NumberList then turns the three groups to their covers and fills them with the
 * war as var and the rank as key. The cell methods get this pair back and find the guild through
 * At. A rank without a guild leaves its texts empty and its list of fighters without rows.
 */
using Larkon.Client;
using static ZPGUIManager.CommanderPictures;

namespace ZPGUIManager;

/// <summary>
/// The page of the hall of fame about the total wars. Its var is the war, its key a rank from 1 to 3. The tab is hidden until there is another total war.
/// </summary>
sealed class GuildTotalWarPage : WindowCode<GuildTotalWarPage>
{
    /// <summary>
    /// Part of the names of the controls. The index is the rank less one: rank 1 is "1st".
    /// </summary>
    static readonly string[] Places = ["1st", "2nd", "3rd"];

    public static void Update_5800_GRP_ServerConsolidation(PnxWindow window)
    {
        // The rows have to be there before one can be selected. The key is the number of wars,
        // which is the last row: with 4 wars it is 4.
        UpdateContentsGroup(window, "5800_GRP_NumberList");
        window.GetControlByType<PnxTextureTable>("5800_TXT_NumberList")?.SelectByKeyValue(GuildTotalWarManager.Instance.GetGuildTotalWarGroupCount());
    }

    /// <summary>
    /// Relies on wars being numbered from 1 without gaps in the table, as only their count is used.
    /// With wars 1, 2 and 4 the rows would be 1, 2 and 3, and row 3 would find no guild.
    /// </summary>
    static IReadOnlyList<long> Rows_5800_TXT_NumberList() => [.. Enumerable.Range(1, GuildTotalWarManager.Instance.GetGuildTotalWarGroupCount())];

    static void Clicked_5800_TXT_NumberList(PnxTextureTable rounds, long round)
    {
        var window = rounds.ParentWindow!;
        window.SetVisibleControl<PnxGroup>("5800_GRP_Content", true);
        // Rank 0 stands for all three, so details opened for the previous war are closed.
        SetGroupToggle(window, 0, isViewCover: true);
        // Index starts at 0 and ranks at 1, hence the + 1.
        foreach (var (index, place) in Places.Index())
            UpdateContentsGroup(window, "5800_GRP_" + place, round, index + 1);
    }

    /// <summary>Shows the cover of a guild, or who fought for it.</summary>
    /// <param name="groupRank">From 1 to 3; any other number for all of them.</param>
    static void SetGroupToggle(PnxWindow? window, long groupRank, bool isViewCover)
    {
        // Rank 2 gives just "2nd"; 0 or 4 gives all three.
        foreach (var place in groupRank is >= 1 and <= 3 ? [Places[groupRank - 1]] : Places)
        {
            // Cover and detail get opposite values, so one side replaces the other.
            window?.SetVisibleControl<PnxGroup>($"5800_GRP_{place}Cover", isViewCover);
            window?.SetVisibleControl<PnxGroup>($"5800_GRP_{place}Detail", !isViewCover);
        }
    }

    /// <summary>
    /// The war is not needed here; it is in the signature because the var comes before the key.
    /// </summary>
    [Serves("5800_BTN_1stViewCover", "5800_BTN_2ndViewCover", "5800_BTN_3rdViewCover")]
    static void ButtonClicked_5800_BTN_stViewCover(PnxButton button, long round, long place) =>
        SetGroupToggle(button.ParentWindow, place, isViewCover: true);

    [Serves("5800_BTN_1stViewDetail", "5800_BTN_2ndViewDetail", "5800_BTN_3rdViewDetail")]
    static void ButtonClicked_5800_BTN_stViewDetail(PnxButton button, long round, long place)
    {
        // Has to come first: Places[place - 1] below would throw for another rank, and
        // SetGroupToggle would take it as all three.
        if (place < 1 || place > Places.Length)
            return;
        SetGroupToggle(button.ParentWindow, place, isViewCover: false);
        // Fills the group again for this war and rank, now that its detail side is shown.
        UpdateContentsGroup(button.ParentWindow, "5800_GRP_" + Places[place - 1], round, place);
    }

    /// <summary>
    /// HallOfFameWindow counts from 0, so rank 1 is passed as 0; the medals do the same.
    /// </summary>
    [Serves("5800_BOX_1stFrame", "5800_BOX_2ndFrame", "5800_BOX_3rdFrame")]
    static ControlContent Onxxx_5800_BOX_GuildFrame(PnxBox frame, long round, long place) =>
        HallOfFameWindow.Onxxx_5800_BOX_InInfoBg(frame, (int)place - 1);

    [Serves(
        "5800_LBL_1stCoverMedal", "5800_LBL_2ndCoverMedal", "5800_LBL_3rdCoverMedal",
        "5800_LBL_1stDetailMedal", "5800_LBL_2ndDetailMedal", "5800_LBL_3rdDetailMedal")]
    static string Onxxx_5800_LBL_GuildMedal(PnxLabel medal, long round, long place) =>
        HallOfFameWindow.Onxxx_5800_LBL_InInfoScoreRank(medal, (int)place - 1);

    /// <summary>
    /// Each row has the same key, the rank, so that the cells can find the guild; the row number
    /// tells the fighters apart. Four fighters of the second guild give the keys 2, 2, 2, 2.
    /// </summary>
    [Serves("5800_TXT_1stEntrantList", "5800_TXT_2ndEntrantList", "5800_TXT_3rdEntrantList")]
    static void Rows_5800_TXT_EntrantList(PnxTextureTable table, long round, long place) =>
        table.Fill([.. Enumerable.Repeat(place, At(round, place)?.JoinUserList.Count ?? 0)], round);

    /// <summary>
    /// The row is the index in JoinUserList; past its end the name is empty.
    /// </summary>
    [Serves("5800_LBL_1stEntrantName", "5800_LBL_2ndEntrantName", "5800_LBL_3rdEntrantName")]
    static ControlContent Onxxx_5800_LBL_EntrantName(long round, long place, int row) =>
        ControlContent.Typed(At(round, place)?.GetEntrantName(row) ?? "");

    /// <summary>
    /// In the list of wars, each row carries the banner of the guild that came first.
    /// </summary>
    static ControlContent Onxxx_5800_BOX_NumberBanner(long round) => Onxxx_5800_BOX_Banner(round, 1);

    static ControlContent Onxxx_5800_LBL_NumberBanner(long round) => Onxxx_5800_LBL_Banner(round, 1);

    static string Onxxx_5800_LBL_Number(long round) => $"{round}{Text(3900828)}";

    /// <summary>
    /// The guild holds only the id of its flag; the path of the picture is looked up in the table
    /// "GuildFlag". Without a guild the picture is null.
    /// </summary>
    [Serves("5800_BOX_1stBanner1", "5800_BOX_1stBanner2", "5800_BOX_2ndBanner1", "5800_BOX_2ndBanner2", "5800_BOX_3rdBanner1", "5800_BOX_3rdBanner2")]
    static ControlContent Onxxx_5800_BOX_Banner(long round, long place) =>
        ControlContent.Picture(At(round, place) is { } guild ? Data.GetCSVData("GuildFlag", "GFG_IMG_PATH", guild.GuildFlagImg) : null);

    [Serves("5800_LBL_1stBanner1", "5800_LBL_1stBanner2", "5800_LBL_2ndBanner1", "5800_LBL_2ndBanner2", "5800_LBL_3rdBanner1", "5800_LBL_3rdBanner2")]
    static ControlContent Onxxx_5800_LBL_Banner(long round, long place) => ControlContent.Typed(At(round, place)?.GuildFlagName ?? "");

    [Serves("5800_LBL_1stServerName", "5800_LBL_2ndServerName", "5800_LBL_3rdServerName")]
    static string Onxxx_5800_LBL_ServerName(long round, long place) => At(round, place) is { } guild ? $"{guild.ServerName} {Text(3900829)}" : "";

    /// <summary>
    /// Without a guild the power is written as the amount 0, not left empty.
    /// </summary>
    [Serves("5800_LBL_1stPower", "5800_LBL_2ndPower", "5800_LBL_3rdPower")]
    static string Onxxx_5800_LBL_Power(long round, long place) => CSUtils.GetString_Currency(At(round, place)?.AllPower ?? 0);

    [Serves("5800_PIC_1stFlag", "5800_PIC_2ndFlag", "5800_PIC_3rdFlag")]
    static ControlContent Onxxx_5800_PIC_Flag(long round, long place) =>
        At(round, place) is { } guild ? PlayerValues.CountryFlag(guild.CountryID) : ControlContent.Picture(null);

    [Serves("5800_LBL_1stFlag", "5800_LBL_2ndFlag", "5800_LBL_3rdFlag")]
    static string? Onxxx_5800_LBL_Flag(long round, long place) => At(round, place) is { } guild ? PlayerValues.CountryName(guild.CountryID) : "";

    [Serves(
        "5800_LBL_1stGuildName1", "5800_LBL_1stGuildName2", "5800_LBL_2ndGuildName1",
        "5800_LBL_2ndGuildName2", "5800_LBL_3rdGuildName1", "5800_LBL_3rdGuildName2")]
    static ControlContent Onxxx_5800_LBL_GuildName(long round, long place) => ControlContent.Typed(At(round, place)?.GuildlName ?? "");

    [Serves(
        "5800_LBL_1stMasterName1", "5800_LBL_1stMasterName2", "5800_LBL_2ndMasterName1",
        "5800_LBL_2ndMasterName2", "5800_LBL_3rdMasterName1", "5800_LBL_3rdMasterName2")]
    static ControlContent Onxxx_5800_LBL_MasterName(long round, long place) => ControlContent.Typed(At(round, place)?.LeaderName ?? "");

    /// <summary>
    /// Portrait comes from CommanderPictures; it gets the id 0 if there is no guild.
    /// </summary>
    [Serves("5800_PIC_1stPortrait", "5800_PIC_2ndPortrait", "5800_PIC_3rdPortrait")]
    static ControlContent Onxxx_5800_PIC_Portrait(long round, long place) => Portrait("CMD_PORTRAIT_FR", At(round, place)?.LeaderOriginCmdID ?? 0);

    /// <summary>
    /// Null if the war or the rank is not in the table, so callers have to allow for it. If two
    /// guilds share a rank, the first in the table is taken.
    /// </summary>
    static GuildTotalWar? At(long round, long place) => GuildTotalWarManager.Instance.GetGuildTotalWarByRank(round, place);
}
