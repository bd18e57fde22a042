namespace Larkon.Client;

/// <summary>
/// A record of the game's state as the server keeps it: values by var id. Some vars have a twin that holds the value from before
/// the latest update, so that those who hear of a change can compare.
/// </summary>
public class InventoryBase : IVarRecord
{
    /// <summary>How far a var's twin lies behind it.</summary>
    public const long _OLD_VAR_DIFF = 10000;

    readonly long first;
    readonly int count;

    // The values of the record's own vars and behind them their twins. Any other var is welcome too, but rare.
    readonly long[] values;
    Dictionary<long, long>? others;

    /// <param name="start">The first and the last var of the block that belongs to this kind of record.</param>
    /// <param name="end"><inheritdoc cref="InventoryBase" path="/param[@name='start']"/></param>
    public InventoryBase(long start, long end)
    {
        (first, count) = (start, (int)(end - start + 1));
        values = new long[2 * count];
        Clear();
    }

    /// <summary>Whether a var belongs to this kind of record.</summary>
    public bool Owns(long var) => var >= first && var < first + count;

    public void Clear()
    {
        Array.Fill(values, Sentinel.ErrorValue);
        others = null;
    }

    /// <summary>Stores a value and nothing else.</summary>
    public void UpdateVar(long var, long value)
    {
        if (PlaceOf(var) is >= 0 and var place)
            values[place] = value;
        else
            (others ??= [])[var] = value;
    }

    /// <summary>Stores a value, and the one before in the twin. The first value of a var goes into both.</summary>
    public void Update(long var, long value)
    {
        var twin = var + _OLD_VAR_DIFF;
        var isKnown = GetData(var, out var before);
        if (isKnown ? IsHavingVar(twin) : CSVDataParser.Instance.IsHavingEnumByInt(twin))
            UpdateVar(twin, isKnown ? before : value);
        UpdateVar(var, value);
    }

    /// <summary>Stores what a packet brought, in its order.</summary>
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

    /// <summary>Reads a value; false and <see cref="Sentinel.ErrorValue"/> when there is none.</summary>
    public bool GetData(long key, out long val) => (val = GetVarValue(key)) != Sentinel.ErrorValue;

    /// <summary>Takes a value out. Its twin stays.</summary>
    public bool PopData(long key, out long val)
    {
        var isKnown = GetData(key, out val);
        if (isKnown)
            UpdateVar(key, Sentinel.ErrorValue);
        return isKnown;
    }

    /// <summary>Writes all values to the log, for developers.</summary>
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
