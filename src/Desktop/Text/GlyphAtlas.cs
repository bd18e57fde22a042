using Larkon.Engine;
using Microsoft.Xna.Framework.Graphics;
using Xna = Microsoft.Xna.Framework;

namespace Larkon.Desktop;

/// <summary>Large textures with many small bitmaps, so that a whole screen of text is drawn in few runs.</summary>
sealed class GlyphAtlas(GraphicsDevice device) : IDisposable
{
    const int Size = 1024;
    const int MostPages = 8;
    const int Gap = 2;

    readonly List<Texture2D> pages = [];
    int x;
    int y;
    int rowHeight;

    /// <summary>Whether there are so many textures that an empty atlas should replace this one.</summary>
    public bool IsFull => pages.Count > MostPages;

    /// <summary>Adds a bitmap to a texture, with a transparent border.</summary>
    /// <returns>The texture, and the position of the bitmap in it.</returns>
    public (Texture2D Page, Xna.Rectangle Place) Add(in Pixels bitmap)
    {
        if (x + bitmap.Width + Gap > Size)
            (x, y, rowHeight) = (Gap, y + rowHeight + Gap, 0);
        if (pages.Count == 0 || y + bitmap.Height + Gap > Size)
        {
            pages.Add(new Texture2D(device, Size, Size, false, SurfaceFormat.Color));
            (x, y, rowHeight) = (Gap, Gap, 0);
        }
        var place = new Xna.Rectangle(x, y, bitmap.Width, bitmap.Height);
        pages[^1].SetData(0, place, bitmap.Data, 0, bitmap.Width * bitmap.Height * 4);
        x += bitmap.Width + Gap;
        rowHeight = Math.Max(rowHeight, bitmap.Height);
        return (pages[^1], place);
    }

    public void Dispose()
    {
        foreach (var page in pages)
            page.Dispose();
    }
}
