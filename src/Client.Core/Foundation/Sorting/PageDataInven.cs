namespace Larkon.Client;

/// <summary>The page to show: the first, the previous or the next one, or the present one again. AllList returns all rows without changing the page.</summary>
public enum RequestPageType { RPType_First, RPType_Before, RPType_After, RPType_Refresh, RPType_AllList }

/// <summary>A list that is shown in pages, such as rooms, flags, goods or letters.</summary>
public sealed class PageDataInven<T>(int onePageItemCount)
{
    readonly List<T> rows = [];

    /// <summary>At least 1, even for an empty list.</summary>
    public int MaxPageCount => Math.Max(1, (rows.Count + onePageItemCount - 1) / onePageItemCount);

    /// <summary>The present page, from 1.</summary>
    public int CurPageNumber { get; private set; } = 1;

    public int RowSize => rows.Count;

    /// <summary>Replaces the rows. The page stays the same.</summary>
    public void SetData(IEnumerable<T> data)
    {
        ClearData();
        rows.AddRange(data);
    }

    public void ClearData() => rows.Clear();

    public void AddData(T row) => rows.Add(row);

    /// <summary>Sorts the rows by a number. Equal rows keep their order.</summary>
    public void SortData(Func<T, long> by, bool isUpDir = true) => SetData([.. isUpDir ? rows.OrderBy(by) : rows.OrderByDescending(by)]);

    /// <summary>Changes the page and returns its rows. If the present page no longer exists, it is the first one.</summary>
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
