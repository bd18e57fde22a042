using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GameConstants;
using static ZPGUIManager.BuffIcons;
using static ZPGUIManager.CoolTimes;
using static ZPGUIManager.GUIManager;
using static ZPGUIManager.HudButtons;
using static ZPGUIManager.WindowPaths;

namespace ZPGUIManager;

/// <summary>What takes its time, at the right of the map: a bar for the taxes, and one for the commanders in training.</summary>
public sealed partial class GUIManager
{
    /// <summary>Runs every second, and at once when the server changes a time.</summary>
    [ServesPlayer(PlayerCall.UpdateAllTimeLine)]
    [OnVarChanged(_FIN_COMMAND_LEFT_TIME)]
    [OnVarChanged(_FIN_PC_COLLECT_TAX)]
    public void UpdateAllTimeLine()
    {
        foreach (var (id, work) in Player.MyNation?.UserCommands ?? [])
            UpdateTimeLine(id, work);
        UpdateCoolTraining();
        UpdateTrainingTimes();
        UpdatePubCoolTime();
        UpdateBuffTimes();
    }

    void UpdateTimeLine(long id, UserCommand work)
    {
        if (work.IsLeftTime)
        {
            work.Update(_PRO_FIN_USERCOMMAND_STATE, 1);
        }
        else if (work.GetVarValue(_PRO_FIN_USERCOMMAND_STATE) == 1)
        {
            work.Update(_PRO_FIN_USERCOMMAND_STATE, 0);
            KXTimer.ReserveFunctions(2, "OnFinishedCoolTime", ("FIN_COMMAND_ID", id));
        }
        if (id == COMMAND_ID_LEVY)
            UpdateLevy(work);
    }

    /// <summary>How many commanders are in training.</summary>
    public static long GetCurTrainingCount() => Trainings().Count();

    static string Onxxx_5123_LBL_COUNT() => $"({GetCurTrainingCount()}/{Player.GetPlayerData(0, _FIN_PC_TRAING_SLOT_COUNT)})";

    void ButtonClicked_5120_BTN_CoolLevy()
    {
        Open_5561_WIN_Collect();
        CloseSubMenus();
    }
}

file static class CoolTimes
{
    const string CoolTimeLabel = "LBL_CoolTime";
    const string CoolTimeGauge = "GAU_CoolTime";

    static string CoolLevyPath => Convert(HudFolder + "5120_WIN_CoolLevy");

    static string CoolTrainingPath => Convert(HudFolder + "5123_WIN_CoolTraining");

    /// <summary>A time that must run out has done so, unless the work has begun anew meanwhile.</summary>
    [DelayedCall("OnFinishedCoolTime")]
    static void OnFinishedCoolTime(long finCommandId)
    {
        if (Player.MyNation?.UserCommands[finCommandId] is { IsLeftTime: false } work)
            work.Update(_FIN_COMMAND_PAR1, 0);
    }

    public static void UpdateLevy(UserCommand work)
    {
        var colour = work.IsLeftTime && work.GetVarValue(_FIN_COMMAND_PAR1) == 1 ? CSColors.PinkColor : CSColors.BrightBrownColor;
        Gui.Update_5561_LBL_LevyTimeCoolTime(work.LeftTimeStr, colour);
        if (Gui.FindGUIWindow(CoolLevyPath) is not { } window)
            return;
        ShowTime(window, work, $"({Math.Max(0, Player.GetPlayerData(0, _FIN_PC_COLLECT_TAX))}) {work.LeftTimeStr}".TrimEnd());
        window.GetControlByType<PnxLabel>(CoolTimeLabel)!.Style.Normal.TextColor = colour;
        window.SetVisibleControl<PnxButton>("5120_BTN_INIT_CoolTime", work.IsLeftTime);
    }

    /// <summary>Of several trainings the one that ends first is shown.</summary>
    public static void UpdateCoolTraining()
    {
        if (Gui.FindGUIWindow(CoolTrainingPath) is not { } window)
            return;
        Gui.UpdateContentsControl(window.GetControl("5123_LBL_COUNT")!, 0, 0);
        var next = Trainings().MinBy(training => training.LeftTimeSec);
        window.SetVisibleControl<PnxLabel>(CoolTimeLabel, next != null);
        window.SetVisibleControl<PnxGauge>(CoolTimeGauge, next != null);
        if (next != null)
            ShowTime(window, next, next.LeftTimeStr);
    }

    static void ShowTime(PnxWindow window, UserCommand work, string text)
    {
        window.GetControlByType<PnxLabel>(CoolTimeLabel)!.Text = text;
        var gauge = window.GetControlByType<PnxGauge>(CoolTimeGauge)!;
        gauge.Max_Value = Data.GetCSVIntData("TimeLine", "TIME_SECONDS", work.GetVarValue(_FIN_COMMAND_ID));
        gauge.CurrentValue = gauge.Max_Value - (float)work.LeftTimeSec;
    }

    public static IEnumerable<UserCommand> Trainings() => Player.MyNation?.Trainings ?? [];
}
