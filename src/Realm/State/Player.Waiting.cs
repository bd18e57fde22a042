using Larkon.Shared;

namespace Larkon.Realm;

// Rewards that had no room when they came.
sealed partial class Player
{
    /// <summary>Things that wait until there is room in the bag, with their counts.</summary>
    public SortedDictionary<long, long> WaitingThings { get; init; } = [];

    /// <summary>Gives the lord a reward that he cannot take later. Things without room wait for him.</summary>
    /// <returns>What he has now.</returns>
    public Goods ReceiveOrKeep(Goods goods)
    {
        var received = Goods.None;
        foreach (var good in goods.All)
        {
            var one = good.Kind == GoodKind.Thing ? Goods.Thing(good.Id, good.Amount) : Goods.Of(good.Id, good.Amount);
            if (Receive(one))
                received += one;
            else
                WaitingThings[good.Id] = WaitingThings.GetValueOrDefault(good.Id) + good.Amount;
        }
        return received;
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
