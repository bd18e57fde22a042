using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>On Saturdays the fair is in town, and expeditions and trials have more to find.</summary>
sealed class Fairs(World world)
{
    const string Midnight = "Fair";

    [OnEnter(order: -1)]
    void Look(Player lord)
    {
        if (world.When(Midnight) is null)
            Look();
        if (world.State.Globals[_FIN_GLO_DUNGEON_DROPEVENT] == 1)
            lord.Message("CHATLOG_Fair");
    }

    [OnTime(Midnight)]
    void Look()
    {
        world.State.Globals[_FIN_GLO_DUNGEON_DROPEVENT] = world.Now.DayOfWeek == DayOfWeek.Saturday ? 1 : 0;
        world.At(world.Now.Date.AddDays(1), Midnight);
    }
}
