using System.Numerics;

namespace Larkon.Client;

/// <summary>
/// The moves of a battle: the main camera goes to a place, the background's only sideways. Without both nothing moves. All times
/// are multiplied by the battle's pace.
/// </summary>
public sealed partial class CSCameraManager
{
    /// <summary>Arrives with the last shot.</summary>
    public void Move_BSRangeMove1st_Type1(Vector3 target, float backgroundX, double finMoveTime, double pace) =>
        Move(target, backgroundX, (finMoveTime - 0.25) * pace, 0.25 * pace, "easeInOutCubic");

    /// <summary>Goes along with those who storm ahead.</summary>
    public void Move_BSMeleeMove1st_Type1(Vector3 target, float backgroundX, double ordMoveTime, double delayMoveTime, double pace) =>
        Move(target, backgroundX, (delayMoveTime + 0.1) * pace, (ordMoveTime - 0.1) * pace, "easeInQuad");

    /// <summary>Turns to the side whose turn it is, whatever else was under way.</summary>
    public void Move_ProcessBattleCameraOnNewTurn(Vector3 target, float backgroundX)
    {
        MainCamera?.Owner.CancelTweens();
        BGCamera?.Owner.CancelTweens();
        Move(target, backgroundX, 0, 0.25, "easeOutQuad");
    }

    /// <summary>Shakes the view, less and less.</summary>
    /// <param name="amount">How far it is thrown at first, in world units.</param>
    public void Move_Shake(Vector2 amount, double seconds, string ease)
    {
        if (!MainCamera.Exists() || !BGCamera.Exists())
            return;
        foreach (var camera in new[] { MainCamera, BGCamera })
        {
            camera.Owner.Tween(1f, 0f, seconds, left =>
                camera.Shake = amount * left * new Vector2(Game.Current.Random.NextSingle() * 2 - 1, Game.Current.Random.NextSingle() * 2 - 1), ease);
        }
    }

    void Move(Vector3 target, float backgroundX, double delay, double seconds, string ease)
    {
        if (!MainCamera.Exists() || !BGCamera.Exists())
            return;
        MainCamera.Owner.MoveTo(target, seconds, ease, delay);
        var background = BGCamera.Owner;
        background.MoveTo(background.LocalPosition with { X = backgroundX }, seconds, ease, delay);
    }
}
