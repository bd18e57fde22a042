/*
 * Asks how to empty or delete all letters and starts the chosen action. Either button of the
 * letter box toggles the window with a mode as its key, and the texts and the answer depend on
 * that mode. Emptying is left to the CSMailRequestController on the letter box; deleting waits
 * until its present run has ended.
 */
using Larkon.Client;
using static Larkon.Client.CSMailRequestController.RequestType;

namespace ZPGUIManager;

/// <summary>The question before all letters are emptied or deleted (5603). The window's key says which of the two.</summary>
sealed class LetterChoice : WindowCode<LetterChoice>
{
    const long EmptyAll = 0, DeleteAll = 1;

    public static string Path => GUIPath("GUI/MailUI/5603_WIN_MailGetAll");

    /// <summary>
    /// Null while the letter box is closed; an answer then has no effect beyond closing the
    /// question.
    /// </summary>
    public static CSMailRequestController? Emptier => FindGUIWindow(LetterBox.Path)?.Owner.Get<CSMailRequestController>();

    static void ButtonClicked_5557_BTN_AutoGet() => ToggleGUIObject(Path, EmptyAll, EmptyAll);

    static void ButtonClicked_5557_BTN_DeleteAll() => ToggleGUIObject(Path, DeleteAll, DeleteAll);

    static string Onxxx_5603_LBL_Desc(long mode)
    {
        var (title, words, stress) = mode == DeleteAll ? (3901034, 3901035, 3901036) : (1636, 3901039, 3901040);
        return $"<color=#faf01eff>{Text(title)}\n</color>{Text(words)}\n<color=#377eeaff>{Text(stress)}\n</color>";
    }

    static string? Onxxx_5603_BTN_Act_01(long mode) => Text(mode == DeleteAll ? 3901037 : 1636);

    static string? Onxxx_5603_BTN_Act_02(long mode) => Text(mode == DeleteAll ? 3901038 : 3901041);

    [Serves("5603_BTN_Act_02")]
    static void ButtonClicked_5603_BTN_Act_01(PnxButton button, long mode)
    {
        var isSecond = button.Name.EndsWith('2');
        DeleteGUIObject(Path);
        // With EmptyAll, the second button also deletes the letters. With DeleteAll, it changes
        // only the number that is sent to the server.
        if (mode != DeleteAll)
            Emptier?.GetAllMailItem(isSecond ? _GetAllDelete : _GetAll);
        else
            Emptier?.WhenFree(() => ThrowAllAway(isSecond));
    }

    static void ThrowAllAway(bool isSecond)
    {
        DeleteGUIObject(LetterWindow.Path);
        // The letters have to go before the alarm is reset, because the setter keeps it on while
        // any of them is unread.
        CSMailManager.Instance.ResetMailBasicInfo();
        LetterNews.Instance.IsMailAlarmState = false;
        CSGameConnector.Instance.RequestDeleteAllMaill(isSecond ? 1 : 0);
    }
}
