using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The lesson about a commander's second skill. A page explains it in the next battle. The lesson ends when the player has used one.</summary>
sealed class SkillLesson : WindowCode<SkillLesson>
{
    const int NewSkill = 5477905;

    /// <summary>The row ids of "Growth_Commander" for skills, of the commander and of his troops.</summary>
    const long FirstSkill = 101, LastSkill = 105;

    static string Path => GUIPath("GUI/GUI_Kor/SCN_Global/5477_WIN_TutorialSkill");

    /// <summary>Whether the player has yet to use a skill that costs more than a normal attack. The lessons of the first battles come earlier.</summary>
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

    /// <summary>Whether a skill costs more than a normal attack.</summary>
    public static bool IsDear(long skill) => Data.GetCSVIntData("Skill_Active", "ASK_USE_BACT", skill) > 1;

    /// <summary>Announces the new skills of a commander who is in a formation.</summary>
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

    /// <summary>The skills that a commander has learned above one level and up to another.</summary>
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
