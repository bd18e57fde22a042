using System.Numerics;

namespace Larkon.Client;

/// <summary>A line of text with its own style.</summary>
public sealed class ChatListItem(string value, Style style)
{
    (TextLayout Layout, float Width)? lines;

    public string Value { get; } = value;

    public Style Style { get; } = style;

    /// <summary>The line laid out at this width. It is kept until the width changes.</summary>
    internal TextLayout Lines(float width)
    {
        if (lines is not { } known || known.Width != width)
            lines = known = (TextLayout.Of(Value,
                new TextFormat(Style.FontSize) { Bold = Style.Bold, Wrap = width, Width = width, LineHeight = Style.LineHeight }), width);
        return known.Layout;
    }
}

/// <summary>A list of lines that grows. New lines scroll it to its end, unless the player has scrolled up.</summary>
public class PnxTextOutputListBox : PnxControl
{
    const float BarRoom = 18;

    readonly List<ChatListItem> items = [];
    readonly Scroller view = new();
    readonly ScrollBar bar;

    public PnxTextOutputListBox() => bar = new ScrollBar(view);

    protected override string TypeName => "Text";

    protected internal override bool TakesPress => true;

    public IReadOnlyList<ChatListItem> Items => items;

    /// <summary>Adds a line. Without a style of its own, it has that of the box.</summary>
    public void Add(string line, Style? style = null)
    {
        items.Add(new ChatListItem(line, style ?? Style));
        Measure();
    }

    public void ClearAllItems()
    {
        items.Clear();
        Measure();
    }

    protected override bool OnInput(in PointerEvent e) => bar.OnPointer(e, CurViewPosition) || base.OnInput(e);

    protected override void DoDraw(Canvas canvas)
    {
        DrawBackground(canvas, Style.Normal);
        canvas.Save();
        canvas.ClipTo(Rect);
        var at = new Vector2(Rect.X + Style.Padding.Left, Rect.Y + Style.Padding.Top - view.Offset);
        foreach (var item in items)
        {
            var lines = item.Lines(TextWidth);
            canvas.Text(lines, at, item.Style.Normal.TextColor, item.Style.Outline);
            at.Y += lines.Size.Y;
        }
        canvas.Restore();
        bar.Draw(canvas, Rect);
    }

    float TextWidth => Rect.Width - Style.Padding.Across - BarRoom;

    void Measure() => view.Resize(Rect.Height - Style.Padding.Down, items.Sum(item => item.Lines(TextWidth).Size.Y), follow: true);
}
