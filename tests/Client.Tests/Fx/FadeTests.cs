/*
 * Checks what changes colour or light over time: the overlay that covers the view in a fade,
 * tinted lights, lightning, and pictures that fade in. The constructor loads a scene because the
 * overlay belongs to its main camera. Some tests call the fade steps directly and count them,
 * others let game time pass.
 */
using Larkon.Engine;

namespace Larkon.Client.Tests;

public sealed class FadeTests : IDisposable
{
    readonly TestGame game = new();

    public FadeTests()
    {
        game.Game.Scene.Load("Sample");
        game.Step();
    }

    public void Dispose() => game.Dispose();

    static CS3DImage Overlay => CSCameraManager.Instance.MCam!.Overlay!;

    [Fact]
    public void A_fade_goes_on_by_a_part_of_what_is_left()
    {
        Overlay.Set_FadeInTexture(true, Color.Black, CSColors.FadeInColorblack);
        // Tuples are evaluated from left to right, so the fade has run to its end before IsActive
        // is read. Fading in switches the overlay off afterwards.
        Assert.Equal((145, false), (StepsOf(Overlay.SetFadeInColor), Overlay.Owner.IsActive));
        Overlay.Set_FadeInTexture(true, CSColors.FadeInColorblack, CSColors.DisableColor);
        // Fading out takes 181 steps and leaves the overlay active in its final colour.
        Assert.Equal((181, true, CSColors.DisableColor), (StepsOf(Overlay.SetFadeOutColor), Overlay.Owner.IsActive, Overlay.Color));

        static int StepsOf(Func<bool> step)
        {
            // Counting starts at 1 because the call that returns false is a step too.
            var steps = 1;
            while (step())
                steps++;
            return steps;
        }
    }

    [Fact]
    public void A_view_that_comes_back_in_the_middle_of_its_fade_begins_again_in_the_dark()
    {
        var camera = CSCameraManager.Instance;
        camera.MainCamera_FadeIn(Color.White);
        camera.MainCamera_FadeIn(Color.Black);
        game.Wait(0.7);
        Assert.Equal(Color.White, Overlay.Color);
        game.Wait(1);
        Assert.InRange(Overlay.Color.A, 50, 200);

        // Switching the camera's object off and on starts the fade again from full black, the
        // colour asked for last.
        camera.MainCamera!.Owner.ActiveSelf = false;
        camera.MainCamera.Owner.ActiveSelf = true;
        Assert.Equal(Color.Black, Overlay.Color);
        // 0.8 seconds of standing still, then the 145 steps counted above at 60 a second, and a
        // little to spare.
        game.Wait(0.8 + 145 / 60.0 + 0.1);
        Assert.False(Overlay.Owner.IsActive);
    }

    [Fact]
    public void A_tinted_light_gets_its_own_colour_back()
    {
        var lamp = new SceneObject("lamp");
        var light = lamp.Add(new SceneLight { Color = Color.Parse("ffd9a0") });
        lamp.Add<LightController>().ColorTo(Color.Black, 1, "linear");
        game.Wait(0.9);
        // After 0.9 of 1 second about a tenth of the red is left, roughly 25 of 255.
        Assert.InRange(light.Color.R, 1, 60);
        // Once the time is over the light returns to its own colour and does not stay black.
        game.Wait(0.2);
        Assert.Equal("ffd9a0ff", $"{light.Color}");
    }

    [Fact]
    public void Lightning_flickers_after_a_pause_and_leaves_the_light_as_it_was()
    {
        var cloud = new SceneObject("cloud");
        var light = cloud.Add<SceneLight>();
        cloud.Add<ESS_LightControl>();
        game.Wait(1.9);
        Assert.Equal(1, light.Intensity);
        // The flash must begin between 1.9 and 3.1 seconds after the start. From then on the light
        // changes from one step to the next, so the test goes on in single steps.
        game.Until(() => light.Intensity > 1, seconds: 1.2);
        game.Step();
        Assert.Equal(1, light.Intensity);
        game.Step();
        Assert.Equal(3.5f, light.Intensity);
        game.Wait(0.6);
        Assert.Equal(1, light.Intensity);
    }

    [Fact]
    public void A_picture_lies_where_a_control_of_the_same_place_would()
    {
        var picture = ResourceMgr.Load_3DImange_FadeIn("Img/icons/castle", 100, 50, 4, 0, 0, delay: 0.5);
        var half = picture.Size / 2;
        // WorldPosition is the picture's centre, so half its size leads to the upper left corner.
        var corner = picture.Owner.WorldPosition + new System.Numerics.Vector3(-half.X, half.Y, 0);
        // Controls count Y from the top and screen places from the bottom: 720 - 50 = 670.
        Assert.Equal((100f, 670f, 4f), Rounded(CSCameraManager.Instance.ConvertWorldToScreen(corner)));
        Assert.Equal(0, picture.Color.A);
        game.Wait(1.6);
        Assert.Equal(Color.White, picture.Color);

        static (float, float, float) Rounded(System.Numerics.Vector3 at) => (MathF.Round(at.X, 2), MathF.Round(at.Y, 2), at.Z);
    }
}
