namespace Larkon.Client;

/// <summary>The texts of the tables that came with the game. A server mode can replace some of them.</summary>
public sealed class CSVDataAdaptor(Assets assets, IReadOnlyDictionary<string, string>? replacements = null)
{
    readonly TableFiles shipped = new(assets.Paths(AssetKind.Text, TableFiles.Folder + "/").Select(path => assets.File(AssetKind.Text, path)!));

    /// <summary>The text of the table with this name, or null.</summary>
    public string? GetTextAsset(string name) => replacements?.GetValueOrDefault(name) ?? shipped.Text(name);
}
