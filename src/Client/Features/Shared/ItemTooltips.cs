using Larkon.Client;
using static Larkon.Client.ItemDescType;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The tooltips of a kind of item (5370) and of a single one (5371).</summary>
sealed class ItemTooltips : WindowCode<ItemTooltips>
{
    const long Unsaleable = 40;
    const float Gap = 4;

    public static string KindPath => GUIPath("GUI/CompulsoryGUI/TooltipUI/5370_TLT_IDItemInfo");

    public static string ItemPath => GUIPath("GUI/CompulsoryGUI/TooltipUI/5371_TLT_EIDItemInfo");

    static string ComparisonPath => GUIPath("GUI/CompulsoryGUI/TooltipUI/5349_TLT_AbilityVariation");

    static CSItemBasicInfo Items => CSItemBasicInfo.Instance;

    /// <summary>Shows the tooltip of a kind of item, with the number of items if there are several.</summary>
    public static PnxWindow? OpenIDItemTooltip(PnxControl source, long kind, long count = 0)
    {
        if (kind < 1 || Gui.AddTooltip(source, KindPath, _FIN_ITEM_ID, kind) is not { } window)
            return null;
        if (count > 1 && window.GetControlByType<PnxLabel>("5370_LBL_ItemCount") is { } label)
            (label.IsBlank, label.Text) = (false, CSUtils.GetString_Currency(count));
        return window;
    }

    public static PnxWindow? OpenEIDItemTooltip(PnxControl source, long item) =>
        item < 1 ? null : Gui.AddTooltip(source, ItemPath, _FIN_ITEM_EID, item);

    /// <summary>Shows the tooltip of the item, or the kind of item, that a control has as its key.</summary>
    public static PnxWindow? OpenIDItemTooltipByKeyName(PnxControl source) =>
        source.VarKeyName == _FIN_ITEM_ID ? OpenIDItemTooltip(source, source.VarKeyValue) : OpenEIDItemTooltip(source, source.VarKeyValue);

    /// <summary>Shows the tooltip of an item beside its list, and what the item would change for the selected commander.</summary>
    public static void CompareItem(PnxSlotList list, long item, Rect? beside = null)
    {
        if (item < 1 || Gui.AddFixedTooltip(list, ItemPath, _FIN_ITEM_EID, item, beside) is not { } tooltip)
            return;
        if (Player.MyNation?.GetItemByEID(item) is { } found && Items.IsEquipable(Items.GetItemType(found.ID))
            && TroopsWindow.GetSelectedCommanderInCommanderListT() is > 0 and var commander
            && Gui.AddFixedTooltip(tooltip, ComparisonPath, commander, item) is { } comparison)
            PutBelow(comparison, tooltip);
    }

    static string? Onxxx_5370_LBL_Grade(PnxLabel label, long kind) => Type(label, kind);

    public static string? Onxxx_5371_LBL_Grade(PnxLabel label, long item) => Type(label, KindOf(item));

    static string? Onxxx_5370_LBL_ReqLevel(PnxLabel label, long kind) => Level(label, kind);

    public static string? Onxxx_5371_LBL_ReqLevel(PnxLabel label, long item) => Level(label, KindOf(item));

    static string Onxxx_5370_LBL_AbilityDesc(PnxLabel label, long kind) => Values(label, kind, ID_VALUE);

    public static string Onxxx_5371_LBL_AbilityDesc(PnxLabel label, long item) => Values(label, item, EID_VALUE | EID_PLUSVALUE);

    static string? Onxxx_5370_LBL_ItemDesc(PnxLabel label, long kind) => Items.GetStringOfitemAbility(label, kind, ID_DESC);

    public static string? Onxxx_5371_LBL_ItemDesc(PnxLabel label, long item) =>
        Items.GetStringOfitemAbility(label, item, EID_DESC);

    static string Onxxx_5370_LBL_EnchantCount(PnxLabel label, long kind) =>
        Enchant(label, kind, Data.GetCSVIntData("Item", "ITEM_LIMIT_ENCHANT", kind));

    [Serves("5366_LBL_StrengthenEnchantCount")]
    public static string Onxxx_5371_LBL_EnchantCount(PnxLabel label, long item) => Player.GetItemByEID_All(item) is { } found
        ? Enchant(label, found.ID, Items.GetMaxEnchantLevelOfItem(found))
        : "";

    static string? Onxxx_5370_LBL_Trade(PnxLabel label, long kind) =>
        Trade(label, Data.GetCSVIntData("Item", "ITEM_TRADE_AVAILABLE", kind) == 0);

    static string? Onxxx_5371_LBL_UseStateConts(PnxLabel label, long item) => Trade(label, Player.GetItemByEID_All(item) is { } found
        && Data.GetCSVIntData("Item", "ITEM_TRADE_AVAILABLE", found.ID) == 0 && found.GetCount(_FIN_ITEM_TRANSCEND_LEVEL) < 1);

    [Serves("5606_BOX_InItem", "5606_BOX_InJewel")]
    static ControlContent Onxxx_5371_PIC_Item(long item) => ControlContent.Picture(Data.GetStringData("Item", "ITEM_ICON", KindOf(item)));

    [Serves("5606_BOX_InItemGrade", "5606_BOX_InJewelGrade")]
    static ControlContent Onxxx_5371_BOX_ItemGrade(long item) => ItemValues.Onxxx_ItemID_BOX_ItemGradeImg(KindOf(item));

    [Serves("5606_BOX_Transcend")]
    static ControlContent Onxxx_5371_BOX_Transcend(long item) => ItemValues.Onxxx_ItemEID_BOX_ItemTranscend(item);

    static string Onxxx_5371_LBL_ItemName(PnxLabel label, long item) => Player.GetItemByEID_All(item) is { } found
        ? ItemValues.Onxxx_ItemEID_LBL_ItemName(label, item) + (Player.IsGM ? $" ({found.ID})" : "")
        : "";

    public static string? Onxxx_5371_LBL_ItemMosType(long item) => ItemValues.Onxxx_ItemID_LBL_ItemMosType(KindOf(item));

    /// <summary>How many of the item are in one place. Players can't see the amounts of others.</summary>
    static ControlContent Onxxx_5371_LBL_ItemCount(long item) =>
        Player.IsGM || Player.IsMyItem(item) ? ItemValues.Onxxx_ItemEID_LBL_ItemCount(item) : ControlContent.Nothing;

    /// <summary>Nothing. The method that opens the tooltip sets the number, because only that method knows it.</summary>
    static ControlContent Onxxx_5370_LBL_ItemCount() => ControlContent.Nothing;

    /// <summary>What the selected commander gains and loses by wearing the item, or that his level is too low.</summary>
    static string Onxxx_5349_LBL_Property(PnxLabel label, long commander, long item)
    {
        var (wearer, found) = (Player.MyNation?.GetCommander(commander), Player.MyNation?.GetItemByEID(item));
        var canWear = wearer?.Level >= Data.GetCSVIntData("Item", "ITEM_REQ_UP_LV", found?.ID ?? 0);
        return Differences(Items.GetStringOfPropertyVariation(
            label, canWear ? found : null, canWear && found != null ? wearer!.GetItemByType(Items.GetItemType(found.ID)) : null));
    }

    static string Onxxx_5349_LBL_Title(long commander, long item) => CommanderNames.GetCommanderName(Player.GetOriginCMDID(commander));

    /// <summary>Shows the tooltip for the item on which the player works.</summary>
    [Serves("5362_BOX_ChangeResultItem", "5362_BOX_MythSlot", "5362_BOX_ResultItem", "5362_BOX_SlotItem")]
    static void Over_5366_BOX_Item(PnxControl place, long item) => OpenEIDItemTooltip(place, item);

    static void Over_5362_BOX_ReqGem(PnxControl place, long index, long kind) =>
        OpenEIDItemTooltip(place, Player.MyNation?.GetItem(kind, index)?.EID ?? 0);

    /// <summary>Shows the tooltip for a kind of item, which is the key of the control.</summary>
    [Serves("5322_PIC_WinItem", "5421_TXT_Reward", "5608_PIC_Item", "6003_BTN_Reward")]
    static void Over_5362_TXT_MythGradeList(PnxControl source, long kind) => OpenIDItemTooltip(source, kind);

    /// <summary>Shows the tooltip for gear of a commander in another player's formation.</summary>
    [Serves("5606_TXT_JewelList")]
    static void Over_5606_TXT_ItemList(PnxTextureTable worn, long item) => OpenEIDItemTooltip(worn, item);

    static void Over_5554_TXT_Gear(PnxTextureTable bag, int index)
    {
        if (bag.GetSortData(index) is { KeyValue: > 0 } thing)
            CompareItem(bag, thing.EID);
    }

    /// <summary>Shows the tooltip for a commander's gear.</summary>
    [Serves(WornPlaces.OtherTables)]
    static void Over_5554_TXT_DetailItemList(PnxTextureTable worn, int index)
    {
        if (worn.GetSortData(index) is { KeyValue: > 0 } thing)
            OpenEIDItemTooltip(worn, Player.GetCommander(thing.Wearer)?.GetItem(thing.KeyValue)?.EID ?? 0);
    }

    /// <summary>Places the comparison below the tooltip, or above it at the end of the screen.</summary>
    static void PutBelow(PnxWindow comparison, PnxWindow tooltip)
    {
        var below = tooltip.Rect.Bottom + Gap;
        var fits = below + comparison.Size.Y <= MainScreenController.Instance.CurScreen_Height;
        comparison.ForceSetPosition(tooltip.Rect.X, fits ? below : Math.Max(0, tooltip.Rect.Y - Gap - comparison.Size.Y));
    }

    /// <summary>The row id of an item, which can belong to another player; 0 if it is unknown.</summary>
    static long KindOf(long item) => Player.GetItemByEID_All(item)?.ID ?? 0;

    static string? Type(PnxLabel label, long kind)
    {
        if (Data.GetKoreanName("Item", "ITEM_STRTYPE", kind) is not { Length: > 0 } type)
            return null;
        label.Style.Normal.TextColor = Items.GetItemColor(kind);
        return $"{type} [{Data.GetKoreanName("Item", "ITEM_STRGRADE", kind)}]";
    }

    /// <summary>The level that the item requires; highlighted if the castle's level is lower, so that the player can't use the item yet.</summary>
    static string? Level(PnxLabel label, long kind)
    {
        if (Data.GetCSVIntData("Item", "ITEM_REQ_UP_LV", kind) is not (>= 1 and var level))
            return null;
        if (level > Player.Level)
            label.Style.Normal.TextColor = CSColors.CoralColor;
        return $"{Text(3900119)}: {level}";
    }

    /// <summary>A line for each value, with its name on the left and the value on the right.</summary>
    static string Values(PnxLabel label, long id, ItemDescType type)
    {
        var values = (Items.GetStringOfitemAbility(label, id, type) ?? "").Replace(", ", "\n");
        return string.Join('\n', values.Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(line =>
        {
            // Text in brackets belongs to the value, even on a line of its own.
            var colon = line.AsSpan().IndexOfAny(':', '(');
            return colon < 0 || line[colon] == '(' ? "\t" + line : $"{line[..colon]}\t{line[(colon + 2)..]}";
        }));
    }

    /// <summary>Moves the value to the right. It is the last part of the line that has a colour.</summary>
    static string Differences(string text) => string.Join('\n', text.Split('\n').Select(line =>
        line.LastIndexOf("<color=", StringComparison.Ordinal) is > 0 and var value ? $"{line[..value].TrimEnd()}\t{line[value..]}" : line));

    /// <summary>How far the item can be strengthened; empty if this doesn't apply to its type.</summary>
    static string Enchant(PnxLabel label, long kind, long most)
    {
        if (!Items.IsView_MaxEnchant(Items.GetItemType(kind)))
            return "";
        label.Style.Normal.TextColor = most < 1 ? CSColors.DarkPinkColor : CSColors.DarkOrangeColor;
        return most < 1 ? Text(3900470) ?? "" : $"{Text(3900322)}: {most}";
    }

    static string? Trade(PnxLabel label, bool isFree)
    {
        if (!isFree)
            label.Style.Normal.TextColor = Items.GetItemGradeColor(Unsaleable);
        return Text(isFree ? 3941042 : 3941043);
    }
}
