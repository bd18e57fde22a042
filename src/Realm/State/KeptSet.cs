/*
 * Keeps distinct values in sorted order and passes real changes on to the owner and to Attempt.
 * Add and Remove check membership first, so a call that changes nothing returns false without a
 * Touch or an undo.
 */
using System.Collections;

namespace Larkon.Realm;

/// <summary>A saved set.</summary>
sealed class KeptSet<T> : ICollection<T>, IReadOnlyCollection<T>, IPart
{
    readonly SortedSet<T> set = [];
    Kept? owner;

    Kept? IPart.Owner { set => owner = value; }

    public int Count => set.Count;

    public bool IsReadOnly => false;

    public bool Add(T one)
    {
        if (set.Contains(one))
            return false;
        owner?.Touch();
        set.Add(one);
        Attempt.IfItFails(() => set.Remove(one));
        return true;
    }

    public bool Remove(T one)
    {
        if (!set.Contains(one))
            return false;
        owner?.Touch();
        set.Remove(one);
        Attempt.IfItFails(() => set.Add(one));
        return true;
    }

    public void Clear()
    {
        // Loops over a copy, since Remove changes the set meanwhile. Each removal registers its
        // own undo.
        foreach (var one in set.ToList())
            Remove(one);
    }

    public bool Contains(T one) => set.Contains(one);

    public void CopyTo(T[] array, int index) => set.CopyTo(array, index);

    public IEnumerator<T> GetEnumerator() => set.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => set.GetEnumerator();

    /// <summary>
    /// Drops the result, so a duplicate is silently ignored here.
    /// </summary>
    void ICollection<T>.Add(T one) => Add(one);
}
