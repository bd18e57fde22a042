/*
 * Fills the ranking tabs of the raid window, those after the list of bosses. RaidWindow passes the
 * number of the chosen tab as the var, and each handler uses it to pick its text from Heads or its
 * figures from CSRaidInfo. RowsOf supplies the ids, which then come back to the handlers of the
 * cells as their key: guild ids on the tab OfGuilds, accounts of players on the others. Nothing is
 * requested here, so the data must have arrived before a tab is filled.
 */
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>The rankings of this week's raids (5518, all tabs but the first). The var of all rows is the number of their tab.</summary>
sealed class RaidRanking : WindowCode<RaidRanking>
{
    /// <summary>
    /// These numbers are the last digit of the tab's name minus 1, and also the index into Heads.
    /// Tabs, constants and Heads must therefore stay in the same order.
    /// </summary>
    public const long OfBosses = 0, OfGuilds = 1, OfMembers = 2, OfLords = 3, OfFirstBlows = 4;

    const long DamageOfGuild = 5518903;

    /// <summary>The texts for each tab, by its number.</summary>
    static readonly RaidHead[] Heads =
    [
        new(3900888), new(3900889, 3900803, 3900615, 3900892, 3900901), new(3900890, 3900893, 3900804, 3900894, 3900901),
        new(3900891, 3900893, 3900803, 0, 3900902), new(3900934, 3900893, 3900803, 0, 3900936),
    ];

    /// <summary>
    /// Heads is indexed without a check, here and in the other headings, so list must be from 0 to
    /// 4.
    /// </summary>
    static string? Onxxx_5518_LBL_Title(long list, long key) => Text(Heads[list].Title);

    static string? Onxxx_5518_LBL_RankHeadName_01(long list, long key) => Text(Heads[list].Name);

    static string? Onxxx_5518_LBL_RankHeadName_02(long list, long key) => Text(Heads[list].Beside);

    /// <summary>
    /// The tabs OfLords and OfFirstBlows have 0 here and so no heading; their cells in this column
    /// are empty too.
    /// </summary>
    static ControlContent Onxxx_5518_LBL_RankHeadNum_01(long list, long key) =>
        Heads[list].Number is > 0 and var words ? Text(words) : ControlContent.Nothing;

    static string? Onxxx_5518_LBL_RankHeadNum_02(long list, long key) => Text(list == OfFirstBlows ? 3900935 : 3900933);

    static string? Onxxx_5518_LBL_RaidRankDesc(long list, long key) => Text(Heads[list].Sentence);

    /// <summary>
    /// Each row carries the tab's number as its var. Without it a handler couldn't tell whether an
    /// id is a guild or a player.
    /// </summary>
    static RowKeys Rows_5518_TXT_RaidRankList(long list, long key) => new(RowsOf(list), list);

    /// <summary>
    /// The text appears only while the ranking has no rows.
    /// </summary>
    static ControlContent Onxxx_5518_LBL_NobodyYet(long list, long key) =>
        RowsOf(list).Count > 0 ? ControlContent.Nothing : Text(RaidWindow.NoAttack);

    /// <summary>Highlights the player and his guild.</summary>
    static void Shown_5518_TXT_RaidRankList(PnxTextureTable table, long list, long id, int row) => RankRows.Colour(
        table, row, list is OfLords or OfFirstBlows ? RankRows.ColourOf(id, CSColors.BeigeColor)
            : IsOwn(list, id) ? CSColors.GreenColor
            : CSColors.BrightYellowColor);

    /// <summary>
    /// On the tab OfGuilds this marks the player's guild, elsewhere the player himself.
    /// </summary>
    static ControlContent Onxxx_5518_BOX_InOwn(long list, long id) => ControlContent.ShownIf(IsOwn(list, id));

    static ControlContent Onxxx_5518_LBL_InRank(long list, long id, int row) => RankRows.Onxxx_NoData_RankValueRowPlusOne(row);

    /// <summary>
    /// The tab decides which lookup fits the id. Guild ids and accounts are both plain numbers, so
    /// a wrong branch would show an unrelated name without any error.
    /// </summary>
    static ControlContent Onxxx_5518_LBL_InName_01(long list, long id) =>
        list == OfGuilds ? GuildValues.Onxxx_GuildID_LBL_GuildName(id) : PlayerValues.Onxxx_PlayerAID_LBL_Name(id);

    static ControlContent Onxxx_5518_LBL_InLevel(long list, long id) =>
        list == OfGuilds ? GuildValues.Onxxx_GuildID_LBL_GuildLevelValue(id) : PlayerValues.Onxxx_PlayerAID_LBL_LevelValue(id);

    static ControlContent Onxxx_5518_LBL_InName_02(long list, long id) => list switch
    {
        OfGuilds => GuildValues.Onxxx_GuildID_LBL_GuildLeaderName(id),
        OfMembers => GuildValues.Onxxx_PlayerAID_LBL_GuildGrade(id),
        _ => GuildValues.Onxxx_PlayerAID_LBL_GuildName(id),
    };

    /// <summary>The last boss that a guild has fought, or how often a member has attacked.</summary>
    static ControlContent Onxxx_5518_LBL_InNum_01(long list, long id) => list switch
    {
        OfGuilds when CSRaidInfo.Instance.GetGetRaidGuildInfo(id) is { } guild => $"{RaidWindow.NameOfBoss(guild.TroopPosID)} {guild.curStep}",
        OfMembers when CSRaidInfo.Instance.GetmyGuildRaidInfoByAID(id) is { } member => $"{member.attackCount}",
        _ => "",
    };

    /// <summary>
    /// An id without an entry shows 0 points, not an empty cell.
    /// </summary>
    static ControlContent Onxxx_5518_LBL_InNum_02(long list, long id) => CSUtils.GetString_Currency(PointsOf(list, id));

    /// <summary>
    /// The words before the figure from Onxxx_5518_LBL_MyRaidRankConts. Both must cover the same
    /// tabs, or a label would stand without its value.
    /// </summary>
    static string Onxxx_5518_LBL_MyRaidRank(long list, long key) => list switch
    {
        OfMembers => $"{Text(DamageOfGuild)}: ",
        OfLords => Text(3900812) ?? "",
        OfFirstBlows => $"{Text(3900937)}: ",
        _ => "",
    };

    /// <summary>
    /// The guild's total damage, the player's own place, or his own points, by tab. IndexOf counts
    /// from 0 and gives -1 for a player who isn't ranked: index 0 shows "001", index 11 shows
    /// "012", and -1 shows a text instead.
    /// </summary>
    static string? Onxxx_5518_LBL_MyRaidRankConts(long list, long key) => list switch
    {
        OfMembers => CSUtils.GetString_Currency(CSRaidInfo.Instance.GetTotalMyGuildDealCount()),
        OfLords => RowsOf(list).IndexOf(Player.AID) is >= 0 and var place ? $"{place + 1:000}" : Text(3900419),
        OfFirstBlows => CSUtils.GetString_Currency(CSRaidInfo.Instance.GetMyRaidFirstPoint()),
        _ => "",
    };

    /// <summary>
    /// Compares with the player's guild on the tab OfGuilds and with his account on the others,
    /// matching the kind of id that RowsOf returns.
    /// </summary>
    static bool IsOwn(long list, long id) => id == (list == OfGuilds ? Guilds.GetMyGuildID() : Player.AID);

    /// <summary>The ids of guilds or the accounts of players, the best first.</summary>
    static List<long> RowsOf(long list) => list switch
    {
        OfGuilds => CSRaidInfo.Instance.GetRaidGuildInfoList(),
        OfMembers => CSRaidInfo.Instance.GetMyGuildRaidInfoByAIDList(),
        OfLords => CSRaidInfo.Instance.GetRaidPersonalInfoList(),
        OfFirstBlows => CSRaidInfo.Instance.GetRaidFirstDPPersonalOrderList(),
        _ => [],
    };

    /// <summary>
    /// A missing entry makes its branch null, and the end of the expression turns that into 0. Two
    /// of the lookups take an int, hence the casts.
    /// </summary>
    static long PointsOf(long list, long id) => list switch
    {
        OfGuilds => CSRaidInfo.Instance.GetGetRaidGuildInfo(id)?.dealPoint,
        OfMembers => CSRaidInfo.Instance.GetmyGuildRaidInfoByAID(id)?.dealPoint,
        OfLords => CSRaidInfo.Instance.GetRaidPersonalInfo((int)id)?.dealPoint,
        OfFirstBlows => CSRaidInfo.Instance.GetRaidFirstPoint((int)id),
        _ => null,
    } ?? 0;
}

/// <summary>The text ids of a ranking.</summary>
/// <param name="Beside">The column after name and level.</param>
/// <param name="Number">The column before the points; 0 for none.</param>
sealed record RaidHead(long Title, long Name = 0, long Beside = 0, long Number = 0, long Sentence = 0);
