namespace Larkon.Shared;

/// <summary>Something of a player's as the servers describe it: values by var id. Rules judge items and commanders by it.</summary>
public interface IVarRecord
{
    /// <summary>A value, or <see cref="Sentinel.ErrorValue"/> when the record has none.</summary>
    long GetVarValue(long key);
}

public static class VarRecordExtensions
{
    /// <summary>A value that counts as 0 when the record has none.</summary>
    public static long GetCount(this IVarRecord record, long key) =>
        record.GetVarValue(key) is var value and not Sentinel.ErrorValue ? value : 0;
}
