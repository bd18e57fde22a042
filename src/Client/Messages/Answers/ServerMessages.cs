namespace Larkon.Client;

/// <summary>Shows the game server's messages, most of which say why it refuses something.</summary>
static class ServerMessages
{
    /// <summary>Whether the player is entering the game. A dialog would disappear with the title, and has to wait for the map.</summary>
    static bool IsEnteringGame => CSPlayer.Instance is { AID: > 0, IsMapScene: false };

    /// <summary>The beginning of the ids of messages that end the session. They don't wait, because no map follows.</summary>
    const string EndPrefix = "SYS_LogOut_";

    /// <summary>The beginning of the ids of messages about problems of the server itself.</summary>
    const string ServerProblemPrefix = "SYS_Realm_";

    /// <summary>Whether an automatic login is running. It passes the title too quickly for reading a message there.</summary>
    static bool IsAutomaticLogin => AutomaticLogin.Instance.IsUnderWay;

    [OnText(PacketCommandID.PCCOMMAND_GC_MSGSYSTEM_BIN)]
    static void Raise(Packet packet)
    {
        var (id, param) = (packet.AsciiText, packet.Param);
        if (CSVDataParser.Instance.Tables["MsgSystem"]?.GetStringData(id, "MSGS_TYPE") is null)
        {
            Log.Warning($"The server raises the message '{id}', which does not exist.");
            return;
        }
        if (id == "USERLOG_GaRoulette_GetLog")
        {
            KeepForWheels(param);
            return;
        }
        long[] numbers = (param.par1, param.par2, param.par3) is (0, 0, 0) ? [] : [param.par1, param.par2, param.par3];
        if ((IsEnteringGame && MsgSystem.IsDialog(id) && !id.StartsWith(EndPrefix, StringComparison.Ordinal))
            || (IsAutomaticLogin && id.StartsWith(ServerProblemPrefix, StringComparison.Ordinal)))
            MsgSystem.Instance.AddMsgFromServer(id, param.par4, numbers);
        else
            MsgSystem.OnMsgSetCmd(id, param.par4, numbers);
    }

    /// <summary>Stores what the wheels of the guild's house have brought. Their window raises the message when they stand still.</summary>
    static void KeepForWheels(VariableStringPacket_Parameter param)
    {
        GlobalVar.Instance.UpdateMyVarOne(SystemVarInProgram.TEMPORARY_LOCAL_VAR1, param.par1);
        GlobalVar.Instance.UpdateMyVarOne(SystemVarInProgram.TEMPORARY_LOCAL_VAR2, param.par2);
        GlobalVar.Instance.UpdateMyVarOne(SystemVarInProgram.TEMPORARY_LOCAL_VAR3, param.par3);
    }
}
