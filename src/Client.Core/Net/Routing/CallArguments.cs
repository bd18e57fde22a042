using System.Globalization;

namespace Larkon.Client;

/// <summary>Reads the arguments of a delayed call. Each is removed, so that only the unused ones are left for another method.</summary>
static class CallArguments
{
    /// <summary>
    /// Returns the argument with this name, ignoring case and underscores, and removes it.
    /// A missing argument is -1, false or null. Throws an exception if the type is wrong.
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
