namespace Larkon.Shared;

/// <summary>A record with numbers by var id, such as an item or a commander. The rules read it on client and server.</summary>
public interface IVarRecord
{
    /// <summary>The value of a var, or <see cref="Sentinel.ErrorValue"/> if there is none.</summary>
    long GetVarValue(long key);
}

public static class VarRecordExtensions
{
    /// <summary>The value of a var, or 0 if there is none.</summary>
    public static long GetCount(this IVarRecord record, long key) =>
        record.GetVarValue(key) is var value and not Sentinel.ErrorValue ? value : 0;
}
