using Larkon.Engine;

namespace Larkon.Client.Tests;

/// <summary>The client with the content that ships, without a window, and a list of everything that is wrong with it.</summary>
sealed class ShippedGame : IDisposable
{
    const int Told = 30;

    static readonly string Root = Path.GetDirectoryName(ContentFolders.Content)!;

    readonly SortedSet<string> missing = new(StringComparer.Ordinal);
    readonly List<string> faults = [];

    public ShippedGame()
    {
        var waiting = TextFunctions.Unhandled.Select(function => function.Split(' ')[^1]).ToList();
        Game = new Game(assets: ContentFolders.Open());
        Log.Written += entry =>
        {
            if (waiting.Find(entry.Text.Contains) is { } function)
                Missing($"text function {function}");
            else if (entry.Level > LogLevel.Normal)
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

    public void Fault(string what) => faults.Add($"{Place}: {what}");

    /// <summary>Something that no feature has brought along yet. It is told, and breaks nothing.</summary>
    public void Missing(string what) => missing.Add(what);

    /// <summary>Ends the game, and the test with the first faults.</summary>
    public void Dispose()
    {
        Game.Dispose();
        foreach (var what in missing)
            TestContext.Current.TestOutputHelper?.WriteLine($"Not there yet: {what}");
        if (faults.Count > 0)
            Assert.Fail($"{faults.Count} faults\n{string.Join('\n', faults.Distinct().Take(Told))}");
    }
}
