namespace Larkon.Client;

/// <summary>Everything that the client knows about one account: its own values, and its nations with all their records.</summary>
public sealed partial class PlayerInfoManager
{
    readonly OrderedDictionary<long, Nation> nations = [];

    /// <summary>The account id; 0 for the player who is logged in.</summary>
    public long PAID { get; init; }

    /// <summary>The account's own values: money, level, settings.</summary>
    public InventoryBase NormalData { get; } = new(ENUMLIST._FIN_PC_START, ENUMLIST._FIN_PC_END);

    public bool IsGameMaster => NormalData.GetVarValue(ENUMLIST._FIN_PC_USERID_TYPE) == 1;

    /// <summary>The greeting that other players read at the castle; null if it is not known.</summary>
    public string? NoticeStr { get; set; }

    /// <summary>The account's main nation; null until the server has sent it.</summary>
    public Nation? MyNation { get; private set; }

    public Nation? GetNation(long nationID) => nations.GetValueOrDefault(nationID);

    /// <summary>Returns a nation of the account, and adds it if it is missing.</summary>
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

    /// <summary>Whether an enemy camp is defeated.</summary>
    public bool IsClearTroopsPos(long nationID, long troopsID) => GetTroopsPos(nationID, troopsID)?.GetVarValue(ENUMLIST._FIN_TROOPS_POS_WIN) == 1;

    public TroopsPos? GetTroopsPos(long nationID, long troopsID) => GetNation(nationID)?.TroopsPositions[troopsID];

    public bool IsHavingQuestIng(long questID) => MyNation?.QuestIngs[questID] != null;

    public bool IsHavingQuestCom(long questID) => MyNation?.QuestComs[questID] != null;

    /// <summary>Whether a mission can't be done any more. Items that can be bought only a few times have a mission that counts the purchases.</summary>
    /// <param name="purchasableCount">The remaining and the allowed number, such as "(2/3)"; empty if none remain.</param>
    public bool Is_QuestCom_OnceItem(long questID, out string purchasableCount)
    {
        var limit = Math.Max(CSVDataParser.Instance.GetCSVIntData("Quest", "QUEST_FIN_COUNT", questID), 1);
        var left = limit - (MyNation?.QuestComs[questID]?.GetCount(ENUMLIST._FIN_QUESTCOM_COUNT) ?? 0);
        purchasableCount = left > 0 ? $"({left}/{limit})" : "";
        return left <= 0;
    }
}
