using System.Collections;

namespace Larkon.Client;

/// <summary>Access to records by id, for code that handles all kinds alike.</summary>
public interface IRecordMap
{
    /// <summary>The var that contains the id of each record.</summary>
    long Kind { get; }

    /// <summary>Whether a var belongs to this kind of record.</summary>
    bool Holds(long var);

    InventoryBase? Find(long id);

    InventoryBase FindOrAdd(long id, out bool isNew);
}

/// <summary>Records of one kind by id, in the order in which they were added.</summary>
public sealed class RecordMap<T>(long kind) : IRecordMap, IEnumerable<KeyValuePair<long, T>> where T : InventoryBase, new()
{
    static readonly T Sample = new();

    readonly OrderedDictionary<long, T> records = [];

    public long Kind => kind;

    public int Count => records.Count;

    public IReadOnlyList<long> Keys => records.Keys;

    public T? this[long id] => records.GetValueOrDefault(id);

    /// <summary>Returns the record with this id, and adds it if it is missing.</summary>
    public T FindOrAdd(long id, out bool isNew)
    {
        isNew = !records.TryGetValue(id, out var record);
        if (isNew)
            records.Add(id, record = new T());
        return record!;
    }

    public bool Remove(long id) => records.Remove(id);

    public void Clear() => records.Clear();

    public bool Holds(long var) => Sample.Owns(var);

    InventoryBase? IRecordMap.Find(long id) => this[id];

    InventoryBase IRecordMap.FindOrAdd(long id, out bool isNew) => FindOrAdd(id, out isNew);

    public OrderedDictionary<long, T>.Enumerator GetEnumerator() => records.GetEnumerator();

    IEnumerator<KeyValuePair<long, T>> IEnumerable<KeyValuePair<long, T>>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
