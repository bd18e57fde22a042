namespace Larkon.Client;

/// <summary>How a click on an entry changes the selection of its list.</summary>
public enum SelectionMode
{
    /// <summary>Nothing can be selected. A click only raises events.</summary>
    NONE,
    /// <summary>One entry or none. A second click deselects it.</summary>
    ONE,
    /// <summary>Any number of entries.</summary>
    MULTIPLE,
    /// <summary>One entry. A second click leaves it selected.</summary>
    Toggle,
}

public delegate void SlotEventHandler(PnxSlotList list, int index, SortingData data);

/// <summary>The selected entries. The state is kept in the data: it survives scrolling, but not the next filling.</summary>
public abstract partial class PnxSlotList
{
    /// <summary>The entries to select again after the next filling, by key and <see cref="SortingData.Par3"/>.</summary>
    List<(long Key, long Place)> kept = [];

    public SelectionMode SelectionMode
    {
        get => ControlAdds && Game.Current.Input.IsHeld(Key.Control) ? SelectionMode.MULTIPLE : field;
        set;
    }

    /// <summary>Whether a click adds to the selection while Control is held.</summary>
    public bool ControlAdds { get; set; }

    /// <summary>Whether empty entries can be selected.</summary>
    public bool IsEmptySelectFlag { get; set; }

    /// <summary>Asked before a click selects or deselects an entry.</summary>
    public Func<PnxSlotList, SortingData, bool>? MayChoose { get; set; }

    /// <summary>Raised when an entry was selected, or clicked in a list without selection.</summary>
    public event SlotEventHandler? SlotClicked;

    /// <summary>Raised when an entry was deselected.</summary>
    public event SlotEventHandler? SlotUnselected;

    /// <summary>The data of all entries that were read or changed since the last filling, by index. All others are in their normal state.</summary>
    protected abstract IEnumerable<KeyValuePair<int, SortingData>> Known { get; }

    /// <summary>The indexes of the selected entries, in ascending order.</summary>
    public List<int> SelectedIndexes =>
        [.. Known.Where(one => one.Value.Stype == SortingDataType.SDT_Selected).Select(one => one.Key).Order()];

    /// <summary>The index of the first selected entry, or -1.</summary>
    public int FirstSelected => SelectedIndexes is [var first, ..] ? first : -1;

    /// <summary>The key of the first selected entry, or <see cref="GlobalVar.NonSelectedValue"/>.</summary>
    public long SelectedKey => GetSortData(FirstSelected)?.KeyValue ?? GlobalVar.NonSelectedValue;

    public List<SortingData> GetSelectedItemList() => SelectedIndexes.ConvertAll(index => GetSortData(index)!);

    public bool IsSelected(int index) => GetSortData(index)?.Stype == SortingDataType.SDT_Selected;

    public virtual bool IsImpossible(int index) => GetSortData(index)?.Stype == SortingDataType.SDT_Impossible;

    /// <summary>Makes an entry unusable until <see cref="SetPossibleAll"/>.</summary>
    public void SetImpossible(int index) => GetSortData(index)?.Stype = SortingDataType.SDT_Impossible;

    public void SetPossibleAll()
    {
        foreach (var (_, data) in Known)
        {
            if (data.Stype == SortingDataType.SDT_Impossible)
                data.Stype = SortingDataType.SDT_Normal;
        }
    }

    /// <summary>Selects or deselects an entry, as a click would.</summary>
    public void Choose(int index)
    {
        if (GetSortData(index) is { } data && ToggleSelection(index, data))
            SlotClicked?.Invoke(this, index, data);
    }

    /// <summary>Selects or deselects an entry, as a click would, but without raising <see cref="SlotClicked"/>.</summary>
    public void ChooseWithoutEvent(int index)
    {
        if (SelectionMode != SelectionMode.NONE && GetSortData(index) is { } data)
            ToggleSelection(index, data);
    }

    /// <summary>Selects only this entry, whatever the <see cref="SelectionMode"/>.</summary>
    public void ChooseOnly(int index, bool raiseEvent = true)
    {
        if (GetSortData(index) is not { } data)
            return;
        data.Stype = SortingDataType.SDT_Selected;
        OnStateChanged(index);
        DeselectAllBut(index);
        if (raiseEvent)
            SlotClicked?.Invoke(this, index, data);
    }

    public void DeSelectItemAll() => DeselectAllBut(-1);

    /// <summary>Keeps the selection: if the list is refilled before the result is disposed of, the same entries are selected again.</summary>
    public IDisposable KeepChoice()
    {
        kept = GetSelectedItemList().ConvertAll(one => (one.KeyValue, one.Par3));
        return new Choice(this);
    }

    /// <summary>Selects the entries that were selected before the list was refilled.</summary>
    void ChooseKept()
    {
        foreach (var old in kept)
        {
            if (IndexOf(data => data is { IsHavingData: true, Stype: SortingDataType.SDT_Normal } && (data.KeyValue, data.Par3) == old) is >= 0 and var index)
                GetSortData(index)!.Stype = SortingDataType.SDT_Selected;
        }
        kept = [];
    }

    /// <summary>Called when an entry's state has changed, and with it its look.</summary>
    protected virtual void OnStateChanged(int index) { }

    /// <returns>Whether the entry is selected now, or the list has no selection.</returns>
    bool ToggleSelection(int index, SortingData data)
    {
        if (SelectionMode == SelectionMode.NONE)
            return true;
        if (IsImpossible(index))
            return false;
        if (data.Stype == SortingDataType.SDT_Selected)
        {
            if (SelectionMode != SelectionMode.Toggle)
                Deselect(index, data);
            return SelectionMode == SelectionMode.Toggle;
        }
        data.Stype = SortingDataType.SDT_Selected;
        OnStateChanged(index);
        if (SelectionMode != SelectionMode.MULTIPLE)
            DeselectAllBut(index);
        return true;
    }

    void DeselectAllBut(int kept)
    {
        foreach (var index in SelectedIndexes)
        {
            if (index != kept && GetSortData(index) is { } data)
                Deselect(index, data);
        }
    }

    void Deselect(int index, SortingData data)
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
