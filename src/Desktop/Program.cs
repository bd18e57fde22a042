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
    var status = 0;
    using var host = new DesktopHost(options.Size, options.FullScreen);
    Shot.Attach(host, options);
    host.Run(() => status = Start(host, options));
    return status;
}
catch (NoWindowException failure)
{
    Console.Error.WriteLine($"No window can be opened on this machine: {failure.Message}");
    return 1;
}

// The game is made here, on the window's thread.
static int Start(DesktopHost host, Options options)
{
    host.Game = new Game(host, ContentFolders.Open());
    if (host.Game.Assets.Texture("Img/icons/castle") is { } icon)
        host.SetIcon(icon);
    if (options.Show is null)
    {
        GameClient.Start();
        return 0;
    }
    if (GameClient.Show(options.Show))
        return 0;
    Console.Error.WriteLine($"There is no window '{options.Show}'.");
    host.Quit();
    return 2;
}
