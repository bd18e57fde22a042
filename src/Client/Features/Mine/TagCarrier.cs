namespace Larkon.Client;

/// <summary>Moves a tag along with a troop, and removes it together with the troop.</summary>
public sealed class TagCarrier : Behaviour
{
    public CSS6_1? Tag { get; init; }

    /// <summary>Moves the tag at the end of a frame, when troop and camera have already moved.</summary>
    protected override void OnLateFrame() => Tag?.Update_Position(Owner.WorldPosition);

    protected override void OnDestroyed()
    {
        if (Tag.Exists())
            Tag.Owner.Destroy();
    }
}
