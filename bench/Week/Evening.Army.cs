using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GameConstants;
using static Larkon.Shared.PacketCommandID;

// His people: they learn, their gear gets better, and the barracks are filled.
sealed partial class Evening
{
    readonly ItemRules items;

    IEnumerable<Record> Army => Lord.Formations.GetValueOrDefault(FormationRules.FamilyOf(Lord[_FIN_PC_POS_UNIQID])) is { } formation
        ? BattlePlaces.All.Select(place => Lord.Commanders.GetValueOrDefault(formation[_FIN_POS_CMD_ID1 + place - 1])).OfType<Record>()
        : [];

    /// <summary>Half of the points go into the better attack, half into the defence against arms.</summary>
    bool Grow()
    {
        foreach (var commander in Army.Where(one => one[_FIN_GROW_POINT] > 0))
        {
            var attack = commander[_FIN_MOS_PATK] >= commander[_FIN_MOS_TATK] ? _FIN_MOS_PATK : _FIN_MOS_TATK;
            var wanted = commander[_FIN_GROW_POINT] % 2 == 0 ? attack : _FIN_MOS_PDEF;
            var step = Enumerable.Range(1, 4).FirstOrDefault(one => CommanderGrowth.ValueOf(World.Tables, one)?.Value == wanted && CommanderGrowth.IsOpen(World.Tables, commander, one));
            if (step == 0)
                continue;
            resident.Ask(PCCOMMAND_CG_REQ_GROWTH_CMD_PAR3, commander[_FIN_CMD_ID], step, 1);
            return true;
        }
        return false;
    }

    /// <summary>The smith gets what is left when the next castle is paid.</summary>
    bool Strengthen()
    {
        var saved = BuildingRules.Price(World.Tables, MainBuildingID, Lord[_FIN_PC_LEVEL] + 1)[_FIN_PC_SILVER];
        foreach (var commander in Army)
        {
            foreach (var gear in Lord.Gear[commander[_FIN_CMD_ID]].Values.OrderBy(one => one[_FIN_ITEM_CUR_ENCHANT]))
            {
                var (item, steps) = (gear[_FIN_ITEM_ID], gear[_FIN_ITEM_CUR_ENCHANT]);
                var price = items.GetStrengthItemSilverValue(World.Cell("Item", "ITEM_GRADE", item), steps);
                if (World.Cell("Item", "ITEM_ABLE_ENCHANT", item) != 1 || Lord[_FIN_PC_SILVER] < saved + price
                    || steps >= Math.Min(items.GetMaxEnchantLevelOfItem(gear), ItemRules.GetMarketLimit(Lord.BuildingLevel(StoreBuildingID), gear[_FIN_ITEM_TRANSCEND_LEVEL])))
                    continue;
                Spend("gear", PCCOMMAND_CG_REQUEST_STRENGTH_ITEMINCMD_PAR2, commander[_FIN_CMD_ID], (long)items.GetItemType(item));
                return true;
            }
        }
        return false;
    }

    bool Muster()
    {
        if (Lord[_FIN_PC_TROOPS] > Stores.Troops(World.Tables, Lord) / 2)
            return false;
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
