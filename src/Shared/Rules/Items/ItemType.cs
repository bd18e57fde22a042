/*
 * Names the numbers of the item table's type column, which GetItemType casts without a check, so
 * they must match the data.
 */
namespace Larkon.Shared;

/// <summary>The types of items: the column ITEM_TYPE.</summary>
public enum ItemType : long
{
    ITEMTYPE_Consume = 1,
    ITEMTYPE_Material = 2,
    ITEMTYPE_Weapon = 10,
    ITEMTYPE_Armor = 20,
    ITEMTYPE_Vehicle = 30,
    ITEMTYPE_Accessory = 40,
    ITEMTYPE_Helmet = 50,
    ITEMTYPE_Cape = 60,
    ITEMTYPE_ConsumeMaterial = 70,
    ITEMTYPE_Jewel_Red_1 = 110,
    ITEMTYPE_Jewel_Green_2 = 120,
    ITEMTYPE_Jewel_Blue_3 = 130,
    ITEMTYPE_Jewel_Yellow_4 = 140,
    ITEMTYPE_Jewel_Purple_5 = 150,
    ITEMTYPE_Jewel_White_6 = 160,
    ITEMTYPE_3_1 = 170,
    ITEMTYPE_3_2 = 180,
    ITEMTYPE_3_3 = 190,
    ITEMTYPE_3_4 = 200,
    ITEMTYPE_3_5 = 210,
    ITEMTYPE_3_6 = 220,
    /// <summary>
    /// ItemSearch starts with this value, so it stands in a request unless a type is set.
    /// </summary>
    ITEMTYPE_All = 500,
}
