namespace Larkon.Client;

/// <summary>
/// The values that the servers send outside of records: what they tell at login, and the parameters of the command that follows.
/// A value stays until somebody takes it or a new one comes.
/// </summary>
public sealed partial class GlobalVar : GameConstants
{
    readonly Dictionary<long, long> varMyDataHashTable = [];

    public static GlobalVar Instance => Singleton<GlobalVar>.Instance;

    public void UpdateMyVarOne(long var, long value) => varMyDataHashTable[var] = value;

    /// <summary>Takes a value out; 0 and false when there is none.</summary>
    public bool PopMyVar(long var, out long val) => varMyDataHashTable.Remove(var, out val);

    /// <summary>Reads a value and leaves it; 0 and false when there is none.</summary>
    public bool GetMyVar(long var, out long val) => varMyDataHashTable.TryGetValue(var, out val);
}
