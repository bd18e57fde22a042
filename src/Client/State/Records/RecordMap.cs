using System.Collections;

namespace Larkon.Client;

/// <summary>Records of one kind by id, in the order in which they came.</summary>
public sealed class RecordMap<T> : IEnumerable<KeyValuePair<long, T>> where T : class, new()
{
    readonly OrderedDictionary<long, T> records = [];

    public int Count => records.Count;

    public IReadOnlyList<long> Keys => records.Keys;

    public T? this[long id] => records.GetValueOrDefault(id);

    /// <summary>The record of this id, or a new one.</summary>
    public T FindOrAdd(long id, out bool isNew)
    {
        isNew = !records.TryGetValue(id, out var record);
        if (isNew)
            records.Add(id, record = new T());
        return record!;
    }

    public bool Remove(long id) => records.Remove(id);

    public void Clear() => records.Clear();

    public OrderedDictionary<long, T>.Enumerator GetEnumerator() => records.GetEnumerator();

    IEnumerator<KeyValuePair<long, T>> IEnumerable<KeyValuePair<long, T>>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
