namespace Larkon.Realm;

/// <summary>One side of a battle before it begins: the lord, if it has one, and the commanders with their places.</summary>
sealed record Party(Player? Lord, SortedDictionary<long, Record> People)
{
    public Values Values { get; init; } = new();

    /// <summary>What helps everybody on the side, and is shown: the effect of a formation.</summary>
    public long Effect { get; init; }
}
