using System.Reflection;

namespace Larkon.Realm;

/// <summary>Makes a method that is called at a time out of one with numbers, and perhaps with the player whom the first one means.</summary>
static class TimedMethod
{
    public static Action<long[]> Bind(World world, object? owner, MethodInfo method)
    {
        var types = method.GetParameters().Select(parameter => parameter.ParameterType).ToArray();
        var forPlayer = types.FirstOrDefault() == typeof(Player);
        if (types.Skip(forPlayer ? 1 : 0).Any(type => type != typeof(long)))
            throw new InvalidOperationException($"{method.DeclaringType}.{method.Name} has to take numbers, behind a player at most.");
        return numbers =>
        {
            var arguments = numbers.Cast<object>().ToArray();
            if (forPlayer)
            {
                if (!world.State.Players.TryGetValue(numbers[0], out var player))
                    return;
                arguments[0] = player;
            }
            method.Invoke(owner, BindingFlags.DoNotWrapExceptions, null, arguments, null);
        };
    }
}
