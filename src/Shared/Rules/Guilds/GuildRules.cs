namespace Larkon.Shared;

/// <summary>The levels, skills and limits of guilds, and the merit that members earn.</summary>
public static class GuildRules
{
    const long TopLevel = 20;

    /// <summary>The first row id of the table "GuildSkill" that is a skill.</summary>
    public const long FirstSkill = 200;

    /// <summary>The row id of a new guild's flag in the table "GuildFlag".</summary>
    public const long FirstFlag = 1;

    // The limits for texts, in characters: the guild's name, its notice and its introduction, and the greeting with which a member introduces himself.
    public const int LongestName = 12;
    public const int LongestNotice = 160;
    public const int LongestGreeting = 80;

    /// <summary>The silver for one point of merit, which both the guild and the member get.</summary>
    public const long SilverForPoint = 100;

    /// <summary>The lowest amount of silver in a donation.</summary>
    public const long LeastGift = SilverForPoint;

    /// <summary>The most points that a member can get for silver in a day.</summary>
    public const long MostPointsForSilver = 100;

    /// <summary>The points that guild and member get for the daily roll call.</summary>
    public const long PointsForAttendance = 30;

    /// <summary>The points for using guild skills that the member gets in addition.</summary>
    public const long PresentForAttendance = 10;

    /// <summary>The points that guild and member get for a victory in a war, a raid or the cellars.</summary>
    public const long PointsForVictory = 5;

    /// <summary>The points for a donation.</summary>
    /// <param name="sinceMidnight">The points that the member has already got for silver today.</param>
    public static long PointsFor(long silver, long sinceMidnight = 0) => Math.Min(silver / SilverForPoint, MostPointsForSilver - sinceMidnight);

    /// <summary>The points that a guild needs for its next level.</summary>
    public static long PriceOfLevel(GameTables tables, long level) => tables.GetCSVIntData("GuildExp", "GLDEXP_EXP", level);

    public static bool CanRise(GameTables tables, long level, long score) => level < TopLevel && score >= PriceOfLevel(tables, level);

    /// <summary>Whether a guild has the level and the points for a flag.</summary>
    public static bool MayRaise(GameTables tables, long flag, long guildLevel, long score) =>
        guildLevel >= tables.GetCSVIntData("GuildFlag", "GFG_BUY_LV", flag) && score >= tables.GetCSVIntData("GuildFlag", "GFG_REQ_GPOINT", flag);

    public static long MostMembers(GameTables tables, long level) => Math.Max(0, tables.GetCSVIntData("GuildExp", "GLDEXP_COUNT", level));

    /// <summary>Whether a guild can learn the next level of a skill. Its row follows that of the present level.</summary>
    public static bool CanLearn(GameTables tables, long skill, long guildLevel, long score)
    {
        var (cost, level, highest, needed) = (Cell("GLDSKL_COST_VALUE"), Cell("GLDSKL_CURLV"), Cell("GLDSKL_MAXLV"), Cell("GLDSKL_LV_VALUE"));
        return cost >= 0 && level >= 0 && needed >= 0 && highest >= level && score >= cost && guildLevel >= needed;

        long Cell(string column) => tables.GetCSVIntData("GuildSkill", column, skill + 1);
    }

    public static bool IsMember(long duty) => duty >= (long)GuildDuty.GuildDuty_Master;

    public static bool IsMaster(long duty) => duty == (long)GuildDuty.GuildDuty_Master;

    /// <summary>Whether a member is the master or a deputy. They decide about applicants and skills.</summary>
    public static bool IsOfficer(long duty) => duty is (long)GuildDuty.GuildDuty_Master or (long)GuildDuty.GuildDuty_ViceMaster;
}
