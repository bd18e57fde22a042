namespace Larkon.Client;

/// <summary>Those of a side who stand behind the nine places, on the positions 10 to 15.</summary>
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

    /// <summary>Who began on a position, also when he fights by now; 0 for nobody.</summary>
    public long GetCMD(long position) => IsPlace(position) ? supportors[position - First] : 0;

    /// <summary>He has joined the fight.</summary>
    public void RemoveViewSupportorCMD(long commander, long position)
    {
        if (IsPlace(position) && shown[position - First] == commander)
            shown[position - First] = 0;
    }

    /// <summary>Those who still wait, in the order of the side's window, 0 for nobody. The right side is mirrored.</summary>
    public List<long> GetViewSupportorList(KXDirection direction) =>
        [.. Enumerable.Range(First, MaxSupportorCount).Select(cell => shown[PositionOfCell(direction, cell - First) - First])];

    /// <summary>The position that a cell of the side's window stands for.</summary>
    public static long PositionOfCell(KXDirection direction, long cell) =>
        First + (direction == KXDirection.LEFT || cell >= MaxSupportorCount ? cell : cell / 3 * 3 + 2 - cell % 3);

    /// <summary>Where a position is shown in the side's window; -1 for those that are not.</summary>
    public static (long Row, long Column) GetRowAndColumn(KXDirection direction, long position) => position < First ? (-1, -1)
        : PositionOfCell(direction, position - First) - First is var cell ? (cell / 3, cell % 3) : default;

    static bool IsPlace(long position) => position is >= First and < First + MaxSupportorCount;
}
