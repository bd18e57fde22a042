/*
 * Calls the request methods of CSGameConnector on a live connection and reads what reaches the
 * Peer. The constructor connects, lets the peer accept and then sets the player's id, so every
 * test starts connected as player 77. Packets are heard in the order they were sent, and several
 * tests rely on that: if the first packet heard belongs to a later request, the earlier one sent
 * nothing.
 */
using System.Text;
using Larkon.Shared;

namespace Larkon.Client.Tests;

/// <summary>Requests that have methods of their own, and the packets that these send.</summary>
public sealed class RequestTests : IDisposable
{
    const long Me = 77;
    const long Province = 3;

    readonly Peer peer = new();

    public RequestTests()
    {
        Game.Connect("127.0.0.1", peer.Port, _ => { });
        // Connect only starts the connection. Accept runs the game until it has been made, and
        // before that a request would find no connection.
        peer.Accept();
        GlobalVar.Instance.UpdateMyVarOne(VarTypeDef.VTD_AID, Me);
    }

    static CSGameConnector Game => CSGameConnector.Instance;

    public void Dispose() => peer.Dispose();

    /// <summary>
    /// The channel picks both command and parameters: 5 sends the province instead of its own
    /// number, 998 goes to 1000 marked with -1, and 10,000 uses command 37 where the others use 24.
    /// The last parameter, 1, is the notice flag.
    /// </summary>
    [Theory]
    [InlineData(5, 24, Province, 0)]
    [InlineData(998, 24, 1000, -1)]
    [InlineData(1000, 24, 1000, 0)]
    [InlineData(10_000, 37, 10_000, 0)]
    [InlineData(1_000_000, 24, 1_000_000, 0)]
    public void A_line_finds_its_channel(long channel, long command, long par1, long par2)
    {
        Game.SendChatting("hi", channel, Province, isGMNotice: true);
        var packet = new Packet(peer.Heard());
        Assert.Equal((new(command, par1, par2, 1), "hi"), (packet.Param, packet.UnicodeText));
    }

    [Fact]
    public void A_channel_is_left_by_its_name()
    {
        // The request is given just a name, so the player has to know the channel for its number
        // 31 to be found.
        CSPlayer.Instance.AddChannelInfo(new ChannelInfo(31, IsOnMe: true, "Lamp men"));
        Game.RequestLeaveChannel("Lamp men");
        var packet = new Packet(peer.Heard());
        Assert.Equal((new(21, 31), "Lamp men"), (packet.Param, packet.UnicodeText));
    }

    [Fact]
    public void A_whisper_is_whole_or_not_sent()
    {
        // Text of 129 characters and a name of 33 are refused rather than cut. The next packet
        // heard is the short whisper, so neither has sent a part of itself.
        Assert.False(Game.SendWhisper(new string('x', 129), "Ann"));
        Assert.False(Game.RequestChatBan(new string('x', 33)));
        Assert.True(Game.SendWhisper("hey", "Ann"));
        var packet = new Packet(peer.Heard());
        Assert.Equal((325, Me), (packet.Param.commandID, packet.OwnerID));
        // Two lengths come first, each filling eight bytes, and then both texts without a
        // separator. They count bytes: three UTF-16 characters make 6.
        Assert.Equal([6, 0, 0, 0, 0, 0, 0, 0, 6, 0, 0, 0, 0, 0, 0, 0, .. Encoding.Unicode.GetBytes("Annhey")], packet.Body.ToArray());
    }

    [Fact]
    public void Questions_about_others_go_out_in_their_name()
    {
        Game.RequestOtherDataInfo(5, 6, 7);
        Game.RequestOtherDataInfo(5, 6, 2);
        // The first two packets are passed over. The third is the command, and its owner is the
        // other player, 5, not the sender's 77.
        peer.Heard();
        peer.Heard();
        var command = new Packet(peer.Heard());
        Assert.Equal((5, 189), (command.OwnerID, command.Command(0)));
    }

    [Fact]
    public void A_city_is_attacked_only_while_the_day_has_a_try_left()
    {
        // No tries are left for today. Kind 1 is stopped by that with a message, while kind 2
        // still goes out, as the 2 in slot 17 of the first packet shows.
        CSPlayer.Instance.UpdateNormalData(0, [new(ENUMLIST._FIN_PC_CONQUER_ORDER_PLAYLEFTCOUNT, 0)]);
        Game.RequestOccupation(1, 2, 3, 4);
        Game.RequestOccupation(2, 2, 3, 4);
        var values = new List<VarDataPair>();
        new Packet(peer.Heard()).ReadPairs(values);
        Assert.Equal([new(17, 2)], values);
        Assert.Equal(["NSYS_ALREADY_OVER_CHANCE"], peer.Messages);
    }

    [Fact]
    public void Missing_numbers_of_a_masters_command_are_marked()
    {
        Game.RequestCallLS("give", 5);
        var packet = new Packet(peer.Heard());
        // Only the 5 was given, so the three remaining numbers are filled with NoCell.
        Assert.Equal((new(42, 5, Sentinel.NoCell, Sentinel.NoCell, Sentinel.NoCell), "give"), (packet.Param, packet.AsciiText));
    }

    [Fact]
    public void Nothing_is_sent_without_a_connection()
    {
        Game.Disconnect();
        Assert.False(Game.Request(PacketCommandID.PCCOMMAND_CG_TOGGLE_PVP));
        // The size is checked while the packet is built, before the connection matters, so a
        // notice that is too long throws even when offline.
        Assert.Throws<PacketException>(() => Game.RequestChangeNotice(new string('x', 3000)));
    }
}
