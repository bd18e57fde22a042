using System.Numerics;

namespace Larkon.Client;

/// <summary>
/// What the player carries with the pointer from one control to another: an item out of a bag, a commander out of a list. Places
/// that take it light up, over others it says no, and when nobody takes it, it goes back. It stays known until the next one, so
/// that whoever receives it can ask where it came from.
/// </summary>
/// <param name="Source">The list, or the control itself.</param>
/// <param name="Index">The place in the list.</param>
public sealed record Cargo(PnxControl Source, int Index, SortingData Data, Texture? Picture)
{
    const float PictureSize = 48;
    const float SignSize = 20;
    const double WayBack = 0.15;

    static readonly Color Carried = Color.White.WithAlpha(0.85f);

    IPointerTarget? handle;
    Vector2 home;
    Vector2 fallen;
    double fallenAt = double.NegativeInfinity;

    /// <summary>What is carried now, or was carried last.</summary>
    public static Cargo? Current => PnxFormsManager.Instance.Cargo;

    bool IsCarried => handle != null && handle == Game.Current.Router.Dragged;

    /// <param name="handle">What was pressed: the cargo is on its way as long as that is dragged.</param>
    internal static void Take(PnxControl handle, PnxControl source, int index, SortingData data, Texture? picture) =>
        PnxFormsManager.Instance.Cargo = new Cargo(source, index, data, picture) { handle = handle, home = handle.CurViewPosition.Centre };

    /// <summary>What the player holds is on its way from now on, however little he has moved.</summary>
    [DelayedCall("SetIconDragState")]
    static void SetIconDragState() => Game.Current.Router.BeginDrag();

    /// <summary>He loses it, and it goes back.</summary>
    [DelayedCall("SetReleaseDragState")]
    static void ReleaseDragState()
    {
        if (Game.Current.Router.Dragged != null)
            Game.Current.Router.LetGo();
    }

    /// <summary>What is dragged now is no cargo.</summary>
    internal static void Forget() => PnxFormsManager.Instance.Cargo = null;

    /// <summary>Whether a place would take what is on its way now.</summary>
    internal static bool IsWelcome(PnxControl place, int index = 0) =>
        place is { IsMReleaseDetecting: true, Enabled: true } && Current is { IsCarried: true } && Fits(place, index);

    /// <summary>
    /// Whether this event brings the cargo; others end drags of scroll bars, windows and texts. Where it does not fit it goes back,
    /// and whoever owns the place can say why.
    /// </summary>
    internal static bool Arrives(in PointerEvent e, PnxControl place, int index = 0)
    {
        if (!place.IsMReleaseDetecting || Current is not { handle: { } carried } cargo || carried != e.Dragged)
            return false;
        if (Fits(place, index))
            cargo.fallenAt = double.NegativeInfinity;
        return true;
    }

    /// <summary>The player has let go. Unless somebody takes the cargo in the same moment, it goes back.</summary>
    internal static void LetGo(IPointerTarget handle, Vector2 at)
    {
        if (Current is { } cargo && cargo.handle == handle)
            (cargo.fallen, cargo.fallenAt) = (at, Game.Current.Time.Real);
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
        else if ((Game.Current.Time.Real - fallenAt) / WayBack is >= 0 and < 1 and var gone)
        {
            DrawAt(canvas, Vector2.Lerp(fallen, home, (float)(gone * (2 - gone))));
        }
    }

    static bool Fits(PnxControl place, int index) => place.Takes?.Invoke(place, index) != false;

    /// <summary>Over a window that would not take it here. Beside all windows, and where it came from, there is nothing to refuse.</summary>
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
