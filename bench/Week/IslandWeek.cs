using System.Diagnostics;
using Larkon.Client.Tests;
using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

/// <summary>The island with all its neighbours, and one lord who comes for an evening each day.</summary>
static class IslandWeek
{
    static readonly TimeSpan Evening = TimeSpan.FromMinutes(75);

    /// <summary>He comes home at another time each day.</summary>
    static readonly TimeSpan[] Arrivals = [new(19, 30, 0), new(18, 55, 0), new(20, 12, 0), new(19, 31, 0), new(18, 5, 0), new(20, 45, 0), new(16, 56, 0)];

    public static void Play(int days, long castle)
    {
        var clock = Stopwatch.StartNew();
        using var realm = new TestRealm(hasNeighbours: true);
        var resident = new Resident(realm, castle);
        var (world, lord, wars, gold) = (resident.World, resident.Lord, new Dictionary<string, (long Won, long Fought)>(), (Spent: 0L, Taken: 0L));
        TimeSpan? answer = null;
        lord[_FIN_PC_FAME] += GameConstants.CONST_GLD_REQ_FAME;
        lord[_FIN_PC_SILVER] += GameConstants.CONST_GLD_REQ_SILVER;

        Console.WriteLine("day  castle  guild points members  first enemy  wars won  offers  miners' trust");
        for (var day = 0; day < days; day++)
        {
            var begin = world.Now.Date.AddDays(1) + Arrivals[day % Arrivals.Length];
            resident.Skip(begin);
            var evening = new Evening(resident, begin + Evening, day);
            evening.Play();
            foreach (var (war, (won, fought)) in evening.Wars)
                wars[war] = (wars.GetValueOrDefault(war).Won + won, wars.GetValueOrDefault(war).Fought + fought);
            answer ??= evening.Answer;
            gold = (gold.Spent + evening.GoldSpent, gold.Taken + evening.GoldTaken);
            Console.WriteLine(
                $"{day + 1,3} {lord[_FIN_PC_LEVEL],7} {lord.Guild?[_FIN_GLD_LEVEL],6} {lord.Guild?[_FIN_GLD_CURSCORE],6} {lord.Guild?.Lords().Count(),7} {evening.FirstEnemy?.TotalMinutes,8:0} min "
                + $"{$"{evening.Wars.Values.Sum(one => one.Won)}/{evening.Wars.Values.Sum(one => one.Fought)}",9} {world.State.Offers.Count,7} {lord.Reputations.Values.Sum(one => one[_FIN_REPUTE_ACCVALUE]),9:N0}");
        }
        Console.WriteLine($"\nwars: {string.Join(", ", wars.Select(one => $"{one.Key} {one.Value.Won} of {one.Value.Fought} won"))}");
        Console.WriteLine($"a neighbours' guild has answered after {answer?.TotalMinutes:0.0} minutes");
        Console.WriteLine($"market: {gold.Taken} gold taken, {gold.Spent} spent there");

        var (income, price) = (resident.Ledger.Gains, BuildingRules.Price(world.Tables, GameConstants.MainBuildingID, lord[_FIN_PC_LEVEL] + 1));
        var (worth, fame) = (income.Values.Sum(one => one.Worth), income.Values.Sum(one => one.Fame));
        Console.WriteLine("\na day brings       silver  share   fame  share  minutes");
        foreach (var (source, one) in income.OrderByDescending(one => one.Value.Worth))
            Console.WriteLine($"{source,-16} {one.Worth / days,8:N0} {(double)one.Worth / worth,6:P0} {one.Fame / days,6:N0} {(double)one.Fame / fame,6:P0} {resident.Spent.GetValueOrDefault(source).TotalMinutes / days,8:0}");
        Console.WriteLine($"{"altogether",-16} {worth / days,8:N0}        {fame / days,6:N0}");
        Console.WriteLine($"and costs: {string.Join(", ", resident.Ledger.Expenses.Select(one => $"{one.Key} {one.Value / days:N0}"))}");
        Console.WriteLine($"castle {lord[_FIN_PC_LEVEL] + 1} takes {price[_FIN_PC_SILVER]:N0} silver and {price[_FIN_PC_FAME]:N0} fame; he has {lord[_FIN_PC_SILVER]:N0} and {lord[_FIN_PC_FAME]:N0}");
        Console.WriteLine($"{clock.Elapsed.TotalSeconds:0} s");
        realm.Reports.ForEach(Console.WriteLine);
    }
}
