namespace Larkon.Client;

/// <summary>Handles the game server's commands about itself, and a few delayed calls that only send a request.</summary>
static class SystemCommands
{
    /// <summary>Joins the chat. The game server knows the address of the chat server, and the client uses the chat through it.</summary>
    [OnCommand(PacketCommandID.PCOMMANDID_GC_CHATTING_SERVER_INFO_PAR2)]
    static void ChatOpened(long address, long port)
    {
        CSGameConnector.Instance.RequestLoginToChattingServer();
        PacketRouter.Instance.OnStep(ConnectionStep.ChatJoined);
    }

    /// <summary>Uses the rules of the server, which have their own tables. During a change of the server, the present tables are kept.</summary>
    [OnCommand(PacketCommandID.PCCOMMANDID_GC_SERVERINFO_PAR2)]
    static void ServerInfo(ServerMode mode, long unused)
    {
        GlobalConfig.Instance.ServerMode = mode;
        if (!GlobalConfig.Instance.ReqChangeServerState)
            CSVDataParser.Instance.ResetCSVData();
    }

    [OnSerialized(PacketCommandID.PCCOMMAND_GC_REQ_DEBUGPACKET_PAR3)]
    static void DebugText(Packet packet)
    {
        var body = new CInputBuffer(packet.Body);
        body.ReadVarint64();
        body.ReadVarint64();
        Log.Info($"The server says: {body.ReadAsciiString()}");
    }

    [DelayedCall("ClientLoadingComplete")]
    static void ClientLoadingComplete() => CSGameConnector.Instance.Request(PacketCommandID.PCOMMANDID_CG_CLIENT_LOADING_COMPLETE);

    [DelayedCall("SYSLogOutDouble")]
    static void LogOut() => CSGameConnector.Instance.Disconnect();
}
