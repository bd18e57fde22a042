namespace Larkon.Client;

/// <summary>
/// Tells features what has changed in the player's state. Records know nothing of windows: whoever shows a value waits for it with
/// <see cref="OnVarChangedAttribute"/>, several may for the same one.
/// </summary>
public sealed class CSObserverProcess(Observers observers)
{
    /// <summary>Values whose first arrival is news already. Of all others it is the state that the player has left behind.</summary>
    static readonly HashSet<long> FirstIsNews = [ENUMLIST._FIN_AUTO_BAT_LEFTTURN, ENUMLIST._FIN_GLO_FREEWARSTATE, ENUMLIST._FIN_GLOVAR_FLAGWAR_STEALPERCENT];

    public CSObserverProcess() : this(Observers.OfClient) { }

    public static CSObserverProcess Instance => Singleton<CSObserverProcess>.Instance;

    /// <summary>Tells a value that has come in, changed or not.</summary>
    /// <param name="key">Of the record; of an account's own value the account.</param>
    public void ProcessRespons(long var, long value, long old, long key) => Tell(observers.Vars, var, [value, old, key]);

    /// <summary>Stores what a packet brought for a record, and then tells each of its values.</summary>
    public void Update(InventoryBase record, ReadOnlySpan<VarDataPair> dataList, long key)
    {
        var before = new long[dataList.Length];
        for (var i = 0; i < before.Length; i++)
            before[i] = record.GetData(dataList[i].Var, out var old) ? old : FirstIsNews.Contains(dataList[i].Var) ? Sentinel.ErrorValue : dataList[i].Value;
        record.UpdateDataPair(dataList);
        for (var i = 0; i < before.Length; i++)
            ProcessRespons(dataList[i].Var, dataList[i].Value, before[i], key);
    }

    /// <summary>Tells that a record has come, gone or changed.</summary>
    /// <param name="kind">The var that names such records.</param>
    /// <param name="index">Of an item.</param>
    /// <param name="commander">Who wears the item.</param>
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
