// A week on a server with simulated neighbours: dotnet run -c Release --project bench/Week -- [days] [castle]
// A new player who only follows the guidance, until castle 30: dotnet run -c Release --project bench/Week -- new [evenings] [luck] [phone] [folder]
// The folder gets a copy of the server's state after each evening, and the last screens if nothing was left to do.
// To continue from a copy, use its path, such as "artifacts/week/7.db", in place of "new".
// New players who now and then do something else, until castle 12: dotnet run -c Release --project bench/Week -- own [players]
using System.Globalization;
using Larkon.Client.Tests;

CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
if (args.FirstOrDefault() == "own")
{
    OwnWays.Play(Number(1, 20));
}
else if (args.FirstOrDefault() is { } first && !int.TryParse(first, out _))
{
    var folder = args.Skip(1).FirstOrDefault(word => word != "phone" && !int.TryParse(word, out _));
    new ObedientWeeks(Number(2, TestRealm.Luck), args.Contains("phone"), folder, kept: first == "new" ? null : first).Play(Number(1, 30));
}
else
    IslandWeek.Play(Number(0, 7), Number(1, 22));

int Number(int place, int usual) => int.TryParse(args.ElementAtOrDefault(place), out var number) ? number : usual;
