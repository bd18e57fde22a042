/*
 * Asks the window's host to open a file address and a custom scheme, and expects each attempt to
 * leave exactly one log entry saying that it is not a web address.
 */
using Larkon.Engine;

namespace Larkon.Desktop.Tests;

[Collection(nameof(TestWindow))]
public sealed class BrowserTests(TestWindow window)
{
    [Theory]
    [InlineData("file:///etc/passwd")]
    [InlineData("larkon:start")]
    public void Only_web_addresses_are_opened(string address)
    {
        var told = new List<string>();
        window.Play(host =>
        {
            var game = new Game(host);
            Log.Written += entry => told.Add(entry.Text);
            host.Open(new Uri(address));
            return game;
        });
        Assert.Contains("is not a web address", Assert.Single(told));
    }
}
