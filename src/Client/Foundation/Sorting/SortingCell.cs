namespace Larkon.Client;

/// <summary>The state of a cell in a list control.</summary>
public enum SortingDataType { SDT_ERROR, SDT_Normal, SDT_Selected, SDT_Impossible }

/// <summary>What every cell of a sort table holds.</summary>
public abstract class SortingCell
{
    /// <summary>The id of the var that the key belongs to.</summary>
    public long VarName { get; set; }

    /// <summary>The key of what the row shows: an item, a commander, a record.</summary>
    public long KeyValue { get; set; }

    public SortingDataType Stype { get; set; } = SortingDataType.SDT_Normal;

    /// <summary>The text shown; an empty cell has none.</summary>
    public string? Text { get; set; }

    /// <summary>A player has typed the text: it is shown letter by letter.</summary>
    public bool IsTyped { get; set; }

    public bool IsHavingData { get; set; } = true;

    /// <summary>The text as it was last laid out in a list.</summary>
    internal KnownLines? Lines { get; set; }

    public virtual void Clear()
    {
        (VarName, KeyValue, Stype, Text, IsTyped, IsHavingData) = (0, 0, SortingDataType.SDT_Normal, null, false, false);
    }
}

/// <summary>A cell of the controls' lists. It has three free numbers, which each kind of list calls by a name of its own.</summary>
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

/// <summary>A cell of the widgets' grids, with three free numbers.</summary>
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
