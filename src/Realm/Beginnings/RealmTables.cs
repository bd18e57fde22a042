using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>Reads the tables of the realm. It doesn't open if some are missing, because players who then got too little would never get the rest.</summary>
static class RealmTables
{
    /// <summary>The columns that each table must have, and whether they hold numbers. A price that can't be read would count as 0.</summary>
    static readonly ILookup<string, (string Name, bool IsNumber)> Columns = ReadColumns();

    /// <exception cref="InvalidDataException">A table is missing or damaged.</exception>
    public static GameTables Read(RealmOptions options)
    {
        var folder = Path.GetFullPath(Path.Combine(options.Content, TableFiles.Folder));
        if (!Directory.Exists(folder))
            throw new InvalidDataException($"There is no folder {folder}, where the tables should be.");
        var tables = new GameTables();
        var files = TableFiles.Of(options.Mode, options.Content);
        tables.Load(files.Text, options.Report);
        foreach (var name in GameTables.Names)
        {
            if (tables[name] is not { } table)
                throw new InvalidDataException($"The table {name} is missing in {folder}. Put it back, and start again.");
            Check(table, Columns[name], row => files.FileOf(name, row));
        }
        return tables;
    }

    /// <summary>The rows of a list that only the realm uses; none if the file doesn't exist.</summary>
    /// <param name="numbers">The columns that hold numbers, with blanks between their names.</param>
    /// <param name="texts">The other columns that it must have.</param>
    /// <exception cref="InvalidDataException">The list is damaged.</exception>
    public static IReadOnlyList<TableRow> List(World world, string name, string numbers, string texts)
    {
        var file = Path.Combine(world.Options.Content, "Realm", name);
        if (!File.Exists(file))
            return [];
        var list = new CSVStream(name, EditedText.WithoutQuotes(EditedText.Read(file)), world.Report);
        Check(list, [.. numbers.Split(' ').Select(column => (column, true)), .. texts.Split(' ').Select(column => (column, false))], _ => file);
        return [.. list.Rows];
    }

    static void Check(CSVStream table, IEnumerable<(string Name, bool IsNumber)> columns, Func<string, string?> fileOf)
    {
        if (FaultIn(table, columns) is var (row, what))
            throw new InvalidDataException($"The table {table.FileName} in {fileOf(row)} is damaged{(row.Length > 0 ? $", in the row that begins with {row}" : "")}: {what}. Mend it, and start again.");
    }

    static (string Row, string What)? FaultIn(CSVStream table, IEnumerable<(string Name, bool IsNumber)> columns)
    {
        if (table.RowCount == 0)
            return ("", "it has no rows");
        if (columns.FirstOrDefault(column => !table.HasColumn(column.Name)).Name is { } missing)
            return ("", $"the column {missing} is missing, or there are no tabs between the columns");
        return table.Fault ?? columns.Where(column => column.IsNumber).Select(column => table.FindOtherThanNumber(column.Name)).FirstOrDefault(fault => fault != null);
    }

    static ILookup<string, (string Name, bool IsNumber)> ReadColumns()
    {
        using var file = new StreamReader(typeof(RealmTables).Assembly.GetManifestResourceStream("columns.tsv")!);
        return file.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries).Skip(1).Select(line => line.Split('\t'))
            .ToLookup(cells => cells[0], cells => (cells[1], cells[2].Split(' ')[0] is "key" or "number" or "row" or "string"));
    }
}
