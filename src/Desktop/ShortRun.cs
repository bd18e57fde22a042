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
    const double StillSeconds = 0.5;
    const double Patience = 10;

    readonly DesktopHost host;
    readonly Options options;
    readonly DateTime begun = Process.GetCurrentProcess().StartTime;
    TimeSpan first;
    int pictures;
    int things;
    double changedAt;
    double arrivedAt;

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
        Console.WriteLine($"The first picture came after {first.TotalMilliseconds:0} ms, then {(pictures - 1) / Math.Max(0.001, (now - first).TotalSeconds):0.0} a second.");
        host.Quit();
    }

    void WaitForRest(ReadOnlySpan<DrawCommand> commands)
    {
        var now = host.Game?.Time.Now ?? 0;
        if (GameClient.IsOnItsWay)
            (things, arrivedAt) = (0, host.Time.Seconds);
        // A blinking caret is one thing more or less.
        if (!host.IsComplete || Math.Abs(commands.Length - things) > 1)
            (things, changedAt) = (commands.Length, now);
        if (now - changedAt < StillSeconds && host.Time.Seconds < (options.Seconds ?? arrivedAt + Patience))
            return;
        host.Save(options.Shot!);
        host.Quit();
    }
}
