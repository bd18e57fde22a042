using System.Numerics;

namespace Larkon.Engine;

/// <summary>A rectangle around an object in the world that the pointer can hit.</summary>
public sealed class BoxCollider : Behaviour, IPointerTarget
{
    public Vector2 Centre { get; set; }

    public Vector2 Size { get; set; } = Vector2.One;

    public bool IsOn { get; set; } = true;

    /// <summary>Raised for everything that the pointer does here.</summary>
    public event Action<BoxCollider, PointerEvent>? Pointer;

    public bool Contains(Vector2 world)
    {
        if (!Matrix4x4.Invert(Owner.World, out var inverse))
            return false;
        var own = Vector3.Transform(new Vector3(world, Owner.World.M43), inverse);
        return Math.Abs(own.X - Centre.X) <= Size.X / 2 && Math.Abs(own.Y - Centre.Y) <= Size.Y / 2;
    }

    bool IPointerTarget.OnPointer(in PointerEvent e)
    {
        Pointer?.Invoke(this, e);
        return false;
    }

    protected internal override void OnCreated() => Game.Current.Scenery.Colliders.Add(this);

    protected internal override void OnDestroyed() => Game.Current.Scenery.Colliders.Remove(this);
}
