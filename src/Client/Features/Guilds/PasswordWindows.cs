using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>
/// A master dissolves the guild (5542) or sends a member away (5551) with a password that he types. Where all guilds share one, as in our
/// realm, the guild's own window asks instead, and sends that.
/// </summary>
sealed class PasswordWindows : WindowCode<PasswordWindows>
{
    static string DissolutionPath => GUIPath("GUI/UIGuild/5542_WIN_GuildPassword");

    static string BanishmentPath => GUIPath("GUI/UIGuild/5551_WIN_GuildBanishment");

    public static void Open_5542_WIN_GuildPassword()
    {
        if (!IsOpened(DissolutionPath))
            AddGUIObject(DissolutionPath);
    }

    static void ButtonClicked_5542_BTN_Confirm(PnxButton button)
    {
        if (TypedIn(button) is not { Length: > 0 } password)
            MsgSystem.OnMsg("GDSYS_INPUT_WARNING");
        else if (GuildManager.IsGuildMaster(GuildWindow.OwnDuty))
            Guilds.RequestDisbandGuild(password);
        DeleteGUIObject(button.ParentWindow);
    }

    public static void Open_5551_WIN_GuildBanishment()
    {
        if (!IsOpened(BanishmentPath))
            AddGUIObject(BanishmentPath, _FIN_GMEM_AID, GuildMembers.GetSelectedGuildInMemberListT());
    }

    static void ButtonClicked_5551_BTN_Confirm(PnxButton button, long member)
    {
        if (Player.IsMe(member))
            MsgSystem.OnMsg("GDSYS_ORDER_WARNING");
        else if (TypedIn(button) is not { Length: > 0 } password)
            MsgSystem.OnMsg("GDSYS_INPUT_WARNING");
        else
            Guilds.RequestBannedGuildMember(member, password);
        DeleteGUIObject(button.ParentWindow);
    }

    static string? TypedIn(PnxButton button) => button.ParentWindow?.GetControlByType<PnxPasswordField>()?.Text;
}
