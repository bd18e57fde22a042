using System.Numerics;

namespace Larkon.Client;

/// <summary>
/// One place of a list: a row of a grid or a cell of an icon table, with whatever controls its template has. When the list
/// moves on, the same slot shows another place.
/// </summary>
public class PnxSlot : PnxGroup
{
    static readonly Color Faded = Color.White.WithAlpha(0.35f);

    bool isPulled;

    protected override string TypeName => "Cell";

    /// <summary>The place in the list that the slot shows now, or -1.</summary>
    public int Index { get; internal set; } = -1;

    /// <summary>What the list knows about this place.</summary>
    public SortingData Data { get; internal set; } = new();

    /// <summary>Hovering and choosing change the slot's background, as in a list. Otherwise they lie over its content, as on an icon.</summary>
    public bool IsRow { get; set; }

    /// <summary>The whole slot is there for the button in it: a click beside that is meant for it.</summary>
    public bool IsButton { get; set; }

    protected internal override bool TakesPress => true;

    internal bool IsUnderPointer => press.IsOver;

    PnxSlotList? List => Parent as PnxSlotList;

    /// <summary>An empty slot is just a slot: none of its controls is there.</summary>
    internal override PnxControl? Hit(Vector2 point, PointerRank rank) => !Data.IsHavingData ? null
        : IsButton && rank == PointerRank.Pressable && Rect.Contains(point) ? GetControlByType<PnxButton>()
        : base.Hit(point, rank);

    protected internal override void Init()
    {
        MouseOver += (_, _) => List?.PointTo(this);
        MouseOut += (_, _) => List?.PointTo(null);
    }

    /// <summary>Letting go after a drag is a drop, even over the slot itself.</summary>
    protected override bool CanBeCarried => List?.IsDragDetecting == true && !isPulled;

    protected override bool IsClick(bool afterDrag) => !afterDrag || !CanBeCarried;

    protected override bool OnInput(in PointerEvent e)
    {
        if (e.Act is PointerAct.Press or PointerAct.DragStart)
            isPulled = e.Act == PointerAct.DragStart && IsPull(e.Moved);
        if (isPulled && e.Act == PointerAct.DragStart)
            Cargo.Forget();
        else
            List?.OnSlotInput(this, e);
        return false;
    }

    /// <summary>A finger that goes up or down moves a long list; to the side it takes something out of it.</summary>
    bool IsPull(Vector2 way) => GlobalConfig.Instance.IsMobile && List is { HasBar: true } && Math.Abs(way.Y) > Math.Abs(way.X);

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
