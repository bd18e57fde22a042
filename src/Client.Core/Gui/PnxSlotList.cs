namespace Larkon.Client;

/// <summary>
/// The base of lists and icon tables: any number of entries, of which only the visible
/// ones have a control. A slot that is scrolled out at one end is used again at the other.
/// </summary>
public abstract partial class PnxSlotList : PnxContainerControl, IRowList
{
    readonly List<PnxSlot> slots = [];
    readonly List<string?> names = [];

    protected PnxSlotList() => IsScrollView = true;

    /// <summary>The number of entries, visible or not.</summary>
    public abstract int SlotCount { get; }

    /// <summary>The number of entries side by side.</summary>
    protected abstract int Across { get; }

    /// <summary>The distance from one row of entries to the next.</summary>
    protected abstract float Pitch { get; }

    /// <summary>The part of <see cref="Pitch"/> that is the gap between two rows.</summary>
    protected abstract float Between { get; }

    /// <summary>Where the first row begins.</summary>
    protected abstract float Top { get; }

    public abstract void Fill(IReadOnlyList<long> keys, long keyVar);

    /// <summary>The data of an entry; null outside of the list.</summary>
    public abstract SortingData? GetSortData(int index);

    /// <summary>The slot that shows an entry, or null if the entry is not visible.</summary>
    public PnxSlot? GetSlot(int index) =>
        index >= 0 && slots.Count > 0 && slots[index % slots.Count] is var slot && slot.Index == index ? slot : null;

    /// <summary>The slots of all visible entries, in order.</summary>
    public IEnumerable<PnxSlot> SlotsInView => slots.Where(static slot => slot.Index >= 0).OrderBy(static slot => slot.Index);

    /// <summary>The index of the first matching entry, or -1.</summary>
    public int IndexOf(Predicate<SortingData> isMeant)
    {
        for (var index = 0; index < SlotCount; index++)
        {
            if (GetSortData(index) is { } data && isMeant(data))
                return index;
        }
        return -1;
    }

    /// <summary>Scrolls to the first matching entry, unless the player is using the list: he may be about to click another entry.</summary>
    /// <returns>Its slot, or null if no entry matches or it is out of view.</returns>
    public PnxSlot? TurnTo(Predicate<SortingData> isMeant)
    {
        var index = IndexOf(isMeant);
        if (Game.Current.Time.Real > lastUse + SecondsOfUse)
            ScrollTo(index);
        return GetSlot(index);
    }

    /// <summary>Scrolls just as far as needed to show all of an entry.</summary>
    public void ScrollTo(int index)
    {
        if ((uint)index < (uint)SlotCount)
            ScrollTo(Top + index / Across * Pitch, Pitch);
    }

    /// <summary>Creates a slot, such as a copy of the template.</summary>
    protected abstract PnxSlot MakeSlot();

    protected abstract Rect PlaceOf(int index);

    protected abstract string NameOf(int index);

    /// <summary>Fills a slot with the data of its present entry.</summary>
    protected abstract void Bind(PnxSlot slot);

    /// <summary>Shows the data as they are now, without scrolling.</summary>
    public void Refresh() => Arrange(isNew: true);

    /// <summary>Shows new data. The first visible entry that still exists stays in its place on the screen.</summary>
    /// <param name="find">Returns the new index of a key, or -1.</param>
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
        // The list needs no scroll bar if only the gap after the last row doesn't fit, or the part of a pixel that the small screen takes from the list.
        ContentHeight = height - Between < Rect.Height + 1 ? Math.Min(height, Rect.Height) : height;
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

    /// <summary>The name for the slot of an entry. It is kept, so that scrolling creates no new texts.</summary>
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
