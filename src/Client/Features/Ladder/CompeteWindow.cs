/*
 * Runs the ladder window: it requests the opponents, shows them with the rewards for victories in
 * a row, and sends challenges, reward claims and draws of new opponents. State is read from the
 * player's server variables, so a change to one of them redraws the open window through
 * Update_5325_WIN_Compete. The HUD button only sends a request, and OnOpponentsHere opens the
 * window when the answer comes. Challenges, rewards and paid draws pass through a message first,
 * and its DialogAnswer method sends the request. UpdateCompeteTimeLine also keeps the alarm sign
 * up to date while the window is closed.
 */
using Larkon.Client;
using static Larkon.Client.GlobalVar;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GameConstants;
using static ZPGUIManager.PlayerValues;

namespace ZPGUIManager;

/// <summary>The ladder: five players who can be challenged, and the silver for consecutive victories.</summary>
sealed class CompeteWindow : WindowCode<CompeteWindow>
{
    const int NoMoreToday = 7000131;

    /// <summary>Whether there are new opponents, and challenges left today.</summary>
    public bool IsPvpAlarmState
    {
        get;
        // The requested value is combined with the challenges left, so the sign can't be lit on a
        // day without any, whatever the caller passes.
        set => HudAlarms.LightSign(ref field, value && Player.Amount(_FIN_PC_COMPE_PRESENT) >= 1, "5113_WIN_PVP");
    }

    /// <summary>Whether there is silver to collect, an opponent whom the player's army should beat, or a free draw of new opponents.</summary>
    public static bool HasMoreToDo => VictoriesInARow > 0
        || HasFightsLeft && (!IsWaitingForOpponents || Enumerable.Range(0, (int)CONST_MAX_COMPETE_USERCOUNT).Any(IsEasy));

    /// <summary>The control to click next in the ladder; null if its window isn't open.</summary>
    public static PnxControl? NextStep
    {
        get
        {
            if (FindGUIWindow(Path) is not { IsClosing: false } window)
                return null;
            // Without challenges left the list is skipped, so the result falls through to the
            // reward button, or to the button for new opponents if there are no victories to cash
            // in. With challenges left, the first easy opponent in view comes before both.
            var lords = HasFightsLeft ? window.GetControlByType<PnxTextureTable>("5325_TXT_CompeteList") : null;
            return lords?.SlotsInView.FirstOrDefault(static slot => IsEasy(slot.Index))?.GetControl("5325_BTN_Challenge")
                ?? window.GetControl(VictoriesInARow > 0 ? "5325_BTN_Gain" : "5325_BTN_InitVisit");
        }
    }

    static bool HasFightsLeft => Player.Amount(_FIN_PC_COMPE_PRESENT) > 0;

    static string Path => GUIPath("GUI/PVPUI/5325_WIN_Compete");

    static long VictoriesInARow => Player.Amount(_FIN_COMPE_CONWIN);

    /// <summary>
    /// Less than a second counts as no wait. With 0.4 seconds left the draw is already treated as
    /// free, while the alarm sign still waits for zero.
    /// </summary>
    static bool IsWaitingForOpponents => TimeToNewOpponents >= TimeSpan.FromSeconds(1);

    /// <summary>
    /// Zero or negative once the time for new opponents has come.
    /// </summary>
    static TimeSpan TimeToNewOpponents =>
        Player.GetDiffTimeWithServerTime(CSUtils.GetConvertedDateTimeFromLong(Player.Amount(_FIN_COMPE_RE_TIME)));

    void Onxxx_5113_BOX_PvpAlarm(PnxAniBox sign) => WindowLook.PlayWhile(sign, IsPvpAlarmState);

    /// <summary>Closes the ladder, or requests it. The answer opens the window.</summary>
    public static void ButtonClicked_5113_BTN_HUDBOTTOM_PVP()
    {
        HudMenu.CloseSubMenus();
        ResultWindow.CloseBattleResultWindows();
        // Deleting reports whether a window was there, which makes the button a toggle: a request
        // goes out only if nothing was closed.
        if (!DeleteGUIObject(Path))
            CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_REFRESH_COMPETE_PAR0);
    }

    /// <summary>
    /// Opens the ladder when its opponents have arrived. After a challenge this happens without a request, and the window is behind the result.
    /// </summary>
    [OnCommand(PacketCommandID.PCCOMMAND_GC_SENT_REFRESH_COMPETE_PAR0)]
    void OnOpponentsHere()
    {
        // Comes before the check of the window, so the deed counts even if the answer isn't shown.
        Player.CheckSpecialQuestComplete(Deed.SeeDuels);
        if (ShowAnswer(Path) is not { } window)
            return;
        Update5325_GRP_CurWin(window);
        // Fills in the remaining time at once, instead of leaving it to the next tick of the
        // clock.
        UpdateCompeteTimeLine();
    }

    /// <summary>
    /// Redraws an open ladder but doesn't open one, because these variables also change while the
    /// player is elsewhere.
    /// </summary>
    [OnCommand(PacketCommandID.PCCOMMAND_GC_SENDED_COMPETE_LIST_PAR0)]
    [OnVarChanged(_FIN_COMPE_CONWIN)]
    [OnVarChanged(_FIN_PC_COMPE_PRESENT)]
    [OnVarChanged(_FIN_COMPE_TAID1), OnVarChanged(_FIN_COMPE_TAID2), OnVarChanged(_FIN_COMPE_TAID3), OnVarChanged(_FIN_COMPE_TAID4)]
    [OnVarChanged(_FIN_COMPE_TAID5)]
    static void Update_5325_WIN_Compete()
    {
        if (FindGUIWindow(Path) is not { } window)
            return;
        Update5325_GRP_CurWin(window);
        UpdateContents(window);
    }

    /// <summary>Marks the reward for the present number of consecutive victories.</summary>
    static void Update5325_GRP_CurWin(PnxWindow window)
    {
        if (window.GetControl("5325_GRP_CurWin") is not { } mark || window.GetControl("5325_TXT_SeriesOfVictories") is not PnxTextureTable rewards)
            return;
        mark.SetHidableControl(VictoriesInARow > 0);
        // The clamp keeps the index inside the table: 3 victories give child 2, and a series
        // longer than the table stays on the last reward. Zero gives child 0, but then the mark is
        // hidden.
        if (rewards.GetChild(0, (int)Math.Clamp(VictoriesInARow, 1, CONST_MAX_COMPETE_RETURNCOUNT) - 1) is { } place)
            mark.ForceSetXPosition(rewards.Rect.X + place.Rect.X);
    }

    /// <summary>Called every second.</summary>
    public void UpdateCompeteTimeLine()
    {
        const long levelForMark = 13;
        var left = TimeToNewOpponents;
        // Set before the window is looked up, so the sign works with the ladder closed. The
        // comparison is strict, so it starts at level 14.
        IsPvpAlarmState = left <= TimeSpan.Zero && Player.Level > levelForMark;
        if (FindGUIWindow(Path) is { } window)
        {
            window.GetControl("5325_LBL_CoolTimeConts")?.Text = CSUtils.GetLeftTimeStr(left);
            window.SetVisibleControl<PnxLabel>("5325_LBL_CoolTime", left > TimeSpan.Zero);
        }
    }

    /// <summary>
    /// The row's key is the opponent's number and its index is the slot. The key is below 1 for an
    /// empty slot, so the row methods test it before they use the opponent.
    /// </summary>
    static RowKeys Rows_5325_TXT_CompeteList() => new([.. Enumerable.Range(0, (int)CONST_MAX_COMPETE_USERCOUNT).Select(Opponent)]);

    /// <summary>
    /// The keys start at 1 and are the numbers of victories, which the row methods receive as their
    /// argument.
    /// </summary>
    static RowKeys Rows_5325_TXT_SeriesOfVictories() => new([.. Enumerable.Range(1, (int)CONST_MAX_COMPETE_RETURNCOUNT)]);

    static ControlContent Onxxx_5325_PIC_Cmd(long lord, int slot) =>
        lord > 0 && StateOf(slot) == ChallengeState.NotYetFought
            ? CommanderPictures.Portrait("CMD_PORTRAIT_FR", LeaderOf(lord)) : ControlContent.Picture("CompulsoryImg/UI/Compete_Die");

    static string? Onxxx_5325_LBL_StateWin(PnxLabel label, long lord, int slot)
    {
        // An empty slot counts as not yet fought, so a result stored for the slot isn't shown
        // without an opponent.
        var state = lord > 0 ? StateOf(slot) : ChallengeState.NotYetFought;
        label.Style.Normal.TextColor = state == ChallengeState.Lost ? CSColors.BrightRedColor : CSColors.BrightOrangeColor;
        return state switch { ChallengeState.Won => Text(3900492)?.Trim(), ChallengeState.Lost => Text(3900493)?.Trim(), _ => "" };
    }

    static string Onxxx_5325_LBL_Rank(long lord) => $"{Text(3900657)}: {(Known(lord, _FIN_COMPE_MYORDER) is > 0 and var rank ? rank : "-")}";

    static string Onxxx_5325_LBL_Score(long lord) =>
        lord < 1 ? "" : $"{Text(3900659)}: {CSUtils.GetString_Currency(Math.Max(0, Known(lord, _FIN_COMPE_RP)))}";

    static string Onxxx_5325_LBL_AtkPower(long lord) => lord < 1 ? "-" : $"{Text(3901015)}: {AmountOf(lord, _FIN_PC_ATTACK_POWER)}";

    static string? Onxxx_5325_BTN_Challenge(PnxButton button, long lord, int slot)
    {
        // The button is enabled while its text is made, so it follows each redraw of the list,
        // including the one after the number of challenges changes.
        button.Enabled = lord > 0 && StateOf(slot) == ChallengeState.NotYetFought && Player.Amount(_FIN_PC_COMPE_PRESENT) > 0;
        return Text(3900483);
    }

    static void ButtonClicked_5325_BTN_Challenge(PnxButton button, long lord)
    {
        if (lord < 1)
            return;
        // The index counts from 0, but the message and its answer get slot + 1: the first row is
        // sent as 1.
        var slot = button.Owner.GetAbove<PnxSlot>()!.Index;
        var points = GetWinnerCompetePoint(Player.Amount(_FIN_PC_CURRENT_POWER), Known(lord, _FIN_PC_ATTACK_POWER));
        MsgSystem.Ask("NSYS_COMPETE_CHALLENGE", [lord, slot + 1], () => Opponent(slot), lord, points);
    }

    /// <summary>Opens the window about a player, which also offers a friendly duel.</summary>
    static void Clicked_5325_TXT_CompeteList(long lord)
    {
        const long wholeLord = 3;
        if (lord > 0)
            CSGameConnector.Instance.RequestOtherDataInfo(lord, 0, wholeLord);
    }

    [DialogAnswer("NSYS_COMPETE_CHALLENGE")]
    static void Challenge(long lord, long slot)
    {
        // Checked again after the player has confirmed, because his state may have changed while
        // the question was open.
        if (Player.IsAttackState(CONST_LACKTROOPS_COMPETE, lord, slot))
            CSGameConnector.Instance.AttackCompeteTarget(lord, slot);
    }

    static string Onxxx_5325_LBL_CurCountConts() => $"{Player.Amount(_FIN_PC_COMPE_PRESENT)}/{CONST_MAX_COMPETE_RETURNCOUNT}";

    /// <summary>
    /// The row of the present series stays empty because the mark lies over it and shows the same
    /// number and reward itself. With no series no row is empty, since the keys start at 1.
    /// </summary>
    static string Onxxx_5325_LBL_WinsConts(long victories) => victories == VictoriesInARow ? "" : $"{victories}{Text(3900494)}";

    static string Onxxx_5325_LBL_CompensationConts(long victories) => victories == VictoriesInARow ? "" : Reward(victories);

    static string Onxxx_5325_LBL_CurWinConts() => VictoriesInARow < 1 ? "" : $"{VictoriesInARow}{Text(3900494)}";

    static string Onxxx_5325_LBL_CurWinGainConts() => VictoriesInARow < 1 ? "" : Reward(VictoriesInARow);

    static string? Onxxx_5325_BTN_Gain(PnxButton button)
    {
        button.Enabled = VictoriesInARow > 0;
        return Text(3900484);
    }

    static void ButtonClicked_5325_BTN_Gain() => MsgSystem.OnMsg("NSYS_COMPETE_GAIN");

    [DialogAnswer("NSYS_COMPETE_GAIN")]
    static void TakeReward() => CSGameConnector.Instance.RequestCompleteReturn();

    /// <summary>Whether the player can buy new opponents. He can't if no challenges are left today, because tomorrow there are free ones.</summary>
    static bool CanClick_5325_BTN_InitVisit() => HasFightsLeft || !IsWaitingForOpponents;

    /// <summary>
    /// Names the price in gold during the wait and no price after it. When the button can't be
    /// used, it gives the reason instead.
    /// </summary>
    static string? Tip_5325_BTN_InitVisit(PnxButton button) => CanClick_5325_BTN_InitVisit()
        ? DescriptionFromTable(button, IsWaitingForOpponents ? Goods.Gold(Prices.NewOpponents) : Goods.None)
        : Text(NoMoreToday);

    static void ButtonClicked_5325_BTN_InitVisit()
    {
        // Only a draw that costs gold is confirmed first. Both ways end in DrawOpponents, either
        // as the answer to the message or directly.
        if (IsWaitingForOpponents)
            MsgSystem.OnMsg("NSYS_COMPETE_INIT", Prices.NewOpponents);
        else
            DrawOpponents();
    }

    [DialogAnswer("NSYS_COMPETE_INIT")]
    static void DrawOpponents() => CSGameConnector.Instance.RequestCompeteList();

    static long Opponent(int slot) => Player.Amount(Data.GetEnum_Compe_TaID(slot));

    static long Known(long lord, long var) => lord < 1 ? 0 : Player.GetPlayerInfo(lord).NormalData.GetVarValue(var);

    /// <summary>
    /// Equal power is enough: 5000 against 5000 is easy. Empty slots and opponents already fought
    /// don't count, so NextStep and HasMoreToDo pass over them.
    /// </summary>
    static bool IsEasy(int slot) => Opponent(slot) is > 0 and var lord && StateOf(slot) == ChallengeState.NotYetFought
        && Known(lord, _FIN_PC_ATTACK_POWER) <= Player.Amount(_FIN_PC_CURRENT_POWER);

    static long StateOf(int slot) => Player.Amount(Data.GetEnum_Compe_STTaID(slot));

    static string Reward(long victories) => CSUtils.GetString_Currency(GetCompeteReturn(Player.Level, victories));
}
