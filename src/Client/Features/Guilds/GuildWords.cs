using Larkon.Client;

namespace ZPGUIManager;

/// <summary>The texts that players write for their guild: what it is about (5547), its news (5548), and who they are (5549).</summary>
sealed class GuildWords : WindowCode<GuildWords>
{
    /// <summary>For each window, the text that the server had when the player began to write, and the text that he has written.</summary>
    readonly Dictionary<string, (string Before, string Words)> unsent = [];

    static string IntroPath => GUIPath("GUI/UIGuild/5547_WIN_GuildIntroduction");

    static string NoticePath => GUIPath("GUI/UIGuild/5548_WIN_GuildAnnounce");

    static string OwnIntroPath => GUIPath("GUI/UIGuild/5549_WIN_UserIntrodcution");

    public void Open_5547_WIN_GuildIntroduction() =>
        OpenWords(IntroPath, "5547_TXF_InputIntrod", Guilds.GetMyGuild()?.GuildIntro, GuildRules.LongestNotice);

    public void Open_5548_WIN_GuildAnnounce() =>
        OpenWords(NoticePath, "5548_TXF_InputAnnounce", Guilds.GetMyGuild()?.GuildNotice, GuildRules.LongestNotice);

    public void Open_5549_WIN_UserIntrodcution() =>
        OpenWords(OwnIntroPath, "5549_TXF_InputUserIntrod", Guilds.FindGuildMemberByAID(Player.AID)?.MemberIntro, GuildRules.LongestGreeting);

    void OpenWords(string path, string field, string? present, int longest)
    {
        if (!IsOpened(path) && AddGUIObject(path)?.GetControlByType<PnxTextInput>(field) is { } input)
            GoOnWriting(input, present ?? "", longest);
    }

    /// <summary>Shows the text that the player has not sent, unless another player has changed the old one meanwhile.</summary>
    public void GoOnWriting(PnxTextInput input, string present, int longest)
    {
        var window = input.ParentWindow!.Name;
        input.MaxLenght = longest;
        input.Text = unsent.TryGetValue(window, out var last) && last.Before == present && last.Words.Length > 0 ? last.Words : present;
        unsent[window] = (present, input.Text);
    }

    /// <summary>Called when the text was sent, so that it need not be kept.</summary>
    public void ForgetUnsent() => unsent.Clear();

    [Serves("5546_WIN_GuildJoin", "5548_WIN_GuildAnnounce", "5549_WIN_UserIntrodcution")]
    void Closed_5547_WIN_GuildIntroduction(PnxWindow window)
    {
        if (unsent.TryGetValue(window.Name, out var last) && window.GetControlByTypes<PnxTextInput>() is [var input, ..])
            unsent[window.Name] = last with { Words = input.Text };
    }

    static void ButtonClicked_5547_BTN_Confirm(PnxButton button)
    {
        if (GuildManager.IsGuildVisMaster(GuildWindow.OwnDuty))
            Guilds.RequestUpdateGuildIntro(Decent(button, "5547_TXF_InputIntrod"));
        DeleteGUIObject(button.ParentWindow);
    }

    static void ButtonClicked_5548_BTN_Confirm(PnxButton button)
    {
        Guilds.RequestUpdateGuildNotice(Decent(button, "5548_TXF_InputAnnounce"));
        DeleteGUIObject(button.ParentWindow);
    }

    static void ButtonClicked_5549_BTN_Confirm(PnxButton button)
    {
        Guilds.RequestUpdateMyIntroOfGuild(Decent(button, "5549_TXF_InputUserIntrod"));
        DeleteGUIObject(button.ParentWindow);
    }

    /// <summary>Does nothing: if the platform checks all texts, these can't be written.</summary>
    [Serves("5548_BTN_Confirm", "5549_BTN_Confirm")]
    static void SpecialButtonClicked_5547_BTN_Confirm() { }

    /// <summary>The text of a field without forbidden words.</summary>
    public static string Decent(PnxButton button, string field) =>
        CSBanString.Instance.GetFiltedContainingBanChatField(button.ParentWindow?.GetControl(field)?.Text ?? "");
}
