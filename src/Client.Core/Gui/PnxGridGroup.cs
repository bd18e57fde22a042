using System.Numerics;

namespace Larkon.Client;

/// <summary>
/// A list with columns of text, such as letters, missions or rankings. Each row has a key. Its texts are requested when
/// it becomes visible or the list is sorted by them. A text that ends with "PIC#" is the path of a picture.
/// </summary>
public partial class PnxGridGroup : PnxSlotList
{
    /// <summary>Marks the text of a cell as the path of a picture.</summary>
    const string PictureMark = "PIC#";

    const float BarRoom = ScrollBar.Width + 4;

    bool hadBar;

    protected override string TypeName => "GridGroup";

    public int GridItemHeight { get; set; } = 28;

    /// <summary>The width of each column.</summary>
    public int[] GridItemColumn { get; set; } = [];

    /// <summary>The alignment of each column's texts. Columns without an entry have that of the row's style.</summary>
    public Alignment[] ColumnAlignment { get; set; } = [];

    /// <summary>The gap between two columns; <see cref="HGapSize"/> is the one between two rows.</summary>
    public float WGapSize { get; set; }

    public float HGapSize { get; set; } = 1;

    public int LeftMargin { get; set; }

    public int TopMargin { get; set; }

    /// <summary>Whether the list keeps its height. Otherwise it makes itself and its window as high as its rows.</summary>
    public bool IsFixedHeight { get; set; } = true;

    /// <summary>The skin's style for rows and their texts.</summary>
    public string RowStyle { get; set; } = "Row";

    /// <summary>Raised when a row becomes visible or changes its state. Handlers can give its texts colours of their own.</summary>
    public event SlotEventHandler? RowShown;

    public override int SlotCount => GridItemColumn.Length == 0 ? 0 : Data.RowSize;

    protected override int Across => 1;

    protected override float Pitch => RowSize.Y + Between;

    protected override float Between => MainScreenController.Instance.GetYLength(HGapSize);

    protected override float Top => TopMargin;

    Vector2 RowSize => new(Rect.Width - LeftMargin * 2 - (HasBar ? BarRoom : 0), MainScreenController.Instance.GetYLength(GridItemHeight));

    /// <summary>The label of a cell, or null if the cell is not visible.</summary>
    public PnxLabel? GetChild(int row, int column) => GetSlot(row)?.Owner.Children.ElementAtOrDefault(column)?.Get<PnxLabel>();

    protected internal override void Init() => WheelStep = Pitch * 3;

    protected override bool IsChoosing(MouseButton button) => true;

    protected override void OnScrolled()
    {
        if (hadBar == HasBar)
        {
            base.OnScrolled();
            return;
        }
        hadBar = HasBar;
        Refresh();
    }

    protected override PnxSlot MakeSlot()
    {
        var slot = AddControl<PnxSlot>("", default, Game.Current.Templates.Skin.Find(RowStyle));
        slot.IsRow = true;
        for (var column = 0; column < GridItemColumn.Length; column++)
        {
            var label = slot.AddControl<PnxLabel>($"x{column}", default, slot.Style);
            label.Style.Normal.Background = null;
            if (column < ColumnAlignment.Length)
                label.Style.Alignment = ColumnAlignment[column];
        }
        return slot;
    }

    protected override Rect PlaceOf(int index) => new(new Vector2(LeftMargin, TopMargin + index * Pitch), RowSize);

    protected override string NameOf(int index) => $"{index}x0_Back";

    protected override void Bind(PnxSlot slot)
    {
        var cells = Data.GetRow(slot.Index);
        var x = 0f;
        for (var column = 0; column < cells.Count && GetChild(slot.Index, column) is { } label; column++)
        {
            var width = MainScreenController.Instance.GetXLength(GridItemColumn[column]);
            if (column == 0)
                width -= Math.Max(0, TotalWidth - RowSize.X);
            label.Rect = new Rect(x, 0, width, RowSize.Y);
            Show(label, cells[column]);
            x += width + WGapSize;
        }
        OnStateChanged(slot.Index);
    }

    protected override void OnStateChanged(int index)
    {
        if (GetSlot(index) is not { } slot)
            return;
        var color = slot.Look().TextColor;
        for (var column = 0; column < GridItemColumn.Length; column++)
            GetChild(index, column)?.Style.Normal.TextColor = color;
        RowShown?.Invoke(this, index, slot.Data);
    }

    float TotalWidth => MainScreenController.Instance.GetXLength(GridItemColumn.Sum() + WGapSize * (GridItemColumn.Length - 1));

    static void Show(PnxLabel label, SortingData cell)
    {
        var text = cell.Text ?? "";
        var isPicture = !cell.IsTyped && text.EndsWith(PictureMark, StringComparison.Ordinal);
        label.Image = isPicture ? ImgFactory.LoadImage("Img/" + text[..^PictureMark.Length]) : null;
        label.Text = isPicture ? "" : text;
        label.IsTextTyped = cell.IsTyped;
        label.KnownText = cell.Lines ??= new KnownLines();
    }
}
