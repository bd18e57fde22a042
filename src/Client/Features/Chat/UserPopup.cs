using Larkon.Client;

namespace ZPGUIManager;

/// <summary>The window about another player whose name was clicked, with buttons for what can be done about him.</summary>
sealed class UserPopup : WindowCode<UserPopup>
{
    const int TooEarly = 5346900;

    public static string Path => GUIPath("GUI/ToolTips/5346_TLT_TMail_UserInfo");

    /// <summary>Called when the server has sent the data of another player.</summary>
    [OnCommand(PacketCommandID.PCCOMMAND_GC_SENDED_OTHER_PLAYERINFO_PAR1)]
    static void Open5346_TLT_TMail_UserInfo(long account)
    {
        if (account == Player.AID || GUIManager.HasTurnedAway || AddGUIObject(Path, 0, account) is not { } window)
            return;
        Gui.FindGUIForm(Path)?.Focus();
        var haveLevelForDuels = Player.Level >= Limits.LevelForDuels && PlayerValues.LevelOf(account) >= Limits.LevelForDuels;
        window.SetHidableControl<PnxButton>("5346_BTN_Attack", haveLevelForDuels);
        window.SetHidableControl<PnxButton>("5346_BTN_Whisper", haveLevelForDuels && !GlobalConfig.Instance.IsTessel);
        window.SetHidableControl<PnxButton>("5346_BTN_Send", haveLevelForDuels && !GlobalConfig.Instance.IsTessel);
        window.SetHidableControl<PnxLabel>("5346_LBL_TooEarly", !haveLevelForDuels && !GlobalConfig.Instance.IsTessel);
        window.SetHidableControl<PnxButton>("5346_BTN_BanUser", !GlobalConfig.Instance.IsTessel);
    }

    /// <summary>Says from which castle level on the hidden buttons are there.</summary>
    static string? Onxxx_5346_LBL_TooEarly() => StringManager.Instance.MakeString(Text(TooEarly), [Limits.LevelForDuels]);

    static void ButtonClicked_5346_BTN_Whisper(long account)
    {
        DeleteGUIObject(Path);
        if (CSUsersInfo.Instance.GetPlayerName(account) is { Length: > 0 } name)
            ChatInput.Set_ChatChannel_Wishper(name);
    }

    static void ButtonClicked_5346_BTN_Send(long account)
    {
        DeleteGUIObject(Path);
        WritingWindow.Instance.ReplyLatter(account, isGuildWide: false);
    }

    /// <summary>Invites the other player to a duel.</summary>
    static void ButtonClicked_5346_BTN_Attack(long account)
    {
        DeleteGUIObject(Path);
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_DUEL_PAR1, account);
    }

    static void ButtonClicked_5346_BTN_BanUser(long account)
    {
        DeleteGUIObject(Path);
        if (CSUsersInfo.Instance.GetPlayerName(account) is { Length: > 0 } name)
            CSGameConnector.Instance.RequestChatBan(name);
    }
}
