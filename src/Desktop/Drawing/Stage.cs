using Larkon.Engine;
using Microsoft.Xna.Framework.Graphics;
using Xna = Microsoft.Xna.Framework;

namespace Larkon.Desktop;

/// <summary>
/// Keeps what stands in the window in a picture of its own and paints only what has changed into it. When nearly everything moves,
/// that detour would cost more than it saves, and the window is painted directly.
/// </summary>
sealed class Stage(GraphicsDevice device, Painter painter) : IDisposable
{
    readonly Damage damage = new();
    readonly QuadBatch copier = new(device);

    /// <summary>Software graphics copy their picture into the window and keep it: then it needs no copy of its own.</summary>
    readonly bool isKeptAnyway = GraphicsAdapter.DefaultAdapter.Description.Contains("llvmpipe", StringComparison.Ordinal);

    RenderTarget2D? kept;
    (int, int) size;
    int picturesRead;

    /// <summary>Software graphics take a new size only after some pictures: so many more have to be whole.</summary>
    int wholeOnes;

    bool isStale = true;

    /// <summary>Whether the last change was only one of weather and clouds, or none at all.</summary>
    public bool IsCalm { get; private set; }

    /// <summary>Paints what has changed since the last picture.</summary>
    /// <returns>Whether there is anything new to be shown.</returns>
    public bool Paint(ReadOnlySpan<DrawCommand> commands, in View view, int width, int height)
    {
        wholeOnes = size != (width, height) ? 4 : Math.Max(0, wholeOnes - 1);
        damage.Compare(commands, view, wholeOnes > 0 || picturesRead != painter.PicturesRead ? new Xna.Rectangle(0, 0, width, height) : null);
        (size, picturesRead, IsCalm) = ((width, height), painter.PicturesRead, damage.IsAmbient);
        if (damage.Parts.Count == 0)
            return false;
        if (isKeptAnyway)
        {
            painter.Paint(commands, view, damage.Parts);
            return true;
        }
        if (damage.Area > (long)width * height / 2)
        {
            isStale = true;
            painter.Paint(commands, view);
            return true;
        }
        if (kept is null || kept.Width != width || kept.Height != height)
        {
            kept?.Dispose();
            kept = new RenderTarget2D(device, width, height, false, SurfaceFormat.Color, DepthFormat.None, 0, RenderTargetUsage.PreserveContents);
            isStale = true;
        }
        device.SetRenderTarget(kept);
        if (isStale)
            painter.Paint(commands, view);
        else
            painter.Paint(commands, view, damage.Parts);
        isStale = false;
        device.SetRenderTarget(null);
        var whole = new Xna.Rectangle(0, 0, width, height);
        copier.Add(new Piece(kept, default, System.Numerics.Vector2.One, IsOpaque: true), new Rect(0, 0, width, height),
            System.Numerics.Matrix3x2.Identity, Xna.Color.White, whole, whole);
        copier.Send();
        return true;
    }

    public void Dispose()
    {
        kept?.Dispose();
        copier.Dispose();
    }
}
