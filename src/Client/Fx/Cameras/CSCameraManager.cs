using System.Numerics;

namespace Larkon.Client;

/// <summary>
/// Knows the cameras of the present scene. The main one shows it and pans, the static one stays where it is: all conversions go
/// through it, so that a place on the map does not depend on the view. Screen positions count upwards from the lower edge.
/// </summary>
public sealed partial class CSCameraManager
{
    /// <summary>How large a unit of the design is in the world.</summary>
    public const float WorldUnit = 200f / MainScreenController.DefaultYResolution;

    public static CSCameraManager Instance => Singleton<CSCameraManager>.Instance;

    public Camera? MainCamera { get; private set; }

    /// <summary>The main camera stands in for it where a scene has none.</summary>
    public Camera? StaticCamera { get; private set; }

    /// <summary>Shows, over everything, the effects that are placed around x = -1000.</summary>
    public Camera? EffectCamera { get; private set; }

    /// <summary>The camera of the battle's background, while there is one. The battle sets it.</summary>
    public Camera? BGCamera { get; set; }

    public mCam? MCam { get; private set; }

    public Vector3 GetMainCameraPosition => MainCamera?.Owner.WorldPosition ?? default;

    /// <summary>Looks for the cameras of a scene that has just been made.</summary>
    public void SetCamera()
    {
        MainCamera = Find("Main Camera");
        StaticCamera = Find("Static Camera") ?? MainCamera;
        EffectCamera = Find("EffectCamera");
        MCam = MainCamera?.Owner.Get<mCam>();

        static Camera? Find(string name) => Game.Current.Scene.Find(name)?.Get<Camera>();
    }

    public void Release() => (MainCamera, StaticCamera, EffectCamera, BGCamera, MCam) = (null, null, null, null, null);

    /// <summary>Lets an object move with the view.</summary>
    public void Attached_MainCamera(SceneObject thing)
    {
        if (MainCamera is { } camera)
            thing.SetParent(camera.Owner);
    }

    /// <summary>The screen point over a place in the world, with the place's own depth.</summary>
    public Vector3 ConvertWorldToScreen(Vector3 world) =>
        StaticCamera?.WorldToScreen(world) is { } point ? new Vector3(point.X, Game.Current.Screen.Y - point.Y, world.Z) : world;

    /// <summary>The place among the widgets over a place in the world, as the main camera sees it.</summary>
    public Vector3 GetWorldToScreenPosition(Vector3 world) =>
        MainCamera is { } camera && Game.Current.Widgets.Root is { } root && root.FromScreen(camera.WorldToScreen(world)) is var place
            ? new Vector3(place, 0) : default;

    /// <summary>The place in the world under a screen point.</summary>
    public Vector3 GetWorldPosFromPixelPosNoRelative(float x, float y, float depth) =>
        StaticCamera?.ScreenToWorld(new Vector2(x, Game.Current.Screen.Y - y), depth) ?? new Vector3(0, 0, depth);

    /// <summary>The place in the world of a point of the design. Its y counts upwards too: tables that count down give 720 - y.</summary>
    public Vector3 GetWorldPosFromPixelPos(float x, float y, float depth)
    {
        var screen = MainScreenController.Instance;
        return GetWorldPosFromPixelPosNoRelative(screen.GetXLength(x), screen.GetYLength(y), depth);
    }

    /// <summary>Puts an object to a point of the design.</summary>
    public void SetGOPixelToWorldPos(SceneObject thing, float x, float y, float depth) =>
        thing.WorldPosition = GetWorldPosFromPixelPos(x, y, depth);

    /// <summary>Lets the view come out of a colour.</summary>
    public void MainCamera_FadeIn(Color color) => MCam?.MainCamera_FadeIn(color);

    /// <summary>Dims the view, or ends that.</summary>
    public void Set_EnableDisPlay(bool flag) => MCam?.Overlay?.SetActive_FadeTexture(flag);
}
