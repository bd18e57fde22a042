// A week of the island: dotnet run -c Release --project bench/Week -- [days] [castle]
// A new lord who only does what the game says, until castle 30: dotnet run -c Release --project bench/Week -- new [evenings] [luck]
// New lords who now and then do something unasked, until castle 12: dotnet run -c Release --project bench/Week -- own [lords]
using System.Globalization;
using Larkon.Client.Tests;

CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
if (args.FirstOrDefault() == "new")
    ObedientWeeks.Play(Number(1, 30), Number(2, TestRealm.Luck));
else if (args.FirstOrDefault() == "own")
    OwnWays.Play(Number(1, 20));
else
    IslandWeek.Play(Number(0, 7), Number(1, 22));

int Number(int place, int usual) => args.Length > place ? int.Parse(args[place]) : usual;
