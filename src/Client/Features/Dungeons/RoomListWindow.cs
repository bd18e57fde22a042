/*
 * Shows the list of expedition rooms and leads the player into one, either directly or through the
 * password window. The rooms and the current page live in the shared RoomPages; the window keeps
 * only the selection and the check box. Opening the list or turning a page first calls GetItemList
 * with the wanted page, and each refresh then reads that page again through
 * Rows_5524_TXT_RoomList. Cells receive a room's id and look the room up anew, so they must cope
 * with one that has vanished. Joining closes the list, and ChooseAnother brings it back after a
 * failure.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.DungeonWindows;

namespace ZPGUIManager;

/// <summary>The rooms in which players meet for expeditions, ten on a page.</summary>
sealed class RoomListWindow : WindowCode<RoomListWindow>
{
    /// <summary>The colour of an icon while the pointer isn't on it.</summary>
    static readonly Color Dimmed = Color.White.WithAlpha(0.6f);

    static string Path => DungeonPath("5524_WIN_CombiWaitingRoom");

    static PageDataInven<DunChannelInfo> RoomPages => CSDungeonChannelMgr.Instance.DunChInven;

    static long RunsLeft => Player.Amount(_FIN_PC_DUN_PLAYLEFTCOUNT);

    /// <summary>Opens the room in which the player waits, or else the list of rooms.</summary>
    public static void OpenExpeditions()
    {
        if (!RoomWindow.Reopen())
            OpenCombiWaitingRoom();
    }

    /// <summary>Opens the list again if the player could not enter a room, unless another large window is open.</summary>
    [DialogAnswer("MSYS_DUNGEONROOM_FULL")]
    [DialogAnswer("MSYS_PASSWORD_WARNING")]
    [DialogAnswer("MSYS_CANNOTJOIN_EXPROOM")]
    [DialogAnswer("MSYS_NOTFOUND_ROOM")]
    static void ChooseAnother()
    {
        if (WayOut.LargeWindow is null)
            OpenCombiWaitingRoom();
    }

    public static void OpenCombiWaitingRoom()
    {
        // The result is ignored; the call puts the shared pages back to the first one before the
        // window reads them.
        RoomPages.GetItemList(RequestPageType.RPType_First);
        if (AddGUIObject(Path) is not { } window)
            return;
        // A player who already has a room window open can look at the list, but gets no buttons to
        // create or join another room.
        window.SetVisibleControl<PnxButton>("5524_BTN_Create", !IsOpened(RoomWindow.Path));
        window.SetVisibleControl<PnxButton>("5524_BTN_Join", !IsOpened(RoomWindow.Path));
    }

    /// <summary>
    /// Rooms that appear, change or vanish redraw the list without turning the page.
    /// </summary>
    [OnCommand(PacketCommandID.PCOMMANDID_HC_UPDATE_CHANNELLIST)]
    [OnText(PacketCommandID.PCOMMANDID_GC_CHANNEL_ITEM_DUN, Order = 1), OnText(PacketCommandID.PCOMMANDID_GC_DELETECHANNEL_ITEM_DUN, Order = 1)]
    static void OnRoomsChanged() => Refresh(Path);

    static void Rows_5524_TXT_RoomList(PnxTextureTable table)
    {
        var window = table.ParentWindow!;
        var onlyOpen = window.GetTglValue("5524_TGL_RoomCheckBox");
        // The filter works on the fetched page only. If 4 of 10 rooms are open to the player, the
        // page shows 4 rows; it isn't filled up from the next page, and the page count stays the
        // same.
        var shown = RoomPages.GetItemList(RequestPageType.RPType_Refresh).FindAll(room => !onlyOpen || DungeonDetails.CheckDunTroop(room.dungeonID));
        var (page, pages) = (RoomPages.CurPageNumber, RoomPages.MaxPageCount);
        // Must be read before Fill replaces the rows. It is then selected again without an event,
        // so a refresh doesn't look like a click by the player.
        var chosen = table.SelectedKey;
        table.Fill(shown.ConvertAll(room => room.channelID), 0);
        table.SelectByKeyValue(chosen, raiseEvent: false);
        window.SetEnableControl<PnxButton>("5524_BTN_ArrowLeft", page > 1);
        window.SetEnableControl<PnxButton>("5524_BTN_ArrowRight", page < pages);
        window.GetControl("5524_LBL_Mark")?.Text = $"{page} / {pages}";
        // Also appears when the check box hides every room of this page, even if other pages have
        // some.
        window.SetVisibleControl<PnxLabel>("5524_LBL_NoRoom", shown.Count == 0);
    }

    static bool CanClick_5524_BTN_Create() => RunsLeft > 0;

    /// <summary>
    /// Tests the room, not just the selection, so the button is disabled once the selected room is
    /// gone.
    /// </summary>
    static bool CanClick_5524_BTN_Join(PnxButton button) => RoomOf(button.ParentWindow!.GetSelectedKeyValueInTable("5524_TXT_RoomList")) != null;

    /// <summary>
    /// Cards can be refilled only while they are fewer than the runs left: 2 cards with 3 runs
    /// allow it, 3 with 3 don't.
    /// </summary>
    static bool CanClick_5524_BTN_RefillCount() =>
        Player.Amount(_FIN_PC_DUN_LEFTCOUNT) < RunsLeft && DungeonDetails.IsAnyOpen(DUNGEON_TYPE.DUNGEON_TYPE_NORMAL);

    static void ButtonClicked_5524_BTN_ArrowLeft() => TurnRoomPage(RequestPageType.RPType_Before);

    static void ButtonClicked_5524_BTN_ArrowRight() => TurnRoomPage(RequestPageType.RPType_After);

    static void TurnRoomPage(RequestPageType page)
    {
        // The page must be turned before the refresh, which only reads the current page again.
        RoomPages.GetItemList(page);
        Refresh(Path);
    }

    static void Changed_5524_TGL_RoomCheckBox() => Refresh(Path);

    /// <summary>
    /// Shows the last four digits of the id: 120045 becomes 0045. Two rooms can therefore show the
    /// same number, so use the id to find a room.
    /// </summary>
    static string Onxxx_5524_LBL_InRoomNumber(long room) => room < 1 ? "" : $"{room % 10000:0000}";

    public static string? Onxxx_5524_LBL_InDunName(long room) => Data.GetKoreanName("Dungeon", "DG_NAME", DungeonOf(room));

    public static ControlContent Onxxx_5524_LBL_InRoomName(long room) => ControlContent.Typed(RoomOf(room)?.channelName);

    static ControlContent Onxxx_5524_LBL_InRoomLeader(long room) =>
        ControlContent.Typed(CSUsersInfo.Instance.GetPlayerName(RoomOf(room)?.LeaderAID ?? 0));

    static ControlContent Onxxx_5524_PIC_InPassword(long room) =>
        ControlContent.Picture(RoomOf(room)?.IsLocked == true ? "CompulsoryImg/UI/PartPlay_Lock" : ControlContent.NoPicture);

    /// <summary>
    /// Sets the label's colour along with its text: green if the player has won the position that
    /// opens the dungeon, coral otherwise.
    /// </summary>
    static string? Onxxx_5524_LBL_InCompleteSce(PnxLabel label, long room)
    {
        var isOpen = DungeonDetails.CheckDunTroop(DungeonOf(room));
        label.Style.Normal.TextColor = isOpen ? CSColors.GreenColor : CSColors.CoralColor;
        return Text(isOpen ? 3900452 : 3900453);
    }

    static void Over_5524_PIC_InCompensationQ(PnxControl sign, long room)
    {
        // Brightens the icon until the pointer leaves it, even if the room is gone and no tooltip
        // opens.
        sign.Color = Color.White;
        RewardTooltip.Open_5341_TLT_DunCompensationInfo(sign, DungeonOf(room));
    }

    static void Out_5524_PIC_InCompensationQ(PnxControl sign) => sign.Color = Dimmed;

    static string Onxxx_5524_LBL_PlayCountConts() => $"{RunsLeft}/{DungeonRules.RunsPerDay}";

    /// <summary>
    /// Uses the same condition as CanClick_5524_BTN_Create, so a disabled button explains why.
    /// Change both together.
    /// </summary>
    static string? Tip_5524_BTN_Create(PnxButton button) => RunsLeft > 0 ? DescriptionFromTable(button) : Text(NoMoreToday);

    [Serves("5526_LBL_Compensation")]
    static string Onxxx_5524_LBL_Compensation() => $"{Text(3900648)}: {Player.Amount(_FIN_PC_DUN_LEFTCOUNT)}";

    static void ButtonClicked_5524_BTN_Create()
    {
        DeleteGUIObject(Path);
        CreateRoomWindow.OpenCombiCreateRoom();
    }

    /// <summary>Enters the selected room. If it has a password, a window asks for it.</summary>
    static void ButtonClicked_5524_BTN_Join(PnxButton button)
    {
        // Looks the room up again, because it can vanish between the last refresh and the click.
        if (RoomOf(button.ParentWindow!.GetSelectedKeyValueInTable("5524_TXT_RoomList")) is not { } room)
            return;
        // Checked before the list is closed, so that the player can pick another room after the
        // message. The list shows closed rooms too unless the check box is set.
        if (!DungeonDetails.CheckDunTroop(room.dungeonID))
        {
            MsgSystem.OnMsg("MSYS_MISSION_IMPERFECT");
            return;
        }
        DeleteGUIObject(Path);
        // The password window gets the room's id as its key and sends the join request itself. A
        // room without a password is joined at once, with 0 in the password's place.
        if (room.IsLocked)
            AddGUIObject(DungeonPath("5529_WIN_CombiPassword"), 0, room.channelID);
        else
            CSGameConnector.Instance.RequestJoinChannel(room.channelID, 0);
    }

    static ControlContent Onxxx_5529_LBL_SubjectConts(long room) => Onxxx_5524_LBL_InRoomName(room);

    static void ButtonClicked_5529_BTN_Join(PnxButton button, long room)
    {
        var window = button.ParentWindow!;
        // The number must be read before the window is deleted. A wrong password is reported by a
        // message whose answer opens the list again.
        CSGameConnector.Instance.RequestJoinChannel(room, window.GetNumber("5529_TXF_PasswordConts"));
        DeleteGUIObject(window);
    }

    [Serves("5529_BTN_End")]
    static void ButtonClicked_5529_BTN_Close(PnxButton button)
    {
        DeleteGUIObject(button.ParentWindow);
        // Joining closed the list, so giving up on the password has to open it again; it starts at
        // the first page.
        OpenCombiWaitingRoom();
    }

    /// <summary>
    /// Gives null for an id that isn't known, such as that of a deleted room.
    /// </summary>
    public static DunChannelInfo? RoomOf(long room) => CSDungeonChannelMgr.Instance.FindChannelInfo_Dun(room);

    /// <summary>
    /// Gives 0 for an unknown room, which RewardTooltip takes as no dungeon.
    /// </summary>
    public static long DungeonOf(long room) => RoomOf(room)?.dungeonID ?? 0;
}
