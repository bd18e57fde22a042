/*
 * Reads the state of the battle for the rest of the manager without changing it. Questions about
 * the battle as a whole go through VarValue to Battledata, sides and fighters come from Battledata
 * directly, and force values come from the player's data. The static finders go through Instance,
 * and those for buffs depend on which commanders currently hold the two stage slots.
 */
using static Larkon.Client.CSBattleObjectMgr.PositionType;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>Answers questions about the battle.</summary>
public sealed partial class CSBattleObjectMgr
{
    static CSPlayer Player => CSPlayer.Instance;

    static CSVDataParser Data => CSVDataParser.Instance;

    /// <summary>Whether the opponent is another player.</summary>
    public bool IsPVP() => (int)VarValue(_FIN_BTL_TYPE) == (int)BattleStyle.BattleStyle_PVP;

    /// <summary>
    /// True if the battle's nation id equals the constant; a missing var is compared as
    /// Sentinel.ErrorValue.
    /// </summary>
    public bool IsAutoPVP() => VarValue(_FIN_BTL_NID) == GlobalVar.CONST_OTHERNATIONID;

    public BattleDetailType GetBattleDetailType() => (BattleDetailType)(int)VarValue(_FIN_BTL_DETAIL_TYPE);

    public bool IsBattleDetailType_FreeWar() => GetBattleDetailType() == BattleDetailType.BattleDetailType_FreeWar;

    /// <summary>Whether players compete without real losses in this kind of battle: all commanders are restored afterwards.</summary>
    public static bool IsContest(BattleDetailType kind) => kind is BattleDetailType.BattleDetailType_Duel or BattleDetailType.BattleDetailType_Compete
        or BattleDetailType.BattleDetailType_ManToMan or BattleDetailType.BattleDetailType_Chaos_Mock;

    /// <summary>A var of the whole battle, or <see cref="Sentinel.ErrorValue"/>.</summary>
    public long VarValue(long var) => Battledata.GetVarValue(var, out var value) ? value : Sentinel.ErrorValue;

    public CSBattleObject? GetBattleObject(long cmd_id) => Battledata.GetBattleObject(cmd_id);

    public bool IsMyCMD(long cmd_id) => Battledata.IsMyCMD(cmd_id);

    public bool IsLeftCommander(long cmd_id) => Battledata.IsLeftCommander(cmd_id);

    /// <summary>Whether at least one side has no soldiers left.</summary>
    public bool IsDecided => Battledata.BattleObjects.Where(one => GetCurForceOrHp(one.Key) > 0).Select(one => IsLeftCommander(one.Key)).Distinct().Count() < 2;

    /// <summary>
    /// Tells where the commander stands on the stage, whichever side he fights for.
    /// </summary>
    public static bool IsLeftPosition(PositionType position) => position is Left or LeftOtherTeam;

    /// <summary>
    /// Tells which side he fights for: MakeMyTeamSprites puts a left commander at RightMyTeam, so
    /// that he stands on the right but still counts as left here.
    /// </summary>
    public static bool IsLeftTeamPosition(PositionType position) => position is Left or RightMyTeam;

    /// <summary>
    /// Goes by the place on the stage, so LeftOtherTeam gives LEFT although its commander fights
    /// for the right. Any value other than the two right positions also gives LEFT.
    /// </summary>
    public static KXDirection GetDirection(PositionType position) => position is Right or RightMyTeam ? KXDirection.RIGHT : KXDirection.LEFT;

    /// <summary>The nation id of the first commander on the right, or 0.</summary>
    public long GetEnemyNationID()
    {
        // The first match in the enumeration order of BattleObjects decides, so the result stands
        // for the whole side only if its commanders share a nation.
        foreach (var (id, _) in Battledata.BattleObjects)
        {
            if (!IsLeftCommander(id))
                return Player.GetPlayerInfo(0).GetNationIDByCommander(id);
        }
        return 0;
    }

    /// <summary>
    /// The argument is ignored, as there is one battle per Instance.
    /// </summary>
    [Finds(Sought.Battle)]
    static CSBattleData FindBattle(long any) => Instance.Battledata;

    [Finds(Sought.BattleObject)]
    static CSBattleObject? FindFighter(long id) => Instance.GetBattleObject(id);

    /// <summary>
    /// Searches the buffs of whoever is in the left stage slot, who may be a commander of the right
    /// side. Gives null if no fighter is found for that slot.
    /// </summary>
    [Finds(Sought.LeftBattleBuff)]
    static CSBuff? FindLeftBuff(long effect) => Instance.GetBattleObject(Instance.LeftCommanderID)?.BattleBuff.Find_Buff(effect);

    [Finds(Sought.RightBattleBuff)]
    static CSBuff? FindRightBuff(long effect) => Instance.GetBattleObject(Instance.RightCommanderID)?.BattleBuff.Find_Buff(effect);

    /// <summary>
    /// IsDecided counts a side as still fighting while this is above 0 for one of its commanders.
    /// </summary>
    public long GetCurForceOrHp(long cmdid) => Player.GetPlayerData(cmdid, _FIN_CUR_FORCE);

    public long GetMaxForceOrHp(long cmdid) => Player.GetPlayerData(cmdid, _FIN_MAX_FORCE);
}
