using Larkon.Client;
using static Larkon.Client.GlobalVar;

namespace ZPGUIManager;

/// <summary>Attacks a position of the campaign after possible warnings, and repeats a battle if the player wants it.</summary>
sealed class GoingToWar : WindowCode<GoingToWar>
{
    /// <summary>The front and position of the repeated battle; 0 for none.</summary>
    (long Front, long Position) series;

    /// <summary>Attacks, or shows a warning first.</summary>
    public static void ReqeustGoToWarOnScenario(long nationID, long troopsPosID)
    {
        DeleteQuestDialogPvpUI();
        var places = Data.GetCSVIntData("TroopsPosition", "TPOS_VALIDPOSITON", troopsPosID);
        if (places > 0 && !Player.GetPlayerInfo(0).IsValidPositionOfScenario(places))
            MsgSystem.OnMsg("NSYS_WARNING_NOCMD");
        else if (Player.Amount(ENUMLIST._FIN_PC_ORDER) < Data.GetCSVIntData("TroopsPosition", "TPOS_NEED_ORDER", troopsPosID))
            OrdersTag.OfferOrders();
        else if (places > 0 || Player.IsAttackState(CONST_LACKTROOPS_SCENARIO, nationID, troopsPosID))
            CSBattleObjectMgr.GoToWarOnScenario(nationID, troopsPosID);
    }

    /// <summary>Closes the result of the previous battle before the next one. A series of battles continues.</summary>
    public static void DeleteQuestDialogPvpUI()
    {
        DeleteGUIObject(ResultWindow.Path);
        DeleteGUIObject(PlayerResultWindow.Path);
    }

    /// <summary>Repeats a battle until none is left or the player stops.</summary>
    public void BeginSeries(long front, long position)
    {
        series = (front, position);
        RequestGoToWarScenarioBoss();
    }

    public bool IsSetScenarioBoss() => series.Position > 0;

    public void RequestGoToWarScenarioBoss() => ReqeustGoToWarOnScenario(series.Front, series.Position);

    [OnRaised("NSYS_NOBODY_FIGHTS")]
    public void ResetScenarioBoss() => series = default;

    // The answers to a warning: the player attacks anyway, or corrects what is missing.

    [DialogAnswer("NSYS_WARNING_LACKTROOPS")]
    static void OnLackOfTroops(DialogAnswer answer) => Attack(answer);

    [DialogAnswer("NSYS_WARNING_NOCMDSTATE")]
    static void OnFreePlaces(DialogAnswer answer)
    {
        if (!Attack(answer) && answer.IsNo)
            TroopsWindow.Add_5554_WIN_Troops("5554_TAB_Disposition");
    }

    [DialogAnswer("NSYS_WARNING_NOCMDSTATE_LOWLEVEL")]
    static void OnSmallDrillYard(DialogAnswer answer)
    {
        if (Attack(answer) || !answer.IsNo || CSUtils.Instance.IsHUDMainBtnState)
            return;
        if (Player.CurBGMapState == BGMapState.BGMapS_MYCity || CSBackGroundViewController.Instance.ChangeState(BGMapState.BGMapS_MYCity))
            BuildingWindow.Open_5129_WIN_Building(GlobalVar.TrainingBuildingID);
    }

    /// <summary>Sends the order that was delayed by the warning, if the answer is yes.</summary>
    /// <returns>Whether it was.</returns>
    static bool Attack(DialogAnswer answer)
    {
        if (answer.IsYes)
            AttackOrders.RequestAttackOrder(answer.About);
        return answer.IsYes;
    }
}
