using Larkon.Client;
using static ZPGUIManager.GUIManager;
using static ZPGUIManager.WindowPaths;

namespace ZPGUIManager;

/// <summary>On phones some buttons are in folded menus. Guidance shows the button of the menu first.</summary>
static class PhoneGuidance
{
    public const string PhoneMenuButton = "5133_BTN_MainMenu";

    /// <summary>The next control to click on the way to a control: the control itself, or on phones the button that unfolds its menu.</summary>
    public static PnxControl? FindWayTo(string path, string control)
    {
        if (PhoneMenus.IsFolded(PhoneMenus.CoolMenu, path))
            return Gui.FindControl<PnxControl>(PhoneMenus.Path, "5126_TGL_CoolGroup");
        return PhoneMenus.IsFolded(PhoneMenus.MainMenu, path)
            ? Gui.FindControl<PnxControl>(BottomBarPath, PhoneMenuButton)
            : Gui.FindControl<PnxControl>(path, control);
    }

    /// <summary>Points at a button of the lower bar. A window that covers the bar, or darkens a phone's menu, must be closed first.</summary>
    /// <returns>Whether the player is led there, now or soon.</returns>
    public static bool PointAtBar(string window, string button)
    {
        if (FindWayTo(GUIPath(HudFolder + window), button) is not { Owner.IsActive: true } way || (way.Name == PhoneMenuButton && WayOut.LargeWindow != null))
            return WayOut.ComesFirst();
        Gui.HighLightControl(way, GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LS);
        return Gui.IsHavingMouseLeftUI;
    }
}
