using System.Diagnostics;
using Larkon.Engine;

namespace Larkon.Client.Tests;

/// <summary>The whole client without a window, and a realm for it to play in.</summary>
sealed class RealmGame : IDisposable
{
    readonly TestRealm realm = new();

    public RealmGame()
    {
        Game = new Game(new HeadlessHost(), ContentFolders.Open());
        GlobalConfig.Instance.Settings = GlobalConfig.Instance.Settings
            .WithServer("127.0.0.1", realm.Realm.LoginPort)
            .WithPatchRoot($"http://127.0.0.1:{realm.Realm.PatchPort}/");
        Game.Singletons.Set(new Preferences());
        GameClient.Start();
        Until(() => CSSceneManager.Instance.CurrentScene is CSSceneTitle { HasStarted: true });
    }

    public Game Game { get; }

    /// <summary>Logs an account in and goes on until the player is in the game.</summary>
    public void Enter(string account)
    {
        CSSecuritySocketPolicy.Instance.QuickLoginServerID = 1;
        CSLoginConnector.Instance.LogIn(account, "lamplight");
        Until(() => CSSceneManager.Instance.CurrentScene is CSSceneMap { HasStarted: true });
    }

    /// <summary>Goes back to the title, as the player does it.</summary>
    public void LogOut()
    {
        SceneRoads.ReturnToTitle();
        Until(() => CSSceneManager.Instance.CurrentScene is CSSceneTitle { HasStarted: true });
    }

    public void Until(Func<bool> condition)
    {
        var start = Stopwatch.GetTimestamp();
        while (!condition())
        {
            Assert.True(Stopwatch.GetElapsedTime(start) < TimeSpan.FromSeconds(20), "Nothing happened for a long time.");
            realm.Realm.Step();
            Game.Step();
            Thread.Yield();
        }
    }

    public void Dispose()
    {
        Game.Dispose();
        realm.Dispose();
    }
}
