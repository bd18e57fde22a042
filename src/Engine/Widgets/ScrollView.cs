using System.Numerics;

namespace Larkon.Engine;

public enum ScrollMovement { Horizontal, Vertical, Unrestricted }

/// <summary>What happens after a drag: the content stops, glides on, or also springs back from beyond its ends.</summary>
public enum DragEffect { None, Momentum, MomentumAndSpring }

/// <summary>
/// Scrolls the content of its panel by drags and the wheel: the panel moves one way, its visible area the other.
/// This happens in <c>OnFrame</c>, so what follows the list should do so in <c>OnLateFrame</c>, without delay.
/// </summary>
public class ScrollView : Behaviour
{
    const float Slowing = 0.93f;
    const float Spring = 0.25f;
    const float Resistance = 0.4f;

    Vector2 pending;
    Vector2 speed;
    bool isHeld;

    public ScrollMovement Movement { get; set; } = ScrollMovement.Vertical;

    public DragEffect Effect { get; set; } = DragEffect.MomentumAndSpring;

    /// <summary>Whether content that was dragged beyond its ends moves back.</summary>
    public bool StaysWithin { get; set; } = true;

    /// <summary>Whether drags do nothing as long as the whole content is visible.</summary>
    public bool RestsIfFits { get; set; } = true;

    /// <summary>Multiplies how far the wheel scrolls; a negative factor reverses the direction.</summary>
    public float WheelFactor { get; set; } = 1;

    /// <summary>The area of the whole content in the panel's coordinates, y downwards; null for the area that its widgets fill.</summary>
    public Rect? Content { get; set; }

    /// <summary>Where <see cref="ResetPosition"/> scrolls to: 0 is the beginning, 1 the end.</summary>
    public Vector2 PositionOnReset { get; set; }

    /// <summary>Called at the end of a drag that could move the content.</summary>
    public Callbacks DragFinished { get; } = new();

    public Scroller Across { get; } = new();

    public Scroller Down { get; } = new();

    public Panel Panel => Owner.Get<Panel>() ?? throw new InvalidOperationException($"'{Owner.Name}' can't scroll: it is not a panel.");

    /// <summary>How much of the content lies to the left of the view and above it. Beyond the ends this is negative or too large.</summary>
    public Vector2 Position { get; private set; }

    public bool IsMoving => isHeld || speed.LengthSquared() > 0.01f;

    /// <summary>Whether a drag can move anything now.</summary>
    public virtual bool CanMove => !RestsIfFits || (Movement != ScrollMovement.Vertical && Across.CanScroll)
        || (Movement != ScrollMovement.Horizontal && Down.CanScroll);

    /// <summary>Scrolls at once to a fraction of the content: 0 is the beginning, 1 the end.</summary>
    public void SetDragAmount(float x, float y)
    {
        Measure();
        MoveTo(new Vector2(x * Across.Furthest, y * Down.Furthest));
    }

    /// <summary>Scrolls at once to this <see cref="Position"/>, or as far as the content goes.</summary>
    public void MoveTo(Vector2 position)
    {
        Stop();
        Measure();
        MoveBy(Vector2.Clamp(position, Vector2.Zero, new Vector2(Across.Furthest, Down.Furthest)) - Position);
    }

    public void ResetPosition() => SetDragAmount(PositionOnReset.X, PositionOnReset.Y);

    /// <summary>Ends every movement where it is.</summary>
    public void Stop() => (pending, speed) = (Vector2.Zero, Vector2.Zero);

    /// <summary>Moves the content back between its ends at once.</summary>
    public void RestrictWithinBounds()
    {
        Measure();
        MoveBy(-Beyond);
    }

    protected internal override void OnCreated() => (Panel.Clips, Panel.IsTouchable) = (true, true);

    protected internal override void OnStarted() => Measure();

    protected internal override void OnFrame()
    {
        Measure();
        if (pending != Vector2.Zero)
            MoveBy(pending);
        else if (isHeld)
            speed *= 0.5f;
        else
            Glide();
        pending = Vector2.Zero;
    }

    protected internal override void OnDisabled()
    {
        isHeld = false;
        Stop();
    }

    internal bool OnPointer(in PointerEvent e)
    {
        switch (e.Act)
        {
            case PointerAct.Press when e.Button == PointerButton.Left:
                isHeld = true;
                Stop();
                return false;
            case PointerAct.Drag when CanMove:
                Drag(e.Moved);
                return true;
            case PointerAct.Release when e.Button == PointerButton.Left:
                isHeld = false;
                return false;
            case PointerAct.DragEnd when CanMove:
                DragFinished.Run(this);
                return true;
            case PointerAct.Wheel:
                var scroller = Movement == ScrollMovement.Horizontal ? Across : Down;
                if (!scroller.Wheel(e.Wheel * WheelFactor))
                    return false;
                Follow();
                return true;
            default:
                return false;
        }
    }

    /// <summary>Moves the content in the next frame to where the scrollers are now.</summary>
    internal void Follow() => (pending, speed) = (new Vector2(Across.Offset, Down.Offset) - Position, Vector2.Zero);

    Vector2 Beyond => Along(Position - new Vector2(Across.Offset, Down.Offset));

    Vector2 Along(Vector2 way) => Movement switch
    {
        ScrollMovement.Horizontal => way with { Y = 0 },
        ScrollMovement.Vertical => way with { X = 0 },
        _ => way,
    };

    void Drag(Vector2 moved)
    {
        if (!Matrix3x2.Invert(Owner.Flat * Panel.Sheet.View, out var inverse))
            return;
        var way = Along(-Vector2.TransformNormal(moved, inverse));
        if (StaysWithin && Beyond != Vector2.Zero)
            way *= Resistance;
        pending += way;
        speed = way;
    }

    void Glide()
    {
        if (Effect != DragEffect.None && speed.LengthSquared() > 0.01f)
        {
            MoveBy(speed);
            speed *= Beyond == Vector2.Zero ? Slowing : Slowing * Resistance;
        }
        if (StaysWithin && Beyond is var beyond && beyond != Vector2.Zero)
            MoveBy(beyond.LengthSquared() < 0.25f ? -beyond : -beyond * Spring);
    }

    void Measure()
    {
        var view = Panel.Box;
        var content = Content ?? Widget.Around(Owner, withOwn: false).Union(view.Moved(new Vector2(-Panel.ClipOffset.X, Panel.ClipOffset.Y)));
        Across.Resize(view.Width, content.Width);
        Down.Resize(view.Height, content.Height);
        Position = view.Position - content.Position;
        (Across.Offset, Down.Offset) = (Position.X, Position.Y);
    }

    void MoveBy(Vector2 way)
    {
        if (StaysWithin && Effect != DragEffect.MomentumAndSpring)
            way = Vector2.Clamp(Position + way, Vector2.Zero, new Vector2(Across.Furthest, Down.Furthest)) - Position;
        way = Along(way);
        Position += way;
        (Across.Offset, Down.Offset) = (Position.X, Position.Y);
        Panel.ClipOffset += new Vector2(way.X, -way.Y);
        Owner.LocalPosition += new Vector3(-way.X, way.Y, 0) * Owner.LocalScale;
    }
}
