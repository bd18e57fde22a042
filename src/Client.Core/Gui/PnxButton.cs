using System.Numerics;

namespace Larkon.Client;

/// <summary>The base of all buttons: their looks, their sounds and the click event.</summary>
public abstract class PnxButtonBase : PnxControl
{
    const double HoverFadeSeconds = 0.08;
    const float HourglassSize = 24;

    bool justClicked;
    double hoverChangedAt = double.NegativeInfinity;

    /// <summary>Raised for each click, unless the button's last request is still under way.</summary>
    public event MouseEventHandler? ButtonClick;

    public SoundClip? ClickAudioClip { get; set; }

    public SoundClip? HoverAudioClip { get; set; }

    public TextEffect TextEffect { get; set; } = TextEffect.Shadow;

    /// <summary>The size of the picture, which is centred; 0 stretches it over the button.</summary>
    public float IconSize { get; set; }

    /// <summary>The distance of a picture with <see cref="IconSize"/> from the left edge; 0 centres it.</summary>
    public float IconIndent { get; set; }

    /// <summary>How far a picture with <see cref="IconSize"/> is moved up from the middle.</summary>
    public float IconRise { get; set; }

    /// <summary>Free parameters for the code of a window.</summary>
    public string StrPar1 { get; set; } = "";

    public long IntPar1 { get; set; }

    public long IntPar2 { get; set; }

    protected internal override bool TakesPress => true;

    /// <summary>Runs the button's action without a click.</summary>
    public virtual void MakeButtonClick(ClickEventArgs e) => ButtonClick?.Invoke(this, e);

    protected internal override void Init()
    {
        ClickAudioClip ??= Sounds.Click;
        MouseOut += (_, _) => hoverChangedAt = Game.Current.Time.Real;
        MouseOver += (_, _) =>
        {
            hoverChangedAt = Game.Current.Time.Real;
            if (!justClicked && HoverAudioClip != null)
                Sounds.PlayOnce(HoverAudioClip);
            justClicked = false;
        };
    }

    protected virtual bool Answers(ClickEventArgs e) => e.MouseButton == MouseButton.Left;

    protected override void OnClick(ClickEventArgs e)
    {
        justClicked = true;
        if (ParentWindow?.HasWorkingButtons == false || !Answers(e) || UnderWay.Instance.Has(Wish))
            return;
        Sounds.PlayOnce(ClickAudioClip);
        MakeButtonClick(e);
    }

    Wish Wish => new(Name, VarKeyValue);

    protected override void DoDraw(Canvas canvas)
    {
        var isWaiting = UnderWay.Instance.IsSeen(Wish);
        var isOn = Enabled && !(isWaiting && UnderWay.Instance.Has(Wish));
        var hoverOpacity = isOn && !press.IsPressed ? HoverOpacity : 0;
        var look = !isOn ? Style.Disabled : press.IsPressed ? Style.Active : hoverOpacity == 1 ? Style.Hover : Style.Normal;
        DrawBackground(canvas, look);
        if (hoverOpacity is > 0 and < 1)
        {
            canvas.Save();
            canvas.Tint(Color.White.WithAlpha(hoverOpacity));
            DrawBackground(canvas, Style.Hover);
            canvas.Restore();
        }
        var room = press.IsPressed ? Rect.Moved(Vector2.UnitY) : Rect;
        if (isWaiting)
            DrawHourglass(canvas, IconSize > 0 ? IconPlace(room).Centre : Rect.Centre);
        else if (Image != null)
            canvas.Picture(Image, IconSize > 0 ? IconPlace(room) : Rect, IconTint);
        if (!isWaiting || IconSize > 0)
            DrawText(canvas, Text, room, look.TextColor, TextEffect, Markup.Tags | Markup.Braces);
    }

    /// <summary>Draws the hourglass instead of the picture, or instead of the text if the button has no picture beside it.</summary>
    void DrawHourglass(Canvas canvas, Vector2 centre)
    {
        var size = Math.Min(HourglassSize, Math.Min(Rect.Width, Rect.Height) - 4);
        canvas.Picture(ImgFactory.LoadImage("Img/icons/hourglass"), new Rect(centre - new Vector2(size / 2), new Vector2(size)), Color.White);
    }

    /// <summary>The opacity of the hover look, from 0 to 1: it fades in and out.</summary>
    float HoverOpacity
    {
        get
        {
            var part = (float)Math.Clamp((Game.Current.Time.Real - hoverChangedAt) / HoverFadeSeconds, 0, 1);
            return press.IsOver ? part : 1 - part;
        }
    }

    Rect IconPlace(Rect room)
    {
        var corner = room.Centre - new Vector2(IconSize / 2, IconSize / 2 + IconRise);
        return new Rect(IconIndent > 0 ? corner with { X = room.X + IconIndent } : corner, new Vector2(IconSize));
    }
}

/// <summary>The ordinary button.</summary>
public class PnxButton : PnxButtonBase
{
    protected override string TypeName => "Button";

    /// <summary>Whether Enter clicks this button, also in a text field of its window. In a warning, it is the one that declines.</summary>
    public bool IsConfirm { get; set; }

    /// <summary>Whether the button is the title of a list's column, and sorts the list by it.</summary>
    public bool IsGridTitle { get; set; }

    public int GridIndex { get; set; }

    public SortType GridSortType { get; set; } = SortType.StringType;

    /// <summary>Seconds for which the button is disabled after each click; 0 for none.</summary>
    public float AutoDisableTime { get; set; }

    public override void MakeButtonClick(ClickEventArgs e)
    {
        base.MakeButtonClick(e);
        if (AutoDisableTime <= 0 || !this.Exists())
            return;
        Enabled = false;
        SetDelayEnable(true, AutoDisableTime);
    }
}

/// <summary>A button whose background shows several pictures one after the other.</summary>
public class PnxAniButton : PnxButtonBase
{
    FrameCycle? frames;

    protected override string TypeName => "AniButton";

    public Texture[] TextureList { get; set; } = [];

    /// <summary>Seconds for each picture.</summary>
    public float AniSwitchingTime { get; set; } = 0.2f;

    public bool IsPlayAni { get; set; }

    public void StartBtnAni(float delay = 0, float? seconds = null)
    {
        IsPlayAni = true;
        frames ??= new FrameCycle(this, index =>
        {
            if (index < TextureList.Length)
                Style.Normal.Background = TextureList[index];
        });
        frames.Start(TextureList.Length, seconds ?? AniSwitchingTime, delay);
    }

    /// <summary>Stops and shows the first picture.</summary>
    public void StopBtnAni()
    {
        IsPlayAni = false;
        frames?.Stop();
    }

    protected override bool Answers(ClickEventArgs e) => true;

    protected override void OnStarted()
    {
        if (IsPlayAni && frames is null)
            StartBtnAni();
    }
}

/// <summary>A button that repeats its click while it is held.</summary>
public class PnxRepeatButton : PnxButtonBase
{
    protected override string TypeName => "RepeatButton";

    protected override bool OnInput(in PointerEvent e)
    {
        if (e is { Act: PointerAct.Held, Button: PointerButton.Left })
            MakeButtonClick(ClickEventArgs.Of(e));
        return base.OnInput(e);
    }
}
