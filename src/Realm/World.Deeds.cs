using Larkon.Shared;

namespace Larkon.Realm;

// What lords do, and who wants to know.
sealed partial class World
{
    /// <summary>See <see cref="OnDeedAttribute"/>.</summary>
    public List<Action<Player, Deed, long, long>> Witnesses { get; } = [];

    /// <summary>Tells once what a lord has done. Missions, guilds and others hear of it, so features have nothing else to do with them.</summary>
    /// <param name="target">With what or whom, where somebody asks for it.</param>
    public void Happened(Player lord, Deed deed, long target = 0, long amount = 1)
    {
        lord.Done[(long)deed] = lord.Done.GetValueOrDefault((long)deed) + amount;
        foreach (var witness in Witnesses)
            witness(lord, deed, target, amount);
    }
}
