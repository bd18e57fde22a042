using Larkon.Client;
using static ZPGUIManager.FirstUseLessons;

namespace ZPGUIManager;

/// <summary>What lots can do to gear and to commanders, on one page each, before the first time. It goes by itself after some seconds.</summary>
public sealed partial class GUIManager
{
    void OpenTutorialItemOptionUI() => OpenOnce(ExtrasPath, nameof(EndTutorialItemOptionUI));

    void OpenTutorialCmdMosInitUI() => OpenOnce(TroopsPath, nameof(EndTutorialCmdMosInitUI));

    void ButtonClicked_5473_BTN_End() => EndTutorialItemOptionUI();

    void ButtonClicked_5474_BTN_End() => EndTutorialCmdMosInitUI();

    [DelayedCall(nameof(EndTutorialItemOptionUI))]
    void EndTutorialItemOptionUI() => End(ExtrasPath, nameof(EndTutorialItemOptionUI));

    [DelayedCall(nameof(EndTutorialCmdMosInitUI))]
    void EndTutorialCmdMosInitUI() => End(TroopsPath, nameof(EndTutorialCmdMosInitUI));
}

file static class FirstUseLessons
{
    /// <summary>Long enough for slow readers. Others press the button.</summary>
    const double Seconds = 15;

    public static string ExtrasPath => GUIManager.Convert("GUI/GUI_Kor/SCN_Global/5473_WIN_TutorialItemOption");

    public static void OpenOnce(string path, string end)
    {
        if (PlayerPrefsInfo.Instance.HasSeen(path) || GUIManager.Gui.AddGUIObject(path) is null)
            return;
        PlayerPrefsInfo.Instance.Remember(path);
        KXTimer.ReserveFunctions(Seconds, end);
    }

    public static void End(string path, string end)
    {
        KXTimer.CancelReserveFunctions(end);
        GUIManager.Gui.DeleteGUIObject(path);
    }
}
