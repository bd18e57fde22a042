namespace Larkon.Realm;

static class Chances
{
    /// <summary>Draws one of several values, weighted by their chances; the default value if there are none.</summary>
    public static T? Draw<T>(this Random random, IEnumerable<(T What, long Chance)> lots)
    {
        var all = lots.ToList();
        var lot = all.Count == 0 ? 0 : random.NextInt64(all.Sum(one => one.Chance));
        foreach (var (what, chance) in all)
        {
            if (lot < chance)
                return what;
            lot -= chance;
        }
        return default;
    }
}
