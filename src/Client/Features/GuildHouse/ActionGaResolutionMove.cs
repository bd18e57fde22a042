namespace Larkon.Client;

/// <summary>Moves the seats of the commanders who retire to the middle, and back after the appointment.</summary>
public sealed class ActionGaResolutionMove : GatherMove
{
    protected override IEnumerable<string> Names => Enumerable.Range(1, 5).Select(place => $"5516_GRP_Material{place}");

    protected override float End => Places.Count > 1 ? Places[1].Home : 0;

    public void StartGroupMove() => Gather();

    public void EndGroupMove() => Spread(DelayTime);
}
