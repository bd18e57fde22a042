using Larkon.Client;

namespace ZPGUIManager;

/// <summary>The bar along the upper edge: who the player is and what there is in the stores.</summary>
public sealed partial class GUIManager
{
    static string TopBarPath => UIPathInfo.GetGUIPath("GUI/CompulsoryGUI/HUDMainUI/5133_WIN_MainDeco_Top");

    static string ProfilePath => UIPathInfo.GetGUIPath("GUI/CompulsoryGUI/HUDMainUI/5107_WIN_Profile");

    public void OpenTopBar()
    {
        AddGUIObject(TopBarPath);
        AddGUIObject(ProfilePath);
    }

    static string Onxxx_5133_LBL_Silver() => CSUtils.GetString_Currency(Math.Max(0, CSPlayer.Instance.Silver));

    static string Onxxx_5133_LBL_Gold() => CSUtils.GetString_Currency(Math.Max(0, CSPlayer.Instance.Gold));
}
