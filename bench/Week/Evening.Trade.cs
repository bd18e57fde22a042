/*
 * Does the day's trading in a single pass, which Arrive starts after the letters are opened. It
 * first clears away the player's offers that are no longer on sale, then offers new things, and
 * finally buys at most one. Earn and Spend book the results in the ledger, while GoldTaken and
 * GoldSpent keep the gold for the report on the week.
 */
using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;
using static Larkon.Shared.TRADE_STATUS;

// The player sells gear that he doesn't need at the trading post, and spends a part of the gold there.
sealed partial class Evening
{
    const int ThingsADay = 3;

    public long GoldSpent { get; private set; }

    public long GoldTaken { get; private set; }

    void Trade()
    {
        // The list is a copy, because the requests in the loop change the offers.
        foreach (var offer in World.OffersOf(Lord).Where(offer => offer.Status != TRADE_STATUS_SELLING).ToList())
        {
            var gold = Lord[_FIN_PC_GOLD];
            if (offer.Status == TRADE_STATUS_SOLD)
                Earn(Sources.Market, PCCOMMAND_CG_TRADE_GET_PAR2, offer.Id, 0);
            else
                Earn(Sources.Market, PCCOMMAND_CG_TRADE_REMOVE_PAR2, offer.Id, 1);
            GoldTaken += Lord[_FIN_PC_GOLD] - gold;
        }
        var wares = Lord.Bag.Where(one => items.IsEquipable(items.GetItemType(one.Value[_FIN_ITEM_ID]))
            && TradeRules.IsTradable(World.Tables, one.Value, World.Options.Mode))
            .OrderByDescending(one => World.Cell("Item", "ITEM_GRADE", one.Value[_FIN_ITEM_ID])).Take(ThingsADay).ToList();
        foreach (var (thing, record) in wares)
            Spend("market", PCCOMMAND_CG_TRADE_ADD_PAR4, (long)TRADE_TYPE.TRADE_TYPE_ITEM, thing, World.Worth(TRADE_TYPE.TRADE_TYPE_ITEM, record), 0);

        // Half of this is the most he pays: with 101 gold, up to 50.
        var purse = Lord[_FIN_PC_GOLD];
        var wanted = World.State.Offers.Values.Where(offer => offer.Type == TRADE_TYPE.TRADE_TYPE_ITEM
            && offer.Status == TRADE_STATUS_SELLING && offer.Seller != Lord.Id
            && offer.Price <= purse / 2 && World.Cell("Item", "ITEM_REQ_UP_LV", offer.Row) <= Lord[_FIN_PC_LEVEL]).MaxBy(offer => offer.Price);
        if (wanted is null)
            return;
        Spend("market", PCCOMMAND_CG_TRADE_BUY_PAR1, wanted.Id);
        // Taken from the change in his gold, so a refused purchase adds nothing.
        GoldSpent += purse - Lord[_FIN_PC_GOLD];
    }
}
