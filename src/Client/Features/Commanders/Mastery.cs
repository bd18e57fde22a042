using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>Mastery: up to four commanders teach another one, and retire.</summary>
sealed class Mastery : WindowCode<Mastery>
{
    /// <summary>Commanders with more stars are valuable, so there is a warning before they retire.</summary>
    const long LastOrdinaryGrade = 4;

    const double SecondsToGather = 1.4;
    const double SecondsOfLight = 1.6;
    const float SecondsOfBonus = 2;

    public MasteryLesson Lesson { get; } = new();

    public void PlacePupil(long id)
    {
        if (!Lesson.Takes(id) || Player.GetCommander(id) is not { } commander)
            return;
        if (MasteryRules.Refusal(Data.Tables, commander) is { } refusal)
        {
            // A commander who can't learn more may be ready for a step of his career. Its tab opens then.
            if (Careers.Instance.Steps.FirstOrDefault(career => CareerRules.Refusal(Data.Tables, career.Step, commander) is null) is not { } next)
            {
                MsgSystem.OnMsg(refusal);
                return;
            }
            Gui.OpenTab(StrengthenCmdWindow.Window, next.Tab);
            Careers.Place(next, id, isColleague: false);
            return;
        }
        (Lesson.Pupil, Lesson.HasResult) = (id, false);
        Show();
    }

    /// <summary>Selects a commander as a teacher, in the first free place.</summary>
    public void PlaceTeacher(long id) => PlaceTeacher(id, Lesson.FreePlace);

    void PlaceTeacher(long id, int place)
    {
        if (Lesson.Pupil == 0 || !Lesson.Takes(id) || Player.GetCommander(id) is not { } commander)
            return;
        if (MasteryRules.RefusalOfTeacher(Data.Tables, commander) is { } refusal)
            MsgSystem.OnMsg(refusal, commander.OriginCMDID);
        else if (place < 0)
            MsgSystem.OnMsg("TEXTBOX_TEACHERS_FULL");
        else if (StrengthenCmdWindow.CanLeave(id))
        {
            (Lesson.Teachers[place], Lesson.HasResult) = (id, false);
            Show();
        }
    }

    public void Show()
    {
        if (StrengthenCmdWindow.Window is not { } window)
            return;
        if (Player.GetCommander(Lesson.Pupil) is null)
            Lesson.Pupil = 0;
        foreach (ref var teacher in Lesson.Teachers.AsSpan())
            teacher = Player.GetCommander(teacher) is null ? 0 : teacher;
        UpdateContentsGroup(window, "5361_GRP_StrengthenCmdInfo", _FIN_CMD_ID, Lesson.Pupil);
        for (var place = 0; place < Lesson.Teachers.Length; place++)
            UpdateContentsGroup(window, $"5361_GRP_CmdSlot{place + 1}", _FIN_CMD_ID, Lesson.Teachers[place]);
        UpdateContentsGroup(window, "5361_GRP_KindOfCmd");
        window.SetEnableControl<PnxButton>("5361_BTN_UpgradeCmd", Lesson is { Pupil: > 0, IsRunning: false } && Lesson.Present.Any());
    }

    /// <summary>Cancels the lesson and moves the teachers back. Called when the player has opened another tab or closed the window.</summary>
    public void BreakOff()
    {
        Lesson.Clear();
        ClearTable();
    }

    static void ClearTable()
    {
        if (StrengthenCmdWindow.Window is not { } window)
            return;
        Light(window, isOn: false);
        TableOf(window)?.EndGropuMove();
    }

    void Dropped_5361_BOX_ResultCmd() => PlacePupil(StrengthenCmdWindow.CarriedCandidate);

    [Serves("5361_BOX_SlotData2..4")]
    void Dropped_5361_BOX_SlotData1(PnxControl place) => PlaceTeacher(StrengthenCmdWindow.CarriedCandidate, place.Name[^1] - '1');

    /// <summary>Removes the pupil. The teachers go with him.</summary>
    void DoubleClicked_5361_BOX_ResultCmd()
    {
        if (Lesson.IsRunning)
            return;
        Lesson.Clear();
        Show();
    }

    [Serves("5361_BOX_SlotData2..4")]
    void DoubleClicked_5361_BOX_SlotData1(PnxControl place)
    {
        if (Lesson.IsRunning)
            return;
        Lesson.Teachers[place.Name[^1] - '1'] = 0;
        Show();
    }

    /// <summary>Asks for confirmation, because the teachers retire. The question names them, and warns if one of them is valuable or will be needed.</summary>
    void ButtonClicked_5361_BTN_UpgradeCmd()
    {
        var teachers = Lesson.Present.ToList();
        if (Lesson.Pupil == 0 || Lesson.IsRunning || teachers.Count == 0)
            return;
        var names = string.Join(", ", teachers.Select(one => CommanderNames.Onxxx_CmdID_LBL_CmdName(one.CMDID)));
        if (Lesson.LastColleague is { Grade: > LastOrdinaryGrade } needed)
        {
            MsgSystem.Ask("NSYS_CMDREINFORCE_NEEDED_WARNING", [Lesson.Pupil, .. Lesson.Teachers], names,
                CommanderNames.Onxxx_CmdID_LBL_CmdName(needed.CMDID));
            return;
        }
        var question = teachers.Exists(one => one.Grade > LastOrdinaryGrade) ? "NSYS_CMDREINFORCE_GRADE_WARNING"
            : teachers.Exists(one => one.EnchantLevel > 0) ? "NSYS_CMDREINFORCE_REINFORCED_WARNING"
            : "NSYS_CMDREINFORCE_WARNING";
        MsgSystem.Ask(question, [Lesson.Pupil, .. Lesson.Teachers], names);
    }

    [DialogAnswer("NSYS_CMDREINFORCE_NEEDED_WARNING")]
    [DialogAnswer("NSYS_CMDREINFORCE_GRADE_WARNING")]
    [DialogAnswer("NSYS_CMDREINFORCE_REINFORCED_WARNING")]
    [DialogAnswer("NSYS_CMDREINFORCE_WARNING")]
    void RequestMasteryCommanderUI(long[] asked)
    {
        if (StrengthenCmdWindow.Window is not { } window || Lesson.IsRunning || !asked.SequenceEqual([Lesson.Pupil, .. Lesson.Teachers]))
            return;
        Lesson.LevelBefore = Player.GetCommander(Lesson.Pupil)?.EnchantLevel ?? 0;
        Lesson.Show = window.Run(Teach(window));
    }

    /// <summary>Shows the teachers moving together. The request is sent after that.</summary>
    IEnumerable<Wait> Teach(PnxWindow window)
    {
        window.SetEnableControl<PnxButton>("5361_BTN_UpgradeCmd", false);
        Sounds.PlayOnce("Effect/UI2/e_upgrade");
        TableOf(window)?.StartGroupMove(1 + Array.FindIndex(Lesson.Teachers, teacher => teacher > 0));
        yield return Wait.Seconds(SecondsToGather);
        Light(window, isOn: true);
        yield return Wait.Seconds(SecondsOfLight);
        EndEffectStrengthenCmd();
        yield return UnderWay.Instance.UntilDone();
        OnReceivedStopMasteryEffect();
    }

    /// <summary>Shows the light of a lesson, for scripts. Lessons of players show it without this call.</summary>
    [DelayedCall("StartEffectStrengthenCmd")]
    static void StartEffectStrengthenCmd()
    {
        if (StrengthenCmdWindow.Window is not { } window)
            return;
        Light(window, isOn: true);
        KXTimer.ReserveFunctions(SecondsOfLight, "EndEffectStrengthenCmd");
    }

    /// <summary>Ends the light, and sends the request unless the player has cancelled the lesson.</summary>
    [DelayedCall("EndEffectStrengthenCmd")]
    void EndEffectStrengthenCmd()
    {
        if (StrengthenCmdWindow.Window is not { } window)
            return;
        Light(window, isOn: false);
        if (Lesson.IsRunning)
            CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_CMDREINFORCE_PAR5, [Lesson.Pupil, .. Lesson.Teachers]);
    }

    [OnCommand(PacketCommandID.PCCOMMAND_GC_REQ_CMDREINFORCE_PAR3)]
    void OnReceivedUpgradeCommander(long commander, long _, long bonusExp)
    {
        if (StrengthenCmdWindow.Window is not { } window || commander != Lesson.Pupil)
            return;
        Lesson.HasResult = true;
        OnReceivedStopMasteryEffect();
        Sounds.PlayOnce("Effect/UI2/e_upgrade_success");
        if (bonusExp <= 0)
            return;
        window.GetControl("5361_BOX_ResultBonus")?.Text = $"{Text(5361911)} +{CSUtils.GetString_Currency(bonusExp)}";
        OnStrengthenCmdBonus();
    }

    /// <summary>Shows for a moment what the pupil has learned in addition.</summary>
    [DelayedCall("StrengthenCmdBonus")]
    static void OnStrengthenCmdBonus()
    {
        if (StrengthenCmdWindow.Window?.GetControlByType<PnxBox>("5361_BOX_ResultBonus") is not { } sign)
            return;
        sign.Visible = true;
        sign.SetDelayHidable(false, SecondsOfBonus);
    }

    /// <summary>Ends the lesson, and hides what it has brought.</summary>
    [DelayedCall("MasteryCmdUpdateGauge")]
    void EndLesson()
    {
        OnReceivedStopMasteryEffect();
        StrengthenCmdWindow.Window?.SetHidableControl<PnxBox>("5361_BOX_ResultBonus", false);
    }

    /// <summary>Ends the lesson, because the teachers have retired or the server has refused it. Moves the places back and clears them.</summary>
    [OnCommand(PacketCommandID.PCCOMMAND_GC_CMDREINFORCE_FAILED_PAR0)]
    void OnReceivedStopMasteryEffect()
    {
        Lesson.Show?.Stop();
        Lesson.Show = null;
        ClearTable();
        Array.Clear(Lesson.Teachers);
        if (StrengthenCmdWindow.CurrentCareer is null)
            Show();
    }

    static ActionStrengthenCmdMove? TableOf(PnxWindow window) => window.Owner.FirstBelow<ActionStrengthenCmdMove>();

    static void Light(PnxWindow window, bool isOn)
    {
        if (window.GetControlByType<PnxAniBox>("5361_BOX_EffectAni") is not { } light)
            return;
        light.Visible = isOn;
        WindowLook.PlayWhile(light, isOn);
    }

    /// <summary>The result of the last lesson; empty for none. Some servers send the pupil's new level only after their answer.</summary>
    public string WhatItBrought()
    {
        if (!Lesson.HasResult || Player.GetCommander(Lesson.Pupil) is not { } pupil)
            return "";
        var levels = pupil.EnchantLevel - Lesson.LevelBefore;
        var name = Data.GetKoreanName("Commander2", "CMD_STRING", pupil.OriginCMDID);
        if (levels < 1)
            return $"{name}: {Text(5361912)}";
        var (force, wits, will) = MasteryRules.Gain(Data.Tables, pupil);
        return $"{name}: {Data.GetKoreanName("CMDMastery", "CMDMSTR_NAME", pupil.EnchantLevel + 1)}. "
            + $"{Text(3900633)} +{levels * force}, {Text(3900634)} +{levels * wits}, {Text(3900635)} +{levels * will}";
    }
}
