/*
 * Shows the relic sets, the pieces held of the selected set and its rewards, and lets the player
 * exchange a complete set. ShowSet selects a set in the list, hands it as key to the group
 * 5421_GRP_HalidomInfo and sets the button; SetOf reads the set back from that group. An exchange
 * goes from the button through a question to StartMixHalidom, which runs the reel, and two delayed
 * calls then stop it and send the request. The item received is shown in the stopped reel. The
 * result of a search leads through another question to the map.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace ZPGUIManager;

/// <summary>The player's relics: sets of six pieces, and the rewards for a complete set. The right side has the selected set as its key.</summary>
sealed class RelicWindow : WindowCode<RelicWindow>
{
    const double SecondsOfReel = 3.4;

    public static string Path => GUIPath("GUI/CollectUI/5421_WIN_Halidom");

    [OnBuildingMenu("CASTLE_HALIDOM")]
    public static void Open5421_WIN_Halidom()
    {
        if (ToggleGUIObject(Path) is not { } window)
            return;
        // True sorts before false and equal sets keep their order, so this is the first complete
        // set of the table, or its first set if none is complete: of 100, 200 and 300 with only
        // 200 complete, it is 200. The table must have a row, or First throws.
        ShowSet(window, Data.Tables.Rows("HalidomSet").Select(set => set.ID).OrderByDescending(IsWhole).First());
        Player.CheckSpecialQuestComplete(Deed.SeeRelics);
    }

    [OnRecordChanged(_FIN_HALIDOM_ID)]
    static void Update5421_WIN_Halidom()
    {
        if (FindGUIWindow(Path) is not { IsClosing: false } window)
            return;
        // The selected set is read back from the group, so that a changed count doesn't move the
        // player to another set.
        var set = window.GetControlByType<PnxGroup>("5421_GRP_HalidomInfo")?.VarKeyValue ?? 0;
        UpdateContentsGroup(window, "5421_GRP_HalidomList");
        ShowSet(window, set);
    }

    static void Rows_5421_TXT_HalidomList(PnxTextureTable table) =>
        table.Fill([.. Data.Tables.Rows("HalidomSet").Select(set => set.ID)], _FIN_HALIDOM_ID);

    /// <summary>Removes the reward of the previous set.</summary>
    [Serves("5421_LST_HalidomList")]
    static void Clicked_5421_TXT_HalidomList(PnxSlotList list, long set)
    {
        ReelOf(list.ParentWindow)?.StopSwapEffect();
        ShowSet(list.ParentWindow!, set);
    }

    /// <summary>
    /// Makes a set the selected one. No event is raised, because Clicked_5421_TXT_HalidomList would
    /// stop the reel and call this method again.
    /// </summary>
    static void ShowSet(PnxWindow window, long set)
    {
        window.GetControlByType<PnxTextureTable>("5421_TXT_HalidomList")?.SelectByKeyValue(set, raiseEvent: false);
        UpdateContentsGroup(window, "5421_GRP_HalidomInfo", _FIN_HALIDOM_ID, set);
        window.SetEnableControl<PnxButton>("5421_BTN_Gain", IsWhole(set));
    }

    [Serves("5421_LBL_HalidomSetName")]
    static string? Onxxx_5421_LBL_InSetName(long set) => Data.GetKoreanName("HalidomSet", "HALISET_NAME", set);

    static string Onxxx_5421_LBL_InSetCount(PnxLabel label, long set)
    {
        label.Style.Normal.TextColor = IsWhole(set) ? CSColors.GreenColor : CSColors.SandyBrownColor;
        return $"{Player.MyNation?.GetHalidomSetCount(set) ?? 0}/{RelicRules.PiecesOfSet}";
    }

    /// <summary>All sets of relics, as a plain list.</summary>
    static RowKeys Rows_5421_LST_HalidomList() => new([.. Data.Tables.Rows("HalidomSet").Select(set => set.ID)], _FIN_HALIDOM_ID);

    static string Onxxx_5421_LST_HalidomList0(long set) =>
        $"{Onxxx_5421_LBL_InSetName(set)} ({Player.MyNation?.GetHalidomSetCount(set) ?? 0}/{RelicRules.PiecesOfSet})";

    /// <summary>
    /// The IDs of the pieces follow that of their set: a set 100 has the pieces 101 to 106.
    /// </summary>
    [Serves("5380_TXT_HalidomSet")]
    static void Rows_5421_TXT_HalidomSet(PnxTextureTable table, long set) =>
        table.Fill([.. Enumerable.Range(1, RelicRules.PiecesOfSet).Select(number => set + number)], _FIN_HALIDOM_ID);

    /// <summary>The picture of a piece; a shadow if it is missing.</summary>
    static ControlContent Onxxx_5421_BOX_Halidom(long piece) =>
        Data.GetStringData("Halidom", "HALIDOM_ICON", piece) is { Length: > 0 } icon
            ? ControlContent.Picture(icon + (Held(piece) > 0 ? "" : "_Disable")) : ControlContent.Nothing;

    static void Rows_5421_TXT_Reward(PnxTextureTable table, long set) =>
        table.Fill([.. RelicRules.Rewards(Data.Tables, set).Select(reward => reward.Item)], _FIN_ITEM_ID);

    static ControlContent Onxxx_5421_BOX_InReward(long item) => ItemValues.Onxxx_ItemID_BOX_ItemIconImg(item);

    static ControlContent Onxxx_5421_BOX_InRewardGrade(long item) => ItemValues.Onxxx_ItemID_BOX_ItemGradeImg(item);

    static string Onxxx_5421_LBL_InReward(PnxLabel label, long item) => ItemValues.Onxxx_ItemID_LBL_ItemName(label, item);

    /// <summary>
    /// The label's own key is the item, so the set whose chances apply is taken from the window.
    /// </summary>
    static string Onxxx_5421_LBL_InChance(PnxLabel label, long item) =>
        $"{RelicRules.Rewards(Data.Tables, SetOf(label)).FirstOrDefault(reward => reward.Item == item).Chance}%";

    static void ButtonClicked_5421_BTN_Gain(PnxButton button)
    {
        if (SetOf(button) is var set && IsWhole(set))
            MsgSystem.Ask("NSYS_HALIDOM_MIX", [set], Data.GetKoreanName("HalidomSet", "HALISET_NAME", set) ?? "");
    }

    /// <summary>Shows the possible rewards, which run past for some seconds. Then the request is sent, even if the window is closed meanwhile.</summary>
    [DialogAnswer("NSYS_HALIDOM_MIX")]
    static void StartMixHalidom(long set)
    {
        Sounds.PlayOnce("Effect/UI2/g_combine");
        var window = FindGUIWindow(Path);
        window?.SetEnableControl<PnxButton>("5421_BTN_Gain", false);
        ReelOf(window)?.StartSwapEffect(RelicRules.Rewards(Data.Tables, set).Select(reward => Data.GetStringData("Item", "ITEM_ICON", reward.Item)));
        // The set goes along with the delayed request, so selecting another set or closing the
        // window meanwhile doesn't change what is exchanged. The reel must stop, too, because
        // UpdateReturnHalidomBox ignores an item while it runs.
        KXTimer.ReserveFunctions(SecondsOfReel, "StopSwapBoxEffect");
        KXTimer.ReserveFunctions(SecondsOfReel, "RequestMixHalidom", ("HALIDOMID", set));
    }

    /// <summary>
    /// The window is looked up again, because it may have been closed during the delay.
    /// </summary>
    [DelayedCall("StopSwapBoxEffect")]
    static void StopSwapBoxEffect() => ReelOf(FindGUIWindow(Path))?.StopSwapEffect();

    [DelayedCall("RequestMixHalidom")]
    static void RequestMixHalidom(long halidomID)
    {
        UnderWay.Instance.Do(new Wish("5421_BTN_Gain", halidomID), () => CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_HALIITEM_MIX_PAR1, halidomID));
        // StartMixHalidom disabled the button; this sets it again by whether the selected set is
        // complete.
        Update5421_WIN_Halidom();
    }

    /// <summary>Called when the player has received an item. If it is the reward for the set, it is shown where the pictures ran past.</summary>
    [OnRaised("USERLOG_GAIN_ITEM")]
    [OnRaised("USERLOG_GAIN_ITEM_Count")]
    static void UpdateReturnHalidomBox(long item)
    {
        // Any item can arrive here, so it is shown only if the window is open, the reel has
        // stopped and the item is among the rewards of the selected set.
        if (FindGUIWindow(Path) is not { IsClosing: false } window || ReelOf(window) is not { IsRunning: false } reel
            || !RelicRules.Rewards(Data.Tables, SetOf(reel.Front)).Any(reward => reward.Item == item))
            return;
        reel.Front.Image = ImgFactory.GetImageFromCSV("Item", "ITEM_ICON", item);
        Sounds.PlayOnce("Effect/UI2/g_combine_success");
    }

    /// <summary>Starts the search for a relic. No button does it yet.</summary>
    public static void RequestSearchHalidom(long relic) => CSGameConnector.Instance.Request(PCCOMMAND_CG_SEARCH_HALIITEM_PAR1, relic);

    /// <summary>The result of a search: the province where a relic was seen, or 0.</summary>
    [OnCommand(PCCOMMAND_GC_ACK_SEARCH_HALIITEM_PAR3)]
    static void RelicSearched(long province, long floor)
    {
        // A province below 1 means that nothing was found. Otherwise the province and the floor go
        // with the question and come back to GoToRelic with the answer.
        if (province < 1)
            MsgSystem.OnMsg("NSYS_HALIDOM_SEARCH_FAIL");
        else
            MsgSystem.Ask("NSYS_HALIDOM_SEARCH_SUCCESS", [province, floor]);
        Update5421_WIN_Halidom();
    }

    [DialogAnswer("NSYS_HALIDOM_SEARCH_SUCCESS")]
    static void GoToRelic(long province, long floor)
    {
        DeleteGUIObject(Path);
        if (Player.CurBGMapState != BGMapState.BGMapS_City && CSBackGroundViewController.Instance.ChangeState(BGMapState.BGMapS_City))
            CSBackGroundViewController.Instance.RequestLocalInfo(province, (long)WorldAssetType.WorldAssetType_City, floor);
    }

    static long SetOf(PnxControl control) => control.ParentWindow?.GetControlByType<PnxGroup>("5421_GRP_HalidomInfo")?.VarKeyValue ?? 0;

    static SwapItemEffect? ReelOf(PnxWindow? window) => window?.Owner.FirstBelow<SwapItemEffect>();

    /// <summary>
    /// The count is 0 if the nation is not known or has no record of the piece.
    /// </summary>
    public static long Held(long piece) => Player.MyNation?.Halidoms[piece]?.GetCount(_FIN_HALIDOM_COUNT) ?? 0;

    /// <summary>
    /// A missing nation gives null, which counts as not complete.
    /// </summary>
    static bool IsWhole(long set) => Player.MyNation?.IsAllCollectHalidomPieces(set) == true;
}
