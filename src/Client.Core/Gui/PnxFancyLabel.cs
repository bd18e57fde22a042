/*
 * Turns text with # codes into the common markup and draws it in a box that scrolls. Setting the
 * text converts it once and keeps both forms: the getter returns the original, drawing lays out
 * the converted one. Each draw gives the scroller the new heights before using its offset, and the
 * scroll bar shares that scroller.
 */
using System.Numerics;
using System.Text;

namespace Larkon.Client;

public enum TextAligment { Left, Center, Right }

/// <summary>
/// A text with its own markup, for speech that appears letter by letter: #rrggbbaa begins a colour and #!
/// ends it, #x begins bold, #n and #i end it, ## is a #. An incomplete code and all after it are not shown.
/// </summary>
public class PnxFancyLabel : PnxControl
{
    readonly Scroller view = new();
    readonly ScrollBar bar;
    string original = "";
    string converted = "";

    public PnxFancyLabel() => bar = new ScrollBar(view);

    protected override string TypeName => "Text";

    public TextAligment DefaultAligment { get; set; }

    public override string Text
    {
        get => original;
        // Quoting comes first, so that the tags and braces added by the conversion are not quoted
        // themselves.
        set => (original, converted) = (value ?? "", ToCommonMarkup(TypedText.Quote(value ?? "")));
    }

    /// <summary>
    /// The base class gets only the input that the scroll bar doesn't take.
    /// </summary>
    protected override bool OnInput(in PointerEvent e) => bar.OnPointer(e, CurViewPosition) || base.OnInput(e);

    /// <summary>
    /// Relies on the order of the enum: Left, Center and Right become -1, 0 and 1.
    /// </summary>
    protected override TextFormat FormatFor(float width, Markup markup) =>
        base.FormatFor(width, markup) with { Wrap = width, Align = (int)DefaultAligment - 1 };

    protected override void DoDraw(Canvas canvas)
    {
        var lines = Layout(converted, Rect.Width - Style.Padding.Across, Markup.Braces | Markup.Tags);
        view.Resize(Rect.Height - Style.Padding.Down, lines.Size.Y);
        canvas.Save();
        canvas.ClipTo(Rect);
        canvas.Text(lines, new Vector2(Rect.X + Style.Padding.Left, MathF.Round(Rect.Y + Style.Padding.Top - view.Offset)), Style.Normal.TextColor, Style.Outline);
        canvas.Restore();
        bar.Draw(canvas, Rect);
    }

    /// <summary>Converts the text to the common markup.</summary>
    static string ToCommonMarkup(string text)
    {
        var result = new StringBuilder();
        for (var i = 0; i < text.Length; i++)
        {
            switch (text[i])
            {
                case '#' when i + 1 == text.Length:
                    return result.ToString();
                case '#':
                    i++;
                    if (MarkupOf(text[i]) is { } common)
                    {
                        result.Append(common);
                        break;
                    }
                    // A colour needs eight characters from here on; with fewer, or unreadable
                    // ones, the text converted so far is returned.
                    if (i + 8 > text.Length || !Color.TryParse(text.AsSpan(i, 8), out var color))
                        return result.ToString();
                    result.Append($"{{C {color}}}");
                    // The loop adds the eighth step: in "#ff0000ffA", i goes from 1 to 8, then to
                    // the A at 9.
                    i += 7;
                    break;
                default:
                    result.Append(text[i]);
                    break;
            }
        }
        return result.ToString();
    }

    static string? MarkupOf(char letter) => letter switch
    {
        '#' => "#",
        '!' => "{C ?}",
        'x' => "<b>",
        'n' or 'i' => "</b>",
        _ => null,
    };
}
