using System.Numerics;

namespace Larkon.Engine;

/// <summary>A text in the world, such as the name under a building or the damage of an attack.</summary>
public sealed class Caption : Drawable
{
    // The font size of the layout, which is then scaled. Glyphs are drawn for their size on the screen, so they stay sharp.
    const float Letters = 12;

    readonly KnownLines known = new();

    public string Text { get; set; } = "";

    /// <summary>The height of the letters in world units.</summary>
    public float Size { get; set; } = 4;

    public bool Bold { get; set; }

    /// <summary>-1 lets the text begin at its object, 0 centres it there, 1 lets it end there.</summary>
    public int Align { get; set; }

    /// <summary>The width in world units at which lines are wrapped; 0 for none.</summary>
    public float Wrap { get; set; }

    public Markup Markup { get; set; }

    /// <summary>The width of the dark edge, as a fraction of the font size.</summary>
    public float Outline { get; set; } = 0.15f;

    /// <summary>A picture behind the text that grows with it, or null. It extends beyond the text by <see cref="GroundMargin"/>.</summary>
    public Texture? Ground { get; set; }

    public Edges GroundBorder { get; set; }

    public Vector2 GroundMargin { get; set; }

    /// <summary>The size of the text in world units.</summary>
    public Vector2 Extent => Layout.Size * (Size / Letters);

    TextLayout Layout => known.Of(Text, new TextFormat(Letters) { Bold = Bold, Markup = Markup, Align = 0, Wrap = Wrap * Letters / Size });

    protected override void Draw(Canvas canvas)
    {
        if (Text.Length == 0)
            return;
        var layout = Layout;
        var corner = layout.Size * new Vector2(-(Align + 1) / 2f, -0.5f);
        canvas.Save();
        canvas.Transform(Matrix3x2.CreateScale(Size / Letters));
        if (Ground != null)
            canvas.Sliced(Ground, GroundBorder, new Rect(corner - GroundMargin, layout.Size + 2 * GroundMargin), Color.White);
        canvas.Text(layout, corner, Color, Outline * Letters);
        canvas.Restore();
    }
}
