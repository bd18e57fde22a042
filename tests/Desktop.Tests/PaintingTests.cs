/*
 * Draws through the shared window and checks the pixels that come back. `Show` runs the drawing in
 * a fresh game and then calls a second function on the window's thread, where that function can
 * capture the window, change the host or measure memory. Positions are given in units of the
 * virtual screen but checked in window pixels, and the two differ by the scale between them.
 */
using System.Numerics;
using Larkon.Engine;

namespace Larkon.Desktop.Tests;

[Collection(nameof(TestWindow))]
public sealed class PaintingTests(TestWindow window)
{
    /// <summary>
    /// On this screen one unit is two window pixels, so what is drawn at 10 begins at pixel 20.
    /// </summary>
    static readonly Vector2 Half = new(TestWindow.Width / 2, TestWindow.Height / 2);
    static readonly Vector2 Whole = new(TestWindow.Width, TestWindow.Height);

    static readonly Color Red = new(255, 0, 0);
    static readonly Color Blue = new(0, 0, 255);

    static Color At(Pixels pixels, int x, int y)
    {
        var at = (y * pixels.Width + x) * 4;
        return new Color(pixels.Data[at], pixels.Data[at + 1], pixels.Data[at + 2]);
    }

    [Fact]
    public void Everything_stands_where_it_was_drawn_in_its_colour()
    {
        var halves = new Texture("halves", 2, 1, () => new Pixels(2, 1, [255, 0, 0, 255, 0, 0, 255, 255]));
        // Its loader throws. It is drawn over the whole screen below, and the points must still
        // show what lay there before.
        var broken = new Texture("broken", 10, 10, () => throw new InvalidDataException("cut off"));
        var pixels = window.Show(Half, canvas =>
        {
            canvas.Fill(new Rect(0, 0, 288, 180), Color.Black);
            canvas.Fill(new Rect(10, 10, 20, 20), Red);
            // Half blue over red gives 127, 0, 128, while adding half blue on the right half keeps
            // the red: 255, 0, 128.
            canvas.Fill(new Rect(10, 10, 10, 20), Blue.WithAlpha(0.5f));
            canvas.Picture(Texture.White, new Rect(20, 10, 10, 20), Blue.WithAlpha(0.5f), Blend.Add);
            canvas.Picture(broken, new Rect(0, 0, 288, 180), Color.White);
            canvas.Picture(halves, new Rect(40, 10, 40, 20), Color.White);
            // A negative source width reads the texture from right to left, so blue stands on the
            // left here.
            canvas.Picture(halves, new Rect(2, 0, -2, 1), new Rect(90, 10, 40, 20), Color.White);

            canvas.Save();
            canvas.ClipTo(new Rect(10, 50, 15, 10));
            canvas.Fill(new Rect(0, 40, 50, 50), Red);
            // Without this the clip would still hold and the turned rectangle below would be cut
            // away.
            canvas.Restore();

            // A quarter turn sends x, y to -y, x. The 40 x 10 rectangle then covers 90 to 100
            // across and 50 to 90 down, which is 180 to 200 and 100 to 180 in pixels.
            canvas.Transform(Matrix3x2.CreateRotation(MathF.PI / 2) * Matrix3x2.CreateTranslation(100, 50));
            canvas.Fill(new Rect(0, 0, 40, 10), Blue);
        });

        (int X, int Y, Color Expected)[] points =
        [
            (19, 30, Color.Black), (20, 30, new Color(127, 0, 128)), (59, 30, new Color(255, 0, 128)), (60, 30, Color.Black),
            (82, 30, Red), (158, 30, Blue), (182, 30, Blue), (258, 30, Red),
            (19, 110, Color.Black), (20, 100, Red), (49, 119, Red), (50, 110, Color.Black), (30, 99, Color.Black), (30, 120, Color.Black),
            (181, 101, Blue), (199, 178, Blue), (201, 110, Color.Black), (190, 181, Color.Black),
        ];
        // Blending and rounding may shift a channel by up to 2.
        Assert.All(points, point =>
        {
            var found = At(pixels, point.X, point.Y);
            Assert.True(Math.Abs(found.R - point.Expected.R) <= 2 && Math.Abs(found.G - point.Expected.G) <= 2 && Math.Abs(found.B - point.Expected.B) <= 2,
                $"{point.X}, {point.Y}: {found} instead of {point.Expected}");
        });
    }

    [Fact]
    public void Letters_are_as_sharp_as_the_window_allows()
    {
        var enlarged = window.Show(Half, Write(20));
        var large = window.Show(Whole, Write(40));
        Assert.Equal(large.Data, enlarged.Data);
        // Two empty pictures would be equal as well, so at least one fully white pixel must be
        // there.
        Assert.Contains(enlarged.Data.Chunk(4), pixel => pixel is [255, 255, 255, 255]);

        static Action<Canvas> Write(float size) => canvas =>
            canvas.Text(TextLayout.Of("Sorane 가", new TextFormat(size)), new Vector2(size / 2, size / 2), Color.White);
    }

    [Fact]
    public void Where_the_window_is_wider_than_the_screen_a_board_stands_on_both_sides()
    {
        var board = new Texture("board", 24, 1, () => new Pixels(2, 1, [255, 0, 0, 255, 0, 0, 255, 255]));
        // A square screen of 180 units fills 360 of the 576 pixels across, from 108 to 468. The
        // white is drawn beyond both edges and must not spill over the boards.
        var pixels = window.Show(new Vector2(TestWindow.Height / 2), canvas => canvas.Fill(new Rect(-50, 0, 500, 500), Color.White), host =>
        {
            host.SurroundWith(board);
            return host.Capture();
        });
        const int left = (TestWindow.Width - TestWindow.Height) / 2, right = left + TestWindow.Height;
        // Red, the texture's left half, touches the screen on both sides, so the left board is
        // mirrored.
        Assert.Equal([Blue, Red, Color.White, Color.White, Red, Blue],
            new[] { 0, left - 2, left, right - 1, right + 1, TestWindow.Width - 1 }.Select(x => At(pixels, x, 180)));
    }

    [Fact]
    public void A_settled_screen_makes_no_rubbish()
    {
        var text = TextLayout.Of("The river gate is ours until dawn.", new TextFormat(12));
        var rubbish = window.Show(Half, canvas =>
        {
            canvas.Fill(new Rect(0, 0, 100, 100), Red);
            canvas.Text(text, Vector2.Zero, Color.White, outline: 1);
        }, host =>
        {
            // This frame takes the allocations of a first painting, so that only a repeated one is
            // measured. The counter is per thread, which works because this function runs on the
            // window's thread.
            host.Window.Show();
            var before = GC.GetAllocatedBytesForCurrentThread();
            host.Window.Show();
            return GC.GetAllocatedBytesForCurrentThread() - before;
        });
        Assert.Equal(0, rubbish);
    }
}
