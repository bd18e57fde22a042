/*
 * Shows the trials of the private dungeon type and lets the player start one or go on to automatic
 * battles. The server's ranking answer opens the window, and the tab step then fills the list and
 * hands the selection to ShowTrial. ShowTrial gives the trial to the info group as its key, from
 * which ChosenTrial reads it back for the buttons. Changed counts or records run the same tab step
 * again, so an open window keeps up. Starting leads to StartTrial either directly or through a
 * question about the record.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.DungeonWindows;

namespace ZPGUIManager;

/// <summary>The trials that are open to the player, with his best times and those of others.</summary>
sealed class TrialWindow : WindowCode<TrialWindow>
{
    static string Path => DungeonPath("5523_WIN_PrivateDungeon");

    /// <summary>
    /// The choice has no field of its own: it is the key that ShowTrial last gave to the info
    /// group, and 0 while the window is closed.
    /// </summary>
    static long ChosenTrial => FindControl<PnxGroup>(Path, "5523_GRP_DungeonInfo")?.VarKeyValue ?? 0;

    static long RunsLeft => Player.Amount(_FIN_PC_PDUN_PLAYLEFTCOUNT);

    static long CardsLeft => Player.Amount(_FIN_PC_PDUN_LEFTCOUNT);

    [OnCommand(PacketCommandID.PCCOMMAND_GC_SENDCOMPLETE_PDUN_RANK)]
    static void OpenPrivateDungeon()
    {
        // An answer that arrives while the window is open reuses it and goes on to refresh its
        // list. If no window can be shown, the method ends here and the mode window stays open.
        if ((FindOpen(Path) ?? ShowAnswer(Path)) is not { } window)
            return;
        Changed_5523_GRP_TAB(CurrentTab(window, "5523_GRP_TAB"));
        DeleteGUIObject(DungeonModeWindow.Path);
    }

    static IReadOnlyList<long> Rows_5523_LST_DungeonList() => DungeonDetails.GetDungeonList(DUNGEON_TYPE.DUNGEON_TYPE_PRIVATE);

    /// <summary>
    /// In mode 1 a required level of 30 adds " (~Lv 30)" to the name; other modes add nothing. The
    /// start button compares the player's level with the same cell.
    /// </summary>
    [Serves("5523_LST_DungeonList$0", "5525_LST_DungeonList$0")]
    static string Onxxx_DungeonName(long dungeon) =>
        Data.GetKoreanName("Dungeon", "DG_NAME", dungeon) + (Cell("DG_MODE", dungeon) == 1 ? $" (~Lv {Cell("DG_CMD_REQLV", dungeon)})" : "");

    /// <summary>Fills the list. If no trial is selected, selects the one that fits the player, because half of the window would be empty otherwise.</summary>
    static void Changed_5523_GRP_TAB(PnxToggle? tab)
    {
        Gui.SelectTab(tab);
        if (tab?.ParentWindow is not { } window || window.GetControlByType<PnxGridGroup>("5523_LST_DungeonList") is not { } list)
            return;
        // A value below 1 means that nothing is selected. The groups are then filled for key 0,
        // which clears what they showed before, and the fitting trial is selected afterwards.
        var chosen = window.GetSelectedGridGroupValue("5523_LST_DungeonList");
        window.SetHidableControl<PnxLabel>("5523_LBL_NothingOpen", list.SlotCount == 0);
        ShowTrial(window, Math.Max(0, chosen));
        if (chosen < 1)
            window.SetSelectedGridGroupDefaultKeyValue("5523_LST_DungeonList", DungeonDetails.FittingDungeon(DUNGEON_TYPE.DUNGEON_TYPE_PRIVATE));
        window.SetEnableControl<PnxButton>("5523_BTN_Start", list.SlotCount > 0 && RunsLeft > 0);
    }

    static void Clicked_5523_LST_DungeonList(PnxGridGroup list, long dungeon) => ShowTrial(list.ParentWindow!, dungeon);

    /// <summary>
    /// Both groups must get the same key, because the buttons act on the key of the info group
    /// while the ranking is read from the other.
    /// </summary>
    static void ShowTrial(PnxWindow window, long dungeon)
    {
        foreach (var group in (string[])["5523_GRP_DungeonInfo", "5523_GRP_DungeonRank"])
            UpdateContentsGroup(window, group, 0, dungeon);
        Update_5523_BTN_ChargeCompen(window);
        window.SetVisibleControl<PnxLabel>("5523_LBL_NoRanking", CSRankManager.Instance.GetPDunWeekRank(dungeon).Count == 0);
        // Automatic battle needs a rank entry for this very trial as well as a run left, so it
        // stays disabled for a trial without an entry.
        window.SetEnableControl<PnxButton>("5523_BTN_AutoBattle", CSRankManager.Instance.GetPDunRank(dungeon) != null && RunsLeft > 0);
    }

    /// <summary>
    /// Updates the numbers of trials and cards left, and the best times. They can also change while the window is open: during a series of trials, or
    /// because the server sends the times after the end of its answer.
    /// </summary>
    [OnVarChanged(_FIN_PC_PDUN_LEFTCOUNT), OnVarChanged(_FIN_PC_PDUN_PLAYLEFTCOUNT)]
    [OnBinary(PacketCommandID.PCCOMMAND_GC_PDUN_RECORD_BIN, Order = 1), OnBinary(PacketCommandID.PCCOMMAND_GC_RANK_PDUN_LIST, Order = 1)]
    static void UpdatePirvetDunLeftCount()
    {
        // The cards are shown anew before the window is looked up, because they have to follow the
        // counts even while this window is closed.
        DungeonCards.Instance.ShowCards();
        if (FindGUIWindow(Path) is not { } window)
            return;
        UpdateControlSpecial(Path, "5523_LBL_CompensCount");
        UpdateControlSpecial(Path, "5523_LBL_PlayCount");
        Update_5523_BTN_ChargeCompen(window);
        // Besides the list, this renews the best times and the start button, and it keeps a trial
        // that is already selected.
        Changed_5523_GRP_TAB(CurrentTab(window, "5523_GRP_TAB"));
    }

    /// <summary>
    /// More cards can be bought only up to the runs left: with 2 cards and 3 runs the button is
    /// enabled, with 3 and 3 it is not.
    /// </summary>
    static void Update_5523_BTN_ChargeCompen(PnxWindow window) => window.SetEnableControl<PnxButton>(
        "5523_BTN_ChargeCompen", CardsLeft < RunsLeft && DungeonDetails.IsAnyOpen(DUNGEON_TYPE.DUNGEON_TYPE_PRIVATE));

    [Serves("5523_LBL_MyDunRecordConts")]
    static string Onxxx_5523_LBL_MyRecordConts(long dungeon) => TimeText(CSRankManager.Instance.GetPDunRank(dungeon)?.Best);

    [Serves("5523_LBL_MyDunWeekRecordConts")]
    static string Onxxx_5523_LBL_WeekRecordConts(long dungeon) => TimeText(CSRankManager.Instance.GetPDunRank(dungeon)?.WeekBest);

    [Serves("5523_BOX_MyDunRankBox")]
    static ControlContent Onxxx_5523_BOX_RankBox(long dungeon)
    {
        // Order counts from 0 and the pictures from 1, so order 0 gives picture 01 and order 4
        // gives 05. From order 9 on it is always 10, and a player without an entry gets 00.
        var own = CSRankManager.Instance.GetPDunWeekRank(dungeon).FirstOrDefault(one => one.AID == Player.AID);
        return ControlContent.Picture($"Dungeon/solodungeon_Ranking_{Math.Min((own?.Order ?? -1) + 1, 10):00}");
    }

    /// <summary>
    /// The accounts are the keys of the rows. The dungeon goes with them because the time of a row
    /// can be found only with both.
    /// </summary>
    static RowKeys Rows_5523_LST_DunRankList(long dungeon) =>
        new([.. CSRankManager.Instance.GetPDunWeekRank(dungeon).Select(one => one.AID)], dungeon);

    static void Shown_5523_LST_DunRankList(PnxGridGroup list, long account, int row) =>
        RankRows.Colour(list, row, RankRows.ColourOf(account, CSColors.BrightYellowColor));

    [Serves("5523_LST_DunRankList$0")]
    static string Onxxx_TrialPlace(int row) => $"{row + 1}";

    /// <summary>
    /// Times are in milliseconds, so 83450 becomes 01:23.45. An account without an entry, or with
    /// time 0, gets a dash.
    /// </summary>
    [Serves("5523_LST_DunRankList$3")]
    static string Onxxx_TrialTime(long dungeon, long account) =>
        CSRankManager.Instance.GetPDunWeekRank(dungeon).FirstOrDefault(one => one.AID == account) is { Time: > 0 and var time }
            ? $@"{TimeSpan.FromMilliseconds(time):mm\:ss\.ff}" : "-";

    static string Onxxx_5523_LBL_PlayCount() => $"{Text(3900646)}: {{C 32FF00FF}} {RunsLeft}/{DungeonRules.RunsPerDay}";

    static string Onxxx_5523_LBL_CompensCount() => $"{Text(3900648)}: {CardsLeft}";

    static void ButtonClicked_5523_BTN_ChargeCompen() => DungeonCards.Request_Rechage_DunReturnCount(DUNGEON_TYPE.DUNGEON_TYPE_PRIVATE);

    /// <summary>Starts the trial. If the player's level is too high for a record, he is asked first, except during lessons.</summary>
    static void ButtonClicked_5523_BTN_Start()
    {
        if (ChosenTrial is not (> 0 and var dungeon))
            return;
        // The required level itself still counts: for a trial of level 30, a player of level 30
        // starts at once and one of level 31 is asked.
        if (TrialLesson.IsToTry || Pastimes.IsTime || Player.Level <= Cell("DG_CMD_REQLV", dungeon))
            StartTrial(dungeon);
        else
            MsgSystem.Ask("DSYS_DUNGEON_RECORD_WARNING", [dungeon], Player.Level, dungeon);
    }

    static string? Tip_5523_BTN_Start(PnxButton button) => RunsLeft > 0 ? DescriptionFromTable(button) : Text(NoMoreToday);

    static void ButtonClicked_5523_BTN_AutoBattle() => AutoBattleWindows.Instance.Open_5283_WIN_AutoBattle(AutoBattleWindows.OfTrials, ChosenTrial);

    /// <summary>
    /// Runs both straight from the start button and as the answer to the warning. IsTrialNew takes
    /// the result of the request instead of being set beforehand.
    /// </summary>
    [DialogAnswer("DSYS_DUNGEON_RECORD_WARNING")]
    static void StartTrial(long dungeon) =>
        DungeonHud.Instance.IsTrialNew = CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_START_PDUNGEON_PAR1, dungeon);

    /// <summary>
    /// Null and 0 both give a dash. Otherwise 83450 becomes "01 : 23 . 45", with wider gaps than in
    /// the ranking list.
    /// </summary>
    static string TimeText(long? time) => time is > 0 and var known ? $@"{TimeSpan.FromMilliseconds(known):mm\ \:\ ss\ \.\ ff}" : "-";
}
