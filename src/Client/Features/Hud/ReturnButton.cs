
namespace ZPGUIManager;

/// <summary>The way home from the server of all realms (5159).</summary>
sealed class ReturnButton : WindowCode<ReturnButton>
{
    static void ButtonClicked_5159_BTN_Return() => Player.ReqChangeGameServer();
}
