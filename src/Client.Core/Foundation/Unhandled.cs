namespace Larkon.Client;

/// <summary>Reports data and commands for which the client has no code, each once. Only developers see this: LARKON_REPORT has to be set.</summary>
public sealed class Unhandled
{
    /// <summary>Whether missing code is reported.</summary>
    public static bool IsTold { get; set; } = Environment.GetEnvironmentVariable("LARKON_REPORT") is { Length: > 0 };

    /// <summary>Limits the number of stored names, as some come from the server or players.</summary>
    const int MaxReports = 2000;

    readonly HashSet<(string, string)> reported = [];

    /// <summary>Reports that there is no <paramref name="kind"/> of this name, such as a handler, a picture or a table.</summary>
    public static void Report(string kind, string name)
    {
        if (IsTold && IsNew(kind, name))
            Log.Warning($"Nobody serves the {kind} {name}.");
    }

    /// <summary>Logs a warning, but only once for the same text.</summary>
    public static void Warn(string text)
    {
        if (IsNew("", text))
            Log.Warning(text);
    }

    static bool IsNew(string kind, string name) => Singleton<Unhandled>.Instance.reported is { Count: < MaxReports } reported && reported.Add((kind, name));
}
