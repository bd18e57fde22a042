namespace Larkon.Shared;

/// <summary>
/// Every command that client and servers exchange. The letters after the prefix name sender and receiver: C the client,
/// G the game server, L the login server, H the chat. PAR tells how many numbers go with it, VAR how many serialized
/// values, BIN a body of bytes. The numbers are part of the protocol, those of unused names too.
/// </summary>
public static partial class PacketCommandID
{
    /// <summary>
    /// Login request to the login server, after the login id and password as string packets (kind 3, slots 5 and 6; platform
    /// code; executable version).
    /// </summary>
    public const int PCOMMANDID_CL_REQUEST_LOGIN = 0;

    /// <summary>
    /// Login accepted: keeps the bind id of the ASCII body, closes the login connection, opens the server list.
    /// </summary>
    public const int PCOMMANDID_LC_REQUEST_LOGIN_OK = 1;

    /// <summary>Login refused (wrong id or password): message, closes the login connection.</summary>
    public const int PCOMMANDID_LC_REQUEST_LOGIN_DENY = 2;

    public const int PCOMMANDID_CG_REQUEST_LOGIN = 3;

    /// <summary>Accepted without effect.</summary>
    public const int PCOMMANDID_CG_PING = 4;

    /// <summary>Login refused (account already logged in): message, connection stays open.</summary>
    public const int PCOMMANDID_LC_ALREADY_LOGIN = 5;

    /// <summary>Answer to a double login: asks the login server to end the other session.</summary>
    public const int PCOMMANDID_CL_FORCE_DISCONNECT_ANOTHERLOGIN = 6;

    public const int PCOMMANDID_LG_DISCONNECT_USER = 7;

    /// <summary>The account logged in elsewhere: closes the game connection, message.</summary>
    public const int PCOMMANDID_GC_DISCONNECTED_BY_ANOTHER_LOGINREQUEST = 8;

    public const int PCOMMANDID_GL_USER_LOGOUT = 9;
    public const int PCOMMANDID_GL_REGISTER_ID = 10;
    public const int PCOMMANDID_LG_REGISTER_OK = 11;
    public const int PCOMMANDID_GL_LOGIN_REQUEST = 12;
    public const int PCOMMANDID_LG_LOGIN_OK_PAR6 = 13;
    public const int PCOMMANDID_LG_LOGIN_DENY = 14;

    /// <summary>Accepted without effect.</summary>
    public const int PCOMMANDID_HC_LOGINOK = 15;

    public const int PCOMMANDID_HC_CHANNEL_ITEM = 16;
    public const int PCOMMANDID_HC_DELETECHANNEL_ITEM = 17;

    /// <summary>Refreshes the dungeon waiting-room window.</summary>
    public const int PCOMMANDID_HC_UPDATE_CHANNELLIST = 18;

    /// <summary>Makes a chat channel (text = channel name).</summary>
    public const int PCOMMANDID_CH_MAKE_CHANNEL = 19;

    /// <summary>Joins a chat channel (channel; text = channel name).</summary>
    public const int PCOMMANDID_CH_JOIN_CHANNEL = 20;

    /// <summary>Leaves a chat channel (channel; text = channel name).</summary>
    public const int PCOMMANDID_CH_LEAVE_CHANNEL = 21;

    public const int PCOMMANDID_HC_SAMECHANNELEXIST = 22;
    public const int PCOMMANDID_HC_NOCHANNEL_JOIN = 23;

    /// <summary>
    /// Sent: a chat line (channel or province; whom it is for; 1 for a game master's notice; text = message).
    /// Received: a chat line (channel, sender, user type, user grade, UTF-16 text).
    /// </summary>
    public const int PCOMMANDID_CHC_CHATTING = 24;

    /// <summary>A new room of an expedition (room, leader, password, dungeon, UTF-16 name).</summary>
    public const int PCOMMANDID_GC_CHANNEL_ITEM_DUN = 25;

    /// <summary>The room of an expedition disappears (room, leader, UTF-16 name).</summary>
    public const int PCOMMANDID_GC_DELETECHANNEL_ITEM_DUN = 26;

    public const int PCOMMANDID_GC_UPDATE_CHANNELLIST_DUN = 27;

    /// <summary>Makes the room of an expedition (dungeon; password; text = room name).</summary>
    public const int PCOMMANDID_CG_MAKE_CHANNEL_DUN = 28;

    /// <summary>Joins the room of an expedition (room; password; text = one space).</summary>
    public const int PCOMMANDID_CG_JOIN_CHANNEL_DUN_PAR2 = 29;

    /// <summary>Leaves the room of an expedition (room; text = one space).</summary>
    public const int PCOMMANDID_CG_LEAVE_CHANNEL_DUN = 30;

    public const int PCOMMANDID_GC_SAMECHANNELEXIST_DUN = 31;
    public const int PCOMMANDID_GC_NOCHANNEL_JOIN_DUN = 32;
    public const int PCOMMANDID_GC_INCORRECT_PASSWORD = 33;

    /// <summary>The player entered the room of an expedition (room id).</summary>
    public const int PCOMMANDID_GC_ENTERED_DUN_PAR1 = 34;

    public const int PCOMMANDID_GC_EXPELLED_DUN = 35;

    /// <summary>Banishes a member from the room of an expedition (account).</summary>
    public const int PCOMMANDID_CG_EXPELL_OTHER_DUN_PAR1 = 36;

    /// <summary>
    /// Sent: a chat line in a dungeon room (room; 1 for a game-master notice; text = message).
    /// Received: accepted without effect when received.
    /// </summary>
    public const int PCOMMANDID_CHC_DUNCHATTING_DUN = 37;

    public const int PCCOMMANDID_GC_OPEN_SELECTPLAYERMENU = 38;

    /// <summary>The player's data has been streamed: sets sound volumes, enters the map scene.</summary>
    public const int PCCOMMANDID_GC_LOAD = 39;

    public const int PCCOMMANDID_GC_SHOWSTEP = 40;
    public const int PCCOMMAND_CG_NEW_GAME = 41;

    /// <summary>
    /// A system script command of a game master (four numbers, missing ones -123123123; ASCII text = command text).
    /// </summary>
    public const int PCCOMMAND_CG_SYSTEM_LUACOMMAND = 42;

    /// <summary>Starts a mission or tutorial script (ASCII script name).</summary>
    public const int PCCOMMAND_GC_OPEN_ESS = 43;

    /// <summary>Equips an item or uses it on a commander (commander; item; item index).</summary>
    public const int PCCOMMAND_CG_EQUIPITEM_PAR3 = 44;

    /// <summary>Takes an item off a commander (commander; item; wanted index).</summary>
    public const int PCCOMMAND_CG_UNEQUIPTEM_PAR3 = 45;

    /// <summary>Removes a commander from the player's state (nation id; commander id).</summary>
    public const int PCCOMMAND_GC_DELETE_COMMANDER_PAR2 = 46;

    public const int PCCOMMAND_GC_OTHER_BATTLEPOSITION_PAR1 = 47;
    public const int PCCOMMAND_GC_MAKE_DISPOSITION = 48;
    public const int PCCOMMAND_CG_REQUEST_DISPO_MYCOMMANDER_PAR2 = 49;
    public const int PCCOMMAND_CG_REQUEST_CANCEL_DISPO_MYCOMMANDER_PAR1 = 50;

    /// <summary>A battle object leaves the battle after the delay (commander id; account id; delay in ms).</summary>
    public const int PCCOMMAND_GC_DELETE_BATTLEOBJECT_PAR3 = 51;

    public const int PCCOMMAND_GC_DISPO_MYCOMMANDER_PAR3 = 52;
    public const int PCCOMMAND_CG_REQUEST_START_BATTLE = 53;

    /// <summary>Builds the battle HUD and applies the opening buffs.</summary>
    public const int PCCOMMAND_GC_MAKE_START_BATTLE_UI = 54;

    /// <summary>A commander's turn to choose target and skill (attacker id; account id).</summary>
    public const int PCCOMMAND_GC_SELECT_TARGET_AND_SKILL_PAR2 = 55;

    /// <summary>Uses a skill in battle (skill; target).</summary>
    public const int PCCOMMAND_CG_USESKILL_PAR2 = 56;

    /// <summary>
    /// Result of an attack (unpacked form of 539; attacker account; attacker id; target account; target id; skill id;
    /// success code; request-next-skill flag; second-skill flag; amount).
    /// </summary>
    public const int PCCOMMAND_GC_RESULT_ATTACK_PAR9 = 57;

    /// <summary>Asks for the next attack of the battle.</summary>
    public const int PCCOMMAND_CG_REQUEST_NEXT_ATTACK = 58;

    /// <summary>The presentation of a skill is finished (skill; second-skill flag).</summary>
    public const int PCCOMMAND_CG_SKILLUSE_ANICOMPLETE_PAR2 = 59;

    /// <summary>Draws the object on top for a skill (skill id; target id; success type).</summary>
    public const int PCCOMMAND_GC_DRAWTOPOBJECT_PAR3 = 60;

    /// <summary>The battle ends (winner).</summary>
    public const int PCCOMMAND_GC_BATTLE_END_PAR1 = 61;

    /// <summary>Switches automatic play (flag).</summary>
    public const int PCCOMMAND_CG_TOGGLE_ENTRUST_PAR1 = 62;

    /// <summary>Stores the time option on a commander's battle object (commander id; time option).</summary>
    public const int PCCOMMAND_GC_SP_PS_ON_PAR2 = 63;

    /// <summary>Accepted without effect.</summary>
    public const int PCCOMMAND_GC_MSGSYSTEM_PAR5 = 64;

    public const int PCCOMMAND_CG_DELETE_COMMANDER_PAR2 = 65;

    /// <summary>Builds up a commander (commander; growth id; levels to add).</summary>
    public const int PCCOMMAND_CG_REQ_GROWTH_CMD_PAR3 = 66;

    public const int PCCOMMAND_CG_SELECT_MSGSYSTEM_UI_PAR3 = 67;

    /// <summary>Leaves a battle that is decided, before the server leads back by itself. A server may ignore it.</summary>
    public const int PCCOMMAND_CG_REQ_ENDBATTLE_FORCELY = 68;

    public const int PCCOMMAND_GC_GAIN_NEWSKILL_PAR3 = 69;
    public const int PCCOMMAND_GC_DELETE_DUNGEON_PAR1 = 70;

    /// <summary>Accepted without effect.</summary>
    public const int PCCOMMAND_GC_UPDATE_CMDLIST = 71;

    /// <summary>Sets the player's side in battle: 1 left, else right (side).</summary>
    public const int PCCOMMAND_GC_BATTLE_POSITION_PAR1 = 72;

    /// <summary>An item leaves the bag: removes the record and refreshes the windows (item id; item index).</summary>
    public const int PCCOMMAND_GC_REQ_DELETEITEM_ONLIST_PAR2 = 73;

    /// <summary>A commander's equipped item is removed (commander id; item id).</summary>
    public const int PCCOMMAND_GC_REQ_DELETEITEM_ONEQUIPLIST_PAR2 = 74;

    /// <summary>
    /// Moves an item in the bag (key of the source cell; its index; key of the destination cell; destination
    /// cell index).
    /// </summary>
    public const int PCCOMMAND_CG_REQ_MOVEITEM_PAR4 = 75;

    /// <summary>Switches PVP.</summary>
    public const int PCCOMMAND_CG_TOGGLE_PVP = 76;

    public const int PCCOMMAND_LG_USER_ACCOUNTIDINFO_PAR1 = 77;

    /// <summary>Asks for an account's name data; answered by 83 (account).</summary>
    public const int PCCOMMAND_CG_REQ_USERINFO_PAR1 = 78;

    /// <summary>Accepted without effect.</summary>
    public const int PCCOMMAND_GC_USERINFO_ACCOUNTID_PAR1 = 79;

    /// <summary>The account has no character: opens the name window.</summary>
    public const int PCCOMMAND_GC_INSERT_NEWCHARRACTER_NAME = 80;

    /// <summary>The chosen name is taken: name window with a notice.</summary>
    public const int PCCOMMAND_GC_INSERT_ANOTHERCHARACTER_NAME = 81;

    /// <summary>Makes the new character (random flag; text = name).</summary>
    public const int PCCOMMAND_CG_REQ_MAKE_NEWCHARACTER = 82;

    /// <summary>Another account's name (account, level, country, guild, UTF-16 name).</summary>
    public const int PCCOMMAND_GC_PLAYERNAME_PAR4 = 83;

    /// <summary>An account's notice text (account, UTF-16 text).</summary>
    public const int PCCOMMAND_GC_NOTICETXT_PAR1 = 84;

    /// <summary>Records of a local map (province, asset type, floor, records).</summary>
    public const int PCCOMMAND_GC_LOCAL_MAPINFO_BIN = 85;

    /// <summary>Asks for the world-map data; ends with 87.</summary>
    public const int PCCOMMAND_CG_REQ_WORLDINFO = 86;

    /// <summary>World-map data complete: builds the city sprites.</summary>
    public const int PCCOMMAND_GC_SENDCOMPLETE_WORLDINFO = 87;

    /// <summary>Asks for local-map data; ends with 89 (province; asset type; floor).</summary>
    public const int PCCOMMAND_CG_REQ_LOCALINFO_PAR3 = 88;

    /// <summary>Local-map data complete: builds the local objects (province id; asset type; floor).</summary>
    public const int PCCOMMAND_GC_SENDCOMPLETE_LOCALINFO_PAR3 = 89;

    /// <summary>Goes to war on a position of the campaign (nation; troop position).</summary>
    public const int PCCOMMAND_CG_GOTOWARONSCENARIO_PAR2 = 90;

    /// <summary>Server time, answer to the keep-alive (16-byte date record).</summary>
    public const int PCCOMMAND_GC_SERVER_TIME_BIN = 91;

    /// <summary>Standard time for the clock offset (16-byte date record).</summary>
    public const int PCCOMMAND_GC_PLAYER_STANDARDTIME_BIN = 92;

    /// <summary>Upgrades a building (building; levels to add).</summary>
    public const int PCCOMMAND_CG_REQ_UPGRADE_BUILDING_PAR2 = 93;

    /// <summary>Ends a rest for gold (the running command).</summary>
    public const int PCCOMMAND_CG_REQ_INIT_USERCOMMAND_PAR1 = 94;

    /// <summary>Goes to another front (front).</summary>
    public const int PCCOMMAND_CG_REQ_CHANGE_SCENARIO_PAR1 = 95;

    public const int PCCOMMAND_CG_REQ_CANCEL_CMDPOS_PAR3 = 96;

    /// <summary>Puts a commander on a formation position (position index; commander; formation).</summary>
    public const int PCCOMMAND_CG_REQ_CONFIRM_CMDPOS_PAR3 = 97;

    /// <summary>Makes a formation the offence formation (formation).</summary>
    public const int PCCOMMAND_CG_SET_DEFAULT_FORMATION_PAR1 = 98;

    /// <summary>Changes the player's notice (text = notice).</summary>
    public const int PCCOMMAND_CG_REQ_MAKE_NOTICE = 99;

    /// <summary>Moves the city to another province (province).</summary>
    public const int PCCOMMAND_CG_REQ_MOVE_CITY_PAR1 = 100;

    /// <summary>Occupies a plot or castle (asset type; floor; subindex; province; gold flag).</summary>
    public const int PCCOMMAND_CG_REQ_OCCUPATION_PAR5 = 101;

    /// <summary>Gives up a plot (asset type; floor; subindex).</summary>
    public const int PCCOMMAND_CG_REQ_GIVEUP_RESOURCE_PAR3 = 102;

    /// <summary>Collects the levy.</summary>
    public const int PCCOMMAND_CG_REQ_GAINTAX = 103;

    /// <summary>Collects a coercion levy.</summary>
    public const int PCCOMMAND_CG_REQ_FORCE_GAINTAX = 104;

    /// <summary>Collects the vassals' tax.</summary>
    public const int PCCOMMAND_CG_REQ_COURTIER_GAINTAX = 105;

    /// <summary>
    /// Guild, office, province and online state of an account (account id; office; province id; castle floor index; guild
    /// id; online type; not used).
    /// </summary>
    public const int PCCOMMAND_GC_GUILDIDANDPUBLICOFFICE_PAR7 = 106;

    /// <summary>Last connected time of an account (account, 16-byte date record).</summary>
    public const int PCCOMMAND_GC_OTHERPLAYER_LAST_CONNECTED_TIME_BIN = 107;

    /// <summary>Releases a vassal (vassal account).</summary>
    public const int PCCOMMAND_CG_REQ_RELEASE_COURTIER_PAR1 = 108;

    /// <summary>Asks for promotion in office.</summary>
    public const int PCCOMMAND_CG_REQ_PROMOTION = 109;

    /// <summary>Receives the salary.</summary>
    public const int PCCOMMAND_CG_REQ_STIPEND = 110;

    /// <summary>Visits the tavern for free.</summary>
    public const int PCCOMMAND_CG_REQ_VISITTAVERN = 111;

    /// <summary>Visits the tavern again for payment.</summary>
    public const int PCCOMMAND_CG_REQ_FORCE_VISITTAVERN = 112;

    /// <summary>Hires a tavern candidate (commander).</summary>
    public const int PCCOMMAND_CG_REQ_ELEVATE_ONTAVERN_PAR1 = 113;

    public const int PCCOMMAND_CG_REQ_EXPEND_TAVERN = 114;

    /// <summary>Refreshes the tavern's texts.</summary>
    public const int PCCOMMAND_GC_UPDATE_TAVERNUI = 115;

    /// <summary>Removes a buff from a battle object (commander id; buff index; not used).</summary>
    public const int PCCOMMAND_GC_DELETE_BUFF_PAR3 = 116;

    /// <summary>Starts training a commander (commander).</summary>
    public const int PCCOMMAND_CG_REQ_TRAINING_PAR1 = 117;

    public const int PCCOMMAND_CG_REQ_CHANGE_TRAININGMODE_PAR2 = 118;

    /// <summary>Cancels a training (training command id; commander).</summary>
    public const int PCCOMMAND_CG_CANCEL_TRAINING_PAR2 = 119;

    /// <summary>Trains a commander with fame (commander).</summary>
    public const int PCCOMMAND_CG_REQ_FAME_TRAINING_PAR1 = 120;

    /// <summary>Buys a training slot.</summary>
    public const int PCCOMMAND_CG_REQ_ADD_TRAINING_SLOT = 121;

    /// <summary>Finishes a training at once (training command id; commander).</summary>
    public const int PCCOMMAND_CG_FINISH_TRAINING_PAR2 = 122;

    /// <summary>Refreshes the training window and its count.</summary>
    public const int PCCOMMAND_GC_UPDATE_TRAINING_UI = 123;

    /// <summary>Merges two commanders (right commander; left commander; 0; 0).</summary>
    public const int PCCOMMAND_CG_REQ_MIX_CMD_PAR4 = 124;

    /// <summary>
    /// Result of merging two commanders (first commander; second commander; resulting commander; outcome; kind of merging).
    /// </summary>
    public const int PCCOMMAND_GC_RESULT_MIX_CMD_PAR5 = 125;

    /// <summary>Calls up soldiers (soldiers).</summary>
    public const int PCCOMMAND_CG_REQUEST_CALLUP_PAR1 = 126;

    /// <summary>Calls up reserve soldiers.</summary>
    public const int PCCOMMAND_CG_REQUEST_SELF_CALLUP = 127;

    /// <summary>Buys an item (item; price type; payment item; count).</summary>
    public const int PCCOMMAND_CG_REQUEST_BUY_ITEM_PAR4 = 128;

    /// <summary>Sells an item (item; item index).</summary>
    public const int PCCOMMAND_CG_REQUEST_SELL_ITEM_PAR2 = 129;

    /// <summary>Strengthens a bag item (item; item index).</summary>
    public const int PCCOMMAND_CG_REQUEST_STRENGTH_ITEM_PAR2 = 130;

    /// <summary>Strengthens a worn item (commander; item type).</summary>
    public const int PCCOMMAND_CG_REQUEST_STRENGTH_ITEMINCMD_PAR2 = 131;

    /// <summary>Changes an option of a worn item (commander; item type; option number; change kind).</summary>
    public const int PCCOMMAND_CG_REQUEST_INITPLUSEFFECT_ITEMINCMD_PAR4 = 132;

    /// <summary>Changes an option of a bag item (item; item index; option number; change kind).</summary>
    public const int PCCOMMAND_CG_REQUEST_INITPLUSEFFECT_ITEM_PAR4 = 133;

    /// <summary>Refreshes the gear-strengthening layer (item id).</summary>
    public const int PCCOMMAND_GC_SUCCESS_INITPLUSEFFECT_ITEM_PAR1 = 134;

    public const int PCCOMMAND_GH_REGISTER_ID = 135;
    public const int PCCOMMAND_GDB_REGISTER_ID = 136;
    public const int PCOMMANDID_HG_LOGIN_REQUEST_PAR3 = 137;
    public const int PCOMMANDID_GH_LOGIN_OK_PAR2 = 138;
    public const int PCOMMANDID_GH_BASIC_INFO_BIN = 139;
    public const int PCOMMANDID_GH_LOGIN_DENY_PAR2 = 140;

    /// <summary>Chat service announced: logs in to it (142), selects the world channel (not used).</summary>
    public const int PCOMMANDID_GC_CHATTING_SERVER_INFO_PAR2 = 141;

    /// <summary>Logs in to the chat service; sent on 141 (own account; auth code).</summary>
    public const int PCOMMANDID_CH_LOGIN_CHATTING_PAR2 = 142;

    /// <summary>The client has finished loading the map.</summary>
    public const int PCOMMANDID_CG_CLIENT_LOADING_COMPLETE = 143;

    public const int PCCOMMAND_CG_FINISH_RESOURCE_PAR1 = 144;

    /// <summary>Refreshes a plot (asset type; floor; subindex; province).</summary>
    public const int PCCOMMAND_CG_REQ_REFRESH_RESOURCE_PAR4 = 145;

    /// <summary>Buys bag slots.</summary>
    public const int PCCOMMAND_CG_REQ_EXPENDITEMSLOT = 146;

    /// <summary>Commander recruited: refreshes the tavern's texts, plays a sound (not used).</summary>
    public const int PCCOMMAND_GC_SUCCESS_RECRUIT_CMD_PAR1 = 147;

    /// <summary>Refreshes the tavern's texts.</summary>
    public const int PCCOMMAND_GC_REFRESH_TARVERN = 148;

    /// <summary>
    /// Result of a battle against the game (outcome; own soldiers lost; enemy's soldiers lost; fame; silver; item;
    /// trophies).
    /// </summary>
    public const int PCCOMMAND_GC_PVE_BATTLE_RESULT_PAR7 = 149;

    /// <summary>Result of an automatic player battle (outcome; own soldiers lost; enemy's soldiers lost; laurels; silver; item).</summary>
    public const int PCCOMMAND_GC_AUTOPVP_BATTLE_RESULT_PAR6 = 150;

    /// <summary>Result of a player battle (outcome; own soldiers lost; enemy's soldiers lost; fame; laurels; ladder points).</summary>
    public const int PCCOMMAND_GC_PVP_BATTLE_RESULT_PAR6 = 151;

    /// <summary>Recharges the battle count of a position of the campaign (troop position; value of var 21044).</summary>
    public const int PCCOMMAND_CG_REQUEST_PLUS_CONQUER_COUNT_PAR2 = 152;

    /// <summary>Empties every rank list and stores the update index (rank update index).</summary>
    public const int PCCOMMAND_GC_RESET_RANK_PAR1 = 153;

    /// <summary>Rank lists complete: opens the ranking window (weekly fame score; weekly score in laurels).</summary>
    public const int PCCOMMAND_GC_SENDCOMPLETE_RANK = 154;

    /// <summary>Fame rank list.</summary>
    public const int PCCOMMAND_GC_RANK_FAME_LIST = 155;

    /// <summary>Justice rank list.</summary>
    public const int PCCOMMAND_GC_RANK_JUSTICE_LIST = 156;

    /// <summary>PVP rank list.</summary>
    public const int PCCOMMAND_GC_RANK_PVP_LIST = 157;

    /// <summary>Asks for the rank lists (rank update index).</summary>
    public const int PCCOMMAND_CG_REQ_RANK_LIST_PAR1 = 158;

    public const int PCCOMMAND_GC_YOUHAVERECENT_RANK_LIST = 159;

    /// <summary>Buys commander slots.</summary>
    public const int PCCOMMAND_CG_REQ_ADD_CMDSLOT = 160;

    /// <summary>Commander slots added: refreshes the count label of the troops window.</summary>
    public const int PCCOMMAND_GC_ACK_ADD_CMDSLOT = 161;

    /// <summary>Buys a tavern place.</summary>
    public const int PCCOMMAND_CG_REQ_ADD_TARVERNSLOT = 162;

    /// <summary>Tavern slots added: refreshes the tavern's texts.</summary>
    public const int PCCOMMAND_GC_ACK_ADD_TARVERNSLOT = 163;

    /// <summary>Refills the soldiers.</summary>
    public const int PCCOMMAND_CG_REQUSET_REFILL_SOLDIER = 164;

    public const int PCCOMMAND_CH_PING_CHATTING_SERVER = 165;

    /// <summary>Keep-alive of the game server; answered by 91.</summary>
    public const int PCCOMMAND_CG_PING_GAME_SERVER = 166;

    /// <summary>Result of strengthening an item (success flag; item id).</summary>
    public const int PCCOMMAND_GC_RESULT_STRENGTH_PAR2 = 167;

    /// <summary>Asks for another player's data on the local map (account).</summary>
    public const int PCCOMMAND_CG_REQ_OTHERPLAYERINFO_INLOCAL_PAR1 = 168;

    /// <summary>Another player's data has arrived: shows it on the local map (account id).</summary>
    public const int PCCOMMAND_GC_ACK_OTHERPLAYERINFO_INLOCAL_PAR1 = 169;

    /// <summary>Sets an account's master (account id; master account id).</summary>
    public const int PCCOMMAND_GC_MASTER_PAR2 = 170;

    /// <summary>Adds a vassal to an account (account id; vassal account id; gained tax).</summary>
    public const int PCCOMMAND_GC_COURTIER_PAR3 = 171;

    /// <summary>Removes a vassal from an account (account id; vassal account id).</summary>
    public const int PCCOMMAND_GC_DELETECOURTIER_PAR2 = 172;

    /// <summary>Asks for the list of letters (0).</summary>
    public const int PCCOMMAND_CG_LOAD_MAIL_PAR1 = 173;

    /// <summary>List of letters (records).</summary>
    public const int PCCOMMAND_GC_ACKLOAD_MAIL_BIN = 174;

    /// <summary>Asks for a letter's words and enclosures (letter).</summary>
    public const int PCCOMMAND_CG_REQ_MAILDETAIL_PAR1 = 175;

    /// <summary>The words of a letter (letter, text).</summary>
    public const int PCCOMMAND_GC_ACK_MAILDETAIL_PAR1 = 176;

    /// <summary>Sends a letter (letter body).</summary>
    public const int PCCOMMAND_CG_SEND_MAIL_BIN = 177;

    public const int PCCOMMAND_GC_ACKSEND_MAIL_PAR1 = 178;

    /// <summary>The list of letters is complete: opens or refreshes the letter box (not used).</summary>
    public const int PCCOMMAND_GC_SENDCOMPLETE_MAILLIST_PAR1 = 179;

    /// <summary>A letter is complete: marks it read, refreshes the letter box (letter id).</summary>
    public const int PCCOMMAND_GC_SENDCOMPLETE_MAILDETAIL_PAR1 = 180;

    /// <summary>Takes an enclosure out of a letter (letter; take type; record id; column).</summary>
    public const int PCCOMMAND_CG_REQUEST_MOVE_ATTATCHED_DATA_PAR3 = 181;

    /// <summary>Removes an enclosed commander from a letter (letter id; commander id).</summary>
    public const int PCCOMMAND_GC_DELETE_ATTATCHED_COMMANDER_PAR2 = 182;

    /// <summary>Removes an enclosed thing from a letter (letter id; item column).</summary>
    public const int PCCOMMAND_GC_DELETE_ATTATCHED_ITEM_PAR2 = 183;

    /// <summary>A letter was sent: refreshes the send window.</summary>
    public const int PCCOMMAND_GC_SENDMAIL_TOOTHER_COMPLETE = 184;

    /// <summary>Deletes a letter (letter).</summary>
    public const int PCCOMMAND_CG_DELETE_MAIL_PAR1 = 185;

    /// <summary>A letter was deleted (letter id).</summary>
    public const int PCCOMMAND_GC_DELETE_COMPLETE_PAR1 = 186;

    /// <summary>Sending a letter failed: enables the send button again.</summary>
    public const int PCCOMMAND_GC_SENDMAIL_FAILED = 187;

    /// <summary>Asks for another account's commander (chat link; account; commander).</summary>
    public const int PCCOMMAND_CG_REQUEST_OTHER_CMDINFO_PAR2 = 188;

    /// <summary>Asks for another account's item (chat link; account; item).</summary>
    public const int PCCOMMAND_CG_REQUEST_OTHER_ITEMINFO_PAR2 = 189;

    /// <summary>Opens the tooltip of a commander linked in chat (commander id).</summary>
    public const int PCCOMMAND_GC_SENDED_OTHER_CMDINFO_PAR1 = 190;

    /// <summary>Opens the tooltip of an item linked in chat (item id).</summary>
    public const int PCCOMMAND_GC_SENDED_OTHER_ITEMINFO_PAR1 = 191;

    /// <summary>Announces an item gained in battle in the chat (item id).</summary>
    public const int PCCOMMAND_GC_GETITEM_FROM_BATTLE_PAR1 = 192;

    /// <summary>Announces a commander gained in the tavern in the chat (commander id).</summary>
    public const int PCCOMMAND_GC_GETCMD_FROM_TAVERN_PAR1 = 193;

    /// <summary>Announces a commander gained by merging in the chat (commander id).</summary>
    public const int PCCOMMAND_GC_GETCMD_FROM_MIX_PAR1 = 194;

    /// <summary>Makes a commander the leader (commander).</summary>
    public const int PCCOMMAND_CG_REQ_CHANGE_LEADERCMD_PAR1 = 195;

    /// <summary>Asks for another account's player data (chat link; account).</summary>
    public const int PCCOMMAND_CG_REQUEST_OTHER_PLAYERINFO_PAR1 = 196;

    /// <summary>Opens the user-info tooltip of an account (account id).</summary>
    public const int PCCOMMAND_GC_SENDED_OTHER_PLAYERINFO_PAR1 = 197;

    /// <summary>Accepts a mission (mission).</summary>
    public const int PCCOMMAND_CG_REQ_ACCEPT_QUEST_PAR1 = 198;

    /// <summary>Finishes a mission and takes its reward (mission).</summary>
    public const int PCCOMMAND_CG_REQ_FINISH_QUEST_PAR1 = 199;

    /// <summary>Gives up a mission (mission).</summary>
    public const int PCCOMMAND_CG_REQ_DELETE_QUEST_PAR1 = 200;

    /// <summary>A mission was accepted (mission id).</summary>
    public const int PCCOMMAND_GC_ACCEPTED_QUEST_PAR1 = 201;

    /// <summary>A mission was finished: end script, refreshes (mission id).</summary>
    public const int PCCOMMAND_GC_FINISHED_QUEST_PAR1 = 202;

    /// <summary>Drops a mission in progress (mission id).</summary>
    public const int PCCOMMAND_GC_REQ_DELETE_INGQUEST_PAR1 = 203;

    /// <summary>Asks to check a mission's completion (mission).</summary>
    public const int PCCOMMAND_CG_REQ_UPDATE_QUESTCOMPLETE_PAR1 = 204;

    /// <summary>A nation was added: refreshes the go-to-war window (not used).</summary>
    public const int PCCOMMAND_GC_NEWNATION_ADDEDED_PAR1 = 205;

    /// <summary>A member enters the room of an expedition (account id; room id).</summary>
    public const int PCCOMMAND_GC_NEWUSER_ENTERED_INSDUN_PAR2 = 206;

    /// <summary>A member leaves the room of an expedition (account id; room id).</summary>
    public const int PCCOMMAND_GC_USER_OUT_INSDUN_PAR2 = 207;

    /// <summary>Asks for the rooms of expeditions.</summary>
    public const int PCCOMMAND_CG_REQ_DUNINSLIST = 208;

    /// <summary>The room of an expedition has a new leader (new leader account; room id).</summary>
    public const int PCCOMMAND_GC_CHANGE_LEADER_PAR2 = 209;

    /// <summary>Asks for a room member's formation (account).</summary>
    public const int PCCOMMAND_CG_REQ_OTHERUSER_FORMATIONINFO_PAR1 = 210;

    /// <summary>A room member's formation is complete: shows it (account id).</summary>
    public const int PCCOMMAND_GC_SENDCOMPLETE_OTHERUSER_FORMATIONINFO_PAR1 = 211;

    /// <summary>Starts the expedition.</summary>
    public const int PCCOMMAND_CG_STARTDUNGEON = 212;

    /// <summary>Leaves the dungeon.</summary>
    public const int PCCOMMAND_CG_EXITDUNGEON = 213;

    /// <summary>A troop object leaves the dungeon (troop object id; account id).</summary>
    public const int PCCOMMAND_GC_USER_OUT_DUNGEON_PAR2 = 214;

    /// <summary>Moves the troop in a dungeon (x; y).</summary>
    public const int PCCOMMAND_CG_REQ_MOVE_PAR2 = 215;

    /// <summary>Attacks an object in a dungeon (target troop object; own x; own y; target x; target y; repeat-raid option).</summary>
    public const int PCCOMMAND_CG_REQ_ATTACK_PAR6 = 216;

    /// <summary>Movement of a dungeon troop object (dungeon, team type, troop object, record).</summary>
    public const int PCCOMMAND_GC_DUNTOBJ_TRANSFORMINFO_BIN = 217;

    /// <summary>Damage notice of an attack in a dungeon (dungeon, record).</summary>
    public const int PCCOMMAND_GC_ATTACK_INDUN_BIN_PAR5 = 218;

    /// <summary>The dungeon ends: results and delay of the return (winner team type; return delay; time; clear event).</summary>
    public const int PCCOMMAND_GC_ONEND_DUNGEON_PAR4 = 219;

    /// <summary>Picks a reward card (card index).</summary>
    public const int PCCOMMAND_CG_SELECT_RETURN_DUN_PAR1 = 220;

    /// <summary>A return reward of the dungeon (reward type; troop object id; reward value; reward index; item count).</summary>
    public const int PCCOMMAND_GC_RETURNINFO_DUN_PAR5 = 221;

    /// <summary>Refreshes the NPC battle icon.</summary>
    public const int PCCOMMAND_GC_UPDATE_NPC_CUR_FORCE = 222;

    /// <summary>Game master: applies a probability (0; var id; 0).</summary>
    public const int PCCOMMAND_CG_GM_REQCHANGE_GLOVAR_PAR3 = 223;

    /// <summary>Game master: applies the order setting (0; 0).</summary>
    public const int PCCOMMAND_CG_GM_ORDER_PERONEUNITTIME_PAR2 = 224;

    /// <summary>Game master: applies the tax-gold setting (0; 0).</summary>
    public const int PCCOMMAND_CG_GM_GETGOLD_PERTAX_PAR2 = 225;

    /// <summary>Game master: resets the day (0).</summary>
    public const int PCCOMMAND_CG_GM_INIT_ONEDAY_PAR1 = 226;

    /// <summary>Game master: changes a user value (0; var id; 0; empty text).</summary>
    public const int PCCOMMAND_CG_GM_REQ_CHANGE_USERINFO_STR = 227;

    public const int PCCOMMAND_GH_BLOCK_CHATTING_PAR3 = 228;

    /// <summary>Updates the counters of a position of the campaign (nation; troop position).</summary>
    public const int PCCOMMAND_CG_UPDATE_SCE_CON_COUNT_PAR2 = 229;

    /// <summary>The position's counters are updated: opens the enemy-corps window (nation id; troop-position id).</summary>
    public const int PCCOMMAND_GC_ACK_UPDATE_SCE_CON_COUNT_PAR2 = 230;

    /// <summary>Tells whether automatic play uses a commander's skill (commander; skill var id; option).</summary>
    public const int PCCOMMAND_CG_CMDSKILL_ENT_OPTION_PAR3 = 231;

    /// <summary>Makes a guild (text = first character of the flag mark and the guild name).</summary>
    public const int PCCOMMAND_CG_REQ_MAKEGUILD_BIN = 232;

    /// <summary>Asks for a page of the guild list (page).</summary>
    public const int PCCOMMAND_CG_REQ_GUILDLIST_PAR1 = 233;

    /// <summary>A page of the guild list (page, pages, records).</summary>
    public const int PCCOMMAND_GC_REQ_GUILDLIST_BIN = 234;

    /// <summary>Guild list complete (current page; total pages).</summary>
    public const int PCCOMMAND_GC_COMPLETE_GUILDLIST_PAR2 = 235;

    /// <summary>Asks for a guild's details (guild).</summary>
    public const int PCCOMMAND_CG_REQ_GUILDDETAIL_PAR1 = 236;

    /// <summary>Guild details complete: opens the join window when the player has no guild (guild id).</summary>
    public const int PCCOMMAND_GC_COMPLETE_GUILDDETAIL_PAR1 = 237;

    /// <summary>Invites a player to the guild (text = player name).</summary>
    public const int PCCOMMAND_CG_REQ_INVITEGUILD_STR = 238;

    /// <summary>Shows an invitation to a guild (inviting account).</summary>
    public const int PCCOMMAND_GC_REQ_INVITINGGUILD_PAR1 = 239;

    /// <summary>Accepts a guild invitation (inviting account).</summary>
    public const int PCCOMMAND_CG_ACCEPT_INVITEGUILD_PAR1 = 240;

    /// <summary>Refuses a guild invitation (inviting account).</summary>
    public const int PCCOMMAND_CG_DENY_INVITEGUILD_PAR1 = 241;

    /// <summary>Applies to a guild (guild; text = greeting).</summary>
    public const int PCCOMMAND_CG_APPLY_GUILD_STR = 242;

    /// <summary>Changes the guild notice (text = notice).</summary>
    public const int PCCOMMAND_CG_UPDATE_GLDNOTICE_BIN = 243;

    /// <summary>Changes the guild introduction (text = introduction).</summary>
    public const int PCCOMMAND_CG_UPDATE_GLDINTRO_BIN = 244;

    /// <summary>Changes the own member introduction (text = introduction).</summary>
    public const int PCCOMMAND_CG_UPDATE_MYGUILD_INTRO_BIN = 245;

    /// <summary>A guild's notice (guild, text).</summary>
    public const int PCCOMMAND_GC_GLDNOTICE_BIN = 246;

    /// <summary>A guild's introduction (guild, text).</summary>
    public const int PCCOMMAND_GC_GLDINTRO_BIN = 247;

    /// <summary>A member's introduction (member, text).</summary>
    public const int PCCOMMAND_GC_GLDMEMBER_INTRO_BIN = 248;

    public const int PCCOMMAND_CG_REQ_GUILDMEMBER_DETAILINFO_PAR1 = 249;
    public const int PCCOMMAND_GC_SENDCOMPLETE_GLDMEMBER_DETAILINFO_PAR1 = 250;
    public const int PCCOMMAND_GC_OPEN_GLDAPPLYWINDOW_PAR1 = 251;

    /// <summary>Changes a member's duty (member account; duty).</summary>
    public const int PCCOMMAND_CG_UPDATE_GLDMEM_DUTY_PAR2 = 252;

    /// <summary>Daily attendance in the guild.</summary>
    public const int PCCOMMAND_CG_REQ_ATTENDANCE = 253;

    /// <summary>Donates silver to the guild (silver).</summary>
    public const int PCCOMMAND_CG_REQ_DONATION_SIL_PAR1 = 254;

    /// <summary>Changes the guild flag (flag).</summary>
    public const int PCCOMMAND_CG_REQ_CHANGE_GLDFLAG_PAR1 = 255;

    /// <summary>Refuses a guild applicant (applicant account).</summary>
    public const int PCCOMMAND_CG_REJECT_GUILD_PAR1 = 256;

    /// <summary>Leaves the guild (member account).</summary>
    public const int PCCOMMAND_CG_WITHDRAW_GUILD_PAR1 = 257;

    /// <summary>A member left the player's guild (account id).</summary>
    public const int PCCOMMAND_GC_WITHDRAW_GUILD_PAR1 = 258;

    /// <summary>Changes the mark on the guild flag (text = flag mark).</summary>
    public const int PCCOMMAND_GC_GLD_CHANGE_FLAGNAME_BIN = 259;

    /// <summary>Hands the guild over to a new master (member account; ASCII text = password).</summary>
    public const int PCCOMMAND_CG_DELEGATE_MASTER_BIN = 260;

    /// <summary>Banishes a guild member (member account; ASCII text = password).</summary>
    public const int PCCOMMAND_CG_BANNED_GUILD_BIN = 261;

    /// <summary>Dissolves the guild (ASCII text = password).</summary>
    public const int PCCOMMAND_CG_DISBAND_GUILD_BIN = 262;

    public const int PCCOMMAND_LG_USER_PASSWDINFO_PAR1 = 263;

    /// <summary>A guild's flag mark (guild, text).</summary>
    public const int PCCOMMAND_GC_FLAGNAME_BIN = 264;

    /// <summary>Asks for the own guild's data.</summary>
    public const int PCCOMMAND_CG_REQ_MYGUILDINFO_PAR0 = 265;

    /// <summary>Accepted without effect.</summary>
    public const int PCCOMMAND_GC_ACK_MYGUILDINFO_PAR0 = 266;

    /// <summary>A guild was deleted (guild id).</summary>
    public const int PCCOMMAND_GC_DELETED_GUILD_PAR1 = 267;

    public const int PCCOMMAND_CG_REQ_GUILD_LVUP_PAR0 = 268;

    /// <summary>Removes a player buff (buff id).</summary>
    public const int PCCOMMAND_GC_DELETED_PLAYERBUF_PAR1 = 269;

    /// <summary>Login refused for now (server select delay): message, closes the login connection.</summary>
    public const int PCOMMANDID_LC_SERVER_SELECT_DELAY = 270;

    /// <summary>A building was upgraded: effects and refreshes (building id; new main-building level).</summary>
    public const int PCCOMMAND_GC_BUILDING_UPGRADE_PAR2 = 271;

    public const int PCCOMMAND_CG_TOGGLE_SOUND_PAR1 = 272;

    /// <summary>A commander gained by a mission: opens the gained-commander window (commander row id).</summary>
    public const int PCCOMMAND_GC_GAINCMD_BYQUEST_PAR1 = 273;

    /// <summary>Chooses the country (country (0 = random)).</summary>
    public const int PCCOMMAND_CG_SELECT_NATION_PAR1 = 274;

    /// <summary>Chooses the country for gold (country).</summary>
    public const int PCCOMMAND_CG_FORCE_SELECT_NATION_PAR1 = 275;

    /// <summary>Asks for the country data; answered by 277.</summary>
    public const int PCCOMMAND_CG_REQUEST_COUNTRYINFO = 276;

    /// <summary>Country data complete: opens the country-choice window.</summary>
    public const int PCCOMMAND_GC_SENDCOMPLETE_COUNTRYINFO = 277;

    /// <summary>Result of building up a commander (commander id; growth result).</summary>
    public const int PCCOMMAND_GC_CMD_GROWTH_PAR2 = 278;

    /// <summary>New letter: sets the letter alarm.</summary>
    public const int PCCOMMAND_GC_NEW_MAIL_ARRIVED_PAR0 = 279;

    /// <summary>Fame training complete: refreshes the training window.</summary>
    public const int PCCOMMAND_GC_FAME_TRAINING_COMPLETE_PAR1 = 280;

    /// <summary>Raises a privilege (the one so far; the next one).</summary>
    public const int PCCOMMAND_CG_UPGRADE_STIPENDSKILL_PAR2 = 281;

    /// <summary>A privilege was raised: refreshes the window of the office.</summary>
    public const int PCCOMMAND_GC_UPGRADED_STISKILL_PAR1 = 282;

    /// <summary>Resets the privileges.</summary>
    public const int PCCOMMAND_CG_INIT_STIPEND_PAR0 = 283;

    public const int PCCOMMAND_CG_REQ_REVENGE_PAR1 = 284;

    /// <summary>Raises the guild's level.</summary>
    public const int PCCOMMAND_CG_REQ_UPGRADE_GUILDLV_PAR0 = 285;

    /// <summary>Raises a guild building (skill; guild building; that id + 1).</summary>
    public const int PCCOMMAND_CG_REQ_CHANGE_GUILDSKILL_PAR2 = 286;

    /// <summary>Guild level raised: nothing beyond taking the slot (not used).</summary>
    public const int PCCOMMAND_GC_UPGRADED_GUILDLV_PAR1 = 287;

    /// <summary>The player's guild loses a building (skill; building id).</summary>
    public const int PCCOMMAND_GC_DELETED_GUILDSKILL_PAR1 = 288;

    /// <summary>Uses a guild skill (guild building).</summary>
    public const int PCCOMMAND_CG_USE_GUILDSKILL_PAR1 = 289;

    public const int PCCOMMAND_GC_UPDATE_COMMANDER_UI_PAR1 = 290;

    /// <summary>Joins the country war (1).</summary>
    public const int PCCOMMAND_CG_REQUEST_JOIN_CWAR_PAR1 = 291;

    /// <summary>Asks for a country-war match (1).</summary>
    public const int PCCOMMAND_CG_CWAR_REQ_MATCH_PAR1 = 292;

    /// <summary>Asks for the country-war rankings.</summary>
    public const int PCCOMMAND_CG_CWAR_REQ_UPDATE_CON_PAR0 = 293;

    /// <summary>Country-war data updated: refreshes or opens the country-war window.</summary>
    public const int PCCOMMAND_GC_CWAR_UPDATED_CON_PAR0 = 294;

    /// <summary>Challenges a player to a duel (account).</summary>
    public const int PCCOMMAND_CG_REQ_DUEL_PAR1 = 295;

    /// <summary>Shows a duel invitation (challenger account).</summary>
    public const int PCCOMMAND_GC_NOTIFY_DUEL_PAR1 = 296;

    /// <summary>Refuses a duel (challenger account).</summary>
    public const int PCCOMMAND_CG_DENY_DUEL_PAR1 = 297;

    /// <summary>Accepts a duel (challenger account).</summary>
    public const int PCCOMMAND_CG_ACCEPT_DUEL_PAR1 = 298;

    /// <summary>Buys orders (10).</summary>
    public const int PCCOMMAND_CG_BUY_BATTLE_CMD_PAR1 = 299;

    /// <summary>Unpacks an item (item; item index).</summary>
    public const int PCCOMMAND_CG_SET_MYITEM_PAR2 = 300;

    /// <summary>Packs an item (item; item index).</summary>
    public const int PCCOMMAND_CG_INIT_MYITEM_PAR2 = 301;

    /// <summary>Unpacks a commander (commander).</summary>
    public const int PCCOMMAND_CG_SET_MYCMD_PAR1 = 302;

    /// <summary>Packs a commander (commander).</summary>
    public const int PCCOMMAND_CG_INIT_MYCMD_PAR1 = 303;

    public const int PCCOMMAND_GC_UPDATED_ITEMOWNER_PAR2 = 304;
    public const int PCCOMMAND_GC_UPDATED_CMDOWNER_PAR1 = 305;

    /// <summary>Message about a bought item (item id).</summary>
    public const int PCCOMMAND_GC_PURCHASE_ITEM_PAR1 = 306;

    public const int PCCOMMAND_GC_GAMESERVER_BIN = 307;

    /// <summary>Restart or maintenance notice: message, closes the login connection (reason; value).</summary>
    public const int PCCOMMAND_LC_NOTICE_GAMERESTART = 308;

    public const int PCCOMMAND_CG_REQ_LOCALINFO_NOACK_PAR3 = 309;
    public const int PCCOMMAND_CG_GM_REQ_OTHER_USERINFO_STR = 310;
    public const int PCCOMMAND_CG_INIT_STRENGTHITEM_PAR2 = 311;
    public const int PCCOMMAND_CG_INIT_STRENGTHITEM_INCMD_PAR2 = 312;

    /// <summary>Result of resetting an item's strengthening (not used; item id; returned silver).</summary>
    public const int PCCOMMAND_GC_RESULT_INIT_STRENGTH_PAR3 = 313;

    /// <summary>Message about a changed item option (old option type; old value; new option type; new value).</summary>
    public const int PCCOMMAND_GC_CHANGED_ITEM_PLUSEFFECT_PAR4 = 314;

    /// <summary>Buys a relic.</summary>
    public const int PCCOMMAND_CG_REQ_BUY_HALIITEM_PAR0 = 315;

    /// <summary>A relic was gained (relic id).</summary>
    public const int PCCOMMAND_GC_GET_HALIITEM_PAR1 = 316;

    public const int PCCOMMAND_GC_STEALED_HALIITEM_PAR2 = 317;

    /// <summary>Searches a relic (relic).</summary>
    public const int PCCOMMAND_CG_SEARCH_HALIITEM_PAR1 = 318;

    /// <summary>Result of searching a relic (province id; found value).</summary>
    public const int PCCOMMAND_GC_ACK_SEARCH_HALIITEM_PAR3 = 319;

    /// <summary>Trades in a full set of relics (set).</summary>
    public const int PCCOMMAND_CG_REQ_HALIITEM_MIX_PAR1 = 320;

    /// <summary>A relic is removed (relic id).</summary>
    public const int PCCOMMAND_GC_DELETE_HALIITEM_PAR1 = 321;

    /// <summary>Asks for the premium-store items; answered by 323.</summary>
    public const int PCCOMMAND_CG_REQUEST_CASHITEM_PAR0 = 322;

    /// <summary>List of premium-store items; the client then sends 545.</summary>
    public const int PCCOMMAND_GC_ACK_CASHITEM_BIN = 323;

    public const int PCCOMMAND_CG_WORLDCHATTING = 324;

    /// <summary>Whispers to a player (target name and message with their byte counts).</summary>
    public const int PCCOMMAND_CHC_WHISPERCHATTING_BIN = 325;

    /// <summary>Login refused (blocked id): message, closes the login connection.</summary>
    public const int PCOMMANDID_LC_BLOCKING_LOGIN = 326;

    /// <summary>Asks for the present list; answered by 413.</summary>
    public const int PCCOMMAND_CG_REQ_PRESENT = 327;

    /// <summary>Gives up the dungeon's return rewards.</summary>
    public const int PCCOMMAND_CG_GIVEUP_DUNRETURN_PAR0 = 328;

    /// <summary>Recharges the dungeon reward count (dungeon type (0 expeditions, 1 trials)).</summary>
    public const int PCCOMMAND_CG_RECHARGE_DUNRETURNCOUNT_PAR1 = 329;

    /// <summary>Asks for the ladder list.</summary>
    public const int PCCOMMAND_CG_COMPETE_LIST_PAR0 = 330;

    /// <summary>Attacks an opponent on the ladder (target account; place).</summary>
    public const int PCCOMMAND_CG_ATTACK_COMPETE_PAR2 = 331;

    /// <summary>Takes the ladder reward.</summary>
    public const int PCCOMMAND_CG_GET_COMPETE_RETURN_PAR0 = 332;

    /// <summary>Ladder list complete: refreshes the ladder window.</summary>
    public const int PCCOMMAND_GC_SENDED_COMPETE_LIST_PAR0 = 333;

    /// <summary>Asks for a fresh ladder list; answered by 335.</summary>
    public const int PCCOMMAND_CG_REQ_REFRESH_COMPETE_PAR0 = 334;

    /// <summary>Ladder list refreshed: opens the ladder window.</summary>
    public const int PCCOMMAND_GC_SENT_REFRESH_COMPETE_PAR0 = 335;

    public const int PCCOMMAND_GC_INIT_GMNOTICE = 336;

    /// <summary>A game-master notice line (text).</summary>
    public const int PCCOMMAND_GC_GMNOTICE_BIN = 337;

    public const int PCOMMANDID_GA_REQ_AUTH_BIN = 338;
    public const int PCOMMANDID_AG_ACK_AUTH_BIN = 339;

    /// <summary>Login refused (playing-time limit): message, closes the login connection (17).</summary>
    public const int PCCOMMAND_LC_DENY_FATIGUE_PAR1 = 340;

    public const int PCCOMMAND_GC_WARNING_FATIGUE_PAR1 = 341;

    /// <summary>Event commanders gained (8-byte commander ids): plays them one by one.</summary>
    public const int PCCOMMAND_GC_CMDLIST_BIN = 342;

    /// <summary>Resets a commander's skills (commander).</summary>
    public const int PCCOMMAND_CG_REQ_INIT_CMDSKILL_PAR1 = 343;

    /// <summary>Commander skills reset: refreshes the commander list (not used).</summary>
    public const int PCCOMMAND_GC_ACK_INIT_CMDSKILL_PAR1 = 344;

    /// <summary>Resets a commander's troop type (commander; payment kind).</summary>
    public const int PCCOMMAND_CG_REQ_INIT_MOS_PAR2 = 345;

    /// <summary>Troop type reset: refreshes the commander list (not used).</summary>
    public const int PCCOMMAND_GC_ACK_INIT_MOS_PAR1 = 346;

    public const int PCCOMMAND_GC_GAIN_CMD_FROMITEM_PAR1 = 347;

    /// <summary>
    /// A dungeon troop object jumps to a place (dungeon, team type, troop object, record).
    /// </summary>
    public const int PCCOMMAND_GC_WARP_DUNTOBJ_BIN = 348;

    /// <summary>Searches items in the trading post (search body).</summary>
    public const int PCCOMMAND_CG_REQ_TRADE_ITEM_LIST_BIN = 349;

    /// <summary>Item search of the trading post complete (count, pages).</summary>
    public const int PCCOMMAND_GC_ACK_TRADE_ITEM_LIST_BIN = 350;

    /// <summary>Searches commanders in the trading post (search body).</summary>
    public const int PCCOMMAND_CG_REQ_TRADE_COMMANDER_LIST_BIN = 351;

    /// <summary>Commander search of the trading post complete (count, pages).</summary>
    public const int PCCOMMAND_GC_ACK_TRADE_COMMANDER_LIST_BIN = 352;

    public const int PCCOMMAND_CG_REQ_TRADE_DETAIL_PAR1 = 353;
    public const int PCCOMMAND_GC_ACK_TRADE_DETAIL = 354;

    /// <summary>Asks for the own trade list (page).</summary>
    public const int PCCOMMAND_CG_REQ_TRADE_MYLIST_PAR1 = 355;

    /// <summary>Own trade list complete (count, pages).</summary>
    public const int PCCOMMAND_GC_ACK_TRADE_MYLIST = 356;

    /// <summary>Offers goods in the trading post (trade type; record id; price; end-time type).</summary>
    public const int PCCOMMAND_CG_TRADE_ADD_PAR4 = 357;

    /// <summary>Withdraws goods from the trading post (trade; expired flag).</summary>
    public const int PCCOMMAND_CG_TRADE_REMOVE_PAR2 = 358;

    /// <summary>Buys goods in the trading post (trade).</summary>
    public const int PCCOMMAND_CG_TRADE_BUY_PAR1 = 359;

    /// <summary>Own goods were sold: frees the pending trade request (not used).</summary>
    public const int PCCOMMAND_GC_TRADE_SOLD_PAR2 = 360;

    /// <summary>Answer to a trade request: result and counts (not used; command result; item count; commander count).</summary>
    public const int PCCOMMAND_GC_TRADE_COMMAND_PAR3 = 361;

    /// <summary>Buys trophies for fame (trophies).</summary>
    public const int PCCOMMAND_CG_CHANGE_FAMETOKEEPSAKE_PAR1 = 362;

    /// <summary>Collects the money of sold goods (trade; waiver).</summary>
    public const int PCCOMMAND_CG_TRADE_GET_PAR2 = 363;

    /// <summary>Buys a trade slot.</summary>
    public const int PCCOMMAND_CG_REQ_EXPENDTRADESLOT = 364;

    /// <summary>Holds or releases goods of the trading post (trade; hold type).</summary>
    public const int PCCOMMAND_CG_REQ_TRADE_SUSPEND_PAR2 = 365;

    /// <summary>An item was equipped or composed: clears the pending material-use flag.</summary>
    public const int PCCOMMAND_GC_EQUIPITEM_COMPOSE_PAR0 = 366;

    /// <summary>Applies for the guild war (apply command; member account; role).</summary>
    public const int PCCOMMAND_CG_GWAR_APPLY_PAR3 = 367;

    /// <summary>Answer to a guild-war application (command, result).</summary>
    public const int PCCOMMAND_GC_GWAR_APPLY_BIN = 368;

    /// <summary>Asks for the guild-war ranking.</summary>
    public const int PCCOMMAND_CG_GWAR_RANK_PAR0 = 369;

    /// <summary>Guild-war ranking complete: refreshes the guild-war window.</summary>
    public const int PCCOMMAND_GC_GWAR_RANK_PAR0 = 370;

    /// <summary>Guild-war state (state, remaining time, bytes).</summary>
    public const int PCCOMMAND_GC_GWAR_NOTIFY_BIN = 371;

    /// <summary>The new name was refused: refreshes the change-name window.</summary>
    public const int PCCOMMAND_GC_CHANGE_NAME_ERROR_PAR0 = 372;

    public const int PCOMMANDID_LC_REQUEST_CH_LOGIN_OK_BIN = 373;

    /// <summary>Uses a coupon (72-byte body).</summary>
    public const int PCCOMMAND_CG_REQ_COUPON_BIN = 374;

    /// <summary>Result of using a gift code (result).</summary>
    public const int PCCOMMAND_GC_ACK_COUPON_PAR1 = 375;

    /// <summary>Asks for the ranking of a trial.</summary>
    public const int PCCOMMAND_CG_REQ_PRUN_RANK_LIST_PAR0 = 376;

    /// <summary>List of a trial's records.</summary>
    public const int PCCOMMAND_GC_PDUN_RECORD_BIN = 377;

    /// <summary>A trial's ranking of the week.</summary>
    public const int PCCOMMAND_GC_RANK_PDUN_LIST = 378;

    /// <summary>The ranking of a trial is complete: toggles the window of trials.</summary>
    public const int PCCOMMAND_GC_SENDCOMPLETE_PDUN_RANK = 379;

    /// <summary>Starts a trial (dungeon).</summary>
    public const int PCCOMMAND_CG_START_PDUNGEON_PAR1 = 380;

    /// <summary>A trial starts: resets its clocks (not used).</summary>
    public const int PCCOMMAND_GC_PDUN_LEFTTIME = 381;

    /// <summary>Rejoins the guild war (1).</summary>
    public const int PCCOMMAND_CG_GWAR_RECONNECT_PAR1 = 382;

    /// <summary>Rebuilds an account's guild-war buff list (account id).</summary>
    public const int PCCOMMAND_GC_INIT_GWARBUF_PAR1 = 383;

    public const int PCCOMMAND_GC_TIME_NOTIFY_BIN = 384;

    /// <summary>Guild war: state, seconds left and result (war state; seconds left; result).</summary>
    public const int PCCOMMAND_GC_GWAR_LEFT_SECONDS_PAR3 = 385;

    /// <summary>A commander gained by appointment (commander id).</summary>
    public const int PCCOMMAND_GC_GETCMD_APPOINTMENT_PAR1 = 386;

    /// <summary>End of one guild-war round: countdown display.</summary>
    public const int PCCOMMAND_GC_GWAR_1END_BIN = 387;

    public const int PCCOMMAND_CG_MINUS_APPOINTM_COOLTIME_PAR1 = 388;

    /// <summary>Silver gained from a silver box (silver amount).</summary>
    public const int PCCOMMAND_GC_OPEN_SIVER_BOX_PAR1 = 389;

    /// <summary>Changes the player's name (item; item index; text = new name).</summary>
    public const int PCCOMMAND_CG_CHANGENAME_BIN = 390;

    /// <summary>An account changed its name (account, text).</summary>
    public const int PCCOMMAND_GC_CHANGENAME_BIN = 391;

    /// <summary>Employs a commander (origin commander).</summary>
    public const int PCCOMMAND_CG_REQ_HIRE_PAR1 = 392;

    /// <summary>Dismisses a commander (commander).</summary>
    public const int PCCOMMAND_CG_REQ_FIRE_PAR1 = 393;

    public const int PCCOMMAND_GC_NOTICE_EVENT_PAR1 = 394;

    /// <summary>Carves a gem (gem; item index).</summary>
    public const int PCCOMMAND_CG_REQ_CARVES_JEWEL_PAR2 = 395;

    /// <summary>A gem was carved: refreshes the gem window (item id).</summary>
    public const int PCCOMMAND_GC_COMPE_CARVEING_PAR1 = 396;

    public const int PCCOMMAND_GC_GAMESERVER_BIN2 = 397;

    /// <summary>Changes a gem (gem; item index).</summary>
    public const int PCCOMMAND_CG_REQ_CHANGE_JEWEL_PAR2 = 398;

    /// <summary>A gem was changed: refreshes the gem window (item id).</summary>
    public const int PCCOMMAND_GC_COMPE_CHANGE_JEWEL_PAR1 = 399;

    /// <summary>Chat block list (4-byte account ids).</summary>
    public const int PCCOMMAND_GC_BAN_AIDLIST_BIN = 400;

    /// <summary>Blocks a player in the chat (player name with its byte count).</summary>
    public const int PCCOMMAND_CG_ADD_BANAID_BIN = 401;

    /// <summary>Lifts a chat block (account).</summary>
    public const int PCCOMMAND_CG_DELETE_BANAID_PAR1 = 402;

    /// <summary>Game master: acts on a user (option; player name with its byte count).</summary>
    public const int PCCOMMAND_CG_GM_REQUSER_BIN = 403;

    /// <summary>A message raised by the server (ASCII message id, three arguments, commander).</summary>
    public const int PCCOMMAND_GC_MSGSYSTEM_BIN = 404;

    public const int PCCOMMAND_AG_CHALLENGE_BIN = 405;

    /// <summary>Strengthens a commander (mastery; commander; sacrificed commanders).</summary>
    public const int PCCOMMAND_CG_REQ_CMDREINFORCE_PAR5 = 406;

    /// <summary>A commander was strengthened (mastery; commander id; not used; bonus experience).</summary>
    public const int PCCOMMAND_GC_REQ_CMDREINFORCE_PAR3 = 407;

    /// <summary>Stores the sound volumes (music volume; effect volume).</summary>
    public const int PCCOMMAND_CG_REQUEST_SOUND_VOL_PAR2 = 408;

    /// <summary>Strengthening a commander failed: stops the effect.</summary>
    public const int PCCOMMAND_GC_CMDREINFORCE_FAILED_PAR0 = 409;

    /// <summary>Starts the automatic battle (kind; count; target).</summary>
    public const int PCCOMMAND_CG_REQ_AUTOBATTLE_PAR3 = 410;

    /// <summary>Cancels the automatic battle.</summary>
    public const int PCCOMMAND_CG_CANCEL_AUTOBATTLE_PAR0 = 411;

    /// <summary>Finishes the automatic battle at once.</summary>
    public const int PCCOMMAND_CG_REQ_FINISH_AUTOBATTLE_PAR0 = 412;

    /// <summary>List of presents (16-byte records).</summary>
    public const int PCCOMMAND_GC_PRESENT_LIST_BIN = 413;

    /// <summary>Game-server list (1 = host names, else addresses; records).</summary>
    public const int PCCOMMAND_GC_SERVERLIST_BIN = 414;

    /// <summary>Login refused (database error): message, closes the login connection.</summary>
    public const int PCOMMANDID_LC_LOGIN_DBERROR = 415;

    /// <summary>Rejoins the dungeon.</summary>
    public const int PCCOMMAND_CG_REQ_REJOIN_DUN_PAR0 = 416;

    public const int PCCOMMAND_GC_DEFENCE_OTHER_PAR2 = 417;

    /// <summary>A range skill was blocked: effect after 0.8 s (not used; skill id).</summary>
    public const int PCCOMMAND_GC_BLOCK_RANGESKILL_PAR2 = 418;

    /// <summary>Names the sponsor (text = his name).</summary>
    public const int PCCOMMAND_CG_REQ_SET_RECOMMAND_AID_BIN = 419;

    /// <summary>Opens a support slot (payment kind).</summary>
    public const int PCCOMMAND_CG_REQ_CHANGE_CHEEREUP_SLOT_PAR1 = 420;

    /// <summary>A support slot was opened.</summary>
    public const int PCCOMMAND_GC_ACK_CHANGE_CHEEREUP_SLOT_PAR0 = 421;

    /// <summary>Asks for the sponsor list.</summary>
    public const int PCCOMMAND_CG_REQ_RECOMMAND_LIST_PAR0 = 422;

    /// <summary>Recommender list: opens the recommend window.</summary>
    public const int PCCOMMAND_GC_ACK_RECOMMAND_LIST_BIN = 423;

    /// <summary>Resets a commander's status values (commander; payment kind).</summary>
    public const int PCCOMMAND_CG_REQ_CHANGE_CMDSTATUS_PAR2 = 424;

    public const int PCCOMMAND_GC_ACK_CHANGE_CMDSTATUS_PAR1 = 425;

    /// <summary>Moves to the guild area (layer).</summary>
    public const int PCCOMMAND_CG_REQ_ENTER_GUILDAREA_PAR1 = 426;

    /// <summary>The guild area: moves there, builds its objects (records).</summary>
    public const int PCCOMMAND_GC_ACK_ENTER_GUILDAREA_BIN = 427;

    /// <summary>Enters a guild house (guild; entry type).</summary>
    public const int PCCOMMAND_CG_REQ_ENTER_GUILDAGIT_PAR2 = 428;

    /// <summary>Leaves the guild house.</summary>
    public const int PCCOMMAND_CG_REQ_LEAVE_GUILDAGIT_PAR0 = 429;

    /// <summary>Starts a guild-house job (job type; first option; second option).</summary>
    public const int PCCOMMAND_CG_START_GUILD_JOB_PAR3 = 430;

    /// <summary>Finishes a guild-house job at once (job type).</summary>
    public const int PCCOMMAND_CG_COMPLETE_GUILD_JOB_PAR1 = 431;

    /// <summary>Asks for a guild-house building's jobs (building; tab).</summary>
    public const int PCCOMMAND_CG_REQ_STATUS_GUILD_JOB_PAR2 = 432;

    /// <summary>Job slots of a guild-house building (records).</summary>
    public const int PCCOMMAND_GC_ACK_STATUS_GUILD_JOB_BIN = 433;

    /// <summary>Buys a guild-house job slot (job type).</summary>
    public const int PCCOMMAND_CG_REQ_ADD_SLOT_GUILDBLDG_PAR1 = 434;

    /// <summary>Guild-house job slot added: nothing beyond taking the slot (not used).</summary>
    public const int PCCOMMAND_GC_ACK_ADD_SLOT_GUILDBLDG_PAR1 = 435;

    /// <summary>A guild-house job slot changed (one slot record; the wheel: result, type, jackpot).</summary>
    public const int PCCOMMAND_GC_UPDATE_STATUS_GUILD_JOB_BIN = 436;

    /// <summary>Creates the guild house.</summary>
    public const int PCCOMMAND_CG_CREATE_GUILDAGIT_PAR0 = 437;

    /// <summary>A guild house was created: opens the enter window.</summary>
    public const int PCCOMMAND_GC_CREATE_GUILDAGIT_PAR0 = 438;

    /// <summary>Cancels a guild-house job (job type).</summary>
    public const int PCCOMMAND_CG_CANCEL_GUILD_JOB_PAR1 = 439;

    /// <summary>Opens the cellar window with an empty rank list.</summary>
    public const int PCCOMMAND_GC_REFRESH_AGITDUN_PAR0 = 440;

    /// <summary>Asks for the cellar ranking.</summary>
    public const int PCCOMMAND_CG_REQ_AGITDUNRANK_LIST_PAR0 = 441;

    /// <summary>The ranking of the cellars is complete: shows its tab.</summary>
    public const int PCCOMMAND_GC_SENDCOMPLETE_AGITDUNRANK = 442;

    /// <summary>The ranking of the cellars.</summary>
    public const int PCCOMMAND_GC_RANK_AGITDUN_LIST = 443;

    public const int PCCOMMAND_CG_REQ_AGITDUN_BUFF_PAR1 = 444;
    public const int PCCOMMAND_GC_ACK_AGITDUN_BUFF_PAR1 = 445;

    /// <summary>
    /// Login to the game server (publisher id; auth code; server id; platform code;
    /// executable version; text = device).
    /// </summary>
    public const int PCOMMANDID_CG_REQUEST_LOGIN2 = 446;

    /// <summary>Refreshes the soldiers of all commanders in battle (delay in ms; commander id to leave out).</summary>
    public const int PCOMMANDID_GC_UPDATEHP_ALLCMD_PAR2 = 447;

    /// <summary>Weekly fame rank list.</summary>
    public const int PCCOMMAND_GC_RANK_WEEK_FAME_LIST = 448;

    /// <summary>Weekly justice rank list.</summary>
    public const int PCCOMMAND_GC_RANK_WEEK_JUSTICE_LIST = 449;

    /// <summary>Login refused (game masters only): message, closes the login connection.</summary>
    public const int PCOMMANDID_LC_ALLOW_GM = 450;

    /// <summary>Login refused (desktop clients only): message, closes the login connection.</summary>
    public const int PCOMMANDID_LC_ALLOW_PC = 451;

    /// <summary>Login refused (client version): message, closes the login connection.</summary>
    public const int PCOMMANDID_LC_MISMATCH_VERSION = 452;

    public const int PCOMMANDID_GL_CHANGE_ALLOW_CONNECTION = 453;
    public const int PCOMMANDID_GL_CHANGE_CLIENT_VERSION = 454;
    public const int PCCOMMAND_LG_AID_LIST = 459;
    public const int PCCOMMAND_GL_SELECT_AID = 460;

    /// <summary>The account's characters (records): opens the character window; empty: closes the connection.</summary>
    public const int PCCOMMAND_GC_AID_LIST = 461;

    /// <summary>Picks the character to play (publisher id; auth code; selected account).</summary>
    public const int PCCOMMAND_CG_SELECT_AID = 462;

    /// <summary>Shows the revival skill effect (target commander id).</summary>
    public const int PCOMMANDID_GC_REVIVAL_PAR1 = 463;

    /// <summary>The player stands in another guild's house (guild id).</summary>
    public const int PCOMMANDID_GC_ENTER_OTHERGUILDAGIT_PAR1 = 464;

    /// <summary>Plunders a building of another guild's house (building; 0).</summary>
    public const int PCCOMMAND_CG_REQ_STEAL_GUILDAGIT_PAR2 = 469;

    /// <summary>Runs away with the loot (0).</summary>
    public const int PCCOMMAND_CG_REQ_RUNAWAY_GUILDAGIT_PAR1 = 470;

    /// <summary>Starts the stealing animation (0).</summary>
    public const int PCCOMMAND_CG_START_STEALANI_GUILDAGIT_PAR1 = 471;

    /// <summary>Stops the stealing animation (0).</summary>
    public const int PCCOMMAND_CG_CANCEL_STEALANI_GUILDAGIT_PAR1 = 472;

    /// <summary>Plays the stealing animation of a troop object (troop object id).</summary>
    public const int PCCOMMAND_GC_START_STEALANI_GUILDAGIT_PAR1 = 473;

    /// <summary>Stops the stealing animation of a troop object (troop object id).</summary>
    public const int PCCOMMAND_GC_CANCEL_STEALANI_GUILDAGIT_PAR1 = 474;

    /// <summary>Refreshes the building windows of another guild's house (not used).</summary>
    public const int PCCOMMAND_GC_UPDATE_UI_GUILDAGIT_PAR1 = 475;

    /// <summary>Asks for the flag-war log.</summary>
    public const int PCCOMMAND_CG_REQ_FLAGWARLOGLIST_PAR0 = 476;

    /// <summary>Flag-war log (records): opens the guild-house board.</summary>
    public const int PCCOMMAND_GC_ACK_FLAGWARLOGLIST_BIN = 477;

    /// <summary>Flag-war guild ranking (records).</summary>
    public const int PCCOMMAND_GC_ACK_FLAGWARLOG_GUILDLIST_BIN = 478;

    /// <summary>The flag war ends: message, leaves another guild's house.</summary>
    public const int PCCOMMAND_GC_END_FLAGWAR = 479;

    /// <summary>Shows the flag-war success effect.</summary>
    public const int PCCOMMAND_GC_SUCCESS_GFW_PAR0 = 480;

    /// <summary>Shows the flag-war failure effect.</summary>
    public const int PCCOMMAND_GC_FAIL_GFW_PAR0 = 481;

    /// <summary>Resets every guild's flag-war points.</summary>
    public const int PCCOMMAND_GC_INIT_ALLFLAGWARINFO_PAR0 = 482;

    /// <summary>A letter's enclosure was taken (letter id; kind of enclosure; data).</summary>
    public const int PCCOMMAND_GC_ACK_REQUEST_MOVE_ATTATCHED_DATA_PAR3 = 483;

    /// <summary>Resets a commander's skills (troop-type window; commander; payment kind).</summary>
    public const int PCCOMMAND_CG_REQ_INIT_CMDSKILL_ONLYVALUE_PAR2 = 484;

    public const int PCCOMMAND_GC_ACK_INIT_CMDSKILL_ONLYVALUE_PAR1 = 485;

    /// <summary>Appoints a commander (target origin commander; commanders).</summary>
    public const int PCCOMMAND_CG_REQ_CMDUNITE_PAR5 = 486;

    /// <summary>Result of appointing a commander (resulting commander; not used).</summary>
    public const int PCCOMMAND_GC_REQ_CMDUNITE_PAR2 = 487;

    /// <summary>Uniting commanders failed.</summary>
    public const int PCCOMMAND_GC_CMDUNITE_FAILED_PAR0 = 488;

    /// <summary>Sorts the gear bag (0).</summary>
    public const int PCCOMMAND_CG_REQ_ARRANGEITEM_PAR1 = 489;

    /// <summary>The gear bag was sorted.</summary>
    public const int PCCOMMAND_GC_COMPLETE_ARRANGEITEM_PAR0 = 490;

    /// <summary>Server mode: stores it and reloads the data tables (server mode; not used).</summary>
    public const int PCCOMMANDID_GC_SERVERINFO_PAR2 = 491;

    /// <summary>Sends a mount to pasture (item record; type).</summary>
    public const int PCCOMMAND_CG_BUTCHERY_PAR2 = 492;

    /// <summary>A mount was sent to pasture (item id).</summary>
    public const int PCCOMMAND_GC_COMPLETE_BUTCHERY_PAR1 = 493;

    /// <summary>Carving in the stables or at the weavers (item record; target item).</summary>
    public const int PCCOMMAND_CG_REQ_CARVE_HORSE_PAR2 = 494;

    /// <summary>Carving in the stables or at the weavers is complete (item id; type).</summary>
    public const int PCCOMMAND_GC_ACK_CARVE_HORSE_PAR2 = 495;

    /// <summary>Change in the stables or at the weavers (item record).</summary>
    public const int PCCOMMAND_CG_REQ_CHANGE_HORSE_PAR1 = 496;

    /// <summary>Change in the stables or at the weavers is complete (item id).</summary>
    public const int PCCOMMAND_GC_ACK_CHANGE_HORSE_PAR1 = 497;

    /// <summary>Blocks a public id (member id).</summary>
    public const int PCCOMMAND_CG_ADD_BANPUBID_PAR1 = 498;

    /// <summary>Skips the first battles.</summary>
    public const int PCCOMMAND_CG_SKIP_DEPUTY_PAR0 = 499;

    /// <summary>Scenario skipped: removes the attackable signs of the world map.</summary>
    public const int PCCOMMAND_GC_COMPLETE_SKIP_DEPUTY_PAR0 = 500;

    public const int PCCOMMAND_CG_REQUEST_RAIDINFO_PAR0 = 501;

    /// <summary>Raid ranking of guilds (records).</summary>
    public const int PCCOMMAND_GC_RAID_GUILDORDER_BIN = 502;

    /// <summary>Raid ranking of players (records).</summary>
    public const int PCCOMMAND_GC_RAID_PERSONALORDER_BIN = 503;

    /// <summary>Raid infos of the player's guild (records).</summary>
    public const int PCCOMMAND_GC_RAID_MYGUILDINFO_BIN = 504;

    /// <summary>Raid damage points of the guild's members (records).</summary>
    public const int PCCOMMAND_GC_RAID_MYGUILDDEALPOINT_DETAIL_BIN = 505;

    /// <summary>Raid infos complete: opens a raid or rank window.</summary>
    public const int PCCOMMAND_GC_RAID_SENDCOMPLETE_PAR0 = 506;

    /// <summary>Gives a handbook to a commander (commander; item record).</summary>
    public const int PCCOMMAND_CG_ADD_SPECIALITEM_TOCMD_PAR2 = 507;

    /// <summary>A handbook was given to a commander (commander id; item id).</summary>
    public const int PCCOMMAND_GC_ACK_SPECIALITEM_TOCMD_PAR2 = 508;

    /// <summary>Deletes a commander's handbook (handbook; commander).</summary>
    public const int PCCOMMAND_CG_DELETE_SPECIALITEM_TOCMD_PAR1 = 510;

    /// <summary>First-damage raid ranking of players (records).</summary>
    public const int PCCOMMAND_GC_RAID_FIRSTDP_PERSONALORDER_BIN = 511;

    /// <summary>Joins or leaves the tourney (1 join or 0 leave).</summary>
    public const int PCCOMMAND_CG_REQUEST_JOIN_FREEWAR_PAR1 = 512;

    /// <summary>Free-war list (records).</summary>
    public const int PCCOMMAND_GC_FREEWARINFO_BIN = 513;

    /// <summary>Free-war user ranking (records).</summary>
    public const int PCCOMMAND_GC_FREEWAR_DETAILINFO_BIN = 514;

    /// <summary>Asks for the free-war list.</summary>
    public const int PCCOMMAND_CG_REQUEST_FREEWARBASICINFO_PAR0 = 515;

    /// <summary>Asks for a tourney's details (number of the tourney).</summary>
    public const int PCCOMMAND_CG_REQUEST_FREEWARDETAILINFO_PAR1 = 516;

    /// <summary>Free-war list complete: opens the hall-of-fame window.</summary>
    public const int PCCOMMAND_GC_ACK_FREEWARINFO_PAR0 = 517;

    /// <summary>The tourney's details are complete (number of the tourney).</summary>
    public const int PCCOMMAND_GC_ACK_FREEWARDETAILINFO_PAR1 = 518;

    /// <summary>Writes a handbook out of a commander (commander).</summary>
    public const int PCCOMMAND_CG_REQUEST_WRITING_PAR1 = 519;

    /// <summary>Writing a handbook is complete.</summary>
    public const int PCCOMMAND_GC_ACK_REQUEST_WRITING_PAR0 = 520;

    /// <summary>Refreshes a commander's action points in battle (delay in ms; commander id).</summary>
    public const int PCOMMANDID_GC_UPDATEAP_CMD_PAR2 = 521;

    /// <summary>Asks for the duel list.</summary>
    public const int PCCOMMAND_CG_REQ_MANTOMANINFO_PAR0 = 522;

    /// <summary>Duel list complete.</summary>
    public const int PCCOMMAND_GC_ACK_MANTOMAN_SENDCOMPLETE = 523;

    /// <summary>Duel list (records).</summary>
    public const int PCCOMMAND_GC_MANTOMANINFO_BIN = 524;

    /// <summary>Starts a duel.</summary>
    public const int PCCOMMAND_CG_REQ_MANTOMAN_PAR0 = 525;

    /// <summary>Revenge for a duel (duel).</summary>
    public const int PCCOMMAND_CG_REQ_REVENGE_MANTOMAN_PAR1 = 526;

    /// <summary>Takes the reward of a duel (duel).</summary>
    public const int PCCOMMAND_CG_REQ_GAINPOINT_MANTOMAN_PAR1 = 527;

    /// <summary>A duel ended.</summary>
    public const int PCCOMMAND_GC_ENDED_MANTOMAN = 528;

    /// <summary>Makes a formation the defence formation (formation).</summary>
    public const int PCCOMMAND_CG_SET_DEFAULT_DEFENCE_FORMATION_PAR1 = 529;

    /// <summary>Asks for all members of another guild (map; guild).</summary>
    public const int PCCOMMAND_CG_REQ_OTHERGUILD_ALLMEMBERINFO_PAR1 = 530;

    /// <summary>Members of another guild complete: moves to its map (guild id).</summary>
    public const int PCCOMMAND_GC_OTHERGUILD_ALLMEMBERINFO_SEND_COMPLETE_PAR1 = 531;

    /// <summary>Asks for the guild-chaos rankings.</summary>
    public const int PCCOMMAND_CG_REQUEST_POPULARPOINT_INFO_PAR0 = 532;

    /// <summary>Guild-chaos rankings complete: opens the ranking window.</summary>
    public const int CCOMMAND_GC_POPULARPOINT_INFO_SENDCOMPLETE = 533;

    /// <summary>Guild-chaos ranking of players (records).</summary>
    public const int PCCOMMAND_GC_POPULARPOINT_PERSONALORDER_BIN = 534;

    /// <summary>Guild-chaos ranking of guilds (records).</summary>
    public const int PCCOMMAND_GC_POPULARPOINT_GUILDORDER_BIN = 535;

    /// <summary>Attacks a player in a feud (account; option (0 attack, 1 mock battle)).</summary>
    public const int PCCOMMAND_CG_ATTACK_POPULARWAR_PAR2 = 536;

    /// <summary>Deletes all letters (delete type).</summary>
    public const int PCCOMMAND_CG_DELETE_MAILALL_PAR1 = 537;

    /// <summary>All letters deleted: asks for the list of letters again.</summary>
    public const int PCCOMMAND_GC_DELETE_MAILALL_COMPLETE = 538;

    /// <summary>Result of an attack (packed form of 57).</summary>
    public const int PCCOMMAND_GC_RESULT_ATTACK_BIN = 539;

    public const int PCCOMMAND_GC_SCROLLINGNOTICE_BIN = 540;
    public const int PCCOMMAND_GC_CHAOSLOG_GUILD_BIN = 541;

    /// <summary>Guild-chaos log of players (records).</summary>
    public const int PCCOMMAND_GC_CHAOSLOG_PERSONAL_BIN = 542;

    /// <summary>Raises a gem to myth (gem; item index; target item).</summary>
    public const int PCCOMMAND_CG_REQ_UPGRADE_MYTHJEWEL_PAR3 = 543;

    /// <summary>A gem was raised to myth: refreshes the gem window (item id).</summary>
    public const int PCCOMMAND_GC_ACK_UPGRADE_MYTHJEWEL_PAR1 = 544;

    /// <summary>Asks for the cash-point items; sent on 323, answered by 546.</summary>
    public const int PCCOMMAND_CG_REQ_CASHPOINTITEM_PAR0 = 545;

    /// <summary>List of cash-point items: toggles the premium store window.</summary>
    public const int PCCOMMAND_GC_ACK_CASHPOINTITEM_BIN = 546;

    /// <summary>Asks for another player's commanders and items (account).</summary>
    public const int PCCOMMAND_CG_REQ_OTHERPLAYERINFO_CMD_ITEM_PAR1 = 547;

    /// <summary>Another player's commanders and items complete: shows them (account id).</summary>
    public const int PCCOMMAND_GC_ACK_OTHERPLAYERINFO_CMD_ITEM_PAR1 = 548;

    /// <summary>Marks a store item as an event item (item row id; flag).</summary>
    public const int PCCOMMAND_GC_CASHITEM_RANDOMEVENTITEM_PAR2 = 549;

    /// <summary>Takes apart a gem (gem record; kind).</summary>
    public const int PCCOMMAND_CG_REQ_DECOMPOSE_JEWEL_PAR2 = 550;

    /// <summary>A gem was taken apart: refreshes the gem window (item id).</summary>
    public const int PCCOMMAND_GC_ACK_DECOMPOSE_JEWEL_PAR1 = 551;

    /// <summary>Drops a completed mission (mission id).</summary>
    public const int PCCOMMAND_GC_REQ_DEL_COMQUEST_PAR1 = 552;

    /// <summary>Chooses the next supporter in battle (position).</summary>
    public const int PCCOMMAND_CG_CHANGE_NEXTSUPPORTOR_POS_PAR1 = 553;

    /// <summary>The next supporter changed: refreshes the support text (position not used).</summary>
    public const int PCCOMMAND_GC_ACK_CHANGED_NEXTSUPPORTOR_POS_PAR1 = 554;

    /// <summary>Tempers a commander (target commander; material commander).</summary>
    public const int PCCOMMAND_CG_REQ_CMDTSD_PAR2 = 555;

    /// <summary>A commander was tempered (commander id; stage).</summary>
    public const int PCCOMMAND_GC_REQ_CMDTSD_PAR2 = 556;

    public const int PCCOMMAND_GC_CMDTSD_FAILED_PAR0 = 557;

    /// <summary>Turn order of the battle (var/value pairs).</summary>
    public const int PCCOMMAND_GC_ACTIONLIST_ONBATTLE_BIN_VAR0 = 558;

    /// <summary>Asks to change the server; answered by 560 (target server).</summary>
    public const int PCCOMMAND_CG_REQ_CHANGE_SERVER_VAR1 = 559;

    /// <summary>Server change accepted: closes the game connection after 0.1 s.</summary>
    public const int PCCOMMAND_GC_ACK_REQ_CHANGE_SERVER_VAR1 = 560;

    public const int PCCOMMAND_GLG_BROADCAST_GAMESERVER_VAR5 = 561;

    /// <summary>Asks for the ranking of a tourney of all realms (number of the tourney).</summary>
    public const int PCCOMMAND_CG_REQ_SHAREFREEWAR_RANKING_START_VAR1 = 562;

    /// <summary>Shared free-war ranking begins: empties it.</summary>
    public const int PCCOMMAND_GC_SHAREFREEWAR_RANKING_START_VAR0 = 563;

    /// <summary>Shared free-war ranking (records).</summary>
    public const int PCCOMMAND_GC_SHAREFREEWAR_RANKING_VAR = 564;

    /// <summary>Shared free-war ranking complete.</summary>
    public const int PCCOMMAND_GC_SHAREFREEWAR_RANKING_END_VAR0 = 565;

    /// <summary>Transcends a bag item (item; item index).</summary>
    public const int PCCOMMAND_CG_TRANSCEND_ITEM_PAR2 = 566;

    /// <summary>Transcends a worn item (commander; item type).</summary>
    public const int PCCOMMAND_CG_TRANSCEND_ITEM_INCMD_PAR2 = 567;

    /// <summary>Result of transcending an item (result, item).</summary>
    public const int PCCOMMAND_GC_ACK_TRANSCEND_ITEM_PAR2 = 568;

    /// <summary>A raid attack failed: ends repeating, closes the result window.</summary>
    public const int PCCOMMAND_GC_FAILED_ATTACK_RAID_VAR0 = 569;

    /// <summary>Changes the player's country (country).</summary>
    public const int PCCOMMAND_CG_REQ_CHANGE_COUNTRY_VAR1 = 570;

    /// <summary>The player's country changed (country): rebuilds the special-formation index.</summary>
    public const int PCCOMMAND_GC_ACK_HANGE_COUNTRY_VAR1 = 571;

    /// <summary>Revives a commander (target commander; material commander).</summary>
    public const int PCCOMMAND_CG_REQ_CMDRV_PAR2 = 572;

    /// <summary>A commander was revived (commander, value).</summary>
    public const int PCCOMMAND_GC_REQ_CMDRV_PAR2 = 573;

    public const int PCCOMMAND_GC_CMDRV_FAILED_PAR0 = 574;

    /// <summary>Enters the gem mine (row of table Nation; 0).</summary>
    public const int PCCOMMAND_CG_REQ_ENTER_JEWELDUN_VAR2 = 575;

    /// <summary>Leaves the gem mine (leave option).</summary>
    public const int PCCOMMAND_CG_REQ_LEAVE_JEWELDUN_VAR1 = 576;

    /// <summary>The gem mine was entered (row of table Nation).</summary>
    public const int PCOMMANDID_GC_ENTER_JEWELDUN_VAR1 = 577;

    /// <summary>Asks whether to use a revival item: opens the revive window.</summary>
    public const int PCCOMMAND_GC_ASK_USE_REVIVAL_VAR0 = 578;

    /// <summary>Uses a revival item (empty body).</summary>
    public const int PCCOMMAND_CG_REQUEST_USE_REVIVAL_ITEM_VAR0 = 579;

    public const int PCCOMMAND_GC_MSGSYSTEM_NEW_BIN = 580;
    public const int PCCOMMAND_GC_ERROR_NOTICE_BIN_VAR3 = 581;

    /// <summary>Refreshes the widget HUD.</summary>
    public const int PCCOMMAND_GC_UPDATE_HUD_BIN_VAR0 = 582;

    public const int PCCOMMAND_GC_CHANGE_SCENE_BIN_VAR1 = 583;

    /// <summary>A troop object leaves the dungeon (troop object, account).</summary>
    public const int PCCOMMAND_GC_USER_OUT_DUNGEON_VAR2 = 584;

    /// <summary>Items gained in the dungeon (records).</summary>
    public const int PCCOMMAND_GC_PVE_GAINITEMLIST_BIN_VAR = 585;

    /// <summary>Buys lamp oil (empty body).</summary>
    public const int PCCOMMAND_CG_BUY_JEWELORDER_CMD_VAR0 = 586;

    /// <summary>Summons a raid (nation group).</summary>
    public const int PCCOMMAND_CG_SUMMON_RAID_BIN_VAR1 = 587;

    /// <summary>Asks for the raid infos (nation group).</summary>
    public const int PCCOMMAND_CG_REQUEST_RAIDINFO_VAR1 = 588;

    /// <summary>Summons a supply troop in the guild war.</summary>
    public const int PCCOMMAND_CG_REQUEST_SUMMON_SUPPLYNPC_VAR0 = 589;

    /// <summary>Asks for the lottery record (empty body).</summary>
    public const int PCCOMMAND_CG_REQUEST_LOTTERYINFO_VAR0 = 590;

    /// <summary>Opens the lottery-mission window.</summary>
    public const int PCCOMMAND_GC_OPEN_LOTTERYINFO_VAR0 = 591;

    /// <summary>Lottery record.</summary>
    public const int PCCOMMAND_GC_LOTTERYINFO_VAR9 = 592;

    /// <summary>Draws a lottery mission (1 paid or 0 free).</summary>
    public const int PCCOMMAND_CG_CHOOSE_LOTTERYQUEST_VAR1 = 593;

    /// <summary>Switches on a troop special (recipe; commanders; 0).</summary>
    public const int PCCOMMAND_CG_REQ_MOSSPECIAL_PAR6 = 594;

    /// <summary>A troop special was switched on (special id).</summary>
    public const int PCCOMMAND_GC_REQ_MOSSPECIAL_PAR1 = 595;

    public const int PCCOMMAND_GC_MOSSPECIAL_FAILED_PAR0 = 596;

    /// <summary>Client error report (type; value; ASCII text).</summary>
    public const int PCCOMMAND_CG_REQ_DEBUGPACKET_PAR3 = 597;

    /// <summary>A text for the debug log (two values, ASCII text).</summary>
    public const int PCCOMMAND_GC_REQ_DEBUGPACKET_PAR3 = 598;

    /// <summary>Uses a coupon (ASCII coupon key).</summary>
    public const int PCCOMMAND_CG_REQ_USE_COUPON_BIN_VAR1 = 599;

    public const int PCCOMMAND_GC_ACK_USE_COUPON_BIN_VAR1 = 600;
    public const int PCCOMMAND_GL_REQ_USE_COUPON_BIN_VAR5 = 601;
    public const int PCCOMMAND_LG_ACK_USE_COUPON_BIN_VAR5 = 602;

    /// <summary>Opens the reward window after 585.</summary>
    public const int PCCOMMAND_GC_SHOW_GETREWARDUI_s5_1_VAR0 = 603;

    /// <summary>Resets the strengthening of a bag item (item; item index).</summary>
    public const int PCCOMMAND_CG_INITITEM_REINFORCE_PAR2 = 604;

    /// <summary>Resets the strengthening of a worn item (commander; item type).</summary>
    public const int PCCOMMAND_CG_INITITEM_REINFORCE_INCMD_PAR2 = 605;

    public const int PCOMMANDID_GL_SERVERINFO_UPDATE_PAR5 = 606;

    /// <summary>Changes a commander's skill (commander; current skill; new skill).</summary>
    public const int PCCOMMAND_CG_REQ_CHANGE_CMDSKILL_PAR3 = 607;

    /// <summary>Switches on a formation special (recipe; commanders; 0).</summary>
    public const int PCCOMMAND_CG_REQ_FORMSPECIAL_PAR6 = 608;

    /// <summary>A formation special was switched on (special id).</summary>
    public const int PCCOMMAND_GC_REQ_FORMSPECIAL_PAR1 = 609;

    public const int PCCOMMAND_GC_FORMSPECIAL_FAILED_PAR0 = 610;

    /// <summary>Joins country war and tourney automatically (flag).</summary>
    public const int PCCOMMAND_CG_REQ_CWAR_FREEWAR_AUTO_PAR1 = 611;

    /// <summary>Awakens a commander (target commander; material commander).</summary>
    public const int PCCOMMAND_CG_REQ_CMDAW_PAR2 = 612;

    /// <summary>A commander was awakened (commander, value).</summary>
    public const int PCCOMMAND_GC_REQ_CMDAW_PAR2 = 613;

    public const int PCCOMMAND_GC_CMDAW_FAILED_PAR0 = 614;

    /// <summary>Summons a raid in the guild house (empty body).</summary>
    public const int PCCOMMAND_CG_SUMMON_RAID_INGUILDAGIT_PAR0 = 615;

    /// <summary>A guild member went offline (account).</summary>
    public const int PCCOMMAND_GC_GUILD_MEMBER_LOGOUT_PAR1 = 616;

    /// <summary>Gives up the battle (empty body).</summary>
    public const int PCCOMMAND_CG_GIVEUP_BATTLE_PAR0 = 617;

    /// <summary>Removes a reputation (reputation id).</summary>
    public const int PCCOMMAND_GC_DELETE_REPUTE_PAR1 = 618;

    /// <summary>Evolves a commander (target commander; material commander).</summary>
    public const int PCCOMMAND_CG_REQ_CMD_EV_PAR2 = 619;

    /// <summary>A commander evolved (commander, value).</summary>
    public const int PCCOMMAND_GC_REQ_CMD_EV_PAR2 = 620;

    public const int PCCOMMAND_GC_CMD_EV_FAILED_PAR0 = 621;

    /// <summary>Asks to open the coupon window; answered by 623.</summary>
    public const int PCCOMMAND_CG_REQ_OPEN_COUPON_UI_PAR0 = 622;

    /// <summary>Opens the coupon window, with the unused coupon codes (count, 12-byte records).</summary>
    public const int PCCOMMAND_GC_ACK_OPEN_COUPON_UI_BIN = 623;

    /// <summary>Changes the guild's join type (join type).</summary>
    public const int PCCOMMAND_CG_UPDATE_GLD_JOINTYPE_PAR1 = 624;

    /// <summary>Adds a watched lord (account).</summary>
    public const int PCCOMMAND_CG_REQ_ADD_WATCHED_LORD_PAR1 = 625;

    /// <summary>Removes a watched lord (account).</summary>
    public const int PCCOMMAND_CG_REQ_REMOVE_WATCHED_LORD_PAR1 = 626;

    /// <summary>Sets the auto attack on a watched lord (account; flag).</summary>
    public const int PCCOMMAND_CG_REQ_WATCHED_LORD_AUTOATTACK_PAR2 = 627;

    /// <summary>Attacks a watched lord (account).</summary>
    public const int PCCOMMAND_CG_REQ_WATCHED_LORD_ATTACK_PAR1 = 628;

    /// <summary>Watched-lord list (count, four values each).</summary>
    public const int PCCOMMAND_GC_ACK_WATCHED_LORD_LIST_BIN = 629;

    /// <summary>Answer to adding a watched lord (result, account).</summary>
    public const int PCCOMMAND_GC_ACK_ADD_WATCHED_LORD_PAR1 = 630;

    /// <summary>Answer to removing a watched lord (result, account).</summary>
    public const int PCCOMMAND_GC_ACK_REMOVE_WATCHED_LORD_PAR1 = 631;

    /// <summary>Auto-attack flag of a watched lord (flag, account).</summary>
    public const int PCCOMMAND_GC_ACK_WATCHED_LORD_AUTOATTACK_PAR1 = 632;

    /// <summary>Guild-chaos auto attack (empty body).</summary>
    public const int PCCOMMAND_CG_REQ_CHAOS_AUTOATTACK_PAR0 = 633;

    /// <summary>The guild-chaos auto attack found no target: ends it.</summary>
    public const int PCCOMMAND_GC_ACK_CHAOS_AUTOATTACK_NOTARGET_PAR0 = 634;

    /// <summary>Revives a bag item (item; item index).</summary>
    public const int PCCOMMAND_CG_REVIVE_ITEM_PAR2 = 635;

    /// <summary>Revives a worn item (commander; item type).</summary>
    public const int PCCOMMAND_CG_REVIVE_ITEM_INCMD_PAR2 = 636;

    /// <summary>Result of reviving an item (result, item).</summary>
    public const int PCCOMMAND_GC_ACK_REVIVE_ITEM_PAR2 = 637;

    /// <summary>Settlement times of the rankings.</summary>
    public const int PCCOMMAND_GC_SETTLEMENT_TIME_INFO = 638;

    /// <summary>Weekly rotation event info.</summary>
    public const int PCCOMMAND_GC_ROTATION_INFO = 639;

    /// <summary>Asks for the player's place in the rotation event.</summary>
    public const int PCCOMMAND_CG_REQ_ROTATION_MYORDER = 640;

    /// <summary>The player's place in the rotation event.</summary>
    public const int PCCOMMAND_GC_ROTATION_MYORDER = 641;

    /// <summary>Unlocks the next achievement page.</summary>
    public const int PCCOMMAND_CG_REQ_ACHIEVE_PAGE_UNLOCK_PAR0 = 642;

    /// <summary>Takes the reward of an appointment (recipe).</summary>
    public const int PCCOMMAND_CG_REQ_RESOLUTION_REWARD_PAR1 = 643;

    /// <summary>Whether the reward of an appointment waits (its id; state).</summary>
    public const int PCCOMMAND_GC_RESOLUTION_REWARD_RESULT_PAR2 = 644;

    public const int PCCOMMAND_GC_RESOLUTION_STATE_LIST_PAR0 = 645;

    /// <summary>When the player's fallen troop gets up: he has come back to its field meanwhile (milliseconds).</summary>
    public const int PCCOMMAND_GC_TROOP_RISES_PAR1 = 646;

    /// <summary>The account can only be entered from the machine on which the realm runs.</summary>
    public const int PCCOMMAND_LC_ONLY_FROM_HERE_PAR0 = 651;

    /// <summary>Asks what is in a letter, to take it out. Nobody has read it for that.</summary>
    public const int PCCOMMAND_CG_LOOK_INTO_MAIL_PAR1 = 652;
}
