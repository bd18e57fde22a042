using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>Spring, summer, autumn and winter last three days each. Then a new year begins.</summary>
sealed class Seasons(World world)
{
    const int FirstYear = 11;
    const int DaysOfSeason = 3;
    const int InYear = 4;

    [OnEnter(order: -2)]
    void Turn(Player lord) => Turn();

    [Every(Pace.Day)]
    void Turn()
    {
        var today = DateOnly.FromDateTime(world.Now);
        if (world.State.FirstSpring == default || world.State.FirstSpring > today)
            world.State.FirstSpring = today;
        var passed = (today.DayNumber - world.State.FirstSpring.DayNumber) / DaysOfSeason;
        world.State.Globals[ENUMLIST._FIN_SUN] = 1 + passed % InYear;
        world.State.Globals[ENUMLIST._FIN_YEAR] = FirstYear + passed / InYear;
    }
}

sealed partial class RealmState
{
    /// <summary>The first day of the realm's first spring.</summary>
    public DateOnly FirstSpring { get; set => Set(field, value, one => field = one); }
}
