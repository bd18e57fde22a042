namespace Larkon.Client;

/// <summary>A control that shows a row or a cell for each key.</summary>
public interface IRowList
{
    /// <summary>Shows exactly these keys, in this order, and binds every cell.</summary>
    void Fill(IReadOnlyList<long> keys, long keyVar);
}
