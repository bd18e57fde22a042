using System.Globalization;
using System.Numerics;

namespace Larkon.Desktop;

/// <summary>The arguments of the command line.</summary>
public sealed record Options
{
    public const string Usage = """
        usage: Larkon.Desktop [arguments]
            --login NAME         logs in by itself; the password comes from LARKON_PASSWORD
            --enter ID           goes on to the realm with this number
            --fight POSITION     and to war against this position of the campaign
            --show WINDOW        shows one window; with --login in the castle, with its data if it belongs there
            --shot FILE          writes a picture once the screen is still, and ends
            --seconds N          ends after this time
            --size WxH           the window's size
            --fullscreen
            --phone              the phone's layout
            --server HOST:PORT   plays on another server
            --patch URL          and takes the game's files from there
        """;

    /// <summary>The login server; null to start one on this machine.</summary>
    public (string Host, int Port)? Server { get; private set; }

    /// <summary>The address from which the game's files are updated.</summary>
    public Uri? Patch { get; private set; }

    /// <summary>The window's size in pixels of the screen; null for a size that suits the screen.</summary>
    public Vector2? Size { get; private set; }

    public bool FullScreen { get; private set; }

    /// <summary>Whether to use the layout for phones.</summary>
    public bool Phone { get; private set; }

    /// <summary>The number of seconds after which the program ends.</summary>
    public double? Seconds { get; private set; }

    /// <summary>The window to show: with the data of the player who logs in, or alone if nobody does.</summary>
    public string? Show { get; private set; }

    /// <summary>The file for a picture of the screen, which is saved when nothing moves any more. Then the program ends.</summary>
    public string? Shot { get; private set; }

    /// <summary>The account that logs in automatically.</summary>
    public string? Login { get; private set; }

    /// <summary>The id of the server to enter after the login.</summary>
    public long? Enter { get; private set; }

    /// <summary>The id of the campaign's position to attack.</summary>
    public long? Fight { get; private set; }

    /// <exception cref="FormatException">An argument is unknown or has an invalid value. The message tells which.</exception>
    public static Options Parse(ReadOnlySpan<string> arguments)
    {
        var options = new Options();
        while (!arguments.IsEmpty)
        {
            var name = arguments[0];
            arguments = arguments[1..];
            if (options.Switch(name))
                continue;
            if (!IsSetting(name))
                throw new FormatException($"'{name}' is not an argument of this program.");
            if (arguments.IsEmpty)
                throw new FormatException($"{name} needs a value.");
            if (!options.Set(name, arguments[0]))
                throw new FormatException($"{name} can't be '{arguments[0]}'.");
            arguments = arguments[1..];
        }
        if (options.Server != null && options.Patch == null)
            throw new FormatException("--server needs --patch, too: the same realm gives out the game's files there.");
        return options;
    }

    static bool IsSetting(string name) =>
        name is "--server" or "--patch" or "--size" or "--seconds" or "--show" or "--shot" or "--login" or "--enter" or "--fight";

    bool Switch(string name) => name switch
    {
        "--fullscreen" => FullScreen = true,
        "--phone" => Phone = true,
        _ => false,
    };

    bool Set(string name, string value)
    {
        switch (name)
        {
            case "--server":
                var colon = value.LastIndexOf(':');
                Server = colon > 0 && ushort.TryParse(value.AsSpan(colon + 1), out var port) && port > 0 ? (value[..colon], port) : null;
                return Server != null;
            case "--patch":
                Patch = Uri.TryCreate(value, UriKind.Absolute, out var address) && address.Scheme is "http" or "https" ? address : null;
                return Patch != null;
            case "--size":
                var parts = value.Split('x');
                if (parts.Length != 2 || !int.TryParse(parts[0], out var width) || !int.TryParse(parts[1], out var height))
                    return false;
                Size = new Vector2(width, height);
                return width is >= 160 and <= 16384 && height is >= 100 and <= 16384;
            case "--seconds":
                Seconds = double.TryParse(value, CultureInfo.InvariantCulture, out var seconds) ? seconds : null;
                return Seconds > 0;
            case "--enter":
                Enter = long.TryParse(value, out var id) ? id : null;
                return Enter != null;
            case "--fight":
                Fight = long.TryParse(value, out var position) ? position : null;
                return Fight != null;
            case "--show":
                Show = value;
                return value.Length > 0;
            case "--shot":
                Shot = value;
                return value.Length > 0 && !Directory.Exists(value) && Directory.Exists(Path.GetDirectoryName(Path.GetFullPath(value)));
            default:
                Login = value;
                return value.Length > 0;
        }
    }
}
