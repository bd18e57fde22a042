namespace Larkon.Client;

/// <summary>A dictionary with several values for each key. The keys are sorted; the values keep the order in which they were added.</summary>
public sealed class MultiSortedDictionary<TKey, TValue>(IComparer<TKey>? comparer = null) where TKey : notnull
{
    readonly SortedDictionary<TKey, List<TValue>> lists = new(comparer);

    public IReadOnlyCollection<TKey> keys => lists.Keys;

    /// <summary>The values of a key. Reading an unknown key adds it with an empty list.</summary>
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
