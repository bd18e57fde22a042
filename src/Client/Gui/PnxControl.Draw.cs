using System.Numerics;

namespace Larkon.Client;

/// <summary>Drawing: the look for the present state, the background, and texts that are laid out once.</summary>
public abstract partial class PnxControl
{
    static readonly Color HalfDark = new(0, 0, 0, 128);

    /// <summary>Draws the control with everything inside. The canvas counts in the parent's units.</summary>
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

    /// <summary>Something that the player carries fits here.</summary>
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

    /// <summary>The control's own colour, paler while it is disabled and has no look of its own for that.</summary>
    protected Color Tint => Style.Disabled.IsSet ? Color : IconTint;

    /// <summary>The colour of what lies on the background: that may have a look for the dark, but a sign only fades.</summary>
    protected Color IconTint => Enabled || DisableImage != null ? Color : Color.Times(Color.White.WithAlpha(Style.FadedTo));

    /// <summary>Writes a text into a rectangle as the style says.</summary>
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

    /// <summary>Writes what is laid out, with its border or shadow.</summary>
    protected void DrawLines(Canvas canvas, TextLayout lines, Vector2 at, Color color, TextEffect effect)
    {
        if (effect == TextEffect.Shadow)
            canvas.Shadow(lines, at + Vector2.One, EffectColor ?? HalfDark);
        canvas.Text(lines, at, color, effect == TextEffect.Border ? Math.Max(1, Style.Outline) : Style.Outline, EffectColor);
    }

    /// <summary>The colour of what is done to a text. Without one its border and shadow are dark, and lines are as the letters.</summary>
    public Color? EffectColor { get; set; }

    /// <summary>A player has typed the text: no letter in it is a sign for colours or the like.</summary>
    public bool IsTextTyped { get; set; }

    /// <summary>A list gives its labels those of the row that they show.</summary>
    internal KnownLines? KnownText { private get; set; }

    /// <summary>The text as it stands in this width. Kept until text, style or width change.</summary>
    protected TextLayout Layout(string text, float width, Markup markup = Markup.None)
    {
        if (IsTextTyped)
            markup = Markup.None;
        return (KnownText ??= new KnownLines()).Of(text, FormatFor(width, markup));
    }

    /// <summary>How high the control has to be to show this text in this width, padding included.</summary>
    public float HeightFor(string text, float width) =>
        TextLayout.Of(text, FormatFor(width - Style.Padding.Across, IsTextTyped ? Markup.None : Markup.Tags | Markup.Braces)).Size.Y + Style.Padding.Down;

    /// <summary>How high the control has to be to show its text: as in its template, and more for each further line.</summary>
    internal float RoomForText
    {
        get
        {
            var lines = Layout(Text, Rect.Width - Style.Padding.Across, Markup.Tags | Markup.Braces);
            // A paragraph is drawn with room for several lines, anything else for one.
            var planned = Style.LineHeight > 0 ? Math.Max(1, MathF.Floor(InitRect.Height / Style.LineHeight)) : 1;
            return InitRect.Height + lines.Size.Y - planned * lines.Lines[0].Height;
        }
    }

    /// <summary>The room that a text takes in these letters, in lines of at most this width.</summary>
    public Vector2 Measure(string text, float width) =>
        TextLayout.Of(text, FormatFor(width, IsTextTyped ? Markup.None : Markup.Tags | Markup.Braces) with { Width = 0 }).Size;

    protected virtual TextFormat FormatFor(float width, Markup markup) => new(Style.FontSize)
    {
        Bold = Style.Bold, Markup = markup, Width = width, Wrap = Style.Wrap ? width : 0, Align = (int)Style.Alignment % 3 - 1,
        LineHeight = Style.LineHeight,
    };
}
