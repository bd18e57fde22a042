using System.Numerics;

namespace Larkon.Client;

/// <summary>
/// The camera movements of a battle. The main camera moves freely, that of the background only sideways.
/// If one of them is missing, neither moves. All durations are multiplied by the battle's pace.
/// </summary>
public sealed partial class CSCameraManager
{
    /// <summary>Arrives together with the last missile.</summary>
    public void Move_BSRangeMove1st_Type1(Vector3 target, float backgroundX, double finMoveTime, double pace) =>
        Move(target, backgroundX, (finMoveTime - 0.25) * pace, 0.25 * pace, "easeInOutCubic");

    /// <summary>Follows the attackers who run to the enemy.</summary>
    public void Move_BSMeleeMove1st_Type1(Vector3 target, float backgroundX, double ordMoveTime, double delayMoveTime, double pace) =>
        Move(target, backgroundX, (delayMoveTime + 0.1) * pace, (ordMoveTime - 0.1) * pace, "easeInQuad");

    /// <summary>Follows the attackers of a counter-attack or a second attack.</summary>
    public void Move_BSMeleeMove2nd_Type1(Vector3 target, float backgroundX, double pace) =>
        Move(target, backgroundX, 0.3 * pace, 0.3 * pace, "easeInOutCubic");

    /// <summary>Moves to the side whose turn it is. Earlier movements are cancelled.</summary>
    public void Move_ProcessBattleCameraOnNewTurn(Vector3 target, float backgroundX)
    {
        if (!MainCamera.Exists() || !BGCamera.Exists())
            return;
        MainCamera.Owner.CancelTweens();
        BGCamera.Owner.CancelTweens();
        Move(target, backgroundX, 0, 0.25, "easeOutQuad");
    }

    /// <summary>Shakes the view up and down, with decreasing strength.</summary>
    /// <param name="amount">The distance at the beginning, in world units.</param>
    public void Move_Shake(float amount, double seconds, string ease)
    {
        const double turnsInSecond = 30;
        if (!MainCamera.Exists() || !BGCamera.Exists())
            return;
        var (main, background, began) = (MainCamera, BGCamera, Game.Current.Time.Now);
        main.Owner.Tween(amount, 0f, seconds, left =>
        {
            var isUp = (int)((Game.Current.Time.Now - began) * turnsInSecond) % 2 == 0;
            main.Shake = background.Shake = new Vector2(0, isUp ? left : -left);
        }, ease);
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
