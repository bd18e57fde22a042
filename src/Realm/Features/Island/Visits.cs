using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>
/// Neighbours come and go at hours of their own. Those who live by raids win back what was taken from them, as soon as they are here again
/// and the truce is over.
/// </summary>
sealed class Visits(World world)
{
    const string Quarter = "Visits";
    const string Raider = "raider";

    /// <summary>On which days and from which hour to which they are here.</summary>
    static readonly Dictionary<string, (DayOfWeek[] Days, int From, int To)> Hours = new()
    {
        ["always"] = ([], 0, 24), ["days"] = ([], 8, 20), ["mornings"] = ([], 5, 9), ["noon"] = ([], 11, 14), ["evenings"] = ([], 18, 22), ["nights"] = ([], 22, 27),
        ["weekends"] = ([DayOfWeek.Saturday, DayOfWeek.Sunday], 9, 21), ["sundays"] = ([DayOfWeek.Sunday], 15, 18),
    };

    readonly Lazy<List<TableRow>> neighbours = new(() => [.. Neighbours.Read(world)]);

    /// <summary>Whether somebody with such habits is here. They are not all as punctual.</summary>
    /// <param name="late">So many minutes after the full hour he comes and goes.</param>
    public static bool IsThere(string habit, DateTime now, int late)
    {
        if (!Hours.TryGetValue(habit, out var hours))
            return false;
        var time = now.AddMinutes(-late);
        // A night ends on the next morning.
        return (hours.Days.Length == 0 || hours.Days.Contains(time.DayOfWeek))
            && (time.Hour >= hours.From && time.Hour < hours.To || time.Hour + 24 < hours.To);
    }

    [OnEnter]
    void Begin(Player lord)
    {
        if (world.When(Quarter) is null)
            ComeAndGo();
    }

    [OnTime(Quarter)]
    void ComeAndGo()
    {
        world.At(world.Now.AddMinutes(15), Quarter);
        for (var row = 0; row < neighbours.Value.Count; row++)
        {
            var neighbour = neighbours.Value[row];
            if (world.FindPlayer(neighbour.Key) is not { Client: null } lord)
                continue;
            lord[_FIN_PC_ISONLINE] = IsThere(neighbour.Text("there") ?? "", world.Now, row % 60) ? 1 : 0;
            if (lord[_FIN_PC_ISONLINE] > 0 && neighbour.Text("plays") == Raider && lord.LostPlot is { } lost)
                WinBack(lord, lost);
        }
    }

    void WinBack(Player lord, LostPlot lost)
    {
        var estate = world.EstateAt(lost.Land, lost.Province, lost.Floor, lost.Spot);
        if (estate?.TruceUntil > world.Now)
            return;
        lord.LostPlot = null;
        if (estate is null || world.EstateOf(lord, lost.Land) is not null || !world.State.Players.TryGetValue(estate.Owner, out var holder))
            return;
        new PlotBattle(lord, new MapInView(lost.Province, lost.Land, lost.Floor), lost.Spot, holder).Decide(world);
    }
}
