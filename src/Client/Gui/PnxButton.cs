using System.Numerics;

namespace Larkon.Client;

/// <summary>What all buttons share: their looks, their sounds and one event for one click.</summary>
public abstract class PnxButtonBase : PnxControl
{
    const double LightSeconds = 0.08;
    const float HourglassSize = 24;

    bool justClicked;
    double lightChangedAt = double.NegativeInfinity;

    /// <summary>Raised once for every click that counts.</summary>
    public event MouseEventHandler? ButtonClick;

    public SoundClip? ClickAudioClip { get; set; }

    public SoundClip? HoverAudioClip { get; set; }

    public TextEffect TextEffect { get; set; } = TextEffect.Shadow;

    /// <summary>The picture lies in the middle at this size; 0 stretches it over the button.</summary>
    public float IconSize { get; set; }

    /// <summary>How far a picture of its own size lies from the left edge; 0 leaves it in the middle.</summary>
    public float IconIndent { get; set; }

    /// <summary>How far a picture of its own size lies above the middle.</summary>
    public float IconRise { get; set; }

    /// <summary>Free parameters for the code of a window.</summary>
    public string StrPar1 { get; set; } = "";

    public long IntPar1 { get; set; }

    public long IntPar2 { get; set; }

    protected internal override bool TakesPress => true;

    /// <summary>Does what a click does.</summary>
    public virtual void MakeButtonClick(ClickEventArgs e) => ButtonClick?.Invoke(this, e);

    protected internal override void Init()
    {
        ClickAudioClip ??= Sounds.Click;
        MouseOut += (_, _) => lightChangedAt = Game.Current.Time.Real;
        MouseOver += (_, _) =>
        {
            lightChangedAt = Game.Current.Time.Real;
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
        var waits = UnderWay.Instance.IsSeen(Wish);
        var isOn = Enabled && !(waits && UnderWay.Instance.Has(Wish));
        var light = isOn && !press.IsPressed ? Light : 0;
        var look = !isOn ? Style.Disabled : press.IsPressed ? Style.Active : light == 1 ? Style.Hover : Style.Normal;
        DrawBackground(canvas, look);
        if (light is > 0 and < 1)
        {
            canvas.Save();
            canvas.Tint(Color.White.WithAlpha(light));
            DrawBackground(canvas, Style.Hover);
            canvas.Restore();
        }
        var room = press.IsPressed ? Rect.Moved(Vector2.UnitY) : Rect;
        if (waits)
            DrawHourglass(canvas, IconSize > 0 ? IconPlace(room).Centre : Rect.Centre);
        else if (Image != null)
            canvas.Picture(Image, IconSize > 0 ? IconPlace(room) : Rect, IconTint);
        if (!waits || IconSize > 0)
            DrawText(canvas, Text, room, look.TextColor, TextEffect, Markup.Tags | Markup.Braces);
    }

    /// <summary>Shows that the server hasn't answered yet, in place of the picture or, where there is none, of the text.</summary>
    void DrawHourglass(Canvas canvas, Vector2 centre)
    {
        var size = Math.Min(HourglassSize, Math.Min(Rect.Width, Rect.Height) - 4);
        canvas.Picture(ImgFactory.LoadImage("Img/icons/hourglass"), new Rect(centre - new Vector2(size / 2), new Vector2(size)), Color.White);
    }

    /// <summary>How far the light under the pointer has come, or gone.</summary>
    float Light
    {
        get
        {
            var part = (float)Math.Clamp((Game.Current.Time.Real - lightChangedAt) / LightSeconds, 0, 1);
            return press.IsOver ? part : 1 - part;
        }
    }

    Rect IconPlace(Rect room)
    {
        var corner = room.Centre - new Vector2(IconSize / 2, IconSize / 2 + IconRise);
        return new Rect(IconIndent > 0 ? corner with { X = room.X + IconIndent } : corner, new Vector2(IconSize));
    }
}

/// <summary>The button of nearly every window.</summary>
public class PnxButton : PnxButtonBase
{
    protected override string TypeName => "Button";

    /// <summary>Enter in a field of the window does what this button does.</summary>
    public bool IsConfirm { get; set; }

    /// <summary>The button is the title of a list's column and sorts by it.</summary>
    public bool IsGridTitle { get; set; }

    public int GridIndex { get; set; }

    public SortType GridSortType { get; set; } = SortType.StringType;

    /// <summary>Seconds for which the button rests after each click; 0 for none.</summary>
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

/// <summary>A button whose background goes through some pictures.</summary>
public class PnxAniButton : PnxButtonBase
{
    FrameCycle? frames;

    protected override string TypeName => "AniButton";

    public Texture[] TextureList { get; set; } = [];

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

    /// <summary>Stops with the first picture.</summary>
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

/// <summary>A button that goes on while it is held.</summary>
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
