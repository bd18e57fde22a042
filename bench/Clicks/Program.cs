// A simulated player who clicks at random: dotnet run -c Release --project bench/Clicks -- [thousands of actions] [first seed] [lord]
// Runs with different accounts, on all processors. Each dead end is printed with the arguments that repeat it.
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;
using Larkon.Engine;

const int ActionsOfOne = 5_000;
string[] lords = args.Length > 2 ? [args[2]] : ["new", "arden", "corunne", "oruna"];

CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
Log.Printed = LogLevel.Exception + 1; // Reports of the game throw exceptions here, which are printed at the end of a run.
var (evenings, first) = (Math.Max(1, Number(0, 100) * 1000 / ActionsOfOne), Number(1, 1));
var (clock, found, places, done) = (Stopwatch.StartNew(), new ConcurrentDictionary<string, int>(), new ConcurrentDictionary<string, int>(), 0);
Parallel.ForEach(Enumerable.Range(first, evenings), new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount }, seed =>
{
    var lord = lords[seed % lords.Length];
    var player = new BlindPlayer(lord, seed);
    var stuck = player.Play(ActionsOfOne);
    foreach (var (place, actions) in player.Places)
        places.AddOrUpdate(place, actions, (_, sum) => sum + actions);
    Interlocked.Increment(ref done);
    if (stuck is null || found.AddOrUpdate(stuck.Split('\n')[0], 1, (_, times) => times + 1) > 1)
        return;
    Console.WriteLine($"-- -- -- 5 {seed} {lord}\n{stuck}\n");
});
Console.WriteLine($"{done * ActionsOfOne:N0} actions in {clock.Elapsed.TotalMinutes:0.0} minutes; {found.Count} kinds of trouble");
Console.WriteLine($"He was at {string.Join(", ", places.OrderByDescending(one => one.Value).Select(one => $"{one.Key} {one.Value:N0}"))}");
foreach (var (problem, times) in found.OrderByDescending(one => one.Value))
    Console.WriteLine($"{times,4} times  {problem}");
return found.IsEmpty ? 0 : 1;

int Number(int place, int usual) => args.Length > place ? int.Parse(args[place]) : usual;
