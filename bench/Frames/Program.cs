/*
 * Opens a desktop window with a busy screen, prints the time from process start to the first
 * painted frame, and later times 300 draws in a tight loop. The first Painted handler counts
 * frames in painted; Measure, subscribed after it once the game exists, reads that count and acts
 * at frame 60. It unsubscribes before its loop and quits the host after printing.
 */
using System.Diagnostics;
using Larkon.Desktop;
using Larkon.Engine;
using Larkon.Frames;

// Measures the time until the first frame, the time for each frame, and whether unchanged frames allocate memory.
// dotnet run --project bench/Frames -c Release -- [1152x720]
const int Frames = 300;
var started = Process.GetCurrentProcess().StartTime;
var options = Options.Parse(args.Length > 0 ? ["--size", args[0]] : []);

using var host = new DesktopHost(options.Size);
var painted = 0;
host.Painted += commands =>
{
    if (++painted == 1)
        Console.WriteLine($"first frame after {(DateTime.Now - started).TotalMilliseconds:0} ms, {commands.Length} commands, {host.Device.Graphics}");
};
host.Run(() =>
{
    host.Game = new Game(host, ContentFolders.Open());
    host.Game.Screens.Add(new BusyScreen());
    host.Painted += Measure;
});

void Measure(ReadOnlySpan<DrawCommand> _)
{
    if (painted != 60)
        return;
    host.Painted -= Measure;
    var canvas = host.Window.Canvas;
    var before = GC.GetAllocatedBytesForCurrentThread();
    var watch = Stopwatch.StartNew();
    for (var i = 0; i < Frames; i++)
    {
        host.Game!.Draw(canvas);
        host.Window.Show();
    }
    var each = watch.Elapsed / Frames;
    // Integer division rounds down: 299 bytes over 300 frames print as 0.
    Console.WriteLine($"a frame takes {each.TotalMilliseconds:0.00} ms ({1 / each.TotalSeconds:0} a second) and allocates {(GC.GetAllocatedBytesForCurrentThread() - before) / Frames} bytes");
    host.Quit();
}
