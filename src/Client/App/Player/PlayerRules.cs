/*
 * Answers questions about the logged-in player for CSVDataParser, whose host it becomes when
 * CSPlayer is created; it keeps no state and reads CSPlayer at each call, so answers follow the
 * player's present data.
 */
namespace Larkon.Client;

/// <summary>Tells the rules and the texts about the player who is logged in.</summary>
class PlayerRules : IRulesHost
{
    static CSPlayer Player => CSPlayer.Instance;

    public bool IsGM => CSPlayer.IsGMAtLogin;

    public bool IsHavingVIPbuf => false;

    public int ItemCount => Player.MyNation?.Items.Count ?? 0;

    /// <summary>
    /// The arguments change places: var comes first here, key first in CSPlayer. Both are long, so
    /// the compiler would not notice a mix-up.
    /// </summary>
    public long GetPlayerData(long var, long key = 0) => Player.GetPlayerData(key, var);

    /// <summary>
    /// Gives 0 for an id below 1 or an unknown commander; other accounts' commanders are searched
    /// after the player's own.
    /// </summary>
    public long GetOriginCMDID(long commander) => Player.GetCommander(commander)?.OriginCMDID ?? 0;

    public IVarRecord? GetCommander(long commander) => Player.GetCommander(commander);

    public IReadOnlyCollection<long> GetCmdFormIDListOnFormation(long formation) => [];

    public IReadOnlyCollection<long> GetCmdFormIDListOnSupport(long formation) => [];

    public IVarRecord? GetItemByEID(long item) => Player.MyNation?.GetItemByEID(item);

    public IVarRecord? GetItemByID(long itemID) => Player.MyNation?.GetItemByID(itemID);

    public IVarRecord? FindTradeItem(long trade) => null;

    public IVarRecord? FindBattleBuff(bool isLeft, long buff) => null;

    public bool Is_QuestCom_OnceItem(long quest) => false;

    public string? GetPlayerName(string var, long account) => null;

    public string? GetGuildName(string var, long guild) => null;

    /// <summary>
    /// The array is a copy that can outlive this call, which the span cannot.
    /// </summary>
    public void OnMsg(string message, params ReadOnlySpan<long> arguments) => MsgSystem.OnMsg(message, arguments.ToArray());
}
