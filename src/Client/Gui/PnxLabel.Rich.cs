using System.Numerics;

namespace Larkon.Client;

/// <summary>The rich mode: a long text with links behind a view that stays at its end, unless somebody has scrolled up.</summary>
public partial class PnxLabel
{
    const float ScrollBarRoom = 20;

    readonly Scroller view = new();
    readonly ScrollBar bar;
    string text = "";
    string shown = "";
    bool toEnd = true;

    public PnxLabel() => bar = new ScrollBar(view);

    /// <summary>The text has markup, links, and can be scrolled.</summary>
    public bool IsUsingFancy { get; set; }

    /// <summary>A plain text that is longer than its place begins at its top and can be scrolled.</summary>
    public bool IsRichTextScroll { get; set; }

    bool IsScrolled => IsUsingFancy || IsRichTextScroll;

    /// <summary>A rich text that grows beyond this many letters loses its oldest lines.</summary>
    public int MaxStringLength { get; set; } = 3000;

    /// <summary>How much of the beginning goes at least when that happens.</summary>
    public int PreFixStringLength { get; set; } = 200;

    /// <summary>A name, an item or a commander in the text was clicked. The window manager asks the server about it.</summary>
    public event Action<PnxLabel, TextLink>? TextLinkClicked;

    public Scroller View => view;

    public override string Text
    {
        get => text;
        set
        {
            value ??= "";
            if (IsUsingFancy && value.Length > MaxStringLength && value.Length > PreFixStringLength
                && value.IndexOf('\n', PreFixStringLength) is >= 0 and var end)
                value = value[(end + 1)..];
            text = value;
        }
    }

    public void SetScrollBottom() => toEnd = true;

    void DrawRich(Canvas canvas)
    {
        var lines = RichLayout();
        canvas.Save();
        canvas.ClipTo(Rect);
        DrawLines(canvas, lines, RichOrigin, Style.Normal.TextColor, TextEffectType);
        canvas.Restore();
        bar.Draw(canvas, Rect);
    }

    Vector2 RichOrigin => new(Rect.X + Style.Padding.Left, MathF.Round(Rect.Y + Style.Padding.Top - view.Offset));

    TextLayout RichLayout()
    {
        if (IsUsingFancy && !ReferenceEquals(shown, text))
            KeepPlace();
        var lines = Layout(text, Rect.Width - Style.Padding.Across, Markup.Braces | Markup.Tags);
        view.Resize(Rect.Height - Style.Padding.Down, lines.Size.Y, follow: IsUsingFancy);
        if (toEnd && IsUsingFancy)
            view.Offset = view.Furthest;
        toEnd = false;
        return lines;
    }

    /// <summary>Whoever has scrolled up goes on reading where he is, also when the oldest lines have gone.</summary>
    void KeepPlace()
    {
        if (!view.IsAtEnd && !text.StartsWith(shown, StringComparison.Ordinal))
            view.Offset -= HeightFor(shown[..GoneFrom(shown, text)], Rect.Width) - Style.Padding.Down;
        shown = text;
    }

    /// <summary>How much of the beginning of a text is missing in a newer one. Whole lines go.</summary>
    static int GoneFrom(string old, string now)
    {
        for (var end = old.IndexOf('\n'); end >= 0; end = old.IndexOf('\n', end + 1))
        {
            if (now.AsSpan().StartsWith(old.AsSpan(end + 1)))
                return end;
        }
        return old.Length;
    }

    static TextFormat RichFormat(TextFormat format) => format with { Wrap = format.Width - ScrollBarRoom, LinkColor = GradeOf };

    /// <summary>Items and commanders have the colours of their grades.</summary>
    static Color? GradeOf(TextLink link) => link.Kind switch
    {
        "ITM" => CSItemBasicInfo.Instance.GetItemColor(link.Origin),
        "CMD" => CSCMDBasicInfo.Instance.GetCMDColorByOriginID(link.Origin),
        _ => null,
    };

    /// <summary>What the pointer would click on.</summary>
    public TextLink? HoveredLink => Game.Current.Router.Over == this ? LinkAt(Game.Current.Input.Pointer) : null;

    TextLink? LinkAt(Vector2 pointer) => IsUsingFancy ? RichLayout().LinkAt(pointer - AbsoluteLocation + Rect.Position - RichOrigin) : null;

    void ClickRich(ClickEventArgs e)
    {
        if (LinkAt(e.Position) is { } link)
            TextLinkClicked?.Invoke(this, link);
    }

    protected override bool OnInput(in PointerEvent e) =>
        (IsScrolled && bar.OnPointer(e, CurViewPosition)) || base.OnInput(e);
}
