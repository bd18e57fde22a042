namespace Larkon.Client;

/// <summary>The circles of the player's commanders, who strengthen a formation when all of them stand in it.</summary>
public sealed class CSCMDSetBufInfo
{
    public static CSCMDSetBufInfo Instance => Singleton<CSCMDSetBufInfo>.Instance;

    static GameTables Tables => CSVDataParser.Instance.Tables;

    static IRulesHost Host => CSVDataParser.Instance.Host;

    /// <summary>The sets that a commander belongs to, in the order of the table, or none.</summary>
    public IReadOnlyList<long>? GetCMDSetBufList(long originCmdID) => GetCMDSetBufListByFormID(CommanderRules.PersonOf(Tables, originCmdID));

    /// <inheritdoc cref="GetCMDSetBufList"/>
    public IReadOnlyList<long>? GetCMDSetBufListByFormID(long form) => CircleRules.Of(Tables, form).ToList() is { Count: > 0 } sets ? sets : null;

    /// <summary>The sets that are complete in a formation and have somebody in its main positions.</summary>
    public IReadOnlyList<long> GetCMDSetBufListOnFormation(long formation) =>
        [.. CircleRules.AtWork(Tables, Host.GetCmdFormIDListOnFormation(formation), PlacedIn(formation))];

    /// <summary>Whether a set is complete in a formation, wherever its members stand.</summary>
    public bool IsBuffCmdInDisposition(long set, long formation) => CircleRules.IsComplete(Tables, set, PlacedIn(formation));

    /// <summary>The formation whose places count as well, or 0.</summary>
    public long GetPairFormID(long formation) => CircleRules.PairOf(formation);

    /// <summary>The members of a set, by the ids that they keep whatever becomes of them.</summary>
    public IReadOnlyList<long> GetCmdSetBufinfoCmdList(long set) => [.. CircleRules.MembersOf(Tables, set)];

    static IReadOnlySet<long> PlacedIn(long formation) =>
        CircleRules.Placed(formation, one => [.. Host.GetCmdFormIDListOnFormation(one), .. Host.GetCmdFormIDListOnSupport(one)]);
}
