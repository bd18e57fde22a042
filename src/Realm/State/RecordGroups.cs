/*
 * Keeps one Records collection for each id and creates it when the indexer is first asked for that
 * id. Groups are emptied but never taken out of the dictionary, so a group, once handed out, stays
 * the one for its id. Open stores the audience and account and passes them on with the groups that
 * exist by then; the indexer does the same for groups created later.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>Records in groups, for example the gear of each commander. A group is created when it is first used.</summary>
/// <param name="under">The var of the ids by which the records are grouped.</param>
sealed class RecordGroups(RecordKind kind, long under) : IDictionary<long, Records>, IReadOnlyDictionary<long, Records>, IPart
{
    readonly SortedDictionary<long, Records> groups = [];
    Audience? audience;
    long? account;
    Kept? owner;

    Kept? IPart.Owner { set => owner = value; }

    IEnumerable<string> IPart.UnknownNames => groups.Values.SelectMany(group => group.Values).SelectMany(record => record.Unknown);

    /// <summary>
    /// Counts empty groups too, so it can exceed the number of pairs that the generic enumerator
    /// yields.
    /// </summary>
    public int Count => groups.Count;

    public ICollection<long> Keys => groups.Keys;

    public ICollection<Records> Values => groups.Values;

    public bool IsReadOnly => false;

    IEnumerable<long> IReadOnlyDictionary<long, Records>.Keys => groups.Keys;

    IEnumerable<Records> IReadOnlyDictionary<long, Records>.Values => groups.Values;

    public Records this[long id]
    {
        // Even reading creates a missing group; TryGetValue looks without creating one.
        get
        {
            if (groups.TryGetValue(id, out var group))
                return group;
            // With _FIN_CMD_ID as var and id 7, clients store the group's records under the pair
            // (_FIN_CMD_ID, 7).
            groups[id] = group = new Records(kind, new VarDataPair(under, id)) { Owner = owner };
            audience?.Keep(group, account);
            return group;
        }
        // The given collection isn't stored: its records move into the group, which leaves it
        // empty.
        set
        {
            Remove(id);
            Add(id, value);
        }
    }

    /// <summary>Moves records into a group.</summary>
    public void Add(long id, Records loose)
    {
        // The copy is needed because the loop removes records from the collection it walks
        // through. An empty collection creates no group.
        foreach (var (number, record) in loose.ToList())
        {
            loose.Remove(number);
            // Throws if the group already has a record with this number.
            this[id].Add(number, record);
        }
    }

    public bool ContainsKey(long id) => groups.ContainsKey(id);

    public bool TryGetValue(long id, [MaybeNullWhen(false)] out Records group) => groups.TryGetValue(id, out group);

    /// <summary>Removes all records of a group.</summary>
    public bool Remove(long id)
    {
        if (!groups.TryGetValue(id, out var group))
            return false;
        // True only means that the group exists; it may have been empty already.
        group.Clear();
        return true;
    }

    public void Clear()
    {
        foreach (var group in groups.Values)
            group.Clear();
    }

    /// <summary>Leaves out empty groups, which needn't be saved.</summary>
    public IEnumerator<KeyValuePair<long, Records>> GetEnumerator() => groups.Where(one => one.Value.Count > 0).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => groups.GetEnumerator();

    void ICollection<KeyValuePair<long, Records>>.Add(KeyValuePair<long, Records> one) => Add(one.Key, one.Value);

    bool ICollection<KeyValuePair<long, Records>>.Contains(KeyValuePair<long, Records> one) => groups.Contains(one);

    void ICollection<KeyValuePair<long, Records>>.CopyTo(KeyValuePair<long, Records>[] array, int index) => groups.CopyTo(array, index);

    bool ICollection<KeyValuePair<long, Records>>.Remove(KeyValuePair<long, Records> one) => Remove(one.Key);

    internal void Open(Audience audience, long? account)
    {
        (this.audience, this.account) = (audience, account);
        foreach (var group in groups.Values)
            audience.Keep(group, account);
    }
}
