/*
 * Shows or hides a pad of arrows attached to the main camera. The first call that shows it builds
 * the pad and its arrows; later calls find it by name among the camera's children and only switch
 * it. A click on an arrow goes to Move, which passes the arrow's number to the camera.
 */
using System.Numerics;

namespace Larkon.Client;

/// <summary>Four arrows in front of the main camera that move it over the map. Not on phones, where the player drags the map.</summary>
static class DirectionPad
{
    const string Name = "KXJoysticRoot";
    const string Path = $"Utils/{Name}";
    const float FromMiddle = 32 * CSCameraManager.WorldUnit;

    /// <summary>Beside the chat.</summary>
    static readonly Vector2 Place = new(476, 602);

    static readonly Color Dark = new(205, 175, 130);

    /// <summary>
    /// Searched for each time instead of being stored, so a different main camera without a pad
    /// gets a new one.
    /// </summary>
    static SceneObject? Pad => CSCameraManager.Instance.MainCamera?.Owner.Children.FirstOrDefault(child => child.Name == Name);

    public static void Set_JoysticSprite(bool isActive)
    {
        if (GlobalConfig.Instance.IsMobile)
            return;
        // Hiding a pad that doesn't exist does not build one.
        var pad = Pad ?? (isActive ? Make() : null);
        pad?.ActiveSelf = isActive;
    }

    static SceneObject? Make()
    {
        if (SpriteFactory.Instance.AllocSprite(Path) is not { } made)
            return null;
        // Pad searches for exactly this name. Without it, each call to show the pad would build
        // another.
        made.Name = Name;
        // Place counts its height from the other edge, hence the subtraction: on a screen 720
        // high, 602 becomes 118.
        CSCameraManager.Instance.SetGOPixelToWorldPos(made, Place.X, MainScreenController.DefaultYResolution - Place.Y, -6);
        CSCameraManager.Instance.Attached_MainCamera(made);
        for (var arrow = 1; arrow <= 4; arrow++)
            AddArrow(made, arrow);
        return made;
    }

    /// <param name="number">1 up, 2 left, 3 right, 4 down.</param>
    static void AddArrow(SceneObject pad, int number)
    {
        // The unturned picture points up, so left needs a quarter turn counterclockwise and right
        // one clockwise.
        var (way, turn) = number switch { 1 => (Vector3.UnitY, 0), 2 => (-Vector3.UnitX, 90), 3 => (Vector3.UnitX, -90), _ => (-Vector3.UnitY, 180) };
        if (SpriteFactory.Instance.AllocSprite(Path + "/Joystick") is not { } made)
            return;
        made.Name = $"Joystick_0{number}";
        // The parent comes first, because the position set next is relative to the pad.
        made.SetParent(pad, keepPlace: false);
        (made.LocalPosition, made.LocalRotation) = (way * FromMiddle - Vector3.UnitZ, new Vector3(0, 0, turn));
        var arrow = made.Add<CSObjectSprite>();
        (arrow.SPType, arrow.Par1) = (SpriteObjectType.SPOT_JoyStic, number);
        arrow.Set_CharacterObjectEventHandler();
        arrow.Sprite!.Color = Dark;
        arrow.Lit += isOn => arrow.Sprite!.Color = isOn ? Color.White : Dark;
    }

    [OnSpriteClicked(SpriteObjectType.SPOT_JoyStic)]
    static void Move(long arrow) => CSCameraManager.Instance.MCam?.Test_SetMovePosition(arrow);
}
