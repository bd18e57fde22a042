using System.Numerics;

namespace Larkon.Engine;

/// <summary>A text. It has the given size, or the one that its letters need. On a button it has the button's style and follows its states.</summary>
public class Label : Widget
{
    public string Text { get; set => field = value ?? ""; } = "";

    /// <summary>The markup that the text may contain. Use none for a text that another player typed.</summary>
    public Markup Markup { get; set; } = Markup.All;

    public int FontSize
    {
        get => Style.FontSize;
        set => Style.FontSize = value;
    }

    /// <summary>The colour of the letters to which markup gives no other one.</summary>
    public override Color Color
    {
        get => Style.Normal.TextColor;
        set => Style.Normal.TextColor = value;
    }

    /// <summary>Keeps the layout. A list replaces it by that of the row that the label shows.</summary>
    public KnownLines Known { private get; set; } = new();

    /// <summary>The layout of the present text.</summary>
    public TextLayout Lines
    {
        get
        {
            var style = Style;
            var width = Size.X <= 0 ? 0 : Math.Max(1, Size.X - style.Padding.Across);
            var format = new TextFormat(style.FontSize)
            {
                Bold = style.Bold, Markup = Markup, Width = width, Wrap = style.Wrap ? width : 0,
                Align = (int)style.Alignment % 3 - 1, LineHeight = style.LineHeight,
            };
            return Known.Of(Text, format);
        }
    }

    protected override string StyleName => "Label";

    protected override Vector2 ActualSize
    {
        get
        {
            if (Size is { X: > 0, Y: > 0 })
                return Size;
            var needed = Lines.Size + new Vector2(Style.Padding.Across, Style.Padding.Down);
            return new Vector2(Size.X > 0 ? Size.X : needed.X, Size.Y > 0 ? Size.Y : needed.Y);
        }
    }

    protected override Style DefaultStyle() => Host?.Style.Copy() ?? base.DefaultStyle();

    protected internal override Look LookOf(Style style) => Host?.LookOf(style) ?? style.Normal;

    protected override void Draw(Canvas canvas)
    {
        if (Host is null)
            base.Draw(canvas);
        var (style, box, lines) = (Style, Box, Lines);
        var free = box.Height - style.Padding.Down - lines.Size.Y;
        var at = box.Position + new Vector2(style.Padding.Left, style.Padding.Top + free * ((int)style.Alignment / 3) / 2) + style.Offset;
        if (Host is { IsPressed: true })
            at.Y++;
        canvas.Text(lines, at, LookOf(style).TextColor, style.Outline);
    }

    Button? Host => IsAlive ? Owner.Parent?.Get<Button>() : null;
}
