namespace Larkon.Client;

/// <summary>Reports what the player does to missions, and ends missions.</summary>
public sealed partial class CSPlayer
{
    /// <summary>Seconds before a script starts, so that the player first sees the result of an action.</summary>
    public const double SecondsToLook = 0.8;

    /// <summary>Seconds before a script covers a reward that has just been shown.</summary>
    const double SecondsToRead = 1.8;

    /// <summary>
    /// Reports to missions and their scripts what the player has done. The realm counts most deeds itself and believes the client only for those
    /// marked with <see cref="LookAttribute"/>.
    /// </summary>
    public void CheckSpecialQuestComplete(Deed deed)
    {
        MyNation?.CheckTutorialQuestEvent((long)deed);
        MyNation?.CheckSpecialQuestComplete(deed);
    }

    /// <summary>Whether a mission is active and not done yet.</summary>
    public bool IsBusyWith(long mission) => GetPlayerInfo(0).IsHavingQuestIng(mission) && MyNation?.IsQuestCompleteByQuestIng(mission) != true;

    public bool HasLearned(long lesson) => GetPlayerInfo(0).IsHavingQuestCom(lesson);

    /// <summary>Whether a mission's goal is reached, as far as the client can tell.</summary>
    public bool HasReached(long mission) => GetPlayerInfo(0).IsHavingQuestCom(mission) || MyNation?.IsQuestCompleteByQuestIng(mission) == true
        || MissionRules.IsReached(CSVDataParser.Instance.Tables, this, mission);

    /// <summary>
    /// Finishes a lesson as soon as the server marks it as done. The client may have asked too early, before the server had counted the action.
    /// </summary>
    [OnVarChanged(ENUMLIST._FIN_QUESTING_FLAG)]
    static void LessonLearned(long flag, long before, long questID)
    {
        if (flag == MissionFlag.Done && CSVDataParser.Instance.GetCSVIntData("Quest", "QUEST_TYPE", questID) == MissionRules.Lesson
            && CSVDataParser.Instance.GetCSVIntData("Quest", "QUEST_COMPLETE_TYPE", questID) > 0)
            CSGameConnector.Instance.ReqFinishQuest(questID);
    }

    /// <summary>Starts the scripts of a mission that the server has finished. Some servers finish simple ones without marking them as done first.</summary>
    [OnCommand(PacketCommandID.PCCOMMAND_GC_FINISHED_QUEST_PAR1)]
    static void QuestFinished(long questID)
    {
        Nation.RunScript(questID, "QUEST_END_TYPE", SecondsToRead);
        var isUnderWay = Instance.MyNation is { } own && own.QuestIngs[questID] != null && !own.IsQuestCompleteByQuestIng(questID);
        if (isUnderWay || CSVDataParser.Instance.GetCSVIntData("Quest", "QUEST_COMPLETE_TYPE", questID) > 0)
            Nation.Check_QUEST_FINISH_EVENT(questID);
    }
}
