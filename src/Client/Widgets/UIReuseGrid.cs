using System.Numerics;

namespace Larkon.Client;

/// <summary>The key of an entry in a <see cref="UIReuseGrid"/>.</summary>
public sealed record UIReuseContentsData(long KeyValue, long KeyName = 0, params long[] Params);

/// <summary>
/// A list of any length inside a scrolling panel, vertical or horizontal. Only visible
/// entries have a cell. A cell that is scrolled out at one end is used again at the other.
/// </summary>
public sealed class UIReuseGrid : Behaviour
{
    /// <summary>The content that a part of a cell has shown for an entry.</summary>
    struct Shown
    {
        public ControlContent? Content;
        public KnownLines? Lines;
    }

    readonly List<(SceneObject Made, SceneObject[] Parts)> cells = [];
    readonly List<int> shown = [];
    List<UIReuseContentsData> items = [];

    /// <summary>The shown contents of each entry that was visible, so that scrolling back doesn't ask for them again.</summary>
    Shown[]?[] known = [];

    /// <summary>The template of the cells, which itself is hidden.</summary>
    public SceneObject? Cell { get; set; }

    /// <summary>The distance from one cell to the next.</summary>
    public Vector2 Pitch { get; set; } = new(100, 100);

    /// <summary>The number of cells side by side, or one above the other in a horizontal list.</summary>
    public int Column { get; set; } = 1;

    /// <summary>Raised when a cell was created, so that code can handle clicks on it.</summary>
    public event Action<SceneObject>? CellMade;

    ScrollView? Scroll => Owner.GetAbove<ScrollView>();

    int Lines => (items.Count + Column - 1) / Column;

    /// <summary>Replaces the entries without scrolling. <see cref="SetPostion"/> scrolls to the top.</summary>
    public void ChangeItem(IReadOnlyList<UIReuseContentsData> list)
    {
        items = [.. list];
        UpdateAllCellData();
    }

    public void AddItem(UIReuseContentsData item) => InsertItem(items.Count, item);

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

    /// <summary>Fills all cells again without scrolling.</summary>
    public void UpdateAllCellData()
    {
        if (Scroll is not { } scroll)
            return;
        var view = ViewOf(scroll);
        scroll.Content = new Rect(view.Position, Vector2.Max(view.Size, Direction(scroll) * Lines * Pitch));
        scroll.RestrictWithinBounds();
        known = new Shown[]?[items.Count];
        for (var i = 0; i < shown.Count; i++)
            shown[i] = -1;
        Arrange(scroll);
    }

    /// <summary>Fills an entry again, if it is visible.</summary>
    public void UpdateCellData(int item)
    {
        if ((uint)item >= (uint)known.Length)
            return;
        known[item] = null;
        if (shown.IndexOf(item) is >= 0 and var cell)
            Show(cell, item);
    }

    /// <summary>Scrolls so that an entry is the first visible one, unless the list ends before.</summary>
    public void SetPostion(int item)
    {
        if (Scroll is not { } scroll)
            return;
        scroll.MoveTo(Direction(scroll) * (item / Column) * Pitch);
        Arrange(scroll);
    }

    protected override void OnCreated() => Cell?.ActiveSelf = false;

    /// <summary>Runs after the frame's other updates, when the panel has been scrolled.</summary>
    protected override void OnLateFrame()
    {
        if (Scroll is { } scroll)
            Arrange(scroll);
    }

    static Rect ViewOf(ScrollView scroll) => new(scroll.Panel.Size / -2, scroll.Panel.Size);

    /// <summary>The direction in which the list runs.</summary>
    static Vector2 Direction(ScrollView scroll) => scroll.Movement == ScrollMovement.Horizontal ? Vector2.UnitX : Vector2.UnitY;

    static float Along(ScrollView scroll, Vector2 length) => Vector2.Dot(Direction(scroll), length);

    void Arrange(ScrollView scroll)
    {
        if (Cell is null)
            return;
        var pitch = Along(scroll, Pitch);
        var lines = (int)(Along(scroll, ViewOf(scroll).Size) / pitch) + 2;
        var most = lines * Column;
        // In a long list the position is not exact: without half a unit more, the count could be one too low.
        var passed = (int)((Along(scroll, scroll.Position) + 0.5f) / pitch);
        // At the end of the list, the cells before the view are filled as well, so that none is hidden just for a moment.
        var first = Math.Clamp(passed, 0, Math.Max(0, Lines - lines)) * Column;
        while (cells.Count < Math.Min(items.Count, most))
            Make();
        for (var i = 0; i < cells.Count; i++)
        {
            // The number of the entry modulo the number of cells gives the cell.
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
        // With more cells, the entries belong to other cells: all have to be filled again.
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
