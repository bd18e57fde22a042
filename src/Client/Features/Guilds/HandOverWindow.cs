using Larkon.Client;

namespace ZPGUIManager;

/// <summary>The window in which the master of a guild names the next one (5543).</summary>
sealed class HandOverWindow : WindowCode<HandOverWindow>
{
    static string Path => GUIPath("GUI/UIGuild/5543_WIN_GuildCommission");

    public static void Open_5543_WIN_GuildCommission()
    {
        if (!IsOpened(Path))
            AddGUIObject(Path)?.SetHidableControl<PnxGroup>("5543_GRP_InputPW", false);
    }

    /// <summary>Hands the guild over to the member whose name was typed. He must be a full member.</summary>
    static void ButtonClicked_5543_BTN_Confirm(PnxButton button)
    {
        var name = button.ParentWindow?.GetControl("5543_TXF_NameConts")?.Text ?? "";
        if (name.Length == 0)
            MsgSystem.OnMsg("GDSYS_INPUT_WARNING");
        else if (Guilds.GetMemberAIDfromMemberName(Guilds.GetMyGuildID(), name) is > 0 and var member && !Player.IsMe(member))
            Guilds.RequestDelegateGuildMaster(member, GlobalConfig.Instance.Settings.GuildPassword);
        else
            MsgSystem.OnMsg("GDSYS_NOFOUND_MEMBER");
        DeleteGUIObject(button.ParentWindow);
    }
}
