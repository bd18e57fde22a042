using Larkon.Client;
using static Larkon.Shared.GameConstants;
using static ZPGUIManager.GUIManager;
using static ZPGUIManager.LessonPointers;
using static ZPGUIManager.MissionTexts;

namespace ZPGUIManager;

/// <summary>Leads new players to the rewards of their missions, because the next step may need them.</summary>
static class RewardPointers
{
    /// <summary>Whether a new player has fulfilled a mission and hasn't got its reward.</summary>
    public static bool IsRewardDue =>
        IsLed && ShownMissions().Exists(quest => CheckQuestComleteButton(quest) || CSQuestUpdate.CheckQuestCompleteCondi(quest));

    /// <summary>Whether the reward of a mission can be collected, and the bag has room for it.</summary>
    public static bool CanBePaid(long quest) =>
        CheckQuestComleteButton(quest) && (Data.GetCSVIntData(Quest, "QUEST_RETURN_ITEM", quest) <= 0 || !BagPointers.IsFull);

    public static bool Show()
    {
        if (Gui.IsOpened(MissionListWindow.Path))
        {
            // Talks and questions in between remove the highlighting.
            if (Gui.FindGUIWindow(MissionWindow.Path) is { VarKeyValue: var shown } window && CanBePaid(shown))
                MissionWindow.PointAtReward(window, shown);
            else
                PointOut();
            return true;
        }
        if (WayOut.LargeWindow is { } covering)
            return WayOut.Leave(covering);
        // On a new map, the list of missions opens a moment later.
        var rows = Gui.FindControl<PnxTextureTable>(MissionView.Path, "5139_TXT_MissionViewList")?.SlotsInView
            .Where(static row => row is { IsShown: true, Data.IsHavingData: true }).ToList();
        return rows is { Count: 0 }
            || Frame(rows?.Find(row => CanBePaid(row.Data.KeyValue))?.GetControl("5139_BOX_Mission"), CONST_TUTORIAL_TEMPQUESTID_LW)
            || Frame(Gui.FindControl<PnxControl>(TopBar.Path, "5133_BTN_Mission"), CONST_TUTORIAL_TEMPQUESTID_LW);
    }

    /// <summary>Selects the next mission with a reward. If there is none, highlights the way back to the map.</summary>
    [OnCommand(PacketCommandID.PCCOMMAND_GC_FINISHED_QUEST_PAR1, Order = 1)]
    static void PointOut()
    {
        if (!IsLed || Gui.FindGUIWindow(MissionListWindow.Path) is not { IsClosing: false } list)
            return;
        if (ShownMissions().Find(CanBePaid) is > 0 and var next)
            list.SelectGridGroupByKeyValue("5521_LST_MissionList", next);
        else
            Gui.HighLightControl(MissionListWindow.Path, "5521_BTN_End", CONST_TUTORIAL_TEMPQUESTID_LW);
    }
}
