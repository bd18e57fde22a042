using System.Collections.Concurrent;
using System.Reflection;

namespace Larkon.Client;

/// <summary>The methods that are called when the state changes, found by their attributes.</summary>
public sealed class Observers(List<(HandlerAttribute Mark, MethodInfo Method)> marked)
{
    /// <summary>One delegate for each method without parameters: if several of its values change in a step, it still runs only once.</summary>
    static readonly ConcurrentDictionary<MethodInfo, Action> Refreshes = [];

    static readonly Lazy<Observers> Own = new(() => new Observers(Handlers.OfClient));

    /// <summary>The client's own methods.</summary>
    public static Observers OfClient => Own.Value;

    public HandlerTable<long, Action<long[]>> Vars { get; } = Read<OnVarChangedAttribute>("value", marked);

    public HandlerTable<long, Action<long[]>> Records { get; } = Read<OnRecordChangedAttribute>("record", marked);

    static HandlerTable<long, Action<long[]>> Read<TAttribute>(string kind, List<(HandlerAttribute Mark, MethodInfo Method)> marked)
        where TAttribute : HandlerAttribute =>
        new HandlerTable<long, Action<long[]>>(kind, PacketHandlers.NameOfVar)
            .With<TAttribute>(marked, Bind);

    static Action<long[]> Bind(MethodInfo method)
    {
        var run = Handlers.BindNumbers(method);
        if (method.GetParameters().Length > 0)
            return run;
        var refresh = Refreshes.GetOrAdd(method, _ => () => run([]));
        return _ => Game.Current.AtEndOfStep(refresh);
    }
}
