namespace Larkon.Shared;

/// <summary>
/// The cellars below a guild house: ten cellars with ten floors each. Floors are counted from 0 through all cellars, and each is a row of the table
/// "TroopsPosition". A player can enter the next floor after the last one that he has won.
/// </summary>
public static class CellarRules
{
    /// <summary>The row id in the table "Nation" that all floors belong to.</summary>
    public const long Nation = 3002;

    public const long Cellars = 10;
    public const long FloorsOfCellar = 10;
    public const long Floors = Cellars * FloorsOfCellar;

    /// <summary>The item that an attack costs.</summary>
    public const long Morale = 60030;

    /// <summary>The highest number of members that help with their bonus.</summary>
    const int MostHelpers = 3;

    public static long PositionOf(long floor) => GameConstants.CONST_GDUNGEON_TROOPS_START + floor;

    public static long FloorAt(long position) => position - GameConstants.CONST_GDUNGEON_TROOPS_START;

    public static bool IsFloor(long position) => FloorAt(position) is >= 0 and < Floors;

    public static long CellarOf(long floor) => floor / FloorsOfCellar;

    /// <param name="won">The number of floors that the player has won.</param>
    /// <param name="level">The level of the cellars' building. Each level opens another cellar.</param>
    public static bool IsOpen(long floor, long won, long level) => floor is >= 0 and < Floors && floor <= won && CellarOf(floor) < level;

    /// <summary>The price of an attack, whether it is won or not.</summary>
    public static Goods PriceOf(GameTables tables, long position) =>
        Goods.Thing(Morale, tables.GetCSVIntData("TroopsPosition", "TPOS_REQ_GUILDSPRIIT", position));

    /// <summary>The number of members who give a bonus on a floor because they have been deeper, and the floor up to which all of them do.</summary>
    /// <param name="depths">The number of floors that each member has won.</param>
    public static (int Helpers, long Until) HelpOn(long floor, IEnumerable<long> depths)
    {
        var deeper = depths.Where(depth => depth > floor).OrderDescending().Take(MostHelpers).ToList();
        return (deeper.Count, deeper.LastOrDefault());
    }

    /// <summary>The row id of the bonus in the table "GWar"; 0 for no helpers.</summary>
    public static long BlessingOf(int helpers) => helpers switch
    {
        0 => 0,
        1 => GameConstants.CONST_GDUNGEON_BUFFID_01,
        2 => GameConstants.CONST_GDUNGEON_BUFFID_02,
        _ => GameConstants.CONST_GDUNGEON_BUFFID_03,
    };
}
