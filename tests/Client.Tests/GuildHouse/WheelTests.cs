/*
 * Checks that a rotating picture, built from a line of window markup, keeps turning until it is
 * told its result, then stops at that angle and reports it once through Settled.
 */
namespace Larkon.Client.Tests;

public sealed class WheelTests
{
    [Theory]
    [InlineData(100)]
    [InlineData(180)]
    [InlineData(250)]
    public void A_wheel_runs_until_it_knows_its_result_and_settles_there(float result)
    {
        const string path = "GUI/Wheel";
        using var game = new WrittenWindows((path, "", "<PnxDrawTexture name='PIC_Wheel' rect='50 60 100 100'><KXRotaionAction /></PnxDrawTexture>"));
        ZPGUIManager.GUIManager.Instance.AddGUIObject(path);
        game.Wait(0);
        var picture = game.Get<PnxDrawTexture>("PIC_Wheel");
        var wheel = picture.Owner.Get<KXRotaionAction>()!;
        var settled = 0;
        wheel.Settled += () => settled++;

        wheel.OnStartRotate();
        game.Wait(5);
        Assert.Equal(0, settled);
        wheel.OnStopRotate(result);
        game.Wait(10);
        Assert.Equal(1, settled);
        // Only the angle within a turn counts, so 610 is as good as 250, give or take a degree.
        Assert.Equal(result, picture.RotAngle % 360, tolerance: 1.01f);
    }
}
