using System.Diagnostics;
using System.Globalization;
using System.Net;
using System.Net.Sockets;
using Larkon.Client;
using Larkon.Engine;
using Larkon.Realm;

namespace Larkon.Desktop;

/// <summary>
/// The server on this machine, for everybody who names no other one. It keeps its world in the player's own folder. A second program
/// plays in the realm of the first one, and carries it on when that one ends.
/// </summary>
sealed class LocalRealm : IDisposable
{
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);
    static readonly TimeSpan Rest = TimeSpan.FromMilliseconds(300);
    static readonly string Folder = Path.GetDirectoryName(Preferences.UserFile)!;
    static readonly string State = Path.Combine(Folder, "realm.db");

    /// <summary>Where the realm of this folder can be found, while it runs.</summary>
    static readonly string Address = Path.Combine(Folder, "realm.ports");

    readonly CancellationTokenSource end = new();
    readonly (int Login, int Patch) ports;
    readonly Task<Realm.Realm?> realm;

    LocalRealm(Realm.Realm realm) => (this.realm, ports) = (Task.FromResult<Realm.Realm?>(realm), (realm.LoginPort, realm.PatchPort));

    LocalRealm((int Login, int Patch) neighbour)
    {
        ports = neighbour;
        realm = Task.Run(Inherit);
    }

    /// <summary>Whom everybody can play without asking.</summary>
    public static ReadyAccount Account => new() { Id = "arden", Password = "lamplight" };

    static RealmOptions Options => new() { Content = ContentFolders.Content, Report = Log.Warning };

    /// <summary>Opens the realm, or finds the one that another program has opened. Only without both there is one that forgets everything.</summary>
    /// <exception cref="InvalidDataException">The content isn't whole.</exception>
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
                if (failure is StateInUseException && Stopwatch.GetElapsedTime(begun) < Patience)
                {
                    Thread.Sleep(Rest); // The other program is still busy with opening its realm, or with closing it.
                    continue;
                }
                Log.Warning($"The realm starts anew, without its old state: {failure.Message}");
                return new LocalRealm(Begin(Options with { IsForgetful = true }));
            }
        }
    }

    /// <summary>Leads a client here.</summary>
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

    /// <summary>Waits until the other program has ended, and opens its realm again where everybody looks for it.</summary>
    Realm.Realm? Inherit()
    {
        while (!end.Token.WaitHandle.WaitOne(Rest))
        {
            try
            {
                return Begin(Options with { StateFile = State, LoginPort = ports.Login, PatchPort = ports.Patch });
            }
            catch (Exception failure) when (failure is IOException or InvalidDataException)
            {
                // It is still there, a third program was faster, or the ports are not free yet.
            }
        }
        return null;
    }

    /// <summary>The ports of a realm that answers.</summary>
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
