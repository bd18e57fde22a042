namespace Larkon.Realm;

/// <summary>Calculates the values of a player's commanders when he enters, because tables and rules may have changed.</summary>
sealed class Roll(World world)
{
    [OnEnter]
    void Count(Player lord)
    {
        foreach (var commander in lord.Commanders.Keys)
            world.Supply.Count(lord, commander);
    }
}
