using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>A formation: nine main positions for commanders, followed by six for supporters.</summary>
public sealed class FormationPos() : InventoryBase(_FIN_POS_START, _FIN_POS_END)
{
    public const int Main = 9;
    public const int All = 15;

    /// <summary>The id of the commander in a position, counted from 0; below 1 if it is empty.</summary>
    public long this[int position] => GetVarValue(_FIN_POS_CMD_ID1 + position);

    /// <summary>The ids of the commanders in the first positions, without empty ones.</summary>
    public IEnumerable<long> Commanders(int positions) => Enumerable.Range(0, positions).Select(position => this[position]).Where(commander => commander > 0);

    public int Count(int positions)
    {
        var count = 0;
        for (var position = 0; position < positions; position++)
            count += this[position] > 0 ? 1 : 0;
        return count;
    }

    /// <summary>The position of a commander, from 0; -1 if he isn't in the formation.</summary>
    public int PositionOf(long commander)
    {
        for (var position = 0; position < All; position++)
        {
            if (this[position] == commander)
                return position;
        }
        return -1;
    }

    /// <summary>The id of a random commander in the main positions, with a higher chance for the first ones; 0 if there are none.</summary>
    public long GetRandomCMDID()
    {
        var last = 0L;
        foreach (var commander in Commanders(Main))
        {
            last = commander;
            if (Game.Current.Random.Next(2) == 0)
                break;
        }
        return last;
    }

    public bool IsHavingCommander(long commander) => commander > 0 && PositionOf(commander) is >= 0 and < Main;

    /// <summary>Whether a commander is in any position, supporters included.</summary>
    public bool IsHavingAllCommander(long commander) => commander > 0 && PositionOf(commander) >= 0;
}
