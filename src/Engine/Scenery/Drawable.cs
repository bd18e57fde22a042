using System.Numerics;

namespace Larkon.Engine;

/// <summary>A component that can be seen in the world.</summary>
public abstract class Drawable : Component
{
    public Color Color { get; set; } = Color.White;

    public Blend Blend { get; set; }

    /// <summary>The order among things at the same depth: higher ones are in front.</summary>
    public int SortingOrder { get; set; }

    /// <summary>Whether it is drawn. It still runs when it is not.</summary>
    public bool IsShown { get; set; } = true;

    /// <summary>Whether something on the screen shows it, such as a picture in a window. Cameras don't draw it then.</summary>
    public bool IsOnScreen { get; set; }

    /// <summary>Whether this is a background animation, such as weather, clouds or smoke: see <see cref="DrawCommand.IsAmbient"/>.</summary>
    public bool IsAmbient { get; set; }

    internal float Depth { get; private set; }

    /// <summary>Whether cameras draw it. Widgets draw what hangs among them.</summary>
    internal bool IsInScene { get; private set; }

    /// <summary>Draws the thing around its own origin, in its own units, with y downwards.</summary>
    protected abstract void Draw(Canvas canvas);

    protected internal override void OnCreated() => Game.Current.Scenery.Add(this);

    protected internal override void OnDestroyed() => Game.Current.Scenery.Remove(this);

    internal void ReadPlace(WidgetLayer widgets) => (Depth, IsInScene) = (Owner.World.M43, !IsOnScreen && !widgets.Holds(Owner));

    internal void Draw(Canvas canvas, Matrix3x2 view)
    {
        canvas.IsAmbient = IsAmbient;
        canvas.Draw(this, Owner.Flat * view, static (thing, on) => thing.Draw(on));
        canvas.IsAmbient = false;
    }
}
