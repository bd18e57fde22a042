using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>The players' requests for their bags: selling, sorting, moving and enlarging.</summary>
sealed class Bags(World world)
{
    readonly ItemRules rules = new(world.Tables);

    [Request(PCCOMMAND_CG_REQUEST_SELL_ITEM_PAR2)]
    void Sell(Player lord, long item, long place)
    {
        if (lord.InBag(item, place) is not var (thing, record) || !rules.IsAbleToSell(item))
            return;
        var price = rules.GetSellPrice(record);
        lord.Bag.Remove(thing);
        lord.Receive(Goods.Silver(price));
    }

    /// <summary>Sorts the bag: gear first, then supplies, gems and material. Within each type the best items come first.</summary>
    [Request(PCCOMMAND_CG_REQ_ARRANGEITEM_PAR1)]
    void Sort(Player lord)
    {
        var sorted = lord.Bag.Values
            .OrderBy(one => rules.GetItemType(one[_FIN_ITEM_ID]) is var type && rules.IsView_MaxEnchant(type)
                ? 0 : type == ItemType.ITEMTYPE_Consume ? 1 : rules.IsGem(type) ? 2 : 3)
            .ThenBy(one => rules.GetItemType(one[_FIN_ITEM_ID]))
            .ThenByDescending(one => world.Cell("Item", "ITEM_GRADE", one[_FIN_ITEM_ID]))
            .ThenByDescending(one => world.Cell("Item", "ITEM_REQ_UP_LV", one[_FIN_ITEM_ID]))
            .ThenBy(one => one[_FIN_ITEM_ID])
            .ThenByDescending(one => one[_FIN_ITEM_CUR_ENCHANT]);
        foreach (var (place, record) in sorted.ToList().Index())
            record[_FIN_ITEM_INDEX] = place;
        lord.Bag.TellAll(lord); // clients list only what they receive before the answer
        lord.Command(PCCOMMAND_GC_COMPLETE_ARRANGEITEM_PAR0);
    }

    /// <summary>Moves an item to another place of the bag. An item that is there already moves to the old place.</summary>
    [Request(PCCOMMAND_CG_REQ_MOVEITEM_PAR4)]
    static void Move(Player lord, long item, long place, long other, long newPlace)
    {
        if (newPlace < 0 || newPlace >= lord[_FIN_PC_MAX_ITEMSLOT] || lord.InBag(item, place) is not var (_, moved))
            return;
        foreach (var record in lord.Bag.Values.Where(one => one[_FIN_ITEM_INDEX] == newPlace).ToList())
            record[_FIN_ITEM_INDEX] = place;
        moved[_FIN_ITEM_INDEX] = newPlace;
    }

    [Request(PCCOMMAND_CG_REQ_EXPENDITEMSLOT)]
    static void Enlarge(Player lord)
    {
        if (lord[_FIN_PC_MAX_ITEMSLOT] >= BagRules.MostPlaces)
            lord.Message("NSYS_NOADDSLOT_ITEM");
        else if (lord.Pay(Goods.Gold(BagRules.GoldForPlaces)))
        {
            lord[_FIN_PC_MAX_ITEMSLOT] = Math.Min(BagRules.MostPlaces, lord[_FIN_PC_MAX_ITEMSLOT] + BagRules.NewPlaces);
            lord.World.Happened(lord, Deed.EnlargeBag);
        }
    }
}
