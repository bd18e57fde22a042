/*
 * Plays the login server and then the game server through one Peer, and follows the client from
 * the name and password to the choice of a character. LogIn opens the first connection. Its
 * answers supply the codes and the server list that ConnectGameServer needs for the second, so the
 * packets have to come in this order. The other tests break off on the way and check the message,
 * the end of the waiting and what is left for the next attempt.
 */
using Larkon.Engine;
using Larkon.Shared;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client.Tests;

/// <summary>The login up to the game server, and the ways in which it can fail.</summary>
public sealed class LoginTests : IDisposable
{
    readonly Peer peer = new();

    static CSLoginConnector Login => CSLoginConnector.Instance;

    public void Dispose() => peer.Dispose();

    [Fact]
    public void A_player_logs_in_and_enters_a_server()
    {
        Login.LogIn("bob", "secret");
        peer.Accept();
        Assert.Equal((VarTypeDef.VTD_LOGINID, "bob"), HeardText());
        Assert.Equal((VarTypeDef.VTD_LOGINPASSWD, "secret"), HeardText());
        Assert.Equal([17, 1, 18, GlobalConfig.Instance.ExeVer], HeardCommand(PCOMMANDID_CL_REQUEST_LOGIN));

        // These two values come back in the request to the game server below, where 7 and 99 prove
        // who is asking.
        peer.Value(VarTypeDef.VTD_AuthCode, 99);
        peer.Value(VarTypeDef.VTD_PUBID, 7);
        peer.ServerList();
        peer.Binary(PCOMMANDID_LC_REQUEST_LOGIN_OK, "bind"u8);
        // The login connection has done its work and is closed before the one to the game server
        // is opened.
        Assert.False(Login.IsLogining);
        Assert.False(Login.IsConnected);
        Assert.Equal("bind", CSPlayer.Instance.m_MobileBindID);

        bool? entered = null;
        CSSecuritySocketPolicy.Instance.ConnectGameServer(Peer.ServerID, succeeded => entered = succeeded);
        peer.Accept();
        var request = new Packet(peer.Heard());
        Assert.Equal(new(PCOMMANDID_CG_REQUEST_LOGIN2, 7, 99, Peer.ServerID, 1, GlobalConfig.Instance.ExeVer), request.Param);
        // An open connection is not enough. The callback waits for the list of characters.
        Assert.Null(entered);

        // Three numbers of four bytes, 11, 5 and 30, then the length of the name in two bytes, and
        // "Bo" in UTF-16, which takes 4 bytes.
        peer.Text(PCCOMMAND_GC_AID_LIST, [11, 0, 0, 0, 5, 0, 0, 0, 30, 0, 0, 0, 4, 0, 66, 0, 111, 0]);
        Assert.True(entered);
        Assert.Equal(new UserCharacterData(11, 5, 30, "Bo"), CSGlobalGameServerInfo.Instance.GetUserCharacterData(11));

        CSGameConnector.Instance.SendSelectAID(5);
        Assert.Equal([17, 7, 18, 99, 19, 5], HeardCommand(PCCOMMAND_CG_SELECT_AID));
        Assert.Empty(peer.Messages);
    }

    [Theory]
    [InlineData(PCOMMANDID_LC_REQUEST_LOGIN_DENY, "SYS_LogIn_Discord")]
    [InlineData(PCOMMANDID_LC_ALREADY_LOGIN, "SYS_LogIn_DoubleIn")]
    [InlineData(PCCOMMAND_LC_DENY_FATIGUE_PAR1, "SYS_LogIn_TimeLimit 204")]
    [InlineData(PCCOMMAND_LC_NOTICE_GAMERESTART, "SYS_Notice_GameRestart2 204 5")]
    [InlineData(PCOMMANDID_LC_MISMATCH_VERSION, "SYS_Version_Wep")]
    public void After_a_refusal_the_player_can_try_again(int refusal, string message)
    {
        // The second round fails if the refusal leaves anything behind that blocks a new login.
        for (var attempt = 0; attempt < 2; attempt++)
        {
            Login.LogIn("bob", "secret");
            // A second press while the first login is under way changes nothing: one connection is
            // accepted, and one message comes for each round.
            Login.LogIn("bob", "secret");
            peer.Accept();
            Assert.True(Login.IsLogining);
            // The numbers 204 and 5 go with each refusal, but appear only in the messages that
            // have a place for them.
            peer.Command(refusal, 204, 5);
            peer.Pass(0.1);
            Assert.False(Login.IsLogining);
        }
        Assert.Equal([message, message], peer.Messages);
    }

    [Fact]
    public void The_request_to_end_another_login_has_no_answer_to_wait_for()
    {
        var sign = new SceneObject("silence").Add<SilentRealm>();
        Login.LogIn("bob", "secret");
        peer.Accept();
        peer.Pass(10);
        // The login request itself does wait for an answer, so the sign shows here. This proves
        // that it works before its absence is checked below.
        Assert.True(sign.IsSilent);
        peer.Command(PCOMMANDID_LC_ALREADY_LOGIN);
        Login.SendCommandOne(PCOMMANDID_CL_FORCE_DISCONNECT_ANOTHERLOGIN, VarOwnerType.CommandOwnerType, 0);
        peer.Pass(10);
        Assert.False(sign.IsSilent);
    }

    [Fact]
    public void A_login_without_an_answer_ends()
    {
        Login.LogIn("bob", "secret");
        peer.Accept();
        // After this the login has to end by itself, with the same message as after 21 seconds
        // without an answer in the next attempt.
        peer.Hang();
        peer.Until(() => !Login.IsLogining);

        Login.LogIn("bob", "secret");
        peer.Accept();
        peer.Pass(21);
        Assert.False(Login.IsLogining);

        // This time no connection comes about, which has a message of its own.
        peer.Refuse();
        Login.LogIn("bob", "secret");
        peer.Until(() => !Login.IsLogining);

        // An empty name is turned down before anything is sent, so there is nothing to accept or
        // to wait for.
        Login.LogIn("", "secret");
        Assert.Equal(
            ["SYS_Login_Disconnect", "SYS_Login_Disconnect", "SYS_ConnectFail_CloseServer", "SYS_ConnectFail_ReLogin"], peer.Messages);
    }

    [Fact]
    public void Another_account_finds_nothing_of_the_last_one()
    {
        Login.LogIn("gm", "secret");
        peer.Accept();
        // This value lets the first account onto a server that is open to game masters only. If it
        // outlived the account, the second one would get in as well.
        peer.Value(VarTypeDef.VTD_UserType_LoginStage, 1);
        peer.Value(VarTypeDef.VTD_AID, 5);
        peer.ServerList(flag: GameServerData.OnlyForGM);
        peer.Binary(PCOMMANDID_LC_REQUEST_LOGIN_OK, []);
        CSGlobalGameServerInfo.Instance.AddUserCharacterData(new(Peer.ServerID, 5, 1, "Gm"));
        CSSecuritySocketPolicy.Instance.ConnectGameServer(Peer.ServerID);
        peer.Accept();

        Login.LogIn("bob", "secret");
        // The new login has to close the game connection at once, even before the login server has
        // accepted.
        Assert.False(CSGameConnector.Instance.IsConnected);
        peer.Accept();
        Assert.Equal(0, CSPlayer.Instance.AID);
        Assert.Empty(CSGlobalGameServerInfo.Instance.GetUserCharacterList());
        peer.ServerList(flag: GameServerData.OnlyForGM);

        // The same server with the same flag now refuses. The callback gets false within the call,
        // without a connection, and the one message belongs to this attempt.
        bool? entered = null;
        CSSecuritySocketPolicy.Instance.ConnectGameServer(Peer.ServerID, succeeded => entered = succeeded);
        Assert.False(entered);
        Assert.Equal(["SYS_ConnectFail_CheckUpServer"], peer.Messages);
    }

    (int Slot, string Text) HeardText()
    {
        var packet = new Packet(peer.Heard());
        return (packet.VarType, packet.AsciiText);
    }

    /// <summary>The slots and values that the client sends before a command.</summary>
    List<long> HeardCommand(int id)
    {
        // Values may be spread over several packets, so they are gathered until a command arrives.
        // Another command than the expected one fails the test. The result alternates slot and
        // value, as in 17, 7, 18, 99.
        var values = new List<VarDataPair>();
        while (true)
        {
            var packet = new Packet(peer.Heard());
            if (packet.Kind == PacketHeader.HEADER_COMMANDPACKET)
            {
                Assert.Equal(id, packet.Command(0));
                return [.. values.SelectMany(pair => new[] { pair.Var, pair.Value })];
            }
            packet.ReadPairs(values);
        }
    }
}
