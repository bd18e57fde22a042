namespace ZPGUIManager;

/// <summary>What a lord should know, to be read again at any time.</summary>
public sealed partial class GUIManager
{
    static string TipBookPath => Convert("GUI/CompulsoryGUI_Kor/TutorialUI/5147_WIN_TutorialTipUI");

    void ButtonClicked_5146_BTN_TutorialTip()
    {
        HudButtons.CloseSubMenus();
        ToggleGUIObject(TipBookPath);
    }
}
