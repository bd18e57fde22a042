/*
 * Runs two windows: one where soldiers are called up for food or refilled for gold, and one for
 * the free muster. The number in the draft field drives the first window: Minus, Plus and Max only
 * rewrite its text, and the change handler derives the labels, the state of the confirming button
 * and the highlights from it. Confirming sends that number. A refill goes through a question
 * first, and a muster is checked against the rules before it is requested.
 */
using System.Globalization;
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GameConstants;

namespace ZPGUIManager;

/// <summary>The barracks. Soldiers are called up for food, or all at once for gold. Ten times a day, a muster brings some for free.</summary>
sealed class BarracksWindow : WindowCode<BarracksWindow>
{
    const string DraftField = "5390_TXF_DraftPersonnelNumber";
    const long DraftStep = 200;
    const long BarracksAreFull = 3942019;

    public static string BarracksPath => GUIPath("GUI/BarracksUI/5390_WIN_Barracks");

    public static string MusterPath => GUIPath("GUI/BarracksUI/5391_WIN_RaiseArmy");

    /// <summary>Whether the last muster was too short ago for another one.</summary>
    public static bool IsResting => TimeLines.IsCoolTimeLeft(SELFCALLUP_TimeLine_UNIQUEID + 1);

    [OnBuildingMenu("CALL_UP")]
    public static void Open_5390_WIN_Barracks() => ToggleGUIObject(BarracksPath);

    [OnBuildingMenu("SELF_CALLUP")]
    public static void Add_5391_WIN_RaiseArmy() => AddGUIObject(MusterPath);

    static long Missing => BarracksRules.Missing(Data.Tables, Player);

    /// <summary>
    /// The price depends on the player's gold as well as on the missing soldiers, so it is worked
    /// out anew at each reading.
    /// </summary>
    static long GoldForRefill => BarracksRules.GoldForRefill(Missing, Player.MyMoney);

    /// <summary>Asks whether to fill the barracks for gold. Attacks by other players can raise the price while the question is open.</summary>
    public static void OfferRefill()
    {
        // Without gold he gets a message; with gold but full barracks, nothing happens.
        if (Player.MyMoney < 1)
            MsgSystem.OnMsg("NSYS_NOMONEY_GOLD");
        else if (Missing > 0)
            MsgSystem.Ask("NSYS_REFILL_TROOPS", [], () => GoldForRefill, GoldForRefill, GoldForRefill * BarracksRules.SoldiersPerGold);
    }

    static void ButtonClicked_5133_BTN_History()
    {
        HudMenu.CloseSubMenus();
        Open_5390_WIN_Barracks();
    }

    static long Drafted(PnxControl control) => control.ParentWindow?.GetNumber(DraftField) ?? 0;

    static void Changed_5390_TXF_DraftPersonnelNumber(PnxTextField field)
    {
        var (soldiers, most) = (Drafted(field), Player.PossibleCallUpCount);
        if (field.ParentWindow is not { } window)
            return;
        window.GetControl("5390_LBL_ReserveforcesNumber")?.Text = $"{CSUtils.GetString_Currency(soldiers)}/{CSUtils.GetString_Currency(most)}";
        window.GetControl("5390_LBL_FoodConsumptionNumber")?.Text =
            $"{CSUtils.GetString_Currency(Player.GetFoodOfTroops(soldiers))}/{CSUtils.GetString_Currency(Player.Amount(_FIN_PC_FOOD))}";
        window.SetEnableControl<PnxButton>("5390_BTN_Confirm", soldiers > 0);
        // The highlight follows the player: at 300 of 500 soldiers it is on the Max button, and at
        // 500 of 500 on Confirm.
        var (done, next) = soldiers == most ? ("5390_BTN_Max", "5390_BTN_Confirm") : ("5390_BTN_Confirm", "5390_BTN_Max");
        Gui.StepOffHighLightWindowInBtn(window, done, LessonOf.Barracks);
        Gui.OnHighLightWindowInBtn(window, next, LessonOf.Barracks);
    }

    /// <summary>Sets the highest number that the player can type. Food, soldiers and their limit can change while the window is open.</summary>
    static void Onxxx_5390_WIN_Barracks(PnxWindow window)
    {
        if (window.GetControlByType<PnxTextField>(DraftField) is not { } field)
            return;
        field.MaxValue = (int)Player.PossibleCallUpCount;
        // A number already in the field is lowered here: with 500 typed and a new limit of 300,
        // the text becomes 300.
        if (Drafted(field) > field.MaxValue)
            field.Text = field.MaxValue.ToString(CultureInfo.InvariantCulture);
        // Called even if the number stays the same, because the limit and the food on the labels
        // may have changed.
        Changed_5390_TXF_DraftPersonnelNumber(field);
    }

    /// <summary>
    /// Keeps the number between 0 and the current limit: Minus at 150 gives 0, and Plus at 400 with
    /// a limit of 500 gives 500.
    /// </summary>
    static void Draft(PnxButton button, long soldiers)
    {
        if (button.ParentWindow?.GetControlByType<PnxTextField>(DraftField) is { } field)
            field.Text = Math.Clamp(soldiers, 0, Player.PossibleCallUpCount).ToString(CultureInfo.InvariantCulture);
    }

    static void ButtonClicked_5390_BTN_Minus(PnxButton button) => Draft(button, Drafted(button) - DraftStep);

    static void ButtonClicked_5390_BTN_Plus(PnxButton button) => Draft(button, Drafted(button) + DraftStep);

    static void ButtonClicked_5390_BTN_Max(PnxButton button) => Draft(button, Player.PossibleCallUpCount);

    static void ButtonClicked_5390_BTN_Confirm(PnxButton button)
    {
        // Read before the window is deleted, since the number lives in its field.
        var soldiers = Drafted(button);
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQUEST_CALLUP_PAR1, soldiers);
        DeleteGUIObject(BarracksPath);
        Player.CheckSpecialQuestComplete(Deed.CallUpSoldiers);
    }

    static bool CanClick_5390_BTN_Draft() => Missing > 0;

    /// <summary>
    /// The price is worked out with long.MaxValue in place of the player's gold, so it doesn't
    /// depend on what he owns.
    /// </summary>
    static string? Tip_5390_BTN_Draft(PnxButton button) => CanClick_5390_BTN_Draft()
        ? DescriptionFromTable(button, Goods.Gold(BarracksRules.GoldForRefill(Missing, long.MaxValue)))
        : Text(BarracksAreFull);

    static void ButtonClicked_5390_BTN_Draft() => OfferRefill();

    [DialogAnswer("NSYS_REFILL_TROOPS")]
    static void RefillTroops()
    {
        // Carries no number or price, unlike the request for a call-up.
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQUSET_REFILL_SOLDIER);
        Player.CheckSpecialQuestComplete(Deed.RefillBarracks);
    }

    static string Onxxx_5391_LBL_RaiseArmyRemainNumber() =>
        $"{Player.Amount(_FIN_PC_SELF_CALL_UP_LEFT)}/{BarracksRules.MustersPerDay}";

    /// <summary>
    /// The smaller of a muster's size and the free room: if 500 could come and 300 are missing, it
    /// shows 300.
    /// </summary>
    static string Onxxx_5391_LBL_RecruitmentPossibilityNumber() =>
        CSUtils.GetString_Currency(Math.Min(Player.MaxSelfCallUpCount, Missing));

    static void ButtonClicked_5391_BTN_Confirm()
    {
        // The window closes even if the muster is then refused.
        DeleteGUIObject(MusterPath);
        if (BarracksRules.WhyNoMuster(Data.Tables, Player, IsResting) is { } refusal)
            MsgSystem.OnMsg(refusal);
        else
            CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQUEST_SELF_CALLUP);
    }
}
