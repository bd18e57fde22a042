namespace Larkon.Client;

/// <summary>The pieces of an effect that lie at one depth, so that others can stand between them.</summary>
public sealed class EffectLayer : Drawable
{
    public const int Sky = -1_000_000;
    public const int Light = Sky + 1;
    public const int Front = 1_000_000;

    const int Thickness = 20;

    public required ScoredEffect Effect { get; init; }

    /// <summary>Where somebody belongs among those who stand at one depth: whose feet are lower stands in front.</summary>
    public static int Order(float feet) => -(int)(feet * 10);

    /// <summary>The layer for pieces whose feet are there.</summary>
    internal static int Over(float feet) => (int)MathF.Floor((float)Order(feet) / Thickness) * Thickness + Thickness - 1;

    protected override void Draw(Canvas canvas) => Effect.Draw(canvas, SortingOrder);
}
