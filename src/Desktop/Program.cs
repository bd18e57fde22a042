using Larkon.Client;
using Larkon.Desktop;
using Larkon.Engine;

Options options;
try
{
    options = Options.Parse(args);
}
catch (FormatException wrong)
{
    Console.Error.WriteLine(wrong.Message);
    return 2;
}

try
{
    using var host = new DesktopHost(options.Size, options.FullScreen);
    Shot.Attach(host, options);
    host.Run(() => host.Game = Start(host));
    return 0;
}
catch (NoWindowException failure)
{
    Console.Error.WriteLine($"No window can be opened on this machine: {failure.Message}");
    return 1;
}

// The game is made here, on the window's thread.
static Game Start(DesktopHost host)
{
    var game = new Game(host, ContentFolders.Open());
    GameClient.Show("9000_WIN_Sample");
    return game;
}
