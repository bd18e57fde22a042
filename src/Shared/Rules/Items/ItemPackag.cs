namespace Larkon.Shared;

/// <summary>How a package draws. Cards give a commander of one grade only.</summary>
public enum Probability { PACK_01 = 1, PACK_02, PACK_03, PACK_04, PACK_05, PACK_06, CARD_01 = 11, CARD_02, CARD_03 }

/// <summary>A store item that a commander is drawn from.</summary>
/// <param name="Items">The items that stand for this package.</param>
/// <param name="MaxGrade">The highest grade that is drawn from all commanders; above it only the named ones can come.</param>
/// <param name="Named">Commanders that this package adds: for players of a country or for everybody, by grade.</param>
public sealed partial record ItemPackag(
    long[] Items, long MinGrade, long MaxGrade, Probability Kind, params (long Country, long Grade, long[] Commanders)[] Named)
{
    const long LowestGrade = 2;
    public const long HighestGrade = 9;

    /// <summary>So many at once bring one more.</summary>
    public const long SizeWithBonus = 10;

    public bool IsPackage => Kind < Probability.CARD_01;

    public static ItemPackag? Of(long item) => All.FirstOrDefault(package => package.Items.Contains(item));

    /// <summary>Who can come to a lord of a country with so many stars: those whom the package itself names, and all others whom the taverns know.</summary>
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

    /// <summary>How likely each grade is, in hundredths of a percent: for a commander, or for the one that comes on top.</summary>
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
