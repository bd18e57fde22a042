namespace Larkon.Client;

/// <summary>Icons and names for items: the frame and the name of their grade, their kind, and those that an enemy can drop.</summary>
public sealed class ItemSymbolicManager
{
    const string NullPath = "CompulsoryImg/UI/Heart_Null";

    static readonly string[] DropFolders = ["a", "b", "c", "d", "f", "e"];

    public static ItemSymbolicManager Instance => Singleton<ItemSymbolicManager>.Instance;

    static GameTables Tables => CSVDataParser.Instance.Tables;

    /// <summary>The frame for the place of an item. Items of grade 10 and below have none.</summary>
    public string GetItemGradeBgPath(long itemID) => FrameOf(itemID) switch
    {
        1 => "CompulsoryImg/UI/item_up_01",
        2 => "CompulsoryImg/UI/item_up_02",
        3 => "CompulsoryImg/UI/item_up_03",
        4 => "CompulsoryImg/UI/item_up_05",
        5 => "CompulsoryImg/UI/item_up_04",
        6 => "CompulsoryImg/UI/item_up_07",
        _ => NullPath,
    };

    /// <summary>The frame for an item in a place without a background. Items without a frame get a plain cell.</summary>
    public string CellOf(long itemID) => GetItemGradeBgPath(itemID) is var frame && frame == NullPath ? "CompulsoryImg/UI/item_up_06" : frame;

    /// <summary>The frame for an item that was just gained. Supplies have their own one.</summary>
    public string GetGainItemGradeBgPath(long itemID)
    {
        const string frames = "WGBYRPS";
        var isUsedUp = itemID >= 0 && CSItemBasicInfo.Instance.GetItemType(itemID) == ItemType.ITEMTYPE_Consume;
        return "Img/CompulsoryImg/UI/Item_" + (isUsedUp ? 'O' : frames[FrameOf(itemID)]);
    }

    public string? GetStrGradeName(long grade) => Text(grade switch
    {
        10 => 3900353,
        20 => 3900354,
        30 => 3900355,
        40 => 3900356,
        50 => 3900357,
        60 => 3900358,
        70 => 3900775,
        _ => 0,
    });

    /// <summary>The name of an item's grade. Handbooks have another word in its place.</summary>
    public string? GetStrGradeNameByItemID(long itemID) =>
        Tables.GetCSVIntData("Item", "ITEM_SKILLBOOK", itemID) != 0 ? Text(3900916) : GetStrGradeName(Tables.GetCSVIntData("Item", "ITEM_GRADE", itemID));

    public string GetStrItemType(ItemType type) => Text(type switch
    {
        ItemType.ITEMTYPE_Consume => 3900826,
        ItemType.ITEMTYPE_Weapon => 3900360,
        ItemType.ITEMTYPE_Armor => 3900361,
        ItemType.ITEMTYPE_Accessory => 3900362,
        ItemType.ITEMTYPE_Vehicle => 3900363,
        ItemType.ITEMTYPE_Helmet => 3900364,
        ItemType.ITEMTYPE_Cape => 3900365,
        ItemType.ITEMTYPE_ConsumeMaterial => 3900571,
        ItemType.ITEMTYPE_Jewel_Red_1 => 3900984,
        ItemType.ITEMTYPE_Jewel_Green_2 => 3900985,
        ItemType.ITEMTYPE_Jewel_Blue_3 => 3900986,
        ItemType.ITEMTYPE_Jewel_Yellow_4 => 3900987,
        ItemType.ITEMTYPE_Jewel_Purple_5 => 3900988,
        ItemType.ITEMTYPE_Jewel_White_6 => 3900989,
        ItemType.ITEMTYPE_All => 3900545,
        _ => 0,
    }) ?? "";

    /// <summary>The type of commanders that a handbook is for.</summary>
    public string? GetStrSkillbookMosType(long commanderType) =>
        Text(commanderType switch { 0 => 3900919, 1 => 3900912, 2 => 3900913, 3 => 3900914, _ => 0 });

    /// <summary>The icon for the items that an enemy drops, or null.</summary>
    public string? GetDropItemIconPath(long troopsPosition) =>
        DropGrade(troopsPosition) is > 0 and var grade ? GetItemIconGradePath(grade) + GetDropItemType(DropType(troopsPosition)) : null;

    /// <summary>The name of the best grade that an enemy drops; empty if there is none.</summary>
    public string GetDropItemID(long troopsPosition, out long grade)
    {
        grade = DropGrade(troopsPosition) * 10;
        return GetStrGradeName(grade) ?? "";
    }

    /// <summary>The kind of items that an enemy drops; empty if there are none.</summary>
    public string GetDropItemStrDesc(long troopsPosition) => DropGrade(troopsPosition) > 0 ? GetStrItemType(DropType(troopsPosition)) : "";

    /// <summary>The kind of the best item that a dungeon drops; empty if there is none.</summary>
    public string GetDungeonDropItemStr(long dungeon, out long itemID)
    {
        itemID = 0;
        var best = -1L;
        for (var n = 1; n <= 5; n++)
        {
            var item = Tables.GetCSVIntData("Dungeon", $"DG_DROPITEM_{n}", dungeon);
            if (item > 0 && Tables.GetCSVIntData("Item", "ITEM_GRADE", item) is var grade && grade >= Math.Max(best, 0))
                (itemID, best) = (item, grade);
        }
        return itemID > 0 ? GetStrItemType(CSItemBasicInfo.Instance.GetItemType(itemID)) : "";
    }

    /// <summary>The beginning of an icon's path, for a grade of drops from 1 to 6.</summary>
    public string? GetItemIconGradePath(long grade) => grade is >= 1 and <= 6 ? $"Item/Symbol/fieldwar_Icon_{DropFolders[grade - 1]}_" : null;

    /// <summary>The end of an icon's path, for a kind of drop.</summary>
    public string? GetDropItemType(ItemType type) => type switch
    {
        ItemType.ITEMTYPE_Weapon => "weapon",
        ItemType.ITEMTYPE_Armor => "shield",
        ItemType.ITEMTYPE_Vehicle => "animal",
        ItemType.ITEMTYPE_Accessory => "accessory",
        ItemType.ITEMTYPE_Helmet => "helmet",
        ItemType.ITEMTYPE_Cape => "cloak",
        _ => null,
    };

    /// <summary>The number of the frame for an item's grade: 1 for 11 to 20, up to 6 for 61 to 70; 0 for all others.</summary>
    static int FrameOf(long itemID) =>
        itemID >= 0 && Tables.GetCSVIntData("Item", "ITEM_GRADE", itemID) is > 10 and <= 70 and var grade ? (int)(grade - 1) / 10 : 0;

    /// <summary>The best grade that an enemy drops, from 1 to 5, or 0.</summary>
    static long DropGrade(long troopsPosition)
    {
        var grade = 5;
        while (grade > 0 && Tables.GetCSVIntData("TroopsPosition", $"TPOS_DROPITEM_PER_GRADE_{grade}", troopsPosition) < 1)
            grade--;
        return grade;
    }

    static ItemType DropType(long troopsPosition) => (ItemType)Tables.GetCSVIntData("TroopsPosition", "TPOS_DROPITEM_TYPE", troopsPosition);

    static string? Text(long id) => id == 0 ? null : StringManager.Instance.GetString_KR(id);
}
