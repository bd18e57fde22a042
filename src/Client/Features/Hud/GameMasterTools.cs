using Larkon.Client;

namespace ZPGUIManager;

/// <summary>What game masters alone have: the way to the server of all realms, and a look at the names that templates and texts use.</summary>
public sealed partial class GUIManager
{
    const int NoText = 421900;

    static void ButtonClicked_GameMaster_BTN_MoveServer() => Player.ReqChangeGameServer();

    /// <summary>While a game master has the window for it open, it names the control below his pointer, and the text that the tables give it.</summary>
    void Update_WIN_PhaseEx(string controlName, bool isWrite)
    {
        if (Player.IsGM && FindControl<PnxLabel>(Convert("GUI/SCN_Map/WIN_PhaseEx"), "421_LBL_Message") is { } label)
            label.Text = isWrite ? $"{controlName}: {StringManager.Instance.GetOriginStringFromUITable(controlName) ?? Text(NoText)}" : "";
    }
}
