using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>On Saturdays the fair is in town, and expeditions and trials have more to find.</summary>
sealed class Fairs(World world)
{
    [OnEnter(order: -1)]
    void Look(Player lord)
    {
        Look();
        if (world.State.Globals[_FIN_GLO_DUNGEON_DROPEVENT] == 1)
            lord.Message("CHATLOG_Fair");
    }

    [Every(Pace.Day)]
    void Look() => world.State.Globals[_FIN_GLO_DUNGEON_DROPEVENT] = world.Now.DayOfWeek == DayOfWeek.Saturday ? 1 : 0;
}
