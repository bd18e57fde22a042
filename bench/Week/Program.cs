// A week of the island: dotnet run -c Release --project bench/Week -- [days] [castle]
// A new lord who only does what the game says, until castle 30: dotnet run -c Release --project bench/Week -- new [evenings] [luck] [phone] [folder]
// The folder keeps the realm as it was after each evening, and what he saw when nothing was left to do.
// To go on from one of them: the same with "artifacts/week/7.db" in place of "new"
// New lords who now and then do something unasked, until castle 12: dotnet run -c Release --project bench/Week -- own [lords]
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
