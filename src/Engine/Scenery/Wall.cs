using System.Numerics;

namespace Larkon.Engine;

/// <summary>An invisible rectangle in the world that blocks the way. Its sides are parallel to the axes.</summary>
public sealed class Wall : Behaviour
{
    public Vector2 Size { get; set; } = Vector2.One;

    /// <summary>The distance at which a way first meets the wall: 0 if it begins inside, null if it misses the wall.</summary>
    public float? Meet(Vector2 from, Vector2 to)
    {
        var world = Owner.World;
        var centre = new Vector2(world.M41, world.M42);
        var half = Vector2.Abs(Size * new Vector2(world.M11, world.M22)) / 2;
        var way = to - from;
        var (enter, leave) = (0f, 1f);
        for (var axis = 0; axis < 2; axis++)
        {
            var (low, high) = (centre[axis] - half[axis] - from[axis], centre[axis] + half[axis] - from[axis]);
            if (way[axis] == 0)
            {
                if (low > 0 || high < 0)
                    return null;
                continue;
            }
            var (a, b) = (low / way[axis], high / way[axis]);
            enter = Math.Max(enter, Math.Min(a, b));
            leave = Math.Min(leave, Math.Max(a, b));
        }
        return enter <= leave ? enter * way.Length() : null;
    }

    protected internal override void OnCreated() => Game.Current.Scenery.Walls.Add(this);

    protected internal override void OnDestroyed() => Game.Current.Scenery.Walls.Remove(this);
}
