namespace Larkon.Client;

/// <summary>A box with a background and an optional text. It can be half transparent.</summary>
public class PnxBox : PnxControl
{
    protected override string TypeName => "Box";

    /// <summary>The picture of the background; null for none.</summary>
    public override Texture? Image
    {
        get => Style.Normal.Background;
        set => Style.Normal.Background = value;
    }

    public bool IsAlpha { get; set; }

    public float Alpha { get; set; } = 0.4f;

    public TextEffect TextEffect { get; set; }

    protected override void DoDraw(Canvas canvas)
    {
        canvas.Save();
        if (IsAlpha)
            canvas.Tint(Color.White.WithAlpha(Alpha));
        DrawBackground(canvas, Enabled ? Style.Normal : Style.Disabled);
        DrawText(canvas, Text, Rect, Style.Normal.TextColor, TextEffect, Markup.Tags | Markup.Braces);
        canvas.Restore();
    }
}

/// <summary>A box that shows several pictures one after the other.</summary>
public class PnxAniBox : PnxControl
{
    FrameCycle? frames;

    protected override string TypeName => "AniBox";

    public Texture[] PTextureList { get; set; } = [];

    /// <summary>Seconds for each picture.</summary>
    public float AniSwitchingTime { get; set; } = 0.4f;

    public bool IsPlayAni { get; set; }

    /// <summary>Whether the pictures replace the background. Otherwise they are drawn on it.</summary>
    public bool IsBGAni { get; set; } = true;

    public void StartBoxAni() => StartBoxAni(0, AniSwitchingTime);

    public void StartBoxAni(float delay, float seconds)
    {
        IsPlayAni = true;
        frames ??= new FrameCycle(this, index => Show(index < PTextureList.Length ? PTextureList[index] : null));
        frames.Start(PTextureList.Length, seconds, delay);
    }

    /// <summary>Stops and shows no picture.</summary>
    public void StopBoxAni()
    {
        IsPlayAni = false;
        frames?.Stop();
        if (PTextureList.Length > 0)
            Show(null);
    }

    public void DelayStopBoxAni(float delay)
    {
        Run(Later());

        IEnumerable<Wait> Later()
        {
            yield return Wait.Seconds(delay);
            StopBoxAni();
        }
    }

    protected override void OnStarted()
    {
        if (IsPlayAni && frames is null)
            StartBoxAni();
    }

    protected override void DoDraw(Canvas canvas)
    {
        DrawBackground(canvas, Style.Normal);
        if (Image != null)
            canvas.Picture(Image, Rect, Tint);
        DrawText(canvas, Text, Rect, Style.Normal.TextColor);
    }

    void Show(Texture? frame)
    {
        if (IsBGAni)
            Style.Normal.Background = frame;
        else
            Image = frame;
    }
}
