namespace Larkon.Client;

/// <summary>What a click on a place of a list does to the choice.</summary>
public enum SelectionMode
{
    /// <summary>Nothing is ever chosen; a click is just a click.</summary>
    NONE,
    /// <summary>One at most: a second click frees it.</summary>
    ONE,
    /// <summary>Any number.</summary>
    MULTIPLE,
    /// <summary>One, and always one once something was chosen.</summary>
    Toggle,
}

public delegate void SlotEventHandler(PnxSlotList list, int index, SortingData data);

/// <summary>What is chosen. The choice belongs to the data: it stays while the list scrolls and goes with the next filling.</summary>
public abstract partial class PnxSlotList
{
    /// <summary>What is to be chosen again, by its key and its third number.</summary>
    List<(long Key, long Place)> kept = [];

    public SelectionMode SelectionMode
    {
        get => ControlAdds && Game.Current.Input.IsHeld(Key.Control) ? SelectionMode.MULTIPLE : field;
        set;
    }

    /// <summary>While Control is held, a click adds to the choice.</summary>
    public bool ControlAdds { get; set; }

    /// <summary>Empty places can be chosen as well.</summary>
    public bool IsEmptySelectFlag { get; set; }

    /// <summary>Asked before a click chooses or frees a place.</summary>
    public Func<PnxSlotList, SortingData, bool>? MayChoose { get; set; }

    /// <summary>A place was chosen, or clicked in a list without choice.</summary>
    public event SlotEventHandler? SlotClicked;

    /// <summary>A place is no longer chosen.</summary>
    public event SlotEventHandler? SlotUnselected;

    /// <summary>Where everything is that was looked at or changed; all else is as it was filled.</summary>
    protected abstract IEnumerable<KeyValuePair<int, SortingData>> Known { get; }

    /// <summary>The chosen places from the first to the last.</summary>
    public List<int> SelectedIndexes =>
        [.. Known.Where(one => one.Value.Stype == SortingDataType.SDT_Selected).Select(one => one.Key).Order()];

    /// <summary>The first chosen place, or -1.</summary>
    public int FirstSelected => SelectedIndexes is [var first, ..] ? first : -1;

    /// <summary>The key of the first chosen place, or the number for "none".</summary>
    public long SelectedKey => GetSortData(FirstSelected)?.KeyValue ?? GlobalVar.NonSelectedValue;

    public List<SortingData> GetSelectedItemList() => SelectedIndexes.ConvertAll(index => GetSortData(index)!);

    public bool IsSelected(int index) => GetSortData(index)?.Stype == SortingDataType.SDT_Selected;

    public virtual bool IsImpossible(int index) => GetSortData(index)?.Stype == SortingDataType.SDT_Impossible;

    /// <summary>Nobody can use this place until <see cref="SetPossibleAll"/>.</summary>
    public void SetImpossible(int index) => GetSortData(index)?.Stype = SortingDataType.SDT_Impossible;

    public void SetPossibleAll()
    {
        foreach (var (_, data) in Known)
        {
            if (data.Stype == SortingDataType.SDT_Impossible)
                data.Stype = SortingDataType.SDT_Normal;
        }
    }

    /// <summary>Does to a place what a click does to it.</summary>
    public void Choose(int index)
    {
        if (GetSortData(index) is { } data && Turn(index, data))
            SlotClicked?.Invoke(this, index, data);
    }

    /// <summary>Chooses or frees a place as a click does it, and tells nobody of the click.</summary>
    public void ChooseWithoutEvent(int index)
    {
        if (SelectionMode != SelectionMode.NONE && GetSortData(index) is { } data)
            Turn(index, data);
    }

    /// <summary>Makes a place the only chosen one, whatever a click would do.</summary>
    public void ChooseOnly(int index, bool raiseEvent = true)
    {
        if (GetSortData(index) is not { } data)
            return;
        data.Stype = SortingDataType.SDT_Selected;
        OnStateChanged(index);
        FreeAllBut(index);
        if (raiseEvent)
            SlotClicked?.Invoke(this, index, data);
    }

    public void DeSelectItemAll() => FreeAllBut(-1);

    /// <summary>Until the answer is disposed of, whatever fills the list anew leaves chosen what is chosen now.</summary>
    internal IDisposable KeepChoice()
    {
        kept = GetSelectedItemList().ConvertAll(one => (one.KeyValue, one.Par3));
        return new Choice(this);
    }

    /// <summary>The list has other data: what was chosen in the old ones is so in these.</summary>
    void ChooseKept()
    {
        foreach (var old in kept)
        {
            if (IndexOf(data => data is { IsHavingData: true, Stype: SortingDataType.SDT_Normal } && (data.KeyValue, data.Par3) == old) is >= 0 and var index)
                GetSortData(index)!.Stype = SortingDataType.SDT_Selected;
        }
        kept = [];
    }

    /// <summary>A place looks different now that its state has changed.</summary>
    protected virtual void OnStateChanged(int index) { }

    /// <returns>Whether the place is chosen now, or there is no choice in this list.</returns>
    bool Turn(int index, SortingData data)
    {
        if (SelectionMode == SelectionMode.NONE)
            return true;
        if (IsImpossible(index))
            return false;
        if (data.Stype == SortingDataType.SDT_Selected)
        {
            if (SelectionMode != SelectionMode.Toggle)
                Free(index, data);
            return SelectionMode == SelectionMode.Toggle;
        }
        data.Stype = SortingDataType.SDT_Selected;
        OnStateChanged(index);
        if (SelectionMode != SelectionMode.MULTIPLE)
            FreeAllBut(index);
        return true;
    }

    void FreeAllBut(int kept)
    {
        foreach (var index in SelectedIndexes)
        {
            if (index != kept && GetSortData(index) is { } data)
                Free(index, data);
        }
    }

    void Free(int index, SortingData data)
    {
        data.Stype = SortingDataType.SDT_Normal;
        OnStateChanged(index);
        SlotUnselected?.Invoke(this, index, data);
    }

    sealed class Choice(PnxSlotList list) : IDisposable
    {
        public void Dispose() => list.kept = [];
    }
}
