using Larkon.Shared;

namespace Larkon.Realm;

// Tells features what players have done.
sealed partial class World
{
    /// <summary>The methods with <see cref="OnDeedAttribute"/>.</summary>
    public List<Action<Player, Deed, long, long>> Witnesses { get; } = [];

    /// <summary>Reports once what a player has done. Missions, guilds and others count it, so features needn't call them.</summary>
    /// <param name="target">The id of the item, commander or other thing that the deed was done with; 0 if no listener needs it.</param>
    public void Happened(Player lord, Deed deed, long target = 0, long amount = 1)
    {
        lord.Done[(long)deed] = lord.Done.GetValueOrDefault((long)deed) + amount;
        foreach (var witness in Witnesses)
            witness(lord, deed, target, amount);
    }
}
