/*
 * Hangs small pictures beside a castle by adding scene objects to the castle's own: MakePortrait
 * looks up the face, HangInRim lays a slightly larger rim over it, and Hang builds each layer,
 * while the guild labels use the same helpers for flags.
 */
using System.Numerics;

namespace Larkon.Client;

/// <summary>The portraits beside the castles of a province.</summary>
public sealed partial class CWorldMapViewController
{
    const float FaceSize = 28;
    const float RimSize = 34;

    static readonly Vector3 BesideCastle = new(-15, 9, -0.01f);

    /// <summary>Shows the portrait of a player's leader.</summary>
    /// <param name="leader">The commander's row of "Commander2".</param>
    public static void MakePortrait(CSObjectSprite castle, long leader)
    {
        // A path of one character counts as no portrait, like a missing or empty one.
        if (CSVDataParser.Instance.GetStringData("Commander2", "CMD_PORTRAIT_MR", leader) is not { Length: > 1 } face)
            return;
        HangInRim(castle, "Img/" + face, BesideCastle);
    }

    static void HangInRim(CSObjectSprite castle, string picture, Vector3 place)
    {
        Hang(castle, picture, FaceSize, place);
        // Doubling Z, here from -0.01 to -0.02, puts the rim in front of the face.
        Hang(castle, "Img/skin/rim-4", RimSize, place with { Z = 2 * place.Z });
    }

    static void Hang(CSObjectSprite castle, string picture, float size, Vector3 place) => new SceneObject(picture, castle.Owner) { LocalPosition = place }
        .Add(new PictureQuad { Texture = ImgFactory.LoadImage(picture), Size = new Vector2(size) * CSCameraManager.WorldUnit });
}
