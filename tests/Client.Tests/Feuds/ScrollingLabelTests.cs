/*
 * Follows a scrolling label by its position while the game's time passes.
 */
namespace Larkon.Client.Tests;

public sealed class ScrollingLabelTests
{
    [Fact]
    public void A_label_runs_out_to_the_left_rests_and_comes_back_with_advice()
    {
        using var game = TestGame.Showing("5163_WIN_SelectItemInfo");
        var label = game.Game.Scene.First<PnxLabel>()!;
        (label.Text, var width) = ("as it was", label.Size.X);
        label.Owner.Add<KXPnxLabelscrolling>();
        game.Until(() => label.Location.X <= 0);
        Assert.Equal("as it was", label.Text);
        game.Until(() => label.Text != "as it was");
        Assert.Equal(-width, label.Location.X);
        // The rest lasts about ten seconds: after 9.9 the label hasn't moved, and 0.2 later it is
        // coming in from the right.
        game.Wait(9.9);
        Assert.Equal(-width, label.Location.X);
        game.Wait(0.2);
        Assert.InRange(label.Location.X, width - 12, width - 1);
    }
}
