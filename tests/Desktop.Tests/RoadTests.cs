/*
 * Runs a realm inside the test and plays the client against it. `Start` builds the game on the
 * window's thread and hands the client a task that supplies the server's address later.
 * `WindowPlayer` then waits for each control or background before it acts, so the clicks must
 * follow the order in which the client shows its forms.
 */
using Larkon.Client;
using Larkon.Engine;
using Larkon.Realm;

namespace Larkon.Desktop.Tests;

/// <summary>The way from the start into the castle, with a real window, pointer, keyboard, clock and connection.</summary>
[Collection(nameof(TestWindow))]
public sealed class RoadTests(TestWindow window)
{
    const string Title = "StartView/TitleSky/BGIllust_02";
    const string Castle = "Img/CompulsoryImg/MyCityMap/MyCityMap_1";

    [Fact]
    public void A_new_lord_comes_from_the_start_into_the_castle()
    {
        using var realm = new Realm.Realm(new RealmOptions { Content = ContentFolders.Content, PasswordRounds = 1, HasOpening = false });
        realm.Start();
        window.Play(host => Start(host, realm));
        try
        {
            var player = new WindowPlayer(window);
            player.SeeBackground(Title, insteadOf: Castle);
            player.Click("5152_BTN_Select");
            player.Click("5150_BTN_Confirm");
            player.Click("5151_TXF_NameInput");
            player.Type("Wetboots");
            player.Click("5151_BTN_Confirm");
            player.Click("160_BTN_Select");
            player.SeeBackground(Castle, insteadOf: Title);
            player.Click("5133_BTN_Option");
        }
        finally
        {
            // An empty game replaces the client even after a failure, since other tests use the
            // same window. This happens before the realm is disposed at the end of the method.
            window.Play(host => new Game(host));
        }
    }

    static Game Start(DesktopHost host, Realm.Realm realm)
    {
        var game = new Game(host, ContentFolders.Open());
        game.Singletons.Set(new Preferences());
        game.Singletons.Set(new ReadyAccount { Id = "newcomer", Password = "lamplight" });
        // The task is stored and not waited for: this runs on the window's thread, and waiting
        // here would stop the painting that the task needs.
        GlobalConfig.Instance.ServerOpening = FindServer(host, GlobalConfig.Instance, realm);
        GameClient.Start();
        return game;
    }

    /// <summary>As in a real start, the title is painted before the server is known.</summary>
    static async Task FindServer(DesktopHost host, GlobalConfig config, Realm.Realm realm)
    {
        var picture = new TaskCompletionSource();
        host.Painted += Paint;
        await picture.Task;
        host.Painted -= Paint;
        config.Settings = config.Settings.WithServer("127.0.0.1", realm.LoginPort).WithPatchRoot($"http://127.0.0.1:{realm.PatchPort}/");

        void Paint(ReadOnlySpan<DrawCommand> commands)
        {
            // A frame without commands shows no title yet. More frames can come before the handler
            // is removed, so setting the result twice must be harmless.
            if (!commands.IsEmpty)
                picture.TrySetResult();
        }
    }
}
