using Larkon.Client;
using static ZPGUIManager.BagWindow;
using static ZPGUIManager.StrengthenGear;

namespace ZPGUIManager;

/// <summary>New lords are shown in the smithy and at the gem cutter's what to choose, what to press, and that they have done it.</summary>
public sealed partial class GUIManager
{
    const long LessonOfGems = 170;

    void PointInSmithy(PnxWindow window)
    {
        if (IsGoingOn(LessonOfSmithy))
            PointAtNext(window, LessonOfSmithy, Get5366_BOX_Item(window) is null ? FirstIn(window, GearList, "5366_PIC_Item") : window.GetControl("5366_BTN_BuildUp"));
        else
            DeHighLightControls(window);
    }

    void PointAtGems(PnxWindow window)
    {
        if (IsGoingOn(LessonOfGems))
            PointAtNext(window, LessonOfGems, gemOnCloth == 0 ? FirstIn(window, "5362_TXT_KindOfGem", "5362_PIC_InItem") : window.GetControl("5362_BTN_Manufacture"));
    }

    [ServesPlayer(PlayerCall.UpdateQuestComUI)]
    void EndLessonOfSmithy(long quest)
    {
        if (quest == LessonOfSmithy && FindGUIWindow(StrengthenGearPath) is { } window)
            PointAtNext(window, quest, window.GetControl("5366_BTN_End"));
    }

    void PointAtNext(PnxWindow window, long lesson, PnxControl? next)
    {
        DeHighLightControls(window);
        HighLightControl(next, lesson);
    }

    static PnxControl? FirstIn(PnxWindow window, string list, string picture) => window.GetControlByType<PnxTextureTable>(list)?.GetSlot(0)?.GetControl(picture);
}
