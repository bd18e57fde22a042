/*
 * Decides what the simulated player does next for the army: growth points, gear, room in the bag
 * and soldiers. Each method that returns bool looks for the first useful step, sends its requests
 * and returns true, or returns false when there is nothing to do, so a caller can ask again after
 * the state has changed. Dress and Strengthen only spend what Savings leaves after the next castle
 * level, and kept remembers items that TidyUp must pass over.
 */
using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GameConstants;
using static Larkon.Shared.PacketCommandID;

// The player's army: growth points, gear and soldiers.
sealed partial class Evening
{
    readonly ItemRules items;

    /// <summary>The row ids of all gear that any commander can wear, the best first.</summary>
    readonly List<long> gear;

    /// <summary>The row ids of items that can't be used now.</summary>
    readonly HashSet<long> kept = [];

    /// <summary>
    /// The commanders in the order of their battle places; place 1 is read from _FIN_POS_CMD_ID1
    /// itself. Places without a known commander are dropped, and without a formation the army is
    /// empty.
    /// </summary>
    IEnumerable<Record> Army => Lord.Formations.GetValueOrDefault(FormationRules.FamilyOf(Lord[_FIN_PC_POS_UNIQID])) is { } formation
        ? BattlePlaces.All.Select(place => Lord.Commanders.GetValueOrDefault(formation[_FIN_POS_CMD_ID1 + place - 1])).OfType<Record>()
        : [];

    /// <summary>Spends a growth point: half of them on the higher attack, half on the defence against arms.</summary>
    bool Grow()
    {
        foreach (var commander in Army.Where(one => one[_FIN_GROW_POINT] > 0))
        {
            var attack = commander[_FIN_MOS_PATK] >= commander[_FIN_MOS_TATK] ? _FIN_MOS_PATK : _FIN_MOS_TATK;
            // The parity of the remaining points alternates the choice: with 4 points left it is
            // attack, with 3 defence, then attack and defence again. Equal attacks count as
            // _FIN_MOS_PATK.
            var wanted = commander[_FIN_GROW_POINT] % 2 == 0 ? attack : _FIN_MOS_PDEF;
            // Steps run from 1 to 4, so the default 0 means that no open step raises the wanted
            // value, and the next commander is tried.
            var step = Enumerable.Range(1, 4).FirstOrDefault(one => CommanderGrowth.ValueOf(World.Tables, one)?.Value == wanted
                && CommanderGrowth.IsOpen(World.Tables, commander, one));
            if (step == 0)
                continue;
            resident.Ask(PCCOMMAND_CG_REQ_GROWTH_CMD_PAR3, commander[_FIN_CMD_ID], step, 1);
            return true;
        }
        return false;
    }

    /// <summary>The silver that remains after paying for the next castle level.</summary>
    long Savings => Lord[_FIN_PC_SILVER] - BuildingRules.Price(World.Tables, MainBuildingID, Lord[_FIN_PC_LEVEL] + 1)[_FIN_PC_SILVER];

    /// <summary>Gives a commander better gear, from the bag or bought with silver.</summary>
    bool Dress()
    {
        foreach (var commander in Army)
        {
            // Groups the quality of worn gear by item type. A type that isn't worn gives an empty
            // group, which counts as 0 below, so anything with a quality above 0 improves an empty
            // place.
            var worn = Lord.Gear[commander[_FIN_CMD_ID]].Values.ToLookup(one => items.GetItemType(one[_FIN_ITEM_ID]), one => QualityOf(one[_FIN_ITEM_ID]));
            var best = gear.Where(item => World.Cell("Item", "ITEM_REQ_UP_LV", item) <= commander[_FIN_LV]
                && QualityOf(item) > worn[items.GetItemType(item)].DefaultIfEmpty().Max()).ToList();
            // The list keeps the order of gear, best first, so Find gives the best item in the
            // bag, or 0 if there is none.
            if (best.Find(item => Lord.CountOf(item) > 0) is var own and > 0)
            {
                PutOn(own);
                return true;
            }
            // Only the best ware on sale is compared with Savings. If it is too dear, this
            // commander buys nothing cheaper, and the next one is looked at.
            if (best.Find(item => PriceOf(item) > 0) is var ware and > 0 && PriceOf(ware) <= Savings)
            {
                Spend("gear", PCCOMMAND_CG_REQUEST_BUY_ITEM_PAR4, ware, _ITEM_REQ_SILVER, 0, 1);
                PutOn(ware);
                return true;
            }

            // First throws if the item isn't in the bag, so a purchase has to arrive there before
            // this is called.
            void PutOn(long item) =>
                Spend("gear", PCCOMMAND_CG_EQUIPITEM_PAR3, commander[_FIN_CMD_ID], item, Lord.Bag.Values.First(one => one[_FIN_ITEM_ID] == item)[_FIN_ITEM_INDEX]);
        }
        return false;
    }

    List<long> Gear() =>
        [.. World.Rows("Item").Where(item => items.IsView_MaxEnchant(items.GetItemType(item)) && World.Cell("Item", "ITEM_UNIQUE_USER", item) == 0).OrderByDescending(QualityOf)];

    /// <summary>
    /// The sell price serves as the measure of quality, both for sorting gear and for comparing it
    /// with what is worn.
    /// </summary>
    long QualityOf(long item) => World.Cell("Item", "ITEM_SELL_PRICE", item);

    /// <summary>
    /// Zero means that the store doesn't sell the item, so callers must test for more than 0 before
    /// comparing prices.
    /// </summary>
    long PriceOf(long item) => World.Cell("Item", "ITEM_STORE_ACTIVE", item) == 1 ? World.Cell("Item", "ITEM_REQ_SILVER", item) : 0;

    /// <summary>Opens boxes and sells items before the bag is full.</summary>
    bool TidyUp()
    {
        const int room = 8;
        // With 50 slots, tidying starts at 42 things.
        if (Lord.Bag.Count + room < Lord[_FIN_PC_MAX_ITEMSLOT])
            return false;
        var things = Lord.Bag.Values.Where(one => !kept.Contains(one[_FIN_ITEM_ID])).ToList();
        // Boxes come first; without one, the cheapest thing that may be sold goes. MinBy gives
        // null when nothing can be sold, which ends the method below.
        var (thing, isBox) = things.Find(one => items.GetItemType(one[_FIN_ITEM_ID]) == ItemType.ITEMTYPE_Consume) is { } box
            ? (box, true) : (things.Where(one => items.IsAbleToSell(one[_FIN_ITEM_ID])).MinBy(items.GetSellPrice), false);
        if (thing is null)
            return false;
        var (item, place) = (thing[_FIN_ITEM_ID], thing[_FIN_ITEM_INDEX]);
        if (isBox)
            Earn(Sources.Chests, PCCOMMAND_CG_EQUIPITEM_PAR3, Army.First()[_FIN_CMD_ID], item, place);
        else
            Earn(Sources.Market, PCCOMMAND_CG_REQUEST_SELL_ITEM_PAR2, item, place);
        // A box that is still in the bag after the request is remembered, or the next call would
        // choose it again. Its kind is then neither opened nor sold.
        if (isBox && Lord.Bag.Values.Contains(thing))
            kept.Add(item);
        return true;
    }

    /// <summary>Strengthens gear with the remaining silver.</summary>
    bool Strengthen()
    {
        foreach (var commander in Army)
        {
            // The least strengthened piece comes first, so the gear of one commander rises evenly.
            // The next commander gets a turn only when no piece here qualifies.
            foreach (var gear in Lord.Gear[commander[_FIN_CMD_ID]].Values.OrderBy(one => one[_FIN_ITEM_CUR_ENCHANT]))
            {
                var (item, steps) = (gear[_FIN_ITEM_ID], gear[_FIN_ITEM_CUR_ENCHANT]);
                var price = items.GetStrengthItemSilverValue(World.Cell("Item", "ITEM_GRADE", item), steps);
                // The lower limit counts: if the item allows 10 steps and the market 7,
                // strengthening stops at 7.
                if (World.Cell("Item", "ITEM_ABLE_ENCHANT", item) != 1 || Savings < price
                    || steps >= Math.Min(items.GetMaxEnchantLevelOfItem(gear),
                        ItemRules.GetMarketLimit(Lord.BuildingLevel(StoreBuildingID), gear[_FIN_ITEM_TRANSCEND_LEVEL])))
                    continue;
                Spend("gear", PCCOMMAND_CG_REQUEST_STRENGTH_ITEMINCMD_PAR2, commander[_FIN_CMD_ID], (long)items.GetItemType(item));
                return true;
            }
        }
        return false;
    }

    bool Muster()
    {
        // Soldiers are called up only at half the capacity or less: with room for 1000, nothing
        // happens at 501.
        if (Lord[_FIN_PC_TROOPS] > Stores.Troops(World.Tables, Lord) / 2)
            return false;
        // The self call-up is preferred, as it needs no food check here. It requires a remaining
        // use, an expired rest and no open field; otherwise a paid company follows if the food
        // suffices.
        if (Lord[_FIN_PC_SELF_CALL_UP_LEFT] > 0 && !Lord.IsResting(SELFCALLUP_TimeLine_UNIQUEID + 1) && Lord.Field is null)
        {
            resident.Ask(PCCOMMAND_CG_REQUEST_SELF_CALLUP);
            return true;
        }
        const long company = 500;
        if (Lord[_FIN_PC_FOOD] < BarracksRules.Food(company, Lord[_FIN_PC_REFORCE_PRO]))
            return false;
        resident.Ask(PCCOMMAND_CG_REQUEST_CALLUP_PAR1, company);
        return true;
    }
}
