using Larkon.Client;
using static ZPGUIManager.BattleLessons;

namespace ZPGUIManager;

/// <summary>What a new lord has to know for his first battles, on one page each. It goes by itself after some seconds.</summary>
public sealed partial class GUIManager
{
    [ScriptStep("ShowFirstLesson")]
    public void OpenBattleTutorialUI() => OpenForSomeSeconds(FirstPath, nameof(EndDeleteBattleTutorialUI));

    [ScriptStep("ShowSecondLesson")]
    public void OpenBattleTutorialUI2() => OpenForSomeSeconds(SecondPath, nameof(EndDeleteBattleTutorialUI2));

    [Serves("5472_BTN_End", "5473_BTN_End", "5474_BTN_End", "5475_BTN_End", "5477_BTN_End")]
    static string? Onxxx_5471_BTN_End() => Text(5471905);

    static void ButtonClicked_5471_BTN_End()
    {
        KXTimer.CancelReserveFunctions(nameof(EndDeleteBattleTutorialUI));
        EndDeleteBattleTutorialUI();
    }

    static void ButtonClicked_5475_BTN_End()
    {
        KXTimer.CancelReserveFunctions(nameof(EndDeleteBattleTutorialUI2));
        EndDeleteBattleTutorialUI2();
    }

    [DelayedCall(nameof(EndDeleteBattleTutorialUI))]
    static void EndDeleteBattleTutorialUI()
    {
        Gui.DeleteGUIObject(FirstPath);
        KXTimer.ReserveFunctions(0.6, "CallTPhase_1");
    }

    [DelayedCall(nameof(EndDeleteBattleTutorialUI2))]
    static void EndDeleteBattleTutorialUI2()
    {
        Gui.DeleteGUIObject(SecondPath);
        TurnOnMouseDetecting();
    }

    [DelayedCall("TurnOnMouseDetecting")]
    static void TurnOnMouseDetecting() => CSBattleObjectMgr.Instance.ForceOffDetectMouseOnBattle = false;
}

file static class BattleLessons
{
    /// <summary>Long enough for slow readers. Others press the button.</summary>
    const double Seconds = 15;

    public static string FirstPath => GUIManager.Convert("GUI/GUI_Kor/SCN_Global/5471_WIN_TutorialBattle");

    public static string SecondPath => GUIManager.Convert("GUI/GUI_Kor/SCN_Global/5475_WIN_TutorialBattle2");

    public static void OpenForSomeSeconds(string path, string end)
    {
        if (!GUIManager.Gui.IsOpened(path) && GUIManager.Gui.AddGUIObject(path) != null)
            KXTimer.ReserveFunctions(Seconds, end);
    }
}
