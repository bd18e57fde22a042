namespace Larkon.Client;

/// <summary>
/// A table's cell as written in templates: "table:column:key". The key is a number, "xxx" for the
/// key of the text, the name of a var of the player, or another cell that contains the number.
/// </summary>
sealed class TableCell
{
    readonly string table;
    readonly string column;
    readonly string term;
    readonly long? number;
    readonly TableCell? inner;

    TableCell(string table, string column, string term, TableCell? inner = null)
    {
        (this.table, this.column, this.term, this.inner) = (table, column, term, inner);
        number = PlainInteger.Read(term);
    }

    /// <summary>Whether the cell contains a name that a player has chosen.</summary>
    public bool IsTyped => table is "User" or "GuildName";

    /// <summary>Reads the name of a cell; null if a part is missing.</summary>
    public static TableCell? Read(string name) => name.Split(':', 3) switch
    {
        [var table, var column, var term] when !term.Contains(':') => new(table, column, term),
        [var table, var column, var cell] when cell.Split(':', 3) is [var innerTable, var innerColumn, var term] =>
            new(table, column, cell, new TableCell(innerTable, innerColumn, term)),
        _ => null,
    };

    public string? Text(TextKey key, ITextSource source)
    {
        var row = inner is null ? Row(key, source) : PlainInteger.Read(inner.Text(key, source)) ?? Sentinel.ErrorValue;
        return row == Sentinel.ErrorValue ? null : source.GetCSVData(table, column, row);
    }

    long Row(TextKey key, ITextSource source)
    {
        if (number is { } known)
            return known;
        if (term == TemplateSegment.Parameter || term.Contains("PASSEDVAL"))
            return key.Value;
        var var = source.GetEnum(term);
        return key.Var != 0 && key.Var == var ? key.Value : source.GetPlayerData(var, key.Value);
    }
}
