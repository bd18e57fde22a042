namespace Larkon.Client;

/// <summary>An id and the four numbers by which it is ranked.</summary>
public readonly record struct LongSortingData(long KeyValue, long Key1, long Key2, long Key3, long Key4);

/// <summary>A ranking. Records are added, then sorted once.</summary>
public sealed class StructSort
{
    readonly List<LongSortingData> rows = [];

    public IReadOnlyList<LongSortingData> Rows => rows;

    public void AddData(long keyValue, long key1 = 0, long key2 = 0, long key3 = 0, long key4 = 0) =>
        rows.Add(new LongSortingData(keyValue, key1, key2, key3, key4));

    /// <summary>
    /// Sorts by the fourth key, then by the first, second and third: the largest comes
    /// first, or the smallest if that key is reversed. Equal records keep their order.
    /// </summary>
    public void Sort(bool reverse1 = false, bool reverse2 = false, bool reverse3 = false, bool reverse4 = false)
    {
        LongSortingData[] sorted =
        [
            .. rows.Order(Comparer<LongSortingData>.Create((a, b) =>
                Compare(a.Key4, b.Key4, reverse4) is var fourth and not 0 ? fourth
                : Compare(a.Key1, b.Key1, reverse1) is var first and not 0 ? first
                : Compare(a.Key2, b.Key2, reverse2) is var second and not 0 ? second
                : Compare(a.Key3, b.Key3, reverse3)))
        ];
        rows.Clear();
        rows.AddRange(sorted);
    }

    public void Reset() => rows.Clear();

    static int Compare(long a, long b, bool isReversed) => isReversed ? a.CompareTo(b) : b.CompareTo(a);
}
