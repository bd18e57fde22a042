/*
 * Wraps a sorted dictionary so that changes mark the owning object for saving and can be undone.
 * They run through the indexer, Add or Remove, which call Touch on the owner, alter the map and
 * then register the reverse step with Attempt. Those reverse steps work on the inner map directly,
 * so they neither touch the owner nor register further undos. Until an owner is set, changes mark
 * nothing.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Larkon.Realm;

/// <summary>A saved dictionary, ordered by its keys. The values must be immutable; to change one, replace it.</summary>
sealed class KeptMap<TKey, TValue> : IDictionary<TKey, TValue>, IReadOnlyDictionary<TKey, TValue>, IPart where TKey : notnull
{
    readonly SortedDictionary<TKey, TValue> map = [];
    Kept? owner;

    Kept? IPart.Owner { set => owner = value; }

    public int Count => map.Count;

    public ICollection<TKey> Keys => map.Keys;

    public ICollection<TValue> Values => map.Values;

    public bool IsReadOnly => false;

    IEnumerable<TKey> IReadOnlyDictionary<TKey, TValue>.Keys => map.Keys;

    IEnumerable<TValue> IReadOnlyDictionary<TKey, TValue>.Values => map.Values;

    public TValue this[TKey key]
    {
        get => map[key];
        set
        {
            if (!map.TryGetValue(key, out var before))
            {
                // A new key has no earlier value to put back, so it goes through Add, whose undo
                // removes it.
                Add(key, value);
                return;
            }
            owner?.Touch();
            map[key] = value;
            Attempt.IfItFails(() => map[key] = before);
        }
    }

    public void Add(TKey key, TValue value)
    {
        owner?.Touch();
        // Throws on a duplicate key before the undo is registered, so the entry already there
        // stays.
        map.Add(key, value);
        Attempt.IfItFails(() => map.Remove(key));
    }

    public bool Remove(TKey key)
    {
        if (!map.TryGetValue(key, out var before))
            return false;
        owner?.Touch();
        map.Remove(key);
        Attempt.IfItFails(() => map.Add(key, before));
        return true;
    }

    public void Clear()
    {
        // Loops over a copy of the keys, because Remove alters the map and would break its
        // enumeration.
        foreach (var key in map.Keys.ToList())
            Remove(key);
    }

    public bool ContainsKey(TKey key) => map.ContainsKey(key);

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value) => map.TryGetValue(key, out value);

    public IEnumerator<KeyValuePair<TKey, TValue>> GetEnumerator() => map.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => map.GetEnumerator();

    void ICollection<KeyValuePair<TKey, TValue>>.Add(KeyValuePair<TKey, TValue> one) => Add(one.Key, one.Value);

    bool ICollection<KeyValuePair<TKey, TValue>>.Contains(KeyValuePair<TKey, TValue> one) => map.Contains(one);

    void ICollection<KeyValuePair<TKey, TValue>>.CopyTo(KeyValuePair<TKey, TValue>[] array, int index) => map.CopyTo(array, index);

    /// <summary>
    /// Removes the entry only if its value matches too, not just the key.
    /// </summary>
    bool ICollection<KeyValuePair<TKey, TValue>>.Remove(KeyValuePair<TKey, TValue> one) => map.Contains(one) && Remove(one.Key);
}
