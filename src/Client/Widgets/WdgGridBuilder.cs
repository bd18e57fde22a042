using System.Numerics;

namespace Larkon.Client;

/// <summary>
/// A few cells in rows: finds, rewards, troops. Each is a copy of the template, filled for its key. A tween in it plays when the cell
/// is chosen, and back when it is let go.
/// </summary>
public sealed class WdgGridBuilder : Behaviour
{
    readonly Dictionary<(int Row, int Column), SceneObject> cells = [];

    /// <summary>What the cells are about. Whoever sorts or changes it shows it anew.</summary>
    public SortTable2 Data { get; } = new();

    /// <summary>What a cell looks like; the template itself is never seen.</summary>
    public SceneObject? Template { get; set; }

    /// <summary>How many cells stand in a row.</summary>
    public int ColumnLimit { get; set; } = 1;

    /// <summary>Whether places without anything are seen, too: the grid is a shelf, with <see cref="RowCount"/> boards or more.</summary>
    public bool IsFixedHeight { get; set; }

    public int RowCount { get; set; } = 1;

    /// <summary>From one cell to the next.</summary>
    public Vector2 Pitch { get; set; } = new(120, 80);

    /// <summary>The cells that can be seen, in their order. "Find_1x2" is the third in the second row.</summary>
    public IReadOnlyList<SceneObject> Cells => [.. Places.Select(place => GetChild(place.Row, place.Column)).OfType<SceneObject>()];

    /// <summary>Told when a cell was made, for whoever wants to hear more of it than its toggles.</summary>
    public event Action<SceneObject>? CellMade;

    IEnumerable<(int Row, int Column)> Places =>
        Enumerable.Range(0, Data.RowSize).SelectMany(row => Enumerable.Range(0, Data.GetRow(row).Count).Select(column => (row, column)));

    /// <summary>Adds what the next cell is about; on a shelf, the first that is free.</summary>
    /// <returns>The place of the cell.</returns>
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

    /// <summary>Forgets what the cells are about, and the cells themselves.</summary>
    public void ClearAndDestroy()
    {
        ClearData();
        StopRoutines(nameof(ReMakeTable2));
        foreach (var cell in cells.Values)
            cell.Destroy();
        cells.Clear();
    }

    /// <summary>Takes one cell away and leaves its place empty.</summary>
    public void DestroyGridItem(long keyValue)
    {
        if (!Data.GetDataByKeyValue(keyValue, out var row, out var column))
            return;
        Data.ResetData(row, column);
        if (cells.Remove((row, column), out var cell))
            cell.Destroy();
    }

    public SortingData2? GetSortData(int index) => Data[index / ColumnLimit, index % ColumnLimit];

    /// <summary>The cell in a place, if it can be seen.</summary>
    public SceneObject? GetChild(int row, int column) => cells.GetValueOrDefault((row, column)) is { ActiveSelf: true } cell ? cell : null;

    /// <summary>The first cell that is about this key.</summary>
    public SceneObject? GetChildByKeyValue(long keyValue) => Data.GetDataByKeyValue(keyValue, out var row, out var column) ? GetChild(row, column) : null;

    /// <summary>The first cell whose key belongs to this var.</summary>
    public SceneObject? GetChildByKeyName(long keyName) => Data.GetDataByKeyName(keyName, out var row, out var column) ? GetChild(row, column) : null;

    /// <summary>The first cell whose first number is this one.</summary>
    public SceneObject? GetChild_Par1(long par1) =>
        Places.Where(place => Data[place.Row, place.Column]?.Par1 == par1).Select(place => GetChild(place.Row, place.Column)).FirstOrDefault();

    /// <summary>Shows the data as they are now. Cells that were there are filled anew; those for which there is nothing go.</summary>
    public void ReMakeTable()
    {
        HideRest();
        for (var row = 0; row < Data.RowSize; row++)
            ShowRow(row);
    }

    /// <summary>The same with one row in each frame, so that the player sees them come.</summary>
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

    /// <summary>Sorts the rows by a column, up or down as the last time. Whatever was chosen stays chosen.</summary>
    public void SortData(int column, SortType by)
    {
        var chosen = Cells.Where(cell => cell.FirstBelow<Toggle>() is { Value: true }).Select(UIContents.KeyOf).ToList();
        Data.Sort(column, by);
        SetAll_Toggle(false);
        ReMakeTable();
        chosen.ForEach(key => SelectToggleByKeyValue(key));
    }

    /// <summary>Adds one cell and shows it.</summary>
    public SceneObject? PlusDataAndMakeChild(SortingData2 data)
    {
        var (row, column) = AddData(data);
        Show(row, column);
        return GetChild(row, column);
    }

    /// <summary>Turns the toggle in the cell that is about this key.</summary>
    /// <returns>Whether there is one.</returns>
    public bool SelectToggleByKeyValue(long keyValue, bool isOn = true) => Turn(GetChildByKeyValue(keyValue), isOn);

    /// <inheritdoc cref="SelectToggleByKeyValue"/>
    public bool SelectToggleByIndex(int index, bool isOn = true) => Turn(GetChild(index / ColumnLimit, index % ColumnLimit), isOn);

    public void SetAll_Toggle(bool isOn)
    {
        foreach (var cell in Cells)
            cell.FirstBelow<Toggle>()?.Value = isOn;
    }

    protected override void OnCreated() => Template?.ActiveSelf = false;

    static bool Turn(SceneObject? cell, bool isOn)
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

    /// <summary>Hides the cells for which there is nothing any more, or all of them.</summary>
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
