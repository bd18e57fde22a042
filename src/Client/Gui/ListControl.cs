namespace Larkon.Client;

public sealed class ListItem(long key, string value, bool selected = false)
{
    public long Key { get; } = key;

    /// <summary>The text that the player reads.</summary>
    public string Value { get; } = value;

    /// <summary>Setting it tells nobody: so a list is filled with its present choice.</summary>
    public bool Selected { get; set; } = selected;
}

public enum ListSelectionMode { None, One, Multiple }

/// <summary>A control with a short list of texts to choose from, each with a key.</summary>
public abstract class ListControl : PnxControl, IValueControl
{
    readonly List<ListItem> items = [];

    /// <summary>Raised once for every entry that the player or the code chose or freed.</summary>
    public event ValueChangedEventHandler? ValueChanged;

    public IReadOnlyList<ListItem> Items => items;

    /// <summary>Another mode, unless it allows several, begins without a choice.</summary>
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

    /// <summary>Removes all entries and tells nobody.</summary>
    public virtual void Clear() => items.Clear();

    /// <param name="except">Stays as it is.</param>
    public void ClearSelection(ListItem? except = null) => Set(item => item == except && item.Selected);

    /// <inheritdoc cref="ClearSelection"/>
    public void SelectAll(ListItem? except = null) => Set(item => item != except || item.Selected);

    /// <summary>Frees all entries and tells nobody.</summary>
    public void SetSelectedAllFree() => items.ForEach(item => item.Selected = false);

    /// <summary>Chooses what is not chosen and frees the rest, where several entries may be.</summary>
    public void InvertSelection()
    {
        if (ListSelectionMode == ListSelectionMode.Multiple)
            Set(item => !item.Selected);
    }

    /// <summary>The key of the first chosen entry, or the number for "none".</summary>
    public long GetSelectedKeyLong() => items.Find(item => item.Selected)?.Key ?? GlobalVar.NonSelectedValue;

    /// <summary>The text of the first chosen entry, or none.</summary>
    public string? GetSelectedKeyValue() => items.Find(item => item.Selected)?.Value;

    /// <summary>The texts of all chosen entries.</summary>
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

    /// <summary>Chooses the entry with a key, as if the player had clicked it.</summary>
    public void Select(long key)
    {
        if (items.Find(item => item.Key == key) is { } found)
            Select(found);
    }

    /// <summary>Makes this the only choice.</summary>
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
