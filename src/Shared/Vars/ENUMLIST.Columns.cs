/*
 * Gives every listed column of the data tables a number of its own name, so that code can write a
 * constant where it would otherwise repeat a bare id. VarNames.Read finds these fields by
 * reflection and writes each one's name and number as a line of the EnumList table, so both the
 * spelling and the value of a constant are data. The numbers run from 1000 to 10503 in blocks that
 * start at multiples of 100. All of them lie below 20,000, where Read starts to add a second line
 * with _OLD, so a column gets one line only. There is no state and no order of calls here, just
 * compile-time constants.
 */
namespace Larkon.Shared;

// The columns of the data tables, a block for each table. The names are those of the columns, with an underscore in front.
public static partial class ENUMLIST
{
    // AE_Commander
    public const long _CAE_ID = 1000;
    /// <summary>
    /// Within a block the numbers rise by one from the base, so the place in the list is the number
    /// minus the base. This block has 47 numbers, 1000 to 1046, and leaves 1047 to 1099 unused
    /// before the next one starts at 1100.
    /// </summary>
    public const long _CAE_NAME = 1001;
    /// <summary>
    /// These fields have to stay const. VarNames.Read calls GetRawConstantValue on every public
    /// static field of the class, which throws for a static readonly field. As Read fills a static
    /// field, the failure would show as a type initialization error at the first use of
    /// VarNames.All.
    /// </summary>
    public const long _CAE_DESC = 1002;
    /// <summary>
    /// The compiler copies the value of a const into the code that uses it. After a number changes,
    /// every assembly that mentions the constant has to be built again, or it goes on using the old
    /// number while the generated table already has the new one.
    /// </summary>
    public const long _CAE_DIVID = 1003;
    public const long _CAE_ICON = 1004;
    public const long _CAE_CUR_LV = 1005;
    public const long _CAE_MAX_LV = 1006;
    public const long _CAE_PATK = 1007;
    /// <summary>
    /// For PATK, PDEF, TATK and TDEF the PER_ column comes right after the plain one: 1007 and
    /// 1008, 1010 and 1011, 1015 and 1016, 1017 and 1018. It isn't a rule for the whole block,
    /// since _CAE_PER_FORCE is 1046 and _CAE_MAX_FORCE is 1042. Use the names and don't add one to
    /// a number.
    /// </summary>
    public const long _CAE_PER_PATK = 1008;
    public const long _CAE_CRI = 1009;
    public const long _CAE_PDEF = 1010;
    public const long _CAE_PER_PDEF = 1011;
    public const long _CAE_CATK = 1012;
    public const long _CAE_PDOD = 1013;
    public const long _CAE_TDOD = 1014;
    public const long _CAE_TATK = 1015;
    public const long _CAE_PER_TATK = 1016;
    public const long _CAE_TDEF = 1017;
    public const long _CAE_PER_TDEF = 1018;
    public const long _CAE_SPD = 1019;
    public const long _CAE_CURE = 1020;
    public const long _CAE_GRD = 1021;
    public const long _CAE_PDMG_COR = 1022;
    public const long _CAE_TDMG_COR = 1023;
    public const long _CAE_HIT = 1024;
    public const long _CAE_TBTL_ASPE = 1025;
    public const long _CAE_REF_ASPE = 1026;
    public const long _CAE_TBTL_LEN = 1027;
    public const long _CAE_DROP_ITEM_PRO = 1028;
    public const long _CAE_DROP_EXP_PRO = 1029;
    public const long _CAE_USE_TURN = 1030;
    public const long _CAE_OVERLAP = 1031;
    public const long _CAE_CLEAR = 1032;
    public const long _CAE_SHOW_ICON = 1033;
    public const long _CAE_BUFF_TYPE = 1034;
    public const long _CAE_PPASS = 1035;
    public const long _CAE_TPASS = 1036;
    public const long _CAE_CCRI = 1037;
    public const long _CAE_CCATK = 1038;
    public const long _CAE_ACT = 1039;
    /// <summary>
    /// This is a different column from _CAE_DIVID at 1003, and the two spellings differ as well.
    /// The name goes into the generated table letter by letter, so text that refers to it must have
    /// DIVD here.
    /// </summary>
    public const long _CAE_BUFF_DIVD = 1040;
    public const long _CAE_TYPE = 1041;
    public const long _CAE_MAX_FORCE = 1042;
    public const long _CAE_CPPASS = 1043;
    public const long _CAE_CTPASS = 1044;
    public const long _CAE_CMD_SET_PSKILLID = 1045;
    /// <summary>
    /// The highest number of the block isn't next to the columns with similar names. New numbers go
    /// on at the end, because moving an existing one would change the id under which it stands in
    /// the table of names.
    /// </summary>
    public const long _CAE_PER_FORCE = 1046;

    // BldBase
    public const long _BLD_BASE_ID = 1100;
    /// <summary>
    /// The prefix _BLD_ alone doesn't tell the table. It begins the names of this block, 1100 to
    /// 1139, and also those of the twelve building blocks from 3000 to 4106, which add four letters
    /// such as _BLD_CAST_. The number is what separates them.
    /// </summary>
    public const long _BLD_BASE_NAME = 1101;
    public const long _BLD_BASE_DESC = 1102;
    public const long _BLD_BASE_INFO_FILENAME = 1103;
    public const long _BLD_BASE_INFO_COLNAME = 1104;
    public const long _BLD_REQ_CASTLE_LV = 1105;
    public const long _BLD_BASE_XPOS = 1106;
    public const long _BLD_BASE_YPOS = 1107;
    /// <summary>
    /// The menu columns come in five groups of four: the menu, its ID, REQ and EXP. Group n starts
    /// at 1108 + 4 * (n - 1), so group 3 has 1116 to 1119 and group 5 ends at 1127.
    /// </summary>
    public const long _BLD_MENU_1 = 1108;
    public const long _BLD_MENU_ID_1 = 1109;
    public const long _BLD_MENU_REQ_1 = 1110;
    public const long _BLD_MENU_EXP_1 = 1111;
    public const long _BLD_MENU_2 = 1112;
    public const long _BLD_MENU_ID_2 = 1113;
    public const long _BLD_MENU_REQ_2 = 1114;
    public const long _BLD_MENU_EXP_2 = 1115;
    public const long _BLD_MENU_3 = 1116;
    public const long _BLD_MENU_ID_3 = 1117;
    public const long _BLD_MENU_REQ_3 = 1118;
    public const long _BLD_MENU_EXP_3 = 1119;
    public const long _BLD_MENU_4 = 1120;
    public const long _BLD_MENU_ID_4 = 1121;
    public const long _BLD_MENU_REQ_4 = 1122;
    public const long _BLD_MENU_EXP_4 = 1123;
    public const long _BLD_MENU_5 = 1124;
    public const long _BLD_MENU_ID_5 = 1125;
    public const long _BLD_MENU_REQ_5 = 1126;
    public const long _BLD_MENU_EXP_5 = 1127;
    /// <summary>
    /// Sprites 1 to 3 are pairs of SPR and SPR_REQ that start at 1128 + 2 * (n - 1), for example
    /// 1132 and 1133 for n = 3.
    /// </summary>
    public const long _BLD_SPR_1 = 1128;
    public const long _BLD_SPR_REQ_1 = 1129;
    public const long _BLD_SPR_2 = 1130;
    public const long _BLD_SPR_REQ_2 = 1131;
    public const long _BLD_SPR_3 = 1132;
    public const long _BLD_SPR_REQ_3 = 1133;
    public const long _BLD_IMG_PATH = 1134;
    public const long _BLD_UI_IMG_PATH = 1135;
    /// <summary>
    /// Number 0 stands after the others and doesn't fit their step. The formula for sprites 1 to 3
    /// would give 1126 for n = 0, which is _BLD_MENU_REQ_5, so code that counts from 0 needs a case
    /// of its own for this pair.
    /// </summary>
    public const long _BLD_SPR_0 = 1136;
    public const long _BLD_SPR_REQ_0 = 1137;
    public const long _BLD_SPR_EMPTY = 1138;
    public const long _BLD_DESC_0 = 1139;

    /// <summary>
    /// Two prefixes share this block: one _VAL_NAME at the base and 31 _REL_PAR_NAME columns after
    /// it, 1200 to 1231 together.
    /// </summary>
    public const long _VAL_NAME = 1200;
    /// <summary>
    /// These count from 0, unlike most numbered columns in the class, so the number is 1201 + n.
    /// For n = 12 that is 1213, and the last, n = 30, is 1231. A loop from 1 to 30 would leave out
    /// this first one.
    /// </summary>
    public const long _REL_PAR_NAME_0 = 1201;
    public const long _REL_PAR_NAME_1 = 1202;
    public const long _REL_PAR_NAME_2 = 1203;
    public const long _REL_PAR_NAME_3 = 1204;
    public const long _REL_PAR_NAME_4 = 1205;
    public const long _REL_PAR_NAME_5 = 1206;
    public const long _REL_PAR_NAME_6 = 1207;
    public const long _REL_PAR_NAME_7 = 1208;
    public const long _REL_PAR_NAME_8 = 1209;
    public const long _REL_PAR_NAME_9 = 1210;
    public const long _REL_PAR_NAME_10 = 1211;
    public const long _REL_PAR_NAME_11 = 1212;
    public const long _REL_PAR_NAME_12 = 1213;
    public const long _REL_PAR_NAME_13 = 1214;
    public const long _REL_PAR_NAME_14 = 1215;
    public const long _REL_PAR_NAME_15 = 1216;
    public const long _REL_PAR_NAME_16 = 1217;
    public const long _REL_PAR_NAME_17 = 1218;
    public const long _REL_PAR_NAME_18 = 1219;
    public const long _REL_PAR_NAME_19 = 1220;
    public const long _REL_PAR_NAME_20 = 1221;
    public const long _REL_PAR_NAME_21 = 1222;
    public const long _REL_PAR_NAME_22 = 1223;
    public const long _REL_PAR_NAME_23 = 1224;
    public const long _REL_PAR_NAME_24 = 1225;
    public const long _REL_PAR_NAME_25 = 1226;
    public const long _REL_PAR_NAME_26 = 1227;
    public const long _REL_PAR_NAME_27 = 1228;
    public const long _REL_PAR_NAME_28 = 1229;
    public const long _REL_PAR_NAME_29 = 1230;
    public const long _REL_PAR_NAME_30 = 1231;

    // Commander
    public const long _CMD_ID = 1300;
    /// <summary>
    /// The prefix _CMD_ is also the start of _CMD_TSD_ in the block at 9400 and of _CMD_RV_ in the
    /// block at 9500. A filter on the names that is meant for this table has to check the range
    /// 1300 to 1346 too.
    /// </summary>
    public const long _CMD_NAME = 1301;
    public const long _CMD_STRING = 1302;
    public const long _CMD_TYPE = 1303;
    public const long _CMD_GRADE = 1304;
    public const long _CMD_ABLE_ENTRUST = 1305;
    public const long _CMD_LV = 1306;
    /// <summary>
    /// The order here is STR, INT, WIL. The equipment columns of Item have STR, WIL, INT instead,
    /// so the two runs can't be matched by distance from their first number: 1307 + 1 is INT, but
    /// 1923 + 1 is WIL.
    /// </summary>
    public const long _CMD_STR = 1307;
    public const long _CMD_INT = 1308;
    public const long _CMD_WIL = 1309;
    public const long _CMD_BACT = 1310;
    public const long _CMD_MAX_FORCE = 1311;
    public const long _CMD_TYPE_TMOS = 1312;
    public const long _CMD_CUR_TMOS = 1313;
    /// <summary>
    /// The first of four has no digit in its name. The others are 1313 + n, so _CMD_TPSK_SP_2 is
    /// 1315 and _CMD_TPSK_SP_4 is 1317. A name put together with the suffix _1 doesn't exist.
    /// </summary>
    public const long _CMD_TPSK_SP = 1314;
    public const long _CMD_TPSK_SP_2 = 1315;
    public const long _CMD_TPSK_SP_3 = 1316;
    public const long _CMD_TPSK_SP_4 = 1317;
    public const long _CMD_GET_SKILL_1 = 1318;
    public const long _CMD_GET_SKILL_2 = 1319;
    public const long _CMD_TASK_LV_MOS2 = 1320;
    public const long _CMD_PORTRAIT_BC = 1321;
    /// <summary>
    /// This column stands in the middle of the portrait names, which run from 1321 to 1327. Code
    /// that walks that range by number would meet the type at 1322 between BC and FL.
    /// </summary>
    public const long _CMD_PORTRAIT_TYPE = 1322;
    public const long _CMD_PORTRAIT_FL = 1323;
    public const long _CMD_PORTRAIT_FR = 1324;
    public const long _CMD_PORTRAIT_ML = 1325;
    public const long _CMD_PORTRAIT_MR = 1326;
    public const long _CMD_PORTRAIT_SL = 1327;
    public const long _CMD_IMG = 1328;
    public const long _CMD_SPR = 1329;
    public const long _CMD_DIALOGUE_TXT = 1330;
    public const long _CMD_MOS_TYPE = 1331;
    public const long _CMD_NATION = 1332;
    public const long _CMD_DESC = 1333;
    public const long _CMD_REQ_TAVE = 1334;
    public const long _CMD_REQ_MIX = 1335;
    public const long _CMD_MIX_MET1 = 1336;
    public const long _CMD_MIX_MET2 = 1337;
    public const long _CMD_REQ_INIT = 1338;
    public const long _CMD_REQ_TRADE = 1339;
    public const long _CMD_REQ_PLV = 1340;
    public const long _CMD_FORM_ID = 1341;
    public const long _CMD_BIND = 1342;
    public const long _CMD_SKILLBOOK = 1343;
    public const long _CMD_SB_COUNT = 1344;
    /// <summary>
    /// Not the same column as _CMD_REQ_MIX at 1335. The suffix doesn't make it the first of a
    /// numbered run either, as no _CMD_REQ_MIX_2 follows.
    /// </summary>
    public const long _CMD_REQ_MIX_1 = 1345;
    public const long _CMD_ENTRY_ID = 1346;

    // Base
    public const long _BASE_ID = 1400;
    /// <summary>
    /// A block takes a whole hundred even if the table is small. Here only 1400 to 1403 are used,
    /// which keeps the base of the next table fixed when a column is added to this one.
    /// </summary>
    public const long _BASE_NAME = 1401;
    public const long _BASE_ICON = 1402;
    public const long _BASE_BG = 1403;

    // Sun
    public const long _SUN_TYPE = 1500;
    /// <summary>
    /// The number at the base isn't always an ID. In this block it is _SUN_TYPE, in Attack it is
    /// _ATK_VAL and in Description _DESC_CONTROL, so code can't take the multiple of 100 for the ID
    /// column of every table.
    /// </summary>
    public const long _SUN_NAME = 1501;
    public const long _SUN_DESC = 1502;
    public const long _SUN_ICON = 1503;
    public const long _SUN_TBTL_LEN = 1504;
    public const long _SUN_RAIN_PRO = 1505;

    // Attack
    public const long _ATK_VAL = 1600;
    public const long _ATK_MIN_FORCE = 1601;
    public const long _ATK_MAX_FORCE = 1602;
    public const long _ATK_COR = 1603;

    // Exp
    public const long _EXP_ID = 1700;
    /// <summary>
    /// The number is 1700 + n for n from 1 to 10, so _EXP_REQ_7 is 1707. With n = 0 the sum is
    /// _EXP_ID, so an index that starts at 0 reads the ID in place of a requirement.
    /// </summary>
    public const long _EXP_REQ_1 = 1701;
    public const long _EXP_REQ_2 = 1702;
    public const long _EXP_REQ_3 = 1703;
    public const long _EXP_REQ_4 = 1704;
    public const long _EXP_REQ_5 = 1705;
    public const long _EXP_REQ_6 = 1706;
    public const long _EXP_REQ_7 = 1707;
    public const long _EXP_REQ_8 = 1708;
    public const long _EXP_REQ_9 = 1709;
    /// <summary>
    /// Sorted as text, this name comes between _EXP_REQ_1 and _EXP_REQ_2. Where the order of the
    /// steps matters, sort by the number.
    /// </summary>
    public const long _EXP_REQ_10 = 1710;

    // Formation
    public const long _FORM_ID = 1800;
    public const long _FORM_NAME = 1801;
    public const long _FORM_UNQID = 1802;
    public const long _FORM_DESC = 1803;
    public const long _FORM_ICON = 1804;
    public const long _FORM_IMG = 1805;
    public const long _FORM_CUR_LV = 1806;
    public const long _FORM_MAX_LV = 1807;
    public const long _FORM_REQ_LV = 1808;
    public const long _FORM_MAX_TMOS_VAL = 1809;
    /// <summary>
    /// The nine coordinates are 1809 + n, from 1810 to 1818. The next number, 1819, is already
    /// _FORM_ADD_AE_1, so a loop has to stop at 9. TroopsPosition has fifteen such columns and
    /// needs another bound.
    /// </summary>
    public const long _FORM_ABLE_CORD_1 = 1810;
    public const long _FORM_ABLE_CORD_2 = 1811;
    public const long _FORM_ABLE_CORD_3 = 1812;
    public const long _FORM_ABLE_CORD_4 = 1813;
    public const long _FORM_ABLE_CORD_5 = 1814;
    public const long _FORM_ABLE_CORD_6 = 1815;
    public const long _FORM_ABLE_CORD_7 = 1816;
    public const long _FORM_ABLE_CORD_8 = 1817;
    public const long _FORM_ABLE_CORD_9 = 1818;
    public const long _FORM_ADD_AE_1 = 1819;
    public const long _FORM_ADD_AE_2 = 1820;

    // Item
    public const long _ITEM_ID = 1900;
    /// <summary>
    /// This is the one block that goes on beyond its hundred. Its 116 numbers run from 1900 to
    /// 2015, and from 2000 on they meet those of MsgSystem. A test such as id / 100 == 19 therefore
    /// finds only the first 100 of the columns.
    /// </summary>
    public const long _ITEM_NAME = 1901;
    public const long _ITEM_DESC = 1902;
    public const long _ITEM_ICON = 1903;
    public const long _ITEM_TYPE = 1904;
    public const long _ITEM_GRADE = 1905;
    public const long _ITEM_STRTYPE = 1906;
    public const long _ITEM_STRGRADE = 1907;
    public const long _ITEM_ABLE_ENCHANT = 1908;
    public const long _ITEM_ADD_ENCHANT = 1909;
    public const long _ITEM_SELL_PRICE = 1910;
    public const long _ITEM_PRICE_JUSTICE = 1911;
    public const long _ITEM_REQ_GOLD = 1912;
    public const long _ITEM_REQ_SILVER = 1913;
    public const long _ITEM_REQ_KEEPSAKE = 1914;
    public const long _ITEM_REQ_MILEAGE = 1915;
    /// <summary>
    /// The first pair of type and count, 1916 and 1917, has no digit, and the second, 1918 and
    /// 1919, ends in 2 without an underscore. The name of the first can't be built from an index.
    /// </summary>
    public const long _ITEM_REQ_TYPE = 1916;
    public const long _ITEM_REQ_COUNT = 1917;
    public const long _ITEM_REQ_TYPE2 = 1918;
    public const long _ITEM_REQ_COUNT2 = 1919;
    public const long _ITEM_REQ_CONTEST = 1920;
    public const long _ITEM_STORE_ACTIVE = 1921;
    public const long _ITEM_REQ_UP_LV = 1922;
    /// <summary>
    /// The equipment values are the 19 numbers from 1923 to 1941. Their order is their own: HIT and
    /// CRI follow PATK here, while CRI comes before HIT in Mos. Match the columns of two tables by
    /// name, not by offset.
    /// </summary>
    public const long _ITEM_EQP_STR = 1923;
    public const long _ITEM_EQP_WIL = 1924;
    public const long _ITEM_EQP_INT = 1925;
    public const long _ITEM_EQP_BACT = 1926;
    public const long _ITEM_EQP_PATK = 1927;
    public const long _ITEM_EQP_HIT = 1928;
    public const long _ITEM_EQP_CRI = 1929;
    public const long _ITEM_EQP_PDEF = 1930;
    public const long _ITEM_EQP_CATK = 1931;
    public const long _ITEM_EQP_PDOD = 1932;
    public const long _ITEM_EQP_TDOD = 1933;
    public const long _ITEM_EQP_GRD = 1934;
    public const long _ITEM_EQP_TATK = 1935;
    public const long _ITEM_EQP_TDEF = 1936;
    public const long _ITEM_EQP_PDMG_COR = 1937;
    public const long _ITEM_EQP_TDMG_COR = 1938;
    public const long _ITEM_EQP_SPD = 1939;
    public const long _ITEM_EQP_CURE = 1940;
    public const long _ITEM_EQP_MAX_FORCE = 1941;
    public const long _ITEM_SE = 1942;
    public const long _ITEM_REVERT = 1943;
    /// <summary>
    /// Despite its start, this name belongs to Item. The table ItemDrop uses the same prefix
    /// _ITEM_DROP_ from 9700 on, so a search for the prefix finds this column as well.
    /// </summary>
    public const long _ITEM_DROP_FLAG = 1944;
    public const long _ITEM_PBUF = 1945;
    public const long _ITEM_GETQUEST = 1946;
    public const long _ITEM_PIECE_COUNT = 1947;
    public const long _ITEM_PIECE_MIX = 1948;
    public const long _ITEM_CRV_MATRL = 1949;
    public const long _ITEM_CRV_COUNT = 1950;
    public const long _ITEM_CRV_REQ_SILVER = 1951;
    public const long _ITEM_DCP_GAINITEM = 1952;
    public const long _ITEM_DCP_GAINCOUNT = 1953;
    public const long _ITEM_DCP_GAINITEM2 = 1954;
    public const long _ITEM_DCP_GAINCOUNT2 = 1955;
    public const long _ITEM_DCP_REQ_TIME = 1956;
    public const long _ITEM_DCP_GAINSPIRIT = 1957;
    public const long _ITEM_DCP_GAINEXP = 1958;
    public const long _ITEM_MNF_REQ_MATRL = 1959;
    public const long _ITEM_MNF_REQ_MINELV = 1960;
    /// <summary>
    /// The suffix has two digits, 01, as in Dungeon, CMDTranscend and CMDRevival. Elsewhere in this
    /// block the digits have no leading zero, so a name can't be formatted in the same way for all
    /// of them.
    /// </summary>
    public const long _ITEM_MNF_REQ_ITEM_01 = 1961;
    public const long _ITEM_MNF_REQ_COUNT_01 = 1962;
    public const long _ITEM_MNF_REQ_IRON = 1963;
    public const long _ITEM_MNF_REQ_TIME = 1964;
    public const long _ITEM_MNF_REQ_STONE = 1965;
    public const long _ITEM_MNF_REQ_COUNT = 1966;
    public const long _ITEM_MNF_REQ_ADD = 1967;
    public const long _ITEM_MNF_REQ_ADDCOUNT = 1968;
    public const long _ITEM_TRADE_AVAILABLE = 1969;
    public const long _ITEM_GET_CMD_AMOUNT = 1970;
    public const long _ITEM_GET_PS = 1971;
    /// <summary>
    /// The six columns of this name are in two runs. Numbers 1 to 3, the first without a digit, are
    /// 1972 to 1974, and 4 to 6 are 2001 to 2003. Adding 3 to this constant gives 1975, which is
    /// _ITEM_SKILLBOOK.
    /// </summary>
    public const long _ITEM_UNIQUE_USER = 1972;
    public const long _ITEM_UNIQUE_USER2 = 1973;
    public const long _ITEM_UNIQUE_USER3 = 1974;
    public const long _ITEM_SKILLBOOK = 1975;
    public const long _ITEM_USE_TIME = 1976;
    public const long _ITEM_USE_CMD_TYPE = 1977;
    public const long _ITEM_BUY_QUEST = 1978;
    public const long _ITEM_USE_QUEST = 1979;
    public const long _ITEM_GOLDSHOP_TYPE = 1980;
    public const long _ITEM_MNF_VIEW = 1981;
    public const long _ITEM_LIMIT_ENCHANT = 1982;
    public const long _ITEM_CRV_UMATRL = 1983;
    public const long _ITEM_MYTH_GRADE = 1984;
    public const long _ITEM_REQ_CASHPOINT = 1985;
    public const long _ITEM_REQ_CONTRIBUTE = 1986;
    public const long _ITEM_TSEND_OPTION = 1987;
    /// <summary>
    /// Three pairs of item and count. Item n is 1986 + 2 * n and its count is one higher, so the
    /// third pair is 1992 and 1993.
    /// </summary>
    public const long _ITEM_TSEND_MATITEM_1 = 1988;
    public const long _ITEM_TSEND_MATITEM_COUNT_1 = 1989;
    public const long _ITEM_TSEND_MATITEM_2 = 1990;
    public const long _ITEM_TSEND_MATITEM_COUNT_2 = 1991;
    public const long _ITEM_TSEND_MATITEM_3 = 1992;
    public const long _ITEM_TSEND_MATITEM_COUNT_3 = 1993;
    public const long _ITEM_TSEND_IRON = 1994;
    public const long _ITEM_GAIN_CMD = 1995;
    public const long _ITEM_MNF_OPTION = 1996;
    /// <summary>
    /// The three columns _ITEM_GET_PS, _ITEM_GET_PS2 and _ITEM_GET_PS3 are 1971, 1997 and 2000.
    /// There is no fixed step between them, so they have to be listed one by one.
    /// </summary>
    public const long _ITEM_GET_PS2 = 1997;
    /// <summary>
    /// Unlike its neighbours, this name has small letters. VarNames.Read copies the field's name as
    /// it is, so the mixed case ends up in the generated table.
    /// </summary>
    public const long _ITEM_CouponReward = 1998;
    public const long _ITEM_BONUS_ENT_LV = 1999;
    /// <summary>
    /// The first number with two names, since _MSGS_ID is 2000 too. The compiler accepts equal
    /// constants, but two case labels with the same value in one switch don't compile.
    /// </summary>
    public const long _ITEM_GET_PS3 = 2000;

    // Item and MsgSystem, whose numbers overlap
    public const long _MSGS_ID = 2000;
    /// <summary>
    /// From 2000 to 2013 each number stands for a column of Item and for one of MsgSystem. Read
    /// writes a line for both, so 2001 appears once with this name and once with _MSGS_NUM. A name
    /// still leads to one number, but a number in this range leads back to a name only if the table
    /// is known.
    /// </summary>
    public const long _ITEM_UNIQUE_USER4 = 2001;
    public const long _MSGS_NUM = 2001;
    public const long _ITEM_UNIQUE_USER5 = 2002;
    public const long _MSGS_TYPE = 2002;
    public const long _ITEM_UNIQUE_USER6 = 2003;
    public const long _MSGS_PREFAB = 2003;
    public const long _ITEM_STORE_SORT_ORDER = 2004;
    public const long _MSGS_MESSAGE = 2004;
    public const long _ITEM_STORE_EVENT = 2005;
    public const long _MSGS_DIALOG = 2005;
    public const long _ITEM_START_QUEST = 2006;
    public const long _MSGS_CMDNAME = 2006;
    public const long _ITEM_REVIVE_OPTION = 2007;
    public const long _MSGS_CMDPORTRAIT = 2007;
    /// <summary>
    /// Revival materials are four pairs. Item n is 2006 + 2 * n and its count is one higher: 2008
    /// and 2009 for n = 1, 2014 and 2015 for n = 4. The first three pairs share their numbers with
    /// MsgSystem.
    /// </summary>
    public const long _ITEM_REVIVE_MATITEM_1 = 2008;
    public const long _MSGS_SELECT = 2008;
    public const long _ITEM_REVIVE_MATITEM_COUNT_1 = 2009;
    public const long _MSGS_CANCEL = 2009;
    public const long _ITEM_REVIVE_MATITEM_2 = 2010;
    public const long _MSGS_TARGET = 2010;
    public const long _ITEM_REVIVE_MATITEM_COUNT_2 = 2011;
    public const long _MSGS_CMDID = 2011;
    public const long _ITEM_REVIVE_MATITEM_3 = 2012;
    public const long _MSGS_STRING = 2012;
    public const long _ITEM_REVIVE_MATITEM_COUNT_3 = 2013;
    /// <summary>
    /// The last number of MsgSystem, which has 14 columns. The two after it, 2014 and 2015, belong
    /// to Item alone.
    /// </summary>
    public const long _MSGS_SE = 2013;
    public const long _ITEM_REVIVE_MATITEM_4 = 2014;
    public const long _ITEM_REVIVE_MATITEM_COUNT_4 = 2015;

    // Mos
    public const long _MOS_ID = 2100;
    /// <summary>
    /// Names are compared with their case in C#. The prefix _MOS_ of this block therefore doesn't
    /// cover _Mos_SPAbility_ in the block at 10200, unless a search ignores case.
    /// </summary>
    public const long _MOS_NAME = 2101;
    public const long _MOS_DESC = 2102;
    public const long _MOS_TYPE = 2103;
    public const long _MOS_ASK_TYPE = 2104;
    public const long _MOS_FORCE = 2105;
    /// <summary>
    /// The values that units and commanders share aren't at equal offsets. Offset 10 is _MOS_CATK
    /// here, 2110, but _CAE_PDEF in the first block, 1010. Subtracting the two bases doesn't turn
    /// one table's column into the other's.
    /// </summary>
    public const long _MOS_PATK = 2106;
    public const long _MOS_CRI = 2107;
    public const long _MOS_HIT = 2108;
    public const long _MOS_PDEF = 2109;
    public const long _MOS_CATK = 2110;
    public const long _MOS_PDOD = 2111;
    public const long _MOS_TDOD = 2112;
    public const long _MOS_GRD = 2113;
    public const long _MOS_TATK = 2114;
    public const long _MOS_TDEF = 2115;
    public const long _MOS_SPD = 2116;
    public const long _MOS_BACT = 2117;
    public const long _MOS_CURE = 2118;
    public const long _MOS_MIN_DIST = 2119;
    public const long _MOS_MAX_DIST = 2120;
    public const long _MOS_TASK_BS = 2121;
    public const long _MOS_TASK_1 = 2122;
    public const long _MOS_TASK_2 = 2123;
    public const long _MOS_ICON = 2124;
    public const long _MOS_IMG = 2125;
    public const long _MOS_SPR = 2126;
    public const long _MOS_EFT_DEAD_L = 2127;
    public const long _MOS_EFT_DEAD_R = 2128;
    public const long _MOS_REQ_TAVE_LV = 2129;

    // Nation
    public const long _NAT_ID = 2200;
    /// <summary>
    /// The prefix _NAT_ keeps its last underscore for a reason when names are searched: without it,
    /// _NATG_ of the table NationGroup at 9600 matches as well.
    /// </summary>
    public const long _NAT_NAME = 2201;
    public const long _NAT_TYPE = 2202;
    public const long _NAT_STRING = 2203;
    public const long _NAT_INDEX = 2204;
    public const long _NAT_PARTS_STRING = 2205;
    public const long _NAT_BG = 2206;
    public const long _NAT_IS_MAIN = 2207;
    public const long _NAT_NEIGHBOR = 2208;
    public const long _NAT_REQ_SPAWN = 2209;
    public const long _NAT_REQ_SPAWN_TROOP = 2210;
    /// <summary>
    /// Three pairs of item and PRO. Item n is 2209 + 2 * n and its PRO is one higher, so the third
    /// pair is 2215 and 2216. TroopsPosition has a third column in each group, so its step is 3 and
    /// this formula doesn't carry over.
    /// </summary>
    public const long _NAT_DROPITEM_1 = 2211;
    public const long _NAT_DROPITEM_PRO_1 = 2212;
    public const long _NAT_DROPITEM_2 = 2213;
    public const long _NAT_DROPITEM_PRO_2 = 2214;
    public const long _NAT_DROPITEM_3 = 2215;
    public const long _NAT_DROPITEM_PRO_3 = 2216;
    public const long _NAT_BTN_XPOS = 2217;
    public const long _NAT_BTN_YPOS = 2218;
    /// <summary>
    /// The _MB pair repeats the X and Y of the button two numbers higher: 2217 becomes 2219 and
    /// 2218 becomes 2220.
    /// </summary>
    public const long _NAT_BTN_XPOS_MB = 2219;
    public const long _NAT_BTN_YPOS_MB = 2220;
    public const long _NAT_INIT_TYPE = 2221;
    public const long _NAT_REP_CMD = 2222;
    public const long _NAT_MODE_CLASS = 2223;
    public const long _NAT_MODE_LINK = 2224;
    public const long _NAT_MAP_NUM = 2225;
    public const long _NAT_RAIDSUMMON_USE = 2226;
    public const long _NAT_PORTAL_BACK = 2227;
    public const long _NAT_PORTAL_BACK_POSX = 2228;
    public const long _NAT_PORTAL_BACK_POSY = 2229;
    public const long _NAT_PORTAL_NEXT = 2230;
    public const long _NAT_PORTAL_NEXT_POSX = 2231;
    /// <summary>
    /// The two portals have three columns each, three numbers apart, but the names aren't parallel
    /// to the end: BACK has POSY and this one has POXY. Take the constant itself, because a name
    /// put together from NEXT and POSY isn't in the table.
    /// </summary>
    public const long _NAT_PORTAL_NEXT_POXY = 2232;

    // Skill_Active
    public const long _ASK_ID = 2300;
    public const long _ASK_NAME = 2301;
    public const long _ASK_DESC = 2302;
    public const long _ASK_DIVID = 2303;
    public const long _ASK_EFT_LAUNCH = 2304;
    public const long _ASK_EFT_HIT = 2305;
    public const long _ASK_LV = 2306;
    public const long _ASK_MAX_LV = 2307;
    public const long _ASK_TYPE = 2308;
    public const long _ASK_ATTR = 2309;
    public const long _ASK_PROJECTILE = 2310;
    public const long _ASK_RANGETYPE = 2311;
    public const long _ASK_DIRECTTYPE = 2312;
    public const long _ASK_TARGET = 2313;
    /// <summary>
    /// PATK, TATK and CURE have a REF_ column here and a PER_ column three numbers higher, for
    /// example 2315 and 2318 for TATK. _ASK_REF_ASPE at 2328 has no such partner, and 2331 is
    /// _ASK_USE_ITEM.
    /// </summary>
    public const long _ASK_REF_PATK = 2314;
    public const long _ASK_REF_TATK = 2315;
    public const long _ASK_REF_CURE = 2316;
    public const long _ASK_PER_PATK = 2317;
    public const long _ASK_PER_TATK = 2318;
    public const long _ASK_PER_CURE = 2319;
    public const long _ASK_HIT = 2320;
    public const long _ASK_CRI = 2321;
    public const long _ASK_MIN_DIST = 2322;
    public const long _ASK_MAX_DIST = 2323;
    public const long _ASK_REQ_AP = 2324;
    public const long _ASK_GET_AP = 2325;
    public const long _ASK_CATK = 2326;
    public const long _ASK_ASPE = 2327;
    public const long _ASK_REF_ASPE = 2328;
    public const long _ASK_USE_BACT = 2329;
    public const long _ASK_USE_FORCE = 2330;
    public const long _ASK_USE_ITEM = 2331;
    /// <summary>
    /// Two pairs with uneven names: _ASK_CAE and _ASK_CAE_PER1 are 2332 and 2333, _ASK_CAE_2 and
    /// _ASK_CAE_PER2 are 2334 and 2335. The first has no digit, and PER has its digit without an
    /// underscore. The target at 2336 isn't numbered.
    /// </summary>
    public const long _ASK_CAE = 2332;
    public const long _ASK_CAE_PER1 = 2333;
    public const long _ASK_CAE_2 = 2334;
    public const long _ASK_CAE_PER2 = 2335;
    public const long _ASK_CAE_TARGET = 2336;
    public const long _ASK_REQ_RAIN = 2337;
    public const long _ASK_REQ_DBUFF = 2338;
    public const long _ASK_PROPERTY = 2339;

    // Skill_Passive
    public const long _PSK_ID = 2400;
    public const long _PSK_NAME = 2401;
    public const long _PSK_DESC = 2402;
    public const long _PSK_DESC_FOR_TIP = 2403;
    public const long _PSK_DIVID = 2404;
    public const long _PSK_VIEWTYPE = 2405;
    public const long _PSK_VIEWCONDITION = 2406;
    public const long _PSK_LV = 2407;
    public const long _PSK_MAX_LV = 2408;
    /// <summary>
    /// The number is 2408 + n for n from 1 to 5. On either side stand other columns, _PSK_MAX_LV at
    /// 2408 and _PSK_TYPE at 2414, so an index that is off by one gives a valid constant of the
    /// wrong meaning and no error.
    /// </summary>
    public const long _PSK_REQ_MOS_1 = 2409;
    public const long _PSK_REQ_MOS_2 = 2410;
    public const long _PSK_REQ_MOS_3 = 2411;
    public const long _PSK_REQ_MOS_4 = 2412;
    public const long _PSK_REQ_MOS_5 = 2413;
    public const long _PSK_TYPE = 2414;
    public const long _PSK_TARGET = 2415;
    public const long _PSK_REQ_RAIN = 2416;
    /// <summary>
    /// Five effects at 2416 + n, up to 2421. In contrast to the active skills, the first has its
    /// digit and no PER column stands between them, so the two tables can't share one loop.
    /// </summary>
    public const long _PSK_CAE_1 = 2417;
    public const long _PSK_CAE_2 = 2418;
    public const long _PSK_CAE_3 = 2419;
    public const long _PSK_CAE_4 = 2420;
    public const long _PSK_CAE_5 = 2421;

    // Text
    public const long _TEXT_ID = 2500;
    public const long _TEXT_POIMPO = 2501;
    public const long _TEXT_ITEMTYPE = 2502;
    public const long _TEXT_ITEMTARGET = 2503;
    public const long _TEXT_DUNTYPE = 2504;
    public const long _TEXT_MOSTYPE = 2505;
    public const long _TEXT_ITEMGRADE = 2506;

    // SystemText
    public const long _STXT_ID = 2600;
    /// <summary>
    /// With _STXT_ID this makes a table of two columns. The prefix differs from _TEXT_ in the block
    /// before it, so the two kinds of text can be told apart by name as well as by number.
    /// </summary>
    public const long _STXT_STRING = 2601;

    // Growth_Commander
    public const long _GROW_ID = 2700;
    public const long _GROW_NAME = 2701;
    public const long _GROW_CMD_REQ_LV = 2702;
    /// <summary>
    /// The four values follow each other as PATK, PDEF, TATK, TDEF, 2703 to 2706. The _NPCP_
    /// columns have the same order from 6101 on.
    /// </summary>
    public const long _GROW_GET_PATK = 2703;
    public const long _GROW_GET_PDEF = 2704;
    public const long _GROW_GET_TATK = 2705;
    public const long _GROW_GET_TDEF = 2706;
    public const long _GROW_GET_TASK_BS = 2707;
    public const long _GROW_GET_TASK_MOS1 = 2708;
    public const long _GROW_GET_TASK_MOS2 = 2709;
    /// <summary>
    /// The commander tasks are 2709 + n for n from 1 to 3, after two MOS tasks at 2708 and 2709 and
    /// the one with BS at 2707. All six have the prefix _GROW_GET_TASK_, so a filter on it alone
    /// mixes the three kinds.
    /// </summary>
    public const long _GROW_GET_TASK_CMD1 = 2710;
    public const long _GROW_GET_TASK_CMD2 = 2711;
    public const long _GROW_GET_TASK_CMD3 = 2712;
    public const long _GROW_GET_TPSK_SP = 2713;

    // WorldProvince
    public const long _WP_ID = 2800;
    public const long _WP_NAME = 2801;
    public const long _WP_TYPE = 2802;
    public const long _WP_REQ_LOW_LV = 2803;
    public const long _WP_REQ_LV = 2804;
    public const long _WP_GROUP = 2805;
    public const long _WP_SIZE = 2806;
    public const long _WP_PRODUCT_FOOD = 2807;
    public const long _WP_PRODUCT_SILVER = 2808;
    public const long _WP_PRODUCT_IRON = 2809;
    /// <summary>
    /// Silver and iron have two columns each: _WP_PRODUCT_SILVER and _WP_PRODUCT_IRON at 2808 and
    /// 2809, and these plain ones at 2810 and 2811. Food has only the PRODUCT column, 2807.
    /// </summary>
    public const long _WP_SILVER = 2810;
    public const long _WP_IRON = 2811;
    public const long _WP_POS_X = 2812;
    public const long _WP_POS_Y = 2813;
    public const long _WP_REQ_CLEAR_NAT = 2814;
    public const long _WP_PVP_DAMAGE_PER = 2815;
    public const long _WP_DEF_ENEMY = 2816;
    public const long _WP_SPR = 2817;
    public const long _WP_IMG_PATH = 2818;
    public const long _WP_MESSAGE_1 = 2819;
    public const long _WP_DESC = 2820;

    // TroopsPosition
    public const long _TPOS_ID = 2900;
    public const long _TPOS_NAME = 2901;
    public const long _TPOS_STRING = 2902;
    public const long _TPOS_GENERAL_CMD = 2903;
    public const long _TPOS_SPR = 2904;
    public const long _TPOS_NAT = 2905;
    public const long _TPOS_IS_LAST_POS = 2906;
    public const long _TPOS_TYPE = 2907;
    public const long _TPOS_LV = 2908;
    public const long _TPOS_MAX_BATTLE = 2909;
    public const long _TPOS_RECHARGE_COUNT = 2910;
    public const long _TPOS_REQ_SPAWN = 2911;
    public const long _TPOS_REQ_ATK = 2912;
    public const long _TPOS_ASPECT = 2913;
    public const long _TPOS_BASE = 2914;
    public const long _TPOS_POS_X = 2915;
    public const long _TPOS_POS_Y = 2916;
    public const long _TPOS_PRI_DUN_ENTER = 2917;
    public const long _TPOS_FORM = 2918;
    /// <summary>
    /// Fifteen coordinates at 2918 + n, so the tenth is 2928 and the last 2933. Number 2918 itself
    /// is _TPOS_FORM, and the formation's own table has only nine coordinates, from 1810 to 1818.
    /// </summary>
    public const long _TPOS_CORD_1 = 2919;
    public const long _TPOS_CORD_2 = 2920;
    public const long _TPOS_CORD_3 = 2921;
    public const long _TPOS_CORD_4 = 2922;
    public const long _TPOS_CORD_5 = 2923;
    public const long _TPOS_CORD_6 = 2924;
    public const long _TPOS_CORD_7 = 2925;
    public const long _TPOS_CORD_8 = 2926;
    public const long _TPOS_CORD_9 = 2927;
    public const long _TPOS_CORD_10 = 2928;
    public const long _TPOS_CORD_11 = 2929;
    public const long _TPOS_CORD_12 = 2930;
    public const long _TPOS_CORD_13 = 2931;
    public const long _TPOS_CORD_14 = 2932;
    public const long _TPOS_CORD_15 = 2933;
    public const long _TPOS_DROP_FAME = 2934;
    public const long _TPOS_DROP_EXP = 2935;
    public const long _TPOS_DROPITEM = 2936;
    /// <summary>
    /// Groups of three: item, PRO and NUM. Group n starts at 2934 + 3 * n, so the second is 2940 to
    /// 2942 and the third ends at 2945. The column _TPOS_DROPITEM without a digit, 2936, stands in
    /// front and isn't part of a group.
    /// </summary>
    public const long _TPOS_DROPITEM_1 = 2937;
    public const long _TPOS_DROPITEM_PRO_1 = 2938;
    public const long _TPOS_DROPITEM_NUM_1 = 2939;
    public const long _TPOS_DROPITEM_2 = 2940;
    public const long _TPOS_DROPITEM_PRO_2 = 2941;
    public const long _TPOS_DROPITEM_NUM_2 = 2942;
    public const long _TPOS_DROPITEM_3 = 2943;
    public const long _TPOS_DROPITEM_PRO_3 = 2944;
    public const long _TPOS_DROPITEM_NUM_3 = 2945;
    public const long _TPOS_DROPITEM_TYPE = 2946;
    /// <summary>
    /// The grades 1 to 5 are 2946 + n. For n = 0 that is _TPOS_DROPITEM_TYPE, so a grade of 0 must
    /// be sorted out before the sum.
    /// </summary>
    public const long _TPOS_DROPITEM_PER_GRADE_1 = 2947;
    public const long _TPOS_DROPITEM_PER_GRADE_2 = 2948;
    public const long _TPOS_DROPITEM_PER_GRADE_3 = 2949;
    public const long _TPOS_DROPITEM_PER_GRADE_4 = 2950;
    public const long _TPOS_DROPITEM_PER_GRADE_5 = 2951;
    public const long _TPOS_REQ_SPAWN_CASTLE_LV = 2952;
    public const long _TPOS_PLUS_RAINPER = 2953;
    public const long _TPOS_RESET_CLEAR_OPTION = 2954;
    public const long _TPOS_ADVICE = 2955;
    public const long _TPOS_DROP_KEEPSAKE = 2956;
    /// <summary>
    /// The ending is part of the name, here and in _TPOS_VALIDPOSITON below. Both go into the
    /// generated table as they are written, so another spelling in the code means another name in
    /// the table.
    /// </summary>
    public const long _TPOS_REQ_GUILDSPRIIT = 2957;
    public const long _TPOS_USE_SKILL = 2958;
    public const long _TPOS_USE_SKILL_MAIN = 2959;
    public const long _TPOS_VALIDPOSITON = 2960;
    public const long _TPOS_BATTLE_AIM = 2961;
    public const long _TPOS_BATTLE_TURN = 2962;
    public const long _TPOS_BATTLE_BANSKILL = 2963;
    public const long _TPOS_NEED_ORDER = 2964;
    public const long _TPOS_FASTATTACK = 2965;
    public const long _TPOS_GETREPUTE = 2966;
    public const long _TPOS_REGENTIME_MIN = 2967;
    public const long _TPOS_REGENTIME_MAX = 2968;
    public const long _TPOS_DUNGEON_USE = 2969;
    public const long _TPOS_DUNGEON_BROADCASTING = 2970;
    public const long _TPOS_DUNGEON_SUMMON_NUM = 2971;
    public const long _TPOS_DUNGEON_SPEED = 2972;
    /// <summary>
    /// The block ends at 2973, so 26 numbers remain before BldCastle starts at 3000.
    /// </summary>
    public const long _TPOS_WIN_EVENT_LOG = 2973;

    // BldCastle
    public const long _BLD_CAST_ID = 3000;
    /// <summary>
    /// The twelve building tables from here to BldAccountHall begin alike: ID, SPR, REQ_SILVER,
    /// REQ_IRON, REQ_FAME and GET_TIME at offsets 0 to 5. The time is thus 3005 for this one, 3105
    /// for the next and 4105 for the last. Adding 100 per table works for these six only.
    /// </summary>
    public const long _BLD_CAST_SPR = 3001;
    public const long _BLD_CAST_REQ_SILVER = 3002;
    public const long _BLD_CAST_REQ_IRON = 3003;
    public const long _BLD_CAST_REQ_FAME = 3004;
    public const long _BLD_CAST_GET_TIME = 3005;
    /// <summary>
    /// From offset 6 on, each building has columns of its own. Here 6 is the first message, in
    /// BldFortification it is _BLD_FORT_PDEF and in BldShop again a message. An offset above 5 says
    /// nothing until the table is known.
    /// </summary>
    public const long _BLD_CAST_MESSAGE_1 = 3006;
    public const long _BLD_CAST_LIMIT_FAME = 3007;

    // BldFortification
    public const long _BLD_FORT_ID = 3100;
    public const long _BLD_FORT_SPR = 3101;
    public const long _BLD_FORT_REQ_SILVER = 3102;
    public const long _BLD_FORT_REQ_IRON = 3103;
    public const long _BLD_FORT_REQ_FAME = 3104;
    public const long _BLD_FORT_GET_TIME = 3105;
    /// <summary>
    /// Four values stand between the common columns and the messages, so the messages are at
    /// offsets 10 and 11, 3110 and 3111, and not at 6 and 7 as in BldShop.
    /// </summary>
    public const long _BLD_FORT_PDEF = 3106;
    public const long _BLD_FORT_TDEF = 3107;
    public const long _BLD_FORT_DMG_COR = 3108;
    public const long _BLD_FORT_DOD = 3109;
    public const long _BLD_FORT_MESSAGE_1 = 3110;
    public const long _BLD_FORT_MESSAGE_2 = 3111;

    // BldShop
    public const long _BLD_SHOP_ID = 3200;
    public const long _BLD_SHOP_SPR = 3201;
    public const long _BLD_SHOP_REQ_SILVER = 3202;
    public const long _BLD_SHOP_REQ_IRON = 3203;
    public const long _BLD_SHOP_REQ_FAME = 3204;
    public const long _BLD_SHOP_GET_TIME = 3205;
    /// <summary>
    /// With no values of its own, this table has its two messages right after the common columns.
    /// </summary>
    public const long _BLD_SHOP_MESSAGE_1 = 3206;
    public const long _BLD_SHOP_MESSAGE_2 = 3207;

    // BldTrainingGround
    public const long _BLD_TRAG_ID = 3300;
    public const long _BLD_TRAG_SPR = 3301;
    public const long _BLD_TRAG_REQ_SILVER = 3302;
    public const long _BLD_TRAG_REQ_IRON = 3303;
    public const long _BLD_TRAG_REQ_FAME = 3304;
    public const long _BLD_TRAG_GET_TIME = 3305;
    /// <summary>
    /// The two EXP columns move the messages to offsets 8 and 9. A column that is added to a
    /// building gets the next free number at the end; putting it in front of the messages would
    /// renumber them.
    /// </summary>
    public const long _BLD_TRAG_EXP_NORMAL = 3306;
    public const long _BLD_TRAG_EXP_SPECIAL = 3307;
    public const long _BLD_TRAG_MESSAGE_1 = 3308;
    public const long _BLD_TRAG_MESSAGE_2 = 3309;

    // BldBarracks
    public const long _BLD_BARC_ID = 3400;
    public const long _BLD_BARC_SPR = 3401;
    public const long _BLD_BARC_REQ_SILVER = 3402;
    public const long _BLD_BARC_REQ_IRON = 3403;
    public const long _BLD_BARC_REQ_FAME = 3404;
    public const long _BLD_BARC_GET_TIME = 3405;
    /// <summary>
    /// The only column after the common six. This table has no message columns, like
    /// BldAccountHall, and BldCastle has just one. The other nine have two, so code that shows
    /// messages for all buildings can't expect the names to exist for each.
    /// </summary>
    public const long _BLD_BARC_MAX_TROOPS = 3406;

    // BldBreadbasket
    public const long _BLD_BRED_ID = 3500;
    public const long _BLD_BRED_SPR = 3501;
    public const long _BLD_BRED_REQ_SILVER = 3502;
    public const long _BLD_BRED_REQ_IRON = 3503;
    public const long _BLD_BRED_REQ_FAME = 3504;
    public const long _BLD_BRED_GET_TIME = 3505;
    public const long _BLD_BRED_VOL_FOOD = 3506;
    public const long _BLD_BRED_MAX_FOOD = 3507;
    public const long _BLD_BRED_MESSAGE_1 = 3508;
    public const long _BLD_BRED_MESSAGE_2 = 3509;

    // BldIronStorage
    public const long _BLD_IRON_ID = 3600;
    public const long _BLD_IRON_SPR = 3601;
    public const long _BLD_IRON_REQ_SILVER = 3602;
    /// <summary>
    /// The word IRON appears twice with different roles: the first names the table, the second the
    /// column. _BLD_IRON_REQ_IRON, 3603, is to this table what _BLD_CAST_REQ_IRON, 3003, is to
    /// BldCastle.
    /// </summary>
    public const long _BLD_IRON_REQ_IRON = 3603;
    public const long _BLD_IRON_REQ_FAME = 3604;
    public const long _BLD_IRON_GET_TIME = 3605;
    public const long _BLD_IRON_MAX_IRON = 3606;
    public const long _BLD_IRON_MESSAGE_1 = 3607;
    public const long _BLD_IRON_MESSAGE_2 = 3608;

    // BldPrivateHouse
    public const long _BLD_HOUS_ID = 3700;
    public const long _BLD_HOUS_SPR = 3701;
    public const long _BLD_HOUS_REQ_SILVER = 3702;
    public const long _BLD_HOUS_REQ_IRON = 3703;
    public const long _BLD_HOUS_REQ_FAME = 3704;
    public const long _BLD_HOUS_GET_TIME = 3705;
    /// <summary>
    /// One column stands before the messages, which are therefore at offsets 7 and 8, as in
    /// BldIronStorage.
    /// </summary>
    public const long _BLD_HOUS_DUTY = 3706;
    public const long _BLD_HOUS_MESSAGE_1 = 3707;
    public const long _BLD_HOUS_MESSAGE_2 = 3708;

    // BldTavern
    public const long _BLD_TAVE_ID = 3800;
    public const long _BLD_TAVE_SPR = 3801;
    public const long _BLD_TAVE_REQ_SILVER = 3802;
    public const long _BLD_TAVE_REQ_IRON = 3803;
    public const long _BLD_TAVE_REQ_FAME = 3804;
    public const long _BLD_TAVE_GET_TIME = 3805;
    /// <summary>
    /// Nine numbers at 3805 + n, from 3806 to 3814. The neighbours are _BLD_TAVE_GET_TIME at 3805
    /// and the first message at 3815, so indexes 0 and 10 would read a time and a text.
    /// </summary>
    public const long _BLD_TAVE_CMDPRO_1 = 3806;
    public const long _BLD_TAVE_CMDPRO_2 = 3807;
    public const long _BLD_TAVE_CMDPRO_3 = 3808;
    public const long _BLD_TAVE_CMDPRO_4 = 3809;
    public const long _BLD_TAVE_CMDPRO_5 = 3810;
    public const long _BLD_TAVE_CMDPRO_6 = 3811;
    public const long _BLD_TAVE_CMDPRO_7 = 3812;
    public const long _BLD_TAVE_CMDPRO_8 = 3813;
    public const long _BLD_TAVE_CMDPRO_9 = 3814;
    public const long _BLD_TAVE_MESSAGE_1 = 3815;
    public const long _BLD_TAVE_MESSAGE_2 = 3816;

    // BldPostTown
    public const long _BLD_POST_ID = 3900;
    public const long _BLD_POST_SPR = 3901;
    public const long _BLD_POST_REQ_SILVER = 3902;
    public const long _BLD_POST_REQ_IRON = 3903;
    public const long _BLD_POST_REQ_FAME = 3904;
    public const long _BLD_POST_GET_TIME = 3905;
    /// <summary>
    /// GIVE and TAKE are separate limits in neighbouring columns, 3906 and 3907. Mixing them up
    /// still compiles, as all constants have the type long.
    /// </summary>
    public const long _BLD_POST_MAX_MERCHANT_GIVE = 3906;
    public const long _BLD_POST_MAX_MERCHANT_TAKE = 3907;
    public const long _BLD_POST_MESSAGE_1 = 3908;
    public const long _BLD_POST_MESSAGE_2 = 3909;

    // BldVassalHall
    public const long _BLD_VASS_ID = 4000;
    public const long _BLD_VASS_SPR = 4001;
    public const long _BLD_VASS_REQ_SILVER = 4002;
    public const long _BLD_VASS_REQ_IRON = 4003;
    public const long _BLD_VASS_REQ_FAME = 4004;
    public const long _BLD_VASS_GET_TIME = 4005;
    public const long _BLD_VASS_MAX_VASSAL = 4006;
    public const long _BLD_VASS_ADD_SILVER = 4007;
    public const long _BLD_VASS_MESSAGE_1 = 4008;
    public const long _BLD_VASS_MESSAGE_2 = 4009;

    // BldAccountHall
    public const long _BLD_ACON_ID = 4100;
    public const long _BLD_ACON_SPR = 4101;
    public const long _BLD_ACON_REQ_SILVER = 4102;
    public const long _BLD_ACON_REQ_IRON = 4103;
    public const long _BLD_ACON_REQ_FAME = 4104;
    public const long _BLD_ACON_GET_TIME = 4105;
    /// <summary>
    /// The last of the twelve similar building tables. The regular part with offsets 0 to 5 ends
    /// with this block, and the following ones have layouts of their own.
    /// </summary>
    public const long _BLD_ACON_TAX_RATE = 4106;

    // TimeLine
    public const long _TIME_ID = 4200;
    public const long _TIME_NAME = 4201;
    public const long _TIME_TYPE = 4202;
    /// <summary>
    /// Spelled UNIQID here and UNQID in _FORM_UNQID, 1802. Neither spelling finds the other in a
    /// text search.
    /// </summary>
    public const long _TIME_UNIQID = 4203;
    public const long _TIME_MAX_COUNT = 4204;
    public const long _TIME_ABLE_INSTFILL = 4205;
    public const long _TIME_COST_PER1GOLD = 4206;

    // Disposition_Farm
    public const long _DISF_ID = 4300;
    /// <summary>
    /// The three Disposition tables have the same seven columns at the same offsets, one hundred
    /// apart. The term, for example, is 4306 for the farm, 4406 for silver and 4506 for iron. A
    /// column added to one of them breaks this unless the others get it at the same offset.
    /// </summary>
    public const long _DISF_PROVINCE = 4301;
    public const long _DISF_LAYER = 4302;
    public const long _DISF_POS = 4303;
    public const long _DISF_SPR = 4304;
    public const long _DISF_OUTPUT = 4305;
    public const long _DISF_TERM = 4306;

    // Disposition_Silver
    public const long _DISS_ID = 4400;
    /// <summary>
    /// The prefixes of the three tables differ in the fourth letter only: DISF, DISS and DISI. A
    /// slip there compiles and gives a column of another table.
    /// </summary>
    public const long _DISS_PROVINCE = 4401;
    public const long _DISS_LAYER = 4402;
    public const long _DISS_POS = 4403;
    public const long _DISS_SPR = 4404;
    public const long _DISS_OUTPUT = 4405;
    public const long _DISS_TERM = 4406;

    // Disposition_Iron
    public const long _DISI_ID = 4500;
    public const long _DISI_PROVINCE = 4501;
    public const long _DISI_LAYER = 4502;
    public const long _DISI_POS = 4503;
    public const long _DISI_SPR = 4504;
    public const long _DISI_OUTPUT = 4505;
    public const long _DISI_TERM = 4506;

    // LocalBldPos
    public const long _LOCAL_BLD_POS_ID = 4600;
    /// <summary>
    /// Three numbers and no link to _BLD_BASE_XPOS and _BLD_BASE_YPOS at 1106 and 1107, which are
    /// columns of another table.
    /// </summary>
    public const long _LOCAL_BLD_POS_X = 4601;
    public const long _LOCAL_BLD_POS_Y = 4602;

    // Skill_GetActive
    public const long _GASK_ID = 4700;
    public const long _GASK_TYPE = 4701;
    /// <summary>
    /// The second ASK in the name is a column, not the prefix _ASK_ of the table Skill_Active at
    /// 2300.
    /// </summary>
    public const long _GASK_ASK = 4702;

    // LocalEstate
    public const long _LOCAL_ESTATE_ID = 4800;
    public const long _LOCAL_ESTATE_X = 4801;
    public const long _LOCAL_ESTATE_Y = 4802;
    /// <summary>
    /// The fourth column is USER_SPR here but plain SPR in the three estate tables from 5300 to
    /// 5500. The offsets match, the names don't.
    /// </summary>
    public const long _LOCAL_ESTATE_USER_SPR = 4803;

    // LocalEstateImg
    public const long _LOCAL_ESTATE_IMG_ID = 4900;
    /// <summary>
    /// The prefix _LOCAL_ESTATE_ begins the names of five blocks: 4800, 4900, 5300, 5400 and 5500.
    /// To pick this one, match _LOCAL_ESTATE_IMG_ as a whole.
    /// </summary>
    public const long _LOCAL_ESTATE_IMG_PATH = 4901;

    // Stipend
    public const long _STIPEND_ID = 5000;
    public const long _STIPEND_NAME = 5001;
    public const long _STIPEND_DESC = 5002;
    public const long _STIPEND_GET = 5003;
    public const long _STIPEND_REQ_FAME = 5004;
    public const long _STIPEND_REQ_CASTLELV = 5005;
    public const long _STIPEND_DROP_TR_SLOT = 5006;
    public const long _STIPEND_DROP_CMD_SLOT = 5007;
    /// <summary>
    /// This requirement is apart from the other two, which are 5004 and 5005, because the DROP
    /// columns 5006 and 5007 come in between. A range of numbers doesn't give all the REQ columns.
    /// </summary>
    public const long _STIPEND_REQ_JUSTICE = 5008;

    // Description
    public const long _DESC_CONTROL = 5100;
    /// <summary>
    /// In this block the ID is the second number, 5101, after _DESC_CONTROL at 5100. Code that
    /// takes the base for the ID would read the control.
    /// </summary>
    public const long _DESC_ID = 5101;
    public const long _DESC_PREFAB = 5102;
    public const long _DESC_DETAIL = 5103;

    // ItemPlusProperty
    public const long _IPP_ID = 5200;
    /// <summary>
    /// Offsets 0 to 2 are the same as in AEProperty, which is 2000 higher: 5201 and 7201 are both
    /// ENGNAME. Only this table has a fourth column, the description.
    /// </summary>
    public const long _IPP_ENGNAME = 5201;
    public const long _IPP_KORNAME = 5202;
    public const long _IPP_DESC = 5203;

    // LocalEstate_Iron
    public const long _LOCAL_ESTATE_IRON_ID = 5300;
    /// <summary>
    /// The estate tables come in the order iron, silver, farm at 5300, 5400 and 5500. The
    /// Disposition tables have farm, silver, iron at 4300, 4400 and 4500. One index for both series
    /// would exchange farm and iron, and only silver would come out right.
    /// </summary>
    public const long _LOCAL_ESTATE_IRON_X = 5301;
    public const long _LOCAL_ESTATE_IRON_Y = 5302;
    public const long _LOCAL_ESTATE_IRON_SPR = 5303;

    // LocalEstate_Silver
    public const long _LOCAL_ESTATE_SILVER_ID = 5400;
    public const long _LOCAL_ESTATE_SILVER_X = 5401;
    public const long _LOCAL_ESTATE_SILVER_Y = 5402;
    public const long _LOCAL_ESTATE_SILVER_SPR = 5403;

    // LocalEstate_Farm
    public const long _LOCAL_ESTATE_FARM_ID = 5500;
    /// <summary>
    /// The offsets 0 to 3 are the same in all three estate tables, so the X of iron, silver and
    /// farm is 5301, 5401 and 5501.
    /// </summary>
    public const long _LOCAL_ESTATE_FARM_X = 5501;
    public const long _LOCAL_ESTATE_FARM_Y = 5502;
    public const long _LOCAL_ESTATE_FARM_SPR = 5503;

    // HUDMenu
    public const long _HUDMENU_ID = 5600;
    public const long _HUDMENU_BUILDING_ID = 5601;
    public const long _HUDMENU_BUILDING_LV = 5602;
    /// <summary>
    /// The name has PRFABNAME, while _MSGS_PREFAB and _DESC_PREFAB have the word in full. A search
    /// for PREFAB doesn't find this column.
    /// </summary>
    public const long _HUDMENU_PRFABNAME = 5603;
    public const long _HUDMENU_USE = 5604;

    // Quest
    public const long _QUSET_ID = 5700;
    /// <summary>
    /// The names from here on start with _QUEST_, but the ID at 5700 starts with _QUSET_. A filter
    /// on _QUEST_ therefore returns 53 of the block's 54 columns and leaves out the ID.
    /// </summary>
    public const long _QUEST_NAME = 5701;
    public const long _QUEST_REQ_LV = 5702;
    public const long _QUEST_TYPE = 5703;
    public const long _QUEST_CLASS_LV = 5704;
    public const long _QUEST_COUNT = 5705;
    public const long _QUEST_INFO = 5706;
    public const long _QUEST_OBJECT = 5707;
    public const long _QUEST_REWARD = 5708;
    public const long _QUEST_STRING = 5709;
    public const long _QUEST_CLIENT = 5710;
    public const long _QUEST_CLIENT_SORT = 5711;
    public const long _QUEST_CLIENT_TYPE = 5712;
    public const long _QUEST_CLIENT_VALUE = 5713;
    /// <summary>
    /// Two conditions of three columns each: sort, type and value. Condition n starts at 5711 + 3 *
    /// n, so the second is 5717 to 5719.
    /// </summary>
    public const long _QUEST_REQ_SORT1 = 5714;
    public const long _QUEST_REQ_TYPE1 = 5715;
    public const long _QUEST_REQ_VALUE1 = 5716;
    public const long _QUEST_REQ_SORT2 = 5717;
    public const long _QUEST_REQ_TYPE2 = 5718;
    public const long _QUEST_REQ_VALUE2 = 5719;
    public const long _QUEST_START_TYPE = 5720;
    public const long _QUEST_FINISH_EVENT = 5721;
    public const long _QUEST_END_TYPE = 5722;
    public const long _QUEST_START_TIME = 5723;
    public const long _QUEST_LIMIT_TIME = 5724;
    /// <summary>
    /// The same three columns as for REQ, but with COM in the name. Group n starts at 5722 + 3 * n,
    /// which is 5725 and 5728, eleven numbers after the REQ group of the same n.
    /// </summary>
    public const long _QUEST_COM_SORT1 = 5725;
    public const long _QUEST_COM_TYPE1 = 5726;
    public const long _QUEST_COM_VALUE1 = 5727;
    public const long _QUEST_COM_SORT2 = 5728;
    public const long _QUEST_COM_TYPE2 = 5729;
    public const long _QUEST_COM_VALUE2 = 5730;
    public const long _QUEST_RETURN_CMD = 5731;
    public const long _QUEST_RETURN_CMD_VALUE = 5732;
    public const long _QUEST_RETURN_ITEM = 5733;
    public const long _QUEST_RETURN_ITEM_VALUE = 5734;
    /// <summary>
    /// Three pairs of type and value. Type n is 5733 + 2 * n and its value is one higher, so the
    /// third pair is 5739 and 5740. The returns of a commander and an item before them are pairs
    /// too, but with the ending _VALUE and no digit.
    /// </summary>
    public const long _QUEST_RETURN_TYPE1 = 5735;
    public const long _QUEST_RETURN_VALUE1 = 5736;
    public const long _QUEST_RETURN_TYPE2 = 5737;
    public const long _QUEST_RETURN_VALUE2 = 5738;
    public const long _QUEST_RETURN_TYPE3 = 5739;
    public const long _QUEST_RETURN_VALUE3 = 5740;
    public const long _QUEST_TU_START_CON = 5741;
    public const long _QUEST_TU_START_VAR = 5742;
    public const long _QUEST_TU_EVENT_NAME = 5743;
    public const long _QUEST_GUI_NAME = 5744;
    public const long _QUEST_GUI_CON_NAME = 5745;
    public const long _QUEST_COMPLETE_TYPE = 5746;
    public const long _QUEST_ARROW_XPOS = 5747;
    public const long _QUEST_ARROW_YPOS = 5748;
    public const long _QUEST_REPEAT_TYPE = 5749;
    public const long _QUEST_FIN_COUNT = 5750;
    public const long _QUEST_GRADE = 5751;
    public const long _QUEST_USE_OPTION = 5752;
    /// <summary>
    /// The block ends at 5753. The next one starts at 5900, so no column here has a number from
    /// 5800 to 5899.
    /// </summary>
    public const long _QUEST_ENABLE_OPTION = 5753;

    // Dungeon
    public const long _DG_ID = 5900;
    public const long _DG_NAME = 5901;
    public const long _DG_NAT_ID = 5902;
    public const long _DG_REQ_NAT_ID = 5903;
    public const long _DG_REQ_TPOS_ID = 5904;
    public const long _DG_REQ_ITEM = 5905;
    public const long _DG_REQ_ITEM_COUNT = 5906;
    public const long _DG_REQ_ORDER = 5907;
    public const long _DG_MODE = 5908;
    public const long _DG_PLAYER_XPOS = 5909;
    public const long _DG_PLAYER_YPOS = 5910;
    public const long _DG_NPC_XPOS = 5911;
    public const long _DG_NPC_YPOS = 5912;
    public const long _DG_SHIELD_XPOS = 5913;
    public const long _DG_SHIELD_YPOS = 5914;
    public const long _DG_MAP_PATH = 5915;
    public const long _DG_SHIELD_SP_PATH = 5916;
    public const long _DG_NPC_ENTER_INTER = 5917;
    public const long _DG_NPC_GROUP_INTER = 5918;
    public const long _DG_SHIELD_HP = 5919;
    public const long _DG_MAX_USER = 5920;
    public const long _DG_CMD_REQLV = 5921;
    public const long _DG_CLEAR_COUNT = 5922;
    public const long _DG_REQ_TIME = 5923;
    public const long _DG_RETURN_SILVER = 5924;
    public const long _DG_DROP_FAME = 5925;
    public const long _DG_DROP_FOOD = 5926;
    public const long _DG_DROP_ORDER = 5927;
    public const long _DG_DROP_SILVER = 5928;
    /// <summary>
    /// Five pairs of item and PRO. Item n is 5927 + 2 * n, so the fifth pair is 5937 and 5938.
    /// </summary>
    public const long _DG_DROPITEM_1 = 5929;
    public const long _DG_DROPITEM_PRO_1 = 5930;
    public const long _DG_DROPITEM_2 = 5931;
    public const long _DG_DROPITEM_PRO_2 = 5932;
    public const long _DG_DROPITEM_3 = 5933;
    public const long _DG_DROPITEM_PRO_3 = 5934;
    public const long _DG_DROPITEM_4 = 5935;
    public const long _DG_DROPITEM_PRO_4 = 5936;
    public const long _DG_DROPITEM_5 = 5937;
    public const long _DG_DROPITEM_PRO_5 = 5938;
    public const long _DG_RETURN_JEWEL = 5939;
    public const long _DG_RETURN_IRON_1 = 5940;
    public const long _DG_RETURN_IRON_2 = 5941;
    public const long _DG_MINREQ_LEVEL = 5942;
    public const long _DG_MAXREQ_LEVEL = 5943;
    /// <summary>
    /// Three pairs of item and count at 5942 + 2 * n, where the digits have a leading zero. In the
    /// drop columns above, the digit stands alone, so the two families need different formats if
    /// their names are built from an index.
    /// </summary>
    public const long _DG_RETURN_ITEM_01 = 5944;
    public const long _DG_RETURN_ITEM_COUNT_01 = 5945;
    public const long _DG_RETURN_ITEM_02 = 5946;
    public const long _DG_RETURN_ITEM_COUNT_02 = 5947;
    public const long _DG_RETURN_ITEM_03 = 5948;
    public const long _DG_RETURN_ITEM_COUNT_03 = 5949;
    /// <summary>
    /// A second prefix, _DGE_, starts in the middle of the Dungeon block. Its five drop pairs
    /// repeat those of _DG_ 21 numbers higher: 5929 becomes 5950 and 5938 becomes 5959.
    /// </summary>
    public const long _DGE_DROPITEM_1 = 5950;
    public const long _DGE_DROPITEM_PRO_1 = 5951;
    public const long _DGE_DROPITEM_2 = 5952;
    public const long _DGE_DROPITEM_PRO_2 = 5953;
    public const long _DGE_DROPITEM_3 = 5954;
    public const long _DGE_DROPITEM_PRO_3 = 5955;
    public const long _DGE_DROPITEM_4 = 5956;
    public const long _DGE_DROPITEM_PRO_4 = 5957;
    public const long _DGE_DROPITEM_5 = 5958;
    public const long _DGE_DROPITEM_PRO_5 = 5959;
    /// <summary>
    /// The distance of 21 doesn't hold for the returned item: _DG_RETURN_ITEM_01 is 5944 and this
    /// is 5960, 16 higher. There is also just one such pair with _DGE_, while _DG_ has three.
    /// </summary>
    public const long _DGE_RETURN_ITEM_01 = 5960;
    public const long _DGE_RETURN_ITEM_COUNT_01 = 5961;

    public const long _SVR_SID = 6000;
    public const long _SVR_GRP = 6001;
    public const long _SVR_SNAME = 6002;
    public const long _SVR_TYPE = 6003;
    public const long _SVR_IP = 6004;
    /// <summary>
    /// Like all values here, 6005 is the number of a column and not its content. The port itself
    /// has to be read from a row of the data.
    /// </summary>
    public const long _SVR_PORT = 6005;
    public const long _SVR_FLAG = 6006;
    /// <summary>
    /// A new hundred begins here, although no blank line separates it from the _SVR_ columns. The
    /// two prefixes share neither a base nor any offsets with a common meaning.
    /// </summary>
    public const long _NPCP_ID = 6100;
    public const long _NPCP_PATK = 6101;
    public const long _NPCP_PDEF = 6102;
    public const long _NPCP_TATK = 6103;
    public const long _NPCP_TDEF = 6104;
    public const long _NPCP_FORCE = 6105;

    // GuildFlag
    public const long _GFG_ID = 6200;
    public const long _GFG_IMG_PATH = 6201;
    public const long _GFG_BUY_LV = 6202;
    public const long _GFG_REQ_GPOINT = 6203;

    // GuildExp
    public const long _GLDEXP_ID = 6300;
    /// <summary>
    /// The block has both a prefix and a column with EXP in it. The table GuildSkillExp has its own
    /// at 6501, _GLDSKLE_EXP, which belongs to skills.
    /// </summary>
    public const long _GLDEXP_EXP = 6301;
    public const long _GLDEXP_COUNT = 6302;

    // GuildSkill
    public const long _GLDSKL_ID = 6400;
    public const long _GLDSKL_NAME = 6401;
    public const long _GLDSKL_DESC = 6402;
    public const long _GLDSKL_DIVID = 6403;
    /// <summary>
    /// CURLV and MAXLV are written without an inner underscore here and in StipendTech, but as
    /// CUR_LV and MAX_LV in the first block and in Formation. The same idea thus has two spellings,
    /// and a suffix search has to allow for both.
    /// </summary>
    public const long _GLDSKL_CURLV = 6404;
    public const long _GLDSKL_MAXLV = 6405;
    public const long _GLDSKL_LV_VALUE = 6406;
    public const long _GLDSKL_COST_VALUE = 6407;
    public const long _GLDSKL_REQ_PRES = 6408;
    public const long _GLDSKL_ICON = 6409;
    public const long _GLDSKL_PBUF = 6410;

    // GuildSkillExp
    public const long _GLDSKLE_ID = 6500;
    /// <summary>
    /// The prefix of this table differs from that of GuildSkill by one letter, E. Searching for
    /// _GLDSKL without the underscore at its end returns the columns of both.
    /// </summary>
    public const long _GLDSKLE_EXP = 6501;

    // GuildMGrade
    public const long _GLDMG_ID = 6600;
    public const long _GLDMG_NAME = 6601;

    // PBuff
    public const long _PBUFF_ID = 6700;
    public const long _PBUFF_NAME = 6701;
    public const long _PBUFF_TYPE = 6702;
    public const long _PBUFF_ICON = 6703;
    /// <summary>
    /// Three pairs of variable and value. Variable n is 6702 + 2 * n and its value is one higher,
    /// so the third pair is 6708 and 6709.
    /// </summary>
    public const long _PBUFF_VAR1 = 6704;
    public const long _PBUFF_VALUE1 = 6705;
    public const long _PBUFF_VAR2 = 6706;
    public const long _PBUFF_VALUE2 = 6707;
    public const long _PBUFF_VAR3 = 6708;
    public const long _PBUFF_VALUE3 = 6709;
    /// <summary>
    /// The four columns from 6710 to 6713 have _PBUF_ with one F, while the rest of the block has
    /// _PBUFF_. A filter on the longer prefix returns 16 of the 20 columns. The number range 6700
    /// to 6719 returns them all.
    /// </summary>
    public const long _PBUF_TIMELINE = 6710;
    public const long _PBUF_MINUTE = 6711;
    public const long _PBUF_LIFEMINUTE = 6712;
    public const long _PBUF_OVERLAP = 6713;
    public const long _PBUFF_DESC = 6714;
    public const long _PBUFF_SPECIALON = 6715;
    public const long _PBUFF_SPECIALOFF = 6716;
    public const long _PBUFF_INFO_VIEW = 6717;
    public const long _PBUFF_EMPTY = 6718;
    public const long _PBUFF_AE_BUFF = 6719;

    // PBuffVar
    public const long _PBUFFVAR_ID = 6800;
    /// <summary>
    /// PBuffVar is a table of its own. Its _PBUFFVAR_VAR at 6802 is easily taken for _PBUFF_VAR1 at
    /// 6704, which is a column of PBuff.
    /// </summary>
    public const long _PBUFFVAR_NAME = 6801;
    public const long _PBUFFVAR_VAR = 6802;

    // StipendTech
    public const long _STPDT_ID = 7000;
    public const long _STPDT_NAME = 7001;
    public const long _STPDT_DESC = 7002;
    public const long _STPDT_TYPE = 7003;
    public const long _STPDT_ICON = 7004;
    /// <summary>
    /// Spelled DVDID, while other tables have DIVID, such as _GLDSKL_DIVID at 6403. The column's
    /// name in the generated table follows this spelling.
    /// </summary>
    public const long _STPDT_DVDID = 7005;
    public const long _STPDT_CURLV = 7006;
    public const long _STPDT_MAXLV = 7007;
    public const long _STPDT_BTL_POINT = 7008;
    public const long _STPDT_BLD_POINT = 7009;
    public const long _STPDT_REQ_SPAWN = 7010;
    public const long _STPDT_PBUF = 7011;
    public const long _STPDT_IMAGE_POS = 7012;

    // CommanderSetInfo
    public const long _CSI_ID = 7100;
    public const long _CSI_NAME = 7101;
    public const long _CSI_DESC = 7102;
    /// <summary>
    /// Six commanders at 7102 + n, up to 7108. Number 7109 is the nation, so a seventh commander
    /// couldn't continue the run without moving other columns.
    /// </summary>
    public const long _CSI_CMD1 = 7103;
    public const long _CSI_CMD2 = 7104;
    public const long _CSI_CMD3 = 7105;
    public const long _CSI_CMD4 = 7106;
    public const long _CSI_CMD5 = 7107;
    public const long _CSI_CMD6 = 7108;
    public const long _CSI_NATION = 7109;
    public const long _CSI_CAE = 7110;
    public const long _CSI_CAE_DESC = 7111;

    // AEProperty
    public const long _AP_ID = 7200;
    /// <summary>
    /// The offsets are those of ItemPlusProperty without its description, so 7203 is unused where
    /// 5203 is not.
    /// </summary>
    public const long _AP_ENGNAME = 7201;
    public const long _AP_KORNAME = 7202;

    // Country
    public const long _COUNTRY_ID = 7300;
    public const long _COUNTRY_NAME = 7301;
    public const long _COUNTRY_SPRO = 7302;
    public const long _COUNTRY_DESC = 7303;
    public const long _COUNTRY_FLAG_PATH = 7304;

    /// <summary>
    /// This block has a name at its base and no ID. It falls into three families by prefix or
    /// ending: TYPE from 7401 to 7414, DROP from 7415 to 7419 and VALUE from 7420 to 7427.
    /// </summary>
    public const long _TRES_NAME = 7400;
    public const long _TRES_TYPE_WEAPON = 7401;
    public const long _TRES_TYPE_ARMOR = 7402;
    public const long _TRES_TYPE_ACCESSORY = 7403;
    public const long _TRES_TYPE_VEHICLE = 7404;
    public const long _TRES_TYPE_HELMET = 7405;
    public const long _TRES_TYPE_CAPE = 7406;
    public const long _TRES_TYPE_SILVER = 7407;
    public const long _TRES_TYPE_IRON = 7408;
    public const long _TRES_TYPE_GOLD = 7409;
    public const long _TRES_TYPE_FOOD = 7410;
    public const long _TRES_TYPE_ORDER = 7411;
    public const long _TRES_TYPE_COMPETE = 7412;
    public const long _TRES_TYPE_PIECE = 7413;
    public const long _TRES_TYPE_JACKPOT = 7414;
    /// <summary>
    /// Five columns with _TRES_DROP_ follow each other here. A sixth, _TRES_DROP_ITEM, is at 7428
    /// behind the values, so a search for the prefix returns one more than the range 7415 to 7419.
    /// </summary>
    public const long _TRES_DROP_GENERAL = 7415;
    public const long _TRES_DROP_QUALITY = 7416;
    public const long _TRES_DROP_NAMED = 7417;
    public const long _TRES_DROP_RARE = 7418;
    public const long _TRES_DROP_LEGEND = 7419;
    /// <summary>
    /// A value is 13 numbers above its type: silver is 7407 and 7420, jackpot 7414 and 7427. It
    /// holds for these eight only. The six types from weapon to cape have no value, and 7401 + 13
    /// is 7414, the jackpot type.
    /// </summary>
    public const long _TRES_SILVER_VALUE = 7420;
    public const long _TRES_IRON_VALUE = 7421;
    public const long _TRES_GOLD_VALUE = 7422;
    public const long _TRES_FOOD_VALUE = 7423;
    public const long _TRES_ORDER_VALUE = 7424;
    public const long _TRES_COMPETE_VALUE = 7425;
    public const long _TRES_PIECE_VALUE = 7426;
    public const long _TRES_JACKPOT_VALUE = 7427;
    public const long _TRES_DROP_ITEM = 7428;

    // Halidom
    public const long _HALIDOM_ID = 7500;
    public const long _HALIDOM_NAME = 7501;
    public const long _HALIDOM_ICON = 7502;
    public const long _HALIDOM_GRADE = 7503;

    // HalidomSet
    public const long _HALISET_ID = 7600;
    public const long _HALISET_NAME = 7601;
    public const long _HALISET_DESC = 7602;
    /// <summary>
    /// Three pairs of item and PRO. Item n is 7601 + 2 * n, so the third pair is 7607 and 7608.
    /// </summary>
    public const long _HALISET_RETURN_ITEM1 = 7603;
    public const long _HALISET_ITEM_PRO1 = 7604;
    public const long _HALISET_RETURN_ITEM2 = 7605;
    public const long _HALISET_ITEM_PRO2 = 7606;
    public const long _HALISET_RETURN_ITEM3 = 7607;
    public const long _HALISET_ITEM_PRO3 = 7608;

    // GWar
    public const long _GWAR_OBJ_ID = 7700;
    public const long _GWAR_OBJ_NAME = 7701;
    public const long _GWAR_OBJ_SPIPATH_I = 7702;
    public const long _GWAR_OBJ_SPIPATH_L = 7703;
    public const long _GWAR_OBJ_SPIPATH_N = 7704;
    public const long _GWAR_OBJ_SPIPATH_R = 7705;
    public const long _GWAR_OBJ_GAIN_SND = 7706;
    public const long _GWAR_OBJ_USEBUF = 7707;

    // CMDMastery
    public const long _CMDMSTR_ID = 7800;
    public const long _CMDMSTR_NAME = 7801;
    public const long _CMDMSTR_ICON = 7802;
    public const long _CMDMSTR_DESC = 7803;
    /// <summary>
    /// Ten requirements at 7803 + n, from 7804 to 7813.
    /// </summary>
    public const long _CMDMSTR_REQ_1 = 7804;
    public const long _CMDMSTR_REQ_2 = 7805;
    public const long _CMDMSTR_REQ_3 = 7806;
    public const long _CMDMSTR_REQ_4 = 7807;
    public const long _CMDMSTR_REQ_5 = 7808;
    public const long _CMDMSTR_REQ_6 = 7809;
    public const long _CMDMSTR_REQ_7 = 7810;
    public const long _CMDMSTR_REQ_8 = 7811;
    public const long _CMDMSTR_REQ_9 = 7812;
    public const long _CMDMSTR_REQ_10 = 7813;

    // CMDProvide
    public const long _CMDPRV_ID = 7900;
    public const long _CMDPRV_NAME = 7901;
    public const long _CMDPRV_ICON = 7902;
    /// <summary>
    /// This table has no description, so its requirements start one offset earlier than in
    /// CMDMastery, at 7902 + n. Adding 100 to a number of that block gives the neighbour: 7804 +
    /// 100 is 7904, which is _CMDPRV_REQ_2.
    /// </summary>
    public const long _CMDPRV_REQ_1 = 7903;
    public const long _CMDPRV_REQ_2 = 7904;
    public const long _CMDPRV_REQ_3 = 7905;
    public const long _CMDPRV_REQ_4 = 7906;
    public const long _CMDPRV_REQ_5 = 7907;
    public const long _CMDPRV_REQ_6 = 7908;
    public const long _CMDPRV_REQ_7 = 7909;
    public const long _CMDPRV_REQ_8 = 7910;
    public const long _CMDPRV_REQ_9 = 7911;
    public const long _CMDPRV_REQ_10 = 7912;

    // GaBldgList
    public const long _GA_BLD_BASE_ID = 8000;
    public const long _GA_BLD_BASE_NAME = 8001;
    public const long _GA_BLD_BASE_DESC = 8002;
    public const long _GA_BLD_BASE_INFO_FILENAME = 8003;
    /// <summary>
    /// The first four offsets are the same as in BldBase. From here they part, as that table has
    /// _BLD_BASE_INFO_COLNAME at 1104 and the castle level at 1105, while here the level is 8004.
    /// </summary>
    public const long _GA_BLD_REQ_CASTLE_LV = 8004;
    public const long _GA_BLD_BASE_XPOS = 8005;
    public const long _GA_BLD_BASE_YPOS = 8006;
    public const long _GA_BLD_SPR_1 = 8007;
    public const long _GA_BLD_SPR_REQ_1 = 8008;
    public const long _GA_BLD_UI_IMG_PATH = 8009;

    // GaCastle
    public const long _GA_CASTLE_LV = 8100;
    /// <summary>
    /// The four tables GaCastle, GaMine, GaCraft and GaLegacy have LV at offset 0 and REQEXP at
    /// offset 1, for example 8101 and 8401. Their base number is a level and not an ID. Only the
    /// first two have GETEXP at offset 2.
    /// </summary>
    public const long _GA_CASTLE_REQEXP = 8101;
    public const long _GA_CASTLE_GETEXP = 8102;
    public const long _GA_CASTLE_REQFOOD = 8103;
    public const long _GA_CASTLE_GETITEM = 8104;
    public const long _GA_CASTLE_GETITEM_COUNT = 8105;

    // GaMine
    public const long _GA_MINE_LV = 8200;
    public const long _GA_MINE_REQEXP = 8201;
    public const long _GA_MINE_GETEXP = 8202;
    /// <summary>
    /// Four groups of four, where group n starts at 8199 + 4 * n. It has the food, what is
    /// returned, the level and the experience, so group 3 is 8211 to 8214.
    /// </summary>
    public const long _GA_MINE_REQFOOD1 = 8203;
    public const long _GA_MINE_SILVER1 = 8204;
    public const long _GA_MINE_REQ_LV1 = 8205;
    public const long _GA_MINE_REQ_EXP1 = 8206;
    public const long _GA_MINE_REQFOOD2 = 8207;
    public const long _GA_MINE_SILVER2 = 8208;
    public const long _GA_MINE_REQ_LV2 = 8209;
    public const long _GA_MINE_REQ_EXP2 = 8210;
    public const long _GA_MINE_REQFOOD3 = 8211;
    /// <summary>
    /// The second place in a group changes its meaning. In groups 1 and 2 it is SILVER, 8204 and
    /// 8208, and in groups 3 and 4 it is ITEM, 8212 and 8216. Code that loops over the groups has
    /// to treat the two halves differently.
    /// </summary>
    public const long _GA_MINE_ITEM3 = 8212;
    public const long _GA_MINE_REQ_LV3 = 8213;
    public const long _GA_MINE_REQ_EXP3 = 8214;
    public const long _GA_MINE_REQFOOD4 = 8215;
    public const long _GA_MINE_ITEM4 = 8216;
    public const long _GA_MINE_REQ_LV4 = 8217;
    public const long _GA_MINE_REQ_EXP4 = 8218;
    public const long _GA_MINE_GETITEM = 8219;
    public const long _GA_MINE_GETITEM_COUNT = 8220;

    // GaCraft
    public const long _GA_CRAFT_LV = 8300;
    public const long _GA_CRAFT_REQEXP = 8301;
    /// <summary>
    /// The steps count from 2, and there is no column for step 1. Level n is 8298 + 2 * n with its
    /// experience one higher, so step 4 is 8306 and 8307. With n = 1 the sum is 8300, the table's
    /// own level.
    /// </summary>
    public const long _GA_DCP_REQ_LV2 = 8302;
    public const long _GA_DCP_REQ_EXP2 = 8303;
    public const long _GA_DCP_REQ_LV3 = 8304;
    public const long _GA_DCP_REQ_EXP3 = 8305;
    public const long _GA_DCP_REQ_LV4 = 8306;
    public const long _GA_DCP_REQ_EXP4 = 8307;
    public const long _GA_MNF_ITEM_GRADE = 8308;
    /// <summary>
    /// The same three steps for MNF, here at 8305 + 2 * n, so step 4 is 8313 and 8314. The grade at
    /// 8308 stands between the two runs, which makes them 7 apart and not 6.
    /// </summary>
    public const long _GA_MNF_REQ_LV2 = 8309;
    public const long _GA_MNF_REQ_EXP2 = 8310;
    public const long _GA_MNF_REQ_LV3 = 8311;
    public const long _GA_MNF_REQ_EXP3 = 8312;
    public const long _GA_MNF_REQ_LV4 = 8313;
    public const long _GA_MNF_REQ_EXP4 = 8314;

    // GaLegacy
    public const long _GA_LEGACY_LV = 8400;
    public const long _GA_LEGACY_REQEXP = 8401;

    // GuildTotalWar
    public const long _GTWAR_ID = 8500;
    public const long _GTWAR_COUNT = 8501;
    public const long _GTWAR_RANK = 8502;
    public const long _GTWAR_G_NAME = 8503;
    public const long _GTWAR_G_FLAG_NAME = 8504;
    public const long _GTWAR_G_FLAG_IMG = 8505;
    public const long _GTWAR_G_SERVER = 8506;
    public const long _GTWAR_G_NAT = 8507;
    public const long _GTWAR_G_ALL_POWAR = 8508;
    public const long _GTWAR_G_LEADER_NAME = 8509;
    public const long _GTWAR_G_LEADER_IMG = 8510;
    /// <summary>
    /// Fifteen users at 8510 + n, up to 8525. For n = 0 the number is the leader's image, 8510.
    /// </summary>
    public const long _GTWAR_G_JOIN_USER_1 = 8511;
    public const long _GTWAR_G_JOIN_USER_2 = 8512;
    public const long _GTWAR_G_JOIN_USER_3 = 8513;
    public const long _GTWAR_G_JOIN_USER_4 = 8514;
    public const long _GTWAR_G_JOIN_USER_5 = 8515;
    public const long _GTWAR_G_JOIN_USER_6 = 8516;
    public const long _GTWAR_G_JOIN_USER_7 = 8517;
    public const long _GTWAR_G_JOIN_USER_8 = 8518;
    public const long _GTWAR_G_JOIN_USER_9 = 8519;
    public const long _GTWAR_G_JOIN_USER_10 = 8520;
    public const long _GTWAR_G_JOIN_USER_11 = 8521;
    public const long _GTWAR_G_JOIN_USER_12 = 8522;
    public const long _GTWAR_G_JOIN_USER_13 = 8523;
    public const long _GTWAR_G_JOIN_USER_14 = 8524;
    public const long _GTWAR_G_JOIN_USER_15 = 8525;

    // GAWCompensate
    public const long _GAW_USER_RANK_ID = 8700;
    /// <summary>
    /// Twenty ranks at 8700 + n, so rank and offset are equal: rank 5 is 8705. Number 8700 is the
    /// column of the user's rank, not a rank 0.
    /// </summary>
    public const long _GAW_GUILD_RANK_1 = 8701;
    public const long _GAW_GUILD_RANK_2 = 8702;
    public const long _GAW_GUILD_RANK_3 = 8703;
    public const long _GAW_GUILD_RANK_4 = 8704;
    public const long _GAW_GUILD_RANK_5 = 8705;
    public const long _GAW_GUILD_RANK_6 = 8706;
    public const long _GAW_GUILD_RANK_7 = 8707;
    public const long _GAW_GUILD_RANK_8 = 8708;
    public const long _GAW_GUILD_RANK_9 = 8709;
    public const long _GAW_GUILD_RANK_10 = 8710;
    public const long _GAW_GUILD_RANK_11 = 8711;
    public const long _GAW_GUILD_RANK_12 = 8712;
    public const long _GAW_GUILD_RANK_13 = 8713;
    public const long _GAW_GUILD_RANK_14 = 8714;
    public const long _GAW_GUILD_RANK_15 = 8715;
    public const long _GAW_GUILD_RANK_16 = 8716;
    public const long _GAW_GUILD_RANK_17 = 8717;
    public const long _GAW_GUILD_RANK_18 = 8718;
    public const long _GAW_GUILD_RANK_19 = 8719;
    public const long _GAW_GUILD_RANK_20 = 8720;

    // ValidPosition
    public const long _VP_ID = 8800;
    public const long _VP_NAME = 8801;
    /// <summary>
    /// Fifteen positions at 8801 + n, up to 8816. The next number, 8817, is _VP_CMD_PROTECT and not
    /// a sixteenth position.
    /// </summary>
    public const long _VP_MAIN_POS1 = 8802;
    public const long _VP_MAIN_POS2 = 8803;
    public const long _VP_MAIN_POS3 = 8804;
    public const long _VP_MAIN_POS4 = 8805;
    public const long _VP_MAIN_POS5 = 8806;
    public const long _VP_MAIN_POS6 = 8807;
    public const long _VP_MAIN_POS7 = 8808;
    public const long _VP_MAIN_POS8 = 8809;
    public const long _VP_MAIN_POS9 = 8810;
    public const long _VP_MAIN_POS10 = 8811;
    public const long _VP_MAIN_POS11 = 8812;
    public const long _VP_MAIN_POS12 = 8813;
    public const long _VP_MAIN_POS13 = 8814;
    public const long _VP_MAIN_POS14 = 8815;
    public const long _VP_MAIN_POS15 = 8816;
    public const long _VP_CMD_PROTECT = 8817;

    // GAResolution
    public const long _GA_RESOL_ID = 8900;
    public const long _GA_RESOL_NAME = 8901;
    public const long _GA_RESOL_STRING = 8902;
    public const long _GA_RESOL_SCRIPT = 8903;
    public const long _GA_RESOL_MET1 = 8904;
    public const long _GA_RESOL_MET2 = 8905;
    public const long _GA_RESOL_MET3 = 8906;
    public const long _GA_RESOL_MET4 = 8907;
    public const long _GA_RESOL_MET5 = 8908;
    /// <summary>
    /// This column breaks the run. MET1 to MET5 are 8903 + n, but for n = 6 that sum is 8909, which
    /// is this one, while _GA_RESOL_MET6 is 8910.
    /// </summary>
    public const long _GA_RESOL_MET4_T = 8909;
    public const long _GA_RESOL_MET6 = 8910;
    public const long _GA_RESOL_ONOFF = 8911;

    // BanSkill
    public const long _BS_ID = 9000;
    public const long _BS_NAME = 9001;
    /// <summary>
    /// Fifteen columns at 9001 + n, from 9002 to 9016. The name and the ID take the first two
    /// numbers, so the digit is one less than the offset.
    /// </summary>
    public const long _BS_1 = 9002;
    public const long _BS_2 = 9003;
    public const long _BS_3 = 9004;
    public const long _BS_4 = 9005;
    public const long _BS_5 = 9006;
    public const long _BS_6 = 9007;
    public const long _BS_7 = 9008;
    public const long _BS_8 = 9009;
    public const long _BS_9 = 9010;
    public const long _BS_10 = 9011;
    public const long _BS_11 = 9012;
    public const long _BS_12 = 9013;
    public const long _BS_13 = 9014;
    public const long _BS_14 = 9015;
    public const long _BS_15 = 9016;

    // GARaidCompensate
    public const long _GARAID_USER_RANK_ID = 9100;
    public const long _GARAID_USER_RANK_1 = 9101;
    /// <summary>
    /// The guild ranks are 9101 + n, since a user column at 9101 comes first. In GAWCompensate the
    /// same rank has an offset one lower: rank 5 is 9106 here and 8705 there.
    /// </summary>
    public const long _GARAID_GUILD_RANK_1 = 9102;
    public const long _GARAID_GUILD_RANK_2 = 9103;
    public const long _GARAID_GUILD_RANK_3 = 9104;
    public const long _GARAID_GUILD_RANK_4 = 9105;
    public const long _GARAID_GUILD_RANK_5 = 9106;
    public const long _GARAID_GUILD_RANK_6 = 9107;
    public const long _GARAID_GUILD_RANK_7 = 9108;
    public const long _GARAID_GUILD_RANK_8 = 9109;
    public const long _GARAID_GUILD_RANK_9 = 9110;
    public const long _GARAID_GUILD_RANK_10 = 9111;
    public const long _GARAID_GUILD_RANK_11 = 9112;
    public const long _GARAID_GUILD_RANK_12 = 9113;
    public const long _GARAID_GUILD_RANK_13 = 9114;
    public const long _GARAID_GUILD_RANK_14 = 9115;
    public const long _GARAID_GUILD_RANK_15 = 9116;
    public const long _GARAID_GUILD_RANK_16 = 9117;
    public const long _GARAID_GUILD_RANK_17 = 9118;
    public const long _GARAID_GUILD_RANK_18 = 9119;
    public const long _GARAID_GUILD_RANK_19 = 9120;
    public const long _GARAID_GUILD_RANK_20 = 9121;

    // Charge_Quest
    public const long _CHAR_QUEST_NO_ID = 9200;
    /// <summary>
    /// QUEST appears twice because the first is part of the table's prefix. This is the quest's ID,
    /// whereas the number at the base, 9200, is _CHAR_QUEST_NO_ID.
    /// </summary>
    public const long _CHAR_QUEST_QUEST_ID = 9201;
    public const long _CHAR_QUEST_COUNT = 9202;
    public const long _CHAR_QUEST_ACC_CHARGEGOLD = 9203;
    public const long _CHAR_QUEST_RETURN_ITEM_1 = 9204;
    public const long _CHAR_QUEST_RETURN_ITEM_2 = 9205;

    // GuildChaosPos
    public const long _GCPOS_ID = 9300;
    public const long _GCPOS_MAP_ID = 9301;
    public const long _GCPOS_POS_X = 9302;
    public const long _GCPOS_POS_Y = 9303;

    // CMDTranscend
    public const long _CMD_TSD_ID = 9400;
    public const long _CMD_TSD_CMD_TYPE = 9401;
    /// <summary>
    /// Four pairs of item and count at 9400 + 2 * n, so the last pair is 9408 and 9409. The index
    /// has a leading zero in the name.
    /// </summary>
    public const long _CMD_TSD_ITEM_01 = 9402;
    public const long _CMD_TSD_ITEMCOUNT_01 = 9403;
    public const long _CMD_TSD_ITEM_02 = 9404;
    public const long _CMD_TSD_ITEMCOUNT_02 = 9405;
    public const long _CMD_TSD_ITEM_03 = 9406;
    public const long _CMD_TSD_ITEMCOUNT_03 = 9407;
    public const long _CMD_TSD_ITEM_04 = 9408;
    public const long _CMD_TSD_ITEMCOUNT_04 = 9409;

    // CMDRevival
    public const long _CMD_RV_ID = 9500;
    public const long _CMD_RV_CMD_TID = 9501;
    /// <summary>
    /// The item pairs have the same offsets as in CMDTranscend, 100 higher: 9402 becomes 9502. The
    /// column before them differs, as 9401 is a type and 9501 is _CMD_RV_CMD_TID.
    /// </summary>
    public const long _CMD_RV_ITEM_01 = 9502;
    public const long _CMD_RV_ITEMCOUNT_01 = 9503;
    public const long _CMD_RV_ITEM_02 = 9504;
    public const long _CMD_RV_ITEMCOUNT_02 = 9505;
    public const long _CMD_RV_ITEM_03 = 9506;
    public const long _CMD_RV_ITEMCOUNT_03 = 9507;
    public const long _CMD_RV_ITEM_04 = 9508;
    public const long _CMD_RV_ITEMCOUNT_04 = 9509;

    // NationGroup
    public const long _NATG_ID = 9600;
    public const long _NATG_NAME = 9601;
    public const long _NATG_NUM = 9602;
    /// <summary>
    /// The group has requirements of its own. _NAT_REQ_SPAWN and _NAT_REQ_SPAWN_TROOP of the table
    /// Nation are 2209 and 2210 and have the same endings.
    /// </summary>
    public const long _NATG_REQ_SPAWN = 9603;
    public const long _NATG_REQ_SPAWN_TROOP = 9604;
    public const long _NATG_BG = 9605;
    public const long _NATG_IMG_DISPLAY = 9606;
    public const long _NATG_IMG_SPRITE = 9607;
    public const long _NATG_IMG_REPUTE = 9608;
    public const long _NATG_RECOM_POWER = 9609;

    // ItemDrop
    public const long _ITEM_DROP_ID = 9700;
    public const long _ITEM_DROP_NAME = 9701;
    /// <summary>
    /// A rate without a digit, like the one for ingredients after it. It is a different column from
    /// _ITEM_DROP_CONSUMABLE_RATE_1 at 9706, which belongs to a single entry.
    /// </summary>
    public const long _ITEM_DROP_CONSUMABLE_RATE = 9702;
    public const long _ITEM_DROP_INGREDIENT_RATE = 9703;
    /// <summary>
    /// Ten groups of three: the item, its count and its rate. Group n starts at 9701 + 3 * n, so
    /// the tenth is 9731 to 9733.
    /// </summary>
    public const long _ITEM_DROP_CONSUMABLE_1 = 9704;
    public const long _ITEM_DROP_CONSUMABLE_COUNT_1 = 9705;
    public const long _ITEM_DROP_CONSUMABLE_RATE_1 = 9706;
    public const long _ITEM_DROP_CONSUMABLE_2 = 9707;
    public const long _ITEM_DROP_CONSUMABLE_COUNT_2 = 9708;
    public const long _ITEM_DROP_CONSUMABLE_RATE_2 = 9709;
    public const long _ITEM_DROP_CONSUMABLE_3 = 9710;
    public const long _ITEM_DROP_CONSUMABLE_COUNT_3 = 9711;
    public const long _ITEM_DROP_CONSUMABLE_RATE_3 = 9712;
    public const long _ITEM_DROP_CONSUMABLE_4 = 9713;
    public const long _ITEM_DROP_CONSUMABLE_COUNT_4 = 9714;
    public const long _ITEM_DROP_CONSUMABLE_RATE_4 = 9715;
    public const long _ITEM_DROP_CONSUMABLE_5 = 9716;
    public const long _ITEM_DROP_CONSUMABLE_COUNT_5 = 9717;
    public const long _ITEM_DROP_CONSUMABLE_RATE_5 = 9718;
    public const long _ITEM_DROP_CONSUMABLE_6 = 9719;
    public const long _ITEM_DROP_CONSUMABLE_COUNT_6 = 9720;
    public const long _ITEM_DROP_CONSUMABLE_RATE_6 = 9721;
    public const long _ITEM_DROP_CONSUMABLE_7 = 9722;
    public const long _ITEM_DROP_CONSUMABLE_COUNT_7 = 9723;
    public const long _ITEM_DROP_CONSUMABLE_RATE_7 = 9724;
    public const long _ITEM_DROP_CONSUMABLE_8 = 9725;
    public const long _ITEM_DROP_CONSUMABLE_COUNT_8 = 9726;
    public const long _ITEM_DROP_CONSUMABLE_RATE_8 = 9727;
    public const long _ITEM_DROP_CONSUMABLE_9 = 9728;
    public const long _ITEM_DROP_CONSUMABLE_COUNT_9 = 9729;
    public const long _ITEM_DROP_CONSUMABLE_RATE_9 = 9730;
    public const long _ITEM_DROP_CONSUMABLE_10 = 9731;
    public const long _ITEM_DROP_CONSUMABLE_COUNT_10 = 9732;
    public const long _ITEM_DROP_CONSUMABLE_RATE_10 = 9733;
    /// <summary>
    /// Ingredients have a smallest and a largest count, so their groups take four numbers. Group n
    /// starts at 9730 + 4 * n: the first is 9734 to 9737, the tenth 9770 to 9773. The step of 3 for
    /// the consumables would drift into the wrong columns from the second group on.
    /// </summary>
    public const long _ITEM_DROP_INGREDIENT_1 = 9734;
    public const long _ITEM_DROP_INGREDIENT_COUNT_MIN_1 = 9735;
    public const long _ITEM_DROP_INGREDIENT_COUNT_MAX_1 = 9736;
    public const long _ITEM_DROP_INGREDIENT_RATE_1 = 9737;
    public const long _ITEM_DROP_INGREDIENT_2 = 9738;
    public const long _ITEM_DROP_INGREDIENT_COUNT_MIN_2 = 9739;
    public const long _ITEM_DROP_INGREDIENT_COUNT_MAX_2 = 9740;
    public const long _ITEM_DROP_INGREDIENT_RATE_2 = 9741;
    public const long _ITEM_DROP_INGREDIENT_3 = 9742;
    public const long _ITEM_DROP_INGREDIENT_COUNT_MIN_3 = 9743;
    public const long _ITEM_DROP_INGREDIENT_COUNT_MAX_3 = 9744;
    public const long _ITEM_DROP_INGREDIENT_RATE_3 = 9745;
    public const long _ITEM_DROP_INGREDIENT_4 = 9746;
    public const long _ITEM_DROP_INGREDIENT_COUNT_MIN_4 = 9747;
    public const long _ITEM_DROP_INGREDIENT_COUNT_MAX_4 = 9748;
    public const long _ITEM_DROP_INGREDIENT_RATE_4 = 9749;
    public const long _ITEM_DROP_INGREDIENT_5 = 9750;
    public const long _ITEM_DROP_INGREDIENT_COUNT_MIN_5 = 9751;
    public const long _ITEM_DROP_INGREDIENT_COUNT_MAX_5 = 9752;
    public const long _ITEM_DROP_INGREDIENT_RATE_5 = 9753;
    public const long _ITEM_DROP_INGREDIENT_6 = 9754;
    public const long _ITEM_DROP_INGREDIENT_COUNT_MIN_6 = 9755;
    public const long _ITEM_DROP_INGREDIENT_COUNT_MAX_6 = 9756;
    public const long _ITEM_DROP_INGREDIENT_RATE_6 = 9757;
    public const long _ITEM_DROP_INGREDIENT_7 = 9758;
    public const long _ITEM_DROP_INGREDIENT_COUNT_MIN_7 = 9759;
    public const long _ITEM_DROP_INGREDIENT_COUNT_MAX_7 = 9760;
    public const long _ITEM_DROP_INGREDIENT_RATE_7 = 9761;
    public const long _ITEM_DROP_INGREDIENT_8 = 9762;
    public const long _ITEM_DROP_INGREDIENT_COUNT_MIN_8 = 9763;
    public const long _ITEM_DROP_INGREDIENT_COUNT_MAX_8 = 9764;
    public const long _ITEM_DROP_INGREDIENT_RATE_8 = 9765;
    public const long _ITEM_DROP_INGREDIENT_9 = 9766;
    public const long _ITEM_DROP_INGREDIENT_COUNT_MIN_9 = 9767;
    public const long _ITEM_DROP_INGREDIENT_COUNT_MAX_9 = 9768;
    public const long _ITEM_DROP_INGREDIENT_RATE_9 = 9769;
    public const long _ITEM_DROP_INGREDIENT_10 = 9770;
    public const long _ITEM_DROP_INGREDIENT_COUNT_MIN_10 = 9771;
    public const long _ITEM_DROP_INGREDIENT_COUNT_MAX_10 = 9772;
    public const long _ITEM_DROP_INGREDIENT_RATE_10 = 9773;

    // RaidReward
    public const long _RAIDREWARD_ID = 9800;
    public const long _RAIDREWARD_NAME = 9801;
    public const long _RAIDREWARD_RANK_TYPE = 9802;
    public const long _RAIDREWARD_RANK_FROM = 9803;
    public const long _RAIDREWARD_RANK_TO = 9804;
    /// <summary>
    /// Three groups of class type, detail type and count. Group n starts at 9802 + 3 * n, so the
    /// third is 9811 to 9813.
    /// </summary>
    public const long _RAIDREWARD_CLASS_TYPE_1 = 9805;
    /// <summary>
    /// The word is written DEATIL in this table and in RaidRandomReward, 13 names in all. As the
    /// names are copied into the generated table, a change of spelling would have to reach all that
    /// refers to them.
    /// </summary>
    public const long _RAIDREWARD_DEATIL_TYPE_1 = 9806;
    public const long _RAIDREWARD_COUNT_1 = 9807;
    public const long _RAIDREWARD_CLASS_TYPE_2 = 9808;
    public const long _RAIDREWARD_DEATIL_TYPE_2 = 9809;
    public const long _RAIDREWARD_COUNT_2 = 9810;
    public const long _RAIDREWARD_CLASS_TYPE_3 = 9811;
    public const long _RAIDREWARD_DEATIL_TYPE_3 = 9812;
    public const long _RAIDREWARD_COUNT_3 = 9813;

    // RaidRandomReward
    public const long _RAIDRANDOM_REWARD_ID = 9900;
    public const long _RAIDRANDOM_REWARD_NAME = 9901;
    public const long _RAIDRANDOM_REWARD_RANK_TYPE = 9902;
    /// <summary>
    /// This extra column shifts the ranks by one against RaidReward: RANK_FROM is 9904 here and
    /// 9803 there, although RANK_TYPE is at offset 2 in both.
    /// </summary>
    public const long _RAIDRANDOM_REWARD_TPOS_ID = 9903;
    public const long _RAIDRANDOM_REWARD_RANK_FROM = 9904;
    public const long _RAIDRANDOM_REWARD_RANK_TO = 9905;
    public const long _RAIDRANDOM_REWARD_ENEMYLV_FROM = 9906;
    public const long _RAIDRANDOM_REWARD_ENEMYLV_TO = 9907;
    /// <summary>
    /// A count without a digit for the whole row, followed by the rates. The counts of the single
    /// rewards are _RAIDRANDOM_REWARD_COUNT_1 and so on, from 9921.
    /// </summary>
    public const long _RAIDRANDOM_REWARD_COUNT = 9908;
    /// <summary>
    /// Ten rates at 9908 + n, up to 9918. They stand together and not inside the reward groups, so
    /// the rate and the reward of the same n need two formulas.
    /// </summary>
    public const long _RAIDRANDOM_REWARD_RATE_1 = 9909;
    public const long _RAIDRANDOM_REWARD_RATE_2 = 9910;
    public const long _RAIDRANDOM_REWARD_RATE_3 = 9911;
    public const long _RAIDRANDOM_REWARD_RATE_4 = 9912;
    public const long _RAIDRANDOM_REWARD_RATE_5 = 9913;
    public const long _RAIDRANDOM_REWARD_RATE_6 = 9914;
    public const long _RAIDRANDOM_REWARD_RATE_7 = 9915;
    public const long _RAIDRANDOM_REWARD_RATE_8 = 9916;
    public const long _RAIDRANDOM_REWARD_RATE_9 = 9917;
    public const long _RAIDRANDOM_REWARD_RATE_10 = 9918;
    /// <summary>
    /// Ten groups of three at 9916 + 3 * n. For n = 4 the reward is 9928 to 9930 and its rate 9912.
    /// The last group ends at 9948.
    /// </summary>
    public const long _RAIDRANDOM_REWARD_CLASS_TYPE_1 = 9919;
    public const long _RAIDRANDOM_REWARD_DEATIL_TYPE_1 = 9920;
    public const long _RAIDRANDOM_REWARD_COUNT_1 = 9921;
    public const long _RAIDRANDOM_REWARD_CLASS_TYPE_2 = 9922;
    public const long _RAIDRANDOM_REWARD_DEATIL_TYPE_2 = 9923;
    public const long _RAIDRANDOM_REWARD_COUNT_2 = 9924;
    public const long _RAIDRANDOM_REWARD_CLASS_TYPE_3 = 9925;
    public const long _RAIDRANDOM_REWARD_DEATIL_TYPE_3 = 9926;
    public const long _RAIDRANDOM_REWARD_COUNT_3 = 9927;
    public const long _RAIDRANDOM_REWARD_CLASS_TYPE_4 = 9928;
    public const long _RAIDRANDOM_REWARD_DEATIL_TYPE_4 = 9929;
    public const long _RAIDRANDOM_REWARD_COUNT_4 = 9930;
    public const long _RAIDRANDOM_REWARD_CLASS_TYPE_5 = 9931;
    public const long _RAIDRANDOM_REWARD_DEATIL_TYPE_5 = 9932;
    public const long _RAIDRANDOM_REWARD_COUNT_5 = 9933;
    public const long _RAIDRANDOM_REWARD_CLASS_TYPE_6 = 9934;
    public const long _RAIDRANDOM_REWARD_DEATIL_TYPE_6 = 9935;
    public const long _RAIDRANDOM_REWARD_COUNT_6 = 9936;
    public const long _RAIDRANDOM_REWARD_CLASS_TYPE_7 = 9937;
    public const long _RAIDRANDOM_REWARD_DEATIL_TYPE_7 = 9938;
    public const long _RAIDRANDOM_REWARD_COUNT_7 = 9939;
    public const long _RAIDRANDOM_REWARD_CLASS_TYPE_8 = 9940;
    public const long _RAIDRANDOM_REWARD_DEATIL_TYPE_8 = 9941;
    public const long _RAIDRANDOM_REWARD_COUNT_8 = 9942;
    public const long _RAIDRANDOM_REWARD_CLASS_TYPE_9 = 9943;
    public const long _RAIDRANDOM_REWARD_DEATIL_TYPE_9 = 9944;
    public const long _RAIDRANDOM_REWARD_COUNT_9 = 9945;
    public const long _RAIDRANDOM_REWARD_CLASS_TYPE_10 = 9946;
    public const long _RAIDRANDOM_REWARD_DEATIL_TYPE_10 = 9947;
    public const long _RAIDRANDOM_REWARD_COUNT_10 = 9948;

    // RaidSummon
    public const long _RAIDSUMMON_ID = 10000;
    /// <summary>
    /// The numbers have five digits from this block on. They are still plain columns: Read adds
    /// 10,000 only to ids from 20,000 to 29,999, so nothing here is the twin of another entry.
    /// Compared as text, 10000 would sort before 9900.
    /// </summary>
    public const long _RAIDSUMMON_NAME = 10001;
    public const long _RAIDSUMMON_ENEMYLV_FROM = 10002;
    public const long _RAIDSUMMON_ENEMYLV_TO = 10003;
    public const long _RAIDSUMMON_SUMMONTEM_COUNT = 10004;
    public const long _RAIDSUMMON_ENTERITEM_COUNT = 10005;

    /// <summary>
    /// Three columns at a base of their own, 10100. They aren't related to the _SVR_ columns at
    /// 6000, though both have a name and an identifier.
    /// </summary>
    public const long _SERVERINFO_SET_ID = 10100;
    public const long _SERVERINFO_SET_NAME = 10101;
    public const long _SERVERINFO_SET_BUFF1 = 10102;

    // MosSpecialAbility
    public const long _Mos_SPAbility_ID = 10200;
    public const long _Mos_SPAbility_NAME = 10201;
    public const long _Mos_SPAbility_Explanation = 10202;
    /// <summary>
    /// The materials are four commanders at 10202 + n and then one item with its count at 10207 and
    /// 10208.
    /// </summary>
    public const long _Mos_SPAbility_Material_CMD_1 = 10203;
    public const long _Mos_SPAbility_Material_CMD_2 = 10204;
    public const long _Mos_SPAbility_Material_CMD_3 = 10205;
    public const long _Mos_SPAbility_Material_CMD_4 = 10206;
    public const long _Mos_SPAbility_Material_ITEM_1 = 10207;
    public const long _Mos_SPAbility_Material_ITEM_Count1 = 10208;
    /// <summary>
    /// Five targets at 10208 + n, up to 10213. The digit follows the word directly, while the
    /// commanders before it have an underscore in between, so the two runs need different formats.
    /// </summary>
    public const long _Mos_SPAbility_TargetMos1 = 10209;
    public const long _Mos_SPAbility_TargetMos2 = 10210;
    public const long _Mos_SPAbility_TargetMos3 = 10211;
    public const long _Mos_SPAbility_TargetMos4 = 10212;
    public const long _Mos_SPAbility_TargetMos5 = 10213;
    public const long _Mos_SPAbility_PassiveSkillID = 10214;
    public const long _Mos_SPAbility_NationID = 10215;
    public const long _Mos_SPAbility_ReqCMD_Enhance = 10216;
    public const long _Mos_SPAbility_Release = 10217;
    public const long _Mos_SPAbility_ReqID = 10218;

    // LotteryInfo
    public const long _LOTTERY_ID = 10300;
    public const long _LOTTERY_DESC = 10301;
    /// <summary>
    /// Four groups of type, maximum count and item. Group n starts at 10299 + 3 * n, so the fourth
    /// is 10311 to 10313.
    /// </summary>
    public const long _LOTTERY_TYPE_1 = 10302;
    public const long _LOTTERY_MAXCOUNT_1 = 10303;
    public const long _LOTTERY_ITEM_1 = 10304;
    public const long _LOTTERY_TYPE_2 = 10305;
    public const long _LOTTERY_MAXCOUNT_2 = 10306;
    public const long _LOTTERY_ITEM_2 = 10307;
    public const long _LOTTERY_TYPE_3 = 10308;
    public const long _LOTTERY_MAXCOUNT_3 = 10309;
    public const long _LOTTERY_ITEM_3 = 10310;
    public const long _LOTTERY_TYPE_4 = 10311;
    public const long _LOTTERY_MAXCOUNT_4 = 10312;
    public const long _LOTTERY_ITEM_4 = 10313;

    // CouponReward
    public const long _CR_PRODUCT_NUMBER = 10400;
    /// <summary>
    /// The ID is the second column, 10401. The base of the block, 10400, is the product's number,
    /// and the two must not be mixed up when a row is looked up.
    /// </summary>
    public const long _CR_PRODUCT_ID = 10401;
    public const long _CR_PRODUCT_DESC = 10402;
    public const long _CR_ETC_IRONGOLD = 10403;
    public const long _CR_ETC_SILVER = 10404;
    public const long _CR_ETC_IRON = 10405;
    public const long _CR_ETC_FOOD = 10406;
    public const long _CR_CMD_1 = 10407;
    public const long _CR_CMD_2 = 10408;
    public const long _CR_CMD_3 = 10409;
    public const long _CR_CMD_4 = 10410;
    /// <summary>
    /// Ten pairs of ID and value. The ID of pair n is 10409 + 2 * n and its value is one higher, so
    /// the tenth pair is 10429 and 10430. The four commanders before them take one number each,
    /// 10407 to 10410.
    /// </summary>
    public const long _CR_ITEM_ID_1 = 10411;
    public const long _CR_ITEM_VAL_1 = 10412;
    public const long _CR_ITEM_ID_2 = 10413;
    public const long _CR_ITEM_VAL_2 = 10414;
    public const long _CR_ITEM_ID_3 = 10415;
    public const long _CR_ITEM_VAL_3 = 10416;
    public const long _CR_ITEM_ID_4 = 10417;
    public const long _CR_ITEM_VAL_4 = 10418;
    public const long _CR_ITEM_ID_5 = 10419;
    public const long _CR_ITEM_VAL_5 = 10420;
    public const long _CR_ITEM_ID_6 = 10421;
    public const long _CR_ITEM_VAL_6 = 10422;
    public const long _CR_ITEM_ID_7 = 10423;
    public const long _CR_ITEM_VAL_7 = 10424;
    public const long _CR_ITEM_ID_8 = 10425;
    public const long _CR_ITEM_VAL_8 = 10426;
    public const long _CR_ITEM_ID_9 = 10427;
    public const long _CR_ITEM_VAL_9 = 10428;
    public const long _CR_ITEM_ID_10 = 10429;
    public const long _CR_ITEM_VAL_10 = 10430;

    // Badge
    public const long _BG_RANK_ID = 10500;
    public const long _BG_RANK_MIN = 10501;
    public const long _BG_RANK_MAX = 10502;
    /// <summary>
    /// The highest number of the columns. There is plenty of room above it, but a column numbered
    /// from 20,000 to 29,999 would get a second line with _OLD from VarNames.Read, as if it had a
    /// previous value.
    /// </summary>
    public const long _BG_RANK_ICON = 10503;
}
