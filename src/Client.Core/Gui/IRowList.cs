namespace Larkon.Client;

/// <summary>A control that shows a row or a cell for each key.</summary>
public interface IRowList
{
    /// <summary>Replaces the rows by one for each key, in this order.</summary>
    void Fill(IReadOnlyList<long> keys, long keyVar);
}
