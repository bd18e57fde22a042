using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>Reads the tables of the realm. It doesn't open if some are missing, because players who then got too little would never get the rest.</summary>
static class RealmTables
{
    /// <exception cref="InvalidDataException">A table is missing or damaged.</exception>
    public static GameTables Read(RealmOptions options)
    {
        var folder = Path.GetFullPath(Path.Combine(options.Content, TableFiles.Folder));
        if (!Directory.Exists(folder))
            throw new InvalidDataException($"There is no folder {folder}, where the tables should be.");
        var tables = new GameTables();
        var (usual, ofMode) = (TableFiles.Of(ServerMode.NORMAL, options.Content), TableFiles.Of(options.Mode, options.Content));
        tables.Load(table => ofMode.Text(table) ?? usual.Text(table), options.Report);
        foreach (var name in GameTables.Names)
        {
            if (tables[name] is not { } table)
                throw new InvalidDataException($"The table {name} is missing in {folder}. Put it back, and start again.");
            Check(table, row => ofMode.FileOf(name, row) ?? usual.FileOf(name, row));
        }
        return tables;
    }

    /// <summary>The rows of a list that only the realm uses; none if the file doesn't exist.</summary>
    /// <exception cref="InvalidDataException">The list is damaged.</exception>
    public static IReadOnlyList<TableRow> List(World world, string name)
    {
        var file = Path.Combine(world.Options.Content, "Realm", name);
        if (!File.Exists(file))
            return [];
        var list = new CSVStream(name, File.ReadAllText(file), world.Report);
        Check(list, _ => file);
        return [.. list.Rows];
    }

    static void Check(CSVStream table, Func<string, string?> fileOf)
    {
        if ((table.Gap ?? table.FindMisspeltNumber()) is var (row, what))
            throw new InvalidDataException($"The table {table.FileName} in {fileOf(row)} is damaged: {(row.Length > 0 ? $"row {row}" : "it")} {what}. Mend it, and start again.");
    }
}
