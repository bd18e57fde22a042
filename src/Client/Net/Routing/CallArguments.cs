using System.Globalization;

namespace Larkon.Client;

/// <summary>Reads the arguments of a delayed call. Each is taken out, so that what is left can go on to somebody else.</summary>
static class CallArguments
{
    /// <summary>
    /// The argument of this name, whatever the case and the underscores of its key. A missing one is -1, false or null; one of
    /// another type is a failure.
    /// </summary>
    public static T? Pop<T>(Dictionary<string, object?> args, string name)
    {
        foreach (var key in args.Keys)
        {
            if (!IsSame(key, name))
                continue;
            args.Remove(key, out var value);
            return value is T right ? right : Convert<T>(value);
        }
        return typeof(T) == typeof(string) || typeof(T) == typeof(bool) ? default : Convert<T>(Sentinel.NonSelectedValue);
    }

    static T Convert<T>(object? value) => typeof(T).IsEnum
        ? (T)Enum.ToObject(typeof(T), value!)
        : (T)System.Convert.ChangeType(value, typeof(T), CultureInfo.InvariantCulture)!;

    static bool IsSame(string key, string name) =>
        string.Equals(key.Replace("_", ""), name.Replace("_", ""), StringComparison.OrdinalIgnoreCase);
}
