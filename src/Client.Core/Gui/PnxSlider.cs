namespace Larkon.Client;

public enum ValueType { Integer, Float }

/// <summary>A slider for a number between two limits.</summary>
public abstract class PnxValueSlider : PnxSliderBase, IValueControl
{
    float value;

    public event ValueChangedEventHandler? ValueChanged;

    public float Value
    {
        get => value;
        set => Change(ref this.value, value, ValueChanged);
    }

    /// <summary>Whether the handle is only shown at whole numbers.</summary>
    public ValueType ValueType { get; set; } = ValueType.Float;

    /// <summary>The values at the left or upper end, and at the other end.</summary>
    protected abstract (float From, float To) Ends { get; }

    /// <summary>The change by one notch of the wheel or one press of a key.</summary>
    protected virtual float SmallStep => ValueType == ValueType.Integer ? 1 : Math.Abs(Ends.To - Ends.From) / 20;

    protected override float Place
    {
        get
        {
            var shown = ValueType == ValueType.Integer ? MathF.Truncate(value) : value;
            return Ends.To == Ends.From ? 0 : Math.Clamp((shown - Ends.From) / (Ends.To - Ends.From), 0, 1);
        }
    }

    protected override void MoveTo(float place) => Value = Ends.From + (Ends.To - Ends.From) * place;

    protected override void Step(int steps)
    {
        var (from, to) = Ends;
        Value = Math.Clamp(Value + steps * SmallStep * Math.Sign(to - from), Math.Min(from, to), Math.Max(from, to));
    }
}

public abstract class PnxSlider : PnxValueSlider
{
    public float Min { get; set; }

    public float Max { get; set; } = 100;
}

public class PnxHorizontalSlider : PnxSlider
{
    protected override string TypeName => "HorizontalSlider";

    protected override (float From, float To) Ends => (Min, Max);
}

/// <summary>The largest value is at the top.</summary>
public class PnxVerticalSlider : PnxSlider
{
    protected override string TypeName => "VerticalSlider";

    protected override bool IsUpright => true;

    protected override (float From, float To) Ends => (Max, Min);
}

/// <summary>A scroll bar. Its handle is as long as the visible part of the content.</summary>
public abstract class PnxScrollbar : PnxValueSlider
{
    const float LeastHandle = 40;

    /// <summary>The visible part of the content. The largest value is that much below the end.</summary>
    public float VisibleSize { get; set; }

    protected abstract (float From, float To) Whole { get; }

    protected override (float From, float To) Ends =>
        (Whole.From, Whole.To - Math.Min(VisibleSize, Math.Abs(Whole.To - Whole.From)) * Math.Sign(Whole.To - Whole.From));

    protected override float HandleLength =>
        Math.Clamp(Track.Width * VisibleSize / Math.Max(1, Math.Abs(Whole.To - Whole.From)), Math.Min(LeastHandle, Track.Width), Track.Width);

    /// <summary>Draws the bar and its handle. The skin only has pictures for vertical bars, so horizontal ones are drawn with x and y exchanged.</summary>
    protected override void DoDraw(Canvas canvas)
    {
        canvas.Save();
        if (!IsUpright)
            canvas.Transform(Exchanged);
        ScrollBar.Part(canvas, "VerticalScrollbar", Exchange(Track));
        ScrollBar.Part(canvas, "VerticalScrollbarThumb", Exchange(Handle));
        canvas.Restore();
    }
}

public class PnxHorizontalScrollbar : PnxScrollbar
{
    protected override string TypeName => "HorizontalScrollbar";

    public float LeftValue { get; set; }

    public float RightValue { get; set; } = 100;

    protected override (float From, float To) Whole => (LeftValue, RightValue);
}

public class PnxVerticalScrollbar : PnxScrollbar
{
    protected override string TypeName => "VerticalScrollbar";

    public float Top { get; set; }

    public float Botton { get; set; } = 100;

    protected override bool IsUpright => true;

    protected override (float From, float To) Whole => (Top, Botton);
}
