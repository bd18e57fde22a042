using System.Numerics;

namespace Larkon.Engine;

/// <summary>
/// The object that all screens of widgets hang below, and the rearmost panel. Its size
/// is the one that they are designed for; the origin is the middle of the screen.
/// </summary>
public sealed class WidgetRoot : Panel
{
    internal static readonly Vector2 Design = new(960, 540);

    public WidgetRoot() => Size = Design;

    /// <summary>The height of the whole screen in the widgets' units. It is more than that of the design if the screen is higher than 16:9.</summary>
    public float ActiveHeight => Game.Current.Screen.Y / Scale;

    /// <summary>Converts a point of the virtual screen to the widgets' coordinates.</summary>
    public Vector2 FromScreen(Vector2 point)
    {
        var fromMiddle = (point - Game.Current.Screen / 2) / Scale;
        return fromMiddle with { Y = -fromMiddle.Y };
    }

    public Vector2 ToScreen(Vector2 point) => Vector2.Transform(point, View);

    /// <summary>Transforms the coordinates of the widgets' world into those of the virtual screen.</summary>
    internal Matrix3x2 View
    {
        get
        {
            var (scale, middle) = (Scale, Game.Current.Screen / 2);
            return new Matrix3x2(scale, 0, 0, -scale, middle.X, middle.Y);
        }
    }

    /// <summary>The largest scale at which the whole design is visible.</summary>
    float Scale => Math.Min(Game.Current.Screen.X / Size.X, Game.Current.Screen.Y / Size.Y);

    protected internal override void OnCreated()
    {
        base.OnCreated();
        Game.Current.Widgets.Add(this);
    }

    protected internal override void OnDestroyed() => Game.Current.Widgets.Remove(this);
}
