using System.Numerics;

namespace Larkon.Client;

/// <summary>How near something is to a troop. What counts is where they are seen, in whole units of the world.</summary>
public sealed partial class DunTroopsObject
{
    public bool IsInRange(DunTroopsObject? target, int range) => target != null && DungeonManager.DistanceOf(this, target) <= range;

    /// <summary>The same for a point of the design.</summary>
    public bool IsInRangeInScreenPos(long x, long y, int range)
    {
        var way = CSLocalMapViewController.GetTObjectPosition(this)
            - CSCameraManager.Instance.GetWorldPosFromPixelPos(x, MainScreenController.DefaultYResolution - y, 0);
        return (int)new Vector2(way.X, way.Y).Length() <= range;
    }
}
