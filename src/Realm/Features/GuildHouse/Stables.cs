/*
 * Handles three requests about a mount or cape in a player's bag: giving it up for goods, trading
 * it for another, or adding extras to it for gold. Each handler first resolves the bag id to an
 * item row through Find, which also requires the matching building to be open. Payment is the last
 * condition, so nothing is charged when an earlier check fails, and a refused request ends without
 * a reply.
 */
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GUILD_AGITBLDG;
using static Larkon.Shared.ItemType;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>Stables and weavers in a guild's house: mounts and capes are given up for material, exchanged for better ones, or get other bonuses.</summary>
sealed class Stables(World world)
{
    readonly ItemRules rules = new(world.Tables);

    [Request(PCCOMMAND_CG_BUTCHERY_PAR2)]
    void SendToPasture(Player lord, long id, long isForGold)
    {
        // Find also accepts capes, so the type is checked again here.
        if (Find(lord, id) is not { } mount || world.Supply.TypeOf(mount) != ITEMTYPE_Vehicle || !rules.IsAbleToMultiSellOfGrade(mount))
            return;
        var left = StableRules.Yield(world.Tables, mount) * (isForGold == 1 ? StableRules.BetterPasture : 1);
        // Room is checked before payment and counts the slot that the mount frees.
        if (!lord.HasRoom(left, freed: 1) || (isForGold == 1 && !lord.Pay(Goods.Gold(StableRules.PastureGold(world.Cell("Item", "ITEM_GRADE", mount))))))
            return;
        lord.Bag.Remove(id);
        lord.Receive(left);
        lord.Command(PCCOMMAND_GC_COMPLETE_BUTCHERY_PAR1, mount);
    }

    [Request(PCCOMMAND_CG_REQ_CARVE_HORSE_PAR2)]
    void TradeUp(Player lord, long id, long wanted)
    {
        // The client's choice must match the target computed from the tables.
        if (Find(lord, id) is not { } old || wanted < 1 || StableRules.TargetOf(world.Tables, old) != wanted || !lord.Pay(StableRules.PriceOf(world.Tables, wanted)))
            return;
        lord.Bag.Remove(id);
        // The price depends on the wanted row, but the item received is drawn from its outcomes.
        var made = world.Supply.Item(lord, world.Random.Draw(StableRules.Outcomes(world.Tables, wanted)));
        lord.Command(PCCOMMAND_GC_ACK_CARVE_HORSE_PAR2, made[_FIN_ITEM_EID], 0);
    }

    [Request(PCCOMMAND_CG_REQ_CHANGE_HORSE_PAR1)]
    void Swap(Player lord, long id)
    {
        if (Find(lord, id) is not { } kind || world.Cell("Item", "ITEM_GRADE", kind) != ItemGradeGlobalInfo.ItemGradeGI_Mix
            || !lord.Pay(Goods.Gold(StableRules.SwapGold(world.Supply.TypeOf(kind)))))
            return;
        Extras.Add(world.Random, rules, lord.Bag[id], ItemGradeGlobalInfo.ItemGradeGI_Mix);
        lord.Command(PCCOMMAND_GC_ACK_CHANGE_HORSE_PAR1, id);
    }

    /// <summary>The row id of a mount or cape in the player's bag, if he is in a house where it can be changed; otherwise null.</summary>
    long? Find(Player lord, long id)
    {
        if (!lord.Bag.TryGetValue(id, out var thing) || BuildingFor(world.Supply.TypeOf(thing[_FIN_ITEM_ID])) is not { } building)
            return null;
        // Without a house the comparison with true fails, so the result is null.
        return GuildYard.HouseOf(lord)?.IsOpen(building) == true ? thing[_FIN_ITEM_ID] : null;
    }

    static GUILD_AGITBLDG? BuildingFor(ItemType type) =>
        type switch { ITEMTYPE_Vehicle => GUILDAGIT_HORSE_BLDG, ITEMTYPE_Cape => GUILDAGIT_LAUNDRY_BLDG, _ => null };
}
