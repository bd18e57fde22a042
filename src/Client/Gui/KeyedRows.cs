namespace Larkon.Client;

/// <summary>
/// Long rows of things that are known by their keys alone until somebody looks at one: filling it costs a copy of the keys,
/// however many there are.
/// </summary>
sealed class KeyedRows<T>(Func<long, int, T> make) where T : class
{
    readonly Dictionary<int, T> made = [];
    long[] keys = [];

    public int Count { get; private set; }

    public T this[int index]
    {
        get
        {
            if (!made.TryGetValue(index, out var known))
                made[index] = known = make(keys[index], index);
            return known;
        }
    }

    /// <summary>What somebody has looked at, in no order.</summary>
    public IEnumerable<KeyValuePair<int, T>> Made => made;

    public void Fill(IReadOnlyList<long> all)
    {
        made.Clear();
        if (all.Count > keys.Length)
            keys = new long[all.Count];
        Count = all.Count;
        if (all is ICollection<long> copyable)
        {
            copyable.CopyTo(keys, 0);
            return;
        }
        for (var i = 0; i < all.Count; i++)
            keys[i] = all[i];
    }

    /// <summary>Puts a thing in its place; what is left out before it comes into being with the key 0.</summary>
    public void Put(int index, long key, T thing)
    {
        if (index >= Count)
            Resize(index + 1);
        keys[index] = key;
        made[index] = thing;
    }

    public void Clear()
    {
        made.Clear();
        Count = 0;
    }

    public int IndexOf(long key) => Array.IndexOf(keys, key, 0, Count);

    /// <summary>Orders everything by what a thing shows. Equals stay in their order.</summary>
    public void Sort<TKey>(Func<T, TKey> by, IComparer<TKey> order, bool isUp)
    {
        var all = Enumerable.Range(0, Count).Select(i => (Key: keys[i], Thing: this[i]));
        var sorted = (isUp ? all.OrderBy(one => by(one.Thing), order) : all.OrderByDescending(one => by(one.Thing), order)).ToArray();
        for (var i = 0; i < sorted.Length; i++)
            (keys[i], made[i]) = sorted[i];
    }

    void Resize(int count)
    {
        if (count > keys.Length)
            Array.Resize(ref keys, Math.Max(count, keys.Length * 2));
        Array.Clear(keys, Count, count - Count);
        Count = count;
    }
}
