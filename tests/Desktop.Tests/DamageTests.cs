/*
 * Checks repainting at two levels. Two tests use the shared window and read its pixels inside the
 * `Painted` event, before anything else can paint over them. The third calls `Damage` alone with
 * lists of rectangles and compares the parts it reports with worked-out ones.
 */
using System.Numerics;
using Larkon.Engine;
using Xna = Microsoft.Xna.Framework;

namespace Larkon.Desktop.Tests;

/// <summary>Only changed parts are painted again, so a mistake would leave an old part in the window.</summary>
[Collection(nameof(TestWindow))]
public sealed class DamageTests(TestWindow window)
{
    static readonly Vector2 Screen = new(TestWindow.Width, TestWindow.Height);

    [Fact]
    public void A_picture_that_is_painted_in_parts_is_the_one_that_is_painted_whole()
    {
        var text = TextLayout.Of("The lamp at Ternholm is lit again.", new TextFormat(14));
        var things = new List<(Vector2 At, int Kind)>();
        // The fixed seed gives the same sixty pictures in each run, so a failure can be repeated.
        var random = new Random(7);
        var different = window.Show(Screen, canvas =>
        {
            canvas.Fill(new Rect(0, 0, TestWindow.Width, TestWindow.Height), new Color(40, 60, 50));
            foreach (var (at, kind) in things)
            {
                canvas.Save();
                // The rotation comes first, so a thing turns about its own corner before it is
                // moved to its place.
                canvas.Transform(Matrix3x2.CreateRotation(kind == 2 ? 0.5f : 0) * Matrix3x2.CreateTranslation(at));
                if (kind == 0)
                    canvas.Text(text, default, Color.White, outline: 1);
                else
                    canvas.Fill(new Rect(0, 0, 37, 23), new Color(200, 80, 20).WithAlpha(0.6f));
                canvas.Restore();
            }
        }, host =>
        {
            var (faults, kept) = (0, default(Pixels));
            host.Painted += Read;
            for (var picture = 0; picture < 60; picture++)
            {
                // Some things are added, removed and moved, sometimes nearly all of them.
                if (things.Count > 0 && random.Next(3) == 0)
                    things.RemoveAt(random.Next(things.Count));
                // Random places in the list change what overlaps what. Once there are 12 things, a
                // picture differs from the last only if one was removed just before, so some
                // pictures have no change at all.
                if (things.Count < 12)
                    things.Insert(random.Next(things.Count + 1), (new Vector2(random.Next(-20, 560), random.Next(-10, 350)), random.Next(3)));
                host.Game!.Draw(host.Window.Canvas);
                host.Window.Refresh();
                // `kept` holds what `Refresh` left in the window. Its span is taken before
                // `Capture` runs, so a paint raised by `Capture` can't replace the left side of
                // the comparison.
                if (!kept.Data.AsSpan().SequenceEqual(host.Capture().Data))
                    faults++;
            }
            host.Painted -= Read;
            return faults;

            void Read(ReadOnlySpan<DrawCommand> _) => kept = host.Window.Read();
        });
        Assert.Equal(0, different);
    }

    [Fact]
    public void A_window_that_was_covered_is_painted_again()
    {
        var red = window.Show(Screen, canvas => canvas.Fill(new Rect(0, 0, TestWindow.Width, TestWindow.Height), new Color(200, 80, 20)), host =>
        {
            var kept = default(Pixels);
            for (var picture = 0; picture < 5; picture++)
                host.Window.Refresh();
            // The clear goes past the canvas, whose commands stay the same. Only the `Exposed`
            // event tells the window that its picture is lost; the first byte is then 200 after a
            // repaint and 0 without one.
            host.Window.GraphicsDevice.Clear(Xna.Color.Black);
            host.Window.Input.Hear(new SdlEvent { Type = SdlEventType.Window, Window = SdlWindowEvent.Exposed });
            host.Painted += Read;
            host.Window.Refresh();
            host.Painted -= Read;
            return kept.Data[0];

            void Read(ReadOnlySpan<DrawCommand> _) => kept = host.Window.Read();
        });
        Assert.Equal(200, red);
    }

    [Fact]
    public void What_stands_still_is_left_alone()
    {
        // Screen and window have the same size, so one unit is one pixel in the numbers below.
        var view = View.Fit(Screen, TestWindow.Width, TestWindow.Height);
        var (canvas, damage) = (new Canvas(), new Damage());
        Xna.Rectangle[] Compare(params Rect[] things)
        {
            canvas.Clear();
            foreach (var thing in things)
                canvas.Fill(thing, Color.White);
            // Each call is compared with the one before it, so the order of the calls below
            // matters and the first only sets the start.
            damage.Compare(canvas.Commands, view);
            return [.. damage.Parts];
        }
        var (house, bird, tree) = (new Rect(10, 10, 50, 50), new Rect(200, 100, 10, 10), new Rect(400, 300, 20, 40));
        Compare(house, bird, tree);
        Assert.Empty(Compare(house, bird, tree));
        Assert.Equal([new(199, 99, 12, 12)], Compare(house, tree));
        Assert.Equal([new(199, 99, 12, 12)], Compare(house, bird, tree));
        // Old and new place together span 200 to 215; with one pixel more on each side that is 199
        // to 216, a width of 17.
        Assert.Equal([new(199, 99, 17, 12)], Compare(house, bird.Moved(new Vector2(5, 0)), tree));
    }
}
