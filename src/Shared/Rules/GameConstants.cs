/*
 * Collects numbers that have to agree with row ids of the game tables, with the letter format and
 * with limits that the rules check. The constants hold no state; they take effect in methods such
 * as Stores.Room, CountryRules.IsFor, CellarRules.PositionOf and GetCompeteReturn. Being
 * compile-time constants, their values are copied into the code that uses them, so each assembly
 * that refers to them has to be rebuilt after a change.
 */
namespace Larkon.Shared;

/// <summary>The fixed numbers of the game: ids with special rules, limits and amounts.</summary>
public abstract partial class GameConstants
{
    // Commands of game masters
    public const long GM_USER_ADDMAX_GOLD = 200;
    public const long GM_USER_ADDMAX_ORDER = 10;
    public const long GM_USER_ADDMAX_SILVER = 30000;
    public const long GM_USER_CHAT_BLOCK = 1;
    public const long GM_USER_CHAT_FREE = 2;
    public const long GM_USER_CHAT_MAX = 60;

    /// <summary>
    /// Both values are taken from Sentinel, so comparisons with either name agree; change them
    /// there.
    /// </summary>
    public const long ErrorValue = Sentinel.ErrorValue;
    public const long NonSelectedValue = Sentinel.NonSelectedValue;
    public const long CONST_DEAD_COMANDER_POSITION = -1;
    public const int ErrorCodeAppVersionCantdownload = 30001;

    // Buildings
    public const long MainBuildingID = 1;
    public const long StoreBuildingID = 2;
    public const long TrainingBuildingID = 3;
    /// <summary>
    /// Stores.Troops looks up the limit for soldiers by this building's level, and uses 4000 while
    /// the level is below 1.
    /// </summary>
    public const long CallUPBuildingID = 4;
    public const long CONST_Bread_BID = 5;
    /// <summary>
    /// Its storage is added to a base of 6000 iron, whereas the limit of CONST_Bread_BID replaces
    /// the 5000 food that hold without the building.
    /// </summary>
    public const long CONST_IronStorage_BID = 6;
    public const long TavernBuildingID = 7;
    public const long VassalsHall_BID = 8;
    public const long AccountHall_BID = 11;
    public const long PrivateHouseBID_Start = 12;
    public const long PrivateHouseBID_End = 20;
    public const long CONST_BUILDUP_ONCE_MAXLEVEL = 10;

    // Time lines
    public const long GainTax_TimeLine_UNIQUEID = 10;
    public const long Training_TimeLine_UNIQUEID = 20;
    public const long Order_TimeLine_UNIQUEID = 30;
    public const long Construct_TimeLine_UNIQUEID = 40;
    public const long FameTraining_TimeLine_UNIQUEID = 120;
    public const long SELFCALLUP_TimeLine_UNIQUEID = 130;

    // Activities: a time line's id plus the number of the place
    public const long COMMAND_ID_LEVY = 11;
    /// <summary>
    /// Order_TimeLine_UNIQUEID plus place 1: 30 + 1. The two have to change together.
    /// </summary>
    public const long COMMAND_ID_GOTOWAR = 31;
    public const long COMMAND_ID_TAVERN = 81;
    public const long COMMAND_ID_SELFCALLUP = 131;
    public const long COMMAND_ID_SUMMONSUPPLYNPC = 171;

    // Nations and countries
    public const long CONST_PLAYERNATIONID = 1;
    public const long CONST_OTHERNATIONID = 2;
    /// <summary>
    /// CountryRules.IsFor tests the range from this id to CONST_COUNTRY_O, so the three countries
    /// must stay consecutive, with this one lowest.
    /// </summary>
    public const long CONST_COUNTRY_YUI = 1;
    public const long CONST_COUNTRY_CHOC = 2;
    public const long CONST_COUNTRY_O = 3;
    /// <summary>
    /// Lies outside that range, so IsFor accepts it for players of each country.
    /// </summary>
    public const long CONST_COUNTRY_Share = 4;
    public const long CONST_RAID_NATIONID = 3005;
    public const long CONST_RAID_NATIONID_2 = 3007;
    public const long CONST_MAIL_DAELINE = 10;
    /// <summary>
    /// Counts UTF-16 units, not bytes: NewLetter.Read accepts up to 60 bytes for a title and throws
    /// for more.
    /// </summary>
    public const int MAX_Mail_Title_Char = 30;
    public const int MAX_Mail_Contents_Char = 128;
    public const long CONST_DOWNLIST_DEFAULT = 0;
    public const long CONST_TRADESLOT_DEFAULT = 2;
    public const long CONST_MULTISELECT_MAXCOUNT = 10;
    public const long CONST_MAX_TRAINING_SLOT = 4;
    public const long CONST_MAX_VASSAL_COUNT = 2;
    public const long CONST_GLD_REQ_SILVER = 10000;
    public const long CONST_GLD_REQ_FAME = 1000;
    public const long CONST_MAX_BALLIDOMCOUNT = 6;
    public const long CONST_MAX_COUNTRYSILVERBUFF = 100;
    /// <summary>
    /// The last place with a reward: GetCompeteReturn still pays for 10, but returns 0 for 11.
    /// </summary>
    public const long CONST_MAX_COMPETE_RETURNCOUNT = 10;
    public const long CONST_MAX_COMPETE_USERCOUNT = 5;
    public const long CONST_MAX_GUILD_RANKCOUNT = 50;
    public const long CONST_MSG_READERCMD = 39999;

    // Missions and troops of the tutorial. The TEMPQUESTID constants stand for pointers without a mission.
    public const long CONST_TUTORIAL_TEMPQUESTID_NON = 0;
    public const long CONST_TUTORIAL_TEMPQUESTID_LE = 91000;
    public const long CONST_TUTORIAL_TEMPQUESTID_LW = 92000;
    public const long CONST_TUTORIAL_TEMPQUESTID_LS = 93000;
    public const long CONST_TUTORIAL_TEMPQUESTID_LN = 94000;
    public const long CONST_TUTORIAL_TEMPQUESTID_RE = 95000;
    public const long CONST_TUTORIAL_TEMPQUESTID_RW = 96000;
    public const long CONST_TUTORIAL_TEMPQUESTID_RS = 97000;
    public const long CONST_TUTORIAL_TEMPQUESTID_RN = 98000;
    public const long CONST_TUTORIAL_TROOPSID_01 = 3;
    public const long CONST_TUTORIAL_TROOPSID_02 = 1;

    // Items
    public const long CONST_CHANGED_ITEMID = 50043;
    public const long CONST_CHANGECONTRY_ITEMID = 52704;
    public const long CONST_REQGEM_ITEMID = 60019;
    public const long CONST_TRADEDISCOUNT_ITEMID = 51057;
    public const long CONST_SILVERBOX_01 = 52115;
    public const long CONST_SILVERBOX_02 = 52116;
    public const long CONST_SILVERBOX_03 = 52219;
    public const long CONST_SILVERBOX_04 = 52220;
    public const long CONST_SILVERBOX_05 = 52223;
    public const long CONST_SILVERBOX_06 = 52561;
    public const long CONST_RANCH_ITEMID = 60071;
    public const long CONST_LAUNDRY_ITEMID = 60073;
    public const long CONST_ITEMID_SBEXCHANGE = 60123;

    // Silver of the jackpots
    public const long CONST_JACKPOT_SILVER_01 = 500000;
    public const long CONST_JACKPOT_SILVER_02 = 1300000;
    public const long CONST_JACKPOT_SILVER_03 = 5000000;

    // Buffs and skills
    public const long CONST_GUILDMEMBER_BUFFID = 40071;
    public const long CONST_GABLD_NEW_BUFFID = 40072;
    public const long CONST_GABLD_NEW_RATE = 5;
    public const float CONST_GABGAIN_ACCRATE = 0.4f;
    /// <summary>
    /// CellarRules.BlessingOf picks these three by the number of helpers: one gives 11, two give
    /// 12, three give 13.
    /// </summary>
    public const long CONST_GDUNGEON_BUFFID_01 = 11;
    public const long CONST_GDUNGEON_BUFFID_02 = 12;
    public const long CONST_GDUNGEON_BUFFID_03 = 13;
    public const long CONST_SKILLID_AGITBUFF = 253;
    /// <summary>
    /// The position of floor 0. With 100 floors, the cellars take up positions 35001 to 35100, and
    /// CellarRules.IsFloor rejects 35101.
    /// </summary>
    public const long CONST_GDUNGEON_TROOPS_START = 35001;
}
