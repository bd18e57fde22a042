namespace Larkon.Client;

/// <summary>The supporters of a side, on the positions 10 to 15.</summary>
public sealed class CSBattleSupportor
{
    public const int MaxSupportorCount = 6;

    const int First = 10;

    readonly long[] supportors = new long[MaxSupportorCount];
    readonly long[] shown = new long[MaxSupportorCount];

    public void Init()
    {
        Array.Clear(supportors);
        Array.Clear(shown);
    }

    public void AddCMD(long commander, long position)
    {
        if (IsPlace(position))
            supportors[position - First] = shown[position - First] = commander;
    }

    /// <summary>The supporter who began on a position, even if he has joined the fight since; 0 for none.</summary>
    public long GetCMD(long position) => IsPlace(position) ? supportors[position - First] : 0;

    /// <summary>Called when a supporter joins the fight.</summary>
    public void RemoveViewSupportorCMD(long commander, long position)
    {
        if (IsPlace(position) && shown[position - First] == commander)
            shown[position - First] = 0;
    }

    /// <summary>The supporters who still wait, in the order of the side's window; 0 for an empty cell. The right side is mirrored.</summary>
    public List<long> GetViewSupportorList(KXDirection direction) =>
        [.. Enumerable.Range(First, MaxSupportorCount).Select(cell => shown[PositionOfCell(direction, cell - First) - First])];

    /// <summary>The position that a cell of the side's window shows.</summary>
    public static long PositionOfCell(KXDirection direction, long cell) =>
        First + (direction == KXDirection.LEFT || cell >= MaxSupportorCount ? cell : cell / 3 * 3 + 2 - cell % 3);

    /// <summary>The cell of the side's window that shows a position; (-1, -1) if none does.</summary>
    public static (long Row, long Column) GetRowAndColumn(KXDirection direction, long position) => position < First ? (-1, -1)
        : PositionOfCell(direction, position - First) - First is var cell ? (cell / 3, cell % 3) : default;

    static bool IsPlace(long position) => position is >= First and < First + MaxSupportorCount;
}
