namespace Larkon.Shared;

/// <summary>What can be won in the campaign.</summary>
public static class CampaignRules
{
    const long SilverForExperience = 20;

    /// <summary>From this level on, what is won for the first time is talked about so many times as much. Before, silver would lag behind.</summary>
    const long LevelOfTales = 10, FameOfFirstVictory = 3;

    /// <summary>The fame and the silver for a victory at a position.</summary>
    public static Goods Prize(GameTables tables, long position, bool isFirst)
    {
        return Goods.Fame((isFirst && Cell("TPOS_LV") >= LevelOfTales ? FameOfFirstVictory : 1) * Cell("TPOS_DROP_FAME"))
            + Goods.Silver(SilverForExperience * Cell("TPOS_DROP_EXP"));

        long Cell(string column) => tables.GetCSVIntData("TroopsPosition", column, position);
    }
}
