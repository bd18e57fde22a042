using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>
/// Neighbours who like to fight have feuds among each other, so that there is something to take from them. They never begin one with somebody who plays
/// himself, but those who live by raids try once to win back what he has taken, while he is there.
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

    /// <summary>A new realm has had a quarrel or two this week.</summary>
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
    /// <summary>Whom this neighbour still has to answer for a lost feud, or 0.</summary>
    public long FeudWith { get; set => Set(field, value, one => field = one); }
}
