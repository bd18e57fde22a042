using Larkon.Client;

namespace ZPGUIManager;

/// <summary>What a commander can wear, one of each, in the order of the windows.</summary>
static class WornPlaces
{
    /// <summary>The tables for a commander's gems, and those of phones, which also show names. His gear is in "5554_TXT_DetailItemList".</summary>
    public const string OtherTables = "5554_TXT_DetailGemList 5554_TXT_DetailItemListTxt 5554_TXT_DetailGemListTxt";

    public static readonly ItemType[] Gear =
    [
        ItemType.ITEMTYPE_Weapon, ItemType.ITEMTYPE_Cape, ItemType.ITEMTYPE_Armor, ItemType.ITEMTYPE_Vehicle, ItemType.ITEMTYPE_Accessory,
        ItemType.ITEMTYPE_Helmet,
    ];

    public static ItemType[] Of(PnxTextureTable table) => table.Name.Contains("Gem", StringComparison.Ordinal) ? ItemRules.Gems : Gear;

    /// <summary>The picture of a free place, which is that of the first item of this type.</summary>
    public static string Shadow(ItemType type) =>
        CSVDataParser.Instance.GetStringData("Item", "ITEM_ICON", CSVDataParser.Instance.GetColumnSameKey("Item", "ITEM_TYPE", (long)type)) ?? "";
}
