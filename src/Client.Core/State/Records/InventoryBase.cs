namespace Larkon.Client;

/// <summary>A record of the game's state: numbers by var id. Some vars have a twin that holds the previous value, so that a change can be compared.</summary>
public class InventoryBase : IVarRecord
{
    /// <summary>The id of a twin is higher by this number.</summary>
    public const long _OLD_VAR_DIFF = 10000;

    readonly long first;
    readonly int count;

    // The values of the record's own vars, followed by their twins. Other vars are rare and are kept in the dictionary.
    readonly long[] values;
    Dictionary<long, long>? others;

    /// <param name="start">The first var of this kind of record.</param>
    /// <param name="end">The last var of this kind of record.</param>
    public InventoryBase(long start, long end)
    {
        (first, count) = (start, (int)(end - start + 1));
        values = new long[2 * count];
        Clear();
    }

    public bool Owns(long var) => var >= first && var < first + count;

    public void Clear()
    {
        Array.Fill(values, Sentinel.ErrorValue);
        others = null;
    }

    /// <summary>Stores a value without updating the twin.</summary>
    public void UpdateVar(long var, long value)
    {
        if (PlaceOf(var) is >= 0 and var place)
            values[place] = value;
        else
            (others ??= [])[var] = value;
    }

    /// <summary>Stores a value, and the previous one in the twin. The first value of a var is stored in both.</summary>
    public void Update(long var, long value)
    {
        var twin = var + _OLD_VAR_DIFF;
        var isKnown = GetData(var, out var before);
        if (isKnown ? IsHavingVar(twin) : CSVDataParser.Instance.IsHavingEnumByInt(twin))
            UpdateVar(twin, isKnown ? before : value);
        UpdateVar(var, value);
    }

    /// <summary>Stores the values of a packet in their order.</summary>
    public virtual void UpdateDataPair(ReadOnlySpan<VarDataPair> dataList)
    {
        foreach (var pair in dataList)
            Update(pair.Var, pair.Value);
    }

    public bool IsHavingVar(long var) => GetVarValue(var) != Sentinel.ErrorValue;

    public long GetVarValue(long key)
    {
        if (PlaceOf(key) is >= 0 and var place)
            return values[place];
        return others != null && others.TryGetValue(key, out var value) ? value : Sentinel.ErrorValue;
    }

    /// <summary>Reads a value. Returns false, and <see cref="Sentinel.ErrorValue"/> as the value, if there is none.</summary>
    public bool GetData(long key, out long val) => (val = GetVarValue(key)) != Sentinel.ErrorValue;

    /// <summary>Reads a value and removes it. The twin stays.</summary>
    public bool PopData(long key, out long val)
    {
        var isKnown = GetData(key, out val);
        if (isKnown)
            UpdateVar(key, Sentinel.ErrorValue);
        return isKnown;
    }

    /// <summary>Writes all values to the log, in debug builds only.</summary>
    public void PrintData()
    {
        if (!CSUtils.IsDebug)
            return;
        long[] own = [.. Enumerable.Range(0, count).Select(place => first + place)];
        IEnumerable<long> rare = others is null ? [] : others.Keys;
        foreach (var var in own.Concat(own.Select(var => var + _OLD_VAR_DIFF)).Concat(rare).Where(IsHavingVar))
            Log.Info($"Key, Value : {var} {GetVarValue(var)}");
    }

    int PlaceOf(long var)
    {
        var place = var - first;
        if (place >= 0 && place < count)
            return (int)place;
        place -= _OLD_VAR_DIFF;
        return place >= 0 && place < count ? count + (int)place : -1;
    }
}
