namespace Larkon.Shared;

/// <summary>
/// The numbers of everything that client and server call by number: here the values of the game's state, in families that open
/// with a START and close with an END; in the other files the values they had before, and the columns of the data tables.
/// </summary>
public static partial class ENUMLIST
{
    public const long _FIN_GLOBAL_START = 20001;
    /// <summary>Season, row of table Sun (1 to 4); chooses the weather pictures.</summary>
    public const long _FIN_SUN = 20002;
    /// <summary>Game year.</summary>
    public const long _FIN_YEAR = 20003;
    /// <summary>Game turn.</summary>
    public const long _FIN_GLO_TURN = 20004;
    public const long _FIN_STRENGTH_PRO = 20005;
    public const long _FIN_STRENGTH_DIR = 20006;
    public const long _FIN_CMDID_INDEX = 20007;
    public const long _FIN_ITEMID_INDEX = 20008;
    public const long _FIN_MAILID_INDEX = 20009;
    public const long _FIN_QUESTID_INDEX = 20010;
    public const long _FIN_GUILDID_INDEX = 20011;
    public const long _FIN_TRADEID_INDEX = 20012;
    /// <summary>1 while a country war runs.</summary>
    public const long _FIN_GLO_CWARING = 20013;
    /// <summary>The current game day.</summary>
    public const long _FIN_GLO_DAYPASSED_TURN = 20014;
    /// <summary>Guild war: 1 applications open, 2 war in progress, else none.</summary>
    public const long _FIN_GLO_GWAR_STATE = 20015;
    /// <summary>1 while a tourney runs.</summary>
    public const long _FIN_GLO_FREEWARSTATE = 20016;
    /// <summary>Non-zero: cheaper commander resets.</summary>
    public const long _FIN_GLO_CHANGECMD_DISCOUNT = 20017;
    /// <summary>1 while the dungeon drop event runs.</summary>
    public const long _FIN_GLO_DUNGEON_DROPEVENT = 20018;
    public const long _FIN_GLO_WORLDRAID = 20019;
    public const long _FIN_GLOBAL_END = 20020;

    public const long _FIN_PROVI_START = 20051;
    /// <summary>Province id, category key.</summary>
    public const long _FIN_PROVI_ID = 20052;
    public const long _FIN_PROVI_OWNER_KINGDOM = 20053;
    /// <summary>Last city floor in use, from 0.</summary>
    public const long _FIN_PROVI_LAST_USER_INDEX = 20054;
    public const long _FIN_PROVI_LAST_SILVER_INDEX = 20055;
    public const long _FIN_PROVI_LAST_IRON_INDEX = 20056;
    public const long _FIN_PROVI_SHARE = 20057;
    public const long _FIN_PROVI_CONQUER_TIME = 20058;
    public const long _FIN_PROVI_CONQUER_FLAG = 20059;
    public const long _FIN_PROVI_END = 20060;

    public const long _FIN_PROVIASSET_START = 20101;
    /// <summary>Asset type.</summary>
    public const long _FIN_PROVIASSET_TYPE = 20102;
    /// <summary>Asset id, category key.</summary>
    public const long _FIN_PROVIASSET_ID = 20103;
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

    public const long _FIN_SM_START = 20301;
    /// <summary>Asset type (2, 3 or 4).</summary>
    public const long _FIN_SM_TYPE = 20302;
    /// <summary>Account of the occupier; 0 or less: free.</summary>
    public const long _FIN_SM_OWNER_AID = 20303;
    /// <summary>Province id.</summary>
    public const long _FIN_SM_PRO_ID = 20304;
    /// <summary>Floor.</summary>
    public const long _FIN_SM_FLOOR = 20305;
    /// <summary>Sub-index, the record's key.</summary>
    public const long _FIN_SM_SUBINDEX = 20306;
    /// <summary>End of the occupation rest, seconds from the client's standard epoch.</summary>
    public const long _FIN_SM_LEFT_TIME = 20307;
    /// <summary>Yield of the plot.</summary>
    public const long _FIN_SM_AMOUNT = 20308;
    public const long _FIN_SM_END = 20309;

    public const long _FIN_PRIC_START = 20351;
    /// <summary>Account of the plot's owner; 0 or less: none.</summary>
    public const long _FIN_PRIC_OWNER_AID = 20352;
    /// <summary>Province id.</summary>
    public const long _FIN_PRIC_PRO_ID = 20353;
    /// <summary>Carried only by category records, not read.</summary>
    public const long _FIN_PRIC_INDEX = 20354;
    /// <summary>Floor.</summary>
    public const long _FIN_PRIC_FLOOR = 20355;
    /// <summary>Sub-index, the record's key.</summary>
    public const long _FIN_PRIC_SUBINDEX = 20356;
    public const long _FIN_PRIC_END = 20357;

    public const long _FIN_GLOVAR_START = 20401;
    /// <summary>Rest of the taxes.</summary>
    public const long _FIN_GLOVAR_TAXCOOLTIME = 20402;
    /// <summary>Rest of going to war.</summary>
    public const long _FIN_GLOVAR_ATTACK_TIME = 20403;
    public const long _FIN_GLOVAR_SPETRAINING_TIME = 20404;
    /// <summary>Rest of building.</summary>
    public const long _FIN_GLOVAR_CONSTRUC_TIME = 20405;
    /// <summary>Game-master bonus on merging commanders.</summary>
    public const long _FIN_GLOVAR_CMDMIX_GMPRO = 20406;
    /// <summary>Game-master bonus on commander experience.</summary>
    public const long _FIN_GLOVAR_CMDEXP_GMDIR = 20407;
    /// <summary>Game-master bonus on item drops.</summary>
    public const long _FIN_GLOVAR_ITEMDROP_GMPRO = 20408;
    /// <summary>Game-master bonus on orders; 1 = not a running bonus.</summary>
    public const long _FIN_GLOVAR_ORDER_COUNT = 20409;
    public const long _FIN_GLOVAR_GOLD_AMOUNT = 20410;
    public const long _FIN_GLOVAR_USERLOG_CONNECT = 20411;
    public const long _FIN_GLOVAR_STRENGTH_TIME = 20412;
    /// <summary>Game-master bonus on strengthening.</summary>
    public const long _FIN_GLOVAR_STRENGTH_PLUSPRO = 20413;
    /// <summary>Game-master bonus on taxes.</summary>
    public const long _FIN_GLOVAR_TAX_PLUSPRO = 20414;
    /// <summary>Game-master bonus on gained resources.</summary>
    public const long _FIN_GLOVAR_GETRES_PLUSPRO = 20415;
    /// <summary>Game-master bonus on fame.</summary>
    public const long _FIN_GLOVAR_FAME_PLUSPRO = 20416;
    /// <summary>Game-master bonus on laurels.</summary>
    public const long _FIN_GLOVAR_JUSTICE_PLUSPRO = 20417;
    /// <summary>Game-master bonus on commander training.</summary>
    public const long _FIN_GLOVAR_CMDTRAIN_PLUSPRO = 20418;
    /// <summary>End time of the competition.</summary>
    public const long _FIN_GLOVAR_COMPE_ENDTIME = 20419;
    public const long _FIN_GLOVAR_ATTEND_ENDTIME = 20420;
    public const long _FIN_GLOVAR_LVUPEVENT_ENDTIME = 20421;
    /// <summary>The fee of the trading post in percent.</summary>
    public const long _FIN_GLOVAR_TRADE_CHARGE = 20422;
    public const long _FIN_GLOVAR_ATTEND_STARTTIME = 20423;
    /// <summary>Above 0 while the attendance event runs.</summary>
    public const long _FIN_GLOVAR_ATTENDING = 20424;
    public const long _FIN_GLOVAR_FIRSTRECHARGE = 20425;
    /// <summary>Percentage by which minimum prices of the trading post are lowered.</summary>
    public const long _FIN_GLOVAR_TRADE_MINPRICE = 20426;
    /// <summary>End time of the flag war.</summary>
    public const long _FIN_GLOVAR_FLAGWAR_ENDTIME = 20427;
    /// <summary>Flag-war steal percentage; above 100 shows the alarm mark.</summary>
    public const long _FIN_GLOVAR_FLAGWAR_STEALPERCENT = 20428;
    /// <summary>End time of the guild raid.</summary>
    public const long _FIN_GLOVAR_GUILDRAID_ENDTIME = 20429;
    public const long _FIN_GLOVAR_PK_ENDTIME = 20430;
    public const long _FIN_GLOVAR_PK_STARTTIME = 20431;
    /// <summary>The fee with a waiver, shown in its dialog.</summary>
    public const long _FIN_GLOVAR_TRADE_CHARGE_DC = 20432;
    /// <summary>1 while the sea gate is open.</summary>
    public const long _FIN_GLOVAR_SHARE_SERVER_OPENSTATE = 20433;
    /// <summary>Gold-shop sale in percent; below 1 none.</summary>
    public const long _FIN_GOLD_SHOP_SALE = 20434;
    /// <summary>When the country war ends that is on, or the next one begins. A server need not tell.</summary>
    public const long _FIN_GLOVAR_CWAR_NEXTTIME = 20435;
    /// <summary>The same for the tourney.</summary>
    public const long _FIN_GLOVAR_FREEWAR_NEXTTIME = 20436;
    /// <summary>When applications for the guild war open or close next. A server need not tell.</summary>
    public const long _FIN_GLOVAR_GWAR_NEXTTIME = 20437;
    public const long _FIN_GLOVAR_END = 20438;

    public const long _FIN_COUNTRY_START = 20451;
    /// <summary>Country id, category key.</summary>
    public const long _FIN_COUNTRY_ID = 20452;
    /// <summary>1 or more while the country may be joined freely.</summary>
    public const long _FIN_COUNTRY_ADJUST = 20453;
    public const long _FIN_COUNTRY_CONN_COUNT = 20454;
    public const long _FIN_COUNTRY_REST_COUNT = 20455;
    public const long _FIN_COUNTRY_EMPEROR = 20456;
    /// <summary>War points of the country.</summary>
    public const long _FIN_COUNTRY_WARPOINT = 20457;
    /// <summary>Silver buff of the country.</summary>
    public const long _FIN_COUNTRY_SILVERBUF = 20458;
    public const long _FIN_COUNTRY_END = 20459;

    public const long _FIN_WPCI_ID = 20501;
    public const long _FIN_WPCI_PROID = 20502;
    public const long _FIN_WPCI_COUNTRYID = 20503;
    public const long _FIN_WPCI_USER_COUNT = 20504;
    public const long _FIN_WPCI_END = 20505;

    public const long _FIN_CWAR_START = 20601;
    /// <summary>Account id, category key.</summary>
    public const long _FIN_CWAR_USER_AID = 20602;
    /// <summary>Country-war wins.</summary>
    public const long _FIN_CWAR_WINCOUNT = 20603;
    /// <summary>Country-war losses.</summary>
    public const long _FIN_CWAR_LOSECOUNT = 20604;
    /// <summary>Country-war points.</summary>
    public const long _FIN_CWAR_USER_POINT = 20605;
    /// <summary>Country id.</summary>
    public const long _FIN_CWAR_COUNTRYID = 20606;
    public const long _FIN_CWAR_GRADE = 20607;
    /// <summary>Rank, 1 = first.</summary>
    public const long _FIN_CWAR_ORDER = 20608;
    public const long _FIN_CWAR_END = 20609;

    public const long _FIN_PC_START = 21001;
    /// <summary>Account id, category key.</summary>
    public const long _FIN_PC_ID = 21002;
    public const long _FIN_PC_NAT = 21003;
    /// <summary>Number of bag slots.</summary>
    public const long _FIN_PC_MAX_ITEMSLOT = 21004;
    /// <summary>Number of commander slots.</summary>
    public const long _FIN_PC_MAX_CMDSLOT = 21005;
    /// <summary>Number of open tavern places.</summary>
    public const long _FIN_PC_MAX_TAVERN_CMDCOUNT = 21006;
    /// <summary>Number of training slots, at most 4.</summary>
    public const long _FIN_PC_TRAING_SLOT_COUNT = 21007;
    /// <summary>Province of the player's castle.</summary>
    public const long _FIN_PC_PROVINCEID = 21008;
    public const long _FIN_PC_IRONFLOOR_INDEX = 21009;
    /// <summary>Sub-index of the held iron mine.</summary>
    public const long _FIN_PC_IRON_INDEX = 21010;
    public const long _FIN_PC_SMINEFLOOR_INDEX = 21011;
    /// <summary>Sub-index of the held silver mine.</summary>
    public const long _FIN_PC_SMINE_INDEX = 21012;
    /// <summary>Floor of the player's castle.</summary>
    public const long _FIN_PC_CASTLEFLOOR_INDEX = 21013;
    /// <summary>Place of the player's castle.</summary>
    public const long _FIN_PC_CASTLE_INDEX = 21014;
    /// <summary>Floor of the held farm.</summary>
    public const long _FIN_PC_FARMFLOOR_INDEX = 21015;
    /// <summary>Sub-index of the held farm.</summary>
    public const long _FIN_PC_FARM_INDEX = 21016;
    /// <summary>Guild id, 0 = none.</summary>
    public const long _FIN_PC_GUILD_ID = 21017;
    public const long _FIN_PC_GUILD_CONTRIPOINT = 21018;
    /// <summary>Gold.</summary>
    public const long _FIN_PC_GOLD = 21019;
    /// <summary>Vouchers; they count like gold.</summary>
    public const long _FIN_PC_SILVERCHECK = 21020;
    /// <summary>Silver.</summary>
    public const long _FIN_PC_SILVER = 21021;
    /// <summary>Fame.</summary>
    public const long _FIN_PC_FAME = 21022;
    /// <summary>All fame ever won.</summary>
    public const long _FIN_PC_ACC_FAME = 21023;
    /// <summary>Reserve troops.</summary>
    public const long _FIN_PC_TROOPS = 21024;
    public const long _FIN_PC_MAX_TROOPS = 21025;
    /// <summary>Iron.</summary>
    public const long _FIN_PC_IRON = 21026;
    /// <summary>Food.</summary>
    public const long _FIN_PC_FOOD = 21027;
    /// <summary>Level.</summary>
    public const long _FIN_PC_LEVEL = 21028;
    /// <summary>Orders.</summary>
    public const long _FIN_PC_ORDER = 21029;
    /// <summary>Taxes left today.</summary>
    public const long _FIN_PC_COLLECT_TAX = 21030;
    /// <summary>Taxes collected at once today.</summary>
    public const long _FIN_PC_FORCE_COLLECT_TAX = 21031;
    /// <summary>Salaries received today; the office pays one.</summary>
    public const long _FIN_PC_STIPEND_COUNT = 21032;
    /// <summary>Musters left; also read as the lamp oil of the gem mine.</summary>
    public const long _FIN_PC_SELF_CALL_UP_LEFT = 21033;
    /// <summary>All laurels ever won.</summary>
    public const long _FIN_PC_ACCUMULATE_JUSTICE = 21034;
    /// <summary>Laurels, the currency of the fame store.</summary>
    public const long _FIN_PC_JUSTICE = 21035;
    /// <summary>Last play time, a server time.</summary>
    public const long _FIN_PC_LAST_PLAYTIME = 21036;
    /// <summary>Unique id of the offence formation.</summary>
    public const long _FIN_PC_POS_UNIQID = 21037;
    /// <summary>Special state of the player.</summary>
    public const long _FIN_SYSTEM_STATE = 21038;
    /// <summary>1 while the player has entered the running tourney.</summary>
    public const long _FIN_PC_REQ_PVP = 21039;
    public const long _FIN_PC_MASTER = 21040;
    /// <summary>Tax accumulated for the lord.</summary>
    public const long _FIN_PC_MASTER_TAX = 21041;
    /// <summary>Vassal tax ready to collect.</summary>
    public const long _FIN_PC_GAIN_TAX = 21042;
    /// <summary>Office grade, 1 = lowest.</summary>
    public const long _FIN_PC_PUBLIC_OFFICE = 21043;
    /// <summary>The front played last.</summary>
    public const long _FIN_LAST_PLAYSCENARO_NATID = 21044;
    public const long _FIN_PC_LASTUPDATE_TURN = 21045;
    /// <summary>Ladder: current winning streak.</summary>
    public const long _FIN_COMPE_CONWIN = 21047;
    /// <summary>Ladder: battles fought in total.</summary>
    public const long _FIN_COMPE_ACCJOIN_COUNT = 21048;
    /// <summary>Ladder: server time from which the list may be renewed for free.</summary>
    public const long _FIN_COMPE_RE_TIME = 21049;
    /// <summary>Points on the ladder.</summary>
    public const long _FIN_COMPE_RP = 21050;
    public const long _FIN_PVP_GET_RP = 21051;
    /// <summary>Trophies.</summary>
    public const long _FIN_PC_KEEPSAKE = 21052;
    /// <summary>Order purchases made.</summary>
    public const long _FIN_PC_BUYORD_COUNT = 21053;
    public const long _FIN_ATTACK_OTHERNATION = 21054;
    public const long _FIN_ATTACK_OTHERNATION_SUCCESS = 21055;
    public const long _FIN_PC_MAIL_LAST_EID = 21056;
    /// <summary>Tutorial phase.</summary>
    public const long _FIN_PC_TPHASE = 21057;
    /// <summary>Letters sent that raise the postage (50 + 200 each).</summary>
    public const long _FIN_PC_MAIL_CHARGE_COUNT = 21058;
    public const long _FIN_PC_CIVILIAN = 21059;
    public const long _FIN_PC_DAYQUEST_COUNT = 21060;
    public const long _FIN_PC_QUESTING_COUNT = 21061;
    /// <summary>Tavern visits made.</summary>
    public const long _FIN_PC_TAVERN_VISIT_COUNT = 21062;
    /// <summary>Id of the leader commander.</summary>
    public const long _FIN_PC_LEADER_CMDID = 21063;
    /// <summary>1 = game master.</summary>
    public const long _FIN_PC_USERID_TYPE = 21064;
    public const long _FIN_PC_USERID_GRADE = 21065;
    /// <summary>1: on the server type CHINA the playing-time notice runs.</summary>
    public const long _FIN_PC_USERID_STATE = 21066;
    public const long _FIN_PC_CUR_DURABLE = 21067;
    public const long _FIN_PC_MAX_DURABLE = 21068;
    /// <summary>Country.</summary>
    public const long _FIN_PC_COUNTRY = 21069;
    public const long _FIN_DEFENSE_OTHERNATION = 21070;
    public const long _FIN_PC_LAST_MIGTIME = 21071;
    /// <summary>End of the protection, server time.</summary>
    public const long _FIN_PC_LAST_DEFTIME = 21072;
    /// <summary>Points left for privileges.</summary>
    public const long _FIN_PC_PUBLIC_OFFICE_POINT = 21073;
    /// <summary>1 = online.</summary>
    public const long _FIN_PC_ISONLINE = 21074;
    /// <summary>Origin id of the leader commander.</summary>
    public const long _FIN_PC_LEADER_ORI_CMDID = 21075;
    /// <summary>Unique id of the defence formation.</summary>
    public const long _FIN_PC_DEFPOS_UNIQID = 21076;
    /// <summary>1 = joined the country war.</summary>
    public const long _FIN_PC_CWAR_JOINING = 21077;
    /// <summary>Country war: matched.</summary>
    public const long _FIN_PC_CWAR_MATCHING = 21078;
    public const long _FIN_PC_MIX_ALLCOUNT = 21079;
    /// <summary>Merges for grade 4.</summary>
    public const long _FIN_PC_MIX_FCOUNT_4 = 21080;
    /// <summary>Merges for grade 5.</summary>
    public const long _FIN_PC_MIX_FCOUNT_5 = 21081;
    /// <summary>Merges for grade 6.</summary>
    public const long _FIN_PC_MIX_FCOUNT_6 = 21082;
    /// <summary>Merges for grade 7.</summary>
    public const long _FIN_PC_MIX_FCOUNT_7 = 21083;
    /// <summary>Merges for grade 8.</summary>
    public const long _FIN_PC_MIX_FCOUNT_8 = 21084;
    public const long _FIN_PC_ACC_RECHARGE_GOLD = 21085;
    public const long _FIN_PC_EVENT_RECHARGE_GOLD = 21086;
    /// <summary>Member id.</summary>
    public const long _FIN_PC_MEMBER_ID = 21087;
    /// <summary>Whether the player holds a relic.</summary>
    public const long _FIN_PC_HALIDOM_ISHAVING = 21088;
    /// <summary>Dropped relic.</summary>
    public const long _FIN_PC_DROPED_HALIID = 21089;
    /// <summary>Presents left; not 0 shows the event button.</summary>
    public const long _FIN_PC_LEFT_PRESENT = 21090;
    /// <summary>Presents taken.</summary>
    public const long _FIN_PC_ACC_PRESENT = 21091;
    /// <summary>Challenges left on the ladder, of 10.</summary>
    public const long _FIN_PC_COMPE_PRESENT = 21092;
    /// <summary>Reward picks left for expeditions.</summary>
    public const long _FIN_PC_DUN_LEFTCOUNT = 21093;
    /// <summary>Ladder: account of opponent slot 1.</summary>
    public const long _FIN_COMPE_TAID1 = 21094;
    /// <summary>Ladder: account of opponent slot 2.</summary>
    public const long _FIN_COMPE_TAID2 = 21095;
    /// <summary>Ladder: account of opponent slot 3.</summary>
    public const long _FIN_COMPE_TAID3 = 21096;
    /// <summary>Ladder: account of opponent slot 4.</summary>
    public const long _FIN_COMPE_TAID4 = 21097;
    /// <summary>Ladder: account of opponent slot 5.</summary>
    public const long _FIN_COMPE_TAID5 = 21098;
    /// <summary>Place on the ladder.</summary>
    public const long _FIN_COMPE_MYORDER = 21099;
    /// <summary>Medals, won on the ladder.</summary>
    public const long _FIN_PC_COMPETE_MONEY = 21100;
    public const long _FIN_PC_PATK_PRO = 21101;
    public const long _FIN_PC_TATK_PRO = 21102;
    public const long _FIN_PC_PDEF_PRO = 21103;
    public const long _FIN_PC_TDEF_PRO = 21104;
    public const long _FIN_PC_ATK_PRO = 21105;
    public const long _FIN_PC_STR = 21106;
    public const long _FIN_PC_INT = 21107;
    public const long _FIN_PC_WIL = 21108;
    public const long _FIN_PC_FORCE_ALL = 21109;
    public const long _FIN_PC_ITEM_PRO = 21110;
    public const long _FIN_PC_EXP_PRO = 21111;
    public const long _FIN_PC_JUSTICE_PRO = 21112;
    /// <summary>Tax bonus in percent.</summary>
    public const long _FIN_PC_TAX_PRO = 21113;
    /// <summary>Bonus on the salary in percent.</summary>
    public const long _FIN_PC_STIPEND_PRO = 21114;
    public const long _FIN_PC_FAME_PRO = 21115;
    public const long _FIN_PC_FOOD_PRO = 21116;
    public const long _FIN_PC_SILVER_PRO = 21117;
    public const long _FIN_PC_IRON_PRO = 21118;
    public const long _FIN_PC_RESOURCE_PRO = 21119;
    /// <summary>Food discount of raising troops in percent.</summary>
    public const long _FIN_PC_REFORCE_PRO = 21120;
    /// <summary>Most orders, first part.</summary>
    public const long _FIN_PC_MAXORDER = 21121;
    public const long _FIN_PC_TAVERN_PRO = 21122;
    public const long _FIN_PC_CMDMIX_PRO = 21123;
    public const long _FIN_PC_TRAINING_EXP = 21124;
    public const long _FIN_PC_CMDEXP_PRO = 21125;
    public const long _FIN_PC_GLDSCORE_PRO = 21126;
    public const long _FIN_PC_ENCHANT_HIGH = 21127;
    public const long _FIN_PC_ENCHANT_MID = 21128;
    public const long _FIN_PC_ENCHANT_LOW = 21129;
    public const long _FIN_PC_ITEMPLUS = 21130;
    /// <summary>Taxes a day.</summary>
    public const long _FIN_PC_TAX_DAYCOUNT = 21131;
    public const long _FIN_PC_GAINTAX_GOLD_PRO = 21132;
    public const long _FIN_PC_ORDER_PRO = 21133;
    public const long _FIN_PC_VISIT_TAVERN_TIME = 21134;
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
    /// <summary>Hiring discount in percent.</summary>
    public const long _FIN_PC_ELEVATECMD_PRO = 21151;
    public const long _FIN_PC_SPETRAINING_TIME = 21152;
    public const long _FIN_PC_SPETRAINING_EXP = 21153;
    public const long _FIN_PC_TRAINING_TIME = 21154;
    /// <summary>Bonus on the people in percent.</summary>
    public const long _FIN_PC_CIVILIAN_PRO = 21155;
    /// <summary>Ladder: state of opponent slot 1.</summary>
    public const long _FIN_COMPE_ST_TAID1 = 21156;
    /// <summary>Ladder: state of opponent slot 2.</summary>
    public const long _FIN_COMPE_ST_TAID2 = 21157;
    /// <summary>Ladder: state of opponent slot 3.</summary>
    public const long _FIN_COMPE_ST_TAID3 = 21158;
    /// <summary>Ladder: state of opponent slot 4.</summary>
    public const long _FIN_COMPE_ST_TAID4 = 21159;
    /// <summary>Ladder: state of opponent slot 5.</summary>
    public const long _FIN_COMPE_ST_TAID5 = 21160;
    public const long _FIN_PC_LAST_RECHARGE_UID = 21161;
    /// <summary>1 = chat blocked by the server.</summary>
    public const long _FIN_PC_CHATTING_STATE = 21162;
    public const long _FIN_PC_ACCMILEAGE = 21163;
    public const long _FIN_PC_MIXANDDOWN_PRO = 21164;
    public const long _FIN_PC_PLUSORDER = 21166;
    /// <summary>Bought trade slots.</summary>
    public const long _FIN_PC_EXPAND_TRADESLOT = 21167;
    /// <summary>Power of the player.</summary>
    public const long _FIN_PC_ATTACK_POWER = 21168;
    /// <summary>Reward picks left for trials.</summary>
    public const long _FIN_PC_PDUN_LEFTCOUNT = 21169;
    /// <summary>Trials left, of 10.</summary>
    public const long _FIN_PC_PDUN_PLAYLEFTCOUNT = 21170;
    public const long _FIN_PC_PACKAGE_FAIL = 21171;
    /// <summary>Kind of the running auto battle.</summary>
    public const long _FIN_AUTO_BAT_TYPE = 21172;
    /// <summary>Turns left of the auto battle.</summary>
    public const long _FIN_AUTO_BAT_LEFTTURN = 21173;
    public const long _FIN_AUTO_BAT_TARGETID = 21174;
    public const long _FIN_PC_LASTTIME_PRESENT = 21175;
    /// <summary>How often somebody has bought orders for the mine today.</summary>
    public const long _FIN_PC_VIP_GRADE = 21176;
    public const long _FIN_PC_VIP_EXP = 21177;
    /// <summary>Account of the sponsor, below 1 = none.</summary>
    public const long _FIN_PC_RECOMMAND_AID = 21178;
    /// <summary>Number of open supporter slots.</summary>
    public const long _FIN_PC_CHEER_COUNT = 21179;
    /// <summary>Uses left today of place 1 in the quarry.</summary>
    public const long _FIN_PC_MINE1_LEFTCOUNT = 21180;
    /// <summary>Uses left today of place 2 in the quarry.</summary>
    public const long _FIN_PC_MINE2_LEFTCOUNT = 21181;
    /// <summary>Uses left today of place 3 in the quarry.</summary>
    public const long _FIN_PC_MINE3_LEFTCOUNT = 21182;
    /// <summary>Uses left today of place 4 in the quarry.</summary>
    public const long _FIN_PC_MINE4_LEFTCOUNT = 21183;
    /// <summary>Uses left today of place 1 for taking apart.</summary>
    public const long _FIN_PC_DECOMPOSE1_LEFTCOUNT = 21184;
    /// <summary>Uses left today of place 2 for taking apart.</summary>
    public const long _FIN_PC_DECOMPOSE2_LEFTCOUNT = 21185;
    /// <summary>Uses left today of place 3 for taking apart.</summary>
    public const long _FIN_PC_DECOMPOSE3_LEFTCOUNT = 21186;
    /// <summary>Uses left today of place 4 for taking apart.</summary>
    public const long _FIN_PC_DECOMPOSE4_LEFTCOUNT = 21187;
    /// <summary>Uses left today of place 1 for making.</summary>
    public const long _FIN_PC_MAKING1_LEFTCOUNT = 21188;
    /// <summary>Uses left today of place 2 for making.</summary>
    public const long _FIN_PC_MAKING2_LEFTCOUNT = 21189;
    /// <summary>Uses left today of place 3 for making.</summary>
    public const long _FIN_PC_MAKING3_LEFTCOUNT = 21190;
    /// <summary>Uses left today of place 4 for making.</summary>
    public const long _FIN_PC_MAKING4_LEFTCOUNT = 21191;
    /// <summary>Music volume, 0 to 100.</summary>
    public const long _FIN_PC_OPTION_SOUND = 21192;
    /// <summary>Effect volume, 0 to 100.</summary>
    public const long _FIN_PC_OPTION_SOUND_EF = 21193;
    /// <summary>Whether battles play by themselves.</summary>
    public const long _FIN_PC_OPTION_ENTRUST = 21194;
    /// <summary>Expeditions left, of 10.</summary>
    public const long _FIN_PC_DUN_PLAYLEFTCOUNT = 21195;
    /// <summary>Attacks left in feuds.</summary>
    public const long _FIN_PC_CONQUER_ORDER_PLAYLEFTCOUNT = 21196;
    /// <summary>Entries into other guild houses; below 5 allows another.</summary>
    public const long _FIN_PC_LEFTCOUNT_OTHERGAGIT_ENTER = 21197;
    public const long _FIN_PC_AVAILABLETIME_ENTER_OTHERGAGIT = 21198;
    public const long _FIN_PC_LEFTTIME_IN_OTHERAGIT = 21199;
    public const long _FIN_PC_FLAGWAR_GOLD = 21200;
    public const long _FIN_PC_FLAGWAR_POINT = 21201;
    /// <summary>Carried loot: flag-war points.</summary>
    public const long _FIN_PC_STEAL_FLAGWAR_POINT = 21202;
    /// <summary>Carried loot: silver.</summary>
    public const long _FIN_PC_STEAL_SILVER = 21203;
    /// <summary>Carried loot: iron.</summary>
    public const long _FIN_PC_STEAL_IRON = 21204;
    /// <summary>Carried loot: morale.</summary>
    public const long _FIN_PC_STEAL_SPIRIT = 21205;
    /// <summary>Most orders, second part.</summary>
    public const long _FIN_PC_MAXORDER_SEC = 21206;
    /// <summary>Duels started today.</summary>
    public const long _FIN_PC_MANTOMAN_TODAY_COUNT = 21207;
    /// <summary>Attack power shown to players.</summary>
    public const long _FIN_PC_CURRENT_POWER = 21208;
    /// <summary>Credit at the store.</summary>
    public const long _FIN_PC_CASHPOINT = 21209;
    public const long _FIN_PC_GB_HITRATE_PRO = 21210;
    public const long _FIN_PC_GB_AVOID_PRO = 21211;
    public const long _FIN_PC_GB_CRITICAL_PRO = 21212;
    public const long _FIN_PC_PLUS_MAX_FORCE = 21213;
    /// <summary>Lottery draws made today.</summary>
    public const long _FIN_PC_LOTTERY_TODAY_COUNT = 21214;
    /// <summary>Position of the next supporter.</summary>
    public const long _FIN_PC_NEXTSUPPORTOR_POSID = 21215;
    /// <summary>Dungeon rewards taken today.</summary>
    public const long _FIN_PC_DUN_GOT_REWARDCOUNT = 21216;
    /// <summary>Above 0: joins country wars and tourneys automatically.</summary>
    public const long _FIN_PC_AUTO_CWAR_FREEWAR_OPTION = 21217;
    /// <summary>Tallies, a notch for each purchase in gold.</summary>
    public const long _FIN_PC_GOLD_MILEAGE = 21218;
    /// <summary>Non-zero: the achievement page is unlocked.</summary>
    public const long _FIN_PC_ACHIEVE_PAGE_UNLOCK = 21219;
    /// <summary>When the next battle of a series is due.</summary>
    public const long _FIN_AUTO_BAT_NEXT = 21220;
    public const long _FIN_PC_END = 21221;

    public const long _FIN_PBUF_START = 21501;
    public const long _FIN_PBUF_AID = 21502;
    /// <summary>Buff id, row of table PBuff.</summary>
    public const long _FIN_PBUF_ID = 21503;
    public const long _FIN_PBUF_TTYPE = 21504;
    /// <summary>End of the buff, a server time.</summary>
    public const long _FIN_PBUF_LTIME = 21505;
    public const long _FIN_PBUF_LIFETIME = 21506;
    public const long _FIN_PBUF_END = 21507;

    public const long _FIN_REPUTE_START = 21601;
    public const long _FIN_REPUTE_AID = 21602;
    /// <summary>Reputation id.</summary>
    public const long _FIN_REPUTE_ID = 21603;
    /// <summary>Above 0: the special ability is on.</summary>
    public const long _FIN_REPUTE_PAR1 = 21604;
    public const long _FIN_REPUTE_PAR2 = 21605;
    public const long _FIN_REPUTE_PAR3 = 21606;
    public const long _FIN_REPUTE_ACCVALUE = 21607;
    /// <summary>Reputation value.</summary>
    public const long _FIN_REPUTE_VALUE = 21608;
    public const long _FIN_REPUTE_END = 21609;

    public const long _FIN_NAT_START = 22001;
    /// <summary>Nation id.</summary>
    public const long _FIN_NAT_ID = 22002;
    /// <summary>How far the front is won.</summary>
    public const long _FIN_NAT_CLEAR = 22003;
    public const long _FIN_NAT_STATE = 22004;
    public const long _FIN_NAT_CHANGEABLE_STATE = 22005;
    public const long _FIN_NAT_END = 22006;

    public const long _FIN_CMD_START = 22101;
    /// <summary>Commander record id.</summary>
    public const long _FIN_CMD_ID = 22102;
    /// <summary>Table id of the commander.</summary>
    public const long _FIN_ORIGIN_ID = 22103;
    /// <summary>Nation id.</summary>
    public const long _FIN_CMD_NAT = 22104;
    /// <summary>Level.</summary>
    public const long _FIN_LV = 22105;
    /// <summary>Force.</summary>
    public const long _FIN_CMD_STR = 22106;
    /// <summary>Charm.</summary>
    public const long _FIN_CMD_WIL = 22107;
    /// <summary>Wits.</summary>
    public const long _FIN_CMD_INT = 22108;
    public const long _ORD_CMD_STR = 22109;
    public const long _ORD_CMD_WIL = 22110;
    public const long _ORD_CMD_INT = 22111;
    public const long _FIN_MAX_BACT = 22112;
    /// <summary>Experience.</summary>
    public const long _FIN_CUR_EXP = 22113;
    /// <summary>Experience needed for the next level.</summary>
    public const long _FIN_REQ_EXP = 22114;
    /// <summary>0 = usable; others are never listed.</summary>
    public const long _FIN_CMD_USESTATE = 22115;
    /// <summary>Growth points.</summary>
    public const long _FIN_GROW_POINT = 22116;
    /// <summary>Current soldiers.</summary>
    public const long _FIN_CUR_FORCE = 22117;
    /// <summary>Most soldiers.</summary>
    public const long _FIN_MAX_FORCE = 22118;
    /// <summary>Current troop type, row of table Mos.</summary>
    public const long _FIN_CUR_TMOS = 22119;
    /// <summary>Passive special skill, row of table Skill_Passive.</summary>
    public const long _FIN_TPSK_SP = 22120;
    /// <summary>Troop skill 1, row of table Skill_Active.</summary>
    public const long _FIN_TASK_BS = 22121;
    /// <summary>Troop skill 2, row of table Skill_Active.</summary>
    public const long _FIN_TASK_MOS1 = 22122;
    /// <summary>Troop skill 3, row of table Skill_Active.</summary>
    public const long _FIN_TASK_MOS2 = 22123;
    /// <summary>Own skill 1, row of table Skill_Active.</summary>
    public const long _FIN_TASK_CMD1 = 22124;
    /// <summary>Own skill 2, row of table Skill_Active.</summary>
    public const long _FIN_TASK_CMD2 = 22125;
    /// <summary>Number of troop-type resets done.</summary>
    public const long _FIN_TASK_CMD3 = 22126;
    /// <summary>Patk of the formation summary.</summary>
    public const long _FIN_MOS_PATK = 22127;
    public const long _ADD_MOS_PATK = 22128;
    public const long _ORD_MOS_PATK = 22129;
    public const long _FIN_MOS_CRI = 22130;
    public const long _ORD_MOS_CRI = 22131;
    public const long _FIN_CMD_HIT = 22132;
    public const long _FIN_MOS_PDEF = 22133;
    public const long _ADD_MOS_PDEF = 22134;
    public const long _ORD_MOS_PDEF = 22135;
    public const long _FIN_MOS_CATK = 22136;
    public const long _ORD_MOS_CATK = 22137;
    public const long _FIN_MOS_PDOD = 22138;
    public const long _ORD_MOS_PDOD = 22139;
    public const long _FIN_MOS_TDOD = 22140;
    /// <summary>Guard value shown on defence icons.</summary>
    public const long _FIN_MOS_GRD = 22141;
    public const long _ORD_MOS_GRD = 22142;
    /// <summary>Tatk of the formation summary.</summary>
    public const long _FIN_MOS_TATK = 22143;
    public const long _ADD_MOS_TATK = 22144;
    public const long _ORD_MOS_TATK = 22145;
    public const long _FIN_MOS_TDEF = 22146;
    public const long _ADD_MOS_TDEF = 22147;
    public const long _ORD_MOS_TDEF = 22148;
    public const long _FIN_MOS_PDMG_COR = 22149;
    public const long _FIN_MOS_SPD = 22150;
    public const long _ORD_MOS_SPD = 22151;
    public const long _FIN_MOS_CURE = 22152;
    public const long _ORD_MOS_CURE = 22153;
    public const long _FIN_BASE_PDEF = 22154;
    public const long _FIN_BASE_TDEF = 22155;
    public const long _ORD_MOS_TDOD = 22156;
    /// <summary>Grade.</summary>
    public const long _FIN_CMD_GRADE = 22157;
    /// <summary>Automatic play uses troop skill 1.</summary>
    public const long _FIN_TASK_ENT_BS = 22158;
    /// <summary>Automatic play uses troop skill 2.</summary>
    public const long _FIN_TASK_ENT_MOS1 = 22159;
    /// <summary>Automatic play uses troop skill 3.</summary>
    public const long _FIN_TASK_ENT_MOS2 = 22160;
    /// <summary>Automatic play uses own skill 1.</summary>
    public const long _FIN_TASK_ENT_CMD1 = 22161;
    /// <summary>Automatic play uses own skill 2.</summary>
    public const long _FIN_TASK_ENT_CMD2 = 22162;
    public const long _FIN_TASK_ENT_CMD3 = 22163;
    /// <summary>Above 0 = packed commander.</summary>
    public const long _FIN_CMD_OWNER_AID = 22164;
    /// <summary>Commander type (CommanderType).</summary>
    public const long _FIN_CMD_TYPE = 22165;
    public const long _FIN_MOS_PATK_CLI = 22166;
    public const long _FIN_MOS_TATK_CLI = 22167;
    public const long _FIN_ATTACK_POWER = 22168;
    public const long _FIN_MOS_PPASS = 22169;
    public const long _FIN_MOS_CCRI = 22170;
    public const long _FIN_MOS_CCATK = 22171;
    public const long _FIN_MOS_TPASS = 22172;
    /// <summary>Mastery.</summary>
    public const long _FIN_CMD_ENCHANT_LV = 22173;
    /// <summary>Mastery experience.</summary>
    public const long _FIN_CMD_MASTERY = 22174;
    /// <summary>Skill of the handbook, row of table Skill_Passive.</summary>
    public const long _FIN_CMD_SP2 = 22176;
    /// <summary>Until when the handbook's skill lasts, a server time.</summary>
    public const long _FIN_CMD_SP2_EXPIRETIME = 22178;
    public const long _FIN_CMD_LPAR1 = 22179;
    public const long _FIN_CMD_LPAR2 = 22180;
    public const long _FIN_CMD_LPAR3 = 22181;
    /// <summary>Value shown in the ticket dialog of the commander reset.</summary>
    public const long _FIN_CMD_INTPAR1 = 22182;
    /// <summary>1 = tempered.</summary>
    public const long _FIN_CMD_INTPAR2 = 22183;
    /// <summary>1 renewed, 2 proven, 3 crowned.</summary>
    public const long _FIN_CMD_INTPAR3 = 22184;
    public const long _FIN_MOS_TDMG_COR = 22185;
    public const long _FIN_MOS_CPPASS = 22186;
    public const long _FIN_MOS_CTPASS = 22187;
    public const long _FIN_CMD_END = 22188;

    public const long _FIN_TROOPS_START = 22201;
    /// <summary>Troop position id.</summary>
    public const long _FIN_TROOPS_POS_ID = 22202;
    /// <summary>Fights left today.</summary>
    public const long _FIN_TROOPS_POS_TODAY_LEFT = 22203;
    /// <summary>1 = won.</summary>
    public const long _FIN_TROOPS_POS_WIN = 22204;
    /// <summary>Game day of the last update.</summary>
    public const long _FIN_TROOPS_LASTUPDATED_TURN = 22205;
    public const long _FIN_TROOPS_END = 22206;

    public const long _FIN_ITEM_START = 22301;
    /// <summary>Item record id.</summary>
    public const long _FIN_ITEM_EID = 22302;
    /// <summary>Item table id, row of table Item.</summary>
    public const long _FIN_ITEM_ID = 22303;
    /// <summary>Index among the bag items of one id.</summary>
    public const long _FIN_ITEM_INDEX = 22304;
    /// <summary>Steps at the smith's.</summary>
    public const long _FIN_ITEM_CUR_ENCHANT = 22305;
    /// <summary>Kind of plus effect 1 (ItemPlusEffectVarType).</summary>
    public const long _FIN_ITEM_PLUS_TYPE1 = 22306;
    /// <summary>Amount of plus effect 1.</summary>
    public const long _FIN_ITEM_PLUS_MOUNT1 = 22307;
    /// <summary>Kind of plus effect 2 (ItemPlusEffectVarType).</summary>
    public const long _FIN_ITEM_PLUS_TYPE2 = 22308;
    /// <summary>Amount of plus effect 2.</summary>
    public const long _FIN_ITEM_PLUS_MOUNT2 = 22309;
    /// <summary>Stack count.</summary>
    public const long _FIN_ITEM_VAL = 22310;
    /// <summary>Above 0 = packed item.</summary>
    public const long _FIN_ITEM_OWNER_AID = 22311;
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

    public const long _FIN_HALIDOM_START = 22351;
    /// <summary>Relic id.</summary>
    public const long _FIN_HALIDOM_ID = 22352;
    /// <summary>Relic count.</summary>
    public const long _FIN_HALIDOM_COUNT = 22353;
    public const long _FIN_HALIDOM_END = 22354;

    public const long _FIN_POS_START = 22401;
    /// <summary>Formation record id, a multiple of ten.</summary>
    public const long _FIN_POS_UNIQID = 22402;
    /// <summary>Formation id, row of table Formation.</summary>
    public const long _FIN_POS_ID = 22403;
    /// <summary>Commander on position 1.</summary>
    public const long _FIN_POS_CMD_ID1 = 22404;
    /// <summary>Commander on position 2.</summary>
    public const long _FIN_POS_CMD_ID2 = 22405;
    /// <summary>Commander on position 3.</summary>
    public const long _FIN_POS_CMD_ID3 = 22406;
    /// <summary>Commander on position 4.</summary>
    public const long _FIN_POS_CMD_ID4 = 22407;
    /// <summary>Commander on position 5.</summary>
    public const long _FIN_POS_CMD_ID5 = 22408;
    /// <summary>Commander on position 6.</summary>
    public const long _FIN_POS_CMD_ID6 = 22409;
    /// <summary>Commander on position 7.</summary>
    public const long _FIN_POS_CMD_ID7 = 22410;
    /// <summary>Commander on position 8.</summary>
    public const long _FIN_POS_CMD_ID8 = 22411;
    /// <summary>Commander on position 9.</summary>
    public const long _FIN_POS_CMD_ID9 = 22412;
    /// <summary>Commander on supporter position 1.</summary>
    public const long _FIN_POS_CMD_ID10 = 22413;
    /// <summary>Commander on supporter position 2.</summary>
    public const long _FIN_POS_CMD_ID11 = 22414;
    /// <summary>Commander on supporter position 3.</summary>
    public const long _FIN_POS_CMD_ID12 = 22415;
    /// <summary>Commander on supporter position 4.</summary>
    public const long _FIN_POS_CMD_ID13 = 22416;
    /// <summary>Commander on supporter position 5.</summary>
    public const long _FIN_POS_CMD_ID14 = 22417;
    /// <summary>Commander on supporter position 6.</summary>
    public const long _FIN_POS_CMD_ID15 = 22418;
    public const long _FIN_POS_END = 22419;

    public const long _FIN_PC_BLD_START = 22501;
    /// <summary>Building id.</summary>
    public const long _FIN_PC_BLD_ID = 22502;
    /// <summary>Building level.</summary>
    public const long _FIN_PC_BLD_LV = 22503;
    public const long _FIN_PC_BLD_END = 22504;

    public const long _FIN_COMMAND_START = 22601;
    /// <summary>Command id.</summary>
    public const long _FIN_COMMAND_ID = 22602;
    public const long _FIN_UNIQ_COMMAND_ID = 22603;
    /// <summary>For a training: record id of the commander.</summary>
    public const long _FIN_COMMAND_COUNT = 22604;
    /// <summary>1: the time must run out before the slot can be used again.</summary>
    public const long _FIN_COMMAND_PAR1 = 22605;
    /// <summary>End time, a server time.</summary>
    public const long _FIN_COMMAND_LEFT_TIME = 22606;
    public const long _FIN_COMMAND_PAR2 = 22607;
    public const long _FIN_COMMAND_PAR3 = 22608;
    public const long _FIN_COMMAND_END = 22609;

    public const long _FIN_QUESTING_START = 22801;
    /// <summary>Mission id.</summary>
    public const long _FIN_QUESTING_ID = 22802;
    public const long _FIN_QUESTING_EID = 22803;
    public const long _FIN_QUESTING_AID = 22804;
    public const long _FIN_QUESTING_OID = 22805;
    public const long _FIN_QUESTING_TYPE = 22806;
    /// <summary>1 under way, 2 goal reached, 3 completion requested.</summary>
    public const long _FIN_QUESTING_FLAG = 22807;
    /// <summary>Progress count.</summary>
    public const long _FIN_QUESTING_COUNT = 22808;
    public const long _FIN_QUESTING_RTIME = 22809;
    public const long _FIN_DEADLINE_TIME = 22810;
    public const long _FIN_QUESTING_END = 22811;

    public const long _FIN_QUESTCOM_START = 22851;
    public const long _FIN_QUESTCOM_AID = 22852;
    /// <summary>Mission id.</summary>
    public const long _FIN_QUESTCOM_ID = 22853;
    /// <summary>Times completed.</summary>
    public const long _FIN_QUESTCOM_COUNT = 22854;
    public const long _FIN_QUESTCOM_END = 22855;

    public const long _FIN_DUN_SKILL_START = 22901;
    public const long _FIN_DUN_SKILL_ID = 22902;
    public const long _FIN_DUN_SKILL_COOLTIME = 22903;
    public const long _FIN_DUN_SKILL_LASTUSETIME = 22904;
    public const long _FIN_DUN_SKILL_END = 22905;

    public const long _FIN_BTL_START = 23001;
    /// <summary>1 = battle between two players.</summary>
    public const long _FIN_BTL_TYPE = 23002;
    /// <summary>Troop position fought, row of table TroopsPosition.</summary>
    public const long _FIN_BTL_ID = 23003;
    /// <summary>Account on the left side.</summary>
    public const long _FIN_BTL_LEFT_AID = 23004;
    /// <summary>Account on the right side; below 1 = no player.</summary>
    public const long _FIN_BTL_RIGHT_AID = 23005;
    /// <summary>Nation of the battle; 2 = automatic player battle.</summary>
    public const long _FIN_BTL_NID = 23006;
    /// <summary>Terrain, row of table Base.</summary>
    public const long _FIN_BTL_BASE_ID = 23007;
    /// <summary>Who has the upper hand.</summary>
    public const long _FIN_BTL_ASPE = 23008;
    /// <summary>Not read.</summary>
    public const long _ORD_BTL_ASPE = 23009;
    /// <summary>Current battle length.</summary>
    public const long _FIN_BTL_CUR_LEN = 23010;
    /// <summary>Not read.</summary>
    public const long _FIN_BTL_MAX_LEN = 23011;
    /// <summary>Not read.</summary>
    public const long _FIN_BTL_RAIN = 23012;
    /// <summary>Weather: 0 none, 1 rain.</summary>
    public const long _FIN_BTL_RAIN_STAT = 23013;
    /// <summary>Not read.</summary>
    public const long _FIN_BTL_SUM_LOSEFORCE_L = 23014;
    /// <summary>Not read.</summary>
    public const long _FIN_BTL_SUM_LOSEFORCE_R = 23015;
    /// <summary>Not read.</summary>
    public const long _FIN_BTL_GAIN_SILVER_L = 23016;
    /// <summary>Not read.</summary>
    public const long _FIN_BTL_GAIN_SILVER_R = 23017;
    /// <summary>Kind of battle (BattleDetailType).</summary>
    public const long _FIN_BTL_DETAIL_TYPE = 23018;
    /// <summary>For how many seconds whoever has his turn may think.</summary>
    public const long _FIN_BTL_TIME_TO_CHOOSE = 23019;
    public const long _FIN_BTL_END = 23020;

    public const long _FIN_BTL_LIST_START = 23101;
    public const long _FIN_BTL_LIST = 23102;
    public const long _FIN_BTL_LIST_END = 23103;

    public const long _FIN_BTL_OBJECT_START = 23151;
    /// <summary>1 to 9 grid position, 10 to 15 supporter, -1 dead.</summary>
    public const long _FIN_BTL_POSITION = 23152;
    /// <summary>Commander id, the record's key.</summary>
    public const long _FIN_BTL_CMD_ID = 23153;
    /// <summary>Not read.</summary>
    public const long _FIN_BTL_ORIGIN_ID = 23154;
    /// <summary>0 normal, 1 withdrawn, 2 dead, 3 to 6 guard, 10 casting.</summary>
    public const long _FIN_BTL_CMD_STAT = 23155;
    /// <summary>Action gauge, 0 to 1000.</summary>
    public const long _FIN_BTL_AP = 23156;
    /// <summary>Current action points.</summary>
    public const long _FIN_BTL_CUR_BACT = 23157;
    /// <summary>Stored; the shown force comes from another field.</summary>
    public const long _FIN_BTL_CUR_FORCE = 23158;
    /// <summary>Stored; the shown guard value comes from another field.</summary>
    public const long _FIN_BTL_GRD_VAL = 23159;
    /// <summary>Skill being cast, 0 = none.</summary>
    public const long _FIN_BTL_SKILL = 23160;
    /// <summary>Not read.</summary>
    public const long _FIN_BTL_TARGET = 23161;
    /// <summary>Not read.</summary>
    public const long _FIN_BTL_PSK_TIP_1 = 23162;
    /// <summary>Not read.</summary>
    public const long _FIN_BTL_PSK_TIP_2 = 23163;
    /// <summary>Action points reserved by the skill being cast.</summary>
    public const long _FIN_BTL_RES_CUR_BACT = 23164;
    public const long _FIN_BTL_OBJECT_END = 23165;

    public const long _FIN_BTL_FORM_START = 23201;
    public const long _FIN_BTL_FORM_END = 23250;

    public const long _FIN_BTL_BO_AE_START = 23251;
    /// <summary>Effect id, row of table AE_Commander.</summary>
    public const long _FIN_BTL_BO_AE_ID = 23252;
    /// <summary>Buff index, the record's key.</summary>
    public const long _FIN_BTL_BO_AE_INDEX = 23253;
    /// <summary>Turns left, not read.</summary>
    public const long _FIN_BTL_BO_AE_LEFT_TURN = 23254;
    /// <summary>Kind of the first extra effect.</summary>
    public const long _FIN_BTL_BO_AE_PLUS_TYPE_1 = 23255;
    /// <summary>Value of the first extra effect.</summary>
    public const long _FIN_BTL_BO_AE_PLUS_VAL_1 = 23256;
    /// <summary>Kind of the second extra effect.</summary>
    public const long _FIN_BTL_BO_AE_PLUS_TYPE_2 = 23257;
    /// <summary>Value of the second extra effect.</summary>
    public const long _FIN_BTL_BO_AE_PLUS_VAL_2 = 23258;
    public const long _FIN_BTL_BO_AE_END = 23259;

    public const long _FIN_INSROOM_START = 23501;
    public const long _FIN_INSROOM_CHANNEL_NUM = 23502;
    public const long _FIN_INSROOM_END = 23503;

    public const long _FIN_DUN_START = 23551;
    /// <summary>Row of table Dungeon.</summary>
    public const long _FIN_DUN_OID = 23552;
    /// <summary>Dungeon id.</summary>
    public const long _FIN_DUN_ID = 23553;
    /// <summary>Carried, not read.</summary>
    public const long _FIN_DUN_TYPE = 23554;
    /// <summary>Carried, not read.</summary>
    public const long _FIN_DUN_SUBID = 23555;
    public const long _FIN_DUN_END = 23556;

    public const long _FIN_DUN_TEAM_START = 23601;
    /// <summary>Team id (DungeonTeamType).</summary>
    public const long _FIN_DUN_TEAM_ID = 23602;
    /// <summary>Carried, not read.</summary>
    public const long _FIN_DUN_TOBJ_LIST = 23603;
    /// <summary>Carried, not read.</summary>
    public const long _FIN_DUN_DEADCOUNT = 23604;
    /// <summary>Guild id of the side.</summary>
    public const long _FIN_DUN_GUILD_ID = 23605;
    public const long _FIN_DUN_TEAM_END = 23606;

    public const long _FIN_TROOPOBJ_START = 23651;
    /// <summary>Troop object id.</summary>
    public const long _FIN_TROOPOBJ_ID = 23652;
    /// <summary>Carried, not read.</summary>
    public const long _FIN_TROOPOBJ_HIDDEN = 23653;
    /// <summary>Owner account; 0 for an NPC.</summary>
    public const long _FIN_TROOPOBJ_AID = 23654;
    /// <summary>Row of table TroopsPosition.</summary>
    public const long _FIN_TROOPOBJ_TPOSID = 23655;
    /// <summary>Row of table Nation; below 0 = shield.</summary>
    public const long _FIN_TROOPOBJ_NID = 23656;
    /// <summary>1 or more = beaten.</summary>
    public const long _FIN_TROOPOBJ_CLEAR = 23657;
    /// <summary>Hit points of a shield.</summary>
    public const long _FIN_TROOPOBJ_HP = 23658;
    /// <summary>Carried, no reaction.</summary>
    public const long _FIN_TROOPOBJ_MOVEFLAG = 23659;
    /// <summary>Battle state (DunTObjBattleState).</summary>
    public const long _FIN_TROOPOBJ_BATTLESTATE = 23660;
    /// <summary>Troops killed.</summary>
    public const long _FIN_TROOPOBJ_KILLTROOPS = 23661;
    /// <summary>Troops lost.</summary>
    public const long _FIN_TROOPOBJ_DEADTROOPS = 23662;
    /// <summary>Battles won.</summary>
    public const long _FIN_TROOPOBJ_WINCOUNT = 23663;
    /// <summary>Battles lost.</summary>
    public const long _FIN_TROOPOBJ_LOSECOUNT = 23664;
    /// <summary>Kind of object (Dun_ObjectType).</summary>
    public const long _FIN_TROOPOBJ_TYPE = 23665;
    /// <summary>Carried, not read.</summary>
    public const long _FIN_TROOPOBJ_VIEWTYPE = 23666;
    /// <summary>Account that summoned the troop.</summary>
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

    public const long _CLT_START = 24001;
    public const long _CLT_FIN_MAX_FILL_COST = 24002;
    public const long _CLT_FIN_MAX_FILLALL_COST = 24003;
    public const long _CLT_FIN_TARGET_MOS = 24004;
    public const long _PRO_FIN_BEFORE_CMDID = 24005;
    public const long _PRO_FIN_TEMP_TAX = 24006;
    public const long _PRO_FIN_TEMP_MYORDER = 24007;
    public const long _PRO_FIN_COURTIER_ID = 24008;
    public const long _PRO_FIN_TEMP_COURTIER_ID = 24009;
    /// <summary>What the client knows of a running command.</summary>
    public const long _PRO_FIN_USERCOMMAND_STATE = 24010;
    /// <summary>Game master: chat block.</summary>
    public const long _PRO_FIN_CHATTING_BLOCK = 24011;
    /// <summary>Game master: expels a user.</summary>
    public const long _PRO_FIN_EXPEL_USER = 24012;
    public const long _CLT_END = 24013;

    public const long _FIN_GLD_START = 24101;
    /// <summary>Guild id.</summary>
    public const long _FIN_GLD_ID = 24102;
    /// <summary>Level.</summary>
    public const long _FIN_GLD_LEVEL = 24103;
    /// <summary>Country.</summary>
    public const long _FIN_GLD_NATION = 24104;
    /// <summary>Account of the master.</summary>
    public const long _FIN_GLD_MASTERAID = 24105;
    /// <summary>Current score.</summary>
    public const long _FIN_GLD_CURSCORE = 24106;
    /// <summary>Accumulated score.</summary>
    public const long _FIN_GLD_ACCSCORE = 24107;
    public const long _FIN_GLD_WRS_ID = 24108;
    public const long _FIN_GLD_WRS_STURN = 24109;
    /// <summary>Row of table GuildFlag.</summary>
    public const long _FIN_GLD_FLAG_ID = 24110;
    public const long _FIN_GLD_DELTIME = 24111;
    public const long _FIN_GLD_USESTATE = 24112;
    public const long _FIN_GLD_MCOUNT = 24113;
    /// <summary>Country-war order.</summary>
    public const long _FIN_GLD_CWAR_ORDER = 24114;
    /// <summary>Sum of country-war points.</summary>
    public const long _FIN_GLD_CWARPSUM = 24115;
    public const long _FIN_GLD_ATTACKPOWER_SUM = 24116;
    /// <summary>Sum of guild-war attack power.</summary>
    public const long _FIN_GLD_GWAR_ATTACKPOWER_SUM = 24117;
    /// <summary>Guild-war points.</summary>
    public const long _FIN_GLD_GWAR_POINT = 24119;
    /// <summary>League of the last guild war.</summary>
    public const long _FIN_GLD_LAST_GWAR_LEAGUE_NO = 24121;
    /// <summary>Place in that league.</summary>
    public const long _FIN_GLD_LAST_GWAR_LEAGUE_ORDER = 24122;
    /// <summary>Guild area, 0 or more = has a guild house.</summary>
    public const long _FIN_GLD_AREA_INDEX = 24123;
    /// <summary>Silver.</summary>
    public const long _FIN_GLD_SILVER = 24124;
    /// <summary>Iron.</summary>
    public const long _FIN_GLD_IRON = 24125;
    /// <summary>Morale.</summary>
    public const long _FIN_GLD_SPIRIT = 24126;
    /// <summary>Flag-war points.</summary>
    public const long _FIN_GLD_FLAGWAR_POINT = 24127;
    public const long _FIN_GLD_ENDTIME_NOATTACK = 24128;
    /// <summary>Rank in the guild list.</summary>
    public const long _FIN_GLD_TEMP_ORDER = 24129;
    /// <summary>Feud points.</summary>
    public const long _FIN_GLD_POPULAR_POINT = 24130;
    public const long _FIN_GLD_SUBTYPE = 24131;
    /// <summary>Join type: 1 = automatic.</summary>
    public const long _FIN_GLD_JOINTYPE = 24132;
    public const long _FIN_GLD_END = 24133;

    public const long _FIN_GMEM_START = 24151;
    /// <summary>Account id.</summary>
    public const long _FIN_GMEM_AID = 24152;
    /// <summary>Duty (GuildDuty), row of table GuildMGrade.</summary>
    public const long _FIN_GMEM_DUTY = 24153;
    /// <summary>Present points, spent on guild skills.</summary>
    public const long _FIN_GMEM_PRESENT = 24154;
    public const long _FIN_GMEM_ACC_PRESENT = 24155;
    /// <summary>Game day of the last attendance.</summary>
    public const long _FIN_GMEM_PRETURN = 24156;
    /// <summary>Merit, the currency of the guild store.</summary>
    public const long _FIN_GMEM_CONTRI = 24157;
    /// <summary>All merit ever won.</summary>
    public const long _FIN_GMEM_ACC_CONTRI = 24158;
    public const long _FIN_GMEM_CWARPOINT = 24159;
    /// <summary>Guild-war application (GWAR_APPLY_STATE).</summary>
    public const long _FIN_GMEM_GWAR_APPLY_STATE = 24160;
    /// <summary>Guild-war role (GWAR_ROLE).</summary>
    public const long _FIN_GMEM_GWAR_ROLE = 24161;
    /// <summary>Wins in the last guild war.</summary>
    public const long _FIN_GMEM_LAST_GWAR_WIN_COUNT = 24162;
    /// <summary>Losses in the last guild war.</summary>
    public const long _FIN_GMEM_LAST_GWAR_LOSE_COUNT = 24163;
    /// <summary>Attack power in the last guild war.</summary>
    public const long _FIN_GMEM_LAST_ATTACKPOWER = 24164;
    /// <summary>Points in the last guild war.</summary>
    public const long _FIN_GMEM_LAST_GWAR_POINT = 24165;
    /// <summary>Experience given to the mine.</summary>
    public const long _FIN_GMEM_MINE_ACCEXP = 24166;
    /// <summary>Experience given to the castle.</summary>
    public const long _FIN_GMEM_CASTLE_ACCEXP = 24167;
    /// <summary>Experience given to the workshop.</summary>
    public const long _FIN_GMEM_DECOMPOSE_ACCEXP = 24168;
    /// <summary>Experience given to the cellars.</summary>
    public const long _FIN_GMEM_AGITDUN_ACCEXP = 24169;
    public const long _FIN_GMEM_AGITDUN_CUR_FLOOR = 24170;
    /// <summary>Deepest floor reached in the cellars.</summary>
    public const long _FIN_GMEM_AGITDUN_MAX_FLOOR = 24171;
    /// <summary>Accumulated flag-war points.</summary>
    public const long _FIN_GMEM_ACC_FLAGWAR_POINT = 24172;
    /// <summary>Feud points.</summary>
    public const long _FIN_GMEM_POPULAR_POINT = 24173;
    public const long _FIN_GMEM_END = 24174;

    public const long _FIN_GBLD_START = 24201;
    /// <summary>Guild building (skill) id.</summary>
    public const long _FIN_GBLD_ID = 24202;
    /// <summary>Guild building level.</summary>
    public const long _FIN_GBLD_LV = 24203;
    public const long _FIN_GBLD_END = 24204;

    public const long _FIN_GCBLD_START = 24301;
    /// <summary>Guild-house building id.</summary>
    public const long _FIN_GCBLD_ID = 24302;
    /// <summary>Building level.</summary>
    public const long _FIN_GCBLD_LV = 24303;
    /// <summary>Building experience.</summary>
    public const long _FIN_GCBLD_EXP = 24304;
    /// <summary>Flag-war points stored in the building.</summary>
    public const long _FIN_GCBLD_FLAGWAR_POINT = 24305;
    public const long _FIN_GCBLD_END = 24306;

    public const long _FIN_MAIL_START = 24501;
    /// <summary>Letter id, category key of enclosures.</summary>
    public const long _FIN_MAIL_EID = 24502;
    public const long _FIN_MAIL_SRCAID = 24503;
    public const long _FIN_MAIL_DESAID = 24504;
    public const long _FIN_MAIL_TYPE = 24505;
    public const long _FIN_MAIL_SILVER = 24506;
    public const long _FIN_MAIL_FOOD = 24507;
    public const long _FIN_MAIL_READ = 24508;
    public const long _FIN_MAIL_END = 24509;

    public const long _FIN_TRD_START = 24601;
    /// <summary>Trade id.</summary>
    public const long _FIN_TRD_EID = 24602;
    /// <summary>Trade type (TRADE_TYPE).</summary>
    public const long _FIN_TRD_TYPE = 24603;
    /// <summary>Sale time (TRADE_ENDTIME_TYPE).</summary>
    public const long _FIN_TRD_TIME_TYPE = 24604;
    /// <summary>Account of the seller.</summary>
    public const long _FIN_TRD_SELLERAID = 24605;
    /// <summary>Account of the buyer.</summary>
    public const long _FIN_TRD_BUYERAID = 24606;
    /// <summary>Price.</summary>
    public const long _FIN_TRD_PRICE = 24607;
    /// <summary>Status (TRADE_STATUS).</summary>
    public const long _FIN_TRD_STATUS = 24608;
    /// <summary>Start of the sale.</summary>
    public const long _FIN_TRD_STARTTIME = 24609;
    /// <summary>End of the sale, a server time.</summary>
    public const long _FIN_TRD_ENDTIME = 24610;
    public const long _FIN_TRD_END = 24611;
}
