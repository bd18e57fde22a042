using Larkon.Engine;
using Larkon.Shared;

namespace Larkon.Client.Tests;

/// <summary>A logged-in player of a game with a few small tables.</summary>
sealed class TestPlayer : NoPlayer
{
    /// <param name="tables">Each table as its name and its lines, with blanks between the cells.</param>
    public TestPlayer(params ReadOnlySpan<string> tables)
    {
        var found = new Dictionary<string, string>();
        foreach (var table in tables)
        {
            var name = table[..table.IndexOf('\n')].Trim();
            found[name] = string.Join('\n', table.Split('\n')[1..].Select(line => string.Join('\t', line.Split(' ', StringSplitOptions.RemoveEmptyEntries))));
        }
        _ = new Game();
        Parser = CSVDataParser.Instance;
        Parser.Host = this;
        Parser.Load(found.GetValueOrDefault);
    }

    public CSVDataParser Parser { get; }

    public Dictionary<long, long> Values { get; } = [];

    public Dictionary<long, long> Commanders { get; } = [];

    public Dictionary<long, IVarRecord> Items { get; } = [];

    public Dictionary<long, long[]> Formations { get; } = [];

    public Dictionary<long, long[]> Supports { get; } = [];

    /// <summary>The ids of the positions that the player has won.</summary>
    public HashSet<long> Won { get; } = [];

    public override int ItemCount => Items.Count;

    public override long GetPlayerData(long var, long key = 0) =>
        var == ENUMLIST._FIN_TROOPS_POS_WIN ? Won.Count(key.Equals) : Values.GetValueOrDefault(var, Sentinel.ErrorValue);

    public override long GetOriginCMDID(long commander) => Commanders.GetValueOrDefault(commander);

    public override IVarRecord? GetItemByEID(long item) => Items.GetValueOrDefault(item);

    public override IReadOnlyCollection<long> GetCmdFormIDListOnFormation(long formation) => Formations.GetValueOrDefault(formation, []);

    public override IReadOnlyCollection<long> GetCmdFormIDListOnSupport(long formation) => Supports.GetValueOrDefault(formation, []);
}

/// <summary>An item or a commander with a few values.</summary>
sealed class TestRecord : Dictionary<long, long>, IVarRecord
{
    public long GetVarValue(long key) => this.GetValueOrDefault(key, Sentinel.ErrorValue);
}
