using System.Numerics;

namespace Larkon.Client;

/// <summary>Something that stands on a map where its template puts it. Troops walk before it and behind it.</summary>
public sealed class MapPiece : Behaviour
{
    /// <summary>The sprite that shows it.</summary>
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
