namespace Larkon.Realm;

static class Chances
{
    /// <summary>One of several, each as often as its part of the whole; nothing where there is none.</summary>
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
