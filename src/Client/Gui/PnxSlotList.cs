namespace Larkon.Client;

/// <summary>
/// What lists and icon tables share: any number of places behind a view, of which only those that can be seen have controls.
/// A control that leaves the view at one end comes back at the other with the next place.
/// </summary>
public abstract partial class PnxSlotList : PnxContainerControl, IRowList
{
    readonly List<PnxSlot> slots = [];
    readonly List<string?> names = [];

    protected PnxSlotList() => IsScrollView = true;

    /// <summary>How many places there are, seen or not.</summary>
    public abstract int SlotCount { get; }

    /// <summary>How many lie side by side.</summary>
    protected abstract int Across { get; }

    /// <summary>From one line of places to the next.</summary>
    protected abstract float Pitch { get; }

    /// <summary>What of that lies between the two.</summary>
    protected abstract float Between { get; }

    /// <summary>Where the first line begins.</summary>
    protected abstract float Top { get; }

    public abstract void Fill(IReadOnlyList<long> keys, long keyVar);

    /// <summary>What stands in a place; outside of the list there is nothing.</summary>
    public abstract SortingData? GetSortData(int index);

    /// <summary>The control of a place, as long as that can be seen.</summary>
    public PnxSlot? GetSlot(int index) =>
        index >= 0 && slots.Count > 0 && slots[index % slots.Count] is var slot && slot.Index == index ? slot : null;

    /// <summary>All controls of places that can be seen, in their order.</summary>
    public IEnumerable<PnxSlot> SlotsInView => slots.Where(static slot => slot.Index >= 0).OrderBy(static slot => slot.Index);

    /// <summary>The first place where something lies that is meant, or -1.</summary>
    public int IndexOf(Predicate<SortingData> isMeant)
    {
        for (var index = 0; index < SlotCount; index++)
        {
            if (GetSortData(index) is { } data && isMeant(data))
                return index;
        }
        return -1;
    }

    /// <summary>Moves the view to the first place where something lies that is meant.</summary>
    /// <returns>The control of that place, if there is one.</returns>
    public PnxSlot? TurnTo(Predicate<SortingData> isMeant)
    {
        var index = IndexOf(isMeant);
        ScrollTo(index);
        return GetSlot(index);
    }

    /// <summary>Moves the view until this place can be seen whole.</summary>
    public void ScrollTo(int index)
    {
        if ((uint)index < (uint)SlotCount)
            ScrollTo(Top + index / Across * Pitch, Pitch);
    }

    /// <summary>A copy of the template, or whatever else a place looks like.</summary>
    protected abstract PnxSlot MakeSlot();

    protected abstract Rect PlaceOf(int index);

    protected abstract string NameOf(int index);

    /// <summary>Fills a slot with what now stands in its place.</summary>
    protected abstract void Bind(PnxSlot slot);

    /// <summary>Shows the data as they are now, without moving the view.</summary>
    public void Refresh() => Arrange(isNew: true);

    /// <summary>Shows new data so that the first thing in view that is still there stays where it was.</summary>
    /// <param name="find">Where a key is now, or -1.</param>
    protected void RefreshInPlace(Func<long, int> find)
    {
        ChooseKept();
        var view = ScrollPosition.Y;
        var first = (int)((view - Top) / Pitch) * Across;
        for (var old = first; view > 0 && GetSlot(old) is { Data: { IsHavingData: true, KeyValue: var key } }; old++)
        {
            var now = GetSortData(old)?.KeyValue == key ? old : find(key);
            if (now < 0)
                continue;
            Refresh();
            ScrollPosition = ScrollPosition with { Y = view + (now / Across - old / Across) * Pitch };
            return;
        }
        ScrollPosition = default;
        Refresh();
    }

    protected override void OnScrolled() => Arrange(isNew: false);

    public override void ForceSetSize(float width, float height)
    {
        base.ForceSetSize(width, height);
        Arrange(isNew: true);
    }

    void Arrange(bool isNew)
    {
        var lines = (SlotCount + Across - 1) / Across;
        var height = Math.Max(1, Top + lines * Pitch);
        // There is nothing to scroll for when only the gap after the last line has no room.
        ContentHeight = height - Between <= Rect.Height ? Math.Min(height, Rect.Height) : height;
        Measure();
        var from = Math.Max(0, (int)((ScrollPosition.Y - Top) / Pitch)) * Across;
        var most = ((int)(Rect.Height / Pitch) + 2) * Across;
        var to = Math.Min(SlotCount, from + most);
        while (slots.Count < Math.Min(SlotCount, most))
        {
            slots.Add(MakeSlot());
            isNew = true;
        }
        foreach (var slot in slots)
        {
            if (isNew || slot.Index >= to || slot.Index < from)
                slot.Index = -1;
        }
        for (var i = from; i < to; i++)
        {
            var slot = slots[i % slots.Count];
            if (isNew || slot.Index != i)
                Assign(slot, i);
        }
        foreach (var slot in slots)
        {
            if (slot.Index < 0 && slot.Owner.ActiveSelf)
                slot.Owner.ActiveSelf = false;
        }
        PointTo(slots.Find(slot => slot.Index >= 0 && slot.IsUnderPointer));
    }

    /// <summary>A list that is scrolled up and down makes no names anew.</summary>
    string KnownName(int index)
    {
        while (names.Count <= index)
            names.Add(null);
        return names[index] ??= NameOf(index);
    }

    void Assign(PnxSlot slot, int index)
    {
        (slot.Index, slot.Data, slot.Owner.Name) = (index, GetSortData(index)!, KnownName(index));
        slot.Rect = PlaceOf(index);
        if (!slot.Owner.ActiveSelf)
            slot.Owner.ActiveSelf = true;
        try
        {
            Bind(slot);
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"Filling place {index} of {this}");
        }
    }
}
