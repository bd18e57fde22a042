namespace Larkon.Client;

/// <summary>Carries its object slowly to the right, and in again on the left.</summary>
public sealed class Drift : Behaviour
{
    /// <summary>World units in a second.</summary>
    public float Speed { get; set; }

    /// <summary>How far from the middle the object turns up and goes.</summary>
    public float Reach { get; set; }

    protected override void OnFrame()
    {
        var at = Owner.LocalPosition;
        at.X += Speed * Game.Current.Time.Delta;
        if (at.X > Reach)
            at.X -= 2 * Reach;
        Owner.LocalPosition = at;
    }
}
