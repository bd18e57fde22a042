/*
 * Draws the selected formation and turns drags, clicks and buttons into requests to the server.
 * Player.CurSelectedFormationID says which formation is shown, and the commander comes from the
 * selection in the list or from the one being dragged. A drop passes the Takes check, then a
 * possible warning, and only then goes to Placing. The drop and remove handlers don't redraw the
 * places themselves: FormationChanged does it when the records change.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The formation in the window of commanders. Its nine places are filled by dragging.</summary>
sealed class Disposition : WindowCode<Disposition>
{
    public const string PlaceTable = "5554_TST_Disposition";
    public const string SupportTable = "5554_TXT_DispositionSupport";
    const string FormationTable = "5554_TXT_CurFormation";
    /// <summary>
    /// This level is still warned: at 20 the question appears, at 21 it doesn't.
    /// </summary>
    const long LastWarnedLevel = 20;

    /// <summary>The ids of the formations for attack and for defence.</summary>
    static long[] Fighting => [LayoutOf(_FIN_PC_POS_UNIQID), LayoutOf(_FIN_PC_DEFPOS_UNIQID)];

    [OnBuildingMenu("GET_FORMATION")]
    static void OpenFormation() => TroopsWindow.Add_5554_WIN_Troops(TroopsWindow.DispositionTab);

    /// <summary>Selects the formation for attack.</summary>
    public static void ShowMarching() => Player.CurSelectedFormationID = Fighting[0];

    /// <summary>Shows the selected formation: one of the two that fight, or another one.</summary>
    public static void UpdateDispositionUI(PnxWindow window)
    {
        if (window.GetControlByType<PnxTextureTable>(FormationTable) is not { } fighting)
            return;
        // The selected id may belong to no formation. This has to come before the id is read
        // below, because ShowMarching replaces it with the one for attack.
        if (Player.MyNation?.GetFormationPosByUNIQ(Player.CurSelectedFormationID) is null)
            ShowMarching();
        var formation = Player.CurSelectedFormationID;
        var isFighting = Fighting.Contains(formation);
        // The two groups exclude each other: one for the formations that fight, the other for the
        // rest.
        window.SetHidableControl<PnxGroup>("5554_GRP_CurFormation", isFighting);
        window.SetHidableControl<PnxGroup>("5554_GRP_SelectFormation", !isFighting);
        window.SetVisibleControl<PnxTextureTable>(SupportTable, Player.Level >= SupporterPlaces.FirstLevel);
        window.SetVisibleControl<PnxLabel>("5554_LBL_SupportOpens", Player.Level < SupporterPlaces.FirstLevel);
        UpdateContentsGroup(window, "5554_GRP_Disposition", _FIN_POS_ID, formation);
        // No event is raised, because the click handler of this table calls this method again.
        if (isFighting)
            fighting.SelectByKeyValue(formation, raiseEvent: false);
        MarkPlaces(window, TroopsWindow.GetSelectedCommanderInCommanderListT());
        TroopsWindow.People?.Refresh();
        SetBuffs.Update_5559_WIN_DispositionBuff();
        Player.CheckSpecialQuestComplete(Deed.SeeFormation);
    }

    /// <summary>Highlights the place of the selected commander. The buttons that remove him are only enabled if he has one.</summary>
    static void MarkPlaces(PnxWindow window, long commander)
    {
        // A commander stands in one of the two tables at most times, so both get the same id, and
        // the marks follow him between places and supporters.
        foreach (var table in (string[])[PlaceTable, SupportTable])
            window.GetControlByType<PnxTextureTable>(table)?.Update_Selected_ItemAll(commander, raiseEvent: false);
        // This button looks only at the formation on show, the next one at all formations. For a
        // commander who stands only in another formation, just the second is enabled.
        window.SetEnableControl<PnxButton>("5554_BTN_DispositionCancel", commander > 0 && Player.IsCMDInPos(commander, Player.CurSelectedFormationID));
        window.SetEnableControl<PnxButton>("5554_BTN_AllDispositionCancel", IsInAny(commander));
    }

    /// <summary>Whether a commander is in any formation.</summary>
    public static bool IsInAny(long commander) => commander > 0 && (Player.RequestAllSubCmdPos(commander, out var isLast).Count > 0 || isLast);

    /// <summary>Called when the server has changed a formation, or which of them are used in battles.</summary>
    [OnRecordChanged(_FIN_POS_UNIQID)]
    [OnVarChanged(_FIN_PC_POS_UNIQID)]
    [OnVarChanged(_FIN_PC_DEFPOS_UNIQID)]
    [OnVarChanged(_FIN_PC_ATTACK_POWER)]
    [OnVarChanged(_FIN_PC_CURRENT_POWER)]
    public static void FormationChanged()
    {
        // The tab is redrawn only while it is open, but the separate formation window is updated
        // in either case.
        if (TroopsWindow.Window is { } window && TroopsWindow.Tab == TroopsWindow.DispositionTab)
        {
            UpdateDispositionUI(window);
            // Has to be read before the lesson takes its step, which may switch the hint off. The
            // window is left only if the hint was on before, is off afterwards, and no other
            // pointer has more to do.
            var wasShown = CursorHints.Instance.IsDispositionTutorialUI;
            TroopsLessons.QuestHighLightWindowTglStep(window);
            if (wasShown && !CursorHints.Instance.IsDispositionTutorialUI && !ArmyPointers.HasMoreToDo())
                WayOut.LeaveWhenDone(TroopsWindow.Path);
        }
        FormationWindow.Update_5573_WIN_Formation();
    }

    /// <summary>
    /// Row 0 is the formation for attack and row 1 the one for defence. The icons rely on this
    /// order.
    /// </summary>
    static void Rows_5554_TXT_CurFormation(PnxTextureTable table) => table.Fill(Fighting, _FIN_POS_ID);

    static void Clicked_5554_TXT_CurFormation(PnxTextureTable table, long formation)
    {
        // Set first, because UpdateDispositionUI reads the formation from here and not from a
        // parameter.
        Player.CurSelectedFormationID = formation;
        UpdateDispositionUI(table.ParentWindow!);
        FormationWindow.TurnToFormation(formation);
        FormationWindow.Update_5573_WIN_Formation();
    }

    static void Rows_5554_TST_Disposition(PnxTextureTable table, long formation) => FillPlaces(table, formation, 0, FormationPos.Main);

    /// <summary>
    /// Fills the table with the places from first up to, but not including, end. Rows count from 0
    /// again: with first 9 and end 12, places 9, 10 and 11 become rows 0, 1 and 2.
    /// </summary>
    public static void FillPlaces(PnxTextureTable table, long formation, int first, int end)
    {
        // The key of a row is the commander's id, which is why the handlers for clicks and drags
        // receive a commander, and 0 for an empty place.
        table.IntKeyVarName = _FIN_CMD_ID;
        table.InitDataWithoutDelete();
        // The record is looked up in the condition, so a missing formation leaves the table
        // without rows. Negative ids are written as 0. Rows that start after place 0, as for
        // supporters, count as having data even when empty.
        for (var place = first; place < end && Player.MyNation?.GetFormationPosByUNIQ(formation) is { } record; place++)
            table.AddData(place - first, null, Math.Max(0, record[place]), isHavingData: record[place] > 0 || first > 0);
        table.ReMakeTable();
    }

    /// <summary>A click in the formation selects the commander in the list, because all tabs use that selection. An empty place changes nothing.</summary>
    [Serves(SupportTable)]
    static void Clicked_5554_TST_Disposition(PnxTextureTable table, long commander)
    {
        // Choosing in the list changes the selection for all tabs. For an empty place, MarkPlaces
        // sets the highlight back to the commander who is still selected.
        if (commander > 0)
            CommanderList.Instance.Choose(commander);
        else
            MarkPlaces(table.ParentWindow!, TroopsWindow.GetSelectedCommanderInCommanderListT());
    }

    [Serves(SupportTable)]
    static void Lifted_5554_TST_Disposition(long commander) => CommanderList.Instance.Choose(commander);

    /// <summary>Whether a place accepts the dragged commander. In a full formation, a new one can only replace another.</summary>
    static bool Takes_5554_TST_Disposition(PnxTextureTable places, int place)
    {
        var formation = Player.CurSelectedFormationID;
        // One of three things is enough: the place is taken, the dragged commander already has a
        // main place, or there is still room. With 5 of 5 places used, a commander from the list
        // can only go onto a taken place, while one inside may also move to an empty one. A
        // supporter counts as new here. Without a nation the comparisons with null are false.
        return TroopsWindow.Carried > 0 && (places.GetSortData(place) is { KeyValue: > 0 }
            || Player.MyNation?.GetPosIndexOfCommander(formation, TroopsWindow.Carried) is > 0 and <= FormationPos.Main
            || Player.MyNation?.GetCountCMDOnFormation(formation) < Player.GetDispositionMaxNumber());
    }

    /// <summary>Whether a place accepts the commander whom the player drags: only if the place was bought.</summary>
    static bool Takes_5554_TXT_DispositionSupport(int place) => TroopsWindow.Carried > 0 && place < Player.Amount(_FIN_PC_CHEER_COUNT);

    static void Dropped_5554_TST_Disposition(int place)
    {
        // Drops are ignored while commanders are being merged.
        if (TroopsWindow.Carried is not (> 0 and var commander) || Merging.Instance.IsMerging)
            return;
        // The lesson counts the drop itself, even if a warning follows and the player then
        // declines.
        if (Player.IsBusyWith(LessonOf.Places))
            Player.CheckSpecialQuestComplete(Deed.PlaceCommander);
        // If there is a warning, nothing is sent here. PlaceAllTheSame sends the same request
        // after the player's answer.
        if (CheckDispositionCmdMos(commander, place, Player.GetPlayerData(commander, _FIN_CUR_TMOS)))
            Placing.RequestMoveDispositionCmd(place, commander, isSupporter: false);
    }

    static void Dropped_5554_TXT_DispositionSupport(int place)
    {
        // Supporters are placed without the warning about troops.
        if (TroopsWindow.Carried is > 0 and var commander && !Merging.Instance.IsMerging)
            Placing.RequestMoveDispositionCmd(place, commander, isSupporter: true);
    }

    /// <summary>Warns new players of troops that shoot in the first line, and of others behind it that can't reach the enemy.</summary>
    static bool CheckDispositionCmdMos(long commander, int index, long troops)
    {
        // True means that the caller may place the commander at once, false that a question has
        // been asked instead.
        if (Player.Level > LastWarnedLevel)
            return true;
        var warning = WarningOf(troops, index);
        if (warning != null)
            MsgSystem.Ask(warning, [commander, index]);
        return warning is null;
    }

    /// <summary>The id of the warning about troops in a place; null if they fit.</summary>
    public static string? WarningOf(long troops, int place)
    {
        const long nearestEnemy = 3;
        // Places count from 0 here but from 1 in the battle rules, so place 4 is asked about as 5.
        // In the first line only shooting matters, and behind it only the reach.
        if (BattlePlaces.Line(place + 1) == 1)
            return CommanderRules.Shoots(Data.Tables, troops) ? "NSYS_FORMATION_LONGDISTANCE" : null;
        // Troops without a battle skill give null, which isn't false, so they get no warning.
        return BattleSkill.Of(Data.Tables, Data.GetCSVIntData("Mos", "MOS_TASK_BS", troops))?.Reaches(place + 1, nearestEnemy) == false
            ? "NSYS_FORMATION_SHORTDISTANCE" : null;
    }

    /// <summary>
    /// The parameters come in the order of the list given to MsgSystem.Ask: commander, then place.
    /// </summary>
    [DialogAnswer("NSYS_FORMATION_LONGDISTANCE")]
    [DialogAnswer("NSYS_FORMATION_SHORTDISTANCE")]
    static void PlaceAllTheSame(long commander, long index) => Placing.RequestMoveDispositionCmd((int)index, commander, isSupporter: false);

    static void DoubleClicked_5554_TST_Disposition(long commander) => SubDispositionCmd(commander);

    static void DoubleClicked_5554_TXT_DispositionSupport(long commander) => SubDispositionSupportorCmd(commander);

    /// <summary>Removes a commander from the formation. The last one of a formation that fights must stay.</summary>
    static void SubDispositionCmd(long commander)
    {
        if (commander < 1)
            return;
        // Only main places need this check. Supporters skip it and go straight to the request.
        if (Player.CheckMinCMDInfaultPos(Player.CurSelectedFormationID))
            SubDispositionSupportorCmd(commander);
        else
            MsgSystem.OnMsg("NSYS_NOFORMATION_CMD_MINIMUM");
    }

    /// <summary>
    /// Sends the removal for supporters and, after the check above, for main places too. Place -1
    /// means out of the formation, and the shown formation's id has to be converted to its unique
    /// id first.
    /// </summary>
    static void SubDispositionSupportorCmd(long commander)
    {
        if (commander > 0)
            CSGameConnector.Instance.RequestConfirmCMDPOS(-1, commander, Player.ConvertFormIDToPosUniqID(Player.CurSelectedFormationID));
    }

    static void ButtonClicked_5554_BTN_DispositionCancel()
    {
        var commander = TroopsWindow.GetSelectedCommanderInCommanderListT();
        // If the record doesn't list the commander, or there is no record, he is treated as a
        // supporter and no minimum is checked.
        if (Player.MyNation?.GetFormationPosByUNIQ(Player.CurSelectedFormationID)?.IsHavingCommander(commander) == true)
            SubDispositionCmd(commander);
        else
            SubDispositionSupportorCmd(commander);
    }

    static void ButtonClicked_5554_BTN_AllDispositionCancel()
    {
        if (TroopsWindow.GetSelectedCommanderInCommanderListT() is > 0 and var commander)
            LeaveFormations(commander);
    }

    /// <summary>Removes a commander from all formations, except for one that would be empty without him.</summary>
    public static void LeaveFormations(long commander)
    {
        // This only finds the formations he can leave, and IsInAny uses it just to ask. The loop
        // sends the removals, and its ids go out without conversion.
        var left = Player.RequestAllSubCmdPos(commander, out var isLast);
        foreach (var formation in left)
            CSGameConnector.Instance.RequestConfirmCMDPOS(-1, commander, formation);
        // The message can appear although he has left other formations, because it concerns only
        // the one that keeps him.
        if (isLast)
            MsgSystem.OnMsg("NSYS_NOFORMATION_CMD_MINIMUM");
    }

    static void ButtonClicked_5554_BTN_Offense(long formation) => LetFight(formation, isAttack: true);

    static void ButtonClicked_5554_BTN_Defense(long formation) => LetFight(formation, isAttack: false);

    /// <summary>Makes a formation the one for attack or for defence. An empty one is refused.</summary>
    public static void LetFight(long formation, bool isAttack)
    {
        // A formation that already has this role causes no request and no message.
        if (isAttack ? Player.IsEqualPosUniqOffenseID(formation) : Player.IsEqualPosUniqDefenseID(formation))
            return;
        // Checked before either request, so an empty formation can't replace the one in use.
        if (!Player.CheckUseDisposition(formation))
            MsgSystem.OnMsg("NSYS_NOFORMATION_CMD_MINIMUM");
        else if (isAttack)
            CSGameConnector.Instance.RequestUseDispositionOffense(Player.ConvertFormIDToPosUniqID(formation));
        else
            CSGameConnector.Instance.RequestUseDispositionDefense(Player.ConvertFormIDToPosUniqID(formation));
    }

    [Serves("5554_BOX_SubFormationIcon")]
    static ControlContent Onxxx_5554_BOX_InFormationIcon(int row) =>
        ControlContent.Picture(row == 0 ? "CompulsoryImg/Icon/Icon_64_Offense_01" : "CompulsoryImg/Icon/Icon_64_Defense_01");

    [Serves("5554_LBL_SubFormationName", "5573_LBL_InName")]
    static string? Onxxx_5554_LBL_InFormationName(long formation) => Data.GetKoreanName("Formation", "FORM_NAME", formation);

    [Serves("5554_LBL_SubFormationDesc", "5573_LBL_InDesc")]
    static string? Onxxx_5554_LBL_InFormationDesc(long formation) => Data.GetKoreanName("Formation", "FORM_DESC", formation);

    static string Onxxx_5554_LBL_InFormationPower(PnxControl label, int row) =>
        $"{Text(3900658)}: {CSUtils.GetString_Currency(Player.Amount(row == 0 ? _FIN_PC_CURRENT_POWER : _FIN_PC_ATTACK_POWER))}";

    static string Onxxx_5554_LBL_OwnDisposition() => Text(3900349) + Player.GetDispositionMaxNumber();

    /// <summary>
    /// Stays blank when there is no further level that brings another place.
    /// </summary>
    static string Onxxx_5554_LBL_DispositionDesc() =>
        Player.NextDispositionLevel is > 0 and var level ? $"{Text(3900665)} {level}" : "";

    static string? Onxxx_5554_BTN_AllDispositionCancel() => Text(GlobalConfig.Instance.IsMobile ? 3901072 : 3901074);

    /// <summary>
    /// Turns the variable with a formation's unique id into its _FIN_POS_ID, the kind of id that
    /// CurSelectedFormationID holds. Without a nation or a record the result is 0.
    /// </summary>
    static long LayoutOf(long chosen) => Player.MyNation?.GetFormationPosByUNIQ(Player.Amount(chosen))?.GetVarValue(_FIN_POS_ID) ?? 0;
}
