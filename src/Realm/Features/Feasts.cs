using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>On Sundays the lamps are carried round the villages. Expeditions and trials have more to find then.</summary>
sealed class Feasts(World world)
{
    const string Midnight = "Feast";

    [OnEnter(order: -1)]
    void Look(Player lord)
    {
        if (world.When(Midnight) is null)
            Look();
        if (world.State.Globals[_FIN_GLO_DUNGEON_DROPEVENT] == 1)
            lord.Message("CHATLOG_Feast");
    }

    [OnTime(Midnight)]
    void Look()
    {
        world.State.Globals[_FIN_GLO_DUNGEON_DROPEVENT] = world.Now.DayOfWeek == DayOfWeek.Sunday ? 1 : 0;
        world.At(world.Now.Date.AddDays(1), Midnight);
    }
}
