namespace Larkon.Client;

/// <summary>Takes a tag along over a troop that walks, and away with it.</summary>
public sealed class TagCarrier : Behaviour
{
    public CSS6_1? Tag { get; init; }

    /// <summary>Troop and view have moved by now.</summary>
    protected override void OnLateFrame() => Tag?.Update_Position(Owner.WorldPosition);

    protected override void OnDestroyed()
    {
        if (Tag.Exists())
            Tag.Owner.Destroy();
    }
}
