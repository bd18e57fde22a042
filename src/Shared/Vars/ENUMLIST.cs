namespace Larkon.Shared;

/// <summary>
/// The ids of all vars: the numbers under which client and server exchange the values of the game. A block from START to END belongs to one kind
/// of record, which the comment on START names. ENUMLIST.Columns.cs contains the columns of the data tables.
/// </summary>
/// <remarks>
/// Each comment says what the value is, with its unit and its special numbers. A value that is named after a thing, such as "commander", is its
/// unique id; "row" is a row id in a data table, "date" a number in the format of <see cref="ServerTime"/>. Code doesn't use the other vars.
/// </remarks>
public static partial class ENUMLIST
{
    /// <summary>The state of a game server: season and wars.</summary>
    public const long _FIN_GLOBAL_START = 20001;
    /// <summary>Season, 1 to 4: row of "Sun".</summary>
    public const long _FIN_SUN = 20002;
    /// <summary>Year of the game's calendar.</summary>
    public const long _FIN_YEAR = 20003;
    public const long _FIN_GLO_TURN = 20004;
    public const long _FIN_STRENGTH_PRO = 20005;
    public const long _FIN_STRENGTH_DIR = 20006;
    public const long _FIN_CMDID_INDEX = 20007;
    public const long _FIN_ITEMID_INDEX = 20008;
    public const long _FIN_MAILID_INDEX = 20009;
    public const long _FIN_QUESTID_INDEX = 20010;
    public const long _FIN_GUILDID_INDEX = 20011;
    public const long _FIN_TRADEID_INDEX = 20012;
    /// <summary>1 while the country war is on.</summary>
    public const long _FIN_GLO_CWARING = 20013;
    /// <summary>Number of the current day. It is compared with the days in other records.</summary>
    public const long _FIN_GLO_DAYPASSED_TURN = 20014;
    /// <summary>Phase of the guild war: see GuildWarState.</summary>
    public const long _FIN_GLO_GWAR_STATE = 20015;
    /// <summary>1 while a tourney is on.</summary>
    public const long _FIN_GLO_FREEWARSTATE = 20016;
    /// <summary>Not 0 while changing commanders is cheaper.</summary>
    public const long _FIN_GLO_CHANGECMD_DISCOUNT = 20017;
    /// <summary>1 while dungeons have better rewards.</summary>
    public const long _FIN_GLO_DUNGEON_DROPEVENT = 20018;
    public const long _FIN_GLO_WORLDRAID = 20019;
    public const long _FIN_GLOBAL_END = 20020;

    /// <summary>A province.</summary>
    public const long _FIN_PROVI_START = 20051;
    /// <summary>Row of "WorldProvince".</summary>
    public const long _FIN_PROVI_ID = 20052;
    /// <summary>Country that the province belongs to.</summary>
    public const long _FIN_PROVI_OWNER_KINGDOM = 20053;
    /// <summary>Last area with castles, from 0.</summary>
    public const long _FIN_PROVI_LAST_USER_INDEX = 20054;
    /// <summary>Last map with silver mines, from 0.</summary>
    public const long _FIN_PROVI_LAST_SILVER_INDEX = 20055;
    /// <summary>Last map with iron mines, from 0.</summary>
    public const long _FIN_PROVI_LAST_IRON_INDEX = 20056;
    public const long _FIN_PROVI_SHARE = 20057;
    public const long _FIN_PROVI_CONQUER_TIME = 20058;
    public const long _FIN_PROVI_CONQUER_FLAG = 20059;
    public const long _FIN_PROVI_END = 20060;

    /// <summary>The land of a province that guilds hold.</summary>
    public const long _FIN_PROVIASSET_START = 20101;
    public const long _FIN_PROVIASSET_TYPE = 20102;
    /// <summary>Province.</summary>
    public const long _FIN_PROVIASSET_ID = 20103;
    /// <summary>Guild that holds the land.</summary>
    public const long _FIN_PROVIASSET_OWNER_GUILD = 20104;
    public const long _FIN_PROVIASSET_OWNER_GUILDLV = 20105;
    public const long _FIN_PROVIASSET_END = 20106;

    public const long _FIN_F_START = 20151;
    public const long _FIN_F_OWNER_AID = 20152;
    public const long _FIN_F_PRO_ID = 20153;
    public const long _FIN_F_INDEX = 20154;
    public const long _FIN_F_LEFT_TIME = 20155;
    public const long _FIN_F_END = 20156;

    public const long _FIN_S_START = 20201;
    public const long _FIN_S_OWNER_AID = 20202;
    public const long _FIN_S_PRO_ID = 20203;
    public const long _FIN_S_INDEX = 20204;
    public const long _FIN_S_LEFT_TIME = 20205;
    public const long _FIN_S_END = 20206;

    public const long _FIN_I_START = 20251;
    public const long _FIN_I_OWNER_AID = 20252;
    public const long _FIN_I_PRO_ID = 20253;
    public const long _FIN_I_INDEX = 20254;
    public const long _FIN_I_LEFT_TIME = 20255;
    public const long _FIN_I_END = 20256;

    /// <summary>A plot on a province map.</summary>
    public const long _FIN_SM_START = 20301;
    /// <summary>Asset type: 2, 3 or 4.</summary>
    public const long _FIN_SM_TYPE = 20302;
    /// <summary>Account of the owner; below 1 for none.</summary>
    public const long _FIN_SM_OWNER_AID = 20303;
    /// <summary>Province.</summary>
    public const long _FIN_SM_PRO_ID = 20304;
    /// <summary>Floor: the number of the map in the province.</summary>
    public const long _FIN_SM_FLOOR = 20305;
    /// <summary>Place on the map. This is the key of the record.</summary>
    public const long _FIN_SM_SUBINDEX = 20306;
    /// <summary>End of the time in which the plot can't be attacked: seconds since the standard epoch of the client.</summary>
    public const long _FIN_SM_LEFT_TIME = 20307;
    /// <summary>Yield of the plot.</summary>
    public const long _FIN_SM_AMOUNT = 20308;
    public const long _FIN_SM_END = 20309;

    /// <summary>A castle on a province map.</summary>
    public const long _FIN_PRIC_START = 20351;
    /// <summary>Account of the owner; below 1 for none.</summary>
    public const long _FIN_PRIC_OWNER_AID = 20352;
    /// <summary>Province.</summary>
    public const long _FIN_PRIC_PRO_ID = 20353;
    public const long _FIN_PRIC_INDEX = 20354;
    /// <summary>Floor: the number of the map in the province.</summary>
    public const long _FIN_PRIC_FLOOR = 20355;
    /// <summary>Place on the map. This is the key of the record.</summary>
    public const long _FIN_PRIC_SUBINDEX = 20356;
    public const long _FIN_PRIC_END = 20357;

    /// <summary>Current bonuses and other settings of a game server. Bonuses are in percent.</summary>
    public const long _FIN_GLOVAR_START = 20401;
    /// <summary>Taxes can be collected again when at most this number of seconds remains of the waiting time.</summary>
    public const long _FIN_GLOVAR_TAXCOOLTIME = 20402;
    /// <summary>Attacks in the campaign are possible again when at most this number of seconds remains of the waiting time.</summary>
    public const long _FIN_GLOVAR_ATTACK_TIME = 20403;
    public const long _FIN_GLOVAR_SPETRAINING_TIME = 20404;
    /// <summary>Construction is possible again when at most this number of seconds remains of the waiting time.</summary>
    public const long _FIN_GLOVAR_CONSTRUC_TIME = 20405;
    /// <summary>Bonus on the chance of merges.</summary>
    public const long _FIN_GLOVAR_CMDMIX_GMPRO = 20406;
    /// <summary>Bonus on commanders' experience.</summary>
    public const long _FIN_GLOVAR_CMDEXP_GMDIR = 20407;
    /// <summary>Bonus on finding items.</summary>
    public const long _FIN_GLOVAR_ITEMDROP_GMPRO = 20408;
    /// <summary>Orders that a player gets at a time; 1 without a bonus.</summary>
    public const long _FIN_GLOVAR_ORDER_COUNT = 20409;
    /// <summary>Gold for each tax collection.</summary>
    public const long _FIN_GLOVAR_GOLD_AMOUNT = 20410;
    public const long _FIN_GLOVAR_USERLOG_CONNECT = 20411;
    public const long _FIN_GLOVAR_STRENGTH_TIME = 20412;
    /// <summary>Bonus on the chance of strengthening.</summary>
    public const long _FIN_GLOVAR_STRENGTH_PLUSPRO = 20413;
    /// <summary>Bonus on taxes.</summary>
    public const long _FIN_GLOVAR_TAX_PLUSPRO = 20414;
    /// <summary>Bonus on the yield of plots.</summary>
    public const long _FIN_GLOVAR_GETRES_PLUSPRO = 20415;
    /// <summary>Bonus on fame.</summary>
    public const long _FIN_GLOVAR_FAME_PLUSPRO = 20416;
    /// <summary>Bonus on laurels.</summary>
    public const long _FIN_GLOVAR_JUSTICE_PLUSPRO = 20417;
    /// <summary>Bonus on training.</summary>
    public const long _FIN_GLOVAR_CMDTRAIN_PLUSPRO = 20418;
    /// <summary>End of the ladder's season: date.</summary>
    public const long _FIN_GLOVAR_COMPE_ENDTIME = 20419;
    public const long _FIN_GLOVAR_ATTEND_ENDTIME = 20420;
    public const long _FIN_GLOVAR_LVUPEVENT_ENDTIME = 20421;
    /// <summary>Fee of the trading post, in percent.</summary>
    public const long _FIN_GLOVAR_TRADE_CHARGE = 20422;
    public const long _FIN_GLOVAR_ATTEND_STARTTIME = 20423;
    /// <summary>Above 0 while there are daily gifts.</summary>
    public const long _FIN_GLOVAR_ATTENDING = 20424;
    public const long _FIN_GLOVAR_FIRSTRECHARGE = 20425;
    /// <summary>Percentage by which minimum prices at the trading post are lowered.</summary>
    public const long _FIN_GLOVAR_TRADE_MINPRICE = 20426;
    /// <summary>End of the flag war: date.</summary>
    public const long _FIN_GLOVAR_FLAGWAR_ENDTIME = 20427;
    /// <summary>What raiders find in the flag war, in percent of the normal amount; 0 if nothing.</summary>
    public const long _FIN_GLOVAR_FLAGWAR_STEALPERCENT = 20428;
    /// <summary>End of the guild raids: date.</summary>
    public const long _FIN_GLOVAR_GUILDRAID_ENDTIME = 20429;
    public const long _FIN_GLOVAR_PK_ENDTIME = 20430;
    public const long _FIN_GLOVAR_PK_STARTTIME = 20431;
    /// <summary>Fee of the trading post with a fee waiver, in percent.</summary>
    public const long _FIN_GLOVAR_TRADE_CHARGE_DC = 20432;
    /// <summary>1 while players can move to the shared server.</summary>
    public const long _FIN_GLOVAR_SHARE_SERVER_OPENSTATE = 20433;
    /// <summary>Discount of the gold store, in percent; below 1 for none.</summary>
    public const long _FIN_GOLD_SHOP_SALE = 20434;
    /// <summary>Server time at which the present country war ends, or the next one begins. Optional.</summary>
    public const long _FIN_GLOVAR_CWAR_NEXTTIME = 20435;
    /// <summary>Server time at which the present tourney ends, or the next one begins. Optional.</summary>
    public const long _FIN_GLOVAR_FREEWAR_NEXTTIME = 20436;
    /// <summary>Server time at which applications for the guild war open or close next. Optional.</summary>
    public const long _FIN_GLOVAR_GWAR_NEXTTIME = 20437;
    public const long _FIN_GLOVAR_END = 20438;

    /// <summary>A country.</summary>
    public const long _FIN_COUNTRY_START = 20451;
    /// <summary>Country.</summary>
    public const long _FIN_COUNTRY_ID = 20452;
    /// <summary>At least 1 if players can choose the country for free.</summary>
    public const long _FIN_COUNTRY_ADJUST = 20453;
    public const long _FIN_COUNTRY_CONN_COUNT = 20454;
    public const long _FIN_COUNTRY_REST_COUNT = 20455;
    public const long _FIN_COUNTRY_EMPEROR = 20456;
    /// <summary>Points in the country war.</summary>
    public const long _FIN_COUNTRY_WARPOINT = 20457;
    /// <summary>Bonus on the silver income of its players, in percent.</summary>
    public const long _FIN_COUNTRY_SILVERBUF = 20458;
    public const long _FIN_COUNTRY_END = 20459;

    public const long _FIN_WPCI_ID = 20501;
    public const long _FIN_WPCI_PROID = 20502;
    public const long _FIN_WPCI_COUNTRYID = 20503;
    public const long _FIN_WPCI_USER_COUNT = 20504;
    public const long _FIN_WPCI_END = 20505;

    /// <summary>A player's results in the country war.</summary>
    public const long _FIN_CWAR_START = 20601;
    /// <summary>Account.</summary>
    public const long _FIN_CWAR_USER_AID = 20602;
    /// <summary>Victories.</summary>
    public const long _FIN_CWAR_WINCOUNT = 20603;
    /// <summary>Defeats.</summary>
    public const long _FIN_CWAR_LOSECOUNT = 20604;
    /// <summary>Points.</summary>
    public const long _FIN_CWAR_USER_POINT = 20605;
    /// <summary>Country.</summary>
    public const long _FIN_CWAR_COUNTRYID = 20606;
    public const long _FIN_CWAR_GRADE = 20607;
    /// <summary>Place in the ranking, from 1.</summary>
    public const long _FIN_CWAR_ORDER = 20608;
    public const long _FIN_CWAR_END = 20609;

    /// <summary>A player's account.</summary>
    public const long _FIN_PC_START = 21001;
    /// <summary>Account.</summary>
    public const long _FIN_PC_ID = 21002;
    public const long _FIN_PC_NAT = 21003;
    /// <summary>Places in the bag.</summary>
    public const long _FIN_PC_MAX_ITEMSLOT = 21004;
    /// <summary>Places for commanders.</summary>
    public const long _FIN_PC_MAX_CMDSLOT = 21005;
    /// <summary>Seats in the tavern.</summary>
    public const long _FIN_PC_MAX_TAVERN_CMDCOUNT = 21006;
    /// <summary>Places for training, at most 4.</summary>
    public const long _FIN_PC_TRAING_SLOT_COUNT = 21007;
    /// <summary>Province of the castle.</summary>
    public const long _FIN_PC_PROVINCEID = 21008;
    /// <summary>Floor of the player's iron mine.</summary>
    public const long _FIN_PC_IRONFLOOR_INDEX = 21009;
    /// <summary>Place of the player's iron mine.</summary>
    public const long _FIN_PC_IRON_INDEX = 21010;
    /// <summary>Floor of the player's silver mine.</summary>
    public const long _FIN_PC_SMINEFLOOR_INDEX = 21011;
    /// <summary>Place of the player's silver mine.</summary>
    public const long _FIN_PC_SMINE_INDEX = 21012;
    /// <summary>Floor of the castle.</summary>
    public const long _FIN_PC_CASTLEFLOOR_INDEX = 21013;
    /// <summary>Place of the castle.</summary>
    public const long _FIN_PC_CASTLE_INDEX = 21014;
    /// <summary>Floor of the player's farm.</summary>
    public const long _FIN_PC_FARMFLOOR_INDEX = 21015;
    /// <summary>Place of the player's farm.</summary>
    public const long _FIN_PC_FARM_INDEX = 21016;
    /// <summary>Guild; 0 for none. Applicants have it too.</summary>
    public const long _FIN_PC_GUILD_ID = 21017;
    public const long _FIN_PC_GUILD_CONTRIPOINT = 21018;
    /// <summary>Gold.</summary>
    public const long _FIN_PC_GOLD = 21019;
    /// <summary>Vouchers. They count like gold for most prices.</summary>
    public const long _FIN_PC_SILVERCHECK = 21020;
    /// <summary>Silver.</summary>
    public const long _FIN_PC_SILVER = 21021;
    /// <summary>Fame.</summary>
    public const long _FIN_PC_FAME = 21022;
    /// <summary>Fame gained in total.</summary>
    public const long _FIN_PC_ACC_FAME = 21023;
    /// <summary>Soldiers in the barracks.</summary>
    public const long _FIN_PC_TROOPS = 21024;
    public const long _FIN_PC_MAX_TROOPS = 21025;
    /// <summary>Iron.</summary>
    public const long _FIN_PC_IRON = 21026;
    /// <summary>Food.</summary>
    public const long _FIN_PC_FOOD = 21027;
    /// <summary>Castle level, which is also the player's level.</summary>
    public const long _FIN_PC_LEVEL = 21028;
    /// <summary>Orders.</summary>
    public const long _FIN_PC_ORDER = 21029;
    /// <summary>Tax collections left today.</summary>
    public const long _FIN_PC_COLLECT_TAX = 21030;
    /// <summary>Tax collections for gold today.</summary>
    public const long _FIN_PC_FORCE_COLLECT_TAX = 21031;
    /// <summary>Salaries collected today, at most 1.</summary>
    public const long _FIN_PC_STIPEND_COUNT = 21032;
    /// <summary>Musters left today; in the gem mine, the player's lamp oil.</summary>
    public const long _FIN_PC_SELF_CALL_UP_LEFT = 21033;
    /// <summary>Laurels gained in total.</summary>
    public const long _FIN_PC_ACCUMULATE_JUSTICE = 21034;
    /// <summary>Laurels.</summary>
    public const long _FIN_PC_JUSTICE = 21035;
    /// <summary>When the player was last in the game: date.</summary>
    public const long _FIN_PC_LAST_PLAYTIME = 21036;
    /// <summary>Unique id of the formation for attacks.</summary>
    public const long _FIN_PC_POS_UNIQID = 21037;
    /// <summary>Special state: see SPECIALSTATE.</summary>
    public const long _FIN_SYSTEM_STATE = 21038;
    /// <summary>Above 0 if the player has entered the tourney.</summary>
    public const long _FIN_PC_REQ_PVP = 21039;
    public const long _FIN_PC_MASTER = 21040;
    /// <summary>Silver that the player has paid to his master.</summary>
    public const long _FIN_PC_MASTER_TAX = 21041;
    /// <summary>Silver from vassals, ready to collect.</summary>
    public const long _FIN_PC_GAIN_TAX = 21042;
    /// <summary>Public office, from 1 for the lowest; 0 for none.</summary>
    public const long _FIN_PC_PUBLIC_OFFICE = 21043;
    /// <summary>Front that the player attacked last.</summary>
    public const long _FIN_LAST_PLAYSCENARO_NATID = 21044;
    public const long _FIN_PC_LASTUPDATE_TURN = 21045;
    /// <summary>Ladder: victories in a row.</summary>
    public const long _FIN_COMPE_CONWIN = 21047;
    /// <summary>Ladder: attacks in total.</summary>
    public const long _FIN_COMPE_ACCJOIN_COUNT = 21048;
    /// <summary>Ladder: when the next opponents are free of charge: date.</summary>
    public const long _FIN_COMPE_RE_TIME = 21049;
    /// <summary>Ladder: points.</summary>
    public const long _FIN_COMPE_RP = 21050;
    public const long _FIN_PVP_GET_RP = 21051;
    /// <summary>Trophies.</summary>
    public const long _FIN_PC_KEEPSAKE = 21052;
    /// <summary>Purchases of orders today.</summary>
    public const long _FIN_PC_BUYORD_COUNT = 21053;
    public const long _FIN_ATTACK_OTHERNATION = 21054;
    public const long _FIN_ATTACK_OTHERNATION_SUCCESS = 21055;
    public const long _FIN_PC_MAIL_LAST_EID = 21056;
    /// <summary>Phase of the tutorial.</summary>
    public const long _FIN_PC_TPHASE = 21057;
    /// <summary>Letters sent today. They raise the postage.</summary>
    public const long _FIN_PC_MAIL_CHARGE_COUNT = 21058;
    public const long _FIN_PC_CIVILIAN = 21059;
    public const long _FIN_PC_DAYQUEST_COUNT = 21060;
    public const long _FIN_PC_QUESTING_COUNT = 21061;
    /// <summary>Invitations to the tavern for gold today.</summary>
    public const long _FIN_PC_TAVERN_VISIT_COUNT = 21062;
    /// <summary>Leader: the commander's unique id.</summary>
    public const long _FIN_PC_LEADER_CMDID = 21063;
    /// <summary>1 for a game master.</summary>
    public const long _FIN_PC_USERID_TYPE = 21064;
    /// <summary>User grade, which chat messages contain.</summary>
    public const long _FIN_PC_USERID_GRADE = 21065;
    /// <summary>1 if there are no messages about the time played (only in China).</summary>
    public const long _FIN_PC_USERID_STATE = 21066;
    public const long _FIN_PC_CUR_DURABLE = 21067;
    public const long _FIN_PC_MAX_DURABLE = 21068;
    /// <summary>Country: 1 to 3, otherwise none.</summary>
    public const long _FIN_PC_COUNTRY = 21069;
    public const long _FIN_DEFENSE_OTHERNATION = 21070;
    public const long _FIN_PC_LAST_MIGTIME = 21071;
    /// <summary>End of the time in which the player can't be attacked: date.</summary>
    public const long _FIN_PC_LAST_DEFTIME = 21072;
    /// <summary>Points left for privileges.</summary>
    public const long _FIN_PC_PUBLIC_OFFICE_POINT = 21073;
    /// <summary>1 if the player is online.</summary>
    public const long _FIN_PC_ISONLINE = 21074;
    /// <summary>Leader: the commander's row.</summary>
    public const long _FIN_PC_LEADER_ORI_CMDID = 21075;
    /// <summary>Unique id of the formation for defence.</summary>
    public const long _FIN_PC_DEFPOS_UNIQID = 21076;
    /// <summary>1 if the player has joined the country war.</summary>
    public const long _FIN_PC_CWAR_JOINING = 21077;
    /// <summary>1 if the player is waiting for opponents in the country war.</summary>
    public const long _FIN_PC_CWAR_MATCHING = 21078;
    public const long _FIN_PC_MIX_ALLCOUNT = 21079;
    /// <summary>Failed merges in a row with commanders of grade 4. The next four vars are for the grades 5 to 8.</summary>
    public const long _FIN_PC_MIX_FCOUNT_4 = 21080;
    public const long _FIN_PC_MIX_FCOUNT_5 = 21081;
    public const long _FIN_PC_MIX_FCOUNT_6 = 21082;
    public const long _FIN_PC_MIX_FCOUNT_7 = 21083;
    public const long _FIN_PC_MIX_FCOUNT_8 = 21084;
    public const long _FIN_PC_ACC_RECHARGE_GOLD = 21085;
    public const long _FIN_PC_EVENT_RECHARGE_GOLD = 21086;
    /// <summary>Member id, for gift codes.</summary>
    public const long _FIN_PC_MEMBER_ID = 21087;
    /// <summary>1 if other players can see that the player has a relic.</summary>
    public const long _FIN_PC_HALIDOM_ISHAVING = 21088;
    /// <summary>Piece of a relic that is offered to the player; 0 for none.</summary>
    public const long _FIN_PC_DROPED_HALIID = 21089;
    /// <summary>1 if a daily gift can be collected.</summary>
    public const long _FIN_PC_LEFT_PRESENT = 21090;
    /// <summary>Daily gifts collected.</summary>
    public const long _FIN_PC_ACC_PRESENT = 21091;
    /// <summary>Attacks left today on the ladder.</summary>
    public const long _FIN_PC_COMPE_PRESENT = 21092;
    /// <summary>Reward cards left today for expeditions.</summary>
    public const long _FIN_PC_DUN_LEFTCOUNT = 21093;
    /// <summary>Ladder: account of the first opponent. The next four vars are for the others.</summary>
    public const long _FIN_COMPE_TAID1 = 21094;
    public const long _FIN_COMPE_TAID2 = 21095;
    public const long _FIN_COMPE_TAID3 = 21096;
    public const long _FIN_COMPE_TAID4 = 21097;
    public const long _FIN_COMPE_TAID5 = 21098;
    /// <summary>Ladder: place.</summary>
    public const long _FIN_COMPE_MYORDER = 21099;
    /// <summary>Medals.</summary>
    public const long _FIN_PC_COMPETE_MONEY = 21100;
    /// <summary>Bonus of the whole army, in percent, on attack by arms. The next four: ruse attack, defence, ruse defence, both attacks.</summary>
    public const long _FIN_PC_PATK_PRO = 21101;
    public const long _FIN_PC_TATK_PRO = 21102;
    public const long _FIN_PC_PDEF_PRO = 21103;
    public const long _FIN_PC_TDEF_PRO = 21104;
    public const long _FIN_PC_ATK_PRO = 21105;
    public const long _FIN_PC_STR = 21106;
    public const long _FIN_PC_INT = 21107;
    public const long _FIN_PC_WIL = 21108;
    public const long _FIN_PC_FORCE_ALL = 21109;
    /// <summary>Bonus on finding items, in percent.</summary>
    public const long _FIN_PC_ITEM_PRO = 21110;
    /// <summary>Bonus on experience from battles, in percent.</summary>
    public const long _FIN_PC_EXP_PRO = 21111;
    public const long _FIN_PC_JUSTICE_PRO = 21112;
    /// <summary>Bonus on taxes, in percent.</summary>
    public const long _FIN_PC_TAX_PRO = 21113;
    /// <summary>Bonus on the salary, in percent.</summary>
    public const long _FIN_PC_STIPEND_PRO = 21114;
    public const long _FIN_PC_FAME_PRO = 21115;
    /// <summary>Bonus on the yield of a farm, in percent.</summary>
    public const long _FIN_PC_FOOD_PRO = 21116;
    /// <summary>Bonus on the yield of a silver mine, in percent.</summary>
    public const long _FIN_PC_SILVER_PRO = 21117;
    /// <summary>Bonus on the yield of an iron mine, in percent.</summary>
    public const long _FIN_PC_IRON_PRO = 21118;
    public const long _FIN_PC_RESOURCE_PRO = 21119;
    /// <summary>Discount on the food for calling up soldiers, in percent.</summary>
    public const long _FIN_PC_REFORCE_PRO = 21120;
    /// <summary>Highest number of orders that refill by themselves.</summary>
    public const long _FIN_PC_MAXORDER = 21121;
    /// <summary>Chance that a commander in the tavern is the better of two, in percent.</summary>
    public const long _FIN_PC_TAVERN_PRO = 21122;
    /// <summary>Bonus on the chance of merges, in percent.</summary>
    public const long _FIN_PC_CMDMIX_PRO = 21123;
    public const long _FIN_PC_TRAINING_EXP = 21124;
    /// <summary>Bonus on experience from battles and training, in percent.</summary>
    public const long _FIN_PC_CMDEXP_PRO = 21125;
    public const long _FIN_PC_GLDSCORE_PRO = 21126;
    public const long _FIN_PC_ENCHANT_HIGH = 21127;
    public const long _FIN_PC_ENCHANT_MID = 21128;
    public const long _FIN_PC_ENCHANT_LOW = 21129;
    public const long _FIN_PC_ITEMPLUS = 21130;
    /// <summary>Tax collections each day.</summary>
    public const long _FIN_PC_TAX_DAYCOUNT = 21131;
    public const long _FIN_PC_GAINTAX_GOLD_PRO = 21132;
    public const long _FIN_PC_ORDER_PRO = 21133;
    public const long _FIN_PC_VISIT_TAVERN_TIME = 21134;
    /// <summary>Bonus of the whole army on critical hits. The next eight: dodge, ruse dodge, speed, recovery, guard, damage, aim, strike back.</summary>
    public const long _FIN_PC_CRI_ALL = 21135;
    public const long _FIN_PC_PDOD_PRO = 21136;
    public const long _FIN_PC_TDOD_PRO = 21137;
    public const long _FIN_PC_SPD_ALL = 21138;
    public const long _FIN_PC_CURE_ALL = 21139;
    public const long _FIN_PC_GRD_ALL = 21140;
    public const long _FIN_PC_DMGCOR_ALL = 21141;
    public const long _FIN_PC_HIT_ALL = 21142;
    public const long _FIN_PC_CATK_ALL = 21143;
    public const long _FIN_PC_ASPE_NUM = 21144;
    public const long _FIN_PC_PSPD = 21145;
    public const long _FIN_PC_TSPD = 21146;
    public const long _FIN_PC_CSPD = 21147;
    public const long _FIN_PC_ASPE_PRO = 21148;
    public const long _FIN_PC_REFORCE_COR = 21149;
    public const long _FIN_PC_GOLD_PRO = 21150;
    /// <summary>Discount on hiring commanders, in percent.</summary>
    public const long _FIN_PC_ELEVATECMD_PRO = 21151;
    public const long _FIN_PC_SPETRAINING_TIME = 21152;
    public const long _FIN_PC_SPETRAINING_EXP = 21153;
    /// <summary>Percentage by which activities are faster.</summary>
    public const long _FIN_PC_TRAINING_TIME = 21154;
    /// <summary>Bonus on the number of people, in percent.</summary>
    public const long _FIN_PC_CIVILIAN_PRO = 21155;
    /// <summary>Ladder: result against the first opponent, see ChallengeState. The next four vars are for the others.</summary>
    public const long _FIN_COMPE_ST_TAID1 = 21156;
    public const long _FIN_COMPE_ST_TAID2 = 21157;
    public const long _FIN_COMPE_ST_TAID3 = 21158;
    public const long _FIN_COMPE_ST_TAID4 = 21159;
    public const long _FIN_COMPE_ST_TAID5 = 21160;
    public const long _FIN_PC_LAST_RECHARGE_UID = 21161;
    /// <summary>1 if a game master has blocked the player in the chat.</summary>
    public const long _FIN_PC_CHATTING_STATE = 21162;
    public const long _FIN_PC_ACCMILEAGE = 21163;
    public const long _FIN_PC_MIXANDDOWN_PRO = 21164;
    public const long _FIN_PC_PLUSORDER = 21166;
    /// <summary>Purchases of more places at the trading post.</summary>
    public const long _FIN_PC_EXPAND_TRADESLOT = 21167;
    /// <summary>Power of the formation for defence.</summary>
    public const long _FIN_PC_ATTACK_POWER = 21168;
    /// <summary>Reward cards left today for trials.</summary>
    public const long _FIN_PC_PDUN_LEFTCOUNT = 21169;
    /// <summary>Trials left today.</summary>
    public const long _FIN_PC_PDUN_PLAYLEFTCOUNT = 21170;
    public const long _FIN_PC_PACKAGE_FAIL = 21171;
    /// <summary>Automatic battles: see SeriesKind.</summary>
    public const long _FIN_AUTO_BAT_TYPE = 21172;
    /// <summary>Automatic battles left in the series.</summary>
    public const long _FIN_AUTO_BAT_LEFTTURN = 21173;
    /// <summary>Automatic battles: position or dungeon.</summary>
    public const long _FIN_AUTO_BAT_TARGETID = 21174;
    public const long _FIN_PC_LASTTIME_PRESENT = 21175;
    /// <summary>Purchases of lamp oil today.</summary>
    public const long _FIN_PC_VIP_GRADE = 21176;
    public const long _FIN_PC_VIP_EXP = 21177;
    /// <summary>Account of the player's sponsor; below 1 for none.</summary>
    public const long _FIN_PC_RECOMMAND_AID = 21178;
    /// <summary>Support positions that are open.</summary>
    public const long _FIN_PC_CHEER_COUNT = 21179;
    /// <summary>Uses left today of the first slot in the quarry. The next three vars are for the others.</summary>
    public const long _FIN_PC_MINE1_LEFTCOUNT = 21180;
    public const long _FIN_PC_MINE2_LEFTCOUNT = 21181;
    public const long _FIN_PC_MINE3_LEFTCOUNT = 21182;
    public const long _FIN_PC_MINE4_LEFTCOUNT = 21183;
    /// <summary>Uses left today of the first slot for taking items apart. The next three vars are for the others.</summary>
    public const long _FIN_PC_DECOMPOSE1_LEFTCOUNT = 21184;
    public const long _FIN_PC_DECOMPOSE2_LEFTCOUNT = 21185;
    public const long _FIN_PC_DECOMPOSE3_LEFTCOUNT = 21186;
    public const long _FIN_PC_DECOMPOSE4_LEFTCOUNT = 21187;
    /// <summary>Uses left today of the first slot for making items. The next three vars are for the others.</summary>
    public const long _FIN_PC_MAKING1_LEFTCOUNT = 21188;
    public const long _FIN_PC_MAKING2_LEFTCOUNT = 21189;
    public const long _FIN_PC_MAKING3_LEFTCOUNT = 21190;
    public const long _FIN_PC_MAKING4_LEFTCOUNT = 21191;
    /// <summary>Volume of the music, from 0 to 100.</summary>
    public const long _FIN_PC_OPTION_SOUND = 21192;
    /// <summary>Volume of the effects, from 0 to 100.</summary>
    public const long _FIN_PC_OPTION_SOUND_EF = 21193;
    /// <summary>1 if automatic play is on.</summary>
    public const long _FIN_PC_OPTION_ENTRUST = 21194;
    /// <summary>Expeditions left today.</summary>
    public const long _FIN_PC_DUN_PLAYLEFTCOUNT = 21195;
    /// <summary>Attacks on other players left today.</summary>
    public const long _FIN_PC_CONQUER_ORDER_PLAYLEFTCOUNT = 21196;
    /// <summary>Visits to other guilds' houses today.</summary>
    public const long _FIN_PC_LEFTCOUNT_OTHERGAGIT_ENTER = 21197;
    public const long _FIN_PC_AVAILABLETIME_ENTER_OTHERGAGIT = 21198;
    public const long _FIN_PC_LEFTTIME_IN_OTHERAGIT = 21199;
    public const long _FIN_PC_FLAGWAR_GOLD = 21200;
    public const long _FIN_PC_FLAGWAR_POINT = 21201;
    /// <summary>Flag points that were taken from another guild, but not brought home yet.</summary>
    public const long _FIN_PC_STEAL_FLAGWAR_POINT = 21202;
    /// <summary>Silver that was taken from another guild, but not brought home yet.</summary>
    public const long _FIN_PC_STEAL_SILVER = 21203;
    /// <summary>Iron that was taken from another guild, but not brought home yet.</summary>
    public const long _FIN_PC_STEAL_IRON = 21204;
    /// <summary>Morale that was taken from another guild, but not brought home yet.</summary>
    public const long _FIN_PC_STEAL_SPIRIT = 21205;
    /// <summary>Additional number of orders that the player can have.</summary>
    public const long _FIN_PC_MAXORDER_SEC = 21206;
    /// <summary>Duels today.</summary>
    public const long _FIN_PC_MANTOMAN_TODAY_COUNT = 21207;
    /// <summary>Power of the formation for attacks.</summary>
    public const long _FIN_PC_CURRENT_POWER = 21208;
    /// <summary>Credits for the store.</summary>
    public const long _FIN_PC_CASHPOINT = 21209;
    public const long _FIN_PC_GB_HITRATE_PRO = 21210;
    public const long _FIN_PC_GB_AVOID_PRO = 21211;
    public const long _FIN_PC_GB_CRITICAL_PRO = 21212;
    /// <summary>Additional soldiers that each commander can lead.</summary>
    public const long _FIN_PC_PLUS_MAX_FORCE = 21213;
    /// <summary>Draws of the lottery today.</summary>
    public const long _FIN_PC_LOTTERY_TODAY_COUNT = 21214;
    /// <summary>Position of the next supporter in battles.</summary>
    public const long _FIN_PC_NEXTSUPPORTOR_POSID = 21215;
    /// <summary>Reward cards of dungeons turned today.</summary>
    public const long _FIN_PC_DUN_GOT_REWARDCOUNT = 21216;
    /// <summary>Above 0 if the player joins the country war and tourneys automatically.</summary>
    public const long _FIN_PC_AUTO_CWAR_FREEWAR_OPTION = 21217;
    /// <summary>Tallies.</summary>
    public const long _FIN_PC_GOLD_MILEAGE = 21218;
    /// <summary>Not 0 if all pages of achievements are unlocked.</summary>
    public const long _FIN_PC_ACHIEVE_PAGE_UNLOCK = 21219;
    /// <summary>Automatic battles: when the next one ends: date.</summary>
    public const long _FIN_AUTO_BAT_NEXT = 21220;
    public const long _FIN_PC_END = 21221;

    /// <summary>A buff of a player.</summary>
    public const long _FIN_PBUF_START = 21501;
    /// <summary>Account.</summary>
    public const long _FIN_PBUF_AID = 21502;
    /// <summary>Row of "PBuff".</summary>
    public const long _FIN_PBUF_ID = 21503;
    public const long _FIN_PBUF_TTYPE = 21504;
    /// <summary>End of the buff: date.</summary>
    public const long _FIN_PBUF_LTIME = 21505;
    public const long _FIN_PBUF_LIFETIME = 21506;
    public const long _FIN_PBUF_END = 21507;

    /// <summary>The player's reputation in a gallery of the gem mine, or a troop or formation drill.</summary>
    public const long _FIN_REPUTE_START = 21601;
    public const long _FIN_REPUTE_AID = 21602;
    /// <summary>Gallery or drill.</summary>
    public const long _FIN_REPUTE_ID = 21603;
    /// <summary>Above 0 if the drill is active.</summary>
    public const long _FIN_REPUTE_PAR1 = 21604;
    public const long _FIN_REPUTE_PAR2 = 21605;
    public const long _FIN_REPUTE_PAR3 = 21606;
    /// <summary>Reputation gained in total.</summary>
    public const long _FIN_REPUTE_ACCVALUE = 21607;
    /// <summary>Reputation, at most 10,000.</summary>
    public const long _FIN_REPUTE_VALUE = 21608;
    public const long _FIN_REPUTE_END = 21609;

    /// <summary>A nation of an account: the player's own, or a front of the campaign.</summary>
    public const long _FIN_NAT_START = 22001;
    /// <summary>Row of "Nation".</summary>
    public const long _FIN_NAT_ID = 22002;
    /// <summary>1 if the front is won.</summary>
    public const long _FIN_NAT_CLEAR = 22003;
    public const long _FIN_NAT_STATE = 22004;
    public const long _FIN_NAT_CHANGEABLE_STATE = 22005;
    public const long _FIN_NAT_END = 22006;

    /// <summary>A commander.</summary>
    public const long _FIN_CMD_START = 22101;
    /// <summary>Unique id.</summary>
    public const long _FIN_CMD_ID = 22102;
    /// <summary>Row of "Commander".</summary>
    public const long _FIN_ORIGIN_ID = 22103;
    /// <summary>Nation that the commander belongs to.</summary>
    public const long _FIN_CMD_NAT = 22104;
    /// <summary>Level.</summary>
    public const long _FIN_LV = 22105;
    /// <summary>Force, which raises attack by arms.</summary>
    public const long _FIN_CMD_STR = 22106;
    /// <summary>Charm, which raises both defences.</summary>
    public const long _FIN_CMD_WIL = 22107;
    /// <summary>Wits, which raise ruse attack.</summary>
    public const long _FIN_CMD_INT = 22108;
    /// <summary>Force without mastery and gear. The next two: charm, wits.</summary>
    public const long _ORD_CMD_STR = 22109;
    public const long _ORD_CMD_WIL = 22110;
    public const long _ORD_CMD_INT = 22111;
    /// <summary>Action points that come back in each round.</summary>
    public const long _FIN_MAX_BACT = 22112;
    /// <summary>Experience.</summary>
    public const long _FIN_CUR_EXP = 22113;
    /// <summary>Experience for the next level.</summary>
    public const long _FIN_REQ_EXP = 22114;
    /// <summary>0 in the player's service, 1 in the tavern.</summary>
    public const long _FIN_CMD_USESTATE = 22115;
    /// <summary>Growth points that aren't spent.</summary>
    public const long _FIN_GROW_POINT = 22116;
    /// <summary>Soldiers.</summary>
    public const long _FIN_CUR_FORCE = 22117;
    /// <summary>Highest number of soldiers.</summary>
    public const long _FIN_MAX_FORCE = 22118;
    /// <summary>Kind of troops: row of "Mos".</summary>
    public const long _FIN_CUR_TMOS = 22119;
    /// <summary>Passive skill: row of "Skill_Passive".</summary>
    public const long _FIN_TPSK_SP = 22120;
    /// <summary>First skill of the troops: row of "Skill_Active".</summary>
    public const long _FIN_TASK_BS = 22121;
    /// <summary>Second skill of the troops.</summary>
    public const long _FIN_TASK_MOS1 = 22122;
    /// <summary>Third skill of the troops.</summary>
    public const long _FIN_TASK_MOS2 = 22123;
    /// <summary>First own skill: row of "Skill_Active".</summary>
    public const long _FIN_TASK_CMD1 = 22124;
    /// <summary>Second own skill.</summary>
    public const long _FIN_TASK_CMD2 = 22125;
    /// <summary>How often the kind of troops was changed.</summary>
    public const long _FIN_TASK_CMD3 = 22126;
    /// <summary>Attack by arms.</summary>
    public const long _FIN_MOS_PATK = 22127;
    /// <summary>Attack by arms from growth points.</summary>
    public const long _ADD_MOS_PATK = 22128;
    public const long _ORD_MOS_PATK = 22129;
    /// <summary>Chance of critical hits, in thousandths.</summary>
    public const long _FIN_MOS_CRI = 22130;
    public const long _ORD_MOS_CRI = 22131;
    /// <summary>Aim, in thousandths.</summary>
    public const long _FIN_CMD_HIT = 22132;
    /// <summary>Defence against arms.</summary>
    public const long _FIN_MOS_PDEF = 22133;
    /// <summary>Defence against arms from growth points.</summary>
    public const long _ADD_MOS_PDEF = 22134;
    public const long _ORD_MOS_PDEF = 22135;
    /// <summary>Chance to strike back, in thousandths.</summary>
    public const long _FIN_MOS_CATK = 22136;
    public const long _ORD_MOS_CATK = 22137;
    /// <summary>Chance to dodge attacks by arms, in thousandths.</summary>
    public const long _FIN_MOS_PDOD = 22138;
    public const long _ORD_MOS_PDOD = 22139;
    /// <summary>Chance to dodge ruse attacks, in thousandths.</summary>
    public const long _FIN_MOS_TDOD = 22140;
    /// <summary>Guard, which softens all attacks.</summary>
    public const long _FIN_MOS_GRD = 22141;
    public const long _ORD_MOS_GRD = 22142;
    /// <summary>Ruse attack.</summary>
    public const long _FIN_MOS_TATK = 22143;
    /// <summary>Ruse attack from growth points.</summary>
    public const long _ADD_MOS_TATK = 22144;
    public const long _ORD_MOS_TATK = 22145;
    /// <summary>Ruse defence.</summary>
    public const long _FIN_MOS_TDEF = 22146;
    /// <summary>Ruse defence from growth points.</summary>
    public const long _ADD_MOS_TDEF = 22147;
    public const long _ORD_MOS_TDEF = 22148;
    /// <summary>Additional damage by arms.</summary>
    public const long _FIN_MOS_PDMG_COR = 22149;
    /// <summary>Speed.</summary>
    public const long _FIN_MOS_SPD = 22150;
    public const long _ORD_MOS_SPD = 22151;
    /// <summary>Recovery: the part of the lost soldiers that returns, in thousandths.</summary>
    public const long _FIN_MOS_CURE = 22152;
    public const long _ORD_MOS_CURE = 22153;
    public const long _FIN_BASE_PDEF = 22154;
    public const long _FIN_BASE_TDEF = 22155;
    public const long _ORD_MOS_TDOD = 22156;
    /// <summary>Grade: the number of stars, 1 to 10.</summary>
    public const long _FIN_CMD_GRADE = 22157;
    /// <summary>1 if automatic play uses the first skill of the troops. The next four: the other two, then the own skills.</summary>
    public const long _FIN_TASK_ENT_BS = 22158;
    public const long _FIN_TASK_ENT_MOS1 = 22159;
    public const long _FIN_TASK_ENT_MOS2 = 22160;
    public const long _FIN_TASK_ENT_CMD1 = 22161;
    public const long _FIN_TASK_ENT_CMD2 = 22162;
    public const long _FIN_TASK_ENT_CMD3 = 22163;
    /// <summary>Above 0 if the commander is in a letter or at the trading post.</summary>
    public const long _FIN_CMD_OWNER_AID = 22164;
    /// <summary>Type: see CommanderType.</summary>
    public const long _FIN_CMD_TYPE = 22165;
    public const long _FIN_MOS_PATK_CLI = 22166;
    public const long _FIN_MOS_TATK_CLI = 22167;
    /// <summary>Power.</summary>
    public const long _FIN_ATTACK_POWER = 22168;
    /// <summary>Breach: the part of attacks by arms that ignores defence, in thousandths.</summary>
    public const long _FIN_MOS_PPASS = 22169;
    /// <summary>Toughness: lowers the enemy's chance of critical hits.</summary>
    public const long _FIN_MOS_CCRI = 22170;
    /// <summary>Composure: lowers the enemy's chance to strike back.</summary>
    public const long _FIN_MOS_CCATK = 22171;
    /// <summary>Ruse breach: the part of ruse attacks that ignores defence.</summary>
    public const long _FIN_MOS_TPASS = 22172;
    /// <summary>Mastery.</summary>
    public const long _FIN_CMD_ENCHANT_LV = 22173;
    /// <summary>Mastery points towards the next level.</summary>
    public const long _FIN_CMD_MASTERY = 22174;
    /// <summary>Skill of a handbook: row of "Skill_Passive".</summary>
    public const long _FIN_CMD_SP2 = 22176;
    /// <summary>When this skill expires: date.</summary>
    public const long _FIN_CMD_SP2_EXPIRETIME = 22178;
    public const long _FIN_CMD_LPAR1 = 22179;
    public const long _FIN_CMD_LPAR2 = 22180;
    public const long _FIN_CMD_LPAR3 = 22181;
    /// <summary>Failed attempts to draw new values.</summary>
    public const long _FIN_CMD_INTPAR1 = 22182;
    /// <summary>1 if tempered.</summary>
    public const long _FIN_CMD_INTPAR2 = 22183;
    /// <summary>Great steps after tempering: 1 renewed, 2 proven, 3 crowned.</summary>
    public const long _FIN_CMD_INTPAR3 = 22184;
    /// <summary>Additional damage by ruse.</summary>
    public const long _FIN_MOS_TDMG_COR = 22185;
    /// <summary>Padding: lowers the enemy's breach.</summary>
    public const long _FIN_MOS_CPPASS = 22186;
    /// <summary>Suspicion: lowers the enemy's ruse breach.</summary>
    public const long _FIN_MOS_CTPASS = 22187;
    public const long _FIN_CMD_END = 22188;

    /// <summary>A position of the campaign or the cellars.</summary>
    public const long _FIN_TROOPS_START = 22201;
    /// <summary>Row of "TroopsPosition".</summary>
    public const long _FIN_TROOPS_POS_ID = 22202;
    /// <summary>Attacks left today.</summary>
    public const long _FIN_TROOPS_POS_TODAY_LEFT = 22203;
    /// <summary>1 if won.</summary>
    public const long _FIN_TROOPS_POS_WIN = 22204;
    /// <summary>Day for which this number is valid.</summary>
    public const long _FIN_TROOPS_LASTUPDATED_TURN = 22205;
    public const long _FIN_TROOPS_END = 22206;

    /// <summary>An item.</summary>
    public const long _FIN_ITEM_START = 22301;
    /// <summary>Unique id.</summary>
    public const long _FIN_ITEM_EID = 22302;
    /// <summary>Row of "Item".</summary>
    public const long _FIN_ITEM_ID = 22303;
    /// <summary>Index, which distinguishes items with the same row.</summary>
    public const long _FIN_ITEM_INDEX = 22304;
    /// <summary>Level of strengthening.</summary>
    public const long _FIN_ITEM_CUR_ENCHANT = 22305;
    /// <summary>First plus effect: kind, see ItemPlusProperty.</summary>
    public const long _FIN_ITEM_PLUS_TYPE1 = 22306;
    /// <summary>First plus effect: value.</summary>
    public const long _FIN_ITEM_PLUS_MOUNT1 = 22307;
    /// <summary>Second plus effect: kind, see ItemPlusProperty.</summary>
    public const long _FIN_ITEM_PLUS_TYPE2 = 22308;
    /// <summary>Second plus effect: value.</summary>
    public const long _FIN_ITEM_PLUS_MOUNT2 = 22309;
    /// <summary>Number of items in a stack.</summary>
    public const long _FIN_ITEM_VAL = 22310;
    /// <summary>Above 0 if the item is in a letter or at the trading post.</summary>
    public const long _FIN_ITEM_OWNER_AID = 22311;
    /// <summary>Highest level of strengthening in the table.</summary>
    public const long _FIN_ITEM_ENCHANT_MAXCOUNT = 22312;
    /// <summary>0 normal, 1 tempered, 2 renewed.</summary>
    public const long _FIN_ITEM_TRANSCEND_LEVEL = 22313;
    public const long _FIN_ITEM_SP = 22315;
    public const long _FIN_ITEM_SP_EXPIRETIME = 22316;
    public const long _FIN_ITEM_LPAR1 = 22317;
    public const long _FIN_ITEM_LPAR2 = 22318;
    public const long _FIN_ITEM_LPAR3 = 22319;
    public const long _FIN_ITEM_INTPAR1 = 22320;
    public const long _FIN_ITEM_INTPAR2 = 22321;
    public const long _FIN_ITEM_INTPAR3 = 22322;
    public const long _FIN_ITEM_END = 22323;

    /// <summary>A kind of relic piece.</summary>
    public const long _FIN_HALIDOM_START = 22351;
    /// <summary>Row of "Halidom".</summary>
    public const long _FIN_HALIDOM_ID = 22352;
    /// <summary>Number of pieces.</summary>
    public const long _FIN_HALIDOM_COUNT = 22353;
    public const long _FIN_HALIDOM_END = 22354;

    /// <summary>A formation.</summary>
    public const long _FIN_POS_START = 22401;
    /// <summary>Unique id, which ends in 0.</summary>
    public const long _FIN_POS_UNIQID = 22402;
    /// <summary>Row of "Formation".</summary>
    public const long _FIN_POS_ID = 22403;
    /// <summary>Commander in position 1. The next eight vars are for the positions 2 to 9.</summary>
    public const long _FIN_POS_CMD_ID1 = 22404;
    public const long _FIN_POS_CMD_ID2 = 22405;
    public const long _FIN_POS_CMD_ID3 = 22406;
    public const long _FIN_POS_CMD_ID4 = 22407;
    public const long _FIN_POS_CMD_ID5 = 22408;
    public const long _FIN_POS_CMD_ID6 = 22409;
    public const long _FIN_POS_CMD_ID7 = 22410;
    public const long _FIN_POS_CMD_ID8 = 22411;
    public const long _FIN_POS_CMD_ID9 = 22412;
    /// <summary>Supporter in position 10. The next five vars are for the positions 11 to 15.</summary>
    public const long _FIN_POS_CMD_ID10 = 22413;
    public const long _FIN_POS_CMD_ID11 = 22414;
    public const long _FIN_POS_CMD_ID12 = 22415;
    public const long _FIN_POS_CMD_ID13 = 22416;
    public const long _FIN_POS_CMD_ID14 = 22417;
    public const long _FIN_POS_CMD_ID15 = 22418;
    public const long _FIN_POS_END = 22419;

    /// <summary>A building of the castle.</summary>
    public const long _FIN_PC_BLD_START = 22501;
    /// <summary>Row of "BldBase".</summary>
    public const long _FIN_PC_BLD_ID = 22502;
    /// <summary>Level.</summary>
    public const long _FIN_PC_BLD_LV = 22503;
    public const long _FIN_PC_BLD_END = 22504;

    /// <summary>An activity that takes time.</summary>
    public const long _FIN_COMMAND_START = 22601;
    /// <summary>Time line plus the number of the place.</summary>
    public const long _FIN_COMMAND_ID = 22602;
    public const long _FIN_UNIQ_COMMAND_ID = 22603;
    /// <summary>For training: the commander.</summary>
    public const long _FIN_COMMAND_COUNT = 22604;
    /// <summary>1 if the time must be over before the place can be used again.</summary>
    public const long _FIN_COMMAND_PAR1 = 22605;
    /// <summary>End: date.</summary>
    public const long _FIN_COMMAND_LEFT_TIME = 22606;
    public const long _FIN_COMMAND_PAR2 = 22607;
    public const long _FIN_COMMAND_PAR3 = 22608;
    public const long _FIN_COMMAND_END = 22609;

    /// <summary>An active mission.</summary>
    public const long _FIN_QUESTING_START = 22801;
    /// <summary>Row of "Quest".</summary>
    public const long _FIN_QUESTING_ID = 22802;
    public const long _FIN_QUESTING_EID = 22803;
    public const long _FIN_QUESTING_AID = 22804;
    public const long _FIN_QUESTING_OID = 22805;
    public const long _FIN_QUESTING_TYPE = 22806;
    /// <summary>State: see MissionFlag.</summary>
    public const long _FIN_QUESTING_FLAG = 22807;
    /// <summary>How often the required action was done.</summary>
    public const long _FIN_QUESTING_COUNT = 22808;
    public const long _FIN_QUESTING_RTIME = 22809;
    public const long _FIN_DEADLINE_TIME = 22810;
    public const long _FIN_QUESTING_END = 22811;

    /// <summary>A finished mission.</summary>
    public const long _FIN_QUESTCOM_START = 22851;
    public const long _FIN_QUESTCOM_AID = 22852;
    /// <summary>Row of "Quest".</summary>
    public const long _FIN_QUESTCOM_ID = 22853;
    /// <summary>How often it was finished.</summary>
    public const long _FIN_QUESTCOM_COUNT = 22854;
    public const long _FIN_QUESTCOM_END = 22855;

    public const long _FIN_DUN_SKILL_START = 22901;
    public const long _FIN_DUN_SKILL_ID = 22902;
    public const long _FIN_DUN_SKILL_COOLTIME = 22903;
    public const long _FIN_DUN_SKILL_LASTUSETIME = 22904;
    public const long _FIN_DUN_SKILL_END = 22905;

    /// <summary>A battle.</summary>
    public const long _FIN_BTL_START = 23001;
    /// <summary>1 if it is between two players.</summary>
    public const long _FIN_BTL_TYPE = 23002;
    /// <summary>Row of "TroopsPosition"; 0 for none.</summary>
    public const long _FIN_BTL_ID = 23003;
    /// <summary>Account on the left side.</summary>
    public const long _FIN_BTL_LEFT_AID = 23004;
    /// <summary>Account on the right side; below 1 for none.</summary>
    public const long _FIN_BTL_RIGHT_AID = 23005;
    /// <summary>Nation on the right side; 2 if the battle is fought automatically.</summary>
    public const long _FIN_BTL_NID = 23006;
    /// <summary>Ground: row of "Base".</summary>
    public const long _FIN_BTL_BASE_ID = 23007;
    /// <summary>Upper hand: which side the battle favours.</summary>
    public const long _FIN_BTL_ASPE = 23008;
    public const long _ORD_BTL_ASPE = 23009;
    /// <summary>Rounds left.</summary>
    public const long _FIN_BTL_CUR_LEN = 23010;
    public const long _FIN_BTL_MAX_LEN = 23011;
    public const long _FIN_BTL_RAIN = 23012;
    /// <summary>1 if it rains.</summary>
    public const long _FIN_BTL_RAIN_STAT = 23013;
    public const long _FIN_BTL_SUM_LOSEFORCE_L = 23014;
    public const long _FIN_BTL_SUM_LOSEFORCE_R = 23015;
    public const long _FIN_BTL_GAIN_SILVER_L = 23016;
    public const long _FIN_BTL_GAIN_SILVER_R = 23017;
    /// <summary>Kind of battle: see BattleDetailType.</summary>
    public const long _FIN_BTL_DETAIL_TYPE = 23018;
    /// <summary>Seconds to choose a skill.</summary>
    public const long _FIN_BTL_TIME_TO_CHOOSE = 23019;
    public const long _FIN_BTL_END = 23020;

    public const long _FIN_BTL_LIST_START = 23101;
    public const long _FIN_BTL_LIST = 23102;
    public const long _FIN_BTL_LIST_END = 23103;

    /// <summary>A commander in a battle.</summary>
    public const long _FIN_BTL_OBJECT_START = 23151;
    /// <summary>Position: 1 to 9, 10 to 15 for supporters, -1 if defeated.</summary>
    public const long _FIN_BTL_POSITION = 23152;
    /// <summary>Commander.</summary>
    public const long _FIN_BTL_CMD_ID = 23153;
    public const long _FIN_BTL_ORIGIN_ID = 23154;
    /// <summary>State: 0 normal, 1 withdrawn, 2 defeated, 3 to 6 protecting others, 10 preparing a skill.</summary>
    public const long _FIN_BTL_CMD_STAT = 23155;
    /// <summary>Progress to the next turn, from 0 to 1000.</summary>
    public const long _FIN_BTL_AP = 23156;
    /// <summary>Action points.</summary>
    public const long _FIN_BTL_CUR_BACT = 23157;
    public const long _FIN_BTL_CUR_FORCE = 23158;
    public const long _FIN_BTL_GRD_VAL = 23159;
    /// <summary>Skill that is being prepared; 0 for none.</summary>
    public const long _FIN_BTL_SKILL = 23160;
    public const long _FIN_BTL_TARGET = 23161;
    public const long _FIN_BTL_PSK_TIP_1 = 23162;
    public const long _FIN_BTL_PSK_TIP_2 = 23163;
    /// <summary>Action points left when that skill was chosen.</summary>
    public const long _FIN_BTL_RES_CUR_BACT = 23164;
    public const long _FIN_BTL_OBJECT_END = 23165;

    public const long _FIN_BTL_FORM_START = 23201;
    public const long _FIN_BTL_FORM_END = 23250;

    /// <summary>A buff in a battle.</summary>
    public const long _FIN_BTL_BO_AE_START = 23251;
    /// <summary>Row of "AE_Commander".</summary>
    public const long _FIN_BTL_BO_AE_ID = 23252;
    /// <summary>Index, which is the key of the record.</summary>
    public const long _FIN_BTL_BO_AE_INDEX = 23253;
    public const long _FIN_BTL_BO_AE_LEFT_TURN = 23254;
    /// <summary>First additional effect: kind.</summary>
    public const long _FIN_BTL_BO_AE_PLUS_TYPE_1 = 23255;
    /// <summary>First additional effect: value.</summary>
    public const long _FIN_BTL_BO_AE_PLUS_VAL_1 = 23256;
    /// <summary>Second additional effect: kind.</summary>
    public const long _FIN_BTL_BO_AE_PLUS_TYPE_2 = 23257;
    /// <summary>Second additional effect: value.</summary>
    public const long _FIN_BTL_BO_AE_PLUS_VAL_2 = 23258;
    public const long _FIN_BTL_BO_AE_END = 23259;

    /// <summary>A room of an expedition.</summary>
    public const long _FIN_INSROOM_START = 23501;
    /// <summary>Account of a member. The record contains this var once for each.</summary>
    public const long _FIN_INSROOM_CHANNEL_NUM = 23502;
    public const long _FIN_INSROOM_END = 23503;

    /// <summary>A dungeon.</summary>
    public const long _FIN_DUN_START = 23551;
    /// <summary>Row of "Dungeon".</summary>
    public const long _FIN_DUN_OID = 23552;
    /// <summary>Unique id.</summary>
    public const long _FIN_DUN_ID = 23553;
    /// <summary>Type: see DUNGEON_TYPE. The client reads it from the table instead.</summary>
    public const long _FIN_DUN_TYPE = 23554;
    public const long _FIN_DUN_SUBID = 23555;
    public const long _FIN_DUN_END = 23556;

    /// <summary>A team in a dungeon.</summary>
    public const long _FIN_DUN_TEAM_START = 23601;
    /// <summary>Team: see DungeonTeamType.</summary>
    public const long _FIN_DUN_TEAM_ID = 23602;
    public const long _FIN_DUN_TOBJ_LIST = 23603;
    public const long _FIN_DUN_DEADCOUNT = 23604;
    /// <summary>Guild that the team fights for.</summary>
    public const long _FIN_DUN_GUILD_ID = 23605;
    public const long _FIN_DUN_TEAM_END = 23606;

    /// <summary>A troop in a dungeon.</summary>
    public const long _FIN_TROOPOBJ_START = 23651;
    /// <summary>Unique id.</summary>
    public const long _FIN_TROOPOBJ_ID = 23652;
    public const long _FIN_TROOPOBJ_HIDDEN = 23653;
    /// <summary>Account of the owner; 0 for none.</summary>
    public const long _FIN_TROOPOBJ_AID = 23654;
    /// <summary>Row of "TroopsPosition".</summary>
    public const long _FIN_TROOPOBJ_TPOSID = 23655;
    /// <summary>Row of "Nation"; below 0 for an object that a team defends.</summary>
    public const long _FIN_TROOPOBJ_NID = 23656;
    /// <summary>At least 1 if defeated for good.</summary>
    public const long _FIN_TROOPOBJ_CLEAR = 23657;
    /// <summary>Health of an object to defend, or of a boss in percent.</summary>
    public const long _FIN_TROOPOBJ_HP = 23658;
    public const long _FIN_TROOPOBJ_MOVEFLAG = 23659;
    /// <summary>State: see DunTObjBattleState.</summary>
    public const long _FIN_TROOPOBJ_BATTLESTATE = 23660;
    /// <summary>Soldiers killed; for a boss its level.</summary>
    public const long _FIN_TROOPOBJ_KILLTROOPS = 23661;
    /// <summary>Soldiers lost.</summary>
    public const long _FIN_TROOPOBJ_DEADTROOPS = 23662;
    /// <summary>Victories.</summary>
    public const long _FIN_TROOPOBJ_WINCOUNT = 23663;
    /// <summary>Defeats.</summary>
    public const long _FIN_TROOPOBJ_LOSECOUNT = 23664;
    /// <summary>Kind: see Dun_ObjectType.</summary>
    public const long _FIN_TROOPOBJ_TYPE = 23665;
    public const long _FIN_TROOPOBJ_VIEWTYPE = 23666;
    /// <summary>Account that called the boss.</summary>
    public const long _FIN_TROOPOBJ_CALLER_AID = 23667;
    public const long _FIN_TROOPOBJ_END = 23668;

    public const long _FIN_TOBJ_TFM_START = 23701;
    public const long _FIN_TOBJ_TFM_XPOS = 23702;
    public const long _FIN_TOBJ_TFM_YPOS = 23703;
    public const long _FIN_TOBJ_TFM_DESXPOS = 23704;
    public const long _FIN_TOBJ_TFM_DESYPOS = 23705;
    public const long _FIN_TOBJ_TFM_SIZE = 23706;
    public const long _FIN_TOBJ_TFM_SPD = 23707;
    public const long _FIN_TOBJ_TFM_END = 23708;

    /// <summary>Values that only the client keeps, and requests of game masters.</summary>
    public const long _CLT_START = 24001;
    public const long _CLT_FIN_MAX_FILL_COST = 24002;
    public const long _CLT_FIN_MAX_FILLALL_COST = 24003;
    public const long _CLT_FIN_TARGET_MOS = 24004;
    public const long _PRO_FIN_BEFORE_CMDID = 24005;
    public const long _PRO_FIN_TEMP_TAX = 24006;
    public const long _PRO_FIN_TEMP_MYORDER = 24007;
    public const long _PRO_FIN_COURTIER_ID = 24008;
    public const long _PRO_FIN_TEMP_COURTIER_ID = 24009;
    /// <summary>1 if the client has shown that the activity is running.</summary>
    public const long _PRO_FIN_USERCOMMAND_STATE = 24010;
    /// <summary>Game master: blocks a player in the chat, or unblocks him.</summary>
    public const long _PRO_FIN_CHATTING_BLOCK = 24011;
    /// <summary>Game master: removes a player from the server.</summary>
    public const long _PRO_FIN_EXPEL_USER = 24012;
    public const long _CLT_END = 24013;

    /// <summary>A guild.</summary>
    public const long _FIN_GLD_START = 24101;
    /// <summary>Guild.</summary>
    public const long _FIN_GLD_ID = 24102;
    /// <summary>Level.</summary>
    public const long _FIN_GLD_LEVEL = 24103;
    /// <summary>Country.</summary>
    public const long _FIN_GLD_NATION = 24104;
    /// <summary>Account of the master.</summary>
    public const long _FIN_GLD_MASTERAID = 24105;
    /// <summary>Guild points that can be spent.</summary>
    public const long _FIN_GLD_CURSCORE = 24106;
    /// <summary>Guild points gained in total.</summary>
    public const long _FIN_GLD_ACCSCORE = 24107;
    public const long _FIN_GLD_WRS_ID = 24108;
    public const long _FIN_GLD_WRS_STURN = 24109;
    /// <summary>Flag: row of "GuildFlag".</summary>
    public const long _FIN_GLD_FLAG_ID = 24110;
    public const long _FIN_GLD_DELTIME = 24111;
    public const long _FIN_GLD_USESTATE = 24112;
    public const long _FIN_GLD_MCOUNT = 24113;
    /// <summary>Place in the country war.</summary>
    public const long _FIN_GLD_CWAR_ORDER = 24114;
    /// <summary>Points in the country war.</summary>
    public const long _FIN_GLD_CWARPSUM = 24115;
    public const long _FIN_GLD_ATTACKPOWER_SUM = 24116;
    /// <summary>Guild war: power of all fighters.</summary>
    public const long _FIN_GLD_GWAR_ATTACKPOWER_SUM = 24117;
    /// <summary>Guild war: points.</summary>
    public const long _FIN_GLD_GWAR_POINT = 24119;
    /// <summary>Last guild war: league.</summary>
    public const long _FIN_GLD_LAST_GWAR_LEAGUE_NO = 24121;
    /// <summary>Last guild war: place in the league.</summary>
    public const long _FIN_GLD_LAST_GWAR_LEAGUE_ORDER = 24122;
    /// <summary>Place of the guild house on its map; below 0 for none.</summary>
    public const long _FIN_GLD_AREA_INDEX = 24123;
    /// <summary>Silver.</summary>
    public const long _FIN_GLD_SILVER = 24124;
    /// <summary>Iron.</summary>
    public const long _FIN_GLD_IRON = 24125;
    /// <summary>Morale.</summary>
    public const long _FIN_GLD_SPIRIT = 24126;
    public const long _FIN_GLD_FLAGWAR_POINT = 24127;
    public const long _FIN_GLD_ENDTIME_NOATTACK = 24128;
    /// <summary>Place in the list of guilds.</summary>
    public const long _FIN_GLD_TEMP_ORDER = 24129;
    /// <summary>Feud points.</summary>
    public const long _FIN_GLD_POPULAR_POINT = 24130;
    public const long _FIN_GLD_SUBTYPE = 24131;
    /// <summary>1 if applicants are accepted automatically.</summary>
    public const long _FIN_GLD_JOINTYPE = 24132;
    public const long _FIN_GLD_END = 24133;

    /// <summary>A member of a guild, or an applicant.</summary>
    public const long _FIN_GMEM_START = 24151;
    /// <summary>Account.</summary>
    public const long _FIN_GMEM_AID = 24152;
    /// <summary>Duty: see GuildDuty.</summary>
    public const long _FIN_GMEM_DUTY = 24153;
    /// <summary>Points for using guild skills.</summary>
    public const long _FIN_GMEM_PRESENT = 24154;
    /// <summary>Points for using guild skills gained in total.</summary>
    public const long _FIN_GMEM_ACC_PRESENT = 24155;
    /// <summary>Day of the last roll call.</summary>
    public const long _FIN_GMEM_PRETURN = 24156;
    /// <summary>Merit.</summary>
    public const long _FIN_GMEM_CONTRI = 24157;
    /// <summary>Merit gained in total.</summary>
    public const long _FIN_GMEM_ACC_CONTRI = 24158;
    public const long _FIN_GMEM_CWARPOINT = 24159;
    /// <summary>Guild war: see GWAR_APPLY_STATE.</summary>
    public const long _FIN_GMEM_GWAR_APPLY_STATE = 24160;
    /// <summary>Guild war: see GWAR_ROLE.</summary>
    public const long _FIN_GMEM_GWAR_ROLE = 24161;
    /// <summary>Last guild war: victories.</summary>
    public const long _FIN_GMEM_LAST_GWAR_WIN_COUNT = 24162;
    /// <summary>Last guild war: defeats.</summary>
    public const long _FIN_GMEM_LAST_GWAR_LOSE_COUNT = 24163;
    /// <summary>Last guild war: power; 0 if the member didn't take part.</summary>
    public const long _FIN_GMEM_LAST_ATTACKPOWER = 24164;
    /// <summary>Last guild war: points.</summary>
    public const long _FIN_GMEM_LAST_GWAR_POINT = 24165;
    /// <summary>Experience in the quarry.</summary>
    public const long _FIN_GMEM_MINE_ACCEXP = 24166;
    /// <summary>Experience in the keep.</summary>
    public const long _FIN_GMEM_CASTLE_ACCEXP = 24167;
    /// <summary>Experience in the workshop.</summary>
    public const long _FIN_GMEM_DECOMPOSE_ACCEXP = 24168;
    /// <summary>Experience in the cellars.</summary>
    public const long _FIN_GMEM_AGITDUN_ACCEXP = 24169;
    public const long _FIN_GMEM_AGITDUN_CUR_FLOOR = 24170;
    /// <summary>Floors of the cellars won.</summary>
    public const long _FIN_GMEM_AGITDUN_MAX_FLOOR = 24171;
    /// <summary>Flag points brought home.</summary>
    public const long _FIN_GMEM_ACC_FLAGWAR_POINT = 24172;
    /// <summary>Feud points.</summary>
    public const long _FIN_GMEM_POPULAR_POINT = 24173;
    public const long _FIN_GMEM_END = 24174;

    /// <summary>A guild skill.</summary>
    public const long _FIN_GBLD_START = 24201;
    /// <summary>Row of "GuildSkill".</summary>
    public const long _FIN_GBLD_ID = 24202;
    /// <summary>Level.</summary>
    public const long _FIN_GBLD_LV = 24203;
    public const long _FIN_GBLD_END = 24204;

    /// <summary>A building of a guild house.</summary>
    public const long _FIN_GCBLD_START = 24301;
    /// <summary>Building: see GUILD_AGITBLDG.</summary>
    public const long _FIN_GCBLD_ID = 24302;
    /// <summary>Level.</summary>
    public const long _FIN_GCBLD_LV = 24303;
    /// <summary>Experience towards the next level.</summary>
    public const long _FIN_GCBLD_EXP = 24304;
    /// <summary>Flag points that other guilds can take.</summary>
    public const long _FIN_GCBLD_FLAGWAR_POINT = 24305;
    public const long _FIN_GCBLD_END = 24306;

    /// <summary>A letter with commanders or items.</summary>
    public const long _FIN_MAIL_START = 24501;
    /// <summary>Letter.</summary>
    public const long _FIN_MAIL_EID = 24502;
    public const long _FIN_MAIL_SRCAID = 24503;
    public const long _FIN_MAIL_DESAID = 24504;
    public const long _FIN_MAIL_TYPE = 24505;
    public const long _FIN_MAIL_SILVER = 24506;
    public const long _FIN_MAIL_FOOD = 24507;
    public const long _FIN_MAIL_READ = 24508;
    public const long _FIN_MAIL_END = 24509;

    /// <summary>An offer at the trading post.</summary>
    public const long _FIN_TRD_START = 24601;
    /// <summary>Unique id.</summary>
    public const long _FIN_TRD_EID = 24602;
    /// <summary>Kind of goods: see TRADE_TYPE.</summary>
    public const long _FIN_TRD_TYPE = 24603;
    /// <summary>Duration: index in TradeRules.Periods.</summary>
    public const long _FIN_TRD_TIME_TYPE = 24604;
    /// <summary>Account of the seller.</summary>
    public const long _FIN_TRD_SELLERAID = 24605;
    /// <summary>Account of the buyer.</summary>
    public const long _FIN_TRD_BUYERAID = 24606;
    /// <summary>Price in gold.</summary>
    public const long _FIN_TRD_PRICE = 24607;
    /// <summary>State: see TRADE_STATUS.</summary>
    public const long _FIN_TRD_STATUS = 24608;
    /// <summary>Beginning: date.</summary>
    public const long _FIN_TRD_STARTTIME = 24609;
    /// <summary>End: date.</summary>
    public const long _FIN_TRD_ENDTIME = 24610;
    public const long _FIN_TRD_END = 24611;
}
