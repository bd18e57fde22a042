using System.Diagnostics;
using System.Globalization;
using System.Net;
using System.Net.Sockets;
using Larkon.Client;
using Larkon.Engine;
using Larkon.Realm;

namespace Larkon.Desktop;

/// <summary>
/// The server on this machine, used if no other one is named. It stores its world in the player's own folder. A second program uses the server of the first
/// one, and continues it when the first one ends.
/// </summary>
sealed class LocalRealm : IDisposable
{
    static readonly TimeSpan LongestWait = TimeSpan.FromSeconds(10);
    static readonly TimeSpan RetryInterval = TimeSpan.FromMilliseconds(300);
    static readonly string Folder = Path.GetDirectoryName(Preferences.UserFile)!;
    static readonly string State = Path.Combine(Folder, "realm.db");

    /// <summary>The file with the ports of the server, so that other programs find it.</summary>
    static readonly string Address = Path.Combine(Folder, "realm.ports");

    readonly CancellationTokenSource end = new();
    readonly (int Login, int Patch) ports;
    readonly Task<Realm.Realm?> realm;

    LocalRealm(Realm.Realm realm) => (this.realm, ports) = (Task.FromResult<Realm.Realm?>(realm), (realm.LoginPort, realm.PatchPort));

    LocalRealm((int Login, int Patch) neighbour)
    {
        ports = neighbour;
        realm = Task.Run(TakeOver);
    }

    /// <summary>The account that is filled in at the login.</summary>
    public static ReadyAccount Account => new() { Id = "arden", Password = "lamplight" };

    static RealmOptions Options => new() { Content = ContentFolders.Content, Report = Log.Warning };

    /// <summary>Starts the server, or finds the one of another program. If neither works, the server starts with a new world that isn't saved.</summary>
    /// <exception cref="InvalidDataException">The content is incomplete.</exception>
    public static LocalRealm Open()
    {
        var begun = Stopwatch.GetTimestamp();
        while (true)
        {
            try
            {
                return new LocalRealm(Begin(Options with { StateFile = State }));
            }
            catch (IOException failure)
            {
                if (FindNeighbour() is { } neighbour)
                    return new LocalRealm(neighbour);
                if (failure is StateInUseException && Stopwatch.GetElapsedTime(begun) < LongestWait)
                {
                    Thread.Sleep(RetryInterval); // The other program is still starting or closing its server.
                    continue;
                }
                Log.Warning($"The realm starts anew, without its old state: {failure.Message}");
                return new LocalRealm(Begin(Options with { IsForgetful = true }));
            }
        }
    }

    /// <summary>Returns the settings with the addresses of this server.</summary>
    public Settings Lead(Settings settings) => settings.WithServer("127.0.0.1", ports.Login).WithPatchRoot($"http://127.0.0.1:{ports.Patch}/");

    public void Dispose()
    {
        end.Cancel();
        realm.GetAwaiter().GetResult()?.Dispose();
        end.Dispose();
    }

    static Realm.Realm Begin(RealmOptions options)
    {
        var realm = new Realm.Realm(options);
        realm.Start();
        if (options.StateFile is null)
            return realm;
        try
        {
            File.WriteAllText(Address, string.Create(CultureInfo.InvariantCulture, $"{realm.LoginPort} {realm.PatchPort}"));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Other programs will not find this realm: {failure.Message}");
        }
        return realm;
    }

    /// <summary>Waits until the other program has ended, and then starts the server again with the same ports.</summary>
    Realm.Realm? TakeOver()
    {
        while (!end.Token.WaitHandle.WaitOne(RetryInterval))
        {
            try
            {
                return Begin(Options with { StateFile = State, LoginPort = ports.Login, PatchPort = ports.Patch });
            }
            catch (Exception failure) when (failure is IOException or InvalidDataException)
            {
                // The other program is still running, a third one was faster, or the ports aren't free yet.
            }
        }
        return null;
    }

    /// <summary>The ports of a server that answers; null for none.</summary>
    static (int, int)? FindNeighbour()
    {
        try
        {
            if (File.ReadAllText(Address).Split(' ') is not [var login, var patch]
                || !ushort.TryParse(login, out var loginPort) || !ushort.TryParse(patch, out var patchPort))
                return null;
            using var socket = new TcpClient();
            socket.Connect(IPAddress.Loopback, loginPort);
            return (loginPort, patchPort);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or SocketException)
        {
            return null;
        }
    }
}
