namespace Larkon.Client;

/// <summary>What the pointer does to a control. One click is one event, on the release over the same control.</summary>
public abstract partial class PnxControl : IDragSource
{
    protected Pressable press;
    bool clickDetecting = true;
    double pressedAt;

    /// <summary>Raised when the pointer comes and goes, also on a disabled control.</summary>
    public event MouseEventHandler? MouseOver;

    public event MouseEventHandler? MouseOut;

    /// <summary>The right button went down.</summary>
    public event MouseEventHandler? MouseClick;

    /// <summary>A whole click of the left or the right button.</summary>
    public event MouseEventHandler? MouseClicked;

    public event MouseEventHandler? MouseDoubleClicked;

    /// <summary>Something that was dragged from elsewhere was let go here.</summary>
    public event MouseEventHandler? MouseReleased;

    /// <summary>A control that lets itself be dragged begins to move.</summary>
    public event MouseEventHandler? MouseDragStart;

    /// <summary>Whether the control takes clicks. Setting it also sets everything inside.</summary>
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

    /// <summary>Texts, pictures and empty ground do nothing themselves: a mouse that pulls them pulls the window. A finger may only have slipped.</summary>
    bool IsHandle => !GlobalConfig.Instance.IsMobile && !TakesPress && !IsDragDetecting
        && this is PnxLabel or PnxBox or PnxAniBox or PnxDrawTexture or PnxGroup && Owner.GetAbove<PnxSlot>() is null;

    /// <summary>Whether something can be dropped here.</summary>
    public bool IsMReleaseDetecting { get; set; }

    /// <summary>Asked whether the control takes what is carried now; a list is asked for each of its places.</summary>
    public Func<PnxControl, int, bool>? Takes { get; set; }

    /// <summary>Buttons, fields and their like take a press even where a mere label or picture lies over them.</summary>
    protected internal virtual bool TakesPress => false;

    /// <summary>The pointer does something here, such as bringing up a tip, or letting something go.</summary>
    internal bool IsServed { get; set; }

    /// <summary>The pointer hears what the control is there for.</summary>
    internal bool IsTold { get; set; }

    /// <summary>Which controls are found first where several lie over each other.</summary>
    internal PointerRank Rank => TakesPress ? PointerRank.Pressable
        : IsServed || IsMReleaseDetecting ? PointerRank.Served
        : IsTold ? PointerRank.Told : PointerRank.Idle;

    /// <summary>Whether keys mean the control, if it has the focus. Behind a modal window they mean nothing.</summary>
    protected bool HearsKeys => Enabled && ParentWindow?.IsGUIActive != false;

    IPointerTarget? IPointerTarget.Outer => Parent;

    double IPointerTarget.Since => Owner.GetAbove<PnxForm>()?.Since ?? double.NegativeInfinity;

    bool IPointerTarget.GoesOn => Owner.GetAbove<PnxForm>() is { IsNew: false };

    int IPointerTarget.Meaning => HashCode.Combine(Name, VarKeyValue);

    bool IDragSource.IsClick(bool afterDrag) => !(afterDrag && UnderFinger is not null) && !IsOnlyRead && IsClick(afterDrag);

    /// <summary>A finger that stays wants to read the tip, and does nothing else.</summary>
    internal bool IsOnlyRead
    {
        get
        {
            const double secondsToRead = 0.5;
            return GlobalConfig.Instance.IsMobile && Game.Current.Time.Real - pressedAt > secondsToRead && PnxFormsManager.Instance.IsTipOpened;
        }
    }

    /// <summary>Whether a drag takes the control, or what it shows, away from its place.</summary>
    protected virtual bool CanBeCarried => IsDragDetecting;

    /// <summary>The list that a finger moves from here. A mouse has its wheel.</summary>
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

    /// <summary>Whether a press that ends on the control is a click, also when the pointer moved about in between.</summary>
    protected virtual bool IsClick(bool afterDrag) => !afterDrag || !IsDragDetecting;

    bool IPointerTarget.OnPointer(in PointerEvent e)
    {
        press.OnPointer(e);
        if (e.Act == PointerAct.Press)
            pressedAt = Game.Current.Time.Real;
        // What is carried from one window to another must not cover the place where it belongs.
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

    /// <summary>Hears what happens to an enabled control.</summary>
    /// <returns>Whether a turn of the wheel was used.</returns>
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

    /// <summary>A whole click on an enabled control.</summary>
    protected virtual void OnClick(ClickEventArgs e) => MouseClicked?.Invoke(this, e);
}
