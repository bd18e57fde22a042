using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GameConstants;

namespace Larkon.Shared;

/// <summary>How much of its goods a castle can hold. Income stops at these limits, presents and rewards don't.</summary>
public static class Stores
{
    /// <summary>The buffs of the patron's pass, which raises the limits.</summary>
    static readonly long[] PatronBuffs = [40145, 40144, 40143, 40142, 40141];

    public static bool IsPatron(ILord lord) => Array.Exists(PatronBuffs, lord.HasBuff);

    public static bool IsPatronBuff(long buff) => PatronBuffs.Contains(buff);

    /// <summary>The limit for one of the player's own values; <see cref="long.MaxValue"/> for none.</summary>
    public static long Room(GameTables tables, ILord lord, long var) => var switch
    {
        _FIN_PC_FOOD => Food(tables, lord),
        _FIN_PC_IRON => Iron(tables, lord),
        _FIN_PC_TROOPS => Troops(tables, lord),
        _FIN_PC_ORDER => lord[_FIN_PC_MAXORDER],
        _FIN_PC_FAME when tables.GetCSVIntData("BldCastle", "BLD_CAST_LIMIT_FAME", lord.BuildingLevel(MainBuildingID)) is > 0 and var most => most,
        _ => long.MaxValue,
    };

    public static long Food(GameTables tables, ILord lord) =>
        RoomIn(tables, lord, CONST_Bread_BID, "BldBreadbasket", "BLD_BRED_MAX_FOOD", without: 5000) * (IsPatron(lord) ? 3 : 1);

    public static long Iron(GameTables tables, ILord lord) =>
        (6000 + RoomIn(tables, lord, CONST_IronStorage_BID, "BldIronStorage", "BLD_IRON_MAX_IRON", without: 0)) * (IsPatron(lord) ? 2 : 1);

    /// <summary>The highest number of soldiers.</summary>
    public static long Troops(GameTables tables, ILord lord) =>
        RoomIn(tables, lord, CallUPBuildingID, "BldBarracks", "BLD_BARC_MAX_TROOPS", without: 4000) * (IsPatron(lord) ? 5 : 1);

    static long RoomIn(GameTables tables, ILord lord, long building, string table, string column, long without) =>
        lord.BuildingLevel(building) is >= 1 and var level ? tables.GetCSVIntData(table, column, level) : without;
}
