using System.Diagnostics;
using Larkon.Client;
using Larkon.Engine;

namespace Larkon.Desktop;

/// <summary>Ends the program by itself: after some time, with a line about its speed, or with a picture of the screen when nothing moves any more.</summary>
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

    /// <summary>Begins such a run if the command line asks for it.</summary>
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
        // A blinking caret adds or removes one command.
        if (!host.IsComplete || Math.Abs(commands.Length - things) > 1)
            (things, changedAt) = (commands.Length, now);
        if (now - changedAt < StillSeconds && host.Time.Seconds < (options.Seconds ?? arrivedAt + Patience))
            return;
        host.Save(options.Shot!);
        host.Quit();
    }
}
