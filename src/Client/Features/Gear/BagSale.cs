using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>Shows the price of the selected items, and sells them after a question that names them all.</summary>
sealed class BagSale : WindowCode<BagSale>
{
    const int MostOfAKind = 10;

    /// <summary>Shows the price of the selected items, and enables their buttons. If things are given, shows only the price of those.</summary>
    public static void ShowSellPrice(PnxWindow? window, List<SortingData>? things = null)
    {
        if (things is null)
        {
            things = window?.GetControlByType<PnxTextureTable>(BagWindow.BagCells)?.GetSelectedItemList() ?? [];
            window?.SetEnableControl<PnxButton>("5202_BTN_Sell", things.Count > 0 && Player.Level >= BagWindow.FirstLevelToSell);
            window?.SetEnableControl<PnxButton>("5202_BTN_Link", things.Count > 0);
            var single = things is [{ EID: var item }] ? Player.MyNation?.GetItemByEID(item) : null;
            window?.SetEnableControl<PnxButton>("5202_BTN_Use", single != null && BagWindow.IsUsable(single.ID, single.GetCount(_FIN_ITEM_VAL)));
        }
        if (window?.GetControlByType<PnxLabel>("5202_LBL_SellPriceNumber") is { } label && PriceOf(things) is { } price)
            label.Text = CSUtils.GetString_Currency(price);
    }

    /// <summary>Whether all items of a kind are used or sold together.</summary>
    public static bool IsCheckedGroupItemUse() => FindGUIWindow(BagWindow.Path)?.GetTglValue("5202_TGL_AutoUse") == true;

    /// <summary>An item, followed by up to nine more of the same kind. Improved ones can be left out, so that they are not sold along with it.</summary>
    public static List<ItemComponent> GetSameItemList(long item, long place, bool exceptEnchant)
    {
        if (Player.MyNation?.GetItem(item, place) is not { } first)
            return [];
        var others = Player.MyNation.GetItems(item).Where(other => other != first && !(exceptEnchant && IsImproved(other))).OrderBy(other => other.Index);
        return [first, .. others.Take(MostOfAKind - 1)];
    }

    static void ButtonClicked_5202_BTN_Sell()
    {
        if (CSSupportManager.Instance.IsRequestConsumeMaterial
            || FindControl<PnxTextureTable>(BagWindow.Path, BagWindow.BagCells)?.GetSelectedItemList() is not { Count: > 0 } marked)
            return;
        var rules = CSItemBasicInfo.Instance;
        if (marked.Exists(thing => !rules.IsAbleToSell(thing.KeyValue)))
        {
            MsgSystem.OnMsg("TEXTBOX_NO_SELLBLOCK");
            return;
        }
        var things = marked.Select(thing => Player.MyNation?.GetItemByEID(thing.EID)).OfType<ItemComponent>().ToList();
        var caution = things.Find(thing => rules.IsAbleToMultiSellOfGrade(thing.ID) || IsImproved(thing));
        if (caution != null)
            Ask(rules.IsAbleToMultiSellOfGrade(caution.ID) ? "NSYS_CONFIRM_SELLRARE" : "NSYS_CONFIRM_SELLBUILDUP", things);
        else if (things is [var one] && IsCheckedGroupItemUse() && rules.IsAbleToSell_Group(one.ID))
            Ask("NSYS_CONFIRM_SELLITEM_GROUP", GetSameItemList(one.ID, one.Index, exceptEnchant: true));
        else if (things.Count > 0)
            Ask(GlobalConfig.Instance.IsMobile ? "NSYS_CONFIRM_SELLITEM" : "NSYS_CONFIRM_SELLBLOCK", things);
    }

    /// <summary>Whether the player has paid for strengthening or tempering an item.</summary>
    public static bool IsImproved(ItemComponent item) => item.GetCount(_FIN_ITEM_CUR_ENCHANT) > 0 || item.GetCount(_FIN_ITEM_TRANSCEND_LEVEL) > 0;

    /// <summary>The price of all these items; null if one of them no longer exists.</summary>
    static long? PriceOf(List<SortingData> things)
    {
        var found = things.ConvertAll(thing => Player.MyNation?.GetItemByEID(thing.EID));
        return found.Contains(null) ? null
            : found.Sum(item => CSItemBasicInfo.Instance.IsAbleToSell(item!.ID) ? CSItemBasicInfo.Instance.GetSellPrice(item) : 0);
    }

    /// <summary>Asks before a sale. The question names the items and keeps their ids, so that a change of the selection doesn't change what is sold.</summary>
    static void Ask(string question, List<ItemComponent> things) => MsgSystem.Ask(
        question, [.. things.Select(thing => thing.EID)], NamesOf(things), CSUtils.GetString_Currency(things.Sum(CSItemBasicInfo.Instance.GetSellPrice)));

    /// <summary>For example "Reed spear +3, Rivets ×120".</summary>
    public static string NamesOf(IEnumerable<ItemComponent> things) => string.Join(", ", things
        .GroupBy(thing => (thing.ID, Steps: thing.GetCount(_FIN_ITEM_CUR_ENCHANT)))
        .Select(same =>
        {
            var count = same.Sum(thing => CSItemBasicInfo.Instance.IsOverlapItemCounts(thing.ID) ? thing.GetCount(_FIN_ITEM_VAL) : 1);
            var name = CSVDataParser.Instance.GetKoreanName("Item", "ITEM_NAME", same.Key.ID);
            return $"{name}{(same.Key.Steps > 0 ? $" +{same.Key.Steps}" : "")}{(count > 1 ? $" ×{CSUtils.GetString_Currency(count)}" : "")}";
        }));

    [DialogAnswer("NSYS_CONFIRM_SELLITEM"), DialogAnswer("NSYS_CONFIRM_SELLBLOCK"), DialogAnswer("NSYS_CONFIRM_SELLRARE")]
    [DialogAnswer("NSYS_CONFIRM_SELLBUILDUP"), DialogAnswer("NSYS_CONFIRM_SELLITEM_GROUP")]
    static void Sell(long[] things)
    {
        foreach (var thing in things)
        {
            if (Player.MyNation?.GetItemByEID(thing) is { } item)
                CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQUEST_SELL_ITEM_PAR2, item.ID, item.Index);
        }
    }
}
