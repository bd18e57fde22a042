using Larkon.Client;
using Larkon.Desktop;
using Larkon.Engine;
using Larkon.Shared;

if (args is ["--help"])
{
    Console.WriteLine(Options.Usage);
    return 0;
}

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
    GameClient.Rehearse();
    using var host = new DesktopHost(options.Size, options.FullScreen);
    // The realm in the program still closes its books.
    using var signals = new EndSignals(host.Quit);
    ShortRun.Attach(host, options);
    using var realm = options is { Server: null } && (options.Show is null || options.Login != null) ? new LateRealm(host) : null;
    var isKnown = true;
    host.Run(() => (host.Game, isKnown) = Start(host, realm));
    if (isKnown)
        return 0;
    Console.Error.WriteLine($"There is no window '{options.Show}'.");
    return 2;
}
catch (NoWindowException failure)
{
    Console.Error.WriteLine($"No window can be opened on this machine: {failure.Message}");
    return 1;
}

// The game is made here, on the window's thread.
(Game, bool) Start(DesktopHost host, LateRealm? realm)
{
    var game = new Game(host, ContentFolders.Open());
    if (game.Assets.Texture("Img/icons/castle") is { } icon)
        host.SetIcon(icon);
    if (game.Assets.Texture("Img/skin/surround") is { } board)
        host.SurroundWith(board);
    game.Singletons.Set(new Preferences(Preferences.UserFile));
    game.Singletons.Set(new BundleCache { Folder = Path.Combine(Path.GetDirectoryName(Preferences.UserFile)!, "tables") });
    var config = GlobalConfig.Instance;
    config.IsTestTolmiUI |= options.Phone;
    if (realm != null)
        game.Singletons.Set(LocalRealm.Account);
    config.ServerOpening = FindServer(config, realm);
    if (options.Show is null || options.Login != null)
    {
        GameClient.Start(new AutomaticLogin(options.Login, options.Enter, options.Fight), options.Show);
        return (game, true);
    }
    if (GameClient.Show(options.Show))
        return (game, true);
    host.Quit();
    return (game, false);
}

async Task FindServer(GlobalConfig config, LateRealm? realm)
{
    if (realm != null)
        config.Settings = (await realm.Opening).Lead(config.Settings);
    if (options.Server is { } server)
        config.Settings = config.Settings.WithServer(server.Host, server.Port);
    if (options.Patch is { } patch)
        config.Settings = config.Settings.WithPatchRoot(patch.ToString());
}
