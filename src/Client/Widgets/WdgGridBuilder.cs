using System.Numerics;

namespace Larkon.Client;

/// <summary>A few cells in rows: finds, rewards, troops. Each is a copy of the template, filled for its key.</summary>
public sealed class WdgGridBuilder : Behaviour
{
    readonly List<SceneObject> cells = [];
    readonly List<SortingData2> data = [];

    /// <summary>What a cell looks like; the template itself is never seen.</summary>
    public SceneObject? Template { get; set; }

    /// <summary>How many cells stand in a row.</summary>
    public int ColumnLimit { get; set; } = 1;

    /// <summary>From one cell to the next.</summary>
    public Vector2 Pitch { get; set; } = new(120, 80);

    /// <summary>The cells that can be seen, in their order. "Find_1x2" is the third in the second row.</summary>
    public IReadOnlyList<SceneObject> Cells => [.. cells.Take(data.Count)];

    public void AddData(SortingData2 cell) => data.Add(cell);

    public void ClearData() => data.Clear();

    /// <summary>Shows the data as they are now. Cells that were there are filled anew; those for which there is nothing go.</summary>
    /// <param name="made">Hears of every new cell.</param>
    public void ReMakeTable(Action<SceneObject>? made = null)
    {
        if (Template is null || Owner.GetAbove<UIManager2>() is not { } window)
            return;
        for (var index = cells.Count; index < data.Count; index++)
        {
            var (row, column) = (index / ColumnLimit, index % ColumnLimit);
            var cell = Template.Duplicate(Owner, $"{Template.Name}_{row}x{column}");
            cell.LocalPosition += new Vector3(column * Pitch.X, -row * Pitch.Y, 0);
            cells.Add(cell);
            made?.Invoke(cell);
        }
        foreach (var (index, cell) in cells.Index())
        {
            cell.ActiveSelf = index < data.Count;
            if (index < data.Count)
                window.UpdateContents(cell, data[index].VarName, data[index].KeyValue, [data[index].Par1, data[index].Par2, data[index].Par3]);
        }
    }

    protected override void OnCreated() => Template?.ActiveSelf = false;
}
