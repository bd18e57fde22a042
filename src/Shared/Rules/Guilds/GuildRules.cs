namespace Larkon.Shared;

/// <summary>How guilds grow, and what their members give and may do.</summary>
public static class GuildRules
{
    const long TopLevel = 20;

    /// <summary>Guild buildings from this row of "GuildSkill" on are skills, which members can use.</summary>
    public const long FirstSkill = 200;

    /// <summary>The flag that a new guild hangs out, a row of "GuildFlag".</summary>
    public const long FirstFlag = 1;

    // How many letters the texts of guilds and members may have.
    public const int LongestName = 12;
    public const int LongestNotice = 160;
    public const int LongestIntro = 80;

    /// <summary>Nobody gives less silver at once.</summary>
    public const long LeastGift = 100;

    /// <summary>So much silver is worth one point, to the guild and to whoever gives it.</summary>
    public const long SilverForPoint = 100;

    /// <summary>What silver can bring a member on one day.</summary>
    public const long MostPointsForSilver = 100;

    /// <summary>What the guild and the member get for being there, once a day.</summary>
    public const long PointsForAttendance = 30;

    /// <summary>What members then have for the use of skills.</summary>
    public const long PresentForAttendance = 10;

    /// <summary>What the guild and the member get for a battle that he has won in a war, a raid or the cellars.</summary>
    public const long PointsForVictory = 5;

    /// <summary>What a guild needs for its next level.</summary>
    public static long PriceOfLevel(GameTables tables, long level) => tables.GetCSVIntData("GuildExp", "GLDEXP_EXP", level);

    public static bool CanRise(GameTables tables, long level, long score) => level < TopLevel && score >= PriceOfLevel(tables, level);

    /// <summary>Whether a guild has the level and the points for a flag.</summary>
    public static bool MayRaise(GameTables tables, long flag, long guildLevel, long score) =>
        guildLevel >= tables.GetCSVIntData("GuildFlag", "GFG_BUY_LV", flag) && score >= tables.GetCSVIntData("GuildFlag", "GFG_REQ_GPOINT", flag);

    public static long MostMembers(GameTables tables, long level) => Math.Max(0, tables.GetCSVIntData("GuildExp", "GLDEXP_COUNT", level));

    /// <summary>Whether a guild can learn a skill's next level, which stands in the row after it.</summary>
    public static bool CanLearn(GameTables tables, long skill, long guildLevel, long score)
    {
        var (cost, level, highest, needed) = (Cell("GLDSKL_COST_VALUE"), Cell("GLDSKL_CURLV"), Cell("GLDSKL_MAXLV"), Cell("GLDSKL_LV_VALUE"));
        return cost >= 0 && level >= 0 && needed >= 0 && highest >= level && score >= cost && guildLevel >= needed;

        long Cell(string column) => tables.GetCSVIntData("GuildSkill", column, skill + 1);
    }

    public static bool IsMember(long duty) => duty >= (long)GuildDuty.GuildDuty_Master;

    public static bool IsMaster(long duty) => duty == (long)GuildDuty.GuildDuty_Master;

    /// <summary>Master and deputy decide about applicants and skills.</summary>
    public static bool IsOfficer(long duty) => duty is (long)GuildDuty.GuildDuty_Master or (long)GuildDuty.GuildDuty_ViceMaster;
}
