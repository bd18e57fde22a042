/*
 * Packs a sheet of two cells with `Cells.Of` and looks each figure up again, checking both the
 * packed pixel it comes from and the place where it lands.
 */
using System.Numerics;
using Larkon.Engine;

namespace Larkon.Desktop.Tests;

public sealed class CellsTests
{
    /// <summary>Two cells of 20 x 10 pixels with a single bright point each.</summary>
    static Pixels Sheet()
    {
        var sheet = new Pixels(40, 10, new byte[40 * 10 * 4]);
        // Bytes are found by (y * width + x) * 4, so this is x 5, y 3 in the first cell; the next
        // is x 12, y 7 in the second.
        sheet.Data[(3 * 40 + 5) * 4] = 100;
        sheet.Data[(7 * 40 + 32) * 4] = 200;
        return sheet;
    }

    [Theory]
    [InlineData(0, 20, 100, 10, 6)]
    [InlineData(20, 20, 200, 24, 14)]
    [InlineData(20, -20, 100, 28, 6)]     // the first cell, mirrored
    public void A_packed_figure_is_drawn_where_it_was_in_its_cell(float x, float width, byte brightness, float left, float top)
    {
        var (cells, packed) = Cells.Of(Sheet(), new Vector2(20, 10), 1);
        Assert.True(packed.Data.Length < Sheet().Data.Length);
        // The target is twice the cell's size: 5, 3 lands at 10, 6, and mirrored at 40 - (5 + 1) *
        // 2 = 28.
        var (from, to, target) = Enumerable.Range(0, Cells.Bands).Select(band => cells.Find(new Rect(x, 0, width, 10), new Rect(0, 0, 40, 20), band))
            .Single(found => found.Target.Height > 0);
        var point = Vector2.Min(from, to) * new Vector2(packed.Width, packed.Height);
        Assert.Equal(brightness, packed.Data[((int)MathF.Round(point.Y) * packed.Width + (int)MathF.Round(point.X)) * 4]);
        Assert.Equal((left, top, 2, width < 0), (target.X, target.Y, target.Width, from.X > to.X));
    }
}
