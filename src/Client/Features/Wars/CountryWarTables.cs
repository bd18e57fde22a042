/*
 * Supplies the rows and cells of the player rankings in the country war window. The tables of the
 * week and the month are filled through List, which stores accounts as keys and the period as the
 * var; the cell methods get both back and look up the record with Find. The lists of the countries
 * have no period and read their records through InWar. Cells hold no data of their own, so each
 * lookup goes to CSCWarManager. CountryWarWindow uses ByWins and ByShare as well, to find the
 * player's own place.
 */
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>
/// The rankings of the country war: the best players of each country, and the tables of the week and the month. The key var of those tables is their period.
/// </summary>
sealed class CountryWarTables : WindowCode<CountryWarTables>
{
    /// <summary>
    /// Number of leading rows in orange; CountryWarGuilds uses it too.
    /// </summary>
    public const int Podium = 3;
    /// <summary>
    /// Longest table. A player in place 51 by wins or by share is cut off, so his own place on
    /// those tabs is shown as "-".
    /// </summary>
    const int Listed = 50;

    /// <summary>
    /// Row keys of the lists that show just place numbers. They have ten rows however many players
    /// or guilds are ranked.
    /// </summary>
    public static readonly long[] Places = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10];

    /// <summary>
    /// Maps a table to the column it is sorted by: points, wins and share of wins. A table without
    /// an entry gets the colour of the row alone.
    /// </summary>
    static readonly Dictionary<string, string> KeyColumns = new()
    {
        ["5564_TXT_MonthRank"] = "5564_LBL_MonthRank_06", ["5564_TXT_MonthWinRank"] = "5564_LBL_MonthWinRank_04",
        ["5564_TXT_MonthRateRank"] = "5564_LBL_MonthRateRank_07",
    };

    /// <summary>
    /// Built anew at each read. The table and the player's own place use the same order and the
    /// same cut, so they match as long as the manager's data has not changed in between.
    /// </summary>
    public static List<CSCWarUserInfo> ByWins => [.. CSCWarManager.Instance.MakeMonthRankList(byWinRate: false).Take(Listed)];

    public static List<CSCWarUserInfo> ByShare => [.. CSCWarManager.Instance.MakeMonthRankList(byWinRate: true).Take(Listed)];

    static IReadOnlyList<long> Rows_5564_LST_HeroRankList() => Places;

    static IReadOnlyList<long> Rows_5564_LST_HeroYuiRankList() => CSCWarManager.Instance.GetCwarTopRankCountryInUserList(GlobalVar.CONST_COUNTRY_YUI);

    static IReadOnlyList<long> Rows_5564_LST_HeroChocRankList() =>
        CSCWarManager.Instance.GetCwarTopRankCountryInUserList(GlobalVar.CONST_COUNTRY_CHOC);

    static IReadOnlyList<long> Rows_5564_LST_HeroORankList() => CSCWarManager.Instance.GetCwarTopRankCountryInUserList(GlobalVar.CONST_COUNTRY_O);

    [Serves("5564_LST_GuildRankList$0", "5564_LST_HeroRankList$0")]
    static string Onxxx_WarPlace(long place) => $"{place}";

    /// <summary>
    /// Also serves the list of the player's own guild, whose keys are accounts too. A player
    /// without a record gets 0 here, while the tables of the periods leave the cell empty.
    /// </summary>
    [Serves("5564_LST_HeroYuiRankList$1", "5564_LST_HeroChocRankList$1", "5564_LST_HeroORankList$1", "5564_LST_MyGuildList$5")]
    static string Onxxx_PlayerAID_LBL_CwarUserWinCount(long account) => $"{InWar(account)?.Wins ?? 0}";

    [Serves("5564_LST_HeroYuiRankList$2", "5564_LST_HeroChocRankList$2", "5564_LST_HeroORankList$2", "5564_LST_MyGuildList$6")]
    static string Onxxx_PlayerAID_LBL_CwarUserLoseCount(long account) => $"{InWar(account)?.Losses ?? 0}";

    [Serves("5564_LST_HeroYuiRankList$3", "5564_LST_HeroChocRankList$3", "5564_LST_HeroORankList$3", "5564_LST_MyGuildList$7")]
    static string Onxxx_PlayerAID_LBL_CwarUserPoint(long account) => $"{InWar(account)?.Points ?? 0}";

    [Serves("5564_LST_HeroChocRankList", "5564_LST_HeroORankList")]
    static void Shown_5564_LST_HeroYuiRankList(PnxGridGroup list, long account, int row) =>
        RankRows.Colour(list, row, RankRows.ColourOf(account, row < Podium ? CSColors.OrangeColor : CSColors.BrightYellowColor));

    /// <summary>
    /// The period is passed twice: once to choose the records, and once as the var by which the
    /// cells find them again.
    /// </summary>
    static void Rows_5564_TXT_WeekRank(PnxTextureTable table) => List(table, CWarUserInfoType.Week, ByPoints(CWarUserInfoType.Week));

    static void Rows_5564_TXT_MonthRank(PnxTextureTable table) => List(table, CWarUserInfoType.Month, ByPoints(CWarUserInfoType.Month));

    static void Rows_5564_TXT_MonthWinRank(PnxTextureTable table) => List(table, CWarUserInfoType.Month, ByWins);

    static void Rows_5564_TXT_MonthRateRank(PnxTextureTable table) => List(table, CWarUserInfoType.Month, ByShare);

    /// <summary>Highlights the column by which a table is sorted.</summary>
    [Serves("5564_TXT_WeekRank", "5564_TXT_MonthWinRank", "5564_TXT_MonthRateRank")]
    static void Shown_5564_TXT_MonthRank(PnxTextureTable table, long account, int row)
    {
        // The whole row is coloured first; the other way round, it could paint over the orange of
        // the key column.
        RankRows.Colour(table, row, RankRows.ColourOf(account, CSColors.BeigeColor));
        if (KeyColumns.TryGetValue(table.Name, out var column))
            table.GetSlot(row)?.GetControl(column)?.Style.Normal.TextColor = CSColors.OrangeColor;
    }

    /// <summary>
    /// Numbered by position and not by the record's Order, so players with equal results still get
    /// consecutive numbers: row 0 is "001", row 49 is "050".
    /// </summary>
    [Serves("5564_LBL_MonthRank_01", "5564_LBL_MonthWinRank_01", "5564_LBL_MonthRateRank_01")]
    static string Onxxx_5564_LBL_WeekRank_01(int row) => $"{row + 1:000}";

    [Serves("5564_LBL_MonthRank_02", "5564_LBL_MonthWinRank_02", "5564_LBL_MonthRateRank_02")]
    static ControlContent Onxxx_5564_LBL_WeekRank_02(long account) => PlayerValues.Onxxx_PlayerAID_LBL_Name(account);

    [Serves("5564_LBL_MonthRank_03", "5564_LBL_MonthWinRank_03", "5564_LBL_MonthRateRank_03")]
    static string Onxxx_5564_LBL_WeekRank_03(long account) => PlayerValues.Onxxx_PlayerAID_LBL_LevelValue(account);

    [Serves("5564_LBL_MonthRank_04", "5564_LBL_MonthWinRank_04", "5564_LBL_MonthRateRank_04")]
    static string Onxxx_5564_LBL_WeekRank_04(long ranking, long account) => $"{Find(ranking, account)?.Wins}";

    [Serves("5564_LBL_MonthRank_05", "5564_LBL_MonthWinRank_05", "5564_LBL_MonthRateRank_05")]
    static string Onxxx_5564_LBL_WeekRank_05(long ranking, long account) => $"{Find(ranking, account)?.Losses}";

    [Serves("5564_LBL_MonthRank_06", "5564_LBL_MonthWinRank_06", "5564_LBL_MonthRateRank_06")]
    static string Onxxx_5564_LBL_WeekRank_06(long ranking, long account) => $"{Find(ranking, account)?.Points}";

    /// <summary>
    /// Share is a fraction: 0.5 gives "50%" and 0.625 gives "62.5%". Players without a win are
    /// handled apart, because the format #.# writes nothing for zero and would leave a bare "%".
    /// Without a record the cell is empty.
    /// </summary>
    [Serves("5564_LBL_MonthRank_07", "5564_LBL_MonthWinRank_07", "5564_LBL_MonthRateRank_07")]
    static string Onxxx_5564_LBL_WeekRank_07(long ranking, long account) =>
        Find(ranking, account) is { } one ? one.Wins > 0 ? $"{100 * one.Share:#.#}%" : "0" : "";

    static ControlContent Onxxx_5564_LBL_NobodyInWeek() => IfEmpty(ByPoints(CWarUserInfoType.Week), 5564960);

    static ControlContent Onxxx_5564_LBL_NobodyInMonth() => IfEmpty(ByPoints(CWarUserInfoType.Month), 5564960);

    static ControlContent Onxxx_5564_LBL_NobodyByShare() => IfEmpty(ByShare, 5564980);

    /// <summary>
    /// Take only cuts the list; the order is the one in which GetCWarUserInfo returns the records.
    /// </summary>
    static List<CSCWarUserInfo> ByPoints(CWarUserInfoType ranking) => [.. CSCWarManager.Instance.GetCWarUserInfo(ranking).Take(Listed)];

    static CSCWarUserInfo? InWar(long account) => CSCWarManager.Instance.FindCWarUserInfo(account);

    /// <summary>
    /// Turns the var of the table back into the period that List stored there.
    /// </summary>
    static CSCWarUserInfo? Find(long ranking, long account) => CSCWarManager.Instance.FindCWarUserInfo(account, (CWarUserInfoType)ranking);

    static ControlContent IfEmpty(List<CSCWarUserInfo> ranking, long text) => ranking.Count > 0 ? ControlContent.Nothing : Text(text);

    static void List(PnxTextureTable table, CWarUserInfoType ranking, List<CSCWarUserInfo> best) =>
        table.Fill([.. best.Select(one => one.AID)], (long)ranking);
}
