namespace Larkon.Shared;

/// <summary>
/// Circles: groups of commanders that give a formation a bonus if all of them are in it. Their members are persons, not rows of the table
/// "Commander", see <see cref="CommanderRules.PersonOf"/>.
/// </summary>
public static class CircleRules
{
    const string Circles = "CommanderSetInfo";

    // For the formations on the left, the commanders in the paired formation count too, but not the other way round.
    static readonly Dictionary<long, long> Pairs = new()
    {
        [2450] = 10, [2460] = 20, [2470] = 30, [2480] = 40, [2490] = 50, [2500] = 60, [2510] = 70, [2520] = 80, [2530] = 90, [2540] = 250,
    };

    static readonly string[] Members = ["CSI_CMD1", "CSI_CMD2", "CSI_CMD3", "CSI_CMD4", "CSI_CMD5", "CSI_CMD6"];

    /// <summary>The formation whose commanders count too; 0 for none.</summary>
    public static long PairOf(long formation) => Pairs.GetValueOrDefault(FormationRules.FamilyOf(formation));

    public static IEnumerable<long> MembersOf(GameTables tables, long circle) =>
        Members.Select(member => tables.GetCSVIntData(Circles, member, circle)).Where(member => member > 0)
            .Select(member => CommanderRules.PersonOf(tables, member));

    /// <summary>The circles of a person, in the order of the table.</summary>
    public static IEnumerable<long> Of(GameTables tables, long person) => person <= 0 ? []
        : tables.Rows(Circles).Where(circle => Members.Any(member => circle.Number(member) == person)).Select(circle => circle.ID);

    /// <summary>All persons that count for a formation.</summary>
    /// <param name="peopleOf">Returns the persons in a formation, including supporters.</param>
    public static IReadOnlySet<long> Placed(long formation, Func<long, IEnumerable<long>> peopleOf) =>
        peopleOf(formation).Concat(PairOf(formation) is > 0 and var pair ? peopleOf(pair) : []).ToHashSet();

    public static bool IsComplete(GameTables tables, long circle, IReadOnlySet<long> placed) => MembersOf(tables, circle).All(placed.Contains);

    /// <summary>The active circles of a formation: all members count for it, and at least one of them is in a main position.</summary>
    /// <param name="field">The persons in the nine main positions.</param>
    public static IEnumerable<long> AtWork(GameTables tables, IEnumerable<long> field, IReadOnlySet<long> placed) =>
        field.SelectMany(person => Of(tables, person)).Distinct().Where(circle => IsComplete(tables, circle, placed));
}
