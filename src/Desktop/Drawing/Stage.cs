using Larkon.Engine;
using Microsoft.Xna.Framework.Graphics;
using Xna = Microsoft.Xna.Framework;

namespace Larkon.Desktop;

/// <summary>Keeps the window's content in a texture and paints only changes. If nearly everything has changed, the window is painted directly.</summary>
sealed class Stage(GraphicsDevice device, Painter painter) : IDisposable
{
    readonly Damage damage = new();
    readonly QuadBatch copier = new(device);

    /// <summary>Whether the graphics are drawn by software, which keeps the content of the window. Then no texture is needed.</summary>
    readonly bool isKeptByGraphics = GraphicsAdapter.DefaultAdapter.Description.Contains("llvmpipe", StringComparison.Ordinal);

    RenderTarget2D? kept;
    (int, int) size;
    int picturesRead;

    /// <summary>The number of frames that still have to be painted completely. Software graphics need a few to use a new window size.</summary>
    int completeFrames;

    bool isStale = true;

    /// <summary>Whether only weather and clouds have changed, or nothing at all.</summary>
    public bool IsCalm { get; private set; }

    /// <summary>Paints what has changed since the last frame.</summary>
    /// <returns>Whether there is anything new to show.</returns>
    public bool Paint(ReadOnlySpan<DrawCommand> commands, in View view, int width, int height)
    {
        completeFrames = size != (width, height) ? 4 : Math.Max(0, completeFrames - 1);
        damage.Compare(commands, view, completeFrames > 0 || picturesRead != painter.PicturesRead ? new Xna.Rectangle(0, 0, width, height) : null);
        (size, picturesRead, IsCalm) = ((width, height), painter.PicturesRead, damage.IsAmbient);
        if (damage.Parts.Count == 0)
            return false;
        if (isKeptByGraphics)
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

    /// <summary>Has the next pictures painted completely, as after a change of size.</summary>
    public void Renew() => size = default;

    public void Dispose()
    {
        kept?.Dispose();
        copier.Dispose();
    }
}
