namespace Larkon.Realm;

/// <summary>Counts what a lord's commanders have when he comes: tables and rules may have changed since he was here.</summary>
sealed class Roll(World world)
{
    [OnEnter]
    void Count(Player lord)
    {
        foreach (var commander in lord.Commanders.Keys)
            world.Supply.Count(lord, commander);
    }
}
