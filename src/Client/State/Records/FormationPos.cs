using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>A formation: who stands in its nine main positions, and who supports them from the six behind.</summary>
public sealed class FormationPos() : InventoryBase(_FIN_POS_START, _FIN_POS_END)
{
    public const int Main = 9;
    public const int All = 15;

    /// <summary>Who stands in a position, counted from 0; below 1 for nobody.</summary>
    public long this[int position] => GetVarValue(_FIN_POS_CMD_ID1 + position);

    /// <summary>Those in the first so many positions.</summary>
    public IEnumerable<long> Commanders(int positions) => Enumerable.Range(0, positions).Select(position => this[position]).Where(one => one > 0);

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

    /// <summary>Somebody in the main positions, those who come first more often; 0 for nobody.</summary>
    public long GetRandomCMDID()
    {
        var last = 0L;
        foreach (var one in Commanders(Main))
        {
            last = one;
            if (Game.Current.Random.Next(2) == 0)
                break;
        }
        return last;
    }

    /// <summary>Whether a commander stands in the main positions.</summary>
    public bool IsHavingCommander(long commander) => commander > 0 && PositionOf(commander) is >= 0 and < Main;

    /// <summary>Whether a commander stands anywhere in it.</summary>
    public bool IsHavingAllCommander(long commander) => commander > 0 && PositionOf(commander) >= 0;
}
