using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.GUIManager;
using static ZPGUIManager.MissionTexts;

namespace ZPGUIManager;

/// <summary>Updates everything that shows missions when a mission was accepted, has progressed or is finished.</summary>
static class MissionNews
{
    /// <summary>Seconds before a mission's start script, so that messages about what led to the mission come first.</summary>
    const double ScriptDelay = 1.1;

    [OnCommand(PacketCommandID.PCCOMMAND_GC_ACCEPTED_QUEST_PAR1)]
    static void OnAcceptedQuest(long quest)
    {
        RefreshQuestAll();
        // The goal was reached before the mission arrived. No answer will start the end script later.
        if (FlagOfQuest(quest) == MissionFlag.Done)
            Nation.Praise(quest);
        else if (quest == LessonOf.Formation && !Player.IsUniquPositionInLackOfPersonnel())
            Player.CheckSpecialQuestComplete(Deed.SeeFormation);
        else if (!CSQuestUpdate.CheckQuestCompleteCondi(quest))
            Nation.RunScript(quest, "QUEST_START_TYPE", ScriptDelay);
    }

    [OnCommand(PacketCommandID.PCCOMMAND_GC_FINISHED_QUEST_PAR1)]
    static void OnFinishedQuest(long quest)
    {
        LessonPointers.DeHighLightTutorialQuestGUI(quest);
        RefreshQuestAll();
        if (ShownMissions().Count == 0)
            Gui.DeleteGUIObject(MissionListWindow.Path);
    }

    static void RefreshQuestAll()
    {
        CSQuestUpdate.Instance.UpdateQuestList();
        CSQuestUpdate.Instance.ClearReadyAcceptQuest();
        RefreshQuestList();
    }

    [OnVarChanged(_FIN_QUESTING_FLAG)]
    [OnRecordChanged(_FIN_QUESTING_ID)]
    static void RefreshQuestList()
    {
        Gui.UpdateContents(MissionView.Path);
        Gui.UpdateContents(MissionListWindow.Path);
        Gui.UpdateContents(AchievementWindow.Path);
        if (Gui.FindGUIWindow(MissionWindow.Path) is not { } open)
            return;
        if (AchievementWindow.IsTaken(open.VarKeyValue))
            Gui.DeleteGUIObject(open);
        else
            MissionWindow.UpdateMission(open, open.VarKeyValue);
    }

    /// <summary>Updates the offered missions, because one that was given up can be offered again.</summary>
    [OnRecordChanged(_FIN_QUESTING_ID)]
    static void LookForOffers()
    {
        if (!Player.IsMapScene)
            return;
        CSQuestUpdate.Instance.UpdateQuestList();
        CSQuestUpdate.Instance.ClearReadyAcceptQuest();
    }

    /// <summary>Shows the reward of a finished mission.</summary>
    [OnCommand(PacketCommandID.PCCOMMAND_GC_FINISHED_QUEST_PAR1, Order = 1)]
    static void ShowQuestReward(long quest)
    {
        if (MissionRewards.GetQuestCompensationString(quest) is { Length: > 0 } reward)
            RewardSlip.Show(NameOfQuest(quest) ?? "", MissionRewards.GetQuestCompensation(quest), $"{Text(3900391)}: {reward}");
    }
}
