using System.Numerics;

namespace Larkon.Client;

/// <summary>The only window of a form, and the parent of all its controls.</summary>
public class PnxWindow : PnxContainerControl
{
    /// <summary>Played when the window manager opens the window.</summary>
    public SoundClip? CreateAudioClip { get; set; }

    public SoundClip? DestroyAudioClip { get; set; }

    /// <summary>Whether the window fills the screen on phones. The bars around the map are hidden then.</summary>
    public bool IsFullViewOnTolmiPhone { get => field && GlobalConfig.Instance.IsMobile; set; }

    /// <summary>Whether the player can drag the window, on phones only by its title. It opens again where it was closed.</summary>
    public bool Draggable { get; set; }

    /// <summary>Whether the present drag began at a place where it moves the window.</summary>
    bool movesWindow;

    public FormModes FormMode { get; set; } = FormModes.Modeless;

    public WindowFrame Frame { get; set; }

    /// <summary>The point of the window from which it grows while it opens.</summary>
    public Alignment OnCreateAlignment { get; set; } = Alignment.MiddleCentre;

    /// <summary>The point to which the window shrinks while it closes.</summary>
    public Alignment OnDestoryAlignment { get; set; } = Alignment.MiddleCentre;

    /// <summary>Whether the pointer reaches what is behind the window, except at its controls.</summary>
    public bool IsSeeThrough { get; set; }

    /// <summary>Whether the window is one of the large ones, of which only one is open at a time.</summary>
    public bool IsToggled { get => field || (IsToggledOnTolmiPhone && GlobalConfig.Instance.IsMobile); set; }

    /// <summary>Whether the window is a large one on phones only.</summary>
    public bool IsToggledOnTolmiPhone { get; set; }

    /// <summary>
    /// Whether the window takes the place of the map or a finished battle: a large framed window
    /// or the result. A window at the right edge doesn't, as it describes a place on the map.
    /// </summary>
    internal bool CoversMap => IsBattleResult || IsToggled && Frame == WindowFrame.Framed && !(InitRect.Y > 80 && InitRect.Right > Game.Current.Screen.X - 24);

    /// <summary>The bar at the top of a framed window, or an empty rectangle.</summary>
    public Rect TitleBar => Frame == WindowFrame.Framed ? WindowFrameDrawing.TitleBar(Rect) : default;

    /// <summary>The rectangle of the title's text.</summary>
    public Rect Title
    {
        get
        {
            var (bar, width) = (TitleBar, TitleWidth);
            return bar with { X = bar.Centre.X - width / 2, Width = width };
        }
    }

    float TitleWidth => Frame == WindowFrame.Framed && Text.Length > 0 ? Layout(Text, TitleBar.Width).Lines[0].Width : 0;

    /// <summary>
    /// Words, separated by spaces. Large windows with a common word can be open together. A
    /// window with <see cref="Any"/> closes no other one, but the next large window closes it.
    /// </summary>
    public string ToggledWith { get; set; } = "";

    public const string Any = "any";

    /// <summary>Whether the window stays open when all others are closed, like the chat.</summary>
    public bool StaysOpen { get; set; }

    /// <summary>The maps that the window belongs to; empty for none. It closes when the player leaves them for another map.</summary>
    public BGMapState[] Maps { get; set; } = [];

    /// <summary>Whether the window describes one thing on a map. It closes when the player selects another one.</summary>
    public bool IsAboutPlace { get; set; }

    /// <summary>Whether the window names the place on the map and leads to others. It is shown and hidden together with the bars around the map.</summary>
    public bool IsSignOnMap { get; set; }

    /// <summary>Whether no missions are offered on the map while the window is open.</summary>
    public bool HidesOffers { get; set; }

    /// <summary>Whether the window shows the result of a battle. It closes when the player opens a large window.</summary>
    public bool IsBattleResult { get; set; }

    /// <summary>A window that moves together with this one. Its indents are its distance from this one.</summary>
    public PnxWindow? ChildWindow { get; set; }

    public float ParentXIndent { get; set; }

    public float ParentYIndent { get; set; }

    /// <summary>Whether nothing in the window reacts for now. The controls keep their own enabled state, which may also be changed meanwhile.</summary>
    public bool IsResting { get; set; }

    /// <summary>Whether the window covers the buttons for wars and the guide. They are disabled while it is open.</summary>
    public bool IsOverWarTags { get; set; }

    /// <summary>Whether the window is closing: it may still be visible, but no longer counts as open.</summary>
    public bool IsClosing { get; set; }

    /// <summary>The parameters with which the window was opened.</summary>
    public CSParamProperty Param { get; set; } = new();

    /// <summary>The click that led to the question in this window; null if no click did.</summary>
    public Wish? AskedBy { get; set; }

    /// <summary>Raised for each control of the window, also for those that code adds later.</summary>
    public event Action<PnxControl>? ControlAdded;

    /// <summary>Raised when the pointer enters the window from somewhere else.</summary>
    public event Action? PointerEntered;

    internal void TellPointerEntered() => PointerEntered?.Invoke();

    protected override string TypeName => "Window";

    protected internal override void Init()
    {
        if (Frame == WindowFrame.Framed)
        {
            var title = WindowFrameDrawing.TitleStyle;
            title.Normal.Background = Style.Normal.Background;
            Style = title;
            CreateAudioClip ??= Sounds.WindowOpens;
            DestroyAudioClip ??= Sounds.WindowCloses;
        }
    }

    /// <summary>A corner of the window, the middle of an edge, or its centre.</summary>
    public Vector2 PointAt(Alignment place) => Rect.Position + Rect.Size * new Vector2((int)place % 3, (int)place / 3) / 2;

    /// <summary>False if another window is modal and this one is not.</summary>
    public bool IsGUIActive => FormMode == FormModes.Modal || !PnxFormsManager.Instance.IsModalWindowOpened;

    /// <summary>Whether buttons react. While a story is told, only those in the windows that tell it do.</summary>
    public bool HasWorkingButtons => FormMode == FormModes.Modal || DrawOrderInWindow == GUIDepth.MostTop || (IsGUIActive && !CSPlayer.Instance.IsESSOpened);

    /// <summary>Brings the window to the front when the player uses it. Windows without a frame stay behind.</summary>
    internal void ComeForward()
    {
        if (Frame == WindowFrame.Framed && Enabled)
            Owner.GetAbove<PnxForm>()?.Focus();
    }

    public override void ForceSetPosition(float x, float y)
    {
        base.ForceSetPosition(x, y);
        if (ChildWindow is { } follower && follower.Exists() && follower.ChildWindow != this)
            follower.ForceSetPosition(x + follower.ParentXIndent, y + follower.ParentYIndent);
    }

    /// <summary>Places another window beside this one, as far away as in their templates, and moves it together with this one from now on.</summary>
    public void TakeAlong(PnxWindow other)
    {
        (other.ParentXIndent, other.ParentYIndent) = (other.InitRect.X - InitRect.X, other.InitRect.Y - InitRect.Y);
        ChildWindow = other;
        ForceSetPosition(Rect.X, Rect.Y);
    }

    /// <summary>Makes the window and a control as high as the text needs. Their widths stay as they are.</summary>
    public void ResizingWindow(PnxControl control, string text, float marginY)
    {
        if (IsFitting)
        {
            // The margins are those of the template. A text that is only updated would lose them otherwise.
            FitContent();
            return;
        }
        var height = control.HeightFor(text, control.Rect.Width) + control.Rect.Y + marginY;
        ForceSetSize(Rect.Width, height);
        control.ForceSetSize(control.Rect.Width, height);
    }

    /// <summary>Makes the window and two controls that are side by side as high as a text across both needs.</summary>
    public void ResizingWindow(PnxControl control1, PnxControl control2, string text)
    {
        var height = control1.HeightFor(text, control1.Rect.Width + control2.Rect.Width) + control1.Rect.Y;
        ForceSetSize(Rect.Width, height);
        control1.ForceSetSize(control1.Rect.Width, height);
        control2.ForceSetSize(control2.Rect.Width, height);
    }

    /// <summary>Raises <see cref="ControlAdded"/> for a control and everything inside it.</summary>
    public void Register(PnxControl added)
    {
        if (ControlAdded is not { } tell)
            return;
        foreach (var control in added.Owner.AllBelow<PnxControl>())
            tell(control);
    }

    protected override void DoDraw(Canvas canvas)
    {
        canvas.Save();
        canvas.Tint(Color);
        DrawBackground(canvas, Style.Normal);
        if (Frame == WindowFrame.Framed)
        {
            WindowFrameDrawing.Draw(canvas, Rect, title: TitleWidth);
            DrawText(canvas, Text, TitleBar, Style.Normal.TextColor);
        }
        DrawChildren(canvas);
        canvas.Restore();
    }

    protected override bool OnInput(in PointerEvent e)
    {
        if (e.Act == PointerAct.DragStart)
        {
            var isOnTitle = (e.Position.Y - CurViewPosition.Y) * Rect.Height < TitleBar.Height * CurViewPosition.Height;
            movesWindow = !GlobalConfig.Instance.IsMobile || Frame != WindowFrame.Framed || isOnTitle;
        }
        if (e.Act == PointerAct.Drag && movesWindow)
            DragBy(e.Moved);
        return base.OnInput(e);
    }

    /// <summary>Moves the window with the pointer. With a mouse it may partly leave the screen, but enough of its upper edge stays to drag it back.</summary>
    internal void DragBy(Vector2 distance)
    {
        const float handle = 80, titleBar = 40;
        if (!Draggable)
            return;
        var (to, screen) = (Rect.Position + distance, Game.Current.Screen);
        if (GlobalConfig.Instance.IsMobile)
            MoveIntoView(to);
        else
            ForceSetPosition(Math.Clamp(to.X, handle - Rect.Width, screen.X - handle), Math.Clamp(to.Y, 0, screen.Y - titleBar));
    }

    /// <summary>Moves the window, but keeps all of it on the screen.</summary>
    public void MoveIntoView(Vector2 to)
    {
        var room = Vector2.Max(Vector2.Zero, Game.Current.Screen - Rect.Size);
        ForceSetPosition(Math.Clamp(to.X, 0, room.X), Math.Clamp(to.Y, 0, room.Y));
    }

    /// <summary>The frontmost control at a point in the form's coordinates, or else the window, which hides what is behind it; null if outside.</summary>
    internal PnxControl? HitWindow(Vector2 point) =>
        !Visible || !IsClickDetecting || IsClosing || !Rect.Contains(point) ? null
            : Hit(point, PointerRank.Pressable) ?? HitBesideFinger(point) ?? Hit(point, PointerRank.Served) ?? Hit(point, PointerRank.Told)
                ?? Hit(point, PointerRank.Idle) ?? (IsSeeThrough ? null : this);

    /// <summary>The button just beside a touch on a phone, because a finger is broad; null if there is none, or during a drag.</summary>
    PnxControl? HitBesideFinger(Vector2 point)
    {
        const float reach = 10;
        if (!GlobalConfig.Instance.IsMobile || Game.Current.Router.Dragged != null)
            return null;
        for (var distance = reach / 2; distance <= reach; distance += reach / 2)
        {
            foreach (var way in (ReadOnlySpan<Vector2>)[new(0, -1), new(1, 0), new(0, 1), new(-1, 0),
                new(0.7f, -0.7f), new(0.7f, 0.7f), new(-0.7f, 0.7f), new(-0.7f, -0.7f)])
            {
                if (Hit(point + way * distance, PointerRank.Pressable) is (PnxButtonBase or PnxToggle) and var button)
                    return button;
            }
        }
        return null;
    }
}
