namespace Larkon.Shared;

/// <summary>The fields and mines on the province maps.</summary>
public static class PlotRules
{
    /// <summary>The row id in the table "TroopsPosition" of the guards at plots without an owner; 0 if the province has none.</summary>
    public static long Guards(GameTables tables, long province)
    {
        var front = tables.GetCSVIntData("WorldProvince", "WP_DEF_ENEMY", province);
        return tables.Rows("TroopsPosition").FirstOrDefault(row => row.Number("TPOS_NAT") == front) is var first && first.Number("TPOS_NAT") == front ? first.ID : 0;
    }
}
