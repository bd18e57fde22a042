namespace Larkon.Shared;

/// <summary>Which two commanders can merge: those of equal stars, and ten stars only under an elder.</summary>
public static class MergeRules
{
    /// <summary>After so many failures the next merge is sure to succeed.</summary>
    public const long FailuresForLuck = 5;

    public const long MostStars = 10;

    const long HighestOrdinary = 9;

    static readonly long[] GreatElders = [542, 543, 544, 554, 555, 556];
    static readonly long[] Elders = [453, 454, 455, 481, 482, 483];

    /// <summary>How likely it is, in percent, that two of these stars become one who has one more.</summary>
    /// <param name="ownBonus">What helps the lord; below 0 for nothing.</param>
    /// <param name="bonusForAll">What helps everybody on this day.</param>
    public static long Chance(long grade, long ownBonus, long bonusForAll)
    {
        var usual = grade switch { < 4 => 100, 4 => 80, 5 => 70, 6 => 60, 7 => 50, 8 => 40, _ => 30 };
        return Math.Min(100, usual + Math.Max(0, ownBonus) + Math.Max(0, bonusForAll));
    }

    /// <summary>Those whom this pair is sure to make, and who can't be had otherwise.</summary>
    public static List<long> Peerless(GameTables tables, long one, long other) =>
        [.. tables.Rows("Commander").Where(row => row.Number("CMD_REQ_MIX") == 1
            && (row.Number("CMD_MIX_MET1"), row.Number("CMD_MIX_MET2")) is var pair && (pair == (one, other) || pair == (other, one))).Select(row => row.ID)];

    /// <summary>The lord's own value that counts failures with commanders of these stars; 0 where nobody counts.</summary>
    public static long FailuresOf(long grade) => grade is >= 4 and <= 8 ? ENUMLIST._FIN_PC_MIX_FCOUNT_4 + grade - 4 : 0;

    /// <summary>Whether two can lie on the cards, in whatever order they were laid there.</summary>
    public static bool CanMerge((long Origin, long Grade) left, (long Origin, long Grade) right) =>
        Refusal(left.Origin, left.Grade, 0, isLeft: true) is null && Refusal(right.Origin, right.Grade, left.Grade, isLeft: false) is null
        || Refusal(right.Origin, right.Grade, 0, isLeft: false) is null && Refusal(left.Origin, left.Grade, right.Grade, isLeft: true) is null;

    /// <summary>Somebody who is only on leave here cannot merge at all.</summary>
    public static bool IsOnLeave(GameTables tables, long origin) => tables.GetCSVIntData("Commander", "CMD_REQ_PLV", origin) >= 1;

    /// <summary>The message that says why somebody can't lie on a card, or none.</summary>
    /// <param name="otherGrade">The stars of whoever lies on the other card; 0 for nobody.</param>
    public static string? Refusal(long origin, long grade, long otherGrade, bool isLeft) => (grade > HighestOrdinary, isLeft, GreatElders.Contains(origin)) switch
    {
        (true, true, false) => "NSYS_NOMIX_TENGRADE",
        (true, false, true) => "NSYS_NOMIX_10SAGES_RIGHTPOSITION",
        _ => otherGrade > 0 && otherGrade != grade ? "NSYS_SAME_COMMANDER" : null,
    };

    /// <summary>What has to be said about somebody who can merge all the same, or none.</summary>
    public static string? Warning(long origin) =>
        GreatElders.Contains(origin) ? "SYS_WARNING_SAGE_10_CMDMix" : Elders.Contains(origin) ? "SYS_WARNING_SAGE_CMDMix" : null;
}
