namespace Larkon.Shared;

/// <summary>The rewards of campaign battles.</summary>
public static class CampaignRules
{
    const long SilverForExperience = 20;

    /// <summary>
    /// From this enemy level on, the first victory at a position gives three times the fame. At lower levels the player would have more fame than
    /// silver for new buildings.
    /// </summary>
    const long LevelForMoreFame = 10, FactorForFirstVictory = 3;

    /// <summary>The fame and the silver for a victory at a position.</summary>
    public static Goods Prize(GameTables tables, long position, bool isFirst)
    {
        return Goods.Fame((isFirst && Cell("TPOS_LV") >= LevelForMoreFame ? FactorForFirstVictory : 1) * Cell("TPOS_DROP_FAME"))
            + Goods.Silver(SilverForExperience * Cell("TPOS_DROP_EXP"));

        long Cell(string column) => tables.GetCSVIntData("TroopsPosition", column, position);
    }
}
