using System.Numerics;

namespace Larkon.Engine;

/// <summary>Everything in the world that can be seen or touched, drawn by depth through each camera.</summary>
public sealed class Scenery : IScreen, IPointerLayer
{
    /// <summary>Things farther aside from a camera, in world units, are there for another camera and not drawn.</summary>
    const float FarAside = 600;

    readonly List<Drawable> things = [];

    internal List<Camera> Cameras { get; } = [];

    internal List<BoxCollider> Colliders { get; } = [];

    internal List<Wall> Walls { get; } = [];

    internal List<SceneLight> Lights { get; } = [];

    /// <summary>The camera that shows and pans the map: the first active one that draws.</summary>
    public Camera? Main => Cameras.Find(static camera => camera.Draws && camera.Owner.IsActive);

    public void Draw(Canvas canvas)
    {
        Sort();
        Cameras.Sort(static (a, b) => a.Order - b.Order);
        var screen = new Rect(Vector2.Zero, Game.Current.Screen);
        canvas.Save();
        canvas.ClipTo(screen);
        canvas.Tint(Ambient());
        foreach (var camera in Cameras)
        {
            if (!camera.Draws || !camera.Owner.IsActive)
                continue;
            if (camera.Background is { } background)
                canvas.Fill(screen, background);
            var (depth, view) = (float.NaN, (Matrix3x2?)null);
            foreach (var thing in things)
            {
                if (!thing.IsShown || !thing.IsInScene || !thing.Owner.IsActive || (camera.Layers & 1 << thing.Owner.Layer) == 0
                    || Math.Abs(thing.Owner.World.M41 - camera.Owner.World.M41) >= FarAside)
                    continue;
                if (thing.Depth != depth)
                    (depth, view) = (thing.Depth, camera.ViewOf(thing.Depth));
                if (view is { } seen)
                    thing.Draw(canvas, seen);
            }
        }
        canvas.Restore();
        foreach (var light in Lights)
            light.DrawFlash(canvas, screen);
    }

    /// <summary>The frontmost collider under a point of the screen, seen through the main camera.</summary>
    public IPointerTarget? Hit(Vector2 point)
    {
        if (Main is not { } camera)
            return null;
        var world = camera.ScreenToWorld(point);
        BoxCollider? front = null;
        foreach (var collider in Colliders)
        {
            if (collider.IsOn && collider.Owner.IsActive && (front is null || collider.Owner.World.M43 < front.Owner.World.M43)
                && collider.Contains(new Vector2(world.X, world.Y)))
                front = collider;
        }
        return front;
    }

    /// <summary>The distance at which a straight way meets a wall: null if it meets none, 0 if it starts inside one.</summary>
    public float? LineCast(Vector2 from, Vector2 to)
    {
        float? nearest = null;
        foreach (var wall in Walls)
        {
            if (wall.Owner.IsActive && wall.Meet(from, to) is { } distance && (nearest is null || distance < nearest))
                nearest = distance;
        }
        return nearest;
    }

    internal void Add(Drawable thing) => things.Add(thing);

    internal void Remove(Drawable thing) => things.Remove(thing);

    /// <summary>Sorts the farthest first. The order hardly changes between frames, so an insertion sort is fast; it also keeps the order of ties.</summary>
    void Sort()
    {
        var widgets = Game.Current.Widgets;
        foreach (var thing in things)
            thing.ReadPlace(widgets);
        for (var i = 1; i < things.Count; i++)
        {
            var thing = things[i];
            var at = i;
            for (; at > 0 && IsBehind(thing, things[at - 1]); at--)
                things[at] = things[at - 1];
            things[at] = thing;
        }
    }

    static bool IsBehind(Drawable a, Drawable b) => a.Depth != b.Depth ? a.Depth > b.Depth : a.SortingOrder < b.SortingOrder;

    Color Ambient()
    {
        var color = Color.White;
        foreach (var light in Lights)
        {
            if (light.Owner.IsActive)
                color = color.Times(light.Shade);
        }
        return color;
    }
}
