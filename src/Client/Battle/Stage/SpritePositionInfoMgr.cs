using System.Numerics;
using static Larkon.Client.CSBattleObjectMgr;
using static Larkon.Client.CSBattleObjectMgr.PositionType;

namespace Larkon.Client;

/// <summary>Where somebody stands on the stage of a battle: the middle of his box in the world, and how large he is.</summary>
/// <param name="Size">The side of the box; figures of normal size have one of 180.</param>
public readonly record struct SpritePositionInfo(Vector2 Place, float Size);

/// <summary>
/// The places of a commander (0) and his ten soldiers, from the front to the hindmost, for each way in which a troop can stand on the
/// stage, and the points from which it comes.
/// </summary>
public static class SpritePositionInfoMgr
{
    /// <summary>A commander and his soldiers.</summary>
    public const int MOSBattleObjectCount = 11;

    /// <summary>The soldiers of the right side stand as those of the left one do in a mirror, and so do friends who face each other.</summary>
    const float Mirror = 868;

    const float CommanderSize = 360;
    const float CommanderTop = 108;

    static readonly (float X, float Y, float Size)[] Soldiers =
    [
        (9, -4, 260), (20, 5, 220), (-5, -14, 320), (3, 11, 190), (-5, 3, 220), (-16, -6, 260), (-30, -16, 320), (28, 13, 190), (-30, 5, 220), (-41, -4, 260),
    ];

    /// <summary>The name of the sprite of a commander, or of one of his soldiers.</summary>
    public static string GetKeyName(long index, long cmd_id) => $"SPName_{cmd_id}_i{index}";

    /// <summary>The place with this number; those that don't exist are the commander's.</summary>
    public static SpritePositionInfo GetSpritePositionInfo(long index, PositionType position)
    {
        if (index is < 1 or >= MOSBattleObjectCount)
            return new SpritePositionInfo(new Vector2(Commander(position), World(0, CommanderTop + CommanderSize / 2).Y), CommanderSize);
        var (x, y, size) = Soldiers[index - 1];
        x = position switch
        {
            Left => x,
            RightMyTeam => Commander(Left) + Commander(RightMyTeam) - x,
            Right => Mirror - x,
            _ => Commander(Right) + Commander(LeftOtherTeam) - (Mirror - x),
        };
        return new SpritePositionInfo(new Vector2(x, y), size);
    }

    /// <summary>Where a commander comes from when he steps in from the side.</summary>
    public static float GetStartXPos(PositionType position) => World(position switch { Left => 0, LeftOtherTeam => 2576, RightMyTeam => 1124, _ => 4000 }, 0).X;

    /// <summary>Where he comes from when he throws himself before somebody.</summary>
    public static float GetStartYPos(PositionType position) =>
        -World(0, IsLeftPosition(position) ? MainScreenController.DefaultXResolution - 350 : MainScreenController.DefaultYResolution - 350).Y;

    static float Commander(PositionType position) => World(LeftEdge(position) + CommanderSize / 2, 0).X;

    static float LeftEdge(PositionType position) => position switch { Left => 560, RightMyTeam => 760, Right => 3350, _ => 3110 };

    /// <summary>The place in the world of a point of the design, counted from its upper left corner.</summary>
    static Vector2 World(float x, float y) => new Vector2(
        x - MainScreenController.DefaultXResolution / 2f, MainScreenController.DefaultYResolution / 2f - y) * CSCameraManager.WorldUnit;
}
