using System.Numerics;

namespace Larkon.Client;

/// <summary>An object with a fixed place on a map. Troops walk in front of it and behind it.</summary>
public sealed class MapPiece : Behaviour
{
    /// <summary>The name of the sprite.</summary>
    public string Look { get; set; } = "";

    protected override void OnCreated()
    {
        if (SpriteFactory.Instance.AllocSprite(Look) is not { } sprite)
            return;
        sprite.SetParent(Owner, keepPlace: false);
        var foot = CSLocalMapViewController.PointOf(Owner.WorldPosition).Y;
        sprite.LocalPosition = new Vector3(0, 0, CSLocalMapViewController.DepthAt(foot) - Owner.WorldPosition.Z);
    }
}
