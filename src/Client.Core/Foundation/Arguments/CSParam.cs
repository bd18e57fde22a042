namespace Larkon.Client;

/// <summary>
/// Reads the arguments of windows and messages in order: numbers, texts and flags. The methods
/// return false if an argument is missing or has another type. The values read before it are kept.
/// </summary>
public static class CSParam
{
    const int MostValues = 5;

    /// <summary>Reads the first argument: <c>CSParam.GetValue(args, out long item)</c>.</summary>
    public static bool GetValue<T>(object?[]? args, out T? first)
    {
        var index = 0;
        return Read(args, ref index, out first);
    }

    public static bool GetValue<T1, T2>(object?[]? args, out T1? first, out T2? second)
    {
        var index = 0;
        second = default;
        return Read(args, ref index, out first) && Read(args, ref index, out second);
    }

    public static bool GetValue<T1, T2, T3>(object?[]? args, out T1? first, out T2? second, out T3? third)
    {
        var index = 0;
        (second, third) = (default, default);
        return Read(args, ref index, out first) && Read(args, ref index, out second) && Read(args, ref index, out third);
    }

    public static bool GetValue<T1, T2, T3, T4>(object?[]? args, out T1? first, out T2? second, out T3? third, out T4? fourth)
    {
        var index = 0;
        (second, third, fourth) = (default, default, default);
        return Read(args, ref index, out first) && Read(args, ref index, out second)
            && Read(args, ref index, out third) && Read(args, ref index, out fourth);
    }

    /// <summary>Reads the argument at the index and increases the index. An int is read as a long.</summary>
    static bool Read<T>(object?[]? args, ref int index, out T? value)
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

    /// <summary>Reads up to five numbers, from this index on.</summary>
    public static List<long> GetValueList(object?[]? args, int start = 0)
    {
        var list = new List<long>();
        while (start < args?.Length && list.Count < MostValues && Read(args, ref start, out long value))
            list.Add(value);
        return list;
    }

    /// <summary>Divides numbers: the first ones are for the window that opens, and up to five after them for its text.</summary>
    public static (object?[]? Param, List<long> List) GetValueArrayAndList(object?[]? args, int count) =>
        args is not { Length: > 0 } ? (null, []) : ([.. GetValueList(args[..Math.Min(count, args.Length)]).Cast<object?>()], GetValueList(args, count));

    static string NameOf<T>() => typeof(T) == typeof(long) ? "Long" : typeof(T).Name;
}
