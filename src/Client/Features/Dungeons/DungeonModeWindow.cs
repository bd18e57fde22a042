using Larkon.Client;
using static ZPGUIManager.DungeonWindows;

namespace ZPGUIManager;

/// <summary>The choice between an expedition with others and a trial alone.</summary>
sealed class DungeonModeWindow : WindowCode<DungeonModeWindow>
{
    public static string Path => DungeonPath("5522_WIN_DungeonMode");

    [Serves("5135_BTN_HUDBOTTOM_Combination")]
    static void ButtonClicked_5135_BTN_Combination(PnxButton button)
    {
        Gui.DeHighLightControl(button);
        ToggleGUIObject(Path);
        HudMenu.CloseSubMenus();
    }

    static void ButtonClicked_5522_BTN_NormalDun()
    {
        DeleteGUIObject(Path);
        RoomListWindow.OpenExpeditions();
    }

    /// <summary>Requests the best times. The window with the trials opens when they arrive.</summary>
    static void ButtonClicked_5522_BTN_PrivateDun()
    {
        CSRankManager.Instance.ResetDunRank();
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_PRUN_RANK_LIST_PAR0);
    }
}
