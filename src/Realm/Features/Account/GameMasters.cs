using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>The requests of game masters about a player or the whole realm. They are ignored if they come from other players.</summary>
sealed partial class GameMasters(World world)
{
    /// <summary>The id of the message after a change that has no message of its own.</summary>
    public const string Done = "CHATLOG_Master_Done";

    const string EndOfSilence = "EndOfSilence";

    /// <summary>What a command in the chat does to a player. The numbers are those of the protocol.</summary>
    enum Deed { LookFor = 0, PutOut = 10, LetIn = 11, Silence = 20, LetSpeak = 21 }

    /// <summary>The highest amounts that a game master can give to a player at once.</summary>
    static readonly Dictionary<long, long> MostAtOnce = new()
    {
        [_FIN_PC_GOLD] = GameConstants.GM_USER_ADDMAX_GOLD, [_FIN_PC_ORDER] = GameConstants.GM_USER_ADDMAX_ORDER, [_FIN_PC_SILVER] = GameConstants.GM_USER_ADDMAX_SILVER,
    };

    /// <summary>The highest bonus that a game master can set for everybody, in percent.</summary>
    const long MostBonus = 100;

    const long MostOrders = 10;
    const long MostGoldOfTaxes = 10;

    /// <summary>Makes this account the only game master. Changes nothing if there is no account with this name.</summary>
    public static void Appoint(World world, string name)
    {
        if (world.State.AccountsNamed(name.ToUpperInvariant()).FirstOrDefault() is not { } master)
        {
            world.Report($"There is no account '{name}' to make a game master. Whoever was one still is.");
            return;
        }
        foreach (var account in world.State.Accounts.Values)
            account.IsGameMaster = account == master;
    }

    [OnEnter(order: -3)]
    static void Mark(Player lord) => lord[_FIN_PC_USERID_TYPE] = lord.IsGameMaster ? 1 : 0;

    [Request(PCCOMMAND_CG_GM_REQUSER_BIN)]
    void Do(Player master, long deed, byte[] body)
    {
        if (!master.IsGameMaster)
            return;
        var reader = new CInputBuffer(body);
        if (world.FindPlayer(reader.ReadFixedLenString(reader.Count(reader.ReadInt64(), 1))) is not { } lord)
        {
            master.Message("CHATLOG_NoExist_User");
            return;
        }
        named[master] = lord;
        Names.Tell(master, lord);
        switch ((Deed)deed)
        {
            case Deed.LookFor:
                master.Message(lord.Client is null ? "CHATLOG_NoConnect_User" : "CHATLOG_User_Here", lord.Id);
                break;
            case Deed.PutOut:
                PutOut(master, lord);
                break;
            case Deed.LetIn:
                AccountOf(lord)?.IsBlocked = false;
                master.Message("CHATLOG_User_LetIn", lord.Id);
                break;
            case Deed.Silence:
                Silence(lord);
                master.Message("CHATLOG_User_Silent", lord.Id);
                break;
            case Deed.LetSpeak:
                LetSpeak(master, lord);
                break;
            default:
                master.Message("CHATLOG_Master_Unable");
                world.ReportOnce($"Nobody does what a game master asks for with the number {deed}.");
                break;
        }
    }

    /// <summary>
    /// Gives something to a player, silences him or blocks him. He is found by his id or, if that is 0, by his name. Without both it is the player of the
    /// question that the game master has confirmed.
    /// </summary>
    [Request(PCCOMMAND_CG_GM_REQ_CHANGE_USERINFO_STR)]
    void Change(Player master, long id, long var, long amount, long minutes, string name)
    {
        if (!master.IsGameMaster)
            return;
        var confirmed = id == 0 && name.Length == 0 ? Confirmed(master, var) : default;
        if ((confirmed.Lord ?? (id > 0 ? world.State.Players.GetValueOrDefault(id) : world.FindPlayer(name))) is not { } lord)
        {
            master.Message("CHATLOG_NoExist_User");
            return;
        }
        if (MostAtOnce.TryGetValue(var, out var most))
        {
            var gift = Goods.Of(var, Math.Clamp(Math.Max(amount, confirmed.Amount), 0, most));
            if (lord.Receive(gift))
                lord.TellGain(gift);
            master.Message(Done);
        }
        else if (var == _PRO_FIN_EXPEL_USER)
            PutOut(master, lord);
        else if (var == _PRO_FIN_CHATTING_BLOCK && amount == GameConstants.GM_USER_CHAT_BLOCK)
        {
            minutes = Math.Clamp(minutes, 1, GameConstants.GM_USER_CHAT_MAX);
            Silence(lord);
            world.At(world.Now.AddMinutes(minutes), EndOfSilence, lord.Id);
            master.Message("CHATLOG_User_SilentFor", lord.Id, minutes);
        }
        else if (var == _PRO_FIN_CHATTING_BLOCK)
            LetSpeak(master, lord);
    }

    /// <summary>Excludes a player from the chat. An earlier time limit no longer counts.</summary>
    void Silence(Player lord)
    {
        world.Cancel(EndOfSilence, lord.Id);
        lord[_FIN_PC_CHATTING_STATE] = 1;
    }

    [OnTime(EndOfSilence)]
    static void LetSpeak(Player lord) => lord[_FIN_PC_CHATTING_STATE] = 0;

    static void LetSpeak(Player master, Player lord)
    {
        LetSpeak(lord);
        master.Message("CHATLOG_User_Speaks", lord.Id);
    }

    /// <summary>Sets a bonus for everybody, in percent. The next day has its own again.</summary>
    [Request(PCCOMMAND_CG_GM_REQCHANGE_GLOVAR_PAR3)]
    void Give(Player master, long unused, long bonus, long percent)
    {
        if (bonus is _FIN_GLOVAR_CMDMIX_GMPRO or _FIN_GLOVAR_CMDEXP_GMDIR or _FIN_GLOVAR_ITEMDROP_GMPRO)
            Set(master, bonus, percent, 0, MostBonus);
    }

    /// <summary>Sets how many orders players get each time.</summary>
    [Request(PCCOMMAND_CG_GM_ORDER_PERONEUNITTIME_PAR2)]
    void GiveOrders(Player master, long unused, long count) => Set(master, _FIN_GLOVAR_ORDER_COUNT, count, 1, MostOrders);

    /// <summary>Sets how much gold players get with their taxes.</summary>
    [Request(PCCOMMAND_CG_GM_GETGOLD_PERTAX_PAR2)]
    void GiveGold(Player master, long unused, long amount) => Set(master, _FIN_GLOVAR_GOLD_AMOUNT, amount, 0, MostGoldOfTaxes);

    void Set(Player master, long value, long amount, long least, long most)
    {
        if (!master.IsGameMaster)
            return;
        world.State.GlobalValues[value] = Math.Clamp(Math.Max(amount, Confirmed(master, value).Amount), least, most);
        master.Message(Done);
    }

    /// <summary>Ends the player's session and blocks his account. Game masters, and players without an account, can't be blocked.</summary>
    void PutOut(Player master, Player lord)
    {
        if (AccountOf(lord) is not { IsGameMaster: false } account)
        {
            master.Message("CHATLOG_User_Stays", lord.Id);
            return;
        }
        account.IsBlocked = true;
        account.EndVisit();
        master.Message("CHATLOG_User_PutOut", lord.Id);
    }

    Account? AccountOf(Player lord) => world.State.Accounts.Values.FirstOrDefault(account => account.Players.Contains(lord.Id));
}

sealed partial class Player
{
    /// <summary>Whether the player is online and can use the requests of game masters.</summary>
    [System.Text.Json.Serialization.JsonIgnore]
    public bool IsGameMaster => Client?.Account?.IsGameMaster == true;

    /// <summary>Whether other players see him as a game master, also while he is offline.</summary>
    [System.Text.Json.Serialization.JsonIgnore]
    public bool IsKnownAsMaster => this[_FIN_PC_USERID_TYPE] == 1;
}
