namespace Larkon.Client;

/// <summary>Shows what the game server has to say, mostly why it refuses something.</summary>
static class ServerMessages
{
    /// <summary>What a lord is told at the door would go with the title.</summary>
    static bool IsOnHisWayIn => CSPlayer.Instance is { AID: > 0, IsMapScene: false };

    /// <summary>What is wrong with the realm itself.</summary>
    const string AboutTheRealm = "SYS_Realm_";

    /// <summary>Who is led through the title has no time to read there.</summary>
    static bool IsHurrying => AutomaticLogin.Instance.IsUnderWay;

    [OnText(PacketCommandID.PCCOMMAND_GC_MSGSYSTEM_BIN)]
    static void Raise(Packet packet)
    {
        var (id, param) = (packet.AsciiText, packet.Param);
        if (CSVDataParser.Instance.Tables["MsgSystem"]?.GetStringData(id, "MSGS_TYPE") is null)
        {
            Log.Warning($"The server raises the message '{id}', which does not exist.");
            return;
        }
        long[] numbers = (param.par1, param.par2, param.par3) is (0, 0, 0) ? [] : [param.par1, param.par2, param.par3];
        if ((IsOnHisWayIn && MsgSystem.IsDialog(id)) || (IsHurrying && id.StartsWith(AboutTheRealm, StringComparison.Ordinal)))
            MsgSystem.Instance.AddMsgFromServer(id, param.par4, numbers);
        else
            MsgSystem.OnMsgSetCmd(id, param.par4, numbers);
    }
}
