using Larkon.Client;

namespace ZPGUIManager;

/// <summary>The bar along the upper edge: who the player is and what there is in the stores.</summary>
public sealed partial class GUIManager
{
    static string TopBarPath => UIPathInfo.GetGUIPath("GUI/CompulsoryGUI/HUDMainUI/5133_WIN_MainDeco_Top");

    public void Open_5133_WIN_MainDeco_Top() => AddGUIObject(TopBarPath);
}
