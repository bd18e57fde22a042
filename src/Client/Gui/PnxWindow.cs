using System.Numerics;

namespace Larkon.Client;

/// <summary>
/// The one window of a form and the parent of all its controls: its modality, its sounds, what follows it, and whom it tells
/// about new controls.
/// </summary>
public class PnxWindow : PnxContainerControl
{
    /// <summary>Played once when the window manager opens the window, and once when it closes it.</summary>
    public SoundClip? CreateAudioClip { get; set; }

    public SoundClip? DestroyAudioClip { get; set; }

    /// <summary>The window fills the screen on the phone layout: nothing lies around it there.</summary>
    public bool IsFullViewOnTolmiPhone { get => field && GlobalConfig.Instance.IsMobile; set; }

    /// <summary>The whole window can be dragged, on phones by its title, and opens again where it was closed.</summary>
    public bool Draggable { get; set; }

    /// <summary>Whether the drag that goes on has begun where it moves the window.</summary>
    bool isPulled;

    public FormModes FormMode { get; set; } = FormModes.Modeless;

    public WindowFrame Frame { get; set; }

    /// <summary>Out of which point of itself the window grows, if it does.</summary>
    public Alignment OnCreateAlignment { get; set; } = Alignment.MiddleCentre;

    /// <summary>Into which point it shrinks.</summary>
    public Alignment OnDestoryAlignment { get; set; } = Alignment.MiddleCentre;

    /// <summary>Only the controls take the pointer; between them it reaches what lies behind the window.</summary>
    public bool IsSeeThrough { get; set; }

    /// <summary>One of the big windows, of which one is open at a time.</summary>
    public bool IsToggled { get => field || (IsToggledOnTolmiPhone && GlobalConfig.Instance.IsMobile); set; }

    /// <summary>The window is a big one only on the phone layout.</summary>
    public bool IsToggledOnTolmiPhone { get; set; }

    /// <summary>
    /// Whether the player has turned away from the map, or from a battle that is over. A window along the right edge tells of a place on the map
    /// instead.
    /// </summary>
    internal bool CoversMap => IsBattleResult || IsToggled && Frame == WindowFrame.Framed && !(InitRect.Y > 80 && InitRect.Right > Game.Current.Screen.X - 24);

    /// <summary>The upper end of a framed window, where its title stands.</summary>
    internal Rect TitleBar => Frame == WindowFrame.Framed ? WindowFrameDrawing.TitleBar(Rect) : default;

    /// <summary>Where the words of the title stand.</summary>
    internal Rect Title
    {
        get
        {
            var (bar, width) = (TitleBar, TitleWidth);
            return bar with { X = bar.Centre.X - width / 2, Width = width };
        }
    }

    float TitleWidth => Frame == WindowFrame.Framed && Text.Length > 0 ? Layout(Text, TitleBar.Width).Lines[0].Width : 0;

    /// <summary>
    /// Big windows that share one of these words may be open together. With <see cref="Any"/> this one opens before any other, and goes when the next
    /// one opens.
    /// </summary>
    public string ToggledWith { get; set; } = "";

    internal const string Any = "any";

    /// <summary>The window outlives the closing of all others: the chat, the state of a war.</summary>
    public bool StaysOpen { get; set; }

    /// <summary>The maps to which the window belongs, if it does. It goes when the player leaves them for another one.</summary>
    public BGMapState[] Maps { get; set; } = [];

    /// <summary>The window is about one thing on a map, and goes when the player turns to another one.</summary>
    public bool IsAboutPlace { get; set; }

    /// <summary>The window names the place that the map shows, and the ways to others. It is there with the bars around the map.</summary>
    public bool IsSignOnMap { get; set; }

    /// <summary>With the window open the player has no eye for the map: no balloon offers him a mission.</summary>
    public bool HidesOffers { get; set; }

    /// <summary>The window tells how a battle ended; it goes when the player turns to something else.</summary>
    public bool IsBattleResult { get; set; }

    /// <summary>A window that moves along with this one, at the distance of its indents.</summary>
    public PnxWindow? ChildWindow { get; set; }

    public float ParentXIndent { get; set; }

    public float ParentYIndent { get; set; }

    /// <summary>Something else has the player's attention: nothing here reacts. Afterwards all is as usable as it was, or has become.</summary>
    public bool IsResting { get; set; }

    /// <summary>The window reaches to the tags of the wars and of the guide, which rest while it is open.</summary>
    public bool IsOverWarTags { get; set; }

    /// <summary>The window is on its way out: it is seen, but no longer there for the player.</summary>
    public bool IsClosing { get; internal set; }

    /// <summary>What the window was opened with.</summary>
    public CSParamProperty Param { get; } = new();

    /// <summary>Whose question the window asks, if a control has raised it.</summary>
    internal Wish? AskedBy { get; set; }

    /// <summary>Hears of every control that joins the window, also of those that code adds later.</summary>
    public event Action<PnxControl>? ControlAdded;

    /// <summary>The pointer has come into the window from somewhere else.</summary>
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
    internal Vector2 PointAt(Alignment place) => Rect.Position + Rect.Size * new Vector2((int)place % 3, (int)place / 3) / 2;

    /// <summary>False while a modal window is open and this one is not.</summary>
    public bool IsGUIActive => FormMode == FormModes.Modal || !PnxFormsManager.Instance.IsModalWindowOpened;

    /// <summary>While a story is told, only the windows that tell it have buttons that do something.</summary>
    public bool HasWorkingButtons => FormMode == FormModes.Modal || DrawOrderInWindow == GUIDepth.MostTop || (IsGUIActive && !CSPlayer.Instance.IsESSOpened);

    /// <summary>Whoever turns to a window sees all of it. The pieces of the main screen stay behind.</summary>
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

    /// <summary>Makes window and control as high as the text needs, each as wide as before.</summary>
    public void ResizingWindow(PnxControl control, string text, float marginY)
    {
        var height = control.HeightFor(text, control.Rect.Width) + control.Rect.Y + marginY;
        ForceSetSize(Rect.Width, height);
        control.ForceSetSize(control.Rect.Width, height);
    }

    /// <summary>The same for two controls side by side that share the text.</summary>
    public void ResizingWindow(PnxControl control1, PnxControl control2, string text)
    {
        var height = control1.HeightFor(text, control1.Rect.Width + control2.Rect.Width) + control1.Rect.Y;
        ForceSetSize(Rect.Width, height);
        control1.ForceSetSize(control1.Rect.Width, height);
        control2.ForceSetSize(control2.Rect.Width, height);
    }

    /// <summary>Tells whoever binds handlers about a control and everything inside it.</summary>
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
            isPulled = !GlobalConfig.Instance.IsMobile || Frame != WindowFrame.Framed || isOnTitle;
        }
        if (e.Act == PointerAct.Drag && isPulled)
            DragBy(e.Moved);
        return base.OnInput(e);
    }

    /// <summary>
    /// The player has taken hold of the window, or of something in it that does nothing itself. A mouse may push it aside as long as a piece of
    /// its upper edge is left to take hold of.
    /// </summary>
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

    /// <summary>Moves the window, but no further than all of it can be seen.</summary>
    internal void MoveIntoView(Vector2 to)
    {
        var room = Vector2.Max(Vector2.Zero, Game.Current.Screen - Rect.Size);
        ForceSetPosition(Math.Clamp(to.X, 0, room.X), Math.Clamp(to.Y, 0, room.Y));
    }

    /// <summary>The frontmost control at a point of the form's frame, or the window itself: what it covers is not reached.</summary>
    internal PnxControl? HitWindow(Vector2 point) =>
        !Visible || !IsClickDetecting || IsClosing || !Rect.Contains(point) ? null
            : Hit(point, PointerRank.Pressable) ?? HitBesideFinger(point) ?? Hit(point, PointerRank.Served) ?? Hit(point, PointerRank.Told)
                ?? Hit(point, PointerRank.Idle) ?? (IsSeeThrough ? null : this);

    /// <summary>A finger is broader than a small button: on phones a touch just beside one is meant for it. What is carried has its own places.</summary>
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
