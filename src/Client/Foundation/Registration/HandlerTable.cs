using System.Reflection;

namespace Larkon.Client;

/// <summary>The methods that carry one kind of <see cref="HandlerAttribute"/>, by key, each as a delegate.</summary>
/// <param name="kind">What a key stands for, in reports.</param>
/// <param name="known">The keys that somebody will ask for.</param>
public sealed class HandlerTable<TKey, THandler>(string kind, IEnumerable<TKey> known, Func<TKey, string> nameOf)
    where TKey : notnull where THandler : class
{
    readonly Dictionary<TKey, Lazy<THandler>> handlers = [];
    readonly HashSet<TKey> known = [.. known];

    /// <summary>The known keys that nobody handles.</summary>
    public IEnumerable<string> Unhandled => known.Where(key => !handlers.ContainsKey(key)).Select(Describe);

    /// <summary>Makes every delegate now instead of when it is first wanted.</summary>
    public void BindAll()
    {
        foreach (var handler in handlers.Values)
            _ = handler.Value;
    }

    public THandler? Find(TKey key) => handlers.GetValueOrDefault(key)?.Value;

    /// <summary>What to call a known key in the report that nobody handles it; nothing for one that has no meaning.</summary>
    public string? Missing(TKey key) => known.Contains(key) ? Describe(key) : null;

    /// <param name="marked">All marked methods; those of other kinds are left out.</param>
    /// <param name="bind">Makes the delegate, when it is first wanted.</param>
    /// <param name="join">Makes one of two that want the same key. Without it a key has one method.</param>
    internal HandlerTable<TKey, THandler> With<TAttribute>(
        IEnumerable<(HandlerAttribute Mark, MethodInfo Method)> marked,
        Func<MethodInfo, THandler> bind,
        Func<THandler, THandler, THandler>? join = null)
        where TAttribute : HandlerAttribute
    {
        foreach (var (mark, method) in marked)
        {
            if (mark is not TAttribute)
                continue;
            var key = (TKey)mark.Key;
            var handler = new Lazy<THandler>(() => bind(method));
            if (handlers.TryAdd(key, handler))
                continue;
            if (join is null)
                throw new InvalidOperationException($"{method.DeclaringType}.{method.Name} handles {key}, but another method does already.");
            var first = handlers[key];
            handlers[key] = new Lazy<THandler>(() => join(first.Value, handler.Value));
        }
        return this;
    }

    string Describe(TKey key) => $"{kind} {key} {nameOf(key)}".TrimEnd();
}
