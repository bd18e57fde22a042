/*
 * Changes gems in the bag for a price and breaks them into pieces. Cut, Swap and Raise differ only
 * in how they find the new gem and its price; each ends in Become, which rewrites the item id in
 * the existing record. TakeApart is the exception: it removes the gem and gives pieces for it.
 */
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>Cuts gems, swaps them for others, raises peerless ones by a grade, and takes gems apart. A changed gem keeps its place and its id.</summary>
sealed class GemCutter(World world)
{
    readonly ItemRules rules = new(world.Tables);

    [Request(PCCOMMAND_CG_REQ_CARVES_JEWEL_PAR2)]
    void Cut(Player lord, long item, long place)
    {
        // Pay stands last in the condition, so the price is taken only once the gem is found and
        // can be cut. Swap and Raise keep the same order.
        if (lord.InBag(item, place) is var (gem, record) && rules.GetCarvedGem(item) is > 0 and var better && lord.Pay(rules.GetCarvePrice(item)))
            Become(lord, gem, record, better, PCCOMMAND_GC_COMPE_CARVEING_PAR1);
    }

    [Request(PCCOMMAND_CG_REQ_CHANGE_JEWEL_PAR2)]
    void Swap(Player lord, long item, long place)
    {
        if (lord.InBag(item, place) is var (gem, record) && rules.GetSwappedGems(item) is { Count: > 0 } others
            && lord.Pay(Goods.Gold(rules.GetChangeGemGold(Cell("ITEM_GRADE", item), Cell("ITEM_MYTH_GRADE", item)))))
            Become(lord, gem, record, others[world.Random.Next(others.Count)], PCCOMMAND_GC_COMPE_CHANGE_JEWEL_PAR1);
    }

    [Request(PCCOMMAND_CG_REQ_UPGRADE_MYTHJEWEL_PAR3)]
    void Raise(Player lord, long item, long place, long target)
    {
        if (lord.InBag(item, place) is var (gem, record) && rules.CanRise(item, target) && lord.Pay(rules.GetRisePrice(item, target)))
            Become(lord, gem, record, target, PCCOMMAND_GC_ACK_UPGRADE_MYTHJEWEL_PAR1);
    }

    [Request(PCCOMMAND_CG_REQ_DECOMPOSE_JEWEL_PAR2)]
    void TakeApart(Player lord, long gem, long isCareful)
    {
        if (!lord.Bag.TryGetValue(gem, out var record) || !rules.IsGem(rules.GetItemType(record[_FIN_ITEM_ID])))
            return;
        var item = record[_FIN_ITEM_ID];
        var pieces = rules.GetPiecesOfGem(item, isCareful == 1);
        // Room is tested before the gold is taken, and the gem's own place counts as free. Only
        // the careful way costs gold.
        if (!lord.HasRoom(pieces, freed: 1) || (isCareful == 1 && !lord.Pay(Goods.Gold(rules.GetReqGoldDecomposeJewel(item)))))
            return;
        lord.Bag.Remove(gem);
        lord.Receive(pieces);
        lord.Command(PCCOMMAND_GC_ACK_DECOMPOSE_JEWEL_PAR1, gem);
        lord.TellGain(pieces);
    }

    static void Become(Player lord, long gem, Record record, long item, int answer)
    {
        // Only the item id changes. The key in the bag stays, and the answer names the gem by it.
        record[_FIN_ITEM_ID] = item;
        lord.Command(answer, gem);
    }

    long Cell(string column, long item) => world.Cell("Item", column, item);
}
