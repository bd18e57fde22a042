
namespace ZPGUIManager;

/// <summary>The button that leads back from the share server (5159).</summary>
sealed class ReturnButton : WindowCode<ReturnButton>
{
    static void ButtonClicked_5159_BTN_Return() => Player.ReqChangeGameServer();
}
