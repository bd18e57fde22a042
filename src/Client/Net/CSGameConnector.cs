namespace Larkon.Client;

/// <summary>The connection to the game server: the player's data comes in here, and every request goes out.</summary>
public sealed partial class CSGameConnector : CSConnector2
{
    public static CSGameConnector Instance => Singleton<CSGameConnector>.Instance;

    /// <summary>Whether a lost connection is no news, because the client ended it itself.</summary>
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

    /// <summary>The first two pairs name a record, so one without a field has nothing to say.</summary>
    protected override void OnCatagorieData(ReadOnlySpan<VarDataPair> dataList, long ownerID)
    {
        if (dataList.Length >= 3)
            PacketRouter.Instance.OnRecord(new CategoryRecord(dataList[0], dataList[1], dataList[2..], ownerID));
    }

    protected override void OnRequested(int commandID) => UnderWay.Instance.Note(commandID);

    protected override void OnDisconnected()
    {
        UnderWay.Instance.Forget();
        if (!DisableAlert && !ServerChange.Instance.TakeDisconnect())
            ConnectionMessages.Raise("SYS_Connect_CloseServer");
    }
}
