namespace Larkon.Engine;

/// <summary>A check box, tab or cell that a click switches on or off. In a group only one is on.</summary>
public class Toggle : Button
{
    bool isMade;

    /// <summary>Toggles of one window with the same number above 0 exclude each other, and one of them stays on. 0 for no group.</summary>
    public int Group { get; set; }

    /// <summary>Switches the toggle on at its first frame, so that code which subscribes after its creation gets the change.</summary>
    public bool StartsOn { get; set; }

    /// <summary>A widget that is visible while the toggle is on.</summary>
    public Widget? Mark { get; set; }

    /// <summary>An object that is active while the toggle is on, such as the page of a tab.</summary>
    public SceneObject? Page { get; set; }

    /// <summary>Called once for every change after the toggle was created.</summary>
    public Callbacks Changed { get; } = new();

    public bool Value
    {
        get;
        set
        {
            if (!isMade || field == value)
            {
                field = value;
                StartsOn &= !isMade;
                return;
            }
            (field, StartsOn) = (value, false);
            if (value && Group > 0)
                SwitchOffOthers();
            Show(value);
            Changed.Run(this);
        }
    }

    protected override string StyleName => "Toggle";

    public override void Click()
    {
        if (Group == 0 || !Value)
            Value = !Value;
        base.Click();
    }

    protected internal override Look LookOf(Style style)
    {
        if (!Value || !IsEnabled)
            return base.LookOf(style);
        var look = press.IsPressed ? style.OnActive : press.IsOver ? style.OnHover : style.OnNormal;
        return look.IsSet ? look : style.OnNormal;
    }

    protected internal override void OnCreated()
    {
        base.OnCreated();
        isMade = true;
        Show(Value || StartsOn, atOnce: true);
    }

    protected internal override void OnStarted()
    {
        if (StartsOn)
            Value = true;
    }

    void Show(bool isOn, bool atOnce = false)
    {
        if (Mark.Exists() && !atOnce && Mark.Owner.Get<AlphaTween>() is { } fade)
            fade.Play(forwards: isOn);
        else if (Mark.Exists())
            Mark.Alpha = isOn ? 1 : 0;
        if (Page.Exists())
            Page.ActiveSelf = isOn;
    }

    void SwitchOffOthers()
    {
        var window = Owner;
        while (window.Parent is { } above && above.Get<WidgetRoot>() is null)
            window = above;
        foreach (var other in window.AllBelow<Toggle>())
        {
            if (other != this && other.Group == Group)
                other.Value = false;
        }
    }
}
