/*
 * Lists the members of the player's guild, shows one of them in detail and offers what the
 * player's duty allows. Selecting a row leads to UpdateMemberInfo, which hands the member to the
 * details group, then fills the list of duties and then sets the buttons. The handlers for
 * banishing, changing the duty, mail and whispering read the selection from the open window again
 * when they are clicked. Merit and introduction come from the guild's record of a member, while
 * place, fame and connection come from the player's own record through ValueOf.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GameConstants;

namespace ZPGUIManager;

/// <summary>The members of the guild, and what the player can do with each of them (5540, fourth tab).</summary>
sealed class GuildMembers : WindowCode<GuildMembers>
{
    const string MemberTable = "5540_TXT_MemberList";
    const string Duties = "5540_DDL_DutyList";

    /// <summary>The member for whom the list of duties was filled, and his duty then.</summary>
    (long Member, long Duty) listed;

    /// <summary>The member who is selected in the list; negative for none.</summary>
    public static long GetSelectedGuildInMemberListT() => FindGUIWindow(GuildWindow.Path)?.GetSelectedKeyValueInTable(MemberTable) ?? ErrorValue;

    static void Rows_5540_TXT_MemberList(PnxTextureTable table) => GuildWindow.FillPeople(table, Guilds.GetMyGuildInMemberList());

    void Clicked_5540_TXT_MemberList(PnxTextureTable table, long member) => UpdateMemberInfo(table.ParentWindow!, member);

    void UpdateMemberInfo(PnxWindow window, long memberAID)
    {
        // No selection is negative, so this leaves the details of the member shown before.
        if (memberAID < 1)
            return;
        UpdateContentsGroup(window, "5540_GRP_MemberInfo", _FIN_GMEM_AID, memberAID);
        UpdateDutyList(window, memberAID);
        Update_MemberBTNHidable(window, memberAID, GuildWindow.OwnDuty);
    }

    /// <summary>Fills the list of duties. What the player has chosen there stays until he selects another member.</summary>
    void UpdateDutyList(PnxWindow window, long memberAID)
    {
        var current = (Member: memberAID, Duty: Guilds.GetDutyID(memberAID));
        // Suppose member 7 is a commoner and the player picks another duty for him. As long as his
        // actual duty stays the same, the pair is equal and the pick survives an update. When his
        // duty changes, the pair differs and the list is filled again. The count is tested too,
        // because a newly opened window has an empty list although the pair may still be the same.
        if (window.GetControlByType<PnxDropDownList>(Duties) is not { } list || (list.Items.Count > 0 && listed == current))
            return;
        listed = current;
        list.Clear();
        // Counts by one from vice master to commoner, so the duties between them need consecutive
        // values. A duty without a name still gets its entry, with an empty text, and a member
        // whose duty lies outside this range has none selected.
        for (var duty = GuildDuty.GuildDuty_ViceMaster; duty <= GuildDuty.GuildDuty_Commoner; duty++)
            list.AddItem((long)duty, DutyName((long)duty) ?? "").Selected = (long)duty == current.Duty;
    }

    /// <summary>Shows the buttons for what the player can do with a member. The master can change every duty but his own.</summary>
    static void Update_MemberBTNHidable(PnxWindow window, long memberAID, long dutyID)
    {
        // The rights depend on three things: whose row it is, the player's own duty, and whether
        // the platform allows writing, which Tessel doesn't.
        var (isOwn, isMaster, mayWrite) = (Player.IsMe(memberAID), GuildManager.IsGuildMaster(dutyID), !GlobalConfig.Instance.IsTessel);
        window.SetHidableControl<PnxButton>("5540_BTN_MemberIntrod", isOwn && mayWrite);
        window.SetVisibleControl<PnxButton>("5540_BTN_MemberMail", !isOwn && mayWrite);
        window.SetVisibleControl<PnxButton>("5540_BTN_MemberAllSendMail", isMaster && mayWrite);
        window.SetHidableControl<PnxButton>("5540_BTN_MemberBanishment", isMaster && !isOwn);
        // Whispering needs a member who is online, and this is judged only when the details are
        // updated.
        window.SetHidableControl<PnxButton>("5540_BTN_MemberWhisper", !isOwn && mayWrite && IsOnline(memberAID));
        window.SetEnableControl<PnxGroup>("5540_GRP_DutyList", isMaster && memberAID != Guilds.GetGuildMasterAID(Guilds.GetMyGuildID()));
        if (mayWrite)
            return;
        // Reached only on Tessel, where the writing buttons above are hidden and the member's text
        // goes too.
        window.GetControlByType<PnxGroup>("5540_GRP_MemberCMD")?.Style.Normal.Background = null;
        window.SetHidableControl<PnxLabel>("5540_LBL_MemberIntrodConts", false);
    }

    static ControlContent Onxxx_5540_BOX_MemberListMine(long member) => ControlContent.ShownIf(Player.IsMe(member));

    /// <summary>
    /// The picture marks members who are offline, in spite of the method's name.
    /// </summary>
    static ControlContent Onxxx_5540_BOX_MemberListOnline(long member) => ControlContent.ShownIf(!IsOnline(member));

    [Serves("5580_BOX_ParticipantOnline")]
    static ControlContent Onxxx_5540_BOX_MemberListOnlineText(long member) => IsOnline(member) ? ControlContent.Nothing : Text(3900573);

    /// <summary>
    /// Shows the placeholder for an unknown member but "0" for one without merit, because null is
    /// inserted as an empty text and 0 is not.
    /// </summary>
    static string Onxxx_5540_LBL_MemberListContriConts(long member) =>
        $"{Guilds.FindGuildMemberByAID(member)?.GetCount(_FIN_GMEM_ACC_CONTRI)}" is { Length: > 0 } merit ? merit : GuildWindow.Missing;

    /// <summary>
    /// Unlike in the list, an unknown member counts as 0 here.
    /// </summary>
    static string Onxxx_5540_LBL_MemberContributeConts(long member) => $"{Guilds.FindGuildMemberByAID(member)?.GetCount(_FIN_GMEM_ACC_CONTRI) ?? 0}";

    /// <summary>
    /// The province's ID is looked up in the table of provinces, and a missing name gives the
    /// placeholder.
    /// </summary>
    [Serves("5540_LBL_ApplicantLocalConts")]
    static string? Onxxx_5540_LBL_MemberLocalConts(long member) =>
        Data.GetKoreanName("WorldProvince", "WP_NAME", ValueOf(member, _FIN_PC_PROVINCEID)) ?? GuildWindow.Missing;

    static string Onxxx_5540_LBL_MemberFameConts(long member) => $"{ValueOf(member, _FIN_PC_ACC_FAME)}";

    static string Onxxx_5540_LBL_MemberAccumulateConts(long member) => $"{ValueOf(member, _FIN_PC_ACCUMULATE_JUSTICE)}";

    static string? Onxxx_5540_LBL_MemberLastConnectConts(PnxLabel label, long member)
    {
        // Both cases set a colour, so the label doesn't keep the one of a member shown before.
        label.Style.Normal.TextColor = IsOnline(member) ? CSColors.GreenColor : CSColors.DarkBeigeColor;
        // An offline member without a recorded time gets an empty text, since there is nothing to
        // count from.
        return IsOnline(member) ? Text(3900572)
            : ValueOf(member, _FIN_PC_LAST_PLAYTIME) is > 0 and var last ? CSUtils.GetConvertedGuildMeber_LastConnectedTime(last, Player.ServerTime)
            : "";
    }

    /// <summary>The member's text about himself, as he typed it.</summary>
    [Serves("5540_LBL_ApplicantIntrodConts")]
    static ControlContent Onxxx_5540_LBL_MemberIntrodConts(long member) =>
        ControlContent.Typed(Guilds.FindGuildMemberByAID(member)?.MemberIntro ?? GuildWindow.Missing);

    /// <summary>
    /// Places start at 1. Anything lower means that the member has none, which shows as "-".
    /// </summary>
    static string Onxxx_5540_LBL_MemberContributieConts(long member) =>
        Guilds.GetContributieRank(Guilds.GetMyGuildID(), member) is >= 1 and var place ? $"{place}{Text(3900670)}" : "-";

    /// <summary>The badge of the guild, which full members have as a buff.</summary>
    static ControlContent Onxxx_5540_BOX_MemberBuff(long member) =>
        ControlContent.Picture(HasRibbon(member) ? Data.GetCSVData("PBuff", "PBUFF_ICON", CONST_GUILDMEMBER_BUFFID) : ControlContent.NoPicture);

    static string? Tip_5540_BOX_MemberBuff(long member)
    {
        // The doubled braces put a literal {N} between the name and the description.
        return HasRibbon(member) ? $"{Told("PBUFF_NAME")}{{N}}{Told("PBUFF_DESC")}" : null;

        static string? Told(string column) => Data.GetKoreanName("PBuff", column, CONST_GUILDMEMBER_BUFFID);
    }

    static ControlContent Onxxx_5540_BOX_MemberBuffDeco(long member) =>
        HasRibbon(member) ? ControlContent.Picture("CompulsoryImg/UI/item_up_06") : ControlContent.Nothing;

    static void ButtonClicked_5540_BTN_MemberIntrod() => GuildWords.Instance.Open_5549_WIN_UserIntrodcution();

    static void ButtonClicked_5540_BTN_MemberBanishment()
    {
        // The member is passed twice: in the brackets for the message's text, and at the end for
        // the handler of the answer. BanishMember therefore gets the member who was asked about,
        // even if the selection has changed meanwhile.
        if (GetSelectedGuildInMemberListT() is > 0 and var member && !Player.IsMe(member))
            MsgSystem.Ask("GDSYS_BANISHMENT_MEMBER", [member], member);
        else
            MsgSystem.OnMsg("GDSYS_ORDER_WARNING");
    }

    [DialogAnswer("GDSYS_BANISHMENT_MEMBER")]
    static void BanishMember(long member) => Guilds.RequestBannedGuildMember(member, GlobalConfig.Instance.Settings.GuildPassword);

    static void ButtonClicked_5540_BTN_MemberOffice(PnxButton button)
    {
        var member = GetSelectedGuildInMemberListT();
        // Reads the duty picked in the list, which need not be the member's present one. A missing
        // list gives 0, and then nothing is requested.
        var duty = button.ParentWindow!.GetControlByType<PnxDropDownList>(Duties)?.GetSelectedKeyLong() ?? 0;
        // Tested first, so that choosing oneself brings a warning, whereas a missing member or
        // duty is passed over in silence.
        if (GuildManager.IsMemeberSelfSelect(member))
            MsgSystem.OnMsg("GDSYS_ORDER_WARNING");
        else if (member > 0 && duty > 0)
            Guilds.RequestUpdateGuildMemberDuty(member, (GuildDuty)duty);
    }

    /// <summary>
    /// The tip below names the same limit, so a change of the level has to reach both.
    /// </summary>
    [Serves("5540_BTN_MemberAllSendMail")]
    static bool CanClick_5540_BTN_MemberMail() => Player.Level >= Limits.LevelForLetters;

    /// <summary>Says from which castle level on a member can write letters.</summary>
    [Serves("5540_BTN_MemberAllSendMail")]
    static string? Tip_5540_BTN_MemberMail(PnxButton button) => button.Enabled ? null : HudTips.WaitsForCastle(Limits.LevelForLetters);

    static void ButtonClicked_5540_BTN_MemberMail()
    {
        // Has to be read before the window closes: the selection is looked up in the open window,
        // and afterwards there would be no member to write to.
        var member = GetSelectedGuildInMemberListT();
        GuildWindow.Close_5540_WIN_Guild();
        if (member > 0)
            WritingWindow.Instance.ReplyLatter(member, false);
    }

    static void ButtonClicked_5540_BTN_MemberAllSendMail()
    {
        GuildWindow.Close_5540_WIN_Guild();
        // Writing to everybody passes the player's own account together with true, where a letter
        // to one member passes that member and false.
        WritingWindow.Instance.ReplyLatter(Player.AID, true);
    }

    static void ButtonClicked_5540_BTN_MemberWhisper()
    {
        // A player whose name isn't known is passed on as an empty name.
        if (GetSelectedGuildInMemberListT() is > 0 and var member && !Player.IsMe(member))
            ChatInput.Set_ChatChannel_Wishper(CSUsersInfo.Instance.GetPlayerName(member) ?? "");
    }

    /// <summary>Shows the formation with which the member attacks.</summary>
    static void ButtonClicked_5540_BTN_Spy(long member) => UserInfoWindow.Instance.Request_OtherPlayerInfo(member, FormationType.OFFENSE);

    public static string? DutyName(long duty) => Data.GetKoreanName("GuildMGrade", "GLDMG_NAME", duty);

    /// <summary>
    /// Only the value 1 counts as online. Buttons, marks and the text on the last connection all
    /// rely on this.
    /// </summary>
    public static bool IsOnline(long account) => ValueOf(account, _FIN_PC_ISONLINE) == 1;

    /// <summary>
    /// A player without a nation record gives null here and so counts as having no badge.
    /// </summary>
    static bool HasRibbon(long account) => Player.GetPlayerInfo(account).MyNation?.PlayerBufs[CONST_GUILDMEMBER_BUFFID] != null;

    /// <summary>
    /// Takes an account's ID, not a row or a guild's ID, and reads the variable from that player's
    /// normal data.
    /// </summary>
    static long ValueOf(long account, long var) => Player.GetPlayerInfo(account).NormalData.GetCount(var);
}
