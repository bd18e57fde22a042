using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>What is the same for every player of a game server: the calendar, wars, events and their bonuses.</summary>
public sealed class GlobalInfo() : InventoryBase(_FIN_GLOBAL_START, _FIN_GLOVAR_END), IAccountState
{
    const long WeekTitles = 3941035;

    // The bonuses that game masters give, what they are while none runs, and their titles.
    static readonly GMBufInfo[] InterestedGMBufList =
    [
        new(_FIN_GLOVAR_CMDMIX_GMPRO, 0, 3900835), new(_FIN_GLOVAR_CMDEXP_GMDIR, 0, 3900836),
        new(_FIN_GLOVAR_ITEMDROP_GMPRO, 0, 3900837), new(_FIN_GLOVAR_ORDER_COUNT, 1, 3900838),
        new(_FIN_GLOVAR_STRENGTH_PLUSPRO, 0, 3900839), new(_FIN_GLOVAR_TAX_PLUSPRO, 0, 3900840),
        new(_FIN_GLOVAR_GETRES_PLUSPRO, 0, 3900841), new(_FIN_GLOVAR_FAME_PLUSPRO, 0, 3900842),
        new(_FIN_GLOVAR_JUSTICE_PLUSPRO, 0, 3900843), new(_FIN_GLOVAR_CMDTRAIN_PLUSPRO, 0, 3900844),
        new(_FIN_GLOVAR_TRADE_MINPRICE, 0, 3900870), new(_FIN_GOLD_SHOP_SALE, 0, 3941049),
    ];

    public static GlobalInfo Instance => Singleton<GlobalInfo>.Instance;

    /// <summary>Whether any bonus of the game masters runs.</summary>
    public bool IngGlobaGMBuf => GetGlobaGMBufConstStringList().Count > 0;

    /// <summary>Whether the event for being here every day runs.</summary>
    public bool IsPresentIng => GetVarValue(_FIN_GLOVAR_ATTENDING) > 0;

    /// <summary>When the ladder ends, as players read it.</summary>
    public string FIN_GLOVAR_COMPE_ENDTIME => End(_FIN_GLOVAR_COMPE_ENDTIME);

    public string FIN_GLOVAR_FLAGWAR_ENDTIME => End(_FIN_GLOVAR_FLAGWAR_ENDTIME);

    public string FIN_GLOVAR_GUILDRAID_ENDTIME => End(_FIN_GLOVAR_GUILDRAID_ENDTIME);

    /// <summary>The title of today's bonus: each day of the week has its own. Days begin when they begin for the server.</summary>
    public string? ConstWeekBufTitle => StringManager.Instance.GetString_KR(WeekTitles + (int)CSPlayer.Instance.ServerTime.DayOfWeek);

    /// <summary>The bonuses of the game masters that run now.</summary>
    public List<GMBufInfo> GetGlobaGMBufConstStringList() =>
        [.. InterestedGMBufList.Where(buff => GetVarValue(buff.BufID) > buff.Defaultvalue)];

    /// <summary>How long a time line takes at most; 0 for those without a common limit.</summary>
    public long GetMaxCoolTime(long timeLineID) => (timeLineID / 10 * 10) switch
    {
        GlobalVar.GainTax_TimeLine_UNIQUEID => GetVarValue(_FIN_GLOVAR_TAXCOOLTIME),
        GlobalVar.Order_TimeLine_UNIQUEID => GetVarValue(_FIN_GLOVAR_ATTACK_TIME),
        GlobalVar.Construct_TimeLine_UNIQUEID => GetVarValue(_FIN_GLOVAR_CONSTRUC_TIME),
        _ => 0,
    };

    /// <summary>1 when a turn was on another day, else 0. A clock that was wrong may have shown one that is still to come.</summary>
    public long GetPassedDay(long lastTurn) => lastTurn != GetVarValue(_FIN_GLO_DAYPASSED_TURN) ? 1 : 0;

    string End(long var) => CSUtils.Write(GetVarValue(var), "MM / dd , HH:mm");
}

/// <summary>A bonus that game masters give to all.</summary>
/// <param name="BufID">The var that holds it.</param>
/// <param name="Defaultvalue">What that is while no bonus runs.</param>
/// <param name="constrID">The id of its title.</param>
public readonly record struct GMBufInfo(long BufID, long Defaultvalue, long constrID);
