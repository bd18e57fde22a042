using System.Numerics;

namespace Larkon.Client;

/// <summary>Draws background and text in the look of the present state. Texts are laid out only when they change.</summary>
public abstract partial class PnxControl
{
    static readonly Color HalfDark = new(0, 0, 0, 128);

    /// <summary>Draws the control with everything inside, in the coordinates of its parent.</summary>
    public void Draw(Canvas canvas)
    {
        if (!Visible)
            return;
        if ((Enabled ? NormalImage : DisableImage) is { } background)
            Style.Normal.Background = background;
        DoDraw(canvas);
        if (this is not PnxSlotList && Cargo.IsWelcome(this))
            DrawWelcome(canvas);
    }

    /// <summary>Draws the frame around a control that takes the dragged cargo.</summary>
    protected void DrawWelcome(Canvas canvas)
    {
        if (Game.Current.Templates.Skin.Find("Welcome") is { Normal.Background: { } light } frame)
            canvas.Sliced(light, frame.Border, Rect, Color.White);
    }

    protected abstract void DoDraw(Canvas canvas);

    protected void DrawBackground(Canvas canvas, Look look)
    {
        if (look.Shown is { } background)
            canvas.Sliced(background, Style.Border, Rect, Tint);
    }

    /// <summary>The colour for the background. It is fainter while the control is disabled, unless the style has a disabled look.</summary>
    protected Color Tint => Style.Disabled.IsSet ? Color : IconTint;

    /// <summary>The colour for the picture on the background. It is fainter while the control is disabled and has no <see cref="DisableImage"/>.</summary>
    protected Color IconTint => Enabled || DisableImage != null ? Color : Color.Times(Color.White.WithAlpha(Style.FadedTo));

    /// <summary>Draws a text in a rectangle, aligned as the style says.</summary>
    protected void DrawText(Canvas canvas, string text, Rect room, Color color, TextEffect effect = TextEffect.Normal, Markup markup = Markup.None)
    {
        if (text.Length == 0 || color.A == 0)
            return;
        var inside = room.Shrunk(Style.Padding.Left, Style.Padding.Top, Style.Padding.Right, Style.Padding.Bottom);
        var lines = Layout(text, inside.Width, markup);
        var row = (int)Style.Alignment / 3;
        var at = new Vector2(inside.X, MathF.Round(inside.Y + (inside.Height - lines.Size.Y) * row / 2)) + Style.Offset;
        DrawLines(canvas, lines, at, color, effect);
    }

    /// <summary>Draws a laid-out text with its border or shadow.</summary>
    protected void DrawLines(Canvas canvas, TextLayout lines, Vector2 at, Color color, TextEffect effect)
    {
        if (effect == TextEffect.Shadow)
            canvas.Shadow(lines, at + Vector2.One, EffectColor ?? HalfDark);
        canvas.Text(lines, at, color, effect == TextEffect.Border ? Math.Max(1, Style.Outline) : Style.Outline, EffectColor);
    }

    /// <summary>The colour of the text's border, shadow or line. If null, border and shadow are dark, and a line has the colour of the text.</summary>
    public Color? EffectColor { get; set; }

    /// <summary>Whether a player has typed the text. Markup in it is shown literally then.</summary>
    public bool IsTextTyped { get; set; }

    /// <summary>The laid-out text. A list keeps it with each row, and sets it when the label shows another row.</summary>
    internal KnownLines? KnownText { private get; set; }

    /// <summary>Lays out the text at this width. The result is kept until text, style or width change.</summary>
    protected TextLayout Layout(string text, float width, Markup markup = Markup.None)
    {
        if (IsTextTyped)
            markup = Markup.None;
        return (KnownText ??= new KnownLines()).Of(text, FormatFor(width, markup));
    }

    /// <summary>The height that the control needs to show this text at this width, including padding.</summary>
    public float HeightFor(string text, float width) =>
        TextLayout.Of(text, FormatFor(width - Style.Padding.Across, IsTextTyped ? Markup.None : Markup.Tags | Markup.Braces)).Size.Y + Style.Padding.Down;

    /// <summary>The height that the control needs for its text: that of its template, and more for each further line.</summary>
    internal float RoomForText
    {
        get
        {
            var lines = Layout(Text, Rect.Width - Style.Padding.Across, Markup.Tags | Markup.Braces);
            // Templates of paragraphs have room for several lines, all others for one.
            var planned = Style.LineHeight > 0 ? Math.Max(1, MathF.Floor(InitRect.Height / Style.LineHeight)) : 1;
            return InitRect.Height + lines.Size.Y - planned * lines.Lines[0].Height;
        }
    }

    /// <summary>The size of a text in this style, with lines of at most this width.</summary>
    public Vector2 Measure(string text, float width) =>
        TextLayout.Of(text, FormatFor(width, IsTextTyped ? Markup.None : Markup.Tags | Markup.Braces) with { Width = 0 }).Size;

    protected virtual TextFormat FormatFor(float width, Markup markup) => new(Style.FontSize)
    {
        Bold = Style.Bold, Markup = markup, Width = width, Wrap = Style.Wrap ? width : 0, Align = (int)Style.Alignment % 3 - 1,
        LineHeight = Style.LineHeight,
    };
}
