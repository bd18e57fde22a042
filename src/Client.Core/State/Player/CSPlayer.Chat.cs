namespace Larkon.Client;

/// <summary>The current chat channel, and the players that are blocked in the chat.</summary>
public sealed partial class CSPlayer
{
    public const long WhisperChannelID = 999;

    public const long WorldChannelID = 1000;

    readonly List<long> chatBans = [];

    public ChatChannel CurChatChannel { get; private set; } = ChatChannel.DEFAULT;

    /// <summary>The server's id for the current channel.</summary>
    public long CurChatChannelID { get; private set; } = WorldChannelID;

    /// <summary>The account ids that the player has blocked.</summary>
    public IReadOnlyList<long> ChatBans => chatBans;

    /// <summary>Changes the current channel. It need not be one of the player's own.</summary>
    public void SetCurChatChannel(ChatChannel channel, long id) => (CurChatChannel, CurChatChannelID) = (channel, id);

    /// <summary>Whether the messages of an account are hidden. Those of game masters (user type 1) never are.</summary>
    public bool IsHavingChatBanID(long aid, long userType = 0) => userType != 1 && chatBans.Contains(aid);

    /// <summary>Blocks an account. The next list from the server replaces this one.</summary>
    /// <returns>False if it was blocked already.</returns>
    public bool OnAddChatBanList(long aid)
    {
        if (chatBans.Contains(aid))
            return false;
        chatBans.Add(aid);
        return true;
    }

    /// <summary>Unblocks an account. The next list from the server replaces this one.</summary>
    /// <returns>Whether it was blocked.</returns>
    public bool DeleteChatBanList(long aid) => chatBans.Remove(aid);

    void ResetChatBanList() => chatBans.Clear();

    /// <summary>The id of the blocked account with this name; null if there is none.</summary>
    public long? GetAIDByHavingChatBanName(string name) =>
        chatBans.Find(aid => string.Equals(CSUsersInfo.Instance.GetPlayerName(aid), name, StringComparison.OrdinalIgnoreCase)) is > 0 and var found ? found : null;

    /// <summary>Receives the complete list, with four bytes for each account.</summary>
    [OnBinary(PacketCommandID.PCCOMMAND_GC_BAN_AIDLIST_BIN)]
    void OnReceivedChatBanList(Packet packet)
    {
        ResetChatBanList();
        var body = packet.Body;
        for (; body.Length >= sizeof(int); body = body[sizeof(int)..])
            OnAddChatBanList(BitConverter.ToInt32(body));
    }
}
