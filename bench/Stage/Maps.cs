using System.Diagnostics;
using Larkon.Client;
using Larkon.Desktop;
using Larkon.Engine;

namespace Larkon.Stage;

/// <summary>How long it takes from one map to the next, up to its first picture, and what each picture costs then.</summary>
static class Maps
{
    const int Pictures = 300;
    const int Settling = 240;

    static readonly BGMapState[] Way = [BGMapState.BGMapS_Scenario, BGMapState.BGMapS_MYCity, BGMapState.BGMapS_Scenario, BGMapState.BGMapS_MYCity];

    public static void Measure(DesktopHost host)
    {
        Environment.SetEnvironmentVariable("LARKON_PASSWORD", "lamplight");
        var realm = LocalRealm.Open();
        host.Game!.Singletons.Set(new Preferences());
        realm.Enter(GlobalConfig.Instance);
        GameClient.Start(new AutomaticLogin("corunne", 1));
        var (painted, isMeasuring) = (0, false);
        host.Painted += _ =>
        {
            if (isMeasuring || CSPlayer.Instance.CurBGMapState == BGMapState.BGMapS_None || ++painted < Settling)
                return;
            isMeasuring = true;
            foreach (var map in Way)
                Measure(host, map);
            host.Quit();
            realm.Dispose();
        };
    }

    static void Measure(DesktopHost host, BGMapState map)
    {
        var canvas = new Canvas();
        var watch = Stopwatch.StartNew();
        CSBackGroundViewController.Instance.ChangeState(map);
        Show();
        var change = watch.Elapsed.TotalMilliseconds;
        for (var i = 0; i < 60; i++)
            Show();
        watch.Restart();
        for (var i = 0; i < Pictures; i++)
            Show();
        var each = watch.Elapsed.TotalMilliseconds / Pictures;
        Console.WriteLine($"{map}: there after {change:0} ms; a picture takes {each:0.00} ms ({1000 / each:0} a second), {canvas.Commands.Length} commands");

        void Show()
        {
            host.Game!.Step();
            host.Game.Draw(canvas);
            host.Window.Show();
        }
    }
}
