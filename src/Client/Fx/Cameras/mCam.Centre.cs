using System.Numerics;

namespace Larkon.Client;

/// <summary>The position of the main camera. On maps that are larger than the screen it can move, within limits.</summary>
public sealed partial class mCam
{
    const float OneScreen = 100;
    const double GlideSeconds = 1;

    static readonly Vector3 Centre = new(0, 0, -10);

    /// <summary>The limits for the centre of the view.</summary>
    public ViewRect MainCameraViewRect { get; private set; }

    public record struct ViewRect(float minX, float maxX, float minY, float maxY);

    public void SetMainCamPosCenter() => SetPosition(Centre);

    public void SetPosition(Vector3 position)
    {
        Owner.CancelTweens();
        Owner.WorldPosition = position;
    }

    /// <summary>The largest x that something on the widest map can have, in design units.</summary>
    public static int GetMaxEdgeX =>
        (int)(2 * MainScreenController.DefaultXResolution * OneScreen / (CSCameraManager.Instance.MainCamera is { Size: > 0 and var size } ? size : OneScreen));

    /// <summary>Resets the view after a map was opened.</summary>
    public void InitMainCameraSizeAndPosition()
    {
        ReSetStaticCameraSize();
        SetMainCamPosCenter();
        SetViewRectOfCamera();
    }

    /// <summary>Spreads the design over another part of the world, for objects placed before the next map opens.</summary>
    /// <param name="size">100 for a part as large as the screen, 150 for one and a half times as much.</param>
    /// <param name="x">The centre of that part.</param>
    public static void SetStaticCameraSize(float size, float x, float y)
    {
        if (CSCameraManager.Instance.StaticCamera is not { } camera)
            return;
        camera.Size = size;
        camera.Owner.WorldPosition = camera.Owner.WorldPosition with { X = x, Y = y };
    }

    /// <summary>Puts the design back to the middle of the world, and gives the view the same size.</summary>
    public static void ReSetStaticCameraSize()
    {
        SetStaticCameraSize(OneScreen, 0, 0);
        CSCameraManager.Instance.MainCamera?.Size = OneScreen;
    }

    /// <summary>Moves the view to a position, as far as the limits allow. From outside of the limits it can move back.</summary>
    public void UpdateMainCamearaPosition(Vector3 target)
    {
        Owner.CancelTweens();
        var (now, limits) = (Owner.WorldPosition, MainCameraViewRect);
        // In the mine, the centre of the first view lies outside of the limits.
        if (CSPlayer.Instance.CurBGMapState == BGMapState.BGMapS_Jewel_Dungeon)
            now = new Vector3(Math.Clamp(target.X, limits.minX, limits.maxX), Math.Clamp(target.Y, limits.minY, limits.maxY), 0);
        Owner.WorldPosition = new Vector3(Towards(now.X, target.X, limits.minX, limits.maxX), Towards(now.Y, target.Y, limits.minY, limits.maxY), Centre.Z);
    }

    /// <summary>Moves the view by a distance.</summary>
    public void UpdateMainCamearaPosition2(Vector3 by) => UpdateMainCamearaPosition(Owner.WorldPosition + by);

    /// <summary>Moves the view smoothly to an edge of the map.</summary>
    /// <param name="direction">1 for the upper edge, 2 for the left, 3 for the right, 4 for the lower one.</param>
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

    /// <summary>Moves the view in the opposite direction when the player drags the map.</summary>
    public void OnPointer(in PointerEvent e)
    {
        const float speed = 0.5f;
        var before = Owner.WorldPosition;
        if (e.Act == PointerAct.Drag && CSPlayer.Instance.PlayerSpecialState is SPECIALSTATE.None or SPECIALSTATE.GuildAgit or SPECIALSTATE.JewelDun)
            UpdateMainCamearaPosition2(new Vector3(-e.Moved.X, e.Moved.Y, 0) * speed);
        IsDragged = (IsDragged && e.Act != PointerAct.Press) || Owner.WorldPosition != before;
    }

    /// <summary>Limits where the view can move on this map. Maps without an entry are as large as the screen, so the view can't move.</summary>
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
