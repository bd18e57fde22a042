namespace Larkon.Shared;

/// <summary>
/// Formations. The rows of the table are levels of a formation: their ids differ in the last digit, and the id that ends in 0 stands for the whole
/// family. The training ground's level decides which ones the player has, and how many commanders they hold.
/// </summary>
public static class FormationRules
{
    // The levels of the training ground that allow one more commander in a formation.
    static readonly long[] LevelsForCommanders = [4, 11, 21, 41, 61, 71, 101];

    /// <summary>The levels of the training ground that allow one more commander in a formation, each with the number that is allowed then.</summary>
    public static IEnumerable<(long Level, long Commanders)> Steps => LevelsForCommanders.Select(level => (level, (long)MostCommanders(level)));

    public static long FamilyOf(long formation) => formation / 10 * 10;

    public static int MostCommanders(long trainingLevel) => 1 + LevelsForCommanders.Count(step => trainingLevel >= step);

    /// <summary>The next level of the training ground that allows another commander; 0 if there is none.</summary>
    public static long NextStep(long trainingLevel) => Array.Find(LevelsForCommanders, step => step > trainingLevel);

    /// <summary>The formations that the player has at this level of the training ground: the highest level of each family.</summary>
    public static IEnumerable<long> Taught(GameTables tables, long trainingLevel) =>
        from row in tables.Rows("Formation")
        where row.ID > 10 && row.ID % 10 != 0 && row.Number("FORM_REQ_MOSSPECIAL") <= 0 && row.Number("FORM_REQ_LV") <= trainingLevel
        group row.ID by FamilyOf(row.ID) into family
        select family.Max();
}
