/*
 * Runs the training tab: it lists the training places, counts down the remaining times and sends
 * the requests to start, cancel or finish a lesson, to show off, or to add a place. The place with
 * index n uses the time line Training_TimeLine_UNIQUEID + 1 + n, and showing off has a time line
 * of its own. Clicks and drops pass local checks first, and steps with a question send their
 * request from the matching DialogAnswer method. Commands and record changes lead to
 * UpdateTrainingUI2, which refreshes the tab if it is open. Between these events,
 * UpdateTrainingTimes changes only times, gauges and the cool time button.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GameConstants;

namespace ZPGUIManager;

/// <summary>The drill yard: commanders get experience by training for hours, or at once by showing off, which costs fame.</summary>
sealed class Training : WindowCode<Training>
{
    const long LessonBrings = 5554928;

    /// <summary>
    /// Keeps the count between 0 and MostPlaces, so that the rows and lookups which use it stay
    /// within the table that Rows_5554_TXT_Traning builds.
    /// </summary>
    static long TrainingPlaces => Math.Clamp(Player.Amount(_FIN_PC_TRAING_SLOT_COUNT), 0, TrainingRules.MostPlaces);

    public static void UpdateTraining(PnxWindow window)
    {
        // The group is refreshed for the selected commander first, because UpdateTrainingTimes
        // works on the rows that are in the table.
        UpdateContentsGroup(window, "5554_GRP_Training", _FIN_CMD_ID, TroopsWindow.GetSelectedCommanderInCommanderListT());
        UpdateTrainingTimes();
    }

    /// <summary>Shows what a lesson brings today, and the remaining times. Called every second.</summary>
    public static void UpdateTrainingTimes()
    {
        // Without the window, or while another tab hides the table, there is nothing to count
        // down.
        if (TroopsWindow.Window is not { } window || window.GetControlByType<PnxTextureTable>("5554_TXT_Traning") is not { IsShown: true } table)
            return;
        // The first place's time line stands for all places here. It gives the full length of a
        // lesson, not what is left of one.
        var time = CSUtils.GetTimeStr(TimeSpan.FromSeconds(Waiting.Seconds(Data.Tables, Player, Training_TimeLine_UNIQUEID + 1)));
        window.GetControl("5554_LBL_OptionDesc")?.Text = $"{Text(3900388)}: {time}. {WhatALessonBrings(isShowingOff: false)}";
        for (var place = 0; place < table.SlotCount; place++)
        {
            // Rows without a commander have the key 0 and no time to show.
            if (table.GetSlot(place) is not { Data: { IsHavingData: true, KeyValue: > 0 and var commander } } row)
                continue;
            // The row names a commander whose lesson is gone, so the table is out of date.
            // UpdateTrainingUI2 refreshes the tab and calls this method again by way of
            // UpdateTraining, so the loop over the old rows has to end here.
            if (GetTrainingCommand(commander) is null)
            {
                UpdateTrainingUI2();
                return;
            }
            row.GetControlByType<PnxLabel>("5554_LBL_TrainingTimeValue")?.Text = Onxxx_5554_LBL_TrainingTimeValue(commander);
            if (row.GetControlByType<PnxGauge>("5554_GAU_TrainingTimeValue") is { } gauge)
                Onxxx_5554_GAU_TrainingTimeValue(gauge, commander);
        }
        var rest = Player.MyNation?.UserCommands[FameTraining_TimeLine_UNIQUEID + 1];
        if (window.GetControlByType<PnxLabel>("5554_LBL_FameTrainingValue") is { } left)
            left.Text = rest?.LeftTimeStr ?? "";
        // The button for shortening the wait shows only during the cool time, when
        // 5554_BTN_FameTraining is disabled.
        window.SetHidableControl<PnxButton>("5554_BTN_TrainingCoolTime", TimeLines.IsCoolTimeLeft(FameTraining_TimeLine_UNIQUEID + 1));
    }

    /// <summary>
    /// Starts a lesson for a commander from the button or from a drop. Merging, a commander already
    /// on a merge card and an unknown id end it without a message; other obstacles are reported.
    /// </summary>
    static void RequestTraining(long id)
    {
        if (Merging.Instance.IsMerging || Player.IsAlreadyAddedOnMix(id) || Player.MyNation?.GetCommander(id) is not { } commander)
            return;
        // The first obstacle found decides the message. A tutor is told that he can't learn even
        // if all places are taken, while the level counts only after a running lesson and a lack
        // of places. With 3 places and 3 lessons, a fourth commander gets NSYS_FULL_TRAINING.
        var refusal = CommanderRules.IsTutor(Data.Tables, commander.OriginCMDID) ? WhyNotTrain(commander)
            : GetTrainingCommand(id) != null ? "NSYS_ALREADY_TRAININGCMD"
            : CoolTimes.GetCurTrainingCount() >= Player.Amount(_FIN_PC_TRAING_SLOT_COUNT) ? "NSYS_FULL_TRAINING"
            : WhyNotTrain(commander);
        if (refusal != null)
        {
            MsgSystem.OnMsg(refusal);
            return;
        }
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_TRAINING_PAR1, id);
        // The quest is checked as soon as the request is sent, without waiting for a reply.
        // Showing off is different: there it happens in FameTrainingComplete.
        Player.CheckSpecialQuestComplete(Deed.TrainCommander);
    }

    /// <summary>The training of a commander; null for none.</summary>
    static UserCommand? GetTrainingCommand(long commander) =>
        commander <= 0 ? null : Player.MyNation?.Trainings.FirstOrDefault(lesson => lesson.GetVarValue(_FIN_COMMAND_COUNT) == commander);

    /// <summary>The id of the message why a commander can't learn anything now; null if he can.</summary>
    public static string? WhyNotTrain(Commander commander) =>
        CommanderRules.IsTutor(Data.Tables, commander.OriginCMDID) ? "NSYS_ICCMDREINFORCE_DISABLE"
        : CheckCMDTrainingLevel(commander.CMDID) ? null : "NSYS_NOEXP_MAXCASTLELV";

    /// <summary>Whether a commander can still learn. He can't have a higher level than the player.</summary>
    static bool CheckCMDTrainingLevel(long commander) => Player.GetPlayerData(commander, _FIN_LV) < Player.Level;

    [OnCommand(PacketCommandID.PCCOMMAND_GC_UPDATE_TRAINING_UI)]
    [OnRecordChanged(_FIN_COMMAND_ID)]
    static void UpdateTrainingUI2()
    {
        // The list of commanders is marked for an update whichever tab is open, since the check
        // below covers only the training tab.
        CommanderList.Instance.IsNeedUpdateCommanderList = true;
        if (TroopsWindow.Window is { } window && TroopsWindow.Tab == TroopsWindow.TrainingTab)
            UpdateTraining(window);
    }

    [OnCommand(PacketCommandID.PCCOMMAND_GC_FAME_TRAINING_COMPLETE_PAR1)]
    static void FameTrainingComplete()
    {
        UpdateTrainingUI2();
        Player.CheckSpecialQuestComplete(Deed.ShowStrength);
    }

    /// <summary>Fills the table with a row for each place, even if nobody trains there.</summary>
    static void Rows_5554_TXT_Traning(PnxTextureTable table)
    {
        table.IntKeyVarName = _FIN_CMD_ID;
        table.InitDataWithoutDelete();
        for (var place = 0; place < TrainingRules.MostPlaces; place++)
        {
            // Places that the player doesn't have are not looked up. With 3 places, indexes 0 to 2
            // read the time lines + 1 to + 3, and later rows get no lesson.
            var lesson = place < TrainingPlaces ? Player.MyNation?.UserCommands[Training_TimeLine_UNIQUEID + 1 + place] : null;
            // _FIN_COMMAND_COUNT holds the commander's id in a training command. A lesson whose
            // time is up counts as none, so its row gets the key 0 like a free place.
            table.AddData(place, null, lesson is { IsLeftTime: true } ? lesson.GetCount(_FIN_COMMAND_COUNT) : 0);
        }
        table.PossibleCount = (int)TrainingPlaces;
        table.ReMakeTable();
    }

    static void Shown_5554_TXT_Traning(PnxTextureTable table, long commander, int place)
    {
        // The comparison with > is made first, so a control is visible if exactly one of the two
        // conditions is true. For commander 0 only 5554_LBL_TrainingFree shows; for commander 7 it
        // is hidden and the other controls show.
        foreach (var control in table.GetSlot(place)!.ChildControls)
            control.Visible = control.Name == "5554_LBL_TrainingFree" != commander > 0;
    }

    /// <summary>
    /// With 3 places, rows 0 to 2 get the first text, row 3 gets the second as the next place to
    /// add, and later rows stay blank.
    /// </summary>
    static string? Onxxx_5554_LBL_TrainingFree(int place) => place > TrainingPlaces ? "" : Text(place < TrainingPlaces ? 5554914 : 5554915);

    static string Onxxx_5554_LBL_TrainingTimeValue(long commander) => GetTrainingCommand(commander)?.LeftTimeStr ?? "";

    static void Onxxx_5554_GAU_TrainingTimeValue(PnxGauge gauge, long commander)
    {
        if (GetTrainingCommand(commander) is not { } lesson)
            return;
        // The gauge shows the time that has passed, so the maximum must be set before the value is
        // derived from it. With 3600 seconds in all and 900 left, it stands at 2700.
        gauge.Max_Value = Waiting.Seconds(Data.Tables, Player, lesson.GetVarValue(_FIN_COMMAND_ID));
        gauge.CurrentValue = gauge.Max_Value - (float)lesson.LeftTimeSec;
    }

    static void ButtonClicked_5554_BTN_Training() => RequestTraining(TroopsWindow.GetSelectedCommanderInCommanderListT());

    /// <summary>
    /// Uses the dragged commander, who need not be the selected one. Carried is 0 if the cargo is
    /// something else.
    /// </summary>
    static void Dropped_5554_TXT_Traning() => RequestTraining(TroopsWindow.Carried);

    [OnBuildingMenu("GET_TRAINING")]
    static void ButtonClicked_5123_BTN_CoolTraining()
    {
        HudMenu.CloseSubMenus();
        // Add_5554_WIN_Troops closes the window if it is already open, and falls back to the
        // general tab if the training tab isn't visible yet.
        TroopsWindow.Add_5554_WIN_Troops(TroopsWindow.TrainingTab);
    }

    static void ButtonClicked_5554_BTN_TrainingCancel(long commander)
    {
        if (commander > 0)
            MsgSystem.Ask("NSYS_TRAINING_CENCEL", [commander], commander, 10);
    }

    [DialogAnswer("NSYS_TRAINING_CENCEL")]
    static void CancelTraining(long commander)
    {
        // The lesson is looked up again because it may have ended while the question was open;
        // then nothing is sent. The request needs the id of its time line as well as the
        // commander.
        if (GetTrainingCommand(commander) is { } lesson)
            CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_CANCEL_TRAINING_PAR2, lesson.GetVarValue(_FIN_COMMAND_ID), commander);
    }

    static string? Tip_5554_BTN_NomalMode(PnxButton button) => DescriptionFromTable(button, Goods.Gold(TrainingRules.GoldForFinishing));

    static void ButtonClicked_5554_BTN_NomalMode(long commander)
    {
        if (commander < 1)
            return;
        // A commander who has reached the player's level can't gain from the lesson, so he gets
        // the refusal before any gold is asked for.
        if (CheckCMDTrainingLevel(commander))
            MsgSystem.Ask("NSYS_TRAINING_FORCE", [commander], commander, TrainingRules.GoldForFinishing);
        else
            MsgSystem.OnMsg("NSYS_NOEXP_MAXCASTLELV");
    }

    [DialogAnswer("NSYS_TRAINING_FORCE")]
    static void FinishTraining(long commander)
    {
        // Nothing is sent, and no quest is checked, if the lesson ended before the answer came.
        if (GetTrainingCommand(commander) is not { } lesson)
            return;
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_FINISH_TRAINING_PAR2, lesson.GetVarValue(_FIN_COMMAND_ID), commander);
        Player.CheckSpecialQuestComplete(Deed.EndTraining);
    }

    static void ButtonClicked_5554_BTN_FameTraining()
    {
        if (Player.MyNation?.GetCommander(TroopsWindow.GetSelectedCommanderInCommanderListT()) is not { } commander)
            return;
        // The fame to pay depends on the level of the training building and is shown in the
        // question. The commander's id also goes along as the argument for ShowOff.
        var fame = TrainingRules.Fame(Player.GetBuildingLV(TrainingBuildingID));
        if (WhyNotTrain(commander) is { } refusal)
            MsgSystem.OnMsg(refusal);
        else
            MsgSystem.Ask("NSYS_FAME_TRAINING", [commander.CMDID], commander.CMDID, fame);
    }

    [DialogAnswer("NSYS_FAME_TRAINING")]
    static void ShowOff(long commander) => CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_FAME_TRAINING_PAR1, commander);

    static string? Tip_5554_BTN_TrainingCoolTime(PnxButton button) =>
        DescriptionFromTable(button, GoldUse.PriceOfWaiting(FameTraining_TimeLine_UNIQUEID + 1));

    static void ButtonClicked_5554_BTN_TrainingCoolTime() => GoldUse.Make5130_WIN_GoldUse(FameTraining_TimeLine_UNIQUEID + 1);

    static string? Tip_5554_BTN_TrainingSlotAdd(PnxButton button) => DescriptionFromTable(button, Goods.Gold(Player.GoldTrainingAddSlot));

    static void ButtonClicked_5554_BTN_TrainingSlotAdd() => MsgSystem.OnMsg("NSYS_ADDSLOT_TRAINING", Player.GoldTrainingAddSlot);

    [DialogAnswer("NSYS_ADDSLOT_TRAINING")]
    static void BuyTrainingPlace()
    {
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_ADD_TRAINING_SLOT);
        Player.CheckSpecialQuestComplete(Deed.BuyTrainingPlace);
    }

    static string? Onxxx_5554_BTN_FameTraining(PnxButton button)
    {
        // The building's level decides whether the button is there at all, and the cool time only
        // whether it can be clicked.
        button.Visible = Player.GetBuildingLV(TrainingBuildingID) >= TrainingRules.LevelForFame;
        button.Enabled = !TimeLines.IsCoolTimeLeft(FameTraining_TimeLine_UNIQUEID + 1);
        return Text(3900077);
    }

    static string Onxxx_5554_LBL_FameTraining() => $"{Text(3900078)} {WhatALessonBrings(isShowingOff: true)}";

    static string? WhatALessonBrings(bool isShowingOff)
    {
        // The global bonus goes into the calculation for both kinds of lesson; isShowingOff
        // selects which one is worked out.
        var bonus = GlobalInfo.Instance.GetVarValue(_FIN_GLOVAR_CMDTRAIN_PLUSPRO);
        return StringManager.Instance.MakeString(Text(LessonBrings), [TrainingRules.Experience(Data.Tables, Player, isShowingOff, bonus)]);
    }

    static string? Onxxx_5554_BTN_TrainingSlotAdd(PnxButton button)
    {
        // Adding a place is possible only below the maximum, which is also the number of rows in
        // the table.
        button.Enabled = Player.Amount(_FIN_PC_TRAING_SLOT_COUNT) < TrainingRules.MostPlaces;
        return Text(3900320);
    }
}
