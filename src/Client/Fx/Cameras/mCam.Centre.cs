using System.Numerics;

namespace Larkon.Client;

/// <summary>Where the main camera stands. A map that is larger than the screen lets it travel, within limits.</summary>
public sealed partial class mCam
{
    const float OneScreen = 100;
    const double GlideSeconds = 1;

    static readonly Vector3 Centre = new(0, 0, -10);

    /// <summary>Between which points the camera's middle may move.</summary>
    public ViewRect MainCameraViewRect { get; private set; }

    public record struct ViewRect(float minX, float maxX, float minY, float maxY);

    public void SetMainCamPosCenter() => SetPosition(Centre);

    public void SetPosition(Vector3 position)
    {
        Owner.CancelTweens();
        Owner.WorldPosition = position;
    }

    /// <summary>How far to the right something on the widest map can be, in units of the design.</summary>
    public static int GetMaxEdgeX =>
        (int)(2 * MainScreenController.DefaultXResolution * OneScreen / (CSCameraManager.Instance.MainCamera is { Size: > 0 and var size } ? size : OneScreen));

    /// <summary>Shows a map that has just been opened, from its middle.</summary>
    public void InitMainCameraSizeAndPosition()
    {
        ReSetStaticCameraSize();
        SetMainCamPosCenter();
        SetViewRectOfCamera();
    }

    /// <summary>Spreads the design over another part of the world, for what is placed there until the next map opens.</summary>
    /// <param name="size">100 for as much as one screen shows, 150 for half as much again.</param>
    /// <param name="x">Where its middle lies.</param>
    public static void SetStaticCameraSize(float size, float x, float y)
    {
        if (CSCameraManager.Instance.StaticCamera is not { } camera)
            return;
        camera.Size = size;
        camera.Owner.WorldPosition = camera.Owner.WorldPosition with { X = x, Y = y };
    }

    /// <summary>Lets the design be the middle of the world, and the view as large as it.</summary>
    public static void ReSetStaticCameraSize()
    {
        SetStaticCameraSize(OneScreen, 0, 0);
        CSCameraManager.Instance.MainCamera?.Size = OneScreen;
    }

    /// <summary>Moves with a finger or with one's own troop. Who stands outside of the limits may come back.</summary>
    public void UpdateMainCamearaPosition(Vector3 target)
    {
        Owner.CancelTweens();
        var (now, limits) = (Owner.WorldPosition, MainCameraViewRect);
        // The middle of the first screen lies beyond the limits of the mine.
        if (CSPlayer.Instance.CurBGMapState == BGMapState.BGMapS_Jewel_Dungeon)
            now = new Vector3(Math.Clamp(target.X, limits.minX, limits.maxX), Math.Clamp(target.Y, limits.minY, limits.maxY), 0);
        Owner.WorldPosition = new Vector3(Towards(now.X, target.X, limits.minX, limits.maxX), Towards(now.Y, target.Y, limits.minY, limits.maxY), Centre.Z);
    }

    /// <summary>Moves by so much.</summary>
    public void UpdateMainCamearaPosition2(Vector3 by) => UpdateMainCamearaPosition(Owner.WorldPosition + by);

    /// <summary>Glides to an edge of the map: the upper one, the left, the right or the lower.</summary>
    /// <param name="direction">1 to 4.</param>
    public void Test_SetMovePosition(long direction)
    {
        var (now, limits) = (Owner.WorldPosition, MainCameraViewRect);
        Owner.CancelTweens();
        Owner.MoveTo(direction switch
        {
            1 => now with { Y = limits.maxY },
            2 => now with { X = limits.minX },
            3 => now with { X = limits.maxX },
            4 => now with { Y = limits.minY },
            _ => now,
        }, GlideSeconds, "easeOutExpo");
    }

    /// <summary>Whether the view has moved since the pointer was pressed: then its release is no click.</summary>
    public bool IsDragged { get; private set; }

    /// <summary>A hand that drags the map moves the view the other way.</summary>
    public void OnPointer(in PointerEvent e)
    {
        const float speed = 0.5f;
        var before = Owner.WorldPosition;
        if (e.Act == PointerAct.Drag && CSPlayer.Instance.PlayerSpecialState is SPECIALSTATE.None or SPECIALSTATE.GuildAgit or SPECIALSTATE.JewelDun)
            UpdateMainCamearaPosition2(new Vector3(-e.Moved.X, e.Moved.Y, 0) * speed);
        IsDragged = (IsDragged && e.Act != PointerAct.Press) || Owner.WorldPosition != before;
    }

    /// <summary>Most maps are as large as the screen.</summary>
    void SetViewRectOfCamera() => MainCameraViewRect = CSPlayer.Instance.CurBGMapState switch
    {
        BGMapState.BGMapS_Guild_House => new(0, 320, -200, 0),
        BGMapState.BGMapS_Guild_Chaos => new(0, 160, -100, 0),
        BGMapState.BGMapS_Jewel_Dungeon => new(-2, 408, -174, -10),
        _ => default,
    };

    static float Towards(float now, float target, float least, float most) =>
        target < now ? Math.Max(target, Math.Min(least, now)) : Math.Min(target, Math.Max(most, now));
}
