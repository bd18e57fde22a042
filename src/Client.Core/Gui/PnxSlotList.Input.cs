namespace Larkon.Client;

/// <summary>Handles pointer and keys for the entries of a list.</summary>
public abstract partial class PnxSlotList : IKeyTarget
{
    const double BetweenUses = 0.5;

    /// <summary>Seconds for which the player is expected to go on using the list after his last click, scroll or key.</summary>
    const double SecondsOfUse = 3;

    double nextUse;
    double lastUse = double.NegativeInfinity;
    (int Index, SortingData Data)? pointed;

    /// <summary>Raised when the pointer enters a usable entry, or when another entry appears under it.</summary>
    public event SlotEventHandler? SlotEntered;

    public event SlotEventHandler? SlotLeft;

    /// <summary>Raised for each click on an entry that isn't empty, whether or not it changes the selection.</summary>
    public event SlotEventHandler? SlotTouched;

    /// <summary>Raised for a double click or a right click on an entry that isn't empty.</summary>
    public event SlotEventHandler? SlotDoubleClicked;

    /// <summary>Raised when the player begins to drag an entry.</summary>
    public event SlotEventHandler? SlotLifted;

    /// <summary>Raised when cargo was dropped on an entry.</summary>
    public event SlotEventHandler? SlotDropped;

    /// <summary>Called again and again while the right button is held on an entry, until it returns false. The release is no click then.</summary>
    public Func<int, SortingData, bool>? GoesOn { get; set; }

    /// <summary>The name of the control in each slot whose picture follows the pointer while the entry is dragged.</summary>
    public string CarriedPicture { get; set; } = "";

    /// <summary>Whether cargo that belongs to one of the entries can be dropped on any of them.</summary>
    public bool IsSorting { get; set; }

    /// <summary>The slot under the pointer, also if the pointer is on a button in it.</summary>
    internal PnxSlot? Pointed { get; private set; }

    /// <summary>The index of the entry that the pointer entered last; 0 at first.</summary>
    protected int LastFocused { get; private set; }

    /// <summary>Whether a drag that doesn't begin on an entry moves the scroll bar. Otherwise it scrolls the list.</summary>
    protected override bool CanBeCarried => IsBarHeld;

    protected virtual bool IsChoosing(MouseButton button) => button == MouseButton.Left;

    /// <summary>Handles what doesn't hit an entry, such as a drag of the scroll bar.</summary>
    protected override bool OnInput(in PointerEvent e)
    {
        lastUse = Game.Current.Time.Real;
        return base.OnInput(e);
    }

    internal void PointTo(PnxSlot? slot)
    {
        var now = slot != null && !IsImpossible(slot.Index) ? (slot.Index, slot.Data) : default((int Index, SortingData Data)?);
        if (now?.Index == pointed?.Index && now?.Data.KeyValue == pointed?.Data.KeyValue)
            return;
        var old = pointed;
        pointed = now;
        if (old is { } left)
            SlotLeft?.Invoke(this, left.Index, left.Data);
        if (now is not { } entered)
            return;
        LastFocused = entered.Index;
        SlotEntered?.Invoke(this, entered.Index, entered.Data);
    }

    internal void OnSlotInput(PnxSlot slot, in PointerEvent e)
    {
        var (index, data) = (slot.Index, slot.Data);
        if (index < 0)
            return;
        lastUse = Game.Current.Time.Real;
        switch (e.Act)
        {
            case PointerAct.Press when e.Button == PointerButton.Left:
                Game.Current.Router.KeyTarget = this;
                break;
            case PointerAct.Press when e.Button == PointerButton.Right:
                nextUse = 0;
                break;
            case PointerAct.Held when e.Button == PointerButton.Right && GoesOn != null && Game.Current.Time.Real >= nextUse:
                nextUse = data.IsHavingData && !IsImpossible(index) && GoesOn(index, data) ? Game.Current.Time.Real + BetweenUses : double.PositiveInfinity;
                break;
            case PointerAct.Click when e.Button == PointerButton.Right && nextUse > 0:
                break;
            case PointerAct.Click when e.Button != PointerButton.Middle && !IsImpossible(index):
                Click(index, data, ClickEventArgs.Of(e).MouseButton);
                break;
            case PointerAct.DoubleClick when data.IsHavingData && !IsImpossible(index):
                SlotDoubleClicked?.Invoke(this, index, data);
                break;
            case PointerAct.DragStart when IsDragDetecting && data is { IsHavingData: true, KeyValue: not 0 } && !IsImpossible(index):
                if (!IsSelected(index))
                    ChooseWithoutEvent(index);
                Cargo.Take(slot, this, index, data, slot.GetControl(CarriedPicture)?.Image);
                SlotLifted?.Invoke(this, index, data);
                break;
            case PointerAct.Drop when IsMReleaseDetecting && !IsImpossible(index) && Cargo.Arrives(e, this, index):
                SlotDropped?.Invoke(this, index, data);
                break;
        }
    }

    void Click(int index, SortingData data, MouseButton button)
    {
        if (data.IsHavingData)
            SlotTouched?.Invoke(this, index, data);
        if (button == MouseButton.Right && data.IsHavingData)
            SlotDoubleClicked?.Invoke(this, index, data);
        // An event handler may have closed the list or refilled it.
        if (!IsAlive || GetSortData(index) != data)
            return;
        if (!IsChoosing(button) || !CanChoose(index, data) || (IsSelected(index) && SelectionMode == SelectionMode.Toggle))
            return;
        if (MayChoose?.Invoke(this, data) != false)
            Choose(index);
    }

    bool CanChoose(int index, SortingData data) => !IsImpossible(index) && (data.IsHavingData || IsEmptySelectFlag);

    void IKeyTarget.OnFocus(bool has) { }

    /// <summary>The keys move the selection and scroll to it. A list without selection is only scrolled.</summary>
    void IKeyTarget.OnKey(in InputEvent e)
    {
        if (e.Kind != InputKind.KeyDown || !HearsKeys || SlotCount == 0)
            return;
        var page = Math.Max(1, (int)(Rect.Height / Pitch)) * Across;
        var step = e.Key switch
        {
            Key.Up => -Across,
            Key.Down => Across,
            Key.Left when Across > 1 => -1,
            Key.Right when Across > 1 => 1,
            Key.PageUp => -page,
            Key.PageDown => page,
            Key.Home => -SlotCount,
            Key.End => SlotCount,
            _ => 0,
        };
        if (step == 0)
            return;
        lastUse = Game.Current.Time.Real;
        if (SelectionMode == SelectionMode.NONE)
            ScrollPosition += new System.Numerics.Vector2(0, step / Across * Pitch);
        else
            Move(FirstSelected, step, isLeap: Math.Abs(step) > Across);
    }

    void Move(int from, int step, bool isLeap)
    {
        var to = from < 0 ? Math.Clamp(step, 0, SlotCount - 1) / Across * Across : from + step;
        if (isLeap)
            to = Math.Clamp(to, 0, SlotCount - 1);
        for (; (uint)to < (uint)SlotCount; to += Math.Sign(step))
        {
            if (to == from || GetSortData(to) is not { } data || !CanChoose(to, data))
                continue;
            if (SelectionMode == SelectionMode.MULTIPLE)
                DeSelectItemAll();
            if (MayChoose?.Invoke(this, data) == false)
                return;
            ChooseOnly(to);
            ScrollTo(to);
            return;
        }
    }

    protected override void DoDraw(Canvas canvas)
    {
        Pointed = (Game.Current.Router.Over as PnxControl)?.Owner.GetAbove<PnxSlot>();
        DrawBackground(canvas, Style.Normal);
        DrawChildren(canvas);
    }
}
