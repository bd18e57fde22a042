namespace Larkon.Shared;

/// <summary>
/// Circles: commanders who belong together help a formation as soon as all of them have a place in it. Circles know people, not the rows of
/// "Commander": see <see cref="CommanderRules.PersonOf"/>.
/// </summary>
public static class CircleRules
{
    const string Circles = "CommanderSetInfo";

    // Some formations count the places of another one as well. The other way round it is not so.
    static readonly Dictionary<long, long> Pairs = new()
    {
        [2450] = 10, [2460] = 20, [2470] = 30, [2480] = 40, [2490] = 50, [2500] = 60, [2510] = 70, [2520] = 80, [2530] = 90, [2540] = 250,
    };

    static readonly string[] Members = ["CSI_CMD1", "CSI_CMD2", "CSI_CMD3", "CSI_CMD4", "CSI_CMD5", "CSI_CMD6"];

    /// <summary>The formation whose places count as well, or 0.</summary>
    public static long PairOf(long formation) => Pairs.GetValueOrDefault(FormationRules.FamilyOf(formation));

    public static IEnumerable<long> MembersOf(GameTables tables, long circle) =>
        Members.Select(member => tables.GetCSVIntData(Circles, member, circle)).Where(member => member > 0)
            .Select(member => CommanderRules.PersonOf(tables, member));

    /// <summary>The circles that somebody belongs to, in the order of the table.</summary>
    public static IEnumerable<long> Of(GameTables tables, long person) => person <= 0 ? []
        : tables.Rows(Circles).Where(circle => Members.Any(member => circle.Number(member) == person)).Select(circle => circle.ID);

    /// <summary>Everybody who counts as placed in a formation.</summary>
    /// <param name="peopleOf">Who has one of the places of a formation, the helpers' too.</param>
    public static IReadOnlySet<long> Placed(long formation, Func<long, IEnumerable<long>> peopleOf) =>
        peopleOf(formation).Concat(PairOf(formation) is > 0 and var pair ? peopleOf(pair) : []).ToHashSet();

    public static bool IsComplete(GameTables tables, long circle, IReadOnlySet<long> placed) => MembersOf(tables, circle).All(placed.Contains);

    /// <summary>The circles that help a formation: all of them are placed, and one at least stands on the field.</summary>
    /// <param name="field">Who stands on the nine places.</param>
    public static IEnumerable<long> AtWork(GameTables tables, IEnumerable<long> field, IReadOnlySet<long> placed) =>
        field.SelectMany(person => Of(tables, person)).Distinct().Where(circle => IsComplete(tables, circle, placed));
}
