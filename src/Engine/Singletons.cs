namespace Larkon.Engine;

/// <summary>
/// Holds the objects of which a running game has one for each type. State that outlives a
/// call belongs here and not into static fields, so that a new game starts without it.
/// </summary>
public sealed class Singletons
{
    static int count;

    object?[] slots = new object?[64];

    static class Slot<T>
    {
        public static readonly int Index = Interlocked.Increment(ref count) - 1;
    }

    /// <summary>The object of this type, created at the first call.</summary>
    public T Get<T>() where T : class, new() =>
        Find<T>() ?? Set(new T());

    public T? Find<T>() where T : class
    {
        var index = Slot<T>.Index;
        return index < slots.Length ? (T?)slots[index] : null;
    }

    public T Set<T>(T value) where T : class
    {
        var index = Slot<T>.Index;
        if (index >= slots.Length)
            Array.Resize(ref slots, Math.Max(index + 1, slots.Length * 2));
        slots[index] = value;
        return value;
    }

    /// <summary>Removes all objects of this type or derived from it. The next call of <see cref="Get{T}"/> creates a new one.</summary>
    public void RemoveAll<T>() where T : class
    {
        for (var i = 0; i < slots.Length; i++)
        {
            if (slots[i] is T)
            {
                (slots[i] as IDisposable)?.Dispose();
                slots[i] = null;
            }
        }
    }

    public void Remove<T>() where T : class
    {
        if (Slot<T>.Index < slots.Length)
            slots[Slot<T>.Index] = null;
    }
}

/// <summary>Short access to an object of the running game: <c>public static Ranks Instance => Singleton&lt;Ranks&gt;.Instance;</c></summary>
public static class Singleton<T> where T : class, new()
{
    public static T Instance => Game.Current.Singletons.Get<T>();
}
