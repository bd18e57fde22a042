using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>What game masters may do to a lord and to the whole realm. From anybody else such requests are not heard.</summary>
sealed partial class GameMasters(World world)
{
    const string EndOfSilence = "EndOfSilence";

    /// <summary>What is typed in the chat.</summary>
    enum Deed { LookFor = 0, PutOut = 10, LetIn = 11, Silence = 20, LetSpeak = 21 }

    /// <summary>So much he may give to a lord.</summary>
    static readonly Dictionary<long, long> MostAtOnce = new()
    {
        [_FIN_PC_GOLD] = GameConstants.GM_USER_ADDMAX_GOLD, [_FIN_PC_ORDER] = GameConstants.GM_USER_ADDMAX_ORDER, [_FIN_PC_SILVER] = GameConstants.GM_USER_ADDMAX_SILVER,
    };

    /// <summary>The highest bonus that a realm bears, in percent.</summary>
    const long MostBonus = 100;

    const long MostOrders = 10;
    const long MostGoldOfTaxes = 10;

    /// <summary>Whoever runs the realm makes the lords of one account game masters, and nobody else.</summary>
    public static void Appoint(World world, string name)
    {
        if (world.State.Accounts.Values.All(account => account.Name != name))
            world.Report($"There is no account '{name}' that could keep order.");
        foreach (var account in world.State.Accounts.Values)
            account.IsGameMaster = account.Name == name;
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
                master.Message(PutOut(lord) ? "CHATLOG_User_PutOut" : "CHATLOG_User_Stays", lord.Id);
                break;
            case Deed.LetIn:
                AccountOf(lord)?.IsBlocked = false;
                master.Message("CHATLOG_User_LetIn", lord.Id);
                break;
            case Deed.Silence or Deed.LetSpeak:
                lord[_FIN_PC_CHATTING_STATE] = (Deed)deed == Deed.Silence ? 1 : 0;
                master.Message((Deed)deed == Deed.Silence ? "CHATLOG_User_Silent" : "CHATLOG_User_Speaks", lord.Id);
                break;
            default:
                world.ReportOnce($"Nobody does what a game master asks for with the number {deed}.");
                break;
        }
    }

    /// <summary>A lord by his number or, without one, by his name: something more in his stores, an hour without the chat, or the way out.</summary>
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
            lord.Receive(Goods.Of(var, Math.Clamp(Math.Max(amount, confirmed.Amount), 0, most)));
        else if (var == _PRO_FIN_EXPEL_USER)
            PutOut(lord);
        else if (var == _PRO_FIN_CHATTING_BLOCK)
        {
            lord[_FIN_PC_CHATTING_STATE] = amount == GameConstants.GM_USER_CHAT_BLOCK ? 1 : 0;
            if (amount == GameConstants.GM_USER_CHAT_BLOCK)
                world.At(world.Now.AddMinutes(Math.Clamp(minutes, 1, GameConstants.GM_USER_CHAT_MAX)), EndOfSilence, lord.Id);
        }
    }

    [OnTime(EndOfSilence)]
    static void LetSpeak(Player lord) => lord[_FIN_PC_CHATTING_STATE] = 0;

    /// <summary>A bonus for everybody, until the day brings its own.</summary>
    [Request(PCCOMMAND_CG_GM_REQCHANGE_GLOVAR_PAR3)]
    void Give(Player master, long unused, long bonus, long percent)
    {
        if (master.IsGameMaster && bonus is _FIN_GLOVAR_CMDMIX_GMPRO or _FIN_GLOVAR_CMDEXP_GMDIR or _FIN_GLOVAR_ITEMDROP_GMPRO)
            world.State.GlobalValues[bonus] = Math.Clamp(Math.Max(percent, Confirmed(master, bonus).Amount), 0, MostBonus);
    }

    /// <summary>How many orders an army has after a rest.</summary>
    [Request(PCCOMMAND_CG_GM_ORDER_PERONEUNITTIME_PAR2)]
    void GiveOrders(Player master, long unused, long count)
    {
        if (master.IsGameMaster)
            world.State.GlobalValues[_FIN_GLOVAR_ORDER_COUNT] = Math.Clamp(Math.Max(count, Confirmed(master, _FIN_GLOVAR_ORDER_COUNT).Amount), 1, MostOrders);
    }

    /// <summary>How much gold comes with each round of taxes.</summary>
    [Request(PCCOMMAND_CG_GM_GETGOLD_PERTAX_PAR2)]
    void GiveGold(Player master, long unused, long amount)
    {
        if (master.IsGameMaster)
            world.State.GlobalValues[_FIN_GLOVAR_GOLD_AMOUNT] = Math.Clamp(Math.Max(amount, Confirmed(master, _FIN_GLOVAR_GOLD_AMOUNT).Amount), 0, MostGoldOfTaxes);
    }

    /// <summary>His account stays closed until somebody lets him in again. False for whoever has no account, or keeps order himself.</summary>
    bool PutOut(Player lord)
    {
        if (AccountOf(lord) is not { IsGameMaster: false } account)
            return false;
        account.IsBlocked = true;
        lord.Message("SYS_LogOut_Banishment");
        lord.Client?.Leave();
        return true;
    }

    Account? AccountOf(Player lord) => world.State.Accounts.Values.FirstOrDefault(account => account.Players.Contains(lord.Id));
}

sealed partial class Player
{
    [System.Text.Json.Serialization.JsonIgnore]
    public bool IsGameMaster => Client?.Account?.IsGameMaster == true;
}
