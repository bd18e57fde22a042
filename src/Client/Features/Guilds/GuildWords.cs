using Larkon.Client;
using static ZPGUIManager.GuildWords;

namespace ZPGUIManager;

/// <summary>What players write for their guild: what it is about (5547), what is new (5548), and who they are (5549).</summary>
public sealed partial class GUIManager
{
    public void Open_5547_WIN_GuildIntroduction() => OpenWords(IntroPath, "5547_TXF_InputIntrod", Guilds.GetMyGuild()?.GuildIntro, GuildRules.LongestNotice);

    public void Open_5548_WIN_GuildAnnounce() => OpenWords(NoticePath, "5548_TXF_InputAnnounce", Guilds.GetMyGuild()?.GuildNotice, GuildRules.LongestNotice);

    public void Open_5549_WIN_UserIntrodcution() =>
        OpenWords(OwnIntroPath, "5549_TXF_InputUserIntrod", Guilds.FindGuildMemberByAID(Player.AID)?.MemberIntro, GuildRules.LongestIntro);

    void OpenWords(string path, string field, string? present, int longest)
    {
        if (IsOpened(path) || AddGUIObject(path)?.GetControlByType<PnxTextInput>(field) is not { } input)
            return;
        input.MaxLenght = longest;
        input.Text = present ?? "";
    }

    void ButtonClicked_5547_BTN_Confirm(PnxButton button)
    {
        if (GuildRules.IsOfficer(OwnDuty))
            Guilds.RequestUpdateGuildIntro(Decent(button, "5547_TXF_InputIntrod"));
        DeleteGUIObject(button.ParentWindow);
    }

    void ButtonClicked_5548_BTN_Confirm(PnxButton button)
    {
        Guilds.RequestUpdateGuildNotice(Decent(button, "5548_TXF_InputAnnounce"));
        DeleteGUIObject(button.ParentWindow);
    }

    void ButtonClicked_5549_BTN_Confirm(PnxButton button)
    {
        Guilds.RequestUpdateMyIntroOfGuild(Decent(button, "5549_TXF_InputUserIntrod"));
        DeleteGUIObject(button.ParentWindow);
    }

    /// <summary>Where the platform checks all texts, these can't be written.</summary>
    [Serves("5548_BTN_Confirm", "5549_BTN_Confirm")]
    static void SpecialButtonClicked_5547_BTN_Confirm() { }
}

static class GuildWords
{
    public static string IntroPath => GUIManager.Convert("GUI/UIGuild/5547_WIN_GuildIntroduction");

    public static string NoticePath => GUIManager.Convert("GUI/UIGuild/5548_WIN_GuildAnnounce");

    public static string OwnIntroPath => GUIManager.Convert("GUI/UIGuild/5549_WIN_UserIntrodcution");

    /// <summary>What stands in a field, without the words that nobody wants to read.</summary>
    public static string Decent(PnxButton button, string field) =>
        CSBanString.Instance.GetFiltedContainingBanChatField(button.ParentWindow?.GetControl(field)?.Text ?? "");
}
