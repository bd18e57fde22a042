/*
 * Plays the far end of the client's sockets through one Peer and checks what the client sends,
 * shows and remembers while it moves between game servers. The constructor takes the client
 * through login, the server list and the first game server, so a test begins with a connected
 * player. From there a test starts a change or a connection, lets the peer accept, refuse, hang or
 * stay silent, and reads the outcome from the client's singletons and the peer's messages. The
 * steps build on one another, so their order matters.
 */
using Larkon.Engine;
using Larkon.Shared;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client.Tests;

/// <summary>The change from one game server to another, and what the player can do if it fails.</summary>
public sealed class ServerChangeTests : IDisposable
{
    readonly Peer peer = new();

    public ServerChangeTests()
    {
        CSLoginConnector.Instance.LogIn("bob", "secret");
        peer.Accept();
        peer.ServerList();
        peer.Binary(PCOMMANDID_LC_REQUEST_LOGIN_OK, []);
        CSSecuritySocketPolicy.Instance.ConnectGameServer(Peer.ServerID);
        peer.Accept();
        // Takes the packet sent on entering out of the way, so that the next one a test reads
        // belongs to its own request.
        peer.Heard();
    }

    static GlobalConfig Config => GlobalConfig.Instance;

    public void Dispose() => peer.Dispose();

    [Fact]
    public void The_client_leaves_and_enters_the_other_server()
    {
        CSPlayer.Instance.ReqChangeGameServer();
        // Asked again while the first change is pending; the next packet read after the new
        // connection must be the login, not a repeated request.
        CSPlayer.Instance.ReqChangeGameServer();
        var asked = new Packet(peer.Heard());
        Assert.Equal((PCCOMMAND_CG_REQ_CHANGE_SERVER_VAR1, Peer.SharedID), (asked.PacketCommanderID, asked.Body[0]));

        peer.Serialized(PCCOMMAND_GC_ACK_REQ_CHANGE_SERVER_VAR1);
        peer.Pass(1);
        peer.Accept();
        var login = new Packet(peer.Heard());
        Assert.Equal((PCOMMANDID_CG_REQUEST_LOGIN2, Peer.ServerID), (login.Param.commandID, login.Param.par3));
        // The shared server is now the current one, while origin and target both hold the server
        // the player came from.
        Assert.Equal((Peer.SharedID, Peer.ServerID, Peer.ServerID), (Config.CurGameServerID, Config.OriginGameServerID, ServerChange.TargetServerID));
        Assert.True(Config.ReqChangeServerState);
        Assert.Empty(peer.Messages);
    }

    [Fact]
    public void A_change_that_leads_nowhere_ends()
    {
        CSPlayer.Instance.ReqChangeGameServer();
        // No acknowledgement comes in this time, so the pending change has to end by itself before
        // the second attempt can start.
        peer.Pass(16);
        Assert.False(Config.ReqChangeServerState);

        CSPlayer.Instance.ReqChangeGameServer();
        peer.Refuse();
        peer.Serialized(PCCOMMAND_GC_ACK_REQ_CHANGE_SERVER_VAR1);
        peer.Pass(1);
        peer.Until(() => !Config.ReqChangeServerState);
        Assert.Equal(["SYS_ConnectFail_CloseServer", "SYS_ConnectFail_CloseServer"], peer.Messages);
        peer.Until(() => Game.Current.Scene.Name == "SCN_Title_Extra");
    }

    [Fact]
    public void A_lost_connection_is_told_unless_the_client_ended_it()
    {
        CSPlayer.Instance.ReqChangeGameServer();
        peer.Hang();
        peer.Until(() => peer.Messages.Count > 0);
        Assert.False(Config.ReqChangeServerState);

        CSSecuritySocketPolicy.Instance.ConnectGameServer(Peer.ServerID);
        peer.Accept();
        CSGameConnector.Instance.Disconnect();
        peer.Pass(1);
        // Still a single text, the one for the hung connection: the client's own Disconnect adds
        // none.
        Assert.Equal(["SYS_Connect_CloseServer"], peer.Messages);
    }

    [Fact]
    public void A_server_that_never_answers_is_given_up()
    {
        // Null means that the callback has not run. Assert.False fails on null too, so the
        // callback must really have brought false.
        bool? entered = null;
        CSSecuritySocketPolicy.Instance.ConnectGameServer(Peer.ServerID, succeeded => entered = succeeded);
        peer.Accept();
        peer.Pass(21);
        Assert.False(entered);
        Assert.Equal(["SYS_ConnectFail_CloseServer"], peer.Messages);
    }

    [Fact]
    public void Each_kind_of_server_brings_its_tables_except_on_the_way()
    {
        var parser = CSVDataParser.Instance;
        parser.DicTextDataList[ServerMode.COMBAT] = new Dictionary<string, string> { ["Exp"] = "ID\tVALUE\n1\t5\n" };
        parser.DicTextDataList[ServerMode.SPEED] = new Dictionary<string, string> { ["Exp"] = "ID\tVALUE\n1\t6\n" };
        peer.Command(PCCOMMANDID_GC_SERVERINFO_PAR2, (long)ServerMode.COMBAT, 0);
        Assert.Equal(5, parser.Tables.GetCSVIntData("Exp", "VALUE", 1));

        CSPlayer.Instance.ReqChangeGameServer();
        // With a change pending, the new mode is stored but its tables are not loaded: Exp still
        // gives the 5 of COMBAT, not the 6 of SPEED.
        peer.Command(PCCOMMANDID_GC_SERVERINFO_PAR2, (long)ServerMode.SPEED, 0);
        Assert.Equal((ServerMode.SPEED, 5), (Config.ServerMode, parser.Tables.GetCSVIntData("Exp", "VALUE", 1)));
    }
}
