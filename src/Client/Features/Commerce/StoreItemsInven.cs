using System.Buffers.Binary;

namespace Larkon.Client;

/// <summary>The tabs of the gold store.</summary>
public enum CashType : long { Package = 1, Gain, Assist, RecruitBook, Recommend = 100, Default }

/// <summary>An item that the server offers.</summary>
/// <param name="itemOID">The row id in the table "Item".</param>
/// <param name="flag">An <see cref="OfferMark"/>, or a number by which the items are sorted.</param>
public readonly record struct CashItem(int itemOID, int flag);

/// <summary>
/// The items of all stores. They come from the table "Item", and those of the gold store from the server. One list is open at a time. The key of its rows is
/// the item; in stores that take items instead of money, the third number tells which of two prices is meant.
/// </summary>
public sealed partial class StoreItemsInven : IAccountState
{
    /// <summary>A filter that matches everything.</summary>
    public const long All = (long)ItemType.ITEMTYPE_All;

    public const int OnePage = 10;

    readonly List<CashItem> _list_CashItem = [];
    readonly List<CashItem> _list_CashBagItem = [];
    CashItem _eventCashItem;

    public static StoreItemsInven Instance => Singleton<StoreItemsInven>.Instance;

    public PageDataInven<LongSortingData> BuyInven { get; } = new(OnePage);

    /// <summary>The special offers of the gold store.</summary>
    public List<CashItem> List_Contribute { get; } = [];

    static GameTables Tables => CSVDataParser.Instance.Tables;

    static IEnumerable<TableRow> OnSale => Tables.Rows("Item").Where(row => row.Number("ITEM_STORE_ACTIVE") == 1);

    /// <summary>Opens the first page of a store.</summary>
    /// <param name="cashType">The tab of the gold store.</param>
    /// <param name="filter_02">Only used in the store for trophies.</param>
    public void InitBuyItemInven(ShopType storetype, CashType cashType, long filter_01, long filter_02)
    {
        var list = new StructSort();
        switch (storetype)
        {
            case ShopType.Gold:
                AddOffers(list, cashType);
                list.Sort();
                break;
            case ShopType.CashBag:
                AddCashBag(list);
                list.Sort(reverse2: true);
                break;
            case ShopType.SkillBook:
                AddHandbooks(list);
                list.Sort(reverse3: true);
                break;
            default:
                if (Shop.Of(storetype).IsBarter)
                {
                    foreach (var row in OnSale)
                        AddBartered(list, row, storetype == ShopType.ItemEvent, filter_01);
                }
                else
                {
                    foreach (var row in WaresOf(storetype).Where(row => IsWanted(row, storetype, filter_01, filter_02)))
                        list.AddData(row.ID, row.Number("ITEM_TYPE"), row.Number("ITEM_GRADE"), row.Number("ITEM_REQ_UP_LV"));
                }
                list.Sort(reverse1: true, reverse2: true, reverse3: true);
                break;
        }
        BuyInven.SetData(list.Rows);
        BuyInven.GetItemList(RequestPageType.RPType_First);
    }

    /// <summary>Whether a filter makes sense in a store: it shows some of the items and hides others.</summary>
    public static bool IsUseful(ShopType store, long filter_01, long filter_02) =>
        WaresOf(store).Select(row => IsWanted(row, store, filter_01, filter_02)).Distinct().Count() == 2;

    [OnCommand(PacketCommandID.PCCOMMAND_GC_CASHITEM_RANDOMEVENTITEM_PAR2)]
    void SetEventCash(long itemOID, long flag) => _eventCashItem = new CashItem((int)itemOID, (int)flag);

    /// <summary>Returns an offer that has arrived since the last call.</summary>
    public bool IsEventCashItem(out long itemOID)
    {
        (itemOID, _eventCashItem) = (Math.Max(0, _eventCashItem.itemOID), default);
        return itemOID >= 1;
    }

    [OnBinary(PacketCommandID.PCCOMMAND_GC_ACK_CASHITEM_BIN)]
    void OnReceiveCashItemList(Packet packet)
    {
        var offers = Read(packet.Body).ToLookup(offer => offer.flag >= OfferMark.Featured);
        _list_CashItem.Clear();
        _list_CashItem.AddRange(offers[false]);
        List_Contribute.Clear();
        List_Contribute.AddRange(offers[true]);
    }

    [OnBinary(PacketCommandID.PCCOMMAND_GC_ACK_CASHPOINTITEM_BIN)]
    void OnReceiveCashBagItemList(Packet packet)
    {
        _list_CashBagItem.Clear();
        _list_CashBagItem.AddRange(Read(packet.Body));
    }

    static List<CashItem> Read(ReadOnlySpan<byte> body)
    {
        var offers = new List<CashItem>();
        for (; body.Length >= 2 * sizeof(int); body = body[(2 * sizeof(int))..])
            offers.Add(new CashItem(BinaryPrimitives.ReadInt32LittleEndian(body), BinaryPrimitives.ReadInt32LittleEndian(body[sizeof(int)..])));
        return offers;
    }

    /// <summary>Adds the offers of a page. Items that can be bought only once come last after they were bought.</summary>
    void AddOffers(StructSort list, CashType page)
    {
        foreach (var (item, flag) in _list_CashItem.Where(offer => Cell(offer.itemOID, "ITEM_REQ_GOLD") >= 1
            && Cell(offer.itemOID, "ITEM_GOLDSHOP_TYPE") == (long)page))
            list.AddData(item, CSPlayer.Instance.IsBuyable(item) ? 1 : 0, flag, item, flag is OfferMark.Hot or OfferMark.New ? flag : 0);
    }

    void AddCashBag(StructSort list)
    {
        foreach (var (item, weight) in _list_CashBagItem)
        {
            if (Cell(item, "ITEM_REQ_CASHPOINT") is >= 1 and var price)
                list.AddData(item, weight, Cell(item, "ITEM_TYPE"), price);
        }
    }

    static void AddHandbooks(StructSort list)
    {
        foreach (var row in OnSale.Where(row => row.Number("ITEM_SKILLBOOK") >= 1))
        {
            if (row.Number("ITEM_REQ_TYPE") >= 1)
                list.AddData(row.ID, row.Number("ITEM_USE_TIME"), row.Number("ITEM_REQ_COUNT"), 1);
            if (row.Number("ITEM_REQ_TYPE2") >= 1)
                list.AddData(row.ID, row.Number("ITEM_USE_TIME"), row.Number("ITEM_REQ_COUNT2"), 2);
        }
    }

    /// <summary>Adds an item that is paid with other items; twice if it has two possible prices. The fair also has a free item.</summary>
    static void AddBartered(StructSort list, TableRow row, bool isFair, long payment)
    {
        if (row.Number("ITEM_STORE_EVENT") != (isFair ? 1 : 0) || row.Number("ITEM_SKILLBOOK") >= 1)
            return;
        var order = isFair || payment != All ? row.Number("ITEM_STORE_SORT_ORDER") : 0;
        if (isFair && payment == All && CSVDataParser.Instance.IsSpecialFreeItem(row.ID))
            Add(1);
        if (row.Number("ITEM_REQ_TYPE") is >= 1 and var first && !IsStoreFiltering(payment, first))
            Add(1);
        if (row.Number("ITEM_REQ_TYPE2") is >= 1 and var second && !IsStoreFiltering(payment, second))
            Add(2);

        void Add(long option) => list.AddData(row.ID, row.Number("ITEM_TYPE"), row.Number("ITEM_GRADE"), option, order);
    }

    /// <summary>The items that a store sells for its own currency.</summary>
    public static IEnumerable<TableRow> WaresOf(ShopType store) => OnSale.Where(row => row.Number(Shop.Of(store).Column) >= 1);

    static bool IsWanted(TableRow row, ShopType store, long filter_01, long filter_02) => store switch
    {
        ShopType.Silver => !IsStoreFiltering(filter_01, row.Number("ITEM_TYPE")),
        ShopType.Fame => !IsStoreFiltering(filter_01, row.Number("ITEM_GRADE")),
        ShopType.Keepsake => !IsStoreFiltering(filter_01, row.Number("ITEM_GRADE")) && !IsStoreFiltering(filter_02, row.Number("ITEM_TYPE")),
        ShopType.Contest => filter_01 == All || row.Number($"{(ContestStoreFild)filter_01}") < filter_01,
        _ => true,
    };

    static bool IsStoreFiltering(long filter, long target) => filter != All && filter != target;

    static long Cell(long item, string column) => CSVDataParser.Instance.GetCSVIntData("Item", column, item);
}

/// <summary>The values by which goods for medals can be filtered. The names are those of the columns.</summary>
public enum ContestStoreFild : long { ITEM_EQP_STR = 1, ITEM_EQP_INT, ITEM_EQP_WIL }
