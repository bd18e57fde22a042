namespace Larkon.Shared;

/// <summary>The tables of chances for packages. A card always gives the same grade.</summary>
public enum Probability { PACK_01 = 1, PACK_02, PACK_03, PACK_04, PACK_05, PACK_06, CARD_01 = 11, CARD_02, CARD_03 }

/// <summary>A store item that gives random commanders.</summary>
/// <param name="Items">The row ids of the items with this content.</param>
/// <param name="MaxGrade">The highest grade for which all commanders are possible. Above it only the named ones are.</param>
/// <param name="Named">Additional commanders, by grade, for players of a country or for all.</param>
public sealed partial record ItemPackag(
    long[] Items, long MinGrade, long MaxGrade, Probability Kind, params (long Country, long Grade, long[] Commanders)[] Named)
{
    const long LowestGrade = 2;
    public const long HighestGrade = 9;

    /// <summary>The number of packages in a purchase that gives one more for free.</summary>
    public const long SizeWithBonus = 10;

    public bool IsPackage => Kind < Probability.CARD_01;

    public static ItemPackag? Of(long item) => All.FirstOrDefault(package => package.Items.Contains(item));

    /// <summary>The commanders of a grade that a player can get: those that the package names, and all others that taverns offer.</summary>
    public (List<long> Named, List<long> Others) PeopleOf(GameTables tables, long grade, long country)
    {
        var named = Named.Where(list => list.Grade == grade && CountryRules.IsFor(list.Country, country)).SelectMany(list => list.Commanders).ToList();
        return (named, grade > MaxGrade ? [] :
        [
            .. tables.Rows("Commander")
                .Where(row => row.Number("CMD_GRADE") == grade && row.Number("CMD_TYPE") == CommanderType.Noble && row.Number("CMD_REQ_TAVE") == 1
                    && CountryRules.IsFor(row.Number("CMD_NATION"), country))
                .Select(row => row.ID)
                .Except(named),
        ]);
    }

    /// <summary>The chance of each grade, in hundredths of a percent: for the commander of a package, or for the extra one of a larger purchase.</summary>
    public IEnumerable<(long Grade, long Chance)> Grades(bool isBonus)
    {
        var (main, bonus) = Chances(Kind);
        return (isBonus ? bonus : main).Select((chance, place) => (LowestGrade + place, chance));
    }

    static (long[] Main, long[] Bonus) Chances(Probability kind) => kind switch
    {
        Probability.PACK_01 => ([1200, 4000, 3200, 1000, 500, 100, 0, 0], [0, 0, 0, 0, 9700, 300, 0, 0]),
        Probability.PACK_02 => ([1200, 4000, 3200, 1000, 560, 10, 30, 0], [0, 0, 0, 0, 9600, 200, 200, 0]),
        Probability.PACK_03 => ([0, 0, 2770, 4600, 2450, 30, 150, 0], [0, 0, 0, 0, 9500, 200, 300, 0]),
        Probability.PACK_04 => ([4500, 3500, 1000, 1000, 0, 0, 0, 0], [0, 0, 0, 0, 0, 0, 0, 0]),
        Probability.PACK_05 => ([0, 0, 3670, 3870, 2100, 300, 60, 0], [0, 0, 0, 0, 9500, 300, 200, 0]),
        Probability.PACK_06 => ([0, 0, 2800, 4600, 2400, 150, 50, 0], [0, 0, 0, 0, 9600, 300, 100, 0]),
        Probability.CARD_01 => ([0, 0, 0, 0, 0, 10000, 0, 0], new long[8]),
        Probability.CARD_02 => ([0, 0, 0, 0, 0, 0, 10000, 0], new long[8]),
        _ => ([0, 0, 0, 0, 0, 0, 0, 10000], new long[8]),
    };
}
