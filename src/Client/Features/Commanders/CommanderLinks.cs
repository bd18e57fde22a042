namespace ZPGUIManager;

/// <summary>Commanders in the chat: the player puts a name into the line that is being typed.</summary>
sealed class CommanderLinks : WindowCode<CommanderLinks>
{
    static void ButtonClicked_5554_BTN_Link()
    {
        if (CommanderList.GetSelectedCommanderInCommanderListT() is not (> 0 and var commander))
            return;
        ChatOutput.Instance.SetActive_5101_WIN_ChatingOutput(true);
        ChatInput.SetActive_5100_WIN_ChatingInput(true);
        ChatInput.LinkChat_Commander(commander);
    }
}
