using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GameConstants;
using static ZPGUIManager.WindowPaths;

namespace ZPGUIManager;

/// <summary>Tags below the upper bar, with the times for taxes, orders and training.</summary>
sealed class CoolTimes : WindowCode<CoolTimes>
{
    const string CoolTimeLabel = "LBL_CoolTime";

    public static string CoolLevyPath => GUIPath(HudFolder + "5120_WIN_CoolLevy");

    /// <summary>The path of the window in which phones show the time for taxes while the tag is folded away.</summary>
    static string CoolInfoPath => GUIPath(HudFolder + "5127_WIN_CoolInfo");

    public static string OrdersPath => GUIPath(HudFolder + "5122_WIN_CoolGoToWar");

    static string CoolTrainingPath => GUIPath(HudFolder + "5123_WIN_CoolTraining");

    /// <summary>Updates the times where they are visible: on normal maps, in guild houses, in the guild war, and during automatic battles.</summary>
    [On<SecondPassed>]
    static void CountSeconds()
    {
        if (Player.IsAutoBattling || Player.PlayerSpecialState is SPECIALSTATE.None or SPECIALSTATE.GuildAgit
            || DungeonManager.Instance.GetDefaultDungeonType() == DUNGEON_TYPE.DUNGEON_TYPE_GWAR)
            UpdateAllTimeLine();
    }

    /// <summary>Updates all times. Also called when the server changes one.</summary>
    [OnVarChanged(_FIN_COMMAND_LEFT_TIME)]
    [OnVarChanged(_FIN_PC_COLLECT_TAX)]
    [OnVarChanged(_FIN_PC_ORDER)]
    public static void UpdateAllTimeLine()
    {
        foreach (var (id, work) in Player.MyNation?.UserCommands.AsEnumerable() ?? [])
            UpdateTimeLine(id, work);
        UpdateCoolTraining();
        Training.UpdateTrainingTimes();
        PubWindow.Instance.UpdatePubCoolTime();
        CompeteWindow.Instance.UpdateCompeteTimeLine();
        BuffIcons.Instance.UpdateBuffTimes();
    }

    static void UpdateTimeLine(long id, UserCommand work)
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
        else if (id == COMMAND_ID_GOTOWAR)
            UpdateOrders(work);
        else if (id is COMMAND_ID_SELFCALLUP or COMMAND_ID_SUMMONSUPPLYNPC)
            GuildWarHud.UpdateCallsForHelp(id, work);
    }

    public static long GetCurTrainingCount() => Trainings().Count();

    static string Onxxx_5123_LBL_COUNT() => $"({GetCurTrainingCount()}/{Player.Amount(_FIN_PC_TRAING_SLOT_COUNT)})";

    static string Tip_5120_BTN_CoolLevy(PnxButton tag) =>
        $"{DescriptionFromTable(tag)}{{N}}{Text(5133954)}{Player.Amount(_FIN_PC_COLLECT_TAX)}";

    static string? Tip_5123_BTN_CoolTraining(PnxButton tag) => Trainings().MinBy(training => training.LeftTimeSec) is { } next
        ? $"{DescriptionFromTable(tag)}{{N}}{Text(5133955)}{next.LeftTimeStr}"
        : DescriptionFromTable(tag);

    /// <summary>Opens the window for taxes. Phones have a second button for it, which is shown while the first one is folded away.</summary>
    [Serves("5127_BTN_Levy")]
    static void ButtonClicked_5120_BTN_CoolLevy()
    {
        CollectWindow.Open_5561_WIN_Collect();
        HudMenu.CloseSubMenus();
    }

    /// <summary>Removes the mark for a time that must run out, unless the action has begun again meanwhile.</summary>
    [DelayedCall("OnFinishedCoolTime")]
    static void OnFinishedCoolTime(long finCommandId)
    {
        if (Player.MyNation?.UserCommands[finCommandId] is { IsLeftTime: false } work)
            work.Update(_FIN_COMMAND_PAR1, 0);
    }

    static void UpdateLevy(UserCommand work)
    {
        CollectWindow.Update_5561_LBL_LevyTimeCoolTime(work.LeftTimeStr, ColourOf(work));
        var rounds = $"({Player.Amount(_FIN_PC_COLLECT_TAX)})";
        var window = FindGUIWindow(CoolLevyPath);
        if (FindControl<PnxLabel>(CoolInfoPath, CoolTimeLabel) is { } onPhones)
        {
            WriteTime(onPhones, work);
            if (!work.IsLeftTime)
                (onPhones.Text, onPhones.Style.Normal.TextColor) = (rounds, CSColors.GoldColor);
            if (window != null)
                onPhones.Text = "";
        }
        if (window is null)
            return;
        window.GetControlByType<PnxLabel>("5120_LBL_Count")!.Text = rounds;
        // On phones this tag covers the one that is shown while it is folded away, so it must have the full length.
        ShowTime(window, work, isAlwaysLong: Gui.IsOpened(CoolInfoPath));
    }

    /// <summary>Shows the time that an action still takes. If it must run out first, it is highlighted.</summary>
    public static void WriteTime(PnxLabel label, UserCommand? work)
    {
        label.Text = work?.LeftTimeStr ?? "";
        label.Style.Normal.TextColor = ColourOf(work);
    }

    static Color ColourOf(UserCommand? work) =>
        work is { IsLeftTime: true } && work.GetVarValue(_FIN_COMMAND_PAR1) == 1 ? CSColors.PinkColor : CSColors.BrightBrownColor;

    /// <summary>Shows how many orders are left, and when the next one comes.</summary>
    static void UpdateOrders(UserCommand rest)
    {
        if (FindGUIWindow(OrdersPath) is not { } window)
            return;
        UpdateControlSpecial(OrdersPath, "5122_LBL_MilitaryOrderNumber");
        ShowTime(window, rest);
    }

    static void UpdateCoolTraining()
    {
        UpdateControlSpecial(CoolTrainingPath, "5123_LBL_COUNT");
        CloseRanks();
    }

    /// <summary>Moves the tags together, because their lengths change.</summary>
    static void CloseRanks()
    {
        var saved = 0f;
        foreach (var path in new[] { CoolLevyPath, OrdersPath, CoolTrainingPath })
        {
            if (FindGUIWindow(path) is not { } tag)
                continue;
            tag.ForceSetPosition(tag.InitRect.X - saved, tag.Rect.Y);
            saved += tag.InitRect.Width - tag.Rect.Width;
        }
    }

    /// <summary>Shows the time that an action still takes. A tag without a time is shorter.</summary>
    static void ShowTime(PnxWindow tag, UserCommand work, bool isAlwaysLong = false)
    {
        const float TimeWidth = 60;
        WriteTime(tag.GetControlByType<PnxLabel>(CoolTimeLabel)!, work);
        var width = tag.InitRect.Width - (work.IsLeftTime || isAlwaysLong ? 0 : MainScreenController.Instance.GetXLength(TimeWidth));
        tag.ForceSetSize(width, tag.Rect.Height);
        foreach (var ground in tag.GetControlByTypes<PnxButton>())
            ground.ForceSetSize(width, ground.Rect.Height);
    }

    static IEnumerable<UserCommand> Trainings() => Player.MyNation?.Trainings ?? [];
}
