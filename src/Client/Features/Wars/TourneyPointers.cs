using Larkon.Client;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>
/// Shows young lords who have lost a battle or their last soldiers the way into a tourney that is on: there they meet equals, and lose nobody.
/// </summary>
static class TourneyPointers
{
    public static bool IsOfUse =>
        (Defeats.Hurt || BarracksPointers.IsTired) && Player.IsFreewarIng && !Player.IsWaitingPVP && Player.HasLearned(LessonOf.Tourneys);

    /// <returns>Whether there was something to point at.</returns>
    public static bool Show()
    {
        if (Gui.FindGUIWindow(HallOfFameWindow.Path) is { IsClosing: false } hall)
            Gui.HighLightControl(hall.GetControl("5800_BTN_FreeWarStart"), GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LW);
        else if (WayOut.LargeWindow != null)
            return false;
        else if (!MapArrows.IsHavingArrowBtns() && MissionOffers.Instance.IsPossibleAttatchSpriteArrow()
            && CSLocalMapViewController.FindBesideCastle(SpriteObjectType.SPOT_HallofFame) is { } place)
            MapArrows.PointDownAt(place);
        return true;
    }
}
