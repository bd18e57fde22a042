using Larkon.Client;
using static ZPGUIManager.CommanderPictures;

namespace ZPGUIManager;

/// <summary>The window for talks in scripts: the speaker, and the buttons that continue the talk.</summary>
sealed class SpeechWindow : WindowCode<SpeechWindow>
{
    static string Onxxx_5460_LBL_Speaker(long commander) => CommanderNames.GetCommanderName(commander);

    static ControlContent Onxxx_5460_PIC_Speaker(long commander) => CutOut(commander);

    static void ButtonClicked_5460_BTN_Skip() => CSEventController.Instance.NextButtonClicked();

    static void ButtonClicked_5460_BTN_SkipAll() => CSEventController.Instance.SkipAll();

    /// <summary>Closes the windows that would cover a talk.</summary>
    public static void ClearStageForTalk()
    {
        DeleteGUIObject(MissionListWindow.Path);
        DeleteGUIObject(MissionWindow.Path);
        ResultWindow.CloseBattleResultWindows();
        BuildingWindow.Close_5129_WIN_Building();
    }
}
