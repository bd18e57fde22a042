using System.Linq.Expressions;
using System.Reflection;

namespace Larkon.Client;

/// <summary>Finds marked methods and creates delegates for them.</summary>
public static class Handlers
{
    const BindingFlags Declared =
        BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance | BindingFlags.DeclaredOnly;

    /// <summary>The assembly with the windows and features refers to this one, so it can only be loaded by its name. Its methods come first.</summary>
    static readonly Lazy<List<(HandlerAttribute, MethodInfo)>> Own = new(() => In(Assembly.Load("Larkon.Client"), typeof(Handlers).Assembly));

    /// <summary>All marked methods of the client.</summary>
    public static List<(HandlerAttribute Mark, MethodInfo Method)> OfClient => Own.Value;

    /// <summary>The marked methods of some assemblies, in the order in which they are called.</summary>
    /// <exception cref="InvalidOperationException">A method can't be called as it is declared. The message tells which one and why.</exception>
    public static List<(HandlerAttribute Mark, MethodInfo Method)> In(params Assembly[] assemblies)
    {
        List<(HandlerAttribute Mark, MethodInfo Method)> marked =
            [.. from assembly in assemblies
                from type in assembly.GetTypes()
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
        return method.IsStatic || InstanceOf(method) != null ? null : $"{name} has to be static, or its class needs a static Instance.";
    }

    /// <summary>The name of a method with its class. The compiler puts the file's name before that of a file-local class, which is removed here.</summary>
    public static string NameOf(MethodInfo method)
    {
        var type = method.DeclaringType!.Name;
        return $"{type[(type.LastIndexOf("__", StringComparison.Ordinal) is >= 0 and var end ? end + 2 : 0)..]}.{method.Name}";
    }

    /// <summary>Combines two delegates without answers. The second also runs if the first fails.</summary>
    public static THandler Join<THandler>(THandler first, THandler second) where THandler : class
    {
        var inputs = typeof(THandler).GetMethod("Invoke")!.GetParameters().Select(parameter => Expression.Parameter(parameter.ParameterType)).ToArray();
        return Expression.Lambda<THandler>(Expression.TryFinally(Call(first), Call(second)), inputs).Compile();

        Expression Call(THandler handler) => Expression.Invoke(Expression.Constant(handler), inputs);
    }

    /// <summary>
    /// Creates a delegate that calls the method with an argument for each parameter. If it isn't static, it is called on its class's present <c>Instance</c>.
    /// </summary>
    public static THandler Bind<THandler>(MethodInfo method, ParameterExpression input, Func<ParameterInfo, Expression> argument)
        where THandler : Delegate =>
        Expression.Lambda<THandler>(Call(method, argument), input).Compile();

    /// <summary>Creates a delegate for a method with numbers, flags or enumerations as parameters. It gets the first of the given numbers.</summary>
    public static Action<long[]> BindNumbers(MethodInfo method) => BindNumbers<Action<long[]>>(method);

    /// <inheritdoc cref="BindNumbers(MethodInfo)"/>
    public static THandler BindNumbers<THandler>(MethodInfo method) where THandler : Delegate
    {
        var values = Expression.Parameter(typeof(long[]));
        return Bind<THandler>(method, values, NumberOf(values));
    }

    /// <summary>Converts a number to the type of a parameter: an integer loses its upper bits, a flag is true unless the number is 0.</summary>
    public static Expression Convert(Expression number, Type type) =>
        type == typeof(bool) ? Expression.NotEqual(number, Expression.Constant(0L)) : Expression.Convert(number, type);

    static MethodCallExpression Call(MethodInfo method, Func<ParameterInfo, Expression> argument) =>
        Expression.Call(InstanceFor(method), method, method.GetParameters().Select(argument));

    static Func<ParameterInfo, Expression> NumberOf(Expression values) => parameter =>
        Convert(Expression.ArrayIndex(values, Expression.Constant(parameter.Position)), parameter.ParameterType);

    /// <summary>The expression for the object on which a method is called; null for a static method.</summary>
    public static MemberExpression? InstanceFor(MethodInfo method) => method.IsStatic ? null : Expression.Property(null, InstanceOf(method)!);

    /// <summary>Returns a function that finds the object on which a method is called. It returns null for a static method.</summary>
    public static Func<object?> OwnerOf(MethodInfo method) =>
        method.IsStatic ? static () => null : InstanceOf(method)!.GetMethod!.CreateDelegate<Func<object?>>();

    static PropertyInfo? InstanceOf(MethodInfo method) => method.DeclaringType!.GetProperty(
        "Instance", BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.FlattenHierarchy);
}
