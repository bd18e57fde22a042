namespace Larkon.Client;

/// <summary>Whom the player talks to, and whom he does not want to hear.</summary>
public sealed partial class CSPlayer
{
    internal const long WhisperChannelID = 999;

    internal const long WorldChannelID = 1000;

    readonly List<long> chatBans = [];

    public ChatChannel CurChatChannel { get; private set; } = ChatChannel.DEFAULT;

    /// <summary>What the server calls that channel.</summary>
    public long CurChatChannelID { get; private set; } = WorldChannelID;

    /// <summary>The accounts that the player has blocked.</summary>
    public IReadOnlyList<long> ChatBans => chatBans;

    /// <summary>Turns to any channel that the server knows, whether the player has a place on it or not.</summary>
    public void SetCurChatChannel(ChatChannel channel, long id) => (CurChatChannel, CurChatChannelID) = (channel, id);

    /// <summary>Whether the player has blocked somebody. Game masters are always heard.</summary>
    public bool IsHavingChatBanID(long aid, long userType = 0) => userType != 1 && chatBans.Contains(aid);

    /// <summary>Hears no more of somebody, until the server tells its own list again.</summary>
    /// <returns>False when he was blocked already.</returns>
    public bool OnAddChatBanList(long aid)
    {
        if (chatBans.Contains(aid))
            return false;
        chatBans.Add(aid);
        return true;
    }

    /// <summary>Hears somebody again, until the server tells its own list again.</summary>
    /// <returns>Whether he was blocked.</returns>
    public bool DeleteChatBanList(long aid) => chatBans.Remove(aid);

    /// <summary>Hears everybody again, until the server tells its own list again.</summary>
    void ResetChatBanList() => chatBans.Clear();

    /// <summary>The blocked account with this name, or none.</summary>
    public long? GetAIDByHavingChatBanName(string name) =>
        chatBans.Find(aid => string.Equals(CSUsersInfo.Instance.GetPlayerName(aid), name, StringComparison.OrdinalIgnoreCase)) is > 0 and var found ? found : null;

    /// <summary>The whole list, four bytes for each account.</summary>
    [OnBinary(PacketCommandID.PCCOMMAND_GC_BAN_AIDLIST_BIN)]
    void OnReceivedChatBanList(Packet packet)
    {
        ResetChatBanList();
        var body = packet.Body;
        for (; body.Length >= sizeof(int); body = body[sizeof(int)..])
            OnAddChatBanList(BitConverter.ToInt32(body));
    }
}
