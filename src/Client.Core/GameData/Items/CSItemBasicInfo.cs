namespace Larkon.Client;

/// <summary>Pictures, colours, numbers and prices of items.</summary>
public sealed partial class CSItemBasicInfo() : ItemRules(CSVDataParser.Instance.Tables)
{
    public static CSItemBasicInfo Instance => Singleton<CSItemBasicInfo>.Instance;

    static CSVDataParser Parser => CSVDataParser.Instance;

    public Color GetItemGradeColor(long grade) => ItemGrade.Of(grade).Color;

    public Color GetItemColor(long itemID) => GetItemGradeColor(Cell(itemID, "ITEM_GRADE"));

    /// <summary>The colour of an item's name, as markup for labels.</summary>
    public string GetStrItemColorToHex(long itemID) => ItemGrade.Of(Cell(itemID, "ITEM_GRADE")).Markup;

    /// <summary>The colour tag of an item's grade for long texts.</summary>
    public string GetIndexOfRichTextColor(long grade) => ItemGrade.Of(grade).Tag;

    /// <summary>The colour tag of a commander's grade for long texts.</summary>
    public string GetString_HexColor_CmdGrade(long grade) => ItemGrade.OfCommander(grade).Tag;

    /// <summary>The picture of an item; empty if there is none.</summary>
    public string GetItemIconName_TID(long itemID) => Parser.GetStringData("Item", "ITEM_ICON", itemID) ?? "";

    /// <summary>The picture of an item that the client knows.</summary>
    public string GetItemIconName(long item) => GetItemIconName_TID(GetItemTID(item));

    /// <summary>The row of "Item" for an item that the client knows, or 0.</summary>
    public long GetItemTID(long item) => Parser.Host.GetItemByEID_All(item)?.GetCount(ENUMLIST._FIN_ITEM_ID) ?? 0;

    /// <summary>The number of pieces of a material that an item needs, also as text.</summary>
    /// <returns>Whether the item prefers this material, so that fewer pieces are needed.</returns>
    public bool GetString_Cost_Jewel_Material(long item, long material, out long count, out string? text)
    {
        (count, text) = (0, null);
        if (GetItemTID(item) is not (> 0 and var target))
            return false;
        var isCheaper = IsEqual_Field_Jewel(target, material);
        count = Cell(material, "ITEM_CRV_COUNT");
        count = isCheaper ? GetCost_Jewel_Discount(count) : count;
        text = CSUtils.GetString_Currency(count);
        return isCheaper;
    }

    /// <summary>The number of pieces in an item's stack.</summary>
    public long GetItemAmount(long item) => Parser.Host.GetItemByEID_All(item)?.GetCount(ENUMLIST._FIN_ITEM_VAL) ?? 0;

    /// <summary>The number of pieces in the player's first stack of an item.</summary>
    public long GetItemAmountTID(long itemID) => itemID > 0 ? Parser.Host.GetItemByID(itemID)?.GetCount(ENUMLIST._FIN_ITEM_VAL) ?? 0 : 0;

    /// <summary>The icon of a currency; empty if it has none.</summary>
    public string GetMoneyIconString(MoneyType type) => type switch
    {
        MoneyType.MoneyType_SilverCheck => "Img/CompulsoryImg/Icon/Icon_64_Check",
        MoneyType.MoneyType_Silver => "Img/CompulsoryImg/Icon/Icon_64_Silver",
        MoneyType.MoneyType_Food => "Img/CompulsoryImg/Icon/Icon_64_Food",
        MoneyType.MoneyType_Iron => "Img/CompulsoryImg/Icon/Icon_64_Iron",
        MoneyType.MoneyType_RealGold => "Img/CompulsoryImg/Icon/Icon_64_Gold",
        _ => "",
    };

    /// <summary>The price in the gold shop, with the present discount.</summary>
    public long GetGoldShopPrice_CheckingDiscount(long itemID, long count) =>
        GetGoldShopPrice(itemID, count, Parser.Host.GetPlayerData(ENUMLIST._FIN_GOLD_SHOP_SALE));

    /// <summary>Whether the player has bought all offers among these that can be bought only once.</summary>
    public bool IsAllBuyCompleteOnSpecialStore(IEnumerable<long> offers) =>
        offers.Select(Get_QuestID_OnceItem).All(quest => quest < 1 || Parser.Host.Is_QuestCom_OnceItem(quest));
}
