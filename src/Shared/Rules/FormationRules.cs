namespace Larkon.Shared;

/// <summary>
/// Formations come in families of ten: the rows are their levels, and the number that ends in 0 is the family's. The training ground
/// decides which are known, and how many commanders stand in one.
/// </summary>
public static class FormationRules
{
    // From these levels of the training ground one more commander can stand in a formation, and one more formation is possible.
    static readonly long[] Ladder = [4, 11, 21, 41, 61, 71, 101];

    /// <summary>The levels of the training ground that allow one commander more, and how many there are then.</summary>
    public static IEnumerable<(long Level, long Commanders)> Steps => Ladder.Select(level => (level, (long)MostCommanders(level)));

    public static long FamilyOf(long formation) => formation / 10 * 10;

    public static int MostCommanders(long trainingLevel) => 1 + Ladder.Count(step => trainingLevel >= step);

    /// <summary>The next level of the training ground that allows one more; 0 when there is none.</summary>
    public static long NextStep(long trainingLevel) => Array.Find(Ladder, step => step > trainingLevel);

    /// <summary>The formations that a training ground of this level has taught, the highest level of each family.</summary>
    public static IEnumerable<long> Taught(GameTables tables, long trainingLevel) =>
        from row in tables.Rows("Formation")
        where row.ID > 10 && row.ID % 10 != 0 && row.Number("FORM_REQ_MOSSPECIAL") <= 0 && row.Number("FORM_REQ_LV") <= trainingLevel
        group row.ID by FamilyOf(row.ID) into family
        select family.Max();
}
