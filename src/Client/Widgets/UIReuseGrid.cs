using System.Numerics;

namespace Larkon.Client;

/// <summary>What one line of a long list is about.</summary>
public sealed record UIReuseContentsData(long KeyValue, long KeyName = 0, params long[] Params);

/// <summary>
/// A list of any length inside a panel that scrolls, down or to the right. It has only as many cells as can be seen, and whichever
/// leaves the view at one end comes back at the other with the next line.
/// </summary>
public sealed class UIReuseGrid : Behaviour
{
    /// <summary>What a part showed for an item.</summary>
    struct Shown
    {
        public ControlContent? Content;
        public KnownLines? Lines;
    }

    readonly List<(SceneObject Made, SceneObject[] Parts)> cells = [];
    readonly List<int> shown = [];
    List<UIReuseContentsData> items = [];

    /// <summary>Of each item that was in view: a list that is scrolled up and down asks for no text anew.</summary>
    Shown[]?[] known = [];

    /// <summary>What a cell looks like; the template itself is never seen.</summary>
    public SceneObject? Cell { get; set; }

    /// <summary>From one cell to the next.</summary>
    public Vector2 Pitch { get; set; } = new(100, 100);

    /// <summary>How many cells lie side by side, or above each other in a list that runs to the right.</summary>
    public int Column { get; set; } = 1;

    /// <summary>Told when a cell was made, for whoever wants to hear clicks on it.</summary>
    public event Action<SceneObject>? CellMade;

    ScrollView? Scroll => Owner.GetAbove<ScrollView>();

    int Lines => (items.Count + Column - 1) / Column;

    /// <summary>Shows other things. Whoever wants to begin at the top calls <see cref="SetPostion"/> too.</summary>
    public void ChangeItem(IReadOnlyList<UIReuseContentsData> list)
    {
        items = [.. list];
        UpdateAllCellData();
    }

    public void AddItem(UIReuseContentsData item) => InsertItem(items.Count, item);

    /// <summary>Puts something before the item that has this place now.</summary>
    public void InsertItem(int place, UIReuseContentsData item)
    {
        items.Insert(place, item);
        UpdateAllCellData();
    }

    public void RemoveItem(UIReuseContentsData item)
    {
        if (items.Remove(item))
            UpdateAllCellData();
    }

    public void ClearItem() => ChangeItem([]);

    public UIReuseContentsData? GetCellData(int item) => items.ElementAtOrDefault(item);

    /// <summary>Fills all cells anew, where the view is.</summary>
    public void UpdateAllCellData()
    {
        if (Scroll is not { } scroll)
            return;
        var view = ViewOf(scroll);
        scroll.Content = new Rect(view.Position, Vector2.Max(view.Size, Way(scroll) * Lines * Pitch));
        scroll.RestrictWithinBounds();
        known = new Shown[]?[items.Count];
        for (var i = 0; i < shown.Count; i++)
            shown[i] = -1;
        Arrange(scroll);
    }

    /// <summary>Fills one item anew, if it is in view.</summary>
    public void UpdateCellData(int item)
    {
        if ((uint)item >= (uint)known.Length)
            return;
        known[item] = null;
        if (shown.IndexOf(item) is >= 0 and var cell)
            Show(cell, item);
    }

    /// <summary>Makes an item the first one in view, as far as there are enough behind it.</summary>
    public void SetPostion(int item)
    {
        if (Scroll is not { } scroll)
            return;
        scroll.MoveTo(Way(scroll) * (item / Column) * Pitch);
        Arrange(scroll);
    }

    protected override void OnCreated() => Cell?.ActiveSelf = false;

    /// <summary>The view has moved by now.</summary>
    protected override void OnLateFrame()
    {
        if (Scroll is { } scroll)
            Arrange(scroll);
    }

    static Rect ViewOf(ScrollView scroll) => new(scroll.Panel.Size / -2, scroll.Panel.Size);

    /// <summary>Where the list runs.</summary>
    static Vector2 Way(ScrollView scroll) => scroll.Movement == ScrollMovement.Horizontal ? Vector2.UnitX : Vector2.UnitY;

    static float Along(ScrollView scroll, Vector2 length) => Vector2.Dot(Way(scroll), length);

    void Arrange(ScrollView scroll)
    {
        if (Cell is null)
            return;
        var pitch = Along(scroll, Pitch);
        var lines = (int)(Along(scroll, ViewOf(scroll).Size) / pitch) + 2;
        var most = lines * Column;
        // So far down a long list a place is only exact to a part of a unit.
        var passed = (int)((Along(scroll, scroll.Position) + 0.5f) / pitch);
        // At the end of the list the cells before the view are filled, so that none has to go for a moment.
        var first = Math.Clamp(passed, 0, Math.Max(0, Lines - lines)) * Column;
        while (cells.Count < Math.Min(items.Count, most))
            Make();
        for (var i = 0; i < cells.Count; i++)
        {
            // The item of this cell is the only one in view whose number leaves this remainder.
            var item = first + (i - first % cells.Count + cells.Count) % cells.Count;
            if (item >= items.Count || item >= first + most)
                Hide(i);
            else if (shown[i] != item)
                Show(i, item);
        }
    }

    void Make()
    {
        var made = Cell!.Duplicate(Owner);
        cells.Add((made, [.. made.AllBelow<Widget>().Select(widget => widget.Owner)]));
        // The more cells there are, the fewer items share one: all of them change places.
        shown.Add(-1);
        for (var i = 0; i < shown.Count; i++)
            shown[i] = -1;
        CellMade?.Invoke(made);
    }

    void Hide(int cell)
    {
        if (shown[cell] < 0 && !cells[cell].Made.ActiveSelf)
            return;
        (shown[cell], cells[cell].Made.ActiveSelf) = (-1, false);
    }

    void Show(int cell, int item)
    {
        var (made, parts) = cells[cell];
        shown[cell] = item;
        if (made.Get<Widget>() is { } widget)
        {
            var place = new Vector2(item % Column, item / Column);
            widget.Place(new Rect((Scroll is { Movement: ScrollMovement.Horizontal } ? new Vector2(place.Y, place.X) : place) * Pitch, widget.Size));
        }
        made.ActiveSelf = true;
        var data = items[item];
        if (Owner.GetAbove<UIManager2>() is not { } window)
            return;
        var contents = known[item] ??= new Shown[parts.Length];
        for (var i = 0; i < parts.Length; i++)
        {
            ref var part = ref contents[i];
            if (parts[i].Get<Label>() is { } label)
                label.Known = part.Lines ??= new KnownLines();
            part.Content = window.UpdateControl(parts[i], data.KeyName, data.KeyValue, data.Params, part.Content);
        }
    }
}
