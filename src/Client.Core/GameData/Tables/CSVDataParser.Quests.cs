namespace Larkon.Client;

public enum GoodsType { ITEM, COMMANDER, ALL, DEFAULT }

/// <summary>The missions on the pages of achievements, and the building levels that have a mission or a message.</summary>
public sealed partial class CSVDataParser
{
    const string Pages = "AchievePageQuest";

    const int ShortestMessage = 6;

    // The buildings with messages about their levels, and the table and column of these messages.
    static readonly (long Building, string Table, string Message)[] Buildings =
    [
        (GameConstants.MainBuildingID, "BldCastle", "BLD_CAST_MESSAGE_1"),
        (GameConstants.TrainingBuildingID, "BldTrainingGround", "BLD_TRAG_MESSAGE_1"),
        (GameConstants.StoreBuildingID, "BldShop", "BLD_SHOP_MESSAGE_1"),
        (GameConstants.TavernBuildingID, "BldTavern", "BLD_TAVE_MESSAGE_1"),
        (GameConstants.PrivateHouseBID_Start, "BldPrivateHouse", "BLD_HOUS_MESSAGE_1"),
    ];

    readonly OrderedDictionary<long, long> achievePageQuestCheckUnlock = [];

    /// <summary>Depends on the player's buildings, and so is cleared at logout.</summary>
    sealed class BuildingLevels : IAccountState
    {
        public Dictionary<long, SortedSet<long>> Levels { get; } = [];
    }

    /// <summary>The levels of each building, from the present one up, that have a mission or a message. Filled when the player's buildings are known.</summary>
    public IReadOnlyDictionary<long, SortedSet<long>> buildingMaxLevelUpDic => Singleton<BuildingLevels>.Instance.Levels;

    /// <summary>The missions for collecting items or commanders; null for other types.</summary>
    public IReadOnlyList<long>? GetList_AchieveQuest(GoodsType type) => type switch
    {
        GoodsType.ITEM => [153, 154, 155, 156, 157, 158],
        GoodsType.COMMANDER => [171, 172, 173, 174, 175, 176, 177, 178, 179, 180, 181, 182],
        _ => null,
    };

    public bool IsAchievePageQuest(long quest) => achievePageQuestCheckUnlock.ContainsKey(quest);

    public List<long> GetAllAchievePageQuestIDs() => [.. achievePageQuestCheckUnlock.Keys];

    public long GetAchievePageQuestCheckUnlock(long quest) => achievePageQuestCheckUnlock.GetValueOrDefault(quest);

    /// <summary>The missions of one type on a page.</summary>
    public List<long> GetList_AchievePageQuest(long page, long type) =>
        [.. OnPage(page).Where(row => row.Number("APQ_TYPE") == type).Select(row => row.Number("APQ_QUEST_ID"))];

    /// <summary>The id of the text on a page's tab, or 0.</summary>
    public long GetAchievePageTabStr(long page) => OnPage(page).Select(row => row.Number("APQ_PAGE_TAB_STR")).FirstOrDefault();

    /// <summary>All badges, the highest first.</summary>
    public List<long> GetBadgeList() => [.. Tables.Rows("Badge").Select(row => row.ID).OrderDescending()];

    /// <summary>The message of a building that reaches a level, or null.</summary>
    public string? GetBuildingMessage(long building, long level) =>
        Array.Find(Buildings, one => one.Building == building) is { Table: { } table, Message: var message }
        && Tables.GetCSVData(table, message, level) is { Length: >= ShortestMessage } text
            ? text
            : null;

    public void Init_BuildingMaxLevelUpDic()
    {
        var buildingLevels = Singleton<BuildingLevels>.Instance.Levels;
        buildingLevels.Clear();
        var present = Buildings.ToDictionary(one => one.Building, one => Math.Max(Host.GetPlayerData(ENUMLIST._FIN_PC_BLD_LV, one.Building), 0));
        foreach (var quest in Tables.Rows("Quest").Where(row => row.Number("QUEST_COM_SORT1") == MissionRules.Building))
        {
            var (building, level) = (quest.Number("QUEST_COM_TYPE1"), quest.Number("QUEST_COM_VALUE1"));
            if (level < present.GetValueOrDefault(building, level))
                continue;
            if (!buildingLevels.TryGetValue(building, out var levels))
                buildingLevels.Add(building, levels = []);
            levels.Add(level);
        }
        foreach (var (building, table, message) in Buildings)
        {
            var told = Tables.Rows(table).Where(row => row.ID >= present[building] && row.Text(message)?.Length >= ShortestMessage);
            if (buildingLevels.TryGetValue(building, out var levels))
                levels.UnionWith(told.Select(row => row.ID));
        }
    }

    void Init_AchievePageQuestSet()
    {
        achievePageQuestCheckUnlock.Clear();
        foreach (var row in Tables.Rows(Pages))
        {
            if (row.Number("APQ_QUEST_ID") is > 0 and var quest)
                achievePageQuestCheckUnlock[quest] = row.Number("APQ_CHECK_UNLOCK");
        }
    }

    IEnumerable<TableRow> OnPage(long page) => Tables.Rows(Pages).Where(row => row.ID > 0 && row.Number("APQ_PAGE") == page).OrderBy(row => row.ID);
}
