using System.Numerics;

namespace Larkon.Engine;

/// <summary>Position, rotation and scale. The world has x to the right, y up and z away from the viewer; rotations are degrees about x, y and z.</summary>
public sealed partial class SceneObject
{
    Vector3 localPosition;
    Vector3 localRotation;
    Vector3 localScale = Vector3.One;
    Matrix4x4 world = Matrix4x4.Identity;
    bool moved = true;

    public Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            localPosition = value;
            MarkMoved();
        }
    }

    public Vector3 LocalRotation
    {
        get => localRotation;
        set
        {
            localRotation = value;
            MarkMoved();
        }
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            localScale = value;
            MarkMoved();
        }
    }

    /// <summary>Transforms the object's own coordinates into those of the world.</summary>
    public Matrix4x4 World
    {
        get
        {
            if (moved)
            {
                world = Matrix4x4.CreateScale(localScale) * Matrix4x4.CreateFromQuaternion(Turn(localRotation))
                    * Matrix4x4.CreateTranslation(localPosition);
                if (Parent != null)
                    world *= Parent.World;
                moved = false;
            }
            return world;
        }
    }

    /// <summary>Transforms a canvas around the object, with y downwards, into the x and y of the world.</summary>
    internal Matrix3x2 Flat
    {
        get
        {
            var all = World;
            return new Matrix3x2(all.M11, all.M12, -all.M21, -all.M22, all.M41, all.M42);
        }
    }

    public Vector3 WorldPosition
    {
        get => World.Translation;
        set => LocalPosition = Parent is null ? value : Vector3.Transform(value, ParentInverse);
    }

    /// <summary>The sum of the rotations from the root down. Exact for the rotations about one axis that the game uses.</summary>
    public Vector3 WorldRotation => Parent is null ? localRotation : Parent.WorldRotation + localRotation;

    public Vector3 WorldScale => Parent is null ? localScale : Parent.WorldScale * localScale;

    /// <summary>The object's z axis in the world, with length 1.</summary>
    public Vector3 Forward => Vector3.Normalize(Vector3.TransformNormal(Vector3.UnitZ, World));

    Matrix4x4 ParentInverse => Matrix4x4.Invert(Parent!.World, out var inverse) ? inverse : Matrix4x4.Identity;

    static Quaternion Turn(Vector3 degrees) => degrees == Vector3.Zero
        ? Quaternion.Identity
        : Quaternion.CreateFromYawPitchRoll(float.DegreesToRadians(degrees.Y), float.DegreesToRadians(degrees.X), float.DegreesToRadians(degrees.Z));

    void SetWorldPlace(Vector3 position, Vector3 rotation, Vector3 scale)
    {
        WorldPosition = position;
        if (Parent is null)
        {
            (LocalRotation, LocalScale) = (rotation, scale);
            return;
        }
        var above = Parent.WorldScale;
        LocalRotation = rotation - Parent.WorldRotation;
        LocalScale = new Vector3(Divide(scale.X, above.X), Divide(scale.Y, above.Y), Divide(scale.Z, above.Z));

        static float Divide(float value, float by) => by == 0 ? value : value / by;
    }

    void MarkMoved()
    {
        if (moved)
            return;
        moved = true;
        foreach (var child in children)
            child.MarkMoved();
    }
}
