namespace Larkon.Client;

public enum GaugeTextViewMode { None, CurrentValue, All, CurrentValuePer, CurrentValueWithoutDisplay, OnlyText }

/// <summary>
/// A bar that shows a value between two limits, and the number. It can move to a new
/// value in some seconds. If there is a label inside, the number is drawn in its style.
/// </summary>
public class PnxGauge : PnxControl
{
    const float AroundText = 10;

    float value = 4999.5f;
    float maximum = 9999;
    float minimum;
    PnxLabel? label;
    Tween? moving;
    float target;
    double arrival;

    protected override string TypeName => "Gauge";

    /// <summary>The pictures of the bar, from full to empty. The value decides which one is shown.</summary>
    public Texture[] GaugeTexture { get; set; } = [];

    /// <summary>The sides of the bar's picture that keep their size.</summary>
    public Edges GaugeBorder { get; set; } = new(3, 0, 3, 0);

    public float BorderSize { get; set; } = 2;

    public bool IsReverse { get; set; }

    /// <summary>Whether the pictures show whole cells. A value between two pictures is then shown as the fuller one.</summary>
    public bool IsCell { get; set; }

    public GaugeTextViewMode TextViewOption { get; set; } = GaugeTextViewMode.All;

    /// <summary>Whether the number is placed in the whole gauge. Otherwise it is placed in the filled part.</summary>
    public bool IsTextUsingOutPosition { get; set; } = true;

    public float Max_Value
    {
        get => maximum;
        set
        {
            maximum = value <= 0 ? 1 : value;
            this.value = Math.Min(this.value, maximum);
        }
    }

    public float Min_Value
    {
        get => minimum;
        set
        {
            minimum = Math.Max(0, value);
            this.value = Math.Max(this.value, minimum);
        }
    }

    /// <summary>The value, always between the limits. Setting it while the bar moves changes where the movement ends.</summary>
    public float CurrentValue
    {
        get => GetRangeValue(value);
        set
        {
            if (moving is { IsRunning: true })
                MoveTo(GetRangeValue(value), 0, (float)Math.Max(0, arrival - Game.Current.Time.Now));
            else
                this.value = GetRangeValue(value);
        }
    }

    /// <summary>How full the bar is, from 0 to 1.</summary>
    public float GaugePercent => maximum == 0 ? 0 : Math.Clamp((CurrentValue - minimum) / maximum, 0, 1);

    public float GetRangeValue(float wanted) => Math.Min(Math.Max(wanted, minimum), maximum);

    /// <summary>Sets the text for <see cref="GaugeTextViewMode.OnlyText"/>.</summary>
    public void ForceSetText(string text) => Text = text;

    /// <summary>Moves to a value. If the bar is moving already, it continues from where it is, without the delay.</summary>
    public void UpdateCurValueWithAni(float delay, float seconds, float wanted)
    {
        if (moving is not { IsRunning: true })
            MoveTo(GetRangeValue(wanted), delay, seconds);
        else if (target != GetRangeValue(wanted))
            MoveTo(GetRangeValue(wanted), 0, seconds);
    }

    /// <summary>Stops a movement where it is.</summary>
    public void ReSetValue() => moving?.Cancel();

    protected internal override void Init() => label = Owner.FirstBelow<PnxLabel>();

    void MoveTo(float end, float delay, float seconds)
    {
        moving?.Cancel();
        var from = CurrentValue;
        (target, arrival) = (end, Game.Current.Time.Now + delay + seconds);
        moving = Owner.Tween(0f, 1f, seconds, part => value = part == 1 ? end : from + (end - from) * part, "linear", delay);
    }

    protected override void DoDraw(Canvas canvas)
    {
        if (maximum <= 1)
            return;
        DrawBackground(canvas, Style.Normal);
        var room = Rect.Shrunk(BorderSize);
        var filled = Filled(room, room.Width * GaugePercent);
        if (CurrentValue > 0 && filled.Width > 0 && BarPicture() is { } bar)
            canvas.Sliced(bar, GaugeBorder, filled, Tint);
        if (ValueText() is { Length: > 0 } text)
            Write(canvas, text, IsTextUsingOutPosition ? Rect : Filled(room, Math.Max(filled.Width, WidthOf(text) + AroundText)));
    }

    float WidthOf(string text) => (label ?? (PnxControl)this).Measure(text, Rect.Width).X;

    Rect Filled(Rect room, float width) => room with { X = IsReverse ? room.Right - width : room.X, Width = width };

    void Write(Canvas canvas, string text, Rect room)
    {
        if (label is null)
        {
            DrawText(canvas, text, room, Style.Normal.TextColor, TextEffect.Border);
            return;
        }
        (label.Text, label.Rect) = (text, room);
        label.Draw(canvas);
    }

    string ValueText() => TextViewOption switch
    {
        GaugeTextViewMode.CurrentValue => $"{(long)CurrentValue:#,0}",
        GaugeTextViewMode.All => $"{(long)CurrentValue:#,0} / {(long)maximum:#,0}",
        GaugeTextViewMode.CurrentValuePer => $"{(int)CurrentValue} %",
        GaugeTextViewMode.OnlyText => Text,
        _ => "",
    };

    Texture? BarPicture()
    {
        var count = GaugeTexture.Length;
        if (count == 0)
            return Style.OnNormal.Background;
        var step = count <= 100 ? 100 / count : 1;
        var level = (int)(100 * GaugePercent + (IsCell ? 1 : -1));
        return GaugeTexture[Math.Clamp(count - 1 - level / step, 0, count - 1)];
    }
}

/// <summary>A number that counts to its new value.</summary>
public class PnxNumAniBox : PnxBox
{
    int value;

    protected override string TypeName => "NumAniBox";

    /// <summary>The text behind the number.</summary>
    public string AddString { get; set; } = "";

    public int CurrentValue
    {
        get => value;
        set
        {
            this.value = value;
            Text = value + AddString;
        }
    }

    public void UpdateCurValueWithAni(float delay, float seconds, int wanted) =>
        Owner.Tween(CurrentValue, wanted, seconds, now => CurrentValue = (int)now, "linear", delay);

    protected internal override void Init() => CurrentValue = 0;
}
