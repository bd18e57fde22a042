namespace Larkon.Client;

/// <summary>
/// A record of the game's state as the server sends it: the category with its key, the record within it with its key, and the
/// fields. It is valid only while it is being handled.
/// </summary>
public readonly ref struct CategoryRecord(VarDataPair category, VarDataPair sub, ReadOnlySpan<VarDataPair> fields, long ownerID)
{
    public VarDataPair Category => category;

    public VarDataPair Sub => sub;

    public ReadOnlySpan<VarDataPair> Fields { get; } = fields;

    /// <summary>The account that the record belongs to, or the dungeon.</summary>
    public long OwnerID => ownerID;

    /// <summary>The value of the first field of this var, or -1.</summary>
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
