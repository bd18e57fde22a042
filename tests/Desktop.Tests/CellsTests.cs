using System.Numerics;
using Larkon.Engine;

namespace Larkon.Desktop.Tests;

public sealed class CellsTests
{
    /// <summary>Two cells of 20 x 10 with a single bright point each, one of them empty otherwise.</summary>
    static Pixels Sheet()
    {
        var sheet = new Pixels(40, 10, new byte[40 * 10 * 4]);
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
        var (from, _, target) = cells.Find(new Rect(x, 0, width, 10), new Rect(0, 0, 40, 20));
        Assert.Equal(brightness, packed.Data[((int)MathF.Round(from.Y * packed.Height) * packed.Width + (int)MathF.Round(from.X * packed.Width)) * 4]);
        Assert.Equal((left, top, 2), (Math.Min(target.X, target.Right), target.Y, Math.Abs(target.Width)));
    }
}
