using System.Linq.Expressions;
using System.Reflection;

namespace Larkon.Client;

/// <summary>Calls the method that is marked for a delayed call, with the arguments given when the call was booked.</summary>
public sealed class ReserveFunctions(HandlerTable<string, Action<Dictionary<string, object?>>> handlers)
{
    static readonly Lazy<HandlerTable<string, Action<Dictionary<string, object?>>>> Own = new(() => Of(Handlers.OfClient));

    public ReserveFunctions() : this(OfClient) { }

    public static ReserveFunctions Instance => Singleton<ReserveFunctions>.Instance;

    /// <summary>The client's own methods.</summary>
    public static HandlerTable<string, Action<Dictionary<string, object?>>> OfClient => Own.Value;

    /// <summary>Runs a delayed call. An error is reported and doesn't affect other calls. A name without a method is reported once.</summary>
    public void OnMsg(string name, Dictionary<string, object?> args)
    {
        if (handlers.Find(name) is not { } handler)
        {
            handlers.ReportMissing(name);
            return;
        }
        try
        {
            handler(args);
        }
        catch (Exception failure)
        {
            CSClientErrorReporter.Instance.ReportAndLog($"[RSVFN] {name} failed\n{failure}");
        }
    }

    public static HandlerTable<string, Action<Dictionary<string, object?>>> Of(List<(HandlerAttribute Mark, MethodInfo Method)> marked) =>
        new HandlerTable<string, Action<Dictionary<string, object?>>>("delayed call")
            .With<DelayedCallAttribute>(marked, Bind, Join);

    /// <summary>Makes one method of two. The first gets a copy of the arguments, as each removes those that it uses.</summary>
    static Action<Dictionary<string, object?>> Join(Action<Dictionary<string, object?>> first, Action<Dictionary<string, object?>> second) =>
        Handlers.Join<Action<Dictionary<string, object?>>>(args => first(new(args)), second);

    static Action<Dictionary<string, object?>> Bind(MethodInfo method)
    {
        var args = Expression.Parameter(typeof(Dictionary<string, object?>));
        return Handlers.Bind<Action<Dictionary<string, object?>>>(method, args, parameter =>
            parameter.ParameterType == args.Type
                ? args
                : Expression.Call(typeof(CallArguments), nameof(CallArguments.Pop), [parameter.ParameterType], args, Expression.Constant(parameter.Name)));
    }
}
