using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>Counts what a lord's commanders have when he comes: tables and rules may have changed since he was here.</summary>
sealed class Roll(World world)
{
    readonly CommanderValues values = new(new BattleBook(world.Tables));

    [OnEnter]
    void Count(Player lord)
    {
        foreach (var (id, commander) in lord.Commanders)
            values.Count(commander, values.Sum(lord.Gear.TryGetValue(id, out var gear) ? gear.Values : []));
    }
}
