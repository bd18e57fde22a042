using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>Each day of the week somebody is in town: something goes better than usual, and on Saturdays there is more to find and gold goes further.</summary>
sealed class Fairs(World world)
{
    const long PercentLess = 10;

    /// <summary>What helps on which day, in percent.</summary>
    static readonly Dictionary<DayOfWeek, (long Var, long More)> Days = new()
    {
        [DayOfWeek.Monday] = (_FIN_GLOVAR_CMDTRAIN_PLUSPRO, 50), [DayOfWeek.Tuesday] = (_FIN_GLOVAR_GETRES_PLUSPRO, 25),
        [DayOfWeek.Wednesday] = (_FIN_GLOVAR_STRENGTH_PLUSPRO, 5), [DayOfWeek.Thursday] = (_FIN_GLOVAR_CMDMIX_GMPRO, 10),
        [DayOfWeek.Friday] = (_FIN_GLOVAR_TAX_PLUSPRO, 10), [DayOfWeek.Saturday] = (_FIN_GLOVAR_ITEMDROP_GMPRO, 20),
        [DayOfWeek.Sunday] = (_FIN_GLOVAR_CMDEXP_GMDIR, 20),
    };

    /// <summary>What has helped on a day. Today it may be something else, which a game master has given.</summary>
    public static long More(World world, long var, DateTime day) =>
        day.Date == world.Now.Date ? world.State.GlobalValues[var] : Days[day.DayOfWeek] is var (helps, more) && helps == var ? more : 0;

    [OnEnter(order: -1)]
    void Tell(Player lord)
    {
        if (world.State.Globals[_FIN_GLO_DUNGEON_DROPEVENT] == 1)
            lord.Message("CHATLOG_Fair");
    }

    /// <summary>Begins once a day only: what a game master gives instead holds until the next one.</summary>
    [Every(Pace.Day, IsLong = true, IsNeverLeftOut = true)]
    void Look(DateTime midnight)
    {
        var today = midnight.DayOfWeek;
        foreach (var (day, (var, more)) in Days)
            world.State.GlobalValues[var] = day == today ? more : 0;
        // Recruiters come with other troops on the day on which commanders merge best.
        world.State.Globals[_FIN_GLO_CHANGECMD_DISCOUNT] = today == DayOfWeek.Thursday ? 1 : 0;
        world.State.Globals[_FIN_GLO_DUNGEON_DROPEVENT] = today == DayOfWeek.Saturday ? 1 : 0;
        world.State.GlobalValues[_FIN_GOLD_SHOP_SALE] = today == DayOfWeek.Saturday ? PercentLess : 0;
    }
}
