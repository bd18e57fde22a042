using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>What a level of a building costs, or what there is to pay it with.</summary>
readonly record struct LevelCost(long Fame, long Silver, long Iron)
{
    public static LevelCost Purse => new(Owned(_FIN_PC_FAME), Owned(_FIN_PC_SILVER), Owned(_FIN_PC_IRON));

    public static LevelCost Of(long building, long level)
    {
        var data = CSVDataParser.Instance;
        var table = TableOf(building);
        var prefix = data.GetCSVData("BldBase", "BLD_BASE_INFO_COLNAME", building);
        return new(Cost("_REQ_FAME"), Cost("_REQ_SILVER"), Cost("_REQ_IRON"));

        long Cost(string column) => data.GetCSVIntData(table, prefix + column, level);
    }

    /// <summary>The table with the levels of a building.</summary>
    public static string TableOf(long building) => CSVDataParser.Instance.GetCSVData("BldBase", "BLD_BASE_INFO_FILENAME", building) ?? "";

    public bool Covers(LevelCost cost) => Fame >= cost.Fame && Silver >= cost.Silver && Iron >= cost.Iron;

    public static LevelCost operator -(LevelCost one, LevelCost other) =>
        new(one.Fame - other.Fame, one.Silver - other.Silver, one.Iron - other.Iron);

    public static LevelCost operator +(LevelCost one, LevelCost other) =>
        new(one.Fame + other.Fame, one.Silver + other.Silver, one.Iron + other.Iron);

    /// <summary>What the next levels of a building cost together.</summary>
    public static LevelCost OfNext(long building, long levels)
    {
        var sum = default(LevelCost);
        for (var level = CSPlayer.Instance.GetBuildingLV(building); levels > 0; levels--)
            sum += Of(building, ++level);
        return sum;
    }

    /// <summary>"1,200 silver, 40 fame", as it stands in a sentence.</summary>
    public string InWords => string.Join(", ", new[] { (Silver, 3900054), (Fame, 3900056), (Iron, 3900187) }
        .Where(part => part.Item1 > 0)
        .Select(part => $"{CSUtils.GetString_Currency(part.Item1)} {StringManager.Instance.GetString_KR(part.Item2)?.ToLowerInvariant()}"));

    static long Owned(long var) => Math.Max(0, CSPlayer.Instance.GetPlayerData(0, var));
}
