/*
 * Logs in to a local server and prints how long each map takes to appear, to show objects, and to
 * draw a frame. The public Measure waits in a Painted handler until the client has settled, then
 * runs the whole tour inside that one call. The private Measure changes the map and drives the
 * game itself through Show. Enter also serves callers that want a battle at once.
 */
using System.Diagnostics;
using Larkon.Client;
using Larkon.Desktop;

namespace Larkon.Stage;

/// <summary>
/// Measures changes between maps, until the first frame and until there are objects, and then the time for each frame while the camera moves.
/// </summary>
static class Maps
{
    const int Frames = 300;
    const int Settling = 240;

    /// <summary>
    /// The same five maps twice, so that the second round shows the cost of coming back to a map.
    /// </summary>
    static readonly BGMapState[] Way =
    [
        BGMapState.BGMapS_Scenario, BGMapState.BGMapS_MYCity, BGMapState.BGMapS_World, BGMapState.BGMapS_City, BGMapState.BGMapS_Farm,
        BGMapState.BGMapS_Scenario, BGMapState.BGMapS_MYCity, BGMapState.BGMapS_World, BGMapState.BGMapS_City, BGMapState.BGMapS_Farm,
    ];

    public static void Measure(DesktopHost host)
    {
        var realm = Enter(host);
        var (painted, isMeasuring) = (0, false);
        host.Painted += _ =>
        {
            // The order matters: painted rises only once a map is active, so the 240 frames start
            // there and not during the login. The flag keeps the tour from starting a second time.
            if (isMeasuring || CSPlayer.Instance.CurBGMapState == BGMapState.BGMapS_None || ++painted < Settling)
                return;
            isMeasuring = true;
            foreach (var map in Way)
                Measure(host, map);
            // The troops are sent before the map changes, so their data is there when the dungeon
            // opens.
            Crowd.OnExpedition(100);
            Measure(host, BGMapState.BGMapS_Dungeon);
            Crowd.InMine(60);
            Measure(host, BGMapState.BGMapS_Jewel_Dungeon);
            Measure(host, BGMapState.BGMapS_MYCity);
            Crowd.InGuildWar(40);
            Measure(host, BGMapState.BGMapS_Dungeon);
            host.Quit();
            realm.Dispose();
        };
    }

    /// <summary>Logs in to a local server with a prepared account.</summary>
    /// <param name="fight">The position of the campaign to attack at once; null for none.</param>
    public static LocalRealm Enter(DesktopHost host, long? fight = null)
    {
        Environment.SetEnvironmentVariable("LARKON_PASSWORD", "lamplight");
        var realm = LocalRealm.Open();
        host.Game!.Singletons.Set(new Preferences());
        // The preferences and the realm's settings must be in place before the client starts,
        // since the login depends on them.
        GlobalConfig.Instance.Settings = realm.Lead(GlobalConfig.Instance.Settings);
        GameClient.Start(new AutomaticLogin("corunne", 1, fight));
        return realm;
    }

    static void Measure(DesktopHost host, BGMapState map)
    {
        var canvas = host.Window.Canvas;
        var watch = Stopwatch.StartNew();
        var maps = CSBackGroundViewController.Instance;
        maps.ChangeState(map);
        // The world, city and farm maps also need a request for their data; for the others the
        // change of state is enough.
        if (map == BGMapState.BGMapS_World)
            maps.RequestWorldInfo();
        else if (map is BGMapState.BGMapS_City or BGMapState.BGMapS_Farm)
            maps.RequestOwnLand(map == BGMapState.BGMapS_City ? WorldAssetType.WorldAssetType_City : WorldAssetType.WorldAssetType_Farm);
        Show();
        var change = watch.Elapsed.TotalMilliseconds;
        // Counts from the same start as the change. The loop ends only when the scene has a
        // CSObjectSprite, so a map on this tour must get at least one.
        while (host.Game!.Scene.First<CSObjectSprite>() is null)
            Show();
        var whole = watch.Elapsed.TotalMilliseconds;
        // Sixty frames go by untimed, so that late loading weighs less on the average.
        for (var i = 0; i < 60; i++)
            Show();
        watch.Restart();
        for (var i = 0; i < Frames; i++)
        {
            // Moves the camera from x = -30 to 29 and then jumps back, five times in 300 frames,
            // so that no frame repeats the view before it.
            CSCameraManager.Instance.MainCamera!.Owner.LocalPosition = new System.Numerics.Vector3(i % 60 - 30, 0, -10);
            Show();
        }
        var each = watch.Elapsed.TotalMilliseconds / Frames;
        Console.WriteLine($"{map}: there after {change:0} ms, with objects after {whole:0} ms; a frame takes {each:0.00} ms ({1000 / each:0} a second), {canvas.Commands.Length} commands");

        void Show()
        {
            // Steps, draws and shows directly, because the host's own loop is held up while the
            // Painted handler runs.
            host.Game!.Step();
            host.Game.Draw(canvas);
            host.Window.Show();
        }
    }
}
