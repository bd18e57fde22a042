/*
 * Turns the id of a guild or a player into the text or picture of a control. Each method looks the
 * guild up again through Guilds and keeps nothing between calls. Methods keyed by a player find
 * his guild or duty first, and some then hand over to the method for guilds. Those with Color in
 * their name colour the label and return what the plain method returns, so a change to the plain
 * one reaches both. What an unknown guild shows differs: a dash, an empty text, 0 or no picture.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>
/// Fills controls about a guild in many windows. Their key is the guild (GuildID) or a member (PlayerAID). Names are shown as they were typed.
/// </summary>
sealed class GuildValues : WindowCode<GuildValues>
{
    [Serves(
        "5378_LBL_GuildName", "5540_LBL_PublicizeName", "5540_LBL_InfoNameConts", "5546_LBL_GuildName", "5564_LST_GuildYuiRankList$0",
        "5564_LST_GuildChocRankList$0", "5564_LST_GuildORankList$0")]
    public static ControlContent Onxxx_GuildID_LBL_GuildName(long guild) =>
        ControlContent.Typed(Guilds.NameOf(guild));

    [Serves("5515_LBL_SumGRankGuildName", "5515_LBL_GRankGuildName", "5602_LBL_InGRank_02")]
    static ControlContent Onxxx_GuildID_LBL_Color_GuildName(PnxLabel label, long guild)
    {
        // Only the colour is set here; the text comes from the plain method, so both kinds of
        // label show the same name.
        MarkOwnGuild(label, guild);
        return Onxxx_GuildID_LBL_GuildName(guild);
    }

    /// <summary>For example "Lamplighters Guild".</summary>
    static ControlContent Onxxx_GuildID_LBL_GuildNameStr(long guild) =>
        ControlContent.Typed(Guilds.NameOf(guild) is { Length: > 0 } name ? $"{name} {Text(3900109)}" : "");

    [Serves("5540_LBL_PublicizeBanner")]
    public static ControlContent Onxxx_GuildID_LBL_GuildFlagName(long guild) =>
        ControlContent.Typed(Guilds.FindGuild(guild)?.FlagName ?? "");

    /// <summary>
    /// Ignores the key of the control and shows the flag name of the player's own guild.
    /// </summary>
    [Serves("5564_LBL_MyGuildFlag")]
    static ControlContent Onxxx_GuildID_LBL_MyGuildFlagName() => Onxxx_GuildID_LBL_GuildFlagName(Guilds.GetMyGuildID());

    /// <summary>
    /// The guild holds only the id of its flag, which is the row in GuildFlag that has the path of
    /// the picture.
    /// </summary>
    [Serves("5540_BOX_PublicizeBanner")]
    public static ControlContent Onxxx_GuildID_BOX_GuildFlagImg(long guild) =>
        ControlContent.Picture(Guilds.FindGuild(guild) is { } found
            ? Data.GetCSVData("GuildFlag", "GFG_IMG_PATH", found.GetVarValue(_FIN_GLD_FLAG_ID))
            : null);

    [Serves("5378_LBL_CityFlag", "5540_LBL_InfoNationConts", "5599_LBL_NationalFlag")]
    public static string? Onxxx_GuildID_LBL_GuildCountryName(long guild) =>
        Guilds.FindGuild(guild) is { } found ? PlayerValues.CountryName(found.GetVarValue(_FIN_GLD_NATION)) : "";

    [Serves("5599_PIC_NationalFlag")]
    public static ControlContent Onxxx_GuildID_LBL_GuildCountryFlagImg(PnxControl picture, long guild) =>
        Guilds.FindGuild(guild) is { } found
            ? PlayerValues.CountryFlag(found.GetVarValue(_FIN_GLD_NATION), picture)
            : ControlContent.Picture(null);

    [Serves("5540_LBL_PublicizeLv", "5515_LBL_GRankLv")]
    static string Onxxx_GuildID_LBL_GuildLevel(long guild) => Guilds.FindGuild(guild) is { } found ? $"Lv {found.Level}" : "-";

    /// <summary>
    /// The bare number for places with a title of their own: a guild of level 7 gives "7" here, but
    /// "Lv 7" in the method above.
    /// </summary>
    [Serves("5378_LBL_LevelConts", "5540_LBL_InfoLevelConts")]
    public static string Onxxx_GuildID_LBL_GuildLevelValue(long guild) => Guilds.FindGuild(guild) is { } found ? $"{found.Level}" : "-";

    [Serves("5602_LBL_InGRank_03")]
    static string Onxxx_GuildID_LBL_Color_GuildLevelValue(PnxLabel label, long guild)
    {
        MarkOwnGuild(label, guild);
        return Onxxx_GuildID_LBL_GuildLevelValue(guild);
    }

    /// <summary>
    /// The guild knows its leader only by player id, so the name comes from CSUsersInfo. It was
    /// typed by a player, unlike the dash for an unknown guild.
    /// </summary>
    [Serves("5540_LBL_InfoLeaderConts")]
    public static ControlContent Onxxx_GuildID_LBL_GuildLeaderName(long guild) =>
        Guilds.FindGuild(guild) is { } found ? ControlContent.Typed(CSUsersInfo.Instance.GetPlayerName(found.MasterAID)) : "-";

    [Serves("5515_LBL_GRankMaster", "5602_LBL_InGRank_04")]
    static ControlContent Onxxx_GuildID_LBL_Color_GuildLeaderName(PnxLabel label, long guild)
    {
        MarkOwnGuild(label, guild);
        return Onxxx_GuildID_LBL_GuildLeaderName(guild);
    }

    /// <summary>
    /// An unknown guild and a negative score both show as 0.
    /// </summary>
    [Serves("5500_LBL_InScore_02", "5540_LBL_InfoAccumulScoreConts")]
    static string Onxxx_GuildID_LBL_GuildACCScore(long guild) =>
        CSUtils.GetString_Currency(Math.Max(0, Guilds.FindGuild(guild)?.GetGuildACCScore() ?? 0));

    /// <summary>How much silver, iron or morale a guild has in its house.</summary>
    public static string InStore(long guild, long var) => CSUtils.GetString_Currency(Math.Max(0, Guilds.FindGuild(guild)?.GetVarValue(var) ?? 0));

    /// <summary>
    /// In the Tessel edition a fixed text replaces the introduction, whatever the guild has
    /// written.
    /// </summary>
    [Serves("5540_LBL_InfoIntrodConts", "5546_LBL_IntrodConts", "5599_LBL_GuildNotice")]
    static ControlContent Onxxx_GuildID_LBL_GuildIntroduction(long guild) =>
        GlobalConfig.Instance.IsTessel ? Text(551) : ControlContent.Typed(Guilds.FindGuild(guild)?.GuildIntro ?? "");

    /// <summary>
    /// Without a player the label gets no content, and no guild is looked up.
    /// </summary>
    [Serves("5346_LBL_GuildConts", "5500_LBL_InGuild_01", "5593_LBL_InUserGuild", "5593_LBL_IntrodGuild")]
    public static ControlContent Onxxx_PlayerAID_LBL_GuildName(long player) =>
        player < 1 ? ControlContent.Nothing : Onxxx_GuildID_LBL_GuildName(Guilds.GetGuildID(player));

    /// <summary>
    /// Marked by player and not by guild: RankRows compares the key, so members of the same guild
    /// aren't treated here as they are by MarkOwnGuild.
    /// </summary>
    static ControlContent Onxxx_PlayerAID_LBL_Color_GuildName(PnxControl label, long player)
    {
        RankRows.MarkOwn(label, player);
        return Onxxx_PlayerAID_LBL_GuildName(player);
    }

    /// <summary>
    /// Without a guild this is an empty text, since null adds nothing to the string; the methods
    /// keyed by a guild show a dash instead.
    /// </summary>
    static string Onxxx_PlayerAID_LBL_GuildLevel(long player) => $"{Guilds.GetGuildByAID(player)?.Level}";

    static ControlContent Onxxx_PlayerAID_LBL_GuildFlagName(long player) =>
        ControlContent.Typed(Guilds.GetGuildByAID(player)?.FlagName ?? "");

    static ControlContent Onxxx_5526_LBL_InUserGuild(long player) => GuildLine(3900109, player);

    static ControlContent Onxxx_5606_LBL_Guild(long player) => GuildLine(3900432, player);

    /// <summary>A player who has only applied is not a member yet.</summary>
    static ControlContent GuildLine(long title, long player)
    {
        // For an applicant the guild counts as 0, so the line ends in "-" instead of naming the
        // guild to which he applied.
        var guild = GuildManager.IsGuildJoining(Guilds.GetDutyID(player)) ? 0 : Guilds.GetGuildID(player);
        return ControlContent.Typed($"{Text(title)}: {(guild > 0 ? Guilds.NameOf(guild) : "-")}");
    }

    /// <summary>
    /// A duty below 1 has no name to look up and gives an empty text.
    /// </summary>
    [Serves(
        "5346_LBL_LocalConts", "5540_LBL_MemberListClass", "5540_LBL_MemberClassConts", "5580_LBL_ApplicantClass",
        "5580_LST_MyGWarInfoList$3", "5564_LST_MyGuildList$3")]
    public static string? Onxxx_PlayerAID_LBL_GuildGrade(long player) =>
        Guilds.GetDutyID(player) is >= 1 and var duty ? GuildMembers.DutyName(duty) : "";

    /// <summary>
    /// Sets one of two colours each time, so a label that is used for another guild loses the mark
    /// of the player's own.
    /// </summary>
    public static void MarkOwnGuild(PnxLabel label, long guild) =>
        label.Style.Normal.TextColor = guild == Guilds.GetMyGuildID() ? CSColors.GreenColor : CSColors.BrightYellowColor;
}
