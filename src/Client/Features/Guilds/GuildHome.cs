/*
 * Presents the player's guild in its tab and handles the buttons there. UpdateCorpsInfo draws the
 * flag and then sets the buttons by the player's duty; the flag is drawn again whenever its
 * variable changes. The Onxxx methods get a guild's ID and look its values up afresh. Leaving and
 * dissolving take two steps: the button only opens a message, and the handler of its answer sends
 * the request. Flag, texts, gifts and handing over have windows of their own, which are opened
 * from here.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The player's own guild: its flag, its values and texts, and what its master can do with it (5540, second tab).</summary>
sealed class GuildHome : WindowCode<GuildHome>
{
    const long GuildWarComes = 5540982;
    const long OnlyWhenAlone = 5540979;

    public static void UpdateCorpsInfo(PnxWindow window)
    {
        Update_5540_PIC_CorpsBanner();
        Update_CorpsBTNHidable(window, GuildWindow.OwnDuty);
    }

    static void Update_CorpsBTNHidable(PnxWindow window, long dutyID)
    {
        // Writing is possible everywhere but on Tessel, so mayWrite is false only there.
        var (guild, isMaster, mayWrite) = (Guilds.GetMyGuild(), GuildManager.IsGuildMaster(dutyID), !GlobalConfig.Instance.IsTessel);
        window.SetHidableControl<PnxButton>("5540_BTN_InfoWithdrawal", !isMaster);
        foreach (var button in (string[])["5540_BTN_InfoCommission", "5540_BTN_InfoModification", "5540_BTN_InfoDissolution"])
            window.SetHidableControl<PnxButton>(button, isMaster);
        // On Tessel the master doesn't see these two groups, while a member does: for the master
        // the condition is false || false, for the member true || false. Elsewhere both see them.
        foreach (var words in (string[])["5540_GRP_InfomationAnnounce", "5540_GRP_InfomationIntroduce"])
            window.SetHidableControl<PnxGroup>(words, !isMaster || mayWrite);
        foreach (var button in (string[])["5540_BTN_InfoAnnounceRevise", "5540_BTN_InfoIntroduce"])
            window.SetHidableControl<PnxButton>(button, isMaster && mayWrite);
        window.SetHidableControl<PnxToggle>("5540_TGL_AutoJoin", isMaster);
        // The event has to be left out, because Changed_5540_TGL_AutoJoin would send the value
        // just read back as a request.
        window.GetControlByType<PnxToggle>("5540_TGL_AutoJoin")?.SetValueWithoutEvent(guild?.GetVarValue(_FIN_GLD_JOINTYPE) == 1);
        // Only a master who is alone can dissolve the guild. Without a guild the count is null,
        // which isn't equal to 1, so the button is disabled then too.
        window.SetEnableControl<PnxButton>("5540_BTN_InfoDissolution", guild?.GuildMemberCount == 1);
        window.SetEnableControl<PnxButton>("5540_BTN_InfoLevelUP", isMaster && guild?.IsCanLevelUp() == true);
    }

    /// <summary>Shows the flag of the player's guild.</summary>
    [OnVarChanged(_FIN_GLD_FLAG_ID)]
    static void Update_5540_PIC_CorpsBanner()
    {
        // A change of the flag's variable can arrive while the window is closed or after the
        // player has lost his guild; then there is nothing to draw.
        if (Guilds.GetMyGuild() is not { } guild || FindGUIWindow(GuildWindow.Path) is not { } window)
            return;
        if (window.GetControl("5540_BOX_InfoBanner") is { } banner)
            GuildBanner.HangOut(banner, guild.GetVarValue(_FIN_GLD_FLAG_ID));
        GUIManager.Show(window.GetControl("5540_LBL_Banner")!, ControlContent.Typed(guild.FlagName));
    }

    /// <summary>The price of the guild's next level; empty if there is none.</summary>
    public static string? WordsOnNextLevel() =>
        GuildRules.PriceOfLevel(Data.Tables, Guilds.GetMyGuild()?.Level ?? 0) is > 0 and var price
            ? Text(3900450) + CSUtils.GetString_Currency(price) : "";

    /// <summary>How the guild gets points. Most come from the guild war, so players below the level for that are told about it first.</summary>
    public static string? WordsOnGuildPoints() =>
        Player.Level < Limits.LevelForGuildWar ? StringManager.Instance.MakeString(Text(GuildWarComes), [Limits.LevelForGuildWar]) : Text(3900910);

    /// <summary>
    /// A guild that isn't found counts as nation 0, so CountryRow decides which picture appears
    /// then.
    /// </summary>
    static ControlContent Onxxx_5540_PIC_InfoHome(long guild) =>
        ControlContent.Picture($"backgrounds/guild-home-{PlayerValues.CountryRow(Guilds.FindGuild(guild)?.GetVarValue(_FIN_GLD_NATION) ?? 0)}");

    static ControlContent Onxxx_5540_PIC_InfoNation(PnxControl picture, long guild) =>
        GuildValues.Onxxx_GuildID_LBL_GuildCountryFlagImg(picture, guild);

    /// <summary>
    /// An ID below 1 means no guild, so there is no rank to look up.
    /// </summary>
    static string Onxxx_5540_LBL_InfoRankConts(long guild) => guild < 1 ? "" : $"{Guilds.GetMyGuildRank(guild)}";

    /// <summary>
    /// Null becomes an empty text when it is inserted, which is how an unknown guild is told from a
    /// value of 0. A count of 0 gives "0" and is shown; null gives "" and is replaced by the
    /// placeholder. The next two methods work in the same way.
    /// </summary>
    static string Onxxx_5540_LBL_InfoMemberConts(long guild) =>
        $"{Guilds.FindGuild(guild)?.GuildMemberCount}" is { Length: > 0 } count ? count : GuildWindow.Missing;

    static string Onxxx_5540_LBL_InfoAttendConts(long guild) =>
        $"{Guilds.FindGuildMember(guild, Player.AID)?.GetCount(_FIN_GMEM_PRESENT)}" is { Length: > 0 } points ? points : GuildWindow.Missing;

    static string Onxxx_5540_LBL_InfoGuildScoreConts(long guild) =>
        $"{Guilds.FindGuild(guild)?.GetCount(_FIN_GLD_CURSCORE)}" is { Length: > 0 } score ? score : GuildWindow.Missing;

    static ControlContent Onxxx_5540_LBL_InfoAnnounceConts(long guild) =>
        ControlContent.Typed(Guilds.FindGuild(guild)?.GuildNotice ?? GuildWindow.Missing);

    static void ButtonClicked_5540_BTN_InfoLevelUP() => Guilds.ReqGuildLevelUp();

    /// <summary>Says why the guild can't be dissolved, and how its master can leave nevertheless.</summary>
    static string? Tip_5540_BTN_InfoDissolution(PnxButton button) => button.Enabled ? null : Text(OnlyWhenAlone);

    static void ButtonClicked_5540_BTN_InfoDissolution() => MsgSystem.OnMsg("GDSYS_MASTER_OUT");

    static void ButtonClicked_5540_BTN_InfoWithdrawal() => MsgSystem.OnMsg("GDSYS_MEMBER_OUT");

    static void ButtonClicked_5540_BTN_InfoCommission() => HandOverWindow.Open_5543_WIN_GuildCommission();

    static void ButtonClicked_5540_BTN_InfoModification()
    {
        // Has to come before the window opens, because the window fills its table from the pages
        // of this inventory.
        GuildFlagInven.Instance.InitGuildFlagInven();
        GuildBanner.Open_5544_WIN_GuildBanner();
    }

    static void ButtonClicked_5540_BTN_InfoIntroduce() => GuildWords.Instance.Open_5547_WIN_GuildIntroduction();

    static void ButtonClicked_5540_BTN_InfoAnnounceRevise() => GuildWords.Instance.Open_5548_WIN_GuildAnnounce();

    static void ButtonClicked_5540_BTN_InfoContribute() => GuildGifts.Open_5553_WIN_SilverContribute();

    /// <summary>
    /// Join type 1 is the one that Update_CorpsBTNHidable shows as a set toggle, so both places
    /// have to agree.
    /// </summary>
    static void Changed_5540_TGL_AutoJoin(PnxToggle toggle) => Guilds.RequestUpdateGuildJoinType(toggle.Value ? 1 : 0);

    /// <summary>
    /// Leaving is a withdrawal of the player's own account, the same request with which he cancels
    /// an application in the list of guilds.
    /// </summary>
    [DialogAnswer("GDSYS_MEMBER_OUT")]
    static void LeaveGuild() => Guilds.AckyGuilWithdrawal(Player.AID);

    [DialogAnswer("GDSYS_MASTER_OUT")]
    static void DissolveGuild()
    {
        // The duty is read again when the answer comes, so a player who has stopped being master
        // while the message was open requests nothing.
        if (GuildManager.IsGuildMaster(GuildWindow.OwnDuty))
            Guilds.RequestDisbandGuild(GlobalConfig.Instance.Settings.GuildPassword);
    }
}
