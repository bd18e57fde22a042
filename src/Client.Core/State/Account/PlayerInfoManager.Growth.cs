namespace Larkon.Client;

/// <summary>The growth steps that commanders can take next.</summary>
public sealed partial class PlayerInfoManager
{
    /// <summary>The ids of the growth steps that a commander can take now, ascending. Below 100 they raise abilities, from 100 on they teach skills.</summary>
    public List<long> GetGrowthSatisfiedList(long cmdID) => GetCommander(cmdID) is not { } commander ? [] :
        [.. Tables.Rows("Growth_Commander").Select(row => row.ID).Where(step => CommanderGrowth.IsOpen(Tables, commander, step)).Order()];

    static GameTables Tables => CSVDataParser.Instance.Tables;
}
