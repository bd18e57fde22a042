/*
 * Tests the parts of the desktop host that need no window: fitting the virtual screen into a
 * window, choosing the window's first place, turning clock time into game steps, and reading the
 * command line. All of it is plain calculation, so the tests don't join the shared window.
 */
using System.Numerics;
using Larkon.Engine;

namespace Larkon.Desktop.Tests;

public sealed class HostTests
{
    [Theory]
    [InlineData(1152, 720, 0, 0, 1)]
    [InlineData(2304, 1440, 0, 0, 2)]
    [InlineData(1152, 920, 0, 100, 1)]
    [InlineData(1400, 720, 124, 0, 1)]
    public void The_screen_keeps_its_shape_in_any_window(int width, int height, int left, int top, float scale)
    {
        // What is left over is split evenly: a width of 1400 leaves 248 beside 1152, so the
        // picture starts at 124. The window's middle is the screen's middle in each case.
        var view = View.Fit(new Vector2(1152, 720), width, height);
        Assert.Equal((left, top, scale), (view.X, view.Y, view.Scale));
        Assert.Equal(new Vector2(576, 360), view.ToScreen(width / 2f, height / 2f));
    }

    [Theory]
    [InlineData(0, 0, 1920, 1040, 384, 160, 1152, 720)]
    [InlineData(0, 0, 3840, 2112, 768, 336, 2304, 1440)]
    [InlineData(0, 60, 1366, 708, 180, 100, 1005, 628)] // below a panel
    [InlineData(1920, 0, 1080, 1920, 1960, 647, 1000, 625)] // on a second screen in portrait format
    [InlineData(0, 0, 0, 0, 40, 40, 1152, 720)] // the size of the screen is unknown
    public void A_window_opens_whole_in_the_free_part_of_its_screen(int x, int y, int width, int height, int left, int top, int across, int down)
    {
        // The large screens take a whole multiple of 1152 x 720. The small ones leave 40 on each
        // side of the tighter direction: 708 - 80 = 628 high, and 628 * 1.6 is about 1005 wide.
        var place = View.FirstPlace(new Rect(x, y, width, height));
        Assert.Equal((left, top, across, down), ((int)place.X, (int)place.Y, (int)MathF.Round(place.Width), (int)MathF.Round(place.Height)));
    }

    [Fact]
    public void Steps_keep_to_the_clock_and_lost_time_is_caught_up_in_part()
    {
        var pacer = new Pacer();
        // Ten seconds at 144 pictures a second must give about 600 steps, so 60 a second whatever
        // the picture rate.
        var steps = Enumerable.Range(0, 144 * 10).Sum(picture => pacer.Take(1 + picture / 144.0));
        Assert.InRange(steps, 598, 602);
        // The clock jumps by some 49 seconds, yet only a few steps are made up. The rest is
        // dropped, as the zero a millisecond later shows.
        Assert.InRange(pacer.Take(60), 2, 5);
        Assert.Equal(0, pacer.Take(60.001));
    }

    [Theory]
    [InlineData("--sever", "'--sever' is not an argument")]
    [InlineData("--size", "--size needs a value")]
    [InlineData("--size 10by10", "--size can't be '10by10'")]
    [InlineData("--server here", "--server can't be 'here'")]
    [InlineData("--server here:99999", "--server can't be 'here:99999'")]
    [InlineData("--server here:7000", "--server needs --patch")]
    [InlineData("--patch file:///etc", "--patch can't be")]
    [InlineData("--seconds -1", "--seconds can't be '-1'")]
    public void A_wrong_argument_is_named(string line, string message) =>
        Assert.Contains(message, Assert.Throws<FormatException>(() => Options.Parse(line.Split(' '))).Message);

    [Fact]
    public void Arguments_are_read()
    {
        var options = Options.Parse("--server [::1]:7000 --patch http://[::1]:7001/ --size 800x500 --phone --enter 12 --seconds 2.5".Split(' '));
        Assert.Equal(("[::1]", 7000), options.Server);
        Assert.Equal((new Vector2(800, 500), true, 12, 2.5), (options.Size, options.Phone, options.Enter, options.Seconds));
    }
}
