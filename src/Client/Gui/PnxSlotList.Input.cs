namespace Larkon.Client;

/// <summary>What pointer and keys do to the places of a list.</summary>
public abstract partial class PnxSlotList : IKeyTarget
{
    const double BetweenUses = 0.5;

    double nextUse;
    (int Index, SortingData Data)? pointed;

    /// <summary>The pointer came to a place that can be used, or another thing came to lie under it.</summary>
    public event SlotEventHandler? SlotEntered;

    public event SlotEventHandler? SlotLeft;

    /// <summary>Any click on a place with something in it, whether it changes the choice or not.</summary>
    public event SlotEventHandler? SlotTouched;

    /// <summary>A double click, or a click of the right button, on a place with something in it.</summary>
    public event SlotEventHandler? SlotDoubleClicked;

    /// <summary>The player has begun to carry something away.</summary>
    public event SlotEventHandler? SlotLifted;

    /// <summary>Something that the player carried was let go here.</summary>
    public event SlotEventHandler? SlotDropped;

    /// <summary>
    /// What happens to a thing again and again while the right button is held on it, until it answers with false. The release is no click then.
    /// </summary>
    public Func<int, SortingData, bool>? GoesOn { get; set; }

    /// <summary>The control in each slot whose picture follows the pointer when the slot's content is carried away.</summary>
    public string CarriedPicture { get; set; } = "";

    /// <summary>What one of the places takes can be let go over any of them, and goes to its own.</summary>
    public bool IsSorting { get; set; }

    /// <summary>The slot under the pointer; that may also lie on a button in it.</summary>
    internal PnxSlot? Pointed { get; private set; }

    /// <summary>The place that the pointer came to last; at first the first one.</summary>
    protected int LastFocused { get; private set; }

    /// <summary>What lies in it is carried away, never the list: between two things a finger moves it.</summary>
    protected override bool CanBeCarried => IsBarHeld;

    protected virtual bool IsChoosing(MouseButton button) => button == MouseButton.Left;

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
        // Whoever has heard of that may have closed the list, or filled it anew.
        if (!IsAlive || GetSortData(index) != data)
            return;
        if (!IsChoosing(button) || !CanChoose(index, data) || (IsSelected(index) && SelectionMode == SelectionMode.Toggle))
            return;
        if (MayChoose?.Invoke(this, data) != false)
            Choose(index);
    }

    bool CanChoose(int index, SortingData data) => !IsImpossible(index) && (data.IsHavingData || IsEmptySelectFlag);

    void IKeyTarget.OnFocus(bool has) { }

    /// <summary>The keys move the choice, and the view with it; a list without choice just scrolls.</summary>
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
