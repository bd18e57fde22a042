/*
 * Draws a fixed scene that exercises the canvas: a generated picture, half-transparent areas,
 * marked-up, outlined and rotated text. The layouts are made once and reused by each Draw, which
 * paints from back to front.
 */
using System.Numerics;
using Larkon.Engine;

namespace Larkon.Desktop;

/// <summary>Stands in the window until the client does: shows whether pictures, colours and letters come out right.</summary>
sealed class TestPicture : IScreen
{
    static readonly Texture Background = new("evening", 1152, 720, Evening);

    readonly TextLayout title = TextLayout.Of("Larkon", new TextFormat(40) { Bold = true });
    readonly TextLayout text = TextLayout.Of(
        "The river gate is ours until dawn.\n[ffcc66]Arden of Karsu[-], rank 9: 1,284,500 silver, 86,200 grain.\nSphinx of black quartz, judge my vow. 0123456789",
        new TextFormat(12) { Markup = Markup.All });
    readonly TextLayout caption = TextLayout.Of("Castle 12", new TextFormat(13) { Bold = true });

    public void Draw(Canvas canvas)
    {
        canvas.Picture(Background, new Rect(0, 0, 1152, 720), Color.White);
        canvas.Fill(new Rect(326, 240, 500, 220), Color.Parse("c8a050"));
        // Two units smaller on each side than the area before, which stays visible as a frame.
        canvas.Fill(new Rect(328, 242, 496, 216), Color.Parse("16100ce8"));
        canvas.Text(title, new Vector2(352, 260), Color.Parse("f3e6c8"));
        canvas.Text(text, new Vector2(352, 340), Color.Parse("e0d5c0"));
        canvas.Text(caption, new Vector2(540, 560), Color.White, outline: 1.5f);
        // Save and Restore confine the rotation, about 11 degrees around (900, 120), to the second
        // title.
        canvas.Save();
        canvas.Transform(Matrix3x2.CreateRotation(-0.2f, new Vector2(900, 120)));
        canvas.Text(title, new Vector2(860, 100), Color.Parse("f3e6c8"));
        canvas.Restore();
    }

    static Pixels Evening()
    {
        const int width = 2304, height = 1440;
        // Four bytes for each pixel, row after row, with twice as many pixels each way as the
        // texture's stated size.
        var data = new byte[width * height * 4];
        for (var y = 0; y < height; y++)
        {
            // Without the cast, the integer division would give 0 in every row. Row 720 gives 0.5.
            var color = Color.Mix(Color.Parse("2a3350"), Color.Parse("d08a58"), y / (float)height);
            for (var x = 0; x < width; x++)
                (data[(y * width + x) * 4], data[(y * width + x) * 4 + 1], data[(y * width + x) * 4 + 2], data[(y * width + x) * 4 + 3]) = (color.R, color.G, color.B, 255);
        }
        return new Pixels(width, height, data);
    }
}
