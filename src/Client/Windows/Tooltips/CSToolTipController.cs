using System.Numerics;
using ZPGUIManager;

namespace Larkon.Client;

/// <summary>
/// Positions a tooltip beside the pointer or at a fixed place, and closes it after a click or when its control disappears. On phones it stays until
/// the next touch, except after a touch that has clicked a button.
/// </summary>
public sealed class CSToolTipController : Behaviour
{
    const float Edge = 10;
    const float Top = 20;
    const float FromPointer = 10;
    const float AbovePointer = 30;
    const float FromPart = 6;
    const float FromFinger = 40;

    Vector2 offset;

    long describedKey;

    /// <summary>The control that the tooltip describes; null for a widget.</summary>
    public PnxControl? Source
    {
        get;
        set => (field, describedKey) = (value, value?.VarKeyValue ?? 0);
    }

    /// <summary>Whether the tooltip stays where it is when the pointer moves.</summary>
    public bool IsFixedPosition { get; private set; }

    PnxWindow Window => Owner.Get<PnxForm>()!.SingleWindow!;

    static MainScreenController Screen => MainScreenController.Instance;

    /// <summary>Places the tooltip beside a rectangle without covering it: on the right, on the left, or above.</summary>
    public void InitByStaticPosition(Rect beside)
    {
        IsFixedPosition = true;
        PutBeside(beside);
    }

    void PutBeside(Rect beside)
    {
        var (size, room) = (Window.Size, new Vector2(Screen.CurScreen_Width, Screen.CurScreen_Height));
        var (right, left) = (beside.Right + FromPointer, beside.X - FromPointer - size.X);
        if (right + size.X <= room.X || left >= 0)
            Place(new Vector2(right + size.X <= room.X ? right : left, beside.Y));
        else
            Place(new Vector2(beside.Centre.X - size.X / 2, beside.Y > size.Y ? beside.Y - FromPointer - size.Y : beside.Bottom + FromPointer));
    }

    /// <summary>Lets the tooltip follow the pointer, at a distance in design units.</summary>
    public void InitOffSet(Vector2 distance)
    {
        IsFixedPosition = false;
        offset = new Vector2(Screen.GetXLength(distance.X), Screen.GetYLength(distance.Y));
        InitByMousePosition();
    }

    /// <summary>
    /// Places the tooltip above or below a small control. For lists and large controls: to the right of the pointer, or to the left if there is no
    /// room, and above it near the lower edge of the screen.
    /// </summary>
    public void InitByMousePosition()
    {
        if (SmallPart is { } part)
        {
            PlaceAtPart(part);
            return;
        }
        var (pointer, size) = (Game.Current.Input.Pointer, Window.Size);
        var isTouched = GlobalConfig.Instance.IsMobile;
        if (isTouched && BesideList(size.X) is { } beside)
        {
            Place(new Vector2(beside, pointer.Y - size.Y / 2));
            return;
        }
        var aside = Screen.GetXLength(isTouched ? FromFinger : FromPointer);
        var x = pointer.X + aside + offset.X;
        if (x + size.X > Screen.CurScreen_Width)
            x = pointer.X - aside - size.X;
        // On phones the hand covers what is below the finger.
        var isLow = isTouched && pointer.Y > Screen.CurScreen_Height / 5;
        var y = pointer.Y - Screen.GetYLength(isTouched ? Top : FromFinger) + offset.Y;
        if (isLow || y + size.Y > Screen.CurScreen_Height - Edge)
            y = pointer.Y - Screen.GetYLength(AbovePointer) - size.Y;
        Place(new Vector2(x, Math.Max(y, Top)));
    }

    /// <summary>On phones, the X position for a tooltip beside a list, so that it doesn't cover the rows; null if there is no room.</summary>
    float? BesideList(float width) => Source is not PnxSlotList { CurViewPosition: var list } ? null
        : list.Right + FromPointer + width <= Screen.CurScreen_Width ? list.Right + FromPointer
        : list.X >= FromPointer + width ? list.X - FromPointer - width : null;

    /// <summary>The rectangle of the described control if it is small, since the tooltip must not cover it; otherwise null.</summary>
    Rect? SmallPart => !GlobalConfig.Instance.IsMobile && Source is not (null or PnxSlotList) && Source.CurViewPosition is { Height: < 80 } part ? part : null;

    /// <summary>
    /// Places the tooltip below a control in the upper half of the screen, otherwise above it. It is above all text fields, because their results
    /// appear below. If it would cover the control with the pointer, it changes sides; without room it is beside the control.
    /// </summary>
    void PlaceAtPart(Rect part)
    {
        var size = Window.Size;
        var x = (part.Width > size.X ? Math.Clamp(Game.Current.Input.Pointer.X, part.X + size.X / 2, part.Right - size.X / 2) : part.Centre.X) - size.X / 2;
        var (below, above) = (new Rect(x, part.Bottom + FromPart, size.X, size.Y), new Rect(x, part.Y - FromPart - size.Y, size.X, size.Y));
        var next = GUIManager.Instance.PointedControl?.CurViewPosition ?? default;
        var (usual, other) = part.Y < Screen.CurScreen_Height / 2 && Source is not PnxTextInput ? (below, above) : (above, below);
        if (!next.Intersect(usual).IsEmpty && HasRoom(other))
            usual = other;
        if (HasRoom(usual))
            Place(usual.Position);
        else
            PutBeside(part);

        static bool HasRoom(Rect place) => place.Y >= 0 && place.Bottom <= Screen.CurScreen_Height;
    }

    protected override void OnFrame()
    {
        var input = Game.Current.Input;
        if (IsRead(input) || Source is { IsAlive: false } or { IsShown: false })
            GUIManager.Instance.DeleteGUIObject(Window);
        else if (Source is { } source && source.VarKeyValue != describedKey)
            GUIManager.Instance.TellAnew(source);
        else if (!IsFixedPosition && (!GlobalConfig.Instance.IsMobile || input.IsHeld(PointerButton.Left)))
            InitByMousePosition();
    }

    /// <summary>Whether a click or touch closes the tooltip. A click on a disabled control, a label or a picture doesn't.</summary>
    bool IsRead(Input input) => GlobalConfig.Instance.IsMobile
        ? input.WasPressed(PointerButton.Left)
            || (!input.IsHeld(PointerButton.Left) && Source is PnxButtonBase or PnxToggle && Source is { Enabled: true, IsOnlyRead: false })
        : Source is null or { Enabled: true } and not (PnxBox or PnxLabel or PnxDrawTexture)
            && (input.WasReleased(PointerButton.Left) || input.WasReleased(PointerButton.Right));

    /// <summary>Moves the window, but keeps it on the screen. If it is too large, the upper left corner is visible.</summary>
    void Place(Vector2 at)
    {
        var room = new Vector2(Screen.CurScreen_Width, Screen.CurScreen_Height) - Window.Size;
        var place = Vector2.Max(Vector2.Min(at, room), Vector2.Zero);
        Window.ForceSetPosition(MathF.Round(place.X), MathF.Round(place.Y));
    }
}
