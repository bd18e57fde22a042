namespace Larkon.Client;

/// <summary>Sets of commanders that strengthen a formation when all members are in it. The game calls them circles.</summary>
public sealed class CSCMDSetBufInfo
{
    public static CSCMDSetBufInfo Instance => Singleton<CSCMDSetBufInfo>.Instance;

    static GameTables Tables => CSVDataParser.Instance.Tables;

    static IRulesHost Host => CSVDataParser.Instance.Host;

    /// <summary>The sets that a commander belongs to, in the order of the table, or null.</summary>
    public IReadOnlyList<long>? GetCMDSetBufList(long originCmdID) => GetCMDSetBufListByFormID(CommanderRules.PersonOf(Tables, originCmdID));

    /// <inheritdoc cref="GetCMDSetBufList"/>
    public IReadOnlyList<long>? GetCMDSetBufListByFormID(long form) => CircleRules.Of(Tables, form).ToList() is { Count: > 0 } sets ? sets : null;

    /// <summary>The sets that are complete in a formation and have at least one member in a main position.</summary>
    public IReadOnlyList<long> GetCMDSetBufListOnFormation(long formation) =>
        [.. CircleRules.AtWork(Tables, Host.GetCmdFormIDListOnFormation(formation), PlacedIn(formation))];

    /// <summary>Whether a set is complete in a formation, in whatever positions.</summary>
    public bool IsBuffCmdInDisposition(long set, long formation) => CircleRules.IsComplete(Tables, set, PlacedIn(formation));

    /// <summary>The formation whose commanders also count for this one, or 0.</summary>
    public long GetPairFormID(long formation) => CircleRules.PairOf(formation);

    /// <summary>The members of a set, by the ids that all versions of a commander share.</summary>
    public IReadOnlyList<long> GetCmdSetBufinfoCmdList(long set) => [.. CircleRules.MembersOf(Tables, set)];

    static IReadOnlySet<long> PlacedIn(long formation) =>
        CircleRules.Placed(formation, one => [.. Host.GetCmdFormIDListOnFormation(one), .. Host.GetCmdFormIDListOnSupport(one)]);
}
