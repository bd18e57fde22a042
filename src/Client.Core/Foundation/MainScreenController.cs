using System.Numerics;

namespace Larkon.Client;

/// <summary>
/// Converts lengths and positions between the design, 1152 x 720, and the virtual
/// screen. The screen normally has the same size; the small layout has 1000 x 625.
/// </summary>
public sealed class MainScreenController
{
    public const int DefaultXResolution = 1152;
    public const int DefaultYResolution = 720;

    public static MainScreenController Instance => Singleton<MainScreenController>.Instance;

    public int CurScreen_Width { get; private set; } = DefaultXResolution;

    public int CurScreen_Height { get; private set; } = DefaultYResolution;

    public float CurScaleFactorX { get; private set; } = 1;

    public float CurScaleFactorY { get; private set; } = 1;

    /// <summary>The part of the screen that shows the game.</summary>
    public Rect ViewRect => new(0, 0, CurScreen_Width, CurScreen_Height);

    /// <summary>Whether the sizes of new controls are converted. Off while controls are copied whose sizes are already converted.</summary>
    public bool IsCalResolution { get; set; } = true;

    /// <summary>Sets the size of the virtual screen. The window scales it to its own size.</summary>
    public void SetResolution(int width, int height)
    {
        (CurScreen_Width, CurScreen_Height) = (width, height);
        (CurScaleFactorX, CurScaleFactorY) = ((float)width / DefaultXResolution, (float)height / DefaultYResolution);
        Game.Current.Screen = new Vector2(width, height);
    }

    public float GetXLength(float length) => length * CurScaleFactorX;

    public float GetYLength(float length) => length * CurScaleFactorY;

    public Vector2 CalculationSize(Vector2 size) => IsCalResolution ? size * new Vector2(CurScaleFactorX, CurScaleFactorY) : size;

    public Vector2 CalculationSizeByViewRect(Vector2 point) => CalculationSize(point) + new Vector2(ViewRect.X, 0);

    public Vector2 GetDefaultResolutionPoint(Vector2 point) => new((point.X - ViewRect.X) / CurScaleFactorX, point.Y / CurScaleFactorY);

    public float GetDefaultResolutionLength_X(float length) => length / CurScaleFactorX;

    public float GetDefaultResolutionLength_Y(float length) => length / CurScaleFactorY;

    public Rect GetDefaultResolutionPosition(Rect place)
    {
        var corner = GetDefaultResolutionPoint(place.Position);
        return new(corner.X, corner.Y, GetDefaultResolutionLength_X(place.Width), GetDefaultResolutionLength_Y(place.Height));
    }

    /// <summary>Whether something ends before the right edge of the screen.</summary>
    public bool IsWidthLineInRightScreen(float x, float width) => x + width <= CurScreen_Width;

    /// <summary>Whether something begins below the upper edge of the screen.</summary>
    public bool IsHeightLineInTopScreen(float y) => y >= 0;

    /// <summary>Scales lengths of texts, such as font sizes. They change less than the screen.</summary>
    public float GetMinLengthBetweenXAndY(float length)
    {
        var smaller = Math.Min(CurScaleFactorX, CurScaleFactorY);
        return smaller > 1 ? length * Math.Max(smaller * 0.8f, 1) : CurScaleFactorX < 1 ? length * 0.98f : length;
    }
}
