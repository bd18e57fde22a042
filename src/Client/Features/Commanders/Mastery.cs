using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.CommanderPictures;
using static ZPGUIManager.GUIManager;
using static ZPGUIManager.MasteryShow;

namespace ZPGUIManager;

/// <summary>Mastery: up to four commanders teach one, and retire.</summary>
sealed class Mastery : WindowCode<Mastery>
{
    public readonly MasteryLesson m_Lesson = new();

    long MasteryOfTeachers => m_Lesson.Present.Sum(teacher => MasteryRules.LeftBy(Data.Tables, teacher));

    public void PlacePupil(long id)
    {
        if (!m_Lesson.Takes(id) || Player.GetCommander(id) is not { } commander)
            return;
        if (MasteryRules.Refusal(Data.Tables, commander) is { } refusal)
        {
            // Who has nothing more to learn may have a step of his career before him.
            if (Array.Find(Careers.Instance.m_Careers, step => CareerRules.Refusal(Data.Tables, step.Step, commander) is null) is not { } next)
            {
                MsgSystem.OnMsg(refusal);
                return;
            }
            Gui.OpenTab(StrengthenCmdWindow.Window, next.Tab);
            Careers.PlaceInCareer(next, id, isColleague: false);
            return;
        }
        (m_Lesson.Pupil, m_Lesson.Result) = (id, "");
        ShowLesson(StrengthenCmdWindow.Window);
    }

    public void PlaceTeacher(long id, int place)
    {
        if (m_Lesson.Pupil == 0 || !m_Lesson.Takes(id) || Player.GetCommander(id) is not { } commander)
            return;
        if (MasteryRules.RefusalOfTeacher(Data.Tables, commander) is { } refusal)
            MsgSystem.OnMsg(refusal, commander.OriginCMDID);
        else if (place < 0)
            MsgSystem.OnMsg("TEXTBOX_TEACHERS_FULL");
        else if (StrengthenCmdWindow.CanLeave(id))
        {
            (m_Lesson.Teachers[place], m_Lesson.Result) = (id, "");
            ShowLesson(StrengthenCmdWindow.Window);
        }
    }

    public void ShowLesson(PnxWindow? window)
    {
        if (window is null)
            return;
        if (Player.GetCommander(m_Lesson.Pupil) is null)
            m_Lesson.Pupil = 0;
        foreach (ref var teacher in m_Lesson.Teachers.AsSpan())
            teacher = Player.GetCommander(teacher) is null ? 0 : teacher;
        UpdateContentsGroup(window, "5361_GRP_StrengthenCmdInfo", _FIN_CMD_ID, m_Lesson.Pupil);
        for (var place = 0; place < m_Lesson.Teachers.Length; place++)
            UpdateContentsGroup(window, $"5361_GRP_CmdSlot{place + 1}", _FIN_CMD_ID, m_Lesson.Teachers[place]);
        UpdateContentsGroup(window, "5361_GRP_KindOfCmd");
        window.SetEnableControl<PnxButton>("5361_BTN_UpgradeCmd", m_Lesson is { Pupil: > 0, IsRunning: false } && m_Lesson.Present.Any());
    }

    void Dropped_5361_BOX_ResultCmd() => PlacePupil(StrengthenCmdWindow.CarriedCandidate);

    [Serves("5361_BOX_SlotData2..4")]
    void Dropped_5361_BOX_SlotData1(PnxControl place) => PlaceTeacher(StrengthenCmdWindow.CarriedCandidate, place.Name[^1] - '1');

    /// <summary>Without a pupil there is nothing to teach.</summary>
    void DoubleClicked_5361_BOX_ResultCmd()
    {
        if (m_Lesson.IsRunning)
            return;
        m_Lesson.Clear();
        ShowLesson(StrengthenCmdWindow.Window);
    }

    [Serves("5361_BOX_SlotData2..4")]
    void DoubleClicked_5361_BOX_SlotData1(PnxControl place)
    {
        if (m_Lesson.IsRunning)
            return;
        m_Lesson.Teachers[place.Name[^1] - '1'] = 0;
        ShowLesson(StrengthenCmdWindow.Window);
    }

    /// <summary>Nobody retires unasked. The question names all, and tells when one of them is worth more than others, or will be needed.</summary>
    void ButtonClicked_5361_BTN_UpgradeCmd()
    {
        var teachers = m_Lesson.Present.ToList();
        if (m_Lesson.Pupil == 0 || m_Lesson.IsRunning || teachers.Count == 0)
            return;
        var names = string.Join(", ", teachers.Select(one => CommanderNames.Onxxx_CmdID_LBL_CmdName(one.CMDID)));
        if (m_Lesson.LastColleague is { Grade: > LastOrdinaryGrade } needed)
        {
            MsgSystem.OnMsgWithString("NSYS_CMDREINFORCE_NEEDED_WARNING", [m_Lesson.Pupil, .. m_Lesson.Teachers], names, CommanderNames.Onxxx_CmdID_LBL_CmdName(needed.CMDID));
            return;
        }
        var question = teachers.Exists(one => one.Grade > LastOrdinaryGrade) ? "NSYS_CMDREINFORCE_GRADE_WARNING"
            : teachers.Exists(one => one.EnchantLevel > 0) ? "NSYS_CMDREINFORCE_REINFORCED_WARNING"
            : "NSYS_CMDREINFORCE_WARNING";
        MsgSystem.OnMsgWithString(question, [m_Lesson.Pupil, .. m_Lesson.Teachers], names);
    }

    [DialogAnswer("NSYS_CMDREINFORCE_NEEDED_WARNING")]
    [DialogAnswer("NSYS_CMDREINFORCE_GRADE_WARNING")]
    [DialogAnswer("NSYS_CMDREINFORCE_REINFORCED_WARNING")]
    [DialogAnswer("NSYS_CMDREINFORCE_WARNING")]
    void RequestMasteryCommanderUI(DialogAnswer answer)
    {
        long[] asked = [.. answer.Window.Param.Param?.OfType<long>() ?? []];
        if (answer.IsYes && StrengthenCmdWindow.Window is { } window && !m_Lesson.IsRunning && asked.SequenceEqual([m_Lesson.Pupil, .. m_Lesson.Teachers]))
            m_Lesson.Show = window.Run(Teach(window));
    }

    /// <summary>They put their heads together, and then the server is asked. If it never answers, the window is free again after a while.</summary>
    IEnumerable<Wait> Teach(PnxWindow window)
    {
        window.SetEnableControl<PnxButton>("5361_BTN_UpgradeCmd", false);
        Sounds.PlayOnce("Effect/UI2/e_upgrade");
        TableOf(window)?.StartGroupMove(1 + Array.FindIndex(m_Lesson.Teachers, teacher => teacher > 0));
        yield return Wait.Seconds(SecondsToGather);
        StartEffectStrengthenCmd();
        yield return Wait.Seconds(SecondsOfLight + AnswerLimit);
        OnReceivedStopMasteryEffect();
    }

    [DelayedCall("StartEffectStrengthenCmd")]
    static void StartEffectStrengthenCmd()
    {
        if (StrengthenCmdWindow.Window is not { } window)
            return;
        Light(window, isOn: true);
        KXTimer.CancelReserveFunctions("EndEffectStrengthenCmd");
        KXTimer.ReserveFunctions(SecondsOfLight, "EndEffectStrengthenCmd");
    }

    /// <summary>The light goes out, and the server is asked, unless the player has left the lesson.</summary>
    [DelayedCall("EndEffectStrengthenCmd")]
    void EndEffectStrengthenCmd()
    {
        if (StrengthenCmdWindow.Window is not { } window)
            return;
        Light(window, isOn: false);
        if (m_Lesson.IsRunning)
            CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_CMDREINFORCE_PAR5, [m_Lesson.Pupil, .. m_Lesson.Teachers]);
    }

    [OnCommand(PacketCommandID.PCCOMMAND_GC_REQ_CMDREINFORCE_PAR3)]
    void OnReceivedUpgradeCommander(long commander, long levels, long bonusExp)
    {
        if (StrengthenCmdWindow.Window is not { } window || commander != m_Lesson.Pupil)
            return;
        OnReceivedStopMasteryEffect();
        Sounds.PlayOnce("Effect/UI2/e_upgrade_success");
        m_Lesson.Result = WhatItBrought(commander, levels);
        Gui.UpdateContentsControl(window.GetControl("5361_LBL_Taught")!, 0, 0);
        if (bonusExp <= 0)
            return;
        window.GetControl("5361_BOX_ResultBonus")?.Text = $"{Text(5361911)} +{CSUtils.GetString_Currency(bonusExp)}";
        OnStrengthenCmdBonus();
    }

    /// <summary>Shows for a moment what the pupil has learned beyond the lesson.</summary>
    [DelayedCall("StrengthenCmdBonus")]
    static void OnStrengthenCmdBonus()
    {
        if (StrengthenCmdWindow.Window?.GetControlByType<PnxBox>("5361_BOX_ResultBonus") is not { } sign)
            return;
        sign.Visible = true;
        sign.SetDelayHidable(false, SecondsOfBonus);
    }

    /// <summary>The lesson is over, and nothing of it is left to see.</summary>
    [DelayedCall("MasteryCmdUpdateGauge")]
    void EndLesson()
    {
        OnReceivedStopMasteryEffect();
        StrengthenCmdWindow.Window?.SetHidableControl<PnxBox>("5361_BOX_ResultBonus", false);
    }

    /// <summary>Back to their places, and those who have retired are gone.</summary>
    [OnCommand(PacketCommandID.PCCOMMAND_GC_CMDREINFORCE_FAILED_PAR0)]
    void OnReceivedStopMasteryEffect()
    {
        m_Lesson.Show?.Stop();
        m_Lesson.Show = null;
        if (StrengthenCmdWindow.Window is not { } window)
            return;
        Light(window, isOn: false);
        TableOf(window)?.EndGropuMove();
        Array.Clear(m_Lesson.Teachers);
        if (StrengthenCmdWindow.CurrentCareer is null)
            ShowLesson(window);
    }

    /// <summary>The level that a lesson leads to. What the next one brings can be seen before there is any teacher.</summary>
    long LevelAfter(Commander pupil) => MasteryOfTeachers is > 0 and var taught
        ? MasteryRules.After(Data.Tables, pupil, taught).Level
        : Math.Min(pupil.EnchantLevel + 1, MasteryRules.LimitOf(pupil));

    /// <summary>What the last lesson brought. Before one, how much of it would be more than the pupil can take in.</summary>
    string Onxxx_5361_LBL_Taught(PnxLabel label)
    {
        var lost = m_Lesson.Result == "" && Player.GetCommander(m_Lesson.Pupil) is { } pupil ? MasteryRules.Lost(Data.Tables, pupil, MasteryOfTeachers) : 0;
        label.Style.Normal.TextColor = lost > 0 ? CSColors.PinkColor : CSColors.GreenColor;
        return lost > 0 ? $"{CSUtils.GetString_Currency(lost)}{Text(5361913)}" : m_Lesson.Result;
    }

    string Onxxx_5361_LBL_TotalSlotExp() => MasteryOfTeachers is > 0 and var total ? $"+{CSUtils.GetString_Currency(total)}" : "";

    string? Onxxx_5361_LBL_Mastery() => m_Lesson.Pupil > 0 ? Text(5361902) : "";

    string Onxxx_5361_LBL_CurExp()
    {
        var (now, most) = MasteryInSight;
        return most == 0 ? "" : $"{CSUtils.GetString_Currency(now)}/{CSUtils.GetString_Currency(most)}";
    }

    void Onxxx_5361_GAU_CurGauge(PnxGauge gauge)
    {
        var (now, most) = MasteryInSight;
        WindowLook.UpdateGaugeBar(gauge, Math.Min(now, most), Math.Max(most, 1));
    }

    /// <summary>What the pupil will have, and what the next level takes.</summary>
    (long Now, long Most) MasteryInSight => Player.GetCommander(m_Lesson.Pupil) is not { } pupil ? default
        : MasteryRules.Needed(Data.Tables, pupil, pupil.EnchantLevel + 1) is var most && pupil.EnchantLevel >= MasteryRules.LimitOf(pupil) ? (most, most)
        : (pupil.GetCount(_FIN_CMD_MASTERY) + MasteryOfTeachers, most);

    static string? Onxxx_5361_LBL_CurLevel(long commander) => commander > 0 ? Text(3900636) : "";

    static string? Onxxx_5361_LBL_NextLevel(long commander) => commander > 0 ? Text(3900637) : "";

    static string? Onxxx_5361_LBL_ResultEmpty(long commander) => commander > 0 ? "" : Text(3900639);

    [Serves("5361_LBL_SlotEmpty2..4")]
    static string? Onxxx_5361_LBL_SlotEmpty1(long commander) => commander > 0 ? "" : Text(3900638);

    ControlContent Onxxx_5361_BOX_NextCmdEnchant(long commander) => ControlContent.Picture(
        Player.GetCommander(commander) is { } pupil ? Data.GetCSVData("CMDMastery", "CMDMSTR_ICON", LevelAfter(pupil) + 1) : NoPicture);

    string? Onxxx_5361_LBL_NextRating(long commander) =>
        Player.GetCommander(commander) is { } pupil ? Data.GetKoreanName("CMDMastery", "CMDMSTR_NAME", LevelAfter(pupil) + 1) : "";

    string Onxxx_5361_LBL_NextStr(long commander) => StrengthAfter(commander, 3900633, _FIN_CMD_STR, gain => gain.Force);

    string Onxxx_5361_LBL_NextInt(long commander) => StrengthAfter(commander, 3900634, _FIN_CMD_INT, gain => gain.Wits);

    string Onxxx_5361_LBL_NextWil(long commander) => StrengthAfter(commander, 3900635, _FIN_CMD_WIL, gain => gain.Will);

    string StrengthAfter(long commander, long name, long var, Func<(long Force, long Wits, long Will), long> part) => Player.GetCommander(commander) is { } pupil
        ? $"{Text(name)}: {pupil.GetCount(var) + (LevelAfter(pupil) - pupil.EnchantLevel) * part(MasteryRules.Gain(Data.Tables, pupil))}"
        : "";
}

file static class MasteryShow
{
    /// <summary>Whoever has more stars is missed.</summary>
    public const long LastOrdinaryGrade = 4;

    public const double SecondsToGather = 1.4;
    public const double SecondsOfLight = 1.6;
    public const double AnswerLimit = 10;
    public const float SecondsOfBonus = 2;

    public static ActionStrengthenCmdMove? TableOf(PnxWindow window) => window.Owner.FirstBelow<ActionStrengthenCmdMove>();

    public static void Light(PnxWindow window, bool isOn)
    {
        if (window.GetControlByType<PnxAniBox>("5361_BOX_EffectAni") is not { } light)
            return;
        light.Visible = isOn;
        WindowLook.PlayWhile(light, isOn);
    }

    public static string WhatItBrought(long id, long levels)
    {
        if (CSPlayer.Instance.GetCommander(id) is not { } pupil)
            return "";
        var name = CSVDataParser.Instance.GetKoreanName("Commander2", "CMD_STRING", pupil.OriginCMDID);
        if (levels < 1)
            return $"{name}: {GUIManager.Text(5361912)}";
        var (force, wits, will) = MasteryRules.Gain(CSVDataParser.Instance.Tables, pupil);
        return $"{name}: {CSVDataParser.Instance.GetKoreanName("CMDMastery", "CMDMSTR_NAME", pupil.EnchantLevel + 1)}. "
            + $"{GUIManager.Text(3900633)} +{levels * force}, {GUIManager.Text(3900634)} +{levels * wits}, {GUIManager.Text(3900635)} +{levels * will}";
    }
}
