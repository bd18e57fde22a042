using ZPGUIManager;

namespace Larkon.Client;

/// <summary>Dialogs in which characters speak. Scripts open and close them.</summary>
public sealed partial class MsgSystem
{
    static readonly string[] SpeechWindows = ["5460_WIN_Tutorial", "5461_WIN_TutorialScenario"];

    /// <summary>Whether a character is speaking or about to.</summary>
    public bool IsSpeaking => !IsMsgQueueEmpty || GUIManager.Instance.FindGUIWindow(Dialogs.Speech) is { IsClosing: false };

    /// <summary>Whether the speech is the frontmost modal window.</summary>
    public bool IsSpeechInFront => PnxFormsManager.Instance.ModalWindow is { } front && front == GUIManager.Instance.FindGUIWindow(Dialogs.Speech);

    /// <summary>Shows the rest of a text that still appears letter by letter.</summary>
    /// <returns>Whether there was any.</returns>
    public bool FinishWords()
    {
        if (GUIManager.Instance.FindGUIWindow(Dialogs.Speech)?.Owner.FirstBelow<SpokenText>() is not { IsSpeaking: true } words)
            return false;
        words.Finish();
        return true;
    }

    /// <summary>Closes the present speech and shows waiting dialogs.</summary>
    public void DeleteCurTutorialMsgUI()
    {
        if (GUIManager.Instance.FindGUIWindow(Dialogs.Speech) is { IsClosing: false } window)
            GUIManager.Instance.DeleteGUIObject(window);
        CheckMsgSystemQueue();
    }

    static void OnOpened(string path)
    {
        if (!SpeechWindows.Any(path.Contains))
            return;
        Dialogs.Speech = path;
        MissionOffers.Instance.ClearQuestDialog();
    }
}
