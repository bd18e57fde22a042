using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace ZPGUIManager;

/// <summary>The ways into a guild: the player applies (5546), or an officer invites him (5545) and he answers (5552).</summary>
sealed class GuildInvitations : WindowCode<GuildInvitations>
{
    const string Greeting = "5546_TXF_InputGreeting";

    /// <summary>The officers who wait for an answer. The invitation of the first one is open.</summary>
    readonly List<long> invitors = [];

    static string InvitationPath => GUIPath("GUI/UIGuild/5545_WIN_Invitation");

    static string JoinPath => GUIPath("GUI/UIGuild/5546_WIN_GuildJoin");

    static string AnswerPath => GUIPath("GUI/UIGuild/5552_WIN_JoinAccept");

    /// <summary>
    /// Called when the description of a guild has arrived. On the map of the guilds it is requested for other reasons, and this window doesn't open.
    /// </summary>
    [OnCommand(PCCOMMAND_GC_COMPLETE_GUILDDETAIL_PAR1)]
    static void Open_5546_WIN_GuildJoin(long guildID)
    {
        // If the window is open for another guild, it shows the one that was selected last.
        UpdateContents(JoinPath, _FIN_PC_GUILD_ID, guildID);
        if (Guilds.IsGuildJoin() || !IsOpened(GuildWindow.Path) || ShowAnswer(JoinPath, _FIN_PC_GUILD_ID, guildID) is not { } window)
            return;
        if (window.GetControlByType<PnxTextInput>(Greeting) is { } words)
            GuildWords.Instance.GoOnWriting(words, "", GuildRules.LongestGreeting);
        if (!GlobalConfig.Instance.IsTessel || window.GetControlByType<PnxGroup>("5546_GRP_Greetings") is not { } greetings)
            return;
        greetings.SetHidableControl(false);
        foreach (var button in (string[])["5546_BTN_Confirm", "5546_BTN_Cancel"])
        {
            if (window.GetControl(button) is { } found)
                found.ForceSetYPosition(found.Rect.Y - greetings.Rect.Height);
        }
        window.ForceSetSize(window.Rect.Width, window.Rect.Height - greetings.Rect.Height);
    }

    static void ButtonClicked_5546_BTN_Confirm(PnxButton button) => Apply(button, GuildWords.Decent(button, Greeting));

    static void SpecialButtonClicked_5546_BTN_Confirm(PnxButton button) => Apply(button, "");

    /// <summary>Applies to a guild. An application without a text gets a greeting.</summary>
    static void Apply(PnxButton button, string greeting)
    {
        Guilds.ApplyGuild(button.ParentWindow!.VarKeyValue, greeting.Length > 0 ? greeting : Text(3900021) ?? "");
        DeleteGUIObject(button.ParentWindow);
        GuildWords.Instance.ForgetUnsent();
    }

    /// <summary>Closes the application when the player has a guild, which may have invited him meanwhile.</summary>
    [OnVarChanged(_FIN_PC_GUILD_ID)]
    static void CloseApplication(long guild)
    {
        if (guild > 0)
            DeleteGUIObject(JoinPath);
    }

    public static void Open_5545_WIN_Invitation()
    {
        if (!IsOpened(InvitationPath))
            AddGUIObject(InvitationPath);
    }

    static void ButtonClicked_5545_BTN_Confirm(PnxButton button)
    {
        var name = button.ParentWindow?.GetControl("5545_TXF_NameConts")?.Text ?? "";
        if (name.Length == 0)
            MsgSystem.OnMsg("GDSYS_INPUT_WARNING");
        else if (name == CSUsersInfo.Instance.GetPlayerName(Player.AID))
            MsgSystem.OnMsg("GDSYS_NOFOUND_MEMBER");
        else
            Guilds.RequestInviteUserToGuild(name);
        DeleteGUIObject(button.ParentWindow);
    }

    [OnCommand(PCCOMMAND_GC_REQ_INVITINGGUILD_PAR1)]
    void Open_5552_WIN_JoinAccept(long invitorAID)
    {
        if (!invitors.Contains(invitorAID))
            invitors.Add(invitorAID);
        ShowFirst();
    }

    [OnMapBegun(3)]
    [On<BackOnMap>]
    void ShowFirst()
    {
        if (Guilds.GetMyGuild() != null)
            invitors.Clear();
        if (invitors.Count > 0 && FindOpen(AnswerPath) is null)
            AddGUIObject(AnswerPath, _FIN_GMEM_AID, invitors[0]);
    }

    void CloseInvitation(PnxButton button, long invitorAID)
    {
        DeleteGUIObject(button.ParentWindow);
        invitors.Remove(invitorAID);
        ShowFirst();
    }

    static ControlContent Onxxx_5552_LBL_Notification(long invitorAID)
    {
        var guild = Guilds.NameOf(Guilds.GetGuildID(invitorAID));
        return ControlContent.Typed($"{CSUsersInfo.Instance.GetPlayerName(invitorAID)}{Text(3900316)} {guild}");
    }

    void ButtonClicked_5552_BTN_Confirm(PnxButton button, long invitorAID)
    {
        Guilds.AckAcceptGuildInvite(invitorAID);
        CloseInvitation(button, invitorAID);
    }

    /// <summary>Declines the invitation. Closing the window does so too.</summary>
    [Serves("5552_BTN_End")]
    void ButtonClicked_5552_BTN_Cancel(PnxButton button, long invitorAID)
    {
        Guilds.AckDenyGuildInvite(invitorAID);
        CloseInvitation(button, invitorAID);
    }
}
