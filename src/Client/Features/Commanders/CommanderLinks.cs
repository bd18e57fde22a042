namespace ZPGUIManager;

/// <summary>Commanders in the chat: the player puts a name into the line that is being typed.</summary>
public sealed partial class GUIManager
{
    void ButtonClicked_5554_BTN_Link()
    {
        if (GetSelectedCommanderInCommanderListT() is not (> 0 and var commander))
            return;
        SetActive_5101_WIN_ChatingOutput(true);
        SetActive_5100_WIN_ChatingInput(true);
        LinkChat_Commander(commander);
    }
}
