/*
 * Carries out requests about trade offers: a private method checks the request, changes the offer
 * or returns a reason for refusal, and Answer reports the result to the client. The offers are in
 * world.State.Offers, and their Status decides what is possible: a selling offer can be bought, a
 * sold one only yields its money, and a suspended one waits for a master. PutUp moves goods from
 * the player into the offer's parcel, and Take or TakeBack moves them out again. End runs when the
 * time of an offer is over.
 */
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;
using static Larkon.Shared.TRADE_COMMAND_TYPE;
using static Larkon.Shared.TRADE_RESULT;
using static Larkon.Shared.TRADE_STATUS;
using static Larkon.Shared.TRADE_TYPE;

namespace Larkon.Realm;

/// <summary>The players' requests at the trading post: they sell, buy, take back what was not sold, and fetch their money.</summary>
sealed class TradingPost(World world)
{
    [Request(PCCOMMAND_CG_TRADE_ADD_PAR4)]
    void Bring(Player lord, long type, long id, long price, long period) =>
        Answer(lord, id, TRADE_COMMAND_ADD, PutUp(lord, (TRADE_TYPE)type, id, price, period));

    /// <summary>
    /// The client's isOver only chooses the command named in the answer. Whether the goods can be
    /// taken back depends on the status of the offer.
    /// </summary>
    [Request(PCCOMMAND_CG_TRADE_REMOVE_PAR2)]
    void TakeBack(Player lord, long id, long isOver) =>
        Answer(lord, id, isOver == 0 ? TRADE_COMMAND_REMOVE : TRADE_COMMAND_EXPIRED, TakeBack(lord, id));

    [Request(PCCOMMAND_CG_TRADE_BUY_PAR1)]
    void Buy(Player lord, long id) => Answer(lord, id, TRADE_COMMAND_BUY, Take(lord, id));

    [Request(PCCOMMAND_CG_TRADE_GET_PAR2)]
    void Fetch(Player lord, long id, long withWaiver) => Answer(lord, id, TRADE_COMMAND_GET, FetchMoney(lord, id, withWaiver != 0));

    [Request(PCCOMMAND_CG_REQ_TRADE_SUSPEND_PAR2)]
    void Stop(Player master, long id, long isStopped) => Answer(master, id, TRADE_COMMAND_SUSPEND, Stop(master, id, isStopped != 0));

    [Request(PCCOMMAND_CG_REQ_EXPENDTRADESLOT)]
    static void RentPlaces(Player lord)
    {
        // The price depends on the expansions bought so far. The limit is tested before Pay, so a
        // player who has reached it isn't charged.
        var expansions = lord[_FIN_PC_EXPAND_TRADESLOT];
        if (expansions < TradeRules.MostExpansions && lord.Pay(Goods.Gold(TradeRules.AddTradeSlotGold(expansions))))
            lord[_FIN_PC_EXPAND_TRADESLOT]++;
    }

    /// <summary>
    /// The result is an argument, so the request has already been carried out when the offers are
    /// counted here. The client therefore gets the new numbers of items and commanders.
    /// </summary>
    void Answer(Player lord, long id, TRADE_COMMAND_TYPE about, TRADE_RESULT result)
    {
        var own = world.OffersOf(lord).ToLookup(offer => offer.Type);
        lord.Command(PCCOMMAND_GC_TRADE_COMMAND_PAR3, id, (long)about, (long)result, own[TRADE_TYPE_ITEM].Count(), own[TRADE_TYPE_COMMANDER].Count());
    }

    TRADE_RESULT PutUp(Player lord, TRADE_TYPE type, long id, long price, long period)
    {
        // Both values come from the client as plain numbers. The type may be none of the enum's
        // values, and the period is an index into TradeRules.Periods, so it must be below its
        // length.
        if (type is not (TRADE_TYPE_ITEM or TRADE_TYPE_COMMANDER) || period < 0 || period >= TradeRules.Periods.Length)
            return TRADE_RESULT_ABNORMAL;
        var isThing = type == TRADE_TYPE_ITEM;
        if ((isThing ? lord.Bag.GetValueOrDefault(id) : lord.Commander(id)) is not { } goods)
            return isThing ? TRADE_RESULT_NOT_FOUND_ITEM : TRADE_RESULT_NOT_FOUND_COMMANDER;
        // In a combat mode no commander can be sold, not even by a master. In other modes a master
        // may sell commanders that the tables don't allow, but for items he has no such exception.
        if (isThing ? !TradeRules.IsTradable(world.Tables, goods, world.Options.Mode)
            : world.Options.Mode.IsCombat() || !lord.IsKnownAsMaster && !TradeRules.IsTradable(world.Tables, goods[_FIN_ORIGIN_ID]))
            return TRADE_RESULT_NOT_PERMIT_ITEM;
        if (!isThing && lord.WhyNotLeave(id) is { } refusal)
        {
            lord.Message(refusal);
            return TRADE_RESULT_INVALID_COMMANDER_STATE;
        }
        // Commanders with a handbook skill, or bound to the player by a place in a formation, can't be sold.
        if (!isThing && (goods[_FIN_CMD_SP2] > 0 || goods[_FIN_CMD_OWNER_AID] > 0))
            return TRADE_RESULT_INVALID_COMMANDER_STATE;
        // Places are counted separately for each type, so a player whose places for items are full
        // can still offer a commander.
        if (world.OffersOf(lord).Count(offer => offer.Type == type) >= TradeRules.Places(lord[_FIN_PC_EXPAND_TRADESLOT]))
        {
            lord.Message("TRDSYS_NO_PLACE");
            return TRADE_RESULT_FULL;
        }
        var (silver, leastGold) = TradeRules.Terms(world.Tables, type, goods, period, world.State.GlobalValues[_FIN_GLOVAR_TRADE_MINPRICE]);
        if (price < leastGold || price > TradeRules.MostGold)
            return TRADE_RESULT_INVALID_PRICE;
        // This is the last check because it takes the silver. A refusal after it would have to
        // give the fee back.
        if (!lord.Pay(Goods.Silver(silver)))
            return TRADE_RESULT_NOT_ENOUGH_CHARGE;
        // The offer must exist before the goods are packed, because they go into its parcel.
        var offer = world.PutUp(lord, type, goods, price, period);
        if (isThing)
            lord.Pack(offer.Parcel, id);
        else
            lord.PackCommander(offer.Parcel, id);
        return TRADE_RESULT_OK;
    }

    /// <summary>Buys an offer. It can't be paid with vouchers, because the seller gets gold: players could exchange one for the other.</summary>
    TRADE_RESULT Take(Player lord, long id)
    {
        // Offers that are missing, suspended, sold or expired all get the same answer.
        if (world.State.Offers.GetValueOrDefault(id) is not { Status: TRADE_STATUS_SELLING } offer)
        {
            lord.Message("TRDSYS_GONE");
            return TRADE_RESULT_NOT_FOUND_ITEM;
        }
        if (offer.Seller == lord.Id)
            return TRADE_RESULT_CANT_BUY_MINE;
        if (offer.Type == TRADE_TYPE_COMMANDER && !TradeRules.CanServe(lord, offer.Shown))
        {
            lord.Message("NSYS_NOEXP_MAXCASTLELV");
            return TRADE_RESULT_INVALID_COMMANDER_STATE;
        }
        if (!lord.PayWithoutVouchers(offer.Price))
            return TRADE_RESULT_NOT_ENOUGH_GOLD;
        // The goods are handed over only after payment. If there is no room for them, the buyer
        // gets the full price back and the offer stays on sale, because Sell hasn't been called
        // yet.
        if (!lord.Unpack(offer.Parcel))
        {
            lord[_FIN_PC_GOLD] += offer.Price;
            return TRADE_RESULT_NOSPACE_SLOT;
        }
        world.Sell(offer, lord);
        if (offer.Type == TRADE_TYPE_ITEM)
            lord.Message("USERLOG_GAIN_ITEM", offer.Row, offer.Shown[_FIN_ITEM_VAL]);
        else
            lord.Message("USERLOG_GAIN_CMD", offer.Shown[_FIN_CMD_ID]);
        return TRADE_RESULT_OK;
    }

    TRADE_RESULT TakeBack(Player lord, long id)
    {
        // The double negative lets through the player's own offers that are not sold. Sold ones
        // must go through FetchMoney instead.
        if (Own(lord, id) is not { Status: not TRADE_STATUS_SOLD } offer)
            return TRADE_RESULT_NOT_FOUND_ITEM;
        if (offer.Status == TRADE_STATUS_SUSPEND)
            return TRADE_RESULT_ABNORMAL;
        // The offer is taken down only after its goods have been unpacked. With a full bag it
        // stays as it was, and the player can try again.
        if (!lord.Unpack(offer.Parcel))
            return TRADE_RESULT_NOSPACE_SLOT;
        world.TakeDown(offer);
        return TRADE_RESULT_OK;
    }

    /// <summary>Pays out the price of a sold offer. The trading post keeps a fee, which a waiver lowers.</summary>
    TRADE_RESULT FetchMoney(Player lord, long id, bool withWaiver)
    {
        if (Own(lord, id) is not { Status: TRADE_STATUS_SOLD } offer)
            return TRADE_RESULT_NOT_FOUND_ITEM;
        // A waiver is used up only if the player asks for it and has one. Without one the request
        // isn't refused, but the normal fee applies.
        var hasWaiver = withWaiver && lord.CountOf(GameConstants.CONST_TRADEDISCOUNT_ITEMID) > 0 && lord.Pay(Goods.Thing(GameConstants.CONST_TRADEDISCOUNT_ITEMID));
        var share = world.State.GlobalValues[hasWaiver ? _FIN_GLOVAR_TRADE_CHARGE_DC : _FIN_GLOVAR_TRADE_CHARGE];
        // The fee is a percentage, rounded down in favour of the seller: for a price of 150 and a
        // share of 5 it is 750 / 100 = 7, so he gets 143.
        var money = Goods.Gold(offer.Price - offer.Price * share / 100);
        world.TakeDown(offer);
        lord.Receive(money);
        lord.TellGain(money);
        return TRADE_RESULT_OK;
    }

    TRADE_RESULT Stop(Player master, long id, bool isStopped)
    {
        if (!master.IsKnownAsMaster)
            return TRADE_RESULT_ABNORMAL;
        if (world.State.Offers.GetValueOrDefault(id) is not { } offer)
            return TRADE_RESULT_NOT_FOUND_ITEM;
        // Only a selling offer can be stopped, and only a suspended one resumed. Repeating either
        // request changes nothing.
        if (offer.Status != (isStopped ? TRADE_STATUS_SELLING : TRADE_STATUS_SUSPEND))
            return TRADE_RESULT_SUSPEND_ONLY_SELLING;
        offer.Status = isStopped ? TRADE_STATUS_SUSPEND : TRADE_STATUS_SELLING;
        // The time may have run out during the suspension, when End ignored the offer. A resumed
        // offer is then ended at once; for one just stopped, End returns without effect.
        if (offer.Ends <= world.Now)
            End(id);
        return TRADE_RESULT_OK;
    }

    /// <summary>Ends an offer that nobody has bought in time. The player can take back his goods; those of neighbours are removed.</summary>
    [OnTime(Offer.Over)]
    void End(long id)
    {
        // The offer may have been sold, suspended or taken down before its time was over. Then
        // there is nothing to end.
        if (world.State.Offers.GetValueOrDefault(id) is not { Status: TRADE_STATUS_SELLING } offer)
            return;
        // If the seller no longer exists or has Habits, nobody would fetch the goods, so the offer
        // is removed instead of marked as expired.
        if (!world.State.Players.TryGetValue(offer.Seller, out var seller) || seller.Habits is not null)
        {
            world.TakeDown(offer);
            return;
        }
        offer.Status = TRADE_STATUS_EXPIRED;
        seller.Write(offer.Type == TRADE_TYPE_ITEM ? "CHATLOG_Trade_Unsold_Item" : "CHATLOG_Trade_Unsold_CMD", offer.Row);
    }

    /// <summary>
    /// Gives null both for a missing offer and for one of another player, so callers answer the
    /// same in both cases.
    /// </summary>
    Offer? Own(Player lord, long id) => world.State.Offers.GetValueOrDefault(id) is { } offer && offer.Seller == lord.Id ? offer : null;
}
