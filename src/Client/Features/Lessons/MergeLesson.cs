using Larkon.Client;

namespace ZPGUIManager;

/// <summary>What merging is good for, on one page, before the first time. It goes by itself after some seconds.</summary>
public sealed partial class GUIManager
{
    static string MergeLessonPath => Convert("GUI/GUI_Kor/SCN_Global/5472_WIN_TutorialCmdMix");

    /// <summary>Whether the player stands before the cards on which two commanders are merged, for his first lesson.</summary>
    public bool IsTutorialCmdMixUI
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (!value)
                DeleteTutorialCmdMixUI();
            else if (Singleton<MergeLesson>.Instance.IsNew() && AddGUIObject(MergeLessonPath) != null)
                KXTimer.ReserveFunctions(9, "EndTutorialCmdMixUI");
        }
    }

    void ButtonClicked_5472_BTN_End() => DeleteTutorialCmdMixUI();

    [DelayedCall("EndTutorialCmdMixUI")]
    void DeleteTutorialCmdMixUI()
    {
        KXTimer.CancelReserveFunctions("EndTutorialCmdMixUI");
        DeleteGUIObject(MergeLessonPath);
    }
}

/// <summary>Whoever looks round and comes back knows it already.</summary>
sealed class MergeLesson : IAccountState
{
    bool isRead;

    public bool IsNew() => !isRead && (isRead = true);
}
