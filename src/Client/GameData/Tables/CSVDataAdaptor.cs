namespace Larkon.Client;

/// <summary>The texts of the tables: those that came with the game, and in their place those that a server mode brings along.</summary>
public sealed class CSVDataAdaptor(Assets assets, IReadOnlyDictionary<string, string>? replacements = null)
{
    readonly TableFiles shipped = new(assets.Paths(AssetKind.Text, TableFiles.Folder + "/").Select(path => assets.File(AssetKind.Text, path)!));

    /// <summary>The text of the table with this name, or none.</summary>
    public string? GetTextAsset(string name) => replacements?.GetValueOrDefault(name) ?? shipped.Text(name);
}
