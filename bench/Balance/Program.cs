// How hard the campaign is: dotnet run -c Release --project bench/Balance -- [battles for each position] [positions]
using System.Diagnostics;
using System.Globalization;
using Larkon.Bench;
using Larkon.Realm;
using Larkon.Shared;

const int Early = 3; // levels
const long FirstFront = 100, Harder = 1000;

CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
var (times, count) = (Number(0, 100), Number(1, 60));
var tables = new GameTables();
tables.Load(new TableFiles(Directory.EnumerateFiles(Content.Folder(TableFiles.Folder))).Text, Console.Error.WriteLine);
var book = new BattleBook(tables);
var (muster, lord) = (new Muster(book), new Lord(book));
var (fought, clock) = (0, Stopwatch.StartNew());

Console.WriteLine("  # position               level   theirs    yours  you:they    won  early  turns  rounds   lost");
var number = 0;
foreach (var row in tables.Rows("TroopsPosition").Where(row => row.Number("TPOS_NAT") is >= FirstFront and < Harder).Take(count))
{
    // The first three positions are fought at level 1, whatever level the table gives them. The
    // printed level is still that of the table.
    var level = ++number > 3 ? row.Number("TPOS_LV") : 1;
    // These two armies serve the columns for power and numbers; each battle below makes its own.
    var (mine, theirs) = (lord.Army(level), Enemies(row.ID));
    var (won, turns, rounds, lost) = Fight(row, level);
    var early = Fight(row, Math.Max(1, level - Early)).Won;
    Console.WriteLine(
        $"{number,3} {tables.GetCSVData("String", "STR_STRING_KR", row.Number("TPOS_STRING")),-17}{(row.Number("TPOS_IS_LAST_POS") > 0 ? "boss" : ""),4} {row.Number("TPOS_LV"),6} "
        + $"{Power(theirs),8:N0} {Power(mine),8:N0} {mine.Count(one => one.IsOnField),4}:{theirs.Count(one => one.IsOnField),-4} "
        + $"{won,5:P0} {early,5:P0}  {turns,5:0} {rounds,7:0.0} {lost,6:P0}");
}
Console.WriteLine($"{fought} battles, {fought / clock.Elapsed.TotalMinutes:N0} a minute");

(double Won, double Turns, double Rounds, double Lost) Fight(TableRow position, long level)
{
    // The seeds run from 0 to times - 1, so both calls for a position use the same ones, and a
    // battle's chance depends on its seed and not on the thread it runs on.
    var results = Enumerable.Range(0, times).AsParallel().Select(seed =>
    {
        var setting = new BattleSetting { Base = position.Number("TPOS_BASE"), Rounds = (int)position.Number("TPOS_BATTLE_TURN"), ChanceOfRain = 22 };
        var battle = new Battle(book, setting, [.. lord.Army(level), .. Enemies(position.ID)], new Random(seed));
        var turns = 0;
        // Next returns null when the battle is over, so turns counts the fighters' turns and not
        // the rounds.
        for (; battle.Next() is { } one; turns++)
            Thinking.Play(battle, one.Skills);
        // The round in progress counts: with 10 rounds set and 8 left, this is 3.
        return (Won: battle.Winner == BattleSide.Left ? 1.0 : 0, Turns: turns,
            Rounds: setting.Rounds - battle.RoundsLeft + 1, Lost: 1 - battle.Standing(BattleSide.Left));
    }).ToList();
    // Added after ToList has waited for all the threads, so no lock is needed. The averages need
    // at least one battle, because Average throws on an empty list.
    fought += times;
    return (results.Average(one => one.Won), results.Average(one => one.Turns), results.Average(one => one.Rounds), results.Average(one => one.Lost));
}

List<Fighter> Enemies(long position)
{
    // The first enemy gets 1001, while the lord's own commanders are numbered from 1, which keeps
    // the two ranges apart.
    var id = 1000L;
    var people = muster.Enemies(position, () => ++id);
    List<Fighter> army = [.. people.Select(one => muster.Fighter(one.Value, BattleSide.Right, one.Key))];
    Supporters.Help(book, people, army);
    return army;
}

static double Power(List<Fighter> army) => army.Where(one => one.IsOnField).Sum(one => one.Power);

int Number(int place, int usual) => args.Length > place ? int.Parse(args[place]) : usual;
