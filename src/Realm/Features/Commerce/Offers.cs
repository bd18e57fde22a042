using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>The gold store: what the player's castle allows, with the coaches of this week. Three items a day are recommended, one of them directly.</summary>
sealed class Offers(World world)
{
    const string DailyOffer = "OfferOfTheDay";

    const long Goods = 2;
    const int RecommendedItems = 3;

    /// <summary>Players below this castle level get no direct offer.</summary>
    const long FirstLevelForOffers = 20;

    /// <summary>The time from the login to the direct offer.</summary>
    static readonly TimeSpan FirstLook = TimeSpan.FromMinutes(10);

    readonly ItemRules rules = new(world.Tables);

    int Day => DateOnly.FromDateTime(world.Now).DayNumber;

    [Request(PCCOMMAND_CG_REQUEST_CASHITEM_PAR0)]
    void List(Player lord)
    {
        var (coaches, recommended) = (Coaches.InTown(world), Recommended(lord));
        var list = new List<(long Item, int Flag)>();
        foreach (var item in ForSale(lord, "ITEM_REQ_GOLD"))
        {
            if (!Coaches.IsOne(world, item))
                list.Add((item, recommended.Contains(item) ? OfferMark.Hot : 0));
            else if (coaches.IndexOf(Coaches.Picture(world, item)) is >= 0 and var place)
                list.Add((item, place == coaches.Count - 1 ? OfferMark.New : 0));
            if (rules.Get_QuestID_OnceItem(item) > 0)
                list.Add((item, OfferMark.Featured));
        }
        Tell(lord, PCCOMMAND_GC_ACK_CASHITEM_BIN, list);
    }

    /// <summary>Lists the items that cost credit. Clients sort them by the number that is sent with them, the highest first.</summary>
    [Request(PCCOMMAND_CG_REQ_CASHPOINTITEM_PAR0)]
    void ListForCredit(Player lord) =>
        Tell(lord, PCCOMMAND_GC_ACK_CASHPOINTITEM_BIN, ForSale(lord, "ITEM_REQ_CASHPOINT").Select(item => (item, (int)Cell("ITEM_REQ_UP_LV", item))));

    [OnEnter]
    void Prepare(Player lord)
    {
        if (lord.LastOffer != Day)
            world.At(world.Now + FirstLook, DailyOffer, lord.Id);
    }

    /// <summary>Offers an item that the player can pay. The client shows the offer when he changes to another map.</summary>
    [OnTime(DailyOffer)]
    void Offer(Player lord)
    {
        if (lord.Client is null || lord.LastOffer == Day || lord.BuildingLevel(GameConstants.MainBuildingID) < FirstLevelForOffers)
            return;
        var offer = Recommended(lord).Find(item => rules.GetGoldShopPrice(item, 1, world.State.GlobalValues[_FIN_GOLD_SHOP_SALE]) <= lord[_FIN_PC_GOLD]);
        if (offer == 0)
            return;
        lord.LastOffer = Day;
        lord.Command(PCCOMMAND_GC_CASHITEM_RANDOMEVENTITEM_PAR2, offer, 0);
    }

    IEnumerable<long> ForSale(Player lord, string money)
    {
        var castle = lord.BuildingLevel(GameConstants.MainBuildingID);
        return world.Tables.Rows("Item")
            .Where(row => row.Number("ITEM_STORE_ACTIVE") == 1 && row.Number(money) > 0 && row.Number("ITEM_REQ_UP_LV") <= castle)
            .Select(row => row.ID);
    }

    /// <summary>Three items that can be bought more than once. They change each day.</summary>
    List<long> Recommended(Player lord)
    {
        var goods = ForSale(lord, "ITEM_REQ_GOLD").Where(item => Cell("ITEM_GOLDSHOP_TYPE", item) == Goods && rules.Get_QuestID_OnceItem(item) < 1).ToList();
        return [.. Enumerable.Range(0, Math.Min(RecommendedItems, goods.Count)).Select(number => goods[(Day * RecommendedItems + number) % goods.Count])];
    }

    long Cell(string column, long item) => world.Cell("Item", column, item);

    static void Tell(Player lord, int command, IEnumerable<(long Item, int Flag)> offers) =>
        lord.Binary(new(command), [.. offers.SelectMany(offer => (byte[])[.. BitConverter.GetBytes((int)offer.Item), .. BitConverter.GetBytes(offer.Flag)])]);
}

sealed partial class Player
{
    /// <summary>The number of the day of the last direct offer.</summary>
    public int LastOffer { get; set => Set(field, value, one => field = one); }
}
