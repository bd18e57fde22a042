using System.Numerics;

namespace Larkon.Client;

/// <summary>
/// Turns lengths and positions of the design, 1152 x 720, into those of the virtual screen and back. In a normal run both are
/// the same; the small layout has 1000 x 625.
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

    /// <summary>Off while controls are copied that were converted before.</summary>
    public bool IsCalResolution { get; set; } = true;

    /// <summary>Lays the game out on a virtual screen of this size; the window shows it as large as fits.</summary>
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

    /// <summary>Scales what belongs to text, which grows more slowly than the screen.</summary>
    public float GetMinLengthBetweenXAndY(float length)
    {
        var smaller = Math.Min(CurScaleFactorX, CurScaleFactorY);
        return smaller > 1 ? length * Math.Max(smaller * 0.8f, 1) : CurScaleFactorX < 1 ? length * 0.98f : length;
    }
}
