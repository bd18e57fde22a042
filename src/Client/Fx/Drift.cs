namespace Larkon.Client;

/// <summary>Carries its object slowly to the right, and in again on the left.</summary>
public sealed class Drift : Behaviour
{
    float? place;

    /// <summary>World units in a second.</summary>
    public float Speed { get; set; }

    /// <summary>How far from the middle the object turns up and goes.</summary>
    public float Reach { get; set; }

    /// <summary>The object moves on when it has come so far: large soft things need not be painted for less than a point of the screen.</summary>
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
