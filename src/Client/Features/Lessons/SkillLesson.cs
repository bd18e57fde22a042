using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>
/// When commanders have learned a second skill, a page says in the next battle when to prefer it. The lesson ends with the first one that is used.
/// </summary>
sealed class SkillLesson : WindowCode<SkillLesson>
{
    const int NewSkill = 5477905;

    /// <summary>The rows of "Growth_Commander" that are about skills of one's own and of one's troops.</summary>
    const long FirstSkill = 101, LastSkill = 105;

    static string Path => GUIPath("GUI/GUI_Kor/SCN_Global/5477_WIN_TutorialSkill");

    /// <summary>Whether a new lord has yet to use a skill that costs more than a plain blow. One lesson at a time: the boats come first.</summary>
    public static bool IsGoingOn => Player.IsBusyWith(LessonOf.Skills) && FirstBattles.Lesson == 0;

    static void ButtonClicked_5477_BTN_End() => EndSkillLesson();

    [DelayedCall(nameof(EndSkillLesson))]
    static void EndSkillLesson()
    {
        LessonPages.Close(Path, nameof(EndSkillLesson));
        CSBattleObjectMgr.Instance.ForceOffDetectMouseOnBattle = false;
    }

    [OnCommand(PacketCommandID.PCCOMMAND_GC_SELECT_TARGET_AND_SKILL_PAR2)]
    static void Explain(long attacker)
    {
        var battle = CSBattleObjectMgr.Instance;
        if (!IsGoingOn || AutomaticPlay.IsOn || !battle.IsMyCMD(attacker) || Player.GetCommander(attacker) is not { } commander
            || !Learned(commander, 0, commander.Level).Any(IsDear))
            return;
        if (LessonPages.OpenOnce(Path, "EndSkillLesson"))
            battle.ForceOffDetectMouseOnBattle = true;
    }

    /// <summary>Whether a skill costs more than a plain blow.</summary>
    public static bool IsDear(long skill) => Data.GetCSVIntData("Skill_Active", "ASK_USE_BACT", skill) > 1;

    /// <summary>Those who march out have something new to show.</summary>
    [OnVarChanged(_FIN_LV)]
    static void TellOfSkill(long level, long before, long commander)
    {
        if (!Player.IsCMDInAllPos(commander) || Player.GetCommander(commander) is not { } own)
            return;
        foreach (var skill in Learned(own, before, level))
        {
            var portrait = ImgFactory.LoadImage("Img/" + CommanderPictures.Portrait("CMD_PORTRAIT_MR", own.OriginCMDID).Value);
            RewardSlip.Show(Text(NewSkill) ?? "",
                [new RewardPart(portrait, $"{CommanderNames.GetCommanderName(own.OriginCMDID)}: {SkillTexts.NameOfActive(skill)}")]);
        }
    }

    /// <summary>The skills that open to a commander above one level, up to another.</summary>
    static IEnumerable<long> Learned(Commander commander, long above, long upTo)
    {
        for (var growth = FirstSkill; growth <= LastSkill; growth++)
        {
            if (Data.GetCSVIntData("Growth_Commander", "GROW_CMD_REQ_LV", growth) is var opens && opens > above && opens <= upTo
                && CommanderGrowth.SkillOf(growth) is { } slot && commander.GetVarValue(slot.Var) is > 0 and var skill)
                yield return skill;
        }
    }
}
