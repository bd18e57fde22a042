/*
 * Lets the player order a series of battles and follows it until it ends. The kind and target
 * chosen in the first window become the two keys of the second, from which its controls work out
 * limits and texts. Confirming only sends a request: the progress window opens when the server's
 * count of remaining battles rises from 0, and closes when it falls back. Stopping or finishing
 * early also goes through a dialog and a request, so the windows follow the count and not the
 * clicks.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>Battles that are repeated without the player. He chooses their kind (5282) and number (5283), and sees how many are left (5284).</summary>
sealed class AutoBattleWindows : WindowCode<AutoBattleWindows>
{
    /// <summary>
    /// Held as long because the kind travels as a window key and a player variable, and because the
    /// switch in GetStrAutoBattleType needs constants of that type.
    /// </summary>
    const long Campaign = (long)SeriesKind.Campaign;
    const long Drill = (long)SeriesKind.Drill;
    public const long OfTrials = (long)SeriesKind.Trial;

    /// <summary>The id of the position or dungeon that is fought for.</summary>
    long m_AutoBattleTargetID;

    static string KindPath => GUIPath("GUI/PVPUI/5282_WIN_AutoBattleScenario");

    static string CountPath => GUIPath("GUI/PVPUI/5283_WIN_AutoBattle");

    static string ProgressPath => GUIPath("GUI/PVPUI/5284_WIN_AutoBattleSimulation");

    public static void Open_5282_WIN_AutoBattleScenario(long troopsID) => ToggleGUIObject(KindPath, _FIN_TROOPS_POS_ID, troopsID);

    void ButtonClicked_5282_BTN_NomarlAuto(long position) => Open_5283_WIN_AutoBattle(Drill, position);

    void ButtonClicked_5282_BTN_SpecialAuto(long position) => Open_5283_WIN_AutoBattle(Campaign, position);

    public void Open_5283_WIN_AutoBattle(long autoType, long keyValue)
    {
        // No window comes back when the toggle has closed it, and then the remembered target must
        // stay as it is.
        if (ToggleGUIObject(CountPath, autoType, keyValue) is not { } window)
            return;
        // Kept for the progress window, which needs the target's name even if the server sends no
        // id when the series starts.
        m_AutoBattleTargetID = keyValue;
        if (window.GetControlByType<PnxTextField>("5283_TXF_AutoBattleCount") is { } field)
        {
            field.MaxValue = (int)MostFights(autoType, keyValue);
            // Starting at 0 leaves the confirm button disabled until a number is chosen.
            field.Text = "0";
        }
        AllowConfirm(window);
    }

    static string? Onxxx_5283_LBL_AutoType(long autoType, long target) => GetStrAutoBattleType(autoType, target);

    static string Onxxx_5283_LBL_CurBattleCount(long autoType, long target) => $"({Text(3900649)}: {FightsPossible(autoType, target)})";

    static string? Onxxx_5283_LBL_Time(long autoType, long target) =>
        StringManager.Instance.MakeString(Text(5283902), [SeriesRules.TimeOf((SeriesKind)autoType).Minutes]);

    static void ButtonClicked_5283_BTN_Minus(PnxControl button) => Count(button.ParentWindow, -1);

    static void ButtonClicked_5283_BTN_Plus(PnxControl button) => Count(button.ParentWindow, 1);

    /// <summary>
    /// The huge step is cut down by the clamp in Count. It is added as a long, so it can't
    /// overflow: 2 + 2147483647 with a limit of 10 gives 10.
    /// </summary>
    static void ButtonClicked_5283_BTN_Max(PnxButton button) => Count(button.ParentWindow, int.MaxValue);

    static void Changed_5283_TXF_AutoBattleCount(PnxTextField field) => AllowConfirm(field.ParentWindow!);

    static void ButtonClicked_5283_BTN_Confirm(PnxButton button, long autoType, long target)
    {
        // The number is capped again at the moment of the click, since the amounts may have
        // changed while the window was open. Trials are capped by another variable than the one
        // that limits the field.
        var count = Math.Min(Number(button.ParentWindow),
            autoType == OfTrials ? Player.Amount(_FIN_PC_PDUN_PLAYLEFTCOUNT) : FightsPossible(autoType, target));
        if (count >= 1)
            CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_AUTOBATTLE_PAR3, autoType, count, target);
    }

    /// <summary>
    /// Only crossing the border between 0 and 1 opens or closes the window: 0 to 5 starts, 5 to 4
    /// just refreshes the label, 1 to 0 ends. The refresh comes last, so that it finds a window
    /// that has just been opened.
    /// </summary>
    [OnVarChanged(_FIN_AUTO_BAT_LEFTTURN)]
    void AutoBattleChanged(long left, long before)
    {
        if (before < 1 && left >= 1)
            StartAutoBattle();
        else if (before >= 1 && left < 1)
            EndAutoBattle();
        UpdateControlSpecial(ProgressPath, "5284_LBL_AutoBattleCount");
    }

    /// <summary>Shows a series that was already running when the player logged in or came back.</summary>
    [OnMapBegun]
    void ShowAutoBattle()
    {
        if (Player.IsAutoBattling)
            StartAutoBattle();
    }

    void StartAutoBattle()
    {
        if (Player.Amount(_FIN_AUTO_BAT_TARGETID) is > 0 and var target) // some servers don't send it
            m_AutoBattleTargetID = target;
        CSUtils.Instance.IsDisalbeDisPlay = true;
        BagWindow.Delete_5202_WIN_Gear();
        DeleteGUIObject(UserPopup.Path);
        AddGUIObject(ProgressPath);
    }

    void EndAutoBattle()
    {
        m_AutoBattleTargetID = 0;
        // The flag is shared with the phone talk of the chat, so it is handed back to that state
        // and not simply cleared.
        CSUtils.Instance.IsDisalbeDisPlay = ChatInput.IsPhoneTalking;
        Close5284_WIN_AutoBattleSimulation();
    }

    /// <returns>Whether the window was open.</returns>
    public static bool Close5284_WIN_AutoBattleSimulation() => DeleteGUIObject(ProgressPath);

    string Onxxx_5284_LBL_CurAutoType(PnxLabel label) => GetStrAutoBattleType(Player.Amount(_FIN_AUTO_BAT_TYPE), m_AutoBattleTargetID)
        + $"<size={label.Style.FontSize - 4}><color=#32ff00ff>{Text(3901003)}</color></size>";

    static string Onxxx_5284_LBL_AutoBattleCount() => $"{Text(3900653)}: {Player.Amount(_FIN_AUTO_BAT_LEFTTURN)}";

    /// <summary>
    /// Runs each second, but does nothing unless a series is running and its window is open. A time
    /// that has already passed counts as zero, which also drops the caption before it.
    /// </summary>
    [On<SecondPassed>]
    static void Update_5284_LBL_RemainTime()
    {
        if (!Player.IsAutoBattling || FindControl<PnxLabel>(ProgressPath, "5284_LBL_RemainTime") is not { } label)
            return;
        var left = TimeSpan.FromTicks(Math.Max(0, (Player.AutoBattle_expireTime - Player.CurSyncTime).Ticks));
        label.Text = (left > TimeSpan.Zero ? $"{Text(3900652)}: " : "") + CSUtils.GetTimeStr(left);
    }

    [Serves("5284_BTN_End")]
    static void ButtonClicked_5284_BTN_Cancel() => MsgSystem.OnMsg("NSYS_AUTOBATTLE_STOP");

    /// <summary>
    /// Only asks, showing the price for the battles still left. The request is sent by Finish, once
    /// the dialog is answered.
    /// </summary>
    static void ButtonClicked_5284_BTN_QuickAutoBattle() => MsgSystem.OnMsg("NSYS_AUTOBATTLE_PROMPT", PriceOfEnd());

    static string? GetStrAutoBattleType(long autoType, long target) => autoType switch
    {
        Campaign => Text(3900650),
        Drill => Text(3900651),
        OfTrials => Data.GetKoreanName("Dungeon", "DG_NAME", target),
        _ => "",
    };

    /// <summary>
    /// Trials share one count for the player, while other kinds have a count for each position,
    /// found by the target. A negative amount counts as none.
    /// </summary>
    static long FightsPossible(long autoType, long target) =>
        Math.Max(0, autoType == OfTrials ? Player.Amount(_FIN_PC_PDUN_LEFTCOUNT) : Player.GetPlayerData(target, _FIN_TROOPS_POS_TODAY_LEFT));

    /// <summary>The highest number that can be chosen. Battles of the campaign also cost orders.</summary>
    static long MostFights(long autoType, long target)
    {
        var possible = FightsPossible(autoType, target);
        if (autoType != Campaign)
            return possible;
        // With 10 battles possible, 7 orders and a price of 2, the limit is 3. A price below 1
        // gives 0, which also avoids a division by zero.
        var price = Data.GetCSVIntData("TroopsPosition", "TPOS_NEED_ORDER", target);
        return price < 1 ? 0 : Math.Min(possible, Player.Amount(_FIN_PC_ORDER) / price);
    }

    static long PriceOfEnd() =>
        SeriesRules.PriceOf((SeriesKind)Player.Amount(_FIN_AUTO_BAT_TYPE), Player.Amount(_FIN_AUTO_BAT_LEFTTURN));

    static long Number(PnxWindow? window) => window?.GetNumber("5283_TXF_AutoBattleCount") ?? 0;

    /// <summary>Changes the number in the field, between 0 and the highest possible one.</summary>
    static void Count(PnxWindow? window, long more)
    {
        if (window?.GetControl("5283_TXF_AutoBattleCount") is not { } field)
            return;
        // The window's two keys are the kind and the target it was opened with, so the limit is
        // worked out afresh at each click.
        field.Text = $"{Math.Clamp(Number(window) + more, 0, MostFights(window.VarKeyName, window.VarKeyValue))}";
        AllowConfirm(window);
    }

    /// <summary>
    /// Needs a number above 0, and for the campaign at least one order as well. Called after each
    /// change of the field, whether typed or made by the buttons.
    /// </summary>
    static void AllowConfirm(PnxWindow window) => window.GetControl("5283_BTN_Confirm")?.Enabled =
        Number(window) > 0 && (window.VarKeyName != Campaign || Player.Amount(_FIN_PC_ORDER) > 0);

    [DialogAnswer("NSYS_AUTOBATTLE_STOP")]
    static void Stop() => CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_CANCEL_AUTOBATTLE_PAR0);

    [DialogAnswer("NSYS_AUTOBATTLE_PROMPT")]
    static void Finish() => CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_FINISH_AUTOBATTLE_PAR0);
}
