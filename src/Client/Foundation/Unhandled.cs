namespace Larkon.Client;

/// <summary>What data or protocol know and nobody serves yet. Each is told once, when it is first met.</summary>
public sealed class Unhandled
{
    readonly HashSet<(string, string)> met = [];

    /// <summary>Tells that there is no <paramref name="kind"/> of this name: a handler, a picture, a table.</summary>
    public static void Report(string kind, string name)
    {
        if (Singleton<Unhandled>.Instance.met.Add((kind, name)))
            Log.Warning($"Nobody serves the {kind} {name} yet.");
    }

    /// <summary>Tells of something that should not be, the first time it is met.</summary>
    public static void Warn(string text)
    {
        if (Singleton<Unhandled>.Instance.met.Add(("", text)))
            Log.Warning(text);
    }
}
