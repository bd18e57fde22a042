/*
 * Turns a dungeon's row in the table "Dungeon" into goods: a fixed reward for each player and five
 * cards to choose from. Each call of Deal draws the item and shuffles anew, so a caller that shows
 * cards must keep the array it got. IsFeast is read once at creation and holds for all rewards of
 * this object.
 */
using Larkon.Shared;
using static Larkon.Shared.Dun_ReturnType;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>The rewards for winning a dungeon.</summary>
sealed class DungeonRewards(World world, long dungeon)
{
    static readonly string[] Both = ["01", "02"];

    /// <summary>Whether the event with more rewards is on.</summary>
    public bool IsFeast { get; } = world.State.Globals[_FIN_GLO_DUNGEON_DROPEVENT] == 1;

    /// <summary>The reward that each player gets.</summary>
    public Goods ForAll(bool isGuildParty = false) =>
        Goods.Silver(Cell("DG_RETURN_SILVER")) * (isGuildParty ? DungeonRules.SilverOfGuildParty : 1)
            + Goods.Thing(GameConstants.CONST_REQGEM_ITEMID, Cell("DG_RETURN_JEWEL"))
        + Things("DG_", Both) + (IsFeast ? Things("DGE_", ["01"]) : Goods.None);

    /// <summary>The five reward cards, in random order.</summary>
    public (Dun_ReturnType Kind, Goods Goods)[] Deal()
    {
        (Dun_ReturnType, Goods)[] dealt =
        [
            (DG_DROP_FAME, Goods.Fame(Cell("DG_DROP_FAME"))), (DG_DROP_FOOD, Goods.Food(Cell("DG_DROP_FOOD"))),
            (DG_DROP_ORDER, Goods.Orders(Cell("DG_DROP_ORDER"))), (DG_DROP_SILVER, Goods.Silver(Cell("DG_DROP_SILVER"))),
            (DG_DROP_ITEM, Goods.Thing(DrawThing(IsFeast ? "DGE_DROPITEM_" : "DG_DROPITEM_"))),
        ];
        world.Random.Shuffle(dealt);
        return dealt;
    }

    /// <summary>The reward of a random card, if the player can turn another one today.</summary>
    public Goods DrawFor(Player lord)
    {
        // Trials and other dungeons have separate daily counts of cards.
        var cards = Dungeons.KindOf(world, dungeon) == DUNGEON_TYPE.DUNGEON_TYPE_PRIVATE ? _FIN_PC_PDUN_LEFTCOUNT : _FIN_PC_DUN_LEFTCOUNT;
        if (lord[cards] < 1)
            return Goods.None;
        lord[cards]--;
        // Deal has shuffled the cards, so the first one is a random one.
        return Deal()[0].Goods;
    }

    /// <summary>
    /// Draws a number from 1 to 5 and reads the item from that column: 3 with "DG_DROPITEM_" gives
    /// DG_DROPITEM_3. The chances come from the DG_ columns during the event too.
    /// </summary>
    long DrawThing(string column) =>
        Cell($"{column}{world.Random.Draw(Enumerable.Range(1, 5).Select(number => (number, Cell($"DG_DROPITEM_PRO_{number}"))))}");

    /// <summary>
    /// Kind "DG_" with number "01" reads the item from DG_RETURN_ITEM_01 and its count from
    /// DG_RETURN_ITEM_COUNT_01.
    /// </summary>
    Goods Things(string kind, string[] numbers) => numbers
        .Select(number => Goods.Thing(Cell($"{kind}RETURN_ITEM_{number}"), Cell($"{kind}RETURN_ITEM_COUNT_{number}")))
        .Aggregate(Goods.None, (sum, one) => sum + one);

    long Cell(string column) => world.Cell("Dungeon", column, dungeon);
}
