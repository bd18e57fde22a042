/*
 * Checks what the client asks a server about other players and how it stores the answers. A Peer
 * plays the server: the constructor connects the client to it, Asked reads the client's commands,
 * and Arrive or the peer's own methods send answers. The results are read from CSUsersInfo,
 * CSPlayer and LotteryInfoManager. Some answers are cut short or repeat a number on purpose, to
 * show which of their records are kept.
 */
using System.Text;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client.Tests;

/// <summary>The data of other players, and the requests for it.</summary>
public sealed class OtherLordTests : IDisposable
{
    const long Rival = 42;

    readonly Peer peer = new();
    /// <summary>
    /// Arrive builds its packets here, so a packet can't be longer than this.
    /// </summary>
    readonly byte[] buffer = new byte[1000];

    public OtherLordTests()
    {
        CSGameConnector.Instance.Connect("127.0.0.1", peer.Port, _ => { });
        peer.Accept();
    }

    static CSUsersInfo Users => CSUsersInfo.Instance;

    public void Dispose() => peer.Dispose();

    [Fact]
    public void An_unknown_name_is_asked_for_once()
    {
        // While the name is unknown, USER_NOTICE gives the account number and the other two
        // lookups give an empty text.
        Assert.Equal(("", "", "42"), (Users.GetPlayerName(Rival), Users.GetPlayerName("USER_NAME", Rival), Users.GetPlayerName("USER_NOTICE", Rival)));
        // This request marks the end. If the three lookups had asked more than once, a second
        // request for the user would stand in its place.
        CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_GUILDLIST_PAR1, 1);
        Assert.Equal([PCCOMMAND_CG_REQ_USERINFO_PAR1, PCCOMMAND_CG_REQ_GUILDLIST_PAR1], Asked(2));

        peer.Command(PCCOMMAND_GC_GUILDIDANDPUBLICOFFICE_PAR7, Rival, 3, 4, 5, 6, 1, 0);
        // This answer brings the office but no name, so the record exists while the name is still
        // empty.
        Assert.Equal(("", 3), (Users.GetPlayerName(Rival), Users.GetUserInfo(Rival)?.PublicOffice));
        // The values after the account are level 12, country 2 and the 6 letters of the name,
        // which take two bytes each in the body.
        Arrive(new(PCCOMMAND_GC_PLAYERNAME_PAR4, Rival, 12, 2, 6), Encoding.Unicode.GetBytes("Ysolde"));
        Assert.Equal(("Ysolde", 12), (Users.GetPlayerName(Rival), Users.GetPlayerLevel(Rival)));
        Assert.Equal(2, CSPlayer.Instance.GetPlayerInfo(Rival).NormalData.GetVarValue(_FIN_PC_COUNTRY));
    }

    [Fact]
    public void Duels_are_listed_for_those_who_are_old_enough()
    {
        // Level 10 is too low to ask and level 11 is enough, so Asked finds one request for the
        // list below.
        var data = CSPlayer.Instance.GetPlayerInfo(0).NormalData;
        data.Update(_FIN_PC_LEVEL, 10);
        Users.RequestManToManInfoList();
        data.Update(_FIN_PC_LEVEL, 11);
        Users.RequestManToManInfoList();

        // Five bytes make one duel: its number, the other player, the result and two more values.
        // The third duel repeats number 1 and is ignored, so 1 still leads to Rival.
        Arrive(new(PCCOMMAND_GC_MANTOMANINFO_BIN), [1, 42, 0, 9, 7, 3, 43, 1, 8, 7, 1, 44, 1, 0, 0]);
        peer.Command(PCCOMMAND_GC_ACK_MANTOMAN_SENDCOMPLETE);
        Assert.Equal([3, 1], Users.GetManToManInfoList());
        Assert.Equal(new(Rival, ManToManResult.WIN, 9, 7), Users.FindManToManInfo(1));

        // Duel 5 isn't in the list, so nothing is sent. Duel 1 leaves the list as soon as its
        // reward is asked for.
        Users.RequestManToManReward(5);
        Users.RequestManToManReward(1);
        Assert.Equal([PCCOMMAND_CG_REQ_MANTOMANINFO_PAR0, PCCOMMAND_CG_REQ_GAINPOINT_MANTOMAN_PAR1], Asked(2));
        Assert.Equal([3], Users.GetManToManInfoList());

        // The next answer replaces the list, also if it consists of several packets.
        Users.RequestManToManInfoList();
        // The request decides when the list starts anew. The completion between the two packets
        // doesn't make the second one drop duel 4.
        Arrive(new(PCCOMMAND_GC_MANTOMANINFO_BIN), [4, 42, 0, 9, 7]);
        peer.Command(PCCOMMAND_GC_ACK_MANTOMAN_SENDCOMPLETE);
        Arrive(new(PCCOMMAND_GC_MANTOMANINFO_BIN), [5, 43, 0, 9, 7]);
        Assert.Equal([5, 4], Users.GetManToManInfoList());
    }

    [Fact]
    public void Lists_of_other_players_survive_broken_ones()
    {
        peer.Serialized(PCCOMMAND_GC_ACK_WATCHED_LORD_LIST_BIN, 2, 42, 1, 3, 4, 43, 0, 0, 0);
        peer.Serialized(PCCOMMAND_GC_ACK_WATCHED_LORD_AUTOATTACK_PAR1, 1, 43);
        // The first value is a result, and 0 means success: 50 is not added, but 44 is.
        peer.Serialized(PCCOMMAND_GC_ACK_ADD_WATCHED_LORD_PAR1, 1, 50);
        peer.Serialized(PCCOMMAND_GC_ACK_ADD_WATCHED_LORD_PAR1, 0, 44);
        peer.Serialized(PCCOMMAND_GC_ACK_REMOVE_WATCHED_LORD_PAR1, 0, 42);
        Assert.Equal([new(43, 1, 0, 0), new(44, 0, 0, 0)], CSPlayer.Instance.WatchedLordList);
        // Nine lords are announced, but only the first is whole. He replaces the old list, and the
        // broken 43 is dropped.
        peer.Serialized(PCCOMMAND_GC_ACK_WATCHED_LORD_LIST_BIN, 9, 42, 1, 3, 4, 43);
        Assert.Equal([new(42, 1, 3, 4)], CSPlayer.Instance.WatchedLordList);

        // Four little-endian numbers of four bytes make one record, and the single byte left over
        // makes none.
        peer.Binary(PCCOMMAND_GC_PRESENT_LIST_BIN, [1, 0, 0, 0, 2, 0, 0, 0, 3, 0, 0, 0, 4, 0, 0, 0, 5]);
        Assert.Equal([new(1, 2, 3, 4)], CSPlayer.Instance.ReturnInfoList);
        // The third pair breaks off after its 2. Number 1 has the values 5 and 6, so index 1 gives
        // 6 and index 2 gives -1.
        peer.Serialized(PCCOMMAND_GC_LOTTERYINFO_VAR9, 3, 1, 5, 1, 6, 2);
        Assert.Equal((6, -1), (LotteryInfoManager.Instance.GetValue(1, 1), LotteryInfoManager.Instance.GetValue(1, 2)));
    }

    /// <summary>
    /// MakeCommandPacketWithVariableLenString fills the buffer and returns the length, so only the
    /// written part is sent.
    /// </summary>
    void Arrive(VariableStringPacket_Parameter param, ReadOnlySpan<byte> body) =>
        peer.Say(buffer.AsSpan(0, VarParser.MakeCommandPacketWithVariableLenString(buffer, param, body, VarOwnerType.DataVarValueList, 0)));

    /// <summary>The next commands from the client, without their parameters.</summary>
    int[] Asked(int count)
    {
        var commands = new List<int>();
        while (commands.Count < count)
        {
            // Packets of other kinds are skipped. The loop ends only when enough commands have
            // come, so a test must not expect more than the client sends.
            var packet = new Packet(peer.Heard());
            if (packet.Kind == PacketHeader.HEADER_COMMANDPACKET)
                commands.Add(packet.Command(0));
        }
        return [.. commands];
    }
}
