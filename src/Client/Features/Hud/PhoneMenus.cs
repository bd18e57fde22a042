using Larkon.Client;
using static ZPGUIManager.WindowPaths;

namespace ZPGUIManager;

/// <summary>The menus of phones, which have no room for all buttons: one for the lower bar, and one for the tags of the upper bar.</summary>
sealed class PhoneMenus : WindowCode<PhoneMenus>
{
    /// <summary>The position of the menu's button while the tags are unfolded, so that it covers neither the tags of the wars nor a front's name.</summary>
    static readonly (float X, float Y) BelowTags = (284, 79);

    public static readonly string[] MainMenu =
    [
        "5145_WIN_Cash", "5114_WIN_Trade", "5115_WIN_General", "5118_WIN_Reinforce", "5138_WIN_Pub", "5298_WIN_Rank", "5137_WIN_Store",
        "5113_WIN_PVP", "5135_WIN_CombiMission", "5116_WIN_Guild",
    ];

    public static readonly string[] CoolMenu = ["5120_WIN_CoolLevy", "5122_WIN_CoolGoToWar", "5123_WIN_CoolTraining"];

    public static string Path => GUIPath(HudFolder + "5126_WIN_CoolMenu");

    /// <summary>The map whose bars on the desktop have the same entries as the menus here. In the campaign, the menus have room for everything.</summary>
    static HudSets.HUDType Map => HudMenu.HudOfMap is HudSets.HUDType._Scenario ? HudSets.HUDType._Default : HudMenu.HudOfMap;

    static void ButtonClicked_5133_BTN_MainMenu(PnxButton button)
    {
        Gui.DeHighLightControl(button);
        var isOpen = IsUnfolded(MainMenu);
        HudMenu.CloseSubMenus();
        OpenMainMenuOnTolmiPhone(!isOpen);
    }

    /// <summary>Opens or closes a menu. Only one is open at a time.</summary>
    static void Changed_5126_TGL_CoolGroup(PnxToggle toggle)
    {
        Gui.DeHighLightControl(toggle);
        if (toggle.Value)
        {
            OpenMainMenuOnTolmiPhone(false);
            StrengtheningMenu.Set_5121_TGL_CoolStrengthen(false);
        }
        OpenCoolMainMenuOnTolmiPhone(toggle.Value);
    }

    public static void OpenMainMenuOnTolmiPhone(bool isOpen) => Unfold(MainMenu, isOpen);

    public static void OpenCoolMainMenuOnTolmiPhone(bool isOpen)
    {
        Unfold(CoolMenu, isOpen);
        if (FindGUIWindow(Path) is not { } button)
            return;
        var (x, y) = isOpen && HasSeveral(CoolMenu) ? BelowTags : (button.InitRect.X, button.InitRect.Y);
        button.ForceSetPosition(MainScreenController.Instance.GetXLength(x), MainScreenController.Instance.GetYLength(y));
        button.SetToggleValueEvent("5126_TGL_CoolGroup", isOpen);
    }

    static IEnumerable<string> Paths(string[] menu) =>
        menu.Where(window => HudSets.IsOnDesktop(Map, window)).Select(window => GUIPath(HudFolder + window));

    public static bool HasAny(string[] menu) => Paths(menu).Any();

    /// <summary>Whether more than one window needs room.</summary>
    static bool HasSeveral(string[] menu) => Paths(menu).Count(HudMenu.IsDue) > 1;

    static bool IsUnfolded(string[] menu) => HudMenu.Instance.HUDUIList.Intersect(Paths(menu)).Any();

    /// <summary>Whether a window is in a folded menu, and can be used there.</summary>
    public static bool IsFolded(string[] menu, string path) =>
        GlobalConfig.Instance.IsMobile && !IsUnfolded(menu) && Paths(menu).Contains(path) && HudMenu.IsDue(path) && HudLevels.IsUsable(path);

    /// <summary>Closes the windows that have the same place as a menu.</summary>
    public static void MakeRoom()
    {
        DeleteGUIObject(BuildingWindow.Path);
        DeleteGUIObject(BuffWindow.Path);
        Gui.DeleteResourceSubInfoWindow();
    }

    /// <summary>Opens or closes the windows of a menu. Open ones are part of the HUD, which updates and enables them.</summary>
    static void Unfold(string[] menu, bool isOpen)
    {
        if (!GlobalConfig.Instance.IsMobile || IsUnfolded(menu) == isOpen)
            return;
        if (isOpen)
            MakeRoom();
        foreach (var path in Paths(menu))
        {
            if (!isOpen)
                DeleteGUIObject(path);
            else if (HudMenu.IsDue(path) && AddGUIObject(path, ENUMLIST._FIN_PC_ID, Player.AID) is { } window)
            {
                HudMenu.Instance.PutInPlace(window, Map);
                HudMenu.Instance.HUDUIList.Add(path);
            }
        }
        if (!isOpen)
            HudMenu.Instance.HUDUIList.RemoveAll(Paths(menu).Contains);
        HudLevels.CheckHUDMenu();
        CoolTimes.UpdateAllTimeLine();
    }
}
