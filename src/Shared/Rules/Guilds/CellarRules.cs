namespace Larkon.Shared;

/// <summary>
/// The ten cellars under a guild's house, ten floors each. Their floors are counted from 0 on; each is a row of "TroopsPosition". Whoever has
/// won as many as a floor's number can go there.
/// </summary>
public static class CellarRules
{
    /// <summary>The row of "Nation" to which all of them belong.</summary>
    public const long Nation = 3002;

    public const long Cellars = 10;
    public const long FloorsOfCellar = 10;
    public const long Floors = Cellars * FloorsOfCellar;

    /// <summary>The thing without which nobody goes down.</summary>
    public const long Morale = 60030;

    /// <summary>More of those who have been deeper can't help.</summary>
    const int MostHelpers = 3;

    public static long PositionOf(long floor) => GameConstants.CONST_GDUNGEON_TROOPS_START + floor;

    public static long FloorAt(long position) => position - GameConstants.CONST_GDUNGEON_TROOPS_START;

    public static bool IsFloor(long position) => FloorAt(position) is >= 0 and < Floors;

    /// <summary>The cellar to which a floor belongs, from 0 on.</summary>
    public static long CellarOf(long floor) => floor / FloorsOfCellar;

    /// <param name="won">How many floors somebody has won.</param>
    /// <param name="level">That of the building, which opens one cellar after the other.</param>
    public static bool IsOpen(long floor, long won, long level) => floor is >= 0 and < Floors && floor <= won && CellarOf(floor) < level;

    /// <summary>What an attack takes, won or lost.</summary>
    public static Goods PriceOf(GameTables tables, long position) =>
        Goods.Thing(Morale, tables.GetCSVIntData("TroopsPosition", "TPOS_REQ_GUILDSPRIIT", position));

    /// <summary>How many of a guild can help on a floor because they have been deeper, and how far the help of all of them reaches.</summary>
    /// <param name="depths">How many floors each member has won.</param>
    public static (int Helpers, long Until) HelpOn(long floor, IEnumerable<long> depths)
    {
        var deeper = depths.Where(depth => depth > floor).OrderDescending().Take(MostHelpers).ToList();
        return (deeper.Count, deeper.LastOrDefault());
    }

    /// <summary>The row of "GWar" about such help, or 0.</summary>
    public static long BlessingOf(int helpers) => helpers switch
    {
        0 => 0,
        1 => GameConstants.CONST_GDUNGEON_BUFFID_01,
        2 => GameConstants.CONST_GDUNGEON_BUFFID_02,
        _ => GameConstants.CONST_GDUNGEON_BUFFID_03,
    };
}
