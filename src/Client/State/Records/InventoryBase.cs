using System.Runtime.InteropServices;

namespace Larkon.Client;

/// <summary>
/// A record of the game's state as the server keeps it: values by var id. Some vars have a twin that holds the value from before
/// the latest update, so that those who hear of a change can compare.
/// </summary>
public class InventoryBase : IVarRecord
{
    /// <summary>How far a var's twin lies behind it.</summary>
    public const long _OLD_VAR_DIFF = 10000;

    readonly Dictionary<long, long> vars = [];

    public void Clear() => vars.Clear();

    /// <summary>Stores a value and nothing else.</summary>
    public void UpdateVar(long var, long value) => vars[var] = value;

    /// <summary>Stores a value, and the one before in the twin. The first value of a var goes into both.</summary>
    public void Update(long var, long value)
    {
        ref var slot = ref CollectionsMarshal.GetValueRefOrAddDefault(vars, var, out var isKnown);
        var before = isKnown ? slot : value;
        slot = value;
        var twin = var + _OLD_VAR_DIFF;
        if (isKnown ? vars.ContainsKey(twin) : CSVDataParser.Instance.IsHavingEnumByInt(twin))
            vars[twin] = before;
    }

    /// <summary>Stores what a packet brought, in its order.</summary>
    public void UpdateDataPair(ReadOnlySpan<VarDataPair> dataList)
    {
        foreach (var pair in dataList)
            Update(pair.Var, pair.Value);
    }

    public bool IsHavingVar(long var) => vars.ContainsKey(var);

    public long GetVarValue(long key) => vars.TryGetValue(key, out var value) ? value : Sentinel.ErrorValue;

    /// <summary>Reads a value; false and <see cref="Sentinel.ErrorValue"/> when there is none.</summary>
    public bool GetData(long key, out long val)
    {
        val = GetVarValue(key);
        return vars.ContainsKey(key);
    }

    /// <summary>Takes a value out. Its twin stays.</summary>
    public bool PopData(long key, out long val)
    {
        val = GetVarValue(key);
        return vars.Remove(key);
    }
}
