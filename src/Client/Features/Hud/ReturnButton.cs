namespace ZPGUIManager;

/// <summary>The way home from the server of all realms (5159).</summary>
public sealed partial class GUIManager
{
    static void ButtonClicked_5159_BTN_Return() => Player.ReqChangeGameServer();
}
