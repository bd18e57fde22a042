using System.Buffers.Binary;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client;

/// <summary>How deep somebody has been in the cellars of his guild, and what he has learnt there.</summary>
/// <param name="Order">His place among all guilds, from 0 on.</param>
public sealed record CSGDunRank(long Order, long MaxFloor, long Exp);

// The ranking of those who go down into the cellars.
public sealed partial class CSRankManager
{
    readonly OrderedDictionary<long, CSGDunRank> cellars = [];

    /// <summary>The accounts, the deepest first.</summary>
    public IReadOnlyList<long> GetGDungeonList => cellars.Keys;

    public CSGDunRank? GetGDunRank(long aid) => cellars.GetValueOrDefault(aid);

    public void ResetGDungeonList() => cellars.Clear();

    /// <summary>A long list comes in several parts, one after the other.</summary>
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
