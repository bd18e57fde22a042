namespace Larkon.Client;

/// <summary>
/// What the rules over the tables ask about the player's own things and the names that players gave. The player's state answers
/// once there is one.
/// </summary>
public interface IRulesHost
{
    bool IsGM { get; }

    bool IsHavingVIPbuf { get; }

    /// <summary>How many items the player carries.</summary>
    int ItemCount { get; }

    /// <summary>A value of the player's state or of the server's, or <see cref="Sentinel.ErrorValue"/>; the key says of which record.</summary>
    long GetPlayerData(long var, long key = 0);

    /// <summary>The row of "Commander" for one of the player's own commanders; 0 when there is none with this id.</summary>
    long GetOriginCMDID(long commander);

    /// <summary>Any commander that the client knows, the player's own first.</summary>
    IVarRecord? GetCommander(long commander);

    /// <summary>Who stands in the main positions of a formation, by the ids that all versions of a commander share.</summary>
    IReadOnlyCollection<long> GetCmdFormIDListOnFormation(long formation);

    /// <summary>The same for the support positions.</summary>
    IReadOnlyCollection<long> GetCmdFormIDListOnSupport(long formation);

    /// <summary>An item of the player's, or one that somebody else wears.</summary>
    IVarRecord? GetItemByEID_All(long item);

    /// <summary>The first of the player's items that are of this kind.</summary>
    IVarRecord? GetItemByID(long itemID);

    /// <summary>The item that is offered in an entry of the trade market.</summary>
    IVarRecord? FindTradeItem(long trade);

    /// <summary>A buff of the commander who fights on one side of the present battle.</summary>
    IVarRecord? FindBattleBuff(bool isLeft, long buff);

    /// <summary>Whether the mission that stands for buying something once is done.</summary>
    bool Is_QuestCom_OnceItem(long quest);

    string? GetPlayerName(string var, long account);

    string? GetGuildName(string var, long guild);
}
