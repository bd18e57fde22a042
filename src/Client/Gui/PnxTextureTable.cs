using System.Numerics;

namespace Larkon.Client;

/// <summary>
/// A table of icons: inventories, commanders, formations, goods. Its cells are copies of the <see cref="PnxSlot"/> inside its
/// template, and the window manager fills what is in them by the cell's key.
/// </summary>
public partial class PnxTextureTable : PnxSlotList
{
    PnxSlot? template;
    Vector2 cell;

    protected override string TypeName => "TextureTable";

    /// <summary>The rows of a table of fixed height, which shows empty cells as well.</summary>
    public int RowCount { get; set; }

    public int ColumnCount { get; set; } = 1;

    /// <summary>Other tables have as many cells as there are things to show.</summary>
    public bool IsFixedHeight { get; set; } = true;

    /// <summary>Gaps between the cells, and before the first ones.</summary>
    public float WGapSize { get; set; }

    public float HGapSize { get; set; }

    public int LeftMargin { get; set; }

    public int TopMargin { get; set; }

    /// <summary>Cells from this one on can't be used; -1 for no limit.</summary>
    public int PossibleCount { get; set; } = -1;

    /// <summary>Fills a cell with what its key stands for, when it comes into view.</summary>
    internal event Action<PnxSlot>? CellShown;

    public override int SlotCount => IsFixedHeight ? RowCount * ColumnCount : Data.RowSize;

    public int RowSize => (SlotCount + ColumnCount - 1) / ColumnCount;

    protected override int Across => ColumnCount;

    protected override float Pitch => cell.Y + Gap.Y;

    protected override float Between => Gap.Y;

    protected override float Top => Gap.Y + TopMargin;

    Vector2 Gap => MainScreenController.Instance.CalculationSize(new Vector2(WGapSize, HGapSize));

    public PnxSlot? GetChild(int row, int column) => IsValidIndex(row, column) ? GetSlot(PointToIndex(row, column)) : null;

    protected internal override void Init()
    {
        template = Owner.Children.Select(child => child.Get<PnxSlot>()).FirstOrDefault(slot => slot != null);
        if (template is null)
        {
            Log.Error($"The table '{Name}' has no PnxSlot inside that shows what a cell looks like.");
            return;
        }
        cell = MainScreenController.Instance.CalculationSize(template.Size);
        template.Owner.ActiveSelf = false;
        WheelStep = Pitch;
    }

    public override bool IsImpossible(int index) => (PossibleCount >= 0 && index >= PossibleCount) || base.IsImpossible(index);

    protected override PnxSlot MakeSlot()
    {
        var screen = MainScreenController.Instance;
        screen.IsCalResolution = false;
        try
        {
            return template is null ? AddControl<PnxSlot>("") : AddControl_Duplicate(template, "");
        }
        finally
        {
            screen.IsCalResolution = true;
        }
    }

    protected override Rect PlaceOf(int index)
    {
        var (row, column) = (index / ColumnCount, index % ColumnCount);
        return new Rect(new Vector2(LeftMargin, TopMargin) + Gap + new Vector2(column, row) * (cell + Gap), cell);
    }

    protected override string NameOf(int index) => $"{index / ColumnCount}x{index % ColumnCount}";

    protected override void Bind(PnxSlot slot)
    {
        (slot.VarKeyName, slot.VarKeyValue) = (slot.Data.VarName, slot.Data.KeyValue);
        if (slot.GetControlByType<PnxDrawTexture>() is { } icon)
            icon.Image = string.IsNullOrEmpty(slot.Data.Text) ? icon.InitialImage : ImgFactory.LoadImage("Img/" + slot.Data.Text);
        CellShown?.Invoke(slot);
    }
}
