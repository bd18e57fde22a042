/*
 * Shows advice after a defeat and offers buttons that lead to places where the army can be
 * improved. The delayed call AddAdviceUI opens the window and reserves DeleteAdviceUI, which
 * closes it or, while the pointer is over it, reserves itself again. What the window says and
 * which buttons it shows both depend on ArmyPointers and the player's progress. Each button
 * deletes this window before it opens the next one.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The leader's advice after a defeat, with ways to where the army can become stronger. It opens and closes by itself.</summary>
sealed class AdviceWindow : WindowCode<AdviceWindow>
{
    /// <summary>
    /// Both limits are compared with &gt;, so the tavern needs level 10 and the smith needs a store
    /// building of level 9.
    /// </summary>
    const long LevelForTavern = 9, LevelForSmith = 8;

    const double SecondsShown = 9;

    static string Path => GUIPath("GUI/CompulsoryGUI/PVPUI/5326_WIN_Advice");

    /// <summary>Whether the advice is to change the formation.</summary>
    static bool IsAboutFormation => ArmyPointers.IsBadlyPlaced || ArmyPointers.Relief != null;

    static void Open_5326_WIN_Advice()
    {
        if (FindGUIWindow(Path) != null || AddGUIObject(Path) is not { } window)
            return;
        // Just one of the two buttons is shown. A formation problem hides the way to the pub even
        // at a high level, because new commanders don't cure a bad placement.
        var isGrown = Player.Level > LevelForTavern && !IsAboutFormation;
        window.SetHidableControl<PnxButton>("5326_BTN_MoveCmd", isGrown);
        window.SetHidableControl<PnxButton>("5326_BTN_MoveSkill", !isGrown);
        var hasMarket = HudLevels.IsUnlocked("5137_WIN_Store");
        window.SetHidableControl<PnxGroup>("5326_GRP_Market", hasMarket);
        window.SetHidableControl<PnxGroup>("5326_GRP_Strengthen", Player.GetBuildingLV(GlobalVar.StoreBuildingID) > LevelForSmith);
        WindowLook.FitFoot(window, hasMarket ? "5326_GRP_Strengthen" : "5326_GRP_Market");
    }

    /// <summary>
    /// The first matching case wins. The pattern with two names doesn't match null, so the text
    /// about a swap needs a relief, and bad placement outranks it.
    /// </summary>
    static string? Onxxx_5326_LBL_Desc() => !ArmyPointers.IsBadlyPlaced && ArmyPointers.Relief is var (candidate, current)
        ? StringManager.Instance.MakeStringWithStrParam(Text(ArmyPointers.ShallGrowFirst(candidate) ? 5326954 : 5326950), [NameOf(candidate), NameOf(current)])
        : Text(ArmyPointers.IsBadlyPlaced ? 5326953
            : BarracksPointers.IsTired ? 5326952
            : ArmyPointers.WaitForCastle ? 5326951
            : Player.Amount(_FIN_PC_OPTION_ENTRUST) > 0 ? 3900662
            : 3900661);

    static void ButtonClicked_5326_BTN_MoveCmd()
    {
        DeleteGUIObject(Path);
        PubWindow.Instance.Open5555_WIN_Pub(PubWindow.GuestTab);
    }

    static void ButtonClicked_5326_BTN_MoveSkill()
    {
        DeleteGUIObject(Path);
        TroopsWindow.Add_5554_WIN_Troops(IsAboutFormation ? TroopsWindow.DispositionTab : TroopsWindow.GeneralTab);
    }

    static void ButtonClicked_5326_BTN_MoveStore()
    {
        DeleteGUIObject(Path);
        StoreWindow.OpenMarketToBuy();
    }

    static void ButtonClicked_5326_BTN_MoveStrengthen()
    {
        DeleteGUIObject(Path);
        StrengthenGearWindow.Add_5366_WIN_StrengthenGear();
    }

    static string NameOf(Commander commander) => Data.GetKoreanName("Commander2", "CMD_STRING", commander.OriginCMDID) ?? "";

    /// <summary>Closes the window when the player looks at his commanders, because it would cover their gear.</summary>
    public static void MakeWay() => DeleteGUIObject(Path);

    [DelayedCall("AddAdviceUI")]
    static void AddAdvice()
    {
        if (Player.IsSpecialState || TroopsWindow.IsOpen_5554_WIN_Troops())
            return;
        Open_5326_WIN_Advice();
        KXTimer.ReserveFunctions(SecondsShown, "DeleteAdviceUI");
    }

    /// <summary>Closes the window after its time, but not while the pointer is over it.</summary>
    [DelayedCall("DeleteAdviceUI")]
    static void DeleteAdvice()
    {
        // If the window is already gone, the comparison with true fails and the other branch runs,
        // so the timer ends instead of renewing itself.
        if (FindGUIWindow(Path)?.Rect.Contains(Game.Current.Input.Pointer) == true)
            KXTimer.ReserveFunctions(SecondsShown, "DeleteAdviceUI");
        else
            DeleteGUIObject(Path);
    }
}
