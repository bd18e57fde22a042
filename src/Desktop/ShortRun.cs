using System.Diagnostics;
using Larkon.Client;
using Larkon.Engine;

namespace Larkon.Desktop;

/// <summary>
/// A run that ends by itself: after some time, with a word on how fast it went, or with a picture of the screen as soon as it has
/// come to rest.
/// </summary>
sealed class ShortRun
{
    const int StillPictures = 10;
    const double Patience = 10;

    readonly DesktopHost host;
    readonly Options options;
    readonly DateTime begun = Process.GetCurrentProcess().StartTime;
    DrawCommand[] last = [];
    TimeSpan first;
    int pictures;
    int still;
    double arrived;

    ShortRun(DesktopHost host, Options options) => (this.host, this.options) = (host, options);

    /// <summary>Watches the host if the command line asks for such a run.</summary>
    public static void Attach(DesktopHost host, Options options)
    {
        if (options.Shot != null)
            host.Painted += new ShortRun(host, options).WaitForRest;
        else if (options.Seconds != null)
            host.Painted += new ShortRun(host, options).WaitForEnd;
    }

    void WaitForEnd(ReadOnlySpan<DrawCommand> commands)
    {
        var now = DateTime.Now - begun;
        if (commands.Length > 0 && pictures++ == 0)
            first = now;
        if (now.TotalSeconds < options.Seconds)
            return;
        Console.WriteLine($"The first picture came after {first.TotalMilliseconds:0} ms, then {(pictures - 1) / (now - first).TotalSeconds:0.0} a second.");
        host.Quit();
    }

    void WaitForRest(ReadOnlySpan<DrawCommand> commands)
    {
        still = host.IsComplete && commands.SequenceEqual(last) ? still + 1 : 0;
        last = commands.ToArray();
        if (GameClient.IsOnItsWay)
            (still, arrived) = (0, host.Time.Seconds);
        if (still < StillPictures && host.Time.Seconds < (options.Seconds ?? arrived + Patience))
            return;
        host.Save(options.Shot!);
        host.Quit();
    }
}
