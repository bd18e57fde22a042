/*
 * Routes the answers received during a login to the connectors, the account data and the step
 * handling in PacketRouter. Accepting a login closes the login connection; the server list then
 * leads either to a chosen server at once or to the player's choice, and the character list leads
 * to the choice of a character. Refusals go through Refused, which closes the connection and
 * raises one message, except for a double login, which leaves it open. The handlers keep no state
 * of their own: the server wanted in advance is read from CSSecuritySocketPolicy each time.
 */
namespace Larkon.Client;

/// <summary>Handles the login server's answers, and those of the game server until the player has entered.</summary>
static class LoginAnswers
{
    [OnBinary(PacketCommandID.PCOMMANDID_LC_REQUEST_LOGIN_OK)]
    static void Accepted(Packet packet)
    {
        CSPlayer.Instance.m_MobileBindID = packet.AsciiText;
        // Disconnect raises LoginOver while the login still runs, so that step comes before
        // LoggedIn. It also turns off the alert for a lost connection.
        CSLoginConnector.Instance.Disconnect();
        PacketRouter.Instance.OnStep(ConnectionStep.LoggedIn);
        // With 0 no server was chosen in advance, so the player chooses now. From 1 upwards the
        // step waits for ServersArrived, which knows whether that server is listed.
        if (CSSecuritySocketPolicy.Instance.QuickLoginServerID == 0)
            PacketRouter.Instance.OnStep(ConnectionStep.ChooseServer);
    }

    [OnCommand(PacketCommandID.PCOMMANDID_LC_REQUEST_LOGIN_DENY)]
    static void WrongIdOrPassword() => Refused("SYS_LogIn_Discord");

    [OnCommand(PacketCommandID.PCCOMMAND_LC_ONLY_FROM_HERE_PAR0)]
    static void OnlyFromItsOwnMachine() => Refused("SYS_LogIn_OnlyThere");

    [OnCommand(PacketCommandID.PCOMMANDID_LC_SERVER_SELECT_DELAY)]
    static void NoServerChosenInTime() => Refused("SYS_LogOut_Disconnect");

    [OnCommand(PacketCommandID.PCOMMANDID_LC_BLOCKING_LOGIN)]
    static void Blocked() => Refused("SYS_ConnectFail_BlockID");

    /// <summary>
    /// The number sent with the command becomes the argument of the message.
    /// </summary>
    [OnCommand(PacketCommandID.PCCOMMAND_LC_DENY_FATIGUE_PAR1)]
    static void PlayedTooLong(long time) => Refused("SYS_LogIn_TimeLimit", time);

    [OnCommand(PacketCommandID.PCOMMANDID_LC_LOGIN_DBERROR)]
    static void ServerFault() => Refused("SYS_ConnectFail_SystemError");

    [OnCommand(PacketCommandID.PCOMMANDID_LC_ALLOW_GM)]
    static void OnlyForGameMasters() => Refused("SYS_Server_Maintenance");

    [OnCommand(PacketCommandID.PCOMMANDID_LC_ALLOW_PC)]
    static void OnlyForDesktops() => Refused("SYS_Server_Mobile");

    [OnCommand(PacketCommandID.PCOMMANDID_LC_MISMATCH_VERSION)]
    static void WrongVersion() => Refused(GlobalConfig.Instance.IsTolmiPhone ? "SYS_Version_App" : "SYS_Version_Wep");

    [OnCommand(PacketCommandID.PCCOMMAND_LC_NOTICE_GAMERESTART)]
    static void Restarting(long reason, long value)
    {
        const int maintenance = 204;
        // With this setting both numbers go into the message, whatever the reason. Without it only
        // the reason counts: 204 shows the maintenance message, 205 the general restart message.
        if (GlobalConfig.Instance.IsGameRestartParam)
            Refused("SYS_Notice_GameRestart2", reason, value);
        else
            Refused(reason == maintenance ? "SYS_Server_Maintenance" : "SYS_Notice_GameRestart");
    }

    /// <summary>Ends the attempt to log in. The connection stays open, as the player can use it to end the other login.</summary>
    [OnCommand(PacketCommandID.PCOMMANDID_LC_ALREADY_LOGIN)]
    static void AlreadyLoggedIn()
    {
        // Once the login has ended, ProcessNetwork no longer closes the connection for a late
        // answer, and LogIn accepts another attempt.
        CSLoginConnector.Instance.EndLogin();
        CSLoginConnector.Fail("SYS_LogIn_DoubleIn");
    }

    [OnCommand(PacketCommandID.PCOMMANDID_GC_DISCONNECTED_BY_ANOTHER_LOGINREQUEST)]
    static void LoggedInElsewhere()
    {
        // This concerns a player already on the game server, so the game connection is closed and
        // not the login connection.
        CSGameConnector.Instance.Disconnect();
        ConnectionMessages.Raise("SYS_LogOut_Double");
    }

    [OnBinary(PacketCommandID.PCCOMMAND_GC_SERVERLIST_BIN)]
    static void ServersArrived(Packet packet)
    {
        var list = GameServerData.ReadList(packet.Body, hostNames: packet.Param.par1 == 1);
        // The list is stored before anything else, so it is there for either path below.
        CSGlobalGameServerInfo.Instance.SetServerDataList(list);
        var quick = CSSecuritySocketPolicy.Instance.QuickLoginServerID;
        if (quick < 1)
            return;
        // If 3 is wanted and listed, the client connects to it, and LetChooseUnless gets the
        // result. If 3 isn't listed, the player chooses as after a failed entry.
        if (list.Exists(server => server.ServerID == quick))
            CSSecuritySocketPolicy.Instance.ConnectGameServer(quick, LetChooseUnless);
        else
            LetChooseUnless(entered: false);
    }

    static void LetChooseUnless(bool entered)
    {
        if (!entered)
            PacketRouter.Instance.OnStep(ConnectionStep.ChooseServer);
    }

    [OnText(PacketCommandID.PCCOMMAND_GC_AID_LIST)]
    static void CharactersArrived(Packet packet)
    {
        var characters = UserCharacterData.ReadList(packet.Body);
        // Without a character there is nothing to choose, so the attempt ends here and the
        // ChooseCharacter step is never reached.
        if (characters.Count == 0)
        {
            CSGameConnector.Instance.Disconnect();
            ConnectionMessages.Raise("EVESYS_CONTACT_FAILED");
            return;
        }
        // The characters are stored first, so that they are known when the step below is raised.
        foreach (var character in characters)
            CSGlobalGameServerInfo.Instance.AddUserCharacterData(character);
        PacketRouter.Instance.OnStep(ConnectionStep.ChooseCharacter);
    }

    static void Refused(string message, params object[] arguments)
    {
        // Disconnecting first turns off the connector's own alert, so that the player sees the
        // reason and not also the message about a lost connection.
        CSLoginConnector.Instance.Disconnect();
        CSLoginConnector.Fail(message, arguments);
    }
}
