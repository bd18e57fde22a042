using ZPGUIManager;

namespace Larkon.Client;

/// <summary>How missions end.</summary>
public sealed partial class CSPlayer
{
    /// <inheritdoc cref="Nation.CheckSpecialQuestComplete"/>
    public void CheckSpecialQuestComplete(long type) => MyNation?.CheckSpecialQuestComplete(type);

    /// <summary>Takes the reward of a mission that is done.</summary>
    public void ReqFinishQuest(long questID)
    {
        GUIManager.Instance.DeleteGUIObject(UIPathInfo.GetGUIPath("GUI/CompulsoryGUI/QuestUI/5520_WIN_MissionRight"));
        CSGameConnector.Instance.ReqFinishQuest(questID);
    }

    /// <summary>The server has finished a mission: its scripts begin, and the reward is told.</summary>
    [OnCommand(PacketCommandID.PCCOMMAND_GC_FINISHED_QUEST_PAR1)]
    void QuestFinished(long questID)
    {
        PlayerCalls.Do(PlayerCall.OnFinishedQuest, questID);
        Nation.RunScript(questID, "QUEST_END_TYPE", 0.1);
        PlayerCalls.Do(PlayerCall.CatchFinishQuestCom, questID);
        MyNation?.Finished(questID);
    }
}
