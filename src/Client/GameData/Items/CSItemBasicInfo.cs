namespace Larkon.Client;

/// <summary>How items look and what the player can do with them.</summary>
public sealed partial class CSItemBasicInfo() : ItemRules(CSVDataParser.Instance.Tables)
{
    public static CSItemBasicInfo Instance => Singleton<CSItemBasicInfo>.Instance;

    static CSVDataParser Parser => CSVDataParser.Instance;

    public Color GetItemGradeColor(long grade) => ItemGrade.Of(grade).Color;

    public Color GetItemColor(long itemID) => GetItemGradeColor(Cell(itemID, "ITEM_GRADE"));

    /// <summary>The colour for the name of an item in a label.</summary>
    public string GetStrItemColorToHex(long itemID) => ItemGrade.Of(Cell(itemID, "ITEM_GRADE")).Markup;

    /// <summary>The colour tag of a grade in long texts.</summary>
    public string GetIndexOfRichTextColor(long grade) => ItemGrade.Of(grade).Tag;

    /// <summary>The same for the grade of a commander.</summary>
    public string GetString_HexColor_CmdGrade(long grade) => ItemGrade.OfCommander(grade).Tag;

    /// <summary>The picture of an item; empty when there is none.</summary>
    public string GetItemIconName_TID(long itemID) => Parser.GetStringData("Item", "ITEM_ICON", itemID) ?? "";

    /// <summary>The picture of one of the items that the client knows.</summary>
    public string GetItemIconName(long item) => GetItemIconName_TID(GetItemTID(item));

    /// <summary>The row of one of them, or 0.</summary>
    public long GetItemTID(long item) => Parser.Host.GetItemByEID_All(item)?.GetCount(ENUMLIST._FIN_ITEM_ID) ?? 0;

    /// <summary>How much of a material one of them needs, as a number and as players read it.</summary>
    /// <returns>Whether it is the one that the item asks for, which is cheaper.</returns>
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

    /// <summary>How many lie in the place of one of them.</summary>
    public long GetItemAmount(long item) => Parser.Host.GetItemByEID_All(item)?.GetCount(ENUMLIST._FIN_ITEM_VAL) ?? 0;

    /// <summary>How many of an item the player has in its first place.</summary>
    public long GetItemAmountTID(long itemID) => itemID > 0 ? Parser.Host.GetItemByID(itemID)?.GetCount(ENUMLIST._FIN_ITEM_VAL) ?? 0 : 0;

    /// <summary>The picture of a kind of money; empty for all others.</summary>
    public string GetMoneyIconString(MoneyType type) => type switch
    {
        MoneyType.MoneyType_SilverCheck => "Img/CompulsoryImg/Icon/Icon_64_Check",
        MoneyType.MoneyType_Silver => "Img/CompulsoryImg/Icon/Icon_64_Silver",
        MoneyType.MoneyType_Food => "Img/CompulsoryImg/Icon/Icon_64_Food",
        MoneyType.MoneyType_Iron => "Img/CompulsoryImg/Icon/Icon_64_Iron",
        MoneyType.MoneyType_RealGold => "Img/CompulsoryImg/Icon/Icon_64_Gold",
        _ => "",
    };

    /// <summary>The price in the gold shop, with the sale that runs now.</summary>
    public long GetGoldShopPrice_CheckingDiscount(long itemID, long count) =>
        GetGoldShopPrice(itemID, count, Parser.Host.GetPlayerData(ENUMLIST._FIN_GOLD_SHOP_SALE));

    /// <summary>Whether the player has bought everything among these offers that can be bought only once.</summary>
    public bool IsAllBuyCompleteOnSpecialStore(IEnumerable<long> offers) =>
        offers.Select(Get_QuestID_OnceItem).All(quest => quest < 1 || Parser.Host.Is_QuestCom_OnceItem(quest));
}
