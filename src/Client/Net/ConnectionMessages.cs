namespace Larkon.Client;

/// <summary>What the connections have to tell the player. Whoever shows messages listens.</summary>
public sealed class ConnectionMessages
{
    public static ConnectionMessages Instance => Singleton<ConnectionMessages>.Instance;

    /// <summary>A message by its id, and what fills its gaps.</summary>
    public event Action<string, object[]>? Raised;

    public static void Raise(string id, params object[] arguments)
    {
        if (Instance.Raised is { } raised)
            raised(id, arguments);
        else
            Log.Warning($"Nobody shows the message {id}.");
    }
}
