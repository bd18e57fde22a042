using System.Reflection;

namespace Larkon.Client;

/// <summary>The methods that carry one kind of <see cref="HandlerAttribute"/>, by key, each as a delegate.</summary>
/// <param name="kind">What a key stands for, in reports.</param>
/// <param name="nameOf">What a key is called that is only a number.</param>
public sealed class HandlerTable<TKey, THandler>(string kind, Func<TKey, string>? nameOf = null)
    where TKey : notnull where THandler : class
{
    readonly Dictionary<TKey, Entry> handlers = [];

    public IEnumerable<TKey> Keys => handlers.Keys;

    /// <summary>Makes every delegate now instead of when it is first wanted.</summary>
    public void BindAll()
    {
        foreach (var entry in handlers.Values)
            _ = entry.Handler.Value;
    }

    /// <summary>What handles a key: one method, or several that run one after the other.</summary>
    public THandler? Find(TKey key) => handlers.GetValueOrDefault(key)?.Handler.Value;

    /// <summary>Tells, once, that nobody handles this key.</summary>
    public void ReportMissing(TKey key) => Unhandled.Report(kind, NameOf(key));

    /// <param name="marked">All marked methods; those of other kinds are left out.</param>
    /// <param name="bind">Makes the delegate, when it is first wanted.</param>
    /// <param name="join">Makes one of two that want the same key.</param>
    /// <param name="joinsAnswers">Several may answer, and <paramref name="join"/> knows what to make of that.</param>
    internal HandlerTable<TKey, THandler> With<TAttribute>(
        IEnumerable<(HandlerAttribute Mark, MethodInfo Method)> marked,
        Func<MethodInfo, THandler> bind,
        Func<THandler, THandler, THandler>? join = null,
        bool joinsAnswers = false)
        where TAttribute : HandlerAttribute
    {
        foreach (var (mark, method) in marked)
        {
            if (mark is not TAttribute)
                continue;
            var key = (TKey)mark.Key;
            var entry = new Entry(method, mark.IsQuestion && method.ReturnType != typeof(void), new Lazy<THandler>(() => bind(method)));
            if (handlers.TryGetValue(key, out var first))
            {
                if (!joinsAnswers && first.Answers && entry.Answers)
                    throw new InvalidOperationException(
                        $"{Handlers.NameOf(first.Method)} and {Handlers.NameOf(method)} both answer for {kind} {NameOf(key)}, and there can be one answer only.");
                var handler = entry.Handler;
                var both = new Lazy<THandler>(() => (join ?? Handlers.Join)(first.Handler.Value, handler.Value));
                entry = new Entry(first.Answers ? first.Method : method, first.Answers || entry.Answers, both);
            }
            handlers[key] = entry;
        }
        return this;
    }

    string NameOf(TKey key) => nameOf?.Invoke(key) ?? $"{key}";

    /// <param name="Method">Of several the one that answers.</param>
    sealed record Entry(MethodInfo Method, bool Answers, Lazy<THandler> Handler);
}
