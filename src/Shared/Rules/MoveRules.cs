namespace Larkon.Shared;

/// <summary>The conditions for moving a castle to another province.</summary>
public static class MoveRules
{
    const string Table = "WorldProvince";

    /// <summary>Up to this castle level, a province may require a won front.</summary>
    public const long LastGuidedLevel = 20;

    /// <summary>Whether a province accepts a castle of this level. The upper limit is excluded, unless no other province starts there.</summary>
    public static bool IsLevelRight(GameTables tables, long province, long level)
    {
        var end = tables.GetCSVIntData(Table, "WP_REQ_LV", province);
        return level >= tables.GetCSVIntData(Table, "WP_REQ_LOW_LV", province)
            && (level < end || (level == end && !tables.Rows(Table).Any(other => other.Number("WP_REQ_LOW_LV") >= end)));
    }

    /// <param name="isWon">Returns whether the player has won a front.</param>
    public static bool MayMove(GameTables tables, long province, long home, long level, long country, Func<long, bool> isWon) =>
        province != home && IsLevelRight(tables, province, level) && CountryOf(tables.GetCSVIntData(Table, "WP_GROUP", province)) == CountryOf(country)
        && (level > LastGuidedLevel || (tables.GetCSVIntData(Table, "WP_REQ_CLEAR_NAT", province) is > 0 and var front && isWon(front)));

    /// <summary>The country, or CONST_COUNTRY_Share for everything outside the three countries.</summary>
    static long CountryOf(long country) =>
        country is >= GameConstants.CONST_COUNTRY_YUI and <= GameConstants.CONST_COUNTRY_O ? country : GameConstants.CONST_COUNTRY_Share;
}
