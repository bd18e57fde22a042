namespace Larkon.Realm;

/// <summary>Coaches: items that bring commanders for gold. Only some of them are sold each week.</summary>
static class Coaches
{
    const long CoachType = 1;
    const int CoachesAtOnce = 6;
    const int DaysOfWeek = 7;

    public static bool IsOne(World world, long item) => world.Cell("Item", "ITEM_GOLDSHOP_TYPE", item) == CoachType;

    /// <summary>The pictures of the coaches that are sold now. The last one is new this week.</summary>
    public static List<string> InTown(World world)
    {
        var all = world.Rows("Item").Where(item => IsOne(world, item)).Select(item => Picture(world, item)).Distinct().ToList();
        var week = DateOnly.FromDateTime(world.Now).DayNumber / DaysOfWeek;
        return [.. Enumerable.Range(week, Math.Min(CoachesAtOnce, all.Count)).Select(number => all[number % all.Count])];
    }

    public static string Picture(World world, long item) => world.Tables["Item"]?.GetStringData(item, "ITEM_ICON") ?? "";
}
