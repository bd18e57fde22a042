namespace Larkon.Client;

/// <summary>All that the client knows of one account: its own values, and its realms with everything in them.</summary>
public sealed partial class PlayerInfoManager
{
    readonly OrderedDictionary<long, Nation> nations = [];

    /// <summary>The account, 0 for the player's own.</summary>
    public long PAID { get; init; }

    /// <summary>The account's own values: money, level, settings.</summary>
    public InventoryBase NormalData { get; } = new(ENUMLIST._FIN_PC_START, ENUMLIST._FIN_PC_END);

    public bool IsGameMaster => NormalData.GetVarValue(ENUMLIST._FIN_PC_USERID_TYPE) == 1;

    /// <summary>What the lord has written for everybody to read, or none.</summary>
    public string? NoticeStr { get; set; }

    /// <summary>The account's realm itself, or none before it came in.</summary>
    public Nation? MyNation { get; private set; }

    public Nation? GetNation(long nationID) => nations.GetValueOrDefault(nationID);

    /// <summary>A realm of the account, or a new one.</summary>
    public Nation AddNewNation(long nationID)
    {
        if (!nations.TryGetValue(nationID, out var nation))
            nations.Add(nationID, nation = new Nation(nationID));
        if (nationID == GlobalVar.CONST_PLAYERNATIONID)
            MyNation = nation;
        return nation;
    }

    public bool DeleteNation(long nationID)
    {
        if (nationID == GlobalVar.CONST_PLAYERNATIONID)
            MyNation = null;
        return nations.Remove(nationID);
    }

    /// <summary>Whether an enemy camp has been taken.</summary>
    public bool IsClearTroopsPos(long nationID, long troopsID) => GetTroopsPos(nationID, troopsID)?.GetVarValue(ENUMLIST._FIN_TROOPS_POS_WIN) == 1;

    public TroopsPos? GetTroopsPos(long nationID, long troopsID) => GetNation(nationID)?.TroopsPositions[troopsID];

    public bool IsHavingQuestIng(long questID) => MyNation?.QuestIngs[questID] != null;

    public bool IsHavingQuestCom(long questID) => MyNation?.QuestComs[questID] != null;

    /// <summary>Whether a mission can't be done again, such as one that stands for buying something once.</summary>
    /// <param name="purchasableCount">How often it still can, as "(2/3)"; empty when it can't.</param>
    public bool Is_QuestCom_OnceItem(long questID, out string purchasableCount)
    {
        var limit = Math.Max(CSVDataParser.Instance.GetCSVIntData("Quest", "QUEST_FIN_COUNT", questID), 1);
        var left = limit - (MyNation?.QuestComs[questID]?.GetCount(ENUMLIST._FIN_QUESTCOM_COUNT) ?? 0);
        purchasableCount = left > 0 ? $"({left}/{limit})" : "";
        return left <= 0;
    }
}
