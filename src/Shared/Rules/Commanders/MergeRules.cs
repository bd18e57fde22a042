namespace Larkon.Shared;

/// <summary>Which two commanders can merge: those of equal stars, and ten stars only under an elder.</summary>
public static class MergeRules
{
    const long HighestOrdinary = 9;

    static readonly long[] GreatElders = [542, 543, 544, 554, 555, 556];
    static readonly long[] Elders = [453, 454, 455, 481, 482, 483];

    /// <summary>Somebody who is only on leave here cannot merge at all.</summary>
    public static bool IsOnLeave(GameTables tables, long origin) => tables.GetCSVIntData("Commander", "CMD_REQ_PLV", origin) >= 1;

    /// <summary>The message that says why somebody can't lie on a card, or none.</summary>
    /// <param name="otherGrade">The stars of whoever lies on the other card; 0 for nobody.</param>
    public static string? Refusal(long origin, long grade, long otherGrade, bool isLeft) => (grade > HighestOrdinary, isLeft, GreatElders.Contains(origin)) switch
    {
        (true, true, true) => null,
        (true, true, false) => "NSYS_NOMIX_TENGRADE",
        (true, false, true) => "NSYS_NOMIX_10SAGES_RIGHTPOSITION",
        _ => otherGrade > 0 && otherGrade != grade ? "NSYS_SAME_COMMANDER" : null,
    };

    /// <summary>What has to be said about somebody who can merge all the same, or none.</summary>
    public static string? Warning(long origin) =>
        GreatElders.Contains(origin) ? "SYS_WARNING_SAGE_10_CMDMix" : Elders.Contains(origin) ? "SYS_WARNING_SAGE_CMDMix" : null;
}
