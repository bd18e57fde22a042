using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace ZPGUIManager;

/// <summary>
/// The two wheels of a guild house, with a common window (5700) and a pointer for each (5703, 5704). The left wheel tells what the guild gets, the right one
/// how many times. They turn until the realm has sent the result.
/// </summary>
sealed class Wheels : WindowCode<Wheels>
{
    const float SecondsUntilNextTurn = 1.4f;
    const float SecondsUntilTurnLost = 10;

    public static string Path => GUIPath("GUI/UIGuildAgit/5700_WIN_GuildRouletteMain");

    static bool IsTurning => Wheel.Goods.IsTurning || Wheel.Luck.IsTurning;

    /// <summary>Whether a turn has begun whose result the realm has not sent yet.</summary>
    static bool IsAwaited => FindGUIWindow(Path)?.IsEnableControl<PnxButton>("5700_BTN_End") == false;

    static string[] Pointers =>
        [GUIPath("GUI/UIGuildAgit/5703_WIN_GuildRouletteArrow01"), GUIPath("GUI/UIGuildAgit/5704_WIN_GuildRouletteArrow02")];

    [OpensHouseBuilding(GUILD_AGITBLDG.GUILDAGIT_ROULLET_BLDG)]
    static void Open_5700_WIN_GuildRouletteMain()
    {
        if (IsOpened(Path) || AddGUIObject(Path, _FIN_PC_GUILD_ID, Guilds.GetMyGuildID()) is null)
            return;
        CSUtils.Instance.IsDisalbeDisPlay = true;
        SetMainScreenVisible(false);
        // The window's own picture already shows an evening.
        CSCameraManager.Instance.Set_EnableDisPlay(false);
        Wheel.Goods.Open(GoodsWheelStopped);
        Wheel.Luck.Open(LuckWheelStopped);
        foreach (var pointer in Pointers)
            AddGUIObject(pointer);
        Update_5700_BTN_Start(true);
    }

    static void ButtonClicked_5700_BTN_End() => DeleteGUIObject(Path);

    static void Closed_5700_WIN_GuildRouletteMain()
    {
        KXTimer.CancelReserveFunctions("TurnLost");
        foreach (var path in (string[])[Wheel.Goods.Path, Wheel.Luck.Path, .. Pointers])
            DeleteGUIObject(path);
        SetMainScreenVisible(true);
        CSUtils.Instance.IsDisalbeDisPlay = false;
    }

    /// <summary>Enables the next turn if the player has a token, after some time to look at the last result.</summary>
    static void Update_5700_BTN_Start(bool isEnable)
    {
        if (FindGUIWindow(Path) is not { } counter)
            return;
        counter.SetEnableControl<PnxButton>("5700_BTN_End", true);
        if (isEnable && Player.CountOf(WheelRules.Token) > 0)
            counter.SetDelayEnableControl<PnxButton>("5700_BTN_Start", true, SecondsUntilNextTurn);
        else
            counter.SetEnableControl<PnxButton>("5700_BTN_Start", false);
    }

    /// <summary>Called when the player has received or used a token. While the wheels stand still, a new one allows a turn at once.</summary>
    [OnRecordChanged(_FIN_ITEM_ID)]
    static void CountTokens()
    {
        if (IsOpened(Path) && !IsAwaited)
            LetTurnAgain();
    }

    static string Onxxx_5700_LBL_SilverCount(PnxLabel label, long guild) => InStore(label, guild, _FIN_GLD_SILVER);

    static string Onxxx_5700_LBL_IronCount(PnxLabel label, long guild) => InStore(label, guild, _FIN_GLD_IRON);

    static string Onxxx_5700_LBL_SpiritCount(PnxLabel label, long guild) => InStore(label, guild, _FIN_GLD_SPIRIT);

    /// <summary>
    /// The guild's amount of some goods. The realm adds the gain when a turn begins, but the label keeps the old amount until the wheels stop.
    /// </summary>
    static string InStore(PnxLabel label, long guild, long goods) =>
        IsTurning || IsAwaited ? label.Text : GuildValues.InStore(guild, goods);

    static string Onxxx_5700_LBL_TicketCount() => CSUtils.GetString_Currency(Player.CountOf(WheelRules.Token));

    static void Over_5700_BOX_Question(PnxBox question) => Gui.AddFixedTooltip(question, GUIPath("GUI/ToolTips/5386_TLT_GAgitRouletteInfo"), 0, 0);

    static string Onxxx_5386_LBL_Chances() => string.Join("\n", WheelRules.Luck.Chunk(4).Select(line =>
        string.Join("   ", line.Select(one => $"{one.Times}×: {one.Chance}%"))));

    static void ButtonClicked_5700_BTN_Start(PnxButton button)
    {
        Wheel.Goods.Clear();
        Wheel.Luck.Clear();
        button.Enabled = false;
        button.ParentWindow?.SetEnableControl<PnxButton>("5700_BTN_End", false);
        ShowGain("");
        CSGameConnector.Instance.Request(PCCOMMAND_CG_START_GUILD_JOB_PAR3, (long)JOB_TYPE.JOBTYPE_ROULETTE, 0, 0);
        KXTimer.ReserveFunctions(SecondsUntilTurnLost, "TurnLost");
    }

    /// <summary>Turns the wheels while the job has time left. The packet after that contains the results.</summary>
    [OnText(PCCOMMAND_GC_UPDATE_STATUS_GUILD_JOB_BIN, Order = 1)]
    static void OnUpdateRoulette(Packet packet)
    {
        if (packet.Body.Length < AgitBldgSlot.Size || AgitBldgSlot.FromBinary(packet.Body) is not { jobType: JOB_TYPE.JOBTYPE_ROULETTE } turn)
            return;
        if (turn.GetCurRemainTime is var left && left > TimeSpan.Zero)
            OnStartRoulette(left);
        else
            OnStopRoulette(packet.Param.par2, packet.Param.par3);
    }

    static void OnStartRoulette(TimeSpan left)
    {
        KXTimer.CancelReserveFunctions("TurnLost");
        KXTimer.ReserveFunctions((float)left.TotalSeconds + SecondsUntilTurnLost, "TurnLost");
        Wheel.Goods.Turn();
        Wheel.Luck.Turn();
    }

    /// <summary>Stops the wheels. If they weren't turning, the next turn is possible at once.</summary>
    static void OnStopRoulette(long goods, long luck)
    {
        KXTimer.CancelReserveFunctions("TurnLost");
        FindGUIWindow(Path)?.SetEnableControl<PnxButton>("5700_BTN_End", true);
        Wheel.Goods.Stop(goods);
        Wheel.Luck.Stop(luck);
        LetTurnAgain();
    }

    /// <summary>Stops the wheels without a result, because the realm has refused the turn or its answer is lost.</summary>
    [DelayedCall("TurnLost")]
    static void OnTurnLost() => OnStopRoulette(Sentinel.ErrorValue, Sentinel.ErrorValue);

    static void GoodsWheelStopped()
    {
        Wheel.Goods.ShowResult();
        TellGain();
    }

    static void LuckWheelStopped()
    {
        Wheel.Luck.ShowResult();
        TellGain();
    }

    /// <summary>Announces the gain, which <see cref="ServerMessages"/> has stored, as soon as both wheels have stopped.</summary>
    static void TellGain()
    {
        if (IsTurning)
            return;
        var variables = GlobalVar.Instance;
        if (variables.PopMyVar(SystemVarInProgram.TEMPORARY_LOCAL_VAR1, out var lord)
            && variables.PopMyVar(SystemVarInProgram.TEMPORARY_LOCAL_VAR2, out var goods)
            && variables.PopMyVar(SystemVarInProgram.TEMPORARY_LOCAL_VAR3, out var amount))
            MsgSystem.OnMsg("USERLOG_GaRoulette_GetLog", lord, goods, amount);
        LetTurnAgain();
    }

    /// <summary>Allows the next turn when both wheels stand still. Before that, it would hide the result of the last one.</summary>
    static void LetTurnAgain()
    {
        if (IsTurning)
            return;
        Update_5700_BTN_Start(true);
        Refresh(Path);
    }

    [OnRaised("USERLOG_GaRoulette_GetLog")]
    static void ShowGainOfWheels(long lord, long goods, long amount) =>
        ShowGain($"{TextValues.GoodsOfGuildHouse(goods)} {CSUtils.GetString_Currency(amount)}{Text(3900585)} {Text(3900344)}");

    static void ShowGain(string line) => FindControl<PnxLabel>(Path, "5700_LBL_GainResult")?.Text = line;

    /// <summary>Hides the windows around the map and the player's own troop, which would be visible between the wheels.</summary>
    static void SetMainScreenVisible(bool flag)
    {
        foreach (var path in Gui.OpenWindows)
        {
            if (Gui.FindGUIForm(path) is { FormDepth: GUIDepth.Bottom } piece)
                piece.Visible = flag;
        }
        CSLocalMapViewController.GetInDunObject(DungeonManager.Instance.GetPlayerDunTroopsObject())?.Owner.ActiveSelf = flag;
    }
}
