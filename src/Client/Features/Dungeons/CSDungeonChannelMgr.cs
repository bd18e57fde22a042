using ZPGUIManager;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client;

/// <summary>A room in which players meet for an expedition. It is also a channel of the chat.</summary>
/// <param name="IsLocked">Whether the room has a password. Only the server knows it.</param>
public sealed record DunChannelInfo(long channelID, long dungeonID, string channelName, bool IsLocked)
{
    public long LeaderAID { get; set; }

    public List<long> UserList { get; } = [];
}

/// <summary>The rooms that the server has announced, and the one in which the player is.</summary>
public sealed class CSDungeonChannelMgr : IAccountState
{
    readonly SortedDictionary<long, DunChannelInfo> rooms = [];

    public static CSDungeonChannelMgr Instance => Singleton<CSDungeonChannelMgr>.Instance;

    /// <summary>The rooms by their ids, ten on a page.</summary>
    public PageDataInven<DunChannelInfo> DunChInven { get; } = new(onePageItemCount: 10);

    /// <summary>The id of the player's room; 0 for none. Without a room, the player talks to everybody again.</summary>
    public long CurDunChannelID
    {
        get => CSPlayer.Instance.CurDunChannelID;
        set
        {
            if (value < 1 && CSPlayer.Instance.CurChatChannel == ChatChannel.DUNGEON)
                ChatInput.Set_ChatChannel_WORLD();
            CSPlayer.Instance.CurDunChannelID = value;
        }
    }

    public DunChannelInfo? FindChannelInfo_Dun(long channelID) => rooms.GetValueOrDefault(channelID);

    [OnMapBegun(1)]
    static void AskForRooms() => CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_DUNINSLIST);

    [OnText(PCOMMANDID_GC_CHANNEL_ITEM_DUN)]
    void OnRoom(Packet packet)
    {
        var (id, leader, password, dungeon) = (packet.Param.par1, packet.Param.par2, packet.Param.par3, packet.Param.par4);
        var members = FindChannelInfo_Dun(id)?.UserList ?? [];
        rooms[id] = new DunChannelInfo(id, dungeon, packet.UnicodeText, password >= DungeonRules.LeastPassword) { LeaderAID = leader };
        rooms[id].UserList.AddRange(members);
        DunChInven.SetData(rooms.Values);
        RoomWindow.UpdateCombiJoinRoom(id);
    }

    [OnText(PCOMMANDID_GC_DELETECHANNEL_ITEM_DUN)]
    void OnRoomGone(Packet packet)
    {
        rooms.Remove(packet.Param.par1);
        DunChInven.SetData(rooms.Values);
    }

    [OnRecord(ENUMLIST._FIN_INSROOM_START)]
    void OnMembers(CategoryRecord record)
    {
        if (FindChannelInfo_Dun(record.Category.Value) is not { } room)
            return;
        room.UserList.Clear();
        foreach (var member in record.Fields)
            room.UserList.Add(member.Value);
        RoomWindow.UpdateCombiJoinRoom(room.channelID);
    }

    [OnCommand(PCOMMANDID_GC_ENTERED_DUN_PAR1)]
    void OnEntered(long room)
    {
        RoomWindow.OpenCombiJoinRoom(room);
        CurDunChannelID = room;
    }

    [OnCommand(PCCOMMAND_GC_NEWUSER_ENTERED_INSDUN_PAR2)]
    void OnJoined(long account, long room)
    {
        if (FindChannelInfo_Dun(room) is { } info && !info.UserList.Contains(account))
            info.UserList.Add(account);
        RoomWindow.UpdateCombiJoinRoom(room);
    }

    [OnCommand(PCCOMMAND_GC_USER_OUT_INSDUN_PAR2)]
    void OnLeft(long account, long room)
    {
        FindChannelInfo_Dun(room)?.UserList.Remove(account);
        if (account == CSPlayer.Instance.AID)
            CurDunChannelID = 0;
        RoomWindow.UpdateCombiJoinRoom(room);
    }

    /// <summary>
    /// Called when the player has left a dungeon or a battle. If his room still exists, he stays in it, but not after its expedition: some servers keep that room.
    /// </summary>
    public void LeaveChannel()
    {
        if (!rooms.ContainsKey(CurDunChannelID) || DungeonManager.Instance.GetDefaultDungeonType() == DUNGEON_TYPE.DUNGEON_TYPE_NORMAL)
            CurDunChannelID = 0;
    }

    [OnCommand(PCCOMMAND_GC_CHANGE_LEADER_PAR2)]
    void OnNewLeader(long account, long room)
    {
        FindChannelInfo_Dun(room)?.LeaderAID = account;
        RoomWindow.UpdateCombiJoinRoom(room);
    }
}
