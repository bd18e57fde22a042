using Larkon.Client;
using static Larkon.Client.CSLocalMapViewController;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GameConstants;

namespace ZPGUIManager;

/// <summary>The sign above a front of the campaign: its name, and the ways to the fronts around it.</summary>
sealed class FrontSign : WindowCode<FrontSign>
{
    const long OwnGatePosition = 1;

    /// <summary>The places and missions that lead the player along the road.</summary>
    const long RopewalkProvince = 2;

    const long FrontOfTheSmith = 140;
    const long WayBackMission = 10601;
    const long LastBeforeWayBack = 10219;

    public static string Path => GUIPath("GUI/CompulsoryGUI/MovementUI/5293_WIN_GoToWarScenario");

    /// <summary>The way to the previous front if the player is too weak for this one, but can win a battle there or further back; otherwise null.</summary>
    public static PnxButton? WayBack =>
        Defeats.Hurt && !EasierOn(PlayedFront).Any() && WayTo("Left") is { } back && IsAnybodyLeft(back.VarKeyValue) ? back : null;

    /// <summary>Whether the castle has left the province where all players begin.</summary>
    public static bool HasMoved => Player.Amount(_FIN_PC_PROVINCEID) >= RopewalkProvince;

    /// <summary>Whether the castle has moved to Ropewalk, but no battle has been won there.</summary>
    static bool HasJustMovedToRopewalk => HasMoved
        && Player.GetPlayerInfo(0).GetNation(FrontRules.Ropewalk)?.TroopsPositions.Any(one => one.Value.GetVarValue(_FIN_TROOPS_POS_WIN) > 0) != true;

    /// <summary>Shows the sign. New players see it when they have won the first position.</summary>
    public static void Open_5293_WIN_GoToWarScenario()
    {
        if (PlayedFront == FrontRules.Ternholm && !Player.GetPlayerInfo(0).IsClearTroopsPos(FrontRules.Ternholm, OwnGatePosition))
            return;
        if (!IsOpened(Path))
            AddGUIObject(Path);
        Update5293_WIN_GoToWarScenario();
    }

    [OnCommand(PacketCommandID.PCCOMMAND_GC_NEWNATION_ADDEDED_PAR1)]
    [OnVarChanged(_FIN_NAT_CLEAR)]
    [OnVarChanged(_FIN_PC_BLD_LV)]
    [OnVarChanged(_FIN_TROOPS_POS_WIN)]
    public static void Update5293_WIN_GoToWarScenario()
    {
        if (FindGUIWindow(Path) is not { } window)
            return;
        var front = PlayedFront;
        window.GetControl("5293_LBL_Main")?.Text = NameOfFront(front);
        window.SetHidableControl<PnxButton>("5293_BTN_AllBG", front != FrontRules.Ternholm);
        var neighbour = Data.GetCSVIntData("Nation", "NAT_NEIGHBOR", front) is > 0 and var side && Player.GetPlayerInfo(0).GetNation(side) != null
            ? side
            : 0;
        var isMain = Data.GetCSVIntData("Nation", "NAT_IS_MAIN", front) == 1;
        ShowWay(window, "Up", isMain ? neighbour : 0, IsEnterableNation(neighbour));
        ShowLeftScenarioNation(window, isMain ? GetPreNationIDOnScenario(front) : neighbour);
        ShowRightScenarioNation(window, GetPostNationIDOnScenario(front));
    }

    static void ButtonClicked_5293_BTN_Left(PnxButton button) => Go(button, isLeft: true);

    static void ButtonClicked_5293_BTN_Right(PnxButton button) => Go(button, isLeft: false);

    static void ButtonClicked_5293_BTN_Up(PnxButton button)
    {
        Gui.DeHighLightControl(button);
        CSGameConnector.Instance.RequestChangePlayScenario(button.VarKeyValue);
    }

    static void Go(PnxButton button, bool isLeft)
    {
        Gui.DeHighLightControl(button);
        ScenarioChangeBtnClicked(isLeft);
    }

    static string NameOfFront(long front) => Data.GetKoreanName("Nation", "NAT_NAME", front) ?? "";

    /// <summary>Shows the way to another front; 0 hides it.</summary>
    static void ShowWay(PnxWindow window, string side, long front, bool isOpen)
    {
        window.SetHidableControl<PnxGroup>($"5293_GRP_Arrow{side}", front > 0);
        if (front < 1 || window.GetControlByType<PnxButton>($"5293_BTN_{side}") is not { } button)
            return;
        (button.Text, button.VarKeyValue) = (NameOfFront(front), front);
        window.SetEnableControl<PnxGroup>($"5293_GRP_Arrow{side}", isOpen);
    }

    static void ShowLeftScenarioNation(PnxWindow window, long front)
    {
        // No way leads back to the first front.
        ShowWay(window, "Left", front > FrontRules.Ternholm ? front : 0, isOpen: true);
        if (IsCalledBackTo(front))
            Gui.HighLightControl(window.GetControl("5293_BTN_Left"), CONST_TUTORIAL_TEMPQUESTID_LS);
    }

    static void ShowRightScenarioNation(PnxWindow window, long front)
    {
        var isShown = front is > 0 and not FrontRules.PetrelStack && (front != FrontRules.Ropewalk || Player.Level >= 2);
        ShowWay(window, "Right", isShown ? front : 0, isShown && IsEnterableNation(front));
    }

    /// <summary>
    /// The way to the front where the player should go next, or null: back to a mission or to easier opponents, or on if nobody is left here.
    /// </summary>
    public static PnxControl? WayOn
    {
        get
        {
            if (WayTo("Left") is { } back && CSQuestUpdate.Instance.HasOfferOn(back.VarKeyValue))
                return back;
            if (WayBack is { } easier)
                return easier;
            if (Defeats.Hurt && WhomToFight(PlayedFront) is not null || WayTo("Right") is not { } on)
                return null;
            return HasMoved && !HasNextPosition || on.VarKeyValue == FrontRules.Ropewalk && HasJustMovedToRopewalk ? on : null;
        }
    }

    static bool IsAnybodyLeft(long front) => front > FrontRules.Ternholm && (EasierOn(front).Any() || IsAnybodyLeft(GetPreNationIDOnScenario(front)));

    static PnxButton? WayTo(string side) =>
        Gui.FindControl<PnxButton>(Path, $"5293_BTN_{side}") is { IsShown: true, Enabled: true } way ? way : null;

    /// <summary>Whether a mission leads the player back to this front. This happens at any level.</summary>
    static bool IsCalledBackTo(long front)
    {
        var own = Player.GetPlayerInfo(0);
        return front == FrontOfTheSmith && own.IsHavingQuestIng(WayBackMission)
            && own.IsClearTroopsPos(Data.GetCSVIntData("TroopsPosition", "TPOS_NAT", LastBeforeWayBack), LastBeforeWayBack);
    }
}
