namespace Larkon.Client;

/// <summary>Handles the pointer. A press and a release on the same control are one click event.</summary>
public abstract partial class PnxControl : IDragSource
{
    protected Pressable press;
    bool clickDetecting = true;
    double pressedAt;

    /// <summary>Raised when the pointer enters the control, also if it is disabled.</summary>
    public event MouseEventHandler? MouseOver;

    public event MouseEventHandler? MouseOut;

    /// <summary>Raised when the right button is pressed.</summary>
    public event MouseEventHandler? MouseClick;

    /// <summary>Raised after a click of the left or the right button.</summary>
    public event MouseEventHandler? MouseClicked;

    public event MouseEventHandler? MouseDoubleClicked;

    /// <summary>Raised when cargo was dropped on the control.</summary>
    public event MouseEventHandler? MouseReleased;

    /// <summary>Raised when the player begins to drag the control.</summary>
    public event MouseEventHandler? MouseDragStart;

    /// <summary>Whether the control takes clicks. Setting it also sets all controls inside.</summary>
    public bool IsClickDetecting
    {
        get => clickDetecting;
        set
        {
            clickDetecting = value;
            foreach (var child in ChildControls)
                child.IsClickDetecting = value;
        }
    }

    public bool IsDragDetecting { get; set; }

    /// <summary>Whether dragging the control moves its window: texts, pictures and empty areas. Not on phones, where the finger may have slipped.</summary>
    bool IsHandle => !GlobalConfig.Instance.IsMobile && !TakesPress && !IsDragDetecting
        && this is PnxLabel or PnxBox or PnxAniBox or PnxDrawTexture or PnxGroup && Owner.GetAbove<PnxSlot>() is null;

    /// <summary>Whether cargo can be dropped on the control.</summary>
    public bool IsMReleaseDetecting { get; set; }

    /// <summary>Asked whether the control takes the present cargo. A list is asked for each of its entries, by index.</summary>
    public Func<PnxControl, int, bool>? Takes { get; set; }

    /// <summary>Whether the control reacts to presses, as buttons and text fields do. It gets them even where a label or picture lies over it.</summary>
    protected internal virtual bool TakesPress => false;

    /// <summary>Whether window code handles pointer events of the control, such as showing a tooltip or taking cargo.</summary>
    public bool IsServed { get; set; }

    /// <summary>Whether the control has a tooltip.</summary>
    public bool IsTold { get; set; }

    /// <summary>Decides which of several overlapping controls gets the pointer.</summary>
    internal PointerRank Rank => TakesPress ? PointerRank.Pressable
        : IsServed || IsMReleaseDetecting ? PointerRank.Served
        : IsTold ? PointerRank.Told : PointerRank.Idle;

    /// <summary>Whether keys reach the control while it has the focus. Behind a modal window they don't.</summary>
    protected bool HearsKeys => Enabled && ParentWindow?.IsGUIActive != false;

    IPointerTarget? IPointerTarget.Outer => Parent;

    bool IPointerTarget.GoesOn => Owner.GetAbove<PnxForm>() is { IsNew: false } form && Game.Current.Time.Real < form.Since + Haste.Longest;

    /// <summary>
    /// Stands for the control's name. In a list also for the key, because other rows may move under the pointer. Elsewhere the click itself changes the key,
    /// for example on an arrow that turns to the next building.
    /// </summary>
    int IPointerTarget.Meaning => HashCode.Combine(Name, Owner.GetAbove<PnxSlot>() is null ? 0 : VarKeyValue);

    bool IDragSource.IsClick(bool afterDrag) => !(afterDrag && UnderFinger is not null) && !IsOnlyRead && IsClick(afterDrag);

    /// <summary>Whether a finger has rested on the control to read its tooltip. Its release is no click then.</summary>
    public bool IsOnlyRead
    {
        get
        {
            const double secondsToRead = 0.5;
            return GlobalConfig.Instance.IsMobile && Game.Current.Time.Real - pressedAt > secondsToRead && PnxFormsManager.Instance.IsTipOpened;
        }
    }

    /// <summary>Whether a drag carries the control or its content away, and doesn't scroll.</summary>
    protected virtual bool CanBeCarried => IsDragDetecting;

    /// <summary>The list that a finger scrolls from here; null with a mouse, which has a wheel.</summary>
    PnxContainerControl? UnderFinger
    {
        get
        {
            if (!GlobalConfig.Instance.IsMobile || CanBeCarried)
                return null;
            PnxControl? around = this;
            while (around is not (null or PnxContainerControl { HasBar: true }))
                around = around.Parent;
            return around as PnxContainerControl;
        }
    }

    /// <summary>Whether press and release on the control are a click. <paramref name="afterDrag"/>: whether the pointer moved about in between.</summary>
    protected virtual bool IsClick(bool afterDrag) => !afterDrag || !IsDragDetecting;

    bool IPointerTarget.OnPointer(in PointerEvent e)
    {
        press.OnPointer(e);
        if (e.Act == PointerAct.Press)
            pressedAt = Game.Current.Time.Real;
        // While something is carried to another window, its own window must not come forward and cover the target.
        if (e.Act == PointerAct.Wheel || e.Act == (CanBeCarried ? PointerAct.Click : PointerAct.Press))
            ParentWindow?.ComeForward();
        if (e.Act is PointerAct.Over or PointerAct.Out)
        {
            if (e.Act == PointerAct.Over)
                PnxFormsManager.Instance.Entered = ParentWindow;
            if (ParentWindow?.IsGUIActive != false)
                (e.Act == PointerAct.Over ? MouseOver : MouseOut)?.Invoke(this, ClickEventArgs.Of(e));
            return false;
        }
        if (e.Act == PointerAct.DragEnd)
            Cargo.LetGo(this, e.Position);
        if (e.Act == PointerAct.Drag && UnderFinger is { } list)
        {
            list.DragContent(e.Moved.Y);
            return true;
        }
        return Enabled && OnInput(e);
    }

    /// <summary>Handles an event of an enabled control.</summary>
    /// <returns>Whether a wheel event was used.</returns>
    protected virtual bool OnInput(in PointerEvent e)
    {
        var args = ClickEventArgs.Of(e);
        switch (e.Act)
        {
            case PointerAct.Press when e.Button == PointerButton.Right:
                MouseClick?.Invoke(this, args);
                break;
            case PointerAct.Click when e.Button != PointerButton.Middle:
                OnClick(args);
                break;
            case PointerAct.DoubleClick:
                MouseDoubleClicked?.Invoke(this, args);
                break;
            case PointerAct.Drag when IsHandle:
                ParentWindow?.DragBy(e.Moved);
                break;
            case PointerAct.DragStart when IsDragDetecting && CanBeCarried:
                Cargo.Take(this, this, 0, new SortingData { VarName = VarKeyName, KeyValue = VarKeyValue }, Image);
                MouseDragStart?.Invoke(this, args);
                break;
            case PointerAct.Drop when Cargo.Arrives(e, this):
                MouseReleased?.Invoke(this, args);
                break;
        }
        return false;
    }

    /// <summary>Handles a click on an enabled control.</summary>
    protected virtual void OnClick(ClickEventArgs e) => MouseClicked?.Invoke(this, e);
}
