using System.Buffers.Binary;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client;

/// <summary>How deep a player has been in the cellars of his guild, and his experience there.</summary>
/// <param name="Order">The rank among the players of all guilds, from 0.</param>
public sealed record CSGDunRank(long Order, long MaxFloor, long Exp);

// The ranking of the cellars.
public sealed partial class CSRankManager
{
    readonly OrderedDictionary<long, CSGDunRank> cellars = [];

    /// <summary>The accounts, deepest first.</summary>
    public IReadOnlyList<long> GetGDungeonList => cellars.Keys;

    public CSGDunRank? GetGDunRank(long aid) => cellars.GetValueOrDefault(aid);

    public void ResetGDungeonList() => cellars.Clear();

    /// <summary>Adds players to the ranking. A long list arrives in several packets.</summary>
    [OnBinary(PCCOMMAND_GC_RANK_AGITDUN_LIST)]
    void OnArrivedCSGDunRankList(Packet packet)
    {
        const int size = 16;
        for (var rows = packet.Body; rows.Length >= size; rows = rows[size..])
        {
            var aid = BinaryPrimitives.ReadInt32LittleEndian(rows);
            cellars[aid] = new CSGDunRank(cellars.IndexOf(aid) is >= 0 and var place ? place : cellars.Count,
                BinaryPrimitives.ReadInt32LittleEndian(rows[4..]), BinaryPrimitives.ReadInt64LittleEndian(rows[8..]));
        }
    }
}
