using System.Numerics;

namespace Larkon.Client;

/// <summary>
/// A picture in the scene that can be tinted and faded. The one below the main camera has no picture and dims the
/// whole view. Each step of a fade covers a part of the remaining difference, so its length is a number of steps.
/// </summary>
public sealed class CS3DImage : PictureQuad
{
    const float Step = 0.024f;
    const float LowestAlpha = 0.03f;
    const float HighestAlpha = 0.79f;

    // The steps are finer than the levels of a <see cref="Color"/>.
    Vector4 tint = Vector4.One;
    Vector4 target;

    /// <summary>Shows a picture centred on a point of the world.</summary>
    /// <param name="width">In design units. If width or height is 0, the picture has its own size.</param>
    public void Init(string imagepath, Vector3 position, float width = 0, float height = 0)
    {
        Texture = ImgFactory.LoadImage(imagepath);
        Size = CSCameraManager.WorldUnit * (width == 0 || height == 0 ? new Vector2(Texture.Width, Texture.Height) : new Vector2(width, height));
        Owner.WorldPosition = position;
        SetColor(Color.White);
        SetActive_FadeTexture(true);
    }

    public void SetColor(Color color) => Show(Fractions(color));

    /// <summary>Shows or hides the picture in a colour, and sets the colour of the next fade.</summary>
    public void Set_FadeInTexture(bool flag, Color color, Color fadeTo)
    {
        target = Fractions(fadeTo);
        SetColor(color);
        SetActive_FadeTexture(flag);
    }

    public void SetActive_FadeTexture(bool flag) => Owner.ActiveSelf = flag;

    /// <summary>Makes one step towards transparent. The last step hides the picture.</summary>
    /// <returns>Whether there are more steps.</returns>
    public bool SetFadeInColor()
    {
        Show(tint + (target - tint) * Step);
        if (tint.W > LowestAlpha)
            return true;
        Set_FadeInTexture(false, CSColors.DisableColor, CSColors.FadeInColorwhite);
        return false;
    }

    /// <summary>Makes one step towards dark. The picture stays visible.</summary>
    /// <inheritdoc cref="SetFadeInColor"/>
    public bool SetFadeOutColor()
    {
        Show(tint + (target - tint) * Step);
        if (tint.W <= HighestAlpha)
            return true;
        Set_FadeInTexture(true, CSColors.DisableColor, CSColors.FadeInColorblack);
        return false;
    }

    static Vector4 Fractions(Color color) => new Vector4(color.R, color.G, color.B, color.A) / 255;

    void Show(Vector4 color)
    {
        tint = color;
        Color = Color.FromFractions(color.X, color.Y, color.Z, color.W);
    }
}
