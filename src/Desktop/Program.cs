/*
 * Turns the command line into one run of the game and an exit code: 0 for a normal end or --help,
 * 1 for an exception, 2 for wrong arguments or an unknown window. Start builds the game from
 * within host.Run, and isKnown carries out of it whether the requested window exists. FindServer
 * sets the server addresses in a task that Start stores without awaiting it.
 */
using Larkon.Client;
using Larkon.Desktop;
using Larkon.Engine;
using Larkon.Shared;

using var console = new PatientConsole();
Log.Print = console.WriteError;
if (args is ["--help"])
    return End(0, Options.Usage);

Options options;
try
{
    options = Options.Parse(args);
}
catch (FormatException wrong)
{
    return End(2, wrong.Message);
}

// Exceptions on other threads don't reach the catch below. This handler only reports them; the
// code that End returns is dropped here.
AppDomain.CurrentDomain.UnhandledException += (_, e) => End(1, Trouble.With((Exception)e.ExceptionObject));
try
{
    GameClient.Rehearse();
    using var host = new DesktopHost(options.Size, options.FullScreen);
    // When the system ends the program, the server in it can still save its data.
    using var signals = new EndSignals(host.Quit);
    ShortRun.Attach(host, options);
    // Must exist before host.Run, because it waits for the first painted picture. --show alone
    // starts no server; with --login it does, unless --server is given.
    using var realm = options is { Server: null } && (options.Show is null || options.Login != null) ? new LateRealm(host) : null;
    var isKnown = true;
    host.Run(() => (host.Game, isKnown) = Start(host, realm));
    if (isKnown)
        return 0;
}
catch (Exception failure)
{
    return End(1, Trouble.With(failure));
}
return End(2, $"There is no window '{options.Show}'.");

// Players read the text in a window. With arguments it is only in the console, if there is one: on Windows, programs with windows have none.
int End(int code, string text)
{
    if (code == 0)
        console.Write(text);
    else
        console.WriteError(text);
    if (args.Length == 0 || Console.OpenStandardError() == Stream.Null)
        Sdl.ShowMessage("Larkon", text, isFault: code != 0);
    return code;
}

// Creates the game on the window's thread.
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
    // With a realm, this task ends only after a picture has been painted, so blocking on it here
    // would hold up the window's thread.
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
    // Comes last, so that --patch without --server replaces the local realm's address for files
    // but keeps its login port.
    if (options.Patch is { } patch)
        config.Settings = config.Settings.WithPatchRoot(patch.ToString());
}
