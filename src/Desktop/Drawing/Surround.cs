using System.Numerics;
using Larkon.Engine;
using Microsoft.Xna.Framework.Graphics;
using Texture = Larkon.Engine.Texture;
using Xna = Microsoft.Xna.Framework;

namespace Larkon.Desktop;

/// <summary>The borders beside the screen, which are visible if the window has another shape.</summary>
sealed class Surround(GraphicsDevice device) : IDisposable
{
    /// <summary>The part of the picture that keeps its width. The rest is stretched to the edge of the window.</summary>
    const float Edge = 12;

    Texture2D? image;

    /// <summary>The picture. Its left edge is next to the screen.</summary>
    public Texture? Board { get; set; }

    /// <summary>Adds the borders on both sides of the screen.</summary>
    /// <param name="part">The part of the window that is painted now.</param>
    public void Paint(in View view, in Xna.Rectangle part, QuadBatch batch)
    {
        if (Board is null)
            return;
        var (scale, right, bottom) = (view.Scale, view.X + view.Width, view.Y + view.Height);
        if (view.X > 0)
        {
            Add(view.X / scale, new Matrix3x2(-scale, 0, 0, bottom, view.X, 0), part, batch);
            Add((view.X + 1) / scale, new Matrix3x2(scale, 0, 0, bottom, right, 0), part, batch);
        }
        else if (view.Y > 0)
        {
            Add(view.Y / scale, new Matrix3x2(0, -scale, right, 0, 0, view.Y), part, batch);
            Add((view.Y + 1) / scale, new Matrix3x2(0, scale, right, 0, 0, bottom), part, batch);
        }
    }

    public void Dispose() => image?.Dispose();

    /// <param name="place">Converts positions on the border, which has this width and the height 1, to the window.</param>
    void Add(float width, in Matrix3x2 place, in Xna.Rectangle part, QuadBatch batch)
    {
        image ??= Upload(Board!.Read());
        var fold = Edge / Board!.Width;
        batch.Add(new Piece(image, Vector2.Zero, new Vector2(fold, 1)), new Rect(0, 0, Edge, 1), place, Xna.Color.White, part, part);
        batch.Add(new Piece(image, new Vector2(fold, 0), Vector2.One), new Rect(Edge, 0, width - Edge, 1), place, Xna.Color.White, part, part);
    }

    Texture2D Upload(Pixels pixels)
    {
        var texture = new Texture2D(device, pixels.Width, pixels.Height);
        texture.SetData(pixels.Data);
        return texture;
    }
}
