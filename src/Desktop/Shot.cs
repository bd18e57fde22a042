using Larkon.Engine;

namespace Larkon.Desktop;

/// <summary>Ends a run by itself: after some time, or with a picture of the screen as soon as it has come to rest.</summary>
sealed class Shot
{
    const int StillPictures = 10;
    const double Patience = 10;

    readonly DesktopHost host;
    readonly Options options;
    DrawCommand[] last = [];
    int still;

    Shot(DesktopHost host, Options options) => (this.host, this.options) = (host, options);

    public static void Attach(DesktopHost host, Options options)
    {
        if (options.Shot != null || options.Seconds != null)
            host.Painted += new Shot(host, options).Watch;
    }

    void Watch(ReadOnlySpan<DrawCommand> commands)
    {
        var seconds = host.Time.Seconds;
        if (options.Shot is null)
        {
            if (seconds >= options.Seconds)
                host.Quit();
            return;
        }
        still = host.IsComplete && commands.SequenceEqual(last) ? still + 1 : 0;
        last = commands.ToArray();
        if (still < StillPictures && seconds < (options.Seconds ?? Patience))
            return;
        host.Save(options.Shot);
        host.Quit();
    }
}
