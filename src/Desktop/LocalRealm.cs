using System.Globalization;
using System.Net;
using System.Net.Sockets;
using Larkon.Client;
using Larkon.Engine;
using Larkon.Realm;

namespace Larkon.Desktop;

/// <summary>
/// The server on this machine, for everybody who names no other one. It keeps its world in the player's own folder. A second program
/// plays in the realm of the first one.
/// </summary>
sealed class LocalRealm : IDisposable
{
    static readonly string Folder = Path.GetDirectoryName(Preferences.UserFile)!;

    /// <summary>Where the realm of this folder can be found, while it runs.</summary>
    static readonly string Address = Path.Combine(Folder, "realm.ports");

    readonly Realm.Realm? realm;
    readonly (int Login, int Patch) ports;

    LocalRealm(Realm.Realm? realm, (int, int) ports) => (this.realm, this.ports) = (realm, ports);

    /// <summary>Opens the realm, or finds the one that another program has opened. Only without both there is one that forgets everything.</summary>
    public static LocalRealm Open()
    {
        var options = new RealmOptions { Content = ContentFolders.Content, Report = Log.Warning };
        try
        {
            var opened = new Realm.Realm(options with { StateFile = Path.Combine(Folder, "realm.json") });
            opened.Start();
            File.WriteAllText(Address, string.Create(CultureInfo.InvariantCulture, $"{opened.LoginPort} {opened.PatchPort}"));
            return new LocalRealm(opened, (opened.LoginPort, opened.PatchPort));
        }
        catch (IOException failure)
        {
            if (FindNeighbour() is { } neighbour)
                return new LocalRealm(null, neighbour);
            Log.Warning($"The realm starts anew, without its old state: {failure.Message}");
            var forgetful = new Realm.Realm(options with { IsForgetful = true });
            forgetful.Start();
            return new LocalRealm(forgetful, (forgetful.LoginPort, forgetful.PatchPort));
        }
    }

    /// <summary>Leads the client here, with the first account filled in.</summary>
    public void Enter(GlobalConfig config)
    {
        config.Settings = config.Settings.WithServer("127.0.0.1", ports.Login).WithPatchRoot($"http://127.0.0.1:{ports.Patch}/");
        Game.Current.Singletons.Set(new ReadyAccount { Id = "arden", Password = "lamplight" });
    }

    public void Dispose() => realm?.Dispose();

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
