namespace Larkon.Client;

/// <summary>Any number of values for each key, in the order in which they came. The keys are in order.</summary>
public sealed class MultiSortedDictionary<TKey, TValue>(IComparer<TKey>? comparer = null) where TKey : notnull
{
    readonly SortedDictionary<TKey, List<TValue>> lists = new(comparer);

    public IReadOnlyCollection<TKey> keys => lists.Keys;

    /// <summary>The values of a key. One that is asked for is there from then on, with none.</summary>
    public List<TValue> this[TKey key]
    {
        get
        {
            if (!lists.TryGetValue(key, out var list))
                lists.Add(key, list = []);
            return list;
        }
    }

    public void Add(TKey key, TValue value) => this[key].Add(value);

    public bool ContainsKey(TKey key) => lists.ContainsKey(key);

    public void Clear() => lists.Clear();
}
