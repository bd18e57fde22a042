using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>The stores: who can buy what, how it is paid, and how often.</summary>
sealed class Shops(World world)
{
    readonly ItemRules rules = new(world.Tables);

    /// <summary>Makes the free item of the market available again.</summary>
    [OnNewDay]
    void BeginDay(Player lord) => lord.FinishedQuests.Remove(rules.Get_QuestID_OnceItem(ItemRules.GetFreeItem(isPatron: false)));

    /// <param name="kind">The column of the table "Item" with the price.</param>
    /// <param name="payment">The item that the player gives, in stores that take items.</param>
    [Request(PCCOMMAND_CG_REQUEST_BUY_ITEM_PAR4)]
    void Buy(Player lord, long item, long kind, long payment, long count)
    {
        var once = rules.Get_QuestID_OnceItem(item);
        var most = once > 0 || !rules.IsOverlapItemCounts(item) ? 1 : Shop.MostAtOnce;
        if (Shop.All.FirstOrDefault(one => one.Kind == kind) is not { } shop || lord.BuildingLevel(GameConstants.MainBuildingID) < shop.FirstLevel
            || count < 1 || count > most || (once > 0 && !MayBuyAgain(lord, once)) || PriceFor(lord, shop, item, payment, count) is not { } price)
            return;
        if (HasLeft(item, price))
        {
            lord.Message("NSYS_COACH_LEFT");
            return;
        }
        var emptied = price.All.Count(good => good.Kind == GoodKind.Thing && lord.CountOf(good.Id) == good.Amount);
        if (!lord.HasRoom(Goods.Thing(item, count), freed: emptied) || !Pay(lord, price))
            return;
        lord.Receive(Goods.Thing(item, count));
        if (once > 0)
            lord.FinishedQuests[once] = new Record { [_FIN_QUESTCOM_COUNT] = TimesBought(lord, once) + 1 };
        lord.Command(PCCOMMAND_GC_PURCHASE_ITEM_PAR1, item);
    }

    [Request(PCCOMMAND_CG_CHANGE_FAMETOKEEPSAKE_PAR1)]
    static void TradeFame(Player lord, long trophies)
    {
        if (trophies is >= 1 and <= int.MaxValue && lord.Pay(Goods.Fame(trophies * Shop.FameForTrophy)))
            lord.Receive(Goods.Of(_FIN_PC_KEEPSAKE, trophies));
    }

    /// <summary>The price; null if the player can't buy it.</summary>
    Goods? PriceFor(Player lord, Shop shop, long item, long payment, long count) =>
        shop.IsBarter && payment == 0 && item == ItemRules.GetFreeItem(Stores.IsPatron(lord)) ? Goods.None
        : rules.GetStorePrice(shop, item, payment, count, world.State.GlobalValues[_FIN_GOLD_SHOP_SALE]);

    /// <summary>Takes the price from the player if he can pay it. Gold must be real, without vouchers, and earns a bonus; merit is paid in the guild.</summary>
    static bool Pay(Player lord, Goods price)
    {
        if (price[_FIN_GMEM_CONTRI] is > 0 and var merit)
            return lord.Guild?.PayMerit(lord, merit) == true;
        if (price[_FIN_PC_GOLD] is not (> 0 and var gold))
            return lord.Pay(price);
        if (!lord.PayWithoutVouchers(gold))
            return false;
        lord.Receive(Shop.ThanksFor(gold));
        return true;
    }

    /// <summary>Whether the item is a coach that isn't sold this week. Coaches that a player can buy only once are always sold.</summary>
    bool HasLeft(long item, Goods price) => price[_FIN_PC_GOLD] > 0 && Coaches.IsOne(world, item) && rules.Get_QuestID_OnceItem(item) < 1
        && !Coaches.InTown(world).Contains(Coaches.Picture(world, item));

    bool MayBuyAgain(Player lord, long once) => TimesBought(lord, once) < Math.Max(1, world.Cell("Quest", "QUEST_FIN_COUNT", once));

    static long TimesBought(Player lord, long once) => lord.FinishedQuests.GetValueOrDefault(once)?[_FIN_QUESTCOM_COUNT] ?? 0;
}
