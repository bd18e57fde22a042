using System.Numerics;

namespace Larkon.Client;

/// <summary>A row of a list or a cell of an icon table, with the controls of its template. Scrolling uses the slot again for other entries.</summary>
public class PnxSlot : PnxGroup
{
    static readonly Color Faded = Color.White.WithAlpha(0.35f);

    bool scrollsList;

    protected override string TypeName => "Cell";

    /// <summary>The index of the entry that the slot shows now, or -1.</summary>
    public int Index { get; internal set; } = -1;

    /// <summary>The data of the entry that the slot shows now.</summary>
    public SortingData Data { get; internal set; } = new();

    /// <summary>Whether hovering and selecting change the background, as in a list. Otherwise their look is drawn over the content, as on an icon.</summary>
    public bool IsRow { get; set; }

    /// <summary>Whether a click anywhere on the slot presses the button in it.</summary>
    public bool IsButton { get; set; }

    protected internal override bool TakesPress => true;

    internal bool IsUnderPointer => press.IsOver;

    PnxSlotList? List => Parent as PnxSlotList;

    /// <summary>The pointer finds no controls in an empty slot.</summary>
    internal override PnxControl? Hit(Vector2 point, PointerRank rank) => !Data.IsHavingData ? null
        : IsButton && rank == PointerRank.Pressable && Rect.Contains(point) ? GetControlByType<PnxButton>()
        : base.Hit(point, rank);

    protected internal override void Init()
    {
        MouseOver += (_, _) => List?.PointTo(this);
        MouseOut += (_, _) => List?.PointTo(null);
    }

    /// <summary>Whether the slot's content can be dragged. Its release is a drop and no click then, even over the slot itself.</summary>
    protected override bool CanBeCarried => List?.IsDragDetecting == true && !scrollsList;

    protected override bool IsClick(bool afterDrag) => !afterDrag || !CanBeCarried;

    protected override bool OnInput(in PointerEvent e)
    {
        if (e.Act is PointerAct.Press or PointerAct.DragStart)
            scrollsList = e.Act == PointerAct.DragStart && IsScroll(e.Moved);
        if (scrollsList && e.Act == PointerAct.DragStart)
            Cargo.Forget();
        else
            List?.OnSlotInput(this, e);
        return false;
    }

    /// <summary>Whether a finger scrolls the list: it does so when moved up or down. To the side it drags the entry out of the list.</summary>
    bool IsScroll(Vector2 way) => GlobalConfig.Instance.IsMobile && List is { HasBar: true } && Math.Abs(way.Y) > Math.Abs(way.X);

    protected override void DoDraw(Canvas canvas)
    {
        var state = Look();
        DrawBackground(canvas, IsRow ? state : Style.Normal);
        if (Data.IsHavingData)
        {
            canvas.Save();
            if (List?.IsImpossible(Index) == true)
                canvas.Tint(Faded);
            DrawChildren(canvas);
            canvas.Restore();
        }
        if (!IsRow && state != Style.Normal && state.Background != null)
            DrawBackground(canvas, state);
        if (List is { } list && !list.IsImpossible(Index) && Cargo.IsWelcome(list, Index))
            DrawWelcome(canvas);
    }

    internal Look Look()
    {
        if (List is not { } list || list.IsImpossible(Index))
            return Style.Disabled;
        var isOver = list.Pointed == this;
        return Data.Stype == SortingDataType.SDT_Selected
            ? isOver && Style.OnHover.IsSet ? Style.OnHover : Style.OnNormal
            : isOver ? Style.Hover : Style.Normal;
    }
}
