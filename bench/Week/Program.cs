// A week of the island: dotnet run -c Release --project bench/Week -- [days] [castle]
// The first evenings of a new lord: dotnet run -c Release --project bench/Week -- new [evenings]
using System.Globalization;

CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
if (args.FirstOrDefault() == "new")
    FirstEvenings.Play(Number(1, 8));
else
    IslandWeek.Play(Number(0, 7), Number(1, 22));

int Number(int place, int usual) => args.Length > place ? int.Parse(args[place]) : usual;
