using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Larkon.Realm;

/// <summary>All saved objects of one kind.</summary>
interface IShelf
{
    /// <summary>The kind of the objects' rows in the store.</summary>
    string Kind { get; }

    Type Type { get; }

    IEnumerable<Kept> All { get; }

    /// <summary>Saves the changes; null if nothing is saved.</summary>
    Archive? Archive { set; }

    /// <summary>Adds an object that was read from the store.</summary>
    void Load(Kept one);

    /// <summary>Marks an object as changed, so that it is saved. Has to be called before the change.</summary>
    void Touch(Kept one);
}

/// <summary>All saved objects of one kind, by their ids. A new kind needs a property in <see cref="RealmState"/>.</summary>
sealed class Shelf<T>(string kind) : IReadOnlyDictionary<long, T>, IShelf where T : Kept
{
    readonly SortedList<long, T> all = [];
    readonly List<Action<T, bool>> indexes = [];
    Archive? archive;

    public string Kind => kind;

    public int Count => all.Count;

    public IEnumerable<long> Keys => all.Keys;

    public IList<T> Values => all.Values;

    IEnumerable<T> IReadOnlyDictionary<long, T>.Values => all.Values;

    Type IShelf.Type => typeof(T);

    IEnumerable<Kept> IShelf.All => all.Values;

    Archive? IShelf.Archive { set => archive = value; }

    public T this[long id] => all[id];

    /// <summary>Creates an index: it returns the objects with a key, for example all letters to a player. The key of an object must never change.</summary>
    public Func<TKey, ICollection<T>> By<TKey>(Func<T, TKey> keyOf) where TKey : notnull
    {
        var groups = new Dictionary<TKey, SortedList<long, T>>();
        foreach (var one in all.Values)
            Follow(one, isThere: true);
        indexes.Add(Follow);
        return key => groups.TryGetValue(key, out var group) ? group.Values : [];

        void Follow(T one, bool isThere)
        {
            var key = keyOf(one);
            if (!groups.TryGetValue(key, out var group))
                groups[key] = group = [];
            if (isThere)
                group.Add(one.Id, one);
            else if (group.Remove(one.Id) && group.Count == 0)
                groups.Remove(key);
        }
    }

    public void Add(T one)
    {
        Insert(one);
        one.Touch();
        Attempt.IfItFails(() => Remove(one));
    }

    public bool Remove(T one)
    {
        if (one.Shelf != this)
            return false;
        one.Touch();
        all.Remove(one.Id);
        indexes.ForEach(index => index(one, false));
        one.Shelf = null;
        Attempt.IfItFails(() => Add(one));
        return true;
    }

    public bool ContainsKey(long id) => all.ContainsKey(id);

    public bool TryGetValue(long id, [MaybeNullWhen(false)] out T one) => all.TryGetValue(id, out one);

    public IEnumerator<KeyValuePair<long, T>> GetEnumerator() => all.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => all.GetEnumerator();

    void IShelf.Load(Kept one) => Insert((T)one);

    void Insert(T one)
    {
        all.Add(one.Id, one);
        indexes.ForEach(index => index(one, true));
        one.Shelf = this;
    }

    void IShelf.Touch(Kept one) => archive?.Touch(this, one);
}
