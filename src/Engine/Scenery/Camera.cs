using System.Numerics;

namespace Larkon.Engine;

/// <summary>Shows a part of the world: everything on its layers, seen along +z. Objects with smaller z are in front.</summary>
public sealed class Camera : Component
{
    /// <summary>Half the height of the visible part, in world units.</summary>
    public float Size { get; set; } = 100;

    /// <summary>
    /// The distance at which a camera with perspective shows things as large as one without; 0 for no perspective. All conversions of positions are for this
    /// distance.
    /// </summary>
    public float Distance { get; set; }

    /// <summary>Cameras with a lower order draw first, the others over them.</summary>
    public int Order { get; set; }

    /// <summary>The layers that the camera shows, a bit for each; all by default.</summary>
    public int Layers { get; set; } = -1;

    /// <summary>The colour that fills the screen first; null keeps what earlier cameras drew.</summary>
    public Color? Background { get; set; }

    /// <summary>Whether the camera draws. One that only converts positions does not.</summary>
    public bool Draws { get; set; } = true;

    /// <summary>Offset of the drawn picture in world units, to shake it. Conversions of positions ignore it.</summary>
    public Vector2 Shake { get; set; }

    /// <summary>Transforms world coordinates into those of the virtual screen.</summary>
    public Matrix3x2 View
    {
        get
        {
            var screen = Game.Current.Screen;
            var scale = screen.Y / (2 * Size);
            var at = Owner.WorldPosition;
            return new Matrix3x2(scale, 0, 0, -scale, screen.X / 2 - at.X * scale, screen.Y / 2 + at.Y * scale);
        }
    }

    /// <summary>The transform for things at this depth; null if they are behind the camera.</summary>
    internal Matrix3x2? ViewOf(float depth)
    {
        var view = View;
        var shaken = Matrix3x2.CreateTranslation(Shake.X * view.M11, Shake.Y * view.M22);
        if (Distance == 0)
            return view * shaken;
        var away = depth - Owner.WorldPosition.Z;
        return away <= 0 ? null : view * Matrix3x2.CreateScale(Distance / away, Game.Current.Screen / 2) * shaken;
    }

    public Vector2 WorldToScreen(Vector3 world) => Vector2.Transform(new Vector2(world.X, world.Y), View);

    public Vector3 ScreenToWorld(Vector2 screen, float depth = 0)
    {
        var fromCentre = (screen - Game.Current.Screen / 2) * (2 * Size) / Game.Current.Screen.Y;
        var at = Owner.WorldPosition;
        return new Vector3(at.X + fromCentre.X, at.Y - fromCentre.Y, depth);
    }

    protected internal override void OnCreated() => Game.Current.Scenery.Cameras.Add(this);

    protected internal override void OnDestroyed() => Game.Current.Scenery.Cameras.Remove(this);
}
