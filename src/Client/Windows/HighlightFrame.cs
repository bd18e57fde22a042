using Larkon.Client;

namespace ZPGUIManager;

/// <summary>
/// The blinking frame around the control that the player should use next. It follows the control, and removes itself when the control can't be seen
/// or used any more.
/// </summary>
sealed class HighlightFrame : PnxAniBox
{
    const string FrameName = "HighLightAniBox123";
    const float Distance = 1;

    /// <summary>How much further out the line is drawn, so that it doesn't cover the control's text.</summary>
    const float LineWidth = 4;

    PnxControl target = null!;

    public PnxControl Target => target;

    /// <summary>The mission that the frame belongs to; 0 for none.</summary>
    public long Quest { get; private set; }

    public bool IsWanted => target.Exists() && target is { IsShown: true, Enabled: true } && target.ParentWindow is { IsClosing: false } && IsInView(target)
        && !IsBehindWindow(target);

    /// <summary>Whether the control's window is behind another one, so that it can't be clicked.</summary>
    public static bool IsBehindWindow(PnxControl control) => control.ParentWindow is { Frame: WindowFrame.Framed } && Overlays.IsCovered(control);

    /// <summary>Whether a control is inside the visible part of all lists around it.</summary>
    public static bool IsInView(PnxControl control)
    {
        var middle = control.CurViewPosition.Centre;
        for (var around = control.Parent; around is PnxContainerControl and not PnxWindow; around = around.Parent)
        {
            if (around is PnxSlotList && !around.CurViewPosition.Contains(middle))
                return false;
        }
        return true;
    }

    /// <summary>Adds a frame around a control, in the same container.</summary>
    public static HighlightFrame Lay(PnxContainerControl container, PnxControl target, long quest, GUIDepth depth)
    {
        var isMobile = GlobalConfig.Instance.IsMobile;
        var frame = container.AddControl<HighlightFrame>(FrameName, style: new Style { Border = new Edges(isMobile ? 14 : 10) });
        (frame.target, frame.Quest, frame.DrawOrderInWindow, frame.IsClickDetecting) = (target, quest, depth, false);
        frame.PTextureList =
        [
            ImgFactory.LoadImage(isMobile ? "Img/CompulsoryImg/UI/info_Box_03" : "Img/CompulsoryImg/UI/info_Box_01"),
            ImgFactory.LoadImage("Img/CompulsoryImg/UI/info_Box_02"),
        ];
        frame.Style.Normal.Background = frame.PTextureList[0];
        frame.StartBoxAni();
        frame.Follow();
        return frame;
    }

    protected override void OnFrame()
    {
        if (IsWanted)
        {
            Follow();
            GUIManager.Instance.FollowPointed(this);
        }
        else
            Owner.Destroy();
    }

    protected override void DoDraw(Canvas canvas)
    {
        if (Style.Normal.Shown is { } line)
            canvas.Sliced(line, Style.Border, Rect.Shrunk(-LineWidth), Tint);
    }

    protected override void OnDestroyed() => GUIManager.Instance.Forget(this);

    void Follow() => Rect = target.Rect.Shrunk(-Distance);
}
