using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The leader's advice after a defeat, with ways to where the army can become stronger. It opens and closes by itself.</summary>
sealed class AdviceWindow : WindowCode<AdviceWindow>
{
    const long LevelForTavern = 9, LevelForSmith = 8;

    const double SecondsShown = 9;

    static string Path => GUIPath("GUI/CompulsoryGUI/PVPUI/5326_WIN_Advice");

    static void Open_5326_WIN_Advice()
    {
        if (FindGUIWindow(Path) != null || AddGUIObject(Path) is not { } window)
            return;
        var isGrown = Player.Level > LevelForTavern && ArmyPointers.Relief is null;
        window.SetHidableControl<PnxButton>("5326_BTN_MoveCmd", isGrown);
        window.SetHidableControl<PnxButton>("5326_BTN_MoveSkill", !isGrown);
        var hasMarket = HudLevels.IsUnlocked("5137_WIN_Store");
        window.SetHidableControl<PnxGroup>("5326_GRP_Market", hasMarket);
        window.SetHidableControl<PnxGroup>("5326_GRP_Strengthen", Player.GetBuildingLV(GlobalVar.StoreBuildingID) > LevelForSmith);
        WindowLook.FitFoot(window, hasMarket ? "5326_GRP_Strengthen" : "5326_GRP_Market");
    }

    static string? Onxxx_5326_LBL_Desc() => ArmyPointers.Relief is var (candidate, current)
        ? StringManager.Instance.MakeStringWithStrParam(Text(5326950), [NameOf(candidate), NameOf(current)])
        : Text(BarracksPointers.IsTired ? 5326952
            : ArmyPointers.WaitForCastle ? 5326951
            : Player.GetPlayerData(0, _FIN_PC_OPTION_ENTRUST) > 0 ? 3900662
            : 3900661);

    static void ButtonClicked_5326_BTN_MoveCmd()
    {
        DeleteGUIObject(Path);
        PubWindow.Instance.Open5555_WIN_Pub(PubWindow.GuestTab);
    }

    static void ButtonClicked_5326_BTN_MoveSkill()
    {
        DeleteGUIObject(Path);
        TroopsWindow.Add_5554_WIN_Troops(ArmyPointers.Relief is null ? TroopsWindow.GeneralTab : TroopsWindow.DispositionTab);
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

    [DelayedCall("AddAdviceUI")]
    static void AddAdvice()
    {
        if (Player.IsSpecialState)
            return;
        Open_5326_WIN_Advice();
        KXTimer.ReserveFunctions(SecondsShown, "DeleteAdviceUI");
    }

    [DelayedCall("DeleteAdviceUI")]
    static void DeleteAdvice() => DeleteGUIObject(Path);
}
