namespace Larkon.Client;

/// <summary>The nine places of an army on the battlefield. The first row has the places 1 to 3. The line nearest to the enemy has the places 3, 6 and 9.</summary>
public sealed class CSBattleMap
{
    public const int MAX_CELL_W = 3;
    public const int MAX_CELL_H = 3;

    readonly long[,] commanders = new long[MAX_CELL_W, MAX_CELL_H];

    /// <summary>The commander on a place, or 0.</summary>
    public long this[long row, long column] => IsValidIndex(row, column) ? commanders[row, column] : 0;

    public void Init() => Array.Clear(commanders);

    public static bool IsValidIndex(long row, long column) => row is >= 0 and < MAX_CELL_W && column is >= 0 and < MAX_CELL_H;

    public bool IsEmpty2(long row, long column) => IsValidIndex(row, column) && commanders[row, column] == 0;

    /// <summary>Empties a place.</summary>
    /// <returns>Whether there is such a place.</returns>
    public bool SetMapInfoInit(long position)
    {
        CSBattleData.GetMapIndex(position, out var row, out var column);
        if (!IsValidIndex(row, column))
            return false;
        commanders[row, column] = 0;
        return true;
    }

    /// <summary>Empties the commander's place.</summary>
    public void Leave(long commander)
    {
        for (var i = 1; i <= commanders.Length; i++)
        {
            CSBattleData.GetMapIndex(i, out var row, out var column);
            if (commanders[row, column] == commander)
                commanders[row, column] = 0;
        }
    }

    /// <summary>Puts a commander on a place, if it is free.</summary>
    public bool SetMapInfoRed(long row, long column, long commander)
    {
        if (!IsEmpty2(row, column))
            return false;
        commanders[row, column] = commander;
        return true;
    }

    /// <summary>The row of a position, from 1. Supporters count as in the last row.</summary>
    public static long GetRowNumber(long position) => BattlePlaces.Row(position);

    /// <summary>The distance of a position from the enemy; 1 is the front line.</summary>
    public static long GetColumnLineNumber(long position) => BattlePlaces.Line(position);
}
