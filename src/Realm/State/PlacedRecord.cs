using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>A record with the two pairs that tell clients what it is and where it belongs.</summary>
readonly record struct PlacedRecord(VarDataPair Category, VarDataPair Key, RecordKind Kind, Record Record)
{
    /// <summary>The pairs of a packet that tells all of the record.</summary>
    public VarDataPair[] Whole() => Pairs(Kind.Vars);

    /// <summary>The pairs of a packet that tells what clients do not know yet, or none.</summary>
    public VarDataPair[]? Untold()
    {
        var vars = Record.Untold(Kind);
        return vars.Count == 0 ? null : Pairs(vars);
    }

    VarDataPair[] Pairs(IReadOnlyCollection<long> vars)
    {
        var pairs = new List<VarDataPair>(vars.Count + 3) { Category, Key };
        // Clients find an item by its id and its place in the bag.
        if (Kind == RecordKind.Item && !vars.Contains(ENUMLIST._FIN_ITEM_INDEX))
            pairs.Add(Pair(ENUMLIST._FIN_ITEM_INDEX));
        pairs.AddRange(vars.Select(Pair));
        return [.. pairs];
    }

    VarDataPair Pair(long var) => new(var, Record[var]);
}
