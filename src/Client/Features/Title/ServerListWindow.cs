/*
 * Lets the player choose a server and connects to it. The left table holds groups and the right
 * one the servers of the chosen group; clicking a group refills the right table and selects its
 * first entry. Double click, the confirm button and the agreement in the terms window all end in
 * RequestSelectServer, which reads the selection from the table. Server data comes from the shared
 * CSGlobalGameServerInfo, and the picture handlers set the box's image as a side effect while
 * returning its text.
 */
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>The list of servers in their groups, those with the player's own characters first.</summary>
sealed class ServerListWindow : WindowCode<ServerListWindow>
{
    /// <summary>The pictures of the groups, and the texts below the lists that explain them.</summary>
    static readonly (int Picture, long Meaning)[] Signs = [(2, 3901004), (4, 3901005), (5, 3901006), (6, 3901097), (7, 3901098), (8, 3901099)];

    public static string Path => WindowPaths.StartPath("5150_WIN_GServer_List");

    public static CSGlobalGameServerInfo Servers => CSGlobalGameServerInfo.Instance;

    [OnConnection(ConnectionStep.ChooseServer)]
    public static void Open_5150_WIN_GServer_List()
    {
        // Returns early if the window is already open, which keeps the player's present selection.
        if (FindGUIWindow(Path) != null || AddGUIObject(Path) is not { } window)
            return;
        window.GetControlByType<PnxTextureTable>("5150_TXT_ServerTypeList")?.SelectFirstNotEmptyChild();
        // Keys go to the list of servers, not to the groups.
        Game.Current.Router.KeyTarget = window.GetControlByType<PnxTextureTable>("5150_TXT_ServerList");
    }

    /// <summary>
    /// A group is judged by its first server alone: if that one is hidden from the player, the
    /// whole group is left out. The ! relies on each group having a first server.
    /// </summary>
    static IReadOnlyList<long> Rows_5150_TXT_ServerTypeList() => [.. Servers.Groups.Where(group => IsListed(Servers.FindServerData_First(group)!))];

    static void Clicked_5150_TXT_ServerTypeList(PnxTextureTable groups, long group)
    {
        if (groups.ParentWindow is not { } window)
            return;
        // The refill has to come first, because the selection below must fall on a server of the
        // new group and not on a row of the old one.
        UpdateContentsGroup(window, "5150_GRP_Well", 0, group);
        window.GetControlByType<PnxTextureTable>("5150_TXT_ServerList")?.SelectFirstNotEmptyChild();
    }

    /// <summary>
    /// The group is passed along with the rows, so that cells such as the player's level can look a
    /// server up by group and number.
    /// </summary>
    static void Rows_5150_TXT_ServerList(PnxTextureTable list, long group) =>
        list.Fill([.. Servers.GetList_ServerData(group).Where(IsListed).Select(server => server.ServerID)], group);

    static void Over_5150_TXT_ServerTypeList(PnxTextureTable groups) =>
        Gui.AddTooltip(groups, GUIPath("GUI/CompulsoryGUI/TooltipUI/6007_TLT_DescriptionTip"), 0, 0);

    static string Onxxx_5150_LBL_InDesc_01(long group) => Servers.GetString_ServerGroupName(group);

    /// <summary>A label in front of the leading country, if there is one.</summary>
    static ControlContent Onxxx_5150_LBL_InDesc_02(long group) =>
        Servers.GetLeadingCountry(group) is { Length: > 0 } ? Text(3901173) : ControlContent.Nothing;

    static string? Onxxx_5150_LBL_InDesc_03(long group) => Servers.GetLeadingCountry(group);

    static ControlContent Onxxx_5150_PIC_InIcon_04(long group) => ControlContent.Picture(Servers.GetLeadingCountryFlag(group));

    /// <summary>
    /// Arguments are evaluated from left to right, so the call that finds the picture has set text
    /// before the last argument reads it. A text of 0 means that there is none.
    /// </summary>
    static string? Onxxx_5150_BOX_InIcon_01(PnxBox box, long group) =>
        Shown(box, Servers.GetPath_FlagIcon_State(group, out var text), text == 0 ? "" : Text(text));

    static string? Onxxx_5150_BOX_InIcon_02(PnxBox box, long group) => Shown(box, Servers.GetPath_FlagIcon_Trade(group));

    static string? Onxxx_5150_BOX_InIcon_03(PnxBox box, long group) => Shown(box, Servers.GetPath_FlagIcon_Commander(group));

    /// <summary>
    /// The picture's number comes from Signs and not from the box: box 01 shows Box_Img_02, and box
    /// 06 shows Box_Img_08.
    /// </summary>
    [Serves("5150_BOX_Icon_02..06")]
    static string? Onxxx_5150_BOX_Icon_01(PnxBox box) => Shown(box, $"StartView/Image/Box_Img_{SignOf(box).Picture:00}");

    [Serves("5150_LBL_Desc_02..06")]
    static string? Onxxx_5150_LBL_Desc_01(PnxLabel label) => Text(SignOf(label).Meaning);

    static string Onxxx_5150_LBL_ServerName(PnxLabel label, long server)
    {
        // New servers are green. The others are yellow, and so is a server whose data isn't found.
        label.Style.Normal.TextColor = Servers.FindServerData(server)?.ServerFlag == GameServerData.New ? CSColors.GreenColor : CSColors.BrightYellowColor;
        return Servers.GetString_ServerName(server);
    }

    /// <summary>
    /// Stays empty unless the level is at least 1; a level of 12 gives "(Lv 12)".
    /// </summary>
    static string Onxxx_5150_LBL_UserLevel(long group, long server) =>
        Servers.FindServerData(group, server) is { playerLv: >= 1 and var level } ? $"(Lv {level})" : "";

    static void DoubleClicked_5150_TXT_ServerList() => RequestSelectServer();

    static void ButtonClicked_5150_BTN_Confirm() => RequestSelectServer();

    static void ButtonClicked_5150_BTN_ChangeAccount()
    {
        CSGameConnector.Instance.Disconnect(); // it may be about to accept the old account
        Player.ForgetAccount();
        DeleteGUIObject(Path);
        LoginSelectWindow.OpenLogin();
    }

    /// <summary>Connects to the selected server. The button is disabled until it has answered or can't be reached.</summary>
    public static void RequestSelectServer()
    {
        // Without a selected server, that is with a key below 1, nothing is sent and the button
        // stays as it is.
        if (FindControl<PnxTextureTable>(Path, "5150_TXT_ServerList") is not { SelectedKey: >= 1 and var server })
            return;
        // Disabled before connecting, so that the button can't start a second attempt while this
        // one is pending. A failure enables it again; after a success it stays disabled.
        SetConfirm(false);
        CSSecuritySocketPolicy.Instance.ConnectGameServer(server, succeeded => SetConfirm(!succeeded));

        // Looks the window up on each call, because it may have been closed by the time the
        // connection reports back.
        void SetConfirm(bool flag) => FindGUIWindow(Path)?.SetEnableControl<PnxButton>("5150_BTN_Confirm", flag);
    }

    /// <summary>
    /// Uses the last character of the control's name as the index: '1' gives 0 and '6' gives 5.
    /// Names must therefore end in 1 to 6, in the order of Signs.
    /// </summary>
    static (int Picture, long Meaning) SignOf(PnxControl control) => Signs[control.Name[^1] - '1'];

    /// <summary>
    /// Without a picture the old image is removed, so a box that is reused for another group
    /// doesn't keep it.
    /// </summary>
    static string? Shown(PnxBox box, string? picture, string? text = "")
    {
        box.Image = picture is null ? null : ImgFactory.LoadImage(picture);
        return text;
    }

    /// <summary>Whether the list shows a server: one to play on, which isn't only for game masters unless this player is one.</summary>
    static bool IsListed(GameServerData server) =>
        server.ServerType == ServerRoleType.GameServerType && (server.ServerFlag != GameServerData.VisibleForGMOnly || CSPlayer.IsGMAtLogin);
}
