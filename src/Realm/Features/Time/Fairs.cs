using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>The bonuses of the days of the week. On Saturdays there are also more rewards in dungeons, and lower prices for gold.</summary>
sealed class Fairs(World world)
{
    const long PercentLess = 10;

    /// <summary>The bonus of each day, in percent.</summary>
    static readonly Dictionary<DayOfWeek, (long Var, long More)> Days = new()
    {
        [DayOfWeek.Monday] = (_FIN_GLOVAR_CMDTRAIN_PLUSPRO, 50), [DayOfWeek.Tuesday] = (_FIN_GLOVAR_GETRES_PLUSPRO, 25),
        [DayOfWeek.Wednesday] = (_FIN_GLOVAR_STRENGTH_PLUSPRO, 5), [DayOfWeek.Thursday] = (_FIN_GLOVAR_CMDMIX_GMPRO, 10),
        [DayOfWeek.Friday] = (_FIN_GLOVAR_TAX_PLUSPRO, 10), [DayOfWeek.Saturday] = (_FIN_GLOVAR_ITEMDROP_GMPRO, 20),
        [DayOfWeek.Sunday] = (_FIN_GLOVAR_CMDEXP_GMDIR, 20),
    };

    /// <summary>The bonus on a day, in percent. Today's may be another one that a game master has set.</summary>
    public static long More(World world, long var, DateTime day) =>
        day.Date == world.Now.Date ? world.State.GlobalValues[var] : Days[day.DayOfWeek] is var (helps, more) && helps == var ? more : 0;

    [OnEnter(order: -1)]
    void Tell(Player lord)
    {
        if (world.State.Globals[_FIN_GLO_DUNGEON_DROPEVENT] == 1)
            lord.Message("CHATLOG_Fair");
    }

    /// <summary>Sets the bonuses only once a day, so that a change by a game master lasts until the next day.</summary>
    [Every(Pace.Day, IsLong = true, IsNeverLeftOut = true)]
    void Look(DateTime midnight)
    {
        var today = midnight.DayOfWeek;
        foreach (var (day, (var, more)) in Days)
            world.State.GlobalValues[var] = day == today ? more : 0;
        // New troops for commanders are cheaper on the day with the bonus for merges.
        world.State.Globals[_FIN_GLO_CHANGECMD_DISCOUNT] = today == DayOfWeek.Thursday ? 1 : 0;
        world.State.Globals[_FIN_GLO_DUNGEON_DROPEVENT] = today == DayOfWeek.Saturday ? 1 : 0;
        world.State.GlobalValues[_FIN_GOLD_SHOP_SALE] = today == DayOfWeek.Saturday ? PercentLess : 0;
    }
}
