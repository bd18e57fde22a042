/*
 * Opens a window for a castle, the player's own or another's, and supplies what its controls show.
 * Both windows are opened with the owner's ID; the content methods take a player's ID and read his
 * record, and Serves lets one method fill the matching controls of several windows. A changed
 * notice goes from its own window to the server, and the castle window is refreshed when the
 * server confirms it.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.CommanderPictures;
using static ZPGUIManager.PlayerValues;

namespace ZPGUIManager;

/// <summary>Castles on the map of a province: the player's own, with his notice for visitors, and those of others.</summary>
sealed class LordWindows : WindowCode<LordWindows>
{
    static string OwnCastlePath => GUIPath("GUI/UIArea/5289_WIN_AreaMyCastel");

    static string OtherCastlePath => GUIPath("GUI/UIArea/5290_WIN_AreaAlly");

    static string NoticePath => GUIPath("GUI/UIArea/5296_WIN_AreaMyCastelGreeting");

    public static void OpenAssetUI_5289_WIN_AreaMyCastel(long ownerAID)
    {
        // The check for the vassal hall comes first, so that no castle window is added while the
        // hall is open.
        if (IsOpened(VassalHallWindow.Path) || AddGUIObject(OwnCastlePath, _FIN_PC_ID, ownerAID) is not { } window)
            return;
        var hasNotice = !GlobalConfig.Instance.IsTessel;
        window.SetHidableControl<PnxButton>("5289_BTN_MyCastleNotice", hasNotice);
        window.SetHidableControl<PnxLabel>("5289_LBL_MyCastleNoticComent", hasNotice);
        // The stored time counts as the end of the protection. If it is ten minutes ahead of the
        // synchronised time, ProtectedFor gives ten minutes and the group shows; at zero or below
        // it is hidden.
        window.SetHidableControl<PnxGroup>("5289_GRP_Protected", ProtectedFor(ownerAID) > TimeSpan.Zero);
    }

    public static void OpenAssetUI_5290_WIN_AreaAlly(long ownerAID, long subIndex)
    {
        if (IsOpened(VassalHallWindow.Path) || AddGUIObject(OtherCastlePath, _FIN_PC_ID, ownerAID) is not { } window)
            return;
        // Code that reads these parameters depends on their order: first the index, then the
        // owner.
        window.Param.Param = [subIndex, ownerAID];
        var mayWrite = !GlobalConfig.Instance.IsTessel;
        window.SetHidableControl<PnxLabel>("5290_LBL_AllyNoticComent", mayWrite);
        window.SetHidableControl<PnxGroup>("5290_GRP_Protected", ProtectedFor(ownerAID) > TimeSpan.Zero);
        window.SetHidableControl<PnxButton>("5290_BTN_AllyLatter", mayWrite);
    }

    /// <summary>Shows the names of a player's vassals.</summary>
    public static void ShowCourtier(PnxWindow? window, string label, long owner)
    {
        // An owner of 0 must not get through, because GetPlayerInfo(0) gives the player's own
        // record, as the notice window uses it. The label then keeps its text, whereas an owner
        // without vassals empties it.
        if (owner > 0)
            Write(window, label, string.Join(", ", Player.GetPlayerInfo(owner).CourtierList.Select(CSUsersInfo.Instance.GetPlayerName)));
    }

    /// <summary>Shows the name of a player's master; empty if he is no vassal.</summary>
    public static void ShowMaster(PnxWindow? window, string label, long owner) =>
        Write(window, label, Player.GetPlayerInfo(owner).MasterAID is > 0 and var master ? CSUsersInfo.Instance.GetPlayerName(master) : "");

    /// <summary>Called when the server has confirmed the player's notice.</summary>
    [OnText(PacketCommandID.PCCOMMAND_GC_NOTICETXT_PAR1, Order = 1)]
    public static void CheckMyNoticeUI() => Refresh(OwnCastlePath);

    static void ButtonClicked_5290_BTN_AllyLatter(long owner)
    {
        DeleteGUIObject(OtherCastlePath);
        WritingWindow.Instance.ReplyLatter(owner, isGuildWide: false);
    }

    static void ButtonClicked_5289_BTN_MyCastleNotice()
    {
        // A notice window that is already open is left alone, so that the stored notice doesn't
        // replace what the player is typing.
        if (!IsOpened(NoticePath) && AddGUIObject(NoticePath)?.GetControl("5296_TXF_GreetingInput") is { } field)
            field.Text = Player.GetPlayerInfo(0).NoticeStr ?? "";
    }

    static void ButtonClicked_5296_BTN_Confirm(PnxButton button)
    {
        // The text has to be read before the window is deleted.
        var words = button.ParentWindow!.GetControl("5296_TXF_GreetingInput")?.Text ?? "";
        // The filtered text is sent, which may differ from what was typed. The castle window isn't
        // changed here; CheckMyNoticeUI does that after the server's answer.
        CSGameConnector.Instance.RequestChangeNotice(CSBanString.Instance.GetFiltedContainingBanChatField(words));
        DeleteGUIObject(button.ParentWindow);
    }

    /// <summary>Does nothing: if the platform checks all texts, notices can't be written.</summary>
    static void SpecialButtonClicked_5296_BTN_Confirm() { }

    [Serves("5290_LBL_AllyCastleName")]
    static ControlContent Onxxx_5289_LBL_MyCastleName(long lord) =>
        ControlContent.Typed($"{CSUsersInfo.Instance.GetPlayerName(lord)}  Lv {LevelOf(lord)}");

    [Serves("5290_PIC_CityFlag")]
    static ControlContent Onxxx_5289_PIC_CityFlag(long lord) => CountryFlag(CountryOf(lord));

    [Serves("5290_LBL_CityFlag")]
    static string? Onxxx_5289_LBL_CityFlag(long lord) => CountryName(CountryOf(lord));

    [Serves("5290_PIC_Cmd")]
    static ControlContent Onxxx_5289_PIC_Cmd(long lord) => Portrait("CMD_PORTRAIT_FR", LeaderOf(lord));

    /// <summary>
    /// A null or empty notice gives way to a standard text, which isn't marked as typed because no
    /// player wrote it.
    /// </summary>
    [Serves("5290_LBL_AllyNoticComent", "5601_LBL_UserNotic")]
    static ControlContent Onxxx_5289_LBL_MyCastleNoticComent(long lord) =>
        Player.GetPlayerInfo(lord).NoticeStr is { Length: > 0 } words ? ControlContent.Typed(words) : Text(CSUsersInfo.NoNotice);

    [Serves("5290_LBL_ProtectedTime", "5601_LBL_ProtectedTime")]
    static string Onxxx_5289_LBL_ProtectedTime(long lord) => CSUtils.GetLeftTimeStr(ProtectedFor(lord));

    /// <summary>How long a castle can't be attacked after its last defeat.</summary>
    public static TimeSpan ProtectedFor(long lord) =>
        CSUtils.GetConvertedDateTimeFromLong(Player.GetPlayerInfo(lord).NormalData.GetVarValue(_FIN_PC_LAST_DEFTIME)) - Player.CurSyncTime;

    /// <summary>Writes names of players into a label, as they were typed.</summary>
    static void Write(PnxWindow? window, string label, string? names)
    {
        // The assignments run from left to right, so the label already counts as typed when the
        // names arrive. A missing window or label is skipped.
        if (window?.GetControlByType<PnxLabel>(label) is { } found)
            (found.IsTextTyped, found.Text) = (true, names ?? "");
    }
}
