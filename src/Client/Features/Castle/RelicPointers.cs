using Larkon.Client;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>Guides new players to buy the piece of a relic that is on sale, and to exchange a complete set.</summary>
static class RelicPointers
{
    /// <summary>The player must have food for this many pieces.</summary>
    const long PartOfFood = 5;

    public static bool IsOfUse => Player.HasLearned(LessonOf.Relics) && Player.CurBGMapState == BGMapState.BGMapS_MYCity
        && (HasWhole ? BagPointers.CanHaveRoom : IsOffered);

    static bool IsOffered => WayOut.LargeWindow == null && Player.Amount(ENUMLIST._FIN_PC_DROPED_HALIID) > 0
        && Player.Amount(ENUMLIST._FIN_PC_FOOD) >= PartOfFood * RelicRules.Price;

    static bool HasWhole => Player.MyNation?.IsAllCollectHalidom == true;

    /// <returns>Whether there was something to point at.</returns>
    public static bool Show()
    {
        if (!HasWhole)
            Gui.HighLightControl(PhoneGuidance.FindWayTo(RelicSign.Path, "5112_BTN_HalidomAlarm"), GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LW);
        else if (BagPointers.IsFull)
            return Gui.IsOpened(RelicWindow.Path) ? WayOut.Leave(RelicWindow.Path) : BagPointers.ShowSpare(); // the reward needs room
        else if (Gui.FindGUIWindow(RelicWindow.Path) is { IsClosing: false } relics)
            Gui.HighLightControl(relics.GetControl("5421_BTN_Gain"), GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LW);
        else
        {
            ArmyPointers.PointInto(GameConstants.MainBuildingID, "5129_BTN_Unsettled3");
            return true;
        }
        return Gui.IsHavingMouseLeftUI;
    }
}
