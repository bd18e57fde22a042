/*
 * Opens and closes the mission list, fills its rows and hands a clicked mission to MissionWindow.
 * The list and the mission beside it close together, both on the toggle and on the close button.
 * Rows, colours and the empty text are all worked out from the player's current missions whenever
 * they are asked for, so the class keeps no state of its own. Reward requests are only sent from
 * here; MissionNews updates or closes the list when the answers arrive.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.MissionTexts;

namespace ZPGUIManager;

/// <summary>The list of missions. The selected mission is shown in a window beside it.</summary>
sealed class MissionListWindow : WindowCode<MissionListWindow>
{
    public static string Path => GUIPath("GUI/CompulsoryGUI/QuestUI/5521_WIN_MissionLeft");

    /// <summary>Opens the list with a mission selected (0 for none), or closes it.</summary>
    public static void OpenMissionLeft(long questID)
    {
        // The toggle gives no window when it has closed the list, and then the mission beside it
        // must go too.
        if (ToggleGUIObject(Path) is not { } list)
            DeleteGUIObject(MissionWindow.Path);
        else if (questID > 0)
            list.SelectGridGroupByKeyValue("5521_LST_MissionList", questID);
    }

    static void Rows_5521_LST_MissionList(PnxGridGroup list)
    {
        // Read before Fill replaces the rows, so that the selection can be restored afterwards.
        var chosen = list.SelectedKey;
        var missions = ShownMissions();
        list.Fill(missions, _FIN_QUESTING_ID);
        // A mission that has left the list is not selected again. No event is raised, because a
        // refresh must not act like a click and open the mission.
        if (missions.Contains(chosen))
            list.ChooseOnly(list.GetRowByKeyValue(chosen), raiseEvent: false);
        // One finished mission can be collected in its own window, so the button needs at least
        // two.
        list.ParentWindow?.SetVisibleControl<PnxButton>("5521_BTN_TAKEALL", missions.Count(CheckQuestComleteButton) >= 2);
    }

    /// <summary>
    /// The first case that applies wins: no text while there are missions, then a missing position,
    /// then a castle level, then the general text.
    /// </summary>
    static ControlContent Onxxx_5521_LBL_Empty() => ShownMissions().Count > 0 ? ControlContent.Nothing
        : MissionRules.PositionForNextLesson(Data.Tables, Player) is > 0 and var position
            ? Text(5521953)?.Replace("@xxx@", Data.GetKoreanName("TroopsPosition", "TPOS_STRING", position), StringComparison.Ordinal)
        : MissionRules.CastleForNextLesson(Data.Tables, Player) is > 0 and var level ? StringManager.Instance.MakeString(Text(5521952), [level])
        : Text(5521951);

    static string Onxxx_5521_LST_MissionList0(long quest) => $"[{KindOfQuest(quest)}]";

    static string? Onxxx_5521_LST_MissionList1(long quest) => NameOfQuest(quest);

    static string? Onxxx_5521_LST_MissionList2(long quest) => ProgressOfQuest(quest);

    static void Shown_5521_LST_MissionList(PnxGridGroup list, long quest, int row)
    {
        if (list.IsSelected(row))
            return;
        for (var column = 0; column < list.GridItemColumn.Length; column++)
            list.GetChild(row, column)?.Style.Normal.TextColor = GetQuestFlagColor(FlagOfQuest(quest));
    }

    static void Clicked_5521_LST_MissionList(long quest) => MissionWindow.Open_5520_WIN_MissionRight("5520_GRP_MissionOk", quest);

    static void ButtonClicked_5521_BTN_TAKEALL()
    {
        // Sends one request for each finished mission and leaves the rows as they are until the
        // server answers.
        foreach (var quest in ShownMissions().Where(CheckQuestComleteButton))
            CSGameConnector.Instance.ReqFinishQuest(quest);
    }

    [Serves("5521_BTN_Close")]
    static void ButtonClicked_5521_BTN_End()
    {
        DeleteGUIObject(Path);
        DeleteGUIObject(MissionWindow.Path);
    }
}
