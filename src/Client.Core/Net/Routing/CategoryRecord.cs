namespace Larkon.Client;

/// <summary>
/// A record as sent by the server: its category with a key, the record within the
/// category with a key, and the fields. It can be used only while it is being handled.
/// </summary>
public readonly ref struct CategoryRecord(VarDataPair category, VarDataPair sub, ReadOnlySpan<VarDataPair> fields, long ownerID)
{
    public VarDataPair Category => category;

    public VarDataPair Sub => sub;

    public ReadOnlySpan<VarDataPair> Fields { get; } = fields;

    /// <summary>The account or dungeon that the record belongs to.</summary>
    public long OwnerID => ownerID;

    /// <summary>The value of a field, or -1 if it is missing.</summary>
    public long GetValue(long id)
    {
        foreach (var field in Fields)
        {
            if (field.Var == id)
                return field.Value;
        }
        return Sentinel.NonSelectedValue;
    }
}
