using Larkon.Client;
using static ZPGUIManager.GUIManager;
using static ZPGUIManager.WindowPaths;

namespace ZPGUIManager;

/// <summary>On a phone some buttons lie in menus that unfold first; guidance leads there.</summary>
static class PhoneGuidance
{
    public const string PhoneMenuButton = "5133_BTN_MainMenu";

    /// <summary>What to press to come to a control: the control itself, or on a phone what unfolds the menu in which it is.</summary>
    public static PnxControl? FindWayTo(string path, string control)
    {
        if (PhoneMenus.IsFolded(PhoneMenus.CoolMenu, path))
            return Gui.FindControl<PnxControl>(PhoneMenus.Path, "5126_TGL_CoolGroup");
        return PhoneMenus.IsFolded(PhoneMenus.MainMenu, path)
            ? Gui.FindControl<PnxControl>(BottomBarPath, PhoneMenuButton)
            : Gui.FindControl<PnxControl>(path, control);
    }

    /// <summary>Points at a button of the lower bar. A window that covers the bar, or darkens a phone's menu, has to go first.</summary>
    /// <returns>Whether the player is led there, or will be soon.</returns>
    public static bool PointAtBar(string window, string button)
    {
        if (FindWayTo(GUIPath(HudFolder + window), button) is not { Owner.IsActive: true } way || (way.Name == PhoneMenuButton && WayOut.LargeWindow != null))
            return WayOut.ComesFirst();
        Gui.HighLightControl(way, GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LS);
        return Gui.IsHavingMouseLeftUI;
    }
}
