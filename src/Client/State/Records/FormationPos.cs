namespace Larkon.Client;

/// <summary>A formation: who stands in its nine main positions, and who supports them from the six behind.</summary>
public sealed class FormationPos : InventoryBase
{
    public const int Main = 9;
    public const int All = 15;

    /// <summary>The commander in a position, counted from 0; below 1 when it is empty.</summary>
    public long this[int position] => GetVarValue(ENUMLIST._FIN_POS_CMD_ID1 + position);
}
