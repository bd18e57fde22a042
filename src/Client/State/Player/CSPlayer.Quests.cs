namespace Larkon.Client;

/// <summary>How missions end.</summary>
public sealed partial class CSPlayer
{
    /// <summary>So long everybody looks at what was done before somebody speaks of it.</summary>
    public const double SecondsToLook = 0.8;

    /// <summary>So long a reward is seen before somebody speaks in front of it.</summary>
    const double SecondsToRead = 1.8;

    /// <summary>
    /// The player has done something that missions may wait for, or talk about. The realm believes only what it can't know itself (<see cref="LookAttribute"/>);
    /// of everything else it counts what has really been done.
    /// </summary>
    public void CheckSpecialQuestComplete(Deed deed)
    {
        MyNation?.CheckTutorialQuestEvent((long)deed);
        MyNation?.CheckSpecialQuestComplete(deed);
    }

    /// <summary>Whether there is still something to do for a mission.</summary>
    public bool IsBusyWith(long mission) => GetPlayerInfo(0).IsHavingQuestIng(mission) && MyNation?.IsQuestCompleteByQuestIng(mission) != true;

    public bool HasLearned(long lesson) => GetPlayerInfo(0).IsHavingQuestCom(lesson);

    /// <summary>Whether what a mission asks for is there or has been done, as far as the client can tell.</summary>
    public bool HasReached(long mission) => GetPlayerInfo(0).IsHavingQuestCom(mission) || MyNation?.IsQuestCompleteByQuestIng(mission) == true
        || MissionRules.IsReached(CSVDataParser.Instance.Tables, this, mission);

    /// <summary>
    /// A lesson that was learned by doing it has nothing more to ask. Others are finished by whoever speaks last, or by the player. The client may
    /// have asked before, but too early, when the server had not yet counted what was done.
    /// </summary>
    [OnVarChanged(ENUMLIST._FIN_QUESTING_FLAG)]
    static void LessonLearned(long flag, long before, long questID)
    {
        if (flag == MissionFlag.Done && CSVDataParser.Instance.GetCSVIntData("Quest", "QUEST_TYPE", questID) == MissionRules.Lesson
            && CSVDataParser.Instance.GetCSVIntData("Quest", "QUEST_COMPLETE_TYPE", questID) > 0)
            CSGameConnector.Instance.ReqFinishQuest(questID);
    }

    /// <summary>The server has finished a mission: its scripts begin.</summary>
    [OnCommand(PacketCommandID.PCCOMMAND_GC_FINISHED_QUEST_PAR1)]
    static void QuestFinished(long questID)
    {
        Nation.RunScript(questID, "QUEST_END_TYPE", SecondsToRead);
        if (CSVDataParser.Instance.GetCSVIntData("Quest", "QUEST_COMPLETE_TYPE", questID) > 0)
            Nation.Check_QUEST_FINISH_EVENT(questID);
    }
}
