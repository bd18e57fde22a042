namespace Larkon.Shared;

/// <summary>
/// The ids of all commands between client and servers. They are fixed by the protocol, even those of unused commands. The letters after the
/// prefix name the sender and the receiver: C client, G game server, L login server, H chat server. The ending names the format: PAR and a
/// number of parameters, VAR and a number of serialized values, STR a text, BIN a binary body.
/// </summary>
/// <remarks>
/// Each summary says what the command requests or reports, followed by its values in parentheses, in their order. A value that is named after a
/// thing, such as "commander", is its unique id; "row" is the row id in its table. Texts are UTF-16 unless ASCII is mentioned.
/// </remarks>
public static partial class PacketCommandID
{
    /// <summary>Logs in to the login server, after string packets with login id and password (platform, client version).</summary>
    public const int PCOMMANDID_CL_REQUEST_LOGIN = 0;

    /// <summary>The login was accepted (ASCII text: bind id).</summary>
    public const int PCOMMANDID_LC_REQUEST_LOGIN_OK = 1;

    /// <summary>The login was refused: wrong id or password.</summary>
    public const int PCOMMANDID_LC_REQUEST_LOGIN_DENY = 2;

    public const int PCOMMANDID_CG_REQUEST_LOGIN = 3;

    /// <summary>Ignored by the client.</summary>
    public const int PCOMMANDID_CG_PING = 4;

    /// <summary>The login was refused: the account is already logged in. The connection stays open for the answer with 6.</summary>
    public const int PCOMMANDID_LC_ALREADY_LOGIN = 5;

    /// <summary>Ends the account's other session.</summary>
    public const int PCOMMANDID_CL_FORCE_DISCONNECT_ANOTHERLOGIN = 6;

    public const int PCOMMANDID_LG_DISCONNECT_USER = 7;

    /// <summary>The session ends, because the account has logged in elsewhere.</summary>
    public const int PCOMMANDID_GC_DISCONNECTED_BY_ANOTHER_LOGINREQUEST = 8;

    public const int PCOMMANDID_GL_USER_LOGOUT = 9;
    public const int PCOMMANDID_GL_REGISTER_ID = 10;
    public const int PCOMMANDID_LG_REGISTER_OK = 11;
    public const int PCOMMANDID_GL_LOGIN_REQUEST = 12;
    public const int PCOMMANDID_LG_LOGIN_OK_PAR6 = 13;
    public const int PCOMMANDID_LG_LOGIN_DENY = 14;

    /// <summary>Ignored by the client.</summary>
    public const int PCOMMANDID_HC_LOGINOK = 15;

    public const int PCOMMANDID_HC_CHANNEL_ITEM = 16;
    public const int PCOMMANDID_HC_DELETECHANNEL_ITEM = 17;

    /// <summary>The list of expedition rooms has changed.</summary>
    public const int PCOMMANDID_HC_UPDATE_CHANNELLIST = 18;

    /// <summary>Creates a chat channel (text: its name).</summary>
    public const int PCOMMANDID_CH_MAKE_CHANNEL = 19;

    /// <summary>Joins a chat channel (channel, text: its name).</summary>
    public const int PCOMMANDID_CH_JOIN_CHANNEL = 20;

    /// <summary>Leaves a chat channel (channel, text: its name).</summary>
    public const int PCOMMANDID_CH_LEAVE_CHANNEL = 21;

    public const int PCOMMANDID_HC_SAMECHANNELEXIST = 22;
    public const int PCOMMANDID_HC_NOCHANNEL_JOIN = 23;

    /// <summary>
    /// A chat message. Sent (channel or province, unused, 1 for a game master's notice, text); received (channel, sender, user type, user grade,
    /// text).
    /// </summary>
    public const int PCOMMANDID_CHC_CHATTING = 24;

    /// <summary>An expedition room was created or changed (room, leader, 0 or 1000 if it has a password, dungeon, text: its name).</summary>
    public const int PCOMMANDID_GC_CHANNEL_ITEM_DUN = 25;

    /// <summary>An expedition room was closed (room).</summary>
    public const int PCOMMANDID_GC_DELETECHANNEL_ITEM_DUN = 26;

    public const int PCOMMANDID_GC_UPDATE_CHANNELLIST_DUN = 27;

    /// <summary>Creates an expedition room (dungeon, password or 0, text: its name).</summary>
    public const int PCOMMANDID_CG_MAKE_CHANNEL_DUN = 28;

    /// <summary>Joins an expedition room (room, password, text: a space).</summary>
    public const int PCOMMANDID_CG_JOIN_CHANNEL_DUN_PAR2 = 29;

    /// <summary>Leaves an expedition room (room, text: a space).</summary>
    public const int PCOMMANDID_CG_LEAVE_CHANNEL_DUN = 30;

    public const int PCOMMANDID_GC_SAMECHANNELEXIST_DUN = 31;
    public const int PCOMMANDID_GC_NOCHANNEL_JOIN_DUN = 32;
    public const int PCOMMANDID_GC_INCORRECT_PASSWORD = 33;

    /// <summary>The player has entered an expedition room (room).</summary>
    public const int PCOMMANDID_GC_ENTERED_DUN_PAR1 = 34;

    public const int PCOMMANDID_GC_EXPELLED_DUN = 35;

    /// <summary>Removes a member from the player's expedition room (account).</summary>
    public const int PCOMMANDID_CG_EXPELL_OTHER_DUN_PAR1 = 36;

    /// <summary>Sends a message to an expedition room (room, unused, 1 for a game master's notice, text). Ignored by the client.</summary>
    public const int PCOMMANDID_CHC_DUNCHATTING_DUN = 37;

    public const int PCCOMMANDID_GC_OPEN_SELECTPLAYERMENU = 38;

    /// <summary>All data of the player were sent, and the map can be shown.</summary>
    public const int PCCOMMANDID_GC_LOAD = 39;

    public const int PCCOMMANDID_GC_SHOWSTEP = 40;
    public const int PCCOMMAND_CG_NEW_GAME = 41;

    /// <summary>A command that a game master typed (four numbers, -123123123 for missing ones, ASCII text).</summary>
    public const int PCCOMMAND_CG_SYSTEM_LUACOMMAND = 42;

    /// <summary>Starts a script (ASCII text: its name).</summary>
    public const int PCCOMMAND_GC_OPEN_ESS = 43;

    /// <summary>Gives an item to a commander, to wear or to use (commander, item row, item index).</summary>
    public const int PCCOMMAND_CG_EQUIPITEM_PAR3 = 44;

    /// <summary>Takes an item off a commander (commander, item row, wanted index in the bag).</summary>
    public const int PCCOMMAND_CG_UNEQUIPTEM_PAR3 = 45;

    /// <summary>A commander was removed (nation, commander).</summary>
    public const int PCCOMMAND_GC_DELETE_COMMANDER_PAR2 = 46;

    public const int PCCOMMAND_GC_OTHER_BATTLEPOSITION_PAR1 = 47;
    public const int PCCOMMAND_GC_MAKE_DISPOSITION = 48;
    public const int PCCOMMAND_CG_REQUEST_DISPO_MYCOMMANDER_PAR2 = 49;
    public const int PCCOMMAND_CG_REQUEST_CANCEL_DISPO_MYCOMMANDER_PAR1 = 50;

    /// <summary>A commander leaves the battle (commander, account, delay in ms).</summary>
    public const int PCCOMMAND_GC_DELETE_BATTLEOBJECT_PAR3 = 51;

    public const int PCCOMMAND_GC_DISPO_MYCOMMANDER_PAR3 = 52;
    public const int PCCOMMAND_CG_REQUEST_START_BATTLE = 53;

    /// <summary>The battle begins, and its windows can be shown.</summary>
    public const int PCCOMMAND_GC_MAKE_START_BATTLE_UI = 54;

    /// <summary>It is a commander's turn (commander, account).</summary>
    public const int PCCOMMAND_GC_SELECT_TARGET_AND_SKILL_PAR2 = 55;

    /// <summary>Uses a skill in the battle (skill, target).</summary>
    public const int PCCOMMAND_CG_USESKILL_PAR2 = 56;

    /// <summary>The result of a skill. The values are those of 539.</summary>
    public const int PCCOMMAND_GC_RESULT_ATTACK_PAR9 = 57;

    /// <summary>Asks for the next turn of the battle.</summary>
    public const int PCCOMMAND_CG_REQUEST_NEXT_ATTACK = 58;

    /// <summary>The client has finished showing a skill (skill, 1 for a second skill).</summary>
    public const int PCCOMMAND_CG_SKILLUSE_ANICOMPLETE_PAR2 = 59;

    /// <summary>Shows whose turn it is, and the skill that is used (skill, target, result).</summary>
    public const int PCCOMMAND_GC_DRAWTOPOBJECT_PAR3 = 60;

    /// <summary>The battle has ended (1 if the player has won).</summary>
    public const int PCCOMMAND_GC_BATTLE_END_PAR1 = 61;

    /// <summary>Switches automatic play on or off (1 for on).</summary>
    public const int PCCOMMAND_CG_TOGGLE_ENTRUST_PAR1 = 62;

    /// <summary>Sets when the client shows a commander's special skill (commander, time option).</summary>
    public const int PCCOMMAND_GC_SP_PS_ON_PAR2 = 63;

    /// <summary>Ignored by the client.</summary>
    public const int PCCOMMAND_GC_MSGSYSTEM_PAR5 = 64;

    public const int PCCOMMAND_CG_DELETE_COMMANDER_PAR2 = 65;

    /// <summary>Spends growth points of a commander (commander, growth step, levels).</summary>
    public const int PCCOMMAND_CG_REQ_GROWTH_CMD_PAR3 = 66;

    public const int PCCOMMAND_CG_SELECT_MSGSYSTEM_UI_PAR3 = 67;

    /// <summary>Leaves a battle that is decided, before the server leads back by itself. A server may ignore it.</summary>
    public const int PCCOMMAND_CG_REQ_ENDBATTLE_FORCELY = 68;

    public const int PCCOMMAND_GC_GAIN_NEWSKILL_PAR3 = 69;
    public const int PCCOMMAND_GC_DELETE_DUNGEON_PAR1 = 70;

    /// <summary>Ignored by the client.</summary>
    public const int PCCOMMAND_GC_UPDATE_CMDLIST = 71;

    /// <summary>The player's side in the battle (1 for left, otherwise right).</summary>
    public const int PCCOMMAND_GC_BATTLE_POSITION_PAR1 = 72;

    /// <summary>An item was removed from the bag (item row, item index).</summary>
    public const int PCCOMMAND_GC_REQ_DELETEITEM_ONLIST_PAR2 = 73;

    /// <summary>An item was removed from a commander (commander, item row).</summary>
    public const int PCCOMMAND_GC_REQ_DELETEITEM_ONEQUIPLIST_PAR2 = 74;

    /// <summary>Moves an item in the bag, or swaps two (item, its index, other item or 0, new index).</summary>
    public const int PCCOMMAND_CG_REQ_MOVEITEM_PAR4 = 75;

    /// <summary>Switches battles between players on or off.</summary>
    public const int PCCOMMAND_CG_TOGGLE_PVP = 76;

    public const int PCCOMMAND_LG_USER_ACCOUNTIDINFO_PAR1 = 77;

    /// <summary>Asks for a player's name, answered with 83 (account).</summary>
    public const int PCCOMMAND_CG_REQ_USERINFO_PAR1 = 78;

    /// <summary>Ignored by the client.</summary>
    public const int PCCOMMAND_GC_USERINFO_ACCOUNTID_PAR1 = 79;

    /// <summary>The account has no character, or the chosen name is not allowed. The client asks for a name.</summary>
    public const int PCCOMMAND_GC_INSERT_NEWCHARRACTER_NAME = 80;

    /// <summary>The name for the new character is already taken.</summary>
    public const int PCCOMMAND_GC_INSERT_ANOTHERCHARACTER_NAME = 81;

    /// <summary>Creates the character (1 if the server chooses the name, text: the name).</summary>
    public const int PCCOMMAND_CG_REQ_MAKE_NEWCHARACTER = 82;

    /// <summary>A player's name (account, level, country, guild, text).</summary>
    public const int PCCOMMAND_GC_PLAYERNAME_PAR4 = 83;

    /// <summary>A player's greeting (account, text).</summary>
    public const int PCCOMMAND_GC_NOTICETXT_PAR1 = 84;

    /// <summary>The plots or castles of a map (province, asset type, floor, body for each: owner, place, end of the waiting time, yield).</summary>
    public const int PCCOMMAND_GC_LOCAL_MAPINFO_BIN = 85;

    /// <summary>Asks for the world map's data, answered with 87.</summary>
    public const int PCCOMMAND_CG_REQ_WORLDINFO = 86;

    /// <summary>All data of the world map were sent.</summary>
    public const int PCCOMMAND_GC_SENDCOMPLETE_WORLDINFO = 87;

    /// <summary>Asks for a province map's data, answered with 85 and 89 (province, asset type, floor).</summary>
    public const int PCCOMMAND_CG_REQ_LOCALINFO_PAR3 = 88;

    /// <summary>All data of a province map were sent (province, asset type, floor).</summary>
    public const int PCCOMMAND_GC_SENDCOMPLETE_LOCALINFO_PAR3 = 89;

    /// <summary>Attacks a position of the campaign (front, position).</summary>
    public const int PCCOMMAND_CG_GOTOWARONSCENARIO_PAR2 = 90;

    /// <summary>The server's own time (body: date of 16 bytes).</summary>
    public const int PCCOMMAND_GC_SERVER_TIME_BIN = 91;

    /// <summary>The standard time, which corrects the device's clock (body: date of 16 bytes).</summary>
    public const int PCCOMMAND_GC_PLAYER_STANDARDTIME_BIN = 92;

    /// <summary>Upgrades a building (building, levels).</summary>
    public const int PCCOMMAND_CG_REQ_UPGRADE_BUILDING_PAR2 = 93;

    /// <summary>Ends a waiting time for gold (activity: a value of _FIN_COMMAND_ID).</summary>
    public const int PCCOMMAND_CG_REQ_INIT_USERCOMMAND_PAR1 = 94;

    /// <summary>Changes the current front of the campaign (front).</summary>
    public const int PCCOMMAND_CG_REQ_CHANGE_SCENARIO_PAR1 = 95;

    public const int PCCOMMAND_CG_REQ_CANCEL_CMDPOS_PAR3 = 96;

    /// <summary>Puts a commander into a formation, or takes him out (position, commander, formation).</summary>
    public const int PCCOMMAND_CG_REQ_CONFIRM_CMDPOS_PAR3 = 97;

    /// <summary>Makes a formation that for attacks (formation).</summary>
    public const int PCCOMMAND_CG_SET_DEFAULT_FORMATION_PAR1 = 98;

    /// <summary>Changes the player's greeting (text).</summary>
    public const int PCCOMMAND_CG_REQ_MAKE_NOTICE = 99;

    /// <summary>Moves the castle to another province (province).</summary>
    public const int PCCOMMAND_CG_REQ_MOVE_CITY_PAR1 = 100;

    /// <summary>Takes a plot or attacks a castle (asset type, floor, place, province, 1 to pay with gold).</summary>
    public const int PCCOMMAND_CG_REQ_OCCUPATION_PAR5 = 101;

    /// <summary>Gives up a plot (asset type, floor, place).</summary>
    public const int PCCOMMAND_CG_REQ_GIVEUP_RESOURCE_PAR3 = 102;

    /// <summary>Collects taxes.</summary>
    public const int PCCOMMAND_CG_REQ_GAINTAX = 103;

    /// <summary>Collects taxes again, for gold.</summary>
    public const int PCCOMMAND_CG_REQ_FORCE_GAINTAX = 104;

    /// <summary>Collects the player's share of the vassals' taxes.</summary>
    public const int PCCOMMAND_CG_REQ_COURTIER_GAINTAX = 105;

    /// <summary>Data about a player (account, office, province, castle floor, guild, online type, unused).</summary>
    public const int PCCOMMAND_GC_GUILDIDANDPUBLICOFFICE_PAR7 = 106;

    /// <summary>When a player was last online (account, body: date of 16 bytes).</summary>
    public const int PCCOMMAND_GC_OTHERPLAYER_LAST_CONNECTED_TIME_BIN = 107;

    /// <summary>Releases a vassal (account).</summary>
    public const int PCCOMMAND_CG_REQ_RELEASE_COURTIER_PAR1 = 108;

    /// <summary>Asks for the promotion to the next public office.</summary>
    public const int PCCOMMAND_CG_REQ_PROMOTION = 109;

    /// <summary>Collects the salary of the public office.</summary>
    public const int PCCOMMAND_CG_REQ_STIPEND = 110;

    /// <summary>Invites new commanders to the tavern, free of charge.</summary>
    public const int PCCOMMAND_CG_REQ_VISITTAVERN = 111;

    /// <summary>Invites new commanders to the tavern, for gold.</summary>
    public const int PCCOMMAND_CG_REQ_FORCE_VISITTAVERN = 112;

    /// <summary>Hires a commander from the tavern (commander).</summary>
    public const int PCCOMMAND_CG_REQ_ELEVATE_ONTAVERN_PAR1 = 113;

    public const int PCCOMMAND_CG_REQ_EXPEND_TAVERN = 114;

    /// <summary>The commanders in the tavern have changed.</summary>
    public const int PCCOMMAND_GC_UPDATE_TAVERNUI = 115;

    /// <summary>A buff ends in the battle (commander, buff index, unused).</summary>
    public const int PCCOMMAND_GC_DELETE_BUFF_PAR3 = 116;

    /// <summary>Starts a commander's training (commander).</summary>
    public const int PCCOMMAND_CG_REQ_TRAINING_PAR1 = 117;

    public const int PCCOMMAND_CG_REQ_CHANGE_TRAININGMODE_PAR2 = 118;

    /// <summary>Cancels a training (activity, commander).</summary>
    public const int PCCOMMAND_CG_CANCEL_TRAINING_PAR2 = 119;

    /// <summary>Trains a commander for fame (commander).</summary>
    public const int PCCOMMAND_CG_REQ_FAME_TRAINING_PAR1 = 120;

    /// <summary>Buys a place for training.</summary>
    public const int PCCOMMAND_CG_REQ_ADD_TRAINING_SLOT = 121;

    /// <summary>Finishes a training at once, for gold (activity, commander).</summary>
    public const int PCCOMMAND_CG_FINISH_TRAINING_PAR2 = 122;

    /// <summary>The trainings have changed.</summary>
    public const int PCCOMMAND_GC_UPDATE_TRAINING_UI = 123;

    /// <summary>Merges two commanders (right commander, left commander, 0, 0).</summary>
    public const int PCCOMMAND_CG_REQ_MIX_CMD_PAR4 = 124;

    /// <summary>The result of a merge (first commander, second commander, resulting commander, 1 for success, type of the result).</summary>
    public const int PCCOMMAND_GC_RESULT_MIX_CMD_PAR5 = 125;

    /// <summary>Calls up soldiers for food (number).</summary>
    public const int PCCOMMAND_CG_REQUEST_CALLUP_PAR1 = 126;

    /// <summary>Musters soldiers, without food.</summary>
    public const int PCCOMMAND_CG_REQUEST_SELF_CALLUP = 127;

    /// <summary>Buys an item (item row, var of the price's column, row of the item to pay with or 0, number).</summary>
    public const int PCCOMMAND_CG_REQUEST_BUY_ITEM_PAR4 = 128;

    /// <summary>Sells an item (item row, item index).</summary>
    public const int PCCOMMAND_CG_REQUEST_SELL_ITEM_PAR2 = 129;

    /// <summary>Strengthens an item in the bag (item row, item index).</summary>
    public const int PCCOMMAND_CG_REQUEST_STRENGTH_ITEM_PAR2 = 130;

    /// <summary>Strengthens a worn item (commander, item type).</summary>
    public const int PCCOMMAND_CG_REQUEST_STRENGTH_ITEMINCMD_PAR2 = 131;

    /// <summary>Draws a plus effect of a worn item again (commander, item type, number of the effect, 1 for another kind or 2 for another value).</summary>
    public const int PCCOMMAND_CG_REQUEST_INITPLUSEFFECT_ITEMINCMD_PAR4 = 132;

    /// <summary>
    /// Draws a plus effect of an item in the bag again (item row, item index, number of the effect, 1 for another kind or 2 for another value).
    /// </summary>
    public const int PCCOMMAND_CG_REQUEST_INITPLUSEFFECT_ITEM_PAR4 = 133;

    /// <summary>A plus effect was changed (item).</summary>
    public const int PCCOMMAND_GC_SUCCESS_INITPLUSEFFECT_ITEM_PAR1 = 134;

    public const int PCCOMMAND_GH_REGISTER_ID = 135;
    public const int PCCOMMAND_GDB_REGISTER_ID = 136;
    public const int PCOMMANDID_HG_LOGIN_REQUEST_PAR3 = 137;
    public const int PCOMMANDID_GH_LOGIN_OK_PAR2 = 138;
    public const int PCOMMANDID_GH_BASIC_INFO_BIN = 139;
    public const int PCOMMANDID_GH_LOGIN_DENY_PAR2 = 140;

    /// <summary>The chat server is ready. The client logs in with 142 (address, port; both are ignored).</summary>
    public const int PCOMMANDID_GC_CHATTING_SERVER_INFO_PAR2 = 141;

    /// <summary>Logs in to the chat server (account, auth code).</summary>
    public const int PCOMMANDID_CH_LOGIN_CHATTING_PAR2 = 142;

    /// <summary>The client has finished loading the map.</summary>
    public const int PCOMMANDID_CG_CLIENT_LOADING_COMPLETE = 143;

    public const int PCCOMMAND_CG_FINISH_RESOURCE_PAR1 = 144;

    /// <summary>Asks for a plot's current data (asset type, floor, place, province).</summary>
    public const int PCCOMMAND_CG_REQ_REFRESH_RESOURCE_PAR4 = 145;

    /// <summary>Buys places in the bag.</summary>
    public const int PCCOMMAND_CG_REQ_EXPENDITEMSLOT = 146;

    /// <summary>A commander was hired (commander).</summary>
    public const int PCCOMMAND_GC_SUCCESS_RECRUIT_CMD_PAR1 = 147;

    /// <summary>The commanders in the tavern have changed.</summary>
    public const int PCCOMMAND_GC_REFRESH_TARVERN = 148;

    /// <summary>
    /// The result of a battle against the computer (BattleWinType, own losses, enemy's losses, fame, silver, item, trophies). The last four values mean
    /// something else on the ladder (points, extra points for a series), in raids (attacks, points), and in feuds (0, points, how many of them the opponent
    /// has lost, opponent).
    /// </summary>
    public const int PCCOMMAND_GC_PVE_BATTLE_RESULT_PAR7 = 149;

    /// <summary>The result of a battle between players that was fought automatically (BattleWinType, own losses, enemy's losses, laurels, silver, item).</summary>
    public const int PCCOMMAND_GC_AUTOPVP_BATTLE_RESULT_PAR6 = 150;

    /// <summary>The result of a battle between players (BattleWinType, own losses, enemy's losses, fame, laurels, ladder points).</summary>
    public const int PCCOMMAND_GC_PVP_BATTLE_RESULT_PAR6 = 151;

    /// <summary>Buys more attacks on a position of the campaign for today (position, front).</summary>
    public const int PCCOMMAND_CG_REQUEST_PLUS_CONQUER_COUNT_PAR2 = 152;

    /// <summary>New rankings follow: the client clears the old ones (number of this update).</summary>
    public const int PCCOMMAND_GC_RESET_RANK_PAR1 = 153;

    /// <summary>All rankings were sent (the player's fame of the week, laurels of the week).</summary>
    public const int PCCOMMAND_GC_SENDCOMPLETE_RANK = 154;

    /// <summary>The ranking by fame (body for each player: account, amount, place).</summary>
    public const int PCCOMMAND_GC_RANK_FAME_LIST = 155;

    /// <summary>The ranking by laurels. The body is like that of 155.</summary>
    public const int PCCOMMAND_GC_RANK_JUSTICE_LIST = 156;

    /// <summary>The ranking by ladder points. The body is like that of 155.</summary>
    public const int PCCOMMAND_GC_RANK_PVP_LIST = 157;

    /// <summary>Asks for the rankings (number of the latest known update).</summary>
    public const int PCCOMMAND_CG_REQ_RANK_LIST_PAR1 = 158;

    public const int PCCOMMAND_GC_YOUHAVERECENT_RANK_LIST = 159;

    /// <summary>Buys more room for commanders.</summary>
    public const int PCCOMMAND_CG_REQ_ADD_CMDSLOT = 160;

    /// <summary>The room for commanders was extended.</summary>
    public const int PCCOMMAND_GC_ACK_ADD_CMDSLOT = 161;

    /// <summary>Buys a seat in the tavern.</summary>
    public const int PCCOMMAND_CG_REQ_ADD_TARVERNSLOT = 162;

    /// <summary>A seat was added to the tavern.</summary>
    public const int PCCOMMAND_GC_ACK_ADD_TARVERNSLOT = 163;

    /// <summary>Fills the barracks with soldiers, for gold.</summary>
    public const int PCCOMMAND_CG_REQUSET_REFILL_SOLDIER = 164;

    public const int PCCOMMAND_CH_PING_CHATTING_SERVER = 165;

    /// <summary>Keep-alive message to the game server, answered with 91.</summary>
    public const int PCCOMMAND_CG_PING_GAME_SERVER = 166;

    /// <summary>The result of strengthening (1 for success, item).</summary>
    public const int PCCOMMAND_GC_RESULT_STRENGTH_PAR2 = 167;

    /// <summary>Asks for another player's data, to show his castle (account).</summary>
    public const int PCCOMMAND_CG_REQ_OTHERPLAYERINFO_INLOCAL_PAR1 = 168;

    /// <summary>Another player's data were sent, to show his castle (account).</summary>
    public const int PCCOMMAND_GC_ACK_OTHERPLAYERINFO_INLOCAL_PAR1 = 169;

    /// <summary>A player's master has changed (account, master or 0).</summary>
    public const int PCCOMMAND_GC_MASTER_PAR2 = 170;

    /// <summary>A player has a new vassal, or more taxes from him (account, vassal, taxes so far).</summary>
    public const int PCCOMMAND_GC_COURTIER_PAR3 = 171;

    /// <summary>A player has lost a vassal (account, vassal).</summary>
    public const int PCCOMMAND_GC_DELETECOURTIER_PAR2 = 172;

    /// <summary>Asks for the list of letters (0).</summary>
    public const int PCCOMMAND_CG_LOAD_MAIL_PAR1 = 173;

    /// <summary>Letters (body for each: letter, sender, unused, type, whether read, whether something is enclosed, length of the title, date, title).</summary>
    public const int PCCOMMAND_GC_ACKLOAD_MAIL_BIN = 174;

    /// <summary>Asks for a letter's content (letter).</summary>
    public const int PCCOMMAND_CG_REQ_MAILDETAIL_PAR1 = 175;

    /// <summary>A letter's content (letter, body: letter, silver, vouchers, whether read, three numbers for the text, its length, text).</summary>
    public const int PCCOMMAND_GC_ACK_MAILDETAIL_PAR1 = 176;

    /// <summary>Sends a letter (body: see NewLetter).</summary>
    public const int PCCOMMAND_CG_SEND_MAIL_BIN = 177;

    public const int PCCOMMAND_GC_ACKSEND_MAIL_PAR1 = 178;

    /// <summary>The list of letters was sent completely (number of letters).</summary>
    public const int PCCOMMAND_GC_SENDCOMPLETE_MAILLIST_PAR1 = 179;

    /// <summary>A letter's content was sent completely (letter).</summary>
    public const int PCCOMMAND_GC_SENDCOMPLETE_MAILDETAIL_PAR1 = 180;

    /// <summary>Takes an enclosure out of a letter (letter, kind: see Enclosure, commander or item, its place).</summary>
    public const int PCCOMMAND_CG_REQUEST_MOVE_ATTATCHED_DATA_PAR3 = 181;

    /// <summary>A commander was taken out of a letter (letter, commander).</summary>
    public const int PCCOMMAND_GC_DELETE_ATTATCHED_COMMANDER_PAR2 = 182;

    /// <summary>An item was taken out of a letter (letter, its place).</summary>
    public const int PCCOMMAND_GC_DELETE_ATTATCHED_ITEM_PAR2 = 183;

    /// <summary>The letter was sent.</summary>
    public const int PCCOMMAND_GC_SENDMAIL_TOOTHER_COMPLETE = 184;

    /// <summary>Deletes a letter (letter).</summary>
    public const int PCCOMMAND_CG_DELETE_MAIL_PAR1 = 185;

    /// <summary>A letter was deleted (letter).</summary>
    public const int PCCOMMAND_GC_DELETE_COMPLETE_PAR1 = 186;

    /// <summary>The letter couldn't be sent.</summary>
    public const int PCCOMMAND_GC_SENDMAIL_FAILED = 187;

    /// <summary>Asks for a commander that a chat link names (account, commander).</summary>
    public const int PCCOMMAND_CG_REQUEST_OTHER_CMDINFO_PAR2 = 188;

    /// <summary>Asks for an item that a chat link names (account, item).</summary>
    public const int PCCOMMAND_CG_REQUEST_OTHER_ITEMINFO_PAR2 = 189;

    /// <summary>The commander of a chat link was sent (commander).</summary>
    public const int PCCOMMAND_GC_SENDED_OTHER_CMDINFO_PAR1 = 190;

    /// <summary>The item of a chat link was sent (item).</summary>
    public const int PCCOMMAND_GC_SENDED_OTHER_ITEMINFO_PAR1 = 191;

    /// <summary>The player has gained a rare item in a battle. The client announces it in the chat (item).</summary>
    public const int PCCOMMAND_GC_GETITEM_FROM_BATTLE_PAR1 = 192;

    /// <summary>The player has hired a rare commander. The client announces it in the chat (commander).</summary>
    public const int PCCOMMAND_GC_GETCMD_FROM_TAVERN_PAR1 = 193;

    /// <summary>The player has gained a rare commander by merging. The client announces it in the chat (commander).</summary>
    public const int PCCOMMAND_GC_GETCMD_FROM_MIX_PAR1 = 194;

    /// <summary>Makes a commander the leader (commander).</summary>
    public const int PCCOMMAND_CG_REQ_CHANGE_LEADERCMD_PAR1 = 195;

    /// <summary>Asks for a player that a chat link names (account).</summary>
    public const int PCCOMMAND_CG_REQUEST_OTHER_PLAYERINFO_PAR1 = 196;

    /// <summary>The player of a chat link was sent (account).</summary>
    public const int PCCOMMAND_GC_SENDED_OTHER_PLAYERINFO_PAR1 = 197;

    /// <summary>Accepts a mission (mission).</summary>
    public const int PCCOMMAND_CG_REQ_ACCEPT_QUEST_PAR1 = 198;

    /// <summary>Finishes a mission and collects its reward (mission).</summary>
    public const int PCCOMMAND_CG_REQ_FINISH_QUEST_PAR1 = 199;

    /// <summary>Gives up a mission (mission).</summary>
    public const int PCCOMMAND_CG_REQ_DELETE_QUEST_PAR1 = 200;

    /// <summary>A mission was accepted (mission).</summary>
    public const int PCCOMMAND_GC_ACCEPTED_QUEST_PAR1 = 201;

    /// <summary>A mission was finished (mission).</summary>
    public const int PCCOMMAND_GC_FINISHED_QUEST_PAR1 = 202;

    /// <summary>An active mission was removed (mission).</summary>
    public const int PCCOMMAND_GC_REQ_DELETE_INGQUEST_PAR1 = 203;

    /// <summary>Asks the server to check whether a mission is done (mission).</summary>
    public const int PCCOMMAND_CG_REQ_UPDATE_QUESTCOMPLETE_PAR1 = 204;

    /// <summary>The next front of the campaign is open (front).</summary>
    public const int PCCOMMAND_GC_NEWNATION_ADDEDED_PAR1 = 205;

    /// <summary>A player has joined the expedition room (account, room).</summary>
    public const int PCCOMMAND_GC_NEWUSER_ENTERED_INSDUN_PAR2 = 206;

    /// <summary>A player has left the expedition room (account, room).</summary>
    public const int PCCOMMAND_GC_USER_OUT_INSDUN_PAR2 = 207;

    /// <summary>Asks for the list of expedition rooms.</summary>
    public const int PCCOMMAND_CG_REQ_DUNINSLIST = 208;

    /// <summary>The expedition room has a new leader (account, room).</summary>
    public const int PCCOMMAND_GC_CHANGE_LEADER_PAR2 = 209;

    /// <summary>Asks for the formation of another player in the room (account).</summary>
    public const int PCCOMMAND_CG_REQ_OTHERUSER_FORMATIONINFO_PAR1 = 210;

    /// <summary>The formation of another player in the room was sent (account).</summary>
    public const int PCCOMMAND_GC_SENDCOMPLETE_OTHERUSER_FORMATIONINFO_PAR1 = 211;

    /// <summary>Starts the expedition.</summary>
    public const int PCCOMMAND_CG_STARTDUNGEON = 212;

    /// <summary>Leaves the dungeon.</summary>
    public const int PCCOMMAND_CG_EXITDUNGEON = 213;

    /// <summary>A troop leaves the dungeon (troop, account).</summary>
    public const int PCCOMMAND_GC_USER_OUT_DUNGEON_PAR2 = 214;

    /// <summary>Moves the player's troop in a dungeon (x, y).</summary>
    public const int PCCOMMAND_CG_REQ_MOVE_PAR2 = 215;

    /// <summary>Attacks a troop in a dungeon (target, own x, own y, target's x, target's y, 1 to repeat the attack).</summary>
    public const int PCCOMMAND_CG_REQ_ATTACK_PAR6 = 216;

    /// <summary>A troop's movement in a dungeon (dungeon, team, troop, body: see DunTroopsObject.ReadMove).</summary>
    public const int PCCOMMAND_GC_DUNTOBJ_TRANSFORMINFO_BIN = 217;

    /// <summary>The damage of an attack in a dungeon, for debugging (body: attacker, target, unused, damage given, damage received).</summary>
    public const int PCCOMMAND_GC_ATTACK_INDUN_BIN_PAR5 = 218;

    /// <summary>The dungeon has ended (winning team, seconds until the return, time, 1 for an event with better rewards).</summary>
    public const int PCCOMMAND_GC_ONEND_DUNGEON_PAR4 = 219;

    /// <summary>Turns a reward card (index).</summary>
    public const int PCCOMMAND_CG_SELECT_RETURN_DUN_PAR1 = 220;

    /// <summary>The content of a reward card (type, troop that has turned it, amount or item, index, number of items).</summary>
    public const int PCCOMMAND_GC_RETURNINFO_DUN_PAR5 = 221;

    /// <summary>The soldiers of the computer's commanders have changed.</summary>
    public const int PCCOMMAND_GC_UPDATE_NPC_CUR_FORCE = 222;

    /// <summary>Game master: starts a bonus for all players (unused, var of the bonus, percent; 0: the confirmed one).</summary>
    public const int PCCOMMAND_CG_GM_REQCHANGE_GLOVAR_PAR3 = 223;

    /// <summary>Game master: sets how many orders players get at a time (unused, number; 0: the confirmed one).</summary>
    public const int PCCOMMAND_CG_GM_ORDER_PERONEUNITTIME_PAR2 = 224;

    /// <summary>Game master: sets the gold that each tax collection brings (unused, amount; 0: the confirmed one).</summary>
    public const int PCCOMMAND_CG_GM_GETGOLD_PERTAX_PAR2 = 225;

    /// <summary>Game master: starts a new day (0).</summary>
    public const int PCCOMMAND_CG_GM_INIT_ONEDAY_PAR1 = 226;

    /// <summary>Game master: changes a value of a player (account, var, amount, minutes, text: name; 0 and no name: the confirmed player and amount).</summary>
    public const int PCCOMMAND_CG_GM_REQ_CHANGE_USERINFO_STR = 227;

    public const int PCCOMMAND_GH_BLOCK_CHATTING_PAR3 = 228;

    /// <summary>Asks for the daily attacks that remain at a position of the campaign, answered with 230 (front, position).</summary>
    public const int PCCOMMAND_CG_UPDATE_SCE_CON_COUNT_PAR2 = 229;

    /// <summary>The daily attacks that remain at a position were sent (front, position).</summary>
    public const int PCCOMMAND_GC_ACK_UPDATE_SCE_CON_COUNT_PAR2 = 230;

    /// <summary>Sets whether automatic play uses a skill (commander, var of the skill, 1 for yes).</summary>
    public const int PCCOMMAND_CG_CMDSKILL_ENT_OPTION_PAR3 = 231;

    /// <summary>Founds a guild (text: the letter on its flag, followed by its name).</summary>
    public const int PCCOMMAND_CG_REQ_MAKEGUILD_BIN = 232;

    /// <summary>Asks for a page of the guild list (page).</summary>
    public const int PCCOMMAND_CG_REQ_GUILDLIST_PAR1 = 233;

    /// <summary>A page of the guild list (page, number of pages, body: see GuildManager.OnReceiveGuildList).</summary>
    public const int PCCOMMAND_GC_REQ_GUILDLIST_BIN = 234;

    /// <summary>The guild list was sent completely (page, number of pages).</summary>
    public const int PCCOMMAND_GC_COMPLETE_GUILDLIST_PAR2 = 235;

    /// <summary>Asks for a guild's details (guild).</summary>
    public const int PCCOMMAND_CG_REQ_GUILDDETAIL_PAR1 = 236;

    /// <summary>A guild's details were sent (guild).</summary>
    public const int PCCOMMAND_GC_COMPLETE_GUILDDETAIL_PAR1 = 237;

    /// <summary>Invites a player to the guild (text: name).</summary>
    public const int PCCOMMAND_CG_REQ_INVITEGUILD_STR = 238;

    /// <summary>An invitation to a guild (account of the inviting member).</summary>
    public const int PCCOMMAND_GC_REQ_INVITINGGUILD_PAR1 = 239;

    /// <summary>Accepts an invitation to a guild (account of the inviting member).</summary>
    public const int PCCOMMAND_CG_ACCEPT_INVITEGUILD_PAR1 = 240;

    /// <summary>Refuses an invitation to a guild (account of the inviting member).</summary>
    public const int PCCOMMAND_CG_DENY_INVITEGUILD_PAR1 = 241;

    /// <summary>Applies to a guild (guild, text: greeting).</summary>
    public const int PCCOMMAND_CG_APPLY_GUILD_STR = 242;

    /// <summary>Changes the guild's notice (text).</summary>
    public const int PCCOMMAND_CG_UPDATE_GLDNOTICE_BIN = 243;

    /// <summary>Changes the guild's introduction (text).</summary>
    public const int PCCOMMAND_CG_UPDATE_GLDINTRO_BIN = 244;

    /// <summary>Changes the player's introduction in the guild (text).</summary>
    public const int PCCOMMAND_CG_UPDATE_MYGUILD_INTRO_BIN = 245;

    /// <summary>A guild's notice (guild, text).</summary>
    public const int PCCOMMAND_GC_GLDNOTICE_BIN = 246;

    /// <summary>A guild's introduction (guild, text).</summary>
    public const int PCCOMMAND_GC_GLDINTRO_BIN = 247;

    /// <summary>The introduction of a member of the player's guild (account, text).</summary>
    public const int PCCOMMAND_GC_GLDMEMBER_INTRO_BIN = 248;

    public const int PCCOMMAND_CG_REQ_GUILDMEMBER_DETAILINFO_PAR1 = 249;
    public const int PCCOMMAND_GC_SENDCOMPLETE_GLDMEMBER_DETAILINFO_PAR1 = 250;
    public const int PCCOMMAND_GC_OPEN_GLDAPPLYWINDOW_PAR1 = 251;

    /// <summary>Changes a member's duty, or admits an applicant (account, duty).</summary>
    public const int PCCOMMAND_CG_UPDATE_GLDMEM_DUTY_PAR2 = 252;

    /// <summary>Answers the guild's daily roll call.</summary>
    public const int PCCOMMAND_CG_REQ_ATTENDANCE = 253;

    /// <summary>Gives silver to the guild (amount).</summary>
    public const int PCCOMMAND_CG_REQ_DONATION_SIL_PAR1 = 254;

    /// <summary>Changes the guild's flag (flag).</summary>
    public const int PCCOMMAND_CG_REQ_CHANGE_GLDFLAG_PAR1 = 255;

    /// <summary>Refuses an applicant of the guild (account).</summary>
    public const int PCCOMMAND_CG_REJECT_GUILD_PAR1 = 256;

    /// <summary>Leaves the guild, or withdraws an application (own account).</summary>
    public const int PCCOMMAND_CG_WITHDRAW_GUILD_PAR1 = 257;

    /// <summary>A member has left the player's guild (account).</summary>
    public const int PCCOMMAND_GC_WITHDRAW_GUILD_PAR1 = 258;

    /// <summary>Changes the letter on the guild's flag (text).</summary>
    public const int PCCOMMAND_GC_GLD_CHANGE_FLAGNAME_BIN = 259;

    /// <summary>Makes another member the guild's master (account, ASCII text: password).</summary>
    public const int PCCOMMAND_CG_DELEGATE_MASTER_BIN = 260;

    /// <summary>Removes a member from the guild (account, ASCII text: password).</summary>
    public const int PCCOMMAND_CG_BANNED_GUILD_BIN = 261;

    /// <summary>Dissolves the guild (ASCII text: password).</summary>
    public const int PCCOMMAND_CG_DISBAND_GUILD_BIN = 262;

    public const int PCCOMMAND_LG_USER_PASSWDINFO_PAR1 = 263;

    /// <summary>The letter on a guild's flag (guild, text).</summary>
    public const int PCCOMMAND_GC_FLAGNAME_BIN = 264;

    /// <summary>Asks for the data of the player's guild.</summary>
    public const int PCCOMMAND_CG_REQ_MYGUILDINFO_PAR0 = 265;

    /// <summary>Ignored by the client.</summary>
    public const int PCCOMMAND_GC_ACK_MYGUILDINFO_PAR0 = 266;

    /// <summary>A guild was dissolved (guild).</summary>
    public const int PCCOMMAND_GC_DELETED_GUILD_PAR1 = 267;

    public const int PCCOMMAND_CG_REQ_GUILD_LVUP_PAR0 = 268;

    /// <summary>A buff of the player has ended (buff).</summary>
    public const int PCCOMMAND_GC_DELETED_PLAYERBUF_PAR1 = 269;

    /// <summary>The login was refused: no server was chosen in time.</summary>
    public const int PCOMMANDID_LC_SERVER_SELECT_DELAY = 270;

    /// <summary>A building was upgraded (building, castle level).</summary>
    public const int PCCOMMAND_GC_BUILDING_UPGRADE_PAR2 = 271;

    public const int PCCOMMAND_CG_TOGGLE_SOUND_PAR1 = 272;

    /// <summary>The player has gained a commander by a mission (commander).</summary>
    public const int PCCOMMAND_GC_GAINCMD_BYQUEST_PAR1 = 273;

    /// <summary>Chooses a country (country, 0 for a random one).</summary>
    public const int PCCOMMAND_CG_SELECT_NATION_PAR1 = 274;

    /// <summary>Chooses a country, for gold (country).</summary>
    public const int PCCOMMAND_CG_FORCE_SELECT_NATION_PAR1 = 275;

    /// <summary>Asks for the countries' data, answered with 277.</summary>
    public const int PCCOMMAND_CG_REQUEST_COUNTRYINFO = 276;

    /// <summary>The countries' data were sent.</summary>
    public const int PCCOMMAND_GC_SENDCOMPLETE_COUNTRYINFO = 277;

    /// <summary>A commander's growth points were spent (commander, growth step).</summary>
    public const int PCCOMMAND_GC_CMD_GROWTH_PAR2 = 278;

    /// <summary>A new letter has arrived.</summary>
    public const int PCCOMMAND_GC_NEW_MAIL_ARRIVED_PAR0 = 279;

    /// <summary>A commander was trained for fame (commander).</summary>
    public const int PCCOMMAND_GC_FAME_TRAINING_COMPLETE_PAR1 = 280;

    /// <summary>Learns the next level of a privilege (present level's row, next level's row).</summary>
    public const int PCCOMMAND_CG_UPGRADE_STIPENDSKILL_PAR2 = 281;

    /// <summary>A privilege was learned (its row).</summary>
    public const int PCCOMMAND_GC_UPGRADED_STISKILL_PAR1 = 282;

    /// <summary>Takes back all points for privileges.</summary>
    public const int PCCOMMAND_CG_INIT_STIPEND_PAR0 = 283;

    public const int PCCOMMAND_CG_REQ_REVENGE_PAR1 = 284;

    /// <summary>Raises the guild's level.</summary>
    public const int PCCOMMAND_CG_REQ_UPGRADE_GUILDLV_PAR0 = 285;

    /// <summary>Learns the next level of a guild skill (present level's row, next level's row).</summary>
    public const int PCCOMMAND_CG_REQ_CHANGE_GUILDSKILL_PAR2 = 286;

    /// <summary>The guild's level has risen. Ignored by the client (level).</summary>
    public const int PCCOMMAND_GC_UPGRADED_GUILDLV_PAR1 = 287;

    /// <summary>The guild has lost a skill, or its former level (row).</summary>
    public const int PCCOMMAND_GC_DELETED_GUILDSKILL_PAR1 = 288;

    /// <summary>Uses a guild skill (row).</summary>
    public const int PCCOMMAND_CG_USE_GUILDSKILL_PAR1 = 289;

    /// <summary>Ignored by the client.</summary>
    public const int PCCOMMAND_GC_UPDATE_COMMANDER_UI_PAR1 = 290;

    /// <summary>Joins or leaves the country war (1 to join).</summary>
    public const int PCCOMMAND_CG_REQUEST_JOIN_CWAR_PAR1 = 291;

    /// <summary>Waits for an opponent in the country war, or rests (1 to wait).</summary>
    public const int PCCOMMAND_CG_CWAR_REQ_MATCH_PAR1 = 292;

    /// <summary>Asks for the rankings of the country war, answered with 294.</summary>
    public const int PCCOMMAND_CG_CWAR_REQ_UPDATE_CON_PAR0 = 293;

    /// <summary>The rankings of the country war were sent.</summary>
    public const int PCCOMMAND_GC_CWAR_UPDATED_CON_PAR0 = 294;

    /// <summary>Invites another player to a sparring battle (account).</summary>
    public const int PCCOMMAND_CG_REQ_DUEL_PAR1 = 295;

    /// <summary>An invitation to a sparring battle (account).</summary>
    public const int PCCOMMAND_GC_NOTIFY_DUEL_PAR1 = 296;

    /// <summary>Refuses a sparring battle (account of the inviting player).</summary>
    public const int PCCOMMAND_CG_DENY_DUEL_PAR1 = 297;

    /// <summary>Accepts a sparring battle (account of the inviting player).</summary>
    public const int PCCOMMAND_CG_ACCEPT_DUEL_PAR1 = 298;

    /// <summary>Buys orders (number).</summary>
    public const int PCCOMMAND_CG_BUY_BATTLE_CMD_PAR1 = 299;

    /// <summary>Unpacks an item (item row, item index).</summary>
    public const int PCCOMMAND_CG_SET_MYITEM_PAR2 = 300;

    /// <summary>Packs an item (item row, item index).</summary>
    public const int PCCOMMAND_CG_INIT_MYITEM_PAR2 = 301;

    /// <summary>Unpacks a commander (commander).</summary>
    public const int PCCOMMAND_CG_SET_MYCMD_PAR1 = 302;

    /// <summary>Packs a commander (commander).</summary>
    public const int PCCOMMAND_CG_INIT_MYCMD_PAR1 = 303;

    public const int PCCOMMAND_GC_UPDATED_ITEMOWNER_PAR2 = 304;
    public const int PCCOMMAND_GC_UPDATED_CMDOWNER_PAR1 = 305;

    /// <summary>An item was bought (item row).</summary>
    public const int PCCOMMAND_GC_PURCHASE_ITEM_PAR1 = 306;

    public const int PCCOMMAND_GC_GAMESERVER_BIN = 307;

    /// <summary>The login was refused: the server restarts or is under maintenance (reason, number for the message).</summary>
    public const int PCCOMMAND_LC_NOTICE_GAMERESTART = 308;

    public const int PCCOMMAND_CG_REQ_LOCALINFO_NOACK_PAR3 = 309;
    public const int PCCOMMAND_CG_GM_REQ_OTHER_USERINFO_STR = 310;
    public const int PCCOMMAND_CG_INIT_STRENGTHITEM_PAR2 = 311;
    public const int PCCOMMAND_CG_INIT_STRENGTHITEM_INCMD_PAR2 = 312;

    /// <summary>An item's strengthening was undone (1, item, returned silver).</summary>
    public const int PCCOMMAND_GC_RESULT_INIT_STRENGTH_PAR3 = 313;

    /// <summary>A plus effect was changed (old kind, old value, new kind, new value).</summary>
    public const int PCCOMMAND_GC_CHANGED_ITEM_PLUSEFFECT_PAR4 = 314;

    /// <summary>Buys the piece of a relic that was offered.</summary>
    public const int PCCOMMAND_CG_REQ_BUY_HALIITEM_PAR0 = 315;

    /// <summary>The player has bought the piece of a relic (piece).</summary>
    public const int PCCOMMAND_GC_GET_HALIITEM_PAR1 = 316;

    public const int PCCOMMAND_GC_STEALED_HALIITEM_PAR2 = 317;

    /// <summary>Searches for a piece of a relic (piece).</summary>
    public const int PCCOMMAND_CG_SEARCH_HALIITEM_PAR1 = 318;

    /// <summary>The result of a search for a piece of a relic (province, floor).</summary>
    public const int PCCOMMAND_GC_ACK_SEARCH_HALIITEM_PAR3 = 319;

    /// <summary>Exchanges a set of relics for a reward (set).</summary>
    public const int PCCOMMAND_CG_REQ_HALIITEM_MIX_PAR1 = 320;

    /// <summary>The piece of a relic was removed (piece).</summary>
    public const int PCCOMMAND_GC_DELETE_HALIITEM_PAR1 = 321;

    /// <summary>Asks for the offers of the gold store, answered with 323.</summary>
    public const int PCCOMMAND_CG_REQUEST_CASHITEM_PAR0 = 322;

    /// <summary>The offers of the gold store (body for each: item row, mark: see OfferMark).</summary>
    public const int PCCOMMAND_GC_ACK_CASHITEM_BIN = 323;

    public const int PCCOMMAND_CG_WORLDCHATTING = 324;

    /// <summary>Whispers to a player (body: name and message, each after its length).</summary>
    public const int PCCOMMAND_CHC_WHISPERCHATTING_BIN = 325;

    /// <summary>The login was refused: the account is blocked.</summary>
    public const int PCOMMANDID_LC_BLOCKING_LOGIN = 326;

    /// <summary>Asks for the daily gifts, answered with 413.</summary>
    public const int PCCOMMAND_CG_REQ_PRESENT = 327;

    /// <summary>Gives up the reward cards of a dungeon.</summary>
    public const int PCCOMMAND_CG_GIVEUP_DUNRETURN_PAR0 = 328;

    /// <summary>Buys another reward card for today (0 for expeditions, 1 for trials).</summary>
    public const int PCCOMMAND_CG_RECHARGE_DUNRETURNCOUNT_PAR1 = 329;

    /// <summary>Asks for new opponents on the ladder, answered with 333.</summary>
    public const int PCCOMMAND_CG_COMPETE_LIST_PAR0 = 330;

    /// <summary>Attacks an opponent on the ladder (account, place in the list).</summary>
    public const int PCCOMMAND_CG_ATTACK_COMPETE_PAR2 = 331;

    /// <summary>Collects the reward of the ladder.</summary>
    public const int PCCOMMAND_CG_GET_COMPETE_RETURN_PAR0 = 332;

    /// <summary>The new opponents on the ladder were sent.</summary>
    public const int PCCOMMAND_GC_SENDED_COMPETE_LIST_PAR0 = 333;

    /// <summary>Asks for the current opponents on the ladder, answered with 335.</summary>
    public const int PCCOMMAND_CG_REQ_REFRESH_COMPETE_PAR0 = 334;

    /// <summary>The current opponents on the ladder were sent.</summary>
    public const int PCCOMMAND_GC_SENT_REFRESH_COMPETE_PAR0 = 335;

    public const int PCCOMMAND_GC_INIT_GMNOTICE = 336;

    /// <summary>A notice of a game master (text).</summary>
    public const int PCCOMMAND_GC_GMNOTICE_BIN = 337;

    public const int PCOMMANDID_GA_REQ_AUTH_BIN = 338;
    public const int PCOMMANDID_AG_ACK_AUTH_BIN = 339;

    /// <summary>The login was refused: the player has played for too long (hours of the limit).</summary>
    public const int PCCOMMAND_LC_DENY_FATIGUE_PAR1 = 340;

    public const int PCCOMMAND_GC_WARNING_FATIGUE_PAR1 = 341;

    /// <summary>The player has gained commanders at an event (body: commanders).</summary>
    public const int PCCOMMAND_GC_CMDLIST_BIN = 342;

    /// <summary>Takes back a commander's growth points (commander).</summary>
    public const int PCCOMMAND_CG_REQ_INIT_CMDSKILL_PAR1 = 343;

    /// <summary>A commander's skills were changed (commander).</summary>
    public const int PCCOMMAND_GC_ACK_INIT_CMDSKILL_PAR1 = 344;

    /// <summary>Draws new troops for a commander (commander, 0 to pay with gold or 1 with tickets).</summary>
    public const int PCCOMMAND_CG_REQ_INIT_MOS_PAR2 = 345;

    /// <summary>A commander has new troops (commander).</summary>
    public const int PCCOMMAND_GC_ACK_INIT_MOS_PAR1 = 346;

    public const int PCCOMMAND_GC_GAIN_CMD_FROMITEM_PAR1 = 347;

    /// <summary>A troop appears at another place in the dungeon. The values are those of 217.</summary>
    public const int PCCOMMAND_GC_WARP_DUNTOBJ_BIN = 348;

    /// <summary>Searches for items at the trading post (body: see ItemSearch).</summary>
    public const int PCCOMMAND_CG_REQ_TRADE_ITEM_LIST_BIN = 349;

    /// <summary>The items of a search were sent (number, number of pages).</summary>
    public const int PCCOMMAND_GC_ACK_TRADE_ITEM_LIST_BIN = 350;

    /// <summary>Searches for commanders at the trading post (body: see CommanderSearch).</summary>
    public const int PCCOMMAND_CG_REQ_TRADE_COMMANDER_LIST_BIN = 351;

    /// <summary>The commanders of a search were sent (number, number of pages).</summary>
    public const int PCCOMMAND_GC_ACK_TRADE_COMMANDER_LIST_BIN = 352;

    public const int PCCOMMAND_CG_REQ_TRADE_DETAIL_PAR1 = 353;
    public const int PCCOMMAND_GC_ACK_TRADE_DETAIL = 354;

    /// <summary>Asks for the player's own offers at the trading post (page).</summary>
    public const int PCCOMMAND_CG_REQ_TRADE_MYLIST_PAR1 = 355;

    /// <summary>The player's own offers were sent (number, number of pages).</summary>
    public const int PCCOMMAND_GC_ACK_TRADE_MYLIST = 356;

    /// <summary>Offers an item or a commander at the trading post (kind: see TRADE_TYPE, item or commander, price, index of the duration).</summary>
    public const int PCCOMMAND_CG_TRADE_ADD_PAR4 = 357;

    /// <summary>Takes an offer back from the trading post (offer, 1 if it has expired).</summary>
    public const int PCCOMMAND_CG_TRADE_REMOVE_PAR2 = 358;

    /// <summary>Buys an offer at the trading post (offer).</summary>
    public const int PCCOMMAND_CG_TRADE_BUY_PAR1 = 359;

    /// <summary>One of the player's offers was sold (offer, price).</summary>
    public const int PCCOMMAND_GC_TRADE_SOLD_PAR2 = 360;

    /// <summary>The result of a request to the trading post (offer, TRADE_COMMAND_TYPE, TRADE_RESULT, number of own items, number of own commanders).</summary>
    public const int PCCOMMAND_GC_TRADE_COMMAND_PAR3 = 361;

    /// <summary>Buys trophies for fame (number).</summary>
    public const int PCCOMMAND_CG_CHANGE_FAMETOKEEPSAKE_PAR1 = 362;

    /// <summary>Collects the money for a sold offer (offer, 1 to use a fee waiver).</summary>
    public const int PCCOMMAND_CG_TRADE_GET_PAR2 = 363;

    /// <summary>Buys places for offers at the trading post.</summary>
    public const int PCCOMMAND_CG_REQ_EXPENDTRADESLOT = 364;

    /// <summary>Game master: stops an offer at the trading post, or allows it again (offer, 1 to stop).</summary>
    public const int PCCOMMAND_CG_REQ_TRADE_SUSPEND_PAR2 = 365;

    /// <summary>The request to use an item or to put it on was handled.</summary>
    public const int PCCOMMAND_GC_EQUIPITEM_COMPOSE_PAR0 = 366;

    /// <summary>A request about the guild war (GWAR_APPLY_COMMAND, account, role).</summary>
    public const int PCCOMMAND_CG_GWAR_APPLY_PAR3 = 367;

    /// <summary>The answer to a request about the guild war (GWAR_APPLY_COMMAND, result).</summary>
    public const int PCCOMMAND_GC_GWAR_APPLY_BIN = 368;

    /// <summary>Asks for the ranking of the guild war, answered with 370.</summary>
    public const int PCCOMMAND_CG_GWAR_RANK_PAR0 = 369;

    /// <summary>The ranking of the guild war was sent.</summary>
    public const int PCCOMMAND_GC_GWAR_RANK_PAR0 = 370;

    /// <summary>The guild war's stage (GWAR_STATE, seconds left, body: the matches).</summary>
    public const int PCCOMMAND_GC_GWAR_NOTIFY_BIN = 371;

    /// <summary>The player's new name was refused.</summary>
    public const int PCCOMMAND_GC_CHANGE_NAME_ERROR_PAR0 = 372;

    public const int PCOMMANDID_LC_REQUEST_CH_LOGIN_OK_BIN = 373;

    /// <summary>Uses a gift code (body: the code, filled up to 72 bytes).</summary>
    public const int PCCOMMAND_CG_REQ_COUPON_BIN = 374;

    /// <summary>The result of using a gift code (0 for success).</summary>
    public const int PCCOMMAND_GC_ACK_COUPON_PAR1 = 375;

    /// <summary>Asks for the rankings of the trials.</summary>
    public const int PCCOMMAND_CG_REQ_PRUN_RANK_LIST_PAR0 = 376;

    /// <summary>The player's own times in trials (body for each: trial, best of the week, best).</summary>
    public const int PCCOMMAND_GC_PDUN_RECORD_BIN = 377;

    /// <summary>The ranking of a trial for this week (body for each player: account, time, trial, level).</summary>
    public const int PCCOMMAND_GC_RANK_PDUN_LIST = 378;

    /// <summary>The rankings of the trials were sent.</summary>
    public const int PCCOMMAND_GC_SENDCOMPLETE_PDUN_RANK = 379;

    /// <summary>Starts a trial (dungeon).</summary>
    public const int PCCOMMAND_CG_START_PDUNGEON_PAR1 = 380;

    /// <summary>The trial begins (milliseconds since its beginning).</summary>
    public const int PCCOMMAND_GC_PDUN_LEFTTIME = 381;

    /// <summary>Returns to the guild war, or doesn't (1 to return).</summary>
    public const int PCCOMMAND_CG_GWAR_RECONNECT_PAR1 = 382;

    /// <summary>All guild-war buffs of a player have ended (account).</summary>
    public const int PCCOMMAND_GC_INIT_GWARBUF_PAR1 = 383;

    public const int PCCOMMAND_GC_TIME_NOTIFY_BIN = 384;

    /// <summary>The rest of the current match in the guild war (GWAR_STATE, seconds left, result).</summary>
    public const int PCCOMMAND_GC_GWAR_LEFT_SECONDS_PAR3 = 385;

    /// <summary>The player has gained a commander by appointment (commander).</summary>
    public const int PCCOMMAND_GC_GETCMD_APPOINTMENT_PAR1 = 386;

    /// <summary>The first match of the guild war has ended.</summary>
    public const int PCCOMMAND_GC_GWAR_1END_BIN = 387;

    public const int PCCOMMAND_CG_MINUS_APPOINTM_COOLTIME_PAR1 = 388;

    /// <summary>A silver chest was opened (silver).</summary>
    public const int PCCOMMAND_GC_OPEN_SIVER_BOX_PAR1 = 389;

    /// <summary>Changes the player's name (item row, item index, text: the new name).</summary>
    public const int PCCOMMAND_CG_CHANGENAME_BIN = 390;

    /// <summary>A player has changed his name (account, text).</summary>
    public const int PCCOMMAND_GC_CHANGENAME_BIN = 391;

    /// <summary>Hires a commander who is on leave (commander's row).</summary>
    public const int PCCOMMAND_CG_REQ_HIRE_PAR1 = 392;

    /// <summary>Dismisses a commander (commander).</summary>
    public const int PCCOMMAND_CG_REQ_FIRE_PAR1 = 393;

    public const int PCCOMMAND_GC_NOTICE_EVENT_PAR1 = 394;

    /// <summary>Cuts a gem (item row, item index).</summary>
    public const int PCCOMMAND_CG_REQ_CARVES_JEWEL_PAR2 = 395;

    /// <summary>A gem was cut (item).</summary>
    public const int PCCOMMAND_GC_COMPE_CARVEING_PAR1 = 396;

    public const int PCCOMMAND_GC_GAMESERVER_BIN2 = 397;

    /// <summary>Swaps a gem for another of the same grade (item row, item index).</summary>
    public const int PCCOMMAND_CG_REQ_CHANGE_JEWEL_PAR2 = 398;

    /// <summary>A gem was swapped (item).</summary>
    public const int PCCOMMAND_GC_COMPE_CHANGE_JEWEL_PAR1 = 399;

    /// <summary>The player's block list for the chat (body: accounts of 4 bytes).</summary>
    public const int PCCOMMAND_GC_BAN_AIDLIST_BIN = 400;

    /// <summary>Blocks a player in the chat (body: name after its length).</summary>
    public const int PCCOMMAND_CG_ADD_BANAID_BIN = 401;

    /// <summary>Unblocks a player in the chat (account).</summary>
    public const int PCCOMMAND_CG_DELETE_BANAID_PAR1 = 402;

    /// <summary>Game master: does something with a player (action, body: name after its length).</summary>
    public const int PCCOMMAND_CG_GM_REQUSER_BIN = 403;

    /// <summary>Shows a message (three numbers for its text, commander who speaks or 0, ASCII text: the message's id).</summary>
    public const int PCCOMMAND_GC_MSGSYSTEM_BIN = 404;

    public const int PCCOMMAND_AG_CHALLENGE_BIN = 405;

    /// <summary>Teaches a commander (commander, up to four commanders who retire).</summary>
    public const int PCCOMMAND_CG_REQ_CMDREINFORCE_PAR5 = 406;

    /// <summary>A commander was taught (commander, levels gained, bonus).</summary>
    public const int PCCOMMAND_GC_REQ_CMDREINFORCE_PAR3 = 407;

    /// <summary>Stores the player's sound volumes (music, effects).</summary>
    public const int PCCOMMAND_CG_REQUEST_SOUND_VOL_PAR2 = 408;

    /// <summary>Teaching a commander was refused.</summary>
    public const int PCCOMMAND_GC_CMDREINFORCE_FAILED_PAR0 = 409;

    /// <summary>Starts a series of automatic battles (SeriesKind, number, position or dungeon).</summary>
    public const int PCCOMMAND_CG_REQ_AUTOBATTLE_PAR3 = 410;

    /// <summary>Stops the series of automatic battles.</summary>
    public const int PCCOMMAND_CG_CANCEL_AUTOBATTLE_PAR0 = 411;

    /// <summary>Finishes the series of automatic battles at once, for gold.</summary>
    public const int PCCOMMAND_CG_REQ_FINISH_AUTOBATTLE_PAR0 = 412;

    /// <summary>The daily gifts (body for each: day, type, two numbers).</summary>
    public const int PCCOMMAND_GC_PRESENT_LIST_BIN = 413;

    /// <summary>The game servers (1 if their addresses are host names, body: see GameServerData).</summary>
    public const int PCCOMMAND_GC_SERVERLIST_BIN = 414;

    /// <summary>The login was refused: a fault of the server's database.</summary>
    public const int PCOMMANDID_LC_LOGIN_DBERROR = 415;

    /// <summary>Returns to the dungeon that the player has left.</summary>
    public const int PCCOMMAND_CG_REQ_REJOIN_DUN_PAR0 = 416;

    public const int PCCOMMAND_GC_DEFENCE_OTHER_PAR2 = 417;

    /// <summary>A skill was blocked in the battle (unused, skill).</summary>
    public const int PCCOMMAND_GC_BLOCK_RANGESKILL_PAR2 = 418;

    /// <summary>Names the player's sponsor (text: name).</summary>
    public const int PCCOMMAND_CG_REQ_SET_RECOMMAND_AID_BIN = 419;

    /// <summary>Opens the next support position (SupporterPayment).</summary>
    public const int PCCOMMAND_CG_REQ_CHANGE_CHEEREUP_SLOT_PAR1 = 420;

    /// <summary>A support position was opened.</summary>
    public const int PCCOMMAND_GC_ACK_CHANGE_CHEEREUP_SLOT_PAR0 = 421;

    /// <summary>Asks for the accounts that have named the player as their sponsor, answered with 423.</summary>
    public const int PCCOMMAND_CG_REQ_RECOMMAND_LIST_PAR0 = 422;

    /// <summary>The accounts that have named the player as their sponsor (body: accounts of 4 bytes).</summary>
    public const int PCCOMMAND_GC_ACK_RECOMMAND_LIST_BIN = 423;

    /// <summary>Draws new values for a commander (commander, 0).</summary>
    public const int PCCOMMAND_CG_REQ_CHANGE_CMDSTATUS_PAR2 = 424;

    public const int PCCOMMAND_GC_ACK_CHANGE_CMDSTATUS_PAR1 = 425;

    /// <summary>Asks for a part of the map with guild houses (part).</summary>
    public const int PCCOMMAND_CG_REQ_ENTER_GUILDAREA_PAR1 = 426;

    /// <summary>A part of the map with guild houses (body: part, number of parts, guilds).</summary>
    public const int PCCOMMAND_GC_ACK_ENTER_GUILDAREA_BIN = 427;

    /// <summary>Enters a guild house (guild, 1 if the player agrees to the price).</summary>
    public const int PCCOMMAND_CG_REQ_ENTER_GUILDAGIT_PAR2 = 428;

    /// <summary>Leaves the guild house.</summary>
    public const int PCCOMMAND_CG_REQ_LEAVE_GUILDAGIT_PAR0 = 429;

    /// <summary>Starts a job in the guild house (JOB_TYPE, item that is used up, row of the item that is made).</summary>
    public const int PCCOMMAND_CG_START_GUILD_JOB_PAR3 = 430;

    /// <summary>Finishes a job in the guild house at once, for gold (JOB_TYPE).</summary>
    public const int PCCOMMAND_CG_COMPLETE_GUILD_JOB_PAR1 = 431;

    /// <summary>Asks for the jobs in a building of the guild house, answered with 433 (building, tab).</summary>
    public const int PCCOMMAND_CG_REQ_STATUS_GUILD_JOB_PAR2 = 432;

    /// <summary>The jobs in a building of the guild house (body: building, tab, for each slot: see AgitBldgSlot).</summary>
    public const int PCCOMMAND_GC_ACK_STATUS_GUILD_JOB_BIN = 433;

    /// <summary>Buys a slot for jobs in the guild house (JOB_TYPE).</summary>
    public const int PCCOMMAND_CG_REQ_ADD_SLOT_GUILDBLDG_PAR1 = 434;

    /// <summary>A slot for jobs was added. Ignored by the client.</summary>
    public const int PCCOMMAND_GC_ACK_ADD_SLOT_GUILDBLDG_PAR1 = 435;

    /// <summary>A job in the guild house has changed (for the wheel: 0, kind of reward, its factor; body: see AgitBldgSlot).</summary>
    public const int PCCOMMAND_GC_UPDATE_STATUS_GUILD_JOB_BIN = 436;

    /// <summary>Founds the guild house.</summary>
    public const int PCCOMMAND_CG_CREATE_GUILDAGIT_PAR0 = 437;

    /// <summary>The guild house was founded.</summary>
    public const int PCCOMMAND_GC_CREATE_GUILDAGIT_PAR0 = 438;

    /// <summary>Cancels a job in the guild house (JOB_TYPE).</summary>
    public const int PCCOMMAND_CG_CANCEL_GUILD_JOB_PAR1 = 439;

    /// <summary>The floors of the cellars were sent.</summary>
    public const int PCCOMMAND_GC_REFRESH_AGITDUN_PAR0 = 440;

    /// <summary>Asks for the ranking of the cellars, answered with 443 and 442.</summary>
    public const int PCCOMMAND_CG_REQ_AGITDUNRANK_LIST_PAR0 = 441;

    /// <summary>The ranking of the cellars was sent completely.</summary>
    public const int PCCOMMAND_GC_SENDCOMPLETE_AGITDUNRANK = 442;

    /// <summary>The ranking of the cellars (body for each player: account, floor, experience).</summary>
    public const int PCCOMMAND_GC_RANK_AGITDUN_LIST = 443;

    public const int PCCOMMAND_CG_REQ_AGITDUN_BUFF_PAR1 = 444;
    public const int PCCOMMAND_GC_ACK_AGITDUN_BUFF_PAR1 = 445;

    /// <summary>Logs in to the game server (publisher id, auth code, server, platform, client version, text: device).</summary>
    public const int PCOMMANDID_CG_REQUEST_LOGIN2 = 446;

    /// <summary>Commanders in the battle have other numbers of soldiers now (delay in ms, commander to leave out).</summary>
    public const int PCOMMANDID_GC_UPDATEHP_ALLCMD_PAR2 = 447;

    /// <summary>The ranking by fame of the week. The body is like that of 155.</summary>
    public const int PCCOMMAND_GC_RANK_WEEK_FAME_LIST = 448;

    /// <summary>The ranking by laurels of the week. The body is like that of 155.</summary>
    public const int PCCOMMAND_GC_RANK_WEEK_JUSTICE_LIST = 449;

    /// <summary>The login was refused: only game masters can log in.</summary>
    public const int PCOMMANDID_LC_ALLOW_GM = 450;

    /// <summary>The login was refused: only desktop clients can log in.</summary>
    public const int PCOMMANDID_LC_ALLOW_PC = 451;

    /// <summary>The login was refused: wrong client version.</summary>
    public const int PCOMMANDID_LC_MISMATCH_VERSION = 452;

    public const int PCOMMANDID_GL_CHANGE_ALLOW_CONNECTION = 453;
    public const int PCOMMANDID_GL_CHANGE_CLIENT_VERSION = 454;
    public const int PCCOMMAND_LG_AID_LIST = 459;
    public const int PCCOMMAND_GL_SELECT_AID = 460;

    /// <summary>The account's characters (body for each: see UserCharacterData).</summary>
    public const int PCCOMMAND_GC_AID_LIST = 461;

    /// <summary>Chooses the character to play (publisher id, auth code, account).</summary>
    public const int PCCOMMAND_CG_SELECT_AID = 462;

    /// <summary>A defeated commander returns to the battle (commander).</summary>
    public const int PCOMMANDID_GC_REVIVAL_PAR1 = 463;

    /// <summary>The player has entered another guild's house (guild).</summary>
    public const int PCOMMANDID_GC_ENTER_OTHERGUILDAGIT_PAR1 = 464;

    /// <summary>Takes what is in a building of another guild's house (building, 0).</summary>
    public const int PCCOMMAND_CG_REQ_STEAL_GUILDAGIT_PAR2 = 469;

    /// <summary>Leaves another guild's house with everything that was taken (0).</summary>
    public const int PCCOMMAND_CG_REQ_RUNAWAY_GUILDAGIT_PAR1 = 470;

    /// <summary>Starts to plunder a building (0).</summary>
    public const int PCCOMMAND_CG_START_STEALANI_GUILDAGIT_PAR1 = 471;

    /// <summary>Stops plundering a building (0).</summary>
    public const int PCCOMMAND_CG_CANCEL_STEALANI_GUILDAGIT_PAR1 = 472;

    /// <summary>A player has started to plunder a building (troop).</summary>
    public const int PCCOMMAND_GC_START_STEALANI_GUILDAGIT_PAR1 = 473;

    /// <summary>A player has stopped plundering a building (troop).</summary>
    public const int PCCOMMAND_GC_CANCEL_STEALANI_GUILDAGIT_PAR1 = 474;

    /// <summary>The buildings of another guild's house have changed (unused).</summary>
    public const int PCCOMMAND_GC_UPDATE_UI_GUILDAGIT_PAR1 = 475;

    /// <summary>Asks for the history of the flag war, answered with 477 and 478.</summary>
    public const int PCCOMMAND_CG_REQ_FLAGWARLOGLIST_PAR0 = 476;

    /// <summary>The history of the flag war (body for each entry: own guild, then the fields of GuildFlagWarLog).</summary>
    public const int PCCOMMAND_GC_ACK_FLAGWARLOGLIST_BIN = 477;

    /// <summary>The guild ranking of the flag war (body for each: guild, points).</summary>
    public const int PCCOMMAND_GC_ACK_FLAGWARLOG_GUILDLIST_BIN = 478;

    /// <summary>The flag war has ended for today. Players leave other guilds' houses.</summary>
    public const int PCCOMMAND_GC_END_FLAGWAR = 479;

    /// <summary>The player has brought home what was taken from another guild's house.</summary>
    public const int PCCOMMAND_GC_SUCCESS_GFW_PAR0 = 480;

    /// <summary>The player was defeated or too slow, and has lost what was taken from another guild's house.</summary>
    public const int PCCOMMAND_GC_FAIL_GFW_PAR0 = 481;

    /// <summary>The flag points of all guilds were cleared.</summary>
    public const int PCCOMMAND_GC_INIT_ALLFLAGWARINFO_PAR0 = 482;

    /// <summary>An enclosure was taken out of a letter (letter, kind: see Enclosure, commander or item).</summary>
    public const int PCCOMMAND_GC_ACK_REQUEST_MOVE_ATTATCHED_DATA_PAR3 = 483;

    /// <summary>Draws new skills for a commander (commander, 0 to pay with gold or 1 with vouchers).</summary>
    public const int PCCOMMAND_CG_REQ_INIT_CMDSKILL_ONLYVALUE_PAR2 = 484;

    public const int PCCOMMAND_GC_ACK_INIT_CMDSKILL_ONLYVALUE_PAR1 = 485;

    /// <summary>Appoints a commander (row of the new commander, four commanders who retire).</summary>
    public const int PCCOMMAND_CG_REQ_CMDUNITE_PAR5 = 486;

    /// <summary>A commander was appointed (commander, unused).</summary>
    public const int PCCOMMAND_GC_REQ_CMDUNITE_PAR2 = 487;

    /// <summary>The appointment of a commander was refused.</summary>
    public const int PCCOMMAND_GC_CMDUNITE_FAILED_PAR0 = 488;

    /// <summary>Sorts the bag (0).</summary>
    public const int PCCOMMAND_CG_REQ_ARRANGEITEM_PAR1 = 489;

    /// <summary>The bag was sorted.</summary>
    public const int PCCOMMAND_GC_COMPLETE_ARRANGEITEM_PAR0 = 490;

    /// <summary>The server's mode. The client loads the tables for it (ServerMode, unused).</summary>
    public const int PCCOMMANDID_GC_SERVERINFO_PAR2 = 491;

    /// <summary>Sends a mount or a cape to pasture (item, 1 to pay with gold for more material).</summary>
    public const int PCCOMMAND_CG_BUTCHERY_PAR2 = 492;

    /// <summary>A mount or a cape was sent to pasture (item).</summary>
    public const int PCCOMMAND_GC_COMPLETE_BUTCHERY_PAR1 = 493;

    /// <summary>Exchanges a mount or a cape for a better one (item, row of the wanted item).</summary>
    public const int PCCOMMAND_CG_REQ_CARVE_HORSE_PAR2 = 494;

    /// <summary>A mount or a cape was exchanged (new item, unused).</summary>
    public const int PCCOMMAND_GC_ACK_CARVE_HORSE_PAR2 = 495;

    /// <summary>Draws new plus effects for a mount or a cape (item).</summary>
    public const int PCCOMMAND_CG_REQ_CHANGE_HORSE_PAR1 = 496;

    /// <summary>A mount or a cape has new plus effects (item).</summary>
    public const int PCCOMMAND_GC_ACK_CHANGE_HORSE_PAR1 = 497;

    /// <summary>Blocks a player by his publisher id (member).</summary>
    public const int PCCOMMAND_CG_ADD_BANPUBID_PAR1 = 498;

    /// <summary>Skips the first battles of the game.</summary>
    public const int PCCOMMAND_CG_SKIP_DEPUTY_PAR0 = 499;

    /// <summary>The first battles were skipped.</summary>
    public const int PCCOMMAND_GC_COMPLETE_SKIP_DEPUTY_PAR0 = 500;

    public const int PCCOMMAND_CG_REQUEST_RAIDINFO_PAR0 = 501;

    /// <summary>The raid ranking of guilds (body for each: guild, points, boss, its level).</summary>
    public const int PCCOMMAND_GC_RAID_GUILDORDER_BIN = 502;

    /// <summary>The raid ranking of players (body for each: account, points).</summary>
    public const int PCCOMMAND_GC_RAID_PERSONALORDER_BIN = 503;

    /// <summary>The raids of the player's guild (body for each: see MyGuildRaidInfo).</summary>
    public const int PCCOMMAND_GC_RAID_MYGUILDINFO_BIN = 504;

    /// <summary>The members' points in raids (body for each: raid, account, points, attacks, points of the first attack).</summary>
    public const int PCCOMMAND_GC_RAID_MYGUILDDEALPOINT_DETAIL_BIN = 505;

    /// <summary>All data about raids were sent.</summary>
    public const int PCCOMMAND_GC_RAID_SENDCOMPLETE_PAR0 = 506;

    /// <summary>Gives a handbook to a commander (commander, item).</summary>
    public const int PCCOMMAND_CG_ADD_SPECIALITEM_TOCMD_PAR2 = 507;

    /// <summary>A handbook was given to a commander (commander, item row).</summary>
    public const int PCCOMMAND_GC_ACK_SPECIALITEM_TOCMD_PAR2 = 508;

    /// <summary>Removes a commander's handbook (commander).</summary>
    public const int PCCOMMAND_CG_DELETE_SPECIALITEM_TOCMD_PAR1 = 510;

    /// <summary>The ranking by the first attack on a raid boss (body for each player: account, points).</summary>
    public const int PCCOMMAND_GC_RAID_FIRSTDP_PERSONALORDER_BIN = 511;

    /// <summary>Joins or leaves the tourney (1 to join).</summary>
    public const int PCCOMMAND_CG_REQUEST_JOIN_FREEWAR_PAR1 = 512;

    /// <summary>The tourneys (body for each: tourney, start time).</summary>
    public const int PCCOMMAND_GC_FREEWARINFO_BIN = 513;

    /// <summary>The ranking of a tourney (body for each player: see FreeWarOneUserInfo).</summary>
    public const int PCCOMMAND_GC_FREEWAR_DETAILINFO_BIN = 514;

    /// <summary>Asks for the list of tourneys, answered with 513 and 517.</summary>
    public const int PCCOMMAND_CG_REQUEST_FREEWARBASICINFO_PAR0 = 515;

    /// <summary>Asks for the ranking of a tourney, answered with 514 and 518 (tourney).</summary>
    public const int PCCOMMAND_CG_REQUEST_FREEWARDETAILINFO_PAR1 = 516;

    /// <summary>The list of tourneys was sent.</summary>
    public const int PCCOMMAND_GC_ACK_FREEWARINFO_PAR0 = 517;

    /// <summary>The ranking of a tourney was sent (tourney).</summary>
    public const int PCCOMMAND_GC_ACK_FREEWARDETAILINFO_PAR1 = 518;

    /// <summary>Retires a commander, who writes a handbook (commander).</summary>
    public const int PCCOMMAND_CG_REQUEST_WRITING_PAR1 = 519;

    /// <summary>The handbook was written.</summary>
    public const int PCCOMMAND_GC_ACK_REQUEST_WRITING_PAR0 = 520;

    /// <summary>A commander's action points have changed (delay in ms, commander).</summary>
    public const int PCOMMANDID_GC_UPDATEAP_CMD_PAR2 = 521;

    /// <summary>Asks for the list of duels, answered with 524 and 523.</summary>
    public const int PCCOMMAND_CG_REQ_MANTOMANINFO_PAR0 = 522;

    /// <summary>The list of duels was sent completely.</summary>
    public const int PCCOMMAND_GC_ACK_MANTOMAN_SENDCOMPLETE = 523;

    /// <summary>The player's duels (body for each: duel, opponent, result, own losses, date).</summary>
    public const int PCCOMMAND_GC_MANTOMANINFO_BIN = 524;

    /// <summary>Starts a duel with any opponent.</summary>
    public const int PCCOMMAND_CG_REQ_MANTOMAN_PAR0 = 525;

    /// <summary>Starts a duel with the opponent of an earlier one (duel).</summary>
    public const int PCCOMMAND_CG_REQ_REVENGE_MANTOMAN_PAR1 = 526;

    /// <summary>Collects the laurels for a duel (duel).</summary>
    public const int PCCOMMAND_CG_REQ_GAINPOINT_MANTOMAN_PAR1 = 527;

    /// <summary>A duel has ended.</summary>
    public const int PCCOMMAND_GC_ENDED_MANTOMAN = 528;

    /// <summary>Makes a formation that for defence (formation).</summary>
    public const int PCCOMMAND_CG_SET_DEFAULT_DEFENCE_FORMATION_PAR1 = 529;

    /// <summary>Asks for the members of another guild, to attack one of them in a feud (guild).</summary>
    public const int PCCOMMAND_CG_REQ_OTHERGUILD_ALLMEMBERINFO_PAR1 = 530;

    /// <summary>The members of another guild were sent (guild).</summary>
    public const int PCCOMMAND_GC_OTHERGUILD_ALLMEMBERINFO_SEND_COMPLETE_PAR1 = 531;

    /// <summary>Asks for the rankings of the feuds, answered with 534, 535 and 533.</summary>
    public const int PCCOMMAND_CG_REQUEST_POPULARPOINT_INFO_PAR0 = 532;

    /// <summary>The rankings of the feuds were sent.</summary>
    public const int CCOMMAND_GC_POPULARPOINT_INFO_SENDCOMPLETE = 533;

    /// <summary>The feud ranking of players (body for each: account, points).</summary>
    public const int PCCOMMAND_GC_POPULARPOINT_PERSONALORDER_BIN = 534;

    /// <summary>The feud ranking of guilds (body for each: guild, points).</summary>
    public const int PCCOMMAND_GC_POPULARPOINT_GUILDORDER_BIN = 535;

    /// <summary>Attacks a player in a feud (account, 1 for practice).</summary>
    public const int PCCOMMAND_CG_ATTACK_POPULARWAR_PAR2 = 536;

    /// <summary>Deletes all letters of a kind (kind).</summary>
    public const int PCCOMMAND_CG_DELETE_MAILALL_PAR1 = 537;

    /// <summary>The letters were deleted.</summary>
    public const int PCCOMMAND_GC_DELETE_MAILALL_COMPLETE = 538;

    /// <summary>
    /// The result of a skill (body: attacking account, attacker, target's account, target, skill, result, 1 to ask for the next turn, 1 for a
    /// second skill, amount).
    /// </summary>
    public const int PCCOMMAND_GC_RESULT_ATTACK_BIN = 539;

    public const int PCCOMMAND_GC_SCROLLINGNOTICE_BIN = 540;
    public const int PCCOMMAND_GC_CHAOSLOG_GUILD_BIN = 541;

    /// <summary>The player's history of feuds (body for each entry: the fields of ChaosLog).</summary>
    public const int PCCOMMAND_GC_CHAOSLOG_PERSONAL_BIN = 542;

    /// <summary>Raises a peerless gem to the next grade (item row, item index, row of the wanted gem).</summary>
    public const int PCCOMMAND_CG_REQ_UPGRADE_MYTHJEWEL_PAR3 = 543;

    /// <summary>A peerless gem was raised (item).</summary>
    public const int PCCOMMAND_GC_ACK_UPGRADE_MYTHJEWEL_PAR1 = 544;

    /// <summary>Asks for the store's offers for credits, answered with 546.</summary>
    public const int PCCOMMAND_CG_REQ_CASHPOINTITEM_PAR0 = 545;

    /// <summary>The store's offers for credits. The body is like that of 323.</summary>
    public const int PCCOMMAND_GC_ACK_CASHPOINTITEM_BIN = 546;

    /// <summary>Asks for another player's commanders and gear (account).</summary>
    public const int PCCOMMAND_CG_REQ_OTHERPLAYERINFO_CMD_ITEM_PAR1 = 547;

    /// <summary>Another player's commanders and gear were sent (account).</summary>
    public const int PCCOMMAND_GC_ACK_OTHERPLAYERINFO_CMD_ITEM_PAR1 = 548;

    /// <summary>Marks an offer of the gold store as part of an event (item row, mark).</summary>
    public const int PCCOMMAND_GC_CASHITEM_RANDOMEVENTITEM_PAR2 = 549;

    /// <summary>Takes a gem apart (item, 1 to pay with gold for more material).</summary>
    public const int PCCOMMAND_CG_REQ_DECOMPOSE_JEWEL_PAR2 = 550;

    /// <summary>A gem was taken apart (item).</summary>
    public const int PCCOMMAND_GC_ACK_DECOMPOSE_JEWEL_PAR1 = 551;

    /// <summary>A finished mission was removed (mission).</summary>
    public const int PCCOMMAND_GC_REQ_DEL_COMQUEST_PAR1 = 552;

    /// <summary>Chooses the next supporter in the battle (position).</summary>
    public const int PCCOMMAND_CG_CHANGE_NEXTSUPPORTOR_POS_PAR1 = 553;

    /// <summary>The next supporter was chosen (position).</summary>
    public const int PCCOMMAND_GC_ACK_CHANGED_NEXTSUPPORTOR_POS_PAR1 = 554;

    /// <summary>Tempers a commander (commander, commander who retires).</summary>
    public const int PCCOMMAND_CG_REQ_CMDTSD_PAR2 = 555;

    /// <summary>A commander was tempered (commander, 1).</summary>
    public const int PCCOMMAND_GC_REQ_CMDTSD_PAR2 = 556;

    /// <summary>Tempering a commander was refused.</summary>
    public const int PCCOMMAND_GC_CMDTSD_FAILED_PAR0 = 557;

    /// <summary>The order of turns in the battle (for each: var of the commander's id, commander).</summary>
    public const int PCCOMMAND_GC_ACTIONLIST_ONBATTLE_BIN_VAR0 = 558;

    /// <summary>Asks to move to another server, answered with 560 (server).</summary>
    public const int PCCOMMAND_CG_REQ_CHANGE_SERVER_VAR1 = 559;

    /// <summary>The player can move to another server (server).</summary>
    public const int PCCOMMAND_GC_ACK_REQ_CHANGE_SERVER_VAR1 = 560;

    public const int PCCOMMAND_GLG_BROADCAST_GAMESERVER_VAR5 = 561;

    /// <summary>Asks for the tourney ranking of all servers, answered with 563 to 565 (latest known tourney).</summary>
    public const int PCCOMMAND_CG_REQ_SHAREFREEWAR_RANKING_START_VAR1 = 562;

    /// <summary>The tourney ranking of all servers follows.</summary>
    public const int PCCOMMAND_GC_SHAREFREEWAR_RANKING_START_VAR0 = 563;

    /// <summary>The tourney ranking of all servers (for each player: place, account, server, victories, defeats, points, tourney, start time, name).</summary>
    public const int PCCOMMAND_GC_SHAREFREEWAR_RANKING_VAR = 564;

    /// <summary>The tourney ranking of all servers was sent completely.</summary>
    public const int PCCOMMAND_GC_SHAREFREEWAR_RANKING_END_VAR0 = 565;

    /// <summary>Tempers an item in the bag (item row, item index).</summary>
    public const int PCCOMMAND_CG_TRANSCEND_ITEM_PAR2 = 566;

    /// <summary>Tempers a worn item (commander, item type).</summary>
    public const int PCCOMMAND_CG_TRANSCEND_ITEM_INCMD_PAR2 = 567;

    /// <summary>The result of tempering an item (1 for success, item row).</summary>
    public const int PCCOMMAND_GC_ACK_TRANSCEND_ITEM_PAR2 = 568;

    /// <summary>The attack on a raid boss was refused. Repeated attacks end.</summary>
    public const int PCCOMMAND_GC_FAILED_ATTACK_RAID_VAR0 = 569;

    /// <summary>Changes the player's country (country).</summary>
    public const int PCCOMMAND_CG_REQ_CHANGE_COUNTRY_VAR1 = 570;

    /// <summary>The player's country has changed (country).</summary>
    public const int PCCOMMAND_GC_ACK_HANGE_COUNTRY_VAR1 = 571;

    /// <summary>Renews a commander (commander, commander who retires).</summary>
    public const int PCCOMMAND_CG_REQ_CMDRV_PAR2 = 572;

    /// <summary>A commander was renewed (commander).</summary>
    public const int PCCOMMAND_GC_REQ_CMDRV_PAR2 = 573;

    /// <summary>Renewing a commander was refused.</summary>
    public const int PCCOMMAND_GC_CMDRV_FAILED_PAR0 = 574;

    /// <summary>Enters a floor of the gem mine (floor, 0).</summary>
    public const int PCCOMMAND_CG_REQ_ENTER_JEWELDUN_VAR2 = 575;

    /// <summary>Leaves the gem mine (1).</summary>
    public const int PCCOMMAND_CG_REQ_LEAVE_JEWELDUN_VAR1 = 576;

    /// <summary>The player has entered a floor of the gem mine (floor).</summary>
    public const int PCOMMANDID_GC_ENTER_JEWELDUN_VAR1 = 577;

    /// <summary>The player's troop was defeated in the gem mine and can be rallied.</summary>
    public const int PCCOMMAND_GC_ASK_USE_REVIVAL_VAR0 = 578;

    /// <summary>Rallies the defeated troop with an item.</summary>
    public const int PCCOMMAND_CG_REQUEST_USE_REVIVAL_ITEM_VAR0 = 579;

    public const int PCCOMMAND_GC_MSGSYSTEM_NEW_BIN = 580;
    public const int PCCOMMAND_GC_ERROR_NOTICE_BIN_VAR3 = 581;

    /// <summary>Values in the bars around the map have changed.</summary>
    public const int PCCOMMAND_GC_UPDATE_HUD_BIN_VAR0 = 582;

    public const int PCCOMMAND_GC_CHANGE_SCENE_BIN_VAR1 = 583;

    /// <summary>A troop leaves the dungeon. The values are those of 214.</summary>
    public const int PCCOMMAND_GC_USER_OUT_DUNGEON_VAR2 = 584;

    /// <summary>The rewards of a battle in the gem mine (unused, number, for each: see DropItemData).</summary>
    public const int PCCOMMAND_GC_PVE_GAINITEMLIST_BIN_VAR = 585;

    /// <summary>Buys lamp oil.</summary>
    public const int PCCOMMAND_CG_BUY_JEWELORDER_CMD_VAR0 = 586;

    /// <summary>Calls the boss of a gallery in the gem mine (gallery).</summary>
    public const int PCCOMMAND_CG_SUMMON_RAID_BIN_VAR1 = 587;

    /// <summary>Asks for the raids against a gallery's boss, answered with 502 to 506 (gallery).</summary>
    public const int PCCOMMAND_CG_REQUEST_RAIDINFO_VAR1 = 588;

    /// <summary>Calls a supply wagon in the guild war.</summary>
    public const int PCCOMMAND_CG_REQUEST_SUMMON_SUPPLYNPC_VAR0 = 589;

    /// <summary>Asks for the state of the lottery, answered with 592 and 591.</summary>
    public const int PCCOMMAND_CG_REQUEST_LOTTERYINFO_VAR0 = 590;

    /// <summary>The state of the lottery was sent.</summary>
    public const int PCCOMMAND_GC_OPEN_LOTTERYINFO_VAR0 = 591;

    /// <summary>The draws of the lottery (number of grades, for each: grade, draws today).</summary>
    public const int PCCOMMAND_GC_LOTTERYINFO_VAR9 = 592;

    /// <summary>Draws a mission in the lottery (1 to pay).</summary>
    public const int PCCOMMAND_CG_CHOOSE_LOTTERYQUEST_VAR1 = 593;

    /// <summary>Learns a troop drill (drill, four commanders who retire, 0).</summary>
    public const int PCCOMMAND_CG_REQ_MOSSPECIAL_PAR6 = 594;

    /// <summary>A troop drill was learned (drill).</summary>
    public const int PCCOMMAND_GC_REQ_MOSSPECIAL_PAR1 = 595;

    /// <summary>The troop drill was refused.</summary>
    public const int PCCOMMAND_GC_MOSSPECIAL_FAILED_PAR0 = 596;

    /// <summary>Reports an error of the client (type, number, ASCII text).</summary>
    public const int PCCOMMAND_CG_REQ_DEBUGPACKET_PAR3 = 597;

    /// <summary>A text for the client's log (two numbers, ASCII text).</summary>
    public const int PCCOMMAND_GC_REQ_DEBUGPACKET_PAR3 = 598;

    /// <summary>Uses a gift code (ASCII text: the code).</summary>
    public const int PCCOMMAND_CG_REQ_USE_COUPON_BIN_VAR1 = 599;

    public const int PCCOMMAND_GC_ACK_USE_COUPON_BIN_VAR1 = 600;
    public const int PCCOMMAND_GL_REQ_USE_COUPON_BIN_VAR5 = 601;
    public const int PCCOMMAND_LG_ACK_USE_COUPON_BIN_VAR5 = 602;

    /// <summary>Shows the rewards that were sent with 585.</summary>
    public const int PCCOMMAND_GC_SHOW_GETREWARDUI_s5_1_VAR0 = 603;

    /// <summary>Undoes the strengthening of an item in the bag (item row, item index).</summary>
    public const int PCCOMMAND_CG_INITITEM_REINFORCE_PAR2 = 604;

    /// <summary>Undoes the strengthening of a worn item (commander, item type).</summary>
    public const int PCCOMMAND_CG_INITITEM_REINFORCE_INCMD_PAR2 = 605;

    public const int PCOMMANDID_GL_SERVERINFO_UPDATE_PAR5 = 606;

    /// <summary>Replaces a skill of a commander (commander, present skill, new skill).</summary>
    public const int PCCOMMAND_CG_REQ_CHANGE_CMDSKILL_PAR3 = 607;

    /// <summary>Learns a formation drill (drill, four commanders who retire, 0).</summary>
    public const int PCCOMMAND_CG_REQ_FORMSPECIAL_PAR6 = 608;

    /// <summary>A formation drill was learned (drill).</summary>
    public const int PCCOMMAND_GC_REQ_FORMSPECIAL_PAR1 = 609;

    /// <summary>The formation drill was refused.</summary>
    public const int PCCOMMAND_GC_FORMSPECIAL_FAILED_PAR0 = 610;

    /// <summary>Sets whether the player joins the country war and the tourney automatically (1 for yes).</summary>
    public const int PCCOMMAND_CG_REQ_CWAR_FREEWAR_AUTO_PAR1 = 611;

    /// <summary>Proves a commander (commander, commander who retires).</summary>
    public const int PCCOMMAND_CG_REQ_CMDAW_PAR2 = 612;

    /// <summary>A commander was proven (commander).</summary>
    public const int PCCOMMAND_GC_REQ_CMDAW_PAR2 = 613;

    /// <summary>Proving a commander was refused.</summary>
    public const int PCCOMMAND_GC_CMDAW_FAILED_PAR0 = 614;

    /// <summary>Calls a raid boss in the guild house (tokens that the player agrees to pay; empty when asking for the price).</summary>
    public const int PCCOMMAND_CG_SUMMON_RAID_INGUILDAGIT_PAR0 = 615;

    /// <summary>A member of the player's guild has logged out (account).</summary>
    public const int PCCOMMAND_GC_GUILD_MEMBER_LOGOUT_PAR1 = 616;

    /// <summary>Gives up the battle.</summary>
    public const int PCCOMMAND_CG_GIVEUP_BATTLE_PAR0 = 617;

    /// <summary>A troop or formation drill was removed (drill).</summary>
    public const int PCCOMMAND_GC_DELETE_REPUTE_PAR1 = 618;

    /// <summary>Crowns a commander (commander, commander who retires).</summary>
    public const int PCCOMMAND_CG_REQ_CMD_EV_PAR2 = 619;

    /// <summary>A commander was crowned (commander).</summary>
    public const int PCCOMMAND_GC_REQ_CMD_EV_PAR2 = 620;

    /// <summary>Crowning a commander was refused.</summary>
    public const int PCCOMMAND_GC_CMD_EV_FAILED_PAR0 = 621;

    /// <summary>Asks for the window for gift codes, answered with 623.</summary>
    public const int PCCOMMAND_CG_REQ_OPEN_COUPON_UI_PAR0 = 622;

    /// <summary>Opens the window for gift codes (number of the player's unused codes, each with 12 ASCII characters).</summary>
    public const int PCCOMMAND_GC_ACK_OPEN_COUPON_UI_BIN = 623;

    /// <summary>Sets how the guild accepts applicants (1 to accept all).</summary>
    public const int PCCOMMAND_CG_UPDATE_GLD_JOINTYPE_PAR1 = 624;

    /// <summary>Adds a player to the watch list (account).</summary>
    public const int PCCOMMAND_CG_REQ_ADD_WATCHED_LORD_PAR1 = 625;

    /// <summary>Removes a player from the watch list (account).</summary>
    public const int PCCOMMAND_CG_REQ_REMOVE_WATCHED_LORD_PAR1 = 626;

    /// <summary>Sets whether a player on the watch list is attacked automatically (account, 1 for yes).</summary>
    public const int PCCOMMAND_CG_REQ_WATCHED_LORD_AUTOATTACK_PAR2 = 627;

    /// <summary>Attacks a player on the watch list (account).</summary>
    public const int PCCOMMAND_CG_REQ_WATCHED_LORD_ATTACK_PAR1 = 628;

    /// <summary>The watch list (number, for each: see WatchedLordInfo).</summary>
    public const int PCCOMMAND_GC_ACK_WATCHED_LORD_LIST_BIN = 629;

    /// <summary>The result of adding a player to the watch list (0 for success, account).</summary>
    public const int PCCOMMAND_GC_ACK_ADD_WATCHED_LORD_PAR1 = 630;

    /// <summary>The result of removing a player from the watch list (0 for success, account).</summary>
    public const int PCCOMMAND_GC_ACK_REMOVE_WATCHED_LORD_PAR1 = 631;

    /// <summary>Whether a player on the watch list is attacked automatically (1 for yes, account).</summary>
    public const int PCCOMMAND_GC_ACK_WATCHED_LORD_AUTOATTACK_PAR1 = 632;

    /// <summary>Attacks the next possible player on the watch list.</summary>
    public const int PCCOMMAND_CG_REQ_CHAOS_AUTOATTACK_PAR0 = 633;

    /// <summary>No player on the watch list can be attacked now.</summary>
    public const int PCCOMMAND_GC_ACK_CHAOS_AUTOATTACK_NOTARGET_PAR0 = 634;

    /// <summary>Renews an item in the bag (item row, item index).</summary>
    public const int PCCOMMAND_CG_REVIVE_ITEM_PAR2 = 635;

    /// <summary>Renews a worn item (commander, item type).</summary>
    public const int PCCOMMAND_CG_REVIVE_ITEM_INCMD_PAR2 = 636;

    /// <summary>The result of renewing an item (1 for success, item row).</summary>
    public const int PCCOMMAND_GC_ACK_REVIVE_ITEM_PAR2 = 637;

    /// <summary>When rankings are settled (number, for each: kind, two times).</summary>
    public const int PCCOMMAND_GC_SETTLEMENT_TIME_INFO = 638;

    /// <summary>The weekly contest (number of the next one, number of this one, kind, ASCII text: its code).</summary>
    public const int PCCOMMAND_GC_ROTATION_INFO = 639;

    /// <summary>Asks for the player's place in the weekly contest, answered with 641.</summary>
    public const int PCCOMMAND_CG_REQ_ROTATION_MYORDER = 640;

    /// <summary>The player's place in the weekly contest (kind, place).</summary>
    public const int PCCOMMAND_GC_ROTATION_MYORDER = 641;

    /// <summary>Unlocks all pages of achievements, for gold.</summary>
    public const int PCCOMMAND_CG_REQ_ACHIEVE_PAGE_UNLOCK_PAR0 = 642;

    /// <summary>Collects the reward for an appointment (recipe).</summary>
    public const int PCCOMMAND_CG_REQ_RESOLUTION_REWARD_PAR1 = 643;

    /// <summary>The state of an appointment's reward (recipe, state).</summary>
    public const int PCCOMMAND_GC_RESOLUTION_REWARD_RESULT_PAR2 = 644;

    public const int PCCOMMAND_GC_RESOLUTION_STATE_LIST_PAR0 = 645;

    /// <summary>When the player's defeated troop recovers, after he has returned to the field (milliseconds left).</summary>
    public const int PCCOMMAND_GC_TROOP_RISES_PAR1 = 646;

    /// <summary>The login was refused: this account works only on the server's own machine.</summary>
    public const int PCCOMMAND_LC_ONLY_FROM_HERE_PAR0 = 651;

    /// <summary>Asks for a letter's content without marking the letter as read, to take out enclosures (letter).</summary>
    public const int PCCOMMAND_CG_LOOK_INTO_MAIL_PAR1 = 652;
}
