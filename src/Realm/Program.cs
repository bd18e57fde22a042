using System.Globalization;
using System.Net.Sockets;
using System.Runtime.InteropServices;
using Larkon.Realm;

const string Usage =
    "Usage: [--login-port N] [--game-port N] [--patch-port N] [--state FILE] [--content FOLDER] [--master NAME], or --unhandled for what is missing.";

if (args is ["--unhandled"])
{
    foreach (var request in Realm.Unhandled)
        Console.WriteLine(request);
    return 0;
}

var options = new RealmOptions { Content = ContentFolder(), Report = Console.WriteLine };
for (var i = 0; i < args.Length; i += 2)
{
    var value = i + 1 < args.Length ? args[i + 1] : "";
    var port = ushort.TryParse(value, CultureInfo.InvariantCulture, out var number) ? number : -1;
    var understood = (args[i], port, value) switch
    {
        ("--login-port", >= 0, _) => options with { LoginPort = port },
        ("--game-port", >= 0, _) => options with { GamePort = port },
        ("--patch-port", >= 0, _) => options with { PatchPort = port },
        ("--state", _, not "") => options with { StateFile = value },
        ("--content", _, not "") => options with { Content = value },
        ("--master", _, not "") => options with { GameMaster = value },
        _ => null,
    };
    if (understood is null)
    {
        Console.Error.WriteLine($"\"{args[i]} {value}\" is not understood. {Usage}");
        return 2;
    }
    options = understood;
}

try
{
    using var realm = new Realm(options);
    using var stop = new ManualResetEventSlim();
    using var ended = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
    using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
    realm.Start();
    Console.WriteLine($"The realm is open. Login {realm.LoginPort}, game {realm.GamePort}, patches {realm.PatchPort}.");
    stop.Wait();
    return 0;

    void End(PosixSignalContext signal)
    {
        signal.Cancel = true;
        stop.Set();
    }
}
catch (Exception failure) when (failure is IOException or SocketException or UnauthorizedAccessException)
{
    Console.Error.WriteLine($"The realm cannot open: {failure.Message}");
    return 1;
}

// The content lies beside the program, or above it in the sources.
static string ContentFolder()
{
    for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
    {
        var content = Path.Combine(folder.FullName, "content");
        if (Directory.Exists(Path.Combine(content, "TxtData_Normal")))
            return content;
    }
    return "content";
}
