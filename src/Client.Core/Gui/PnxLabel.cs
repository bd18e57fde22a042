using System.Numerics;

namespace Larkon.Client;

/// <summary>A text, either plain or in rich mode with links and scrolling. It can shrink to fit its width, and blink.</summary>
public partial class PnxLabel : PnxControl
{
    FrameCycle? twinkle;
    ((string Text, float Size, bool Bold, Markup Markup) Of, float Width) measured;

    protected override string TypeName => "Label";

    /// <summary>Whether a number is shown as it is, without separators as in an amount. The window manager reads this.</summary>
    public bool IsOnlyString { get; set; }

    public TextEffect TextEffectType { get; set; }

    /// <summary>Whether the letters become as small as needed to fit the width.</summary>
    public bool ShrinkContent { get; set; }

    /// <summary>The colours of a blinking text. Each is shown for <see cref="TextAniSwitchingTime"/> seconds.</summary>
    public Color[] TextAniColor { get; set; } = [];

    public float TextAniSwitchingTime { get; set; } = 0.4f;

    public bool IsTextTwinkle { get; set; }

    /// <summary>Whether the label can be clicked: its text is underlined, or it has links or a scroll bar.</summary>
    protected internal override bool TakesPress => TextEffectType == TextEffect.UnderLine || IsScrolled;

    public void StartTextAni() => StartTextAni(0, TextAniSwitchingTime);

    public void StartTextAni(float delay, float seconds)
    {
        IsTextTwinkle = true;
        twinkle ??= new FrameCycle(this, index =>
        {
            if (index < TextAniColor.Length)
                Style.Normal.TextColor = TextAniColor[index];
        });
        twinkle.Start(TextAniColor.Length, seconds, delay);
    }

    /// <summary>Stops and shows the first colour.</summary>
    public void StopTextAni()
    {
        IsTextTwinkle = false;
        twinkle?.Stop();
    }

    protected override void OnStarted()
    {
        if (IsTextTwinkle && twinkle is null)
            StartTextAni();
    }

    protected override void DoDraw(Canvas canvas)
    {
        DrawBackground(canvas, Style.Normal);
        if (Image != null)
            canvas.Picture(Image, Rect, Tint);
        if (IsScrolled)
        {
            DrawRich(canvas);
            return;
        }
        DrawText(canvas, Text, Rect, Style.Normal.TextColor, TextEffectType, Markup.Tags | Markup.Braces);
        if (TextEffectType is TextEffect.UnderLine or TextEffect.Strikethrough && Text.Length > 0)
            DrawLine(canvas);
    }

    protected override TextFormat FormatFor(float width, Markup markup)
    {
        var format = base.FormatFor(width, markup);
        if (IsScrolled)
            return RichFormat(format);
        if (!ShrinkContent || Text.Length == 0)
            return format;
        var needed = WidthInOneLine(format);
        return needed <= width ? format : format with { Size = Math.Max(1, MathF.Floor(Style.FontSize * width / needed)) };
    }

    /// <summary>The width of the text in one line. It is kept, as each frame needs it.</summary>
    float WidthInOneLine(in TextFormat format)
    {
        var asked = (Text, format.Size, format.Bold, format.Markup);
        if (measured.Of != asked)
            measured = (asked, TextLayout.Of(Text, format with { Wrap = 0 }).Size.X);
        return measured.Width;
    }

    protected override void OnClick(ClickEventArgs e)
    {
        if (IsUsingFancy)
            ClickRich(e);
        base.OnClick(e);
    }

    void DrawLine(Canvas canvas)
    {
        var text = Layout(Text, Rect.Width - Style.Padding.Across, Markup.Tags | Markup.Braces);
        var top = Rect.Y + (Rect.Height - text.Size.Y) * ((int)Style.Alignment / 3) / 2;
        for (var i = 0; i < text.Lines.Count; i++)
        {
            var line = text.Lines[i];
            var y = top + line.Top + line.Height * (TextEffectType == TextEffect.UnderLine ? 0.92f : 0.55f);
            var start = new Vector2(Rect.X + Style.Padding.Left + line.Carets[0], y);
            GuiHelper.DrawLine(canvas, start, start + new Vector2(line.Width, 0), EffectColor ?? Style.Normal.TextColor);
        }
    }
}
