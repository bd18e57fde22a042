namespace Larkon.Client;

/// <summary>A commander's table id and record id. Lists begin with the highest grade, and for equal grades with the largest table id.</summary>
public readonly record struct CSComanderOID(long Key, long Value) : IComparable<CSComanderOID>
{
    long Grade => CSVDataParser.Instance.GetCSVIntData("Commander2", "CMD_GRADE", Key);

    public int CompareTo(CSComanderOID other) => (other.Grade, other.Key).CompareTo((Grade, Key));
}
