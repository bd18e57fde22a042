using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>
/// The master of a guild dissolves it (5542) or banishes a member (5551) with a password that he types. On our server all guilds have the same password, so the
/// guild's own window asks instead, and sends it.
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
