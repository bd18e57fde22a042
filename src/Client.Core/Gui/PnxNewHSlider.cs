namespace Larkon.Client;

/// <summary>A whole number with a slider and buttons for one less and one more. It can't be changed until it is activated.</summary>
public class PnxNewHSlider : PnxSliderBase, IValueControl
{
    const float ButtonWidth = 24;
    const float Gap = 6;

    int value = 40;
    int maximum = 100;
    int minimum;
    bool isActivated;

    protected override string TypeName => "HorizontalSlider";

    /// <summary>Raised when the player changes the value, or when <see cref="SetValue"/> is told to.</summary>
    public event ValueChangedEventHandler? ValueChanged;

    public int Value => value;

    /// <summary>Whether the value can be changed, by the player or by code. Setting it to false first resets the value to the minimum.</summary>
    public bool IsActivated
    {
        get => isActivated;
        set
        {
            if (!value)
                SetValue(minimum, false);
            isActivated = value;
        }
    }

    public int Max
    {
        get => maximum;
        set
        {
            maximum = value;
            if (this.value > value)
                SetValue(value, false);
        }
    }

    public int Min
    {
        get => minimum;
        set
        {
            minimum = value;
            if (this.value < value)
                SetValue(value, false);
        }
    }

    protected override float Place => maximum == minimum ? 0 : Math.Clamp((float)(value - minimum) / (maximum - minimum), 0, 1);

    protected override Rect Track => Rect.Shrunk(ButtonWidth + Gap, 0, ButtonWidth + Gap, 0);

    Rect Less => Rect with { Width = ButtonWidth };

    Rect More => Rect with { X = Rect.Right - ButtonWidth, Width = ButtonWidth };

    public void SetValue(int wanted, bool callValueChanged)
    {
        if (!isActivated)
            return;
        value = Math.Max(minimum, Math.Min(wanted, maximum));
        if (callValueChanged)
            ValueChanged?.Invoke(this, (float)value);
    }

    /// <summary>Moves to the nearest step. Half a step rounds down.</summary>
    protected override void MoveTo(float place)
    {
        var wanted = (int)MathF.Ceiling(minimum + (maximum - minimum) * place - 0.5f);
        if (wanted != value)
            SetValue(wanted, true);
    }

    protected override void Step(int steps) => SetValue(value + steps, true);

    protected override void OnClick(ClickEventArgs e)
    {
        var at = Lying(e.Position);
        if (e.MouseButton == MouseButton.Left && (Less.Contains(at) || More.Contains(at)))
            Step(Less.Contains(at) ? -1 : 1);
        base.OnClick(e);
    }

    protected override void DoDraw(Canvas canvas)
    {
        DrawButton(canvas, "SliderLess", Less);
        DrawButton(canvas, "SliderMore", More);
        base.DoDraw(canvas);
    }

    void DrawButton(Canvas canvas, string style, Rect target)
    {
        if (Game.Current.Templates.Skin.Find(style) is not { } found)
            return;
        var isOver = press.IsOver && target.Contains(Lying(Game.Current.Input.Pointer));
        var look = !Enabled || !isActivated ? found.Disabled : isOver ? press.IsPressed ? found.Active : found.Hover : found.Normal;
        if (look.Shown is { } picture)
            canvas.Sliced(picture, found.Border, target with { Y = target.Centre.Y - ButtonWidth / 2, Height = ButtonWidth }, Color);
    }
}
