/*
 * Turns the key of an item into the name, icon, grade background, count and similar content that
 * controls show. There are two layers: for the icon, grade and handbook texts, a single item is
 * first resolved to its kind by KindOfItem and then handed to the method for kinds, which looks
 * the kind up. Strengthening, transcendence and count belong to the single item, so they are read
 * from the item found by its EID. KindOfItem answers 0 for an item it can't find, and the name and
 * grade of a kind treat anything below 1 as no item. Nothing is stored between calls, but the name
 * methods also colour the label they get.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>Fills controls about an item in many windows. Their key is a single item (ItemEID) or a kind of item (ItemID).</summary>
sealed class ItemValues : WindowCode<ItemValues>
{
    /// <summary>
    /// Onxxx_ItemEID_BOX_ItemTranscend shows this picture for level 2, so a new path here changes
    /// that mark too.
    /// </summary>
    public const string RevivedPicture = "CompulsoryImg/UI/CMD_Revive";

    /// <summary>The name in the colour of the grade, and the steps by which the item was strengthened.</summary>
    [Serves(
        "5362_LBL_ChangeGemName", "5362_LBL_MythSlotName", "5366_LBL_StrengthenName", "5402_LBL_InItemName", "5517_LBL_ChangeItemName",
        "5705_LBL_ChangeItemName")]
    public static string Onxxx_ItemEID_LBL_ItemName(PnxControl label, long item)
    {
        // This lookup is GetItemByEID_All, while the other methods for single items use
        // GetItemByEID; keep that in mind before merging them. Without a hit the label keeps its
        // previous colour, which can't be seen on an empty text.
        if (Player.GetItemByEID_All(item) is not { } found)
            return "";
        // Colour and name are looked up by the kind (found.ID), not by the EID that came in.
        label.Style.Normal.TextColor = CSItemBasicInfo.Instance.GetItemColor(found.ID);
        var name = Data.GetKoreanName("Item", "ITEM_NAME", found.ID);
        // With a count of 3 the text is the name followed by " +3"; with 0 it is the name alone.
        return found.GetCount(_FIN_ITEM_CUR_ENCHANT) is > 0 and var enchant ? $"{name} +{enchant}" : name ?? "";
    }

    /// <summary>
    /// The icon depends on the kind only, so two items of one kind look the same here whatever
    /// their strengthening.
    /// </summary>
    [Serves(
        "5362_BOX_ChangeResultItem", "5362_BOX_MythSlot", "5362_BOX_PieceItemGrade", "5362_BOX_ResultItem", "5366_PIC_Item",
        "5402_BOX_InItem", "5517_PIC_InMaterialItem", "5517_PIC_InPieceItem", "5577_PIC_Item", "5596_BOX_SlotItem", "5596_PIC_MaterialItem",
        "5596_PIC_PieceItem", "5597_PIC_MaterialItem", "5930_BOX_TranscendItem", "5705_PIC_MaterialItem", "5705_PIC_PieceItem")]
    public static ControlContent Onxxx_ItemEID_BOX_ItemIconImg(long item) => Onxxx_ItemID_BOX_ItemIconImg(KindOfItem(item));

    /// <summary>
    /// An item that can't be found becomes kind 0, for which the method for kinds passes null
    /// instead of a path.
    /// </summary>
    [Serves(
        "5362_BOX_ChangeResultItemGrade", "5362_BOX_MythSlotGrade", "5362_BOX_ResultItemGrade", "5362_PIC_PieceItem", "5366_BOX_ItemGrade",
        "5402_BOX_InItemGrade", "5517_BOX_InMaterialItemGrade", "5517_BOX_InPieceItemGrade", "5577_BOX_ItemGrade",
        "5596_BOX_MaterialItemGrade", "5596_BOX_PieceItemGrade", "5596_BOX_SoltItemGrade", "5597_BOX_MaterialItemGrade",
        "5705_BOX_MaterialItemGrade", "5930_BOX_TranscendItemGrade", "5705_BOX_PieceItemGrade")]
    public static ControlContent Onxxx_ItemEID_BOX_ItemGrade(long item) => Onxxx_ItemID_BOX_ItemGradeImg(KindOfItem(item));

    /// <summary>
    /// An item that isn't found and a level of 0 or less both give null instead of a path. Level 2
    /// has a picture of its own; the last case takes the rest, so 1 and 3 show the same one.
    /// </summary>
    [Serves(
        "5517_BOX_InMaterialItemTranscend", "5517_BOX_SlotItemTranscend", "5597_BOX_MaterialItemTranscend", "5597_BOX_SlotItemTranscend",
        "5705_BOX_MaterialItemTranscend", "5705_BOX_SlotItemTranscend")]
    public static ControlContent Onxxx_ItemEID_BOX_ItemTranscend(long item) =>
        ControlContent.Picture(Player.GetItemByEID(item)?.GetCount(_FIN_ITEM_TRANSCEND_LEVEL) switch
        {
            null or <= 0 => null,
            2 => RevivedPicture,
            _ => "CompulsoryImg/UI/Cmd_Up_10",
        });

    /// <summary>How many there are, if items of this kind share a place.</summary>
    [Serves(
        "5362_LBL_PieceItemCount", "5402_LBL_InItemCount", "5517_LBL_InPieceItemCount", "5596_LBL_PieceItemCount", "5705_LBL_PieceItemCount")]
    public static ControlContent Onxxx_ItemEID_LBL_ItemCount(long item) =>
        Player.GetItemByEID(item) is { } found && CSItemBasicInfo.Instance.IsOverlapItemCounts(found.ID)
            ? CSUtils.GetString_Currency(found.GetCount(_FIN_ITEM_VAL))
            : ControlContent.Nothing;

    /// <summary>
    /// A kind has no strengthening, so no "+" is added here, in contrast to the name of a single
    /// item.
    /// </summary>
    [Serves("5367_LBL_ItemName", "5370_LBL_ItemName", "5375_LBL_ItemName", "5540_LBL_InName")]
    public static string Onxxx_ItemID_LBL_ItemName(PnxControl label, long kind)
    {
        // Leaves before the table and the colour are touched, because kinds start at 1 here.
        if (kind < 1)
            return "";
        label.Style.Normal.TextColor = CSItemBasicInfo.Instance.GetItemColor(kind);
        var name = Data.GetKoreanName("Item", "ITEM_NAME", kind) ?? "";
        // A GM also sees the number of the kind: for kind 1234 the name is followed by " (1234)".
        return Player.IsGM ? $"{name} ({kind})" : name;
    }

    [Serves(
        "5202_PIC_Item", "5261_BOX_Item", "5262_BOX_Item", "5361_BOX_AMaterial1..4", "5361_BOX_EVMaterial1..4", "5361_BOX_Material1..4",
        "5361_BOX_RMaterial1..4", "5362_BOX_ReqGem", "5362_PIC_InHoldItem", "5362_PIC_MythItem", "5370_PIC_Item",
        "5516_PIC_PrivateItemItem", "5517_PIC_InGainItem", "5540_PIC_InItem", "5554_PIC_DetailGem", "5554_PIC_DetailItem", "5554_PIC_Item",
        "5556_BOX_Item", "5568_BOX_Item", "5597_PIC_GainItem", "5597_PIC_GainItemItem", "5607_PIC_InItem", "5608_PIC_Item",
        "5705_PIC_InGainItem")]
    public static ControlContent Onxxx_ItemID_BOX_ItemIconImg(long kind) => ControlContent.Picture(Data.GetStringData("Item", "ITEM_ICON", kind));

    /// <summary>
    /// The check for kinds below 1 keeps the 0 from KindOfItem away from the manager.
    /// </summary>
    [Serves(
        "5202_BOX_ItemGrade", "5261_BOX_ItemGrade", "5262_BOX_ItemGrade", "5362_BOX_InHoldItemGrade", "5362_BOX_MythItemGrade",
        "5362_BOX_ReqGemGrade", "5367_BOX_ItemGrade", "5370_BOX_ItemGrade", "5375_BOX_ItemGrade", "5516_BOX_PrivateItemGrade",
        "5517_BOX_InGainItemGrade", "5540_BOX_InGrade", "5554_BOX_DetailGemGrade", "5554_BOX_DetailItemGrade", "5554_BOX_ItemGrade",
        "5556_BOX_ItemGrade", "5568_BOX_ItemGrade", "5593_BOX_InIntodItemGrade", "5593_BOX_InRecommItemGrade", "5597_BOX_GainItem",
        "5597_BOX_GainItemGrade", "5597_BOX_SoltItemGrade", "5607_BOX_InGrade", "5608_BOX_Grade", "5705_BOX_InGainItemGrade")]
    public static ControlContent Onxxx_ItemID_BOX_ItemGradeImg(long kind) =>
        ControlContent.Picture(kind < 1 ? null : ItemSymbolicManager.Instance.GetItemGradeBgPath(kind));

    /// <summary>
    /// Takes two lookups: the item's ITEM_TYPE is a number, and that number is the row whose name
    /// is read from the Text table. The target below works the same way with its own columns.
    /// </summary>
    static string? Onxxx_1420_LBL_Type(long kind) => Data.GetKoreanName("Text", "TEXT_ITEMTYPE", Data.GetCSVIntData("Item", "ITEM_TYPE", kind));

    /// <summary>Who benefits from the item.</summary>
    static string? Onxxx_1420_LBL_Target(long kind) => Data.GetKoreanName("Text", "TEXT_ITEMTARGET", Data.GetCSVIntData("Item", "ITEM_TARGET", kind));

    /// <summary>
    /// Whether the item is a handbook is tested in the method for kinds; other items get null from
    /// there.
    /// </summary>
    static string? Onxxx_ItemEID_LBL_ItemMosType(long item) => Onxxx_ItemID_LBL_ItemMosType(KindOfItem(item));

    /// <summary>
    /// The time comes from the table of kinds, so it is the full duration and not what is left for
    /// this item.
    /// </summary>
    static string? Onxxx_ItemEID_LBL_ItemUseTime(long item) => Onxxx_ItemID_LBL_ItemUseTime(KindOfItem(item));

    /// <summary>How many days the skill of a handbook lasts.</summary>
    public static string? Onxxx_ItemID_LBL_ItemUseTime(long kind) => Data.GetCSVIntData("Item", "ITEM_SKILLBOOK", kind) == 1
        ? $"{Text(3900915)}{Data.GetCSVIntData("Item", "ITEM_USE_TIME", kind)}{Text(3900069)}"
        : null;

    /// <summary>Which commanders can use a handbook.</summary>
    [Serves("5370_LBL_ItemMosType")]
    public static string? Onxxx_ItemID_LBL_ItemMosType(long kind) => Data.GetCSVIntData("Item", "ITEM_SKILLBOOK", kind) == 1
        ? ItemSymbolicManager.Instance.GetStrSkillbookMosType(Data.GetCSVIntData("Item", "ITEM_USE_CMD_TYPE", kind))
        : null;

    /// <summary>
    /// Gives 0 if GetItemByEID finds nothing, so callers need no null check but must cope with kind
    /// 0.
    /// </summary>
    public static long KindOfItem(long item) => Player.GetItemByEID(item)?.ID ?? 0;
}
