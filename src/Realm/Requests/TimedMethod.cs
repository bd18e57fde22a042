/*
 * Builds delegates around reflected methods, so that the realm can call them with booked numbers
 * or at a steady pace. Both overloads check the parameters while binding and throw if they don't
 * fit. The arguments are put together at each call, and exceptions of the method reach the caller
 * unwrapped.
 */
using System.Reflection;

namespace Larkon.Realm;

/// <summary>Creates the calls for methods that the realm calls at certain times.</summary>
static class TimedMethod
{
    /// <summary>A call with numbers. If the method takes a player, the first number is his id.</summary>
    public static Action<long[]> Bind(World world, object? owner, MethodInfo method)
    {
        var types = TypesOf(method);
        var forPlayer = types.FirstOrDefault() == typeof(Player);
        if (types.Skip(forPlayer ? 1 : 0).Any(type => type != typeof(long)))
            throw new InvalidOperationException($"{method.DeclaringType}.{method.Name} has to take numbers, behind a player at most.");
        return numbers =>
        {
            var arguments = numbers.Cast<object>().ToArray();
            if (forPlayer)
            {
                // The player is looked up at the call, not when binding. For a method with a
                // player and a number, [7, 3] becomes player 7 and 3.
                if (!world.State.Players.TryGetValue(numbers[0], out var player))
                    return;
                arguments[0] = player;
            }
            method.Invoke(owner, BindingFlags.DoNotWrapExceptions, null, arguments, null);
        };
    }

    /// <summary>A repeated call.</summary>
    public static Beat Bind(object? owner, MethodInfo method, EveryAttribute every)
    {
        var types = TypesOf(method);
        var forPlayers = types.FirstOrDefault() == typeof(Player);
        var wantsTime = types.LastOrDefault() == typeof(DateTime);
        // Other parameters or a wrong order make the two sides differ: a time followed by a player
        // has length 2, but counts 0.
        if (types.Length != (forPlayers ? 1 : 0) + (wantsTime ? 1 : 0))
            throw new InvalidOperationException($"{method.DeclaringType}.{method.Name} has to take a player, a time, both or nothing.");
        // Pace and offset are part of the name, so attributes on one method that differ in them
        // keep separate last times, and changing either begins a new one.
        var beat = new Beat(
            $"{method.DeclaringType!.Name}.{method.Name} {every.Pace} {every.After}", TimeSpan.FromMinutes((int)every.Pace), TimeSpan.FromMinutes(every.After),
            IsLong: every.IsLong, IsNeverLeftOut: every.IsNeverLeftOut);
        return forPlayers
            ? beat with { DoFor = (player, due) => Call(wantsTime ? [player, due] : [player]) }
            : beat with { Do = due => Call(wantsTime ? [due] : []) };

        void Call(object[] arguments) => method.Invoke(owner, BindingFlags.DoNotWrapExceptions, null, arguments, null);
    }

    static Type[] TypesOf(MethodInfo method) => [.. method.GetParameters().Select(parameter => parameter.ParameterType)];
}
