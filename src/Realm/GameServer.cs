using System.Buffers.Binary;
using System.Collections.Immutable;
using System.Net;
using System.Text;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>A server in the list after the login. All of them are this realm, but each has its own players.</summary>
/// <param name="Name">Ends with the name of the group in parentheses.</param>
sealed record GameServer(int Id, int Group, string Name, int Role, int Flag = 0)
{
    const int PlayersLive = 2;
    const int PlayersMeet = 3;
    const int New = 2;

    /// <summary>Players can trade items as well as commanders.</summary>
    const int FreeTrade = 2;

    /// <summary>The last server isn't shown in the list: the sea gate of each castle leads there.</summary>
    public static readonly ImmutableArray<GameServer> All =
    [
        new(1, 1, "Ferra (North)", PlayersLive, New), new(2, 2, "Summerford (South)", PlayersLive), new(4, 1, "Winterford (North)", PlayersLive),
        new(3, 3, "Sea Gate", PlayersMeet),
    ];

    public static GameServer? Find(long id) => All.FirstOrDefault(server => server.Id == id);

    public bool IsHome => Role == PlayersLive;

    /// <summary>Writes the server as a row of the server list.</summary>
    public void Write(ref COutputBuffer list, IPAddress address, int port, int players, int ownLevel, bool isLast, int leadingCountry)
    {
        var name = Encoding.Unicode.GetBytes(Name);
        list.WriteInt32(Id);
        list.WriteInt32(Group);
        list.WriteInt32(name.Length);
        list.WriteArray(name);
        list.WriteInt64(BinaryPrimitives.ReadUInt32LittleEndian(address.GetAddressBytes()));
        foreach (var number in (ReadOnlySpan<int>)[port, players, Flag, ownLevel])
            list.WriteInt32(number);
        list.WriteByte(isLast ? (byte)1 : (byte)0);
        list.WriteByte(0);
        foreach (var number in (ReadOnlySpan<int>)[FreeTrade, Role, leadingCountry])
            list.WriteInt32(number);
    }
}
