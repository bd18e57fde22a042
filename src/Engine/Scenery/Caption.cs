using System.Numerics;

namespace Larkon.Engine;

/// <summary>A text in the world: the name under a building, the number over a wound.</summary>
public sealed class Caption : Drawable
{
    // Laid out in the size of ordinary letters and scaled: glyphs are made for the size on the screen anyway.
    const float Letters = 12;

    readonly KnownLines known = new();

    public string Text { get; set; } = "";

    /// <summary>The height of the letters in world units.</summary>
    public float Size { get; set; } = 4;

    public bool Bold { get; set; }

    /// <summary>-1 lets the text begin at its object, 0 puts it in the middle there, 1 lets it end there.</summary>
    public int Align { get; set; }

    /// <summary>The width in world units at which lines are broken, or 0 for none.</summary>
    public float Wrap { get; set; }

    public Markup Markup { get; set; }

    /// <summary>The width of the dark edge, in parts of the letters' size.</summary>
    public float Outline { get; set; } = 0.15f;

    /// <summary>A picture behind the text that grows with it, and how far it reaches beyond.</summary>
    public Texture? Ground { get; set; }

    public Edges GroundBorder { get; set; }

    public Vector2 GroundMargin { get; set; }

    /// <summary>How much room the text takes, in world units.</summary>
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
