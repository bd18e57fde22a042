using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>
/// Neighbours have feuds with each other, so that they have points to lose. Raiders also take revenge once on a player who has beaten them, while he is online.
/// </summary>
sealed class FeudNeighbours(World world)
{
    [OnVisit]
    void Quarrel(Player lord)
    {
        if (lord.Guild is null || !Quarrels(lord))
            return;
        var enemies = world.Neighbours.Where(other => other.Guild is not null && other.Guild != lord.Guild && !Feuds.IsSafe(other))
            .OrderBy(other => Math.Abs(other.Strength - lord.Strength)).Take(10).ToList();
        if (enemies.Count > 0)
            new FeudBattle(lord, enemies[world.Random.Next(enemies.Count)]).Decide(world);
    }

    /// <summary>Gives the neighbours of a new realm feud points, as if they had fought in this week.</summary>
    public static void Remember(Guild guild, Player lord)
    {
        if (!Quarrels(lord))
            return;
        var points = FeudRules.PointsFor(lord.Strength, lord.Strength) * (1 + lord.Id % 4);
        guild.Members[lord.Id][_FIN_GMEM_POPULAR_POINT] = points;
        guild[_FIN_GLD_POPULAR_POINT] += points;
    }

    static bool Quarrels(Player lord) => lord.Plays("fighter") || lord.Plays("raider");

    [OnVisit(GoesOn = true)]
    void WinBack(Player lord)
    {
        if (lord.FeudWith == 0 || !world.State.Players.TryGetValue(lord.FeudWith, out var enemy) || enemy.Client is null || Feuds.IsSafe(enemy))
            return;
        lord.FeudWith = 0;
        if (lord.Guild is not null && enemy.Guild is not null && lord.Guild != enemy.Guild)
            new FeudBattle(lord, enemy).Decide(world);
    }
}

sealed partial class Player
{
    /// <summary>For a neighbour, the id of the player whom he still wants to attack after a defeat; 0 for none.</summary>
    public long FeudWith { get; set => Set(field, value, one => field = one); }
}
