namespace Larkon.Client;

/// <summary>A commander on offer and the record that it belongs to. In a list the best come first: the higher grade, then the larger id.</summary>
public readonly record struct CSComanderOID(long Key, long Value) : IComparable<CSComanderOID>
{
    long Grade => CSVDataParser.Instance.GetCSVIntData("Commander2", "CMD_GRADE", Key);

    public int CompareTo(CSComanderOID other) => (other.Grade, other.Key).CompareTo((Grade, Key));
}
