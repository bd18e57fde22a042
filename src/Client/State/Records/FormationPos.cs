using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>A formation: who stands in its nine main positions, and who supports them from the six behind.</summary>
public sealed class FormationPos() : InventoryBase(_FIN_POS_START, _FIN_POS_END)
{
    public const int Main = 9;
    public const int All = 15;

    /// <summary>Who stands in a position, counted from 0; below 1 for nobody.</summary>
    public long this[int position] => GetVarValue(_FIN_POS_CMD_ID1 + position);

    public int Count(int positions)
    {
        var count = 0;
        for (var position = 0; position < positions; position++)
            count += this[position] > 0 ? 1 : 0;
        return count;
    }

    /// <summary>Where a commander stands, or -1.</summary>
    public int PositionOf(long commander)
    {
        for (var position = 0; position < All; position++)
        {
            if (this[position] == commander)
                return position;
        }
        return -1;
    }

    /// <summary>Whether a commander stands anywhere in it.</summary>
    public bool IsHavingAllCommander(long commander) => commander > 0 && PositionOf(commander) >= 0;
}
