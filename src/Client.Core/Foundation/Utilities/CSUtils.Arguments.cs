namespace Larkon.Client;

public sealed partial class CSUtils
{
    /// <summary>A named argument as a whole number, or -1.</summary>
    public static long GetIntPar(string name, IReadOnlyDictionary<string, object?> args) => args.GetValueOrDefault(name) switch
    {
        long number => number,
        int number => number,
        var other => Missing(name, other, Sentinel.NonSelectedValue),
    };

    /// <summary>A named argument as a fraction, or -1.</summary>
    public static float GetFloatPar(string name, IReadOnlyDictionary<string, object?> args) => args.GetValueOrDefault(name) switch
    {
        float number => number,
        var other => Missing(name, other, -1f),
    };

    /// <summary>A named argument as a text, or null.</summary>
    public static string? GetStringPar(string name, IReadOnlyDictionary<string, object?> args) => args.GetValueOrDefault(name) switch
    {
        string text => text,
        var other => Missing<string?>(name, other, null),
    };

    static T Missing<T>(string name, object? found, T instead)
    {
        if (IsDebug)
            Log.Warning($"CriticalError The argument {name} should be a {typeof(T).Name}, but it is {found?.GetType().Name ?? "missing"}.");
        return instead;
    }
}
