namespace Larkon.Engine;

/// <summary>A button. Its background comes from the skin and shows its state; it may have a picture on it.</summary>
public class Button : Picture
{
    public Button() => IsTouchable = true;

    /// <summary>Called once for every click with the left button.</summary>
    public Callbacks Clicked { get; } = new();

    internal bool IsPressed => IsEnabled && press.IsPressed;

    protected override string StyleName => "Button";

    protected internal override Look LookOf(Style style) =>
        !IsEnabled ? style.Disabled : press.IsPressed ? style.Active : press.IsOver ? style.Hover : style.Normal;

    /// <summary>Does what a click does.</summary>
    public virtual void Click() => Clicked.Run(this);

    protected override bool OnInput(in PointerEvent e)
    {
        if (e is { Act: PointerAct.Click, Button: PointerButton.Left })
        {
            Game.Current.Widgets.TellClicked(this);
            Game.Current.Widgets.Do(this, Click);
        }
        return false;
    }
}
