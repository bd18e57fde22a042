
namespace ZPGUIManager;

/// <summary>What a lord should know, to be read again at any time.</summary>
sealed class TipBook : WindowCode<TipBook>
{
    static string Path => GUIPath("GUI/CompulsoryGUI_Kor/TutorialUI/5147_WIN_TutorialTipUI");

    static void ButtonClicked_5146_BTN_TutorialTip()
    {
        HudMenu.CloseSubMenus();
        ToggleGUIObject(Path);
    }
}
