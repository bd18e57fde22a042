
namespace ZPGUIManager;

/// <summary>The window with advice about the game. The player can open it at any time.</summary>
sealed class TipBook : WindowCode<TipBook>
{
    static string Path => GUIPath("GUI/CompulsoryGUI_Kor/TutorialUI/5147_WIN_TutorialTipUI");

    static void ButtonClicked_5146_BTN_TutorialTip()
    {
        HudMenu.CloseSubMenus();
        ToggleGUIObject(Path);
    }
}
