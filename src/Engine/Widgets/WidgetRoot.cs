using System.Numerics;

namespace Larkon.Engine;

/// <summary>
/// The object under which all screens of widgets hang, and the rearmost panel. Its size is the one that they are designed for;
/// the origin is the middle of the screen.
/// </summary>
public sealed class WidgetRoot : Panel
{
    internal static readonly Vector2 Design = new(960, 540);

    public WidgetRoot() => Size = Design;

    /// <summary>How high the whole screen is in the widgets' units: more than the design where the screen's shape is higher.</summary>
    public float ActiveHeight => Game.Current.Screen.Y / Scale;

    /// <summary>Where a point of the virtual screen lies for the widgets.</summary>
    public Vector2 FromScreen(Vector2 point)
    {
        var fromMiddle = (point - Game.Current.Screen / 2) / Scale;
        return fromMiddle with { Y = -fromMiddle.Y };
    }

    public Vector2 ToScreen(Vector2 point) => Vector2.Transform(point, View);

    /// <summary>Leads from the widgets' world to the virtual screen.</summary>
    internal Matrix3x2 View
    {
        get
        {
            var (scale, middle) = (Scale, Game.Current.Screen / 2);
            return new Matrix3x2(scale, 0, 0, -scale, middle.X, middle.Y);
        }
    }

    /// <summary>As large as it takes to show the whole design.</summary>
    float Scale => Math.Min(Game.Current.Screen.X / Size.X, Game.Current.Screen.Y / Size.Y);

    protected internal override void OnCreated()
    {
        base.OnCreated();
        Game.Current.Widgets.Add(this);
    }

    protected internal override void OnDestroyed() => Game.Current.Widgets.Remove(this);
}
