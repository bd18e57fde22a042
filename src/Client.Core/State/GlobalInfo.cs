using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>The values that are the same for all players of a game server: calendar, wars, events and their bonuses.</summary>
public sealed class GlobalInfo() : InventoryBase(_FIN_GLOBAL_START, _FIN_GLOVAR_END), IAccountState
{
    const long WeekTitles = 3941035;

    // For each bonus that game masters can give: its var, the value while no bonus is active, and the string id of its title.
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

    /// <summary>Whether any bonus of the game masters is active.</summary>
    public bool IngGlobaGMBuf => GetGlobaGMBufConstStringList().Count > 0;

    /// <summary>Whether the event with daily gifts is active.</summary>
    public bool IsPresentIng => GetVarValue(_FIN_GLOVAR_ATTENDING) > 0;

    /// <summary>The end of the ladder's season, as text.</summary>
    public string FIN_GLOVAR_COMPE_ENDTIME => End(_FIN_GLOVAR_COMPE_ENDTIME);

    public string FIN_GLOVAR_FLAGWAR_ENDTIME => End(_FIN_GLOVAR_FLAGWAR_ENDTIME);

    public string FIN_GLOVAR_GUILDRAID_ENDTIME => End(_FIN_GLOVAR_GUILDRAID_ENDTIME);

    /// <summary>The title of today's bonus. Each day of the week has its own, and the server's clock decides which day it is.</summary>
    public string? ConstWeekBufTitle => StringManager.Instance.GetString_KR(WeekTitles + (int)CSPlayer.Instance.ServerTime.DayOfWeek);

    /// <summary>The bonuses of the game masters that are active.</summary>
    public List<GMBufInfo> GetGlobaGMBufConstStringList() =>
        [.. InterestedGMBufList.Where(buff => GetVarValue(buff.BufID) > buff.Defaultvalue)];

    /// <summary>
    /// The next activity can begin when at most this number of seconds remain of the present one; 0 if that must be over. Depends on the time line.
    /// </summary>
    public long GetMaxCoolTime(long timeLineID) => (timeLineID / 10 * 10) switch
    {
        GlobalVar.GainTax_TimeLine_UNIQUEID => GetVarValue(_FIN_GLOVAR_TAXCOOLTIME),
        GlobalVar.Order_TimeLine_UNIQUEID => GetVarValue(_FIN_GLOVAR_ATTACK_TIME),
        GlobalVar.Construct_TimeLine_UNIQUEID => GetVarValue(_FIN_GLOVAR_CONSTRUC_TIME),
        _ => 0,
    };

    /// <summary>
    /// Returns 1 if the given day is not the current one, otherwise 0, also if the server never sends the day. A later day counts too: it was stored while the
    /// server's clock was wrong.
    /// </summary>
    public long GetPassedDay(long lastTurn) => GetVarValue(_FIN_GLO_DAYPASSED_TURN) is > 0 and var today && lastTurn != today ? 1 : 0;

    string End(long var) => CSUtils.Write(GetVarValue(var), "MM / dd , HH:mm");
}

/// <summary>A bonus that game masters give to all players.</summary>
/// <param name="BufID">The var that holds its value.</param>
/// <param name="Defaultvalue">The value while no bonus is active.</param>
/// <param name="constrID">The string id of its title.</param>
public readonly record struct GMBufInfo(long BufID, long Defaultvalue, long constrID);
