// How long many clients wait for the server's answers: dotnet run -c Release --project bench/Crowd -- [clients] [players] [seconds]
// Midnight comes halfway, when the server has much to do. At the end all clients write letters, which must find their receivers by name.
using System.Diagnostics;
using System.Globalization;
using Larkon.Bench;
using Larkon.Realm;
using Larkon.Shared;

CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
var (clients, lords, seconds) = (Number(0, 200), Number(1, 10_000), Number(2, 30));
var folder = Directory.CreateTempSubdirectory("larkon-crowd-");
// Divided by 2.0 so that odd numbers are halved exactly: 31 seconds put midnight at 15.5.
var clock = new Midnight(TimeSpan.FromSeconds(seconds / 2.0));
try
{
    // Disposed on leaving the try block, before the finally block deletes the folder with its
    // state file.
    using var realm = new Realm(new RealmOptions
    {
        Content = Content.Folder(""), StateFile = Path.Combine(folder.FullName, "realm.db"), PasswordRounds = 1,
        Clock = clock, HasOpening = false, Report = Console.Error.WriteLine,
    });
    var begun = Stopwatch.StartNew();
    // The visitors log in by the names made here, and Settle registers accounts for the first
    // clients lords, so lords must be at least clients.
    realm.Do(world => Town.Settle(world, lords, clients));
    Console.WriteLine($"{lords:N0} lords settled in {begun.Elapsed.TotalSeconds:N1} s");
    realm.Start();

    var crowd = Enumerable.Range(0, clients).Select(number => new Visitor(realm, Town.NameOf(number))).ToList();
    crowd.ForEach(visitor => visitor.Enter());
    // Started when everybody is in, so that the logins don't use up the time before midnight.
    clock.Start();
    Console.WriteLine($"{clients} clients are in, {begun.Elapsed.TotalSeconds:N1} s");

    Play("By day and at midnight", visitor => visitor.AskAnything(), seconds);
    Play("Everybody writes letters", visitor => visitor.WriteTo(Town.NameOf(Random.Shared.Next(lords))), 5);

    void Play(string what, Action<Visitor> ask, int length)
    {
        foreach (var (number, visitor) in crowd.Index())
            visitor.Begin((double)number / crowd.Count);
        var end = Stopwatch.StartNew();
        while (end.Elapsed.TotalSeconds < length)
        {
            // All visitors take turns on this one thread, so a slow step of one also lengthens the
            // measured waits of the others.
            crowd.ForEach(visitor => visitor.Step(ask));
            Thread.Sleep(0);
        }
        // Tuples are sorted by their first part, the time. Requests still unanswered at the end
        // are missing here.
        var waits = crowd.SelectMany(visitor => visitor.Waits).Order().ToList();
        if (waits.Count == 0)
            return;
        // With 1,000 waits these are the entries 500, 990 and 999 of the sorted list.
        Console.WriteLine(
            $"{what}: {waits.Count:N0} answers, half of them in {waits[waits.Count / 2].Time:N1} ms, 99 of 100 in {waits[waits.Count * 99 / 100].Time:N1} ms, the slowest in {waits[^1].Time:N1} ms");
        // The slowest hundredth, counted by command, shows which requests cause the long waits.
        var slow = waits.Skip(waits.Count * 99 / 100).CountBy(wait => wait.Answer).OrderByDescending(kind => kind.Value);
        Console.WriteLine($"    the hundredth: {string.Join(", ", slow.Select(kind => $"{kind.Value} x {PacketCommandID.NameOf(kind.Key)}"))}");
    }
}
finally
{
    folder.Delete(recursive: true);
}

int Number(int index, int usual) => args.Length > index ? int.Parse(args[index], CultureInfo.InvariantCulture) : usual;

/// <summary>A clock that stands still before midnight until it is started.</summary>
sealed class Midnight(TimeSpan wait) : TimeProvider
{
    readonly Stopwatch since = new();

    public void Start() => since.Start();

    public override DateTimeOffset GetUtcNow() => new DateTimeOffset(2031, 5, 6, 0, 0, 0, TimeSpan.Zero) - wait + since.Elapsed;
}
