namespace Larkon.Client;

/// <summary>
/// What data ask for or a server sends, and nobody serves. Each is told once, when it is first met, to those who develop the game: they set
/// LARKON_REPORT.
/// </summary>
public sealed class Unhandled
{
    /// <summary>Whether it is told at all.</summary>
    public static bool IsTold { get; set; } = Environment.GetEnvironmentVariable("LARKON_REPORT") is { Length: > 0 };

    /// <summary>Some names come from outside, and there is no end of those.</summary>
    const int MostTold = 2000;

    readonly HashSet<(string, string)> met = [];

    /// <summary>Tells that there is no <paramref name="kind"/> of this name: a handler, a picture, a table.</summary>
    public static void Report(string kind, string name)
    {
        if (IsTold && IsNew(kind, name))
            Log.Warning($"Nobody serves the {kind} {name}.");
    }

    /// <summary>Tells of something that should not be, the first time it is met.</summary>
    public static void Warn(string text)
    {
        if (IsNew("", text))
            Log.Warning(text);
    }

    static bool IsNew(string kind, string name) => Singleton<Unhandled>.Instance.met is { Count: < MostTold } met && met.Add((kind, name));
}
