using Larkon.Client;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>The windows that more than one file opens, closes or fills. A path that only its own window needs stands beside it.</summary>
static class WindowPaths
{
    public const string HudFolder = "GUI/CompulsoryGUI/HUDMainUI/";

    public static string StartPath(string window) => UIPathInfo.GetConvertPathByPlatfrom("StartView/Prefabs/" + window);

    public static string ServerListPath => StartPath("5150_WIN_GServer_List");

    public static string BuildingPath => Convert("GUI/CompulsoryGUI/BuildingUI/5129_WIN_Building");

    public static string CollectPath => Convert("GUI/CompulsoryGUI/BuildingUI/5561_WIN_Collect");

    public static string VassalHallPath => Convert("GUI/VassalHallUI/5420_WIN_VassalHall");

    public static string NationPath => Convert("GUI/NationUI/5560_WIN_Nation");

    public static string ChatInPath => Convert("GUI/CompulsoryGUI/ChattingUI/5100_WIN_ChatingInput");

    public static string ChannelsPath => Convert("GUI/CompulsoryGUI/ChattingUI/5550_WIN_ChatingChannel");

    public static string TopBarPath => Convert(HudFolder + "5133_WIN_MainDeco_Top");

    public static string ProfilePath => Convert(HudFolder + "5107_WIN_Profile");

    public static string BottomBarPath => Convert(HudFolder + "5134_WIN_MainDeco_Bottom");

    public static string GiftPath => Convert(HudFolder + "5106_WIN_Event");

    public static string RelicSignPath => Convert("GUI/CompulsoryGUI_Kor/HUDMainUI/5112_WIN_HalidomAlarm");

    public static string MissionListPath => Convert("GUI/CompulsoryGUI/QuestUI/5521_WIN_MissionLeft");

    public static string MissionPath => Convert("GUI/CompulsoryGUI/QuestUI/5520_WIN_MissionRight");

    public static string MissionViewPath => Convert(HudFolder + "5139_WIN_MissionView");

    /// <summary>The book of deeds has no pages where lords fight one another.</summary>
    public static string DeedsPath =>
        Convert($"GUI/CompulsoryGUI/QuestUI/{(GlobalConfig.Instance.IsPKServer ? 5751 : 5592)}_WIN_AchieveCompenUI");
}
