using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Larkon.Realm;

/// <summary>Where all of one kind stand that the realm keeps.</summary>
interface IShelf
{
    /// <summary>How the store calls them.</summary>
    string Kind { get; }

    Type Type { get; }

    IEnumerable<Kept> All { get; }

    /// <summary>Who writes down what changes; nobody when nothing is to last.</summary>
    Archive? Archive { set; }

    /// <summary>Puts in what the store has kept.</summary>
    void Load(Kept one);

    /// <summary>One of them is about to change.</summary>
    void Touch(Kept one);
}

/// <summary>All lords, all guilds, all letters, by their numbers. A new kind is a line in <see cref="RealmState"/>.</summary>
sealed class Shelf<T>(string kind) : IReadOnlyDictionary<long, T>, IShelf where T : Kept
{
    readonly SortedDictionary<long, T> all = [];
    Archive? archive;

    public string Kind => kind;

    public int Count => all.Count;

    public IEnumerable<long> Keys => all.Keys;

    public SortedDictionary<long, T>.ValueCollection Values => all.Values;

    IEnumerable<T> IReadOnlyDictionary<long, T>.Values => all.Values;

    Type IShelf.Type => typeof(T);

    IEnumerable<Kept> IShelf.All => all.Values;

    Archive? IShelf.Archive { set => archive = value; }

    public T this[long id] => all[id];

    public void Add(T one)
    {
        all.Add(one.Id, one);
        one.Shelf = this;
        one.Touch();
        Attempt.IfItFails(() => Remove(one));
    }

    public bool Remove(T one)
    {
        if (one.Shelf != this)
            return false;
        one.Touch();
        all.Remove(one.Id);
        one.Shelf = null;
        Attempt.IfItFails(() => Add(one));
        return true;
    }

    public bool ContainsKey(long id) => all.ContainsKey(id);

    public bool TryGetValue(long id, [MaybeNullWhen(false)] out T one) => all.TryGetValue(id, out one);

    public IEnumerator<KeyValuePair<long, T>> GetEnumerator() => all.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => all.GetEnumerator();

    void IShelf.Load(Kept one)
    {
        all.Add(one.Id, (T)one);
        one.Shelf = this;
    }

    void IShelf.Touch(Kept one) => archive?.Touch(this, one);
}
