namespace Larkon.Client;

public sealed class ListItem(long key, string value, bool selected = false)
{
    public long Key { get; } = key;

    /// <summary>The text shown to the player.</summary>
    public string Value { get; } = value;

    /// <summary>Whether the text is selected. Setting it raises no event, for use while a list is filled.</summary>
    public bool Selected { get; set; } = selected;
}

public enum ListSelectionMode { None, One, Multiple }

/// <summary>A control with a short list of texts to choose from. Each has a key.</summary>
public abstract class ListControl : PnxControl, IValueControl
{
    readonly List<ListItem> items = [];

    /// <summary>Raised for each entry that the player or code selects or deselects.</summary>
    public event ValueChangedEventHandler? ValueChanged;

    public IReadOnlyList<ListItem> Items => items;

    /// <summary>Setting another mode than <see cref="ListSelectionMode.Multiple"/> clears the selection.</summary>
    public ListSelectionMode ListSelectionMode
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (value != ListSelectionMode.Multiple)
                ClearSelection();
        }
    } = ListSelectionMode.One;

    public ListItem AddItem(long key, string value)
    {
        var item = new ListItem(key, value);
        items.Add(item);
        return item;
    }

    /// <summary>Removes all entries without an event.</summary>
    public virtual void Clear() => items.Clear();

    /// <param name="except">An entry that keeps its state.</param>
    public void ClearSelection(ListItem? except = null) => Set(item => item == except && item.Selected);

    /// <inheritdoc cref="ClearSelection"/>
    public void SelectAll(ListItem? except = null) => Set(item => item != except || item.Selected);

    /// <summary>Deselects all entries without an event.</summary>
    public void SetSelectedAllFree() => items.ForEach(item => item.Selected = false);

    /// <summary>Inverts the selection if several entries may be selected; otherwise does nothing.</summary>
    public void InvertSelection()
    {
        if (ListSelectionMode == ListSelectionMode.Multiple)
            Set(item => !item.Selected);
    }

    /// <summary>The key of the first selected entry, or <see cref="GlobalVar.NonSelectedValue"/>.</summary>
    public long GetSelectedKeyLong() => items.Find(item => item.Selected)?.Key ?? GlobalVar.NonSelectedValue;

    /// <summary>The text of the first selected entry, or null.</summary>
    public string? GetSelectedKeyValue() => items.Find(item => item.Selected)?.Value;

    /// <summary>The texts of all selected entries, separated by commas.</summary>
    public string GetSelectedCaption()
    {
        var caption = "";
        foreach (var item in items)
        {
            if (item.Selected)
                caption = caption.Length == 0 ? item.Value : $"{caption}, {item.Value}";
        }
        return caption;
    }

    /// <summary>Selects the entry with this key, as a click would.</summary>
    public void Select(long key)
    {
        if (items.Find(item => item.Key == key) is { } found)
            Select(found);
    }

    /// <summary>Selects this entry and deselects all others.</summary>
    protected void Select(ListItem chosen)
    {
        if (chosen.Selected)
            return;
        foreach (var item in items)
            item.Selected = item == chosen;
        ValueChanged?.Invoke(this, chosen);
    }

    void Set(Func<ListItem, bool> isSelected)
    {
        foreach (var item in items.ToArray())
        {
            if (item.Selected == isSelected(item))
                continue;
            item.Selected = !item.Selected;
            ValueChanged?.Invoke(this, item);
        }
    }
}
