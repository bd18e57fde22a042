using System.Collections.Immutable;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>One side of a battle before it begins: the lord, if it has one, and the commanders with their places.</summary>
sealed record Party(Player? Lord, SortedDictionary<long, Record> People)
{
    /// <summary>The computer plays for the lord.</summary>
    public bool PlaysItself { get; init; }

    /// <summary>The lord who plays himself, if one does.</summary>
    public Player? Player => PlaysItself ? null : Lord;

    public bool HasSomebody => People.Keys.Any(BattlePlaces.IsOnField);

    /// <summary>Everybody has all his men, whatever the last battle has left of them.</summary>
    public bool IsRested { get; init; }

    /// <summary>What the lord and circles add: to each of the people, or to the side as a whole.</summary>
    public Values Values { get; init; } = new();

    /// <summary>What helps everybody on the side, and is shown: the effect of a formation, and whatever the occasion adds.</summary>
    public ImmutableArray<long> Effects { get; init; } = [];
}
