using System.Numerics;

namespace Larkon.Client;

/// <summary>
/// An item or commander that the player drags from one control to another. Controls that take it are highlighted.
/// It stays known after the drop, so that the code of the receiving control can ask where it came from.
/// </summary>
/// <param name="Source">The list, or the dragged control itself.</param>
/// <param name="Index">The index in the list.</param>
public sealed record Cargo(PnxControl Source, int Index, SortingData Data, Texture? Picture)
{
    const float PictureSize = 48;
    const float SignSize = 20;
    const double ReturnSeconds = 0.15;

    static readonly Color Carried = Color.White.WithAlpha(0.85f);

    IPointerTarget? handle;
    Vector2 home;
    Vector2 releasedPosition;
    double releasedAt = double.NegativeInfinity;

    /// <summary>The cargo that is dragged now, or was dragged last.</summary>
    public static Cargo? Current => PnxFormsManager.Instance.Cargo;

    bool IsCarried => handle != null && handle == Game.Current.Router.Dragged;

    /// <param name="handle">The pressed control. The cargo is on its way while the router drags this control.</param>
    internal static void Take(PnxControl handle, PnxControl source, int index, SortingData data, Texture? picture) =>
        PnxFormsManager.Instance.Cargo = new Cargo(source, index, data, picture) { handle = handle, home = handle.CurViewPosition.Centre };

    /// <summary>Begins to drag the pressed control at once, even if the pointer has hardly moved.</summary>
    [DelayedCall("SetIconDragState")]
    static void SetIconDragState() => Game.Current.Router.BeginDrag();

    /// <summary>Ends the drag. The cargo returns to its source.</summary>
    [DelayedCall("SetReleaseDragState")]
    static void ReleaseDragState()
    {
        if (Game.Current.Router.Dragged != null)
            Game.Current.Router.LetGo();
    }

    /// <summary>Forgets the cargo, because the current drag carries nothing, such as scrolling with a finger.</summary>
    internal static void Forget() => PnxFormsManager.Instance.Cargo = null;

    /// <summary>Whether the cargo is being dragged and this control would take it.</summary>
    internal static bool IsWelcome(PnxControl place, int index = 0) =>
        place is { IsMReleaseDetecting: true, Enabled: true } && Current is { IsCarried: true } && Fits(place, index);

    /// <summary>
    /// Whether a drop event brings the cargo, and does not end the drag of a scroll bar, a window or a
    /// text. Also true if the cargo doesn't fit: it returns then, and the code of the control can say why.
    /// </summary>
    internal static bool Arrives(in PointerEvent e, PnxControl place, int index = 0)
    {
        if (!place.IsMReleaseDetecting || Current is not { handle: { } carried } cargo || carried != e.Dragged)
            return false;
        if (Fits(place, index))
            cargo.releasedAt = double.NegativeInfinity;
        return true;
    }

    /// <summary>
    /// Called when the player has released the cargo. It returns to its source, unless <see cref="Arrives"/> finds that the control below takes it.
    /// </summary>
    internal static void LetGo(IPointerTarget handle, Vector2 at)
    {
        if (Current is { } cargo && cargo.handle == handle)
            (cargo.releasedPosition, cargo.releasedAt) = (at, Game.Current.Time.Real);
    }

    internal void Draw(Canvas canvas)
    {
        if (Picture is null)
            return;
        if (IsCarried)
        {
            var at = Game.Current.Input.Pointer;
            DrawAt(canvas, at);
            if (IsRefused(at) && ImgFactory.LoadImage("Img/icons/no") is { } no)
                canvas.Picture(no, new Rect(at + new Vector2(PictureSize / 2 - SignSize / 2), new Vector2(SignSize)), Color.White);
        }
        else if ((Game.Current.Time.Real - releasedAt) / ReturnSeconds is >= 0 and < 1 and var progress)
        {
            DrawAt(canvas, Vector2.Lerp(releasedPosition, home, (float)(progress * (2 - progress))));
        }
    }

    static bool Fits(PnxControl place, int index) => place.Takes?.Invoke(place, index) != false;

    /// <summary>Whether the control below the pointer refuses the cargo. Outside of all windows and over its source nothing is refused.</summary>
    static bool IsRefused(Vector2 at)
    {
        if (PnxFormsManager.Instance.Hit(at) is not PnxControl under)
            return false;
        var slot = under.Owner.GetAbove<PnxSlot>();
        return slot?.Parent is PnxSlotList list
            ? list != Current!.Source && !IsWelcome(list, slot.Index) && !(list.IsSorting && Enumerable.Range(0, list.SlotCount).Any(place => IsWelcome(list, place)))
            : under != Current!.Source && !IsWelcome(under);
    }

    void DrawAt(Canvas canvas, Vector2 at) => canvas.Picture(Picture!, new Rect(at - new Vector2(PictureSize / 2), new Vector2(PictureSize)), Carried);
}
