namespace Larkon.Client;

/// <summary>Which page of a list is wanted; all but the last two turn to it.</summary>
public enum RequestPageType { RPType_First, RPType_Before, RPType_After, RPType_Refresh, RPType_AllList }

/// <summary>Rows in their order, and the page of them that is open: rooms, flags, goods, letters.</summary>
public sealed class PageDataInven<T>(int onePageItemCount)
{
    readonly List<T> rows = [];

    /// <summary>An empty list has one page.</summary>
    public int MaxPageCount => Math.Max(1, (rows.Count + onePageItemCount - 1) / onePageItemCount);

    /// <summary>The page that is open; the first is 1.</summary>
    public int CurPageNumber { get; private set; } = 1;

    public int RowSize => rows.Count;

    /// <summary>Replaces the rows. The same page stays open.</summary>
    public void SetData(IEnumerable<T> data)
    {
        ClearData();
        rows.AddRange(data);
    }

    public void ClearData() => rows.Clear();

    public void AddData(T row) => rows.Add(row);

    /// <summary>Sorts the rows by a number of theirs. Equal rows keep their order.</summary>
    public void SortData(Func<T, long> by, bool isUpDir = true) => SetData([.. isUpDir ? rows.OrderBy(by) : rows.OrderByDescending(by)]);

    /// <summary>Turns to a page and gives its rows. One that is gone by now leads back to the first.</summary>
    public List<T> GetItemList(RequestPageType type)
    {
        if (type == RequestPageType.RPType_AllList)
            return [.. rows];
        CurPageNumber = type switch
        {
            RequestPageType.RPType_Before => Math.Clamp(CurPageNumber - 1, 1, MaxPageCount),
            RequestPageType.RPType_After => Math.Min(CurPageNumber + 1, MaxPageCount),
            RequestPageType.RPType_Refresh when CurPageNumber <= MaxPageCount => CurPageNumber,
            _ => 1,
        };
        return [.. rows.Skip((CurPageNumber - 1) * onePageItemCount).Take(onePageItemCount)];
    }
}
