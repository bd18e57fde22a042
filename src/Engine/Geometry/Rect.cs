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

    /// <summary>The left and upper edges belong to the rectangle, the right and lower ones do not.</summary>
    public bool Contains(Vector2 point) => point.X >= X && point.X < Right && point.Y >= Y && point.Y < Bottom;

    public Rect Moved(Vector2 by) => this with { X = X + by.X, Y = Y + by.Y };

    /// <summary>Takes so much off each side; negative amounts add.</summary>
    public Rect Shrunk(float left, float top, float right, float bottom) =>
        new(X + left, Y + top, Math.Max(0, Width - left - right), Math.Max(0, Height - top - bottom));

    public Rect Shrunk(float by) => Shrunk(by, by, by, by);

    /// <summary>What both have in common; empty if they do not touch.</summary>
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
