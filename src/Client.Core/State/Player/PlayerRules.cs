/*
 * Answers questions about the player for the CSV data parser, whose Host is set to an instance of
 * this class when CSPlayer is created. It stores nothing itself: each member forwards to the
 * current CSPlayer, to another singleton or to the search in Elsewhere.
 */
namespace Larkon.Client;

/// <summary>Gives the data of the logged-in player to rules and texts.</summary>
sealed class PlayerRules : IRulesHost
{
    /// <summary>
    /// Looked up on each use, because a logout replaces the CSPlayer and a stored reference would
    /// go stale.
    /// </summary>
    static CSPlayer Player => CSPlayer.Instance;

    public bool IsGM => Player.IsGM;

    public bool IsHavingVIPbuf => Player.IsHavingVIPbuf;

    public int ItemCount => Player.MyNation?.Items.Count ?? 0;

    /// <summary>
    /// The order of the arguments is swapped on purpose: callers pass the var first, CSPlayer takes
    /// the key first.
    /// </summary>
    public long GetPlayerData(long var, long key = 0) => Player.GetPlayerData(key, var);

    public long GetOriginCMDID(long commander) => Player.GetOriginCMDID(commander);

    public IVarRecord? GetCommander(long commander) => Player.GetCommander(commander);

    public IReadOnlyCollection<long> GetCmdFormIDListOnFormation(long formation) => Player.GetCmdFormIDListOnFormation(formation);

    public IReadOnlyCollection<long> GetCmdFormIDListOnSupport(long formation) => Player.GetCmdFormIDListOnSupport(formation);

    public IVarRecord? GetItemByEID_All(long item) => Player.GetItemByEID_All(item);

    public IVarRecord? GetItemByID(long itemID) => Player.MyNation?.GetItemByID(itemID);

    public IVarRecord? FindTradeItem(long trade) => Elsewhere.Find(Sought.TradeItem, trade);

    /// <summary>
    /// The side picks the kind, and the first search method that returns a record wins.
    /// </summary>
    public IVarRecord? FindBattleBuff(bool isLeft, long buff) => Elsewhere.Find(isLeft ? Sought.LeftBattleBuff : Sought.RightBattleBuff, buff);

    public bool Is_QuestCom_OnceItem(long quest) => Player.GetPlayerInfo(0).Is_QuestCom_OnceItem(quest, out _);

    public string? GetPlayerName(string var, long account) => CSUsersInfo.Instance.GetPlayerName(var, account);

    public string? GetGuildName(string var, long guild) => GuildManager.Instance.GetGuildName(var, guild);
}
