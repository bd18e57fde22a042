using Larkon.Shared;

namespace Larkon.Realm;

// Rewards that had no room when they came.
sealed partial class Player
{
    /// <summary>Things that wait until there is room in the bag, with their counts.</summary>
    public SortedDictionary<long, long> WaitingThings { get; init; } = [];

    /// <summary>Gives the lord a reward that he cannot take later. Things without room wait for him.</summary>
    public void ReceiveOrKeep(Goods goods)
    {
        foreach (var good in goods.All)
        {
            if (good.Kind != GoodKind.Thing)
                Receive(Goods.Of(good.Id, good.Amount));
            else if (!Receive(Goods.Thing(good.Id, good.Amount)))
                WaitingThings[good.Id] = WaitingThings.GetValueOrDefault(good.Id) + good.Amount;
        }
    }

    /// <summary>Hands out what has room by now.</summary>
    public void TakeWaitingThings()
    {
        foreach (var (thing, count) in WaitingThings.ToList())
        {
            if (!Receive(Goods.Thing(thing, count)))
                return;
            WaitingThings.Remove(thing);
        }
    }
}
