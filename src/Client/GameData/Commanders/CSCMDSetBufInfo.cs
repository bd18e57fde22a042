namespace Larkon.Client;

/// <summary>
/// Commanders who belong together strengthen a formation when all of them stand in it. All versions of a commander share one id, the
/// form id, by which sets know their members.
/// </summary>
public sealed class CSCMDSetBufInfo
{
    // Some formations count the places of another one as well. The other way round it is not so.
    static readonly Dictionary<long, long> Pairs = new()
    {
        [2450] = 10, [2460] = 20, [2470] = 30, [2480] = 40, [2490] = 50, [2500] = 60, [2510] = 70, [2520] = 80, [2530] = 90, [2540] = 250,
    };

    static readonly string[] Members = ["CSI_CMD1", "CSI_CMD2", "CSI_CMD3", "CSI_CMD4", "CSI_CMD5", "CSI_CMD6"];

    public static CSCMDSetBufInfo Instance => Singleton<CSCMDSetBufInfo>.Instance;

    static CSVDataParser Parser => CSVDataParser.Instance;

    /// <summary>The sets that a commander belongs to, in the order of the table, or none.</summary>
    public IReadOnlyList<long>? GetCMDSetBufList(long originCmdID) => GetCMDSetBufListByFormID(FormOf(originCmdID));

    /// <inheritdoc cref="GetCMDSetBufList"/>
    public IReadOnlyList<long>? GetCMDSetBufListByFormID(long form)
    {
        var rows = Parser.Tables.Rows("CommanderSetInfo").Where(row => Members.Any(member => row.Number(member) == form));
        long[] sets = form > 0 ? [.. rows.Select(row => row.ID)] : [];
        return sets.Length > 0 ? sets : null;
    }

    /// <summary>The sets that are complete in a formation and have somebody in its main positions.</summary>
    public IReadOnlyList<long> GetCMDSetBufListOnFormation(long formation)
    {
        var placed = PlacedIn(formation);
        return
        [
            .. Parser.Host.GetCmdFormIDListOnFormation(formation)
                .SelectMany(form => GetCMDSetBufListByFormID(form) ?? [])
                .Distinct()
                .Where(set => GetCmdSetBufinfoCmdList(set).All(placed.Contains)),
        ];
    }

    /// <summary>Whether a set is complete in a formation, wherever its members stand.</summary>
    public bool IsBuffCmdInDisposition(long set, long formation) => GetCmdSetBufinfoCmdList(set).All(PlacedIn(formation).Contains);

    /// <summary>The formation whose places count as well, or 0.</summary>
    public long GetPairFormID(long formation) => Pairs.GetValueOrDefault(formation / 10 * 10);

    /// <summary>The members of a set, by the ids that they keep whatever becomes of them.</summary>
    public IReadOnlyList<long> GetCmdSetBufinfoCmdList(long set) =>
        [.. Members.Select(member => Parser.Tables.GetCSVIntData("CommanderSetInfo", member, set)).Where(commander => commander > 0).Select(FormOf)];

    static long FormOf(long originCmdID) => Parser.GetCSVIntData("Commander2", "CMD_FORM_ID", originCmdID);

    HashSet<long> PlacedIn(long formation)
    {
        var host = Parser.Host;
        HashSet<long> placed = [.. host.GetCmdFormIDListOnFormation(formation), .. host.GetCmdFormIDListOnSupport(formation)];
        if (GetPairFormID(formation) is > 0 and var pair)
            placed.UnionWith([.. host.GetCmdFormIDListOnFormation(pair), .. host.GetCmdFormIDListOnSupport(pair)]);
        return placed;
    }
}
