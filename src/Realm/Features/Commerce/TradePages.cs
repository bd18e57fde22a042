/*
 * Answers the client's searches at the trading post. ShowThings and ShowCommanders read a request
 * and give Find the tests that belong to their kind of goods; Find adds the common ones, and Show
 * sorts the result and cuts out one page. ShowOwn skips all that and lists the lord's own offers.
 * In each case Tell sends the offers one by one, and a closing packet with the number of offers
 * and pages follows them.
 */
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;
using static Larkon.Shared.TRADE_SORT;
using static Larkon.Shared.TRADE_STATUS;
using static Larkon.Shared.TRADE_TYPE;

namespace Larkon.Realm;

/// <summary>Shows players the offers at the trading post: filtered, sorted and in pages.</summary>
sealed class TradePages(World world)
{
    const int RowsOfPage = 8;

    [Request(PCCOMMAND_CG_REQ_TRADE_ITEM_LIST_BIN)]
    internal void ShowThings(Player lord, byte[] request)
    {
        var search = ItemSearch.Read(request);
        Show(lord, PCCOMMAND_GC_ACK_TRADE_ITEM_LIST_BIN, search, Find(lord, TRADE_TYPE_ITEM, search, thing =>
            (search.Type is ItemType.ITEMTYPE_All or <= 0 || thing.Kind == (long)search.Type) && IsWithin(thing.Steps, search.MinEnchant, search.MaxEnchant)));
    }

    [Request(PCCOMMAND_CG_REQ_TRADE_COMMANDER_LIST_BIN)]
    internal void ShowCommanders(Player lord, byte[] request)
    {
        var search = CommanderSearch.Read(request);
        // The search names a row of the table "Mos", but offers are compared by the MOS_NAME of
        // that row, so it is looked up once before the filter runs.
        var troops = world.Cell("Mos", "MOS_NAME", search.MosType);
        Show(lord, PCCOMMAND_GC_ACK_TRADE_COMMANDER_LIST_BIN, search, Find(lord, TRADE_TYPE_COMMANDER, search, one =>
            IsWanted(one.Country, search.Country) && IsWanted(one.Kind, search.Type) && IsWanted(one.Troops, troops)));
    }

    [Request(PCCOMMAND_CG_REQ_TRADE_MYLIST_PAR1)]
    void ShowOwn(Player lord, long page)
    {
        // Offers of any status are sent, also sold ones, and all at once, hence the single page in
        // the answer.
        var own = world.OffersOf(lord).ToList();
        own.ForEach(offer => Tell(lord, offer));
        lord.Binary(new(PCCOMMAND_GC_ACK_TRADE_MYLIST, own.Count, 1), []);
    }

    /// <summary>All offers that can be bought and fit. Game masters also see stopped ones.</summary>
    public IEnumerable<Offer> Find(Player lord, TRADE_TYPE type, TradeSearch search, Func<Traits, bool> fits)
    {
        // Without a list of names the set is null and every row passes the test below; an empty
        // list would let none through.
        var (named, isMaster) = (search.Named?.ToHashSet(), lord.IsKnownAsMaster);
        return world.State.Offers.Values.Where(offer => offer.Type == type
            && (offer.Status == TRADE_STATUS_SELLING || (isMaster && offer.Status == TRADE_STATUS_SUSPEND))
            && world.TraitsOf(offer) is var goods && named?.Contains(goods.Row) != false
            && IsWithin(goods.Level, search.MinLevel, search.MaxLevel) && IsWanted(goods.Grade, search.Grade) && fits(goods));
    }

    void Show(Player lord, int answer, TradeSearch search, IEnumerable<Offer> found)
    {
        // Find is lazy, so the list makes the filter run once for both the count and the rows.
        var offers = found.ToList();
        // Rounds up: 17 offers give (17 + 7) / 8 = 3 pages, and none still give 1. A request for
        // page 9 is then clamped to 3, skips 24 rows and finds nothing.
        var pages = Math.Max(1, (offers.Count + RowsOfPage - 1) / RowsOfPage);
        // A page that doesn't exist any more is empty, and the client then asks for the last one.
        foreach (var offer in Sort(offers, (TRADE_SORT)search.Order).Skip((int)Math.Clamp(search.Page - 1, 0, pages) * RowsOfPage).Take(RowsOfPage))
            Tell(lord, offer);
        lord.Binary(new(answer, offers.Count, pages), []);
    }

    /// <summary>Sorts offers. Without a special order, and for equal offers, the lowest price comes first.</summary>
    IEnumerable<Offer> Sort(List<Offer> offers, TRADE_SORT order) => (order switch
    {
        TRADE_SORT_ITEM_PRICE_DESC or TRADE_SORT_CMD_PRICE_DESC => offers.OrderByDescending(offer => offer.Price),
        TRADE_SORT_CMD_NATION_ASCE => offers.OrderBy(offer => world.TraitsOf(offer).Country),
        TRADE_SORT_CMD_NATION_DESC => offers.OrderByDescending(offer => world.TraitsOf(offer).Country),
        TRADE_SORT_CMD_PASSIVE_ASCE => offers.OrderBy(offer => world.TraitsOf(offer).Talent, StringComparer.Ordinal),
        TRADE_SORT_CMD_PASSIVE_DESC => offers.OrderByDescending(offer => world.TraitsOf(offer).Talent, StringComparer.Ordinal),
        _ => offers.OrderBy(offer => offer.Price),
    }).ThenBy(offer => offer.Price).ThenBy(offer => offer.Id);

    /// <summary>
    /// Zero or less means that the player has no wish, so any value fits.
    /// </summary>
    static bool IsWanted(long value, long wanted) => wanted <= 0 || value == wanted;

    /// <summary>
    /// Both limits are included. An upper limit of zero or less is no limit: 5 to 0 accepts 5 and
    /// everything above.
    /// </summary>
    static bool IsWithin(long value, long least, long most) => value >= least && (most <= 0 || value <= most);

    /// <summary>Sends an offer as two records: the sale, and the goods.</summary>
    static void Tell(Player lord, Offer offer)
    {
        // The key opens both records, which ties the goods to their sale.
        var (key, type) = (new VarDataPair(_FIN_TRD_EID, offer.Id), (long)offer.Type);
        lord.Client?.Record(
        [
            key, new(_FIN_TRD_TYPE, type), new(_FIN_TRD_TYPE, type), new(_FIN_TRD_TIME_TYPE, offer.Period), new(_FIN_TRD_SELLERAID, offer.Seller),
            new(_FIN_TRD_BUYERAID, offer.Buyer), new(_FIN_TRD_PRICE, offer.Price), new(_FIN_TRD_STATUS, (long)offer.Status),
            new(_FIN_TRD_STARTTIME, ServerTime.FromDate(offer.Begins)), new(_FIN_TRD_ENDTIME, ServerTime.FromDate(offer.Ends)),
        ]);
        var kind = offer.Type == TRADE_TYPE_ITEM ? RecordKind.Item : RecordKind.Commander;
        // The values come from the copy in Shown, so a sold offer can still be displayed after its
        // parcel was emptied.
        lord.Client?.Record([key, new(kind.Key, type), .. kind.Vars.Select(var => new VarDataPair(var, offer.Shown[var]))]);
    }
}
