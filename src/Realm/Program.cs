/*
 * Turns the command line into RealmOptions, opens a Realm with them and holds the main thread
 * until EndSignals sets the stop event. The realm is then disposed, and only after that is it
 * asked whether everything was saved. The exit code is 0 after a listing or a clean close, 2 for
 * an argument that isn't understood, and 1 if the realm can't open or its last changes aren't
 * saved.
 */
using System.Globalization;
using System.Net;
using System.Net.Sockets;
using Larkon.Realm;
using Larkon.Shared;

const string Usage = """
    usage: Larkon.Realm [arguments]
        --login-port N       where clients log in; without a port each server takes a free one
        --game-port N        where they play
        --patch-port N       where they fetch their files
        --listen ADDRESS     lets others in who find this machine there, 0.0.0.0 for all its addresses
        --friends FILE       who may come from other machines, a name and a password in each line
        --state FILE         keeps the realm; without it everything is gone at the end
        --master NAME        makes this account, and no other, a game master's
        --mode NAME          the rules: normal, combat (nobody trades commanders), combat_jp, freedom or speed
        --content FOLDER     the game's content, if it is somewhere else
        --unhandled          lists the requests that nobody answers
    """;

if (args is ["--help"])
{
    Console.WriteLine(Usage);
    return 0;
}

if (args is ["--unhandled"])
{
    foreach (var request in Realm.Unhandled)
        Console.WriteLine(request);
    return 0;
}

using var console = new PatientConsole();
var options = new RealmOptions { Content = ContentFolder(), Report = Say, Follow = Say };
for (var i = 0; i < args.Length; i += 2)
{
    // Arguments come in pairs. A name at the end without a value gets an empty one, which no
    // pattern below accepts.
    var value = i + 1 < args.Length ? args[i + 1] : "";
    // -1 stands for anything but a whole number from 0 to 65535, so "--game-port 70000" matches no
    // pattern and is refused.
    var port = ushort.TryParse(value, CultureInfo.InvariantCulture, out var number) ? number : -1;
    // The -1 for --mode turns away a number such as 1, which Enum.TryParse would take as a mode.
    // If an argument is repeated, the last one counts.
    var understood = (args[i], port, value) switch
    {
        ("--login-port", >= 0, _) => options with { LoginPort = port },
        ("--game-port", >= 0, _) => options with { GamePort = port },
        ("--patch-port", >= 0, _) => options with { PatchPort = port },
        ("--listen", _, _) when IPAddress.TryParse(value, out var address) && address.AddressFamily == AddressFamily.InterNetwork => options with { Address = address },
        ("--friends", _, not "") => options with { Friends = value },
        ("--state", _, not "") => options with { StateFile = value },
        ("--content", _, not "") => options with { Content = value },
        ("--mode", -1, _) when Enum.TryParse<ServerMode>(value, ignoreCase: true, out var mode) && mode < ServerMode.DEFAULT => options with { Mode = mode },
        ("--master", _, not "") => options with { GameMaster = value },
        _ => null,
    };
    if (understood is null)
    {
        Console.Error.WriteLine($"\"{args[i]} {value}\" is not understood.\n{Usage}");
        return 2;
    }
    options = understood;
}

// Installed before the realm opens, so that everything is saved even if the program is ended while the realm opens.
using var stop = new ManualResetEventSlim();
using var signals = new EndSignals(stop.Set);
try
{
    // Declared outside the using block because IsSaved is read again after Dispose, which finishes
    // the archive.
    var realm = new Realm(options);
    using (realm)
    {
        // Checked before Start, so that nobody plays in a realm that can't keep its state.
        if (options.StateFile is not null && !realm.IsSaved)
            throw new IOException("its state can't be saved.");
        realm.Start();
        Say($"The realm is open. Login {realm.LoginPort}, game {realm.GamePort}, patches {realm.PatchPort}.");
        Say(options.StateFile is { } file ? $"It is kept in {file}." : "Nothing is kept: there is no --state.");
        // Others need both an address and a list of friends. With only one of them, the missing
        // one is named; with both or neither, nothing is said.
        if ((IPAddress.IsLoopback(options.Address), options.Friends) switch { (true, not null) => "--listen", (false, null) => "--friends", _ => null } is { } missing)
            Say($"Nobody can come in from other machines yet: see {missing} in --help.");
        // The realm's own thread is a background thread and wouldn't keep the process alive.
        stop.Wait();
    }
    // Without a state file IsSaved is false, so that case is tested first.
    if (options.StateFile is null || realm.IsSaved)
    {
        Say(options.StateFile is null ? "The realm is closed." : "The realm is closed. Everything is saved.");
        return 0;
    }
    console.WriteError($"The realm is closed. What happened last is not in {options.StateFile}.");
}
catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or InvalidDataException)
{
    console.WriteError($"The realm cannot open: {failure.Message}");
}
return 1;

void Say(string text) => console.Write($"{DateTime.Now:yyyy-MM-dd HH:mm:ss} {text}");

// The content is in a folder beside the program or, when run from the sources, above it.
static string ContentFolder()
{
    // Goes up to the root. A "content" folder counts only if it has TxtData_Normal in it.
    for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
    {
        var content = Path.Combine(folder.FullName, "content");
        if (Directory.Exists(Path.Combine(content, "TxtData_Normal")))
            return content;
    }
    return "content";
}
