using Larkon.Client;
using static ZPGUIManager.WindowPaths;

namespace ZPGUIManager;

/// <summary>The window with the players whom the player has blocked in the chat.</summary>
sealed class BlockList : WindowCode<BlockList>
{
    const int MinNameLength = 2;
    const int BlockListName = 5134001;
    const int Blocked = 5102953;
    const int NobodyBlocked = 5102952;

    static string Path => GUIPath("GUI/CompulsoryGUI/ChattingUI/5102_WIN_ChatingBanUser");

    static string BlockNamePath => GUIPath("GUI/CompulsoryGUI/ChattingUI/5119_WIN_ChatingBanInput");

    static void ButtonClicked_5134_BTN_BanUser()
    {
        HudMenu.CloseSubMenus();
        DeleteGUIObject(ChannelsPath);
        ToggleGUIObject(Path);
    }

    /// <summary>The text of the button for the list. The Tessel platform has a list of its own.</summary>
    static ControlContent Onxxx_5134_BTN_BanUser() => GlobalConfig.Instance.IsTessel ? ControlContent.Nothing : Text(BlockListName);

    static ControlContent Onxxx_5550_BOX_Rule() => ControlContent.ShownIf(!GlobalConfig.Instance.IsTessel);

    /// <summary>Called when the server has sent the list.</summary>
    [OnBinary(PacketCommandID.PCCOMMAND_GC_BAN_AIDLIST_BIN, Order = 1)]
    static void Update_5102_GRP_BanUserList() => UpdateContents(Path);

    /// <summary>Unblocks the player with this name, if he is in the list.</summary>
    public static void RequestDeleteChatBanUI(string name)
    {
        if (Player.GetAIDByHavingChatBanName(name) is { } account)
            CSGameConnector.Instance.RequestDeleteChatBan(account);
    }

    static IReadOnlyList<long> Rows_5102_TXT_BanUserList() => Player.ChatBans;

    static ControlContent Onxxx_5102_LBL_Empty() => Player.ChatBans.Count == 0 ? Text(NobodyBlocked) : ControlContent.Nothing;

    static string Onxxx_5102_LBL_UserCount() => $"{Text(Blocked)} ({Player.ChatBans.Count} / {Limits.Blocked})";

    static void ButtonClicked_5102_BTN_FreeUser(long account) => CSGameConnector.Instance.RequestDeleteChatBan(account);

    static void ButtonClicked_5102_BTN_AddUser() => ToggleGUIObject(BlockNamePath);

    static void Closed_5102_WIN_ChatingBanUser() => DeleteGUIObject(BlockNamePath);

    static void ButtonClicked_5119_BTN_Confirm(PnxControl source)
    {
        if (source.ParentWindow?.GetControl("5119_TXF_Input") is { Text: { Length: >= MinNameLength } name })
            CSGameConnector.Instance.RequestChatBan(name);
    }
}
