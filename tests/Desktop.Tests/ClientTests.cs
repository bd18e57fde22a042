/*
 * Starts the client on real content in the shared window, lets it run for a moment and judges the
 * result by logged errors and by the number of colours.
 */
using Larkon.Client;
using Larkon.Engine;

namespace Larkon.Desktop.Tests;

[Collection(nameof(TestWindow))]
public sealed class ClientTests(TestWindow window)
{
    [Fact]
    public void The_client_stands_in_the_window_with_its_pictures_and_texts()
    {
        var failures = new List<string>();
        window.Play(host =>
        {
            var game = new Game(host, ContentFolders.Open());
            // Listening starts before the form is shown, so errors while it loads count too.
            Log.Written += entry => { if (entry.Level >= LogLevel.Error) failures.Add(entry.Text); };
            GameClient.Show("9000_WIN_Sample");
            return game;
        });
        new WindowPlayer(window).Until("the whole window", host => host.IsComplete && host.Game!.Time.Now > 0.5);
        // Each pixel's four bytes are compared as one number.
        var colours = window.Do(host => host.Capture().Data.Chunk(4).DistinctBy(pixel => BitConverter.ToUInt32(pixel)).Count());
        Assert.Empty(failures);
        Assert.True(colours > 5000, $"The picture has only {colours} colours.");
    }
}
