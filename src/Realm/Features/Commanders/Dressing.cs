/*
 * Moves items between a lord's bag and the gear of his commanders. An item is in one of the two
 * collections at a time and keeps its key and record when it moves. After each change Supply.Count
 * works out the wearer's values again.
 */
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>Gear: each commander wears one item of each type. The one before returns to the bag.</summary>
sealed class Dressing(World world)
{
    static readonly string[] UserColumns =
        ["ITEM_UNIQUE_USER", "ITEM_UNIQUE_USER2", "ITEM_UNIQUE_USER3", "ITEM_UNIQUE_USER4", "ITEM_UNIQUE_USER5", "ITEM_UNIQUE_USER6"];

    readonly ItemRules rules = new(world.Tables);
    readonly Boxes boxes = new(world);

    [Request(PCCOMMAND_CG_EQUIPITEM_PAR3)]
    void PutOn(Player lord, long commander, long item, long place)
    {
        if (lord.InBag(item, place) is not var (thing, record))
            return;
        if (rules.IsConsumables(rules.GetItemType(item)))
            boxes.Open(lord, thing, record);
        if (lord.Commander(commander) is not { } wearer || !Fits(item, wearer))
            return;
        var (worn, gear) = (lord.Gear[commander], rules.GetItemType(item));
        lord.Bag.Remove(thing);
        // The list is copied first because the loop removes entries from worn. The old item takes
        // the place that the new one has just left, so a swap needs no free slot.
        foreach (var (old, oldRecord) in worn.Where(one => rules.GetItemType(one.Value[_FIN_ITEM_ID]) == gear).ToList())
        {
            worn.Remove(old);
            oldRecord[_FIN_ITEM_INDEX] = place;
            lord.Bag[old] = oldRecord;
        }
        worn[thing] = record;
        world.Supply.Count(lord, wearer);
        world.Happened(lord, Deed.WearGear, item);
    }

    [Request(PCCOMMAND_CG_UNEQUIPTEM_PAR3)]
    void TakeOff(Player lord, long commander, long item, long place)
    {
        if (lord.Commander(commander) is not { } wearer || lord.Gear[commander].FirstOrDefault(one => one.Value[_FIN_ITEM_ID] == item) is not (var thing, { } record))
            return;
        // Checked before the item leaves the gear, so a full bag changes nothing.
        if (lord.Bag.Count >= lord[_FIN_PC_MAX_ITEMSLOT])
        {
            lord.Message("MSYS_ITEM_FULL");
            return;
        }
        lord.Gear[commander].Remove(thing);
        // The client's wish counts only if the place exists and is empty: with 50 slots, 0 to 49.
        // Otherwise the item goes to a free place.
        record[_FIN_ITEM_INDEX] = place >= 0 && place < lord[_FIN_PC_MAX_ITEMSLOT] && lord.Bag.Values.All(one => one[_FIN_ITEM_INDEX] != place)
            ? place : Supply.FreePlace(lord);
        lord.Bag[thing] = record;
        world.Supply.Count(lord, wearer);
    }

    bool Fits(long item, Record wearer)
    {
        // Columns of 0 or less are unused, and an item without any user fits everybody. Users are
        // compared with the commander's origin, not with his own id.
        var users = UserColumns.Select(column => world.Cell("Item", column, item)).Where(user => user > 0).ToList();
        return rules.IsEquipable(rules.GetItemType(item)) && wearer[_FIN_LV] >= world.Cell("Item", "ITEM_REQ_UP_LV", item)
            && (users.Count == 0 || users.Contains(wearer[_FIN_ORIGIN_ID]));
    }
}
