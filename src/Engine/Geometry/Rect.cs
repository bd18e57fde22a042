using System.Numerics;

namespace Larkon.Engine;

/// <summary>A rectangle on the virtual screen: the origin is at the upper left, y grows downwards.</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public Rect(Vector2 position, Vector2 size) : this(position.X, position.Y, size.X, size.Y) { }

    public static readonly Rect Everything = new(-1e6f, -1e6f, 2e6f, 2e6f);

    public float Right => X + Width;

    public float Bottom => Y + Height;

    public Vector2 Position => new(X, Y);

    public Vector2 Size => new(Width, Height);

    public Vector2 Centre => new(X + Width / 2, Y + Height / 2);

    public bool IsEmpty => Width <= 0 || Height <= 0;

    /// <summary>Whether the point is in the rectangle. The left and upper edges belong to it, the right and lower ones do not.</summary>
    public bool Contains(Vector2 point) => point.X >= X && point.X < Right && point.Y >= Y && point.Y < Bottom;

    public Rect Moved(Vector2 by) => this with { X = X + by.X, Y = Y + by.Y };

    /// <summary>The rectangle with its sides moved inwards by these distances; negative ones move outwards.</summary>
    public Rect Shrunk(float left, float top, float right, float bottom) =>
        new(X + left, Y + top, Math.Max(0, Width - left - right), Math.Max(0, Height - top - bottom));

    public Rect Shrunk(float by) => Shrunk(by, by, by, by);

    /// <summary>The smallest upright rectangle around this one after the transform.</summary>
    public Rect Transformed(Matrix3x2 m)
    {
        if (m.M12 == 0 && m.M21 == 0 && m is { M11: > 0, M22: > 0 })
            return new Rect(X * m.M11 + m.M31, Y * m.M22 + m.M32, Width * m.M11, Height * m.M22);
        var (a, b) = (Vector2.Transform(Position, m), Vector2.Transform(new Vector2(Right, Y), m));
        var (c, d) = (Vector2.Transform(new Vector2(X, Bottom), m), Vector2.Transform(new Vector2(Right, Bottom), m));
        var least = Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d));
        return new Rect(least, Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d)) - least);
    }

    /// <summary>The smallest rectangle around both; an empty one adds nothing.</summary>
    public Rect Union(Rect other)
    {
        if (IsEmpty || other.IsEmpty)
            return IsEmpty ? other : this;
        var least = Vector2.Min(Position, other.Position);
        return new Rect(least, Vector2.Max(Position + Size, other.Position + other.Size) - least);
    }

    /// <summary>The area that both have in common; empty if they do not touch.</summary>
    public Rect Intersect(Rect other)
    {
        var (x, y) = (Math.Max(X, other.X), Math.Max(Y, other.Y));
        return new Rect(x, y, Math.Max(0, Math.Min(Right, other.Right) - x), Math.Max(0, Math.Min(Bottom, other.Bottom) - y));
    }
}

/// <summary>Whole-number distances from the four sides: nine-slice borders, paddings, margins.</summary>
public readonly record struct Edges(int Left, int Top, int Right, int Bottom)
{
    public Edges(int all) : this(all, all, all, all) { }

    public int Across => Left + Right;

    public int Down => Top + Bottom;
}
