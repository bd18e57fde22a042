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

    /// <summary>The same for a method that may answer, with a number, a flag or an enumeration; nothing counts as 0.</summary>
    public static Func<long[], long> BindAnswer(MethodInfo method)
    {
        var values = Expression.Parameter(typeof(long[]));
        var call = Call(method, NumberOf(values));
        Expression answer = true switch
        {
            _ when call.Type == typeof(void) => Expression.Block(call, Expression.Constant(0L)),
            _ when call.Type == typeof(bool) => Expression.Condition(call, Expression.Constant(1L), Expression.Constant(0L)),
            _ => Expression.Convert(call, typeof(long)),
        };
        return Expression.Lambda<Func<long[], long>>(answer, values).Compile();
    }

    /// <summary>A number as the type that a parameter wants: its low bits, or whether it is not 0.</summary>
    public static Expression Convert(Expression number, Type type) =>
        type == typeof(bool) ? Expression.NotEqual(number, Expression.Constant(0L)) : Expression.Convert(number, type);

    static MethodCallExpression Call(MethodInfo method, Func<ParameterInfo, Expression> argument) =>
        Expression.Call(InstanceFor(method), method, method.GetParameters().Select(argument));

    static Func<ParameterInfo, Expression> NumberOf(Expression values) => parameter =>
        Convert(Expression.ArrayIndex(values, Expression.Constant(parameter.Position)), parameter.ParameterType);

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
