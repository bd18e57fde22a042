namespace Larkon.Client;

/// <summary>Gives the rules access to the player's data, and to names that players have chosen. Without a player, <see cref="NoPlayer"/> answers.</summary>
public interface IRulesHost
{
    bool IsGM { get; }

    bool IsHavingVIPbuf { get; }

    /// <summary>The number of items that the player has.</summary>
    int ItemCount { get; }

    /// <summary>A value of the player or of the server, or <see cref="Sentinel.ErrorValue"/>. The key selects the record.</summary>
    long GetPlayerData(long var, long key = 0);

    /// <summary>The row of "Commander" for one of the player's commanders, or 0.</summary>
    long GetOriginCMDID(long commander);

    /// <summary>A commander that the client knows. The player's own ones are searched first.</summary>
    IVarRecord? GetCommander(long commander);

    /// <summary>The commanders in the main positions of a formation, by the ids that all versions of a commander share.</summary>
    IReadOnlyCollection<long> GetCmdFormIDListOnFormation(long formation);

    /// <summary>The commanders in the support positions of a formation, by the ids that all versions of a commander share.</summary>
    IReadOnlyCollection<long> GetCmdFormIDListOnSupport(long formation);

    /// <summary>An item of the player, or one that another player's commander wears.</summary>
    IVarRecord? GetItemByEID_All(long item);

    /// <summary>The player's first item of this kind.</summary>
    IVarRecord? GetItemByID(long itemID);

    /// <summary>The item of an offer at the trading post.</summary>
    IVarRecord? FindTradeItem(long trade);

    /// <summary>A buff of the commander on one side of the present battle.</summary>
    IVarRecord? FindBattleBuff(bool isLeft, long buff);

    /// <summary>Whether the player has bought something that can be bought only once. The mission stands for the purchase.</summary>
    bool Is_QuestCom_OnceItem(long quest);

    string? GetPlayerName(string var, long account);

    string? GetGuildName(string var, long guild);
}
