namespace Larkon.Client;

/// <summary>
/// Values that the servers send outside of records: data at login, and parameters for the following command. A value is kept until it is taken out or replaced.
/// </summary>
public sealed partial class GlobalVar : GameConstants
{
    readonly Dictionary<long, long> varMyDataHashTable = [];

    public static GlobalVar Instance => Singleton<GlobalVar>.Instance;

    public void UpdateMyVarOne(long var, long value) => varMyDataHashTable[var] = value;

    /// <summary>Takes a value out. Returns false if there is none.</summary>
    public bool PopMyVar(long var, out long val) => varMyDataHashTable.Remove(var, out val);

    /// <summary>Reads a value without taking it out. Returns false if there is none.</summary>
    public bool GetMyVar(long var, out long val) => varMyDataHashTable.TryGetValue(var, out val);
}
