/*
 * Supplies the labels, gauges and rank lists that the building windows 5511, 5512 and 5513 share.
 * The building arrives as a number, is cast to GUILD_AGITBLDG and selects the value to read from
 * the player's guild; Serves lets one method answer for the matching controls of other windows.
 * HouseJobRules.ExperienceIn names the member value for a building, and the rank list, its numbers
 * and the player's own label all use it. When such a value changes, RefreshHouseBuildings
 * refreshes the windows.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>What the windows of keep, quarry and workshop have in common: the building's level, its stores, and who has worked there most.</summary>
sealed class BuildingPanels : WindowCode<BuildingPanels>
{
    const long AtSecondBench = 3900776;

    const long NobodyYet = 5511903;

    [Serves("5512_LBL_Level", "5513_LBL_Level")]
    static string Onxxx_5511_LBL_Level(long building) => $"Lv {HouseBuildings.LevelOf((GUILD_AGITBLDG)building)}";

    [Serves("5512_GAU_Exp", "5513_GAU_Exp")]
    public static void Onxxx_5511_GAU_Exp(PnxGauge gauge, long building)
    {
        var place = (GUILD_AGITBLDG)building;
        // The gauge spans the price of the present level. With a price of 500, an experience of
        // 620 shows as 500 and a negative one as 0. Math.Clamp throws if the price itself is below
        // 0.
        var needed = HouseBuildings.Jobs.PriceOfLevel(place, HouseBuildings.LevelOf(place));
        (gauge.Max_Value, gauge.CurrentValue) = (needed, Math.Clamp(Guilds.GetAgitBldgDataInMyGuild(place, _FIN_GCBLD_EXP), 0, needed));
    }

    /// <summary>
    /// Stays empty while the player is not found among the guild's members.
    /// </summary>
    [Serves("5513_LBL_MyExp")]
    static string Onxxx_5512_LBL_MyExp(long building) => Guilds.FindGuildMemberByAID(Player.AID) is { } member
        ? $"{member.GetCount(HouseJobRules.ExperienceIn((GUILD_AGITBLDG)building))}"
        : "";

    /// <summary>
    /// The table's rows are one higher than the building numbers: building 0 reads row 1.
    /// </summary>
    [Serves("5512_LBL_MineDesc")]
    static string? Onxxx_5511_LBL_UpgradeDesc(long building) => Data.GetKoreanName("GaBldgList", "GA_BLD_BASE_DESC", building + 1);

    /// <summary>The description. The second tab of the workshop has its own.</summary>
    static string? Onxxx_5513_LBL_WorkshopDesc(long bench, long building) => bench == 1 ? Text(AtSecondBench) : Onxxx_5511_LBL_UpgradeDesc(building);

    /// <summary>
    /// A negative value is shown as 0.
    /// </summary>
    [Serves("5512_LBL_ForceSoul", "5513_LBL_ForceSoul")]
    public static string Onxxx_5511_LBL_ForceSoul(long building) =>
        CSUtils.GetString_Currency(Math.Max(0, Guilds.GetAgitBldgDataInMyGuild((GUILD_AGITBLDG)building, _FIN_GCBLD_FLAGWAR_POINT)));

    /// <summary>
    /// Reads the store of the player's guild, whichever building the window shows.
    /// </summary>
    static string Onxxx_5512_LBL_Silver() => GuildValues.InStore(Guilds.GetMyGuildID(), _FIN_GLD_SILVER);

    static string Onxxx_5512_LBL_Iron() => GuildValues.InStore(Guilds.GetMyGuildID(), _FIN_GLD_IRON);

    [Serves("5596_LBL_GuildDecompose")]
    static string Onxxx_5513_LBL_BattleSoul() => GuildValues.InStore(Guilds.GetMyGuildID(), _FIN_GLD_SPIRIT);

    /// <summary>
    /// The building goes along as the rows' var, so that a cell method such as the one for
    /// experience gets it together with the player.
    /// </summary>
    [Serves("5512_TXT_RankList", "5513_TXT_RankList")]
    static RowKeys Rows_5511_TXT_RankList(long building) => new(BestIn((GUILD_AGITBLDG)building), building);

    /// <summary>
    /// Counts the same list that fills the ranking, so the text appears when that has no rows.
    /// </summary>
    [Serves("5512_LBL_NobodyYet", "5513_LBL_NobodyYet")]
    static ControlContent Onxxx_5511_LBL_NobodyYet(long building) =>
        BestIn((GUILD_AGITBLDG)building).Count > 0 ? ControlContent.Nothing : Text(NobodyYet);

    [Serves("5511_LBL_Duty", "5512_LBL_Duty", "5513_LBL_Duty")]
    static string? Onxxx_PlayerAID_LBL_Color_GuildGrade(PnxControl label, long player)
    {
        RankRows.MarkOwn(label, player);
        return GuildValues.Onxxx_PlayerAID_LBL_GuildGrade(player);
    }

    [Serves("5511_LBL_Exp", "5512_LBL_Exp", "5513_LBL_Exp")]
    static string Onxxx_PlayerAID_LBL_Color_GuildMemberAgitBldExp(PnxControl label, long building, long player)
    {
        RankRows.MarkOwn(label, player);
        return Onxxx_PlayerAID_LBL_GuildMemberAgitBldExp(building, player);
    }

    /// <summary>The experience that a player has contributed to a building of his guild.</summary>
    static string Onxxx_PlayerAID_LBL_GuildMemberAgitBldExp(long building, long player) =>
        $"{Guilds.GetKeyValueByKeyName(player, HouseJobRules.ExperienceIn((GUILD_AGITBLDG)building))}";

    /// <summary>Called when a building, a store of the guild or a member's experience has changed. Prices and open places depend on them.</summary>
    [OnRecordChanged(_FIN_GCBLD_ID), OnVarChanged(_FIN_GCBLD_EXP)]
    [OnVarChanged(_FIN_GLD_SILVER), OnVarChanged(_FIN_GLD_IRON), OnVarChanged(_FIN_GLD_SPIRIT)]
    [OnVarChanged(_FIN_GMEM_CASTLE_ACCEXP), OnVarChanged(_FIN_GMEM_MINE_ACCEXP), OnVarChanged(_FIN_GMEM_DECOMPOSE_ACCEXP)]
    static void RefreshHouseBuildings()
    {
        // The handler is not told what has changed, so it refreshes the window of each building in
        // HouseWindows.
        foreach (var building in HouseBuildings.HouseWindows.Keys)
            Refresh(HouseBuildings.PathOf(building));
    }

    /// <summary>
    /// The member value depends on the building, so the same player can have a different place in
    /// each window.
    /// </summary>
    static List<long> BestIn(GUILD_AGITBLDG building) => Guilds.GetMyGuildInMemberListAscendValue(HouseJobRules.ExperienceIn(building));
}
