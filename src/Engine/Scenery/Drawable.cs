using System.Numerics;

namespace Larkon.Engine;

/// <summary>Something in the world that can be seen.</summary>
public abstract class Drawable : Component
{
    public Color Color { get; set; } = Color.White;

    public Blend Blend { get; set; }

    /// <summary>Decides between things at the same depth: higher ones lie in front.</summary>
    public int SortingOrder { get; set; }

    /// <summary>Not drawn while this is off; everything else goes on.</summary>
    public bool IsShown { get; set; } = true;

    /// <summary>Something on the screen shows it, such as a picture in a window, and no camera does.</summary>
    public bool IsOnScreen { get; set; }

    /// <summary>Weather, clouds, smoke: what moves by itself and need not move as smoothly as everything else.</summary>
    public bool IsAmbient { get; set; }

    internal float Depth { get; private set; }

    /// <summary>False for what hangs among widgets: they draw it themselves.</summary>
    internal bool IsInScene { get; private set; }

    /// <summary>Records the thing around its own origin, in its own units, y downwards.</summary>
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
