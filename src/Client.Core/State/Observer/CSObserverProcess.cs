namespace Larkon.Client;

/// <summary>
/// Reports changes of the player's state to features, so that the records need not know any windows. Features receive them with <see
/// cref="OnVarChangedAttribute"/> and <see cref="OnRecordChangedAttribute"/>.
/// </summary>
public sealed class CSObserverProcess(Observers observers)
{
    /// <summary>Values whose first arrival counts as a change. For all others the first value is only the state from the last session.</summary>
    static readonly HashSet<long> FirstIsNews = [ENUMLIST._FIN_AUTO_BAT_LEFTTURN, ENUMLIST._FIN_GLO_FREEWARSTATE, ENUMLIST._FIN_GLOVAR_FLAGWAR_STEALPERCENT];

    public CSObserverProcess() : this(Observers.OfClient) { }

    public static CSObserverProcess Instance => Singleton<CSObserverProcess>.Instance;

    /// <summary>Reports a received value, even if it is the same as before.</summary>
    /// <param name="key">The id of the record. For values of an account it is the account id.</param>
    public void ProcessRespons(long var, long value, long old, long key) => Tell(observers.Vars, var, [value, old, key]);

    /// <summary>Stores the values of a packet in a record, then reports each of them.</summary>
    public void Update(InventoryBase record, ReadOnlySpan<VarDataPair> dataList, long key)
    {
        var before = new long[dataList.Length];
        for (var i = 0; i < before.Length; i++)
            before[i] = record.GetData(dataList[i].Var, out var old) ? old : FirstIsNews.Contains(dataList[i].Var) ? Sentinel.ErrorValue : dataList[i].Value;
        record.UpdateDataPair(dataList);
        for (var i = 0; i < before.Length; i++)
            ProcessRespons(dataList[i].Var, dataList[i].Value, before[i], key);
    }

    /// <summary>Reports that a record was added, changed or removed.</summary>
    /// <param name="kind">The var that contains the id of the record.</param>
    /// <param name="index">The index of an item; 0 for other records.</param>
    /// <param name="commander">The commander who wears the item; 0 for none.</param>
    public void RecordChanged(long kind, long nation, long key, ListDataUpdateType type, long index = 0, long commander = 0) =>
        Tell(observers.Records, kind, [nation, key, (long)type, index, commander]);

    static void Tell(HandlerTable<long, Action<long[]>> table, long var, long[] numbers)
    {
        Run(table.Find(var), var, numbers);
        Run(table.Find(OnVarChangedAttribute.Any), var, numbers);
    }

    static void Run(Action<long[]>? handler, long var, long[] numbers)
    {
        if (handler is null)
            return;
        try
        {
            handler(numbers);
        }
        catch (Exception failure)
        {
            CSClientErrorReporter.Instance.ReportAndLog($"[STATE] A change of {PacketHandlers.NameOfVar(var)} was not followed\n{failure}");
        }
    }
}
