namespace Larkon.Client;

/// <summary>A commander on offer and the record that it belongs to.</summary>
public readonly record struct CSComanderOID(long Key, long Value)
{
    /// <summary>The best come first: the higher grade, then the larger id.</summary>
    public static IComparer<CSComanderOID> Order(Func<long, long> gradeOf) =>
        Comparer<CSComanderOID>.Create((a, b) => (gradeOf(b.Key), b.Key).CompareTo((gradeOf(a.Key), a.Key)));
}
