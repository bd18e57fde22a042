using System.Numerics;

namespace Larkon.Client;

/// <summary>Where widgets stand that follow something on a map.</summary>
public static partial class CSUtilManager
{
    /// <summary>The place among the widgets over a place in the world, as the main camera sees it.</summary>
    public static Vector3 GetWorldToScreenPosition(Vector3 world) =>
        CSCameraManager.Instance.MainCamera is { } camera && Game.Current.Widgets.Root is { } root && root.FromScreen(camera.WorldToScreen(world)) is var place
            ? new Vector3(place, 0) : default;
}
