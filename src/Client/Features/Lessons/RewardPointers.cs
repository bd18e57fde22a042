using Larkon.Client;
using static Larkon.Shared.GameConstants;
using static ZPGUIManager.GUIManager;
using static ZPGUIManager.LessonPointers;
using static ZPGUIManager.MissionTexts;

namespace ZPGUIManager;

/// <summary>What is done gets paid first: the next step may need it. Whoever has a larger castle looks after that himself.</summary>
static class RewardPointers
{
    /// <summary>Whether a young lord has done what a mission asks for, and is about to be paid.</summary>
    public static bool IsRewardDue =>
        IsLed && ShownMissions().Exists(quest => CheckQuestComleteButton(quest) || CSQuestUpdate.CheckQuestCompleteCondi(quest));

    /// <summary>Whether a mission is done, and the bag has room for what it brings.</summary>
    public static bool CanBePaid(long quest) =>
        CheckQuestComleteButton(quest) && (Data.GetCSVIntData(Quest, "QUEST_RETURN_ITEM", quest) <= 0 || !BagPointers.IsFull);

    public static bool Show()
    {
        if (Gui.IsOpened(MissionListWindow.Path))
        {
            // A talk or a question in between takes the frame away.
            if (Gui.FindGUIWindow(MissionWindow.Path) is { VarKeyValue: var shown } window && CanBePaid(shown))
                MissionWindow.PointAtReward(window, shown);
            else
                PointOut();
            return true;
        }
        if (WayOut.LargeWindow is { } covering)
            return WayOut.Leave(covering);
        // A new map's list opens a moment later than the map.
        var rows = Gui.FindControl<PnxTextureTable>(MissionView.Path, "5139_TXT_MissionViewList")?.SlotsInView
            .Where(static row => row is { IsShown: true, Data.IsHavingData: true }).ToList();
        return rows is { Count: 0 }
            || Frame(rows?.Find(row => CanBePaid(row.Data.KeyValue))?.GetControl("5139_BOX_Mission"), CONST_TUTORIAL_TEMPQUESTID_LW)
            || Frame(Gui.FindControl<PnxControl>(TopBar.Path, "5133_BTN_Mission"), CONST_TUTORIAL_TEMPQUESTID_LW);
    }

    /// <summary>The next reward that waits is chosen. When everything is paid, the way back to the map is shown.</summary>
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
