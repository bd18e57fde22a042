using Larkon.Desktop;
using Larkon.Engine;
using Larkon.Stage;

// Plays single skills with fixed results on the battlefield, without a server, or measures drawing.
// dotnet run --project bench/Stage -- strike artifacts/strike         saves artifacts/strike-1.png and so on; also arrows, answer,
//                                                                     ruse, help, end, start, guard, words, places
// dotnet run --project bench/Stage -- fight artifacts/fight 10119     a whole battle against this position, four pictures per second
// dotnet run --project bench/Stage -c Release -- speed                frame times in a battle with two troops and with all commanders
// dotnet run --project bench/Stage -c Release -- maps                 changes between maps, and maps with many troops
// dotnet run --project bench/Stage -c Release -- wheel                scrolling a list of 300 commanders
// dotnet run --project bench/Stage -c Release -- battles              memory that remains after fifty battles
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
