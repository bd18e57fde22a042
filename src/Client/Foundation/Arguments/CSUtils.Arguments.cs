/*
 * Looks up a number by name, widening an int to long, with a fallback for anything else.
 */
namespace Larkon.Client;

public sealed partial class CSUtils
{
    /// <summary>A number among named arguments, or -1.</summary>
    public static long GetIntPar(string name, IReadOnlyDictionary<string, object?> args) => args.GetValueOrDefault(name) switch
    {
        long number => number,
        int number => number,
        var other => Missing(name, other, Sentinel.NonSelectedValue),
    };

    static T Missing<T>(string name, object? found, T instead)
    {
        // The warning depends on IsDebug, the fallback doesn't; a null value is reported as
        // missing, too.
        if (IsDebug)
            Log.Warning($"CriticalError The argument {name} should be a {typeof(T).Name}, but it is {found?.GetType().Name ?? "missing"}.");
        return instead;
    }
}
