using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.MissionListWindow;
using static ZPGUIManager.MissionTexts;
using static ZPGUIManager.MissionView;
using static ZPGUIManager.WindowLook;
using static ZPGUIManager.WindowPaths;

namespace ZPGUIManager;

/// <summary>The short list of missions below the portrait. A click leads to the mission itself.</summary>
public sealed partial class GUIManager
{
    /// <summary>There is no room for it on phones.</summary>
    public void OpenMissionView()
    {
        if (!GlobalConfig.Instance.IsMobile)
            AddGUIObject(MissionViewPath);
    }

    public void CloseMissionView() => DeleteGUIObject(MissionViewPath);

    static string? Onxxx_5139_LBL_Missions() => Text(3900373);

    static ControlContent Onxxx_5139_LBL_MissionCount()
    {
        CheckMissionState(out var maxCount, out var curCount);
        return curCount == 0 ? ControlContent.Nothing : $"{curCount} / {maxCount}";
    }

    /// <summary>The window is as high as its missions need.</summary>
    static void Rows_5139_TXT_MissionViewList(PnxTextureTable table)
    {
        var missions = ShownMissions();
        table.Fill(missions, _FIN_QUESTING_ID);
        table.ParentWindow?.ForceSetSize(
            table.ParentWindow.Rect.Width, MainScreenController.Instance.GetYLength(25 * Math.Min(missions.Count, MostMissionsInView) + 30));
    }

    static ControlContent Onxxx_5139_PIC_Mission(long quest) => SignOfQuest(quest);

    static string? Onxxx_5139_BOX_Mission(PnxAniBox box, long quest)
    {
        box.Style.Normal.TextColor = GetQuestFlagColor(FlagOfQuest(quest));
        return NameOfQuest(quest);
    }

    /// <summary>Glows while a reward waits.</summary>
    static void Onxxx_5139_BOX_MissionHighLight(PnxAniBox box, long quest) => PlayWhile(box, CheckQuestComleteButton(quest));

    void Clicked_5139_TXT_MissionViewList(long quest)
    {
        Player.CheckSpecialQuestComplete(MissionsRead);
        if (FindGUIWindow(MissionListPath) is { } list)
            list.SelectGridGroupByKeyValue("5521_LST_MissionList", quest);
        else
            OpenMissionLeft(quest);
    }
}

file static class MissionView
{
    public const int MostMissionsInView = 6;
}
