/*
 * Follows server entries from raw bytes to the order and texts that the window shows. The first
 * half feeds ReadList with a hand-made record, with cut-off input and with random bytes, where
 * PacketException is the one failure allowed. The second half hands finished entries to the
 * CSGlobalGameServerInfo singleton and checks its grouping, sorting, names and icons. A Game is
 * created for each test and disposed after it.
 */
using CsCheck;
using Larkon.Engine;
using Larkon.Shared;

namespace Larkon.Client.Tests;

/// <summary>The lists of servers and players, from the packets to the window.</summary>
public sealed class ServerListTests : IDisposable
{
    readonly Game game = new();

    static CSGlobalGameServerInfo Servers => CSGlobalGameServerInfo.Instance;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(true, "03 00 00 00 61 2E 62", "a.b")]
    [InlineData(false, "0A 00 00 C8 FF FF FF FF", "10.0.0.200")]
    public void A_server_is_read(bool hostNames, string host, string expected)
    {
        var record = Convert.FromHexString((
            $"0B 00 00 00 02 00 00 00 04 00 00 00 4E 00 6F 00 {host} 22 4E 00 00 07 00 00 00 03 00 00 00 1E 00 00 00 01 00 " +
            "04 00 00 00 02 00 00 00 03 00 00 00").Replace(" ", ""));
        // The record stands twice and the second copy is compared, which comes out right only if
        // reading the first used up exactly its own bytes.
        var read = GameServerData.ReadList([.. record, .. record], hostNames);
        Assert.Equal(2, read.Count);
        Assert.Equal(
            new GameServerData
            {
                ServerID = 11, ServerGroupIndex = 2, ServerName = "No", Host = expected, ServerPort = 20002, ServerUserCount = 7,
                ServerFlag = 3, playerLv = 30, isLastPlayServer = true, tradeType = 4, ServerType = ServerRoleType.GameServerType,
                leadingCountryID = 3,
            },
            read[1]);
        Assert.Throws<PacketException>(() => GameServerData.ReadList(record.AsSpan(0, record.Length - 1), hostNames));
    }

    [Fact]
    public void Broken_lists_are_refused() => Gen.Byte.Array.Sample(body =>
    {
        foreach (var read in (Action[])[
            () => GameServerData.ReadList(body, true), () => GameServerData.ReadList(body, false), () => UserCharacterData.ReadList(body)])
        {
            // Random bytes may happen to form a valid list, so success is fine too.
            if (Record.Exception(read) is { } refused)
                Assert.IsType<PacketException>(refused);
        }
    });

    [Fact]
    public void The_players_own_servers_stand_first()
    {
        Servers.SetServerDataList(
        [
            new() { ServerID = 1, ServerGroupIndex = 1, ServerName = "East(Old)", ServerFlag = 3 },
            new() { ServerID = 2, ServerGroupIndex = 1, playerLv = 20 },
            new() { ServerID = 3, ServerGroupIndex = 1, playerLv = 30, ServerName = "North(Group A)", tradeType = 1, ServerFlag = 5 },
        ]);
        // A second list adds to the first instead of replacing it. Group 2 then leads because it
        // holds the server played last, and within group 1 the levels 30, 20 and 0 give the order
        // 3, 2, 1.
        Servers.SetServerDataList([new() { ServerID = 4, ServerGroupIndex = 2, isLastPlayServer = true, ServerName = "West", ServerFlag = 3 }]);

        Assert.Equal([2, 1], Servers.Groups);
        Assert.Equal([3, 2, 1], Servers.GetList_ServerData(1).Select(server => server.ServerID));
        // The part in brackets names the group and the part before it the server; without
        // brackets, "West" serves as both.
        Assert.Equal(("Group A", "East", "West", "West"),
            (Servers.GetString_ServerGroupName(1), Servers.GetString_ServerName(1), Servers.GetString_ServerGroupName(2), Servers.GetString_ServerName(4)));
        Assert.Equal("StartView/Image/server_Box_Hot", Servers.GetPath_FlagIcon_State(2, out var text));
        Assert.Equal("StartView/Image/Empty_Box_Small", Servers.GetPath_FlagIcon_State(1, out var none));
        Assert.Equal((3900738, 0), (text, none));

        Assert.Throws<PacketException>(() => Servers.SetServerDataList([new() { ServerID = 5 }, new() { ServerID = 5 }]));
        // The list with a doubled ID is refused as a whole, so not even its first entry is kept.
        Assert.Null(Servers.FindServerData(5));
    }
}
