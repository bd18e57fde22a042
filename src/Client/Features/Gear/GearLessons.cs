using Larkon.Client;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>Guides new players in the smithy and at the gem cutter's: what to select, which button to click, and how to leave.</summary>
static class GearLessons
{
    public static void PointInSmithy(PnxWindow window)
    {
        if (Player.IsBusyWith(LessonOf.Smithy))
            PointAtNext(window, LessonOf.Smithy, StrengthenGearWindow.Get5366_BOX_Item(window) is { } laid && GearStrengthening.Refusal(laid) is null
                ? window.GetControl("5366_BTN_BuildUp")
                : WayToTake(NextFor(window), "5366_PIC_Item", "5366_BTN_Select"));
        else
            DeHighLightControls(window);
    }

    public static void PointAtGems(PnxWindow window)
    {
        if (Player.IsBusyWith(LessonOf.GemCutting) && LessonNeeds.AreMet(LessonOf.GemCutting))
            PointAtNext(window, LessonOf.GemCutting, GemWindow.Instance.GemOnCloth?.ID == LessonNeeds.RoughRuby
                ? window.GetControl("5362_BTN_Manufacture")
                : WayToTake(RoughRubyIn(window), "5362_PIC_InItem", "5362_BTN_Select"));
    }

    /// <summary>The row of the gem that the lesson is about. Other gems need more shards.</summary>
    static PnxSlot? RoughRubyIn(PnxWindow window) =>
        window.GetControlByType<PnxTextureTable>("5362_TXT_KindOfGem")?.TurnTo(static gem => gem.KeyValue == LessonNeeds.RoughRuby);

    public static void EndLessonOfSmithy(long quest)
    {
        if (quest == LessonOf.Smithy && Gui.FindGUIWindow(StrengthenGearWindow.Path) is { } window)
            PointAtNext(window, quest, window.GetControl("5366_BTN_End"));
    }

    static void PointAtNext(PnxWindow window, long lesson, PnxControl? next)
    {
        DeHighLightControls(window);
        Gui.HighLightControl(next, lesson);
    }

    /// <summary>The selected row, or if this item can't be strengthened, the first one that can.</summary>
    static PnxSlot? NextFor(PnxWindow window)
    {
        var rows = window.GetControlByType<PnxTextureTable>(StrengthenGearWindow.GearList);
        return rows?.GetSlot(rows.FirstSelected) is { } marked && CanWorkOn(marked.Data) ? marked : rows?.TurnTo(CanWorkOn);

        static bool CanWorkOn(SortingData row) => Player.GetItemByEID(0, row.KeyValue) is { } gear && GearStrengthening.Refusal(gear) is null;
    }

    /// <summary>The control to click to take an item from a list: its picture, or on phones the button once the row is selected.</summary>
    public static PnxControl? WayToTake(PnxSlot? row, string picture, string take)
    {
        var isMarked = row?.Parent is PnxSlotList list && list.FirstSelected == row.Index;
        return GlobalConfig.Instance.IsMobile && isMarked ? row!.ParentWindow?.GetControl(take) : row?.GetControl(picture);
    }
}
