/*
 * Checks CSCameraManager and its MCam: converting between design pixels and world places, keeping
 * the view on the map, and the moves of battles and shakes. The constructor loads a scene, steps
 * once and then hooks in a background camera, so each test starts from a fresh game. Moves run on
 * game time, and the tests look at positions after waiting.
 */
using System.Numerics;
using Larkon.Engine;

namespace Larkon.Client.Tests;

public sealed class CameraTests : IDisposable
{
    readonly TestGame game = new();
    readonly CSCameraManager cameras;
    readonly SceneObject background;

    public CameraTests()
    {
        game.Game.Scene.Load("Sample");
        game.Step();
        cameras = CSCameraManager.Instance;
        // The place matters later: battle moves change X of this camera, while its Y of 3 and Z of
        // 1 must stay.
        background = new SceneObject("BG Camera") { LocalPosition = new Vector3(0, 3, 1) };
        cameras.BGCamera = background.Add(new Camera { Draws = false });
    }

    public void Dispose() => game.Dispose();

    SceneObject Main => cameras.MainCamera!.Owner;

    /// <summary>
    /// 1152 by 720 pixels cover 320 by 200 units, so 3.6 pixels make one unit. The middle, 576 and
    /// 360, is the world's origin.
    /// </summary>
    [Theory]
    [InlineData(576, 360, 0, 0)]
    [InlineData(0, 0, -160, -100)]
    [InlineData(1152, 720, 160, 100)]
    public void Places_of_the_design_do_not_move_with_the_view(float x, float y, float worldX, float worldY)
    {
        // The camera is moved away first, because a conversion that used its position would still
        // pass at the origin.
        Main.LocalPosition = new Vector3(70, 20, -10);
        Assert.Equal(new Vector3(worldX, worldY, 10), cameras.GetWorldPosFromPixelPos(x, y, 10));
        Assert.Equal(new Vector3(x, y, 10), cameras.ConvertWorldToScreen(new Vector3(worldX, worldY, 10)));
    }

    /// <summary>
    /// Limits depend on the map: the city does not move at all, while the guild house stops at 320
    /// to the right and 200 down. A value within the limits, such as 40, is kept.
    /// </summary>
    [Theory]
    [InlineData(BGMapState.BGMapS_MYCity, 500, 500, 0, 0)]
    [InlineData(BGMapState.BGMapS_Guild_House, 500, 500, 320, 0)]
    [InlineData(BGMapState.BGMapS_Guild_House, 40, -500, 40, -200)]
    [InlineData(BGMapState.BGMapS_Jewel_Dungeon, -50, -300, -2, -174)]
    public void The_view_stays_on_the_map(BGMapState map, float toX, float toY, float x, float y)
    {
        CSPlayer.Instance.CurBGMapState = map;
        // The limits are set up for the current map, so the map has to be chosen before this call.
        cameras.MCam!.InitMainCameraSizeAndPosition();
        cameras.MCam.UpdateMainCamearaPosition(new Vector3(toX, toY, 0));
        Assert.Equal(new Vector3(x, y, -10), Main.WorldPosition);
    }

    [Fact]
    public void An_arrow_lets_the_view_glide_until_a_hand_takes_it()
    {
        CSPlayer.Instance.CurBGMapState = BGMapState.BGMapS_Guild_Chaos;
        cameras.MCam!.InitMainCameraSizeAndPosition();
        cameras.MCam.Test_SetMovePosition(3);
        game.Wait(0.1);
        Assert.InRange(Main.WorldPosition.X, 1, 159);
        // The glide is still under way here. If it were not stopped, X would have moved on from 20
        // a second later.
        cameras.MCam.UpdateMainCamearaPosition(new Vector3(20, 0, 0));
        game.Wait(1);
        Assert.Equal(20, Main.WorldPosition.X);
        cameras.MCam.Test_SetMovePosition(4);
        game.Wait(1.1);
        Assert.Equal(new Vector3(20, -100, -10), Main.WorldPosition);
    }

    [Fact]
    public void A_new_turn_calls_the_cameras_back_from_any_move()
    {
        cameras.Move_BSRangeMove1st_Type1(new Vector3(75, -18, -10), 4.5f, finMoveTime: 1, pace: 0.5);
        game.Wait(0.35);
        // The move begins with a pause: nothing has changed after 0.35 seconds, but the camera is
        // on its way by 0.45.
        Assert.Equal(0, Main.LocalPosition.X);
        game.Wait(0.1);
        Assert.InRange(Main.LocalPosition.X, 1, 74);

        // The first move is still running. The new one must replace it, or both would pull at the
        // same camera.
        cameras.Move_ProcessBattleCameraOnNewTurn(new Vector3(-75, -18, -10), -4.5f);
        game.Wait(0.3);
        Assert.Equal((new Vector3(-75, -18, -10), new Vector3(-4.5f, 3, 1)), (Main.LocalPosition, background.LocalPosition));
    }

    [Fact]
    public void A_shaken_view_comes_to_rest_where_it_was()
    {
        cameras.Move_Shake(5, 0.5, "easeOutQuad");
        game.Wait(0.1);
        Assert.NotEqual(0, cameras.MainCamera!.Shake.Y);
        // The shake is an offset beside the position, so the position never changes and there is
        // nothing to restore.
        Assert.Equal(new Vector3(0, 0, -10), Main.LocalPosition);
        game.Wait(0.5);
        Assert.Equal(Vector2.Zero, cameras.MainCamera.Shake);
    }
}
