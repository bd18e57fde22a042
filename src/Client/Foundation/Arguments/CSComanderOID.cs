namespace Larkon.Client;

/// <summary>A commander on offer and the record that it belongs to.</summary>
public readonly record struct CSComanderOID(long Key, long Value)
{
}
