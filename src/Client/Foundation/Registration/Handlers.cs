using System.Linq.Expressions;
using System.Reflection;

namespace Larkon.Client;

/// <summary>Finds marked methods and turns them into delegates.</summary>
public static class Handlers
{
    const BindingFlags Declared =
        BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance | BindingFlags.DeclaredOnly;

    static readonly Lazy<List<(HandlerAttribute, MethodInfo)>> Own = new(() => Read(typeof(Handlers).Assembly));

    /// <summary>The marked methods of an assembly. Those of the client itself are looked for once.</summary>
    /// <exception cref="InvalidOperationException">Some can never be called as they are; the message tells which, and why.</exception>
    public static List<(HandlerAttribute Mark, MethodInfo Method)> In(Assembly assembly) =>
        assembly == typeof(Handlers).Assembly ? Own.Value : Read(assembly);

    static List<(HandlerAttribute, MethodInfo)> Read(Assembly assembly)
    {
        List<(HandlerAttribute Mark, MethodInfo Method)> marked =
            [.. from type in assembly.GetTypes()
                from method in type.GetMethods(Declared)
                where method.IsDefined(typeof(HandlerAttribute), false)
                from mark in method.GetCustomAttributes<HandlerAttribute>(false)
                orderby mark.Order
                select (mark, method)];
        var faults = marked.Select(one => FaultOf(one.Mark, one.Method)).OfType<string>().ToArray();
        return faults.Length == 0 ? marked : throw new InvalidOperationException(string.Join('\n', faults));
    }

    static string? FaultOf(HandlerAttribute mark, MethodInfo method)
    {
        var (name, kind) = (NameOf(method), mark.GetType().Name.Replace("Attribute", ""));
        if (Array.Find(method.GetParameters(), parameter => !mark.Gives(parameter.ParameterType)) is { } wrong)
            return $"{name} wants a {wrong.ParameterType.Name} as '{wrong.Name}', which [{kind}] can't give.";
        if (mark.IsQuestion && method.ReturnType != typeof(void) && !mark.Wants(method.ReturnType))
            return $"{name} answers with a {method.ReturnType.Name}, which [{kind}] has no use for.";
        return method.IsStatic || InstanceOf(method) != null ? null : $"{name} is a handler, but its class has no static Instance.";
    }

    /// <summary>A method as a reader finds it. The compiler adds its file to the name of a class that only that file sees.</summary>
    public static string NameOf(MethodInfo method)
    {
        var type = method.DeclaringType!.Name;
        return $"{type[(type.LastIndexOf("__", StringComparison.Ordinal) is >= 0 and var end ? end + 2 : 0)..]}.{method.Name}";
    }

    /// <summary>Makes one of two that give no answer. When the first fails, the second still runs.</summary>
    public static THandler Join<THandler>(THandler first, THandler second) where THandler : class
    {
        var inputs = typeof(THandler).GetMethod("Invoke")!.GetParameters().Select(parameter => Expression.Parameter(parameter.ParameterType)).ToArray();
        return Expression.Lambda<THandler>(Expression.TryFinally(Call(first), Call(second)), inputs).Compile();

        Expression Call(THandler handler) => Expression.Invoke(Expression.Constant(handler), inputs);
    }

    /// <summary>
    /// Makes a delegate that calls the method, on the instance of the game that runs then, with an argument for each of its
    /// parameters.
    /// </summary>
    public static THandler Bind<THandler>(MethodInfo method, ParameterExpression input, Func<ParameterInfo, Expression> argument)
        where THandler : Delegate =>
        Expression.Lambda<THandler>(Call(method, argument), input).Compile();

    /// <summary>Makes a delegate of a method that takes numbers, flags or enumerations: the first of those that are given.</summary>
    public static Action<long[]> BindNumbers(MethodInfo method) => BindNumbers<Action<long[]>>(method);

    /// <inheritdoc cref="BindNumbers(MethodInfo)"/>
    public static THandler BindNumbers<THandler>(MethodInfo method) where THandler : Delegate
    {
        var values = Expression.Parameter(typeof(long[]));
        return Bind<THandler>(method, values, NumberOf(values));
    }

    /// <summary>A number as the type that a parameter wants: its low bits, or whether it is not 0.</summary>
    public static Expression Convert(Expression number, Type type) =>
        type == typeof(bool) ? Expression.NotEqual(number, Expression.Constant(0L)) : Expression.Convert(number, type);

    static MethodCallExpression Call(MethodInfo method, Func<ParameterInfo, Expression> argument) =>
        Expression.Call(InstanceFor(method), method, method.GetParameters().Select(argument));

    static Func<ParameterInfo, Expression> NumberOf(Expression values) => parameter =>
        Convert(Expression.ArrayIndex(values, Expression.Constant(parameter.Position)), parameter.ParameterType);

    /// <summary>The object of the game that runs then on which a method is called; none for a static one.</summary>
    public static MemberExpression? InstanceFor(MethodInfo method) => method.IsStatic ? null : Expression.Property(null, InstanceOf(method)!);

    /// <summary>Gives the same object to those who call without an expression.</summary>
    public static Func<object?> OwnerOf(MethodInfo method) =>
        method.IsStatic ? static () => null : InstanceOf(method)!.GetMethod!.CreateDelegate<Func<object?>>();

    static PropertyInfo? InstanceOf(MethodInfo method) => method.DeclaringType!.GetProperty(
        "Instance", BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.FlattenHierarchy);
}
