/*
 * Offers paid random changes of one commander and shows their prices and possible results. Each
 * change is a Lot, found by the name of its button, which supplies text, price, question and
 * command. A click checks equipment and purse and asks the player; the answer starts DrawLots,
 * which plays the animation, sends the request and waits until it is done. The window keeps the
 * commander's id as its key, and ShowAnew uses that to open it again with fresh values whenever
 * the server has answered. Two side windows list the skills and troops that can come out.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace ZPGUIManager;

/// <summary>The window for changing a commander at random: other troops, skills or values, for gold, tickets or vouchers.</summary>
sealed class ResetWindow : WindowCode<ResetWindow>
{
    /// <summary>
    /// Used both for the gauge and for the wait before the request, so the two end together.
    /// </summary>
    const double LotSeconds = 1.2;
    /// <summary>
    /// The rows stand for 0 to 5 changes, and the last one also for any higher number.
    /// </summary>
    const int ShownPrices = 6;
    const long SomeGetWorse = 5589905;
    const long NoneGetsWorse = 5589908;
    const long PeerlessStay = 5589909;
    const long AtHisBest = 5589910;

    public static string Path => GUIPath("GUI/CompulsoryGUI/CommanderUI/5589_WIN_ResetMos");

    static string PossibleSkillsPath => GUIPath("GUI/CommanderUI/6001_WIN_CMD_GetSkillList");

    static string PossibleTroopsPath => GUIPath("GUI/CommanderUI/6002_WIN_CMD_GetMoslList");

    /// <summary>
    /// Also called by ShowAnew for a window that is already open, so each step here must bear being
    /// repeated. Nothing happens if the nation has no commander with this id.
    /// </summary>
    public static void Open_5589_WIN_ResetMos(long id)
    {
        if (Player.MyNation?.GetCommander(id) is not { } commander || AddGUIObject(Path, _FIN_CMD_ID, id) is not { } window)
            return;
        TroopsWindow.BeAloneBesideCommanders(Path);
        // On phones, this window covers the list, so the player can't select another commander.
        if (GlobalConfig.Instance.IsMobile)
            Gui.SetWindowEnable(TroopsWindow.Path, false);
        CommanderSkills.UpdateVisibleRetentionSkill(window, id);
        // A button for changing a skill is hidden while its counter on the commander is 0.
        window.SetHidableControl<PnxButton>("5589_BTN_ChangeSkill_1", commander.GetCount(_FIN_TASK_CMD1) > 0);
        window.SetHidableControl<PnxButton>("5589_BTN_ChangeSkill_2", commander.GetCount(_FIN_TASK_CMD2) > 0);
        // Noble and peerless commanders get a button of their own for new values in place of the
        // usual one. It is enabled only while TalentRules allows a change.
        var isSpecial = TalentRules.IsNoble(commander) || TalentRules.IsPeerless(commander);
        window.SetHidableControl<PnxButton>("5589_BTN_InitCmdStat", !isSpecial);
        window.SetVisibleControl<PnxButton>("5589_BTN_InitSPCmdStat", isSpecial);
        window.SetEnableControl<PnxButton>("5589_BTN_InitSPCmdStat", TalentRules.CanChange(Data.Tables, commander));
    }

    public static void Delete_5589_WIN_ResetMos() => DeleteGUIObject(Path);

    static void ButtonClicked_5554_BTN_CmdInitMos()
    {
        Open_5589_WIN_ResetMos(TroopsWindow.GetSelectedCommanderInCommanderListT());
        // Opening can fail, for example without a selected commander, and the lesson needs the
        // window.
        if (IsOpened(Path))
            FirstUseLessons.OpenTutorialCmdMosInitUI();
    }

    /// <summary>
    /// Clears away what depends on this window, including a gauge that is still running if the
    /// player closes it during the animation. Enabling the troops window undoes what opening does
    /// on phones; without it, the list would stay locked there.
    /// </summary>
    static void Closed_5589_WIN_ResetMos()
    {
        DeleteGUIObject(PossibleSkillsPath);
        DeleteGUIObject(PossibleTroopsPath);
        DeleteGUIObject(SkillChangeWindow.Path);
        GaugeEffect.DeleteGauseEffectUI();
        Gui.SetWindowEnable(TroopsWindow.Path, true);
    }

    static void ButtonClicked_5589_BTN_End() => Delete_5589_WIN_ResetMos();

    /// <summary>Shown on days when changes cost less.</summary>
    [Serves("5554_PIC_Event")]
    static ControlContent Onxxx_5589_PIC_Event() => ControlContent.ShownIf(GlobalInfo.Instance.GetCount(_FIN_GLO_CHANGECMD_DISCOUNT) != 0);

    /// <summary>
    /// The text comes from the lot with this button's name, so a button and its lot must be renamed
    /// together. The next methods work in the same way.
    /// </summary>
    static string Onxxx_5589_BTN_ResetMosGold(long commander) => Lots.Find("5589_BTN_ResetMosGold").Text(commander);

    static string Onxxx_5589_BTN_ResetMosItem(long commander) => Lots.Find("5589_BTN_ResetMosItem").Text(commander);

    static string Onxxx_5589_BTN_InitCmdSkill_01(long commander) => Lots.Find("5589_BTN_InitCmdSkill_01").Text(commander);

    static string Onxxx_5589_BTN_InitCmdSkill_02(long commander) => Lots.Find("5589_BTN_InitCmdSkill_02").Text(commander);

    [Serves("5589_BTN_InitSPCmdStat")]
    static string Onxxx_5589_BTN_InitCmdStat(long commander) => Lots.Find("5589_BTN_InitCmdStat").Text(commander);

    /// <summary>
    /// The lot is looked up by the name of the button pointed at, which lets one method serve three
    /// buttons. Only a missing commander leads to an empty description.
    /// </summary>
    [Serves("5589_BTN_InitCmdSkill_01", "5589_BTN_InitCmdSkill_02")]
    static string? Tip_5589_BTN_ResetMosGold(PnxButton button, long id) => DescriptionFromTable(
        button, Player.GetCommander(id) is { } commander && Lots.Find(button.Name) is var lot ? lot.Goods(lot.Price(commander)) : Goods.None);

    /// <summary>The commander's values, the limits for new ones, and whether they can become worse.</summary>
    static string Onxxx_5589_LBL_Values(long id) => Player.GetCommander(id) is not { } commander || TalentRules.IsPeerless(commander)
        ? Text(PeerlessStay) ?? ""
        : string.Join("{N}", TalentRules.Talents.Select((talent, number) =>
        {
            // The names of the talents have consecutive text numbers, in the order of
            // TalentRules.Talents: the first is 3900633, the second 3900634. A new order there
            // needs the same order in the texts.
            var (least, most) = TalentRules.Range(Data.Tables, commander, talent.Column);
            return $"{Text(3900633 + number)} {commander.GetCount(talent.Var)} ({least}–{most})";
        }).Append(Text(!TalentRules.IsNoble(commander) ? SomeGetWorse : TalentRules.CanChange(Data.Tables, commander) ? NoneGetsWorse : AtHisBest)));

    [Serves("5589_BTN_ResetMosItem", "5589_BTN_InitCmdSkill_01", "5589_BTN_InitCmdSkill_02", "5589_BTN_InitCmdStat", "5589_BTN_InitSPCmdStat")]
    static void ButtonClicked_5589_BTN_ResetMosGold(PnxButton button, long id)
    {
        if (Player.GetCommander(id) is not { } commander)
            return;
        // New values are refused while the commander wears equipment. A lot without a purse passes
        // the next check, because comparing null with a price is false. The question carries the
        // id and the lot's index in Lots.All, which DrawLots receives as its two numbers, so the
        // list must keep its order while the question is open.
        var lot = Lots.Find(button.Name);
        if (lot.Command == PCCOMMAND_CG_REQ_CHANGE_CMDSTATUS_PAR2 && commander.IsEquipedItem)
            MsgSystem.OnMsg("NSYS_NOINIT_CLEARITEM");
        else if (lot.Purse?.Invoke() < lot.Price(commander))
            MsgSystem.OnMsg(lot.Refusal);
        else
            MsgSystem.Ask(
                lot.Question, [id, Lots.All.IndexOf(lot)], () => lot.Price(commander), lot.Price(commander), id, commander.GetCount(_FIN_CMD_INTPAR1));
    }

    /// <summary>Waits for the animation before it sends the request. If the player closes the window before that, nothing is changed.</summary>
    [DialogAnswer("NSYS_INIT_CMDMOS")]
    [DialogAnswer("NSYS_INIT_CMDMOS_USETICKET")]
    [DialogAnswer("NSYS_CHANGE_GOLD_CMDSKILL")]
    [DialogAnswer("NSYS_CHANGE_CMDSKILL")]
    [DialogAnswer("NSYS_INIT_CMDSTAT_USETICKET")]
    [DialogAnswer("NSYS_INIT_CMDSTAT_USETICKET2")]
    static void DrawLots(long commander, long lot)
    {
        if (FindGUIWindow(Path) is not { } window)
            return;
        // Locks the buttons before the wait starts, so no second lot can be drawn during it.
        WaitForLots(true);
        window.Run(Later());

        IEnumerable<Wait> Later()
        {
            yield return Wait.Seconds(LotSeconds);
            Draw(Lots.All[(int)lot], commander);
            // The buttons stay locked until the request is done, and not only until the animation
            // ends.
            yield return UnderWay.Instance.UntilDone();
            // This enables the buttons of all lots, even one the commander may not use. ShowAnew
            // has to follow, as it decides again whether the special button for values is enabled.
            WaitForLots(false);
            ShowAnew();
        }
    }

    /// <summary>
    /// The delayed calls find their lot by command and kind, not by index, and go straight to Draw
    /// without a question or animation.
    /// </summary>
    [DelayedCall("StartRequestInitMos")]
    static void RequestInitMos(long cmdID, long ticketType) => Draw(Lots.Find(PCCOMMAND_CG_REQ_INIT_MOS_PAR2, ticketType), cmdID);

    [DelayedCall("StartRequestInitStat")]
    static void RequestInitStat(long cmdID) => Draw(Lots.Find(PCCOMMAND_CG_REQ_CHANGE_CMDSTATUS_PAR2, 0), cmdID);

    [DelayedCall("StartRequestChangeCmdSkill")]
    static void RequestChangeCmdSkill(long cmdID, long type) => Draw(Lots.Find(PCCOMMAND_CG_REQ_INIT_CMDSKILL_ONLYVALUE_PAR2, type), cmdID);

    /// <summary>Sends the request, unless the window was closed.</summary>
    static void Draw(Lot lot, long id)
    {
        if (IsOpened(Path))
            CSGameConnector.Instance.Request(lot.Command, id, lot.Kind);
    }

    /// <summary>
    /// Does nothing without the window; the gauge has then been removed by
    /// Closed_5589_WIN_ResetMos.
    /// </summary>
    static void WaitForLots(bool isOn)
    {
        if (FindGUIWindow(Path) is not { } window)
            return;
        if (isOn)
            GaugeEffect.StartGaugeEffectUI((float)LotSeconds);
        else
            GaugeEffect.DeleteGauseEffectUI();
        foreach (var lot in Lots.All)
            window.SetEnableControl<PnxButton>(lot.Button, !isOn);
        // The light is optional: without it, the gauge and the locked buttons still work.
        if (window.GetControlByType<PnxAniBox>("5589_BOX_EffectAni") is not { } light)
            return;
        light.Visible = isOn;
        if (isOn)
            light.StartBoxAni();
        else
            light.StopBoxAni();
    }

    [OnCommand(PCCOMMAND_GC_ACK_INIT_CMDSKILL_PAR1)]
    [OnCommand(PCCOMMAND_GC_ACK_INIT_MOS_PAR1)]
    static void CommanderChanged()
    {
        // Here the window for changing skills is closed only under its own condition, whereas
        // Confirmed closes it in any case. The list of commanders is updated as well, since it may
        // show the changed troops.
        SkillChangeWindow.CloseIfForgotten();
        CommanderList.Instance.UpdateCommanderList();
        ShowAnew();
    }

    /// <summary>The server has changed the commander. Some servers confirm that with one of these messages, and with nothing else.</summary>
    [OnRaised("NSYS_CONFIRM_CMDMOS")]
    [OnRaised("NSYS_CONFIRM_CMDMOS_SUCESS")]
    [OnRaised("NSYS_CONFIRM_CMDMOS_FAIL")]
    [OnRaised("NSYS_CHANGE_CMDSKILL_CONFIRM")]
    [OnRaised("NSYS_CONFIRM_CHANGEHERO_SUCCESS")]
    [OnRaised("NSYS_CONFIRM_CHANGEHERO_FAIL")]
    static void Confirmed()
    {
        DeleteGUIObject(SkillChangeWindow.Path);
        ShowAnew();
    }

    static void ShowAnew()
    {
        // A window that is closing is left alone, because opening it again would work against the
        // player's wish to close it.
        if (FindGUIWindow(Path) is { IsClosing: false, VarKeyValue: var commander })
            Open_5589_WIN_ResetMos(commander);
    }

    /// <summary>The prices of the next changes of troops, which fall with each change.</summary>
    static void Rows_5589_TXT_ReqGoldList(PnxTextureTable table, long commander)
    {
        table.InitDataWithoutDelete();
        // The key of a row is the number of changes, so the commander's id travels in the row's
        // data, where the price and the mark find it.
        for (var changes = 0; changes < ShownPrices; changes++)
            table.AddData(changes, new SortingData { KeyValue = changes, Commander = commander });
        table.ReMakeTable();
    }

    /// <summary>
    /// Gives 0 to 4 as they are, and "5+" for the last row.
    /// </summary>
    static string Onxxx_5589_LBL_InCount(long changes) => changes < ShownPrices - 1 ? $"{changes}" : $"{changes}+";

    /// <summary>
    /// The price follows from the commander's grade and the row's number of changes. A label
    /// outside a slot has no commander and stays empty.
    /// </summary>
    static string Onxxx_5589_LBL_InReqGold(PnxControl label, long changes) => label.Parent is PnxSlot { Data.Commander: var commander }
        ? $"{CSCMDBasicInfo.Instance.GetReqGoldOfInitCMDMOS_Kor(CSCMDBasicInfo.Instance.GetCMDGrade(commander), changes)}"
        : "";

    static void Onxxx_5589_BOX_InCurGold(PnxBox box, long changes)
    {
        var done = box.Parent is PnxSlot { Data.Commander: var commander } ? Player.GetCommander(commander)?.GetCount(_FIN_TASK_CMD3) : null;
        // Marks the row with the price of the next change. After 2 changes that is row 2; after 7,
        // the count is capped at 5 and the last row is marked. If the commander isn't found, the
        // count is null and no row is marked.
        var isNext = done is { } count && Math.Min(count, ShownPrices - 1) == changes;
        box.Style.Normal.Background = (isNext ? box.Style.Focused : box.Style.Active).Background;
    }

    /// <summary>
    /// Goes from the commander in the button's key to his current troops, and from there to the
    /// given column of their row.
    /// </summary>
    static long TroopsOf(PnxButton button, string column) =>
        Data.GetCSVIntData("Mos", column, Player.GetPlayerData(button.VarKeyValue, _FIN_CUR_TMOS));

    /// <summary>
    /// Closes the list of troops first, so that only one of the two side windows is open.
    /// ButtonClicked_5589_BTN_InitMos_info does the reverse.
    /// </summary>
    static void ButtonClicked_5589_BTN_InitCmdSkill_info(PnxButton button)
    {
        DeleteGUIObject(PossibleTroopsPath);
        ToggleGUIObject(PossibleSkillsPath, 0, TroopsOf(button, "MOS_ASK_TYPE"));
    }

    static void ButtonClicked_5589_BTN_InitMos_info(PnxButton button)
    {
        DeleteGUIObject(PossibleSkillsPath);
        ToggleGUIObject(PossibleTroopsPath, 0, TroopsOf(button, "MOS_TYPE"));
    }

    static void ButtonClicked_6001_BTN_End() => DeleteGUIObject(PossibleSkillsPath);

    static void ButtonClicked_6002_BTN_End() => DeleteGUIObject(PossibleTroopsPath);

    static IReadOnlyList<long>? Rows_6001_LST_SkillList(long type) => Data.GetDicMosGetSkillList(type);

    /// <summary>
    /// The rows hold keys of Skill_GetActive, not of skills, so GASK_ASK has to be read before the
    /// name can be found. The tooltip needs the same step.
    /// </summary>
    static string? Onxxx_6001_LST_SkillList0(long skill) =>
        Data.GetKoreanName("Skill_Active", "ASK_NAME", Data.GetCSVIntData("Skill_GetActive", "GASK_ASK", skill));

    static void Over_6001_LST_SkillList(PnxGridGroup list, long skill) =>
        SkillTooltips.AddSkillTooltip(list, Data.GetCSVIntData("Skill_GetActive", "GASK_ASK", skill));

    /// <summary>The troops of a type. Several rows of the table can have the same name, which is shown only once.</summary>
    static IReadOnlyList<long>? Rows_6002_LST_MosList(long type) =>
        Data.GetDicMosTypeList((MosType)type)?.DistinctBy(troops => Data.GetCSVIntData("Mos", "MOS_NAME", troops)).ToList();

    static string? Onxxx_6002_LST_MosList0(long troops) => Data.GetKoreanName("Mos", "MOS_NAME", troops);
}
