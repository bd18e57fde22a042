namespace Larkon.Client;

/// <summary>What the main camera can do besides showing the scene: it dims the view, and lets it come out of a colour.</summary>
public sealed partial class mCam : Behaviour
{
    const double FadeDelay = 0.8;

    bool isFadingIn;

    /// <summary>The picture in front of the whole view, below the camera.</summary>
    public CS3DImage? Overlay { get; private set; }

    /// <summary>Lets the view come out of a colour, unless it is doing that already.</summary>
    public void MainCamera_FadeIn(Color color)
    {
        if (isFadingIn || Overlay is not { } overlay)
            return;
        isFadingIn = true;
        overlay.Set_FadeInTexture(true, color, CSColors.FadeInColorblack);
        Run(FadeIn(overlay));
    }

    protected override void OnCreated()
    {
        if (Owner.FirstBelow<CS3DImage>() is not { } overlay)
            return;
        overlay.Texture ??= Texture.White;
        overlay.Set_FadeInTexture(false, CSColors.DisableColor, CSColors.FadeInColorwhite);
        Overlay = overlay;
    }

    /// <summary>A fade that ended with the camera begins again with it.</summary>
    protected override void OnEnabled()
    {
        if (!isFadingIn)
            return;
        isFadingIn = false;
        MainCamera_FadeIn(Color.Black);
    }

    IEnumerable<Wait> FadeIn(CS3DImage overlay)
    {
        yield return Wait.Seconds(FadeDelay);
        while (overlay.SetFadeInColor())
            yield return Wait.Frame;
        isFadingIn = false;
    }
}
