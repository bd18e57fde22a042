/*
 * Checks random draws by weight and the finds at a troop position, with seeded Random objects that
 * make the results repeatable.
 */
using Larkon.Realm;
using Larkon.Shared;

namespace Larkon.Client.Tests;

public class ChancesTests
{
    [Fact]
    public void What_has_no_chance_is_never_drawn()
    {
        var random = new Random(1);
        var drawn = Enumerable.Range(0, 400).Select(_ => random.Draw([("never", 0), ("seldom", 1), ("often", 3)])).ToLookup(what => what);

        Assert.False(drawn.Contains("never"));
        // The weights 1 and 3 give "seldom" a quarter of 400 draws, about 100, and the range
        // allows 30 either way.
        Assert.InRange(drawn["seldom"].Count(), 70, 130);
        Assert.Null(random.Draw([("never", 0L)]));
    }

    [Fact]
    public void Leftovers_without_a_chance_of_their_own_are_none()
    {
        var tables = new GameTables();
        tables.Load(table => table switch
        {
            "TroopsPosition" => "TPOS_ID\tTPOS_DROPITEM\n1\t1",
            "ItemDrop" => "ITEM_DROP_ID\tITEM_DROP_CONSUMABLE_RATE\n1\t100",
            _ => null,
        });

        Assert.Empty(new Finds(tables, new Random(1)).At(1, 0).All);
    }
}
