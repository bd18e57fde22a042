using System.Text.RegularExpressions;
using Larkon.Engine;

namespace Larkon.Client.Tests;

/// <summary>The client with the content that ships, without a window, and a list of everything that is wrong with it.</summary>
sealed partial class ShippedGame : IDisposable
{
    const int Told = 30;

    static readonly string Root = Path.GetDirectoryName(ContentFolders.Content)!;

    /// <summary>Templates leave a piece of some names, "{w}_BTN_Search", to those that include them.</summary>
    static readonly Lazy<Regex> ControlNames = new(() =>
    {
        var named = Directory.EnumerateFiles(ContentFolders.Content, "*.xml", SearchOption.AllDirectories).SelectMany(file => Name().Matches(File.ReadAllText(file)));
        var copied = Sources.SelectMany(file => Copy().Matches(File.ReadAllText(file)));
        var names = named.Concat(copied).Select(match => Piece().Replace(match.Groups[1].Value, "[^_]+")).Distinct();
        return new Regex($"^({string.Join('|', names)})$", RegexOptions.CultureInvariant);
    });

    readonly List<string> faults = [];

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

    /// <summary>What is being looked at, for the list of faults.</summary>
    public string Place { get; set; } = "";

    /// <summary>What each column holds, as the programs that write the tables know it.</summary>
    public static IEnumerable<(string Table, string Column, string Kind)> Columns =>
        Lines("tools/world/columns.tsv").Select(cells => (cells[0], cells[1], cells[2]));

    /// <summary>The rows of a file of the source tree.</summary>
    public static IEnumerable<string[]> Lines(string table) =>
        File.ReadLines(Path.Combine(Root, table)).Skip(1).Select(line => line.Split('\t'));

    public static IEnumerable<string> Sources => Directory.EnumerateFiles(Path.Combine(Root, "src"), "*.cs", SearchOption.AllDirectories);

    /// <summary>Whether a template has a control of this name, or code copies one under it.</summary>
    public static bool HasControl(string name) => ControlNames.Value.IsMatch(name);

    public void Fault(string what) => faults.Add($"{Place}: {what}");

    /// <summary>Ends the game, and the test with the first faults.</summary>
    public void Dispose()
    {
        Game.Dispose();
        if (faults.Count > 0)
            Assert.Fail($"{faults.Count} faults\n{string.Join('\n', faults.Distinct().Take(Told))}");
    }

    [GeneratedRegex("\\bname=\"([^\"]+)\"")]
    private static partial Regex Name();

    [GeneratedRegex("\\{\\w+\\}")]
    private static partial Regex Piece();

    [GeneratedRegex("AddControl_Duplicate\\(\\w+, \"([^\"]+)\"\\)")]
    private static partial Regex Copy();
}
