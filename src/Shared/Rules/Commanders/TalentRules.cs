using static Larkon.Shared.ENUMLIST;

namespace Larkon.Shared;

/// <summary>
/// Draws new values for a commander, between 80 % and 120 % of those in the table. For noble commanders this usually fails; if it succeeds, one of
/// the values rises and none falls.
/// </summary>
public static class TalentRules
{
    const int LeastPercent = 80;
    const int MostPercent = 120;

    /// <summary>The var of each value, and the column of the table with its initial number.</summary>
    public static readonly (long Var, string Column)[] Talents = [(_ORD_CMD_STR, "CMD_STR"), (_ORD_CMD_INT, "CMD_INT"), (_ORD_CMD_WIL, "CMD_WIL")];

    public static bool IsNoble(IVarRecord commander) => commander.GetCount(_FIN_CMD_TYPE) == CommanderType.Noble;

    public static bool IsPeerless(IVarRecord commander) => commander.GetCount(_FIN_CMD_TYPE) == CommanderType.Peerless;

    /// <summary>Whether a commander can get new values. A noble commander can't if all his values are at their maximum.</summary>
    public static bool CanChange(GameTables tables, IVarRecord commander) =>
        !IsPeerless(commander) && (!IsNoble(commander) || CanRise(tables, commander).Count > 0);

    /// <summary>The vars of the values that are below their maximum.</summary>
    public static List<long> CanRise(GameTables tables, IVarRecord commander) =>
        [.. Talents.Where(talent => commander.GetCount(talent.Var) < Range(tables, commander, talent.Column).Most).Select(talent => talent.Var)];

    /// <summary>
    /// The chance of success for a noble commander, in percent: the initial chance and the bonus for earlier failures. Their sum is at most 100.
    /// </summary>
    public static (long Start, long Bonus) Chance(long failures, bool isGameMaster)
    {
        var start = isGameMaster ? 50 : 10;
        return (start, Math.Min(100 - start, failures < 20 ? failures : failures + 10));
    }

    /// <summary>The lowest and the highest number that can be drawn for a value.</summary>
    public static (long Least, long Most) Range(GameTables tables, IVarRecord commander, string column)
    {
        var born = tables.GetCSVIntData("Commander", column, commander.GetCount(_FIN_ORIGIN_ID));
        return (born * LeastPercent / 100, born * MostPercent / 100);
    }
}
