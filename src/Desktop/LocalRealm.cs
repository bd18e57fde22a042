using Larkon.Client;
using Larkon.Engine;
using Larkon.Realm;

namespace Larkon.Desktop;

/// <summary>The server on this machine, for everybody who names no other one. It keeps its world in the player's own folder.</summary>
sealed class LocalRealm : IDisposable
{
    readonly Realm.Realm realm;

    LocalRealm(Realm.Realm realm) => this.realm = realm;

    /// <summary>Opens the realm; one whose state another program is using gives a realm that forgets everything at the end.</summary>
    public static LocalRealm Open()
    {
        var options = new RealmOptions { Content = ContentFolders.Content, Report = Log.Warning };
        Realm.Realm opened;
        try
        {
            opened = new Realm.Realm(options with { StateFile = Path.Combine(Path.GetDirectoryName(Preferences.UserFile)!, "realm.json") });
        }
        catch (IOException failure)
        {
            Log.Warning($"The realm starts anew, without its old state: {failure.Message}");
            opened = new Realm.Realm(options with { IsForgetful = true });
        }
        opened.Start();
        return new LocalRealm(opened);
    }

    /// <summary>Leads the client here, with the first account filled in.</summary>
    public void Enter(GlobalConfig config)
    {
        config.Settings = config.Settings.WithServer("127.0.0.1", realm.LoginPort).WithPatchRoot($"http://127.0.0.1:{realm.PatchPort}/");
        Game.Current.Singletons.Set(new ReadyAccount { Id = "arden", Password = "lamplight" });
    }

    public void Dispose() => realm.Dispose();
}
