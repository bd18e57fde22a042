/*
 * Turns an account into the level, name, country, leader and power that controls show. The methods
 * with Serves format values that the small helpers at the end fetch, either from CSUsersInfo (name
 * and level) or from the NormalData of the player's info (country, leader and amounts). Methods
 * with "My" in their name take no key and read the player's own data. Country numbers go through
 * CountryRow before they reach a table, a colour or a picture path. Nothing is stored here, so
 * each call reads the current values.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>Fills controls about a player in many windows. Their key is his account (PlayerAID).</summary>
sealed class PlayerValues : WindowCode<PlayerValues>
{
    /// <summary>
    /// Level 12 gives "Lv 12". Without a level the text is empty, while
    /// Onxxx_PlayerAID_LBL_LevelValue gives "-".
    /// </summary>
    [Serves(
        "5324_LBL_CmdLv", "5325_LBL_CmdLv", "5346_LBL_Level", "5500_LBL_InLv_01", "5526_LBL_InUserLevel", "5526_LBL_Level",
        "5540_LBL_ApplicantListLv", "5540_LBL_MemberListLv", "5540_LBL_MemberUserLevelConts", "5601_LBL_UserDesc_01")]
    public static string Onxxx_PlayerAID_LBL_Level(long player) => LevelOf(player) is > 0 and var level ? $"Lv {level}" : "";

    /// <summary>
    /// The number after $ selects a value within a row of a list. In 5580_LST_MyGWarInfoList, $0 is
    /// the rank, $1 this level and $2 the name, each filled by a different method.
    /// </summary>
    [Serves(
        "5510_LBL_RankLv", "5523_LST_DunRankList$1", "5540_LBL_ApplicantUserLevelConts", "5564_LST_MyGuildList$1", "5580_LBL_ApplicantLevel",
        "5580_LBL_ParticipantLevel", "5580_LST_MyGWarInfoList$1", "5593_LBL_IntrodLevel", "5602_LBL_InPRank_03")]
    public static string Onxxx_PlayerAID_LBL_LevelValue(long player) => LevelOf(player) is > 0 and var level ? $"{level}" : "-";

    /// <summary>
    /// Empty below level 1, whereas the bare number in the next method is shown even if it is 0.
    /// </summary>
    [Serves("5107_LBL_CharactorLv")]
    static string Onxxx_PlayerAID_LBL_MyLevel() => Player.Level < 1 ? "" : $"Lv {Player.Level}";

    [Serves("5133_LBL_UserLv")]
    static string Onxxx_PlayerAID_LBL_MyLevelValue() => $"{Player.Level}";

    /// <summary>
    /// A key below 1 means that nobody is there, and gives "-" without a lookup.
    /// </summary>
    [Serves(
        "5102_LBL_UserName", "5325_LBL_NameConts", "5346_LBL_Name", "5420_LBL_UserName", "5500_LBL_InName_01", "5510_LBL_RankName",
        "5523_LST_DunRankList$2", "5526_LBL_InUserName", "5540_LBL_ApplicantListName", "5540_LBL_ApplicantUserNameConts",
        "5540_LBL_MemberListName", "5540_LBL_MemberUserNameConts", "5564_LST_HeroChocRankList$0", "5564_LST_HeroORankList$0",
        "5564_LST_HeroYuiRankList$0", "5564_LST_MyGuildList$2", "5580_LBL_ApplicantName", "5580_LBL_ParticipantName",
        "5580_LST_MyGWarInfoList$2", "5581_LST_ChartList$2", "5582_LST_ChartList$2", "5593_LBL_IntrodName", "5601_LBL_Title",
        "5800_LBL_InInfoName", "5800_LBL_InRecordInfoRankName")]
    public static ControlContent Onxxx_PlayerAID_LBL_Name(long player) =>
        player < 1 ? "-" : ControlContent.Typed(CSUsersInfo.Instance.GetPlayerName(player));

    [Serves("5107_LBL_CharactorId", "6012_LBL_MyName")]
    static ControlContent Onxxx_PlayerAID_LBL_MyName() => ControlContent.Typed(CSUsersInfo.Instance.GetPlayerName(Player.AID));

    [Serves("5324_LBL_CityFlag", "5346_LBL_CityFlag", "5510_LBL_RankCountry", "5526_LBL_InCountryFlag", "5601_LBL_NationalFlag")]
    public static string? Onxxx_PlayerAID_LBL_CountryName(long player) => CountryName(CountryOf(player));

    /// <summary>For example "[Kiln]", in the country's colour.</summary>
    [Serves("5593_LBL_IntrodCountry")]
    public static string Onxxx_PlayerAID_LBL_CountryColorAndName(PnxControl label, long player)
    {
        // OfCountry gets the result of CountryRow, and CountryName applies the same rule itself.
        // Colour and name therefore agree even for a player without a country, who gets those of
        // the shared one.
        label.Style.Normal.TextColor = CSColors.OfCountry(CountryRow(CountryOf(player)));
        return $"[{CountryName(CountryOf(player))}]";
    }

    /// <summary>
    /// Hands the control on because its height decides between flag and pennant.
    /// </summary>
    [Serves("5324_PIC_CityFlag", "5346_PIC_CityFlag", "5526_PIC_InCountryFlag", "5601_PIC_NationalFlag")]
    public static ControlContent Onxxx_PlayerAID_PIC_CountryFlagImg(PnxControl picture, long player) => CountryFlag(CountryOf(player), picture);

    /// <summary>
    /// For a key below 1 the portrait is asked for with leader 0, and no player info is read.
    /// LeaderOf isn't called with 0, since 0 leads to the player's own data in the "My" methods for
    /// power.
    /// </summary>
    [Serves(
        "5324_PIC_Cmd", "5346_PIC_Cmd", "5540_PIC_ApplicantCMD", "5540_PIC_MemberCMD", "5601_PIC_UserCmd", "5800_PIC_InInfoCmd",
        "5800_PIC_InRecordInfoRankCmd")]
    public static ControlContent Onxxx_PlayerAID_PIC_LeaderCmdImgFR(long player) =>
        CommanderPictures.Portrait("CMD_PORTRAIT_FR", player < 1 ? 0 : LeaderOf(player));

    [Serves("5420_PIC_UserCmd", "5606_PIC_Lord", "5526_BOX_InUserCmd", "5540_PIC_ApplicantListCmd", "5540_PIC_MemberListCmd", "5593_BOX_IntrodCmd")]
    public static ControlContent Onxxx_PlayerAID_PIC_LeaderCmdImgMR(long player) => CommanderPictures.Portrait("CMD_PORTRAIT_MR", LeaderOf(player));

    /// <summary>
    /// Reads LeaderOriginID directly, so it needs neither an account nor LeaderOf.
    /// </summary>
    [Serves("5108_PIC_Lord", "5323_PIC_MyCommander", "5326_PIC_Cmd")]
    static ControlContent Onxxx_PlayerAID_PIC_MyLeaderCmdImgFR() => CommanderPictures.Portrait("CMD_PORTRAIT_FR", Player.LeaderOriginID);

    /// <summary>The power of the formation that defends the player's castle.</summary>
    [Serves("5346_LBL_PublicOfficeConts", "5540_LBL_ApplicantOfficeConts", "5540_LBL_MemberOfficeConts")]
    public static string Onxxx_PlayerAID_LBL_PublicOffice(long player) => player < 1 ? "-" : AmountOf(player, _FIN_PC_ATTACK_POWER);

    /// <summary>
    /// Mind the names of the two values: _FIN_PC_CURRENT_POWER is shown as attack power, and
    /// _FIN_PC_ATTACK_POWER is the one for defence, used by Onxxx_PlayerAID_LBL_PublicOffice and
    /// Onxxx_PlayerAID_LBL_MyDefensePower.
    /// </summary>
    [Serves("5580_LBL_ApplicantPower", "5580_LBL_ParticipantPower")]
    static string Onxxx_PlayerAID_LBL_AttackPower(long player) => AmountOf(player, _FIN_PC_CURRENT_POWER);

    [Serves("5526_LBL_InAttackPower")]
    public static string Onxxx_PlayerAID_LBL_AttackPower_Str(long player) => $"{Text(3901014)}: {AmountOf(player, _FIN_PC_CURRENT_POWER)}";

    /// <summary>
    /// The 0 in place of an account selects the player himself.
    /// </summary>
    [Serves("5325_LBL_MyAttakPower")]
    static string Onxxx_PlayerAID_LBL_MyAttackPower() => Onxxx_PlayerAID_LBL_AttackPower_Str(0);

    static string Onxxx_PlayerAID_LBL_MyDefensePower() => $"{Text(3901015)}: {AmountOf(0, _FIN_PC_ATTACK_POWER)}";

    /// <summary>
    /// Answers 0 for keys below 1 without a lookup; both level texts treat 0 as "no level".
    /// </summary>
    public static long LevelOf(long player) => player < 1 ? 0 : CSUsersInfo.Instance.GetPlayerLevel(player);

    /// <summary>
    /// The raw number, which may lie outside the three countries. Pass it through CountryRow before
    /// using it as a row.
    /// </summary>
    public static long CountryOf(long player) => Player.GetPlayerInfo(player).NormalData.GetVarValue(_FIN_PC_COUNTRY);

    public static long LeaderOf(long player) => Player.GetPlayerInfo(player).NormalData.GetVarValue(_FIN_PC_LEADER_ORI_CMDID);

    /// <summary>
    /// The second parameter is the number of the value to read, such as _FIN_PC_CURRENT_POWER. The
    /// result is formatted text, not fit for calculating.
    /// </summary>
    public static string AmountOf(long player, long var) => CSUtils.GetString_Currency(Player.GetPlayerInfo(player).NormalData.GetVarValue(var));

    public static string? CountryName(long country) => Data.GetKoreanName("Country", "COUNTRY_NAME", CountryRow(country));

    /// <summary>
    /// Takes the path from the Country table whatever the size of the control; the overload with a
    /// control calls this for tall ones.
    /// </summary>
    public static ControlContent CountryFlag(long country) =>
        ControlContent.Picture(Data.GetCSVData("Country", "COUNTRY_FLAG_PATH", CountryRow(country)));

    /// <summary>The country's flag. Small controls have no room for its crest, and show a pennant.</summary>
    public static ControlContent CountryFlag(long country, PnxControl place)
    {
        // The limit itself still counts as small: a height of 14 shows the pennant, 15 the flag.
        // The pennant's path isn't in a table but ends in the row's number, so the shared country
        // needs a pennant as well.
        const int highestPennant = 14;
        return place.Rect.Height > highestPennant ? CountryFlag(country) : ControlContent.Picture($"flags/pennant-{CountryRow(country)}");
    }

    /// <summary>The country for the tables. Players without one of the three countries count as members of the shared one.</summary>
    public static long CountryRow(long country) =>
        country is >= GlobalVar.CONST_COUNTRY_YUI and <= GlobalVar.CONST_COUNTRY_O ? country : GlobalVar.CONST_COUNTRY_Share;
}
