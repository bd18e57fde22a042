using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace ZPGUIManager;

/// <summary>The room in which the player waits for others: its members, their formations, and the buttons for its leader.</summary>
sealed class RoomWindow : WindowCode<RoomWindow>
{
    /// <summary>The room in which the player was when the leader expelled him; 0 if the server had already taken him out.</summary>
    long roomOfBanishment;

    public static string Path => DungeonWindows.DungeonPath("5526_WIN_CombiJoinRoom");

    static long ChosenMember => FindGUIWindow(Path)?.GetSelectedKeyValueInTable("5526_TXT_UserList") ?? 0;

    public static void OpenCombiJoinRoom(long channelID)
    {
        if ((FindOpen(Path) is null ? ShowAnswer(Path, 0, channelID) : AddGUIObject(Path, 0, channelID)) is { } window)
            ShowMember(window, Player.AID);
    }

    /// <summary>Opens the window again if the player is still in a room. Battles and visits close it.</summary>
    /// <returns>Whether the window was opened.</returns>
    [On<BackOnMap>]
    public static bool Reopen()
    {
        var room = Player.CurDunChannelID;
        if (RoomListWindow.RoomOf(room) is null || IsOpened(Path) || AddGUIObject(Path, 0, room) is not { } window)
            return false;
        ShowMember(window, Player.AID);
        return true;
    }

    public static void UpdateCombiJoinRoom(long channelID)
    {
        if (FindGUIWindow(Path) is not { } window || window.VarKeyValue != channelID)
            return;
        var shown = ChosenMember;
        UpdateContents(window, 0, channelID);
        ShowMember(window, RoomListWindow.RoomOf(channelID)?.UserList.Contains(shown) == true ? shown : Player.AID);
    }

    static IReadOnlyList<long> Rows_5526_TXT_UserList(long room) => RoomListWindow.RoomOf(room)?.UserList ?? [];

    /// <summary>Tells whether another player is from the same country. The text also offers to click him, unless only his country is known.</summary>
    static string? Onxxx_5332_LBL_Tip(long account)
    {
        var isKnown = PlayerValues.LevelOf(account) >= 1;
        return Text(Player.IsSameCountryUser(account) ? isKnown ? 3900440 : 3900874 : isKnown ? 3900441 : 3900875);
    }

    /// <summary>Shows a member, and requests his formation if it isn't known.</summary>
    static void Clicked_5526_TXT_UserList(PnxTextureTable table, long member)
    {
        ShowMember(table.ParentWindow!, member);
        if (member != Player.AID && !Player.GetPlayerInfo(member).GetDefaultFormationCMDInfo(out _, out _, out _))
            CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_OTHERUSER_FORMATIONINFO_PAR1, member);
    }

    [OnCommand(PCCOMMAND_GC_SENDCOMPLETE_OTHERUSER_FORMATIONINFO_PAR1)]
    static void Update5526_GRP_RoomInfo(long member)
    {
        if (member == ChosenMember && FindGUIWindow(Path) is { } window)
            ShowMember(window, member);
    }

    static void ShowMember(PnxWindow window, long member)
    {
        window.GetControlByType<PnxTextureTable>("5526_TXT_UserList")?.SelectByKeyValue(member, raiseEvent: false);
        UpdateContentsGroup(window, "5526_GRP_RoomInfo", _FIN_GMEM_AID, member);
        var isLeader = RoomListWindow.RoomOf(window.VarKeyValue)?.LeaderAID == Player.AID;
        window.SetHidableControl<PnxButton>("5526_BTN_Start", isLeader);
        window.SetHidableControl<PnxButton>("5526_BTN_MultiStart", isLeader);
        window.SetHidableControl<PnxLabel>("5526_LBL_Waits", !isLeader);
        window.SetHidableControl<PnxButton>("5526_BTN_Banishment", isLeader && member != Player.AID);
        window.SetHidableControl<PnxButton>("5526_BTN_Whisper", member != Player.AID && !GlobalConfig.Instance.IsTessel);
    }

    static void Rows_5526_TXT_CMD(PnxTextureTable table, long member) =>
        TroopWindows.FillCommanders(table, Player.GetPlayerInfo(member).GetFormationCMDs(FormationType.OFFENSE));

    static void Rows_5526_TXT_CMD_Support(PnxTextureTable table, long member) =>
        TroopWindows.FillCommanders(table, Player.GetPlayerInfo(member).GetFormationCMD_Support(FormationType.OFFENSE));

    static ControlContent Onxxx_5526_LBL_Title(long room) => RoomListWindow.Onxxx_5524_LBL_InRoomName(room);

    /// <summary>The name of the member who is shown. Before that, the whole window is filled for the room.</summary>
    static ControlContent Onxxx_5526_LBL_Name(long keyVar, long key) => keyVar == _FIN_GMEM_AID ? PlayerValues.Onxxx_PlayerAID_LBL_Name(key) : "";

    static string Onxxx_5526_LBL_RoomNumber(long room) => room < 1 ? "" : $"{room % 10000:00000}";

    static string Onxxx_5526_LBL_InUserState(PnxControl label, long member) =>
        RoomListWindow.RoomOf(label.ParentWindow!.VarKeyValue)?.LeaderAID == member ? $"({Text(3900435)})" : "";

    static string Onxxx_5526_LBL_CompenDesc(long room) => $"{Text(3900655)}: {RoomListWindow.Onxxx_5524_LBL_InDunName(room)}";

    static void Over_5526_BOX_CompensationQ(PnxControl sign, long room) =>
        RewardTooltip.Open_5341_TLT_DunCompensationInfo(sign, RoomListWindow.DungeonOf(room));

    [Serves("5526_BTN_End")]
    static void ButtonClicked_5526_BTN_Out(PnxButton button)
    {
        CSGameConnector.Instance.RequestLeaveChannel(button.ParentWindow!.VarKeyValue);
        DeleteGUIObject(Path);
        RoomListWindow.OpenCombiWaitingRoom();
    }

    static void ButtonClicked_5526_BTN_Whisper()
    {
        if (ChosenMember > 0 && ChosenMember != Player.AID && CSUsersInfo.Instance.GetPlayerName(ChosenMember) is { Length: > 0 } name)
            ChatInput.Set_ChatChannel_Wishper(name);
    }

    static void ButtonClicked_5526_BTN_Banishment() =>
        MsgSystem.Ask(ChosenMember == Player.AID ? "MSYS_BANISHMENT_SELF" : "MSYS_BANISHMENT_HOST", [ChosenMember], ChosenMember);

    [DialogAnswer("MSYS_BANISHMENT_HOST")]
    static void Banish(long member) => CSGameConnector.Instance.Request(PCOMMANDID_CG_EXPELL_OTHER_DUN_PAR1, member);

    [OnRaised("MSYS_BANISHMENT_GUEST")]
    void Banished() => roomOfBanishment = Player.CurDunChannelID;

    /// <summary>
    /// Called when the player closes the message that the leader has expelled him. Some servers wait until the client leaves the room, others have already
    /// taken the player out. He may be in another room by now.
    /// </summary>
    [DialogAnswer("MSYS_BANISHMENT_GUEST")]
    void LeaveBanished()
    {
        var room = Player.CurDunChannelID;
        if (room > 0 && room != roomOfBanishment)
            return;
        if (room > 0)
            CSGameConnector.Instance.RequestLeaveChannel(room);
        if (DeleteGUIObject(Path))
            RoomListWindow.OpenCombiWaitingRoom();
    }

    static void ButtonClicked_5526_BTN_Start() => CSGameConnector.Instance.Request(PCCOMMAND_CG_STARTDUNGEON);

    static void ButtonClicked_5526_BTN_MultiStart(PnxButton button)
    {
        if (!Player.IsHavingVIPbuf)
        {
            MsgSystem.OnMsg("NSYS_RAID_CON_BATTLE_ERROR");
            return;
        }
        MsgSystem.Ask(
            "SYS_Auto_Dun", [RoomListWindow.DungeonOf(button.ParentWindow!.VarKeyValue)],
            Math.Min(Player.Amount(_FIN_PC_DUN_LEFTCOUNT), Player.Amount(_FIN_PC_DUN_PLAYLEFTCOUNT)));
    }

    [DialogAnswer("SYS_Auto_Dun")]
    static void Start_AutoMultiDungeon(long dungeon)
    {
        ButtonClicked_5526_BTN_Start();
        RepeatedExpedition.Begin(dungeon);
    }

    /// <summary>Returns to the dungeon from which the player was disconnected, or leaves it for good.</summary>
    [DialogAnswer("DSYS_DUNGEON_REENTRY")]
    static void RejoinDungeon(DialogAnswer answer) =>
        CSGameConnector.Instance.Request(answer.IsYes ? PCCOMMAND_CG_REQ_REJOIN_DUN_PAR0 : PCCOMMAND_CG_EXITDUNGEON);

    /// <summary>Closes the question whether the player wants to return to the dungeon, because it has ended without him.</summary>
    [OnRaised("NSYS_DUNGEON_WON_WITHOUT"), OnRaised("NSYS_DUNGEON_LOST_WITHOUT")]
    static void StopAskingBack() => MsgSystem.Instance.DeleteMsgUI("DSYS_DUNGEON_REENTRY");
}
