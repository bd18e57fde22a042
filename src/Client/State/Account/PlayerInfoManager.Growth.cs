namespace Larkon.Client;

/// <summary>What commanders can learn next.</summary>
public sealed partial class PlayerInfoManager
{
    /// <summary>The steps of growth that are open to a commander, rising: abilities below 100, skills from there on.</summary>
    public List<long> GetGrowthSatisfiedList(long cmdID) => GetCommander(cmdID) is not { } commander ? [] :
        [.. Tables.Rows("Growth_Commander").Select(row => row.ID).Where(step => CommanderGrowth.IsOpen(Tables, commander, step)).Order()];

    static GameTables Tables => CSVDataParser.Instance.Tables;
}
