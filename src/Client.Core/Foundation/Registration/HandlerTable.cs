using System.Reflection;

namespace Larkon.Client;

/// <summary>The methods with one kind of <see cref="HandlerAttribute"/> as delegates, by key.</summary>
/// <param name="kind">What a key stands for, for messages in the log.</param>
/// <param name="nameOf">Returns a name for a key that is only a number.</param>
public sealed class HandlerTable<TKey, THandler>(string kind, Func<TKey, string>? nameOf = null)
    where TKey : notnull where THandler : class
{
    readonly Dictionary<TKey, Entry> handlers = [];

    public IEnumerable<TKey> Keys => handlers.Keys;

    /// <summary>Creates all delegates at once. Otherwise each is created when it is first needed.</summary>
    public void BindAll()
    {
        foreach (var entry in handlers.Values)
            _ = entry.Handler.Value;
    }

    /// <summary>The delegate for a key, which may call several methods; null if there is none.</summary>
    public THandler? Find(TKey key) => handlers.GetValueOrDefault(key)?.Handler.Value;

    /// <summary>Reports once that a key has no method.</summary>
    public void ReportMissing(TKey key) => Unhandled.Report(kind, NameOf(key));

    /// <param name="marked">All marked methods. Those with other attributes are ignored.</param>
    /// <param name="bind">Creates the delegate when it is first needed.</param>
    /// <param name="join">Combines the delegates of two methods for the same key.</param>
    /// <param name="joinsAnswers">Whether several methods may return an answer. Then <paramref name="join"/> has to combine the answers.</param>
    public HandlerTable<TKey, THandler> With<TAttribute>(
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

    /// <param name="Method">If several methods are combined, the one that returns an answer.</param>
    sealed record Entry(MethodInfo Method, bool Answers, Lazy<THandler> Handler);
}
