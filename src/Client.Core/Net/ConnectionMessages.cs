namespace Larkon.Client;

/// <summary>Messages for the player about the connections. The code that shows messages handles them.</summary>
public sealed class ConnectionMessages
{
    public static ConnectionMessages Instance => Singleton<ConnectionMessages>.Instance;

    /// <summary>Raised with the id of a message and the parameters of its text.</summary>
    public event Action<string, object[]>? Raised;

    public static void Raise(string id, params object[] arguments)
    {
        if (Instance.Raised is { } raised)
            raised(id, arguments);
        else
            Log.Warning($"Nobody shows the message {id}.");
    }
}
