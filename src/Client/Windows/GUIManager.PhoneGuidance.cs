using Larkon.Client;
using static ZPGUIManager.WindowPaths;

namespace ZPGUIManager;

/// <summary>On a phone some buttons lie in menus that open first; guidance leads there.</summary>
public sealed partial class GUIManager
{
    const string PhoneMenuButton = "5133_BTN_MainMenu";

    /// <summary>Buttons that stand in the bar along the lower edge.</summary>
    static readonly string[] PhoneBottomButtons = ["5133_BTN_GoToWar", "5133_BTN_Castle", "5133_BTN_World", "5133_BTN_Area", "5133_BTN_Farmland"];

    /// <summary>Windows that the button of the main menu opens.</summary>
    static readonly string[] PhoneMainMenu =
    [
        "5145_WIN_Cash", "5114_WIN_Trade", "5115_WIN_General", "5118_WIN_Reinforce", "5138_WIN_Pub", "5298_WIN_Rank", "5137_WIN_Store",
        "5113_WIN_PVP", "5135_WIN_CombiMission", "5116_WIN_Guild",
    ];

    /// <summary>Windows that the switch of the cool times opens.</summary>
    static readonly string[] PhoneCoolMenu = ["5120_WIN_CoolLevy", "5122_WIN_CoolGoToWar", "5123_WIN_CoolTraining"];

    /// <summary>What to press to come to a control: the control itself, or what opens the menu in which it is.</summary>
    (string Path, string Control) BehindPhoneMenu(string path, string control)
    {
        var bottom = Convert(HudFolder + "5134_WIN_MainDeco_Bottom");
        if (PhoneBottomButtons.Contains(control))
            return (bottom, control);
        if (IsOpened(path))
            return (path, control);
        if (IsIn(PhoneCoolMenu))
            return Enabled(Convert(HudFolder + "5126_WIN_CoolMenu"), "5126_TGL_CoolGroup");
        if (IsIn(PhoneMainMenu) && !IsOpened(Convert("GUI/CompulsoryGUI/BuildingUI/5561_WIN_Collect")))
            return Enabled(bottom, PhoneMenuButton);
        return (path, control);

        bool IsIn(string[] menu) => menu.Any(window => Convert(HudFolder + window) == path);

        (string, string) Enabled(string menu, string opener)
        {
            if (FindControl<PnxControl>(menu, opener) is { } found)
                found.Enabled = true;
            return (menu, opener);
        }
    }
}
