using System.Numerics;

namespace Larkon.Client;

/// <summary>
/// The cameras of the present scene. The main camera moves, the static one doesn't. Conversions use the static one,
/// so that a place on the map doesn't depend on the view. The y of screen positions counts up from the lower edge.
/// </summary>
public sealed partial class CSCameraManager
{
    /// <summary>The size of a design unit in the world.</summary>
    public const float WorldUnit = 200f / MainScreenController.DefaultYResolution;

    public static CSCameraManager Instance => Singleton<CSCameraManager>.Instance;

    public Camera? MainCamera { get; private set; }

    /// <summary>The main camera, if the scene has no static one.</summary>
    public Camera? StaticCamera { get; private set; }

    /// <summary>Shows the effects around x = -1000 in front of everything else.</summary>
    public Camera? EffectCamera { get; private set; }

    /// <summary>The camera of the battle's background, set by the battle; null outside of battles.</summary>
    public Camera? BGCamera { get; set; }

    public mCam? MCam { get; private set; }

    public Vector3 GetMainCameraPosition => MainCamera?.Owner.WorldPosition ?? default;

    /// <summary>Finds the cameras of a scene that has just been created.</summary>
    public void SetCamera()
    {
        MainCamera = Find("Main Camera");
        StaticCamera = Find("Static Camera") ?? MainCamera;
        EffectCamera = Find("EffectCamera");
        MCam = MainCamera?.Owner.Get<mCam>();

        static Camera? Find(string name) => Game.Current.Scene.Find(name)?.Get<Camera>();
    }

    public void Release() => (MainCamera, StaticCamera, EffectCamera, BGCamera, MCam) = (null, null, null, null, null);

    /// <summary>Makes an object move together with the main camera.</summary>
    public void Attached_MainCamera(SceneObject thing)
    {
        if (MainCamera is { } camera)
            thing.SetParent(camera.Owner);
    }

    /// <summary>Converts a world position to the screen. The z stays as it is.</summary>
    public Vector3 ConvertWorldToScreen(Vector3 world) =>
        StaticCamera?.WorldToScreen(world) is { } point ? new Vector3(point.X, Game.Current.Screen.Y - point.Y, world.Z) : world;

    /// <summary>Converts a world position, as the main camera shows it, to the coordinates of the widgets.</summary>
    public Vector3 GetWorldToScreenPosition(Vector3 world) =>
        MainCamera is { } camera && Game.Current.Widgets.Root is { } root && root.FromScreen(camera.WorldToScreen(world)) is var place
            ? new Vector3(place, 0) : default;

    /// <summary>Converts a screen position to the world.</summary>
    public Vector3 GetWorldPosFromPixelPosNoRelative(float x, float y, float depth) =>
        StaticCamera?.ScreenToWorld(new Vector2(x, Game.Current.Screen.Y - y), depth) ?? new Vector3(0, 0, depth);

    /// <summary>Converts a design position to the world. Its y counts up, too: for values that count down, pass 720 - y.</summary>
    public Vector3 GetWorldPosFromPixelPos(float x, float y, float depth)
    {
        var screen = MainScreenController.Instance;
        return GetWorldPosFromPixelPosNoRelative(screen.GetXLength(x), screen.GetYLength(y), depth);
    }

    /// <summary>Puts an object at a design position.</summary>
    public void SetGOPixelToWorldPos(SceneObject thing, float x, float y, float depth) =>
        thing.WorldPosition = GetWorldPosFromPixelPos(x, y, depth);

    /// <summary>Fades the view in from a colour.</summary>
    public void MainCamera_FadeIn(Color color) => MCam?.MainCamera_FadeIn(color);

    /// <summary>Shows or hides the picture that dims the view.</summary>
    public void Set_EnableDisPlay(bool flag)
    {
        MCam?.Overlay?.SetActive_FadeTexture(flag);
        CSParticleEffectMgr.Instance.ShowFire(!flag); // the camera for effects draws it in front of the picture
    }
}
