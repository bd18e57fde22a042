/*
 * Opens the two lesson pages of the first battles as steps of a script and ends each of them
 * through one method, whether the player clicks its button or the delayed call arrives. What
 * follows differs: the first page reserves the next phase, and the second gives the mouse back to
 * the battle.
 */
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Explanations for the first battles, on one page each. They close by themselves after some seconds.</summary>
sealed class BattleLessonWindows : WindowCode<BattleLessonWindows>
{
    static string FirstPath => GUIPath("GUI/GUI_Kor/SCN_Global/5471_WIN_TutorialBattle");

    static string SecondPath => GUIPath("GUI/GUI_Kor/SCN_Global/5475_WIN_TutorialBattle2");

    [ScriptStep("ShowFirstLesson")]
    public static void OpenBattleTutorialUI() => LessonPages.Open(FirstPath, nameof(EndDeleteBattleTutorialUI));

    [ScriptStep("ShowSecondLesson")]
    public static void OpenBattleTutorialUI2() => LessonPages.Open(SecondPath, nameof(EndDeleteBattleTutorialUI2));

    static void ButtonClicked_5471_BTN_End() => EndDeleteBattleTutorialUI();

    static void ButtonClicked_5475_BTN_End() => EndDeleteBattleTutorialUI2();

    [DelayedCall(nameof(EndDeleteBattleTutorialUI))]
    static void EndDeleteBattleTutorialUI()
    {
        LessonPages.Close(FirstPath, nameof(EndDeleteBattleTutorialUI));
        // The next phase starts 0.6 seconds after the page is closed, not together with it.
        KXTimer.ReserveFunctions(0.6, "CallTPhase_1");
    }

    [DelayedCall(nameof(EndDeleteBattleTutorialUI2))]
    static void EndDeleteBattleTutorialUI2()
    {
        LessonPages.Close(SecondPath, nameof(EndDeleteBattleTutorialUI2));
        TurnOnMouseDetecting();
    }

    /// <summary>
    /// Also registered as a delayed call, so a timer can lift the block on the mouse without
    /// closing a page.
    /// </summary>
    [DelayedCall("TurnOnMouseDetecting")]
    static void TurnOnMouseDetecting() => CSBattleObjectMgr.Instance.ForceOffDetectMouseOnBattle = false;
}
