/*
 * Shows invitations to a duel one at a time and sends the player's answer. An invitation opens the
 * window, joins the waiting list if another player's is open, or is refused at once if the player
 * is busy. Accepting, refusing and withdrawal all end in Close, which takes the next challenger
 * from the list. The window's key is the challenger's number, and the handlers get it as their
 * argument.
 */
using Larkon.Client;
using static Larkon.Shared.PacketCommandID;

namespace ZPGUIManager;

/// <summary>The invitation of another player to a duel.</summary>
sealed class DuelWindow : WindowCode<DuelWindow>
{
    const float BelowBarOnPhones = 60;

    /// <summary>Players whose invitations are shown after the open one.</summary>
    readonly List<long> waiting = [];

    static string Path => GUIPath("GUI/PVPUI/5324_WIN_Duel");

    [OnCommand(PCCOMMAND_GC_NOTIFY_DUEL_PAR1)]
    void OnInvited(long challenger)
    {
        Open5324_WIN_Duel(challenger);
        Sounds.PlayOnce("Effect/UI2/PvP");
    }

    /// <summary>While the player is busy, the invitation is declined without a question.</summary>
    void Open5324_WIN_Duel(long challenger)
    {
        if (Player.IsSpecialState)
        {
            RequestDuleRefusal(challenger);
            return;
        }
        if (FindOpen(Path) is { } open && open.VarKeyValue != challenger)
        {
            // Removing first keeps a challenger in the list only once; a repeated invitation moves
            // him to the end.
            waiting.Remove(challenger);
            waiting.Add(challenger);
            return;
        }
        DeleteGUIObject(PlayerResultWindow.Path);
        DeleteGUIObject(ResultWindow.Path);
        if (AddGUIObject(Path, 0, challenger) is { } window && GlobalConfig.Instance.IsTolmiPhone)
            window.ForceSetPosition(0, MainScreenController.Instance.GetYLength(BelowBarOnPhones));
    }

    /// <summary>Called when the other player no longer waits for an answer.</summary>
    [OnRaised("TEXTBOX_Duel_TooLate")]
    void ForgetInvitation(long challenger)
    {
        // Has to happen before Close, which could otherwise open the invitation that was just
        // withdrawn.
        waiting.Remove(challenger);
        if (FindOpen(Path) is { } window && window.VarKeyValue == challenger)
            Close();
    }

    void Close()
    {
        // The window goes first, because Open5324_WIN_Duel would otherwise find it open and put
        // the next challenger back in the list.
        DeleteGUIObject(Path);
        if (waiting.Count == 0)
            return;
        var next = waiting[0];
        waiting.RemoveAt(0);
        Open5324_WIN_Duel(next);
    }

    static void RequestDuleRefusal(long challenger) => CSGameConnector.Instance.Request(PCCOMMAND_CG_DENY_DUEL_PAR1, challenger);

    static string Onxxx_5324_LBL_Message(long challenger) =>
        $"{TypedText.Quote(CSUsersInfo.Instance.GetPlayerName(challenger) ?? "")}{{C AF9B80FF}}{Text(3900434)}";

    /// <summary>Shows the other player's army. The invitation stays.</summary>
    static void ButtonClicked_5324_BTN_Spy(long challenger) => UserInfoWindow.Instance.Request_OtherPlayerInfo(challenger, FormationType.OFFENSE);

    void ButtonClicked_5324_BTN_Acceptance(long challenger)
    {
        CSGameConnector.Instance.Request(PCCOMMAND_CG_ACCEPT_DUEL_PAR1, challenger);
        // Cleared before Close, so that no other invitation appears over the duel that was just
        // accepted.
        waiting.Clear();
        Close();
    }

    [Serves("5324_BTN_End")]
    void ButtonClicked_5324_BTN_Refusal(long challenger)
    {
        // Without a valid challenger there is nobody to refuse, but the window still closes.
        if (challenger > 0)
            RequestDuleRefusal(challenger);
        Close();
    }
}
