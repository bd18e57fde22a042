using static Larkon.Shared.ENUMLIST;

namespace Larkon.Shared;

/// <summary>
/// New values for a commander, drawn around what he was born with. With a noble one it seldom works, but then one of them gets better
/// for certain, and none worse.
/// </summary>
public static class TalentRules
{
    const int LeastPercent = 80;
    const int MostPercent = 120;

    /// <summary>Each value's var, and the column with what somebody was born with.</summary>
    public static readonly (long Var, string Column)[] Talents = [(_ORD_CMD_STR, "CMD_STR"), (_ORD_CMD_INT, "CMD_INT"), (_ORD_CMD_WIL, "CMD_WIL")];

    public static bool IsNoble(IVarRecord commander) => commander.GetCount(_FIN_CMD_TYPE) == CommanderType.Noble;

    public static bool IsPeerless(IVarRecord commander) => commander.GetCount(_FIN_CMD_TYPE) == CommanderType.Peerless;

    /// <summary>Whether somebody's values can change at all. A noble commander can reach his best.</summary>
    public static bool CanChange(GameTables tables, IVarRecord commander) =>
        !IsPeerless(commander) && (!IsNoble(commander) || CanRise(tables, commander).Count > 0);

    /// <summary>The values that can still get better.</summary>
    public static List<long> CanRise(GameTables tables, IVarRecord commander) =>
        [.. Talents.Where(talent => commander.GetCount(talent.Var) < Range(tables, commander, talent.Column).Most).Select(talent => talent.Var)];

    /// <summary>By how many percent it works with a noble commander: from the start, and for each time that it hasn't. Together they end at 100.</summary>
    public static (long Start, long Bonus) Chance(long failures, bool isGameMaster)
    {
        var start = isGameMaster ? 50 : 10;
        return (start, Math.Min(100 - start, failures < 20 ? failures : failures + 10));
    }

    /// <summary>The least and the most that can be drawn.</summary>
    public static (long Least, long Most) Range(GameTables tables, IVarRecord commander, string column)
    {
        var born = tables.GetCSVIntData("Commander", column, commander.GetCount(_FIN_ORIGIN_ID));
        return (born * LeastPercent / 100, born * MostPercent / 100);
    }
}
