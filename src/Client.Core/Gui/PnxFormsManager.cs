using System.Numerics;

namespace Larkon.Client;

/// <summary>
/// Draws all open windows and finds the control below the pointer. Windows are ordered by layer,
/// then modal ones are in front of modeless ones, then those that were opened or focused last.
/// </summary>
public sealed class PnxFormsManager : IScreen, IPointerLayer
{
    /// <summary>Darkens everything behind a modal window, and the map behind a large window.</summary>
    static readonly Color Veil = new(10, 6, 5, 120);

    readonly List<PnxForm> forms = [];
    readonly Blocked blocked = new();

    public PnxFormsManager()
    {
        Motion = new WindowMotion(this);
        var (game, around) = (Game.Current, new Around(this));
        game.Screens.Add(this);
        game.Screens.Insert(game.Screens.IndexOf(game.Widgets.Front), around);
        game.Router.Layers.Insert(game.Router.Layers.IndexOf(game.Widgets), around);
        game.Router.Layers.Insert(0, this);
    }

    public static PnxFormsManager Instance => Singleton<PnxFormsManager>.Instance;

    /// <summary>Animates windows that open and close.</summary>
    public WindowMotion Motion { get; }

    internal Cargo? Cargo { get; set; }

    /// <summary>The drop-down list whose menu is open over all windows, or null.</summary>
    public PnxDropDownList? OpenedDropDown
    {
        get => field is { DropDown: true, Enabled: true } && IsSeen(field) ? field : null;
        internal set
        {
            if (field != value)
                field?.DropDown = false;
            field = value;
        }
    }

    /// <summary>The window that the pointer entered last, or null.</summary>
    public PnxWindow? Entered
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            value?.TellPointerEntered();
        }
    }

    /// <summary>The open forms from back to front.</summary>
    public IReadOnlyList<PnxForm> Forms => forms;

    public bool IsTipOpened => forms.Exists(static form => form.IsTip && form.Owner.IsActive);

    public bool IsModalWindowOpened => ModalWindow != null;

    /// <summary>The modal window in front of all others.</summary>
    public PnxWindow? ModalWindow
    {
        get
        {
            for (var i = forms.Count - 1; i >= 0; i--)
            {
                if (forms[i].Owner.IsActive && forms[i].SingleWindow is { FormMode: FormModes.Modal, IsClosing: false } window)
                    return window;
            }
            return null;
        }
    }

    public void Draw(Canvas canvas)
    {
        Draw(canvas, isAround: false);
        if (OpenedDropDown is { } list)
            canvas.Draw(list, FormOf(list).Transform, static (list, on) => list.DrawMenu(on));
        Cargo?.Draw(canvas);
    }

    void Draw(Canvas canvas, bool isAround)
    {
        var isVeiled = !HasLargeWindow(isAround);
        if (!isAround)
            Motion.DrawFarewells(canvas, null);
        foreach (var form in forms)
        {
            if (form.Owner.IsActive && form.Visible && form.SingleWindow is { } window && IsAround(form) == isAround)
            {
                // A large window darkens the map, but no other windows: the dark is drawn behind the first framed one.
                var isFirstWindow = !isVeiled && !window.IsClosing && (window.CoversMap || window.Frame == WindowFrame.Framed);
                isVeiled |= isFirstWindow;
                var isDark = isFirstWindow || window is { FormMode: FormModes.Modal, IsClosing: false };
                if (isDark)
                    Darken(canvas, WindowMotion.DarknessOf(form));
                Motion.Draw(canvas, form, window, isDark);
            }
            if (!isAround)
                Motion.DrawFarewells(canvas, form);
        }
    }

    internal static void Darken(Canvas canvas, float part) => canvas.Fill(new Rect(Vector2.Zero, Game.Current.Screen), Veil with { A = (byte)(Veil.A * part) });

    public bool HasLargeWindow(bool isAround = false)
    {
        foreach (var form in forms)
        {
            if (form.Owner.IsActive && form.Visible && IsAround(form) == isAround && form.SingleWindow is { CoversMap: true, IsClosing: false })
                return true;
        }
        return false;
    }

    /// <summary>Whether another open window would overlap this one. Windows that take no clicks only show something in passing and don't count.</summary>
    public bool IsCovering(PnxWindow window)
    {
        foreach (var form in forms)
        {
            if (form.Owner.IsActive && form.Visible && !IsAround(form)
                && form.SingleWindow is { IsClosing: false, IsClickDetecting: true } other && other != window && !other.Rect.Intersect(window.Rect).IsEmpty)
                return true;
        }
        return false;
    }

    public IPointerTarget? Hit(Vector2 point)
    {
        if (OpenedDropDown is { } list && Matrix3x2.Invert(FormOf(list).Transform, out var inward)
            && list.HitMenu(Vector2.Transform(point, inward)) is { } entry)
            return entry;
        return Hit(point, isAround: false);
    }

    IPointerTarget? Hit(Vector2 point, bool isAround)
    {
        var isBlocked = IsModalWindowOpened;
        for (var i = forms.Count - 1; i >= 0; i--)
        {
            var form = forms[i];
            if (form.Owner.IsActive && form.Visible && IsAround(form) == isAround
                && form.SingleWindow is { } window && Matrix3x2.Invert(form.Transform, out var inverse)
                && window.HitWindow(Vector2.Transform(point, inverse)) is { } hit)
                return isBlocked && window.FormMode != FormModes.Modal ? blocked : hit;
        }
        return isBlocked ? blocked : null;
    }

    public void BringToFront(PnxForm form)
    {
        if (forms.Remove(form))
            Add(form);
    }

    /// <summary>Puts a form behind all others around the map.</summary>
    public void SendToBack(PnxForm form)
    {
        if (IsAround(form) && forms.Remove(form))
            forms.Insert(0, form);
    }

    internal void Add(PnxForm form)
    {
        var at = forms.Count;
        while (at > 0 && Rank(forms[at - 1]) > Rank(form))
            at--;
        forms.Insert(at, form);
    }

    internal void Remove(PnxForm form)
    {
        Motion.Forget(form);
        forms.Remove(form);
        if (Entered is { } window && FormOf(window) == form)
            Entered = null;
    }

    static PnxForm FormOf(PnxControl control) => control.Owner.GetAbove<PnxForm>()!;

    /// <summary>Whether a control is visible, and its window neither closing nor blocked by a modal one.</summary>
    static bool IsSeen(PnxControl control) =>
        control.IsShown && control.ParentWindow is { IsClosing: false, IsGUIActive: true } && FormOf(control).Visible;

    static bool IsAround(PnxForm form) => form.FormDepth == GUIDepth.Bottom;

    static int Rank(PnxForm form) =>
        form.IsTip ? int.MaxValue : (GUIDepth.Bottom - form.FormDepth) * 2 + (form.SingleWindow?.FormMode == FormModes.Modal ? 1 : 0);

    /// <summary>The windows around the map, which have the lowest layer. Screens of widgets can lie between them and the other windows.</summary>
    sealed class Around(PnxFormsManager all) : IScreen, IPointerLayer
    {
        public void Draw(Canvas canvas) => all.Draw(canvas, isAround: true);

        public IPointerTarget? Hit(Vector2 point) => all.Hit(point, isAround: true);
    }

    /// <summary>Gets the pointer in place of everything that a modal window blocks, and ignores it.</summary>
    sealed class Blocked : IPointerTarget
    {
        public bool IsAlive => true;

        public bool OnPointer(in PointerEvent e) => true;
    }
}
