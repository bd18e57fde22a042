using Larkon.Client;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>Whether the player has enough soldiers for battles, and the way to more of them.</summary>
static class BarracksPointers
{
    /// <summary>With fewer soldiers than this, the barracks count as empty.</summary>
    const long Handful = 100;

    /// <summary>The player is only led to the barracks if he can call up at least this many.</summary>
    const long Company = 500;

    static bool AreBarracksEmpty => Player.Amount(ENUMLIST._FIN_PC_TROOPS) < Handful;

    /// <summary>Whether the barracks are empty and soldiers can be called up.</summary>
    public static bool HasNoSoldiers => LessonPointers.IsLed && Player.HasLearned(LessonOf.Barracks)
        && AreBarracksEmpty && Player.PossibleCallUpCount > 0;

    /// <summary>Whether the barracks are empty, even if nothing can be done about it. The player isn't led into battles then.</summary>
    public static bool IsTired => Player.Level >= BarracksRules.FirstLevel && AreBarracksEmpty;

    /// <summary>Whether there are soldiers and orders for a battle of the campaign.</summary>
    public static bool MayMarch => !IsTired && !SpentOrders.AreSpent;

    /// <summary>Whether a mission asks for soldiers, and enough of them can be called up.</summary>
    static bool IsAskedForSoldiers => LessonPointers.IsLed && Player.CurBGMapState == BGMapState.BGMapS_MYCity
        && MissionTexts.IsAskedFor(Deed.CallUpSoldiers) && Player.PossibleCallUpCount >= Company;

    /// <summary>
    /// Whether the player should hold a muster, which is free. In the castle, he should if there is room for all who come. Elsewhere, only if he has neither
    /// soldiers nor food.
    /// </summary>
    static bool ShallMuster => LessonPointers.IsLed && Player.HasLearned(LessonOf.Barracks)
        && Player.Amount(ENUMLIST._FIN_PC_SELF_CALL_UP_LEFT) > 0
        && !BarracksWindow.IsResting
        && (AreBarracksEmpty && Player.PossibleCallUpCount <= 0
            ? CanHoldMuster || BuildingUpgrades.MayRise(GlobalVar.CallUPBuildingID)
            : CanHoldMuster && Player.CurBGMapState == BGMapState.BGMapS_MYCity
                && BarracksRules.Missing(Data.Tables, Player) >= Player.MaxSelfCallUpCount);

    static bool CanHoldMuster =>
        Player.GetBuildingLV(GlobalVar.CallUPBuildingID) >= Data.GetCSVIntData("BldBase", "BLD_MENU_REQ_2", GlobalVar.CallUPBuildingID);

    /// <returns>Whether something is highlighted.</returns>
    public static bool Show()
    {
        if (!ShallMuster && !HasNoSoldiers && !IsAskedForSoldiers)
            return false;
        if (!ShallMuster)
            PointThere();
        else if (Gui.FindGUIWindow(BarracksWindow.MusterPath) is { IsClosing: false } muster)
            PointAt(muster.GetControl("5391_BTN_Confirm"));
        else
            ArmyPointers.PointInto(GlobalVar.CallUPBuildingID, CanHoldMuster ? "5129_BTN_Unsettled2" : BuildingGoals.PromotionButton);
        return true;
    }

    /// <summary>Leads to the button for calling up soldiers. In dungeons there is one, too.</summary>
    public static void PointThere()
    {
        if (Gui.FindGUIWindow(BarracksWindow.BarracksPath) is { IsClosing: false } barracks)
        {
            var next = barracks.GetControl("5390_BTN_Confirm") is { Enabled: true } confirm ? confirm : barracks.GetControl("5390_BTN_Max");
            PointAt(next);
        }
        else if (Gui.FindControl<PnxButton>(DungeonWindows.HudPath("5533_WIN_Reservist"), "5533_BTN_Reservist") is { } call)
            Gui.HighLightControl(call, GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LW);
        else
            ArmyPointers.PointInto(GlobalVar.CallUPBuildingID, "5129_BTN_Unsettled1");
    }

    /// <summary>Highlights a button. If a large window covers it, the player is shown after some time how to close that.</summary>
    static void PointAt(PnxControl? next)
    {
        if (!LessonPointers.Frame(next, GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LW))
            WayOut.ComesFirst();
    }
}
