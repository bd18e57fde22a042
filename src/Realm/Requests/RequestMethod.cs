using System.Reflection;

namespace Larkon.Realm;

/// <summary>A method that answers a request, and how its parameters are taken from it.</summary>
sealed class RequestMethod
{
    readonly object? owner;
    readonly MethodInfo method;
    readonly bool forPlayers;
    readonly int numbers;
    readonly Type? last;

    public RequestMethod(object? owner, MethodInfo method)
    {
        this.owner = owner;
        this.method = method;
        var types = method.GetParameters().Select(parameter => parameter.ParameterType).ToArray();
        forPlayers = types.FirstOrDefault() == typeof(Player);
        numbers = types.Skip(1).Count(type => type == typeof(long));
        last = types.Length > numbers + 1 ? types[^1] : null;
        if (types.Length > numbers + (last is null ? 1 : 2) || !(forPlayers || types.FirstOrDefault() == typeof(Connection))
            || last is not null && last != typeof(string) && last != typeof(byte[]))
            throw new InvalidOperationException($"{this} has to take a player or a connection, then numbers, and at the end a text or bytes at most.");
    }

    public override string ToString() => $"{method.DeclaringType}.{method.Name}";

    /// <summary>Answers the request. Returns the reason if that isn't possible and shouldn't happen, otherwise null.</summary>
    public string? Call(Connection client, in Request request)
    {
        if (forPlayers && client.Player is null)
        {
            // A client whose session has ended may have sent requests before it was told.
            var hasPlayed = client is { IsStranger: true, Server: > 0 };
            return hasPlayed ? null : "came before a character was in the world";
        }
        if (request.Numbers(numbers) is not { } given)
            return $"needs {numbers} numbers";

        var arguments = new List<object?>(numbers + 2) { forPlayers ? client.Player : client };
        arguments.AddRange(given.Cast<object>());
        if (last is not null)
            arguments.Add(last == typeof(string) ? request.Text : request.Body.ToArray());
        method.Invoke(owner, BindingFlags.DoNotWrapExceptions, null, [.. arguments], null);
        return null;
    }
}
