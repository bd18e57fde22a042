namespace Larkon.Shared;

/// <summary>Merging two commanders into one. Both must have the same grade. With grade 10, the left one must be one of six elders.</summary>
public static class MergeRules
{
    /// <summary>After this number of failures the next merge succeeds for certain.</summary>
    public const long FailuresForLuck = 5;

    public const long MostStars = 10;

    const long HighestOrdinary = 9;

    static readonly long[] GreatElders = [542, 543, 544, 554, 555, 556];
    static readonly long[] Elders = [453, 454, 455, 481, 482, 483];

    /// <summary>The chance, in percent, that a merge gives a commander with the next grade.</summary>
    /// <param name="ownBonus">The player's bonus, in percent; negative values are ignored.</param>
    /// <param name="bonusForAll">The server's current bonus for all players, in percent.</param>
    public static long Chance(long grade, long ownBonus, long bonusForAll)
    {
        var usual = grade switch { < 4 => 100, 4 => 80, 5 => 70, 6 => 60, 7 => 50, 8 => 40, _ => 30 };
        return Math.Min(100, usual + Math.Max(0, ownBonus) + Math.Max(0, bonusForAll));
    }

    /// <summary>The peerless commanders that are the certain result of this pair. They can't be gained otherwise.</summary>
    public static List<long> Peerless(GameTables tables, long one, long other) =>
        [.. tables.Rows("Commander").Where(row => row.Number("CMD_REQ_MIX") == 1
            && (row.Number("CMD_MIX_MET1"), row.Number("CMD_MIX_MET2")) is var pair && (pair == (one, other) || pair == (other, one))).Select(row => row.ID)];

    /// <summary>The var with the player's number of failures for this grade; 0 if failures aren't counted.</summary>
    public static long FailuresOf(long grade) => grade is >= 4 and <= 8 ? ENUMLIST._FIN_PC_MIX_FCOUNT_4 + grade - 4 : 0;

    /// <summary>Whether two commanders can be merged, whichever is chosen first.</summary>
    public static bool CanMerge((long Origin, long Grade) left, (long Origin, long Grade) right) =>
        Refusal(left.Origin, left.Grade, 0, isLeft: true) is null && Refusal(right.Origin, right.Grade, left.Grade, isLeft: false) is null
        || Refusal(right.Origin, right.Grade, 0, isLeft: false) is null && Refusal(left.Origin, left.Grade, right.Grade, isLeft: true) is null;

    /// <summary>Whether a commander is on leave from another country. He can't be merged.</summary>
    public static bool IsOnLeave(GameTables tables, long origin) => tables.GetCSVIntData("Commander", "CMD_REQ_PLV", origin) >= 1;

    /// <summary>The message that tells why a commander can't be chosen for a merge; null if he can.</summary>
    /// <param name="otherGrade">The grade of the other chosen commander; 0 for none.</param>
    public static string? Refusal(long origin, long grade, long otherGrade, bool isLeft) => (grade > HighestOrdinary, isLeft, GreatElders.Contains(origin)) switch
    {
        (true, true, false) => "NSYS_NOMIX_TENGRADE",
        (true, false, true) => "NSYS_NOMIX_10SAGES_RIGHTPOSITION",
        _ => otherGrade > 0 && otherGrade != grade ? "NSYS_SAME_COMMANDER" : null,
    };

    /// <summary>The warning before a commander is merged; null for none.</summary>
    public static string? Warning(long origin) =>
        GreatElders.Contains(origin) ? "SYS_WARNING_SAGE_10_CMDMix" : Elders.Contains(origin) ? "SYS_WARNING_SAGE_CMDMix" : null;
}
