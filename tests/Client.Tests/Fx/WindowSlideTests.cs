/*
 * Checks the opening and closing movements of a window, written in its XML or started through
 * UIController. WrittenWindows supplies a game with a window made from text, and Wait moves the
 * tweens on. Closing such a window takes two phases: DeleteGUIObject first starts the slide out
 * and returns false, and the window is gone only when the slide is over.
 */
using Larkon.Engine;
using ZPGUIManager;

namespace Larkon.Client.Tests;

public sealed class WindowSlideTests
{
    const string Path = "GUI/Advice";

    /// <summary>
    /// The window comes in from 300 above its place and leaves towards x = 900, one second each
    /// way.
    /// </summary>
    static WrittenWindows Sliding() => new((Path, "", "<KXWindowAction startPosition='0 -300' endPosition='900 0' duration='1' moveType='linear' />"));

    [Fact]
    public void A_window_slides_to_its_place_and_out_before_it_closes()
    {
        using var game = Sliding();
        var window = GUIManager.Instance.AddGUIObject(Path)!;
        var place = window.InitRect.Position;
        Assert.Equal(-300, window.Location.Y);
        game.Wait(1.1);
        Assert.Equal(place, window.Location);

        Assert.False(GUIManager.Instance.DeleteGUIObject(Path));
        game.Wait(0.5);
        // A second request during the slide neither closes the window nor starts the slide again:
        // halfway, x lies between its place and 900.
        Assert.False(GUIManager.Instance.DeleteGUIObject(Path));
        Assert.InRange(window.Location.X, place.X + 1, 899);
        game.Wait(0.6);
        Assert.False(GUIManager.Instance.IsOpened(Path));
    }

    [Fact]
    public void A_window_that_is_not_wanted_any_more_turns_round_on_its_way_in()
    {
        using var game = Sliding();
        GUIManager.Instance.AddGUIObject(Path);
        game.Wait(0.5);
        // Here the slide in is only half done. The request must replace it with the slide out, or
        // the window would stay open.
        GUIManager.Instance.DeleteGUIObject(Path);
        game.Wait(1.1);
        Assert.False(GUIManager.Instance.IsOpened(Path));
    }

    [Fact]
    public void A_slide_that_somebody_stopped_keeps_no_window_open()
    {
        using var game = Sliding();
        var window = GUIManager.Instance.AddGUIObject(Path)!;
        game.Wait(1.1);
        GUIManager.Instance.DeleteGUIObject(Path);
        // With the tween cancelled nothing would report the end of the slide, so the next request
        // has to close the window itself and return true.
        TweenExtensions.CancelTweens(window.Owner);
        Assert.True(GUIManager.Instance.DeleteGUIObject(Path));
    }

    /// <summary>
    /// The second value is the point's share of the window's width: 0.5 for the centre, 1 for the
    /// right edge.
    /// </summary>
    [Theory]
    [InlineData(Alignment.MiddleCentre, 0.5f)]
    [InlineData(Alignment.LowerRight, 1)]
    public void A_window_grows_out_of_a_point_and_shrinks_back_into_it_when_its_time_is_over(Alignment point, float across)
    {
        using var game = new WrittenWindows((Path, "", ""));
        var window = GUIManager.Instance.AddGUIObject(Path)!;
        var form = window.Owner.Parent!;
        (window.OnCreateAlignment, window.OnDestoryAlignment) = (point, point);
        UIController.ScaleOriginalFromZero(window, 0.2, 0, "linear");
        // Shrinking lasts one second and begins after two, so the scale is 1 after one second and
        // about 0.5 after two and a half.
        UIController.ScaleZero(window, 1, 2, "linear");
        Assert.Equal((0, window.Rect.X + window.Rect.Width * across), (form.LocalScale.X, form.LocalPosition.X));
        game.Wait(1);
        Assert.Equal(1, form.LocalScale.X);
        game.Wait(1.5);
        Assert.InRange(form.LocalScale.X, 0.4, 0.6);
        // The form moves by point × (1 - scale), which keeps the point still on the screen: at
        // scale 0 the form sits on the point, at 1 it is back at 0.
        Assert.Equal((window.Rect.X + window.Rect.Width * across) * (1 - form.LocalScale.X), form.LocalPosition.X, 1f);
    }
}
