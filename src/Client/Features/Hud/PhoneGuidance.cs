using Larkon.Client;
using static ZPGUIManager.WindowPaths;

namespace ZPGUIManager;

/// <summary>On a phone some buttons lie in menus that unfold first; guidance leads there.</summary>
public sealed partial class GUIManager
{
    const string PhoneMenuButton = "5133_BTN_MainMenu";

    /// <summary>What to press to come to a control: the control itself, or what unfolds the menu in which it is.</summary>
    (string Path, string Control) BehindPhoneMenu(string path, string control)
    {
        if (PhoneMenus.IsFolded(PhoneMenus.CoolMenu, path))
            return (PhoneMenus.CoolMenuPath, "5126_TGL_CoolGroup");
        return PhoneMenus.IsFolded(PhoneMenus.MainMenu, path) ? (BottomBarPath, PhoneMenuButton) : (path, control);
    }

    /// <summary>A lesson about something in a menu begins at the menu, and a reward waits behind the head of the missions.</summary>
    [ServesPlayer(PlayerCall.ShowTutorialPointers, Order = -1)]
    void PointOnPhone()
    {
        if (!GlobalConfig.Instance.IsMobile || IsHavingMouseLeftUI || MsgSystem.Instance.IsMSGDialogOpend || IsBattleResultOpen || OpenWindows.Any(path => FindGUIWindow(path) is { IsToggled: true }))
            return;
        CheckMissionState(out _, out var done);
        if (done > 0 && Player.Level <= MissionWindow.HighestShownLevel)
        {
            HighLightControl(TopBarPath, "5133_BTN_Mission", GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LN);
            return;
        }
        foreach (var (quest, path, control) in Player.MyNation?.GetTutorialControls() ?? [])
        {
            var (menu, button) = BehindPhoneMenu(path, control);
            if (FindControl<PnxControl>(menu, button) is not { Enabled: true, IsShown: true } next)
                continue;
            if (menu != path)
                HighLightControl(next, quest);
            return;
        }
    }
}
