using System.Text.RegularExpressions;
using Larkon.Engine;

namespace Larkon.Client.Tests;

/// <summary>The client with the shipped content, for tests that collect the faults in it.</summary>
sealed partial class ShippedGame : IDisposable
{
    const int MostListed = 30;

    static readonly string Root = Path.GetDirectoryName(ContentFolders.Content)!;

    readonly List<string> faults = [];
    HashSet<string>? controls;

    public ShippedGame()
    {
        Game = new Game(assets: ContentFolders.Open());
        Log.Written += entry =>
        {
            if (entry.Level > LogLevel.Normal)
                Fault(entry.Text);
        };
        Parser = CSVDataParser.Instance;
    }

    public Game Game { get; }

    public CSVDataParser Parser { get; }

    /// <summary>The file, row or control that is being checked, for the list of faults.</summary>
    public string Place { get; set; } = "";

    /// <summary>The kind of each column's content, from a list that the programs for the tables use as well.</summary>
    public static IEnumerable<(string Table, string Column, string Kind)> Columns =>
        Lines("tools/world/columns.tsv").Select(cells => (cells[0], cells[1], cells[2]));

    /// <summary>The rows of a table in the source tree, without the first line.</summary>
    public static IEnumerable<string[]> Lines(string table) =>
        File.ReadLines(Path.Combine(Root, table)).Skip(1).Select(line => line.Split('\t'));

    public static IEnumerable<string> Sources => Directory.EnumerateFiles(Path.Combine(Root, "src"), "*.cs", SearchOption.AllDirectories);

    /// <summary>The templates of windows, without the parts that windows include: these get their sizes and texts from there.</summary>
    public IEnumerable<string> Windows => Game.Assets.Paths(AssetKind.Template)
        .Where(path => (path.StartsWith("GUI") || path.StartsWith("StartView/")) && !path.Contains("_GRP_") && !path.EndsWith("/Skin"));

    /// <summary>Whether a template has a control with this name, or code creates one as a copy.</summary>
    public bool HasControl(string name) => (controls ??= ReadControls()).Contains(name);

    public bool HasControls(string beginning) => HasControl(beginning) || controls!.Any(name => name.StartsWith(beginning, StringComparison.Ordinal));

    public void Fault(string what) => faults.Add($"{Place}: {what}");

    /// <summary>Ends the game. If there were faults, the test fails with the first of them.</summary>
    public void Dispose()
    {
        Game.Dispose();
        if (faults.Count > 0)
            Assert.Fail($"{faults.Count} faults\n{string.Join('\n', faults.Distinct().Take(MostListed))}");
    }

    HashSet<string> ReadControls()
    {
        var built = Windows.SelectMany(path => Game.Templates.TryBuild(path)?.AllBelow<PnxControl>() ?? []).Select(control => control.Name);
        return [.. built, .. Sources.SelectMany(file => Copy().Matches(File.ReadAllText(file))).Select(copy => copy.Groups[1].Value)];
    }

    [GeneratedRegex("AddControl_Duplicate\\(\\w+, \"([^\"]+)\"\\)")]
    private static partial Regex Copy();
}
