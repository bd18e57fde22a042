namespace Larkon.Client;

/// <summary>Dims the main camera's view, and fades it in from a colour.</summary>
public sealed partial class mCam : Behaviour
{
    const double FadeDelay = 0.8;

    bool isFadingIn;

    /// <summary>The picture that covers the whole view, on an object below the camera.</summary>
    public CS3DImage? Overlay { get; private set; }

    /// <summary>Fades the view in from a colour, unless a fade is running already.</summary>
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

    /// <summary>Restarts a fade that ended because the camera was switched off.</summary>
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
