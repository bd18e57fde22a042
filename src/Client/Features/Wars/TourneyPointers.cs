using Larkon.Client;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>Guides new players who have lost a battle or all their soldiers to an open tourney, where the opponents are their equals.</summary>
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
