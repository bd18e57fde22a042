using Larkon.Client;

namespace ZPGUIManager;

/// <summary>What game masters alone have on the map: the way to the server of all realms, and back.</summary>
public sealed partial class GUIManager
{
    [ServesPlayer(PlayerCall.OpenGameMasterTools)]
    void OpenGameMasterTools()
    {
        if (Player.IsGM)
            AddGUIObject(UIPathInfo.GetGUIPath("GUI/CompulsoryGUI/HUDMainUI/GameMaster_WIN_Tools"));
    }

    static void ButtonClicked_GameMaster_BTN_MoveServer() => Player.ReqChangeGameServer();
}
