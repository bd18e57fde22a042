namespace ZPGUIManager;

/// <summary>What game masters alone have in the castle: the way to the server of all realms.</summary>
public sealed partial class GUIManager
{
    static void ButtonClicked_GameMaster_BTN_MoveServer() => Player.ReqChangeGameServer();
}
