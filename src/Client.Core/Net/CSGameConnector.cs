namespace Larkon.Client;

/// <summary>The connection to the game server, which sends the player's data and gets all requests.</summary>
public sealed partial class CSGameConnector : CSConnector2
{
    public static CSGameConnector Instance => Singleton<CSGameConnector>.Instance;

    /// <summary>Whether the player gets no message about a lost connection, because the client closed it itself.</summary>
    public bool DisableAlert { get; set; }

    protected override string Name => "CSGameConnector";

    public override void Disconnect()
    {
        DisableAlert = true;
        ServerChange.Instance.Abandon();
        base.Disconnect();
    }

    public override bool ProcessNetwork()
    {
        UnderWay.Instance.IsReading = true;
        var wasConnected = base.ProcessNetwork();
        UnderWay.Instance.IsReading = false;
        CSSecuritySocketPolicy.Instance.Check();
        ServerChange.Instance.Check();
        CSClientErrorReporter.Instance.Flush(this);
        return wasConnected;
    }

    /// <summary>Passes on a record. The first two pairs identify it. Without any fields there is nothing to store.</summary>
    protected override void OnCatagorieData(ReadOnlySpan<VarDataPair> dataList, long ownerID)
    {
        if (dataList.Length >= 3)
            PacketRouter.Instance.OnRecord(new CategoryRecord(dataList[0], dataList[1], dataList[2..], ownerID));
    }

    protected override void OnRequested(int commandID) => UnderWay.Instance.Note(commandID);

    protected override void OnHandled(Packet packet) => UnderWay.Instance.Hear(packet);

    protected override void OnDisconnected()
    {
        UnderWay.Instance.Forget();
        if (!DisableAlert && !ServerChange.Instance.TakeDisconnect())
            ConnectionMessages.Raise("SYS_Connect_CloseServer");
    }
}
