using System.Numerics;

namespace Larkon.Client;

/// <summary>
/// A picture in the scene that can be tinted and faded. The one below the main camera has no picture of its own: it dims the
/// whole view. Its fades go on by a part of what is left, so their length is a number of steps.
/// </summary>
public sealed class CS3DImage : PictureQuad
{
    const float Step = 0.024f;
    const float Cleared = 0.03f;
    const float Dimmed = 0.79f;

    // Steps are finer than a colour of bytes.
    Vector4 tint = Vector4.One;
    Vector4 target;

    /// <summary>Shows a picture around a point of the world.</summary>
    /// <param name="width">The size in design units; 0 takes both from the picture.</param>
    public void Init(string imagepath, Vector3 position, float width = 0, float height = 0)
    {
        Texture = ImgFactory.LoadImage(imagepath);
        Size = CSCameraManager.WorldUnit * (width == 0 || height == 0 ? new Vector2(Texture.Width, Texture.Height) : new Vector2(width, height));
        Owner.WorldPosition = position;
        SetColor(Color.White);
        SetActive_FadeTexture(true);
    }

    public void SetColor(Color color) => Show(Fractions(color));

    /// <summary>Shows or hides the picture in one colour, and says where the next fade leads.</summary>
    public void Set_FadeInTexture(bool flag, Color color, Color fadeTo)
    {
        target = Fractions(fadeTo);
        SetColor(color);
        SetActive_FadeTexture(flag);
    }

    public void SetActive_FadeTexture(bool flag) => Owner.ActiveSelf = flag;

    /// <summary>One step towards clear; the last one hides the picture.</summary>
    /// <returns>Whether there are more.</returns>
    public bool SetFadeInColor()
    {
        Show(tint + (target - tint) * Step);
        if (tint.W > Cleared)
            return true;
        Set_FadeInTexture(false, CSColors.DisableColor, CSColors.FadeInColorwhite);
        return false;
    }

    /// <summary>One step towards dark, where the picture stays.</summary>
    /// <inheritdoc cref="SetFadeInColor"/>
    public bool SetFadeOutColor()
    {
        Show(tint + (target - tint) * Step);
        if (tint.W <= Dimmed)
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
