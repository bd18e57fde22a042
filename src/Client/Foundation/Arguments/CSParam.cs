namespace Larkon.Client;

/// <summary>
/// Reads lists of mixed arguments in order, as windows and messages are given them: numbers, texts and flags. A list that holds
/// something else than asked for gives false; what was read until then stays.
/// </summary>
public static class CSParam
{
    const int MostValues = 5;

    /// <summary>Reads the argument at a place and moves on to the next. A small number counts as a large one.</summary>
    public static bool Read<T>(object?[]? args, ref int index, out T? value)
    {
        value = default;
        if (args is null)
        {
            Log.Error($" Failed Get {NameOf<T>()} Value : arg is null");
            return false;
        }
        if (index >= args.Length)
        {
            if (CSUtils.IsDebug)
                Log.Warning($" Failed Get {NameOf<T>()} Value : Over Index = {args.Length}");
            return false;
        }
        if ((args[index] is int small ? (long)small : args[index]) is not T found)
        {
            Log.Error($" Failed Get {NameOf<T>()} Value : No Same Type = {args[index]?.GetType().Name} index = {index} length = {args.Length}");
            return false;
        }
        value = found;
        index++;
        return true;
    }

    /// <summary>Reads up to five numbers from a place on.</summary>
    public static List<long> GetValueList(object?[]? args, int start = 0)
    {
        var list = new List<long>();
        while (start < args?.Length && list.Count < MostValues && Read(args, ref start, out long value))
            list.Add(value);
        return list;
    }

    static string NameOf<T>() => typeof(T) == typeof(long) ? "Long" : typeof(T).Name;
}
