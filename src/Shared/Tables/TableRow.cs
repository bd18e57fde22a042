namespace Larkon.Shared;

public readonly struct TableRow
{
    readonly CSVStream table;
    readonly int row;

    internal TableRow(CSVStream table, int row) => (this.table, this.row) = (table, row);

    public string Key => table.KeyOf(row);

    /// <summary>The key as a number; 0 if it isn't one.</summary>
    public long ID => table.IdOf(row);

    /// <inheritdoc cref="CSVStream.GetIntData(string, string)"/>
    public long Number(string column) => table.NumberIn(row, column);

    /// <inheritdoc cref="CSVStream.GetStringData(string, string)"/>
    public string? Text(string column) => table.TextIn(row, column);
}
