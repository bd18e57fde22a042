/*
 * Measures searches in a full trading post, from the encoded request to the finished page. Fill
 * builds a realm and its offers once, before the timing, and End disposes of it. Each benchmark
 * runs its search inside realm.Do, as the filling does, and encodes it with ToBytes there, so the
 * encoding is part of the measured time.
 */
using BenchmarkDotNet.Attributes;
using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.TRADE_SORT;
using static Larkon.Shared.TRADE_TYPE;

namespace Larkon.Bench;

/// <summary>Finds and sorts a page of a trading post with 10,000 offers, on the server. It should take less than 20 ms.</summary>
[MemoryDiagnoser]
public class TradePage
{
    /// <summary>
    /// This many of each sort: the loop puts up one item and one commander per round, 20,000 offers
    /// together.
    /// </summary>
    const int Offers = 10_000;

    Realm.Realm realm = null!;
    TradePages pages = null!;
    Player lord = null!;

    [GlobalSetup]
    public void Fill()
    {
        realm = new Realm.Realm(new RealmOptions { Content = Content.Folder(""), HasNeighbours = false, PasswordRounds = 1, Random = new Random(1) });
        realm.Do(world =>
        {
            (pages, lord) = (new TradePages(world), world.FindPlayer("Corunne")!);
            // A fixed seed repeats the same choices, so that runs can be compared. The upper
            // bounds are exclusive: enchants go from 0 to 29, levels from 1 to 89, prices from 10
            // to 49,999.
            var random = new Random(1);
            var things = world.Tables.Rows("Item").Where(item => item.Number("ITEM_TRADE_AVAILABLE") == 0).ToList();
            var people = world.Tables.Rows("Commander").Where(one => TradeRules.IsTradable(world.Tables, one.ID)).ToList();
            for (var number = 0; number < Offers; number++)
            {
                var thing = world.Supply.Make(things[random.Next(things.Count)].ID, 1).Single();
                thing[_FIN_ITEM_CUR_ENCHANT] = random.Next(30);
                world.PutUp(lord, TRADE_TYPE_ITEM, thing, random.Next(10, 50_000), 0);
                world.PutUp(lord, TRADE_TYPE_COMMANDER, world.Supply.MakeCommander(people[random.Next(people.Count)].ID, random.Next(1, 90)),
                    random.Next(10, 50_000), 0);
            }
        });
    }

    [GlobalCleanup]
    public void End() => realm.Dispose();

    [Benchmark]
    public void CheapestThings() => Show(new ItemSearch { Page = 1 });

    [Benchmark]
    public void StrongGearOnPageTen() => Show(new ItemSearch { Page = 10, MinLevel = 20, MinEnchant = 5, Order = (long)TRADE_SORT_ITEM_PRICE_DESC });

    /// <summary>
    /// A page far down the list, so the cost of reaching it after sorting is included.
    /// </summary>
    [Benchmark]
    public void CommandersByTalent() =>
        realm.Do(_ => pages.ShowCommanders(lord, new CommanderSearch { Page = 600, Order = (long)TRADE_SORT_CMD_PASSIVE_ASCE }.ToBytes()));

    void Show(ItemSearch search) => realm.Do(_ => pages.ShowThings(lord, search.ToBytes()));
}
