using System.Numerics;
using Larkon.Engine;

namespace Larkon.Desktop;

/// <summary>
/// Packs the figures of a sheet into a smaller picture, without the empty space around them. Each figure is drawn in horizontal bands, which are only as wide
/// as the figure is there: a long spear needs no space beside the feet.
/// </summary>
sealed class Cells
{
    /// <summary>The distance between two figures in pixels. Without it, smaller versions of the picture would mix them.</summary>
    const int Gap = 4;

    /// <summary>The number of bands of each figure.</summary>
    public const int Bands = 6;

    readonly Vector2 cell;
    readonly float scale;
    readonly int columns;
    readonly Vector2 size;
    readonly Box[] bands;

    Cells(Vector2 cell, float scale, int columns, Vector2 size, Box[] bands) =>
        (this.cell, this.scale, this.columns, this.size, this.bands) = (cell, scale, columns, size, bands);

    /// <summary>The content of a cell or a band: its place in the sheet and in the packed picture, in pixels.</summary>
    record struct Box(int X, int Y, int Width, int Height, int NewX, int NewY);

    /// <summary>Packs a sheet.</summary>
    /// <param name="cell">The size of a cell in design units, of which each has <paramref name="scale"/> pixels.</param>
    public static (Cells Cells, Pixels Packed) Of(Pixels sheet, Vector2 cell, float scale)
    {
        var (width, height) = ((int)(cell.X * scale), (int)(cell.Y * scale));
        var (columns, rows) = (sheet.Width / width, sheet.Height / height);
        var boxes = Enumerable.Range(0, columns * rows).Select(i => Filled(sheet, i % columns * width, i / columns * height, width, height)).ToArray();
        var bands = new Box[boxes.Length * Bands];
        var packed = new Pixels(sheet.Width, 0, []);
        var (x, y, lowest) = (0, 0, 0);
        foreach (var i in Enumerable.Range(0, boxes.Length).OrderByDescending(i => boxes[i].Height))
        {
            if (x + boxes[i].Width > packed.Width)
                (x, y) = (0, lowest);
            (boxes[i].NewX, boxes[i].NewY) = (x, y);
            x += Rounded(boxes[i].Width + Gap);
            lowest = Math.Max(lowest, y + Rounded(boxes[i].Height + Gap));
        }
        packed = packed with { Height = lowest, Data = new byte[packed.Width * lowest * 4] };
        for (var i = 0; i < boxes.Length; i++)
        {
            var box = boxes[i];
            for (var row = 0; row < box.Height; row++)
                sheet.Data.AsSpan(((box.Y + row) * sheet.Width + box.X) * 4, box.Width * 4)
                    .CopyTo(packed.Data.AsSpan(((box.NewY + row) * packed.Width + box.NewX) * 4));
            for (var band = 0; band < Bands; band++)
                bands[i * Bands + band] = BandOf(sheet, box, box.Height * band / Bands, box.Height * (band + 1) / Bands);
        }
        return (new Cells(cell, scale, columns, new Vector2(packed.Width, packed.Height), bands), packed);
    }

    /// <summary>Finds the part of the packed picture for one band of a cell, and where to draw it.</summary>
    /// <param name="source">The cell on the sheet; a negative width mirrors it.</param>
    /// <returns>Two corners in the packed picture, from 0 to 1, and the new target, which may be empty.</returns>
    public (Vector2 From, Vector2 To, Rect Target) Find(Rect source, Rect target, int band)
    {
        var middle = source.Centre / cell;
        var box = bands[((int)middle.Y * columns + (int)middle.X) * Bands + band];
        var zoom = target.Size / source.Size;
        var (first, last) = (new Vector2(box.NewX, box.NewY) / size, new Vector2(box.NewX + box.Width, box.NewY + box.Height) / size);
        var shown = new Rect(target.Position + (new Vector2(box.X, box.Y) / scale - source.Position) * zoom, new Vector2(box.Width, box.Height) / scale * zoom);
        return zoom.X > 0 ? (first, last, shown) : (first with { X = last.X }, last with { X = first.X }, shown with { X = shown.Right, Width = -shown.Width });
    }

    /// <summary>The content of some rows of a packed figure, with a margin for soft edges when the picture is drawn smaller.</summary>
    static Box BandOf(Pixels sheet, Box figure, int from, int to)
    {
        const int edge = Gap / 2;
        var filled = Filled(sheet, figure.X, figure.Y + from, figure.Width, to - from);
        if (filled.Width == 0)
            return filled;
        var (left, right) = (Math.Max(figure.X, filled.X - edge), Math.Min(figure.X + figure.Width, filled.X + filled.Width + edge));
        return new Box(left, figure.Y + from, right - left, to - from, figure.NewX + left - figure.X, figure.NewY + from);
    }

    static int Rounded(int pixels) => (pixels + Gap - 1) / Gap * Gap;

    static Box Filled(Pixels sheet, int left, int top, int width, int height)
    {
        var (x0, y0, x1, y1) = (width, height, -1, -1);
        for (var y = 0; y < height; y++)
        {
            var row = System.Runtime.InteropServices.MemoryMarshal.Cast<byte, uint>(sheet.Data.AsSpan(((top + y) * sheet.Width + left) * 4, width * 4));
            var first = row.IndexOfAnyExcept(0u);
            if (first < 0)
                continue;
            (x0, x1, y0, y1) = (Math.Min(x0, first), Math.Max(x1, row.LastIndexOfAnyExcept(0u)), Math.Min(y0, y), y);
        }
        return x1 < 0 ? new Box(left, top, 0, 0, 0, 0) : new Box(left + x0, top + y0, x1 - x0 + 1, y1 - y0 + 1, 0, 0);
    }
}
