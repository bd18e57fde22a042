using Larkon.Desktop;
using Larkon.Engine;
using Larkon.Stage;

// Plays single skills on the battle's stage with results that are given, without a server.
// dotnet run --project bench/Stage -- strike artifacts/strike      pictures artifacts/strike-1.png and so on; also arrows, answer, ruse, help, end, start, guard, words, places
// dotnet run --project bench/Stage -- fight artifacts/fight 10119  a whole battle against this position of the campaign, four pictures a second
// dotnet run --project bench/Stage -c Release -- speed       what a picture costs while two troops fight, and with everybody on the stage
// dotnet run --project bench/Stage -c Release -- maps        how long the way from map to map takes, an expedition with a hundred troops, the mine with sixty, and a guild war with forty
// dotnet run --project bench/Stage -c Release -- wheel       how smoothly a list of 300 commanders scrolls
// dotnet run --project bench/Stage -c Release -- battles     what fifty battles leave behind
var (name, to, position) = args switch
{
    [var first, var second, var third] => (first, second, long.Parse(third)),
    [var first, var second] => (first, second, 10101),
    [var only] => (only, "", 0),
    _ => ("speed", "", 0),
};

using var host = new DesktopHost(new(1152, 720));
host.Run(() =>
{
    host.Game = new Game(host, ContentFolders.Open()) { Random = new Random(5) };
    if (name == "speed")
        Speed.Measure(host);
    else if (name == "maps")
        Maps.Measure(host);
    else if (name == "wheel")
        Wheel.Measure(host);
    else if (name == "battles")
        Campaign.Run(host);
    else if (name == "fight")
        Fight.Film(host, to, position);
    else
        new Film(host, to).Play(Scenes.All[name]);
});
