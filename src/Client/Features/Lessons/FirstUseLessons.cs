/*
 * Shows three explanation pages through LessonPages.OpenOnce, which skips a page that the player
 * has already seen and reserves the delayed call that closes it. A page's button and its delayed
 * call run the same End method, so whichever comes first closes the page.
 */
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Explanations that appear the first time: about merging, and about changing items and commanders at random.</summary>
sealed class FirstUseLessons : WindowCode<FirstUseLessons>
{
    static string MergingPath => GUIPath("GUI/GUI_Kor/SCN_Global/5472_WIN_TutorialCmdMix");

    static string ExtrasPath => GUIPath("GUI/GUI_Kor/SCN_Global/5473_WIN_TutorialItemOption");

    static string NewTroopsPath => GUIPath("GUI/GUI_Kor/SCN_Global/5474_WIN_TutorialCmdMosInit");

    /// <summary>Whether the player is on the tab for merging because of its lesson.</summary>
    public bool IsTutorialCmdMixUI
    {
        // Stays true when the button or the timer closes the page, so LessonPointers can go on
        // showing the steps of a merge until this is set to false.
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            // The page stays for 9 seconds instead of the default 15; setting false closes it
            // sooner.
            if (value)
                LessonPages.OpenOnce(MergingPath, nameof(EndTutorialCmdMixUI), seconds: 9);
            else
                EndTutorialCmdMixUI();
        }
    }

    public static void OpenTutorialItemOptionUI() => LessonPages.OpenOnce(ExtrasPath, nameof(EndTutorialItemOptionUI));

    public static void OpenTutorialCmdMosInitUI() => LessonPages.OpenOnce(NewTroopsPath, nameof(EndTutorialCmdMosInitUI));

    static void ButtonClicked_5472_BTN_End() => EndTutorialCmdMixUI();

    static void ButtonClicked_5473_BTN_End() => EndTutorialItemOptionUI();

    static void ButtonClicked_5474_BTN_End() => EndTutorialCmdMosInitUI();

    /// <summary>
    /// A click after 3 seconds also cancels the call that was due at 9.
    /// </summary>
    [DelayedCall(nameof(EndTutorialCmdMixUI))]
    static void EndTutorialCmdMixUI() => LessonPages.Close(MergingPath, nameof(EndTutorialCmdMixUI));

    [DelayedCall(nameof(EndTutorialItemOptionUI))]
    static void EndTutorialItemOptionUI() => LessonPages.Close(ExtrasPath, nameof(EndTutorialItemOptionUI));

    [DelayedCall(nameof(EndTutorialCmdMosInitUI))]
    static void EndTutorialCmdMosInitUI() => LessonPages.Close(NewTroopsPath, nameof(EndTutorialCmdMosInitUI));
}
