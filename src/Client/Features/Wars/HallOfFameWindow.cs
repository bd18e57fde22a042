/*
 * Runs a tabbed window that is filled by server answers, not by the click that asks for them. A
 * click on the map spot sends a request; the answer opens the window, or redraws the current tab
 * if it is already open. Drawing a tab hands a tourney number to groups of controls, whose Onxxx_
 * and Rows_ methods look players up in CSFreeWar by that number and an account. The window keeps
 * no tourney data itself. A change of the tourney's state or of the player's waiting redraws the
 * first tab.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace ZPGUIManager;

/// <summary>The hall of fame: the present tourney, its ranking, and earlier ones. Controls about players have the tourney as their key var.</summary>
sealed class HallOfFameWindow : WindowCode<HallOfFameWindow>
{
    const int Podium = 3;

    /// <summary>
    /// The text number of the title for each tab. Changed_5800_GRP_TAB reads it by the tab's name
    /// with the indexer, which throws for a missing key, so a new tab needs an entry here.
    /// </summary>
    static readonly Dictionary<string, long> Titles = new()
    {
        ["5800_TAB_01"] = 3900957, ["5800_TAB_02"] = 3900958, ["5800_TAB_03"] = 3900967, ["5800_TAB_04"] = 3900957,
    };

    public static string Path => GUIPath("GUI/CompulsoryGUI/HallofFameUI/5800_WIN_HallofFame");

    /// <param name="isJoining">False to leave.</param>
    public static void RequestJoinFreeWar(bool isJoining) =>
        CSGameConnector.Instance.Request(PCCOMMAND_CG_REQUEST_JOIN_FREEWAR_PAR1, isJoining ? 1 : 0);

    public static void RequestFreeWarBasicInfo() => CSGameConnector.Instance.Request(PCCOMMAND_CG_REQUEST_FREEWARBASICINFO_PAR0);

    [OnSpriteClicked(SpriteObjectType.SPOT_HallofFame)]
    static void OnClickedHallofFame()
    {
        // With the window open a click does nothing; otherwise the window appears only once the
        // answer reaches Open_5800_WIN_HallofFame.
        if (FindOpen(Path) is null)
            RequestFreeWarBasicInfo();
    }

    [OnCommand(PCCOMMAND_GC_ACK_FREEWARINFO_PAR0)]
    static void Open_5800_WIN_HallofFame()
    {
        // An open window is reused, so the same answer serves both opening and refreshing, and the
        // player stays on his tab.
        if ((FindOpen(Path) ?? ShowAnswer(Path)) is not { } window || CurrentTab(window, "5800_GRP_TAB") is not { } tab)
            return;
        Changed_5800_GRP_TAB(tab);
        Player.CheckSpecialQuestComplete(Deed.SeeTourney);
    }

    static void Changed_5800_GRP_TAB(PnxToggle tab)
    {
        if (tab.ParentWindow is not { } window)
            return;
        ShowPage(window, tab);
        window.GetControl("5800_LBL_Title")?.Text = Text(Titles[tab.Name]) ?? "";
        if (tab.Name == "5800_TAB_01")
            Update_5800_GRP_FreeWarInfo(window);
        else if (tab.Name == "5800_TAB_02")
        {
            UpdateContentsGroup(window, "5800_GRP_FreeWarRank", CSFreeWar.Instance.GetLatestFreeWarBasicNumber());
            UpdateContentsGroup(window, "5800_GRP_MyInfomation", CSFreeWar.Instance.GetLatestFreeWarBasicNumber());
        }
        else if (tab.Name == "5800_TAB_03")
            Update_5800_GRP_FreeWarRecord(window);
        else
            GuildTotalWarPage.Update_5800_GRP_ServerConsolidation(window);
    }

    /// <summary>Shows what the player can do in the tourney, or when the next one begins, and the three best players.</summary>
    static void Update_5800_GRP_FreeWarInfo(PnxWindow window)
    {
        window.SetHidableControl<PnxGroup>("5800_GRP_FreeWarAct", Player.IsFreewarIng);
        window.SetHidableControl<PnxGroup>("5800_GRP_Clock", true);
        if (Player.IsFreewarIng)
            Update_5800_GRP_FreeWarAct(window);
        // The last value reaches the controls as their state: 1 during a tourney, 0 between
        // tourneys. The ProgressDesc and Clock methods choose their words by it.
        UpdateContentsGroup(window, "5800_GRP_FreeWarInfo", CSFreeWar.Instance.GetLatestFreeWarBasicNumber(), Player.IsFreewarIng ? 1 : 0);
    }

    static void Update_5800_GRP_FreeWarAct(PnxWindow window)
    {
        // Start and cancel exclude each other: both follow IsWaitingPVP, so a change of that var
        // has to come back here through FollowFreeWar.
        window.SetHidableControl<PnxButton>("5800_BTN_FreeWarStart", !Player.IsWaitingPVP);
        window.SetHidableControl<PnxButton>("5800_BTN_FreeWarCancel", Player.IsWaitingPVP);
        // The text holds a backslash and an n as two characters, which become a real line break
        // here.
        window.GetControl("5800_LBL_FreeWarActDesc")?.Text = Text(Player.IsWaitingPVP ? 3900962 : 3900960)?.Replace("\\n", "\n") ?? "";
    }

    [OnVarChanged(_FIN_GLO_FREEWARSTATE, Order = 1)]
    [OnVarChanged(_FIN_PC_REQ_PVP)]
    static void FollowFreeWar()
    {
        // Only the first tab depends on these vars, so the others are left alone. The animation on
        // the map below is played even when the window is closed.
        if (FindOpen(Path) is { } window && CurrentTab(window, "5800_GRP_TAB") is { Name: "5800_TAB_01" })
            Update_5800_GRP_FreeWarInfo(window);
        CSLocalMapViewController.PlayAnimationHallofFame(isBreath: true);
    }

    /// <summary>Requests the tourneys again when one has begun or ended.</summary>
    [OnVarChanged(_FIN_GLO_FREEWARSTATE, Order = 2)]
    static void AskAnew()
    {
        // The answer goes to Open_5800_WIN_HallofFame, which would open a closed window; this
        // check keeps a change of state from popping it up.
        if (FindOpen(Path) is not null)
            RequestFreeWarBasicInfo();
    }

    static void ButtonClicked_5800_BTN_Refresh() => RequestFreeWarBasicInfo();

    static void ButtonClicked_5800_BTN_FreeWarStart() => RequestJoinFreeWar(isJoining: true);

    /// <summary>Leaves the tourney. Also turns off joining automatically, or the player would be back a second later.</summary>
    static void ButtonClicked_5800_BTN_FreeWarCancel()
    {
        RequestJoinFreeWar(isJoining: false);
        CSGameConnector.Instance.SendAutoCWarFreewarJoin(false);
    }

    /// <summary>Shows the earlier tourneys, latest first, and selects one.</summary>
    static void Update_5800_GRP_FreeWarRecord(PnxWindow window)
    {
        UpdateContentsGroup(window, "5800_GRP_FreeWarNum");
        // Null means that the table is missing, a negative value that no row could be selected.
        // The page is then drawn for number 0; if no tourney has that number, the time is empty
        // and the podium has no players.
        if (window.GetControlByType<PnxTextureTable>("5800_TXT_FreeWarNum")?.SelectFirstNotEmptyChild() is null or < 0)
            ShowFreeWar(window, 0);
    }

    static IReadOnlyList<long> Rows_5800_TXT_FreeWarNum() => CSFreeWar.Instance.GetFreeWarBasicList();

    /// <summary>Shows a tourney. Its players are requested when it is first selected.</summary>
    static void Clicked_5800_TXT_FreeWarNum(PnxTextureTable wars, long number)
    {
        if (CSFreeWar.Instance.IsAddFreeWarOneUserInfo(number))
            ShowFreeWar(wars.ParentWindow!, number);
        else
            CSGameConnector.Instance.Request(PCCOMMAND_CG_REQUEST_FREEWARDETAILINFO_PAR1, number);
    }

    [OnCommand(PCCOMMAND_GC_ACK_FREEWARDETAILINFO_PAR1)]
    static void OnReceiveFreeWarDetailInfo(long number)
    {
        // The player may have selected another tourney while waiting. A late answer must not
        // replace the one he is looking at now.
        if (FindOpen(Path) is { } window && window.GetSelectedKeyValueInTable("5800_TXT_FreeWarNum") == number)
            ShowFreeWar(window, number);
    }

    static void ShowFreeWar(PnxWindow window, long number)
    {
        UpdateContentsGroup(window, "5800_GRP_FreeWarRecord", number);
        UpdateControlSpecial(Path, "5800_LBL_FreeWarTime", number);
    }

    [Serves("5800_TXT_RecordInfo")]
    static void Rows_5800_TXT_FreeWarScore(PnxTextureTable table, long number, long key)
    {
        var best = BestOf(number, Podium);
        // The podium has three rows even with fewer players. Free places get 0, -1 or -2 by their
        // position: with account 7 alone the rows are 7, -1, -2. The flag, level and score methods
        // test for an account above 0 to leave such rows blank.
        table.Fill([.. Enumerable.Range(0, Podium).Select(place => place < best.Count ? best[place] : -place)], number);
    }

    static void Rows_5800_TXT_FreeWarRank(PnxTextureTable table, long number, long key) => List(table, number, mostShown: 100);

    static void Rows_5800_TXT_RecordRank(PnxTextureTable table, long number, long key) => List(table, number, mostShown: 200);

    [Serves("5800_TXT_RecordRank")]
    static void Shown_5800_TXT_FreeWarRank(PnxTextureTable table, long account, int row) =>
        RankRows.Colour(table, row, RankRows.ColourOf(account, CSColors.BeigeColor));

    /// <summary>
    /// Rows count from 0, so row 0 gives "001" and row 11 gives "012".
    /// </summary>
    [Serves("5800_LBL_InRecordRank_01", "5602_LBL_InPRank_01")]
    static string Onxxx_5800_LBL_InFreeWarRank_01(int row) => $"{row + 1:000}";

    [Serves("5800_LBL_InRecordRank_02", "5602_LBL_InPRank_02")]
    static ControlContent Onxxx_5800_LBL_InFreeWarRank_02(long account) => PlayerValues.Onxxx_PlayerAID_LBL_Name(account);

    /// <summary>
    /// A missing record and a level of 0 both fail the pattern and give a dash.
    /// </summary>
    [Serves("5800_LBL_InRecordRank_03")]
    static string Onxxx_5800_LBL_InFreeWarRank_03(long number, long account) => Find(number, account)?.Level is > 0 and var level ? $"{level}" : "-";

    /// <summary>
    /// Without a record the interpolated null becomes an empty string, not 0.
    /// </summary>
    [Serves("5800_LBL_InRecordRank_04")]
    static string Onxxx_5800_LBL_InFreeWarRank_04(long number, long account) => $"{Find(number, account)?.WinCount}";

    [Serves("5800_LBL_InRecordRank_05")]
    static string Onxxx_5800_LBL_InFreeWarRank_05(long number, long account) => $"{Find(number, account)?.LoseCount}";

    [Serves("5800_LBL_InRecordRank_06")]
    static string Onxxx_5800_LBL_InFreeWarRank_06(long number, long account) =>
        Find(number, account) is { } one ? CSUtils.GetString_Currency(one.GainPoint) : "";

    [Serves("5800_LBL_InRecordRank_07")]
    static string? Onxxx_5800_LBL_InFreeWarRank_07(long account) => PlayerValues.Onxxx_PlayerAID_LBL_CountryName(account);

    [Serves("5800_LBL_InRecordRank_08", "5602_LBL_InPRank_04")]
    static ControlContent Onxxx_5800_LBL_InFreeWarRank_08(long account) => GuildValues.Onxxx_PlayerAID_LBL_GuildName(account);

    /// <summary>Sets the background for gold, silver or bronze. They are in other states of the box's style.</summary>
    [Serves("5800_BOX_InRecordInfoRankBg")]
    public static ControlContent Onxxx_5800_BOX_InInfoBg(PnxControl box, int place)
    {
        // The style is changed directly, and the returned Unchanged keeps the control from
        // replacing that picture.
        box.Style.Normal.Background = MetalOf(box.Style, place);
        return ControlContent.Picture(ControlContent.Unchanged);
    }

    [Serves("5800_LBL_InRecordInfoRank")]
    public static string Onxxx_5800_LBL_InInfoScoreRank(PnxLabel medal, int place)
    {
        medal.Style.Normal.Background = MetalOf(medal.Style, place);
        // Places count from 0, so the first shows 1 before the text. Trim leaves the bare number
        // if the text is empty.
        return $"{place + 1}{Text(3900670)}".Trim();
    }

    static ControlContent Onxxx_5800_PIC_InRecordInfoRankFlag(PnxControl picture, long account) =>
        account > 0 ? PlayerValues.Onxxx_PlayerAID_PIC_CountryFlagImg(picture, account) : ControlContent.Nothing;

    static ControlContent Onxxx_5800_LBL_InRecordInfoRankFlag(long account) =>
        account > 0 ? PlayerValues.Onxxx_PlayerAID_LBL_CountryName(account) : ControlContent.Nothing;

    static ControlContent Onxxx_5800_LBL_InInfoLevel(long account) =>
        account > 0 ? PlayerValues.Onxxx_PlayerAID_LBL_Level(account) : ControlContent.Nothing;

    static ControlContent Onxxx_5800_LBL_InInfoScore(long number, long account) =>
        account > 0 ? CSUtils.GetString_Currency(Find(number, account)?.GainPoint ?? 0) : ControlContent.Nothing;

    /// <summary>
    /// One player is enough to hide the notice, so the list is asked for a single account.
    /// </summary>
    [Serves("5800_LBL_NobodyInRecord")]
    static ControlContent Onxxx_5800_LBL_NobodyInRank(long number, long key) =>
        BestOf(number, count: 1).Count > 0 ? ControlContent.Nothing : Text(5564960);

    /// <summary>
    /// Only orders 1 to 100 are shown as numbers, as many as the ranking table lists: 7 becomes
    /// "007". Order 0, 101 or a missing record gives the text 3900419.
    /// </summary>
    static string Onxxx_5800_LBL_MyRank(long number, long key) =>
        $"{Text(3900963)} {(Find(number, Player.AID) is { Order: >= 1 and <= 100 } own ? $"{own.Order:000}" : Text(3900419))}";

    static string Onxxx_5800_LBL_MyScore(long number, long key) =>
        $"{Text(3900673)}{CSUtils.GetString_Currency(Find(number, Player.AID)?.GainPoint ?? 0)}";

    static string Onxxx_5800_LBL_InFreeWarNum(long number) =>
        CSFreeWar.Instance.FindFreeWarBasicInfo(number) is { } war ? CSUtils.GetConvertedStrDateTimeFromLong(war.StartTime) : "";

    static string Onxxx_5800_LBL_FreeWarTime(long number, long key) => CSFreeWar.Instance.FindFreeWarBasicInfo(number) is { } war
        ? $"{Text(3900964)}: {CSUtils.GetConvertedStrDateTimeFromLongYear(war.StartTime)}" : "";

    /// <summary>
    /// A running tourney decides first. Otherwise the number tells whether there has been a tourney
    /// at all: above 0 there is a latest one, and the next two lines are filled only then.
    /// </summary>
    static string? Onxxx_5800_LBL_ProgressDesc_01(long number, long state) => Text(state == 1 ? 3900959 : number > 0 ? 3900961 : 5564981);

    static string Onxxx_5800_LBL_ProgressDesc_02(long number, long state) => number < 1 ? ""
        : $"{Text(752)}{CSUtils.GetString_Currency(Find(number, Player.AID)?.GainPoint ?? 0)}{Text(3900399)}";

    static string Onxxx_5800_LBL_ProgressDesc_03(long number, long state) => number < 1 ? ""
        : $"{Text(753)} {BattleResults.WonAndLost(Find(number, Player.AID)?.WinCount ?? 0, Find(number, Player.AID)?.LoseCount ?? 0)}";

    static ControlContent Onxxx_5800_LBL_ProgressDesc_04(long state) => state == 0 ? Text(3900965) : ControlContent.Nothing;

    static ControlContent Onxxx_5800_LBL_ProgressDesc_05(long state) => state == 0 ? Text(3900966) : ControlContent.Nothing;

    static string Onxxx_5800_LBL_Clock(long state) => WarSigns.TimeOf(_FIN_GLOVAR_FREEWAR_NEXTTIME, state == 1);

    /// <summary>The picture of a prize. The item becomes the key of the box, for the tooltip.</summary>
    [Serves("5800_BOX_Compensation2_01..04")]
    static ControlContent Onxxx_5800_BOX_Compensation2_00(PnxBox reward)
    {
        // The last digit of the box's name counts from the end of Prizes: a name ending in 01
        // takes the last entry, 03 the third from the end. A final 0 takes the ribbon. Prizes
        // needs at least as many entries as the highest digit, or the index throws.
        reward.VarKeyValue = (reward.Name[^1] - '0') is > 0 and var place ? TourneyRules.Prizes[^place] : TourneyRules.Ribbon;
        return ControlContent.Picture(Data.GetStringData("Item", "ITEM_ICON", reward.VarKeyValue));
    }

    static FreeWarOneUserInfo? Find(long number, long account) => CSFreeWar.Instance.GetFreeWarOneUserInfo(number, account);

    /// <summary>
    /// An unknown tourney gives an empty list, so callers can read Count and index without a null
    /// check.
    /// </summary>
    static List<long> BestOf(long number, int count) => CSFreeWar.Instance.FindFreeWarBasicInfo(number)?.GetFreeWarOneUserAIDList(count) ?? [];

    static void List(PnxTextureTable table, long number, int mostShown) => table.Fill(BestOf(number, mostShown), number);

    /// <summary>
    /// The three metals are read from states that are not written here, so drawing a row again
    /// gives the same result. A place beyond 2 keeps its present background.
    /// </summary>
    static Texture? MetalOf(Style style, int place) => place switch
    {
        0 => style.OnNormal.Background,
        1 => style.OnHover.Background,
        2 => style.OnActive.Background,
        _ => style.Normal.Background,
    };
}
