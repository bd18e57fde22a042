using Larkon.Client;
using static ZPGUIManager.ServerListWindow;
using static ZPGUIManager.WindowPaths;

namespace ZPGUIManager;

/// <summary>The servers to choose from, those with the player's own characters first.</summary>
public sealed partial class GUIManager
{
    [OnConnection(ConnectionStep.ChooseServer)]
    public void Open_5150_WIN_GServer_List()
    {
        if (AddGUIObject(ServerListPath)?.GetControlByType<PnxTextureTable>("5150_TXT_ServerList") is { } list)
            list.SelectFirstNotEmptyChild();
    }

    static IReadOnlyList<long> Rows_5150_TXT_ServerList() =>
        [.. from server in Servers.Groups.SelectMany(Servers.GetList_ServerData)
            where server.ServerType == ServerRoleType.GameServerType && (server.ServerFlag != VisibleForGMOnly || CSPlayer.IsGMAtLogin)
            select server.ServerID];

    static string Onxxx_5150_LBL_ServerName(PnxLabel label, long server)
    {
        const int isNew = 2;
        label.Style.Normal.TextColor = Servers.FindServerData(server)?.ServerFlag == isNew ? CSColors.GreenColor : CSColors.BrightYellowColor;
        return Servers.GetString_ServerName(server);
    }

    static string Onxxx_5150_LBL_UserLevel(long server) =>
        Servers.FindServerData(server) is { playerLv: >= 1 and var level } ? $"(Lv {level})" : "";

    /// <summary>New, full, or in good company. Without a leading country below it, the word has the row to itself.</summary>
    static string Onxxx_5150_LBL_State(PnxLabel label, long server)
    {
        const float above = 8, alone = 18;
        label.Rect = label.Rect with { Y = Onxxx_5150_LBL_InDesc_03(server).Length > 0 ? above : alone };
        CSGlobalGameServerInfo.GetPath_FlagIcon_State(Servers.FindServerData(server), out var text);
        return text == 0 ? "" : StringManager.Instance.GetString_KR(text) ?? "";
    }

    static string Onxxx_5150_LBL_InDesc_03(long server) => Servers.GetLeadingCountry(GroupOf(server)) ?? "";

    static ControlContent Onxxx_5150_PIC_InIcon_04(long server) => ControlContent.Picture(Servers.GetLeadingCountryFlag(GroupOf(server)));

    void DoubleClicked_5150_TXT_ServerList() => RequestSelectServer();

    void ButtonClicked_5150_BTN_Confirm() => RequestSelectServer();

    void ButtonClicked_5150_BTN_ChangeAccount()
    {
        CSGameConnector.Instance.Disconnect(); // It may be about to let the old account in.
        CSPlayer.Instance.ForgetAccount();
        DeleteGUIObject(ServerListPath);
        OpenLogin();
    }

    /// <summary>Enters the chosen server. The button rests until it has answered, or cannot be reached.</summary>
    public void RequestSelectServer()
    {
        if (FindControl<PnxTextureTable>(ServerListPath, "5150_TXT_ServerList") is not { SelectedKey: >= 1 and var server })
            return;
        SetConfirm(false);
        CSSecuritySocketPolicy.Instance.ConnectGameServer(server, succeeded => SetConfirm(!succeeded));

        void SetConfirm(bool flag) => FindGUIWindow(ServerListPath)?.SetEnableControl<PnxButton>("5150_BTN_Confirm", flag);
    }
}

static class ServerListWindow
{
    public const int VisibleForGMOnly = 7;

    public static CSGlobalGameServerInfo Servers => CSGlobalGameServerInfo.Instance;

    public static long GroupOf(long server) => Servers.FindServerData(server)?.ServerGroupIndex ?? 0;
}
