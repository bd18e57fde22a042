/*
 * Sends the matching request to the game server once a dialog is confirmed. Some methods call
 * Request directly, while the others pass a variable to ChangeChance or ChangeUser, which build
 * the packet. No method takes a DialogAnswer, so cancelling sends nothing.
 */
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>Tells the server that a game master has confirmed an order. Its values were in the chat line with which he gave it.</summary>
static class GameMasterAnswers
{
    static CSGameConnector Server => CSGameConnector.Instance;

    [DialogAnswer("GMSYS_FINAL_APPLY_ORDER")]
    static void ApplyOrders() => Server.Request(PacketCommandID.PCCOMMAND_CG_GM_ORDER_PERONEUNITTIME_PAR2, 0, 0);

    [DialogAnswer("GMSYS_FINAL_APPLY_GOLD")]
    static void ApplyGold() => Server.Request(PacketCommandID.PCCOMMAND_CG_GM_GETGOLD_PERTAX_PAR2, 0, 0);

    [DialogAnswer("GMSYS_FINAL_APPLY_DROPITEM")]
    static void ApplyDrops() => ChangeChance(_FIN_GLOVAR_ITEMDROP_GMPRO);

    [DialogAnswer("GMSYS_FINAL_APPLY_EXPCMD")]
    static void ApplyExperience() => ChangeChance(_FIN_GLOVAR_CMDEXP_GMDIR);

    [DialogAnswer("GMSYS_FINAL_APPLY_GAMBLE")]
    static void ApplyMerging() => ChangeChance(_FIN_GLOVAR_CMDMIX_GMPRO);

    [DialogAnswer("GMSYS_FINAL_APPLY_INITDAY")]
    static void BeginDayAnew() => Server.Request(PacketCommandID.PCCOMMAND_CG_GM_INIT_ONEDAY_PAR1, 0);

    [DialogAnswer("GMSYS_FINAL_ADD_GOLD")]
    static void AddGold() => ChangeUser(_FIN_PC_GOLD);

    [DialogAnswer("GMSYS_FINAL_ADD_ORDER")]
    static void AddOrders() => ChangeUser(_FIN_PC_ORDER);

    [DialogAnswer("GMSYS_FINAL_ADD_SILVER")]
    static void AddSilver() => ChangeUser(_FIN_PC_SILVER);

    [DialogAnswer("GMSYS_FINAL_EXPEL_USER")]
    static void ExpelUser() => ChangeUser(_PRO_FIN_EXPEL_USER);

    /// <summary>
    /// Uses the same variable as LetSpeak; only the value tells blocking from freeing, so change
    /// the two together.
    /// </summary>
    [DialogAnswer("GMSYS_FINAL_CHAT_BLOCK")]
    static void Silence() => ChangeUser(_PRO_FIN_CHATTING_BLOCK, GlobalVar.GM_USER_CHAT_BLOCK, GlobalVar.GM_USER_CHAT_MAX);

    [DialogAnswer("GMSYS_FINAL_CHAT_FREE")]
    static void LetSpeak() => ChangeUser(_PRO_FIN_CHATTING_BLOCK, GlobalVar.GM_USER_CHAT_FREE, GlobalVar.GM_USER_CHAT_MAX);

    /// <summary>
    /// The variable must stay second of the three numbers: ApplyDrops sends 0,
    /// _FIN_GLOVAR_ITEMDROP_GMPRO, 0.
    /// </summary>
    static void ChangeChance(long variable) => Server.Request(PacketCommandID.PCCOMMAND_CG_GM_REQCHANGE_GLOVAR_PAR3, 0, variable, 0);

    /// <summary>
    /// Callers that give only a variable send zeros after it: AddGold sends 0, _FIN_PC_GOLD, 0, 0.
    /// The last argument is the AID of this client's own player.
    /// </summary>
    static void ChangeUser(long variable, long value = 0, long most = 0) =>
        Server.RequestWithText(new(PacketCommandID.PCCOMMAND_CG_GM_REQ_CHANGE_USERINFO_STR, 0, variable, value, most), "", (int)CSPlayer.Instance.AID);
}
