using Larkon.Client;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>What game masters alone have on the map: the way to the server of all realms, and back.</summary>
public sealed partial class GUIManager
{
    static void ButtonClicked_GameMaster_BTN_MoveServer() => Player.ReqChangeGameServer();
}

file static class GameMasterTools
{
    [OnMapBegun]
    static void OpenGameMasterTools()
    {
        if (Player.IsGM)
            Gui.AddGUIObject(UIPathInfo.GetGUIPath("GUI/CompulsoryGUI/HUDMainUI/GameMaster_WIN_Tools"));
    }
}
