using System.Numerics;

namespace Larkon.Client;

/// <summary>The background of a floor: one picture for each gallery. All have the same size, which is the area that the camera can show.</summary>
public sealed class MineGround : Behaviour
{
    static readonly Vector2 Size = new(730, 364);

    static readonly Vector3 Centre = new(203, -92, 0);

    protected override void OnCreated()
    {
        var gallery = DungeonManager.Instance.JewelNationGID - MineRules.FirstGallery + 1;
        new SceneObject("Rock", Owner) { LocalPosition = Centre }
            .Add(new PictureQuad { Texture = ImgFactory.LoadImage($"Img/backgrounds/mine-{gallery}"), Size = Size });
    }
}
