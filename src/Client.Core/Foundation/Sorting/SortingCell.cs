namespace Larkon.Client;

/// <summary>The state of a cell in a list control.</summary>
public enum SortingDataType { SDT_ERROR, SDT_Normal, SDT_Selected, SDT_Impossible }

/// <summary>The base of all cells of a sort table.</summary>
public abstract class SortingCell
{
    /// <summary>The id of the var that the key belongs to.</summary>
    public long VarName { get; set; }

    /// <summary>The key of what the cell shows, such as an item, a commander or a record.</summary>
    public long KeyValue { get; set; }

    public SortingDataType Stype { get; set; } = SortingDataType.SDT_Normal;

    /// <summary>The text or picture path of the cell; null if it is empty.</summary>
    public string? Text { get; set; }

    /// <summary>Whether a player has typed the text. Then it is shown literally, without markup.</summary>
    public bool IsTyped { get; set; }

    public bool IsHavingData { get; set; } = true;

    /// <summary>The text as it was laid out for a list.</summary>
    internal KnownLines? Lines { get; set; }

    public virtual void Clear()
    {
        (VarName, KeyValue, Stype, Text, IsTyped, IsHavingData) = (0, 0, SortingDataType.SDT_Normal, null, false, false);
    }
}

/// <summary>A cell of a control's list. The meaning of its three parameters depends on the list.</summary>
public sealed class SortingData : SortingCell
{
    public long Par3 { get; set; }

    public long Par4 { get; set; }

    public long Par5 { get; set; }

    public override void Clear()
    {
        base.Clear();
        Par3 = Par4 = Par5 = 0;
    }
}

/// <summary>A cell of a widget's grid. The meaning of its three parameters depends on the grid.</summary>
public sealed class SortingData2 : SortingCell
{
    public long Par1 { get; set; }

    public long Par2 { get; set; }

    public long Par3 { get; set; }

    public override void Clear()
    {
        base.Clear();
        Par1 = Par2 = Par3 = 0;
    }
}
