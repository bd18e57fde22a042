namespace Larkon.Shared;

/// <summary>To which provinces a lord may move his castle.</summary>
public static class MoveRules
{
    const string Table = "WorldProvince";

    /// <summary>Up to this level a province asks for a front that has been won.</summary>
    public const long LastGuidedLevel = 20;

    /// <summary>Each province takes in lords of certain levels, of which the last one is already too high unless no other province begins there.</summary>
    public static bool IsLevelRight(GameTables tables, long province, long level)
    {
        var end = tables.GetCSVIntData(Table, "WP_REQ_LV", province);
        return level >= tables.GetCSVIntData(Table, "WP_REQ_LOW_LV", province)
            && (level < end || (level == end && !tables.Rows(Table).Any(other => other.Number("WP_REQ_LOW_LV") >= end)));
    }

    /// <param name="isWon">Whether the lord has won a front.</param>
    public static bool MayMove(GameTables tables, long province, long home, long level, long country, Func<long, bool> isWon) =>
        province != home && IsLevelRight(tables, province, level) && CountryOf(tables.GetCSVIntData(Table, "WP_GROUP", province)) == CountryOf(country)
        && (level > LastGuidedLevel || (tables.GetCSVIntData(Table, "WP_REQ_CLEAR_NAT", province) is > 0 and var front && isWon(front)));

    /// <summary>Whoever and whatever belongs to none of the three countries belongs to the land that all share.</summary>
    static long CountryOf(long country) =>
        country is >= GameConstants.CONST_COUNTRY_YUI and <= GameConstants.CONST_COUNTRY_O ? country : GameConstants.CONST_COUNTRY_Share;
}
