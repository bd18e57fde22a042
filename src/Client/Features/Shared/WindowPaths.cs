using Larkon.Client;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>The paths of windows that several files use. Other paths are in the class of their window.</summary>
static class WindowPaths
{
    public const string HudFolder = "GUI/CompulsoryGUI/HUDMainUI/";

    public static string StartPath(string window) => UIPathInfo.GetConvertPathByPlatfrom("StartView/Prefabs/" + window);

    public static string ChannelsPath => GUIPath("GUI/CompulsoryGUI/ChattingUI/5550_WIN_ChatingChannel");

    public static string BottomBarPath => GUIPath(HudFolder + "5134_WIN_MainDeco_Bottom");
}
