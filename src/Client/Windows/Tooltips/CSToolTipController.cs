using System.Numerics;
using ZPGUIManager;

namespace Larkon.Client;

/// <summary>
/// Keeps a tooltip on the screen, beside the pointer or where it was put, for as long as there is something to tell: until a
/// button is let go, or what it tells about has gone. On phones it can be read until the next touch, unless that touch has done something.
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

    long told;

    /// <summary>What the tooltip tells about.</summary>
    public PnxControl? Source
    {
        get;
        set => (field, told) = (value, value?.VarKeyValue ?? 0);
    }

    /// <summary>The tooltip stays where it is when the pointer moves.</summary>
    public bool IsFixedPosition { get; private set; }

    PnxWindow Window => Owner.Get<PnxForm>()!.SingleWindow!;

    static MainScreenController Screen => MainScreenController.Instance;

    /// <summary>Puts the tooltip beside something that it must not cover: at its right, its left, or above it.</summary>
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

    /// <summary>Lets the tooltip go along with the pointer, at a distance of the design.</summary>
    public void InitOffSet(Vector2 distance)
    {
        IsFixedPosition = false;
        offset = new Vector2(Screen.GetXLength(distance.X), Screen.GetYLength(distance.Y));
        InitByMousePosition();
    }

    /// <summary>
    /// Above or below what it tells about. For rows of lists and large things: at the right of the pointer, or at the left where there
    /// is no room; above it at the lower edge of the screen.
    /// </summary>
    public void InitByMousePosition()
    {
        if (SmallPart is { } part)
        {
            HangOn(part);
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
        // A hand covers what lies below its finger.
        var isLow = isTouched && pointer.Y > Screen.CurScreen_Height / 5;
        var y = pointer.Y - Screen.GetYLength(isTouched ? Top : FromFinger) + offset.Y;
        if (isLow || y + size.Y > Screen.CurScreen_Height - Edge)
            y = pointer.Y - Screen.GetYLength(AbovePointer) - size.Y;
        Place(new Vector2(x, Math.Max(y, Top)));
    }

    /// <summary>A tip that stays must not hide the rows that may be touched next.</summary>
    float? BesideList(float width) => Source is not PnxSlotList { CurViewPosition: var list } ? null
        : list.Right + FromPointer + width <= Screen.CurScreen_Width ? list.Right + FromPointer
        : list.X >= FromPointer + width ? list.X - FromPointer - width : null;

    /// <summary>What the tooltip tells about, if it is a button, a word or a picture that must be seen meanwhile.</summary>
    Rect? SmallPart => !GlobalConfig.Instance.IsMobile && Source is not (null or PnxSlotList) && Source.CurViewPosition is { Height: < 80 } part ? part : null;

    /// <summary>
    /// Below a part in the upper half of the screen, above one in the lower half, and above a field, whose outcome stands below; on the other side when the
    /// tooltip would hide what the player is led to, and beside the part when there is no room.
    /// </summary>
    void HangOn(Rect part)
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
        else if (Source is { } source && source.VarKeyValue != told)
            GUIManager.Instance.TellAnew(source);
        else if (!IsFixedPosition && (!GlobalConfig.Instance.IsMobile || input.IsHeld(PointerButton.Left)))
            InitByMousePosition();
    }

    /// <summary>A click on something that is closed, or only a sign, does nothing: the tooltip stays and says why.</summary>
    bool IsRead(Input input) => GlobalConfig.Instance.IsMobile
        ? input.WasPressed(PointerButton.Left)
            || (!input.IsHeld(PointerButton.Left) && Source is PnxButtonBase or PnxToggle && Source is { Enabled: true, IsOnlyRead: false })
        : Source is null or { Enabled: true } and not (PnxBox or PnxLabel or PnxDrawTexture)
            && (input.WasReleased(PointerButton.Left) || input.WasReleased(PointerButton.Right));

    /// <summary>What is larger than the screen begins at its upper left corner.</summary>
    void Place(Vector2 at)
    {
        var room = new Vector2(Screen.CurScreen_Width, Screen.CurScreen_Height) - Window.Size;
        var place = Vector2.Max(Vector2.Min(at, room), Vector2.Zero);
        Window.ForceSetPosition(MathF.Round(place.X), MathF.Round(place.Y));
    }
}
