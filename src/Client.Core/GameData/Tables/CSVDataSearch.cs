namespace Larkon.Client;

/// <summary>The lists that can be searched.</summary>
public enum SearchType { DEFAULT, TRADE_CMD, TRADE_ITEM, RESOLUTION_CMD, MAKE_ITEM }

/// <summary>Finds commanders and items by a part of their names. Game masters also find commanders that can't be traded.</summary>
public sealed class CSVDataSearch : IAccountState
{
    const int MostHits = 20;

    readonly Dictionary<SearchType, List<(string Name, long ID)>> names = [];

    public static CSVDataSearch Instance => Singleton<CSVDataSearch>.Instance;

    static CSVDataParser Parser => CSVDataParser.Instance;

    /// <summary>Clears the names. The next search collects them again.</summary>
    public void Init() => names.Clear();

    /// <summary>Finds up to 20 ids whose names contain the text, in capitals or not. Null for an empty text.</summary>
    public IReadOnlyList<long>? GetList_SearchName(SearchType searchType, string? searchName)
    {
        if (string.IsNullOrEmpty(searchName) || searchType is < SearchType.TRADE_CMD or > SearchType.MAKE_ITEM)
            return null;
        if (!names.TryGetValue(searchType, out var list))
            names.Add(searchType, list = [.. Collect(searchType).Where(one => one.Name.Length > 0)]);
        return [.. list.Where(one => one.Name.Contains(searchName, StringComparison.OrdinalIgnoreCase)).Select(one => one.ID).Distinct().Take(MostHits)];
    }

    static IEnumerable<(string Name, long ID)> Collect(SearchType searchType) => searchType switch
    {
        SearchType.TRADE_CMD => Parser.Tables.Rows("Commander")
            .Where(row => Parser.Host.IsGM || TradeRules.IsTradable(Parser.Tables, row.ID))
            .Select(row => (NameOfCommander(row.ID), row.ID)),
        SearchType.TRADE_ITEM => Parser.Tables.Rows("Item")
            .Where(row => row.Number("ITEM_TRADE_AVAILABLE") == 0)
            .Select(row => (NameOfItem(row.ID), row.ID)),
        SearchType.RESOLUTION_CMD => Parser.GetKeyList_GaResolution(KeyOption._00)
            .Select(recipe => (NameOfCommander(recipe.Key), recipe.Value)),
        _ => Parser.ListMakeGainItem
            .Where(item => NameOfItem(item).Length > 0)
            .SelectMany(item => Parser.GetUniqueUsers(item).Select(NameOfCommander).Prepend(NameOfItem(item)).Select(name => (name, item))),
    };

    static string NameOfCommander(long originCmdID) => Parser.GetKoreanName("Commander2", "CMD_STRING", originCmdID) ?? "";

    static string NameOfItem(long item) => Parser.GetKoreanName("Item", "ITEM_NAME", item) ?? "";
}
