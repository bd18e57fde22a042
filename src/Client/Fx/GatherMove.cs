namespace Larkon.Client;

/// <summary>Moves groups in a row to one place, and back to where they were.</summary>
public abstract class GatherMove : Behaviour
{
    readonly List<(PnxGroup Group, float Home)> places = [];

    /// <summary>Seconds before the groups begin to gather.</summary>
    public float DelayTime { get; set; } = 0.4f;

    /// <summary>Seconds for the movement.</summary>
    public float PlayTime { get; set; } = 0.8f;

    protected abstract IEnumerable<string> Names { get; }

    protected IReadOnlyList<(PnxGroup Group, float Home)> Places => places;

    /// <summary>The x at which the groups meet.</summary>
    protected abstract float End { get; }

    protected override void OnStarted() =>
        places.AddRange(Names.Select(name => Owner.FindBelow(name)?.Get<PnxGroup>()).OfType<PnxGroup>().Select(group => (group, group.Rect.X)));

    protected void Gather()
    {
        foreach (var (group, home) in places)
            Move(group, home, End, "easeInSine", DelayTime);
    }

    protected void Spread(float delay)
    {
        foreach (var (group, home) in places)
        {
            // The groups may still wait for their movement to begin.
            group.Owner.CancelTweens();
            if (group.Rect.X != home)
                Move(group, group.Rect.X, home, "easeOutSine", delay);
        }
    }

    void Move(PnxGroup group, float from, float to, string ease, float delay)
    {
        group.Owner.CancelTweens();
        group.Owner.Tween(from, to, PlayTime, group.ForceSetXPosition, ease, delay);
    }
}
