using System.Text;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>
/// The calls that a game master can type in the chat, such as "/lua gold 50". Calls for a player use the one whom the game master has named last, for example
/// with "/useronline Arden". Each call first asks him a question.
/// </summary>
sealed partial class GameMasters
{
    static readonly Dictionary<string, Call> Calls = new(StringComparer.OrdinalIgnoreCase)
    {
        ["gold"] = new("GMSYS_FINAL_ADD_GOLD", _FIN_PC_GOLD, 1, GameConstants.GM_USER_ADDMAX_GOLD, IsForLord: true),
        ["silver"] = new("GMSYS_FINAL_ADD_SILVER", _FIN_PC_SILVER, 1, GameConstants.GM_USER_ADDMAX_SILVER, IsForLord: true),
        ["orders"] = new("GMSYS_FINAL_ADD_ORDER", _FIN_PC_ORDER, 1, GameConstants.GM_USER_ADDMAX_ORDER, IsForLord: true),
        ["silence"] = new("GMSYS_FINAL_CHAT_BLOCK", _PRO_FIN_CHATTING_BLOCK, IsForLord: true),
        ["speech"] = new("GMSYS_FINAL_CHAT_FREE", _PRO_FIN_CHATTING_BLOCK, IsForLord: true),
        ["banish"] = new("GMSYS_FINAL_EXPEL_USER", _PRO_FIN_EXPEL_USER, IsForLord: true),
        ["finds"] = new("GMSYS_FINAL_APPLY_DROPITEM", _FIN_GLOVAR_ITEMDROP_GMPRO, 0, MostBonus),
        ["lessons"] = new("GMSYS_FINAL_APPLY_EXPCMD", _FIN_GLOVAR_CMDEXP_GMDIR, 0, MostBonus),
        ["merging"] = new("GMSYS_FINAL_APPLY_GAMBLE", _FIN_GLOVAR_CMDMIX_GMPRO, 0, MostBonus),
        ["taxes"] = new("GMSYS_FINAL_APPLY_GOLD", _FIN_GLOVAR_GOLD_AMOUNT, 0, MostGoldOfTaxes),
        ["rest"] = new("GMSYS_FINAL_APPLY_ORDER", _FIN_GLOVAR_ORDER_COUNT, 1, MostOrders),
        ["day"] = new("GMSYS_FINAL_APPLY_INITDAY", 0),
    };

    /// <summary>The player whom each game master has named last.</summary>
    readonly Dictionary<Player, Player> named = [];

    /// <summary>The player and the amount of the last question about a value to each game master. His answer contains neither of them.</summary>
    readonly Dictionary<(Player Master, long Value), (Player? Lord, long Amount)> asked = [];

    [Request(PCCOMMAND_CG_SYSTEM_LUACOMMAND)]
    void Hear(Player master, long amount, byte[] name)
    {
        if (!master.IsGameMaster)
            return;
        if (!Calls.TryGetValue(Encoding.ASCII.GetString(name), out var call))
            master.Message("CHATLOG_Master_Calls");
        else if (call.Most > 0 && (amount < call.Least || amount > call.Most))
            master.Message("CHATLOG_Master_Number", call.Least, call.Most);
        else if (!call.IsForLord)
            Ask(null, amount);
        else if (named.TryGetValue(master, out var lord))
            Ask(lord, lord.Id, amount);
        else
            master.Message("CHATLOG_Master_Nobody");

        void Ask(Player? lord, long first, long second = 0)
        {
            asked[(master, call.Value)] = (lord, amount);
            master.Message(call.Question, first, second);
        }
    }

    /// <summary>The player and the amount that a game master has confirmed; null and 0 if there was no question. Each question counts once.</summary>
    (Player? Lord, long Amount) Confirmed(Player master, long value) => asked.Remove((master, value), out var what) ? what : default;

    /// <param name="Question">The id of the message that asks the game master before anything happens.</param>
    /// <param name="Value">The number of the value that the client's answer contains.</param>
    /// <param name="Most">The highest amount; 0 if the call takes none.</param>
    sealed record Call(string Question, long Value, long Least = 0, long Most = 0, bool IsForLord = false);
}
