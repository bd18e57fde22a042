namespace Larkon.Client;

/// <summary>Draws the pieces of an effect that have the same depth, so that figures can stand between its layers.</summary>
public sealed class EffectLayer : Drawable
{
    public const int Sky = -1_000_000;
    public const int Light = Sky + 1;
    public const int Front = 1_000_000;

    const int Thickness = 20;

    public required ScoredEffect Effect { get; init; }

    /// <summary>The sorting order of a figure by the y of its feet. Lower feet are in front.</summary>
    public static int Order(float feet) => -(int)(feet * 10);

    /// <summary>The sorting order of the layer for pieces with their feet at this y.</summary>
    internal static int Over(float feet) => (int)MathF.Floor((float)Order(feet) / Thickness) * Thickness + Thickness - 1;

    protected override void Draw(Canvas canvas) => Effect.Draw(canvas, SortingOrder);
}
