/*
 * Fills the tab that lists worn and unworn gems together, and takes worn ones off. GemWindow first
 * calls FillFilters when the tab is opened, then Update_5362_TXT_HoldingGem, which also runs after
 * each filter change and when items or money change. The rows are rebuilt from the player's data
 * each time, so the only state kept here is in the controls: the two filters and the selected
 * rows.
 */
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>All gems, worn ones first, filtered by colour and effect. Worn gems can be taken off.</summary>
sealed class GemList : WindowCode<GemList>
{
    public static void FillFilters(PnxWindow window)
    {
        // The entry for all effects is inserted right after the property with this number, so it
        // stands inside the list and not at its end. The number must stay within the loop below,
        // or no such entry is added or preselected.
        const int purposesBeforeAll = 8;
        var all = ItemSymbolicManager.Instance.GetStrItemType(ItemType.ITEMTYPE_All);
        if (window.GetControlByType<PnxDropDownList>("5362_DDL_TypeFilter_01") is { } kinds)
        {
            kinds.Clear();
            foreach (var kind in ItemRules.Gems)
                kinds.AddItem((long)kind, ItemSymbolicManager.Instance.GetStrItemType(kind));
            kinds.AddItem((long)ItemType.ITEMTYPE_All, all).Selected = true;
        }
        if (window.GetControlByType<PnxDropDownList>("5362_DDL_TypeFilter_02") is not { } purposes)
            return;
        purposes.Clear();
        for (var purpose = ItemPlusProperty.ITEM_EQP_PATK; purpose < ItemPlusProperty.ITEM_EQP_END; purpose++)
        {
            purposes.AddItem((long)purpose, Data.GetKoreanName("ItemPlusProperty", "IPP_KORNAME", (long)purpose) ?? "");
            if ((int)purpose == purposesBeforeAll)
                purposes.AddItem((long)ItemType.ITEMTYPE_All, all).Selected = true;
        }
    }

    [Serves("5362_DDL_TypeFilter_02")]
    static void Changed_5362_DDL_TypeFilter_01() => Update_5362_TXT_HoldingGem();

    public static void Update_5362_TXT_HoldingGem()
    {
        if (FindControl<PnxTextureTable>(GemWindow.Path, "5362_TXT_HoldingGem") is not { } list)
            return;
        // The old choice is held until the new rows are in, because refilling the table discards
        // its rows.
        using (list.KeepChoice())
            Rows_5362_TXT_HoldingGem(list);
    }

    static void Rows_5362_TXT_HoldingGem(PnxTextureTable list)
    {
        if (list.ParentWindow is not { } window)
            return;
        var (kind, purpose) = (window.GetSelectedDownListValue("5362_DDL_TypeFilter_01"), window.GetSelectedDownListValue("5362_DDL_TypeFilter_02"));
        list.InitDataWithoutDelete();
        // The row number runs on through both loops, so unworn gems follow the worn ones without a
        // gap.
        var row = 0;
        foreach (var commander in Player.MyNation?.Commanders.Select(one => one.Value).Where(one => one.IsUsable) ?? [])
        {
            // The commander's ID goes into the row as its wearer, which the button and the name
            // label read later. Gems from the bag are added without one.
            foreach (var gem in commander.EquipedItems.Where(IsWanted).OrderBy(gem => CSItemBasicInfo.Instance.GetItemType(gem.ID)))
                list.AddThing(row++, gem, commander.CMDID);
        }
        foreach (var gem in (Player.MyNation?.Items ?? []).Where(IsWanted))
            list.AddThing(row++, gem);
        list.ReMakeTable();
        WindowLook.TellIfEmpty(list, GemWindow.NoGems);
        // Sets the button for taking off again, since the selected rows may have changed.
        Clicked_5362_TXT_HoldingGem(list);

        // A filter value below 0 or equal to ITEMTYPE_All lets everything through. A gem with
        // several effects passes if one of them matches the chosen purpose.
        bool IsWanted(ItemComponent item) => CSItemBasicInfo.Instance.GetItemType(item.ID) is var type && CSItemBasicInfo.Instance.IsGem(type)
            && (kind is < 0 or (long)ItemType.ITEMTYPE_All || kind == (long)type)
            && (purpose is < 0 or (long)ItemType.ITEMTYPE_All || GearValues.Of(Data.Tables, item).Any(effect => purpose == (long)effect.Property));
    }

    static void Clicked_5362_TXT_HoldingGem(PnxTextureTable list) =>
        list.ParentWindow?.SetEnableControl<PnxButton>("5362_BTN_UnEquipGem", list.GetSelectedItemList().Exists(gem => gem.Wearer > 0));

    static void Over_5362_TXT_HoldingGem(PnxTextureTable list, int row)
    {
        ItemTooltips.OpenEIDItemTooltip(list, list.GetSortData(row)?.EID ?? 0);
    }

    static string Onxxx_5362_LBL_InHoldUseCmd(PnxLabel label)
    {
        if (label.Parent is not PnxSlot { Data.Wearer: > 0 and var wearer })
            return "";
        var origin = Player.GetOriginCMDID(wearer);
        label.Style.Normal.TextColor = CSCMDBasicInfo.Instance.GetCMDColorByOriginID(origin);
        return CommanderNames.GetCommanderName(origin);
    }

    static void ButtonClicked_5362_BTN_UnEquipGem(PnxButton button)
    {
        var marked = button.ParentWindow?.GetControlByType<PnxTextureTable>("5362_TXT_HoldingGem")?.GetSelectedItemList() ?? [];
        // The selection may mix worn and unworn gems; the latter are skipped, and each worn one
        // gets its own request.
        foreach (var gem in marked.Where(gem => gem.Wearer > 0))
            CSGameConnector.Instance.RequestUnEquipItem(gem.KeyValue, gem.Wearer, 0);
    }
}
