using System.Linq.Expressions;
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
    internal HandlerTable<TKey, THandler> With<TAttribute>(
        IEnumerable<(HandlerAttribute Mark, MethodInfo Method)> marked, Func<MethodInfo, THandler> bind)
        where TAttribute : HandlerAttribute
    {
        foreach (var (mark, method) in marked)
        {
            if (mark is TAttribute && !handlers.TryAdd((TKey)mark.Key, new Lazy<THandler>(() => bind(method))))
                throw new InvalidOperationException($"{method.DeclaringType}.{method.Name} handles {mark.Key}, but another method does already.");
        }
        return this;
    }

    string Describe(TKey key) => $"{kind} {key} {nameOf(key)}".TrimEnd();
}

/// <summary>Finds marked methods and turns them into delegates.</summary>
public static class Handlers
{
    const BindingFlags Declared =
        BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance | BindingFlags.DeclaredOnly;

    static readonly Lazy<List<(HandlerAttribute, MethodInfo)>> Own = new(() => Read(typeof(Handlers).Assembly));

    /// <summary>Everything that the servers, the connections and the delayed calls may want and no method of the client does yet.</summary>
    public static IEnumerable<string> Unhandled => [.. PacketHandlers.OfClient.Unhandled, .. ReserveFunctions.OfClient.Unhandled];

    /// <summary>The marked methods of an assembly. Those of the client itself are looked for once.</summary>
    public static List<(HandlerAttribute Mark, MethodInfo Method)> In(Assembly assembly) =>
        assembly == typeof(Handlers).Assembly ? Own.Value : Read(assembly);

    static List<(HandlerAttribute, MethodInfo)> Read(Assembly assembly) =>
        [.. from type in assembly.GetTypes()
            from method in type.GetMethods(Declared)
            where method.IsDefined(typeof(HandlerAttribute), false)
            from mark in method.GetCustomAttributes<HandlerAttribute>(false)
            select (mark, method)];

    /// <summary>
    /// Makes a delegate that calls the method, on the instance of the game that runs then, with an argument for each of its
    /// parameters.
    /// </summary>
    public static THandler Bind<THandler>(MethodInfo method, ParameterExpression input, Func<ParameterInfo, Expression> argument)
        where THandler : Delegate
    {
        var call = Expression.Call(InstanceFor(method), method, method.GetParameters().Select(argument));
        return Expression.Lambda<THandler>(call, input).Compile();
    }

    /// <summary>A number as the type that a parameter wants: its low bits, or whether it is not 0.</summary>
    public static Expression Convert(Expression number, Type type) =>
        type == typeof(bool) ? Expression.NotEqual(number, Expression.Constant(0L)) : Expression.Convert(number, type);

    static MemberExpression? InstanceFor(MethodInfo method)
    {
        if (method.IsStatic)
            return null;
        var instance = method.DeclaringType!.GetProperty("Instance",
            BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.FlattenHierarchy);
        return instance != null
            ? Expression.Property(null, instance)
            : throw new InvalidOperationException($"{method.DeclaringType}.{method.Name} is a handler, but its class has no static Instance.");
    }
}
