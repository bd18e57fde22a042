using System.Numerics;

namespace Larkon.Client;

/// <summary>
/// A list or a grid, such as rooms, commanders or items. The rows or cells are copies of the <see cref="PnxSlot"/> in
/// its template, which the window manager fills by their keys. Without such a slot each cell only shows an icon.
/// </summary>
public partial class PnxTextureTable : PnxSlotList
{
    PnxSlot? template;
    Vector2 cell;

    protected override string TypeName => "TextureTable";

    /// <summary>The number of rows, if <see cref="IsFixedHeight"/> is set. Empty cells are shown then, too.</summary>
    public int RowCount { get; set; }

    public int ColumnCount { get; set; } = 1;

    /// <summary>Whether the number of rows is fixed. Otherwise there are as many cells as there is content.</summary>
    public bool IsFixedHeight { get; set; } = true;

    /// <summary>The horizontal gap between the cells and before the first one; <see cref="HGapSize"/> is the vertical one.</summary>
    public float WGapSize { get; set; }

    public float HGapSize { get; set; }

    public int LeftMargin { get; set; }

    public int TopMargin { get; set; }

    /// <summary>The width of a cell that only shows an icon.</summary>
    public int BackLabel_XSize { get; set; } = 50;

    public int BackLabel_YSize { get; set; } = 50;

    /// <summary>The distance between the edge of a cell that only shows an icon, and the icon.</summary>
    public int ItemBorder { get; set; } = 3;

    /// <summary>The number of cells that can be used; -1 for all.</summary>
    public int PossibleCount { get; set; } = -1;

    /// <summary>Raised when a cell becomes visible. The window manager fills it by its key.</summary>
    public event Action<PnxSlot>? CellShown;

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
        template?.Owner.ActiveSelf = false;
        cell = MainScreenController.Instance.CalculationSize(template?.Size ?? PlainCell.Size);
        WheelStep = Pitch;
    }

    public override bool IsImpossible(int index) => (PossibleCount >= 0 && index >= PossibleCount) || base.IsImpossible(index);

    Rect PlainCell => new(0, 0, BackLabel_XSize, BackLabel_YSize);

    protected override PnxSlot MakeSlot()
    {
        if (template is null)
            return MakePlainSlot();
        var screen = MainScreenController.Instance;
        screen.IsCalResolution = false;
        try
        {
            return AddControl_Duplicate(template, "");
        }
        finally
        {
            screen.IsCalResolution = true;
        }
    }

    PnxSlot MakePlainSlot()
    {
        var slot = AddControl<PnxSlot>("", PlainCell);
        slot.AddControl<PnxDrawTexture>(CarriedPicture, PlainCell.Shrunk(ItemBorder));
        return slot;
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
