namespace Larkon.Client;

/// <summary>Moves its object slowly to the right. At the end it appears again on the left.</summary>
public sealed class Drift : Behaviour
{
    float? place;

    /// <summary>World units per second.</summary>
    public float Speed { get; set; }

    /// <summary>The distance from the middle at which the object disappears and appears.</summary>
    public float Reach { get; set; }

    /// <summary>The smallest distance to move at once. Large soft pictures needn't be painted again for less than a pixel.</summary>
    public float Step { get; set; }

    protected override void OnFrame()
    {
        var at = Owner.LocalPosition;
        var next = (place ?? at.X) + Speed * Game.Current.Time.Delta;
        place = next > Reach ? next - 2 * Reach : next;
        if (Math.Abs(place.Value - at.X) >= Step)
            Owner.LocalPosition = at with { X = place.Value };
    }
}
