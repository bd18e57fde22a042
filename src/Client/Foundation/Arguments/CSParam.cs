namespace Larkon.Client;

/// <summary>
/// Reads lists of mixed arguments in order, as windows and messages are given them: numbers, texts and flags. A list that holds
/// something else than asked for gives false; what was read until then stays.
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

    /// <summary>Reads the first two arguments.</summary>
    public static bool GetValue<T1, T2>(object?[]? args, out T1? first, out T2? second)
    {
        var index = 0;
        second = default;
        return Read(args, ref index, out first) && Read(args, ref index, out second);
    }

    /// <summary>Reads the first three arguments.</summary>
    public static bool GetValue<T1, T2, T3>(object?[]? args, out T1? first, out T2? second, out T3? third)
    {
        var index = 0;
        (second, third) = (default, default);
        return Read(args, ref index, out first) && Read(args, ref index, out second) && Read(args, ref index, out third);
    }

    /// <summary>Reads the first four arguments.</summary>
    public static bool GetValue<T1, T2, T3, T4>(object?[]? args, out T1? first, out T2? second, out T3? third, out T4? fourth)
    {
        var index = 0;
        (second, third, fourth) = (default, default, default);
        return Read(args, ref index, out first) && Read(args, ref index, out second)
            && Read(args, ref index, out third) && Read(args, ref index, out fourth);
    }

    /// <summary>Reads the argument at a place and moves on to the next. A small number counts as a large one.</summary>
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

    /// <summary>Reads up to five numbers from a place on.</summary>
    public static List<long> GetValueList(object?[]? args, int start = 0)
    {
        var list = new List<long>();
        while (start < args?.Length && list.Count < MostValues && Read(args, ref start, out long value))
            list.Add(value);
        return list;
    }

    /// <summary>Shares numbers out: the first for the window that is opened, up to five behind them for its text.</summary>
    public static (object?[]? Param, List<long> List) GetValueArrayAndList(object?[]? args, int count) =>
        args is not { Length: > 0 } ? (null, []) : ([.. GetValueList(args[..Math.Min(count, args.Length)]).Cast<object?>()], GetValueList(args, count));

    static string NameOf<T>() => typeof(T) == typeof(long) ? "Long" : typeof(T).Name;
}
