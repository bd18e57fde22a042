using System.Reflection;

namespace Larkon.Client;

/// <summary>Offers a method for a <see cref="PlayerCall"/>. It takes the call's numbers, and may answer with a number or a flag.</summary>
public sealed class ServesPlayerAttribute(PlayerCall call) : HandlerAttribute(call)
{
    public override bool IsQuestion => true;
}

/// <summary>Leads each <see cref="PlayerCall"/> to the feature that serves it.</summary>
public sealed class PlayerCalls(HandlerTable<PlayerCall, Func<long[], long>> handlers)
{
    static readonly Lazy<HandlerTable<PlayerCall, Func<long[], long>>> Own = new(() => In(typeof(PlayerCalls).Assembly));

    public PlayerCalls() : this(OfClient) { }

    /// <summary>Those of the client itself.</summary>
    public static HandlerTable<PlayerCall, Func<long[], long>> OfClient => Own.Value;

    /// <summary>
    /// Makes a call and gives its answer. One that nobody serves is told by name, once, and answers 0; so does one that fails,
    /// which costs nothing else.
    /// </summary>
    public static long Ask(PlayerCall call, params long[] numbers) => Singleton<PlayerCalls>.Instance.Run(call, numbers);

    /// <inheritdoc cref="Ask"/>
    public static bool Is(PlayerCall call, params long[] numbers) => Ask(call, numbers) != 0;

    /// <inheritdoc cref="Ask"/>
    public static void Do(PlayerCall call, params long[] numbers) => Ask(call, numbers);

    public static HandlerTable<PlayerCall, Func<long[], long>> In(Assembly assembly) =>
        new HandlerTable<PlayerCall, Func<long[], long>>("call of the player's state")
            .With<ServesPlayerAttribute>(Handlers.In(assembly), Handlers.BindAnswer, Join);

    /// <summary>Only one of them has an answer; nothing counts as 0.</summary>
    static Func<long[], long> Join(Func<long[], long> first, Func<long[], long> second) => numbers =>
    {
        var answer = 0L;
        try
        {
            answer = first(numbers);
        }
        finally
        {
            answer += second(numbers);
        }
        return answer;
    };

    long Run(PlayerCall call, long[] numbers)
    {
        if (handlers.Find(call) is not { } handler)
        {
            handlers.ReportMissing(call);
            return 0;
        }
        try
        {
            return handler(numbers);
        }
        catch (Exception failure)
        {
            CSClientErrorReporter.Instance.ReportAndLog($"[PLAYER] {call} failed\n{failure}");
            return 0;
        }
    }
}
