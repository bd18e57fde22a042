using static Larkon.Shared.ENUMLIST;

namespace Larkon.Shared;

/// <summary>New values for a commander, drawn around what he was born with. With a noble one it seldom works, and he never gets worse.</summary>
public static class TalentRules
{
    const int LeastPercent = 80;
    const int MostPercent = 120;
    const long Noble = 1;
    const long Peerless = 2;

    /// <summary>Each value's var, and the column with what somebody was born with.</summary>
    public static readonly (long Var, string Column)[] Talents = [(_ORD_CMD_STR, "CMD_STR"), (_ORD_CMD_INT, "CMD_INT"), (_ORD_CMD_WIL, "CMD_WIL")];

    public static bool IsNoble(IVarRecord commander) => commander.GetCount(_FIN_CMD_TYPE) == Noble;

    /// <summary>Whether somebody's values can change at all.</summary>
    public static bool CanChange(IVarRecord commander) => commander.GetCount(_FIN_CMD_TYPE) != Peerless;

    /// <summary>By how many percent it works with a noble commander: from the start, and for each time that it hasn't.</summary>
    public static (long Start, long Bonus) Chance(long failures, bool isGameMaster) => (isGameMaster ? 50 : 10, failures < 20 ? failures : failures + 10);

    /// <summary>The least and the most that can be drawn.</summary>
    public static (long Least, long Most) Range(long born) => (born * LeastPercent / 100, born * MostPercent / 100);
}
