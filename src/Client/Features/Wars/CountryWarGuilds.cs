using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>What guilds have gained in the country war, and who has fought for the player's own.</summary>
sealed class CountryWarGuilds : WindowCode<CountryWarGuilds>
{
    static IReadOnlyList<long> Rows_5564_LST_GuildRankList() => CountryWarTables.Places;

    static IReadOnlyList<long> Rows_5564_LST_GuildYuiRankList() => GuildWindow.Guilds.GetCwarGuildRankList(GlobalVar.CONST_COUNTRY_YUI);

    static IReadOnlyList<long> Rows_5564_LST_GuildChocRankList() => GuildWindow.Guilds.GetCwarGuildRankList(GlobalVar.CONST_COUNTRY_CHOC);

    static IReadOnlyList<long> Rows_5564_LST_GuildORankList() => GuildWindow.Guilds.GetCwarGuildRankList(GlobalVar.CONST_COUNTRY_O);

    [Serves("5564_LST_GuildChocRankList$1", "5564_LST_GuildORankList$1")]
    static string Onxxx_5564_LST_GuildYuiRankList1(long guild) => CSUtils.GetString_Currency(CountryWarGuilds.PointsOf(guild));

    [Serves("5564_LST_GuildChocRankList", "5564_LST_GuildORankList")]
    static void Shown_5564_LST_GuildYuiRankList(PnxGridGroup list, long guild, int row) => RankRows.Colour(
        list, row, guild == GuildWindow.Guilds.GetMyGuildID() ? CSColors.GreenColor : row < CountryWarTables.Podium ? CSColors.OrangeColor : CSColors.BrightYellowColor);

    static IReadOnlyList<long> Rows_5564_LST_MyGuildList(PnxGridGroup list)
    {
        var fought = GuildWindow.Guilds.GetMyGuild()?.GetCwarMemberList() ?? [];
        list.ParentWindow?.SetVisibleControl<PnxLabel>("5564_LBL_NobodyOfGuild", fought.Count == 0);
        return fought;
    }

    static void Shown_5564_LST_MyGuildList(PnxGridGroup list, long account, int row) =>
        RankRows.Colour(list, row, Player.IsMe(account) ? CSColors.GreenColor : CSColors.BrightYellowColor);

    [Serves("5564_LST_MyGuildList$0")]
    static string Onxxx_5564_LST_MyGuildList0(long account) => $"{GuildWindow.Guilds.GetMyGuild()?.GetCwarMemberRank(account)}";

    [Serves("5564_LST_MyGuildList$4")]
    static string Onxxx_5564_LST_MyGuildList4(long account) => $"{100 * (CSCWarManager.Instance.FindCWarUserInfo(account)?.Share ?? 0):0.#}%";

    static ControlContent Onxxx_5564_BOX_MyGuildFlag() => GuildValues.Onxxx_GuildID_BOX_GuildFlagImg(GuildWindow.Guilds.GetMyGuildID());

    static ControlContent Onxxx_5564_LBL_MyGuildName() =>
        GuildWindow.Guilds.GetMyGuild() is { } guild ? ControlContent.Typed($"{guild.GuildName} {Text(3900109)}".Trim()) : "";

    static string Onxxx_5564_LBL_MyGuildRankConts() => CountryWarGuilds.Own is ( > 0 and var place, _) ? $"{place} {Text(3900670)}".Trim() : "-";

    static string Onxxx_5564_LBL_MyGuildSocreConts() => CSUtils.GetString_Currency(CountryWarGuilds.Own.Points);

    [Serves("5564_LBL_MonthRank_08", "5564_LBL_MonthWinRank_08", "5564_LBL_MonthRateRank_08")]
    static ControlContent Onxxx_5564_LBL_WeekRank_08(long account) => GuildValues.Onxxx_PlayerAID_LBL_GuildName(account);

    public static long PointsOf(long guild) => Math.Max(0, GuildManager.Instance.FindGuild(guild)?.GetVarValue(_FIN_GLD_CWARPSUM) ?? 0);

    /// <summary>The place of the player's guild with its points; nothing without one, or when nobody of it has won any.</summary>
    public static (long Place, long Points) Own =>
        GuildManager.Instance.GetMyGuild() is { } guild && PointsOf(GuildManager.Instance.GetMyGuildID()) is > 0 and var points
        ? (guild.GetVarValue(_FIN_GLD_CWAR_ORDER), points) : default;

    /// <summary>The player's own place among those who fight for his guild.</summary>
    public static (long, long) OwnInGuild =>
        GuildManager.Instance.GetMyGuild() is { } guild && guild.GetCwarMemberList().IndexOf(GUIManager.Player.AID) is >= 0 and var index
        ? (index + 1, CSCWarManager.Instance.FindCWarUserInfo(GUIManager.Player.AID)?.Points ?? 0) : default;
}
