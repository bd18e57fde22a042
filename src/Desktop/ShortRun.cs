using System.Diagnostics;
using Larkon.Client;
using Larkon.Engine;

namespace Larkon.Desktop;

/// <summary>Ends the program by itself: after some time, with a line about its speed, or with a picture of the screen when nothing moves any more.</summary>
sealed class ShortRun
{
    const double StillSeconds = 0.5;
    const double LongestWait = 10;

    readonly DesktopHost host;
    readonly Options options;
    readonly DateTime begun = Process.GetCurrentProcess().StartTime;
    TimeSpan firstPicture;
    int pictures;
    int commandCount;
    double changedAt;
    double arrivedAt;

    ShortRun(DesktopHost host, Options options) => (this.host, this.options) = (host, options);

    /// <summary>Begins a short run if the command line asks for one.</summary>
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
            firstPicture = now;
        if (now.TotalSeconds < options.Seconds)
            return;
        Console.WriteLine($"The first picture came after {firstPicture.TotalMilliseconds:0} ms, then {(pictures - 1) / Math.Max(0.001, (now - firstPicture).TotalSeconds):0.0} a second.");
        host.Quit();
    }

    void WaitForRest(ReadOnlySpan<DrawCommand> commands)
    {
        var now = host.Game?.Time.Now ?? 0;
        if (GameClient.IsOnItsWay)
            (commandCount, arrivedAt) = (0, host.Time.Seconds);
        // A blinking caret adds or removes one command.
        if (!host.IsComplete || Math.Abs(commands.Length - commandCount) > 1)
            (commandCount, changedAt) = (commands.Length, now);
        if (now - changedAt < StillSeconds && host.Time.Seconds < (options.Seconds ?? arrivedAt + LongestWait))
            return;
        host.Save(options.Shot!);
        host.Quit();
    }
}
