/*
 * Shows two reward slips beside an open window and checks, pair by pair, that the view rectangles
 * of the open windows share no area.
 */
using ZPGUIManager;

namespace Larkon.Client.Tests;

public sealed class RewardSlipTests
{
    [Fact]
    public void Rewards_come_where_they_cover_neither_the_open_window_nor_each_other()
    {
        using var game = TestGame.Showing("5561_WIN_Collect");
        for (var i = 0; i < 2; i++)
            RewardSlip.Show("A roof", [new RewardPart(null, "100")]);
        game.Wait(0.5);
        var shown = GUIManager.Instance.OpenWindows.Select(path => GUIManager.Instance.FindGUIWindow(path)!.CurViewPosition).ToList();
        // The collecting window and the two slips.
        Assert.Equal(3, shown.Count);
        Assert.All(shown, one => Assert.DoesNotContain(shown, other => one != other && !one.Intersect(other).IsEmpty));
    }
}
