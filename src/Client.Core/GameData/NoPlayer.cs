/*
 * Answers each question with "nothing there": false, 0, null, an empty collection or the error
 * value, so that the rules need no check of their own for a missing player. The members are
 * virtual, so a derived class can replace them one by one.
 */
namespace Larkon.Client;

/// <summary>Answers the questions of the rules while no player is logged in.</summary>
class NoPlayer : IRulesHost
{
    public virtual bool IsGM => CSPlayer.IsGMAtLogin;

    public virtual bool IsHavingVIPbuf => false;

    public virtual int ItemCount => 0;

    /// <summary>
    /// The interface promises this value for unknown data; 0 could be mistaken for a real amount.
    /// </summary>
    public virtual long GetPlayerData(long var, long key = 0) => Sentinel.ErrorValue;

    public virtual long GetOriginCMDID(long commander) => 0;

    public virtual IVarRecord? GetCommander(long commander) => null;

    public virtual IReadOnlyCollection<long> GetCmdFormIDListOnFormation(long formation) => [];

    public virtual IReadOnlyCollection<long> GetCmdFormIDListOnSupport(long formation) => [];

    public virtual IVarRecord? GetItemByEID(long item) => null;

    /// <summary>
    /// Passes through GetItemByEID, so overriding that method changes both lookups.
    /// </summary>
    public virtual IVarRecord? GetItemByEID_All(long item) => GetItemByEID(item);

    public virtual IVarRecord? GetItemByID(long itemID) => null;

    public virtual IVarRecord? FindTradeItem(long trade) => null;

    public virtual IVarRecord? FindBattleBuff(bool isLeft, long buff) => null;

    public virtual bool Is_QuestCom_OnceItem(long quest) => false;

    public virtual string? GetPlayerName(string var, long account) => null;

    public virtual string? GetGuildName(string var, long guild) => null;
}
