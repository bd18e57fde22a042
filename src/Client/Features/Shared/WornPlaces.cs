using Larkon.Client;

namespace ZPGUIManager;

/// <summary>What a commander can wear, one of each, in the order in which windows show it.</summary>
static class WornPlaces
{
    /// <summary>
    /// The tables that show a commander's gems, and on phones all that he wears with names; his gear is in "5554_TXT_DetailItemList".
    /// </summary>
    public const string OtherTables = "5554_TXT_DetailGemList 5554_TXT_DetailItemListTxt 5554_TXT_DetailGemListTxt";

    public static readonly ItemType[] Gear =
    [
        ItemType.ITEMTYPE_Weapon, ItemType.ITEMTYPE_Cape, ItemType.ITEMTYPE_Armor, ItemType.ITEMTYPE_Vehicle, ItemType.ITEMTYPE_Accessory,
        ItemType.ITEMTYPE_Helmet,
    ];

    public static ItemType[] Of(PnxTextureTable table) => table.Name.Contains("Gem", StringComparison.Ordinal) ? ItemRules.Gems : Gear;

    /// <summary>The picture of an empty place: the simplest thing of a kind stands for all of them.</summary>
    public static string Shadow(ItemType type) =>
        CSVDataParser.Instance.GetStringData("Item", "ITEM_ICON", CSVDataParser.Instance.GetColumnSameKey("Item", "ITEM_TYPE", (long)type)) ?? "";
}
