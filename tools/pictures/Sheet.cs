/*
 * Loads all the drawings first, because the row layout and the bitmap size depend on their
 * dimensions, then paints them row by row and writes one PNG.
 */
using System.Globalization;
using SkiaSharp;

namespace Larkon.Pictures;

/// <summary>Draws several drawings side by side on a dark background: six in a row, or ten if there are many.</summary>
static class Sheet
{
    const int Gap = 8;

    public static void Draw(string file, string scaleText, IEnumerable<string> names)
    {
        var scale = float.Parse(scaleText, CultureInfo.InvariantCulture);
        var pictures = names.Select(Load).ToList();
        // 36 pictures still make six rows of six; 37 make three rows of ten and one of seven.
        var rows = pictures.Chunk(pictures.Count > 36 ? 10 : 6).ToList();
        // Each picture brings a trailing gap, and the bitmap drops the last one: two 100-wide
        // pictures at scale 2 sum to 416, giving 408 pixels. Max throws if there are no names.
        var width = rows.Max(row => row.Sum(picture => picture.Part.Width * scale + Gap));
        var height = rows.Sum(row => row.Max(picture => picture.Part.Height) * scale + Gap);

        using var bitmap = new SKBitmap((int)width - Gap, (int)height - Gap);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColor.Parse("#1a1f21"));
        var y = 0f;
        foreach (var row in rows)
        {
            var x = 0f;
            foreach (var (picture, part) in row)
            {
                canvas.Save();
                // Comes before the scaling because x and y are already in output pixels.
                canvas.Translate(x, y);
                canvas.Scale(scale);
                // Keeps anything outside the part from spilling into neighbouring cells.
                canvas.ClipRect(SKRect.Create(part.Width, part.Height));
                canvas.Translate(-part.Left, -part.Top);
                canvas.DrawPicture(picture);
                canvas.Restore();
                x += part.Width * scale + Gap;
            }
            y += row.Max(picture => picture.Part.Height) * scale + Gap;
        }
        using var png = bitmap.Encode(SKEncodedImageFormat.Png, 90);
        File.WriteAllBytes(file, png.ToArray());
    }

    static (SKPicture Picture, SKRect Part) Load(string argument)
    {
        var (file, part) = Part.Split(argument);
        var picture = new Drawing(file).Read().Picture!;
        // Without a part in the argument, the picture's whole cull rectangle is shown.
        return (picture, part?.Rect ?? picture.CullRect);
    }
}
