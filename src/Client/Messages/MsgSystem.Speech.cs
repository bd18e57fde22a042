using ZPGUIManager;

namespace Larkon.Client;

/// <summary>The dialogs in which people speak. Scripts open them one after the other, and close them.</summary>
public sealed partial class MsgSystem
{
    static readonly string[] SpeechWindows = ["5460_WIN_Tutorial", "5461_WIN_TutorialScenario"];

    /// <summary>Whether somebody is speaking, or about to.</summary>
    public bool IsSpeaking => !IsMsgQueueEmpty || GUIManager.Instance.FindGUIWindow(Dialogs.Speech) is { IsClosing: false };

    /// <summary>Whether no question has come in front of what is being said.</summary>
    public bool IsSpeechInFront => PnxFormsManager.Instance.ModalWindow is { } front && front == GUIManager.Instance.FindGUIWindow(Dialogs.Speech);

    /// <summary>Shows all words at once that are still coming.</summary>
    /// <returns>Whether there were any.</returns>
    public bool FinishWords()
    {
        if (GUIManager.Instance.FindGUIWindow(Dialogs.Speech)?.Owner.FirstBelow<SpokenText>() is not { IsSpeaking: true } words)
            return false;
        words.Finish();
        return true;
    }

    /// <summary>Ends what is being said, and shows what has waited meanwhile.</summary>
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
