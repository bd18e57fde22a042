using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>
/// The times at which neighbours are online. Then they do what the methods with <see cref="OnVisitAttribute"/> do for them. Raiders also win back lost plots,
/// as soon as these can be attacked.
/// </summary>
sealed class Visits(World world)
{
    /// <summary>The days and hours at which neighbours are online, by the names in their list.</summary>
    static readonly Dictionary<string, (DayOfWeek[] Days, int From, int To)> Hours = new()
    {
        ["always"] = ([], 0, 24), ["days"] = ([], 8, 20), ["mornings"] = ([], 5, 9), ["noon"] = ([], 11, 14), ["evenings"] = ([], 18, 22), ["nights"] = ([], 22, 27),
        ["weekends"] = ([DayOfWeek.Saturday, DayOfWeek.Sunday], 9, 21), ["sundays"] = ([DayOfWeek.Sunday], 15, 18),
    };

    /// <summary>The beginning of a neighbour's current visit; null if he isn't online.</summary>
    /// <param name="late">The minutes after the full hour at which he comes and goes.</param>
    public static DateTime? Since(string habit, DateTime now, int late)
    {
        if (!Hours.TryGetValue(habit, out var hours))
            return null;
        // A night ends on the next morning.
        foreach (var day in (DateTime[])[now.AddMinutes(-late).Date, now.AddMinutes(-late).Date.AddDays(-1)])
        {
            var (from, to) = (day.AddHours(hours.From).AddMinutes(late), day.AddHours(hours.To).AddMinutes(late));
            if (now >= from && now < to && (hours.Days.Length == 0 || hours.Days.Contains(day.DayOfWeek)))
                return from;
        }
        return null;
    }

    /// <summary>Updates which neighbours are online, before a player who enters is told so.</summary>
    [OnEnter(order: -1)]
    void UpdateAll(Player lord)
    {
        foreach (var neighbour in world.Neighbours)
            Update(neighbour, world.Now);
    }

    /// <summary>Updates whether a neighbour is online. Returns the beginning of his visit; null if he isn't online or has a client.</summary>
    /// <param name="gone">The time at which he has left, if he isn't online any more.</param>
    DateTime? Update(Player neighbour, DateTime gone)
    {
        var since = neighbour.Client is null ? Since(neighbour.Habits!.There, world.Now, neighbour.Habits.Late) : null;
        var isHere = since is not null || neighbour.Client is not null;
        if (!isHere && neighbour[_FIN_PC_ISONLINE] == 1)
            neighbour[_FIN_PC_LAST_PLAYTIME] = ServerTime.FromDate(gone);
        neighbour[_FIN_PC_ISONLINE] = isHere ? 1 : 0;
        return since;
    }

    [Every(Pace.Quarter)]
    void ComeAndGo(Player neighbour, DateTime due)
    {
        if (neighbour.Habits is null)
            return;
        var wasHere = neighbour[_FIN_PC_ISONLINE];
        var since = Update(neighbour, due);
        if (neighbour[_FIN_PC_ISONLINE] != wasHere)
            GuildNews.TellOfVisit(neighbour);
        if ((since ?? CameMeanwhile(neighbour.Habits, due)) is not { } begin)
            return;
        var comes = neighbour.CameAt != begin;
        neighbour.CameAt = begin;
        if (comes)
            neighbour[_FIN_PC_LAST_PLAYTIME] = ServerTime.FromDate(begin);
        foreach (var (visit, goesOn) in world.Visitors)
        {
            if (goesOn ? since is not null : comes)
                world.Try(() => visit(neighbour), $"{visit.Method.DeclaringType} when {neighbour.Name} came.");
        }
    }

    /// <summary>The beginning of the last visit that was missed while the realm was closed; null for none.</summary>
    DateTime? CameMeanwhile(Habits habits, DateTime due)
    {
        const int mostDays = 7;
        var earliest = due > world.Now.AddDays(-mostDays) ? due : world.Now.AddDays(-mostDays);
        for (var time = world.Now.AddHours(-1); time >= earliest; time = time.AddHours(-1))
        {
            if (Since(habits.There, time, habits.Late) is { } begin)
                return begin;
        }
        return null;
    }

    [OnVisit(GoesOn = true)]
    void WinBack(Player lord)
    {
        if (!lord.Plays("raider") || lord.LostPlot is not { } lost)
            return;
        var estate = world.EstateAt(lost.Land, lost.Province, lost.Floor, lost.Spot);
        if (estate is not null && Plots.TruceOf(world, estate) > world.Now)
            return;
        lord.LostPlot = null;
        if (estate is null || world.EstateOf(lord, lost.Land) is not null || !world.State.Players.TryGetValue(estate.Owner, out var holder))
            return;
        new PlotBattle(lord, new MapInView(lost.Province, lost.Land, lost.Floor), lost.Spot, holder).Decide(world);
    }
}
