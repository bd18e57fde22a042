using Larkon.Client;
using static Larkon.Shared.PacketCommandID;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>Another lord would like to measure his army with the player's.</summary>
sealed class DuelWindow : WindowCode<DuelWindow>
{
    const float BelowBarOnPhones = 60;

    static string Path => Convert("GUI/PVPUI/5324_WIN_Duel");

    [OnCommand(PCCOMMAND_GC_NOTIFY_DUEL_PAR1)]
    static void OnInvited(long challenger)
    {
        Open5324_WIN_Duel(challenger);
        Sounds.PlayOnce("Effect/UI2/PvP");
    }

    /// <summary>Whoever is busy declines without being asked.</summary>
    public static void Open5324_WIN_Duel(long challenger)
    {
        if (Player.IsSpecialState)
        {
            RequestDuleRefusal(challenger);
            return;
        }
        DeleteGUIObject(PlayerResultWindow.Path);
        DeleteGUIObject(ResultWindow.Path);
        if (AddGUIObject(Path, 0, challenger) is { } window && GlobalConfig.Instance.IsTolmiPhone)
            window.ForceSetPosition(0, MainScreenController.Instance.GetYLength(BelowBarOnPhones));
    }

    /// <summary>Nobody waits for an answer any more.</summary>
    [OnRaised("TEXTBOX_Duel_TooLate")]
    static void ForgetInvitation(long challenger)
    {
        if (FindGUIWindow(Path) is { } window && window.VarKeyValue == challenger)
            DeleteGUIObject(Path);
    }

    static void RequestDuleRefusal(long challenger) => CSGameConnector.Instance.Request(PCCOMMAND_CG_DENY_DUEL_PAR1, challenger);

    static string Onxxx_5324_LBL_Message(long challenger) =>
        $"{TypedText.Quote(CSUsersInfo.Instance.GetPlayerName(challenger) ?? "")}{{C AF9B80FF}}{Text(3900434)}";

    /// <summary>Looks at the army first; the invitation stays.</summary>
    static void ButtonClicked_5324_BTN_Spy(long challenger) => UserInfoWindow.Instance.Request_OtherPlayerInfo(challenger, FormationType.OFFENSE);

    static void ButtonClicked_5324_BTN_Acceptance(long challenger)
    {
        CSGameConnector.Instance.Request(PCCOMMAND_CG_ACCEPT_DUEL_PAR1, challenger);
        DeleteGUIObject(Path);
    }

    [Serves("5324_BTN_End")]
    static void ButtonClicked_5324_BTN_Refusal(long challenger)
    {
        if (challenger > 0)
            RequestDuleRefusal(challenger);
        DeleteGUIObject(Path);
    }
}
