using System.Numerics;

namespace Larkon.Client;

/// <summary>Rich mode: a long text with links that can be scrolled. New text scrolls it to its end, unless the player has scrolled up.</summary>
public partial class PnxLabel
{
    const float ScrollBarRoom = 20;

    readonly Scroller view = new();
    readonly ScrollBar bar;
    string text = "";
    string shownText = "";
    bool scrollsToEnd = true;

    public PnxLabel() => bar = new ScrollBar(view);

    /// <summary>Whether the text has markup and links, and can be scrolled.</summary>
    public bool IsUsingFancy { get; set; }

    /// <summary>Whether a plain text that is higher than the label can be scrolled.</summary>
    public bool IsRichTextScroll { get; set; }

    bool IsScrolled => IsUsingFancy || IsRichTextScroll;

    /// <summary>The number of characters above which a rich text loses its oldest lines.</summary>
    public int MaxStringLength { get; set; } = 3000;

    /// <summary>How many characters are then removed at least.</summary>
    public int PreFixStringLength { get; set; } = 200;

    /// <summary>Raised when the player clicks a name, an item or a commander in the text. The window manager asks the server about it.</summary>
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

    public void SetScrollBottom() => scrollsToEnd = true;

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
        if (IsUsingFancy && !ReferenceEquals(shownText, text))
            KeepLinesInView();
        var lines = Layout(text, Rect.Width - Style.Padding.Across, Markup.Braces | Markup.Tags);
        view.Resize(Rect.Height - Style.Padding.Down, lines.Size.Y, follow: IsUsingFancy);
        if (scrollsToEnd && IsUsingFancy)
            view.Offset = view.Furthest;
        scrollsToEnd = false;
        return lines;
    }

    /// <summary>Keeps the same lines in view if the player has scrolled up, also when the oldest lines were removed.</summary>
    void KeepLinesInView()
    {
        if (!view.IsAtEnd && !text.StartsWith(shownText, StringComparison.Ordinal))
            view.Offset -= HeightFor(shownText[..RemovedLength(shownText, text)], Rect.Width) - Style.Padding.Down;
        shownText = text;
    }

    /// <summary>How many characters at the beginning of the old text are missing in the new one. Only whole lines are removed.</summary>
    static int RemovedLength(string old, string now)
    {
        for (var end = old.IndexOf('\n'); end >= 0; end = old.IndexOf('\n', end + 1))
        {
            if (now.AsSpan().StartsWith(old.AsSpan(end + 1)))
                return end;
        }
        return old.Length;
    }

    static TextFormat RichFormat(TextFormat format) => format with { Wrap = format.Width - ScrollBarRoom, LinkColor = GradeOf };

    /// <summary>The colour of a link to an item or commander: that of its grade.</summary>
    static Color? GradeOf(TextLink link) => link.Kind switch
    {
        "ITM" => CSItemBasicInfo.Instance.GetItemColor(link.Origin),
        "CMD" => CSCMDBasicInfo.Instance.GetCMDColorByOriginID(link.Origin),
        _ => null,
    };

    /// <summary>The link under the pointer, or null.</summary>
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
