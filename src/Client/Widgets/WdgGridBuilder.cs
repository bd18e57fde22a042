using System.Numerics;

namespace Larkon.Client;

/// <summary>
/// A small grid of cells. Each is a copy of the template, filled for its key. If the template has a
/// <see cref="WidgetTween"/>, it plays when the cell is selected, and backwards when it is deselected.
/// </summary>
public sealed class WdgGridBuilder : Behaviour
{
    readonly Dictionary<(int Row, int Column), SceneObject> cells = [];

    /// <summary>The data of the cells. After changes, <see cref="ReMakeTable"/> shows them.</summary>
    public SortTable2 Data { get; } = new();

    /// <summary>The template of the cells, which itself is hidden.</summary>
    public SceneObject? Template { get; set; }

    /// <summary>The number of cells in a row.</summary>
    public int ColumnLimit { get; set; } = 1;

    /// <summary>Whether the grid has at least <see cref="RowCount"/> rows, and also shows empty cells.</summary>
    public bool IsFixedHeight { get; set; }

    public int RowCount { get; set; } = 1;

    /// <summary>The distance from one cell to the next.</summary>
    public Vector2 Pitch { get; set; } = new(120, 80);

    /// <summary>The visible cells in order. The third cell of the second row is named like "Find_1x2".</summary>
    public IReadOnlyList<SceneObject> Cells => [.. Places.Select(place => GetChild(place.Row, place.Column)).OfType<SceneObject>()];

    /// <summary>Raised when a cell was created, so that code can handle more than its toggles.</summary>
    public event Action<SceneObject>? CellMade;

    IEnumerable<(int Row, int Column)> Places =>
        Enumerable.Range(0, Data.RowSize).SelectMany(row => Enumerable.Range(0, Data.GetRow(row).Count).Select(column => (row, column)));

    /// <summary>Adds a cell at the end, or with <see cref="IsFixedHeight"/> in the first empty place.</summary>
    public (int Row, int Column) AddData(SortingData2 cell)
    {
        if (Data.RowSize == 0)
            ClearData();
        Data.ColumnCount = ColumnLimit;
        var next = Data.GetAddableRowAndColumn();
        var place = IsFixedHeight ? Places.Where(IsFree).FirstOrDefault(next) : next;
        Data.AddData(place.Row, place.Column, cell);
        return place;

        bool IsFree((int Row, int Column) place) => Data[place.Row, place.Column] is { IsHavingData: false };
    }

    public void ClearData()
    {
        Data.Reset();
        if (!IsFixedHeight)
            return;
        for (var place = 0; place < RowCount * ColumnLimit; place++)
            Data.AddData(place / ColumnLimit, place % ColumnLimit, new SortingData2 { IsHavingData = false });
    }

    /// <summary>Removes all data and destroys the cells.</summary>
    public void ClearAndDestroy()
    {
        ClearData();
        StopRoutines(nameof(ReMakeTable2));
        foreach (var cell in cells.Values)
            cell.Destroy();
        cells.Clear();
    }

    /// <summary>Destroys the cell with this key and leaves its place empty.</summary>
    public void DestroyGridItem(long keyValue)
    {
        if (!Data.GetDataByKeyValue(keyValue, out var row, out var column))
            return;
        Data.ResetData(row, column);
        if (cells.Remove((row, column), out var cell))
            cell.Destroy();
    }

    public SortingData2? GetSortData(int index) => Data[index / ColumnLimit, index % ColumnLimit];

    /// <summary>The cell in this place, or null if it isn't visible.</summary>
    public SceneObject? GetChild(int row, int column) => cells.GetValueOrDefault((row, column)) is { ActiveSelf: true } cell ? cell : null;

    /// <summary>The first cell with this key, or null.</summary>
    public SceneObject? GetChildByKeyValue(long keyValue) => Data.GetDataByKeyValue(keyValue, out var row, out var column) ? GetChild(row, column) : null;

    /// <summary>The first cell whose key belongs to this var, or null.</summary>
    public SceneObject? GetChildByKeyName(long keyName) => Data.GetDataByKeyName(keyName, out var row, out var column) ? GetChild(row, column) : null;

    /// <summary>The first cell with this <see cref="SortingData2.Par1"/>, or null.</summary>
    public SceneObject? GetChild_Par1(long par1) =>
        Places.Where(place => Data[place.Row, place.Column]?.Par1 == par1).Select(place => GetChild(place.Row, place.Column)).FirstOrDefault();

    /// <summary>Shows the present data: fills existing cells again, and hides those without data.</summary>
    public void ReMakeTable()
    {
        HideRest();
        for (var row = 0; row < Data.RowSize; row++)
            ShowRow(row);
    }

    /// <summary>Shows the present data, one row in each frame, so that the rows appear one after the other.</summary>
    public void ReMakeTable2()
    {
        HideRest(from: 0);
        Run(Build(), nameof(ReMakeTable2));

        IEnumerable<Wait> Build()
        {
            for (var row = 0; row < Data.RowSize; row++)
            {
                ShowRow(row);
                yield return Wait.Frame;
            }
        }
    }

    /// <summary>Sorts the rows by a column, in the same direction as the last time. Selected cells stay selected.</summary>
    public void SortData(int column, SortType by)
    {
        var chosen = Cells.Where(cell => cell.FirstBelow<Toggle>() is { Value: true }).Select(UIContents.KeyOf).ToList();
        Data.Sort(column, by);
        SetAll_Toggle(false);
        ReMakeTable();
        chosen.ForEach(key => SelectToggleByKeyValue(key));
    }

    /// <summary>Adds a cell and shows it.</summary>
    public SceneObject? PlusDataAndMakeChild(SortingData2 data)
    {
        var (row, column) = AddData(data);
        Show(row, column);
        return GetChild(row, column);
    }

    /// <summary>Sets the toggle in the cell with this key.</summary>
    /// <returns>Whether there is such a toggle.</returns>
    public bool SelectToggleByKeyValue(long keyValue, bool isOn = true) => SetToggle(GetChildByKeyValue(keyValue), isOn);

    /// <inheritdoc cref="SelectToggleByKeyValue"/>
    public bool SelectToggleByIndex(int index, bool isOn = true) => SetToggle(GetChild(index / ColumnLimit, index % ColumnLimit), isOn);

    public void SetAll_Toggle(bool isOn)
    {
        foreach (var cell in Cells)
            cell.FirstBelow<Toggle>()?.Value = isOn;
    }

    protected override void OnCreated() => Template?.ActiveSelf = false;

    static bool SetToggle(SceneObject? cell, bool isOn)
    {
        if (cell?.FirstBelow<Toggle>() is not { } toggle)
            return false;
        cell.FirstBelow<WidgetTween>()?.Play(isOn);
        toggle.Value = isOn;
        return true;
    }

    void ShowRow(int row)
    {
        for (var column = 0; column < Data.GetRow(row).Count; column++)
            Show(row, column);
    }

    void Show(int row, int column)
    {
        if (Owner.GetAbove<UIManager2>() is not { } window || Data[row, column] is not { } data)
            return;
        if (!cells.TryGetValue((row, column), out var cell))
        {
            if (Template is null)
                return;
            cells[(row, column)] = cell = Make(window, Template, row, column);
        }
        cell.ActiveSelf = true;
        window.UpdateContents(cell, data.VarName, data.KeyValue, [data.Par1, data.Par2, data.Par3]);
    }

    SceneObject Make(UIManager2 window, SceneObject template, int row, int column)
    {
        var cell = template.Duplicate(Owner, $"{template.Name}_{row}x{column}");
        cell.LocalPosition += new Vector3(column * Pitch.X, -row * Pitch.Y, 0);
        foreach (var toggle in cell.AllBelow<Toggle>())
            toggle.Changed.Add(() => window.ToggleEventHandlerOnlyGrid(toggle));
        cell.FirstBelow<WidgetTween>()?.Play(forwards: false);
        CellMade?.Invoke(cell);
        return cell;
    }

    /// <summary>Hides the cells that have no data any more, and all from this row on.</summary>
    void HideRest(int from = int.MaxValue)
    {
        StopRoutines(nameof(ReMakeTable2));
        foreach (var ((row, column), cell) in cells)
        {
            if (row >= from || Data[row, column] is null)
                cell.ActiveSelf = false;
        }
    }
}
