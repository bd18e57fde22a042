/*
 * Writes window files into a temporary folder and starts a headless game on it, so that a test can
 * find controls, click them and let time pass. The files have to be written before the game is
 * made, because the game is given their folder. Click and Wait feed input and time into the one
 * host that the game runs on, and Dispose ends the game before it deletes the folder.
 */
using Larkon.Engine;
using ZPGUIManager;

namespace Larkon.Client.Tests;

/// <summary>A game with windows that the test writes. Each has a path, the attributes of its window, and its controls.</summary>
sealed class WrittenWindows : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("larkon-windows-");
    readonly HeadlessHost host = new();

    public WrittenWindows(params (string Path, string Window, string Controls)[] windows)
    {
        foreach (var (path, window, controls) in windows)
        {
            var file = new FileInfo(Path.Combine(folder.FullName, path + ".xml"));
            file.Directory!.Create();
            // The name is the last part of the path without the four characters of ".xml": the
            // path "shop/Main" gives a window named "Main".
            File.WriteAllText(file.FullName, $"<PnxForm><PnxWindow name='{file.Name[..^4]}' rect='100 100 400 300' {window}>{controls}</PnxWindow></PnxForm>");
        }
        Game = new Game(host, new Assets(ContentFolders.Content, Path.Combine(ContentFolders.Content, "..", "artifacts", "pictures"), folder.FullName));
        Log.Written += entry => Assert.True(entry.Level < LogLevel.Error, entry.Text + entry.StackTrace);
        _ = CSVDataParser.Instance;
        MsgSystem.Instance.Listen();
    }

    public Game Game { get; }

    public IEnumerable<string> Open => GUIManager.Instance.OpenWindows;

    public T Get<T>(string name) where T : PnxControl =>
        Open.Select(path => GUIManager.Instance.FindControl<T>(path, name)).First(found => found != null)!;

    public void Click(string name)
    {
        var at = Get<PnxControl>(name).CurViewPosition.Centre;
        host.Put(new InputEvent(InputKind.PointerMoved) { Position = at });
        host.Put(new InputEvent(InputKind.ButtonDown) { Position = at });
        host.Put(new InputEvent(InputKind.ButtonUp) { Position = at });
        Wait(0);
    }

    /// <summary>Runs the game for some seconds, but at least for one frame.</summary>
    public void Wait(double seconds)
    {
        // The comparison includes the end, so Wait(0) still runs the frame in which Click has its
        // input handled.
        for (var time = 0.0; time <= seconds; time += Clock.Step)
        {
            host.Clock.Advance(Clock.Step);
            Game.Step();
        }
    }

    public void Dispose()
    {
        Game.Dispose();
        folder.Delete(recursive: true);
    }
}
