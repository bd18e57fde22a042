using System.Collections.Immutable;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>One side of a battle before it begins: the player, if there is one, and the commanders by their positions.</summary>
sealed record Party(Player? Lord, SortedDictionary<long, Record> People)
{
    /// <summary>Whether the computer plays for the player.</summary>
    public bool PlaysItself { get; init; }

    /// <summary>The player if he plays himself; null if the computer plays.</summary>
    public Player? Player => PlaysItself ? null : Lord;

    public bool HasSomebody => People.Keys.Any(BattlePlaces.IsOnField);

    /// <summary>Whether all troops are complete, whatever the last battle has left of them.</summary>
    public bool IsRested { get; init; }

    /// <summary>Bonuses of the player and of circles, for each commander or for the side as a whole.</summary>
    public Values Values { get; init; } = new();

    /// <summary>The effects that help all commanders and that clients show: that of the formation, and those of the battle's kind.</summary>
    public ImmutableArray<long> Effects { get; init; } = [];
}
