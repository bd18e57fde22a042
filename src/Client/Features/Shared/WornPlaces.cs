namespace ZPGUIManager;

/// <summary>What a commander can wear, one of each, in the order in which windows show it.</summary>
static class WornPlaces
{
    /// <summary>The tables that show a commander's gems, and on phones all that he wears with names; his gear is in "5554_TXT_DetailItemList".</summary>
    public const string OtherTables = "5554_TXT_DetailGemList 5554_TXT_DetailItemListTxt 5554_TXT_DetailGemListTxt";

    public static readonly ItemType[] Gear =
    [
        ItemType.ITEMTYPE_Weapon, ItemType.ITEMTYPE_Cape, ItemType.ITEMTYPE_Armor, ItemType.ITEMTYPE_Vehicle, ItemType.ITEMTYPE_Accessory,
        ItemType.ITEMTYPE_Helmet,
    ];

    public static readonly ItemType[] Gems =
    [
        ItemType.ITEMTYPE_Jewel_Red_1, ItemType.ITEMTYPE_Jewel_Green_2, ItemType.ITEMTYPE_Jewel_Blue_3, ItemType.ITEMTYPE_Jewel_Yellow_4,
        ItemType.ITEMTYPE_Jewel_Purple_5, ItemType.ITEMTYPE_Jewel_White_6,
    ];
}
