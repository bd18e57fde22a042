namespace Larkon.Client;

/// <summary>A check box or a tab. A click switches it on or off.</summary>
public class PnxToggle : PnxControl, IValueControl
{
    /// <summary>Seconds after a click for which others are ignored, so that a double click does the same as a single one.</summary>
    const double SecondsBetweenClicks = 0.35;

    bool value;

    /// <summary>The last click that was not ignored, and the value that it has set.</summary>
    (double Time, bool Value) clicked = (double.NegativeInfinity, false);

    protected override string TypeName => "Toggle";

    /// <summary>Raised when a click or <see cref="Value"/> changes the value.</summary>
    public event ValueChangedEventHandler? ValueChanged;

    public bool Value
    {
        get => value;
        set => Change(ref this.value, value, ValueChanged);
    }

    /// <summary>The controls that are shown while this tab is on. If empty, it is the group with its name: "5555_GRP_Pub" for "5555_TAB_Pub".</summary>
    public string[] Pages { get; set; } = [];

    public TextEffect TextEffect { get; set; }

    protected internal override bool TakesPress => true;

    public void SetValueWithoutEvent(bool flag) => value = flag;

    /// <summary>Changes only the look of a tab, without opening its page.</summary>
    public void SetTABValueWithoutEvent(bool flag) => value = flag;

    protected override void OnClick(ClickEventArgs e)
    {
        var now = Game.Current.Time.Real;
        var isSecond = now < clicked.Time + SecondsBetweenClicks && value == clicked.Value;
        if (e.MouseButton == MouseButton.Left && !isSecond && ParentWindow?.IsGUIActive != false)
        {
            clicked = (now, !value);
            Sounds.PlayOnce(Sounds.Page);
            Value = !value;
        }
        base.OnClick(e);
    }

    protected override void DoDraw(Canvas canvas)
    {
        var look = (Enabled, value, press.IsPressed, press.IsOver) switch
        {
            (false, _, _, _) when Style.Disabled.IsSet && !value => Style.Disabled,
            (_, true, true, _) when Style.OnActive.IsSet => Style.OnActive,
            (_, true, _, true) when Style.OnHover.IsSet => Style.OnHover,
            (_, true, _, _) when Style.OnNormal.IsSet => Style.OnNormal,
            (_, false, true, _) => Style.Active,
            (_, false, _, true) => Style.Hover,
            _ => Style.Normal,
        };
        // A check box keeps its height in a high row, a tab fills it.
        if (Style.Border is { Down: 0, Across: > 0 } && look.Shown is { } box)
            canvas.Sliced(box, Style.Border, Rect with { Y = MathF.Round(Rect.Centre.Y - box.Height / 2), Height = box.Height }, Tint);
        else
            DrawBackground(canvas, look);
        if (Image != null)
            canvas.Picture(Image, Rect, Tint);
        DrawText(canvas, Text, Rect, look.TextColor, TextEffect);
    }

    protected override TextFormat FormatFor(float width, Markup markup) =>
        base.FormatFor(width, markup) with { Bold = Style.Bold || (value && Style.OnNormal.Bold) };
}
