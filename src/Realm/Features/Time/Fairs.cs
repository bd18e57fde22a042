using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>On Saturdays the fair is in town: expeditions and trials have more to find, and gold goes further.</summary>
sealed class Fairs(World world)
{
    const long PercentLess = 10;

    [OnEnter(order: -1)]
    void Look(Player lord)
    {
        Look();
        if (world.State.Globals[_FIN_GLO_DUNGEON_DROPEVENT] == 1)
            lord.Message("CHATLOG_Fair");
    }

    [Every(Pace.Day)]
    void Look()
    {
        var isFair = world.Now.DayOfWeek == DayOfWeek.Saturday;
        world.State.Globals[_FIN_GLO_DUNGEON_DROPEVENT] = isFair ? 1 : 0;
        world.State.GlobalValues[_FIN_GOLD_SHOP_SALE] = isFair ? PercentLess : 0;
    }
}
