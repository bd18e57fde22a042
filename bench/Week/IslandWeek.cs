/*
 * Lets one player live through several days on a simulated server and reports how he fared. The
 * Resident stays the same throughout, with his ledger and patience, while each day gets a new
 * Evening whose results are kept for the totals. Play prints a line a day, then the wars, the
 * trade and the waiting times, and TellIncome breaks down the ledger into daily averages.
 */
using System.Diagnostics;
using Larkon.Client.Tests;
using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

/// <summary>Simulates a server with its simulated neighbours, and a player who plays for some time each day.</summary>
static class IslandWeek
{
    static readonly TimeSpan Length = TimeSpan.FromMinutes(75);

    /// <summary>The time of day at which the player logs in, different each day.</summary>
    static readonly TimeSpan[] Arrivals = [new(19, 30, 0), new(18, 55, 0), new(20, 12, 0), new(19, 31, 0), new(18, 5, 0), new(20, 45, 0), new(16, 56, 0)];

    /// <summary>
    /// There has to be at least one day, since the report reads the first evening and divides by
    /// the number of days.
    /// </summary>
    public static void Play(int days, long castle)
    {
        var clock = Stopwatch.StartNew();
        using var realm = new TestRealm(hasNeighbours: true);
        var resident = new Resident(realm, castle);
        var (world, lord, evenings) = (resident.World, resident.Lord, new List<Evening>());

        Console.WriteLine("day  castle  guild points members  wars  fights won  first after  offers  miners' trust");
        for (var day = 0; day < days; day++)
        {
            // Always the date after the current one, so the first evening falls on the day after
            // the start. The latest arrival, 20:45, ends at about 22:00; an evening that ran past
            // midnight would make the next one skip a day.
            var begin = world.Now.Date.AddDays(1) + Arrivals[day % Arrivals.Length];
            resident.Skip(begin);
            var evening = new Evening(resident, begin + Length, day);
            evening.Play();
            evenings.Add(evening);
            // Without a guild, or without a battle in a war, the values are null and their columns
            // stay blank.
            Console.WriteLine(
                $"{day + 1,3} {lord[_FIN_PC_LEVEL],7} {lord.Guild?[_FIN_GLD_LEVEL],6} {lord.Guild?[_FIN_GLD_CURSCORE],6} {lord.Guild?.Lords().Count(),7} {evening.Wars.Count,5} "
                + $"{evening.Wars.Values.Sum(one => one.Won),5} of {evening.Wars.Values.Sum(one => one.Fought),2} {evening.FirstEnemy?.TotalMinutes,8:0} min "
                + $"{world.State.Offers.Count,7} {lord.Reputations.Values.Sum(one => one[_FIN_REPUTE_ACCVALUE]),14:N0}");
        }

        Console.WriteLine();
        foreach (var war in evenings.SelectMany(evening => evening.Wars).GroupBy(war => war.Key.Kind, war => war.Value))
            Console.WriteLine($"{war.Key}: {war.Count()} found, {war.Sum(one => one.Won)} of {war.Sum(one => one.Fought)} fights won");
        Console.WriteLine($"Whoever has no guild waits {LongestWait()} minutes at most for the next war. A neighbours' guild has answered after {evenings[0].Answer?.TotalMinutes:0} min.");
        Console.WriteLine($"At the trading post he has taken {evenings.Sum(evening => evening.GoldTaken)} gold and spent {evenings.Sum(evening => evening.GoldSpent)}.");
        Console.WriteLine(resident.Patience);
        TellIncome(resident, days);
        Console.WriteLine($"{clock.Elapsed.TotalSeconds:0} s");
        realm.Reports.ForEach(Console.WriteLine);
    }

    /// <summary>
    /// Tries each of the 1440 minutes of a day and takes the longest wait. A war that is running
    /// counts as 0, otherwise the nearest one counts: with wars in 50 and 20 minutes, the wait is
    /// 20. The guild war is left out, as it needs a guild.
    /// </summary>
    static int LongestWait()
    {
        var day = DateTime.UnixEpoch;
        WarHours[] wars = [WarCalendar.OfCountryWar, WarCalendar.OfFreeWar];
        return Enumerable.Range(0, 24 * 60)
            .Select(minute => day.AddMinutes(minute)).Max(now => wars.Min(war => war.End(now) > now ? 0 : (int)(war.Next(now) - now).TotalMinutes));
    }

    static void TellIncome(Resident resident, int days)
    {
        var (lord, gains) = (resident.Lord, resident.Ledger.Gains);
        // These totals are what the shares are measured against.
        var (worth, fame) = (gains.Values.Sum(one => one.Worth), gains.Values.Sum(one => one.Fame));
        Console.WriteLine("\na day brings       silver  share   fame  share  minutes");
        foreach (var (source, one) in gains.OrderByDescending(one => one.Value.Worth))
        {
            // The shares are divided as double, since whole numbers would give 0 for anything
            // below the total. The daily amounts do drop their fraction: 100 silver in 7 days
            // shows as 14.
            Console.WriteLine(
                $"{source,-16} {one.Worth / days,8:N0} {(double)one.Worth / worth,6:P0} {one.Fame / days,6:N0} {(double)one.Fame / fame,6:P0} "
                + $"{resident.Spent.GetValueOrDefault(source).TotalMinutes / days,8:0}");
        }
        Console.WriteLine($"{"altogether",-16} {worth / days,8:N0}        {fame / days,6:N0}");
        Console.WriteLine($"and takes: {string.Join(", ", resident.Ledger.Expenses.Select(one => $"{one.Key} {one.Value / days:N0}"))}");
        // The player's level serves as the castle's level here, so adding 1 gives the next
        // upgrade.
        var next = BuildingRules.Price(resident.World.Tables, GameConstants.MainBuildingID, lord[_FIN_PC_LEVEL] + 1);
        Console.WriteLine($"Castle {lord[_FIN_PC_LEVEL] + 1} costs {next[_FIN_PC_SILVER]:N0} silver and {next[_FIN_PC_FAME]:N0} fame; "
            + $"he has {lord[_FIN_PC_SILVER]:N0} and {lord[_FIN_PC_FAME]:N0}.");
        Console.WriteLine($"In his stores lie {lord[_FIN_PC_FOOD]:N0} food and {lord[_FIN_PC_IRON]:N0} iron.");
    }
}
