/*
 * Fills the guild tabs of the country war window with rows, texts and colours. The Rows_ methods
 * return the keys of a list: places, guild ids for the three countries, and accounts for the
 * player's own guild. The Onxxx_ and Shown_ methods get such a key back and look up its value or
 * colour. Guild points are read through PointsOf, so the lists and the player's own line agree.
 * CountryWarWindow takes Own and OwnInGuild for the rank it shows beside the list.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>What the guilds have gained in the country war, and who has fought for the player's own.</summary>
sealed class CountryWarGuilds : WindowCode<CountryWarGuilds>
{
    /// <summary>The rank and the points of the player's guild; zeros without a guild or points.</summary>
    public static (long Place, long Points) Own =>
        Guilds.GetMyGuild() is { } guild && PointsOf(Guilds.GetMyGuildID()) is > 0 and var points
        ? (guild.GetVarValue(_FIN_GLD_CWAR_ORDER), points) : default;

    /// <summary>The player's rank among the fighters of his guild, and his points.</summary>
    public static (long, long) OwnInGuild =>
        CSCWarManager.Instance.OwnGuild.IndexOf(Player.AID) is >= 0 and var index
        ? (index + 1, CSCWarManager.Instance.FindCWarUserInfo(Player.AID)?.Points ?? 0) : default;

    static IReadOnlyList<long> Rows_5564_LST_GuildRankList() => CountryWarTables.Places;

    static IReadOnlyList<long> Rows_5564_LST_GuildYuiRankList() => Guilds.GetCwarGuildRankList(GlobalVar.CONST_COUNTRY_YUI);

    static IReadOnlyList<long> Rows_5564_LST_GuildChocRankList() => Guilds.GetCwarGuildRankList(GlobalVar.CONST_COUNTRY_CHOC);

    static IReadOnlyList<long> Rows_5564_LST_GuildORankList() => Guilds.GetCwarGuildRankList(GlobalVar.CONST_COUNTRY_O);

    [Serves("5564_LST_GuildChocRankList$1", "5564_LST_GuildORankList$1")]
    static string Onxxx_5564_LST_GuildYuiRankList1(long guild) => CSUtils.GetString_Currency(PointsOf(guild));

    /// <summary>
    /// The player's own guild is tested first, so it is green even among the leaders. Rows count
    /// from 0: with a Podium of 3, rows 0 to 2 are orange and row 3 is yellow.
    /// </summary>
    [Serves("5564_LST_GuildChocRankList", "5564_LST_GuildORankList")]
    static void Shown_5564_LST_GuildYuiRankList(PnxGridGroup list, long guild, int row) => RankRows.Colour(
        list, row, guild == Guilds.GetMyGuildID() ? CSColors.GreenColor
            : row < CountryWarTables.Podium ? CSColors.OrangeColor
            : CSColors.BrightYellowColor);

    static IReadOnlyList<long> Rows_5564_LST_MyGuildList(PnxGridGroup list)
    {
        var fought = CSCWarManager.Instance.OwnGuild;
        // The notice is switched while the list is filled, so both follow the same data.
        list.ParentWindow?.SetVisibleControl<PnxLabel>("5564_LBL_NobodyOfGuild", fought.Count == 0);
        return fought;
    }

    static void Shown_5564_LST_MyGuildList(PnxGridGroup list, long account, int row) =>
        RankRows.Colour(list, row, Player.IsMe(account) ? CSColors.GreenColor : CSColors.BrightYellowColor);

    /// <summary>
    /// The position in OwnGuild is the rank: index 0 gives "1". An account that is not in it has
    /// index -1 and gives "0".
    /// </summary>
    [Serves("5564_LST_MyGuildList$0")]
    static string Onxxx_5564_LST_MyGuildList0(long account) => $"{CSCWarManager.Instance.OwnGuild.IndexOf(account) + 1}";

    /// <summary>
    /// Share is a fraction: 0.625 gives "62.5%", and a missing record gives "0%".
    /// </summary>
    [Serves("5564_LST_MyGuildList$4")]
    static string Onxxx_5564_LST_MyGuildList4(long account) => $"{100 * (CSCWarManager.Instance.FindCWarUserInfo(account)?.Share ?? 0):0.#}%";

    static ControlContent Onxxx_5564_BOX_MyGuildFlag() => GuildValues.Onxxx_GuildID_BOX_GuildFlagImg(Guilds.GetMyGuildID());

    static ControlContent Onxxx_5564_LBL_MyGuildName() =>
        Guilds.GetMyGuild() != null ? ControlContent.Typed($"{Guilds.NameOf(Guilds.GetMyGuildID())} {Text(3900109)}".Trim()) : "";

    static string Onxxx_5564_LBL_MyGuildRankConts() => Own is ( > 0 and var place, _) ? $"{place} {Text(3900670)}".Trim() : "-";

    static string Onxxx_5564_LBL_MyGuildSocreConts() => CSUtils.GetString_Currency(Own.Points);

    [Serves("5564_LBL_MonthRank_08", "5564_LBL_MonthWinRank_08", "5564_LBL_MonthRateRank_08")]
    static ControlContent Onxxx_5564_LBL_WeekRank_08(long account) => GuildValues.Onxxx_PlayerAID_LBL_GuildName(account);

    /// <summary>
    /// An unknown guild counts as 0 points, and a negative value is raised to 0.
    /// </summary>
    static long PointsOf(long guild) => Math.Max(0, Guilds.FindGuild(guild)?.GetVarValue(_FIN_GLD_CWARPSUM) ?? 0);
}
