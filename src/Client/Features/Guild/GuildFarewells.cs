/*
 * Handles the confirm buttons of three guild windows and opens the one for a new master. Each
 * handler reads its input from the window around the button, then shows a message or sends a
 * request through Guilds. The window closes afterwards in either case, so a refused entry means
 * opening it again.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.GuildFarewells;

namespace ZPGUIManager;

/// <summary>What a master can't take back: another one leads (5543), a member goes (5551), the guild is dissolved (5542).</summary>
public sealed partial class GUIManager
{
    public void Open_5543_WIN_GuildCommission()
    {
        // The password group is hidden because the confirm button reads no field from it: it sends
        // the password from the settings.
        if (!IsOpened(CommissionPath))
            AddGUIObject(CommissionPath)?.SetHidableControl<PnxGroup>("5543_GRP_InputPW", false);
    }

    /// <summary>Only a full member can be the next master.</summary>
    void ButtonClicked_5543_BTN_Confirm(PnxButton button)
    {
        var name = button.ParentWindow?.GetControl("5543_TXF_NameConts")?.Text ?? "";
        // The lookup must give a positive account other than the player's own; his own name
        // therefore ends in the same message as an unknown one.
        if (name.Length == 0)
            MsgSystem.OnMsg("GDSYS_INPUT_WARNING");
        else if (Guilds.GetMemberAIDfromMemberName(Guilds.GetMyGuildID(), name) is > 0 and var member && !Player.IsMe(member))
            Guilds.RequestDelegateGuildMaster(member, GlobalConfig.Instance.Settings.GuildPassword);
        else
            MsgSystem.OnMsg("GDSYS_NOFOUND_MEMBER");
        DeleteGUIObject(button.ParentWindow);
    }

    void ButtonClicked_5542_BTN_Confirm(PnxButton button)
    {
        var password = button.ParentWindow?.GetControl("5542_PWF_PasswordConts")?.Text ?? "";
        if (password.Length == 0)
            MsgSystem.OnMsg("GDSYS_INPUT_WARNING");
        else if (GuildManager.IsGuildMaster(OwnDuty))
            Guilds.RequestDisbandGuild(password);
        DeleteGUIObject(button.ParentWindow);
    }

    void ButtonClicked_5551_BTN_Confirm(PnxButton button)
    {
        // The member to remove is the key of the window, so whoever opens it must set that key
        // first.
        var (member, password) = (button.ParentWindow!.VarKeyValue, button.ParentWindow.GetControl("5551_PWF_PasswordConts")?.Text ?? "");
        if (Player.IsMe(member))
            MsgSystem.OnMsg("GDSYS_ORDER_WARNING");
        else if (password.Length == 0)
            MsgSystem.OnMsg("GDSYS_INPUT_WARNING");
        else
            Guilds.RequestBannedGuildMember(member, password);
        DeleteGUIObject(button.ParentWindow);
    }
}

file static class GuildFarewells
{
    public static string CommissionPath => GUIManager.Convert("GUI/UIGuild/5543_WIN_GuildCommission");
}
